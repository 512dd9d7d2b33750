using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Which joints carry a point. It depends on the place alone, so skin and all layers of clothes bend together.</summary>
public sealed class PersonWeights(PersonForm form)
{
    readonly PersonSkeleton bones = form.Bones;
    readonly float size = form.Size;

    /// <summary>A skirt hangs from the hips and follows the thighs only in part.</summary>
    /// <param name="follows">How much it does at the hem; a heavy coat swings less.</param>
    public Weights Skirt(Vector3 p, float follows = 0.78f)
    {
        var result = new Weights();
        float hip = form.Hip, share = follows * Step(hip + 0.04f * size, hip - 0.22f * size, p.Y), right = Step(-0.11f * size, 0.11f * size, p.X);
        result.Add(PersonSkeleton.Hips, 1 - share);
        result.Add(PersonSkeleton.Leg(0, 0), share * (1 - right));
        result.Add(PersonSkeleton.Leg(1, 0), share * right);
        return result.Whole();
    }

    public Weights Head(Vector3 p)
    {
        var result = new Weights();
        float head = Step(bones[PersonSkeleton.Neck].Y - 0.05f * size, bones[PersonSkeleton.Head].Y, p.Y + Jaw(p));
        result.Add(PersonSkeleton.Head, head);
        result.Add(PersonSkeleton.Chest, 1 - head);
        return result.Whole();
    }

    /// <summary>A chin hangs lower than the joint on which the head turns, and turns with it.</summary>
    float Jaw(Vector3 p) => p.Y < bones[PersonSkeleton.Neck].Y - 0.05f * size ? 0 : 0.010f * size + Math.Clamp(p.Z, 0, 0.08f * size);

    public Weights Chest(Vector3 p) => Weights.On(PersonSkeleton.Chest);

    public Weights Body(Vector3 p)
    {
        var result = new Weights();
        int side = p.X < 0 ? 0 : 1;
        float arm = ArmShare(form.Mirror(p), out float along);
        float rest = 1 - arm;
        if (arm > 0)
        {
            // Whoever holds a steering wheel bends his wrists far back, right before his eyes.
            float elbow = Step(-0.045f, 0.045f, (along - bones.UpperArm) / size),
                wrist = Step(form.Grips ? -0.060f : -0.02f, form.Grips ? 0.016f : 0.02f, (along - bones.ArmLength) / size);
            result.Add(PersonSkeleton.Arm(side, 0), arm * (1 - elbow));
            result.Add(PersonSkeleton.Arm(side, 1), arm * elbow * (1 - wrist));
            // What is closed round a rim or a cup stays closed.
            bool bends = wrist > 0.9f && !form.Grips && !(form.HoldsCup && p.X > 0);
            float hand = bends ? FreeHand.Weigh(form.InHand(p), (finger, part, share) =>
                result.Add(finger < 0 ? PersonSkeleton.Arm(side, 3) : PersonSkeleton.Finger(side, finger, part), arm * wrist * share)) : 1;
            result.Add(PersonSkeleton.Arm(side, 2), arm * wrist * hand);
        }
        // Between the thighs cloth stays with the hips, or each step would fold it.
        float between = 0.10f * Step(0.055f, 0.015f, MathF.Abs(p.X) / size);
        // What one sits on stays with them, too, or legs would come out of nowhere under the shirt.
        between = MathF.Max(between, 0.07f * Step(0.02f, -0.06f, p.Z / size));
        float leg = rest * Step(form.Hip + (0.05f - between) * size, form.Hip - (0.09f + between) * size, p.Y);
        rest -= leg;
        if (leg > 0)
        {
            float right = Step(-0.045f * size, 0.045f * size, p.X);
            foreach (int s in (int[])[0, 1])
            {
                float part = leg * (s == 1 ? right : 1 - right);
                if (part <= 0) continue;
                float knee = Step(0.06f, -0.06f, (p.Y - bones[PersonSkeleton.Leg(s, 1)].Y) / size);
                float foot = MathF.Max(Step(0.03f, -0.02f, (p.Y - bones.AnkleHeight) / size),
                    Step(0.055f, 0.08f, p.Z / size) * knee * Step(0.16f, 0.12f, p.Y / size));
                float toes = foot * Step(-0.015f, 0.015f, (p.Z - bones[PersonSkeleton.Leg(s, 3)].Z) / size);
                result.Add(PersonSkeleton.Leg(s, 0), part * (1 - knee));
                result.Add(PersonSkeleton.Leg(s, 1), part * (knee - foot * knee));
                result.Add(PersonSkeleton.Leg(s, 2), part * knee * (foot - toes));
                result.Add(PersonSkeleton.Leg(s, 3), part * knee * toes);
            }
        }
        float Above(int joint, float soft) => Step(-soft, soft, (p.Y - bones[joint].Y) / size);
        float spine = Above(PersonSkeleton.Spine, 0.07f), chest = Above(PersonSkeleton.Chest, 0.07f), neck = Above(PersonSkeleton.Neck, 0.03f),
            head = Step(-0.025f, 0.025f, (p.Y + Jaw(p) - bones[PersonSkeleton.Head].Y) / size);
        result.Add(PersonSkeleton.Hips, rest * (1 - spine));
        result.Add(PersonSkeleton.Spine, rest * spine * (1 - chest));
        result.Add(PersonSkeleton.Chest, rest * chest * (1 - neck));
        result.Add(PersonSkeleton.Neck, rest * neck * (1 - head));
        result.Add(PersonSkeleton.Head, rest * head);
        return result.Whole();
    }

    float ArmShare(Vector3 p, out float along)
    {
        var way = PersonSkeleton.ArmWay;
        var from = p - bones[PersonSkeleton.Arm(1, 0)];
        along = Vector3.Dot(from, way);
        float inwards = Vector3.Dot(from, PersonSkeleton.Palm), t = (along - 1.35f * MathF.Max(inwards, 0)) / size;
        float away = (from - way * along).Length() / size, wide = 0.10f + 0.2f * MathF.Max(along, 0) / size;
        return Step(-0.035f, 0.080f, t) * Step(wide + 0.05f, wide, away);
    }
}
