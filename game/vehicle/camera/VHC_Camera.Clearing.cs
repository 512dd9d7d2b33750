using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps the eye out of things, and the car in sight.</summary>
public sealed partial class VHC_Camera
{
    const uint NotHiding = 1u << 16 | 1u << GameLayers.Trailers;

    /// <summary>Degrees by which the eye climbs round the car to look over things, in which steps, and from where on it also comes nearer while it does.</summary>
    const float MostRise = 48, MostPhotoRise = 30, Climb = 6, Long = 20, RiseRate = 7;

    /// <summary>The same where no climb helps: from there it sees the car and still the way ahead.</summary>
    const float AtWall = 24;

    const float ToWheels = 0.3f, Ball = 0.3f;

    /// <summary>Metres over the car from which on it looks down on it where nothing else helps: below them hangs a roof.</summary>
    const float Headroom = 4;

    /// <summary>It passes what it sees between itself and the car.</summary>
    const float PassRate = 18;

    /// <summary>Slower than this one parks, and looks down on whatever stands close behind.</summary>
    const float Parks = 20, ParkingRise = 9;
    static readonly Vector3 Off = new(1.3f, 0.95f, 1.6f);

    float free = 1, rise;

    /// <summary>Metres over the road that the last roof left free, and from 0 to 1 how far it has come down to pass below that.</summary>
    float headroom, ducked;

    /// <summary>Over whatever stands between the car and the eye, as far off as before. Only where that can't be it comes nearer: fast, and softly back.</summary>
    Vector3 Freed(Vector3 car, Vector3 eye)
    {
        // A photograph shows the wheels, too.
        var seen = isPhotoModeFov ? car - Vector3.UnitY * ToWheels : car;
        float wall = Wall(seen, eye);
        float? climb = wall < float.MaxValue ? null : Climbs(car, seen, eye);
        bool closed = climb is null;
        float wanted = climb ?? (Hidden(car, car + Vector3.UnitY * Headroom, out _) ? 0 : float.Lerp(AtWall, AsideRise, beside));
        rise += (wanted - rise) * Part(wanted > rise ? RiseRate : ReturnRate);
        eye = Raised(car, eye, rise);
        // It comes nearer above the car, under whatever roof there is.
        var over = car with { Y = MathF.Max(car.Y, eye.Y) };
        if (Hidden(car, over, out var roof)) over.Y = MathF.Max(car.Y, roof.Point.Y - Ball);
        eye.Y = MathF.Min(eye.Y, over.Y);
        float room = Swept(over, eye, out float far) ? Math.Clamp(far / Vector3.Distance(over, eye), 0.1f, 1) : 1;
        room = MathF.Min(room, MathF.Max(wall / new Vector2(eye.X - over.X, eye.Z - over.Z).Length(), 0.1f));
        // High enough to pass over a wall it would look at the back of that.
        while (closed && room > 0.1f && Hidden(car, Vector3.Lerp(over, eye, room), out _)) room = MathF.Max(room - 0.1f, 0.1f);
        float open = closed || wanted is 0 or > Long ? room : 1;
        free += (open - free) * Part(open > free ? ReturnRate : PassRate);
        if (room < free && IsIn(Vector3.Lerp(over, eye, free), car)) free = room;
        return Beside(car, OverHull(car, Vector3.Lerp(over, eye, free)), closed);
    }

    /// <summary>The fewest degrees from which it sees the car over what stands there; none where no climb helps.</summary>
    float? Climbs(Vector3 car, Vector3 seen, Vector3 eye)
    {
        // A low wall at the bumper would leave only its roof.
        var end = EndOf(car, eye);
        float by = 0, most = isPhotoModeFov ? MostPhotoRise : MostRise;
        while (Raised(car, eye, by) is var raised && (Hidden(seen, raised, out _) || Hidden(end, raised, out _)))
            if ((by += Climb) > most) return null;
        return by == 0 && MathF.Abs(_playerSpeed) < Parks && Hidden(eye, Vector3.Lerp(car, eye with { Y = car.Y }, 0.5f), out _)
            && !Hidden(car, Raised(car, eye, ParkingRise), out _) ? ParkingRise : by;
    }

    /// <summary>How much room there is before a house or the like, if one stands between. What cars run into ends low: over it one would look into its upper floor.</summary>
    float Wall(Vector3 car, Vector3 eye)
    {
        const float tall = 2.2f;
        return Hidden(car, eye, out var hit) && hit.Collider.Body is null && hit.Collider.Bounds.High.Y > car.Y + tall
            ? MathF.Max(new Vector2(hit.Point.X - car.X, hit.Point.Z - car.Z).Length() - Ball, 0) : float.MaxValue;
    }

    /// <summary>Below the roof, towards the end that looks at the eye.</summary>
    Vector3 EndOf(Vector3 car, Vector3 eye)
    {
        var way = Vector3.Normalize((eye - car) with { Y = 0 } + new Vector3(0, 1e-4f, 0));
        var pose = playerCar!.Object.DrawnPose;
        return car + 0.35f * Vector3.UnitY + 0.6f * way * (MathF.Abs(Vector3.Dot(way, pose.Forward)) * playerCar.Half.Z + MathF.Abs(Vector3.Dot(way, Vector3.Transform(Vector3.UnitX, pose.Rotation))) * playerCar.Half.X);
    }

    /// <summary>By so many degrees round the car.</summary>
    static Vector3 Raised(Vector3 car, Vector3 eye, float by)
    {
        const float steepest = 1.4f;
        var arm = eye - car;
        float level = new Vector2(arm.X, arm.Z).Length();
        if (by == 0 || level < 0.01f) return eye;
        var (high, away) = MathF.SinCos(MathF.Min(MathF.Atan2(arm.Y, level) + by * MathF.PI / 180, steepest));
        return car + arm.Length() * new Vector3(arm.X / level * away, high, arm.Z / level * away);
    }

    /// <summary>Within a thing, or behind the walls of a house, which are not there from inside.</summary>
    bool IsIn(Vector3 eye, Vector3 car) => Physics.InSphere(eye, Ball / 2, Layers.Visible & ~NotHiding, except: _playerRigid).Count > 0
        || Hidden(car, eye, out _) && !Hidden(eye, car, out _);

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

    /// <summary>It comes down before a road, a railway or the land lies over the car, and stays so until it is out itself.</summary>
    /// <param name="back">From the car to the eye.</param>
    void Duck(Vector3 car, Vector3 back)
    {
        // Farther ahead a road that climbs would lie over itself. Whoever turns the view up looks from above until he is below something.
        const float steepest = 0.2f, step = 5;
        float? least = null;
        float far = new Vector2(back.X, back.Z).Length(), ahead = back.Y > steepest * far ? 0 : 30;
        back.Y = 0;
        for (float away = 1.25f * far; WorldMap.Instance is { } map && away >= -ahead; away -= step)
            if (CoveredRoad.Room(map.Layout, car + away / far * back) is { } here) least = MathF.Min(least ?? here, here);
        // Up a ramp the next ceiling is the one that counts, all at once.
        if (least is { } room) headroom += (room - headroom) * (ducked > 0.01f ? Part(ReturnRate) : 1);
        ducked += ((least is null ? 0 : 1) - ducked) * Part(ReturnRate);
    }

    /// <summary>Metres over the car. From higher up one would see what lies over the road, and not the car below.</summary>
    /// <param name="uphill">Metres that the eye is higher by the way to it alone: down into a tunnel it would meet the wall over its mouth.</param>
    float Ducked(float high, float uphill = 0) =>
        float.Lerp(high, MathF.Min(high, headroom - VHC_CarControllerV3.RootHeight - MathF.Max(uphill, 0)), ducked);
}
