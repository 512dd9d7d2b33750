using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hollow pumpkins with a candle behind their faces. They look along +z.</summary>
static class PumpkinForge
{
    // Duller ones would lose their colour in headlights, as the road does.
    static readonly Facing rind = Facing.Plain(0xDC6E14, 0.4f), pale = Facing.Plain(0xF0A040, 0.4f), flame = Facing.Plain(0xFFD860, 0, 2.6f),
        stalk = Facing.Plain(0x5E7A3A);

    static readonly Action<PropPen>[] faces = [Grins, Wonders, Scowls, Laughs, Purrs];
    static readonly Lazy<Shape>[] shapes = [.. faces.Select((face, i) => new Lazy<Shape>(() => Prop.ShapeOf(pen =>
        Draw(pen, face, i % 3 == 2 ? pale : rind))))];

    public static int Count => faces.Length;
    public static Shape Shape(int face) => shapes[face].Value;

    static void Draw(PropPen pen, Action<PropPen> face, Facing skin)
    {
        const int ribs = 9;
        for (int i = 0; i < ribs; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / ribs);
            SeasonThings.Ball(pen, new(0.23f * sin, 0.36f, 0.23f * cos), 0.3f, skin, 16, 10, 1.18f);
        }
        pen.Bar(new(0, 0.66f, 0), new(0.05f, 0.88f, -0.02f), 0.09f, stalk);
        face(pen);
    }

    /// <summary>The face bends back with the rind.</summary>
    static Vector3 On(float x, float y) => new(x, y, 0.545f - 0.9f * x * x - 0.75f * (y - 0.38f) * (y - 0.38f));

    static void Hole(PropPen pen, params ReadOnlySpan<(float X, float Y)> corners)
    {
        for (int i = 2; i < corners.Length; i++)
            pen.Triangle(On(corners[0].X, corners[0].Y), On(corners[i].X, corners[i].Y), On(corners[i - 1].X, corners[i - 1].Y), flame);
    }

    static void Round(PropPen pen, float x, float y, float wide, float tall)
    {
        var corners = new (float, float)[12];
        for (int i = 0; i < corners.Length; i++) corners[i] = (x + wide * MathF.Cos(i * MathF.Tau / 12), y + tall * MathF.Sin(i * MathF.Tau / 12));
        Hole(pen, corners);
    }

    /// <summary>A mouth between two curves; every other tooth is longer.</summary>
    static void Mouth(PropPen pen, float wide, float low, float bend, float open, float tooth)
    {
        const int parts = 6;
        for (int i = 0; i < parts; i++)
        {
            float x = wide * (2f * i / parts - 1), next = wide * (2f * (i + 1) / parts - 1), a = low + bend * x * x, b = low + bend * next * next,
                edge = 1 - MathF.Abs(x + next) / wide / 3, bite = i % 2 == 0 ? tooth : 0;
            Hole(pen, (x, a), (next, b), (next, b + (open - bite) * edge), (x, a + (open - bite) * edge));
        }
    }

    static void Grins(PropPen pen)
    {
        Hole(pen, (0.07f, 0.45f), (0.23f, 0.45f), (0.17f, 0.57f));
        Hole(pen, (-0.23f, 0.45f), (-0.07f, 0.45f), (-0.17f, 0.57f));
        Hole(pen, (-0.035f, 0.37f), (0.035f, 0.37f), (0, 0.43f));
        Mouth(pen, 0.25f, 0.22f, 1.1f, 0.1f, 0.045f);
    }

    static void Wonders(PropPen pen)
    {
        Round(pen, -0.14f, 0.5f, 0.06f, 0.075f);
        Round(pen, 0.14f, 0.5f, 0.06f, 0.075f);
        Round(pen, 0, 0.27f, 0.075f, 0.085f);
    }

    static void Scowls(PropPen pen)
    {
        Hole(pen, (0.05f, 0.44f), (0.24f, 0.47f), (0.25f, 0.58f));
        Hole(pen, (-0.24f, 0.47f), (-0.05f, 0.44f), (-0.25f, 0.58f));
        Mouth(pen, 0.24f, 0.3f, -1.2f, 0.09f, 0.05f);
    }

    static void Laughs(PropPen pen)
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.15f, 0.15f])
            for (int i = -2; i < 2; i++)
            {
                float a = x + i * 0.04f, b = a + 0.04f, ya = 0.55f - 14 * (a - x) * (a - x), yb = 0.55f - 14 * (b - x) * (b - x);
                Hole(pen, (a, ya - 0.045f), (b, yb - 0.045f), (b, yb), (a, ya));
            }
        Mouth(pen, 0.27f, 0.17f, 1.9f, 0.17f, 0.04f);
    }

    static void Purrs(PropPen pen)
    {
        Round(pen, -0.15f, 0.49f, 0.035f, 0.09f);
        Round(pen, 0.15f, 0.49f, 0.035f, 0.09f);
        Hole(pen, (0, 0.33f), (0.045f, 0.39f), (-0.045f, 0.39f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++)
            {
                float x = side * 0.2f, y = 0.35f - i * 0.055f, end = side * 0.31f, drop = (1 - i) * 0.025f;
                if (side > 0) Hole(pen, (x, y), (end, y + drop), (end, y + drop + 0.018f), (x, y + 0.018f));
                else Hole(pen, (end, y + drop), (x, y), (x, y + 0.018f), (end, y + drop + 0.018f));
            }
        Hole(pen, (-0.11f, 0.25f), (0, 0.28f), (0, 0.31f), (-0.11f, 0.28f));
        Hole(pen, (0, 0.28f), (0.11f, 0.25f), (0.11f, 0.28f), (0, 0.31f));
    }
}
