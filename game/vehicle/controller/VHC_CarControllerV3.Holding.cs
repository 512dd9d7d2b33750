using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    const float LaneSteering = 1.5f;

    RoadAgent? lane { get => field.Live(); set; }

    /// <summary>Brakes to a stand in its lane and stays there, whoever drives it.</summary>
    public bool Held
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (cruiseControlEnabled) DisableCruiseController();
            if (value) lane = Object.AddChild("Lane").Add(new RoadAgent());
            else lane?.Object.Destroy();
            (gasInput, brakeInput, steerInput) = (0, value ? 1 : 0, 0);
        }
    }

    void KeepStill()
    {
        (gasInput, brakeInput, handbrakeInput, boostInput, steerInput) = (0, 1, 0, 1, 0);
        if (lane is not { } way || speed < 1) return;
        way.Object.LocalPosition = new(0, 0, FrontLeftWheelCollider.Object.LocalPosition.Z);
        float side = Vector3.Dot(way.DesiredVelocity, Object.Right);
        if (WayFinder.Current is not null && way.IsOnRoad) steerInput = Math.Clamp(LaneSteering * side, -1, 1) * direction;
    }
}
