using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Fills the land between the pavements: houses round a courtyard, or a park, a car park, a promenade.</summary>
public sealed class Blocks(CityMesh mesh, CityMesh props, RoadNetwork network, Greenery greenery, Random dice)
{
    const float HouseDepth = 12.5f;

    public List<Vector2[]> Footprints { get; } = [];
    public List<Lamp> ShopLights { get; } = [];

    public void Build()
    {
        foreach (var (area, style, walls) in network.Blocks)
            switch (style)
            {
                case BlockStyle.Park: Park(area); break;
                case BlockStyle.CarPark: mesh.Floor(area, RoadSizes.KerbHeight, new Facing(Matter.Asphalt, Raylib_cs.Color.White)); break;
                case BlockStyle.Forecourt: mesh.Floor(area, RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 4, Facing.Rgb(0xB4A58E)), 5); break;
                case BlockStyle.Square: mesh.Floor(area, RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 1, Facing.Rgb(0xD9CBB0)), 4); break;
                case BlockStyle.Beach: mesh.Floor(area, RoadSizes.KerbHeight, new Facing(Matter.Grass, Facing.Rgb(0xF0DDB0))); break;
                case BlockStyle.Wood: mesh.Floor(area, RoadSizes.KerbHeight, Grass); Scatter(area, 130); break;
                case BlockStyle.Promenade: mesh.Floor(area, RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 1, Facing.Rgb(0xCFC2AB)), 3); break;
                case BlockStyle.Dock: mesh.Floor(area, RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 4, Facing.Rgb(0x9C9A94)), 6); break;
                case BlockStyle.Verge: mesh.Floor(area, RoadSizes.KerbHeight, Grass); Scatter(area, 420); break;
                default: Houses(area, style, walls); break;
            }
    }

    static Facing Grass => new(Matter.Grass, Facing.Rgb(0x626D45));

    void Houses(PathsD block, BlockStyle style, int[]? walls, bool isInner = false)
    {
        var simple = Clipper.SimplifyPaths(block, 0.9, false);
        var yard = simple.Grow(-HouseDepth, JoinType.Miter);
        var front = simple.Minus(yard);
        var houses = new List<(Vector2[] Outline, HouseStyle Style)>();
        bool garden = style == BlockStyle.Villas;
        foreach (var lot in Lots(simple, HouseStyle.LongestFront(style)))
            foreach (var footprint in Clipper.SimplifyPaths(garden ? Polygons.Area(lot.ToVectors()).Grow(-4.5, JoinType.Miter) : front.Within([lot]), 0.15, false))
                if (Clipper.Area(footprint) > 45 && HouseStyle.Pick(style, dice) is { } kind)
                    houses.Add((footprint.ToVectors(), walls is null || kind.Upper == CellRow.Office ? kind : kind with { Walls = walls }));

        int usualFloors = HouseStyle.UsualFloors(style, dice);
        var outlines = houses.Select(h => h.Outline).ToList();
        foreach (var (outline, kind) in houses)
            new House(mesh, props, kind, outline, simple, outlines, usualFloors, ShopLights, dice).Build();
        Footprints.AddRange(outlines);

        var green = garden ? simple.Grow(-1).Minus(Polygons.Area([.. outlines]).Grow(1)) : yard.Grow(-2);
        // Deep blocks of old towns have a second row of houses round an inner court.
        if (!isInner && style is (BlockStyle.OldTown or BlockStyle.DarkPort) && Clipper.Area(yard) > 3500)
        {
            var inner = yard.Grow(-6, JoinType.Miter);
            foreach (var piece in inner.Pieces()) Houses(piece, style, walls, true);
            mesh.Floor(block.Minus(inner), RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xA8A294)), 2.4f);
            return;
        }
        mesh.Floor(block.Minus(green), RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xA8A294)), 2.4f);
        mesh.Floor(green, RoadSizes.KerbHeight, Grass);
        Scatter(green, 130);
    }

    /// <summary>Halves the block across its longer side until every lot has the width of a house.</summary>
    IEnumerable<PathD> Lots(PathsD block, float longest)
    {
        var open = new Stack<PathD>(block.Where(p => Clipper.Area(p) > 0));
        while (open.TryPop(out var lot))
        {
            var along = LongestSide(lot);
            var across = new Vector2(-along.Y, along.X);
            var (a0, a1) = Extent(lot, along);
            var (c0, c1) = Extent(lot, across);
            if (c1 - c0 > a1 - a0) (along, across, a0, a1, c0, c1) = (across, along, c0, c1, a0, a1);
            if (a1 - a0 < longest) { yield return lot; continue; }

            float cut = a0 + (a1 - a0) * (0.42f + 0.16f * dice.NextSingle());
            var half = Polygons.Area([along * (a0 - 1) + across * (c0 - 1), along * cut + across * (c0 - 1), along * cut + across * (c1 + 1), along * (a0 - 1) + across * (c1 + 1)]);
            PathsD whole = [lot];
            foreach (var part in whole.Within(half).Concat(whole.Minus(half))) open.Push(part);
        }
    }

    static Vector2 LongestSide(PathD lot)
    {
        var best = Vector2.UnitX;
        float longest = 0;
        for (int i = 0; i < lot.Count; i++)
        {
            var side = lot[(i + 1) % lot.Count].ToVector() - lot[i].ToVector();
            if (side.Length() > longest) (longest, best) = (side.Length(), Vector2.Normalize(side));
        }
        return best;
    }

    static (float, float) Extent(PathD lot, Vector2 axis)
    {
        var along = lot.Select(p => Vector2.Dot(p.ToVector(), axis)).ToList();
        return (along.Min(), along.Max());
    }

    void Park(PathsD area)
    {
        if (Clipper.Area(area) < 1000) { mesh.Floor(area, RoadSizes.KerbHeight, Grass); return; }
        var bounds = Clipper.GetBounds(area);
        var centre = new Vector2((float)(bounds.left + bounds.right) / 2, (float)(bounds.top + bounds.bottom) / 2);
        var path = Polygons.Circle(centre, 16).Minus(Polygons.Circle(centre, 7));
        foreach (var corner in (Vector2[])[new(bounds.Left(), bounds.Top()), new(bounds.Right(), bounds.Top()), new(bounds.Right(), bounds.Bottom()), new(bounds.Left(), bounds.Bottom())])
        {
            var side = Vector2.Normalize(new Vector2(centre.Y - corner.Y, corner.X - centre.X)) * 1.6f;
            path = path.Plus(Polygons.Area([corner + side, corner - side, centre - side, centre + side]).Minus(Polygons.Circle(centre, 7)));
        }
        mesh.Floor(area.Minus(path), RoadSizes.KerbHeight, Grass);
        mesh.Floor(path.Within(area), RoadSizes.KerbHeight, Facing.Picture(CellRow.Ground, 1, Facing.Rgb(0xE2D2AE)), 3);
        Landmarks.Fountain(mesh, mesh.On(centre, RoadSizes.KerbHeight));
        Scatter(area.Minus(path.Grow(2)), 75);
    }

    /// <summary>Trees at random places, about one for each <paramref name="room"/> square metres.</summary>
    void Scatter(PathsD area, float room)
    {
        if (area.Count == 0) return;
        var b = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Select(p => p.ToVectors())];
        int tries = (int)(b.Width * b.Height / room);
        for (int i = 0; i < tries; i++)
        {
            var p = new Vector2(b.Left() + dice.NextSingle() * (float)b.Width, b.Top() + dice.NextSingle() * (float)b.Height);
            if (Lines.Encloses(outlines, p)) greenery.Tree(mesh.On(p, RoadSizes.KerbHeight), 6 + 4 * dice.NextSingle(), (TreeKind)Math.Max(0, dice.Next(-2, 3)));
        }
    }
}

static class BoundsExtensions
{
    public static float Left(this RectD r) => (float)r.left;
    public static float Right(this RectD r) => (float)r.right;
    public static float Top(this RectD r) => (float)r.top;
    public static float Bottom(this RectD r) => (float)r.bottom;
}
