using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What makes a car a cab.</summary>
static class CabThings
{
    public const int Yellow = 0xF4B41C;

    static readonly Facing dark = Facing.Plain(0x24262A, 0.3f), shine = Facing.Plain(0xFFF2C8, 0.3f, 0.9f);

    public static readonly Lazy<Shape> Sign = new(() => Prop.ShapeOf(DrawSign));

    /// <summary>On the roof, which it stands on.</summary>
    public static void DrawSign(PropPen pen)
    {
        pen.Box(0, 0, 0, 0.72f, 0.05f, 0.26f, dark);
        pen.Box(0, 0.05f, 0, 0.64f, 0.17f, 0.2f, shine, 0.9f, 0.7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = -2; i <= 2; i++) pen.Box(i * 0.11f, 0.07f, side * 0.098f, 0.055f, 0.09f, 0.02f, dark);
    }
}
