using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where and how a wheel touches the ground.</summary>
public struct WheelHit
{
    public Collider Collider;
    public Vector3 Point, Normal;

    /// <summary>Newtons that the wheel stands with.</summary>
    public float Force;

    /// <summary>-1 to 1: positive when the wheel turns faster than it rolls, -1 when it is locked.</summary>
    public float ForwardSlip;

    /// <summary>-1 to 1: the share of the speed that goes to the wheel's own right.</summary>
    public float SidewaysSlip;
}
