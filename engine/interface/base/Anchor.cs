using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Ties a widget to a part of its parent. Where From and To are the same the widget keeps its own size,
/// otherwise it is stretched between them. 0 is left or top, 1 right or bottom.
/// </summary>
public sealed record Anchor(Vector2 From, Vector2 To, Vector2 Pivot, Vector2 Offset = default, float Margin = 0)
{
    public static Anchor At(float x, float y) => new(new(x, y), new(x, y), new(x, y));
    public static Anchor Between(float left, float top, float right, float bottom, float margin = 0) =>
        new(new(left, top), new(right, bottom), Vector2.Zero, default, margin);

    public Box In(Box parent, Vector2 wanted)
    {
        var (start, room) = (new Vector2(parent.X, parent.Y) + From * parent.Size, (To - From) * parent.Size);
        float w = room.X > 0 ? room.X - 2 * Margin : MathF.Min(wanted.X, parent.W);
        float h = room.Y > 0 ? room.Y - 2 * Margin : MathF.Min(wanted.Y, parent.H);
        float x = room.X > 0 ? start.X + Margin : start.X - w * Pivot.X;
        float y = room.Y > 0 ? start.Y + Margin : start.Y - h * Pivot.Y;
        return new(x + Offset.X, y + Offset.Y, w, h);
    }
}
