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
        pen.Box(0, 0, 0, 0.40f, 0.035f, 0.17f, dark);
        pen.Box(0, 0.035f, 0, 0.36f, 0.115f, 0.13f, shine, 0.9f, 0.7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = -2; i <= 2; i++) pen.Box(i * 0.062f, 0.058f, side * 0.061f, 0.034f, 0.05f, 0.016f, dark);
    }
}
