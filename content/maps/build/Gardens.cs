using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>The green round houses, as those use it who live there.</summary>
sealed class Gardens(Site site)
{
    /// <summary>What somebody has set round his land.</summary>
    readonly record struct Border(PropKind Kind, float Piece, int Tint = 0xFFFFFF);

    static readonly Border hedge = new(Fences.Hedge, 2.4f, 0x55733F);
    static readonly Border[] fronts =
        [hedge, hedge with { Tint = 0x4E6E3C }, new(Fences.Pickets, 1.6f), new(Fences.Pickets, 1.6f, 0xC8B496), new(Fences.GardenWall, 4.8f)],
        sides = [hedge, hedge with { Tint = 0x5E7A40 }, new(CountryThings.Paddock, 2), new(Fences.Pickets, 1.6f, 0xB89C78)];

    static readonly int[] paints = [0xA88458, 0x6E8A72, 0x7A8E9E, 0xB8A27E];
    public static readonly int[] Blossoms = [0xE8588A, 0xF4EFE6, 0x8A6FD0, 0xE0443E, 0xF2B84A];

    readonly Random dice = site.Dice;
    readonly List<Vector2> closed = [];

    /// <summary>Paved, over the lawn.</summary>
    public void Way(Plot plot, float x, float half, float from, float to, Paving paving) =>
        site.Detail.Floor(plot.Box(x - half, from, x + half, to), paving with { Slack = 0.01f }, RoadSizes.KerbHeight + 0.055f);

    /// <summary>Flowers along a front, on both sides of its door.</summary>
    public void Beds(Plot plot, float from, float to, float z, float door)
    {
        const float half = 0.45f, free = 1.25f, least = 1;
        int colour = Blossoms[dice.Next(Blossoms.Length)];
        foreach (var (left, right) in (ReadOnlySpan<(float, float)>)[(from, door - free), (door + free, to)])
            if (right - left > least) site.Props.Row(GardenThings.Bed, plot.On(left, z - half), plot.On(right, z - half), 2, colour);
    }

    /// <summary>Behind a house: at one side a way past beds to a shed, at the other a lawn with fruit trees.</summary>
    public void Furnish(Plot plot, float from, TreeKind? tree)
    {
        const float shedRoom = 2.4f, bedRoom = 4.8f, least = 7;
        float to = plot.Deep, shed = to - shedRoom, reach = to - from;
        int side = dice.Next(2) * 2 - 1, paint = paints[dice.Next(paints.Length)];
        float edge = side * (plot.Wide / 2 - 3), way = edge - side * 2.3f;
        Put(StreetThings.Bench, -edge * 0.5f, from + 1.3f);
        if (reach < least) return;
        switch (dice.Next(4))
        {
            case 0: Put(YardThings.Washing, -edge * 0.5f, from + 5, 0.3f * side); break;
            case 1: Put(YardThings.Swing, -edge * 0.7f, from + 6, 0.4f, paint); break;
            case 2: Put(StreetThings.Cafe, -edge * 0.4f, from + 3.6f, 1, paint); break;
        }
        Put(YardThings.Shed, edge, shed, 0, paint);
        for (float z = from + 4; z < MathF.Min(shed - 3.4f, from + 4 + 3 * bedRoom); z += bedRoom) Put(YardThings.Vegetables, edge, z);
        if (plot.Holds(way, shed)) Way(plot, way, 0.35f, from, shed - 0.6f, Paving.Gravel);
        for (float z = from + 2; z < to - 1; z += 2.4f + 3.6f * dice.NextSingle())
            if (-side * (plot.Wide / 2 - 1.4f) is var x && plot.Holds(x - 1, z - 1, x + 1, z + 1))
                site.Props.Plant(TreeKind.Bush, plot.On(x, z), 0.6f + 0.6f * dice.NextSingle(), dice);
        for (int i = 2 + (int)(reach / 9); i > 0; i--)
        {
            float x = -edge * (1.1f * dice.NextSingle() - 0.1f), z = float.Lerp(from + 5, to - 2.5f, dice.NextSingle());
            if (plot.Holds(x - 1, z - 1, x + 1, z + 1))
                site.Props.Plant(dice.Next(7) == 0 && tree is { } tall ? tall : TreeKind.Orange, plot.On(x, z), 3 + 1.4f * dice.NextSingle(), dice);
        }

        void Put(PropKind kind, float x, float z, float turn = 0, int tint = 0xFFFFFF)
        {
            if (plot.Holds(x - 2, z - 1.6f, x + 2, z + 1.6f)) site.Props.Add(kind, plot.On(x, z), plot.Heading + turn, 1, tint);
        }
    }

    /// <summary>A fence or a hedge all round; one of two neighbours has set it.</summary>
    /// <param name="gates">Openings towards the street, in metres to the right.</param>
    /// <param name="house">Needs none before its walls.</param>
    public void Close(Plot plot, Func<Vector2, bool> isStreet, List<(float From, float To)> gates, Vector2[]? house = null)
    {
        const float inside = 0.35f, leaves = 0.55f, near = 1.3f, piece = 2.4f, shortest = 0.3f;
        Border front = fronts[dice.Next(fronts.Length)], side = sides[dice.Next(sides.Length)];
        var outline = Clipper.SimplifyPath(plot.Area, 0.2, true).ToVectors();
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            float length = Vector2.Distance(a, b);
            if (length < 2 * shortest) continue;
            if (isStreet((a + b) / 2))
            {
                var inwards = new Vector2(a.Y - b.Y, b.X - a.X) / length * inside;
                foreach (var (from, to) in Between(plot.Right(a), plot.Right(b)))
                    Row(front, Vector2.Lerp(a, b, from) + inwards, Vector2.Lerp(a, b, to) + inwards);
                continue;
            }
            // Where it meets the fence along the street it ends; leaves reach farther than the hedge that bears them.
            var end = (b - a) / length * (side.Kind == Fences.Hedge && front.Kind != Fences.Hedge ? inside + leaves : inside);
            if (isStreet((outline[(i + outline.Length - 1) % outline.Length] + a) / 2)) a += end;
            if (isStreet((outline[(i + 2) % outline.Length] + b) / 2)) b -= end;
            int parts = Math.Max(1, (int)MathF.Round(length / piece));
            for (int k = 0; k < parts; k++)
            {
                Vector2 p = Vector2.Lerp(a, b, k / (float)parts), q = Vector2.Lerp(a, b, (k + 1f) / parts), between = (p + q) / 2;
                if (IsHouse(between) || closed.Exists(other => Vector2.DistanceSquared(other, between) < near * near)) continue;
                closed.Add(between);
                Row(side, p, q);
            }
        }

        bool IsHouse(Vector2 p) => house is not null && Lines.Nearest([.. house, house[0]], p).Away < inside;

        // The parts of a line that lie beside all gates, from 0 to 1.
        IEnumerable<(float From, float To)> Between(float from, float to)
        {
            if (to - from < 0.5f) { yield return (0, 1); yield break; }
            float at = from;
            foreach (var gate in gates.Where(gate => gate.To > from && gate.From < to).OrderBy(gate => gate.From))
            {
                if (gate.From - at > shortest) yield return ((at - from) / (to - from), (gate.From - from) / (to - from));
                at = gate.To;
            }
            if (to - at > shortest) yield return ((at - from) / (to - from), 1);
        }
    }

    /// <summary>In pieces short enough to follow the ground.</summary>
    void Row(Border border, Vector2 a, Vector2 b)
    {
        const float longest = 5;
        int parts = (int)MathF.Ceiling(Vector2.Distance(a, b) / longest);
        for (int i = 0; i < parts; i++) site.Props.Row(border.Kind, At(i), At(i + 1), border.Piece, border.Tint);

        Vector3 At(int i) => Ground(Vector2.Lerp(a, b, i / (float)parts));
    }

    /// <summary>Rails round a piece of land, open here and there for a tractor.</summary>
    public void Fence(PathsD land)
    {
        const float piece = 6;
        const int open = 9;
        foreach (var outline in land.Grow(-1.2))
        {
            Vector2[] line = [.. outline.ToVectors(), outline[0].ToVector()];
            int parts = (int)(Lines.Length(line) / piece);
            for (int i = 0; i < parts; i++)
                if (i % open != open / 2) site.Props.Row(CountryThings.Paddock, At(i), At(i + 1), 2);

            Vector3 At(int i) => Ground(Lines.At(line, i * piece).Position);
        }
    }

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
