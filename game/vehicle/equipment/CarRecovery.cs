using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Brings a car back that fell out of the world or into water.</summary>
public sealed class CarRecovery : Component
{
    const float Patience = 3;

    /// <summary>Nothing that can be driven on lies so low.</summary>
    public float epsY = -1;

    public bool isStartTimer;
    public float holdTimer;
    float tempY;
    Quaternion tempRotation;

    protected override void OnStarted()
    {
        if (Object.Root.Get<VHC_CarControllerV3>() is not null) (tempY, tempRotation) = (Object.Root.Position.Y, Object.Root.LocalRotation);
    }

    protected override void OnFrame()
    {
        isStartTimer = Object.LocalPosition.Y < epsY;
        holdTimer = isStartTimer ? holdTimer + Clock.Delta : 0;
        if (holdTimer < Patience || Object.Root.Get<VHC_CarControllerV3>() is not { } car) return;
        holdTimer = 0;
        var place = Back(Object.Root.Position);
        car.Rigid.Velocity = car.Rigid.AngularVelocity = Vector3.Zero;
        car.Rigid.Teleport(place.Position, place.Rotation);
    }

    /// <summary>The nearest road; where no map knows one, the height of the start.</summary>
    Pose Back(Vector3 fallen) => WorldMap.Instance?.NearestRoad(fallen) is { } road
        ? road with { Position = road.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight }
        : new(fallen with { Y = tempY }, tempRotation, Vector3.One);
}
