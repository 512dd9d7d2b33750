using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>What people have with them: over the shoulder, or in the right hand.</summary>
public sealed class Carrying(PersonForm form)
{
    /// <summary>The middle of a cup in the hand, from the wrist towards the palm and along the hand.</summary>
    public static readonly Vector2 Cup = new(0.052f, 0.082f);

    readonly float size = form.Size;
    readonly PersonSkeleton bones = form.Bones;

    /// <param name="over">How far straps stand off the body.</param>
    public IEnumerable<BodyPiece> Things(Carried kind, PersonWeights weights, float over)
    {
        switch (kind)
        {
            case Carried.ShoulderBag:
                Vector3 bag = new(-0.215f * size * form.Shape.Hips, form.Hip + 0.02f * size, 0), shoulder = new(0.105f * size, form.Shoulder + 0.05f * size, 0);
                var across = Vector3.Normalize(new Vector3(shoulder.Y - bag.Y, bag.X - shoulder.X, 0));
                // Soft, fuller below, with a flap that hangs over its outer side.
                yield return new(BodySlot.Pack, p => Join(Box(p, bag - new Vector3(0, 0.025f, 0) * size, new Vector3(0.040f, 0.080f, 0.130f) * size, 0.036f * size),
                    Box(p, bag + new Vector3(0.006f, 0.045f, 0) * size, new Vector3(0.024f, 0.055f, 0.112f) * size, 0.022f * size), 0.02f * size),
                    bag - new Vector3(0.07f, 0.13f, 0.16f) * size, bag + new Vector3(0.07f, 0.13f, 0.16f) * size, _ => Weights.On(PersonSkeleton.Hips), 0.8f);
                yield return new(BodySlot.Belt, p => Box(p, bag + new Vector3(-0.030f, 0.040f, 0) * size, new Vector3(0.018f, 0.066f, 0.122f) * size, 0.016f * size),
                    bag - new Vector3(0.07f, 0.05f, 0.16f) * size, bag + new Vector3(0.03f, 0.13f, 0.16f) * size, _ => Weights.On(PersonSkeleton.Hips), 0.8f);
                yield return new(BodySlot.Belt, p => MathF.Max(MathF.Max(form.Trunk(p, over, form.Straight, 0, 0.3f), bag.Y - p.Y),
                    MathF.Abs(Vector3.Dot(p - shoulder, across)) - 0.021f * size),
                    new(-0.24f * size, bag.Y, -0.22f * size), new(0.20f * size, form.Shoulder + 0.13f * size, 0.22f * size), weights.Body, 0.6f);
                break;
            case Carried.Bag:
                yield return InHand(BodySlot.Pack, q =>
                {
                    // It hangs open a little, and narrows towards its rim.
                    float up = MathF.Max(0, 0.36f - q.Y);
                    return 0.8f * Box(new(q.X * (1 + 2.2f * up), q.Y, q.Z * (1 + 1.1f * up)), new(0.010f, 0.335f, 0), new(0.046f, 0.125f, 0.145f), 0.03f);
                }, 0.48f, 0.9f);
                yield return InHand(BodySlot.Belt, q => MathF.Min(Cone(q with { Z = MathF.Abs(q.Z) }, new(0.012f, 0.086f, 0.022f), new(0.010f, 0.225f, 0.078f), 0.011f, 0.011f),
                    Cone(q, new(0.012f, 0.086f, -0.03f), new(0.012f, 0.086f, 0.03f), 0.011f, 0.011f)), 0.24f, 0.45f);
                break;
            case Carried.Phone:
                yield return InHand(BodySlot.Lens, q => Box(q, new(0.0275f, 0.100f, 0.002f), new(0.0055f, 0.074f, 0.036f), 0.005f), 0.20f, 0.45f);
                break;
            case Carried.Cup:
                // Wider at the top, with a lid.
                yield return InHand(BodySlot.Mask, q => MathF.Max(Oval(q.X - Cup.X, q.Y - Cup.Y, 0.034f + 0.09f * q.Z, 0.034f + 0.09f * q.Z), MathF.Abs(q.Z - 0.010f) - 0.058f), 0.14f, 0.45f);
                yield return InHand(BodySlot.Trim, q => MathF.Max(Oval(q.X - Cup.X, q.Y - Cup.Y, 0.043f, 0.043f), MathF.Abs(q.Z - 0.070f) - 0.006f), 0.14f, 0.45f);
                break;
        }
    }

    /// <summary>The left hand holds the stick upright before the shoulder, so that the canopy is level over the head.</summary>
    public static Stance Under(Stance stance, bool umbrella) => !umbrella ? stance
        : stance with { Right = stance.Right.Alone, Left = new(new(-0.02f, -0.36f, 0.22f), new(0.45f, -1, -0.45f), 0.95f) { Level = 1 } };

    /// <param name="field">From the wrist: towards the palm, along the hand, towards the thumb.</param>
    BodyPiece InHand(BodySlot slot, Func<Vector3, float> field, float long_, float fine)
    {
        float s = bones.HandSize;
        Vector3 wrist = bones[PersonSkeleton.Arm(1, 2)], end = wrist + PersonSkeleton.ArmWay * long_ * s, room = new(0.11f * s, 0.11f * s, 0.17f * s);
        return new(slot, p => field(PersonSkeleton.ToHand(p - wrist) / s) * s, Vector3.Min(wrist, end) - room, Vector3.Max(wrist, end) + room, _ => Weights.On(PersonSkeleton.Arm(1, 2)), fine);
    }

    /// <summary>How he holds it while he walks or stands; hands that talk or run do as they like.</summary>
    public static Stance Hold(Stance stance, Carried what, float share) => what switch
    {
        // A hand lies on the bag, or it would swing.
        Carried.ShoulderBag => stance with { Right = stance.Right.Alone, Left = HandPlace.Mix(stance.Left with { Rests = 0 }, new(new(0.17f, -0.62f, 0.26f), new(0.6f, 0.1f, -1), 0.55f, new(10, 20, 0)), 0.85f * share) },
        Carried.Bag => stance with { Left = stance.Left.Alone, Right = HandPlace.Mix(stance.Right.Alone with { Rests = 0 }, Stance.Hanging with { At = new(0.17f, -0.96f, 0.03f), Curl = 0.95f }, 0.75f) },
        Carried.Cup => stance with { Left = stance.Left.Alone, Right = HandPlace.Mix(stance.Right, new(new(0.02f, -0.50f, 0.50f), new(0.35f, -1, -0.35f), 0), share) },
        Carried.Phone => stance with
        {
            Left = stance.Left.Alone, Right = HandPlace.Mix(stance.Right, new(new(-0.10f, -0.30f, 0.56f), new(0.35f, -1, -0.2f), 0, new(0, -62, 0)), share),
            Head = Vector3.Lerp(stance.Head, new(24, -6, 0), share),
        },
        _ => stance,
    };
}
