using System.Numerics;

namespace Quarv;

/// <summary>What one sees outside the borders of a world.</summary>
/// <param name="Hills">Metres to which the land rises; a plain has few.</param>
/// <param name="Sea">What lies under water there, as outlines that reach farther than one sees.</param>
public sealed record Beyond(float Hills = 260, params Vector2[][] Sea)
{
    public const float Farthest = 9000;

    /// <summary>How many houses of a city that goes on lie out there.</summary>
    public int Suburbs { get; init; }

    /// <summary>Metres to the nearest coast, below 0 on land.</summary>
    public float ToSea(Vector2 at)
    {
        float into = -Farthest;
        foreach (var sea in Sea)
        {
            float away = Lines.Nearest([.. sea, sea[0]], at).Away;
            into = MathF.Max(into, Lines.Encloses(sea, at) ? away : -away);
        }
        return into;
    }
}
