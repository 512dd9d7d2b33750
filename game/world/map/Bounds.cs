using System.Numerics;

namespace Quarv;

public readonly record struct Bounds(Vector2 Low, Vector2 High)
{
    public static Bounds Of(IEnumerable<Vector2> points) => new(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    public bool Touches(Bounds other) => Low.X <= other.High.X && other.Low.X <= High.X && Low.Y <= other.High.Y && other.Low.Y <= High.Y;
    public bool Contains(Vector2 p) => p.X >= Low.X && p.Y >= Low.Y && p.X <= High.X && p.Y <= High.Y;
}
