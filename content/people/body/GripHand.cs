using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>
/// A hand closed round a steering wheel, in metres: x towards the palm, y from the wrist to the knuckles, z towards the thumb. The rim runs through it.
/// </summary>
public static class GripHand
{
    /// <summary>Half as thick as the rim that it fits.</summary>
    public const float Rim = 0.0165f;

    /// <summary>The angle by which a hand lies on the near side of the rim instead of outside it, and the one by which its knuckles point up along the rim.</summary>
    public static readonly (float Sin, float Cos) Over = MathF.SinCos(40 * MathF.PI / 180), Climbs = MathF.SinCos(36 * MathF.PI / 180);

    /// <summary>Where the middle of the rim runs, as seen from the wrist.</summary>
    public static readonly Vector2 Held = new(0.0315f, 0.074f);

    const float Ring = 0.183f;

    readonly record struct Finger(Vector3 Knuckle, Vector3 First, Vector3 Second, Vector3 Tip, float Thick);

    static readonly Finger[] fingers = [Bent(0.0315f, 26, 0.039f, 0.0092f), Bent(0.0108f, 30, 0.043f, 0.0095f), Bent(-0.0100f, 27, 0.040f, 0.0091f), Bent(-0.0295f, 19, 0.033f, 0.0080f)];
    static readonly Vector3 root = new(0.010f, 0.014f, 0.019f), joint = Round(-44, 0.0200f, 0.0130f), middle = Round(-74, 0.0440f, 0.0135f), end = Round(-120, 0.0525f, 0.0078f);

    /// <summary>Round a straight rim.</summary>
    /// <param name="degrees">0 at the back of the hand, 90 beyond the knuckles, 180 at the tips.</param>
    /// <param name="along">Towards the thumb.</param>
    /// <param name="over">How far over the rim.</param>
    static Vector3 Round(float degrees, float along, float over)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(-(Rim + over) * cos, (Rim + over) * sin, along);
    }

    /// <summary>Each bone lies against the rim, so that joints stand out.</summary>
    static Finger Bent(float along, float from, float length, float thick)
    {
        float lies = Rim + thick * 0.86f, stands = MathF.Sqrt(lies * lies + length * length / 4), second = length * 0.60f, third = length * 0.44f;
        float degrees = from;
        Vector3 knuckle = Round(degrees, along, stands - Rim), first = Round(degrees += 2 * Angle(length / 2, lies), along, stands - Rim);
        float beyond = second - length / 2;
        Vector3 next = Round(degrees += Angle(length / 2, lies) + Angle(beyond, lies), along * 0.985f, MathF.Sqrt(lies * lies + beyond * beyond) - Rim);
        lies -= thick * 0.10f;
        return new(knuckle, first, next, Round(degrees + Angle(third, lies), along * 0.97f, lies + 0.0012f - Rim), thick);

        static float Angle(float far, float near) => MathF.Atan2(far, near) * 180 / MathF.PI;
    }

    /// <summary>From the hand's own axes to those of a straight rim.</summary>
    static Vector3 ToRim(Vector3 p)
    {
        float y = p.Y - Held.Y, across = y * Climbs.Cos - p.Z * Climbs.Sin, along = y * Climbs.Sin + p.Z * Climbs.Cos, bows = along * along / (2 * Ring);
        return new(p.X - Held.X - bows * Over.Cos, across + bows * Over.Sin, along);
    }

    static Vector3 FromRim(Vector3 q)
    {
        float bows = q.Z * q.Z / (2 * Ring), across = q.Y - bows * Over.Sin;
        return new(q.X + Held.X + bows * Over.Cos, Held.Y + across * Climbs.Cos + q.Z * Climbs.Sin, q.Z * Climbs.Cos - across * Climbs.Sin);
    }

    /// <summary>Where a place round the rim lies in the hand's own axes; 0 degrees is at the back of the hand, 180 at the tips.</summary>
    public static Vector3 AtRim(float degrees, float along, float over) => FromRim(Round(degrees, along, over));

    /// <summary>What is drawn on it: kind, place, way along the finger, way out of the skin, half its size, and how faint it is.</summary>
    public static IEnumerable<(HandMark Kind, Vector3 At, Vector3 Along, Vector3 Outwards, float Half, float Faint)> Drawn()
    {
        static (HandMark, Vector3, Vector3, Vector3, float, float) Mark(HandMark kind, Vector3 at, Vector3 along, Vector3 outwards, float half, float faint = 0)
        {
            Vector3 here = FromRim(at), way = Vector3.Normalize(FromRim(at + along * 0.01f) - here), off = FromRim(at + outwards * 0.01f) - here;
            return (kind, here, way, Vector3.Normalize(off - way * Vector3.Dot(off, way)), half, faint);
        }
        for (int i = 0; i < 4; i++)
        {
            var f = fingers[i];
            yield return Mark(HandMark.Knuckle, f.Knuckle, Vector3.Normalize(f.First - f.Knuckle), Off(f.Knuckle), 0.012f);
            if (i == 3) break;
            var next = fingers[i + 1];
            yield return Mark(HandMark.Gap, (f.Knuckle + next.Knuckle) / 2 * 0.35f + (f.First + next.First) / 2 * 0.65f, Vector3.Normalize(f.First - f.Knuckle), Off(f.Knuckle), 0.009f);
            // Between the tendons.
            Vector3 between = (f.Knuckle + next.Knuckle) / 2, wrist = ToRim(new(0.001f, 0.008f, 0.008f - 0.0085f * i));
            yield return Mark(HandMark.Gap, Vector3.Lerp(between, wrist, 0.22f), Vector3.Normalize(between - wrist), -Vector3.UnitX, 0.0105f, 0.55f);
        }
        yield return Mark(HandMark.Knuckle, joint, Vector3.Normalize(middle - joint), Off(joint), 0.013f);
        yield return Mark(HandMark.Joint, middle, Vector3.Normalize(end - joint), Off(middle), 0.012f);
        yield return Mark(HandMark.Nail, end, Vector3.Normalize(end - middle), Off(end), 0.0095f);

        static Vector3 Off(Vector3 q) => Vector3.Normalize(q with { Z = 0 });
    }

    /// <summary>How far off the skin a point is.</summary>
    public static float At(Vector3 p, float room = 0)
    {
        var q = ToRim(p);
        float bar = new Vector2(q.X, q.Y).Length() - Rim;
        // The back of the hand: four bones and their tendons below one skin.
        float back = 9, tendons = 9, all = 9;
        for (int i = 0; i < 4; i++)
        {
            var f = fingers[i];
            Vector3 from = ToRim(new(0.001f, 0.008f, 0.0125f - 0.0085f * i)), knuckle = f.Knuckle, over = new(-0.0085f, -0.003f, 0);
            back = Join(back, Cone(q, from, knuckle + new Vector3(0.0045f, -0.006f, 0), 0.0112f + room, 0.0082f + room), 0.010f);
            tendons = MathF.Min(tendons, Cone(q, Vector3.Lerp(from, knuckle, 0.15f) + over * 0.75f, knuckle + over * 0.40f, 0.0020f + room, 0.0044f + room));
            float t = f.Thick + room;
            float finger = Join(Cone(q, knuckle, f.First, t * 1.12f, t * 0.98f), Join(Cone(q, f.First, f.Second, t * 1.03f, t * 0.90f), Cone(q, f.Second, f.Tip, t * 0.92f, t * 0.84f), 0.0015f), 0.0015f);
            all = Join(all, finger, 0.0012f);
        }
        // Flesh of the palm below the little finger.
        back = Join(back, Cone(q, ToRim(new(0.006f, 0.016f, -0.012f)), Round(-22, -0.030f, 0.009f), 0.0130f + room, 0.0110f + room), 0.012f);
        float d = Join(Join(back, tendons, 0.005f), all, 0.005f);
        float ball = Cone(q, ToRim(root), joint, 0.0128f + room, 0.0122f + room);
        float thumb = Join(Cone(q, joint, middle, 0.0120f + room, 0.0106f + room), Cone(q, middle, end, 0.0110f + room, 0.0098f + room), 0.002f);
        // The web between thumb and forefinger lies in the bend of the rim.
        float web = Cone(q, Round(-40, 0.0215f, 0.0075f), Round(4, 0.0270f, 0.0105f), 0.0080f + room, 0.0080f + room);
        d = Join(Join(d, Join(ball, thumb, 0.004f), 0.006f), web, 0.007f);
        // Soft skin gives way to the rim.
        return Both(d, 0.0003f - bar, 0.0012f);
    }
}
