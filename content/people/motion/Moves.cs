using System.Numerics;
using Quarv.Engine;
using static System.MathF;

namespace Quarv.Content;

/// <summary>What people do on the spot. Every move is a stance for a time in seconds.</summary>
public static class Moves
{
    static readonly Vector3 Behind = new(0.15f, 0, -1);

    static HandPlace Hangs(float out_, float ahead, float bent = 0.03f) => new(new(out_, -0.985f + bent + 0.35f * ahead, ahead), Behind, 0.27f, new(0, 22, 0));

    static HandPlace Lying(Vector3 at, Vector3 elbow, Vector3 palm, Vector3 way, float curl) => new(at, elbow, curl) { Looks = (palm, way), Lies = 1 };

    /// <summary>What the hands do: first the one over the free leg.</summary>
    static readonly (HandPlace Free, HandPlace Firm)[] ways =
    [
        (Hangs(0.090f, 0.13f), Hangs(0.095f, 0.02f)),
        (Hangs(0.097f, 0.03f), new(new(0.118f, -0.58f, -0.02f), new(1, -0.1f, -0.45f), 0.2f) { On = RestsOn.Hip, Rests = 1 }),
        (Hangs(0.097f, 0.04f), Hangs(0.092f, 0.14f, 0.06f)),
        (Lying(new(-0.20f, -0.80f, 0.34f), new(0.9f, 0, -0.7f), new(-0.2f, 0, -1), new(-0.8f, -0.6f, 0.1f), 0.22f),
            Lying(new(-0.20f, -0.82f, 0.27f), new(0.9f, 0, -0.7f), new(-0.2f, 0, -1), new(-0.8f, -0.6f, 0.1f), 0.15f)),
        // Folded: one forearm lies above the other, and its hand on the other arm.
        (Lying(new(-0.395f, -0.40f, 0.35f), new(0.75f, -0.65f, 0.15f), new(-0.30f, 0, -0.9f), new(-0.92f, 0.12f, -0.30f), 0.15f),
            Lying(new(-0.40f, -0.585f, 0.30f), new(0.88f, -0.55f, 0), new(-0.20f, 0, -1), new(-0.82f, 0.52f, -0.27f), 0.1f)),
        (Hangs(0.165f, 0.12f), Hangs(0.165f, 0.03f)), (Hangs(0.155f, 0.03f), Hangs(0.155f, 0.13f)),
    ];

    static int people;

    /// <summary>Over a skirt hands hang farther out. Both stay in sight: behind the back an arm would seem to be missing.</summary>
    /// <param name="isShown">Nothing lies before what he wears, and from behind one sees both arms.</param>
    public static int[] WaysFor(Outfit outfit, bool isShown = false) => outfit switch
    {
        { HasSkirt: true } => isShown ? [5, 6] : [5, 3, 6, 4],
        _ => isShown ? [0, 1, 2] : [0, 3, 1, 2, 4],
    };

    /// <summary>Whoever comes next to somebody stands in another way.</summary>
    public static float NextCharacter(Outfit outfit, bool isShown = false)
    {
        int[] among = WaysFor(outfit, isShown);
        return among[(uint)Interlocked.Increment(ref people) % among.Length] + 0.9f * Random.Shared.NextSingle();
    }

    /// <summary>How the free leg stands while the other one bears him, and how far the hips are out over that.</summary>
    static readonly (FootPlace Free, float Out)[] legs =
    [
        (new(new(0.020f, 0, 0.13f), 0, 30, 6), 0.040f), (new(new(-0.005f, 0, 0.07f), 0, 24, 4), 0.044f), (new(new(0.010f, 0, -0.09f), 0, 34), 0.036f),
        (new(new(0.045f, 0, 0.04f), 0, 20, 4), 0.030f), (new(new(0, 0, 0.10f), 0, 14, -4), 0.042f),
    ];

    /// <param name="character">Its whole part tells what his hands do, the rest how his legs stand.</param>
    public static Stance Idle(float time, float character = 0)
    {
        character = Abs(character);
        float breath = Sin(time * 1.7f + character), shift = 0.85f + 0.15f * Sin(time * 0.45f + character * 3);
        var way = ways[(int)character % ways.Length];
        var (free, over) = legs[(int)(character * 11) % legs.Length];
        float side = (int)(character * 7) % 2 == 0 ? shift : -shift;
        // The foot that bears him stands below his head, that hip is higher and its shoulder lower.
        FootPlace firm = new(new(-0.035f, 0, -0.02f), 0, 8);
        float hips = 7 * side, back = -11 * side;
        var (freeHand, firmHand) = (Hung(way.Free, -(hips + back) * Sign(side)), Hung(way.Firm, (hips + back) * Sign(side)));
        return new()
        {
            Hips = new(over * side, -0.016f - 0.05f * over * shift, 0.012f + 0.004f * breath),
            HipsTurn = new(0, 10 * side, hips),
            Back = new(1.2f * breath - 2, -16 * side, back),
            Head = new(1 + breath, Looks(time, character), 6 * side),
            Left = side > 0 ? freeHand : firmHand, Right = side > 0 ? firmHand : freeHand,
            LeftFoot = side > 0 ? free : firm, RightFoot = side > 0 ? firm : free,
        };

        // Arms hang straight down, however the chest leans.
        HandPlace Hung(HandPlace hand, float leans) => hand with { At = hand.At + new Vector3(hand.At.Y < -0.9f ? -leans * PI / 180 : 0, 0.004f * breath, 0) };
    }

    /// <summary>Degrees to something that he looks at for some seconds, then to something else.</summary>
    static float Looks(float time, float character)
    {
        float round = time / (3.5f + character % 1 * 2) + character * 5, turn = Floor(round);
        return float.Lerp(At(turn), At(turn + 1), Distances.Step(0.84f, 1, round - turn));

        float At(float turn) => 34 * Sin(turn * 2.4f + character * 9);
    }

    /// <summary>Tells something with one hand, now and then with both, and listens between.</summary>
    public static Stance Talk(float time, float character = 0)
    {
        float beat = Sin(time * 3.1f + character), slow = Sin(time * 1.3f + character * 2), tells = Tells(time, character),
            both = tells * Distances.Step(0.1f, 0.5f, Sin(time * 0.8f + character * 3));
        var idle = Idle(time, character);
        HandPlace right = Open(new(0.15f + 0.09f * slow, -0.38f + 0.09f * beat, 0.54f + 0.05f * beat), 0.35f + 0.25f * slow, 0.25f + 0.2f * beat),
            left = Open(new(0.15f + 0.07f * beat, -0.46f - 0.06f * slow, 0.50f), 0.35f + 0.2f * beat, 0.1f - 0.15f * slow);
        return idle with
        {
            Back = idle.Back + new Vector3(3 + 2 * slow, 4 * slow, 2 * beat), Head = new(3 + 4 * Sin(time * 4.3f) * tells, 6 * slow, 5 * Sin(time * 1.1f)),
            Right = HandPlace.Mix(idle.Right.Alone, right, tells), Left = HandPlace.Mix(idle.Left.Alone, left, both),
        };
    }

    /// <summary>An open hand, its palm half up, as if something lay on it.</summary>
    public static HandPlace Open(Vector3 at, float outwards, float up) => new(at, new(0.5f, -0.9f, -0.5f), 0.04f) { Looks = (new(-0.75f, 0.75f, 0), new(outwards, up, 1)), Lies = 0.9f };

    static float Tells(float time, float character) => Distances.Step(-0.98f, -0.85f, Sin(time * 0.55f + character));

    /// <summary>How wide his mouth is open meanwhile.</summary>
    public static float Speaks(float time, float character) => Tells(time, character) * (0.45f + 0.55f * Abs(Sin(time * 7.3f) * Sin(time * 4.1f + 1)));

    /// <summary>Arms folded, he shakes his head.</summary>
    public static Stance Refuse(float time, float character = 0) => Idle(time, 4 + Abs(character) % 1) with { Back = new(-3, 0, 0), Head = new(8, 30 * Sin(time * 6.5f), 0) };

    /// <summary>Once, a hand on the heart.</summary>
    public static Stance Bow(float time, float character = 0)
    {
        float deep = time < 2.2f ? Sin(time / 2.2f * MathF.PI) : 0, hand = MathF.Min(1, deep * 2);
        var idle = Idle(time, character);
        return idle with
        {
            Back = idle.Back + new Vector3(38 * deep, 0, 0), Head = idle.Head + new Vector3(14 * deep, 0, 0),
            Right = hand < 0.05f ? idle.Right
                : HandPlace.Mix(idle.Right, new(new(-0.10f, -0.42f, 0.34f), new(1, -0.7f, 0.1f), 0.3f, new(0, -70, 0)), hand),
        };
    }

    // Hands lie at a quarter to three, over the spokes.
    const float Hands = 71, OffSpoke = 19, GoesAlong = 28;

    /// <summary>Where a hand lies on a wheel, in degrees from its top. It goes with the rim for a while; then the rim slides through it, and it steps over spokes.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    public static float HandOnWheel(int side, float turned)
    {
        float at = side * Hands + Math.Clamp(turned, -GoesAlong, GoesAlong);
        foreach (float spoke in (ReadOnlySpan<float>)[90, 180, 270])
            if (MathF.IEEERemainder(at - spoke - turned, 360) is var off && MathF.Abs(off) < OffSpoke) at += MathF.CopySign(OffSpoke, off) - off;
        return at;
    }

    /// <summary>What the hands of who drives do to the rim.</summary>
    public static Dab[] OnRim(Seat seat, float left, float right) =>
        seat.WheelRadius == 0 ? [] : [seat.ShadeOf(left, -1), seat.ShadeOf(right, 1)];

    /// <summary>Of somebody who leans back as a driver does.</summary>
    static readonly HandPlace onThigh = new(new(-0.03f, -0.75f, 0.30f), new(0.9f, -0.7f, -0.3f), 0.15f, new(0, 75, 0));

    /// <summary>Sits and holds the wheel. Places are metres in the figure's own space; all else is degrees: of his hands from the top of the wheel, and how far he steers to the right.</summary>
    public static Stance Drive(PersonSkeleton bones, Seat seat, float left, float right, float steer, float look = 0)
    {
        float leg = bones.LegLength;
        var hips = seat.Hips - bones[PersonSkeleton.Hips];
        bool rides = seat.WheelRadius == 0 && !seat.Rests;
        HandPlace hand = seat.Rests ? onThigh : new(default, new(0.30f, -1, -0.2f), 0);
        FootPlace Pedal(float x, float press) =>
            new((new Vector3(x, seat.Floor + (rides ? 0 : 0.02f), seat.Pedals) - bones[PersonSkeleton.Leg(1, 2)] with { Y = 0 }) / leg, rides ? 0 : -28 + press, rides ? 10 : 5, 8);
        return new()
        {
            Hips = hips / leg, HipsTurn = new(-20, 0, 0), Back = new(2 + seat.Lean, steer * 0.03f, -steer * 0.03f), Head = new(15, look, 0),
            Holding = seat.Rests ? 0 : 1, LeftHold = seat.Grip(bones, left, -1), RightHold = seat.Grip(bones, right, 1), Left = hand, Right = hand,
            LeftFoot = Pedal(seat.FeetApart, 0), RightFoot = Pedal(seat.FeetApart - (rides ? 0 : 0.03f), 8),
        };
    }
}

/// <summary>Where a driver sits, in metres: hip joint, wheel and pedals.</summary>
public sealed record Seat
{
    const float HalfBar = 0.29f;

    public Vector3 Hips { get; init; }
    public Vector3 Wheel { get; init; }

    /// <summary>None for a bar, which is held from above.</summary>
    public float WheelRadius { get; init; }

    /// <summary>There is neither wheel nor bar: hands lie on thighs.</summary>
    public bool Rests { get; init; }

    /// <summary>Half as thick as the rim: hands are as large as they must be to close round it.</summary>
    public float HalfRim { get; init; }

    public float Floor { get; init; }
    public float Pedals { get; init; }

    /// <summary>Of each foot from the middle.</summary>
    public float FeetApart { get; init; }

    /// <summary>Degrees that he bends forwards.</summary>
    public float Lean { get; init; }

    /// <summary>For a hand that is closed round the rim, with its thumb up.</summary>
    /// <param name="degrees">From the top of the wheel, to the right.</param>
    /// <param name="side">-1 left, 1 right.</param>
    public Hold Grip(PersonSkeleton bones, float degrees, int side)
    {
        if (WheelRadius == 0) return HoldOf(bones, side, Wheel + new Vector3(side * HalfBar, 0, 0), -Vector3.UnitY, Vector3.UnitZ);
        var (sin, cos) = SinCos(degrees * PI / 180);
        var (leanSin, leanCos) = SinCos(Seating.WheelLean * PI / 180);
        var (aside, straight) = GripHand.Over;
        Vector3 outwards = new(sin, cos * leanCos, cos * leanSin), ahead = new(0, -leanSin, leanCos);
        Vector3 palm = ahead * aside - outwards * straight, way = ahead * straight + outwards * aside;
        return HoldOf(bones, side, Wheel + outwards * WheelRadius, palm, way);
    }

    /// <summary>Below the thumb a hand keeps the light from the rim.</summary>
    public Dab ShadeOf(float degrees, int side)
    {
        const float off = -16, length = 0.026f, over = 0.0040f, dark = 0.55f;
        var (sin, cos) = SinCos((degrees + off * side) * PI / 180);
        var (leanSin, leanCos) = SinCos(Seating.WheelLean * PI / 180);
        Vector3 outwards = new(sin, cos * leanCos, cos * leanSin), near = new(0, leanSin, -leanCos);
        return new(Wheel + outwards * WheelRadius + near * (HalfRim + 0.0005f - over), Vector3.Cross(outwards, near) * length, outwards * 0.016f, near * over, dark);
    }

    Hold HoldOf(PersonSkeleton bones, int side, Vector3 held, Vector3 palm, Vector3 way)
    {
        float size = HalfRim / GripHand.Rim;
        way = way * GripHand.Climbs.Cos + Vector3.Cross(palm, way) * side * GripHand.Climbs.Sin;
        return new(held - (palm * GripHand.Held.X + way * GripHand.Held.Y) * size, PersonSkeleton.HandTurn(side, palm, way), size / bones.HandSize);
    }
}
