using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Composes the land along a road out of town as one sees it in passing: hedges, groves and rows of trees close the view, clearings open it,
/// and now and then a way leads to something that stands in the fields.
/// </summary>
sealed class Wayside(Site site, Strip strip)
{
    const float FromEnd = 34, Behind = 2.6f, View = 70;

    static readonly int[] walls = [0xD6CDB8, 0xC49A70, 0xA86A52, 0xB4BAA8, 0xCFB48A];

    readonly Random dice = site.Dice;
    readonly RoadNetwork network = site.Network;
    readonly float wide = strip.HalfWidth + RoadSizes.PavementOf(strip.Edge.Kind) + Behind;
    readonly List<(Vector2 At, float Room)> taken = [];

    /// <param name="hasWays">Nobody turns off a motorway.</param>
    public void Compose(bool hasWays = true)
    {
        for (float s = 110 + 50 * dice.NextSingle(); hasWays && s < strip.Length - 90; s += 380 + 160 * dice.NextSingle()) Landmark(s, dice.Next(2) * 2 - 1);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = FromEnd + 25 * dice.NextSingle(); s < strip.Length - FromEnd - 20;)
            {
                float to = MathF.Min(s + 45 + 55 * dice.NextSingle(), strip.Length - FromEnd);
                if (site.Plan.IsBarren) Dry(s, to, side);
                else switch (dice.Next(8))
                {
                    case 0 or 1: Hedge(s, to, side); break;
                    case 2: Row(s, to, side); break;
                    case 3 or 4 or 5: Grove((s + to) / 2, side); break;
                    default: Flowers(s, to, side); break;
                }
                s = to + 8 + 22 * dice.NextSingle();
            }
        if (!site.Plan.IsBarren) Homes();
    }

    /// <summary>Farms with light in their windows, each in a yard at the end of a way from the road: by night the fields would else be one dark plane.</summary>
    void Homes()
    {
        const float room = 13, apart = 170;
        // Of their own, so that nothing else along the road changes.
        Random own = new((int)(strip.Length * 10));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = 60 + 80 * own.NextSingle(); s < strip.Length - 40; s += apart * (0.8f + 0.5f * own.NextSingle()))
                for (float out_ = 24; out_ < 80; out_ += 12)
                {
                    var at = At(s, out_, side);
                    float ground = site.Mesh.Ground(at);
                    if (!IsFree(at, room) || SeesWater(s, side) || Array.Exists<Vector2>([new(9, 0), new(-9, 0), new(0, 9), new(0, -9)], way => MathF.Abs(site.Mesh.Ground(at + way) - ground) > 1)) continue;
                    float gate = s + 16 * (own.NextSingle() - 0.5f);
                    Vector2[] way = [.. Enumerable.Range(0, 1 + (int)(out_ / 3)).Select(i => At(float.Lerp(gate, s, 3 * i / out_), 3 * i, side))];
                    if (!Array.TrueForAll(way, p => IsFree(p, 0))) continue;
                    new Farmyard(site, strip, side, s, out_ + wide - strip.HalfWidth, gate - s, own).Build(walls[own.Next(walls.Length)]);
                    taken.Add((at, room));
                    foreach (var p in way) taken.Add((p, 3));
                    break;
                }
    }

    Vector2 At(float along, float out_, int side) => strip.At(along, side * (wide + out_)).Position;

    Vector3 On(Vector2 p, float above = 0) => site.Mesh.On(p, RoadSizes.KerbHeight + above);

    /// <summary>Meadows and fields. Nothing hides the sea, and nothing stands where cars turn off.</summary>
    bool IsFree(Vector2 p, float room)
    {
        if (!IsOpen(p) || taken.Exists(place => Vector2.Distance(place.At, p) < place.Room + room)) return false;
        if (site.Plan.Anchors.Any(place => Vector2.Distance(place.Position, p) < 16 + room) || Landmarks.IsFestive(site.Plan, p, room)) return false;
        return room == 0 || IsOpen(p + new Vector2(room, 0)) && IsOpen(p - new Vector2(room, 0)) && IsOpen(p + new Vector2(0, room)) && IsOpen(p - new Vector2(0, room));
    }

    bool IsOpen(Vector2 p) => site.Plan.IsLand(p) && site.Mesh.Ground(p) > WorldPlan.WaterLevel + 2 && !network.IsRoad(p) && !network.IsOpen(p) && !network.Layout.IsDrive(p)
        && network.QuarterAt(p) is var quarter && (site.Plan.IsBarren ? quarter == Quarters.Scrub || quarter == Quarters.Silt : quarter.IsPasture && quarter != Quarters.Heath);

    /// <summary>Also over land that falls away from the road.</summary>
    bool SeesWater(float along, int side) =>
        At(along, View, side) is var p && (!site.Plan.IsLand(p) || site.Mesh.Ground(p) < MathF.Max(WorldPlan.WaterLevel + 1, site.Mesh.Ground(At(along, 0, side)) - 8));

    void Tree(Vector2 p, float height) => site.Props.Plant(network.QuarterAt(p).Tree ?? TreeKind.Plane, On(p), height, dice);

    /// <summary>Nobody has cut it for years: it is thick, uneven, and some of it has grown into trees.</summary>
    void Hedge(float from, float to, int side)
    {
        const float apart = 1.5f;
        if (SeesWater((from + to) / 2, side)) return;
        for (float s = from; s < to; s += apart)
        {
            var p = At(s, 0.5f + 0.5f * dice.NextSingle(), side);
            if (!IsFree(p, 0)) continue;
            site.Props.Plant(TreeKind.Scrub, On(p, -0.1f), 1.3f + 0.9f * dice.NextSingle(), dice);
            if (dice.Next(13) == 0) Tree(p, 5 + 2.5f * dice.NextSingle());
        }
    }

    void Row(float from, float to, int side)
    {
        if (SeesWater((from + to) / 2, side)) return;
        for (float s = from; s < to; s += 11.5f)
            if (At(s, 0.6f, side) is var p && IsFree(p, 0)) Tree(p, 7.5f + 1.2f * dice.NextSingle());
    }

    /// <summary>Five to nine trees, the tallest in the middle, with scrub below their rim.</summary>
    void Grove(float along, int side)
    {
        const float half = 9;
        var middle = At(along, half + 3 + 16 * dice.NextSingle(), side);
        if (SeesWater(along, side) || !IsFree(middle, half)) return;
        taken.Add((middle, half));
        Plant(site, middle, half, network.QuarterAt(middle).Tree ?? TreeKind.Plane);
    }

    /// <param name="half">Metres from the middle to the last trees.</param>
    public static void Plant(Site site, Vector2 middle, float half, TreeKind kind)
    {
        var dice = site.Dice;
        int count = 5 + dice.Next(5);
        float turn = 6 * dice.NextSingle();
        for (int i = 0; i < count; i++)
        {
            // As seeds of a sunflower lie: never in rows, never in each other.
            float away = half * MathF.Sqrt((i + 0.3f) / count), angle = turn + 2.4f * i;
            var p = middle + away * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            site.Props.Plant(kind, site.Mesh.On(p, RoadSizes.KerbHeight), 9.5f - 3.6f * away / half + 1.5f * dice.NextSingle(), dice);
        }
        for (int i = 0; i < 2 * count; i++)
        {
            float away = half * (0.55f + 0.6f * dice.NextSingle()), angle = MathF.Tau * dice.NextSingle();
            site.Props.Plant(i % 4 == 0 ? TreeKind.Bush : TreeKind.Scrub, site.Mesh.On(middle + away * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), RoadSizes.KerbHeight - 0.1f), 0.9f + 0.9f * dice.NextSingle(), dice);
        }
    }

    /// <summary>Where hardly any rain falls: fences that hold nothing any more, rocks in company, and green only where water runs once a year.</summary>
    void Dry(float from, float to, int side)
    {
        var wilds = new Wilds(site);
        float middle = (from + to) / 2;
        switch (dice.Next(7))
        {
            case 0 or 1:
                const float piece = 6;
                const int fewest = 4;
                // Here and there some of it has fallen. Two or three posts alone would stand there without a reason.
                List<float> row = [];
                for (float s = from; s < to - piece; s += piece)
                    if (dice.Next(14) > 0 && IsFree(At(s, 4, side), 0) && IsFree(At(s + piece, 4, side), 0)) row.Add(s); else Put();
                Put();
                break;

                void Put()
                {
                    if (row.Count >= fewest)
                        foreach (float s in row) site.Props.Row(DesertThings.Fence, On(At(s, 4, side)), On(At(s + piece, 4, side)), 3);
                    row.Clear();
                }
            case 2 or 3:
                var heap = At(middle, 10 + 14 * dice.NextSingle(), side);
                if (!IsFree(heap, 8)) break;
                taken.Add((heap, 9));
                for (int i = 0; i < 9; i++)
                    wilds.Stone(heap + 1.9f * MathF.Sqrt(i) * new Vector2(MathF.Cos(2.4f * i), MathF.Sin(2.4f * i)), (3.4f - 0.3f * i) * (0.7f + 0.5f * dice.NextSingle()));
                for (int i = 0; i < 12; i++) wilds.Low(heap + (5 + 4 * dice.NextSingle()) * new Vector2(MathF.Cos(i), MathF.Sin(i)));
                break;
            case 4 or 5:
                var stand = At(middle, 9 + 16 * dice.NextSingle(), side);
                if (!IsFree(stand, 9)) break;
                taken.Add((stand, 10));
                for (int i = 0; i < 7; i++) wilds.Tall(stand + 3.6f * MathF.Sqrt(i) * new Vector2(MathF.Cos(2.4f * i), MathF.Sin(2.4f * i)));
                for (int i = 0; i < 9; i++) wilds.Low(stand + 10 * dice.NextSingle() * new Vector2(MathF.Cos(2.4f * i), MathF.Sin(2.4f * i)));
                break;
            default:
                // A wash, which only the scrub along it shows.
                for (float out_ = 1; out_ < 75; out_ += 1.3f)
                {
                    float bend = middle + 9 * MathF.Sin(out_ / 17 + middle) + 3.2f * (dice.Next(2) * 2 - 1) + dice.NextSingle();
                    if (bend < 1 || bend > strip.Length - 1 || At(bend, out_, side) is var p && !IsFree(p, 0)) continue;
                    if (dice.Next(4) == 0) wilds.Stone(p, 0.4f + 0.8f * dice.NextSingle()); else wilds.Low(p);
                }
                break;
        }
    }

    /// <summary>A strip that the mower leaves to the bees, in bands of one colour each.</summary>
    void Flowers(float from, float to, int side)
    {
        int first = dice.Next(FlowerThings.WildColours.Length);
        for (float s = from; s < to; s += 0.8f)
        {
            var p = At(s, -1.6f + 3.4f * dice.NextSingle(), side);
            if (IsFree(p, 0)) site.Props.Add(FlowerThings.Wild, On(p), 6 * dice.NextSingle(), 0.9f + 0.5f * dice.NextSingle(), FlowerThings.WildColours[(first + (int)(s / 17)) % FlowerThings.WildColours.Length]);
        }
    }

    /// <summary>What one steers by, at the end of a way of its own.</summary>
    void Landmark(float along, int side)
    {
        const float room = 13;
        float out_ = 38 + 26 * dice.NextSingle();
        var (gate, _) = strip.At(along, side * (strip.HalfWidth + 0.6f));
        Vector2 at = At(along + 24 * (dice.NextSingle() - 0.5f), out_, side), inwards = Vector2.Normalize(gate - at);
        if (!IsFree(at, room)) return;
        var end = at + 9 * inwards;
        for (float t = 0; t <= 1; t += 0.1f)
            if (Vector2.Lerp(At(along, 0, side), end, t) is var p && !IsFree(p, 0)) return;
        taken.Add((at, room + 2));
        site.Yards.Add((at, room));
        for (float t = 0; t < 1; t += 0.1f) taken.Add((Vector2.Lerp(gate, end, t), 3));
        float far = out_ + wide - strip.HalfWidth, aside = Vector2.Dot(at - gate, strip.At(along, 0).Forward);
        LooseGround gravel = new(site, strip, side, along);
        // It ends in a place to turn round.
        gravel.Way(1.5f, new(0, -1), new(0, 7), new(0.5f * aside, 0.6f * far), new(aside, far - 7));
        gravel.Lay(new(new(aside - 5, far - 10), new(aside + 5, far)), 1.2f, p => Vector2.Distance(p, new(aside, far - 5.5f)) - 4.6f);
        var fence = strip.At(along, side * (wide - Behind + 0.6f)).Position;
        site.Props.Copies.RemoveAll(copy => copy.Model == CountryThings.Paddock && Vector2.Distance(new(copy.Position.X, copy.Position.Z), fence) < 3.4f);
        float heading = MathF.Atan2(-inwards.X, -inwards.Y);
        var sights = site.Plan.IsBarren ? FarmThings.Dry : FarmThings.Sights;
        var kind = sights[dice.Next(sights.Length)];
        site.Props.Add(kind, On(at, -0.1f), heading);
        for (int i = 0; i < 3; i++)
        {
            var p = at - 10 * inwards + (i - 1) * 9 * new Vector2(inwards.Y, -inwards.X) + 2 * new Vector2(dice.NextSingle(), dice.NextSingle());
            if (IsOpen(p) && !site.Plan.IsBarren) Tree(p, 6.5f + 2.5f * dice.NextSingle());
        }
    }
}
