using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>What the player's person does besides walking. Times are seconds since it began.</summary>
static class OnFootMoves
{
    // From the joint of the hips down to an ankle, in leg lengths.
    const float HipsOver = 1.03f;

    static readonly Vector3 Out = new(1, 0.1f, -0.2f), Down = new(0.4f, -1, -0.3f), Back = new(0.3f, -0.2f, -1);

    /// <summary>A foot that hangs on the hips instead of standing: its place is told as the hips lie.</summary>
    static FootPlace Hung(Vector3 hips, float turn, Vector3 at, float pitch)
    {
        var (sin, cos) = SinCos(turn * PI / 180);
        Vector3 turned = new(at.X, at.Y * cos - at.Z * sin, at.Y * sin + at.Z * cos);
        return new(hips with { X = 0 } + new Vector3(0, HipsOver, 0) + turned, pitch + turn, 6, 10);
    }

    /// <summary>Over the shoulder and up again.</summary>
    public static Stance Roll(float share)
    {
        float turn = 360 * Distances.Step(0.06f, 0.86f, share), tucked = Sin(PI * Clamp(share * 1.08f));
        Vector3 hips = new(0, -0.62f * tucked, 0.10f * Sin(share * Tau));
        var foot = Hung(hips, turn, new(0.02f, float.Lerp(-1.02f, -0.42f, tucked), 0.36f * tucked), 10 * tucked);
        HandPlace hand = new(new(0.10f, float.Lerp(-0.9f, -0.40f, tucked), 0.15f + 0.45f * tucked), Down, 0.7f);
        return new()
        {
            Hips = hips, HipsTurn = new(turn, 0, 0), Back = new(70 * tucked, 0, 0), Head = new(38 * tucked, 0, 0), Left = hand, Right = hand,
            LeftFoot = foot, RightFoot = foot with { At = foot.At + new Vector3(0, 0.05f * tucked, 0) },
        };
    }

    /// <summary>Knees up at first, then legs that look for the ground.</summary>
    /// <param name="climbs">Metres a second upwards.</param>
    public static Stance Air(float time, float climbs, float speed)
    {
        float rises = Clamp(climbs / 4), falls = Clamp(-climbs / 6), run = Clamp(speed / 5);
        float arms = 0.25f + 0.35f * falls + 0.05f * Sin(time * 9) * falls;
        return new()
        {
            Hips = new(0, 0.02f, 0), HipsTurn = new(4 + 8 * run, 0, 0), Back = new(6 - 10 * falls, 0, 0), Head = new(-4 + 14 * falls, 0, 0),
            Left = new(new(0.25f + arms, -0.62f + arms, 0.10f + 0.35f * rises), Back, 0.5f),
            Right = new(new(0.25f + arms, -0.62f + arms, -0.25f + 0.25f * rises), Back, 0.5f),
            LeftFoot = new(new(0.03f, 0.10f + 0.22f * rises, -0.30f * run), 30 + 20 * run, 8),
            RightFoot = new(new(0.03f, 0.16f + 0.34f * rises, 0.34f * (0.3f + run)), 8, 8),
        };
    }

    /// <summary>Knees take the fall.</summary>
    /// <param name="hard">0 for a hop, 1 for a fall from a roof.</param>
    public static Stance Landed(Stance stance, float time, float hard)
    {
        float deep = (0.07f + 0.34f * hard) * Exp(-time * (7 - 3 * hard)) * Clamp(time * 22);
        return stance with { Hips = stance.Hips - new Vector3(0, deep, 0), Back = stance.Back + new Vector3(70 * deep, 0, 0),
            Head = stance.Head - new Vector3(40 * deep, 0, 0) };
    }

    /// <summary>Low, with bent knees, whatever the legs do.</summary>
    public static Stance Crouched(Stance stance, float share) => stance with
    {
        Hips = stance.Hips - new Vector3(0, 0.36f * share, 0.06f * share), HipsTurn = stance.HipsTurn + new Vector3(16 * share, 0, 0),
        Back = stance.Back + new Vector3(26 * share, 0, 0), Head = stance.Head - new Vector3(30 * share, 0, 0),
        Left = HandPlace.Mix(stance.Left, new(new(0.16f, -0.62f, 0.42f), Down, 0.5f), share * 0.8f),
        Right = HandPlace.Mix(stance.Right, new(new(0.16f, -0.58f, 0.46f), Down, 0.5f), share * 0.8f),
        LeftFoot = stance.LeftFoot with { Turn = 14, At = stance.LeftFoot.At + new Vector3(0.05f * share, 0, 0) },
        RightFoot = stance.RightFoot with { Turn = 14, At = stance.RightFoot.At + new Vector3(0.05f * share, 0, 0) },
    };

    /// <summary>A straight right out of a short guard.</summary>
    public static Stance Punch(Stance stance, float time)
    {
        float strike = Distances.Step(0.06f, 0.17f, time) * (1 - Distances.Step(0.22f, 0.48f, time)), guard = Distances.Step(0, 0.08f, time)
            * (1 - Distances.Step(0.36f, 0.52f, time));
        HandPlace ready = new(new(-0.08f, -0.02f, 0.38f), Down, 1), hit = new(new(-0.16f, 0.10f, 0.98f), Down, 1);
        return stance with
        {
            HipsTurn = stance.HipsTurn + new Vector3(4, -16 * strike, 0), Back = stance.Back + new Vector3(6 * strike,
                -34 * strike + 14 * (guard - strike), 0),
            Head = stance.Head + new Vector3(0, 30 * strike, 0), Left = HandPlace.Mix(stance.Left, ready, guard),
            Right = HandPlace.Mix(HandPlace.Mix(stance.Right, ready, guard), hit, strike),
        };
    }

    /// <summary>Treads water when still, crawls when he gets on.</summary>
    /// <param name="stroke">0 to 1, one pull of each arm.</param>
    /// <param name="ahead">0 upright, 1 stretched out.</param>
    /// <param name="dives">1 head down, -1 upwards.</param>
    public static Stance Swim(float stroke, float ahead, float dives)
    {
        float lies = 74 * ahead + 18 * dives * ahead, kick = stroke * Tau * 3, sway = Sin(stroke * Tau);
        Vector3 hips = new(0, 0.04f + 0.52f * ahead, -0.1f * ahead);
        FootPlace Kick(float phase) => Hung(hips, lies, new(0.04f, -1.0f + 0.10f * Abs(Sin(phase)) * (1 - ahead),
            0.16f * Sin(phase) * (1 + (1 - ahead))),
            28 + 20 * Sin(phase + 1) * ahead);
        return new()
        {
            Hips = hips + new Vector3(0, 0.02f * Sin(stroke * Tau * 2), 0), HipsTurn = new(lies, 0, 14 * sway * ahead), Back = new(-6 * ahead, 0,
                10 * sway * ahead),
            Head = new(-38 * ahead, 0, -8 * sway * ahead), Left = Pull(stroke, ahead), Right = Pull(stroke + 0.5f, ahead),
            LeftFoot = Kick(kick), RightFoot = Kick(kick + PI),
        };
    }

    static HandPlace Pull(float phase, float ahead)
    {
        phase -= Floor(phase);
        // Reaches far ahead, pulls below the chest, and comes back over the water.
        var (sin, cos) = SinCos(phase * Tau);
        HandPlace crawl = new(new(0.16f + 0.22f * MathF.Max(0, -sin), 0.86f * cos, 0.10f + (sin > 0 ? 0.62f * sin : 0.42f * sin)), Out, 0.1f);
        HandPlace tread = new(new(0.52f + 0.16f * cos, -0.34f, 0.42f + 0.16f * sin), Out, 0.05f, new(0, 70, 0));
        return HandPlace.Mix(tread, crawl, ahead);
    }

    /// <summary>Hands onto the edge, pull, a knee up, stand.</summary>
    public static Stance Climb(float share)
    {
        float pull = Distances.Step(0.12f, 0.62f, share), stands = Distances.Step(0.66f, 1, share);
        HandPlace hand = new(new(0.10f, float.Lerp(0.75f, -0.62f, pull), float.Lerp(0.50f, 0.52f, pull)), Out, 0.25f);
        Stance hangs = new()
        {
            Hips = new(0, -0.05f, -0.05f), HipsTurn = new(6 + 24 * pull, 0, 0), Back = new(22 * pull, 0, 0), Head = new(-22, 0, 0), Left = hand,
                Right = hand,
            LeftFoot = new(new(0.02f, 0.04f + 0.10f * pull, -0.12f), 40, 8),
            RightFoot = new(new(0.06f, 0.10f + 0.55f * pull, 0.14f * pull), 25, 14),
        };
        return Stance.Mix(hangs, Crouched(Moves.Idle(0), 1 - stands), stands);
    }

    /// <summary>As he sits in a car, told from the road below its seat.</summary>
    public static Stance Seated(float cushion) => new()
    {
        Hips = new(0, cushion - HipsOver, 0), HipsTurn = new(-12, 0, 0), Back = new(4, 0, 0), Head = new(8, 0, 0),
        Left = new(new(0.02f, -0.35f, 0.62f), Down, 0.7f), Right = new(new(0.02f, -0.35f, 0.62f), Down, 0.7f),
        LeftFoot = new(new(0.04f, 0.16f, 0.72f), -12, 6), RightFoot = new(new(0.04f, 0.16f, 0.70f), -12, 6),
    };

    static float Clamp(float share) => Math.Clamp(share, 0, 1);
}
