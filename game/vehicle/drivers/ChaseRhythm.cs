using Quarv.Engine;

namespace Quarv;

/// <summary>How a hunt goes on: up to its prey, beside it for a while, back, and again. Who owns the chaser puts it beside the driver.</summary>
public abstract class ChaseRhythm : Component
{
    public bool nearState = true, isNearest = true, isNear = true, isFar = true;
    public float nearTimer, nearestTimer, farTimer;

    /// <summary>Metres to its prey from which the chaser matches its speed, and from which it counts as beside it.</summary>
    public float speedLimitDistance, speedDistance;
    public float speedLimitCurrentDistance;
}
