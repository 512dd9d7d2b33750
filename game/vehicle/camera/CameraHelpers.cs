using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The button of the driving panel that looks back while it is held.</summary>
public sealed class LookBackCameraTrigger : Component
{
    protected override void OnStarted()
    {
        if (ModeManager.Played != ModeManager.FreeRide) Object.Active = false;
    }

    public void OnPointerDown() => VHC_Camera.TriggerLookBack(true);
    public void OnPointerUp() => VHC_Camera.TriggerLookBack(false);
    protected override void OnDisabled() => VHC_Camera.TriggerLookBack(false);
}

/// <summary>Flies an object with an on-screen stick, over the world's axes or those of a camera. It speeds up and slows down softly.</summary>
public sealed class CameraMovement : Component
{
    const float Softness = 5, Walls = 0.4f, LeastHeight = 0.25f;

    public Func<Vector2> joystick = () => default;
    public SceneObject player { get => field.Live()!; set; } = null!;
    public SceneObject? cam { get => field.Live(); set; }
    public float speed = 5;
    public bool isType = true;

    Vector3 flies;

    protected override void OnDisabled() => flies = default;

    protected override void OnFrame()
    {
        var stick = joystick();
        (var forward, var right) = isType || cam is not { } view ? (Vector3.UnitZ, Vector3.UnitX) : (view.Forward, view.Right);
        flies = Vector3.Lerp(flies, (forward * stick.Y + right * stick.X) * speed, 1 - MathF.Exp(-Softness * Clock.Delta));
        if (flies.Length() < 0.01f || player is not { } flown) return;
        var (from, to) = (flown.Position, flown.Position + flies * Clock.Delta);
        if (Physics.Line(from, to + Vector3.Normalize(flies) * Walls, out _)) flies = default;
        else flown.Position = to with { Y = MathF.Max(to.Y, WorldMap.Instance is { } world ? world.Height(to.X, to.Z) + LeastHeight : to.Y) };
    }
}

/// <summary>Turns an object by dragging over a part of the screen.</summary>
public sealed class CameraRotation : Component
{
    const float Steepest = 88;

    public SceneObject rotateObject { get => field.Live()!; set; } = null!;
    public float speed = 1, xAngle, yAngle;

    /// <summary>Degrees that a drag over the whole screen turns.</summary>
    static readonly Vector2 perScreen = new(180, 90);

    public void OnDrag(Vector2 step, Vector2 screen)
    {
        xAngle += speed * step.X * perScreen.X / screen.X;
        yAngle = Math.Clamp(yAngle - speed * step.Y * perScreen.Y / screen.Y, -Steepest, Steepest);
        rotateObject.Rotation = Euler.ToRotation(new(yAngle, xAngle, 0));
    }

    /// <summary>Goes on from where the object looks now.</summary>
    public void UpdateRotInfo()
    {
        var angles = Euler.From(rotateObject.Rotation);
        (yAngle, xAngle) = (MathF.IEEERemainder(angles.X, 360), angles.Y);
    }
}

/// <summary>Hands the scene's main camera to the cars' manager, which may come a little later.</summary>
public sealed class CameraReferenceGiver : Component
{
    const int MostFrames = 10;

    protected override void OnEnabled() => Run(Give());

    static async Routine Give()
    {
        for (int i = 0; i < MostFrames && VHC_SceneManager.Instance is null; i++) await Wait.Drawn;
        VHC_SceneManager.Instance?.UpdateMainCamera();
    }
}
