using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>Shares from 0 to 1: sits, lifts a paw, rests a hind leg; and where it looks, from -1 to 1.</summary>
public readonly record struct Repose(float Sits = 0, float Lifts = 0, float Rests = 0, float Looks = 0)
{
    public Repose To(Repose other, float share) => new(float.Lerp(Sits, other.Sits, share), float.Lerp(Lifts, other.Lifts, share),
        float.Lerp(Rests, other.Rests, share), float.Lerp(Looks, other.Looks, share));
}

/// <summary>Walks, trots, stands and sits. Feet keep their spots in the same way as those of people.</summary>
public sealed class AnimalPoser(AnimalSkeleton bones)
{
    public AnimalSkeleton Bones => bones;
    public JointPose Pose { get; } = new(bones.Joints);

    /// <summary>Metres covered in one cycle.</summary>
    public float Stride(bool trot) => bones.Size * (trot ? 1.5f : 0.92f);

    public void Walk(float phase, bool trot = false)
    {
        float turn = phase * Tau, stand = trot ? 0.45f : 0.66f, s = bones.Size, reach = Stride(trot) * stand / 2;
        float bob = (trot ? 0.022f : 0.010f) * Cos(2 * turn);
        Body(new(0, (bob - 0.025f) * s, 0), new(1.2f * Sin(2 * turn), 2.5f * Sin(turn), 2 * Cos(turn)), new(0, -4 * Sin(turn), -2 * Cos(turn)),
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
        float s = bones.Size, length = bones.Shape.Length, sit = stance.Sits, up = 1 - sit;
        // The rump goes down as steep as it takes to keep the shoulders at their height; the front legs stay.
        float steep = Asin(MathF.Min(0.61f / length, 0.9f)) * sit, ahead = (1 - Cos(steep)) * length, rests = stance.Rests * up;
        Body(new(0.030f * rests * s, (-0.012f - Sin(steep) * length - 0.010f * sit) * s, ahead * s), new(-steep * 180 / PI, 0, 3 * rests), new(0.8f * Sin(time * 2) * up, 0, 0),
            new(3 * Sin(time * 0.7f) + 44 * sit + down * (96 + 5 * Sin(time * 2.3f)) - 7 * stance.Looks * stance.Looks, (12 * Sin(time * 0.5f) + 52 * stance.Looks) * (1 - 0.6f * down),
                5 * Sin(time * 0.4f) + 9 * stance.Lifts), wag * 26 * Sin(time * 9), -24 * sit);
        for (int leg = 0; leg < 4; leg++)
        {
            if (leg == 0) Leg(leg, new Vector3(0, 0.23f * stance.Lifts * up, 0.10f * stance.Lifts * up - 0.03f * sit) * s, 52 * stance.Lifts * up);
            else if (leg == 1) Leg(leg, new(0, 0, (-0.03f * sit + 0.035f * rests) * s), 0);
            else Leg(leg, Vector3.Lerp(new(0, leg == 2 ? 0.018f * rests * s : 0, (leg == 2 ? 0.09f : -0.05f) * rests * s),
                new((leg == 2 ? -1 : 1) * 0.08f * s, 0, (ahead + 0.38f) * s), sit), leg == 2 ? 22 * rests - 50 * sit : -50 * sit);
        }
        Pose.Finish();
    }

    void Body(Vector3 move, Vector3 hips, Vector3 back, Vector3 head, float wag, float tail)
    {
        Pose.MoveRoot(bones[AnimalSkeleton.Hips] + move, Euler.ToRotation(hips));
        Pose.Turn(AnimalSkeleton.Spine, Euler.ToRotation(back));
        Pose.Turn(AnimalSkeleton.Chest, Euler.ToRotation(back));
        Pose.Turn(AnimalSkeleton.Neck, Euler.ToRotation(head * 0.5f));
        Pose.Turn(AnimalSkeleton.Head, Euler.ToRotation(head * 0.5f));
        Pose.Turn(AnimalSkeleton.Tail, Euler.ToRotation(new(tail, wag, 0)));
        Pose.Turn(AnimalSkeleton.TailEnd, Euler.ToRotation(new(tail * 0.5f, wag, 0)));
    }

    void Leg(int leg, Vector3 move, float lift)
    {
        int upper = AnimalSkeleton.Leg(leg, 0);
        Vector3 paw = bones.Paws[leg], hock = bones[upper + 2] - paw;
        var turn = Euler.ToRotation(new(lift, 0, 0));
        // The foot bone stands on the paw and leans with it; the two bones above reach its upper end.
        var rest = leg < 2 ? -Vector3.UnitZ : Vector3.UnitZ;
        var pole = rest + new Vector3(0, 0.6f * Math.Clamp(-lift / 50, 0, 1), 0); // the knees of a sitting animal point up
        Pose.Reach(upper, upper + 1, upper + 2, paw + move + Vector3.Transform(hock, turn), pole, rest);
        Pose.Set(upper + 2, turn);
    }
}
