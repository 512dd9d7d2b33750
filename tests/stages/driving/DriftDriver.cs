using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Throws the tail out in sharp bends until he has the points, then drives on cleanly.</summary>
sealed class DriftDriver
{
    /// <summary>km/h on the straights, and from which on a slide is worth it; metres a second squared on the brakes.</summary>
    const float Fast = 130, Slowest = 48, Slows = 6;

    // Radius of a bend to slide in; metres a second squared to the side; radians.
    const float Sharp = 50, Leans = 8, Bends = 0.35f, Angle = 0.5f, Far = 0.7f, Spins = 0.6f, Slides = 0.2f, Damps = 0.24f;

    readonly Course course;

    /// <summary>Metres a second for each metre of the course: with slides, and without.</summary>
    readonly float[] wild, clean;

    float along;

    public DriftDriver(Course course, float into)
    {
        this.course = course;
        wild = Speeds(radius => radius < Sharp ? into / 3.6f : MathF.Sqrt(Leans * radius));
        clean = Speeds(radius => MathF.Sqrt(Leans * radius));
    }

    public float Part => along / course.Length;

    float[] Speeds(Func<float, float> inBend)
    {
        float[] speeds = [.. Enumerable.Range(0, (int)course.Length + 1)
            .Select(at => MathF.Min(Fast / 3.6f, inBend(10 / MathF.Max(MathF.Abs(Turn(at - 5, at + 5)), 1e-3f))))];
        for (int at = speeds.Length - 2; at >= 0; at--) speeds[at] = MathF.Min(speeds[at], MathF.Sqrt(speeds[at + 1] * speeds[at + 1] + 2 * Slows));
        return speeds;
    }

    /// <summary>Radians by which the course turns to the right between these metres.</summary>
    float Turn(float from, float to)
    {
        Vector3 a = course.At(Math.Clamp(from, 0, course.Length)).Forward, b = course.At(Math.Clamp(to, 0, course.Length)).Forward;
        return MathF.IEEERemainder(MathF.Atan2(b.X, b.Z) - MathF.Atan2(a.X, a.Z), MathF.Tau);
    }

    /// <summary>Radians by which it still has to turn to the right, until it goes as the course does there: a car that slides wide is not round yet.</summary>
    float Rest(VHC_CarControllerV3 car, float at)
    {
        Vector3 goes = car.speed > 10 ? car.Rigid.Velocity : car.Object.Forward, to = course.At(MathF.Min(at, course.Length)).Forward;
        return MathF.IEEERemainder(MathF.Atan2(to.X, to.Z) - MathF.Atan2(goes.X, goes.Z), MathF.Tau);
    }

    /// <summary>Radians from the nose to where the car goes; to the right is positive.</summary>
    static float Sideways(VHC_CarControllerV3 car)
    {
        var way = Vector3.Transform(car.Rigid.Velocity, Quaternion.Conjugate(car.Object.Rotation));
        return way.Z < 3 ? 0 : MathF.Atan2(way.X, way.Z);
    }

    public HashSet<KeyboardKey> Keys(VHC_CarControllerV3 car, bool wants)
    {
        while (along < course.Length && Vector3.Dot(course.At(along + 1).Position - car.Object.Position, course.At(along).Forward) < 0) along += 1;
        float speed = car.speed / 3.6f, turn = car.Rigid.AngularVelocity.Y, slip = Sideways(car), ahead = 0.3f * speed;
        float bend = Rest(car, along + ahead + 12);
        bool isSliding = MathF.Abs(slip) > Slides, slides = MathF.Abs(bend) > Bends && (wants || isSliding && slip * bend < 0);
        float most = (wants ? wild : clean)[Math.Min((int)(along + 0.1f * speed), wild.Length - 1)];
        var way = Vector3.Transform(course.At(along + 4 + 0.36f * speed).Position - car.Object.Position, Quaternion.Conjugate(car.Object.Rotation));
        float aside = MathF.Atan2(way.X, way.Z) + (slides ? MathF.Sign(bend) * Angle : 0) - Damps * turn;
        HashSet<KeyboardKey> keys = [speed < most || slides && isSliding && speed < most + 4 ? KeyboardKey.W : speed > most + 1 && !isSliding ? KeyboardKey.S : KeyboardKey.Null];
        // Whoever feels the wheels spin, or the car turn too far, takes his foot off.
        bool spins = !isSliding && car.allWheelColliders.Max(wheel => MathF.Abs(wheel.wheelCollider.Hit.ForwardSlip)) > Spins;
        if (spins || MathF.Abs(slip) > (slides ? Far : Slides) || !slides && MathF.Abs(turn) * speed > Leans) keys.Remove(KeyboardKey.W);
        if (MathF.Abs(aside) > 0.05f) keys.Add(aside > 0 ? KeyboardKey.D : KeyboardKey.A);
        if (wants && slides && slip * MathF.Sign(bend) > -Angle * 0.6f && car.speed > Slowest && MathF.Abs(turn) < 1.6f)
        {
            // On the brakes it would only skid straight on, and without gas the slide ends with the handbrake.
            keys.Remove(KeyboardKey.S);
            keys.UnionWith([KeyboardKey.Space, KeyboardKey.W]);
        }
        return keys;
    }
}
