using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>A hand that hangs, talks, points or holds something, in hand sizes: x towards the palm, y along the hand, z towards the thumb. It bends in each finger.</summary>
public static class FreeHand
{
    public const int Fingers = 4;

    /// <param name="Fan">Degrees by which it spreads towards the thumb.</param>
    readonly record struct Finger(Vector3 Knuckle, Vector3 Middle, Vector3 Last, Vector3 Tip, float Thick, float Fan);

    /// <summary>At rest each is bent a little more than the one before.</summary>
    static readonly Finger[] fingers =
    [
        Grown(new(0.0005f, 0.084f, 0.0262f), 0.067f, 0.0090f, 8, 2), Grown(new(-0.0015f, 0.087f, 0.0087f), 0.075f, 0.0093f, 2.5f, 4),
        Grown(new(-0.0010f, 0.083f, -0.0088f), 0.069f, 0.0088f, -4, 7), Grown(new(0.0020f, 0.075f, -0.0248f), 0.054f, 0.0077f, -11, 10),
    ];

    static readonly Vector3 root = new(0.0075f, 0.018f, 0.0170f), joint = new(0.0135f, 0.049f, 0.0385f), last = new(0.0170f, 0.073f, 0.0470f), tip = new(0.0200f, 0.0925f, 0.0490f);

    static Finger Grown(Vector3 knuckle, float length, float thick, float fan, float bent)
    {
        Vector3 middle = knuckle + Way(bent, 0.46f), end = middle + Way(bent + 9, 0.31f);
        return new(knuckle, middle, end, end + Way(bent + 17, 0.23f), thick, fan);

        Vector3 Way(float degrees, float share)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return share * length * new Vector3(sin, cos, MathF.Tan(fan * MathF.PI / 180));
        }
    }

    /// <summary>Where a finger bends: at its knuckle (0) and at its middle joint (1).</summary>
    public static Vector3 Joint(int finger, int part) => part == 0 ? fingers[finger].Knuckle : fingers[finger].Middle;

    public static Vector3 Thumb => joint;

    /// <summary>How a finger is turned against its rest, in the axes of the right hand.</summary>
    /// <param name="curl">0 straight, 1 a fist.</param>
    public static Quaternion Bend(int finger, int part, float curl)
    {
        // Relaxed, the small one is bent most; in a fist all are alike, and close together.
        float more = 1 + 0.22f * (finger - 1) * MathF.Max(0, 1 - curl), fan = fingers[finger].Fan;
        var (sin, cos) = MathF.SinCos(fan * MathF.PI / 180);
        var bent = About(new(0, -sin, cos), -curl * more * (part == 0 ? 72 : 98));
        return part == 0 ? About(Vector3.UnitX, -fan * MathF.Min(1, 2 * curl)) * bent : bent;
    }

    /// <summary>Places along the thumb, and how thick it is there.</summary>
    public static readonly (Vector3 At, float Thick)[] AlongThumb = [(root, 0.0145f), (joint, 0.0112f), (tip, 0.0078f)];

    /// <summary>The same for a finger.</summary>
    public static IEnumerable<(Vector3 At, float Thick)> Along(int finger, float curl = 0)
    {
        var f = fingers[finger];
        var knuckle = Bend(finger, 0, curl);
        var middle = f.Knuckle + Vector3.Transform(f.Middle - f.Knuckle, knuckle);
        yield return (f.Knuckle, f.Thick);
        yield return (middle, f.Thick * 0.92f);
        yield return (middle + Vector3.Transform(f.Tip - f.Middle, knuckle * Bend(finger, 1, curl)), f.Thick * 0.64f);
    }

    /// <summary>The thumb closes over the fingers.</summary>
    public static Quaternion BendThumb(float curl) => About(Vector3.UnitX, -34 * curl) * About(Vector3.UnitY, 62 * curl);

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);

    /// <summary>How far off the skin a point is.</summary>
    public static float At(Vector3 p, float room, bool roundCup)
    {
        // Four bones below one skin: narrow and thick at the wrist, wide and flat at the knuckles.
        float d = 9;
        for (int i = 0; i < Fingers; i++)
            d = Join(d, Cone(p, new(0.0005f, 0.004f, 0.0105f - 0.0070f * i), fingers[i].Knuckle + new Vector3(0.0015f, -0.004f, 0), 0.0142f + room, fingers[i].Thick * 1.08f + room), 0.010f);
        // The flesh below the little finger, and the ball of the thumb.
        d = Join(d, Cone(p, new(0.0060f, 0.018f, -0.0110f), new(0.0050f, 0.056f, -0.0215f), 0.0125f + room, 0.0095f + room), 0.010f);
        d = Join(d, Cone(p, root, joint - new Vector3(0.001f, 0.003f, 0.002f), 0.0150f + room, 0.0112f + room), 0.010f);
        if (roundCup) return RoundCup(p, room, d);
        float all = 9;
        foreach (var f in fingers)
        {
            float t = f.Thick;
            all = MathF.Min(all, Join(Cone(p, f.Knuckle, f.Middle, t + room, t * 0.90f + room),
                Join(Cone(p, f.Middle, f.Last, t * 0.93f + room, t * 0.80f + room), Cone(p, f.Last, f.Tip, t * 0.82f + room, t * 0.64f + room), 0.0015f), 0.0015f));
        }
        d = Join(d, all, 0.0035f);
        float thumb = Join(Cone(p, joint, last, 0.0112f + room, 0.0104f + room), Cone(p, last, tip, 0.0108f + room, 0.0078f + room), 0.002f);
        return Join(d, thumb, 0.005f);
    }

    static float RoundCup(Vector3 p, float room, float palm)
    {
        const float around = 0.0440f; // the cup and half a finger
        static Vector3 Round(float degrees, float z)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(Carrying.Cup.X + around * sin, Carrying.Cup.Y + around * cos, z);
        }
        float d = palm;
        for (int i = 0; i < Fingers; i++)
        {
            float z = 0.0285f - i * 0.0192f, thick = fingers[i].Thick;
            Vector3 first = Round(-38, z), second = Round(12, z), end = Round(i == 3 ? 34 : 46, z);
            d = Join(d, MathF.Min(Cone(p, fingers[i].Knuckle, first, thick + room, thick * 0.95f + room), MathF.Min(Cone(p, first, second, thick * 0.95f + room, thick * 0.88f + room),
                Cone(p, second, end, thick * 0.88f + room, thick * 0.68f + room))), 0.003f);
        }
        Vector3 bent = Round(206, 0.034f), over = Round(164, 0.036f);
        return Join(d, MathF.Min(Cone(p, root, bent, 0.0135f + room, 0.0108f + room), Cone(p, bent, over, 0.0108f + room, 0.0080f + room)), 0.008f);
    }

    /// <summary>How much of a point the fingers carry. Between two of them it follows both.</summary>
    /// <param name="add">Takes a finger, or -1 for the thumb, one of its joints, and its share.</param>
    /// <returns>What is left for the hand.</returns>
    public static float Weigh(Vector3 p, Action<int, int, float> add)
    {
        float along = Vector3.Dot(p - joint, Vector3.Normalize(tip - joint)), off = MathF.Min(Away(p, joint, last), Away(p, last, tip)),
            thumb = Step(-0.009f, 0.009f, along) * Step(0.0195f, 0.0155f, off);
        if (thumb > 0) add(-1, 0, thumb);
        float rest = 1 - thumb;
        if (rest <= 0 || p.Y < 0.060f) return rest;
        int near = 0, next = 1;
        Span<float> away = stackalloc float[Fingers];
        for (int i = 0; i < Fingers; i++)
        {
            var f = fingers[i];
            away[i] = MathF.Min(Away(p, f.Knuckle, f.Middle), MathF.Min(Away(p, f.Middle, f.Last), Away(p, f.Last, f.Tip)));
        }
        for (int i = 1; i < Fingers; i++) if (away[i] < away[near]) near = i;
        if (near == next) next = 0;
        for (int i = 0; i < Fingers; i++) if (i != near && away[i] < away[next]) next = i;
        float shared = 0.5f * Step(0.0030f, 0, away[next] - away[near]), hand = rest;
        foreach (var (finger, share) in (ReadOnlySpan<(int, float)>)[(near, 1 - shared), (next, shared)])
        {
            if (share <= 0) continue;
            var f = fingers[finger];
            var way = Vector3.Normalize(f.Middle - f.Knuckle);
            float knuckle = rest * share * Step(-0.009f, 0.009f, Vector3.Dot(p - f.Knuckle, way)), middle = Step(-0.006f, 0.006f, Vector3.Dot(p - f.Middle, way));
            add(finger, 0, knuckle * (1 - middle));
            add(finger, 1, knuckle * middle);
            hand -= knuckle;
        }
        return hand;
    }

    static float Away(Vector3 p, Vector3 a, Vector3 b) => Cone(p, a, b, 0, 0);
}
