using System.Numerics;

namespace Quarv.Content;

/// <summary>A hand against its shoulder, in arm lengths, x outwards, as the chest stands. Elbow points where the elbow goes.</summary>
public readonly record struct HandPlace(Vector3 At, Vector3 Elbow, float Curl = 0.25f, Vector3 Wrist = default)
{
    /// <summary>What it lies on instead, and how much.</summary>
    public RestsOn On { get; init; }
    public float Rests { get; init; }

    /// <summary>How much the forefinger stays straight while the others curl.</summary>
    public float Points { get; init; }

    /// <summary>Where palm and knuckles look, whatever the arm does, and how much that counts. Also x outwards, as the chest stands.</summary>
    public (Vector3 Palm, Vector3 Way) Looks { get; init; }
    public float Lies { get; init; }

    /// <summary>How much it keeps upright what it holds, whatever the arm does.</summary>
    public float Level { get; init; }

    /// <summary>What lay on the other hand or on the hip hangs when that one is busy.</summary>
    public HandPlace Alone => Mix(this, Stance.Hanging, On == RestsOn.Hip ? Rests : Lies);

    public static HandPlace Mix(HandPlace a, HandPlace b, float t) =>
        new(Vector3.Lerp(a.At, b.At, t), Vector3.Lerp(a.Elbow, b.Elbow, t), float.Lerp(a.Curl, b.Curl, t), Vector3.Lerp(a.Wrist, b.Wrist, t))
        {
            On = a.Rests > 0 ? a.On : b.On, Rests = float.Lerp(a.Rests, b.Rests, t), Level = float.Lerp(a.Level, b.Level, t), Points = float.Lerp(a.Points, b.Points, t),
            Looks = a.Lies > 0 ? a.Looks : b.Looks, Lies = float.Lerp(a.Lies, b.Lies, t),
        };
}

/// <summary>
/// An ankle against its place when standing, in leg lengths, x outwards. Degrees: pitch lifts the heel, turn points the toes outwards.
/// </summary>
public readonly record struct FootPlace(Vector3 At, float Pitch = 0, float Turn = 7, float Knee = 0)
{
    public static FootPlace Mix(FootPlace a, FootPlace b, float t) =>
        new(Vector3.Lerp(a.At, b.At, t), float.Lerp(a.Pitch, b.Pitch, t), float.Lerp(a.Turn, b.Turn, t), float.Lerp(a.Knee, b.Knee, t));
}

/// <summary>Where a wrist is and how it is turned, in the figure's own space.</summary>
/// <param name="Size">Of the hand, against the one it was born with: what it holds may be thicker.</param>
public readonly record struct Hold(Vector3 At, Quaternion Turn, float Size = 1);

/// <summary>
/// A posture told by hands, feet and back instead of joints. Mixing two keeps a foot that stands in both where it is,
/// and one stance fits every body. Turns are degrees: x bends forwards, y to the right, z to the left.
/// </summary>
public sealed record Stance
{
    public static readonly HandPlace Hanging = new(new(0.12f, -0.97f, 0.06f), new(0.15f, 0, -1), 0.34f);

    /// <summary>In leg lengths.</summary>
    public Vector3 Hips { get; init; } = new(0, -0.012f, 0);
    public Vector3 HipsTurn { get; init; }
    public Vector3 Back { get; init; }
    public Vector3 Head { get; init; }
    public HandPlace Left { get; init; } = Hanging;
    public HandPlace Right { get; init; } = Hanging;
    public FootPlace LeftFoot { get; init; } = new(default);
    public FootPlace RightFoot { get; init; } = new(default);

    /// <summary>How much the hands hold on to the places below instead of following the chest.</summary>
    public float Holding { get; init; }
    public Hold LeftHold { get; init; }
    public Hold RightHold { get; init; }

    public static Stance Mix(Stance a, Stance b, float t) => t <= 0 ? a : t >= 1 ? b : new()
    {
        Hips = Vector3.Lerp(a.Hips, b.Hips, t), HipsTurn = Vector3.Lerp(a.HipsTurn, b.HipsTurn, t), Back = Vector3.Lerp(a.Back, b.Back, t),
        Head = Vector3.Lerp(a.Head, b.Head, t),
        Left = HandPlace.Mix(a.Left, b.Left, t), Right = HandPlace.Mix(a.Right, b.Right, t), LeftFoot = FootPlace.Mix(a.LeftFoot, b.LeftFoot, t),
        RightFoot = FootPlace.Mix(a.RightFoot, b.RightFoot, t),
        Holding = float.Lerp(a.Holding, b.Holding, t),
        LeftHold = a.Holding > 0 ? a.LeftHold : b.LeftHold, RightHold = a.Holding > 0 ? a.RightHold : b.RightHold,
    };

    /// <summary>The same without whole turns: what is mixed with it would turn back through them.</summary>
    public Stance Unwound()
    {
        static FootPlace Short(FootPlace foot) => foot with { Pitch = MathF.IEEERemainder(foot.Pitch, 360) };
        return this with { HipsTurn = HipsTurn with { X = MathF.IEEERemainder(HipsTurn.X, 360) }, LeftFoot = Short(LeftFoot), RightFoot = Short(RightFoot) };
    }

    /// <summary>The same steps, but aside or backwards: degrees from straight ahead. The body turns a little of the way.</summary>
    public Stance Along(float degrees)
    {
        // Who goes backwards turns away from where he goes.
        float hips = MathF.Abs(degrees) <= 100 ? degrees * 0.45f : MathF.IEEERemainder(degrees + 180, 360) * 0.45f;
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        FootPlace Turned(FootPlace foot, int outwards) => foot with
        {
            At = new(foot.At.X + 0.03f + foot.At.Z * sin * outwards * 0.85f, foot.At.Y, foot.At.Z * cos),
                Pitch = foot.Pitch * (0.45f + 0.55f * MathF.Max(cos, 0)),
            Turn = foot.Turn + hips * outwards * 0.7f,
        };
        return this with { HipsTurn = HipsTurn + new Vector3(HipsTurn.X * (cos - 1), hips, 0), Back = Back + new Vector3(Back.X * (cos - 1),
            -hips, 0),
            LeftFoot = Turned(LeftFoot, -1), RightFoot = Turned(RightFoot, 1) };
    }

    /// <summary>The whole body towards something beside him, feet and all.</summary>
    public Stance Facing(float degrees)
    {
        // Ankles stand so far from the middle, in leg lengths.
        const float apart = 0.115f;
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Vector3 Round(Vector3 v) => new(v.X * cos + v.Z * sin, v.Y, v.Z * cos - v.X * sin);
        FootPlace Turned(FootPlace foot, int outwards)
        {
            var at = Round(new((foot.At.X + apart) * outwards, foot.At.Y, foot.At.Z));
            return foot with { At = at with { X = at.X * outwards - apart }, Turn = foot.Turn + degrees * outwards };
        }
        return this with { Hips = Round(Hips), HipsTurn = HipsTurn + new Vector3(0, degrees, 0), LeftFoot = Turned(LeftFoot, -1), RightFoot = Turned(RightFoot, 1) };
    }

    public Stance Mirrored()
    {
        static Vector3 Flip(Vector3 turn) => new(turn.X, -turn.Y, -turn.Z);
        return this with { Hips = Hips with { X = -Hips.X }, HipsTurn = Flip(HipsTurn), Back = Flip(Back), Head = Flip(Head), Left = Right,
            Right = Left, LeftFoot = RightFoot, RightFoot = LeftFoot };
    }
}
