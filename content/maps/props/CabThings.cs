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
        pen.Box(0, 0, 0, 0.54f, 0.035f, 0.19f, dark);
        pen.Box(0, 0.035f, 0, 0.50f, 0.165f, 0.15f, shine, 0.94f, 0.7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // They lean as the lamp does.
            var word = Letters.Write("TAXI", (i, p) => new(new(side * (0.196f - i * 0.108f - p.X * 0.068f), 0.062f + p.Y * 0.105f, side * (0.081f - (0.027f + p.Y * 0.105f) * 0.136f)), default), 0.14f).Points;
            for (int i = 0; i < word.Count; i += 3) pen.Triangle(word[i].Position, word[i + 2].Position, word[i + 1].Position, dark);
        }
    }
}
