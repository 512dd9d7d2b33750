using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Railings, palms and benches on the promenade, containers on the dock, boats on the water.</summary>
public sealed class Waterfront(Site site)
{
    const float Sea = WorldPlan.WaterLevel;

    /// <summary>A container with the room round it, and the way between two stacks.</summary>
    const float Long = 13.5f, Deep = 2.7f, Lane = 11;

    static readonly Facing Coping = Facing.Plain(0xC9BFAE), Stones = Roads.QuayWall;
    static readonly int[] Paints = [0xB5482F, 0x2F5E86, 0x3E7A5A, 0xD9A441, 0x8A8F94, 0x7A3040],
        Hulls = [0xF5F4F0, 0xF5F4F0, 0x20344E, 0x8C2F28, 0xE6DCC4], Cloths = [0xD8483A, 0xF0B840, 0x3A8FB0, 0xF4F1E8];

    readonly RoadNetwork network = site.Network;
    readonly PropList props = site.Props;
    readonly Random dice = site.Dice;

    public void Build()
    {
        foreach (var (a, b, outwards) in network.Quays()) Edge(a, b, outwards);
    }

    void Edge(Vector2 a, Vector2 b, Vector2 outwards)
    {
        float length = Vector2.Distance(a, b);
        var bank = network.QuarterAt((a + b) / 2 - outwards * 6).Bank;
        if (bank is Bank.River or Bank.Steps) new Embankments(site).Line(a, b, outwards, bank, NearBridge);
        if (bank is Bank.Bare) Shelter(a, b, outwards);
        if (bank is Bank.Bare or Bank.River or Bank.Steps) return;
        var along = (b - a) / length;
        Vector2 At(float s, float inwards) => a + along * s - outwards * inwards;
        bool enclosed = network.Land.Contains((a + b) / 2 + outwards * 100);
        for (float s = 0; s < length; s += 4)
        {
            float end = MathF.Min(s + 4, length);
            Vector2 p = At(s, 0.4f), q = At(end, 0.4f);
            if (NearBridge(p, 16) || NearBridge(q, 16)) continue;
            site.Detail.Quad(Ground(At(s, 0), 0.02f), Ground(At(end, 0), 0.02f), Ground(At(end, 0.6f), 0.02f), Ground(At(s, 0.6f), 0.02f), Coping);
            if (network.QuarterAt(p).Bank == Bank.Moorings) props.Add(StreetThings.Mooring, Ground(p));
            else if (length > 4) props.Row(Fences.Railing, Ground(p), Ground(q), 2);
        }
        for (float s = 6; s < length - 4; s += 12)
            if (length > 60 && network.QuarterAt(At(s, 5)).Bank == Bank.Promenade && !NearBridge(At(s, 5), 22))
            {
                props.Plant(TreeKind.Palm, Ground(At(s, 4.5f)), 6.5f + 2 * dice.NextSingle(), dice);
                props.Add(StreetThings.Tub, Ground(At(s + 2.5f, 4.5f)), 0, 1.2f, 0xE0484A);
                props.Add(StreetThings.Bench, Ground(At(s + 5, 2)), MathF.Atan2(outwards.X, outwards.Y));
                if ((int)(s / 12) % 2 == 0) props.Add(StreetLights.Lantern, Ground(At(s + 8.5f, 4.5f)));
            }
        for (float s = 5; enclosed && s < length - 5; s += 6.5f)
            if (!NearBridge(At(s, -6), 24) && dice.NextSingle() < 0.85f)
                Float(dice.Next(4) switch { 0 => PortThings.Trawler, 1 => PortThings.Launch, _ => PortThings.Yacht }, At(s, -6.5f),
                    MathF.Atan2(-outwards.X, -outwards.Y));
    }

    /// <summary>A wall with nobody behind it goes down a slope in steps, under coping stones, and boulders lie before its foot.</summary>
    void Shelter(Vector2 a, Vector2 b, Vector2 outwards)
    {
        const float step = 1.5f, low = 0.4f, high = 7, thick = 0.8f, over = 0.3f;
        float length = Vector2.Distance(a, b);
        for (float s = 0; s + step < length; s += step)
        {
            Vector2 p = Vector2.Lerp(a, b, s / length), q = Vector2.Lerp(a, b, (s + step) / length), back = -outwards * thick;
            float left = site.Mesh.Ground(p), right = site.Mesh.Ground(q), top = MathF.Max(left, right) + over, foot = MathF.Min(left, right) - 3;
            if (top - Sea < low + over || NearBridge(p, 16)) continue;
            Vector2[] corners = [.. ((Vector2[])[p, q, q + back, p + back]).Select(corner => corner + 0.05f * outwards)];
            for (int i = 0; i < 4; i++) Wall(corners[i], corners[(i + 1) % 4], foot, top);
            props.Row(StoneThings.Coping, CityMesh.Up(p + back / 2, top), CityMesh.Up(q + back / 2, top), step);
            for (int i = 0; i < 2 && top - Sea < high; i++)
            {
                float size = 1.3f + 1.5f * dice.NextSingle();
                var at = p + outwards * (0.4f + 1.5f * i + 0.8f * dice.NextSingle());
                props.Add(StoneThings.Rocks[dice.Next(StoneThings.Rocks.Length)], CityMesh.Up(at, Sea - 0.2f * size - 0.3f * i), 6 * dice.NextSingle(), size);
            }
        }

        // Courses of stone run on from step to step.
        void Wall(Vector2 from, Vector2 to, float foot, float top)
        {
            Vector2 Stone(Vector2 at, float height) => new(Vector2.Distance(a, at) / 2.4f, (height - Sea) / 3.7f);
            site.Mesh.Quad(CityMesh.Up(from, foot), CityMesh.Up(to, foot), CityMesh.Up(to, top), CityMesh.Up(from, top),
                Stones, Stone(from, foot), Stone(to, foot), Stone(to, top), Stone(from, top));
        }
    }

    void Float(PropKind boat, Vector2 at, float heading) =>
        props.Add(boat, CityMesh.Up(at, Sea), heading, 0.85f + 0.3f * dice.NextSingle(), Hulls[dice.Next(Hulls.Length)]);

    Vector3 Ground(Vector2 p, float up = 0) => site.Mesh.On(p, RoadSizes.KerbHeight + up);

    bool NearBridge(Vector2 p, float reach) => network.Strips.Any(s => s.Edge.Over == Over.Bridge && Lines.Nearest(s.Path, p).Away < reach)
        || FootBridges.IsNear(site.Plan, p, reach - 9);

    /// <summary>Rows of them in the colours of whoever lets them.</summary>
    public void Sunshades(PathsD area)
    {
        var bounds = Clipper.GetBounds(area);
        for (float x = bounds.Left() + 4; x < bounds.Right() - 4; x += 7)
            for (int row = 0; row < 5; row++)
            {
                var p = new Vector2(x + 2 * dice.NextSingle(), bounds.Bottom() - 14 - row * 8 - 2 * dice.NextSingle());
                if (dice.NextSingle() < 0.35f || !area.Contains(p)) continue;
                props.Add(PortThings.Sunshade, site.Mesh.On(p, RoadSizes.KerbHeight), dice.NextSingle(), 1, Cloths[(int)(x / 42 + 100) % 4]);
            }
        Games(area, bounds.Left(), bounds.Right(), bounds.Bottom());
    }

    /// <summary>Between the promenade and the sunshades there is room to play; grass grows where the sand begins.</summary>
    void Games(PathsD area, float left, float right, float edge)
    {
        const float apart = 19, open = 8.5f;
        int number = 0;
        for (float x = left + 10; x < right - 10; x += apart, number++)
        {
            // From the towers one looks over the courts, which lie nearer to the sea.
            bool isTower = number % 4 == 3;
            Vector2 p = new(x + 3 * dice.NextSingle() + (isTower ? 5 : 0), edge - (isTower ? 2.4f : open));
            if (!area.Contains(p) || !area.Contains(p + new Vector2(9, 0)) || !area.Contains(p - new Vector2(9, 0))) continue;
            var (kind, turn) = (number % 4) switch { 0 or 2 => (BeachThings.Net, MathF.PI / 2), 1 => (BeachThings.Boards, 0f), _ => (BeachThings.Lookout, 0f) };
            props.Add(kind, site.Mesh.On(p, RoadSizes.KerbHeight), turn);
        }
        for (float x = left + 2; x < right - 2; x += 0.7f + 1.6f * dice.NextSingle())
        {
            Vector2 p = new(x, edge - 0.5f - 2.6f * dice.NextSingle() * dice.NextSingle());
            if (Worn.At(p, 11, 8) > -0.1f && area.Contains(p))
                props.Add(CountryThings.Tuft, site.Mesh.On(p, RoadSizes.KerbHeight), 6 * dice.NextSingle(), new Vector3(0.8f, 0.7f + 0.7f * dice.NextSingle(), 0.8f), 0xB8B070);
        }
    }

    public void Stacks(PathsD area)
    {
        var bounds = Clipper.GetBounds(area);
        for (float x = bounds.Left() + 26; x < bounds.Right() - 12; x += Long)
            for (int row = 0; row < (bounds.Bottom() - bounds.Top()) / 5.6f; row++)
            {
                var p = new Vector2(x, bounds.Bottom() - 10 - row * Deep - row / 4 * Lane);
                if (!IsYard(p, area)) continue;
                // Lines stack their own colours together, and leave gaps for the lorries.
                int line = (int)(p.X / 40) * 7 + (int)(p.Y / 24) * 3 + 600;
                if (line % 5 == 0 || dice.NextSingle() < 0.2f) continue;
                for (int level = 0, most = 1 + line % 3 + dice.Next(2); level < most; level++)
                    props.Add(PortThings.Container, Ground(p, level * 2.6f), dice.Next(2) * MathF.PI, 1,
                        Paints[dice.NextSingle() < 0.7f ? line % Paints.Length : dice.Next(Paints.Length)]);
            }
    }

    /// <summary>Tall lamps in the lanes between the stacks.</summary>
    public void Floodlights(PathsD area)
    {
        var bounds = Clipper.GetBounds(area);
        for (float x = bounds.Left() + 26 + Long / 2; x < bounds.Right() - 8; x += Long * 3)
            for (int lane = 1; lane < (bounds.Bottom() - bounds.Top()) / 22; lane++)
                if (new Vector2(x, bounds.Bottom() - 10 - (lane * 4 - 0.5f) * Deep - (lane - 0.5f) * Lane - 4.6f) is var p && IsYard(p, area))
                    props.Add(StreetLights.Motorway, Ground(p));
    }

    /// <summary>Room for a stack: off the roads, off the quay's edge and away from hand-set places.</summary>
    bool IsYard(Vector2 p, PathsD area) =>
        ((Vector2[])[new(-9, -4), new(9, -4), new(9, 4), new(-9, 4)]).All(o => area.Contains(p + o))
            && site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > 32);
}
