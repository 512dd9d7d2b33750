using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>
/// Cuts the land along the streets of a block into gardens, closed all round, with a house in each: a gate, a way to the door,
/// and behind the house what people keep there. What remains in the middle are orchards.
/// </summary>
public sealed class Homesteads(Blocks blocks, GardenQuarter quarter, int[]? walls)
{
    /// <summary>A street turns so far where another front begins, and shorter ones carry no house.</summary>
    const float Corner = 0.42f, Shortest = 13;

    /// <summary>Square metres: of a garden, and of land behind them on which fruit trees stand in rows, or crops.</summary>
    const float Least = 90, Orchard = 700, Fields = 9000;

    const float HouseDepth = 11, Yard = 6;

    /// <summary>Close to the ground, for ways lie on them.</summary>
    static readonly Paving[] lawns = [.. new[] { Paving.Grass, Paving.Lawn, Paving.DryLawn }.Select(lawn => lawn with { Slack = 0.04f })];

    readonly Site site = blocks.Site;
    readonly Random dice = blocks.Site.Dice;
    readonly Gardens gardens = new(blocks.Site);
    readonly int[] colours = walls ?? quarter.Style.Walls;
    readonly List<Vector2[]> row = [];
    (Vector2[] Path, float Half)[] streets = [];
    int painted;

    public void Build(PathsD block)
    {
        PathsD taken = [];
        streets = [.. Streets(block)];
        var simple = Clipper.SimplifyPaths(block, 0.3, false);
        foreach (var front in Fronts(simple).OrderByDescending(Lines.Length).ToArray()) Divide(front, block, taken);
        int floors = dice.Next(2);
        var style = quarter.Style with { Walls = colours };
        House.BuildRow(row.Select(outline => new House(site, style, outline, simple, row, floors)));
        // Without slivers, which are nothing that one could floor, and a hair larger, so that no gap shows.
        var rest = block.Minus(taken).Grow(-0.1, JoinType.Miter).Grow(0.13, JoinType.Miter).Within(block);
        foreach (var piece in rest.Pieces())
        {
            double size = Clipper.Area(piece);
            if (quarter.HasFields && size > Fields) { new Acres(site).Sow(blocks, piece); continue; }
            if (size > Orchard) Plant(piece);
            else
            {
                site.Mesh.Floor(piece, Paving.Grass);
                blocks.Scatter(piece.Grow(-2.5), 62, TreeKind.Orange, TreeKind.Orange, TreeKind.Bush);
            }
        }
    }

    /// <summary>Fruit trees in rows. Between them the grass is mown, below them it stands.</summary>
    void Plant(PathsD area)
    {
        const float apart = 6.8f, high = 1.2f;
        var b = Clipper.GetBounds(area);
        List<Vector2[]> rows = [];
        for (float x = b.Left() + 3; x < b.Right(); x += apart) rows.Add(Draft.Box(x - high, b.Top(), x + high, b.Bottom()));
        var standing = Polygons.Area([.. rows]);
        site.Mesh.Floor(area.Within(standing), Paving.DryLawn);
        site.Mesh.Floor(area.Minus(standing), Paving.Lawn);
        blocks.Rows(area, apart, 5.2f, foot => { if (dice.Next(9) > 0) blocks.PlantOrange(foot); });
    }

    /// <summary>The sides of a block along which streets run, from corner to corner.</summary>
    IEnumerable<Vector2[]> Fronts(PathsD block)
    {
        foreach (var outline in block)
        {
            var points = outline.ToVectors();
            int n = points.Length;
            bool[] isFront = [.. Enumerable.Range(0, n).Select(i => IsStreet((points[i] + points[(i + 1) % n]) / 2))];
            bool Follows(int i) => (i + n - 1) % n is var before && isFront[before] && isFront[i]
                && MathF.Abs(Turn(points[before], points[i], points[(i + 1) % n])) < Corner;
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
    bool IsStreet(Vector2 p) => IsStreet(p, 1.5f);

    bool IsStreet(Vector2 p, float reach) => Array.Exists(streets, street => Lines.Nearest(street.Path, p).Away < street.Half + reach);

    /// <summary>The streets near a block, each with half of its width.</summary>
    IEnumerable<(Vector2[] Path, float Half)> Streets(PathsD block)
    {
        const float wide = 25;
        var around = Bounds.Of([.. block.Grow(wide).SelectMany(path => path.ToVectors())]);
        return from edge in site.Network.Edges
               where edge.Over.Level() == 0 && edge.Kind is not (RoadKind.Motorway or RoadKind.Slip or RoadKind.Runway)
               where around.Touches(Bounds.Of(edge.Path))
               select (edge.Path, RoadSizes.HalfWidth(edge) + RoadSizes.PavementOf(edge.Kind));
    }

    void Divide(Vector2[] front, PathsD block, PathsD taken)
    {
        const float step = 1, inside = 2.5f, near = 8, toCorner = 12;
        float from = 0, to = Lines.Length(front);
        while (from < to && taken.Contains(Inside(from))) from += step;
        while (from < to && taken.Contains(Inside(to))) to -= step;
        if (to - from < Shortest) return;
        float most = Depth(front, block, (from + to) / 2), room = HouseDepth + quarter.Back + Yard;
        bool hasStart = from == 0 && IsCorner(0), hasEnd = to == Lines.Length(front) && IsCorner(to);
        int count = Math.Max(1, (int)MathF.Round((to - from) / quarter.Front));
        float each = (to - from) / count;
        float[] cuts = [from, .. Enumerable.Range(1, count - 1).Select(i => from + each * (i + 0.24f * (dice.NextSingle() - 0.5f))), to];
        for (int i = 0; i < count; i++)
        {
            float deep = MathF.Min(most, room + MathF.Min(hasStart ? cuts[i] : most, hasEnd ? to - cuts[i + 1] : most));
            var (a, along) = Lines.At(front, cuts[i]);
            var (b, on) = Lines.At(front, cuts[i + 1]);
            Vector2 left = Inwards(front, cuts[i]) * deep, right = Inwards(front, cuts[i + 1]) * deep;
            // Up to the corner of the block, wherever that lies.
            if (cuts[i] == 0) a -= along * toCorner;
            if (cuts[i + 1] == Lines.Length(front)) b += on * toCorner;
            var line = Lines.Cut(front, cuts[i], cuts[i + 1]);
            // A hair outside, so that no sliver stays between the garden and the street.
            var out_ = -0.2f * Inwards(front, (cuts[i] + cuts[i + 1]) / 2);
            PathsD Strip(float part) => Polygons.Area([a + out_, .. line.Select(p => p + out_), b + out_, b + right * part, a + left * part]);
            if (Strip(1).Within(block).Minus(taken).MaxBy(Clipper.Area) is not { } area || Clipper.Area(area) < Least) continue;
            taken.Add(area);
            site.Mesh.Floor(new PathsD { area }.Grow(0.02, JoinType.Miter).Within(block), lawns[dice.Next(lawns.Length)]);
            Plot plot = new(site.Mesh, area, line, deep);
            if (quarter.Back > 0) Detached(plot);
            else Attached(plot, Strip(HouseDepth / deep).Within([area]));
        }

        // Land round a corner belongs to the houses of both streets.
        bool IsCorner(float along) => IsStreet(Lines.At(front, along).Position + 2 * near * Inwards(front, along), near);

        Vector2 Inside(float along) => Lines.At(front, along).Position + inside * Inwards(front, along);
    }

    /// <summary>Across the street, evened out over its bends.</summary>
    static Vector2 Inwards(Vector2[] front, float along)
    {
        const float reach = 6;
        var from = Lines.At(front, MathF.Max(along - reach, 0)).Position;
        var way = Vector2.Normalize(Lines.At(front, MathF.Min(along + reach, Lines.Length(front))).Position - from);
        return new(-way.Y, way.X);
    }

    /// <summary>Gardens that meet those of the next street share the land between.</summary>
    float Depth(Vector2[] front, PathsD block, float along)
    {
        Vector2 from = Lines.At(front, along).Position, inwards = Inwards(front, along);
        float across = 2;
        while (across < 2 * quarter.Deep && block.Contains(from + inwards * across)) across++;
        var end = from + inwards * across;
        return MathF.Min(quarter.Deep, IsStreet(end) ? across / 2 : across);
    }

    /// <summary>A house in its garden: a gate, a way to the door, and now and then another to the garage.</summary>
    void Detached(Plot plot)
    {
        const float beside = 2.2f, free = 1, stoop = 0.9f, least = 7, car = 4.8f;
        List<(float From, float To)> gates = [];
        float back = quarter.Back + 1.5f * dice.NextSingle(), deep = MathF.Min(7.5f + 1.5f * dice.NextSingle(), plot.Deep - back - 3),
            wide = MathF.Min(8 + 3.5f * dice.NextSingle(), plot.Wide - 2 * beside);
        float garage = dice.NextSingle() < quarter.Garages && plot.Wide > wide + Cottage.GarageWide + 2 * beside ? Cottage.GarageWide : 0;
        int hand = dice.Next(2) * 2 - 1;
        float? middle = Fits(0) ? 0 : null;
        if (middle is null)
        {
            // Round corners and between streets that meet at a slant there is room for a cottage somewhere.
            (wide, deep, garage) = (least, least, 0);
            foreach (float aside in (ReadOnlySpan<float>)[0, -3, 3, -6, 6]) middle ??= Fits(aside) ? aside : null;
        }
        if (middle is { } at)
        {
            float x = at - hand * garage / 2;
            Cottage house = new(site, quarter, Colour(), plot.At(x, back), plot.Inwards, wide, deep, garage > 0 ? hand : 0);
            house.Build();
            float door = x + house.Door;
            Open(door, 0.8f);
            site.Props.Add(GardenThings.Gate, plot.On(door, 0.35f), plot.Heading);
            gardens.Way(plot, door, 0.65f, -0.1f, back - stoop, Paving.Gravel);
            if (garage > 0)
            {
                float drive = x + hand * (wide + garage) / 2;
                Open(drive, 1.5f);
                gardens.Way(plot, drive, 1.35f, -0.1f, back + 0.7f, Paving.Yard);
                var turn = Quaternion.CreateFromYawPitchRoll(plot.Heading + dice.Next(2) * MathF.PI, 0, 0);
                if (dice.Next(5) < 3) site.Park(new(plot.On(drive, back - car / 2), turn, Vector3.One), longest: car);
            }
            gardens.Beds(plot, x - wide / 2, x + wide / 2, back, door);
            gardens.Furnish(plot, back + deep, quarter.Tree);
        }
        else gardens.Furnish(plot, 2, quarter.Tree);
        gardens.Close(plot, IsStreet, gates);

        bool Fits(float at) => (wide + garage) / 2 + free is var half && MathF.Min(wide, deep) >= least
            && plot.Holds(at - half, back, at + half, back + deep + free);
        void Open(float at, float half) => gates.Add((at - half, at + half));
    }

    /// <summary>Not that of the house beside it.</summary>
    int Colour() => colours[painted = (painted + 1 + dice.Next(colours.Length - 1)) % colours.Length];

    /// <summary>A house at the pavement that fills the width of its land, if one stands there.</summary>
    void Attached(Plot plot, PathsD front)
    {
        const float least = 45, shortest = 1.6f;
        var walls = dice.NextSingle() < quarter.Gaps ? null : Clipper.SimplifyPaths(front, 0.9, false).MaxBy(Clipper.Area)?.ToVectors();
        // Short walls at round corners leave no room for a roof.
        if (walls is not null) walls = [.. walls.Where((p, i) => Vector2.Distance(p, walls[(i + 1) % walls.Length]) > shortest)];
        if (walls is { Length: < 4 } || walls is not null && Clipper.Area(Polygons.Path(walls)) < least) walls = null;
        if (walls is not null) row.Add(walls);
        gardens.Furnish(plot, walls is null ? 2 : HouseDepth, quarter.Tree);
        gardens.Close(plot, p => IsStreet(p) && walls is null, [], walls);
    }
}
