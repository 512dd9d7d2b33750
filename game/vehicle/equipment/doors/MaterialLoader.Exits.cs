using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where the driver can step out.</summary>
public sealed partial class MaterialLoader
{
    const float DoorGroundRay = 1;

    /// <summary>Below this speed in km/h he may.</summary>
    public float characterMaxSpeedControl = 80;

    /// <summary>Metres beside the car that must be free; one more before and behind it.</summary>
    public float distanceRay = 3;
    public float groundRayDistance = 1.5f;
    public Vector3 groundRayFlag, groundDistanceFlag, ambulanceOfset;

    static readonly Vector3 _ambulanceDistance = new(0, -0.66f, 0);
    static readonly uint layer = Layers.AllBut("TransparentFX");

    bool HasNoDoor => ambulanceDoorObject is null || aracIsmi is "918" or "miata";

    protected override void OnLateFrame()
    {
        if (DriverMovementSystem.instance is { } feet && car is { externalController: false } && Rooms.Owns(Object))
            feet.MyCarGroundSpeedControl(MayStepOut());
    }

    /// <summary>On the ground and slow enough.</summary>
    public bool MayStepOut()
    {
        var from = Object.Position + (HasNoDoor ? groundDistanceFlag : _ambulanceDistance + groundRayFlag);
        return Physics.Ray(from, -Object.Up, out _, HasNoDoor ? groundRayDistance : DoorGroundRay, layer, except: car?.Rigid) && car is { } own
            && own.speed < characterMaxSpeedControl;
    }

    bool IsFree(Vector3 from, Vector3 way, float length) => !Physics.Ray(from, way, out _, length, layer, except: car?.Rigid);

    /// <summary>Whether he can get out on some side.</summary>
    public bool RayControl()
    {
        var place = Object.Position;
        return IsFree(place, -Object.Right, distanceRay) || IsFree(place, Object.Right, distanceRay)
            || IsFree(place + groundRayFlag, -Object.Forward, distanceRay + 1) || IsFree(place, Object.Forward, distanceRay + 1);
    }

    /// <summary>On the ground beside the car where there is room, first on the driver's side; zero when there is none.</summary>
    public Vector3 CharacterExitPosition()
    {
        if (!RayControl()) return default;
        var place = Object.Position + ambulanceOfset;
        foreach ((var from, var way, float length) in (ReadOnlySpan<(Vector3, Vector3, float)>)
            [(place, -Object.Right, distanceRay), (place, Object.Right, distanceRay), (place, Object.Forward, distanceRay + 1),
                (Object.Position, -Object.Forward, distanceRay + 1)])
            if (IsFree(from, way, length) && GroundAt(place + way * length) is { } ground) return ground;
        return default;
    }

    /// <summary>Nobody steps off a quay, or into a wall that is lower than the car.</summary>
    public Vector3? GroundAt(Vector3 place)
    {
        const float deepest = 1.4f, room = 0.3f;
        if (!Physics.Ray(place + Vector3.UnitY * 0.4f, -Vector3.UnitY, out var hit, VHC_CarControllerV3.RootHeight + 0.4f + deepest, layer, except: car?.Rigid))
            return null;
        return Physics.InSphere(hit.Point + Vector3.UnitY * (ThirdPersonController.Step + room), room, except: car?.Rigid).Count == 0 ? hit.Point : null;
    }
}
