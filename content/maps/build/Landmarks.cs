using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Single pieces that are seen from afar, each built by the kind of its anchor.</summary>
public static partial class Landmarks
{
    static readonly Facing White = Facing.Plain(0xF5F2EA), Red = Facing.Plain(0xB93A2B), Steel = Facing.Plain(0x3A4046);
    static readonly Facing Sandstone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xD9C9A6)).Floodlit(0.25f), Slate = Facing.Plain(0x55626C, 0.1f);
    public const string WashName = "CAR WASH", FestivalName = "VALLEY FESTIVAL";
    const float Sea = WorldPlan.WaterLevel;

    static readonly Facing DarkGlass = Facing.Plain(0x27343C, 0.7f, 1.2f), Gold = Facing.Plain(0xD8AE4A, 0.6f);

    public static void Build(Site site)
    {
        foreach (var anchor in site.Plan.Anchors)
        {
            float heading = anchor.Heading * MathF.PI / 180;
            var foot = site.Mesh.On(anchor.Position, RoadSizes.KerbHeight);
            var pen = site.Pen(foot, heading);
            switch (anchor.Kind)
            {
                case "Lighthouse": Lighthouse(pen); break;
                case "Crane":
                    Crane(pen);
                    site.Lamps.Add(new(foot, new(0.9f, 0.84f, 0.72f), 13, Halo: false));
                    break;
                case "Fountain": Fountain(site, anchor.Position); break;
                case "Wheel": Wheel(site, pen); break;
                case "ClockTower": ClockTower(pen); break;
                case "Cathedral": Cathedral(pen); Lanterns(site, pen, 9, -38); break;
                case "Castle": Castle(pen); Lanterns(site, pen, 6, -36); Lanterns(site, pen, 9, -14); break;
                case "Church": Church(pen); Lanterns(site, pen, 4, -14); break;
                case "Barn": Barn(site, pen); break;
                case "FestivalGate":
                    FestivalGate(pen, site.Signs.Variant(FestivalName));
                    WayIn(site, pen);
                    break;
                case "Gasometer": Gasometer(pen); break;
                case "CarWash": CarWash(pen, site.Signs.Variant(WashName)); break;
                case "Chimney": Chimney(pen); break;
                case "ScreenTower": ScreenTower(pen); break;
                case "TwinTower": TwinTower(site, pen, anchor.Id == "south"); break;
                case "ChristmasTree": site.Props.Add(SeasonThings.ChristmasTree, foot, tint: 0x5C7E50); break;
                case "Jetty": Jetty(site, anchor); break;
                case "Ship":
                    Ship(new PropPen(site.Mesh, CityMesh.Up(anchor.Position, Sea), heading));
                    site.Block(anchor.Position, heading, 20, 124, Sea - 2, 9);
                    break;
            }
        }
    }

    static readonly PropKind[] wheelBulbs = [.. new Color[] { new(255, 84, 128, 255), new(255, 190, 90, 255), new(96, 190, 255, 255) }.Select((colour, i) =>
        new PropKind($"wheel bulb {i + 1}", Prop.Halo(Vector3.Zero, 3000, colour)))];

    /// <summary>A ring of sixteen cabins, its face towards the city.</summary>
    static void Wheel(Site site, PropPen pen)
    {
        const float radius = FairRides.WheelRadius, hub = 40, inner = radius - 1.7f;
        Vector3 Rim(float i, float z, float r = radius) => new(r * MathF.Cos(i * MathF.Tau / 32), hub + r * MathF.Sin(i * MathF.Tau / 32), z);
        foreach (int z in (ReadOnlySpan<int>)[-2, 2])
        {
            for (int i = 0; i < 32; i++)
            {
                pen.Thread(0.35f, Facing.Plain(i % 4 < 2 ? 0xFF1E56 : 0x1E8CFF, 0, 2.6f), [.. Arc(i, i + 1, z * 1.2f, radius + 0.1f)]);
                if (i % 2 == 0) pen.Thread(0.3f, White with { P1 = 0.3f }, [new(0, hub, z), Rim(i, z)]);
                if (i % 2 == 0 == z > 0) site.Props.Add(wheelBulbs[i % 3], pen.At(Rim(i, z).X, Rim(i, z).Y, z * 1.6f), 0, 5);
                // Between both rings the rim is a lattice, and so it is from one side to the other.
                for (int k = 0; k < 3; k++) pen.Thread(0.2f, Red, [Rim(i + k / 3f, z, inner), Rim(i + (k + 0.5f) / 3, z), Rim(i + (k + 1) / 3f, z, inner)]);
                pen.Thread(0.16f, White, [Rim(i, z, inner), Rim(i + 1, -z, inner)]);
            }
            // Red stands out from houses and from the sea alike.
            pen.Thread(0.8f, Red, [.. Arc(0, 32, z, radius)]);
            pen.Thread(0.5f, Red, [.. Arc(0, 32, z, inner)]);
            pen.Thread(0.3f, White with { P1 = 0.35f }, [.. Arc(0, 32, z, radius - 3)]);
            foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 15, 0, z * 4), new(0, hub, z * 1.6f), 1.3f, Facing.Plain(0x2F6B8A, 0.2f));
        }
        pen.Bar(new(0, hub, -4), new(0, hub, 4), 2.2f, Red);
        int[] cabins = [0xD8483A, 0xF0B840, 0x3A8FB0, 0xF4F1E8];
        for (int i = 0; i < 32; i += 2)
        {
            var p = Rim(i, 0, radius + 0.5f);
            pen.Bar(Rim(i, -2), Rim(i, 2), 0.3f, White);
            site.Props.Add(FairRides.Cabin, pen.At(p.X, p.Y, p.Z), pen.Heading, 1, cabins[i / 2 % 4]);
        }
        // All its lamps together light the air.
        site.Props.Add(wheelBulbs[0], pen.At(0, hub, 0), 0, 40);
        for (int i = 0; i < 32; i++)
            site.Props.Add(FairRides.RimJoint, Matrix4x4.CreateRotationZ(i * MathF.Tau / 32) * Matrix4x4.CreateTranslation(Rim(i, 0)) * Matrix4x4.CreateRotationY(pen.Heading) * Matrix4x4.CreateTranslation(pen.At(0, 0, 0)));
        site.Props.Add(FairRides.Boarding, pen.At(0, 0, 0), pen.Heading + MathF.PI, 1, 0xD8483A);

        IEnumerable<Vector3> Arc(int from, int to, float z, float r) => Enumerable.Range(0, 3 * (to - from) + 1).Select(i => Rim(from + i / 3f, z, r));
    }

    static void ClockTower(PropPen pen)
    {
        var brick = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xD9A078));
        pen.Box(0, 0, 0, 9, 2, 9, Sandstone, 0.95f, 0.95f);
        pen.Box(0, 2, 0, 7.2f, 38, 7.2f, brick, 0.94f, 0.94f);
        for (int y = 6; y < 34; y += 7)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) {
                pen.Box(0, y, side * 3.42f, 1, 3, 0.4f, DarkGlass); pen.Box(side * 3.42f, y, 0, 0.4f, 3, 1, DarkGlass); }
        pen.Box(0, 40, 0, 8.4f, 1.2f, 8.4f, White);
        pen.Box(0, 41.2f, 0, 7, 7, 7, White);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(0, 42.2f, side * 3.5f, 4.6f, 4.6f, 0.3f, Facing.Plain(0xFFF3CF, 0, 2)); pen.Box(side * 3.5f, 42.2f, 0, 0.3f, 4.6f, 4.6f,
                Facing.Plain(0xFFF3CF, 0, 2));
            pen.Box(0, 44.4f, side * 3.7f, 0.3f, 2.1f, 0.2f, Steel); pen.Box(0.7f, 44.3f, side * 3.7f, 1.6f, 0.3f, 0.2f, Steel);
            pen.Box(side * 3.7f, 44.4f, 0, 0.2f, 2.1f, 0.3f, Steel); pen.Box(side * 3.7f, 44.3f, 0.7f, 0.2f, 0.3f, 1.6f, Steel);
        }
        pen.Box(0, 48.2f, 0, 8.6f, 0.8f, 8.6f, White);
        pen.Box(0, 49, 0, 8, 12, 8, Facing.Plain(0x5E8F84, 0.15f), 0.02f, 0.02f);
        pen.Lathe(0, 0, 8, Gold, (0.1f, 60), (0.6f, 61), (0.1f, 62), (0.05f, 64));
    }

    /// <summary>One drives in along x and out again. What washes stands in it with the scene.</summary>
    static void CarWash(PropPen pen, float name)
    {
        Facing blue = Facing.Plain(0x2F86AE, 0.3f), tiles = Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xE6F0F2));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(0, 0, side * 3.5f, 7.4f, 3.4f, 0.3f, tiles);
            // A row of yellow tiles, and a foot that water may splash against.
            pen.Soft.Box(0, 1.1f, side * 3.348f, 7.38f, 0.35f, 0.012f, Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xF0B840)));
            pen.Soft.Box(0, 0, side * 3.34f, 7.38f, 0.22f, 0.03f, Facing.Plain(0x6E7C84, 0.4f));
            // Its name stands over both mouths.
            var mouth = pen.Turned(side * MathF.PI / 2);
            mouth.Board(0, 3.55f, -4.12f, 5.4f, 0.8f, Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = name });
            mouth.Soft.Box(0, 3.36f, -3.4f, 5.6f, 0.05f, 0.25f, Facing.Plain(0xFFF6DC, 0, 4), bottom: true);
        }
        pen.Box(0, 3.4f, 0, 8.2f, 1.1f, 8.2f, blue, bottom: true);
        pen.Box(0, 4.5f, 0, 8.5f, 0.15f, 8.5f, White);
        // From above it is a house among others: gravel within a rim, with glass over the bay and what dries the air.
        pen.Soft.Box(0, 4.56f, 0, 7.9f, 0.11f, 7.9f, Facing.Rough(0x8E867A));
        foreach (float z in (ReadOnlySpan<float>)[-1.9f, 0.4f]) pen.Soft.Box(-0.9f, 4.66f, z, 3.6f, 0.42f, 1.3f, DarkGlass, 0.9f, 0.15f);
        pen.Soft.Box(2.4f, 4.66f, 1.9f, 1.5f, 0.9f, 1.2f, Steel);
        pen.Soft.Lathe(2.4f, -1.6f, 8, Steel, (0.3f, 4.66f), (0.3f, 5.3f), (0.45f, 5.35f), (0, 5.6f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = -1; i <= 1; i++) pen.Soft.Box(i * 2.2f, 2.1f, side * 3.66f, 1.5f, 0.8f, 0.05f, DarkGlass, bottom: true);
    }

    static void Chimney(PropPen pen)
    {
        pen.Lathe(0, 0, 14, Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0x9A5C46)), (4.2f, 0), (3.8f, 3), (2.2f, 52),
            (2.8f, 54), (2.8f, 56), (0, 56));
        foreach (float x in (ReadOnlySpan<float>)[-2.6f, 2.6f]) pen.Box(x, 50, 0, 0.6f, 0.6f, 0.6f, Facing.Plain(0xFF3020, 0, 6));
    }

    static void Gasometer(PropPen pen)
    {
        // Rings of plates, riveted one over the other.
        for (int ring = 0; ring < 4; ring++)
            pen.Lathe(0, 0, 28, Facing.Plain(ring % 2 == 0 ? 0x8A6A58 : 0x7E6152), (20 - ring * 0.08f, ring * 4.2f),
            (20 - ring * 0.08f, ring * 4.2f + 4.2f));
        pen.Soft.Lathe(0, 0, 28, White, (20.12f, 12.3f), (20.12f, 13.4f));
        pen.Lathe(0, 0, 28, Facing.Plain(0x74594C), (19.76f, 16.8f), (0, 19.5f));
        for (int i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 16);
            var (s2, c2) = MathF.SinCos((i + 1) * MathF.Tau / 16);
            pen.Bar(new(21.5f * s, 0, 21.5f * c), new(21.5f * s, 30, 21.5f * c), 0.7f, Steel);
            foreach (float y in (ReadOnlySpan<float>)[10, 20, 30])
                pen.Bar(new(21.5f * s, y, 21.5f * c), new(21.5f * s2, y, 21.5f * c2), 0.5f, Steel);
        }
    }

    /// <summary>A laden freighter, bow forward.</summary>
    static void Ship(PropPen pen)
    {
        var hull = Facing.Plain(0x1F3A55, 0.2f);
        (float Z, float Wide)[] ribs = [(-58, 0.7f), (-50, 0.96f), (-20, 1), (25, 1), (45, 0.75f), (58, 0.2f), (62, 0.02f)];
        pen.Skin([.. ribs.Select(r => new Vector3[] { new(0, -0.5f, r.Z * 0.97f), new(r.Wide * 8, 0.5f, r.Z * 0.98f),
            new(r.Wide * 10, 9 + r.Z * r.Z * 0.0008f, r.Z), new(0, 9 + r.Z * r.Z * 0.0008f, r.Z) })],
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
