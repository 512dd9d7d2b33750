using System.Numerics;

namespace Quarv;

/// <summary>One arm of a junction, as seen by whoever arrives on it.</summary>
/// <param name="Way">1 where the strip ends in the junction, -1 where it begins there.</param>
public sealed record Approach(Node Node, Strip Strip, int Way)
{
    /// <summary>Metres from the junction at which cars halt, before the crossing for people.</summary>
    public const float StopLine = 5;

    public int LanesIn => Strip.Lanes(Way);
    public int LanesOut => Strip.Lanes(-Way);

    public bool IsCrossed => Way > 0 ? Strip.CrossingAtEnd : Strip.CrossingAtStart;

    /// <summary>Metres along the strip, so far before the junction.</summary>
    public float Before(float metres) => Way > 0 ? Strip.Length - metres : metres;

    /// <summary>The direction in which one arrives.</summary>
    public Vector2 Forward => Strip.At(Before(0), 0).Forward * Way;

    /// <summary>Where another arm leads, for whoever arrives on this one.</summary>
    public Turn TurnTo(Approach other)
    {
        if (other == this) return Turn.Back;
        Vector2 into = Forward, leaving = -other.Forward;
        float ahead = Vector2.Dot(into, leaving), right = into.Y * leaving.X - into.X * leaving.Y;
        return ahead > MathF.Abs(right) ? Turn.Straight : right > 0 ? Turn.Right : Turn.Left;
    }
}

public enum Turn { Straight, Right, Left, Back }
