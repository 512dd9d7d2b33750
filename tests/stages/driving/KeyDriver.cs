using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Drives the player's car along a course with the keys of a player, who brakes before bends.</summary>
sealed class KeyDriver(Course course)
{
    /// <summary>Metres a second squared on the brakes.</summary>
    const float Slows = 5;

    /// <summary>Radius of what counts as a bend.</summary>
    const float Bent = 160;

    readonly List<(float From, float To, float Radius)> bends = [.. course.Bends(Bent)];

    /// <summary>Metres a second squared to the side: a careful driver; 8 is a quick one.</summary>
    public float Leans { get; init; } = 5;

    /// <summary>km/h.</summary>
    public float Most { get; set; } = 130;

    /// <summary>Metres to the right of the course.</summary>
    public float Aside { get; set; }

    /// <summary>Where he wants to stand, in metres along.</summary>
    public float? StopsAt { get; set; }

    public float Along { get; private set; }
    public bool IsThere => Along >= course.Length - 3;

    /// <summary>Metres along of what stands beside the course.</summary>
    public float AlongOf(Vector3 place) =>
        Enumerable.Range(0, (int)course.Length).MinBy(along => Vector3.DistanceSquared(course.At(along).Position, place));

    /// <summary>Drives on for so long.</summary>
    public void Drive(Robot robot, float seconds)
    {
        for (float time = 0; time < seconds; time += 0.05f)
        {
            var keys = Keys(ThisPlayer.Car!);
            robot.Holding = keys.Contains;
            robot.Wait(0.05f);
        }
        robot.Holding = null;
    }

    HashSet<KeyboardKey> Keys(VHC_CarControllerV3 car)
    {
        // He was put back.
        if (Vector3.Distance(course.At(Along).Position, car.Object.Position) > 25) Along = AlongOf(car.Object.Position);
        while (Along < course.Length && Vector3.Dot(course.At(Along + 1).Position - car.Object.Position, course.At(Along).Forward) < 0) Along++;
        float speed = car.speed / 3.6f, most = Most / 3.6f;
        foreach (var bend in bends)
            if (bend.To > Along) most = MathF.Min(most, MathF.Sqrt(Leans * bend.Radius + 2 * Slows * MathF.Max(0, bend.From - 6 - Along)));
        if (StopsAt is { } end) most = MathF.Min(most, MathF.Sqrt(MathF.Max(0, 2 * Slows * 0.7f * (end - Along))));
        var aim = course.At(Along + 5 + 0.4f * speed);
        var way = Vector3.Transform(aim.Position + Vector3.Transform(Vector3.UnitX, aim.Rotation) * Aside - car.Object.Position,
            Quaternion.Conjugate(car.Object.Rotation));
        float turn = MathF.Atan2(way.X, way.Z) - 0.16f * car.Rigid.AngularVelocity.Y;
        HashSet<KeyboardKey> keys = [speed < most ? KeyboardKey.W : speed > most + 1 ? KeyboardKey.S : KeyboardKey.Null];
        if (MathF.Abs(turn) > 0.04f) keys.Add(turn > 0 ? KeyboardKey.D : KeyboardKey.A);
        return keys;
    }
}
