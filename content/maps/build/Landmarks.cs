using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Single pieces that are seen from afar, each built by the kind of its anchor.</summary>
public static partial class Landmarks
{
    static readonly Facing White = Facing.Plain(0xF5F2EA), Red = Facing.Plain(0xB93A2B), Steel = Facing.Plain(0x3A4046);
    static readonly Facing Sandstone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xD9C9A6)), Slate = Facing.Plain(0x55626C, 0.1f);
    static readonly Facing DarkGlass = Facing.Plain(0x27343C, 0.7f, 1.2f), Gold = Facing.Plain(0xD8AE4A, 0.6f);

    public static void Build(Site site)
    {
        var mesh = site.Mesh;
        foreach (var anchor in site.Plan.Anchors)
        {
            var foot = mesh.On(anchor.Position, RoadSizes.KerbHeight);
            if (SizeOf(anchor.Kind) is { } size) site.Block(anchor.Position, anchor.Heading * MathF.PI / 180, size.X, size.Z, foot.Y - 1, foot.Y + size.Y);
            var pen = new PropPen(mesh, foot, anchor.Heading * MathF.PI / 180);
            switch (anchor.Kind)
            {
                case "Lighthouse": Lighthouse(pen); break;
                case "Crane": Crane(pen); break;
                case "Fountain": Fountain(site, anchor.Position); break;
                case "Wheel": Wheel(pen); break;
                case "ClockTower": ClockTower(pen); break;
                case "Cathedral": Cathedral(pen); break;
                case "Castle": Castle(pen); break;
                case "Gasometer": Gasometer(pen); break;
                case "CarWash": CarWash(pen); break;
                case "Chimney": Chimney(pen); break;
                case "Ship": Ship(new PropPen(mesh, CityMesh.Up(anchor.Position, -1.5f), anchor.Heading * MathF.PI / 180)); break;
            }
        }
    }

    /// What cars run into.
    static Vector3? SizeOf(string kind) => kind switch
    {
        "Lighthouse" => new(9, 25, 9), "Fountain" => new(7.6f, 0.6f, 7.6f), "Wheel" => new(26, 1.2f, 12), "ClockTower" => new(9, 40, 9),
        "Cathedral" => new(33, 22, 62), "Gasometer" => new(32, 17, 32), "Chimney" => new(7, 50, 7), _ => null,
    };

    /// <summary>A ring of sixteen cabins, its face towards the city.</summary>
    static void Wheel(PropPen pen)
    {
        const float radius = 34, hub = 40;
        Vector3 Rim(float i, float z, float r = radius) => new(r * MathF.Cos(i * MathF.Tau / 32), hub + r * MathF.Sin(i * MathF.Tau / 32), z);
        foreach (int z in (ReadOnlySpan<int>)[-2, 2])
        {
            for (int i = 0; i < 32; i++)
            {
                pen.Bar(Rim(i, z), Rim(i + 1, z), 0.6f, White);
                pen.Bar(Rim(i, z * 1.25f, radius + 0.1f), Rim(i + 1, z * 1.25f, radius + 0.1f), 0.22f, Facing.Plain(i % 4 < 2 ? 0xFF6A8A : 0x7AD0FF, 0, 4));
                pen.Bar(Rim(i, z, radius - 3), Rim(i + 1, z, radius - 3), 0.25f, White);
                if (i % 2 == 0) pen.Bar(new(0, hub, z), Rim(i, z), 0.18f, White);
            }
            foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 15, 0, z * 4), new(0, hub, z * 1.6f), 1.3f, Facing.Plain(0x2F6B8A, 0.2f));
        }
        pen.Bar(new(0, hub, -4), new(0, hub, 4), 2.2f, Red);
        int[] cabins = [0xD8483A, 0xF0B840, 0x3A8FB0, 0xF4F1E8];
        for (int i = 0; i < 32; i += 2)
        {
            var p = Rim(i, 0, radius + 0.5f);
            pen.Bar(Rim(i, -2), Rim(i, 2), 0.3f, White);
            pen.Box(p.X, p.Y - 3.4f, 0, 3, 1.3f, 2.8f, Facing.Plain(cabins[i / 2 % 4], 0.3f, 0.4f), bottom: true);
            pen.Box(p.X, p.Y - 2.1f, 0, 2.9f, 1.2f, 2.7f, DarkGlass);
            pen.Box(p.X, p.Y - 0.9f, 0, 3.1f, 0.5f, 2.9f, Facing.Plain(cabins[i / 2 % 4], 0.3f), 0.5f, 0.5f);
        }
        pen.Box(0, 0, 0, 26, 1.2f, 12, Facing.Plain(0xDCD2BE));
    }

    static void ClockTower(PropPen pen)
    {
        var brick = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xD9A078));
        pen.Box(0, 0, 0, 9, 2, 9, Sandstone, 0.95f, 0.95f);
        pen.Box(0, 2, 0, 7.2f, 38, 7.2f, brick, 0.94f, 0.94f);
        for (int y = 6; y < 34; y += 7)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) { pen.Box(0, y, side * 3.42f, 1, 3, 0.4f, DarkGlass); pen.Box(side * 3.42f, y, 0, 0.4f, 3, 1, DarkGlass); }
        pen.Box(0, 40, 0, 8.4f, 1.2f, 8.4f, White);
        pen.Box(0, 41.2f, 0, 7, 7, 7, White);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(0, 42.2f, side * 3.5f, 4.6f, 4.6f, 0.3f, Facing.Plain(0xFFF3CF, 0, 2)); pen.Box(side * 3.5f, 42.2f, 0, 0.3f, 4.6f, 4.6f, Facing.Plain(0xFFF3CF, 0, 2));
            pen.Box(0, 44.4f, side * 3.7f, 0.3f, 2.1f, 0.2f, Steel); pen.Box(0.7f, 44.3f, side * 3.7f, 1.6f, 0.3f, 0.2f, Steel);
            pen.Box(side * 3.7f, 44.4f, 0, 0.2f, 2.1f, 0.3f, Steel); pen.Box(side * 3.7f, 44.3f, 0.7f, 0.2f, 0.3f, 1.6f, Steel);
        }
        pen.Box(0, 48.2f, 0, 8.6f, 0.8f, 8.6f, White);
        pen.Box(0, 49, 0, 8, 12, 8, Facing.Plain(0x5E8F84, 0.15f), 0.02f, 0.02f);
        pen.Lathe(0, 0, 8, Gold, (0.1f, 60), (0.6f, 61), (0.1f, 62), (0.05f, 64));
    }

    /// <summary>Two towers towards the gate, a long roof, a spire over the crossing.</summary>
    static void Cathedral(PropPen pen)
    {
        pen.Box(0, 0, 6, 17, 22, 62, Sandstone);
        pen.Box(0, 22, 6, 18, 11, 63, Slate, 0.02f, 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 12.5f, 0, 6, 8, 11, 56, Sandstone);
            pen.Box(side * 12, 11, 6, 8, 4, 56, Slate, 0.1f, 1);
            for (float z = -18; z <= 32; z += 7)
            {
                pen.Box(side * 17, 0, z, 2.2f, 13, 1.3f, Sandstone, 0.6f, 1);
                pen.Bar(new(side * 16.8f, 12.5f, z), new(side * 8.5f, 19, z), 0.7f, Sandstone);
                if (z < 30) { pen.Box(side * 16.5f, 2.5f, z + 3.5f, 0.4f, 6, 2, DarkGlass, 1, 0.4f); pen.Box(side * 8.5f, 13.5f, z + 3.5f, 0.4f, 6.5f, 2.4f, DarkGlass, 1, 0.4f); }
            }
            Tower(pen, side * 9.5f, -28, 10, 42, 24);
        }
        pen.Box(0, 0, -27, 10, 26, 9, Sandstone);
        pen.Box(0, 0, -31.7f, 4, 8, 0.6f, Facing.Plain(0x5A3A26), 0.6f, 1);
        pen.Box(0, 14, -31.6f, 6, 6, 0.4f, DarkGlass, 0.7f, 1);
        pen.Box(0, 0, 16, 44, 20, 13, Sandstone);
        pen.Box(0, 20, 16, 45, 10, 14, Slate, 1, 0.02f);
        pen.Box(0, 30, 16, 5, 8, 5, Sandstone);
        pen.Box(0, 38, 16, 5.6f, 34, 5.6f, Facing.Plain(0x5E8F84, 0.15f), 0.02f, 0.02f);
        pen.Lathe(0, 37, 14, Sandstone, (9, 0), (9, 17), (0, 17));
        pen.Lathe(0, 37, 14, Slate, (9.4f, 17), (0, 26));
    }

    static void Tower(PropPen pen, float x, float z, float wide, float tall, float spire)
    {
        pen.Box(x, 0, z, wide, tall, wide, Sandstone);
        foreach (float y in (ReadOnlySpan<float>)[tall * 0.25f, tall * 0.5f, tall * 0.76f])
        {
            pen.Box(x, y - 1.6f, z, wide + 0.8f, 0.6f, wide + 0.8f, White);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (float off in (ReadOnlySpan<float>)[-0.22f, 0.22f])
                {
                    pen.Box(x + off * wide, y, z + side * wide / 2, 1.5f, tall * 0.17f, 0.3f, DarkGlass, 0.5f, 1);
                    pen.Box(x + side * wide / 2, y, z + off * wide, 0.3f, tall * 0.17f, 1.5f, DarkGlass, 1, 0.5f);
                }
        }
        pen.Box(x, tall, z, wide + 1, 1, wide + 1, White);
        pen.Box(x, tall + 1, z, wide * 0.9f, spire, wide * 0.9f, Slate, 0.02f, 0.02f);
        foreach (int sx in (ReadOnlySpan<int>)[-1, 1])
            foreach (int sz in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x + sx * wide * 0.45f, tall + 1, z + sz * wide * 0.45f, 1.4f, 6, 1.4f, Sandstone, 0.05f, 0.05f);
    }

    /// <summary>A keep and five round towers behind a battlemented wall.</summary>
    static void Castle(PropPen pen)
    {
        var stone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC4B9A2));
        const int corners = 7;
        const float reach = 32;
        Vector3 Corner(int i) => new(reach * MathF.Sin((i + 0.5f) * MathF.Tau / corners), 0, reach * MathF.Cos((i + 0.5f) * MathF.Tau / corners));
        for (int i = 0; i < corners; i++)
        {
            Vector3 a = Corner(i), b = Corner(i + 1);
            bool gate = i == corners / 2;
            for (int k = 0; k < 12; k++)
            {
                var p = Vector3.Lerp(a, b, (k + 0.5f) / 12);
                if (gate && k is 5 or 6) continue;
                RoundedBlock(pen, p, 0, 11, 2.7f, stone);
                if (k % 2 == 0) RoundedBlock(pen, p, 11, 1.3f, 1.3f, stone);
            }
            RoundTower(pen, a.X, a.Z, 5, i % 2 == 0 ? 30 : 23, stone, i % 2 == 0 ? Red : Slate);
        }
        pen.Box(0, 0, 6, 20, 32, 16, stone);
        pen.Box(0, 32, 6, 21, 10, 17, Slate, 1, 0.03f);
        for (float x = -7.5f; x < 9; x += 5)
            foreach (float y in (ReadOnlySpan<float>)[6, 14, 23]) pen.Box(x, y, 6, 1.4f, 3.4f, 16.4f, DarkGlass);
        RoundTower(pen, -11, 2, 6.5f, 58, stone, Red);
        RoundTower(pen, 11, 12, 5, 45, stone, Slate);
        pen.Bar(new(-11, 74, 2), new(-11, 84, 2), 0.3f, Steel);
        pen.Box(-8, 80, 2, 6, 3.4f, 0.1f, Gold);
    }

    static void RoundedBlock(PropPen pen, Vector3 p, float bottom, float tall, float wide, Facing s) => pen.Box(p.X, bottom, p.Z, wide, tall, wide, s);

    public static void RoundTower(PropPen pen, float x, float z, float radius, float tall, Facing stone, Facing roof)
    {
        pen.Lathe(x, z, 14, stone, (radius * 1.12f, 0), (radius, 3), (radius, tall - 3), (radius * 1.2f, tall - 2), (radius * 1.2f, tall), (0, tall));
        pen.Lathe(x, z, 14, roof, (radius * 1.3f, tall), (0.1f, tall + radius * 2.6f));
        for (int i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 2);
            pen.Box(x + s * radius, tall * 0.6f, z + c * radius, 0.9f, 2, 0.9f, DarkGlass);
        }
    }

    /// <summary>One drives in along x, through the brushes and out again.</summary>
    static void CarWash(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(0, 0, side * 3.4f, 7, 3.4f, 0.3f, Facing.Plain(0xDCEBF0, 0.5f));
            foreach (int x in (ReadOnlySpan<int>)[-2, 0, 2]) pen.Lathe(x, side * 2.5f, 10, Facing.Plain(x == 0 ? 0xD8483A : 0x3A8FB0), (0.5f, 0.2f), (0.6f, 2.8f), (0, 2.8f));
        }
        pen.Box(0, 3.4f, 0, 8, 0.9f, 8, Facing.Plain(0x3A8FB0, 0.3f, 0.5f), bottom: true);
    }

    static void Chimney(PropPen pen)
    {
        pen.Lathe(0, 0, 14, Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0x9A5C46)), (4.2f, 0), (3.8f, 3), (2.2f, 52), (2.8f, 54), (2.8f, 56), (0, 56));
        foreach (float x in (ReadOnlySpan<float>)[-2.6f, 2.6f]) pen.Box(x, 50, 0, 0.6f, 0.6f, 0.6f, Facing.Plain(0xFF3020, 0, 6));
    }

    static void Gasometer(PropPen pen)
    {
        pen.Lathe(0, 0, 28, Facing.Plain(0x8A6A58), (20, 0), (20, 17), (0, 20));
        for (int i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 16);
            var (s2, c2) = MathF.SinCos((i + 1) * MathF.Tau / 16);
            pen.Bar(new(21.5f * s, 0, 21.5f * c), new(21.5f * s, 30, 21.5f * c), 0.7f, Steel);
            foreach (float y in (ReadOnlySpan<float>)[10, 20, 30]) pen.Bar(new(21.5f * s, y, 21.5f * c), new(21.5f * s2, y, 21.5f * c2), 0.5f, Steel);
        }
    }

    /// <summary>A laden freighter, bow forward.</summary>
    static void Ship(PropPen pen)
    {
        var hull = Facing.Plain(0x1F3A55, 0.2f);
        (float Z, float Wide)[] ribs = [(-58, 0.7f), (-50, 0.96f), (-20, 1), (25, 1), (45, 0.75f), (58, 0.2f), (62, 0.02f)];
        pen.Skin([.. ribs.Select(r => new Vector3[] { new(0, -0.5f, r.Z * 0.97f), new(r.Wide * 8, 0.5f, r.Z * 0.98f), new(r.Wide * 10, 9 + r.Z * r.Z * 0.0008f, r.Z), new(0, 9 + r.Z * r.Z * 0.0008f, r.Z) })],
            (_, k) => k == 0 ? Red : k == 1 ? hull : Facing.Plain(0x7E4A3C));
        int[] colours = [0xB5482F, 0x2F5E86, 0x3E7A5A, 0xD9A441, 0x8A8F94, 0x7A3040];
        for (int z = 0; z < 6; z++)
            for (int x = -3; x <= 3; x++)
                for (int y = 0; y < 2 + (z * 5 + x * x) % 4; y++)
                    pen.Box(x * 2.6f, 9.4f + y * 2.6f, 38 - z * 13, 2.45f, 2.55f, 12.2f, Facing.Plain(colours[(z * 7 + x * 3 + y * 5 + 30) % 6]));
        pen.Box(0, 9, -47, 18, 17, 9, White);
        pen.Box(0, 26, -47, 21, 3.4f, 8, White);
        pen.Box(0, 27, -47, 20.6f, 1.4f, 8.3f, DarkGlass);
        pen.Box(0, 29.4f, -50, 4.5f, 6, 4, Red, 0.9f, 0.8f);
    }
}
