/*
 * Builds each wheel as a list of pieces, where a later piece lies over an earlier one. Angles are
 * in degrees from the top, where y is negative, and lengths are shares of one scale on which the
 * rims end just below 1. Shapes are mostly drawn at the top and then turned into place with At or
 * Around. Nearly every list closes with Hub, a frame disc under a cushion that is 0.032 smaller,
 * so that a narrow edge of the frame shows; Bolts go after it, or the hub would cover them.
 */
using static Quarv.Content.Forms;
using static Quarv.Content.Stuffs;

namespace Quarv.Content;

/// <summary>The wheels that the player can buy, each from the back to the front. The horn lies in the middle of all.</summary>
static class SteeringWheels
{
    const int Black = 0x1C1D21, Steel = 0xA9B0BC, Chrome = 0xC6CCD6;

    /// <summary>
    /// Three spokes, to the sides and down. Holes cut from them must be turned by the same angles.
    /// </summary>
    static readonly Silhouette tee = At(Bar(0.2f, 0.86f, 0.12f, 0.085f), 90, 180, 270);

    /// <summary>
    /// The place in this list is the wheel's number: names and the paths of the pictures count
    /// along with it, and so do the pedals. A wheel put in the middle would shift all that follow.
    /// The entries are functions, so pieces are built only when a picture needs them.
    /// </summary>
    public static readonly IReadOnlyList<Func<Piece[]>> All =
        [Carbon, RedThread, Ivory, Rally, Roadster, ThinWood, BlueHour, Banjo, Saddle, Yoke, Trail, Neon];

    /// <summary>
    /// One more entry than there are wheels, because the standard look comes first.
    /// </summary>
    static readonly string[] names = ["Standard", "Carbon", "Red thread", "Ivory", "Rally", "Roadster", "Thin wood", "Blue hour", "Banjo", "Saddle", "Racing yoke", "Trail", "Neon"];

    /// <summary>
    /// The standard look has the number -1 and so gets entry 0, while the first wheel, number 0,
    /// gets entry 1.
    /// </summary>
    public static string NameOf(string id) => names[GameConfigs.GetSteeringID(id) + 1];

    /// <summary>
    /// Within this class the bare name Carbon means this method, so the material has to be called
    /// as Stuffs.Carbon.
    /// </summary>
    static Piece[] Carbon()
    {
        // The rim is used twice: whole in carbon, then cut to 36 degrees either side of 90 and 270
        // for the leather. The stitches run from 54 to 126 and mirrored, which are the same
        // limits, so change them together.
        var rim = Flat(0.85f, 0.115f, 0.74f);
        return
        [
            new(At(Bar(0.2f, 0.82f, 0.13f, 0.075f), 96, 264), Metal(0x5B616C), 0.05f),
            new(Without(At(Bar(0.2f, 0.74f, 0.15f, 0.1f), 180), Box(0, 0.5f, 0.05f, 0.12f, 0.05f)), Metal(0x5B616C), 0.05f),
            new(rim, Stuffs.Carbon(), 0.115f),
            new(Both(rim, At(Arc(Ring(0.8f, 0.4f), -36, 36), 90, 270)), Leather(Black), 0.115f),
            new(At(Box(0, -0.85f, 0.045f, 0.118f, 0.01f), 0), Plain(0xE0263C, 0.4f), 0.1f),
            new(Both(Arc(Stitches(0.75f, 88), 54, 126), Disc(2)), Plain(0xE0263C), 0.008f),
            new(Both(Arc(Stitches(0.75f, 88), -126, -54), Disc(2)), Plain(0xE0263C), 0.008f),
            .. Hub(0.31f, Stuffs.Carbon(), Metal(0x7A818D)),
        ];
    }

    /// <summary>
    /// Perforated gets the radius of the ring, 0.84, so that its rows of holes follow the rim. The
    /// red mark at the top is a little broader than the rim, 0.132 against 0.13, and so covers it
    /// to the edge.
    /// </summary>
    static Piece[] RedThread() =>
    [
        new(Without(tee, At(Any(Disc(0.052f, 0, -0.44f), Disc(0.044f, 0, -0.58f)), 90, 180, 270)), Metal(Steel), 0.035f),
        new(Ring(0.84f, 0.13f), Perforated(Black, 0.84f), 0.13f),
        new(Stitches(0.745f, 76, 0.036f), Plain(0xD8202F), 0.01f),
        new(Arc(Ring(0.84f, 0.132f), -2.6f, 2.6f), Leather(0xD8202F), 0.13f),
        .. Hub(0.3f, Leather(0x24252A), Metal(Steel)),
        .. Bolts(6, 0.255f),
    ];

    /// <summary>
    /// The narrow ivory bar lies on the broad chrome one and leaves a bright border on both sides.
    /// The thin ring runs from 84 to 276, 6 degrees past the side spokes, so its ends do not stop
    /// short of them. The 36 notches stand 10 degrees apart.
    /// </summary>
    static Piece[] Ivory() =>
    [
        new(At(Bar(0.16f, 0.88f, 0.085f, 0.045f), 90, 270), Plain(Chrome, 1), 0.085f),
        new(At(Bar(0.16f, 0.88f, 0.03f, 0.016f), 90, 270), Plain(0xE9E0C8, 0.7f), 0.03f),
        new(Arc(Ring(0.56f, 0.022f), 84, 276), Plain(Chrome, 1), 0.022f),
        new(Ring(0.885f, 0.07f), Plain(0xEDE3CA, 0.9f), 0.07f),
        new(Around(Box(0, -0.835f, 0.03f, 0.03f, 0.02f), 36), Plain(0xD9CCAE, 0.8f), 0.03f, IsSunk: true),
        .. Hub(0.27f, Plain(0xEDE3CA, 0.9f), Plain(Chrome, 1)),
    ];

    /// <summary>
    /// The holes shrink from 0.07 to 0.042 because the spokes narrow outwards from 0.15 to 0.09,
    /// which leaves metal on both sides of each hole.
    /// </summary>
    static Piece[] Rally() =>
    [
        new(Without(At(Bar(0.2f, 0.86f, 0.15f, 0.09f), 90, 180, 270), At(Any(Disc(0.07f, 0, -0.42f), Disc(0.056f, 0, -0.57f), Disc(0.042f, 0, -0.69f)), 90, 180, 270)),
            Plain(0x26282D, 0.45f), 0.025f),
        new(Ring(0.83f, 0.135f), Suede(0x34363C), 0.135f),
        new(Arc(Ring(0.83f, 0.137f), -5, 5), Suede(0xF2B90C), 0.135f),
        new(Stitches(0.735f, 70, 0.034f, 60), Plain(0xE8E8E8), 0.01f),
        .. Hub(0.29f, Plain(0x1E2024, 0.4f), Plain(0x33363D, 0.5f)),
        .. Bolts(6, 0.235f),
    ];

    /// <summary>
    /// The slot runs from 0.4 to 0.7 within spokes from 0.16 to 0.88, so both ends stay closed.
    /// </summary>
    static Piece[] Roadster() =>
    [
        new(Without(At(Bar(0.16f, 0.88f, 0.11f, 0.075f), 60, 180, 300), At(Bar(0.4f, 0.7f, 0.028f, 0.022f), 60, 180, 300)), Metal(0xC9CFD8, 0.9f), 0.03f),
        new(Ring(0.88f, 0.085f), Leather(0x4A2417, 0.4f), 0.085f),
        new(Stitches(0.815f, 92, 0.022f), Plain(0xE7CFA4), 0.007f),
        .. Hub(0.26f, Metal(0xC9CFD8, 0.9f), Plain(Chrome, 1)),
    ];

    /// <summary>
    /// The 24 rivets sit 15 degrees apart on the same radius as the chrome line, 0.9. The hub takes
    /// straight grain, since grain along a ring would close into circles round its middle.
    /// </summary>
    static Piece[] ThinWood() =>
    [
        new(Without(At(Bar(0.16f, 0.88f, 0.1f, 0.06f), 90, 180, 270),
            At(Any(Disc(0.052f, 0, -0.39f), Disc(0.044f, 0, -0.52f), Disc(0.036f, 0, -0.63f), Disc(0.028f, 0, -0.72f)), 90, 180, 270)), Metal(0xD2D7DF, 0.9f), 0.022f),
        new(Ring(0.9f, 0.065f), Wood(0xC47A35, 0x6E3210), 0.065f),
        new(Ring(0.9f, 0.011f), Plain(Chrome, 1), 0.011f),
        new(Around(Disc(0.019f, 0, -0.9f), 24), Plain(Chrome, 1), 0.019f),
        .. Hub(0.24f, Wood(0xC47A35, 0x6E3210, isRound: false), Plain(Chrome, 1)),
    ];

    /// <summary>
    /// Lighter leather lies over the rim from 42 to 104 degrees on both sides. The metal strips
    /// stand at just these angles to hide the joints, and at 0.126 they reach a little past the
    /// rim's 0.125.
    /// </summary>
    static Piece[] BlueHour()
    {
        var rim = Ring(0.84f, 0.125f);
        return
        [
            new(At(Bar(0.2f, 0.84f, 0.085f, 0.07f), 70, 290, 150, 210), Plain(0x2A2F3A, 0.6f), 0.06f),
            new(At(Bar(0.34f, 0.7f, 0.022f, 0.022f), 70, 290, 150, 210), Metal(0x93A4C4), 0.02f),
            new(rim, Leather(0x15264F, 0.35f), 0.125f),
            new(Any(Arc(rim, 42, 104), Arc(rim, -104, -42)), Perforated(0x2D5AA8, 0.84f), 0.125f),
            new(At(Box(0, -0.84f, 0.012f, 0.126f, 0.006f), 42, 104, -42, -104), Metal(0xA9B7D2), 0.012f),
            new(Stitches(0.75f, 84), Plain(0xDCE7FF), 0.008f),
            .. Hub(0.3f, Leather(0x15264F, 0.35f), Metal(0x93A4C4)),
        ];
    }

    static Piece[] Banjo()
    {
        // Five wires side by side, at -0.084, -0.042, 0, 0.042 and 0.084. With their own 0.013
        // they reach 0.097, so the chrome clamps of 0.13 hold them all.
        var wires = Any([.. Enumerable.Range(0, 5).Select(i => Bar(0.16f, 0.89f, 0.013f, 0.013f, (i - 2) * 0.042f))]);
        return
        [
            new(At(wires, 0, 90, 180, 270), Plain(0xD5DAE2, 1), 0.013f),
            new(At(Box(0, -0.82f, 0.13f, 0.035f, 0.03f), 0, 90, 180, 270), Plain(Chrome, 1), 0.03f),
            new(Ring(0.895f, 0.072f), Wood(0x8E3B22, 0x3A120A), 0.072f),
            new(Around(Disc(0.028f, 0, -0.855f), 40), Plain(0x4A180E, 0.8f), 0.028f, IsSunk: true),
            new(Ring(0.34f, 0.022f), Plain(Chrome, 1), 0.022f),
            .. Hub(0.27f, Plain(0x5E1116, 0.95f), Plain(0xD9B25A, 1)),
        ];
    }

    /// <summary>
    /// Wood covers the rim from -40 to 40 and from 150 to 210, with a chrome strip on each joint.
    /// The stitches keep to the leather between, from 42 to 148 and mirrored, and so stop 2 degrees
    /// short of the strips.
    /// </summary>
    static Piece[] Saddle()
    {
        var rim = Ring(0.85f, 0.115f);
        return
        [
            new(Cast(0.12f, At(Bar(0.2f, 0.84f, 0.1f, 0.09f), 95, 265), At(Bar(0.2f, 0.84f, 0.08f, 0.06f), 158, 202)), Leather(0xE6D3B3), 0.08f),
            new(At(Bar(0.36f, 0.68f, 0.028f, 0.022f), 95, 265), Plain(Chrome, 1), 0.026f),
            new(rim, Leather(0x9A5A2C, 0.35f), 0.115f),
            new(Any(Arc(rim, -40, 40), Arc(rim, 150, 210)), Wood(0x7A4526, 0x2E150B), 0.115f),
            new(At(Box(0, -0.85f, 0.014f, 0.117f, 0.008f), -40, 40, 150, 210), Plain(Chrome, 1), 0.014f),
            new(Any(Arc(Stitches(0.765f, 80), 42, 148), Arc(Stitches(0.765f, 80), -148, -42)), Plain(0xF6E7CB), 0.008f),
            .. Hub(0.34f, Leather(0xE6D3B3), Plain(Chrome, 1)),
        ];
    }

    static Piece[] Yoke()
    {
        // Open above, two grips at the sides, and everything within reach of the thumbs.
        var grips = At(Curve(0.79f, 0.15f, -30, 30), 90, 270);
        // Built apart so that Cast can first join the two boxes and then join the result with the
        // four arms to the grips.
        var plate = Cast(0.14f, Box(0, 0.02f, 0.62f, 0.36f, 0.12f), Box(0, 0.42f, 0.36f, 0.13f, 0.1f));
        // The lamps stand 0.078 apart around the middle, so the outer ones end at 0.234 + 0.023 =
        // 0.257, inside the dark strip of 0.3. The strip has to come before them.
        return
        [
            new(Cast(0.1f, plate, At(Bar(0.3f, 0.8f, 0.13f, 0.12f), 66, 114, 246, 294)), Stuffs.Carbon(), 0.05f),
            new(grips, Suede(0x2B2D33), 0.15f),
            new(At(Arc(Stitches(0.69f, 60, 0.034f, 60), -34, 34), 90, 270), Plain(0x19E0C8), 0.01f),
            new(At(Arc(Ring(0.8f, 0.153f), -2.5f, 2.5f), 90, 270), Suede(0x19E0C8), 0.14f),
            new(Box(0, -0.235f, 0.3f, 0.06f, 0.03f), Plain(0x06080C, 0.6f), 0.012f, IsSunk: true),
            .. new[] { 0x35E06A, 0x35E06A, 0x35E06A, 0xFFC531, 0xFFC531, 0xFF3B4E, 0xFF3B4E }
                .Select((light, i) => new Piece(Disc(0.023f, (i - 3) * 0.078f, -0.235f), Glowing(light), 0.02f)),
            .. Button(-0.5f, -0.2f, 0xE0263C), .. Button(0.5f, -0.2f, 0x2E7BFF), .. Button(-0.43f, 0.0f, 0xF2B90C), .. Button(0.43f, 0.0f, 0x2FC46B),
            .. Button(-0.4f, 0.2f, 0xE7EAF0), .. Button(0.4f, 0.2f, 0xFF7A1C), .. Button(-0.17f, 0.42f, 0x8A5BFF), .. Button(0.17f, 0.42f, 0x8A5BFF),
            .. Hub(0.26f, Plain(0x1A1C21, 0.5f), Metal(0x8A919D)),
        ];
    }

    /// <summary>
    /// Two bars moved 0.09 to either side make the double spoke below. Both rows of notches have 40
    /// pieces, 9 degrees apart, so an outer one faces an inner one.
    /// </summary>
    static Piece[] Trail() =>
    [
        new(At(Bar(0.2f, 0.84f, 0.14f, 0.12f), 100, 260), Plain(0x4B5138, 0.25f), 0.05f),
        new(Any(At(Bar(0.2f, 0.82f, 0.05f, 0.05f, 0.09f), 180), At(Bar(0.2f, 0.82f, 0.05f, 0.05f, -0.09f), 180)), Plain(0x4B5138, 0.25f), 0.05f),
        new(Ring(0.82f, 0.145f), Suede(0x2D2E2C), 0.145f),
        new(Around(Box(0, -0.93f, 0.034f, 0.028f, 0.015f), 40), Suede(0x1B1C1A), 0.03f, IsSunk: true),
        new(Around(Box(0, -0.7f, 0.028f, 0.022f, 0.012f), 40), Suede(0x1B1C1A), 0.025f, IsSunk: true),
        new(Arc(Ring(0.82f, 0.147f), -4, 4), Suede(0xF06A1A), 0.14f),
        .. Hub(0.32f, Plain(0x3A3F2C, 0.2f), Plain(0x2A2C26, 0.3f)),
        .. Bolts(4, 0.27f),
    ];

    /// <summary>
    /// The dark groove of 0.034 comes first and the glowing line of 0.02 lies within it. The two
    /// colours leave gaps of 6 degrees, from 150 to 156 and from 204 to 210.
    /// </summary>
    static Piece[] Neon() =>
    [
        new(At(Bar(0.2f, 0.86f, 0.075f, 0.055f), 90, 270, 155, 205), Plain(0x14151D, 0.95f), 0.05f),
        new(At(Bar(0.36f, 0.74f, 0.011f, 0.011f), 90, 270, 155, 205), Glowing(0x3DE8FF), 0.01f),
        new(Ring(0.85f, 0.115f), Plain(0x12131B, 1), 0.115f),
        new(Ring(0.85f, 0.034f), Plain(0x050509, 0.3f), 0.02f, IsSunk: true),
        new(Arc(Ring(0.85f, 0.02f), -150, 150), Glowing(0xFF3FB4), 0.02f),
        new(Arc(Ring(0.85f, 0.02f), 156, 204), Glowing(0x3DE8FF), 0.02f),
        .. Hub(0.29f, Plain(0x14151D, 0.95f), Glowing(0xFF3FB4)),
    ];

    /// <summary>A cushion within a frame.</summary>
    static Piece[] Hub(float radius, Func<System.Numerics.Vector2, Stuff> cushion, Func<System.Numerics.Vector2, Stuff> frame) =>
        [new(Disc(radius), frame, 0.035f), new(Disc(radius - 0.032f), cushion, 0.11f)];

    /// <summary>
    /// Each bolt is a bright head with a smaller sunk hole on it. Both rows need the same count,
    /// radius and start, or the holes leave their heads.
    /// </summary>
    static Piece[] Bolts(int count, float radius) =>
    [
        new(Around(Disc(0.024f, 0, -radius), count, 30), Plain(Chrome, 0.9f), 0.014f),
        new(Around(Disc(0.011f, 0, -radius), count, 30), Plain(0x30333A, 0.2f), 0.008f, IsSunk: true),
    ];

    /// <summary>
    /// The cap is 0.018 smaller than its metal base, which stays visible as a ring.
    /// </summary>
    static Piece[] Button(float x, float y, int colour) =>
        [new(Disc(0.062f, x, y), Metal(0x565C68), 0.02f), new(Disc(0.044f, x, y), Plain(colour, 0.8f), 0.035f)];
}
