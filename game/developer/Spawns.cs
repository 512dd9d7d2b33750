using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>Shows one car of the catalogue after the other: Space brings the next, and takes it away again.</summary>
public sealed class Spawns : Component
{
    bool held;

    public int index { get; private set; } = -1;
    public SceneObject? Shown { get => field.Live(); private set; }

    protected override void OnFrame()
    {
        bool down = Hand.Holds(KeyboardKey.Space);
        if (down && !held) Step();
        held = down;
    }

    public void Step()
    {
        if (Shown is { } old)
        {
            old.Destroy();
            Shown = null;
            return;
        }
        index = (index + 1) % GameConfigs.Cars.Count;
        string car = GameConfigs.Cars[index];
        CConsole.Log($" index : {index}\n index name : {car}", CConsole.Green);
        Shown = Assets.Load<Template>(car)!.Create(null, place => place.LocalPosition = Object.Position + VHC_CarControllerV3.RootHeight * Vector3.UnitY);
        Shown.Get<RigidBody>()?.Kinematic = true;
        if (Shown.Get<VHC_CarControllerV3>() is { } drive) (drive.canControl, drive.highBeamHeadLightsOn) = (false, true);
        foreach (var plate in Shown.All<SceneObject>().Where(part => part.Name.Contains("plate", StringComparison.OrdinalIgnoreCase)).ToArray()) plate.Active = false;
    }
}

/// <summary>An eye that flies: the mouse turns it, W A S D move it.</summary>
public sealed class RotateMoveCamera1 : Component
{
    const float Steepest = 45, Sense = 0.12f, Speed = 6;

    float pitch;

    public float yaw { get; set; }

    /// <summary>It looks at what lies ahead of it.</summary>
    public void Turn(Vector2 mouse) =>
        (yaw, pitch) = (yaw + mouse.X * Sense, Math.Clamp(pitch + mouse.Y * Sense, -Steepest, Steepest));

    protected override void OnEnabled() => Hand.Looks = true;
    protected override void OnDisabled() => Hand.Looks = false;

    protected override void OnFrame()
    {
        Turn(Hand.Turned);
        Object.LocalRotation = Euler.ToRotation(new(pitch, yaw, 0));
        float Way(KeyboardKey on, KeyboardKey back) => Hand.Holds(on) ? 1 : Hand.Holds(back) ? -1 : 0;
        Object.Position += (Object.Forward * Way(KeyboardKey.W, KeyboardKey.S) + Object.Right * Way(KeyboardKey.D, KeyboardKey.A)) * Speed * Clock.RealDelta;
    }
}
