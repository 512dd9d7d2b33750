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
    /// <summary>Heel and toes of each paw, as shares of the height from its middle.</summary>
    const float Heel = -0.045f, Toes = 0.075f;

    /// <summary>How steep loins and chest of a sitting animal stand, when its croup is one: the back is round, and the chest stays over the front legs.</summary>
    const float Loins = 0.90f, Ribs = 0.48f;

    readonly Vector3[] onGround = new Vector3[8];
    readonly (float Steep, Vector3 Move) seat = Seat(bones);

    public AnimalSkeleton Bones => bones;
    public JointPose Pose { get; } = new(bones.Joints);

    /// <summary>Where each paw is, for the shade under it.</summary>
    public Foot[] Feet => [.. Enumerable.Range(0, 4).Select(leg => new Foot(onGround, 2 * leg, 2 * leg + 1, new(0, 0, Heel * bones.Size), new(0, 0, Toes * bones.Size)))];

    /// <summary>How steep it sits, and how far its hips move, so that the shoulders stay over the front paws.</summary>
    static (float Steep, Vector3 Move) Seat(AnimalSkeleton bones)
    {
        Vector3 hips = bones[AnimalSkeleton.Hips], spine = bones[AnimalSkeleton.Spine], chest = bones[AnimalSkeleton.Chest], shoulder = bones[AnimalSkeleton.Leg(0, 0)];
        float low = (bones.Shape.Rump * 0.95f + 0.005f) * bones.Size, steep = 20;
        while (steep < 75 && low + Shoulder(steep).Y < shoulder.Y) steep++;
        return (steep, new(0, low - hips.Y, bones.Paws[0].Z - 0.045f * bones.Size - Shoulder(steep).Z - hips.Z));

        Vector3 Shoulder(float steep) => Up(spine - hips, steep) + Up(chest - spine, steep * Loins) + Up(shoulder - chest, steep * Ribs);
        static Vector3 Up(Vector3 bone, float degrees) => Vector3.Transform(bone, Euler.ToRotation(new(-degrees, 0, 0)));
    }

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
        float s = bones.Size, sit = stance.Sits, up = 1 - sit;
        float steep = seat.Steep * sit, ribs = steep * Ribs, rests = stance.Rests * up, breath = 0.8f * Sin(time * 2) * up;
        Body(new Vector3(0.030f * rests, -0.012f * up, 0) * s + seat.Move * sit, new(-steep, 0, 3 * rests), new(steep * (1 - Loins) + breath, 0, 0), new(steep * (Loins - Ribs) + breath, 0, 0),
            new(3 * Sin(time * 0.7f) + 0.85f * ribs + down * (96 + 5 * Sin(time * 2.3f)) - 7 * stance.Looks * stance.Looks, (12 * Sin(time * 0.5f) + 52 * stance.Looks) * (1 - 0.6f * down),
                5 * Sin(time * 0.4f) + 9 * stance.Lifts), wag * 26 * Sin(time * 9), -24 * sit);
        for (int leg = 0; leg < 4; leg++)
        {
            // No two paws stand side by side: from the side, too, one counts four legs.
            float apart = (leg is 1 or 2 ? 0.08f : -0.08f) * up;
            if (leg == 0) Leg(leg, new Vector3(0, 0.23f * stance.Lifts * up, 0.10f * stance.Lifts * up + apart * (1 - stance.Lifts)) * s, 52 * stance.Lifts * up);
            else if (leg == 1) Leg(leg, new(0, 0, apart * s), 0);
            else Leg(leg, Vector3.Lerp(new(0, leg == 2 ? 0.018f * rests * s : 0, (apart + (leg == 2 ? 0.03f : 0) * rests) * s),
                new((leg == 2 ? -1 : 1) * 0.08f * s, 0, seat.Move.Z + 0.47f * s), sit), leg == 2 ? 22 * rests - 70 * sit : -70 * sit);
        }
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
        Vector3 paw = bones.Paws[leg], hock = bones[upper + 2] - paw;
        var turn = Euler.ToRotation(new(lift, 0, 0));
        // The foot bone stands on the paw and leans with it; the two bones above reach its upper end.
        var rest = leg < 2 ? -Vector3.UnitZ : Vector3.UnitZ;
        var pole = rest + new Vector3(0, 1.1f * Math.Clamp(-lift / 70, 0, 1), 0); // the knees of a sitting animal point up
        Pose.Reach(upper, upper + 1, upper + 2, paw + move + Vector3.Transform(hock, turn), pole, rest);
        Pose.Set(upper + 2, turn);
        onGround[2 * leg] = paw + move + new Vector3(0, 0, Heel * bones.Size);
        onGround[2 * leg + 1] = paw + move + new Vector3(0, 0, Toes * bones.Size);
    }
}
