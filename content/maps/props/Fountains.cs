using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Water on squares: round steps to sit on, a basin, and a bowl from which it falls.</summary>
static class Fountains
{
    static readonly Facing Stone = Facing.Plain(0xDCD2BE), Dark = Facing.Plain(0xA89E8C), Water = Facing.Plain(0x4E8C9C, 0.9f), Spray = Facing.Plain(0xB8C4FF); // The picture of reeds is yellow.

    public static readonly PropKind Small = new("square fountain", Prop.Parts(new Form(60, pen => Draw(pen, 1, 24)), new Form(260, pen => Draw(pen, 1, 9))))
        { Size = new(6.6f, 1.1f, 6.6f) };

    /// <param name="size">In basins of three metres' radius.</param>
    public static void Draw(PropPen pen, float size, int sides)
    {
        (float, float)[] Of(params (float Radius, float Height)[] rings) => [.. rings.Select(ring => (ring.Radius * size, ring.Height * size))];
        pen.Lathe(0, 0, sides, Dark, Of((4.4f, 0), (4.4f, 0.15f), (3.75f, 0.15f), (3.75f, 0.3f), (3.1f, 0.3f)));
        pen.Lathe(0, 0, sides, Stone, Of((3.05f, 0.3f), (3.05f, 0.4f), (2.9f, 0.44f), (2.9f, 0.72f), (3.1f, 0.76f), (3.1f, 0.86f), (2.65f, 0.86f), (2.65f, 0.6f)));
        pen.Lathe(0, 0, sides, Water, Of((2.65f, 0.68f), (0, 0.68f)));
        pen.Lathe(0, 0, Math.Min(sides, 12), Stone, Of((0.55f, 0.6f), (0.3f, 0.95f), (0.24f, 1.5f), (1.15f, 1.86f), (1.2f, 1.98f), (1.08f, 1.98f)));
        pen.Lathe(0, 0, Math.Min(sides, 16), Water, Of((1.1f, 1.95f), (0, 1.95f)));
        pen.Lathe(0, 0, Math.Min(sides, 8), Stone, Of((0.2f, 1.9f), (0.12f, 2.4f), (0.2f, 2.46f), (0, 2.5f)));
        // It rises from the top, and falls over the rim of the bowl.
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
            Vector3 side = new Vector3(cos, 0, sin) * 0.5f * size, foot = new(0, 2.35f * size, 0), top = foot + 1.1f * size * Vector3.UnitY;
            pen.Cut(top - side, top + side, foot + side, foot - side, Cutout.Reeds, Spray, _ => Vector3.UnitY);
        }
        int falls = sides > 12 ? 12 : 6;
        for (int i = 0; i < falls; i++)
        {
            Vector3 At(float turn, float away, float high) => size * new Vector3(away * MathF.Cos(turn * MathF.Tau / falls), high, away * MathF.Sin(turn * MathF.Tau / falls));
            pen.Cut(At(i, 1.5f, 0.66f), At(i + 1, 1.5f, 0.66f), At(i + 1, 1.16f, 2), At(i, 1.16f, 2), Cutout.Reeds, Spray, p => p with { Y = 1 });
        }
    }
}
