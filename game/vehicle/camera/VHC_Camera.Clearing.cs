using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps the eye out of things, and the car in sight.</summary>
public sealed partial class VHC_Camera
{
    const uint NotHiding = 1u << 16 | 1u << GameLayers.Trailers;

    /// <summary>Metres round the bodywork in which the eye climbs, and over the roof.</summary>
    const float HighestLift = 2, HighestPhoto = 3.5f, ToWheels = 0.3f, RiseRate = 8, Ball = 0.3f;

    /// <summary>It passes what it sees between itself and the car.</summary>
    const float PassRate = 18;

    /// <summary>Slower than this one parks, and looks down on whatever stands close behind.</summary>
    const float Parks = 20, ParkingLift = 1.2f;
    static readonly Vector3 Off = new(1.3f, 0.95f, 1.6f);

    float free = 1, lift;

    /// <summary>In front of whatever stands between the car and the eye: fast when it comes, softly when it goes.</summary>
    Vector3 Freed(Vector3 car, Vector3 eye)
    {
        // Low things, such as a parked car, are looked over.
        float wanted = OverLoad, highest = isPhotoModeFov ? HighestPhoto : HighestLift;
        // A photograph shows the wheels, too.
        var seen = isPhotoModeFov ? car - Vector3.UnitY * ToWheels : car;
        while (wanted <= highest && Hidden(seen, eye + Vector3.UnitY * wanted, out _)) wanted += 0.5f;
        if (wanted > highest) wanted = OverLoad;
        var behind = Vector3.Lerp(car, eye with { Y = car.Y }, 0.5f);
        if (wanted == 0 && MathF.Abs(_playerSpeed) < Parks && Hidden(eye, behind, out _) && !Hidden(car, eye + Vector3.UnitY * ParkingLift, out _))
            wanted = ParkingLift;
        lift += (wanted - lift) * Part(wanted > lift ? RiseRate : ReturnRate);
        eye.Y += lift;
        // It comes nearer above the car, under whatever roof there is.
        var over = car with { Y = MathF.Max(car.Y, eye.Y) };
        if (Hidden(car, over, out var roof)) over.Y = MathF.Max(car.Y, roof.Point.Y - Ball);
        eye.Y = MathF.Min(eye.Y, over.Y);
        float room = Swept(over, eye, out float far) ? Math.Clamp(far / Vector3.Distance(over, eye), 0.1f, 1) : 1;
        float open = wanted == OverLoad ? room : 1;
        free += (open - free) * Part(open > free ? ReturnRate : PassRate);
        if (room < free && IsIn(Vector3.Lerp(over, eye, free), car)) free = room;
        return OverHull(car, Vector3.Lerp(over, eye, free));
    }

    /// <summary>Within a thing, or behind the walls of a house, which are not there from inside.</summary>
    bool IsIn(Vector3 eye, Vector3 car) => Hidden(car, eye, out _)
        && (!Hidden(eye, car, out _) || Physics.InSphere(eye, Ball / 2, Layers.Visible & ~NotHiding, except: _playerRigid).Count > 0);

    /// <summary>Where it is too narrow behind the car, the eye climbs over boot and roof.</summary>
    Vector3 OverHull(Vector3 car, Vector3 eye)
    {
        var size = (_playerRigid?.InertiaBox ?? new(1.9f, 1, 4.4f)) / new Vector3(2, 1.26f, 1.84f) + Off;
        var inside = Vector3.Transform(eye - car, Quaternion.Conjugate(playerCar!.Object.DrawnPose.Rotation)) / size;
        float beside = inside.X * inside.X + inside.Z * inside.Z;
        if (beside >= 1 || inside.Y > 1) return eye;
        float over = size.Y * MathF.Sqrt(1 - beside * beside);
        var above = eye with { Y = MathF.Max(eye.Y, car.Y + over) };
        return Hidden(eye with { Y = car.Y + size.Y - Off.Y }, above, out var roof) ? above with { Y = roof.Point.Y - 0.2f } : above;
    }

    /// <summary>A line slips past corners, posts and leaves that then fill the picture; a ball keeps its distance from them.</summary>
    bool Swept(Vector3 car, Vector3 eye, out float far)
    {
        bool met = Physics.Sphere(car, Ball, eye - car, out var hit, Vector3.Distance(car, eye), Layers.Visible & ~NotHiding, _playerRigid);
        far = hit.Distance;
        return met;
    }

    /// <summary>Before the bumper may stand another car: then it looks over the own bonnet.</summary>
    void StepBack(VHC_CarControllerV3 car)
    {
        if (pivotC.Live() is not { } holder) return;
        var place = holder.LocalPosition = FrontPlace();
        var eye = holder.Position;
        var from = car.Object.DrawnPose.Position with { Y = eye.Y };
        if (Swept(from, eye, out float far)) holder.LocalPosition = place - Vector3.UnitZ * MathF.Max(0, Vector3.Distance(from, eye) - far);
    }

    public bool Occluding(Vector3 target) => Hidden(target, Object.Position, out _);

    bool Hidden(Vector3 from, Vector3 to, out Hit hit) => Physics.Line(from, to, out hit, Layers.Visible & ~NotHiding, except: _playerRigid);
}

