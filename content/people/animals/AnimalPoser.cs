using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>Shares from 0 to 1: lifts a paw, rests a hind leg; and where it looks, from -1 to 1.</summary>
public readonly record struct Repose(float Lifts = 0, float Rests = 0, float Looks = 0)
{
    public Repose To(Repose other, float share) => new(float.Lerp(Lifts, other.Lifts, share),
        float.Lerp(Rests, other.Rests, share), float.Lerp(Looks, other.Looks, share));
}

/// <summary>Walks, trots and stands. Feet keep their spots in the same way as those of people.</summary>
public sealed class AnimalPoser(AnimalSkeleton bones)
{
    /// <summary>Heel and toes of each paw, as shares of the height from its middle.</summary>
    const float Heel = -0.045f, Toes = 0.075f;

    readonly Vector3[] onGround = new Vector3[8];

    public AnimalSkeleton Bones => bones;
    public JointPose Pose { get; } = new(bones.Joints);

    /// <summary>Where each paw is, for the shade under it.</summary>
    public Foot[] Feet => [.. Enumerable.Range(0, 4).Select(leg => new Foot(onGround, 2 * leg, 2 * leg + 1, new(0, 0, Heel * bones.Size), new(0, 0, Toes * bones.Size)))];

    /// <summary>Metres covered in one cycle.</summary>
    public float Stride(bool trot) => bones.Size * (trot ? 1.5f : 0.92f);

    public void Walk(float phase, bool trot = false)
    {
        float turn = phase * Tau, stand = trot ? 0.45f : 0.66f, s = bones.Size, reach = Stride(trot) * stand / 2;
        float bob = (trot ? 0.022f : 0.010f) * Cos(2 * turn);
        Vector3 back = new(0, -4 * Sin(turn), -2 * Cos(turn));
        Body(new(0, (bob - 0.025f) * s, 0), new(1.2f * Sin(2 * turn), 2.5f * Sin(turn), 2 * Cos(turn)), back, back,
            new(4 * Sin(2 * turn + 0.6f), 0, 0), 14 * Sin(turn), 0);
        float[] starts = trot ? [0, 0.5f, 0.5f, 0] : [0.75f, 0.25f, 0.5f, 0];
        for (int leg = 0; leg < 4; leg++)
        {
            float at = phase + starts[leg];
            at -= Floor(at);
            if (at < stand) { float t = at / stand; Leg(leg, new(0, 0, reach * (1 - 2 * t)), 34 * Max(0, t - 0.7f) / 0.3f); continue; }
            float u = (at - stand) / (1 - stand), smooth = u * u * (3 - 2 * u);
            Leg(leg, new(0, Sin(PI * u) * (trot ? 0.16f : 0.10f) * s, reach * (2 * smooth - 1)), 34 + 42 * Sin(PI * Min(1, u * 1.15f)) - 34 * u);
        }
        Pose.Finish();
    }

    /// <param name="down">How far the head hangs into the grass.</param>
    /// <param name="stance">What else it does meanwhile.</param>
    public void Stand(float time, float wag = 1, float down = 0, Repose stance = default)
    {
        float s = bones.Size, rests = stance.Rests, lifts = stance.Lifts, breath = 0.8f * Sin(time * 2);
        Body(new Vector3(0.030f * rests, -0.012f, 0) * s, new(0, 0, 3 * rests), new(breath, 0, 0), new(breath, 0, 0),
            new(3 * Sin(time * 0.7f) + down * (96 + 5 * Sin(time * 2.3f)) - 7 * stance.Looks * stance.Looks, (12 * Sin(time * 0.5f) + 52 * stance.Looks) * (1 - 0.6f * down),
                5 * Sin(time * 0.4f) + 9 * lifts), wag * 26 * Sin(time * 9), 0);
        // No two paws stand side by side: from the side, too, one counts four legs. A lifted paw hangs well before the leg that stands.
        const float apart = 0.08f, behind = 0.09f;
        Leg(0, new Vector3(0, 0.27f * lifts, float.Lerp(-apart, 0.22f, lifts)) * s, 25 * lifts);
        Leg(1, new Vector3(0, 0, float.Lerp(apart, -0.02f, lifts)) * s, 0);
        Leg(2, new Vector3(0, 0.018f * rests, behind + 0.03f * rests) * s, 22 * rests);
        Leg(3, new Vector3(0, 0, -behind) * s, 0);
        Pose.Finish();
    }

    void Body(Vector3 move, Vector3 hips, Vector3 loins, Vector3 chest, Vector3 head, float wag, float tail)
    {
        Pose.MoveRoot(bones[AnimalSkeleton.Hips] + move, Euler.ToRotation(hips));
        Pose.Turn(AnimalSkeleton.Spine, Euler.ToRotation(loins));
        Pose.Turn(AnimalSkeleton.Chest, Euler.ToRotation(chest));
        Pose.Turn(AnimalSkeleton.Neck, Euler.ToRotation(head * 0.5f));
        Pose.Turn(AnimalSkeleton.Head, Euler.ToRotation(head * 0.5f));
        Pose.Turn(AnimalSkeleton.Tail, Euler.ToRotation(new(tail, wag, 0)));
        Pose.Turn(AnimalSkeleton.TailEnd, Euler.ToRotation(new(tail * 0.5f, wag, 0)));
    }

    void Leg(int leg, Vector3 move, float lift)
    {
        int upper = AnimalSkeleton.Leg(leg, 0);
        Vector3 paw = bones.Paws[leg], toes = new(0, 0, Toes * bones.Size), hock = bones[upper + 2] - paw - toes;
        var turn = Euler.ToRotation(new(lift, 0, 0));
        // The foot bone stands on the paw and leans over its toes; the two bones above reach its upper end.
        var rest = leg < 2 ? -Vector3.UnitZ : Vector3.UnitZ;
        Pose.Reach(upper, upper + 1, upper + 2, paw + move + toes + Vector3.Transform(hock, turn), rest, rest);
        Pose.Set(upper + 2, turn);
        onGround[2 * leg] = paw + move + new Vector3(0, 0, Heel * bones.Size);
        onGround[2 * leg + 1] = paw + move + new Vector3(0, 0, Toes * bones.Size);
    }
}
