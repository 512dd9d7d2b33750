using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum CameraAutoRotationType { Dinamicaly, Left, Right }

/// <summary>Circles a thing by itself and softly, and by hand when somebody drags.</summary>
public sealed class kq_CameraOrbit : Component
{
    readonly Camera eye = new();
    float x, y, horizontal, vertical, distance, speed, lastHorizontal;

    public SceneObject? Target { get => field.Live(); set; }

    /// <summary>Metres over the target.</summary>
    public float Height { get; set; }
    public float Distance { get; private set; } = 5;
    public Vector2 DistanceClamp { get; set; } = new(1.5f, 12);

    /// <summary>Degrees; 360 is no limit.</summary>
    public Vector2 YLimitClamp { get; set; } = new(-20, 80);
    public Vector2 XLimitClamp { get; set; } = new(360, 360);

    /// <summary>Rates a second at which angles and distance follow.</summary>
    public float InputLerp { get; set; } = 7;
    public float ZoomSpeed { get; set; } = 7;
    public float ScrollSensitivity { get; set; } = 5;

    public bool AutoRotate { get; set; } = true;
    public CameraAutoRotationType AutoRotationType { get; set; }

    /// <summary>Degrees a second.</summary>
    public float AutoRotationSpeed { get; set; } = 5;

    public Camera Eye => eye;

    /// <summary>The yaw and the pitch that it is on its way to; what is written is added.</summary>
    public float Horizontal { get => horizontal; set => horizontal += lastHorizontal = value; }
    public float Vertical { get => vertical; set => vertical = ClampAngle(vertical + value, YLimitClamp.X, YLimitClamp.Y); }
    public float DistanceZoom { get => distance; set => distance = MathF.Max(1, Clamp(value, DistanceClamp.X, DistanceClamp.Y)); }

    /// <summary>Stands there at once.</summary>
    public void SetUp(float yaw, float pitch, float metres)
    {
        (x, y, horizontal, vertical) = (yaw, pitch, yaw, pitch);
        DistanceZoom = metres;
        (Distance, speed) = (distance, AutoRotationSpeed);
    }

    public void SetZoom(float value) => DistanceZoom -= value * 0.5f * ScrollSensitivity;

    /// <summary>Wraps once, and the lower limit wins.</summary>
    public static float ClampAngle(float angle, float min, float max) =>
        Clamp(angle < -360 ? angle + 360 : angle > 360 ? angle - 360 : angle, min, max);

    static float Clamp(float value, float min, float max) => MathF.Max(min, MathF.Min(max, value));

    protected override void OnCreated()
    {
        Object.Add(eye);
        PlayerLens.AddTo(Object);
    }

    protected override void OnLateFrame()
    {
        if (Target is not { } pivot) return;
        float seconds = Clock.RealDelta, near = Math.Clamp(seconds * ZoomSpeed, 0, 1);
        Distance += (distance - Distance) * near * near * (3 - 2 * near);
        if (AutoRotate)
        {
            bool left = AutoRotationType == CameraAutoRotationType.Left || AutoRotationType == CameraAutoRotationType.Dinamicaly
                && lastHorizontal >= 0;
            speed += ((left ? AutoRotationSpeed : -AutoRotationSpeed) - speed) * Math.Clamp(seconds * 0.5f, 0, 1);
            horizontal += speed * seconds;
        }
        if (MathF.Max(XLimitClamp.X, XLimitClamp.Y) < 360) horizontal = ClampAngle(horizontal, -XLimitClamp.Y, XLimitClamp.X);
        float follow = Math.Clamp(seconds * InputLerp, 0, 1);
        x += (horizontal - x) * follow;
        y = ClampAngle(y + (vertical - y) * follow, YLimitClamp.X, YLimitClamp.Y);
        Object.Rotation = Euler.ToRotation(new(y, x, 0));
        Object.Position = pivot.Position + Vector3.UnitY * Height + Vector3.Transform(new(0, 0, -Distance), Object.Rotation);
    }
}

/// <summary>Turns drags into the angles of the camera on the same object.</summary>
public sealed class kq_OrbitTouch : Component
{
    public Vector2 MovementMultiplier { get; set; } = Vector2.One;

    /// <summary>Each step of a drag turns by the same angle, whatever the speed of the hand.</summary>
    public void Drag(Vector2 step)
    {
        if (step.Length() < 0.00001f || Object.Get<kq_CameraOrbit>() is not { } camera) return;
        var direction = Vector2.Normalize(step) * MovementMultiplier;
        (camera.Horizontal, camera.Vertical) = (direction.X, direction.Y);
    }
}
