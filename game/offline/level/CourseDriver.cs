using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Drives along a course as a good driver does: on the brakes before the bend, and back onto the line after a knock.</summary>
public class CourseDriver(Course course) : VHC_AICarController
{
    const float Step = 4, Sight = 6, Looks = 5, LooksPerSpeed = 0.45f, Turns = 1.8f, Minds = 0.4f;

    /// <summary>Metres a second squared that the tyres surely hold to the side, and for the brakes.</summary>
    protected virtual float SideForce => 7;
    protected virtual float Slows => 6;

    /// <summary>Metres a second that he goes for at most.</summary>
    protected virtual float Fastest => float.MaxValue;

    /// <summary>Metres along the course.</summary>
    public float Along { get; protected set; }

    /// <summary>Where he begins beside the line he stays for a while, or he would push whoever starts on it off the road.</summary>
    const float StaysBeside = 110, ComesOver = 90;

    /// <summary>Metres to the right of the line, for whoever drives badly.</summary>
    protected float Strays;

    float pace, theirs;
    float? beside;

    /// <summary>km/h; what the next bends allow.</summary>
    float Allowed => pace * 3.6f;

    protected override void Navigation()
    {
        Along = Next(Along, Object.Position);
        pace = Pace(carController.speed / 3.6f);
        var ahead = course.At(Along + Looks + LooksPerSpeed * carController.speed / 3.6f);
        var right = Vector3.Transform(Vector3.UnitX, ahead.Rotation);
        beside ??= Vector3.Dot(Object.Position - course.At(Along).Position, right);
        float still = Math.Clamp((StaysBeside + ComesOver - Along) / ComesOver, 0, 1);
        var goal = ahead.Position + right * (beside.Value * still + Strays) - Object.Position;
        var way = Vector3.Normalize(Vector3.Transform(goal with { Y = 0 }, Quaternion.Conjugate(Object.Rotation)));
        float steer = Math.Clamp(Turns * (way.Z < 0 ? MathF.Sign(way.X) : way.X), -1, 1);
        (gasInput, steerInput, brakeInput) = (Gas(steer), Steer(steer), Brake());
    }

    /// <summary>Never back: a road may cross itself.</summary>
    float Next(float from, Vector3 place)
    {
        const float ahead = 30;
        float best = float.MaxValue, found = from;
        for (float at = from; at < from + ahead; at += 1)
            if (Vector3.DistanceSquared(course.At(at).Position, place) is var away && away < best) (best, found) = (away, at);
        return found;
    }

    /// <summary>Whether the other one leads, asked in each frame.</summary>
    public bool IsBehind(SceneObject other) => (theirs = Next(theirs, other.Position)) > Along;

    /// <summary>Metres a second that let one slow down in time for all that is in sight.</summary>
    float Pace(float speed)
    {
        float fastest = Fastest, side = SideForce, slows = Slows;
        for (float ahead = 0; ahead < speed * speed / (2 * slows) + Sight; ahead += Step)
        {
            float turn = MathF.Acos(Math.Clamp(Vector3.Dot(course.At(Along + ahead - Step).Forward, course.At(Along + ahead + Step).Forward), -1, 1));
            if (turn > 0.01f) fastest = MathF.Min(fastest, MathF.Sqrt(side * 2 * Step / turn + 2 * slows * ahead));
        }
        return fastest;
    }

    /// <summary>What stands beside the road may push the line a little, but not lead away from it.</summary>
    protected override float Steer(float steer) => Math.Clamp(steer + Minds * rayInput, -1, 1) * carController.direction;

    protected override float Gas(float steer) => carController.changingGear || carController.speed > Allowed ? 0 : 1;
    protected override float Brake() => Math.Clamp((carController.speed - Allowed) / 8, 0, 1);
}
