using System.Numerics;

namespace Quarv.Content;

/// <summary>Water on squares: round steps to sit on, a basin, and a bowl from which it falls.</summary>
static class Fountains
{
    static readonly Facing Stone = Facing.Plain(0xDCD2BE), Dark = Facing.Plain(0xA89E8C), Water = Facing.Plain(0x4E8C9C, 0.9f),
        Foam = Facing.Plain(0xE4F1F5, 0.5f), Pale = Facing.Plain(0xA9CBD6, 0.8f);

    public static readonly PropKind Small = new("square fountain", Prop.Parts(new Form(60, pen => Draw(pen, 1, 24)), new Form(260, pen => Draw(pen, 1, 9))))
        { Size = new(6.6f, 1.1f, 6.6f) };

    /// <param name="size">In basins of three metres' radius.</param>
    public static void Draw(PropPen pen, float size, int sides)
    {
        (float, float)[] Of(params (float Radius, float Height)[] rings) => [.. rings.Select(ring => (ring.Radius * size, ring.Height * size))];
        pen.Lathe(0, 0, sides, Dark, Of((4.4f, 0), (4.4f, 0.15f), (3.75f, 0.15f), (3.75f, 0.3f), (3, 0.3f)));
        pen.Lathe(0, 0, sides, Stone, Of((3.05f, 0.3f), (3.05f, 0.4f), (2.9f, 0.44f), (2.9f, 0.72f), (3.1f, 0.76f), (3.1f, 0.86f), (2.65f, 0.86f), (2.65f, 0.6f)));
        pen.Lathe(0, 0, sides, Water, Of((2.65f, 0.68f), (0, 0.68f)));
        pen.Lathe(0, 0, Math.Min(sides, 12), Stone, Of((0.55f, 0.6f), (0.3f, 0.95f), (0.24f, 1.5f), (1.15f, 1.86f), (1.2f, 1.98f), (1.08f, 1.98f)));
        pen.Lathe(0, 0, Math.Min(sides, 16), Water, Of((1.1f, 1.95f), (0, 1.95f)));
        pen.Lathe(0, 0, Math.Min(sides, 8), Stone, Of((0.2f, 1.9f), (0.12f, 2.4f), (0.2f, 2.46f), (0, 2.5f)));
        if (sides <= 12) return;
        // Foam where it falls into the basin, and a ring that runs outwards from there.
        pen.Lathe(0, 0, sides, Foam, Of((1.4f, 0.68f), (1.47f, 0.76f), (1.6f, 0.74f), (1.74f, 0.685f)));
        pen.Lathe(0, 0, sides, Pale, Of((1.98f, 0.68f), (2.05f, 0.7f), (2.14f, 0.68f)));
        pen.Lathe(0, 0, sides, Pale, Of((2.38f, 0.68f), (2.43f, 0.692f), (2.5f, 0.68f)));
    }

    /// <summary>Where water is that has left the bowl: 0 at its rim, 1 in the basin.</summary>
    public static (float Radius, float Height) Fall(float part) => (1.19f + 0.36f * part, 1.99f - 1.3f * part * part);

    /// <summary>What one sees of the water from farther away than it moves: a thin veil of threads.</summary>
    public static readonly PropKind Falls = new("falling water", Prop.Parts(
        new Form(Moves, pen => pen.Lathe(0, 0, 20, Foam, (1.5f, 0.685f), (1.56f, 0.74f), (1.66f, 0.685f))),
        new Form(340, pen =>
        {
            const int threads = 30;
            for (int i = 0; i < threads; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / threads);
                Vector3 At(float part) => Fall(part) is var (radius, height) ? new(radius * cos, height, radius * sin) : default;
                pen.Thread(0.035f + 0.02f * (i * 7 % 3), i % 3 == 0 ? Foam : Pale, [At(0), At(0.5f), At(1)]);
            }
            pen.Thread(0.16f, Foam, [new(0, 2.45f, 0), new(0, 3.3f, 0)]);
            pen.Thread(0.07f, Pale, [new(0, 3.3f, 0), new(0, 3.9f, 0)]);
        })));

    /// <summary>Up to here each drop is drawn.</summary>
    public const float Moves = 80;
}
