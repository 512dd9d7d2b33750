/*
 * Builds playground props as static values, each with a single form that Prop.Parts draws at once.
 * Static fields are set in the order written, so the colours must stand above the props that use
 * them, and All must stay last or its entries would still be unset.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What children climb on.</summary>
static class PlayThings
{
    static readonly Facing Red = Facing.Plain(0xD8483A, 0.2f), Blue = Facing.Plain(0x2F7FB8, 0.2f), Yellow = Facing.Plain(0xF0B840, 0.2f), Wood = Facing.Plain(0xB08850),
        Steel = Facing.Plain(0xC0C8CC, 0.5f), Rope = Facing.Plain(0xD8CDB4), Sand = Facing.Plain(0xE8D4A4);

    public static readonly PropKind Slide = new("slide", Prop.Parts(new Form(220, pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            foreach (float z in (ReadOnlySpan<float>)[-0.7f, 0.7f]) pen.Box(x, 0, z, 0.14f, 2.7f, 0.14f, Wood);
        pen.Box(0, 1.5f, 0, 1.6f, 0.12f, 1.6f, Wood, bottom: true);
        pen.Box(0, 2.7f, 0, 2, 0.8f, 2, Red, 0.05f, 0.05f);
        // The same corners go round one way here and the other way in the next quad, so the chute
        // shows from above and from beneath.
        pen.Quad(new(-0.35f, 1.6f, 0.8f), new(0.35f, 1.6f, 0.8f), new(0.35f, 0.25f, 3.4f), new(-0.35f, 0.25f, 3.4f), Steel);
        pen.Quad(new(-0.35f, 0.25f, 3.4f), new(0.35f, 0.25f, 3.4f), new(0.35f, 1.6f, 0.8f), new(-0.35f, 1.6f, 0.8f), Steel);
        foreach (float x in (ReadOnlySpan<float>)[-0.4f, 0.4f]) pen.Bar(new(x, 1.75f, 0.8f), new(x, 0.4f, 3.4f), 0.12f, Yellow);
        // Each step is 0.28 higher and 0.07 further in; the fifth ends at 0.25 + 4 * 0.28 + 0.06 =
        // 1.43, just under the floor at 1.5.
        for (int i = 0; i < 5; i++) pen.Box(0, 0.25f + i * 0.28f, -1.1f + i * 0.07f, 0.8f, 0.06f, 0.16f, Blue);
    }))) { Size = new(1.8f, 3, 1.8f), Mass = 400 };

    public static readonly PropKind Dome = new("climbing frame", Prop.Parts(new Form(220, pen =>
    {
        Vector3 P(int ring, int k)
        {
            // Each ring lies 22.5 degrees higher on a ball of radius 2.4, and odd rings are turned
            // by half a step, 18 degrees. k may be -1 or 10, since the angle just runs round.
            float up = ring * MathF.PI / 8, turn = (k + ring % 2 * 0.5f) * MathF.Tau / 10;
            return new(2.4f * MathF.Cos(up) * MathF.Cos(turn), 2.4f * MathF.Sin(up), 2.4f * MathF.Cos(up) * MathF.Sin(turn));
        }
        for (int ring = 0; ring < 4; ring++)
            for (int k = 0; k < 10; k++)
            {
                pen.Bar(P(ring, k), P(ring, k + 1), 0.07f, ring % 2 == 0 ? Blue : Red);
                if (ring == 3) continue;
                pen.Bar(P(ring, k), P(ring + 1, k), 0.07f, Yellow);
                // The half step puts two knots equally near in the next ring: k and k - 1 above an
                // even ring, k and k + 1 above an odd one. The yellow bar takes the first, this
                // one the second.
                pen.Bar(P(ring, k), P(ring + 1, k + (ring % 2 == 0 ? -1 : 1)), 0.07f, Rope);
            }
    }))) { Size = new(4.4f, 2.2f, 4.4f), Mass = 500 };

    public static readonly PropKind Swings = new("swings", Prop.Parts(new Form(200, pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int lean in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 2.4f, 0, lean * 0.9f), new(side * 2.2f, 2.4f, 0), 0.13f, Wood);
        pen.Bar(new(-2.4f, 2.4f, 0), new(2.4f, 2.4f, 0), 0.14f, Red);
        foreach (float x in (ReadOnlySpan<float>)[-1.1f, 1.1f])
        {
            foreach (float edge in (ReadOnlySpan<float>)[-0.24f, 0.24f]) pen.Bar(new(x + edge, 2.35f, 0), new(x + edge, 0.55f, 0.1f), 0.03f, Steel);
            pen.Box(x, 0.5f, 0.1f, 0.6f, 0.06f, 0.25f, Blue, bottom: true);
        }
    }))) { Size = new(4.8f, 2.3f, 1.6f), Mass = 250 };

    public static readonly PropKind Sandpit = new("sandpit", Prop.Parts(new Form(240, pen =>
    {
        // Reaches 2.8 each way and so 5 cm under the boards, which begin at 2.75.
        pen.Box(0, 0, 0, 5.6f, 0.14f, 5.6f, Sand);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) { pen.Box(0, 0, side * 2.9f, 6.1f, 0.32f, 0.3f, Wood); pen.Box(side * 2.9f, 0, 0, 0.3f, 0.32f, 6.1f, Wood); }
        pen.Lathe(0.8f, 0.6f, 8, Sand, (0.8f, 0.14f), (0.1f, 0.5f));
        pen.Lathe(-1.2f, -0.9f, 8, Red, (0.14f, 0.14f), (0.2f, 0.44f), (0, 0.44f));
    }))) { Size = new(6, 0.3f, 6), Mass = 900 };

    public static readonly PropKind[] All = [Slide, Dome, Swings, Sandpit];
}
