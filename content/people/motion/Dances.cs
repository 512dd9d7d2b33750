using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>Performances, by the name that the game calls them. Each begins and ends on its feet.</summary>
public static class Dances
{
    static readonly Vector3 OutAndDown = new(1, -0.5f, -0.3f), Down = new(0.4f, -1, -0.3f), Out = new(1, 0.1f, -0.2f);

    static readonly Stance Ready = new()
    {
        Hips = new(0, -0.05f, 0), Left = Stance.Hanging with { Curl = 0.5f }, Right = Stance.Hanging with { Curl = 0.5f },
        LeftFoot = new(new(0.10f, 0, 0), 0, 14), RightFoot = new(new(0.10f, 0, 0), 0, 14),
    };

    static readonly HandPlace Fist = new(new(0.10f, -0.10f, 0.42f), Down, 1), Up = new(new(0.22f, 0.92f, 0.05f), Out, 0.1f),
        Forward = new(new(0.02f, 0.02f, 0.95f), Down, 0.1f), OnHip = new(new(0.10f, -0.58f, 0.14f), OutAndDown, 0.6f),
        OnHead = new(new(-0.06f, 0.42f, 0.02f), Out, 0.3f), OnShoulder = new(new(-0.42f, -0.06f, 0.30f), Down, 0.2f),
        Aside = new(new(0.94f, 0.04f, 0.10f), Down, 0.1f);

    public static readonly IReadOnlyDictionary<string, (float Seconds, Func<float, Stance> Move)> All = new Dictionary<string, (float,
        Func<float, Stance>)>
    {
        ["waving"] = (3.2f, Wave),
        ["victory"] = (3.4f, Victory),
        ["salute"] = (2.6f, time => Ready with { Hips = default, Back = new(-3, 0, 0), Right = new(new(-0.10f, 0.40f, 0.26f), Out, 0.05f, new(0,
            0, 12)),
            LeftFoot = new(new(0, 0, 0), 0, 16), RightFoot = new(new(0, 0, 0), 0, 16) }),
        ["shootingGun"] = (4.2f, FingerGuns),
        ["jazzDancing"] = (7.2f, Jazz),
        ["punchingBag"] = (5.4f, Boxing),
        ["houseDancing"] = (8, House),
        ["lockingHiphop"] = (8, Locking),
        ["sillyDancing"] = (7, Silly),
        ["snakeHiphop"] = (7.2f, Snake),
        ["macarena"] = (9.6f, Macarena),
        ["shoppingCart"] = (7.2f, ShoppingCart),
        ["bodyHiphop"] = (8, BodyRoll),
    };

    /// <summary>From pose to pose, one each beat, with a short rest on each.</summary>
    static Stance Keys(float time, float beat, params ReadOnlySpan<Stance> poses)
    {
        int i = (int)(time / beat);
        float t = Distances.Step(0, 0.55f, time / beat - i);
        return Stance.Mix(poses[Math.Max(i - 1, 0) % poses.Length], poses[i % poses.Length], i == 0 ? 1 : t);
    }

    /// <summary>Knees give a little on every beat.</summary>
    static Stance Bounce(Stance stance, float time, float beat, float deep = 0.03f) =>
        stance with { Hips = stance.Hips - new Vector3(0, deep * Abs(Sin(time / beat * PI)), 0) };

    static Stance Wave(float time)
    {
        float swing = Sin(time * 9);
        return Ready with { Hips = new(0.03f, -0.02f, 0), Back = new(0, 4, -3), Head = new(0, 6, 6 + 2 * swing),
            Right = new(new(0.40f + 0.10f * swing, 0.66f, 0.18f), Out, 0.02f, new(18 * swing, 0, 0)) };
    }

    static Stance Victory(float time)
    {
        float jump = MathF.Max(0, Sin(time * 5.2f)) * (time < 2.6f ? 1 : 0), low = MathF.Max(0, -Sin(time * 5.2f)) * 0.06f;
        var feet = new FootPlace(new(0.08f, jump * 0.20f, -0.05f * jump), 24 * jump, 12);
        return Ready with { Hips = new(0, -0.03f - low + jump * 0.21f, 0), Back = new(-8, 0, 0), Head = new(-14, 0, 0),
            Left = Up with { Curl = 1 }, Right = Up with { Curl = 1, At = new(0.22f, 0.86f + 0.06f * jump, 0.05f) }, LeftFoot = feet,
                RightFoot = feet };
    }

    static Stance FingerGuns(float time)
    {
        float shot = Exp(-6 * (time * 1.6f % 1)), side = (int)(time * 1.6f) % 2 == 0 ? 1 : -1;
        var aims = Forward with { At = new(0.02f, 0.02f + 0.16f * shot, 0.92f - 0.12f * shot), Curl = 0.95f, Points = 1 };
        var pose = Ready with { Back = new(-3, side * 10, 0), Head = new(0, -side * 6, side * 4), Hips = new(0.04f * side, -0.04f, 0),
            Right = aims, Left = Fist with { At = new(0.16f, -0.42f, 0.34f) } };
        return side > 0 ? pose : pose.Mirrored() with { HipsTurn = pose.HipsTurn };
    }

    static Stance Jazz(float time)
    {
        var open = Ready with { Hips = new(0.12f, -0.07f, 0), Back = new(0, 0, -8), Head = new(0, 14, 0), Left = Aside, Right = Up,
            RightFoot = new(new(0.26f, 0, 0), 0, 24), LeftFoot = new(new(-0.02f, 0.03f, 0.02f), 28, 10) };
        var closed = Ready with { Hips = new(0, -0.10f, 0), Back = new(14, 0, 0), Left = OnShoulder, Right = OnShoulder };
        var kick = Ready with { Hips = new(-0.05f, -0.02f, 0), Back = new(-6, -12, 0), Left = Aside, Right = Aside,
            RightFoot = new(new(0.04f, 0.42f, 0.62f), 30, 5) };
        return Keys(time, 0.45f, closed, open, closed, open.Mirrored(), closed, kick, closed, kick.Mirrored());
    }

    static Stance Boxing(float time)
    {
        // Left, left, right, and a breath behind the fists.
        const float beat = 0.42f;
        int punch = (int)(time / beat);
        float part = time / beat - punch,
            out_ = Distances.Step(0, 0.22f, part) * Distances.Step(0.95f, 0.55f, part) * (punch % 4 == 3 ? 0 : 1);
        bool right = punch % 4 == 2;
        float turn = right ? -34 * out_ : 16 * out_;
        // Fists stand before the chin with the elbows on the ribs. The chest is turned aside, so each hand has a way of its own ahead.
        static HandPlace At(float x, float y, float z, float back) => new(new(x, y, z), new(0.3f, -1, 0), 1, new(0, back, 0));
        var left = HandPlace.Mix(At(0.09f, 0.02f, 0.46f, -25), At(0.38f, 0.08f, 0.88f, -80), right ? 0 : out_);
        var other = HandPlace.Mix(At(-0.28f, 0.00f, 0.46f, -25), At(-0.10f, 0.08f, 0.95f, -80), right ? out_ : 0);
        float bob = Sin(time * 11) * 0.012f;
        return Ready with { Hips = new(right ? 0 : 0.02f, -0.11f + bob, 0.05f + 0.05f * out_), HipsTurn = new(0, 22 + turn * 0.5f, 0), Back = new(10, turn * 0.5f, 0),
            Head = new(6, -22 - turn * 0.8f, 0), Right = other, Left = left,
            LeftFoot = new(new(0.06f, 0, 0.26f), 0, 4), RightFoot = new(new(0.12f, 0, -0.24f), 20 + (right ? 18 * out_ : 0), 34) };
    }

    static Stance House(float time)
    {
        var cross = Ready with { Hips = new(0.05f, -0.09f, 0), HipsTurn = new(0, 14, 0), Back = new(8, -14, 0), Left = Fist,
            Right = Fist with { At = new(0.30f, -0.45f, -0.10f) }, LeftFoot = new(new(-0.22f, 0, 0.14f), 0, 4), RightFoot = new(new(0.10f, 0.04f,
                -0.08f), 34, 14) };
        var wide = Ready with { Hips = new(0, -0.12f, 0), Back = new(-6, 0, 0), Left = new(new(0.42f, -0.35f, 0.25f), OutAndDown, 0.6f),
            Right = new(new(0.42f, -0.35f, 0.25f), OutAndDown, 0.6f), LeftFoot = new(new(0.24f, 0, 0), 0, 22), RightFoot = new(new(0.24f, 0, 0),
                0, 22) };
        return Bounce(Keys(time, 0.24f, wide, cross, wide, cross.Mirrored()), time, 0.24f);
    }

    static Stance Locking(float time)
    {
        var lock_ = Ready with { Hips = new(0, -0.16f, -0.04f), Back = new(22, 0, 0), Head = new(-14, 0, 0), Left = new(new(0.24f, -0.30f,
            0.46f), OutAndDown, 1),
            Right = new(new(0.24f, -0.30f, 0.46f), OutAndDown, 1), LeftFoot = new(new(0.16f, 0, 0), 0, 18), RightFoot = new(new(0.16f, 0, 0), 0,
                18) };
        var point = Ready with { Hips = new(0.06f, -0.03f, 0), Back = new(-4, 16, 0), Head = new(-8, 20, 0), Right = new(new(0.52f, 0.72f,
            0.32f), Out, 0.9f) { Points = 1 },
            Left = OnHip, RightFoot = new(new(0.16f, 0, 0.06f), 0, 24) };
        var twirl = Ready with { Back = new(-4, 0, 0), Left = new(new(0.36f, 0.10f, 0.34f), OutAndDown, 0.8f), Right = new(new(0.36f, 0.10f,
            0.34f), OutAndDown, 0.8f) };
        return Keys(time, 0.42f, twirl, lock_, twirl, point, lock_, twirl, point.Mirrored(), lock_);
    }

    static Stance Silly(float time)
    {
        float beat = Sin(time * 8), flap = 0.5f + 0.5f * Sin(time * 16);
        var wing = new HandPlace(new(0.30f, -0.30f + 0.22f * flap, 0.05f), new(1, 0.2f, -0.1f), 0.9f);
        return Ready with { Hips = new(0.05f * beat, -0.12f - 0.03f * Abs(beat), 0), Back = new(6, 0, -8 * beat), Head = new(-6, 0, 14 * beat),
            Left = wing, Right = wing,
            LeftFoot = new(new(0.12f, 0, 0), 0, 16, 44 * beat), RightFoot = new(new(0.12f, 0, 0), 0, 16, 44 * beat) };
    }

    static Stance Snake(float time)
    {
        float wave = time * 5.2f;
        return Ready with
        {
            Hips = new(0.08f * Sin(wave), -0.08f, 0.05f * Cos(wave)), HipsTurn = new(0, 0, 8 * Sin(wave)), Back = new(10 * Sin(wave - 1), 0,
                -16 * Sin(wave - 0.8f)),
            Head = new(-6, 0, 14 * Sin(wave - 1.8f)),
            Left = new(new(0.55f, 0.24f * Sin(wave), 0.36f), OutAndDown, 0.1f, new(-30 * Cos(wave), 0, 0)),
            Right = new(new(0.55f, -0.24f * Sin(wave), 0.36f), OutAndDown, 0.1f, new(30 * Cos(wave), 0, 0)),
        };
    }

    static Stance Macarena(float time)
    {
        HandPlace[] order = [Forward, OnShoulder, OnHead, OnHip];
        var list = new Stance[12];
        var (left, right) = (OnHip, OnHip);
        for (int i = 0; i < 8; i++)
        {
            if (i % 2 == 0) right = order[i / 2];
            else left = order[i / 2];
            list[i] = Ready with { Left = left, Right = right };
        }
        for (int i = 8; i < 12; i++)
            list[i] = Ready with { Left = OnHip, Right = OnHip, Hips = new(i % 2 == 0 ? 0.11f : -0.11f, -0.09f, 0), HipsTurn = new(0, 0,
                i % 2 == 0 ? 9 : -9) };
        return Bounce(Keys(time, 0.40f, list), time, 0.40f);
    }

    static Stance ShoppingCart(float time)
    {
        var bar = new HandPlace(new(0.02f, -0.46f, 0.62f), OutAndDown, 0.9f);
        var push = Ready with { Hips = new(0, -0.05f, 0.02f), Back = new(12, 0, 0), Left = bar, Right = bar, RightFoot = new(new(0.06f, 0.06f,
            0.16f), 18, 8) };
        var pick = push with { Back = new(0, 26, 0), Head = new(-10, 24, 0), Right = new(new(0.62f, 0.34f, 0.50f), OutAndDown, 0.3f),
            RightFoot = new(new(0.08f, 0, 0), 0, 14) };
        var drop = push with { Back = new(18, 6, 0), Right = new(new(0.02f, -0.34f, 0.86f), OutAndDown, 0.2f), RightFoot = pick.RightFoot };
        var other = push with { RightFoot = pick.RightFoot, LeftFoot = push.RightFoot };
        return Bounce(Keys(time, 0.36f, push, other, push, pick, drop, other, push, other), time, 0.36f, 0.02f);
    }

    static Stance BodyRoll(float time)
    {
        float roll = time * 4.4f;
        var cross = new HandPlace(new(-0.26f, -0.24f, 0.42f), OutAndDown, 0.7f);
        var wide = new HandPlace(new(0.62f, -0.10f, 0.34f), OutAndDown, 0.5f);
        float open = 0.5f + 0.5f * Sin(roll / 2);
        return Ready with
        {
            Hips = new(0.05f * Sin(roll / 2), -0.09f - 0.04f * Sin(roll), 0.07f * Sin(roll)), HipsTurn = new(-10 * Sin(roll), 14 * Sin(roll / 2), 0),
            Back = new(18 * Sin(roll - 1.2f), -14 * Sin(roll / 2), 0), Head = new(-12 * Sin(roll - 2), 8 * Sin(roll / 2), 0),
            Left = HandPlace.Mix(cross, wide, open), Right = HandPlace.Mix(cross, wide, open),
        };
    }
}
