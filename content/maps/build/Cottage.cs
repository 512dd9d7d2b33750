using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>
/// A small house under a tiled roof: a door towards the street, windows in rows, a chimney, and now and then a dormer or a garage.
/// Looking along z one sees its front; its floor lies at height 0.
/// </summary>
sealed partial class Cottage
{
    const float Storey = 2.75f, Cell = 2.8f, Step = 0.32f, MostSteps = 1.4f;

    static readonly Facing white = Facing.Plain(0xF2EEE4), stone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xB4AA98));

    readonly Site site;
    readonly GardenQuarter quarter;
    readonly Random dice;

    /// <summary>What is seen from everywhere, from the other end of a town, and from the same street.</summary>
    readonly PropPen walls, trim, detail;

    readonly float wide, deep, seed, foot, top;
    readonly Color wall;
    readonly Facing tiles;
    readonly bool hasUpper, hasGables;

    /// <summary>The side at which a garage stands: 1 for the right as one sees it from the street, 0 for none.</summary>
    readonly int garage;

    /// <param name="front">The middle of its front, on the ground.</param>
    public Cottage(Site site, GardenQuarter quarter, int colour, Vector2 front, Vector2 inwards, float wide, float deep, int garage)
    {
        (this.site, this.quarter, this.wide, this.deep, this.garage, dice) = (site, quarter, wide, deep, garage, site.Dice);
        (wall, seed) = (Facing.Rgb(colour), 0.01f + 0.96f * dice.NextSingle());
        tiles = Facing.Picture(CellRow.Ground, 3, Facing.Rgb(quarter.Style.Tiles[dice.Next(quarter.Style.Tiles.Length)]));
        (hasUpper, hasGables) = (dice.NextSingle() < quarter.Upper, dice.NextSingle() < quarter.Gables);
        Vector2 side = new Vector2(inwards.Y, -inwards.X) * wide / 2, back = inwards * deep;
        Vector2[] outline = [front - side, front + side, front + side + back, front - side + back];
        float low = outline.Min(site.Mesh.Ground), high = outline.Max(site.Mesh.Ground), door = site.Mesh.Ground(front),
            floor = Math.Clamp(high - 0.4f, door + Step, door + MostSteps) + RoadSizes.KerbHeight, heading = MathF.Atan2(inwards.X, inwards.Y);
        (foot, top) = (low - floor - 0.3f, hasUpper ? 2 * Storey : Storey);
        var middle = CityMesh.Up(front + back / 2, floor);
        (walls, trim, detail) = (new(site.Mesh, middle, heading), new(site.Trim, middle, heading), new(site.Detail, middle, heading));
        site.Solids.Add(new(outline, low - 1, floor + top));
    }

    /// <summary>Metres to the right of its middle.</summary>
    public float Door => Cells(wide) % 2 == 0 ? wide / Cells(wide) / 2 : 0;

    public void Build()
    {
        for (int side = 0; side < 4; side++) Side(side);
        Roof();
        if (garage != 0) Garage();
        site.Props.Add(GardenThings.PorchLight, walls.At(Door + 0.68f, 1.9f, -deep / 2 - 0.5f), 0, 0.5f);
        // Low eaves are roof enough.
        var stoop = hasUpper || hasGables && deep > wide ? GardenThings.Porch : GardenThings.Stoop;
        GardenThings.Climb(walls.Moved(new(Door, 0, -deep / 2)), site.Mesh);
        site.Props.Add(stoop, walls.At(Door, 0, -deep / 2), walls.Heading, 1, tiles.Colour.R << 16 | tiles.Colour.G << 8 | tiles.Colour.B);
    }

    static int Cells(float length) => Math.Max(1, (int)MathF.Round(length / Cell));

    /// <summary>Pens that see one side as the front is seen, and half of its length; the wall lies so far before them.</summary>
    (PropPen Walls, PropPen Trim, PropPen Detail, float Half, float Z) Face(int side)
    {
        float turn = side * MathF.PI / 2;
        var (half, out_) = side % 2 == 0 ? (wide / 2, deep / 2) : (deep / 2, wide / 2);
        return (walls.Turned(turn), trim.Turned(turn), detail.Turned(turn), half, -out_);
    }

    static void Upright(PropPen pen, float left, float right, float low, float high, float z, Facing s,
        Vector2 from = default, Vector2 to = default) =>
        pen.Quad(new(left, low, z), new(right, low, z), new(right, high, z), new(left, high, z), s, from, to);

    void Side(int side)
    {
        const float board = 0.24f, band = 0.1f;
        var (pen, edge, near, half, z) = Face(side);
        int cells = Cells(2 * half), door = side == 0 ? cells / 2 : cells, window = ((int[])[0, 4, 7])[(int)(seed * 31) % 3],
            above = ((int[])[0, 1, 3, 4])[((int)(seed * 47) + side) % 4];
        float cell = 2 * half / cells;
        Upright(pen, -half, half, foot, 0, z, stone, default, new(half / 0.8f, -foot / 1.6f));
        if (garage != 0 && side == 2 + garage) Row(0, cells, CellRow.Blank, 0, 0);
        else
        {
            Row(0, door, CellRow.Entrance, window, 0);
            if (door < cells) Row(door, door + 1, CellRow.Entrance, 1, 0);
            Row(door + 1, cells, CellRow.Entrance, window, 0);
        }
        if (hasUpper) Row(0, cells, CellRow.Plaster, above, Storey);
        if (!quarter.IsWooden) return;
        foreach (float left in (ReadOnlySpan<float>)[-half, half - board]) Upright(edge, left, left + board, 0, top - 0.08f, z - 0.03f, white);
        if (hasUpper) Upright(near, -half, half, Storey - band, Storey + band, z - 0.02f, white);

        void Row(int from, int to, CellRow row, int picture, float low)
        {
            var s = Facing.Picture(row, picture, wall, 0.45f, seed);
            if (from < to) Upright(pen, from * cell - half, to * cell - half, low, low + Storey, z, s, default, new(to - from, 1));
        }
    }

    public const float GarageWide = 3.3f;

    /// <summary>Beside the house, under a roof that leans against it.</summary>
    void Garage()
    {
        const float back = 0.6f, long_ = 6, over = 0.3f, board = 0.16f;
        float inner = garage * wide / 2, outer = garage * (wide / 2 + GarageWide), z0 = -deep / 2 + back, z1 = z0 + long_;
        var (left, right) = (MathF.Min(inner, outer), MathF.Max(inner, outer));
        // Cars drive in on the level.
        var mouth = walls.At((left + right) / 2, 0, z0);
        float floor = MathF.Min(site.Mesh.Ground(new(mouth.X, mouth.Z)) + RoadSizes.KerbHeight - mouth.Y, 0),
            low = floor + 2.45f, high = floor + 3.1f;
        var plain = Facing.Picture(CellRow.Blank, 0, wall);
        if (foot < floor) Upright(walls, left, right, foot, floor, z0, stone, default, new(2, (floor - foot) / 1.6f));
        Upright(walls, left, right, floor, low, z0, Facing.Picture(CellRow.Entrance, 3, wall, 0, seed), default, Vector2.One);
        float atLeft = garage > 0 ? high : low, atRight = garage > 0 ? low : high;
        walls.Quad(new(right, low, z0), new(right, atRight, z0), new(left, atLeft, z0), new(left, low, z0), plain);
        walls.Quad(new(right, foot, z1), new(left, foot, z1), new(left, atLeft, z1), new(right, atRight, z1), plain, default, Vector2.One);
        float near = garage > 0 ? z0 : z1, far = garage > 0 ? z1 : z0;
        walls.Quad(new(outer, foot, near), new(outer, foot, far), new(outer, low, far), new(outer, low, near), plain, default, new(2, 1));
        float rim = outer + garage * over, brim = low - over * (high - low) / GarageWide;
        Vector3 a = new(rim, brim, near - garage * over), b = a with { Z = far + garage * over },
            c = new(inner, high, b.Z), d = new(inner, high, a.Z), down = new(0, board, 0);
        walls.Quad(a, b, c, d, tiles, default, new(long_ / 2, GarageWide / 2));
        detail.Quad(b, a, d, c, boards);
        trim.Quad(a - down, b - down, b, a, white);
        if (garage > 0) trim.Quad(d - down, a - down, a, d, white); else trim.Quad(b - down, c - down, c, b, white);
        site.Solids.Add(new([Flat(left, z0), Flat(right, z0), Flat(right, z1), Flat(left, z1)], walls.At(0, foot, 0).Y, walls.At(0, low, 0).Y));

        Vector2 Flat(float x, float z) => new(walls.At(x, 0, z).X, walls.At(x, 0, z).Z);
    }
}
