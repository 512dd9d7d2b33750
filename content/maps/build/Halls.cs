using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Buildings that one drives through, each by its kind.</summary>
public static partial class Halls
{
    static readonly Facing Sandstone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xDCCDAE)), Trim = Facing.Plain(0xEFE7D6), Steel = Facing.Plain(0x46525C, 0.4f),
        Concrete = Facing.Plain(0xB4B1A8), LitConcrete = Concrete.Floodlit(0.13f), Pane = Facing.Plain(0x9FB6C0, 0.75f), Yellow = Facing.Plain(0xE3B43A), White = Facing.Plain(0xF5F2EA),
        /* By day, too. */ Shine = new(Matter.Plain, Facing.Rgb(0xFFE9C4), -4);

    public static string NameOf(WorldPlan plan, RoofedPlace hall) => hall.Kind switch { "Station" => $"{plan.Title.ToUpperInvariant()} CENTRAL", _ => $"{plan.Title.ToUpperInvariant()} {hall.Kind.ToUpperInvariant()}" };

    public static void Build(Site site)
    {
        foreach (var hall in site.Plan.Halls)
        {
            var pen = site.Pen(site.Mesh.On(hall.Middle, RoadSizes.KerbHeight), hall.Heading * MathF.PI / 180);
            float name = site.Signs.Variant(NameOf(site.Plan, hall));
            if (hall.Kind == "Station") Station(pen, hall, name); else Mall(site, pen, hall, name);
        }
    }

    static Facing Sign(float name) => Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = name };

    /// <summary>A vault from one side to the other, seen from above and from below.</summary>
    static void Vault(PropPen pen, float fromX, float toX, float fromZ, float toZ, float foot, float rise, Facing outside, Facing inside)
    {
        const int pieces = 8;
        Vector3 P(float x, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / pieces);
            return new(x, foot + rise * sin, (fromZ + toZ) / 2 - (toZ - fromZ) / 2 * cos);
        }
        for (float x = fromX; x < toX - 0.1f; x += 20)
            for (int i = 0; i < pieces; i++)
            {
                float end = MathF.Min(x + 20, toX);
                Vector3 a = P(x, i), b = P(end, i), c = P(end, i + 1), d = P(x, i + 1);
                pen.Quad(a, b, c, d, outside);
                pen.Quad(d, c, b, a, inside);
                pen.Bar(a, d, 0.35f, Steel);
            }
    }

    /// <summary>Arches of stone towards the square, a vault of glass over the taxis, and three larger ones over the trains.</summary>
    static void Station(PropPen pen, RoofedPlace hall, float name)
    {
        const float shed = 28, gate = 17;
        float wide = hall.Size.X / 2, deep = hall.Size.Y / 2, high = hall.High;
        var soft = pen.Soft;

        // Towards the square.
        for (float x = -wide; x <= wide + 0.1f; x += 10)
            if (MathF.Abs(x) > gate - 1) pen.Box(x, 0, -deep, 2.4f, high + 1, 1.8f, Sandstone);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float length = wide - gate, middle = side * (gate + length / 2);
            pen.Box(middle, 0, -deep + 0.2f, length, high, 0.5f, Facing.Cells(CellRow.Curtain, Facing.Rgb(0x8FB0BC), 0.43f, 0.95f), cell: new(2.5f, 3));
            soft.Box(middle, high + 1, -deep, length + 2, 1, 2.6f, Trim, bottom: true);
            pen.Box(side * (gate - 1), 0, -deep, 5, 25, 3.4f, Sandstone);
            soft.Box(side * (gate - 1), 25, -deep, 5.8f, 0.9f, 4.2f, Trim, bottom: true);
            soft.Box(side * (gate - 1), 25.9f, -deep, 3.4f, 3, 2.6f, Facing.Plain(0x5E8F84, 0.15f), 0.1f, 0.1f);
        }

        // The great window: rays of steel round a clock.
        const float radius = 13.4f, sill = 7.5f;
        pen.Box(0, 0, -deep + 0.3f, gate * 2 - 6, sill, 0.6f, Facing.Cells(CellRow.Shop, Facing.Rgb(0x6E5A44), 0.21f, 1), cell: new(4.4f, sill));
        Vector3 Ray(float part, float r, float z) => new(-r * MathF.Cos(part * MathF.PI), sill + r * MathF.Sin(part * MathF.PI), z);
        for (int i = 0; i < 14; i++)
        {
            float a = i / 14f, b = (i + 1) / 14f;
            soft.Triangle(new(0, sill, -deep), Ray(b, radius, -deep), Ray(a, radius, -deep), Facing.Plain(0xBFA878, 0.8f, 1.1f));
            soft.Triangle(new(0, sill, -deep + 0.4f), Ray(a, radius, -deep + 0.4f), Ray(b, radius, -deep + 0.4f), Pane);
            soft.Bar(Ray(a, 3, -deep - 0.15f), Ray(a, radius, -deep - 0.15f), 0.28f, Steel);
            // Stone round the arch, up to the cornice.
            soft.Bar(Ray(a, radius + 0.5f, -deep - 0.2f), Ray(b, radius + 0.5f, -deep - 0.2f), 1.5f, Trim);
            Vector3 over(float part) => Ray(part, radius, -deep) with { Y = 24 };
            soft.Quad(Ray(a, radius, -deep), Ray(b, radius, -deep), over(b), over(a), Sandstone, new(0, 0), new(1.6f, 3));
            soft.Quad(Ray(b, radius, -deep + 0.5f), Ray(a, radius, -deep + 0.5f), over(a) with { Z = -deep + 0.5f }, over(b) with { Z = -deep + 0.5f }, Sandstone, new(0, 0), new(1.6f, 3));
        }
        soft.Box(0, 24, -deep, gate * 2 - 4, 1.4f, 3, Trim, bottom: true);
        soft.Board(0, sill - 2.9f, -deep - 0.55f, 5.8f, 5.8f, Steel, round: true);
        soft.Board(0, sill - 2.6f, -deep - 0.62f, 5.2f, 5.2f, Facing.Plain(0xFFF3CF, 0, 0.5f), round: true);
        soft.Bar(new(0, sill, -deep - 0.7f), new(0.2f, sill + 2, -deep - 0.7f), 0.16f, Steel);
        soft.Bar(new(0, sill, -deep - 0.7f), new(1.3f, sill + 0.4f, -deep - 0.7f), 0.2f, Steel);
        soft.Box(0, 25.4f, -deep + 0.1f, 20.4f, 2.5f, 0.3f, Steel);
        soft.Board(0, 25.5f, -deep - 0.1f, 20, 2.3f, Sign(name));
        soft.Box(0, 3.9f, -deep - 2.2f, gate * 2 - 8, 0.3f, 4, Steel, bottom: true);
        soft.Box(0, 3.84f, -deep - 3, gate * 2 - 10, 0.05f, 0.4f, Shine, bottom: true);

        // Over the taxis, with shops towards the trains.
        Vault(soft, -wide, wide, -deep, deep, high, 5, Pane, Facing.Plain(0xC4D2D6, 0.4f));
        for (float x = -wide + 5; x < wide; x += 10)
            foreach (float z in (ReadOnlySpan<float>)[-5.5f, 5.5f]) soft.Box(x, high - 0.9f, z, 5, 0.1f, 0.3f, Shine, bottom: true);
        pen.Box(0, 0, deep + 5, wide * 2, high + 3, 10, Facing.Cells(CellRow.Stone, Facing.Rgb(0xE6DCC6), 0.67f, 0.6f), cell: new(3, 3.6f));
        soft.Quad(new(-wide, 0, deep - 0.06f), new(wide, 0, deep - 0.06f), new(wide, 4.2f, deep - 0.06f), new(-wide, 4.2f, deep - 0.06f),
            Facing.Cells(CellRow.Shop, Facing.Rgb(0x3E5E62), 0.53f, 1), default, new(MathF.Round(wide / 2.2f), 1));
        soft.Box(0, 4.3f, deep - 0.5f, wide * 2, 0.3f, 1, Trim, bottom: true);

        // Over the trains.
        for (int i = 0; i < 3; i++)
        {
            float from = deep + 10 + i * shed;
            Vault(soft, -wide - 20, wide + 20, from, from + shed, 8, 9, Pane, Facing.Plain(0xB4C4CA, 0.4f));
            for (float x = -wide - 20; x <= wide + 20; x += 20) pen.Box(x, 0, from + shed, 0.7f, 8, 0.7f, Steel);
        }
    }
}
