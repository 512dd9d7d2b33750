using System.Numerics;

namespace Quarv.Content;

/// <summary>All that stands along one piece of road, spaced by fixed distances from its start.</summary>
public sealed partial class Streetside(Site site, Strip strip)
{
    const float TreeSpacing = 9, LampSpacing = 27, FromKerb = 0.9f;

    readonly PropList props = site.Props;
    readonly CityMesh mesh = site.Mesh;
    readonly RoadNetwork network = site.Network;
    readonly Random dice = site.Dice;
    readonly Edge edge = strip.Edge;

    public void Build()
    {
        if (edge.Kind == RoadKind.Runway)
        {
            Row(10, 40, (p, _, _) => props.Add(StreetThings.RunwayLight, p));
            return;
        }
        if (edge.Over == Over.Tunnel) return;
        if (edge.Kind is RoadKind.Motorway or RoadKind.Slip) Motorway();
        else if (edge.Kind.IsRural()) Countryside();
        else if (edge.Kind >= RoadKind.Alley) Lane();
        else if (edge.Over == Over.Ground) Furniture();
        else Row(14, LampSpacing, (p, side, _) => Lamp(p, side));
        if (strip.Parking) ParkedCars();
        Signs();
        if (edge.Over == Over.Ground && !edge.Kind.IsRural()) Meadows();
    }

    /// <summary>Guard rails, tall lamps and no one on foot.</summary>
    void Motorway()
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) Rail(side);
        Row(12, 42, (p, side, _) => Lamp(p + side * 0.5f, side));
        if (edge is { Over: Over.Ground, Kind: RoadKind.Motorway }) new Wayside(site, strip).Compose(hasWays: false);
        // In thickets of uneven height, with grass and flowers between them.
        for (float s = strip.RunsOnAtStart ? 2 : 14; edge.Kind == RoadKind.Motorway && s < strip.Length - (strip.RunsOnAtEnd ? 2 : 14); s += 0.9f + 1.9f * dice.NextSingle())
        {
            var (p, _) = strip.At(s, 0);
            float thick = Worn.At(p, 31, 9) + 0.5f * Worn.At(p, 9, 10) + 0.3f;
            if (thick > 0) Shrub(s, 0.7f * thick + 0.5f * dice.NextSingle());
        }
        if (edge.Kind == RoadKind.Motorway) Strew();
    }

    /// <summary>On the green between two carriageways: none hangs over its kerb, and none hides who comes.</summary>
    /// <param name="big">From 0 to 1.</param>
    void Shrub(float along, float big)
    {
        const float least = 0.38f, most = 0.64f;
        float high = float.Lerp(least, most, Math.Clamp(big, 0, 1)), room = MathF.Max(RoadSizes.Median(edge) - RoadSizes.KerbStone - high * Trees.Spread(TreeKind.Bush), 0);
        props.Plant(TreeKind.Bush, mesh.On(strip.At(along, room * (2 * dice.NextSingle() - 1)).Position, RoadSizes.KerbHeight), high, dice);
    }

    /// <summary>Where it begins and where it ends it runs down into the ground.</summary>
    void Rail(int side)
    {
        const float piece = 4, high = 0.85f, open = 2;
        float from = strip.RunsOnAtStart ? 0 : open, to = strip.Length - (strip.RunsOnAtEnd ? 0 : open);
        int parts = Math.Max(1, (int)((to - from) / piece));
        float step = (to - from) / parts;
        for (int i = 0; i < parts; i++)
        {
            bool begins = !Holds(i - 1), ends = !Holds(i + 1);
            if (!Holds(i) || begins && ends) continue;
            Vector3 a = Beside(from + i * step, side, 0.7f), b = Beside(from + (i + 1) * step, side, 0.7f);
            if (begins) a.Y -= high;
            if (ends) b.Y -= high;
            props.Row(Fences.GuardRail, side > 0 ? a : b, side > 0 ? b : a, piece);
        }

        bool Holds(int i)
        {
            if (i < 0) return strip.RunsOnAtStart;
            if (i >= parts) return strip.RunsOnAtEnd;
            float s = from + i * step;
            return !network.IsUnderDeck(strip.At(s, 0).Position) && !IsRoad(s, side) && !IsRoad(s + step, side);
        }
    }

    /// <summary>On the green between two carriageways: flowers in bands of one colour, and grass that no mower reaches.</summary>
    void Strew()
    {
        if (edge.Over != Over.Ground || site.Plan.IsBarren) return;
        for (float s = 14; s < strip.Length - 14; s += 0.9f)
        {
            var middle = strip.At(s, 0).Position;
            float thick = Worn.At(middle, 16, 4), aside = Worn.At(middle, 0.7f, 5), turn = 6 * Worn.At(middle, 0.5f, 6);
            // In clumps of some tufts, with lawn between them on which a few stand alone.
            float near = Worn.At(middle, 2.6f, 7), size = 0.8f + 0.35f * Worn.At(middle, 0.6f, 8);
            if (near < (thick < -0.3f ? 0.15f : -0.1f)) continue;
            var foot = mesh.On(strip.At(s + 0.8f * Worn.At(middle, 0.7f, 9), 0.85f * aside + 0.25f * near).Position, RoadSizes.KerbHeight);
            if (thick > 0.15f && aside > -0.35f) props.Add(FlowerThings.Wild, foot, turn, 0.75f + 0.25f * thick, FlowerThings.WildColours[(int)(s / 40) % FlowerThings.WildColours.Length]);
            else props.Add(CountryThings.Tuft, foot, turn, size * new Vector3(0.9f, 0.7f, 0.9f), CountryThings.LawnGreens[(int)(1000 + s) % CountryThings.LawnGreens.Length]);
        }
    }

    /// <summary>Where one joins or leaves the motorway no rail may bar the way.</summary>
    bool IsRoad(float along, int side) =>
        edge.Over == Over.Ground && network.IsRoad(strip.At(along, side * (strip.HalfWidth + 0.7f)).Position);

    Vector3 Beside(float along, int side, float beyond) =>
        mesh.On(strip, along, side * (strip.HalfWidth + beyond), RoadSizes.KerbHeight);

    /// <summary>Narrow lanes have lanterns on one side, and now and then a tub of flowers.</summary>
    void Lane()
    {
        float beside = strip.HalfWidth + RoadSizes.PavementOf(edge.Kind) - 0.45f;
        for (float s = 6; s < strip.Length - 4; s += 19)
        {
            var forward = strip.At(s, 0).Forward;
            var p = OffRoad(s, beside);
            if (network.IsUnderDeck(p)) continue;
            Lamp(mesh.On(p, RoadSizes.KerbHeight), new(forward.Y, 0, -forward.X));
            if (dice.Next(2) == 0) props.Add(StreetThings.Tub, mesh.On(OffRoad(s + 6, -beside), RoadSizes.KerbHeight), 0, 1, Flower);
        }
    }

    /// <summary>A place beside a lane; bends are wider than the lane itself.</summary>
    Vector2 OffRoad(float along, float right)
    {
        const float step = 0.5f, widest = 8, fromKerb = 1;
        foreach (float way in (ReadOnlySpan<float>)[right, -right])
            for (float more = 0; more < widest; more += step)
                if (!network.IsRoad(At(way, more)) && !network.IsRoad(At(way, more - fromKerb))) return At(way, more);
        return At(right, 0);

        Vector2 At(float way, float more) => strip.At(along, way + MathF.Sign(way) * more).Position;
    }

    int Flower => FlowerThings.TubColours[dice.Next(FlowerThings.TubColours.Length)];

    void Furniture()
    {
        float beside = strip.HalfWidth + 12;
        // Each quarter has its own trees.
        var quarter = network.QuarterAt(strip.At(strip.Length / 2, beside).Position);
        bool coast = edge.Kind == RoadKind.Avenue
            && ((int[])[-1, 1]).Any(side => network.QuarterAt(strip.At(strip.Length / 2, side * beside).Position).Bank == Bank.Promenade),
            bare = quarter.Tree is null;
        var kind = coast ? TreeKind.Palm : (edge.Kind == RoadKind.Avenue ? quarter.AvenueTree : quarter.Tree) ?? TreeKind.Plane;
        if (quarter.HasCycleWays) CycleWays();
        Row(6, TreeSpacing, (p, _, _) =>
        {
            if (bare || dice.NextSingle() < 0.12f || strip.Parking && dice.NextSingle() < 0.35f) return;
            props.Plant(kind, p, Height(kind), dice);
            props.Add(StreetThings.TreePit, p, 0, kind == TreeKind.Cypress ? 1.25f : 1);
        }, free: 8);
        if (RoadSizes.Median(edge) > 0 && (edge.Leads || !bare)) Middle(kind);
        if (RoadSizes.Median(edge) > 0 && !edge.Leads && !bare) Strew();
        Lamps();
        bool hasLetterBox = false;
        // Between the trees and the lamps, and away from where somebody may wait for a car.
        Row(12.75f, 18, (p, side, forward) =>
        {
            float heading = MathF.Atan2(-side.X, -side.Z);
            if (quarter.Furniture[dice.Next(quarter.Furniture.Count)] is not { } item) return;
            // Nobody sits down to look at bumpers, or cycles through sand.
            if (strip.Parking && item.Kind == StreetThings.Bench || site.Plan.IsBarren && item.Kind == CycleThings.Stand) return;
            // One letter box is enough for a street.
            if (item.Kind == StreetThings.Mail && hasLetterBox) return;
            hasLetterBox |= item.Kind == StreetThings.Mail;
            props.Add(item.Kind, p + side * item.Aside, heading, 1, item.Kind == StreetThings.Tub ? Flower : 0xFFFFFF);
            // Whoever sits wants to look at flowers, and throws something away.
            if (item.Kind != StreetThings.Bench) return;
            props.Add(StreetThings.Tub, p + side * item.Aside + forward * 2.3f, heading, 0.85f, Flower);
            if (dice.Next(2) == 0) props.Add(StreetThings.Bin, p + side * item.Aside - forward * 2.1f, heading);
        }, tall: false, free: 5);
        if (edge.Kind == RoadKind.Avenue && strip.Length > 70) Stops();
        if (edge.Kind == RoadKind.Avenue && !bare)
            Row(24, 90, (p, side, _) => { if (dice.Next(3) == 0) props.Add(StreetThings.Advert, p + side * 0.9f, dice.NextSingle() * 6); });
    }

    /// <summary>Low enough for whoever follows a car to see their crowns: a tall bare trunk beside the road would be a pole. Lamps stand above them.</summary>
    float Height(TreeKind kind) => kind switch { TreeKind.Palm => 6 + 1.6f * dice.NextSingle(), TreeKind.Pine => 6.4f + 1.2f * dice.NextSingle(),
        TreeKind.Cypress => 7 + 3 * dice.NextSingle(), TreeKind.Orange => 3.4f + 0.8f * dice.NextSingle(),
        _ => (edge.Kind == RoadKind.Street ? 5.4f : 6) + (edge.Kind == RoadKind.Street ? 1.3f : 2) * dice.NextSingle() };

    /// <summary>Nothing tall stands before a sight.</summary>
    void Middle(TreeKind kind)
    {
        for (float s = 13; s < strip.Length - 13; s += edge.Leads ? 2 : 11)
        {
            var foot = mesh.On(strip.At(s, 0).Position, RoadSizes.KerbHeight);
            if (edge.Leads) { if ((int)(s / 24) % 4 != 3) props.Row(Fences.Hedge, foot,
                mesh.On(strip.At(s + 2, 0).Position, RoadSizes.KerbHeight), 2, 0x55733F); }
            else if (kind is TreeKind.Palm or TreeKind.Cypress) props.Plant(kind, foot, Height(kind) + 1, dice);
            else
            {
                // A trunk would stand like a post before the road and whoever comes. Groups are large or small, and lowest at their ends.
                int bushes = 2 + dice.Next(5);
                for (int i = 0; i < bushes; i++)
                    Shrub(s + 0.95f * (i - (bushes - 1) / 2f), 1.1f - 1.6f * MathF.Abs((i + 0.5f) / bushes - 0.5f) + 0.5f * (dice.NextSingle() - 0.5f));
            }
        }
    }

    void Stops()
    {
        // Behind it one walks on past the shops, and the post of the boards over the road stands beyond it.
        const float fromKerb = 1.4f, beforeEnd = 32.5f;
        float before = MathF.Max(0.3f * strip.Length, beforeEnd);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var (p, forward) = strip.At(side > 0 ? strip.Length - before : before, side * (strip.HalfWidth + fromKerb));
            site.AddShelter(mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(-forward.Y * side, forward.X * side));
        }
    }

    /// <summary>One beside the place where people cross, on the right of whoever arrives, and the others between them.</summary>
    void Lamps()
    {
        const float corner = 4.7f, near = 13;
        // Each takes the place of a tree. Whoever comes sees it far behind the crown before it.
        const float behind = 3.7f;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float end = side > 0 ? strip.Length - corner : corner;
            bool isCorner = (side > 0 ? strip.End : strip.Start) is Control.Lights or Control.Stop;
            if (isCorner) Stand(end, side, (p, side, _) => Lamp(p, side));
            // Those of both sides take turns, also where they hang in one line over the middle.
            for (float s = side > 0 ? 6 + TreeSpacing + behind : 6 + TreeSpacing * 0.5f - behind; s < strip.Length - 3; s += LampSpacing)
                if (!isCorner || MathF.Abs(s - end) > near) Stand(s, side, (p, side, _) => Lamp(p, side));
        }
    }

    /// <summary>Calls <paramref name="place"/> on both pavements, the left side half a step behind the right.</summary>
    /// <param name="free">Metres before the ends.</param>
    void Row(float start, float spacing, Action<Vector3, Vector3, Vector3> place, bool tall = true, float free = 3)
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = start + (side < 0 ? spacing / 2 : 0); s < strip.Length - free; s += spacing) Stand(s, side, place, tall);
    }

    void Stand(float along, int side, Action<Vector3, Vector3, Vector3> place, bool tall = true)
    {
        var (p, forward) = strip.At(along, side * (strip.HalfWidth + FromKerb));
        if (edge.Over != Over.Deck && (network.IsUnderDeck(p) || tall && network.IsUnderDeck(strip.At(along, 0).Position)) || network.Layout.IsDrive(p)) return;
        place(mesh.On(strip, along, p, RoadSizes.KerbHeight), new Vector3(forward.Y, 0, -forward.X) * side, new(forward.X, 0, forward.Y));
    }

    /// <summary>The variant tells those that may hang instead how far off the middle of the street is.</summary>
    void Lamp(Vector3 foot, Vector3 side) =>
        props.Add(edge.Kind switch { RoadKind.Motorway or RoadKind.Slip => StreetLights.Motorway, RoadKind.Avenue => StreetLights.Avenue,
            RoadKind.Street => StreetLights.Street, _ => StreetLights.Lantern }, foot, MathF.Atan2(-side.X, -side.Z),
            variant: edge is { Kind: RoadKind.Street, Over: Over.Ground } ? strip.HalfWidth + FromKerb : 0);

    void ParkedCars()
    {
        const float longest = RoadSizes.Bay - 0.5f;
        foreach (var bay in network.Layout.ParkedCars)
            if (bay.Strip == strip) site.Park(bay.Pose, longest: longest);
    }
}
