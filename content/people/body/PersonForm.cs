using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>The naked form as distances, part by part. Clothes are the same parts with some room inside.</summary>
public sealed class PersonForm
{
    readonly record struct Ring(float Y, float Width, float Depth, float Z);

    // Half the thickness from the first joint (0) over the second (1) to the third (2).
    static readonly Curve leg = new((0, 0.083f), (0.35f, 0.076f), (0.80f, 0.055f), (1, 0.049f), (1.28f, 0.0545f), (1.45f, 0.051f), (1.75f, 0.036f), (2, 0.030f)),
        arm = new((0, 0.044f), (0.40f, 0.041f), (0.85f, 0.033f), (1, 0.0325f), (1.22f, 0.036f), (1.65f, 0.027f), (2, 0.0215f)),
        slimArm = new((0, 0.047f), (0.35f, 0.042f), (0.85f, 0.035f), (1, 0.034f), (1.25f, 0.035f), (1.70f, 0.0265f), (2, 0.0215f)),
        hang = new((0, 0.080f), (0.5f, 0.073f), (0.9f, 0.063f), (1.25f, 0.0615f), (1.6f, 0.055f), (2, 0.051f));

    readonly Ring[] rings;
    readonly PersonSkeleton bones;
    readonly PersonShape shape;

    public PersonSkeleton Bones => bones;
    public PersonShape Shape => shape;
    public float Size { get; }
    public Vector3 HeadMiddle { get; }

    /// <summary>Hands are closed round a rim.</summary>
    public bool Grips { get; init; }

    /// <summary>The right hand lies round a cup.</summary>
    public bool HoldsCup { get; init; }

    public float HeadSize => bones.HeadSize;
    public float Shoulder { get; }
    public float Hip { get; }

    public PersonForm(PersonShape shape)
    {
        this.shape = shape;
        bones = new(shape);
        Size = bones.Size;
        HeadMiddle = new(0, shape.Height - 0.118f * HeadSize, -0.012f * Size);
        Shoulder = bones[PersonSkeleton.Arm(1, 0)].Y;
        Hip = bones[PersonSkeleton.Leg(1, 0)].Y;
        float belly = shape.Belly * 0.032f;
        rings =
        [
            At(-0.20f, 0.135f * shape.Hips, 0.088f, -0.008f),
            At(0.02f, 0.163f * shape.Hips, 0.112f * (0.6f + 0.4f * shape.Hips), -0.010f),
            At(0.18f, 0.155f * float.Lerp(shape.Hips, shape.Waist, 0.5f) + belly * 0.5f, 0.104f + belly * 0.6f, belly * 0.7f),
            At(0.38f, 0.130f * shape.Waist + belly * 0.6f, 0.094f * shape.Waist + belly, belly),
            At(0.62f, 0.152f * shape.Chest, 0.108f * shape.Chest + belly * 0.4f, belly * 0.3f + 0.002f),
            At(0.82f, 0.163f * shape.Chest, 0.108f * shape.Chest, -0.004f),
            At(0.96f, 0.140f * shape.Shoulders, 0.084f * shape.Chest, -0.014f),
            At(1.10f, 0.078f * shape.Shoulders, 0.060f, -0.024f),
            At(1.22f, 0.048f, 0.046f, -0.026f),
        ];
        Ring At(float share, float width, float depth, float z) => new(float.Lerp(Hip, Shoulder, share), width * Size, depth * Size, z * Size);
    }

    /// <summary>Straight clothes do not follow the waist.</summary>
    public float Torso(Vector3 p, float room, float straight = 0)
    {
        int i = 0;
        while (i < rings.Length - 2 && p.Y > rings[i + 1].Y) i++;
        Ring a = rings[i], b = rings[i + 1], before = rings[Math.Max(i - 1, 0)], after = rings[Math.Min(i + 2, rings.Length - 1)];
        float t = Math.Clamp((p.Y - a.Y) / (b.Y - a.Y), 0, 1);
        float Smooth(float w, float x, float y, float z) => x + 0.5f * t * (y - w + t * (2 * w - 5 * x + 4 * y - z + t * (3 * (x - y) + z - w)));
        float width = Smooth(before.Width, a.Width, b.Width, after.Width), depth = Smooth(before.Depth, a.Depth, b.Depth, after.Depth),
            shift = Smooth(before.Z, a.Z, b.Z, after.Z);
        if (straight > 0)
        {
            float share = (p.Y - Hip) / (Shoulder - Hip);
            float loose = straight * Step(0.95f, 0.6f, share);
            width = float.Lerp(width, MathF.Max(width, (0.140f + 0.016f * share) * Size * MathF.Max(shape.Chest, shape.Hips)), loose);
            depth = float.Lerp(depth, MathF.Max(depth, 0.104f * Size), loose);
        }
        float d = Oval(p.X, p.Z - shift, width + room, depth + room);
        d = Both(d, MathF.Max(rings[0].Y - room - p.Y, p.Y - rings[^1].Y - room), 0.03f * Size);
        if (shape.Bust > 0)
        {
            float y = float.Lerp(Hip, Shoulder, 0.73f);
            var q = p with { X = MathF.Abs(p.X) };
            d = Join(d, Ball(q, new(0.064f * Size, y, 0.060f * Size), new Vector3(0.060f, 0.066f, 0.050f) * Size * shape.Bust + new Vector3(room)),
                0.07f * Size);
        }
        return d;
    }

    public Vector3 Mirror(Vector3 p) => p with { X = MathF.Abs(p.X) };

    /// <summary>Bones do not swell where they meet, as they would if each were a form of its own.</summary>
    static float Limb(Vector3 p, Vector3 a, Vector3 b, Vector3 c, Func<float, float> thick, float calf = 0)
    {
        float Part(Vector3 from, Vector3 to, float start)
        {
            var along = to - from;
            float t = Math.Clamp(Vector3.Dot(p - from, along) / along.LengthSquared(), 0, 1), at = start + t;
            var middle = from + along * t;
            middle.Z -= calf * Step(1, 1.3f, at) * Step(1.75f, 1.35f, at);
            return Vector3.Distance(p, middle) - thick(at);
        }
        return MathF.Min(Part(a, b, 0), Part(b, c, 1));
    }

    /// <param name="loose">How much wider than that it hangs at the end.</param>
    public float Arm(Vector3 p, float room, float loose = 0)
    {
        float s = Size * shape.Limbs;
        var thick = Grips ? slimArm : arm;
        return Limb(Mirror(p), bones[PersonSkeleton.Arm(1, 0)], bones[PersonSkeleton.Arm(1, 1)], bones[PersonSkeleton.Arm(1, 2)],
            at => thick.At(at) * s + room + loose * Step(0.3f, 1.6f, at));
    }

    /// <summary>How far along the arm a point lies: 0 shoulder, 1 wrist.</summary>
    public float AlongArm(Vector3 p) =>
        Vector3.Dot(Mirror(p) - bones[PersonSkeleton.Arm(1, 0)], PersonSkeleton.ArmWay) / bones.ArmLength;

    public float Leg(Vector3 p, float room, float loose = 0)
    {
        float s = Size * (0.5f + 0.5f * shape.Limbs), hips = 0.5f + 0.5f * shape.Hips;
        return Limb(Mirror(p), bones[PersonSkeleton.Leg(1, 0)], bones[PersonSkeleton.Leg(1, 1)], bones[PersonSkeleton.Leg(1, 2)],
            at => leg.At(at) * s * float.Lerp(hips, 1, MathF.Min(at, 1)) + room + loose * Step(0.2f, 1.2f, at), 0.013f * s);
    }

    /// <summary>Hangs straight from the thigh and does not follow knee and calf.</summary>
    /// <param name="wide">How much wider it is cut below the knee.</param>
    public float Trouser(Vector3 p, float room, float wide)
    {
        // Legs of children stand so near that wide ones would melt into a skirt.
        float s = Size * (0.5f + 0.5f * shape.Limbs), hips = 0.5f + 0.5f * shape.Hips, slim = 0.80f + 0.20f * Step(0.65f, 0.90f, Size);
        return Limb(Mirror(p), bones[PersonSkeleton.Leg(1, 0)], bones[PersonSkeleton.Leg(1, 1)], bones[PersonSkeleton.Leg(1, 2)],
            at => MathF.Max(leg.At(at) * float.Lerp(hips, 1, MathF.Min(at, 1)), hang.At(at) * slim) * s + room + wide * Step(0.6f, 1.6f, at), 0.007f * s);
    }

    /// <summary>From the wrist, in the hand's own axes and in hand sizes.</summary>
    public Vector3 InHand(Vector3 p) => PersonSkeleton.ToHand(Mirror(p) - bones[PersonSkeleton.Arm(1, 2)]) / bones.HandSize;

    public float Hand(Vector3 p, float room)
    {
        bool cup = HoldsCup && p.X > 0;
        float s = bones.HandSize, r = room / s;
        var local = InHand(p);
        if (Grips) return GripHand.At(local, r) * s;
        return FreeHand.At(local, r, cup) * s;
    }

    /// <summary>What is drawn on hands that hold a rim, as the right one is at rest.</summary>
    public HandMarks DrawnOnHands()
    {
        var wrist = bones[PersonSkeleton.Arm(1, 2)];
        float s = bones.HandSize;
        HandMarks marks = new(wrist + 0.07f * s * PersonSkeleton.ArmWay, 0.15f * s);
        foreach (var (kind, at, along, outwards, half, faint) in GripHand.Drawn())
            marks.Add(kind, wrist + PersonSkeleton.FromHand(at) * s, PersonSkeleton.FromHand(along), PersonSkeleton.FromHand(outwards), half * s, faint);
        return marks;
    }

    /// <summary>A hand for figures far away.</summary>
    public float Mitten(Vector3 p)
    {
        var local = InHand(p);
        float d = Cone(local, default, new(0, 0.04f, 0), 0.025f, 0.030f);
        d = Join(d, Grips ? Ball(local, new(0.016f, 0.070f, 0), new(0.034f, 0.046f, 0.044f))
            : Ball(local, new(0.004f, 0.090f, 0), new(0.018f, 0.070f, 0.036f)), 0.02f);
        return Join(d, Cone(local, new(0.008f, 0.035f, 0.026f), new(0.012f, 0.066f, 0.042f), 0.018f, 0.018f), 0.02f) * bones.HandSize;
    }

    /// <summary>The head without its features. Room grows the skull for hats and hair.</summary>
    public float Head(Vector3 p, float room = 0)
    {
        var q = (p - HeadMiddle) / HeadSize;
        var m = Mirror(q);
        float r = room / HeadSize, jaw = shape.Jaw, chin = shape.Chin;
        float d = Ball(q, new(0, 0.030f, -0.014f), new Vector3(0.077f, 0.088f, 0.098f) + new Vector3(r));
        d = Join(d, Ball(q, new(0, -0.028f * chin, 0.014f), new Vector3(0.064f * (0.5f + 0.5f * jaw), 0.066f, 0.070f) + new Vector3(r)), 0.034f);
        // From the corner below the ear to the chin.
        d = Join(d, Cone(m, new(0.042f * jaw, -0.056f * chin, 0.004f), new(0.012f * jaw, -0.090f * chin, 0.052f), 0.014f + r, 0.015f * jaw + r),
            0.030f);
        d = Join(d, Ball(q, new(0, -0.093f * chin, 0.056f), new Vector3(0.019f * jaw, 0.014f, 0.015f) + new Vector3(r)), 0.022f);
        d = Join(d, Ball(m, new(0.040f, -0.030f, 0.046f), new Vector3(0.019f, 0.018f, 0.017f) + new Vector3(r)), 0.030f); // cheeks
        // Flat below, so that the jaw has an edge over the neck.
        return Both(d, 0.82f * (JawLine(q) - q.Y) - r - 0.05f * Step(0.018f, -0.020f, q.Z), 0.012f) * HeadSize;
    }

    /// <summary>The height of the jaw's lower edge, from the chin up to the ear.</summary>
    float JawLine(Vector3 q) => (-0.061f - 0.71f * Math.Clamp(q.Z, -0.030f, 0.070f)) * shape.Chin - 0.004f;

    /// <summary>Little light reaches the throat below a chin.</summary>
    public float UnderJaw(SurfacePoint point)
    {
        var q = (point.Position - HeadMiddle) / HeadSize;
        if (q.Y > JawLine(q) + 0.012f) return 0;
        float Covered(float up) => Step(0.005f, -0.014f, Head(point.Position + (new Vector3(0, up, 0.25f * up) + 0.005f * point.Normal) * HeadSize) / HeadSize);
        return (0.8f * Covered(0.020f) + 0.7f * Covered(0.046f) + 0.7f * Covered(0.078f)) * Step(0.012f, -0.002f, q.Y - JawLine(q)) * Step(-0.006f, 0.026f, q.Z);
    }

    public float Face(Vector3 p)
    {
        var q = (p - HeadMiddle) / HeadSize;
        var m = Mirror(q);
        float d = Head(p) / HeadSize, nose = shape.Nose;
        // Few and soft: eyes, brows and lips are painted, and every edge under them would look like a wrinkle.
        d = -Join(-d, Ball(m, new(0.034f, 0.002f, 0.112f), new(0.026f, 0.020f, 0.026f)), 0.022f); // sockets
        d = Join(d, Ball(m, new(0.0335f, -0.001f, 0.0570f), new(0.0260f, 0.0240f, 0.0225f)), 0.008f);
        float tip = 0.088f + 0.009f * nose;
        d = Join(d, Cone(q, new(0, 0.004f, 0.076f), new(0, -0.022f, tip - 0.006f), 0.0050f, 0.0080f), 0.016f);
        d = Join(d, Ball(q, new(0, -0.0255f, tip - 0.002f), new(0.0105f + 0.0020f * nose, 0.0090f, 0.0095f)), 0.010f);
        d = Join(d, Ball(q, new(0, -0.0600f, 0.0680f), new(0.0300f, 0.0180f, 0.0130f)), 0.024f); // lips
        float ear = Ball(m, new(0.075f, -0.006f, -0.010f), new(0.010f, 0.028f, 0.017f));
        ear = -Join(-ear, Ball(m, new(0.086f, -0.002f, -0.004f), new(0.0070f, 0.017f, 0.009f)), 0.005f);
        return Join(d, ear, 0.008f) * HeadSize;
    }

    /// <summary>Light falls on a head as on an egg with a nose and ears: so it is clean and soft from any side.</summary>
    public Vector3 LitFace(SurfacePoint point)
    {
        var q = (point.Position - HeadMiddle) / HeadSize;
        var egg = Vector3.Normalize((q - new Vector3(0, -0.004f, -0.004f)) / new Vector3(0.0064f, 0.0125f, 0.0098f));
        float nose = Step(0.030f, 0.014f, new Vector3(q.X, 0.7f * (q.Y + 0.018f), 0.8f * (q.Z - 0.092f)).Length()),
            ear = Step(0.068f, 0.078f, MathF.Abs(q.X)) * Step(-0.055f, -0.035f, q.Y) * Step(0.050f, 0.035f, q.Y),
            neck = MathF.Max(Step(0.020f, 0.004f, Neck(point.Position) / HeadSize), Step(0.002f, -0.008f, q.Y - JawLine(q)));
        return Vector3.Normalize(Vector3.Lerp(egg, point.Normal, MathF.Max(0.2f, MathF.Max(nose, MathF.Max(ear, neck)))));
    }

    public float Neck(Vector3 p, float room = 0)
    {
        Vector3 low = bones[PersonSkeleton.Neck], high = bones[PersonSkeleton.Head];
        float s = Size * (0.25f + 0.40f * shape.Limbs + 0.35f * shape.Jaw);
        return Join(Cone(p, low - new Vector3(0, 0.05f * Size, 0), high + new Vector3(0, 0.02f, -0.010f) * Size, 0.0435f * s + room, 0.0375f * s + room),
            // Behind, it goes up to the back of the head.
            Cone(p, low + new Vector3(0, -0.04f, -0.010f) * Size, high + new Vector3(0, 0.045f, -0.036f) * Size, 0.0385f * s + room, 0.0375f * s + room), 0.015f * Size);
    }

    /// <summary>How little tops follow the waist.</summary>
    public float Straight => shape.Bust > 0 ? 0.25f : 0.55f;

    /// <summary>Chest, arms and neck as one soft form; skin and shirts share it, so they never cross.</summary>
    public float Trunk(Vector3 p, float room, float straight = 0, float loose = 0, float sleeve = 9)
    {
        var q = Mirror(p);
        float d = Torso(p, room, straight);
        float slope = Cone(q, new(0.028f * Size, bones[PersonSkeleton.Neck].Y - 0.022f * Size, -0.022f * Size),
            bones[PersonSkeleton.Arm(1, 0)] + new Vector3(-0.020f, -0.008f, -0.004f) * Size, 0.040f * Size + room, 0.041f * Size + room);
        d = Join(d, slope, 0.04f * Size);
        float arm = Arm(p, room * 0.75f, loose);
        if (sleeve < 2) arm = MathF.Max(arm, (AlongArm(p) - sleeve) * bones.ArmLength);
        d = Join(d, arm, 0.045f * Size);
        return Join(d, Neck(p, room), 0.035f * Size);
    }

    public float Foot(Vector3 p, float room)
    {
        p = Mirror(p);
        var ankle = bones[PersonSkeleton.Leg(1, 2)];
        var q = (p - ankle with { Y = 0 }) / Size;
        float r = room / Size;
        float d = Ball(q, new(0, 0.030f, 0.000f), new Vector3(0.034f, 0.036f, 0.046f) + new Vector3(r));
        d = Join(d, Ball(q, new(0.003f, 0.026f, 0.115f), new Vector3(0.044f, 0.028f, 0.072f) + new Vector3(r)), 0.06f);
        d = Join(d, Cone(q, new(0, 0.10f, 0.0f), new(0, 0.045f, 0.045f), 0.036f + r, 0.034f + r), 0.04f);
        return MathF.Max(d * Size, -p.Y);
    }
}
