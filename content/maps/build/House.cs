using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>
/// One house on any outline. A wall is a single face whose windows are repeated by the shader;
/// ledges, balconies, awnings and signs are real, because they throw the shadows.
/// </summary>
public sealed class House(CityMesh mesh, CityMesh props, HouseStyle style, Vector2[] outline, PathsD block, List<Vector2[]> neighbours, int usualFloors, List<Lamp> lamps, Random dice)
{

    static readonly int[] Awnings = [0xB8412F, 0x2F6B6B, 0xE2C27A, 0x3E5C8A, 0xF0ECE0, 0x6E8B4E];

    readonly float low = outline.Min(mesh.Ground), high = outline.Max(mesh.Ground);
    readonly Raylib_cs.Color wall = Facing.Rgb(style.Walls[dice.Next(style.Walls.Length)]);
    readonly float seed = dice.NextSingle() * 0.98f + 0.01f;
    readonly int floors = Math.Clamp(usualFloors + dice.Next(-1, 2) + (style.Upper == CellRow.Office ? dice.Next(2, 6) : 0) + (style.MostFloors > 20 ? dice.Next(-6, 12) : 0), style.FewestFloors, style.MostFloors);
    readonly int balconyRhythm = dice.Next(1, 4);
    readonly bool hasBalconies = dice.NextSingle() < style.Balconies;
    readonly bool hasShops = dice.NextSingle() < style.Shops;

    /// <summary>On a slope the upper corner sinks in a little and the lower one stands on a plinth.</summary>
    float Ground => float.Lerp(low, high, 0.4f) + RoadSizes.KerbHeight;
    float Eaves => Ground + HouseStyle.GroundFloor + floors * style.FloorHeight;

    public void Build()
    {
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            var outwards = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X));
            var beside = (a + b) / 2 + outwards * 0.4f;
            if (high - low > 0.05f) mesh.Wall(a, b, low - 0.2f, Ground, Facing.Plain(0xA69D8E));
            if (!block.Contains(beside)) Front(a, b, outwards);
            else if (neighbours.Any(n => n != outline && Lines.Encloses(n, beside))) Blank(a, b);
            else Back(a, b);
        }
        if (style.Roof == Roof.Tiles) TiledRoof(); else Terrace();
    }

    void Front(Vector2 a, Vector2 b, Vector2 outwards)
    {
        float length = Vector2.Distance(a, b), sill = Ground + HouseStyle.GroundFloor;
        bool shops = hasShops && length > 3.5f;
        int units = Count(length, shops ? HouseStyle.ShopWidth : style.WindowSpacing);
        var ground = shops ? CellRow.Shop : style.Upper == CellRow.Warehouse ? CellRow.Warehouse : CellRow.Entrance;
        mesh.Wall(a, b, Ground, sill, Facing.Cells(ground, wall, seed, shops ? 0.9f : 0.3f), units);

        int windows = Count(length, style.WindowSpacing);
        mesh.Wall(a, b, sill, Eaves, Facing.Cells(style.Upper, wall, seed, style.Lit), windows, floors);

        Ledge(a, b, outwards, sill - 0.14f, 0.28f, 0.22f);
        Ledge(a, b, outwards, Eaves - 0.35f, 0.4f, 0.45f);
        if (shops) for (int i = 0; i < units; i++) ShopDressing(a, b, outwards, i, units);
        if (hasBalconies && length > 6) Balconies(a, b, outwards, windows);
    }

    void Back(Vector2 a, Vector2 b)
    {
        int windows = Count(Vector2.Distance(a, b), style.WindowSpacing);
        mesh.Wall(a, b, Ground, Ground + HouseStyle.GroundFloor, Facing.Cells(CellRow.Entrance, wall, seed, 0.2f), windows);
        mesh.Wall(a, b, Ground + HouseStyle.GroundFloor, Eaves, Facing.Cells(style.Upper, wall, seed, style.Lit), windows, floors);
    }

    void Blank(Vector2 a, Vector2 b)
    {
        var plaster = new Raylib_cs.Color((byte)(wall.R * 0.9f), (byte)(wall.G * 0.88f), (byte)(wall.B * 0.85f), (byte)255);
        if (style.Upper == CellRow.Office) Back(a, b);
        else mesh.Wall(a, b, Ground, Eaves, Facing.Cells(CellRow.Blank, plaster, seed), Count(Vector2.Distance(a, b), 3.2f), floors + 1);
    }

    static int Count(float length, float spacing) => Math.Max(1, (int)MathF.Round(length / spacing));

    void Ledge(Vector2 a, Vector2 b, Vector2 outwards, float bottom, float height, float depth)
    {
        var s = Facing.Plain(0xEDE6D8);
        var along = Vector2.Normalize(b - a) * depth;
        Vector2 c = a + outwards * depth - along * 0.4f, d = b + outwards * depth + along * 0.4f;
        mesh.Wall(c, d, bottom, bottom + height, s);
        mesh.Quad(CityMesh.Up(c, bottom + height), CityMesh.Up(d, bottom + height), CityMesh.Up(b, bottom + height), CityMesh.Up(a, bottom + height), s);
        mesh.Quad(CityMesh.Up(a, bottom), CityMesh.Up(b, bottom), CityMesh.Up(d, bottom), CityMesh.Up(c, bottom), s);
    }

    void ShopDressing(Vector2 a, Vector2 b, Vector2 outwards, int unit, int units)
    {
        Vector2 left = Vector2.Lerp(a, b, (unit + 0.06f) / units), right = Vector2.Lerp(a, b, (unit + 0.94f) / units);
        lamps.Add(new Lamp(CityMesh.Up((left + right) / 2 + outwards * 1.4f, Ground), new(0.5f, 0.4f, 0.26f), 2.6f, Halo: false));
        float kind = dice.NextSingle();
        if (kind < 0.62f)
        {
            var sign = Facing.Picture(CellRow.Sign, dice.Next(28), Raylib_cs.Color.White, 1);
            var board = outwards * 0.12f;
            props.Wall(left + board, right + board, Ground + 3.25f, Ground + 3.95f, sign);
            props.Quad(CityMesh.Up(left + board, Ground + 3.95f), CityMesh.Up(right + board, Ground + 3.95f), CityMesh.Up(right, Ground + 3.95f), CityMesh.Up(left, Ground + 3.95f), Facing.Plain(0x55504A));
        }
        if (dice.NextSingle() < 0.13f) Cafe((left + right) / 2 + outwards * 1.3f, Vector2.Normalize(right - left));
        if (kind is > 0.35f and < 0.9f)
        {
            var cloth = Facing.Plain(Awnings[(int)(seed * 97 + (kind > 0.6f ? unit : 0)) % Awnings.Length]);
            Vector2 reach = outwards * 1.5f;
            Vector3 tl = CityMesh.Up(left, Ground + 3.2f), tr = CityMesh.Up(right, Ground + 3.2f), fl = CityMesh.Up(left + reach, Ground + 2.6f), fr = CityMesh.Up(right + reach, Ground + 2.6f);
            var drop = new Vector3(0, 0.25f, 0);
            props.Quad(fl, fr, tr, tl, cloth);
            props.Quad(tl, tr, fr, fl, cloth);
            props.Quad(fl - drop, fr - drop, fr, fl, cloth);
        }
    }

    void Cafe(Vector2 middle, Vector2 along)
    {
        var cloth = Facing.Plain(Awnings[(int)(seed * 53) % Awnings.Length]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var pen = new PropPen(props, props.On(middle + along * side * 1.25f, RoadSizes.KerbHeight), seed * 6);
            pen.Bar(Vector3.Zero, new(0, 2.5f, 0), 0.06f, Facing.Plain(0xD8D2C6));
            pen.Lathe(0, 0, 8, cloth, (1.25f, 2.1f), (0, 2.65f));
            pen.Lathe(0, 0, 8, cloth, (0, 2.6f), (1.25f, 2.1f));
            pen.Box(0, 0.71f, 0, 0.75f, 0.04f, 0.75f, Facing.Plain(0xE9E4DA));
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Box(x * 0.75f, 0, 0, 0.42f, 0.46f, 0.42f, Facing.Plain(0x8A5E3C), 1, 1);
                pen.Box(x * 0.94f, 0.46f, 0, 0.05f, 0.42f, 0.42f, Facing.Plain(0x8A5E3C));
            }
        }
    }

    void Balconies(Vector2 a, Vector2 b, Vector2 outwards, int windows)
    {
        float heading = MathF.Atan2(-outwards.X, -outwards.Y), width = Vector2.Distance(a, b) / windows * 0.84f;
        var slab = Facing.Plain(0xE9E2D4);
        bool solid = style.Upper != CellRow.Stone && seed < 0.5f;
        var railing = !solid ? Facing.Plain(0x34383C) : seed < 0.12f ? Facing.Plain(0xAFC6CC, 0.6f) : Facing.Plain(0xEFE9DC);
        for (int floor = floors > 6 ? 1 : 0; floor < Math.Min(floors, 8); floor++)
            for (int i = 0; i < windows; i++)
            {
                if (balconyRhythm > 1 && i % balconyRhythm != balconyRhythm / 2) continue;
                var pen = new PropPen(props, CityMesh.Up(Vector2.Lerp(a, b, (i + 0.5f) / windows), Ground + HouseStyle.GroundFloor + floor * style.FloorHeight), heading);
                pen.Box(0, -0.08f, -0.55f, width, 0.14f, 1.1f, slab, bottom: true);
                if (solid)
                {
                    pen.Box(0, 0.06f, -1.06f, width, 0.9f, 0.07f, railing);
                    pen.Box(-width / 2, 0.06f, -0.55f, 0.07f, 0.9f, 1.05f, railing);
                    pen.Box(width / 2, 0.06f, -0.55f, 0.07f, 0.9f, 1.05f, railing);
                }
                else
                {
                    Vector3 left = pen.At(-width / 2, 0.06f, -1.05f), right = pen.At(width / 2, 0.06f, -1.05f);
                    props.Railing(left, right, 1, railing);
                    props.Railing(pen.At(-width / 2, 0.06f, 0), left, 1, railing);
                    props.Railing(right, pen.At(width / 2, 0.06f, 0), 1, railing);
                }
            }
    }

    void TiledRoof()
    {
        var tiles = Facing.Picture(CellRow.Ground, 3, Facing.Rgb(style.Tiles[dice.Next(style.Tiles.Length)]));
        var eaves = Polygons.Inset(outline, -0.5f) ?? outline;
        float inset = 5.6f;
        Vector2[]? ridge = null;
        while (inset > 1 && (ridge = Polygons.Inset(eaves, inset)) is null) inset -= 0.4f;
        if (ridge is null) { Terrace(); return; }

        float low = Eaves + 0.02f, high = low + inset * style.Pitch;
        for (int i = 0; i < eaves.Length; i++)
        {
            int k = (i + 1) % eaves.Length;
            float length = Vector2.Distance(eaves[i], eaves[k]) / 2, up = inset * MathF.Sqrt(1 + style.Pitch * style.Pitch) / 2;
            float start = Vector2.Dot(ridge[i] - eaves[i], Vector2.Normalize(eaves[k] - eaves[i])) / 2;
            float end = Vector2.Dot(ridge[k] - eaves[i], Vector2.Normalize(eaves[k] - eaves[i])) / 2;
            mesh.Quad(CityMesh.Up(eaves[i], low), CityMesh.Up(eaves[k], low), CityMesh.Up(ridge[k], high), CityMesh.Up(ridge[i], high), tiles,
                Vector2.Zero, new(length, 0), new(end, up), new(start, up));
        }
        mesh.Level(Polygons.Area(ridge), high, tiles, 2);
        if (Inside(ridge) is { } p)
        {
            var pen = new PropPen(mesh, CityMesh.Up(p, high - 0.8f));
            pen.Box(0, 0, 0, 0.9f, 2.1f, 0.7f, Facing.Plain(0xD9C8AE));
            pen.Box(0, 2.1f, 0, 1.1f, 0.12f, 0.9f, Facing.Plain(0x8C5A41));
        }
    }

    void Terrace()
    {
        var coping = Facing.Plain(0xE6DFD2);
        var roof = Facing.Picture(CellRow.Ground, 4, Facing.Rgb(style.Upper == CellRow.Office ? 0xA9ABA8 : 0xC9B7A0));
        float top = Eaves + 0.9f;
        mesh.Level(Polygons.Area(outline), Eaves, roof, 3);
        if (Polygons.Inset(outline, 0.3f) is { } inner)
            for (int i = 0; i < outline.Length; i++)
            {
                int k = (i + 1) % outline.Length;
                mesh.Wall(outline[i], outline[k], Eaves, top, new Facing(Matter.Plain, wall));
                mesh.Wall(inner[k], inner[i], Eaves, top, new Facing(Matter.Plain, wall));
                mesh.Quad(CityMesh.Up(outline[i], top), CityMesh.Up(outline[k], top), CityMesh.Up(inner[k], top), CityMesh.Up(inner[i], top), coping);
            }
        RoofThings();
    }

    void RoofThings()
    {
        if (Polygons.Inset(outline, 3) is not { } room) return;
        for (int i = dice.Next(2, 5); i > 0; i--)
        {
            if (Inside(room) is not { } p) continue;
            var pen = new PropPen(props, CityMesh.Up(p, Eaves), MathF.Atan2(outline[1].X - outline[0].X, outline[1].Y - outline[0].Y));
            switch (dice.Next(4))
            {
                case 0: pen.Box(0, 0, 0, 3.2f, 2.7f, 4, new Facing(Matter.Plain, wall)); pen.Box(0, 2.7f, 0, 3.5f, 0.18f, 4.3f, Facing.Plain(0xDDD6C8)); break;
                case 1: pen.Box(0, 0.2f, 0, 2.2f, 1.2f, 1.3f, Facing.Plain(0xC6CACB, 0.1f)); pen.Lathe(0, 0, 10, Facing.Plain(0x4A4E50), (0.45f, 1.4f), (0.45f, 1.5f), (0, 1.5f)); break;
                case 2: pen.Lathe(0, 0, 12, Facing.Plain(0xEDEBE6), (0.9f, 0.6f), (0.9f, 2.1f), (0.2f, 2.4f), (0, 2.4f)); break;
                default: for (int k = -1; k <= 1; k++) pen.Box(k * 1.3f, 0.35f, 0, 1.2f, 0.06f, 1.9f, Facing.Plain(0x1E2C44, 0.7f), shiftZ: 0.1f); break;
            }
        }
    }

    Vector2? Inside(Vector2[] area)
    {
        var path = Polygons.Area(area);
        Vector2 low = area.Aggregate(Vector2.Min), high = area.Aggregate(Vector2.Max);
        for (int i = 0; i < 8; i++)
        {
            var p = low + (high - low) * new Vector2(dice.NextSingle(), dice.NextSingle());
            if (path.Contains(p)) return p;
        }
        return null;
    }
}
