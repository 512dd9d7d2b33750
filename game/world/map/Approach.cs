using System.Numerics;

namespace Quarv;

/// One arm of a junction, as seen by whoever arrives on it.
/// <param name="Way">1 where the strip ends in the junction, -1 where it begins there.</param>
public sealed record Approach(Node Node, Strip Strip, int Way)
{
    /// Metres from the junction at which cars halt, before the crossing for people.
    public const float StopLine = 5;

    public int LanesIn => Strip.Lanes(Way);
    public int LanesOut => Strip.Lanes(-Way);

    /// Metres along the strip, so far before the junction.
    public float Before(float metres) => Way > 0 ? Strip.Length - metres : metres;

    /// The direction in which one arrives.
    public Vector2 Forward => Strip.At(Before(0), 0).Forward * Way;

    /// Where another arm leads, for whoever arrives on this one.
    public Turn TurnTo(Approach other)
    {
        if (other == this) return Turn.Back;
        Vector2 into = Forward, leaving = -other.Forward;
        float ahead = Vector2.Dot(into, leaving), right = into.Y * leaving.X - into.X * leaving.Y;
        return ahead > MathF.Abs(right) ? Turn.Straight : right > 0 ? Turn.Right : Turn.Left;
    }
}

public enum Turn { Straight, Right, Left, Back }
