using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Cuts the land along the streets of a block into gardens, closed all round, with a house in each: a gate, a way to the door,
/// and behind the house what people keep there. What remains in the middle are orchards.
/// </summary>
public sealed class Homesteads(Blocks blocks, GardenQuarter quarter, int[]? colours)
{
    /// <summary>A street turns so far where another front begins, and shorter ones carry no house.</summary>
    const float Corner = 0.42f, Shortest = 13;

    const float Beside = 2.2f, Piece = 2.4f, Orchard = 700, Fields = 9000;

    static readonly Paving[] lawns = [Paving.Grass, Paving.Lawn, Paving.DryLawn];

    readonly Site site = blocks.Site;
    readonly Random dice = blocks.Site.Dice;
    readonly Gardens gardens = new(blocks.Site);
    readonly List<Vector2> closed = [];

    public void Build(PathsD area)
    {
        var block = Clipper.SimplifyPaths(area, 0.3, false);
        PathsD taken = [];
        foreach (var front in Fronts(block).OrderByDescending(Lines.Length).ToArray()) Divide(front, block, taken);
        // Slivers between gardens and streets are nothing that one could floor.
        var rest = block.Minus(taken).Grow(-0.1, JoinType.Miter).Grow(0.1, JoinType.Miter);
        foreach (var piece in rest.Pieces())
        {
            double size = Clipper.Area(piece);
            if (quarter.HasFields && size > Fields) { new Acres(site).Sow(blocks, piece); continue; }
            blocks.Floor(piece, Paving.Grass);
            if (size > Orchard) blocks.Rows(piece, 6.8f, 5.6f, foot => { if (dice.Next(9) > 0) blocks.PlantOrange(foot); });
            else blocks.Scatter(piece.Grow(-2.5), 62, TreeKind.Orange, TreeKind.Orange, TreeKind.Bush);
        }
    }

    /// <summary>The sides of a block along which streets run, from corner to corner.</summary>
    IEnumerable<Vector2[]> Fronts(PathsD block)
    {
        foreach (var outline in block)
        {
            var points = outline.ToVectors();
            int n = points.Length;
            bool[] isFront = [.. Enumerable.Range(0, n).Select(i => IsStreet(points[i], points[(i + 1) % n]))];
            bool Follows(int i) => isFront[(i + n - 1) % n] && isFront[i] && MathF.Abs(Turn(points[(i + n - 1) % n], points[i], points[(i + 1) % n])) < Corner;
            int first = Enumerable.Range(0, n).FirstOrDefault(i => !Follows(i));
            List<Vector2> line = [];
            for (int k = 0; k < n; k++)
            {
                int i = (first + k) % n;
                if (!Follows(i) && line.Count > 0) { yield return [.. line]; line.Clear(); }
                if (!isFront[i]) continue;
                if (line.Count == 0) line.Add(points[i]);
                line.Add(points[(i + 1) % n]);
            }
            if (line.Count > 0) yield return [.. line];
        }
    }

    static float Turn(Vector2 a, Vector2 b, Vector2 c)
    {
        Vector2 from = Vector2.Normalize(b - a), to = Vector2.Normalize(c - b);
        return MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to));
    }

    /// <summary>Whether people reach this side of the land from a road.</summary>
    bool IsStreet(Vector2 a, Vector2 b)
    {
        const float reach = 1.5f;
        var p = (a + b) / 2;
        return site.Network.Edges.Any(edge => edge.Over.Level() == 0 && edge.Kind is not (RoadKind.Motorway or RoadKind.Slip or RoadKind.Runway)
            && Lines.Nearest(edge.Path, p).Away < RoadSizes.HalfWidth(edge) + RoadSizes.PavementOf(edge.Kind) + reach);
    }

    void Divide(Vector2[] front, PathsD block, PathsD taken)
    {
        const float step = 1, inside = 2.5f;
        float from = 0, to = Lines.Length(front);
        while (from < to && taken.Contains(Inside(from))) from += step;
        while (from < to && taken.Contains(Inside(to))) to -= step;
        if (to - from < Shortest) return;
        float deep = Depth(front, block, (from + to) / 2);
        int count = Math.Max(1, (int)MathF.Round((to - from) / quarter.Front));
        float[] cuts = [from, .. Enumerable.Range(1, count - 1).Select(i => from + (to - from) * (i + 0.24f * (dice.NextSingle() - 0.5f)) / count), to];
        for (int i = 0; i < count; i++)
        {
            // Up to the corner of the block, wherever that lies.
            float before = i == 0 && from == 0 ? 12 : 0, after = i == count - 1 && to == Lines.Length(front) ? 12 : 0;
            var (a, along) = Lines.At(front, cuts[i]);
            var (b, on) = Lines.At(front, cuts[i + 1]);
            Vector2 left = Inwards(front, cuts[i]) * deep, right = Inwards(front, cuts[i + 1]) * deep;
            a -= along * before;
            b += on * after;
            var line = Lines.Cut(front, cuts[i], cuts[i + 1]);
            // A hair outside, so that no sliver stays between the garden and the street.
            Vector2 out_ = -0.2f * Inwards(front, (cuts[i] + cuts[i + 1]) / 2);
            var plot = Polygons.Area([a + out_, .. line.Select(p => p + out_), b + out_, b + right, a + left]).Within(block).Minus(taken)
                .OrderByDescending(Clipper.Area).FirstOrDefault();
            if (plot is null || Clipper.Area(plot) < 90) continue;
            taken.Add(plot);
            Garden(plot, line[0], line[^1], deep);
        }

        Vector2 Inside(float along) => Lines.At(front, along).Position + inside * Inwards(front, along);
    }

    /// <summary>Across the street, evened out over its bends.</summary>
    static Vector2 Inwards(Vector2[] front, float along)
    {
        const float reach = 6;
        float length = Lines.Length(front);
        var way = Vector2.Normalize(Lines.At(front, MathF.Min(along + reach, length)).Position - Lines.At(front, MathF.Max(along - reach, 0)).Position);
        return new(-way.Y, way.X);
    }

    /// <summary>Gardens that meet those of the next street share the land between.</summary>
    float Depth(Vector2[] front, PathsD block, float along)
    {
        Vector2 from = Lines.At(front, along).Position, inwards = Inwards(front, along);
        float across = 2;
        while (across < 2 * quarter.Deep && block.Contains(from + inwards * across)) across++;
        var end = from + inwards * across;
        return MathF.Min(quarter.Deep, IsStreet(end, end) ? across / 2 : across);
    }

    void Garden(PathD plot, Vector2 a, Vector2 b, float deep)
    {
        Vector2 along = Vector2.Normalize(b - a), inwards = new(-along.Y, along.X), middle = (a + b) / 2;
        var outline = plot.ToVectors();
        site.Mesh.Floor([plot], lawns[dice.Next(lawns.Length)]);
        float room = Vector2.Distance(a, b), long_ = MathF.Min(7.5f + 1.5f * dice.NextSingle(), deep - quarter.Back - 3), wide = MathF.Min(8 + 3.5f * dice.NextSingle(), room - 2 * Beside);
        bool hasGarage = dice.NextSingle() < quarter.Garages && room > wide + Cottage.GarageWide + 2 * Beside;
        int hand = dice.Next(2) * 2 - 1;
        float aside = hasGarage ? -hand * Cottage.GarageWide / 2 : 0, back = quarter.Back + 1.5f * dice.NextSingle();
        float left = aside - wide / 2 - (hasGarage && hand < 0 ? Cottage.GarageWide : 0), right = aside + wide / 2 + (hasGarage && hand > 0 ? Cottage.GarageWide : 0);
        List<(float From, float To)> gates = [];
        if (wide > 6 && long_ > 6 && Fits(left - 1, back) && Fits(right + 1, back) && Fits(left - 1, back + long_ + 1) && Fits(right + 1, back + long_ + 1))
        {
            var house = new Cottage(site, quarter, colours ?? quarter.Walls, At(aside, back), inwards, wide, long_);
            house.Build();
            float door = aside + house.Door;
            gates.Add((door - 0.8f, door + 0.8f));
            site.Props.Add(GardenThings.Gate, On(door, 0.35f), MathF.Atan2(inwards.X, inwards.Y));
            Way(door, 0.65f, back - 0.9f, Paving.Path);
            if (hasGarage)
            {
                float drive = aside + hand * (wide + Cottage.GarageWide) / 2;
                house.Garage(hand);
                gates.Add((drive - 1.5f, drive + 1.5f));
                Way(drive, 1.35f, back + 0.7f, Paving.Yard);
            }
            Beds(aside, back, wide, door);
            Behind(back + long_, deep);
        }
        else blocks.Scatter(new PathsD { plot }.Grow(-2.5), 40, TreeKind.Orange);
        Close(plot, middle, along, gates);

        Vector2 At(float x, float z) => middle + along * x + inwards * z;
        Vector3 On(float x, float z) => site.Mesh.On(At(x, z), RoadSizes.KerbHeight);
        bool Fits(float x, float z) => Lines.Encloses(outline, At(x, z));

        void Way(float x, float half, float to, Paving paving) =>
            site.Detail.Floor(Polygons.Area([At(x - half, -0.1f), At(x + half, -0.1f), At(x + half, to), At(x - half, to)]), paving, RoadSizes.KerbHeight + 0.03f);

        void Beds(float x, float z, float wide, float door)
        {
            int colour = Gardens.Blossoms[dice.Next(Gardens.Blossoms.Length)];
            for (float s = x - wide / 2 + 1; s < x + wide / 2 - 0.9f; s += 2)
                if (MathF.Abs(s - door) > 2.1f) site.Props.Add(GardenThings.Bed, On(s, z), MathF.Atan2(inwards.X, inwards.Y), 1, colour);
        }

        void Behind(float from, float to)
        {
            float heading = MathF.Atan2(inwards.X, inwards.Y), reach = to - from;
            // The kitchen garden lies at one side of the lawn, trees stand at the other.
            int side = dice.Next(2) * 2 - 1;
            float edge = side * (room / 2 - 3);
            void Put(PropKind kind, float x, float z, float turn = 0, int tint = 0xFFFFFF)
            {
                if (Fits(x - 2, z - 1.6f) && Fits(x + 2, z - 1.6f) && Fits(x - 2, z + 1.6f) && Fits(x + 2, z + 1.6f)) site.Props.Add(kind, On(x, z), heading + turn, 1, tint);
            }
            int paint = Gardens.Paints[dice.Next(Gardens.Paints.Length)];
            Put(StreetThings.Bench, -edge * 0.5f, from + 1.3f);
            if (reach < 7) return;
            float shed = to - 2.4f;
            switch (dice.Next(4))
            {
                case 0: Put(YardThings.Washing, -edge * 0.5f, from + 5, 0.3f * side); break;
                case 1: Put(YardThings.Swing, -edge * 0.7f, from + 6, 0.4f, paint); break;
                case 2: Put(StreetThings.Cafe, -edge * 0.4f, from + 3.6f, 1, paint); break;
            }
            // A way leads past the beds to the shed.
            Put(YardThings.Shed, edge, shed, 0, paint);
            for (float z = from + 4; z < shed - 3.4f; z += 4.8f) Put(YardThings.Vegetables, edge, z);
            float way = edge - side * 2.3f;
            if (Fits(way, shed)) site.Detail.Floor(Polygons.Area([At(way - 0.35f, from), At(way + 0.35f, from), At(way + 0.35f, shed - 0.6f), At(way - 0.35f, shed - 0.6f)]), Paving.Path, RoadSizes.KerbHeight + 0.03f);
            for (int i = 0; i < 5; i++)
            {
                float x = -edge * (1.25f - 0.5f * i % 1), z = from + 3 + i * (reach - 4) / 5;
                if (Fits(x, z) && Fits(x - side, z)) site.Props.Plant(TreeKind.Bush, On(x, z), 0.6f + 0.5f * dice.NextSingle(), dice);
            }
            for (int i = 2 + dice.Next(2); i > 0; i--)
            {
                float x = -edge * dice.NextSingle(), z = float.Lerp(from + 5, to - 3, dice.NextSingle());
                if (Fits(x, z) && Fits(x - 1, z + 1) && Fits(x + 1, z + 1))
                    site.Props.Plant(dice.Next(6) == 0 && quarter.Tree is { } tree ? tree : TreeKind.Orange, On(x, z), 3 + 1.4f * dice.NextSingle(), dice);
            }
        }
    }

    /// <summary>A fence or a hedge round a garden; one of two neighbours has set it.</summary>
    void Close(PathD plot, Vector2 middle, Vector2 along, List<(float From, float To)> gates)
    {
        const float inside = 0.35f, near = 1.3f;
        var (front, side) = (gardens.Pick(true), gardens.Pick(false));
        var outline = Clipper.SimplifyPath(plot, 0.2, true).ToVectors();
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            float length = Vector2.Distance(a, b);
            if (length < 0.6f) continue;
            var way = (b - a) / length;
            Vector2 inwards = new(-way.Y, way.X);
            if (IsStreet(a, b))
            {
                a += inwards * inside;
                b += inwards * inside;
                foreach (var (from, to) in Between(Vector2.Dot(a - middle, along), Vector2.Dot(b - middle, along)))
                    gardens.Row(front, Vector2.Lerp(a, b, from), Vector2.Lerp(a, b, to));
                continue;
            }
            int parts = Math.Max(1, (int)MathF.Round(length / Piece));
            for (int k = 0; k < parts; k++)
            {
                Vector2 p = Vector2.Lerp(a, b, k / (float)parts), q = Vector2.Lerp(a, b, (k + 1f) / parts), between = (p + q) / 2;
                if (closed.Exists(other => Vector2.DistanceSquared(other, between) < near * near)) continue;
                closed.Add(between);
                gardens.Row(side, p, q);
            }
        }

        // The parts of a line from one place before the house to another that lie beside all gates, from 0 to 1.
        IEnumerable<(float From, float To)> Between(float from, float to)
        {
            if (to - from < 0.5f) { yield return (0, 1); yield break; }
            float at = from;
            foreach (var gate in gates.OrderBy(gate => gate.From))
            {
                if (gate.To < at || gate.From > to) continue;
                if (gate.From - at > 0.3f) yield return ((at - from) / (to - from), (gate.From - from) / (to - from));
                at = gate.To;
            }
            if (to - at > 0.3f) yield return ((at - from) / (to - from), 1);
        }
    }
}
