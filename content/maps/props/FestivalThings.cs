/*
 * Builds the things of an evening festival from code: strings of bulbs and pennants, a ticket
 * booth, lanterns, a banner, tents and blankets. Each kind pairs a number with a drawing routine;
 * where it has several, the drawings get coarser as the number rises. Strings are drawn a metre
 * long about the origin, and Hang lays them along a sagging curve through Row, which stretches and
 * turns them. Round and Long compose the tents and share Door, while Blanket puts things on the
 * cloth that Spread makes. Sizes that several drawings need, such as PoleHeight, WallHeight and
 * the tent depths, are constants, so that their parts keep meeting.
 */
using System.Numerics;

namespace Quarv.Content;

static class FestivalThings
{
    /// <summary>
    /// Pole and Beacon both draw their wood 0.1 m higher than this, so a string tied at this height
    /// still meets wood.
    /// </summary>
    public const float PoleHeight = 5.2f;

    static readonly Facing Wood = Facing.Plain(0x8A6C4A), Cloth = Facing.Plain(0xFFFFFF).Tinted;
    /// <summary>
    /// These must stand above Bulbs: static fields are filled in the order of the text, and Bulbs
    /// walks through the lights while it is being filled. One more light gives one more kind, but
    /// Flags counts to five by itself and would fail on a shorter array.
    /// </summary>
    static readonly int[] lights = [0xFFC070, 0xFF6A5A, 0x78C4FF, 0x9AF08A], flags = [0xD8483A, 0xF4F1E8, 0x3A8FB0, 0xF0B840, 0x3E8A5A];

    public static readonly PropKind Pole = new("festival pole", Prop.Parts(new Form(300, pen => pen.Box(0, 0, 0, 0.16f, PoleHeight + 0.1f, 0.16f, Wood, 0.7f, 0.7f))))
        { Size = new(0.2f, PoleHeight, 0.2f), Mass = 60 };

    /// <summary>A metre of wire along +z with one lamp; one kind for each colour.</summary>
    public static readonly PropKind[] Bulbs = [.. lights.Select((light, i) => new PropKind($"bulb {i + 1}", Prop.Parts(
        new Form(90, pen =>
        {
            // The wire reaches from -0.5 to 0.5, so that after stretching each piece ends where
            // the next begins.
            pen.Thread(0.02f, Facing.Plain(0x26241F), [new(0, 0, -0.5f), new(0, 0, 0.5f)]);
            pen.Box(0, -0.1f, 0, 0.05f, 0.08f, 0.035f, Facing.Plain(0x26241F));
            // Hang makes pieces at least 1.6 m long, and Row stretches them along z only. The lamp
            // is therefore drawn too thin that way: 0.065 becomes 0.104, about its width of 0.1.
            // The socket and the coarse lamp are squeezed likewise.
            pen.Box(0, -0.2f, 0, 0.1f, 0.1f, 0.065f, Facing.Plain(light, 0, 3), 0.5f, 0.5f, bottom: true);
        }),
        new Form(420, pen => pen.Box(0, -0.22f, 0, 0.15f, 0.15f, 0.1f, Facing.Plain(light, 0, 2.6f), bottom: true)))))];

    /// <summary>The same with flags of five colours.</summary>
    public static readonly PropKind Pennants = new("pennants", Prop.Parts(
        new Form(110, pen =>
        {
            pen.Thread(0.02f, Facing.Plain(0xE8E2D2), [new(0, 0, -0.5f), new(0, 0, 0.5f)]);
            // The coarse form leaves out the thread and draws the flags deeper, 0.42 instead of
            // 0.36.
            Flags(pen, 0.36f);
        }),
        new Form(330, pen => Flags(pen, 0.42f))));

    static void Flags(PropPen pen, float deep)
    {
        for (int i = 0; i < 5; i++)
        {
            // Each flag takes 0.17 of its 0.2 and leaves a gap, the last one ending at 0.47, so a
            // gap also lies between two pieces. The tip is halfway along and swings to x = -0.05,
            // 0 or 0.05 by i % 3, so that the row isn't flat.
            Vector3 a = new(0, 0, i * 0.2f - 0.5f), b = a + new Vector3(0, 0, 0.17f), c = a + new Vector3(0.05f * (i % 3 - 1), -deep, 0.085f);
            pen.Triangle(a, b, c, Facing.Plain(flags[i]));
            // The same corners the other way round give the flag its second face.
            pen.Triangle(b, a, c, Facing.Plain(flags[i]));
        }
    }

    /// <summary>Hangs pieces of a string through between two points.</summary>
    /// <param name="piece">Its kind, from its place in the row.</param>
    public static void Hang(this PropList props, Vector3 from, Vector3 to, float sag, Func<int, PropKind> piece)
    {
        const float apart = 1.6f;
        // Rounding down keeps each step at least 1.6 m long: 16 m give 10 pieces, 3 m give one.
        // Under 1.6 m the count is zero and nothing is hung, so At never divides by it.
        int count = (int)(Vector3.Distance(from, to) / apart);
        // Row gets twice the spacing as its piece length, so it rounds to a single piece for each
        // step: 1.6 / 3.2 gives 0, which it raises to 1. Only a chord of 4.8 m or more would be
        // split, and both halves would then be of the same kind.
        for (int i = 0; i < count; i++) props.Row(piece(i), At(i), At(i + 1), apart * 2);

        Vector3 At(int i)
        {
            // The parabola 4t(1 - t) is 0 at both ends and 1 in the middle, so the string meets
            // both points and hangs lowest by just the sag, at a quarter of the way by three
            // quarters of it.
            float t = i / (float)count;
            return Vector3.Lerp(from, to, t) - 4 * sag * t * (1 - t) * Vector3.UnitY;
        }
    }

    /// <summary>Where tickets are looked at; it opens towards +z.</summary>
    public static readonly PropKind Booth = new("ticket booth", Prop.Parts(new Form(320, pen =>
    {
        Facing board = Facing.Plain(0x4A3A5E), warm = Facing.Plain(0xFFD9A0, 0, 1.3f), pale = Facing.Plain(0xF2ECE0);
        // Heights are stacked by hand: the body ends at 1.05, the counter at 1.13, the walls at
        // 2.38, where the roof begins. If one changes, all above it must move too.
        pen.Box(0, 0, 0, 2.4f, 1.05f, 1.8f, Cloth);
        pen.Box(0, 1.05f, 0.1f, 2.6f, 0.08f, 2, pale, bottom: true);
        pen.Box(0, 1.13f, -0.82f, 2.4f, 1.25f, 0.1f, board);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The side walls reach from z = -0.825 to 0.025 only, which leaves the front half open
            // between them and the pale posts.
            pen.Box(side * 1.15f, 1.13f, -0.4f, 0.1f, 1.25f, 0.85f, board);
            pen.Box(side * 1.15f, 1.13f, 0.82f, 0.08f, 1.25f, 0.08f, pale);
        }
        pen.Box(0, 2.2f, -0.3f, 1.9f, 0.07f, 0.12f, warm, bottom: true);
        // Six strips of 0.48 lie edge to edge from x = -1.44 to 1.44, in turns of tinted cloth and
        // pale. Each narrows to a fifth of its depth at the top, which makes the slopes of the
        // roof.
        for (int i = 0; i < 6; i++) pen.Box((i - 2.5f) * 0.48f, 2.38f, 0.1f, 0.48f, 0.5f, 2.5f, i % 2 == 0 ? Cloth : pale, 1, 0.2f, bottom: true);
    }))) { Size = new(2.4f, 2.6f, 1.8f) };

    /// <summary>Paper lanterns under the roof of a stall; it opens towards +z.</summary>
    public static readonly PropKind Lanterns = new("stall lanterns", [.. Prop.Parts(new Form(200, pen =>
    {
        for (int i = -2; i <= 2; i++) pen.Lathe(i * 0.58f, 0.95f, 8, Facing.Plain(i % 2 == 0 ? 0xFFB860 : 0xFF8A58, 0, 0.9f), (0.05f, 1.74f), (0.14f, 1.81f), (0.16f, 1.9f), (0.12f, 2f), (0.04f, 2.05f));
    })), Prop.Halo(new(0, 1.9f, 1), 500, new(150, 84, 36, 255))]);

    /// <summary>A banner that hangs from an arm, in folds that grow deeper towards its hem.</summary>
    public static readonly PropKind Flag = new("festival flag", Prop.Parts(new Form(90, pen => Banner(pen, 14, 7)), new Form(300, pen => Banner(pen, 8, 3)))) { Size = new(0.15f, 5.2f, 0.15f), Mass = 25, HasCrown = true };

    /// <summary>
    /// The cloth is a grid over two fractions, across from the pole and down from the top edge,
    /// which At turns into points. The fine form has 14 by 7 cells, the coarse one 8 by 3, on the
    /// same curves, so the shape stays when the forms change.
    /// </summary>
    static void Banner(PropPen pen, int columns, int rows)
    {
        // Its hem is over all heads, also seen from a car.
        const float top = 4.95f, wide = 1.05f, tall = 1.95f, from = 0.08f;
        pen.Thread(0.07f, Facing.Plain(0xB8B4AC), [Vector3.Zero, new(0, 5.2f, 0)]);
        pen.Thread(0.045f, Facing.Plain(0xB8B4AC), [new(0, top, 0), new(from + wide, top + 0.03f, 0)]);
        for (int i = 0; i < columns; i++)
            for (int k = 0; k < rows; k++)
            {
                // Here high is the smaller number, since down is counted from the top: row 0 of 7
                // has high = 0 and low = 1/7.
                float a = i / (float)columns, b = (i + 1f) / columns, high = k / (float)rows, low = (k + 1f) / rows;
                // Lamps light it from everywhere, so its folds need a shade of their own.
                int grey = (int)(255 * (0.88f + 0.12f * MathF.Sin(Wave((a + b) / 2, (high + low) / 2) + 0.9f)));
                // Grey lies between 193 and 255, as its factor runs from 0.76 to 1. The product
                // copies that one byte into all three channels, 193 = 0xC1 giving 0xC1C1C1; above
                // 255 it would spill into the next channel.
                var s = Facing.Plain(grey * 0x010101, 0, 0.3f).Tinted;
                // This order of corners faces -z and the next one +z. The sign given to Normal has
                // to change with the order, or a side would be lit from behind.
                pen.Quad(At(a, low), At(b, low), At(b, high), At(a, high), p => Normal(p, -1), s, default);
                pen.Quad(At(b, low), At(a, low), At(a, high), At(b, high), p => Normal(p, 1), s, default);
            }

        // Wind lifts the free side a little and runs through it in slanting waves.
        static Vector3 At(float across, float down) => new(from + wide * across * (1 - 0.1f * down) + 0.07f * down * across * MathF.Sin(5 * down + 1),
            top - tall * down * (1 - 0.07f * across) + 0.06f * down * MathF.Sin(Wave(across, down)), Fold(across, down));
        // One phase for the folds, the ripple of the hem and the shade, so that these move
        // together. The width holds 8.5 / 2π, about 1.35 waves, and the part with down makes them
        // slant.
        static float Wave(float across, float down) => 8.5f * across + 2.6f * down;
        // Folds are 0.02 m deep at the arm and 0.15 m at the hem. The last term carries the lower
        // free corner out by up to 0.22 m.
        static float Fold(float across, float down) => (0.02f + 0.13f * down) * MathF.Sin(Wave(across, down)) + 0.22f * down * down * across;
        static Vector3 Normal(Vector3 p, int side)
        {
            // This undoes only the main part of At, not the narrowing or the ripple, so the result
            // is close but not exact: the lower free corner, across = 1, comes back as about 0.88.
            float down = (top - p.Y) / tall, across = (p.X - from) / wide;
            // The slope is taken from two points 0.04 of the width apart, hence the division by
            // 0.04 * wide, which is that distance in metres.
            return side * new Vector3(-(Fold(across + 0.02f, down) - Fold(across - 0.02f, down)) / (0.04f * wide), 0.1f, 1);
        }
    }

    /// <summary>A post with a paper lantern under the strings of bulbs.</summary>
    public static readonly PropKind Beacon = new("lantern post", [.. Prop.Parts(new Form(300, pen =>
    {
        pen.Box(0, 0, 0, 0.16f, PoleHeight + 0.1f, 0.16f, Wood, 0.7f, 0.7f);
        pen.Bar(new(0, 4.5f, 0), new(0.5f, 4.5f, 0), 0.05f, Wood);
        // The lantern hangs under the arm, which ends at 0.5. The halo sits at the lantern's x and
        // at the height of its widest ring, 4.07, so the two must be moved together.
        pen.Lathe(0.45f, 0, 10, Facing.Plain(0xFFB868, 0, 1.5f), (0.08f, 3.75f), (0.24f, 3.87f), (0.28f, 4.07f), (0.24f, 4.27f), (0.08f, 4.4f));
    })), Prop.Halo(new(0.45f, 4.07f, 0), 1200, new(200, 120, 56, 255))]) { Size = new(0.2f, PoleHeight, 0.2f), Mass = 60 };

    /// <summary>How far the middle of a round tent and of a long one is from the door, which looks towards -z.</summary>
    public const float RoundDeep = 4, LongDeep = 5.6f;

    /// <summary>
    /// Walls end and roofs begin here in both tents, and the strip of trim hangs 0.28 m down from
    /// it.
    /// </summary>
    const float WallHeight = 2.05f;

    // A lamp within shines through the walls, and a little of it through the roof.
    static readonly Facing shining = Facing.Plain(0xE0A468, 0, 0.42f), roof = Facing.Plain(0xFFFFFF, 0, 0.10f).Tinted, trim = Facing.Plain(0x9A9690, 0, 0.05f).Tinted, rope = Facing.Plain(0xCFC8B4);

    /// <summary>Large tents that read as such from the air, too: a muted roof over walls through which a light shines.</summary>
    public static readonly PropKind[] Tents =
    [
        new("tent", Prop.Parts(new Form(110, pen => Round(pen, 24, true)), new Form(1100, pen => Round(pen, 12, false))))
            { Size = new(6.6f, 4, 6.6f), Veil = (new(-4, 0, -4), new(4, 5, 4)) },
        new("long tent", Prop.Parts(new Form(110, pen => Long(pen, 8, 4, true)), new Form(1100, pen => Long(pen, 1, 2, false))))
            { Size = new(5.6f, 4, 2 * LongDeep - 0.4f), Veil = (new(-3, 0, -LongDeep), new(3, 4.4f, LongDeep)) },
    ];

    static void Round(PropPen pen, int sides, bool near)
    {
        const float eaves = RoundDeep + 0.2f;
        // Rings hold radius, height and light: the wall is brightest at 1.1 m and dims towards the
        // ground and the eaves.
        Wrap(pen, sides, shining, 1, (RoundDeep, 0, 0.62f), (RoundDeep - 0.05f, 1.1f, 1), (RoundDeep - 0.1f, WallHeight, 0.8f));
        Wrap(pen, sides, trim, 1, (eaves, WallHeight - 0.28f, 1), (eaves, WallHeight, 1));
        // The cloth hangs in a hollow curve from its mast, and is lit from below.
        Wrap(pen, sides, roof, 0.9f, (eaves, WallHeight, 1), (3.1f, 2.62f, 0.94f), (2.05f, 3.3f, 0.85f), (1.05f, 4.15f, 0.76f), (0.12f, 5.2f, 0.68f));
        pen.Lathe(0, 0, 6, Wood, (0.09f, 5.1f), (0.07f, 5.5f), (0.13f, 5.58f), (0, 5.72f));
        Door(pen, RoundDeep, near);
        if (!near) return;
        for (int i = 0; i < 12; i++)
        {
            // Half steps put the posts at 15°, 45° and so on. These are corners of the 24-sided
            // wall, so none stands off a flat side, and the two beside the door, at 255° and 285°,
            // stand at x = ±1.04, just clear of its frame, which ends at ±1.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 12);
            Vector3 way = new(cos, 0, sin);
            // The post leans in by 0.08 m where the wall leans in by 0.1, so it stays visible
            // outside the cloth.
            pen.Bar(way * RoundDeep, way * (RoundDeep - 0.08f) + WallHeight * Vector3.UnitY, 0.07f, Wood);
            if (i % 3 != 2) pen.Thread(0.014f, rope, [way * eaves + WallHeight * Vector3.UnitY, way * (eaves + 1.5f)]);
        }
    }

    /// <summary>Cloth round a mast, from the bottom up; every other pair of panels may be darker.</summary>
    static void Wrap(PropPen pen, int sides, Facing s, float other, params (float Wide, float High, float Light)[] rings)
    {
        // Each ring is joined to the next, so n rings give n - 1 bands, and a single ring draws
        // nothing.
        for (int i = 0; i + 1 < rings.Length; i++)
            for (int k = 0; k < sides; k++)
            {
                // Whole-number division makes twelve stripes whatever the form: with 24 sides k =
                // 0 and 1 give 0, k = 2 and 3 give 1; with 12 sides each has its own. The stripes
                // thus stay in place when the forms change.
                float panel = k * 12 / sides % 2 == 0 ? 1 : other;
                pen.Quad([At(i, k), At(i, k + 1), At(i + 1, k + 1), At(i + 1, k)], s);

                (Vector3, Vector3, float) At(int ring, int k)
                {
                    var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
                    // The slope at a ring is taken between its neighbours, which rounds the
                    // shading over the bands; the first and last ring stand in for the neighbour
                    // they lack.
                    var (low, high) = (rings[Math.Max(0, ring - 1)], rings[Math.Min(rings.Length - 1, ring + 1)]);
                    // Swapping rise and run gives the direction square to the cloth. The roof's
                    // first ring has a rise of 0.57 and a run inwards of 1.1, which becomes (0.46,
                    // 0.89), out and mostly up. Rings must go from the bottom up, or this would
                    // point inwards, and neighbours must differ, as a zero vector can't be
                    // normalised.
                    var lean = Vector2.Normalize(new(high.High - low.High, low.Wide - high.Wide));
                    return (new(cos * rings[ring].Wide, rings[ring].High, sin * rings[ring].Wide), new(cos * lean.X, lean.Y, sin * lean.X), rings[ring].Light * panel);
                }
            }
    }

    /// <summary>An open door in a frame of cloth; the light within falls out of it.</summary>
    static void Door(PropPen pen, float deep, bool near)
    {
        const float half = 0.85f, high = 1.95f;
        // The frame is 0.8 deep, from 0.15 before the tent's face to 0.65 behind it. It has to
        // reach that far in because the round wall curves back: at x = ±1 it stands only 3.87 from
        // the middle.
        pen.Box(0, 0, -deep + 0.25f, 2 * half + 0.3f, high + 0.12f, 0.8f, trim);
        // A centimetre before the frame, so that the lit opening isn't hidden in it. The flaps lie
        // 0.03 to 0.08 further out again.
        float z = -deep - 0.16f;
        pen.Quad([(new(-half, 0, z), -Vector3.UnitZ, 0.75f), (new(half, 0, z), -Vector3.UnitZ, 0.75f), (new(half, high, z), -Vector3.UnitZ, 1), (new(-half, high, z), -Vector3.UnitZ, 1)], Facing.Plain(0xFFC27C, 0, 0.8f));
        if (!near) return;
        // Its two halves are tied back.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 top = new(0, high, z - 0.03f), corner = new(side * half, high, z - 0.03f), tied = new(side * half, 0.85f, z - 0.05f), foot = new(side * half, 0, z - 0.03f), free = new(side * (half - 0.3f), 0, z - 0.08f);
            foreach (var (a, b, c) in ((Vector3, Vector3, Vector3)[])[(top, corner, tied), (tied, foot, free)])
            {
                // Both orders of corners are drawn, so the flaps show from either side, and
                // mirroring them by side can't turn them away.
                pen.Triangle(a, b, c, roof);
                pen.Triangle(a, c, b, roof);
            }
        }
    }

    static void Long(PropPen pen, int columns, int rows, bool near)
    {
        // ridge is the length of the ridge as a share of the eaves: it ends at 4.06 where the
        // eaves reach 5.8, which slopes the gables.
        const float half = 3, eaves = half + 0.2f, deep = LongDeep + 0.2f, ridge = 0.70f, tall = 2.2f;
        pen.Box(0, 0, 0, 2 * half, WallHeight, 2 * LongDeep, shining);
        pen.Box(0, WallHeight - 0.28f, 0, 2 * eaves, 0.28f, 2 * deep, trim);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < columns; i++)
                for (int k = 0; k < rows; k++)
                {
                    // a and b run from -1 to 1 over the length. With the single column of the
                    // coarse form they are just these ends, where the sag in At is zero, so that
                    // roof is flat and has no stripes.
                    float a = 2f * i / columns - 1, b = 2f * (i + 1) / columns - 1, low = k / (float)rows, high = (k + 1f) / rows, panel = i % 2 == 0 ? 1 : 0.92f;
                    // On the other side the same order of corners would face inwards, so the ends
                    // are swapped.
                    if (side < 0) (a, b) = (b, a);
                    // The sag fades to nothing at the eaves, the ridge and both ends, so the two
                    // slopes meet each other and the straight edges of the gables without a gap.
                    pen.Quad([At(a, low), At(b, low), At(b, high), At(a, high)], roof);

                    (Vector3, Vector3, float) At(float along, float up) => (new(side * eaves * (1 - up), WallHeight + tall * up - 0.16f * MathF.Sin(MathF.PI * up) * (1 - along * along), deep * along * float.Lerp(1, ridge, up)),
                        Vector3.Normalize(new(side * tall, eaves + 0.5f * MathF.Cos(MathF.PI * up), 0)), panel * float.Lerp(1, 0.72f, up));
                }
            // Left and right change with side, so that both gables face outwards.
            Vector3 left = new(-side * eaves, WallHeight, side * deep), right = new(side * eaves, WallHeight, side * deep), top = new(0, WallHeight + tall, side * deep * ridge);
            pen.Triangle(right, left, top, roof);
        }
        Door(pen, LongDeep, near);
        if (!near) return;
        for (int i = 0; i <= 6; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Seven posts a side, from one end to the other about 1.87 m apart; every second
                // one has a rope.
                float z = (i / 3f - 1) * LongDeep;
                pen.Bar(new(side * half, 0, z), new(side * half, WallHeight, z), 0.08f, Wood);
                if (i % 2 == 0) pen.Thread(0.014f, rope, [new(side * eaves, WallHeight, z), new(side * (eaves + 1.4f), 0, z)]);
            }
    }

    /// <summary>Somebody's place for the evening: a checked rug with a basket, a plain one with cushions and a bag, one with a cool box and plates.</summary>
    public static readonly PropKind[] Blankets =
    [
        Blanket("blanket", 6, 5, pen =>
        {
            // Things on the cloth start 0.02 to 0.03 above the ground, since its waves lie between
            // 0.012 and 0.036. They would float or sink if Spread were made higher or lower.
            pen.Box(0.6f, 0.03f, 0.35f, 0.36f, 0.2f, 0.26f, Facing.Plain(0x7A5A36), 1.12f, 1.12f);
            pen.Box(0.6f, 0.23f, 0.35f, 0.42f, 0.03f, 0.31f, Facing.Plain(0x8E6C44));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(0.6f + side * 0.19f, 0.24f, 0.35f), new(0.6f + side * 0.06f, 0.42f, 0.35f), 0.025f, Wood);
            pen.Bar(new(0.53f, 0.42f, 0.35f), new(0.67f, 0.42f, 0.35f), 0.025f, Wood);
            pen.Lathe(0.3f, 0.5f, 7, Facing.Plain(0x2E4A34, 0.6f), (0.04f, 0.03f), (0.04f, 0.22f), (0.015f, 0.27f), (0.015f, 0.34f));
        }),
        Blanket("blanket with cushions", 1, 7, pen =>
        {
            foreach (var (x, z, colour) in ((float, float, int)[])[(-0.75f, 0.5f, 0xC8803A), (0.72f, 0.45f, 0x3F7A86)])
                pen.Lathe(x, z, 8, Facing.Plain(colour), (0.14f, 0.02f), (0.24f, 0.08f), (0.2f, 0.15f), (0, 0.17f));
            // A rucksack that lies on its back.
            var pack = pen.Moved(new(0.1f, 0.02f, 0.58f)).Turned(0.4f);
            // The axis is z instead of upright, so the second numbers run along the ground. The
            // body's lowest part dips just below the ground, which makes it look as if it lay
            // there with some weight.
            pack.Lathe(new(0, 0.11f, -0.22f), Vector3.UnitZ, 8, Facing.Plain(0x4A5E4A), (0, 0), (0.12f, 0.02f), (0.15f, 0.14f), (0.14f, 0.32f), (0.08f, 0.4f), (0, 0.41f));
            pack.Lathe(new(0, 0.2f, -0.12f), Vector3.UnitZ, 6, Facing.Plain(0x2E3A30), (0, 0), (0.07f, 0.02f), (0.07f, 0.2f), (0, 0.22f));
        }),
        Blanket("blanket with a cool box", 3, 1, pen =>
        {
            pen.Box(-0.7f, 0.02f, 0.45f, 0.5f, 0.28f, 0.32f, Facing.Plain(0x2F6B9A, 0.3f));
            pen.Box(-0.7f, 0.3f, 0.45f, 0.53f, 0.07f, 0.35f, Facing.Plain(0xEDEBE4, 0.3f), 0.94f, 0.9f);
            foreach (float x in (ReadOnlySpan<float>)[0.1f, 0.5f]) pen.Lathe(x, 0.45f, 9, Facing.Plain(0xF2EFE6, 0.3f), (0.07f, 0.025f), (0.12f, 0.045f), (0, 0.035f));
            pen.Lathe(0.32f, 0.62f, 6, Facing.Plain(0xD8483A, 0.2f), (0.035f, 0.025f), (0.045f, 0.13f), (0, 0.13f));
        }),
        Blanket("blanket with a guitar", 9, 1, pen =>
        {
            // The guitar has a frame of its own with the neck along +z, so all its parts are
            // placed straight and turned together.
            var guitar = pen.Moved(new(-0.1f, 0.045f, 0.5f)).Turned(1.2f);
            Facing top = Facing.Plain(0xE0A458, 0.4f), sides = Facing.Plain(0x5A3018, 0.5f), dark = Facing.Plain(0x24160E, 0.3f), metal = Facing.Plain(0xD8D4CC, 0.5f);
            // Two bouts with a waist between them, a pale top in dark sides.
            foreach (var (z, wide) in ((float, float)[])[(-0.21f, 0.19f), (-0.075f, 0.135f), (0.055f, 0.148f)])
            {
                // The three discs overlap. Dark rims end at 0.088, where the pale tops begin, so a
                // top covers any rim that runs through it and one outline is left.
                guitar.Lathe(0, z, 16, sides, (wide, 0), (wide, 0.085f), (wide - 0.012f, 0.088f));
                guitar.Lathe(0, z, 16, top, (wide - 0.012f, 0.088f), (0, 0.089f));
            }
            guitar.Lathe(0, -0.02f, 14, sides, (0.056f, 0.0905f), (0, 0.0908f));
            // Flat layers lie a millimetre or so apart, 0.089, 0.0905 and 0.092, since at the same
            // height they would flicker through each other.
            guitar.Lathe(0, -0.02f, 14, dark, (0.045f, 0.0920f), (0, 0.0922f));
            guitar.Box(0, 0.089f, -0.25f, 0.15f, 0.012f, 0.026f, dark);
            guitar.Box(0, 0.082f, 0.36f, 0.048f, 0.022f, 0.64f, dark);
            guitar.Box(0, 0.078f, 0.75f, 0.075f, 0.022f, 0.15f, sides);
            // The strings start at 0.1045, just over the fingerboard, which ends at 0.082 + 0.022
            // = 0.104.
            guitar.Box(0, 0.1045f, 0.21f, 0.026f, 0.002f, 0.94f, metal);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (float z in (ReadOnlySpan<float>)[0.70f, 0.75f, 0.80f]) guitar.Box(side * 0.05f, 0.080f, z, 0.026f, 0.014f, 0.014f, metal);
            // These are drawn with pen, not guitar, so they stand upright in the blanket's own
            // frame.
            foreach (float x in (ReadOnlySpan<float>)[0.74f, 0.86f]) pen.Lathe(x, 0.3f, 7, Facing.Plain(0xE0B040, 0.5f), (0.035f, 0.025f), (0.035f, 0.12f), (0, 0.12f));
        }),
        Blanket("blanket with fruit", 1, 1, pen =>
        {
            // The outline turns back in at the rim and drops to 0.05 in the middle, which makes a
            // hollow for the fruit.
            pen.Lathe(0.45f, 0.4f, 12, Facing.Plain(0xEDE6D6, 0.3f), (0.08f, 0.025f), (0.18f, 0.1f), (0.16f, 0.1f), (0, 0.05f));
            foreach (var (x, z, colour) in ((float, float, int)[])[(0.4f, 0.36f, 0xC8402F), (0.5f, 0.38f, 0xE0A030), (0.45f, 0.46f, 0x7A9A3A), (0.46f, 0.4f, 0xC8402F)])
                pen.Lathe(x, z, 7, Facing.Plain(colour, 0.3f), (0, 0.07f), (0.045f, 0.11f), (0, 0.155f));
            // Shoes stand beside.
            foreach (float x in (ReadOnlySpan<float>)[-0.84f, -0.7f]) pen.Box(x, 0.025f, 0.62f, 0.1f, 0.09f, 0.27f, Facing.Plain(0xE6E2D8), 0.8f, 0.7f, -0.03f);
            pen.Lathe(-0.3f, 0.55f, 9, Facing.Plain(0x8C3A3A, 0.4f), (0.05f, 0.025f), (0.05f, 0.25f), (0.035f, 0.28f), (0, 0.3f));
        }),
    ];

    /// <summary>
    /// Only the fine form calls draw. The coarse one is bare cloth of a single check, so it shows
    /// the tinted colour alone.
    /// </summary>
    static PropKind Blanket(string name, int across, int down, Action<PropPen> draw) => new(name, Prop.Parts(
        new Form(90, pen =>
        {
            Spread(pen, across, down, 8);
            draw(pen);
        }),
        new Form(200, pen => Spread(pen, 1, 1, 3))));

    /// <summary>Thin cloth that lies on the grass as it fell: in soft waves that end before its edge, with round corners.</summary>
    static void Spread(PropPen pen, int across, int down, int fine)
    {
        const float wide = 2.05f, deep = 1.65f, thin = 0.012f;
        Facing pale = Facing.Plain(0x9A9284);
        // Cells are rounded up to a whole number for each check, so that checks end on lines of
        // the grid. For 6 by 5 checks and fine = 8, both get 2 cells, making 12 columns and 10
        // rows. Until the next line, rows holds the cells for one check; across and down must be
        // at least 1.
        int more = (fine + across - 1) / across, rows = (fine + down - 1) / down, columns = across * more;
        rows *= down;
        for (int x = 0; x < columns; x++)
            for (int z = 0; z < rows; z++)
                pen.Quad(At(x, z), At(x + 1, z), At(x + 1, z + 1), At(x, z + 1), Normal, (x * across / columns + z * down / rows) % 2 == 0 ? Cloth : pale, default);
        // A border in its own colour, which goes down into the grass.
        List<(int X, int Z)> round = [.. Enumerable.Range(0, columns).Select(x => (x, 0)), .. Enumerable.Range(0, rows).Select(z => (columns, z)),
            .. Enumerable.Range(0, columns).Select(x => (columns - x, rows)), .. Enumerable.Range(0, rows).Select(z => (0, rows - z))];
        // The list goes once round the edge and holds each corner once, 44 points for 12 by 10
        // cells; the remainder joins the last point to the first.
        for (int i = 0; i < round.Count; i++)
        {
            Vector3 a = At(round[i].X, round[i].Z), b = At(round[(i + 1) % round.Count].X, round[(i + 1) % round.Count].Z);
            pen.Quad(Out(a), Out(b), b, a, _ => Vector3.UnitY, Cloth, default);
        }

        // The two factors differ because the sides do: 4.5% of 1.025 and 5.5% of 0.825 both give a
        // border of about 4.5 cm.
        static Vector3 Out(Vector3 p) => new(p.X * 1.045f, -0.02f, p.Z * 1.055f);
        Vector3 At(int x, int z)
        {
            // The sixth power leaves the sides nearly straight and draws in only the corners: by
            // 4.5% at u = v = 1, but by less than 0.1% at u = 0.5, v = 1.
            float u = 2f * x / columns - 1, v = 2f * z / rows - 1, corner = 1 - 0.045f * MathF.Pow(u * v, 6);
            Vector3 p = new(corner * wide / 2 * u * (1 + 0.022f * MathF.Sin(5.1f * v + 1)), 0, corner * deep / 2 * v * (1 + 0.028f * MathF.Sin(4.3f * u + 0.4f)));
            return p with { Y = High(p.X, p.Z) };
        }
        // Waves have full height up to three quarters of the way out and fade to zero at the edge,
        // where the border needs an even height. Their own sum is never below 0.012 - 0.007 -
        // 0.005 = 0, so the cloth nowhere sinks under thin.
        static float High(float x, float z) => thin + Math.Clamp(4 * (1 - MathF.Max(MathF.Abs(x) / wide, MathF.Abs(z) / deep) * 2), 0, 1)
            * (0.012f + 0.007f * MathF.Sin(5.2f * x + 2.6f * z + MathF.Sin(3 * z)) + 0.005f * MathF.Sin(8.3f * z - 3.1f * x + 2));
        static Vector3 Normal(Vector3 p)
        {
            const float by = 0.05f, deeper = 4;
            // Slopes come from High 5 cm to either side and are made four times steeper, as waves
            // of about two centimetres would hardly show in the light.
            return new(deeper * (High(p.X - by, p.Z) - High(p.X + by, p.Z)) / (2 * by), 1, deeper * (High(p.X, p.Z - by) - High(p.X, p.Z + by)) / (2 * by));
        }
    }
}
