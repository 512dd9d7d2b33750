using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Bends a skeleton into a stance.</summary>
public sealed class PersonPoser(PersonSkeleton bones)
{
    public PersonSkeleton Bones => bones;
    public JointPose Pose { get; } = new(bones.Joints);

    /// <summary>How thick his jacket is, in body sizes: hands lie on it.</summary>
    public float Cloth { get; set; }

    /// <summary>Where the right hand lies on the hip, as the body is at rest.</summary>
    public Lazy<(Hold Wrist, float Curl)>? Hip { get; set; }

    /// <summary>Metres by which feet missed their places; above zero a foot slides.</summary>
    public float Missed { get; private set; }

    /// <summary>Metres by which a hand fell short.</summary>
    public float Short { get; private set; }

    public void Take(Stance stance)
    {
        float leg = bones.LegLength;
        Pose.MoveRoot(bones[PersonSkeleton.Hips] + stance.Hips * leg, Euler.ToRotation(stance.HipsTurn));
        Pose.Turn(PersonSkeleton.Spine, Euler.ToRotation(stance.Back * 0.5f));
        Pose.Turn(PersonSkeleton.Chest, Euler.ToRotation(stance.Back * 0.5f));
        // A head is borne over the shoulders, not before them.
        Vector3 upright = new(stance.Holding > 0 ? 0 : 4, 0, 0);
        Pose.Turn(PersonSkeleton.Neck, Euler.ToRotation(stance.Head * 0.4f - upright));
        Pose.Turn(PersonSkeleton.Head, Euler.ToRotation(stance.Head * 0.6f + upright));
        (Missed, Short) = (0, 0);
        for (int side = 0; side < 2; side++)
        {
            float outwards = side == 0 ? -1 : 1;
            Arm(side, outwards, side == 0 ? stance.Left : stance.Right, stance.Holding, side == 0 ? stance.LeftHold : stance.RightHold);
            Leg(side, outwards, side == 0 ? stance.LeftFoot : stance.RightFoot);
        }
        Pose.Finish();
    }

    void Arm(int side, float outwards, HandPlace hand, float holding, in Hold hold)
    {
        int upper = PersonSkeleton.Arm(side, 0), wrist = PersonSkeleton.Arm(side, 2);
        bool onHip = hand is { Rests: > 0, On: RestsOn.Hip };
        if (onHip && Hip is null) (hand, onHip) = (hand.Alone, false);
        float length = bones.ArmLength;
        Pose.Set(upper, Quaternion.Identity);
        var chest = Pose.Turns[PersonSkeleton.Chest];
        Vector3 Out(Vector3 v) => v with { X = v.X * outwards };
        // Over a jacket or a belly hands hang farther out.
        var at = hand.At with { X = hand.At.X + (Cloth + 0.45f * bones.Belly) * bones.Size / length * Distances.Step(-0.46f, -0.57f, hand.At.Y) * Distances.Step(-0.1f, 0, hand.At.X) };
        // And before or behind it.
        at.Z += (at.Z > 0 ? Cloth + bones.Belly : -Cloth) * bones.Size / length * Distances.Step(0, -0.18f, at.X);
        var target = Pose.Places[upper] + Vector3.Transform(Out(at) * length, chest);
        if (holding > 0) target = Vector3.Lerp(target, hold.At, holding);
        var hips = Pose.Turns[PersonSkeleton.Hips];
        var rest = onHip ? AtHip(side, hand.Rests, ref hand) : hand.Rests > 0 ? AtMouth(side, hand.On) : default;
        if (hand.Rests > 0) target = Vector3.Lerp(target, rest.At, hand.Rests);
        int lower = PersonSkeleton.Arm(side, 1);
        float missed = Pose.Reach(upper, lower, wrist, target, Vector3.Transform(Out(hand.Elbow), chest), -Vector3.UnitZ);
        Short = MathF.Max(Short, missed);
        // What is held is held: his sleeve hides that the arm is longer now.
        if (holding > 0 && missed > 0) Pose.Places[lower] += Vector3.Normalize(target - Pose.Places[upper]) * missed * holding;
        // The hand's own axes at rest: along the arm, towards the thigh, forwards.
        Vector3 way = Out(PersonSkeleton.ArmWay), palm = Out(PersonSkeleton.Palm);
        Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
        Pose.Turn(wrist, About(way, hand.Wrist.Y * outwards) * About(Vector3.UnitZ, -hand.Wrist.X * outwards)
            * About(palm, hand.Wrist.Z * outwards));
        if (hand.Lies > 0)
        {
            var lies = Vector3.Normalize(hand.Looks.Way);
            var looks = Vector3.Normalize(hand.Looks.Palm - lies * Vector3.Dot(lies, hand.Looks.Palm));
            Pose.Set(wrist, Quaternion.Slerp(Pose.Turns[wrist], chest * PersonSkeleton.HandTurn((int)outwards, Out(looks), Out(lies)), hand.Lies));
        }
        if (holding > 0) Pose.Set(wrist, Quaternion.Slerp(Pose.Turns[wrist], hold.Turn, holding));
        Pose.Sizes[wrist] = holding > 0 ? float.Lerp(1, hold.Size, holding) : 1;
        if (hand.Level > 0)
            Pose.Set(wrist, Quaternion.Slerp(Pose.Turns[wrist], hips * PersonSkeleton.HandTurn((int)outwards, new(-outwards, 0, 0), Vector3.UnitZ), hand.Level));
        if (hand.Rests > 0) Pose.Set(wrist, Quaternion.Slerp(Pose.Turns[wrist], rest.Turn, hand.Rests));
        if (holding < 1) Fingers(side, hand);
    }

    Hold AtMouth(int side, RestsOn what)
    {
        var (place, turn) = (Pose.Places[PersonSkeleton.Head], Pose.Turns[PersonSkeleton.Head]);
        var rest = Resting.Of(bones, side, what == RestsOn.Drink);
        return new(place + Vector3.Transform(rest.At, turn), turn * rest.Turn);
    }

    /// <summary>It moves with the cloth below it, which bends between hips and back.</summary>
    Hold AtHip(int side, float share, ref HandPlace hand)
    {
        const float bends = 0.35f;
        var ((at, turn, _), curl) = Hip!.Value;
        if (side == 0) (at.X, turn) = (-at.X, new(turn.X, -turn.Y, -turn.Z, turn.W));
        hand = hand with { Curl = float.Lerp(hand.Curl, curl, share) };
        Vector3 On(int joint) => Pose.Places[joint] + Vector3.Transform(at - bones[joint], Pose.Turns[joint]);
        return new(Vector3.Lerp(On(PersonSkeleton.Hips), On(PersonSkeleton.Spine), bends),
            Quaternion.Slerp(Pose.Turns[PersonSkeleton.Hips], Pose.Turns[PersonSkeleton.Spine], bends) * turn);
    }

    void Fingers(int side, in HandPlace hand)
    {
        Bend(PersonSkeleton.Arm(side, 3), FreeHand.BendThumb(hand.Curl));
        for (int finger = 0; finger < FreeHand.Fingers; finger++)
            for (int part = 0; part < 2; part++)
                Bend(PersonSkeleton.Finger(side, finger, part), FreeHand.Bend(finger, part, finger == 0 ? hand.Curl * (1 - hand.Points) : hand.Curl));

        void Bend(int joint, Quaternion turn)
        {
            // From the axes of the hand to those of the body, which are mirrored on the left.
            var axis = PersonSkeleton.FromHand(new(turn.X, turn.Y, turn.Z));
            Pose.Turn(joint, side == 0 ? new(axis.X, -axis.Y, -axis.Z, turn.W) : new(axis, turn.W));
        }
    }

    /// <summary>Shoulder, elbow and middle of the hand, first on the left, and how thick the arm is there with its sleeve.</summary>
    public Vector4 ThickArm(int part)
    {
        int side = part / 3;
        float thick = (0.040f + 0.8f * Cloth) * bones.Size;
        Vector3 At(int joint) => Pose.Places[PersonSkeleton.Arm(side, joint)];
        return (part % 3) switch { 0 => new(Vector3.Lerp(At(0), At(1), 0.4f), thick), 1 => new(At(1), thick), _ => new(Held(side), thick) };
    }

    /// <summary>Where what a hand holds runs through it, as he stands now.</summary>
    public Vector3 Held(int side)
    {
        int wrist = PersonSkeleton.Arm(side, 2);
        var held = PersonSkeleton.FromHand(new(PersonSkeleton.Held, 0)) * bones.HandSize;
        return Pose.Places[wrist] + Vector3.Transform(side == 0 ? held with { X = -held.X } : held, Pose.Turns[wrist]);
    }

    void Leg(int side, float outwards, FootPlace foot)
    {
        int upper = PersonSkeleton.Leg(side, 0), lower = PersonSkeleton.Leg(side, 1), ankle = PersonSkeleton.Leg(side, 2);
        var turn = Euler.ToRotation(new(foot.Pitch, foot.Turn * outwards, 0));
        var flat = bones[ankle] + foot.At with { X = foot.At.X * outwards } * bones.LegLength;
        // A lifted heel rolls over the ball of the foot, lifted toes over the heel.
        var pivot = foot.Pitch > 0 ? bones[PersonSkeleton.Leg(side, 3)] - bones[ankle] : new Vector3(0, -bones.AnkleHeight, -0.035f * bones.Size);
        var heading = Euler.ToRotation(new(0, foot.Turn * outwards, 0));
        var target = flat + Vector3.Transform(pivot, heading) - Vector3.Transform(pivot, turn);
        var knee = Vector3.Transform(new(0, 0, 1), Euler.ToRotation(new(0, (foot.Turn + foot.Knee) * outwards, 0))) + new Vector3(0, 0.25f, 0);
        Missed = MathF.Max(Missed, Pose.Reach(upper, lower, ankle, target, knee, Vector3.UnitZ));
        Pose.Set(ankle, turn);
        Pose.Set(PersonSkeleton.Leg(side, 3), Euler.ToRotation(new(MathF.Min(foot.Pitch, 0) + MathF.Max(0, foot.Pitch - 45), foot.Turn * outwards, 0)));
    }
}
