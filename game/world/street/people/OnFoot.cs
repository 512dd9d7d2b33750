using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Somebody in the street. He steps aside when a car comes at him, and is never run over.</summary>
public sealed class OnFoot : Component, IOnFoot
{
    const float Notices = 1.1f, Leaps = 7, Room = 0.45f;

    /// <summary>Metres more that he leaves to a car from some speed on, and where the way that it bends is no longer guessed.</summary>
    const float Wary = 0.5f, Fast = 6, MostBend = 3;

    public static List<OnFoot> All { get; } = [];

    /// <summary>The player moves his own person.</summary>
    public bool StepsAside { get; init; } = true;

    /// <summary>Metres before the place that he steps aside to, from which on he goes there slowly: else he would tremble round it.</summary>
    public const float Softly = 0.1f;

    /// <summary>Where he was in the last frame.</summary>
    Vector3 stood;

    protected override void OnEnabled()
    {
        stood = Object.Position;
        All.Add(this);
    }

    protected override void OnDisabled() => All.Remove(this);

    /// <summary>The step to his right that keeps somebody who walks from running into others.</summary>
    public static Vector3 RoundOthers(SceneObject walker, Vector3 place, Vector3 way)
    {
        const float near = 1.8f, shoulders = 0.62f, behind = -0.3f, steps = 1.1f;
        way.Y = 0;
        if (way.LengthSquared() < 1e-6f) return default;
        way = Vector3.Normalize(way);
        Vector3 right = new(way.Z, 0, -way.X);
        foreach (var other in All)
        {
            var to = other.stood - place;
            if (to.X * to.X + to.Z * to.Z > near * near || MathF.Abs(to.Y) > 1 || other.Object == walker) continue;
            float ahead = Vector3.Dot(to, way), aside = Vector3.Dot(to, right);
            if (ahead < behind || MathF.Abs(aside) >= shoulders) continue;
            // Two who meet both keep right; whoever already has him well to the right passes on the left.
            return right * (steps * MathF.Min((shoulders - MathF.Abs(aside)) / Softly, 1) * Clock.Delta * (aside > shoulders / 2 ? -1 : 1));
        }
        return default;
    }

    /// <summary>Whether somebody who goes the same way is so close before him that the two would look like one.</summary>
    public static bool IsAtTheBackOfOthers(SceneObject walker, Vector3 place, Vector3 way)
    {
        const float room = 1.15f, alike = 0.7f;
        way.Y = 0;
        if (way.LengthSquared() < 1e-6f) return false;
        way = Vector3.Normalize(way);
        foreach (var other in All)
        {
            var to = other.stood - place;
            if (to.LengthSquared() < room * room && Vector3.Dot(to, way) > 0 && other.Object != walker && Vector3.Dot(other.Object.Forward, way) > alike
                && other.Object.Get<AtHeel>() is null) return true;
        }
        return false;
    }

    /// <summary>Whether anybody but these two is that near to a spot.</summary>
    public static bool IsTaken(Vector3 spot, float room, SceneObject one, SceneObject? other = null)
    {
        foreach (var somebody in All)
            if (Vector3.DistanceSquared(somebody.stood, spot) < room * room && somebody.Object != one && somebody.Object != other) return true;
        return false;
    }

    protected override void OnFrame()
    {
        stood = Object.Position;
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
        // Where a turning car comes by, not where it looks to now.
        if (ahead > 0 && drive > 1)
            aside -= Math.Clamp(Vector3.Dot(car.Rigid.AngularVelocity, Vector3.UnitY) * ahead * ahead / (2 * drive), -MostBend, MostBend);
        float least = half + Room + Wary * MathF.Min(fast / Fast, 1);
        if (MathF.Abs(aside) >= least) return;
        bool touched = MathF.Abs(ahead) < front + Room;
        if (!touched && (fast < 1 || ahead * drive < 0 || MathF.Abs(ahead) > front + Room + fast * Notices)) return;
        float way = aside < 0 ? -1 : 1, missing = least - MathF.Abs(aside);
        // Whoever is touched has no time to step.
        float step = MathF.Max(MathF.Min(missing, Leaps * Clock.Delta), touched ? half + Room - MathF.Abs(aside) : 0);
        Object.Position = place + right * way * step;
        if (!touched) Object.Rotation = Quaternion.Slerp(Object.Rotation, Euler.Along(right * way), Math.Min(18 * Clock.Delta, 1));
    }

    static float Square(float v) => v * v;
    static Vector3 Level(Vector3 way) => Vector3.Normalize(way with { Y = 0 });
}
