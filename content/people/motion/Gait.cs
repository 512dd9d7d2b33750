using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>
/// Walking and running by one formula. The phase comes from the way covered, and a standing foot moves back exactly as fast
/// as the figure moves on, so it stays on its spot at every speed.
/// </summary>
public sealed record Gait
{
    /// <summary>Leg lengths covered in one cycle of two steps.</summary>
    public float Stride { get; init; }
    /// <summary>Share of the cycle that a foot stands.</summary>
    public float Stand { get; init; }
    public float Lift { get; init; }
    /// <summary>How soon a leg that swings is stretched: 1 for a stroll.</summary>
    public float Ahead { get; init; }
    public float Drop { get; init; }
    /// <summary>Rise of the hips: over the standing foot if positive, in flight if negative.</summary>
    public float Bob { get; init; }
    public float Lean { get; init; }
    public float Strike { get; init; }
    public float Push { get; init; }
    public float Swing { get; init; }
    public float Elbow { get; init; }
    public float Twist { get; init; }

    public static readonly Gait Walk = new() { Stride = 1.42f, Stand = 0.60f, Lift = 0.030f, Drop = 0.036f, Bob = 0.033f, Lean = 1, Strike = -19,
        Push = 37, Ahead = 1, Swing = 0.42f, Elbow = 0, Twist = 5 };
    /// <summary>As people of the street go: with long steps, but never bent.</summary>
    public static readonly Gait Brisk = Walk with { Stride = 1.74f, Stand = 0.56f, Drop = 0.058f, Bob = 0.050f, Lean = 2.5f, Strike = -22, Push = 42, Swing = 0.52f, Twist = 6 };
    public static readonly Gait Run = new() { Stride = 2.75f, Stand = 0.32f, Lift = 0.26f, Drop = 0.100f, Bob = -0.035f, Lean = 11, Strike = -6,
        Push = 52, Swing = 0.70f, Elbow = 1, Twist = 9 };
    public static readonly Gait Sprint = new() { Stride = 4.15f, Stand = 0.22f, Lift = 0.42f, Drop = 0.115f, Bob = -0.045f, Lean = 15, Strike = 4,
        Push = 62, Swing = 1.05f, Elbow = 1, Twist = 12 };

    /// <summary>Speed in leg lengths a second: about 1.6 is a stroll, 2.5 a brisk walk, 4.2 a run, 7 a sprint.</summary>
    public static Gait At(float speed) => speed > 4.2f ? Mix(Run, Sprint, Distances.Step(4.2f, 7, speed)) : speed > 2.5f ? Mix(Brisk, Run, Distances.Step(3.2f, 4.2f, speed)) :
        Mix(Walk with { Stride = Walk.Stride * Math.Clamp(0.45f + speed * 0.34f, 0.4f, 1.02f) }, Brisk, Distances.Step(1.6f, 2.5f, speed));

    public static Gait Mix(Gait a, Gait b, float t)
    {
        float M(Func<Gait, float> of) => float.Lerp(of(a), of(b), t);
        return t <= 0 ? a : t >= 1 ? b : new()
        {
            Stride = M(g => g.Stride), // Mixing the reach of the steps, not the share of time, keeps legs long enough.
            Stand = M(g => g.Stand * g.Stride) / M(g => g.Stride), Lift = M(g => g.Lift), Ahead = M(g => g.Ahead), Drop = M(g => g.Drop),
            Bob = M(g => g.Bob), Lean = M(g => g.Lean),
            Strike = M(g => g.Strike), Push = M(g => g.Push), Swing = M(g => g.Swing), Elbow = M(g => g.Elbow), Twist = M(g => g.Twist),
        };
    }

    /// <param name="phase">0 to 1: the right heel touches down at 0, the left one at 0.5.</param>
    public Stance Pose(float phase)
    {
        float turn = phase * Tau, ahead = Cos(turn - 0.15f), middle = (phase - Stand / 2) * Tau;
        return new()
        {
            Hips = new(0.022f * Cos(middle), -Drop + Bob * Cos(2 * middle + 0.4f), 0),
            HipsTurn = new(Lean * 0.4f, -Twist * ahead, 2.2f * Cos(middle)),
            Back = new(Lean * 0.6f, Twist * 2.1f * ahead, -3.0f * Cos(middle)),
            Head = new(-Lean * 0.6f, -Twist * 1.1f * ahead, 0.6f * Cos(middle)),
            Right = Arm(-ahead), Left = Arm(ahead),
            RightFoot = Step(phase), LeftFoot = Step(phase + 0.5f),
        };
    }

    HandPlace Arm(float forwards)
    {
        // Nearly straight arms hang like pendulums and bend in front; runners keep a right angle.
        float angle = forwards * Swing + 0.06f + Elbow * 0.50f, reach = 0.993f - Elbow * 0.28f - MathF.Max(0, forwards) * (0.035f + Elbow * 0.10f);
        return new(new(0.11f - Elbow * 0.22f * MathF.Max(0, forwards), -Cos(angle) * reach, Sin(angle) * reach),
            new(0.15f + 0.15f * Elbow, -0.2f * Elbow, -1), 0.36f + Elbow * 0.4f);
    }

    FootPlace Step(float phase)
    {
        phase -= Floor(phase);
        float reach = Stride * Stand / 2;
        if (phase < Stand)
        {
            float t = phase / Stand;
            float pitch = t < 0.16f ? Strike * (1 - t / 0.16f) : Push * Pow(Max(0, (t - 0.52f) / 0.48f), 1.7f);
            return new(new(-0.03f, 0, reach * (1 - 2 * t)), pitch);
        }
        float u = (phase - Stand) / (1 - Stand), pace = 2 * reach * (1 - Stand) / Stand;
        // Leaves and meets the ground at the ground's own speed.
        // It is ahead early, so that the knee is nearly straight before the heel comes down.
        float z = Hermite(-reach, reach, -pace, -pace, u) + 5.4f * reach * Ahead * u * u * u * (1 - u) * (1 - u);
        float lift = Lift * (Sin(PI * Pow(u, 0.72f)) + 0.10f * Sin(Tau * u));
        float heel = Push * (1 - Distances.Step(0, 0.62f, u)) + Strike * Distances.Step(0.45f, 1, u);
        return new(new(-0.03f, Max(0, lift), z), heel);
    }

    static float Hermite(float a, float b, float atA, float atB, float t) =>
        a + t * t * (3 - 2 * t) * (b - a) + t * (1 - t) * (1 - t) * atA - t * t * (1 - t) * atB;
}
