using Quarv.Engine;

namespace Quarv;

/// <summary>Where a driver mission may stand: one stops there to take it.</summary>
public abstract record MissionPlace(Pose Start)
{
    /// <summary>Where somebody waits for the player.</summary>
    public virtual Pose? Person => null;

    /// <summary>What the mission leads to, in the order of its objects.</summary>
    public virtual IReadOnlyList<Pose> Targets => [];
}
