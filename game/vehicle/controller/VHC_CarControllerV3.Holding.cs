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

    /// <summary>It stands on a mark until it is let go.</summary>
    public bool IsOnMark { get; private set; }

    /// <summary>How far its gas is pressed there, whoever drives it.</summary>
    public float Revs { get; set; }

    /// <summary>Puts the car onto a place of the ground and holds it there, also in a room, whatever its driver presses. A trailer stays behind.</summary>
    public void HoldAt(Pose mark)
    {
        if (cruiseControlEnabled) DisableCruiseController();
        if (this == ThisPlayer.Car) Scenes.Find<driftsystem>()?.DragRaceBurnOff();
        attachedTrailer?.DetachTrailer();
        StandAt(mark.Position + Vector3.UnitY * RootHeight, mark.Rotation);
        (IsOnMark, Rigid.Frozen) = (true, Axes.Move | Axes.Turn);
    }

    public void LetGo()
    {
        if (IsOnMark) (IsOnMark, Revs, Rigid.Frozen) = (false, 0, Axes.None);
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
