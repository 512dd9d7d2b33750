using System.Numerics;

namespace Quarv.Content;

/// <summary>Signs that only cities of one-way streets have.</summary>
static class CitySigns
{
    static readonly Facing pole = Facing.Plain(0x8E9498, 0.2f), black = Facing.Plain(0x16181A, 0.15f), white = Facing.Plain(0xF4F4F0, 0, 0.35f);

    /// <summary>A white arrow along +z, read from the street that crosses.</summary>
    public static readonly PropKind OneWay = new("one-way sign", Prop.Parts(new Form(150, pen =>
    {
        pen.Lathe(0, 0, 5, pole, (0.035f, 0), (0.035f, 2.9f));
        pen.Box(0, 2.45f, 0, 0.05f, 0.42f, 1.25f, black, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * 0.03f;
            Vector3 P(float y, float z) => new(x, 2.66f + y, z);
            void Face(Vector3 a, Vector3 b, Vector3 c) { if (side < 0) pen.Triangle(a, b, c, white); else pen.Triangle(a, c, b, white); }
            Face(P(-0.07f, -0.54f), P(0.07f, -0.54f), P(0.07f, 0.26f));
            Face(P(-0.07f, -0.54f), P(0.07f, 0.26f), P(-0.07f, 0.26f));
            Face(P(-0.17f, 0.24f), P(0.17f, 0.24f), P(0, 0.56f));
        }
    }))) { Size = new(0.12f, 2.7f, 0.12f), Mass = 16 };
}
