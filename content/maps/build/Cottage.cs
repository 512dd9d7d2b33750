using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>
/// A small house under a tiled roof: a door towards the street, windows in rows, a chimney, and now and then a dormer or a garage.
/// Looking along z one sees its front; its floor lies at height 0.
/// </summary>
sealed class Cottage
{
    const float Storey = 2.75f, Cell = 2.8f, Eaves = 0.5f, Step = 0.32f, MostSteps = 1.4f, Board = 0.16f;

    static readonly Facing white = Facing.Plain(0xF2EEE4), stone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xB4AA98)), boards = Facing.Plain(0xB8A488);

    readonly Site site;
    readonly GardenQuarter quarter;
    readonly Random dice;
    readonly PropPen walls, trim, detail;
    readonly float wide, deep, seed, foot, top;
    readonly Color wall;
    readonly Facing tiles;
    readonly bool hasUpper, hasGables;

    /// <param name="front">The middle of its front, on the ground.</param>
    public Cottage(Site site, GardenQuarter quarter, int[] colours, Vector2 front, Vector2 inwards, float wide, float deep)
    {
        (this.site, this.quarter, this.wide, this.deep, dice) = (site, quarter, wide, deep, site.Dice);
        (wall, seed) = (Facing.Rgb(colours[dice.Next(colours.Length)]), 0.01f + 0.96f * dice.NextSingle());
        tiles = Facing.Picture(CellRow.Ground, 3, Facing.Rgb(quarter.Style.Tiles[dice.Next(quarter.Style.Tiles.Length)]));
        (hasUpper, hasGables) = (dice.NextSingle() < quarter.Upper, dice.NextSingle() < quarter.Gables);
        Vector2 side = new Vector2(inwards.Y, -inwards.X) * wide / 2, back = inwards * deep;
        Vector2[] outline = [front - side, front + side, front + side + back, front - side + back];
        float low = outline.Min(site.Mesh.Ground), high = outline.Max(site.Mesh.Ground),
            door = site.Mesh.Ground(front), floor = Math.Clamp(high - 0.4f, door + Step, door + MostSteps) + RoadSizes.KerbHeight, heading = MathF.Atan2(inwards.X, inwards.Y);
        (foot, top) = (low - floor - 0.3f, hasUpper ? 2 * Storey : Storey);
        var middle = CityMesh.Up(front + back / 2, floor);
        (walls, trim, detail) = (new(site.Mesh, middle, heading), new(site.Trim, middle, heading), new(site.Detail, middle, heading));
        site.Solids.Add(new(outline, low - 1, floor + top));
    }

    public void Build()
    {
        int doors = Cells(wide), door = doors / 2;
        for (int side = 0; side < 4; side++) Side(side, side == 0 ? door : -1);
        Roof();
        // Low eaves are roof enough.
        site.Props.Add(hasUpper || hasGables && deep > wide ? GardenThings.Porch : GardenThings.Stoop, walls.At((door + 0.5f) * wide / doors - wide / 2, 0, -deep / 2), walls.Heading, 1, TintOfTiles);
    }

    /// <summary>Metres to the right of its middle.</summary>
    public float Door => Cells(wide) % 2 == 0 ? wide / Cells(wide) / 2 : 0;

    int TintOfTiles => tiles.Colour.R << 16 | tiles.Colour.G << 8 | tiles.Colour.B;

    static int Cells(float length) => Math.Max(1, (int)MathF.Round(length / Cell));

    (PropPen Walls, PropPen Trim, PropPen Detail, float Half, float Out) Face(int side)
    {
        float turn = side * MathF.PI / 2;
        var (half, out_) = side % 2 == 0 ? (wide / 2, deep / 2) : (deep / 2, wide / 2);
        return (walls.Turned(turn), trim.Turned(turn), detail.Turned(turn), half, -out_);
    }

    void Side(int side, int door)
    {
        var (wallPen, trimPen, detailPen, half, z) = Face(side);
        int cells = Cells(2 * half), window = ((int[])[0, 4, 7])[(int)(seed * 31) % 3], above = ((int[])[0, 1, 3, 4])[((int)(seed * 47) + side) % 4];
        float cell = 2 * half / cells;
        Pane(wallPen, 0, cells, foot, 0, stone, cell / 1.6f, -foot / 1.6f);
        if (door >= 0)
        {
            Row(0, door, CellRow.Entrance, window, 0);
            Row(door, door + 1, CellRow.Entrance, 1, 0);
            Row(door + 1, cells, CellRow.Entrance, window, 0);
        }
        else Row(0, cells, CellRow.Entrance, window, 0);
        if (hasUpper) Row(0, cells, CellRow.Plaster, above, Storey);
        if (quarter.IsWooden)
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) trimPen.Quad(new(end * (half - 0.11f) - 0.13f, 0, z - 0.03f), new(end * (half - 0.11f) + 0.13f, 0, z - 0.03f),
                new(end * (half - 0.11f) + 0.13f, top - 0.08f, z - 0.03f), new(end * (half - 0.11f) - 0.13f, top - 0.08f, z - 0.03f), white);
        if (hasUpper && quarter.IsWooden) detailPen.Quad(new(-half, Storey - 0.1f, z - 0.02f), new(half, Storey - 0.1f, z - 0.02f), new(half, Storey + 0.1f, z - 0.02f), new(-half, Storey + 0.1f, z - 0.02f), white);

        void Row(int from, int to, CellRow row, int picture, float low) =>
            Pane(wallPen, from, to, low, low + Storey, Facing.Picture(row, picture, wall, 0.45f, seed), 1, 1);

        void Pane(PropPen pen, int from, int to, float low, float high, Facing s, float across, float up)
        {
            if (to == from) return;
            float a = from * cell - half, b = to * cell - half;
            pen.Quad(new(a, low, z), new(b, low, z), new(b, high, z), new(a, high, z), s, default, new((to - from) * across, up));
        }
    }

    void Roof()
    {
        // The ridge runs along the longer side.
        bool turned = deep > wide;
        float half = (turned ? deep : wide) / 2, across = (turned ? wide : deep) / 2, rise = across * quarter.Style.Pitch, drop = Eaves * quarter.Style.Pitch,
            ridge = hasGables ? half + Eaves * 0.6f : half - across, end = hasGables ? ridge : half + Eaves;
        for (int way = 0; way < 2; way++)
        {
            int side = 2 * way + (turned ? 1 : 0);
            Slope(side, end, across + Eaves, ridge, 0, top - drop, top + rise);
            if (hasGables) Gable(side + 1, across, half, rise);
            else Slope(side + 1, across + Eaves, half + Eaves, 0, ridge, top - drop, top + rise);
        }
        if (!hasUpper && quarter.Style.Pitch > 0.6f && !turned && (hasGables || wide > 10)) Dormer(across);
        float along = (seed < 0.5f ? -0.6f : 0.6f) * MathF.Max(ridge - 0.6f, 0);
        site.Props.Add(HouseParts.Chimney, turned ? walls.At(0, top + rise - 0.25f, along) : walls.At(along, top + rise - 0.25f, 0), walls.Heading, 0.85f);
    }

    /// <summary>From the eaves, so far out and so wide to both sides, up to the ridge; below it boards and a gutter.</summary>
    void Slope(int side, float half, float out_, float ridge, float ridgeOut, float low, float high)
    {
        var (pen, edge, under, _, _) = Face(side);
        float up = new Vector2(out_ - ridgeOut, high - low).Length() / 2;
        Vector3 a = new(-half, low, -out_), b = new(half, low, -out_), c = new(ridge, high, -ridgeOut), d = new(-ridge, high, -ridgeOut);
        site.Mesh.Quad(At(a), At(b), At(c), At(d), tiles, default, new(half, 0), new((half + ridge) / 2, up), new((half - ridge) / 2, up));
        under.Quad(b, a, d, c, boards);
        Vector3 down = new(0, Board, 0);
        edge.Quad(a - down, b - down, b, a, white);
        under.Quad(b - down, a - down, a, b, white);

        Vector3 At(Vector3 p) => pen.At(p.X, p.Y, p.Z);
    }

    /// <summary>A wall under the ridge with a window for the attic, and boards along the slopes.</summary>
    void Gable(int side, float half, float out_, float rise)
    {
        var (pen, edge, under, _, _) = Face(side);
        Vector3 peak = new(0, top + rise, -out_);
        pen.Quad(new(-half, top, -out_), new(half, top, -out_), peak, peak, Facing.Picture(CellRow.Blank, 0, wall), default, Vector2.One);
        if (rise > 2)
            edge.Quad(new(-0.55f, top + 0.35f, -out_ - 0.03f), new(0.55f, top + 0.35f, -out_ - 0.03f), new(0.55f, top + 1.6f, -out_ - 0.03f), new(-0.55f, top + 1.6f, -out_ - 0.03f),
                Window, new(0.29f, 0.27f), new(0.71f, 0.75f));
        float z = -out_ - Eaves * 0.6f, eaves = half + Eaves, drop = Eaves * quarter.Style.Pitch;
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 foot = new(hand * eaves, top - drop, z), tip = new(0, top + rise, z), down = new(0, 0.24f, 0);
            if (hand < 0) edge.Quad(foot - down, tip - down, tip, foot, white); else edge.Quad(tip - down, foot - down, foot, tip, white);
        }
    }

    Facing Window => Facing.Picture(CellRow.Entrance, 6, wall, 0.45f, seed);

    void Dormer(float across)
    {
        const float half = 0.75f, tall = 1.3f, peak = 0.5f, back = 0.7f, brim = 0.18f;
        float pitch = quarter.Style.Pitch, z = -across + back, low = top + back * pitch, high = low + tall;
        float Meet(float y) => -across + (y - top) / pitch;
        int count = wide > 10.5f ? 2 : 1;
        for (int i = 0; i < count; i++)
        {
            float x = count == 1 ? 0 : (i - 0.5f) * wide * 0.45f;
            trim.Quad(new(x - half, low, z), new(x + half, low, z), new(x + half, high, z), new(x - half, high, z), Window, new(0.24f, 0.24f), new(0.76f, 0.78f));
            trim.Triangle(new(x - half, high, z), new(x + half, high, z), new(x, high + peak, z), white);
            foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 a = new(x + hand * half, low, z), b = new(x + hand * half, high, z), c = new(x + hand * half, high, Meet(high));
                if (hand < 0) trim.Triangle(c, a, b, new Facing(Matter.Plain, wall)); else trim.Triangle(a, c, b, new Facing(Matter.Plain, wall));
                Vector3 eave = new(x + hand * (half + brim), high - brim * peak / half, z - brim), ridge = new(x, high + peak, z - brim),
                    far = ridge with { Z = Meet(ridge.Y) }, low_ = eave with { Z = Meet(eave.Y) };
                if (hand < 0) trim.Quad(low_, eave, ridge, far, tiles, default, new(1, 0.5f)); else trim.Quad(eave, low_, far, ridge, tiles, default, new(1, 0.5f));
            }
        }
    }

    /// <summary>Beside the house, under a roof that leans against it.</summary>
    /// <param name="hand">1 for its right as one sees it from the street.</param>
    public void Garage(int hand)
    {
        const float back = 0.6f, long_ = 6, over = 0.3f;
        float inner = hand * wide / 2, outer = hand * (wide / 2 + GarageWide), z0 = -deep / 2 + back, z1 = z0 + long_;
        var (left, right) = (MathF.Min(inner, outer), MathF.Max(inner, outer));
        // Cars drive in on the level.
        var mouth = walls.At((left + right) / 2, 0, z0);
        float floor = MathF.Min(site.Mesh.Ground(new(mouth.X, mouth.Z)) + RoadSizes.KerbHeight - mouth.Y, 0), low = floor + 2.45f, high = floor + 3.1f;
        var plain = Facing.Picture(CellRow.Blank, 0, wall);
        Vector3 tilt = new(0, hand > 0 ? high : low, 0), fall = new(0, hand > 0 ? low : high, 0);
        walls.Quad(new(left, floor, z0), new(right, floor, z0), new(right, low, z0), new(left, low, z0), Facing.Picture(CellRow.Entrance, 3, wall, 0, seed), default, Vector2.One);
        if (foot < floor) walls.Quad(new(left, foot, z0), new(right, foot, z0), new(right, floor, z0), new(left, floor, z0), stone, default, new(2, (floor - foot) / 1.6f));
        walls.Quad(new(right, low, z0), new Vector3(right, 0, z0) + fall, new Vector3(left, 0, z0) + tilt, new(left, low, z0), plain);
        walls.Quad(new(right, foot, z1), new(left, foot, z1), new Vector3(left, 0, z1) + tilt, new Vector3(right, 0, z1) + fall, plain, default, Vector2.One);
        float near = hand > 0 ? z0 : z1, far = hand > 0 ? z1 : z0;
        walls.Quad(new(outer, foot, near), new(outer, foot, far), new(outer, low, far), new(outer, low, near), plain, default, new(2, 1));
        float rim = outer + hand * over, brim = low - over * (high - low) / GarageWide;
        Vector3 a = new(rim, brim, near - hand * over), b = new(rim, brim, far + hand * over), c = new(inner, high, b.Z), d = new(inner, high, a.Z);
        walls.Quad(a, b, c, d, tiles, default, new(long_ / 2, GarageWide / 2));
        trim.Quad(a - new Vector3(0, Board, 0), b - new Vector3(0, Board, 0), b, a, white);
        detail.Quad(b, a, d, c, boards);
        Vector3 p = hand > 0 ? d : c, q = hand > 0 ? a : b, down = new(0, Board, 0);
        if (hand > 0) trim.Quad(p - down, q - down, q, p, white); else trim.Quad(q - down, p - down, p, q, white);
        Vector2 Flat(float x, float z) => new(walls.At(x, 0, z).X, walls.At(x, 0, z).Z);
        site.Solids.Add(new([Flat(left, z0), Flat(right, z0), Flat(right, z1), Flat(left, z1)], walls.At(0, foot, 0).Y, walls.At(0, low, 0).Y));
    }

    public const float GarageWide = 3.3f;
}
