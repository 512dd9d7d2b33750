using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The button of the driving panel that looks back while it is held.</summary>
public sealed class LookBackCameraTrigger : Component
{
    protected override void OnStarted()
    {
        if (Prefstore.GetString("currentMode") != "onlineGameplay") Object.Active = false;
    }

    public void OnPointerDown() => VHC_Camera.TriggerLookBack(true);
    public void OnPointerUp() => VHC_Camera.TriggerLookBack(false);
    protected override void OnDisabled() => VHC_Camera.TriggerLookBack(false);
}

/// <summary>Moves an object with an on-screen stick, over the world's axes or those of a camera.</summary>
public sealed class CameraMovement : Component
{
    public Func<Vector2> joystick = () => default;
    public SceneObject player = null!;
    public SceneObject? cam { get => field.Live(); set; }
    public float speed = 5;
    public bool isType = true;

    protected override void OnStep()
    {
        var stick = joystick();
        if (stick == Vector2.Zero) return;
        (var forward, var right) = isType || cam is not { } view ? (Vector3.UnitZ, Vector3.UnitX) : (view.Forward, view.Right);
        player.Position += (forward * stick.Y + right * stick.X) * (speed * Clock.Step);
    }
}

/// <summary>Turns an object by dragging over a part of the screen.</summary>
public sealed class CameraRotation : Component
{
    public SceneObject rotateObject = null!;
    public float speed = 1, xAngle, yAngle;

    /// <summary>Degrees that a drag over the whole screen turns.</summary>
    static readonly Vector2 perScreen = new(180, 90);

    public void OnDrag(Vector2 step, Vector2 screen)
    {
        xAngle += speed * step.X * perScreen.X / screen.X;
        yAngle -= speed * step.Y * perScreen.Y / screen.Y;
        rotateObject.Rotation = Euler.ToRotation(new(yAngle, xAngle, 0));
    }

    protected override void OnStarted() => (yAngle, xAngle) = (Euler.From(rotateObject.Rotation).X, Euler.From(rotateObject.Rotation).Y);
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
