using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the camera ride along with the car as it was framed. It does not nod with it.</summary>
public sealed class PhotoModeCameraLock : Component
{
    const float Follow = 3, LeastHeight = 0.2f;

    Pose framed;
    Quaternion currentRotation;
    int direction;

    public bool isLock { get; private set; }

    VHC_Camera vhc_Camera => Object.Get<VHC_Camera>()!;

    public void FindDistance(bool state)
    {
        isLock = state;
        if (vhc_Camera.playerCar is not { } vhcCar) return;
        (direction, vhc_Camera.OrbitX, vhc_Camera.OrbitY) = (vhcCar.direction, 0, 0);
        var car = vhcCar.Object.DrawnPose;
        currentRotation = car.Rotation;
        framed = (car with { Scale = Vector3.One }).Inward(Object.WorldPose);
    }

    public void CloseLock() => isLock = false;

    protected override void OnLateFrame()
    {
        if (!isLock || vhc_Camera.playerCar is not { } vhcCar) return;
        var car = vhcCar.Object.DrawnPose;
        // Whoever drives back looks back, as with the camera that follows.
        float turned = (vhcCar.direction == direction ? 0 : 180) + vhc_Camera.OrbitX;
        var wanted = car.Rotation * Euler.ToRotation(new(vhc_Camera.OrbitY, turned, 0));
        currentRotation = Quaternion.Slerp(currentRotation, wanted, Math.Clamp(Follow * Clock.Delta, 0, 1));
        var seen = new Pose(car.Position, currentRotation, Vector3.One).Outward(framed);
        if (WorldMap.Instance is { } world)
            seen = seen with { Position = seen.Position with { Y = MathF.Max(seen.Position.Y, world.Height(seen.Position.X, seen.Position.Z) + LeastHeight) } };
        Object.WorldPose = seen;
        vhc_Camera.Orbit(inSeat: false);
    }
}
