using Quarv.Engine;

namespace Quarv;

/// <summary>The races through the streets of a city.</summary>
public sealed class RacingSystem : SingletonBehaviour<RacingSystem>
{
    /// <summary>The player has entered for a race.</summary>
    public bool racer
    {
        get;
        set
        {
            field = value;
            if (value) ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true });
            else ThisPlayer.End(this);
        }
    }
}
