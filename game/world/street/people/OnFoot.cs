using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Somebody in the street. He steps aside when a car comes at him, and is never run over.</summary>
public sealed class OnFoot : Component, IOnFoot
{
    const float Notices = 1.1f, Leaps = 7, Room = 0.45f;

    public static List<OnFoot> All { get; } = [];

    /// <summary>The player moves his own person.</summary>
    public bool StepsAside { get; init; } = true;

    protected override void OnEnabled() => All.Add(this);
    protected override void OnDisabled() => All.Remove(this);

    protected override void OnFrame()
    {
        if (!StepsAside) return;
        foreach (var car in VHC_SceneManager.Instance?.Driving ?? []) GetOutOfTheWay(car);
    }

    void GetOutOfTheWay(VHC_CarControllerV3 car)
    {
        Vector3 place = Object.Position, to = place - car.Object.Position, speed = car.Rigid.Velocity;
        float fast = speed.Length();
        if (to.LengthSquared() > Square(fast * Notices + 6) || MathF.Abs(to.Y) > 2.5f) return;
        Vector3 forward = Level(car.Object.Forward), right = new(forward.Z, 0, -forward.X);
        var size = car.Rigid.InertiaBox ?? new(1.9f, 1, 4.4f);
        float half = size.X / 2, front = size.Z / 2 + 0.2f;
        float ahead = Vector3.Dot(to, forward), aside = Vector3.Dot(to, right), drive = Vector3.Dot(speed, forward);
        float least = half + Room;
        if (MathF.Abs(aside) >= least) return;
        bool touched = MathF.Abs(ahead) < front + Room;
        if (!touched && (fast < 1 || ahead * drive < 0 || MathF.Abs(ahead) > front + Room + fast * Notices)) return;
        float way = aside < 0 ? -1 : 1, missing = least - MathF.Abs(aside);
        // Whoever is touched has no time to step.
        float step = touched ? missing : MathF.Min(missing, Leaps * Clock.Delta);
        Object.Position = place + right * way * step;
        if (!touched) Object.Rotation = Quaternion.Slerp(Object.Rotation, Euler.Along(right * way), Math.Min(18 * Clock.Delta, 1));
    }

    static float Square(float v) => v * v;
    static Vector3 Level(Vector3 way) => Vector3.Normalize(way with { Y = 0 });
}
