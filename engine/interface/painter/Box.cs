using System.Numerics;

namespace Quarv.Engine;

/// <summary>A rectangle in design units, origin at the upper left.</summary>
public readonly record struct Box(float X, float Y, float W, float H)
{
    public float Right => X + W;
    public float Bottom => Y + H;
    public Vector2 Centre => new(X + W / 2, Y + H / 2);
    public Vector2 Size => new(W, H);

    public Box Inset(float by) => Inset(by, by);
    public Box Inset(float x, float y) => new(X + x, Y + y, W - 2 * x, H - 2 * y);
    public Box Moved(float x, float y) => new(X + x, Y + y, W, H);
    public Box Part(float fromX, float toX) => new(X + W * fromX, Y, W * (toX - fromX), H);
    public Box Middle(float w, float h) => new(X + (W - w) / 2, Y + (H - h) / 2, w, h);
    public bool Holds(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;

    public static Box Around(Vector2 centre, float radius) => new(centre.X - radius, centre.Y - radius, 2 * radius, 2 * radius);
}
