using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Circles the player's car and keeps it in sight: for a win, and for whatever shows the car off.</summary>
public sealed class SmoothCamera : Component
{
    const float Above = 2, TurnsPerSecond = 30, Hurries = 5, OffWall = 0.5f, OffGround = 0.35f;

    /// <summary>Metres from a wall in which awnings hang, those from the car in which nobody sees all of it, and how high one looks from below an awning.</summary>
    const float Awning = 1.9f, Nearest = 3, BelowAwning = 0.9f;

    /// <summary>Metres between the axles of a usual car; longer ones are looked at from farther away.</summary>
    const float UsualWheelbase = 2.7f;

    /// <summary>The same for each so many metres of a car with its trailer.</summary>
    const float WithTrailer = 6;

    /// <summary>Walls and ground; what moves may pass before it.</summary>
    static readonly uint CamOcclusion = Layers.Mask(["Binalar", "Road"]);

    /// <summary>How far it stands off, within its limits.</summary>
    public float DistanceAway;

    float minDistance = 2, maxDistance = 5, DistanceUp = -2, size = 1;

    /// <summary>Its share of the way to where it should be, in a second.</summary>
    public float smooth = 4;

    /// <summary>Degrees round the car, of the view's slope, and of its tilt.</summary>
    public float rotateAround = 70, cameraHeight = 68, cameraPan;

    /// <summary>Metres under the car that it looks at, so that panels below don't cover it.</summary>
    public float Below { get; init; }

    /// <summary>Circles by itself.</summary>
    public bool RotateAround;

    /// <summary>Lower, closer, and behind the car.</summary>
    public bool ChaseView { get; init; }

    public VHC_CarControllerV3? target { get => field.Live(); private set; }

    /// <summary>The one that shows a car now.</summary>
    public static SmoothCamera? Shown { get => field.Live(); private set; }

    protected override void OnDisabled()
    {
        if (Shown == this) Shown = null;
    }

    protected override void OnEnabled()
    {
        Shown = this;
        target = ThisPlayer.Car;
        if (ChaseView) (DistanceUp, rotateAround, minDistance, maxDistance) = (-2.25f, 170, 1.8f, 3.5f);
        if (target is not { } car) return;
        rotateAround += Euler.From(car.Object.Rotation).Y;
        var wheels = car.allWheelColliders.Select(wheel => car.Object.WorldPose.Inward(wheel.Object.WorldPose).Position.Z).ToList();
        size = wheels.Count == 0 ? 1 : MathF.Max(1, (wheels.Max() - wheels.Min()) / UsualWheelbase);
        if (car.attachedTrailer?.Body is { } trailer) size = MathF.Max(size, (Vector3.Distance(car.Object.Position, trailer.Pose.Position) + car.Half.Z + trailer.Half.Z) / WithTrailer);
        // It sets off from where one has looked until now.
        if (VHC_SceneManager.Instance?.mainCamera is { } before) Object.WorldPose = before.Object.DrawnPose;
    }

    protected override void OnLateFrame()
    {
        if (target is not { } car) return;
        var stands = VHC_Camera.MiddleOf(car);
        Vector3 from = stands + Vector3.UnitY * Above,
            away = Vector3.Transform(Vector3.One, Euler.ToRotation(new(cameraHeight, rotateAround, cameraPan))) * DistanceAway * size;
        var place = from + Vector3.UnitY * DistanceUp - away;
        bool isBelowAwning = StayClear(ref place, stands, car.Rigid);
        // Parked cars are looked over, until nose, tail and the ground before the car can be seen.
        Vector3 half = car.Object.Forward * (0.6f * UsualWheelbase * size), ground = Vector3.Normalize((place - stands) with { Y = 0 }) * 2.6f * size;
        bool Covered() => new[] { default, half, -half, ground }.Any(part => Physics.Line(stands + part, place, out _, except: car.Rigid));
        float low = place.Y;
        for (int i = 0; i < 8 && !isBelowAwning && Covered(); i++) place.Y += 0.4f;
        // Nobody looks over a palm, but past it.
        bool isHidden = Covered();
        if (isHidden) place.Y = low;
        place = Vector3.Lerp(Object.Position, OverGround(place), 1 - MathF.Exp(-smooth * Clock.RealDelta));
        place = OverGround(place);
        Object.WorldPose = new(place, Euler.Along(stands - Vector3.UnitY * Below - place), Vector3.One);
        Object.Get<Camera>()?.Clear = VHC_Camera.BodyOf(car);

        if (RotateAround) rotateAround += (isHidden ? Hurries : 1) * TurnsPerSecond * Clock.RealDelta;
        rotateAround = MathUtils.ModePositive(rotateAround, 360);
        DistanceAway = Math.Clamp(DistanceAway, minDistance, maxDistance);
    }

    /// <summary>Out of walls, and of the awnings before them, which can't be felt. Tells whether one looks from below them: the pavement is narrow.</summary>
    static bool StayClear(ref Vector3 place, Vector3 stands, RigidBody? car)
    {
        var way = (place - stands) with { Y = 0 };
        float far = way.Length();
        way /= far;
        var from = stands + Vector3.UnitY * Above;
        if (!Physics.Line(from, from + way * (far + 3 * Awning), out var wall, CamOcclusion, except: car)) return false;
        // On the way to the wall, which may be slanting, until an awning may begin.
        float room = ((wall.Point - stands) with { Y = 0 }).Length(), towards = MathF.Max(-Vector3.Dot(way, wall.Normal), 0.05f), clear = room - Awning / towards;
        bool isBelow = far > clear && clear < Nearest;
        far = MathF.Min(far, isBelow ? MathF.Min(Nearest, room - OffWall / towards) : clear);
        place = stands + way * far + Vector3.UnitY * (isBelow ? MathF.Min(place.Y - stands.Y, BelowAwning) : place.Y - stands.Y);
        return isBelow;
    }

    /// <summary>On a slope the ground beside the car may lie higher than the car.</summary>
    static Vector3 OverGround(Vector3 place) =>
        Physics.Ray(place + Vector3.UnitY * Above, -Vector3.UnitY, out var ground, Above + OffGround, Layers.Mask(["Road"]))
            ? place with { Y = ground.Point.Y + OffGround } : place;
}

/// <summary>Switches the car's own camera off when another has taken over.</summary>
public sealed class DelayedRacingCam : Component
{
    const float Delay = 0.5f;

    public SceneObject? VHCamera { get => field.Live(); init; }

    public void DelayedCamOff() => AfterReal(Delay, () => VHCamera?.Active = false);

    protected override void OnDestroyed() => VHCamera?.Active = true;
}
