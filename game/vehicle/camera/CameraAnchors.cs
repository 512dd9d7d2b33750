using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The driver's eye.</summary>
public sealed class VHC_HoodCamera : Component
{
    /// <summary>Degrees by which it looks down on the hands of whoever has no cabin around him.</summary>
    public float Down { get; init; }

    /// <summary>Takes up the seat anew, without the swing of the last ride.</summary>
    public void FixShake() => Object.LocalRotation = Quaternion.Identity;
}

/// <summary>Beside a wheel, from where one watches it work.</summary>
public sealed class VHC_WheelCamera : Component
{
    /// <summary>Turned along the other half of the car, for whoever looks back.</summary>
    public Quaternion Back
    {
        get
        {
            var ahead = Object.LocalRotation;
            var angles = Euler.From(ahead);
            return Quaternion.Conjugate(ahead) * Euler.ToRotation(angles with { Y = 180 - angles.Y });
        }
    }
}

/// <summary>How far a car wants to be seen from.</summary>
public sealed class VHC_CameraConfig : Component
{
    public float distance = 6, height = 1.5f;

    /// <summary>Metres from which all of it is seen in a hall: a high one from farther off.</summary>
    public float Whole => MathF.Max(distance, 4.2f * height);

    /// <summary>How much higher than a usual car it is.</summary>
    public float Tall => MathF.Max(1, height / 1.9f);
}

/// <summary>Hangs over the other lane and watches the car come and go, then waits for it further on.</summary>
public sealed class VHC_FixedCamera : SingletonBehaviour<VHC_FixedCamera>
{
    const float MostDistance = 60, Ahead = 34, Beside = 3.4f, Height = 3.2f, Framing = 6;

    public bool canTrackNow;
    public float FieldOfView { get; private set; } = 60;
    bool stands;

    protected override void OnLateFrame()
    {
        if (!canTrackNow || ThisPlayer.Car is not { } car)
        {
            stands = false;
            return;
        }
        var seen = car.Object.DrawnPose.Position;
        if (!stands || Vector3.Distance(seen, Object.Position) > MostDistance || Physics.Line(seen, Object.Position, out _, except: car.Rigid))
            Wait(car, seen);
        var way = seen + 0.3f * Vector3.UnitY - Object.Position;
        float distance = MathF.Max(way.Length(), 1), pitch = -MathF.Asin(Math.Clamp(way.Y / distance, -1, 1)) * 180 / MathF.PI;
        Object.Rotation = Euler.ToRotation(new(pitch, Headings.Of(way), 0));
        FieldOfView = Math.Clamp(2 * MathF.Atan(Framing / distance) * 180 / MathF.PI, 14, 65);
    }

    /// <summary>Takes the first free place ahead of the car.</summary>
    void Wait(VHC_CarControllerV3 car, Vector3 seen)
    {
        stands = true;
        Vector3 forward = car.Object.Forward with { Y = 0 }, side = car.Object.Right with { Y = 0 };
        foreach (float part in (ReadOnlySpan<float>)[1, 0.6f, 0.3f, 0])
            foreach (float way in (ReadOnlySpan<float>)[-1, 0, 1])
            {
                var place = seen + forward * (Ahead * part) + side * (Beside * way) + Vector3.UnitY * Height;
                if (Physics.Line(seen, place, out _, except: car.Rigid)) continue;
                Object.Position = place;
                return;
            }
        Object.Position = seen - forward * 6 + Vector3.UnitY * Height;
    }
}

/// <summary>Circles the car for the introductions of races; an animation may set its field of view.</summary>
public sealed class VHC_CinematicCamera : SingletonBehaviour<VHC_CinematicCamera>
{
    const float Turn = 18, Distance = 7.5f, Height = 1.1f;

    public SceneObject pivot = null!;
    public float targetFOV = 30;
    float angle;

    protected override void OnLateFrame()
    {
        if (ThisPlayer.Car is not { } car) return;
        angle += Turn * Clock.Delta;
        var pose = car.Object.DrawnPose;
        var turned = Euler.ToRotation(new(4, Euler.From(pose.Rotation).Y + angle, 0));
        pivot.WorldPose = Pose.Identity with
        {
            Position = pose.Position - Vector3.Transform(Vector3.UnitZ, turned) * Distance + Vector3.UnitY * Height, Rotation = turned,
        };
    }
}
