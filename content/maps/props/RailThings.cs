/*
 * Draws a coach and a mast for the wire. Car serves both forms of the coach: it stacks the body
 * from boxes, then returns early for the far form, so what must be seen from afar belongs before
 * that return.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What stands on rails, its long side along x, and what holds the wire over it.</summary>
static class RailThings
{
    static readonly Facing Paint = Facing.Plain(0xFFFFFF, 0.35f).Tinted, White = Facing.Plain(0xF2F1EC, 0.3f), Glass = Facing.Plain(0x1C2830, 0.8f, 0.9f),
        Dark = Facing.Plain(0x30343A), Steel = Facing.Plain(0x6C767C, 0.3f), Roof = Facing.Plain(0xA9AEB0, 0.2f);

    /// <summary>24 metres with its couplings.</summary>
    public static readonly PropKind Coach = new("railway coach", Prop.Parts(new Form(160, pen => Car(pen, true)), new Form(1500, pen => Car(pen, false)))) { Size = new(23.4f, 4.2f, 2.9f) };

    public static readonly PropKind Mast = new("railway mast", Prop.Parts(new Form(700, pen =>
    {
        pen.Thread(0.28f, Steel, [Vector3.Zero, new(0, 7.4f, 0)]);
        // Both arms reach 4.4 towards +z and end 0.2 apart, so the post itself stands beside the
        // rails.
        pen.Thread(0.12f, Steel, [new(0, 6.9f, 0), new(0, 6.5f, 4.4f)]);
        pen.Thread(0.08f, Steel, [new(0, 5.9f, 0), new(0, 6.3f, 4.4f)]);
    })));

    public static readonly PropKind[] All = [Coach, Mast];

    static void Car(PropPen pen, bool near)
    {
        pen.Box(0, 1, 0, 23.4f, 1.1f, 2.9f, Paint, bottom: true);
        pen.Box(0, 2.1f, 0, 23.4f, 1, 2.86f, Glass);
        pen.Box(0, 3.1f, 0, 23.4f, 0.5f, 2.9f, White);
        pen.Box(0, 3.6f, 0, 23.2f, 0.45f, 2.8f, Roof, 0.99f, 0.6f);
        var below = pen.Turned(MathF.PI / 2);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) below.Bogie(end * 8, 2.4f, Dark, Steel, near ? 12 : 6);
        if (!near) return;
        // Nine posts from -9.6 to 9.6, standing 3 cm out from the glass; they part it into windows
        // 1.7 wide.
        for (float x = -9.6f; x < 10; x += 2.4f) pen.Box(x, 2.05f, 0, 0.7f, 1.1f, 2.92f, White);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Box(end * 7.2f, 1.05f, side * 1.46f, 1.3f, 2.1f, 0.04f, White);
                // Its outer face is at 1.49 and the door's at 1.48, so the pane is not hidden.
                pen.Box(end * 7.2f, 2.05f, side * 1.475f, 0.8f, 0.85f, 0.03f, Glass, bottom: true);
            }
            pen.Box(end * 5, 4.05f, 0, 3, 0.3f, 1.6f, Dark);
        }
    }
}
