using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where a driver mission may stand: one stops there to take it.</summary>
public abstract record MissionPlace(Pose Start)
{
    /// <summary>Where somebody waits for the player.</summary>
    public virtual Pose? Person => null;

    /// <summary>What the mission leads to, in the order of its objects.</summary>
    public virtual IReadOnlyList<Pose> Targets => [];

    /// <summary>On the far side of a clearing, beside the way of a trailer, looking at whoever comes.</summary>
    protected static Pose Opposite(Pose start) =>
        start.Outward(new(new(-1.6f, 0, 5.8f), Euler.ToRotation(new(0, 165, 0)), Vector3.One));
}
