using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A named way of looking at a walker.</summary>
/// <param name="defaultDistance">How far behind him; before him if negative.</param>
/// <param name="height">Of the eye when it looks straight ahead, in metres over his feet when he is 1.8 m tall.</param>
/// <param name="aside">Metres to his right.</param>
public sealed class ThirdPersonCameraState(string name, float defaultDistance, float height, float aside = 0, float fov = 55)
{
    public string Name => name;
    public float defaultDistance { get; set; } = defaultDistance;
    public float height { get; set; } = height;
    public float Aside => aside;
    public float Fov => fov;

    /// <summary>Seen through his own eyes.</summary>
    public bool IsOwnEyes => name.StartsWith("FPS", StringComparison.Ordinal);
}

/// <summary>Follows whoever walks: softly, never through a wall, and turned by the mouse.</summary>
public sealed class ThirdPersonCamera : Component
{
    public const string Default = "Default", FPS = "FPS", Crouch = "Crouch", FPSCrouch = "FPSCrouch", Strafing = "Strafing", Selfie = "Selfie";

    const float Ball = 0.18f, Softness = 9, Opens = 3.5f, Blends = 5, ComesRound = 1.1f, Patience = 1.6f, OverWater = 0.35f, Usual = 1.8f,
        LooksDown = 12, LooksDownIndoors = 7, Under = 0.3f, Cramped = 0.9f, ChangesSide = 4, OverHead = 0.6f, Eases = 8, TooNear = 0.6f,
        Lifts = 7, LooksOver = 8, Steepest = 80;

    /// <summary>Every name that the walking view can be changed to.</summary>
    public readonly ThirdPersonCameraState[] cameraListData =
    [
        new(Default, 0.9f, 1.85f, 0.8f), new(FPS, 0, 1.68f, fov: 66), new(Crouch, 0.85f, 1.35f, 0.7f), new(FPSCrouch, 0, 1.1f, fov: 66),
        new(Strafing, 0.8f, 1.75f, 0.75f), new(Selfie, -0.95f, 1.8f, fov: 50),
    ];

    public required Camera cam { get; init; }
    public ThirdPersonController? target { get => field.Live(); set; }
    public ThirdPersonCameraState currentState { get; private set; }

    /// <summary>The eye stands one and a half more than this times the distance away.</summary>
    public float forward = 2;

    /// <summary>Of the shown state, in its own measure.</summary>
    public float distance = 0.95f;

    /// <summary>Degrees clockwise, and downwards.</summary>
    public float Yaw { get; set; }
    public float Pitch { get; set; } = LooksDown;

    /// <summary>To which it comes back; in a room a level eye keeps walls and lamps upright.</summary>
    float LevelPitch => target is { IsIndoors: true } ? LooksDownIndoors : LooksDown;

    /// <summary>Somebody else zooms.</summary>
    public bool isPhotoModeFov { get; set; }

    /// <summary>False lets it snap.</summary>
    public bool IsSmooth { get; set; } = true;

    const float Arrives = 0.9f, Lets = 3;
    Pose cameFrom;
    float arriving;

    /// <summary>Swings over from another eye instead of jumping.</summary>
    public void Come(Pose from) => (Object.WorldPose, cameFrom, arriving) = (from, from, Arrives);

    Vector3? watched;
    Vector3 off;

    /// <summary>Stays at a place beside a car while he is led to its seat or from there: over the seat it would see nothing but the roof.</summary>
    public void Watch(Vector3 place) => watched = place;

    readonly List<Visible> hidden = [];
    float shownDistance, shownHeight, shownAside, shownFov, free = 1, height, shoulder = 1, lift;
    double turned;

    /// <summary>Degrees a second by which it swings round by itself.</summary>
    float swings;

    public ThirdPersonCamera() => currentState = cameraListData[0];

    public void ChangeState(string name, bool smooth)
    {
        if (currentState.Name == name || Array.Find(cameraListData, state => state.Name == name) is not { } next) return;
        if (currentState.IsOwnEyes != next.IsOwnEyes && currentState.IsOwnEyes) Pitch = LevelPitch;
        (currentState, distance) = (next, next.defaultDistance);
        if (!smooth) Snap();
    }

    /// <summary>Stands behind him at once.</summary>
    public void Behind(float heading)
    {
        (Yaw, Pitch, swings) = (heading, LevelPitch, 0);
        height = target?.Feet.Y ?? 0;
        Snap();
        // Its first own frame comes after the picture of this one.
        Look();
    }

    void Snap() => (shownDistance, shownHeight, shownAside, shownFov, free) = (Away, currentState.height, currentState.Aside, currentState.Fov, 1);

    float Away => currentState.Name == Selfie || currentState.IsOwnEyes ? distance : distance * (1.5f + forward);

    /// <summary>By hand, in degrees.</summary>
    public void Turn(Vector2 step)
    {
        if (step == default) return;
        (turned, swings) = (Clock.RealTime, 0);
        Yaw = MathF.IEEERemainder(Yaw + step.X, 360);
        Pitch = Math.Clamp(Pitch + step.Y, currentState.IsOwnEyes ? -75 : -35, currentState.IsOwnEyes ? 70 : 65);
    }

    protected override void OnLateFrame() => Look();

    void Look()
    {
        if (target is not { } walker) return;
        ComeRound(walker);
        float part = IsSmooth ? 1 - MathF.Exp(-Blends * Clock.RealDelta) : 1;
        shownDistance += (Away - shownDistance) * part;
        shownHeight += (currentState.height - shownHeight) * part;
        // In a room he stands near the eye: one looks past him, and wider.
        bool roomy = walker.IsIndoors && !currentState.IsOwnEyes && currentState.Name != Selfie;
        shownAside += (currentState.Aside * (roomy ? 1.3f : 1) - shownAside) * part;
        shownFov += (currentState.Fov + (roomy ? 6 : 0) + (walker.isSprinting ? 5 * Math.Clamp(walker.horizontalSpeed / ThirdPersonController.Sprints, 0, 1)
            : 0) - shownFov) * part;

        if (!walker.customAction) watched = null;
        off = watched is { } place ? place - walker.Feet : off * MathF.Exp(-Lets * Clock.RealDelta);
        var feet = walker.Feet + off;
        // Kerbs and stairs are felt by the feet, not by the eye.
        height = MathF.Abs(feet.Y - height) > 1.5f ? feet.Y : height + (feet.Y - height) * (1 - MathF.Exp(-Softness * Clock.RealDelta));
        bool own = currentState.IsOwnEyes && shownDistance < 0.3f;
        float size = walker.Height / Usual;
        var look = Euler.ToRotation(new(Pitch, Yaw, 0));
        var pivot = new Vector3(feet.X, height, feet.Z) + Vector3.UnitY * ((shownHeight - (own ? 0 : Under)) * size);
        lift += (OverQuay(walker, feet) - lift) * (1 - MathF.Exp(-Lifts * Clock.RealDelta));
        pivot.Y += lift;
        if (own) pivot += Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(0, Yaw, 0))) * 0.11f;
        shoulder += (Shoulder(pivot, look, walker.Rigid) - shoulder) * (1 - MathF.Exp(-ChangesSide * Clock.RealDelta));
        var eye = Freed(pivot, Vector3.Transform(new(shownAside * shoulder, 0, -shownDistance), look), walker.Rigid);
        eye.Y = MathF.Max(eye.Y, WorldMap.Instance is null ? float.MinValue : CarRecovery.Sea + OverWater);
        var seen = currentState.Name == Selfie ? look * Euler.ToRotation(new(0, 180, 0))
            : Euler.ToRotation(new(MathF.Min(Pitch + lift * LooksOver, Steepest), Yaw, 0));
        arriving = MathF.Max(0, arriving - Clock.RealDelta);
        float there = 1 - arriving / Arrives, soft = there * there * (3 - 2 * there);
        Object.WorldPose = arriving == 0 ? new(eye, seen, Vector3.One)
            : new(Vector3.Lerp(cameFrom.Position, eye, soft), Quaternion.Slerp(cameFrom.Rotation, seen, soft), Vector3.One);
        (cam.Fov, cam.Near) = (isPhotoModeFov ? cam.Fov : shownFov, own ? 0.06f : 0.12f);
        cam.SeesPast = !own && currentState.Name != Selfie;
        float away = Vector3.Distance(eye, pivot);
        ShowHead(walker, !own && away > 0.3f);
        ShowFigure(walker, own || away > (hidden.Count > 0 ? TooNear + 0.1f : TooNear));
    }

    /// <summary>Whoever swims towards the eye, or climbs out below it, is seen from the quay, not from inside its wall.</summary>
    float OverQuay(ThirdPersonController walker, Vector3 feet)
    {
        const float margin = 0.5f, low = 0.7f;
        if (!(walker.IsSwimming || walker.isLadder) || currentState.Name == Selfie || WorldMap.Instance is not { } map) return 0;
        var back = Vector3.Transform(-Vector3.UnitZ, Euler.ToRotation(new(0, Yaw, 0))) * (shownDistance + margin);
        Vector2 eye = new(feet.X + back.X, feet.Z + back.Z);
        return map.Layout.IsWater(eye) || map.OnGround(eye).Y is var ground && ground < CarRecovery.Sea + low ? 0 : MathF.Max(0, ground - height);
    }

    /// <summary>A back that fills the picture hides what he looks at.</summary>
    void ShowFigure(ThirdPersonController walker, bool seen)
    {
        if (seen == (hidden.Count == 0)) return;
        if (!seen) hidden.AddRange(walker.Object.All<Visible>().Where(part => part.Enabled));
        foreach (var part in hidden.Live()) part.Enabled = seen;
        if (seen) hidden.Clear();
    }

    protected override void OnDisabled()
    {
        foreach (var part in hidden.Live()) part.Enabled = true;
        hidden.Clear();
    }

    /// <summary>Nobody sees his own from inside.</summary>
    static void ShowHead(ThirdPersonController walker, bool seen)
    {
        if (walker.Object.Get<CharacterSerializer>()?.characterHead is { } head && head.Active != seen) head.Active = seen;
    }

    /// <summary>For those who steer by keys alone it swings round behind him.</summary>
    void ComeRound(ThirdPersonController walker)
    {
        bool comes = !currentState.IsOwnEyes && Clock.RealTime - turned >= Patience && walker.horizontalSpeed >= 0.8f && !walker.isStrafing;
        float off = comes ? MathF.IEEERemainder(walker.Facing - Yaw, 360) : 0;
        // Whoever walks towards the eye wants to see himself.
        float share = 1 - Math.Clamp((MathF.Abs(off) - 80) / 60, 0, 1);
        swings = currentState.IsOwnEyes ? 0 : swings + (ComesRound * off * share - swings) * (1 - MathF.Exp(-Eases * Clock.RealDelta));
        Yaw += swings * Clock.RealDelta;
        if (comes) Pitch += (LevelPitch - Pitch) * (1 - MathF.Exp(-0.6f * Clock.RealDelta));
    }

    /// <summary>The right one, or the left one while a wall is too near on the right; 1 and -1, and 0 between two walls.</summary>
    float Shoulder(Vector3 pivot, Quaternion look, RigidBody own)
    {
        if (currentState.IsOwnEyes || shownAside < 0.1f) return 1;
        var right = Vector3.Transform(Vector3.UnitX, look);
        bool Narrow(int side) => Physics.Sphere(pivot, Ball, right * side, out _, shownAside, Layers.Visible, own);
        return !Narrow(1) ? 1 : !Narrow(-1) ? -1 : 0;
    }

    /// <summary>As far out as there is room: at once when a wall comes, softly when it goes.</summary>
    Vector3 Freed(Vector3 pivot, Vector3 way, RigidBody own)
    {
        float length = way.Length();
        if (length < 0.05f) return pivot + way;
        float open = Physics.Sphere(pivot, Ball, way, out var hit, length, Layers.Visible, own) ? MathF.Max(0, hit.Distance) / length : 1;
        free = open < free ? open : free + (open - free) * (1 - MathF.Exp(-Opens * Clock.RealDelta));
        // With his back to a wall one looks over his head, not out of his jacket.
        float near = MathF.Max(0, 1 - free * length / Cramped);
        if (currentState.IsOwnEyes || near == 0) return pivot + way * free;
        var up = Vector3.UnitY * (OverHead * MathF.Min(1, 2 * near));
        return pivot + way * free + up * (Physics.Sphere(pivot, Ball, up, out var roof, up.Length(), Layers.Visible, own) ? roof.Distance / up.Length() : 1);
    }
}
