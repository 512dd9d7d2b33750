/*
 * Builds the rides of a fair as PropKind values: carousel, spiral slide, chain swings, swinging
 * ship, and the platform, cabins and rim joints of a big wheel. Their forms share methods for the
 * large shapes, such as Canopy, Mast, Tower, Deck and Hull, and the near ones add what is seen
 * only from close by. Tent is the common roof of carousel, slide and swings. Thin surfaces are
 * drawn twice with their corners reversed, so that both sides show.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What one rides on at a fair.</summary>
static class FairRides
{
    const float Near = 130, Far = 900;

    static readonly Facing Paint = Facing.Plain(0xFFFFFF, 0.15f).Tinted, Cream = Facing.Plain(0xF6EDD8, 0.15f), Gold = Facing.Plain(0xE0B04A, 0.5f), Red = Facing.Plain(0xC23B30, 0.2f), Rim = Facing.Plain(0x9C2A26, 0.2f),
        Blue = Facing.Plain(0x2F6B8A, 0.2f), Steel = Facing.Plain(0x8E9498, 0.4f), Wood = Facing.Plain(0x8A5A34, 0.2f), Bulb = Facing.Plain(0xFFE2A0, 0, 2.5f), Boards = Facing.Plain(0xB58C5C),
        Lit = Facing.Plain(0xFFFFFF, 0.3f, 0.4f).Tinted, Pane = Facing.Plain(0x27343C, 0.7f, 1.2f);
    /// <summary>
    /// Both lists hold four colours, and the code picks from them with % 4. A shorter list would
    /// throw, and a fifth colour would never be picked.
    /// </summary>
    static readonly int[] coats = [0xF4F1E8, 0x8A5A3A, 0x3A3A40, 0xD9C29A], saddles = [0xC23B30, 0x2F6B8A, 0x3F7F4F, 0x8A4A8A];

    /// <summary>
    /// The two nearer forms differ only in the method that Ridden gets for its horses. The far one
    /// is the bare canopy with 8 gores instead of 16.
    /// </summary>
    public static readonly PropKind Carousel = new("carousel", Prop.Parts(
        new Form(45, pen => Ridden(pen, Horse)), new Form(Near, pen => Ridden(pen, SmallHorse)),
        new Form(Far, pen => Canopy(pen, 8)))) { Size = new(10, 3.5f, 10), Lamp = new(new(0, 3.4f, 0), new(1, 0.75f, 0.42f), 12, Halo: false) };

    /// <summary>A striped tower, and the way down around it.</summary>
    public static readonly PropKind Slide = new("spiral slide", Prop.Parts(new Form(Near, pen => Tower(pen, 14, 40)), new Form(Far, pen => Tower(pen, 7, 12))))
        { Size = new(6.4f, 10, 6.4f), Lamp = new(new(0, 2.6f, 3.4f), new(0.9f, 0.6f, 0.4f), 8, Halo: false) };

    /// <summary>Seats on chains, at rest.</summary>
    public static readonly PropKind Swings = new("chain swings", Prop.Parts(
        new Form(Near, pen =>
        {
            Mast(pen, 16);
            for (int i = 0; i < 16; i++)
            {
                var (s, c) = MathF.SinCos(i * MathF.Tau / 16);
                // Turned back by the angle at which it was moved out, so that all seats stand
                // alike towards the mast.
                var seat = pen.Moved(new(4.7f * c, 0, 4.7f * s)).Turned(-i * MathF.Tau / 16);
                // The chains end at 6.5, a little above the lower edge of the hem at 7 - 0.6 =
                // 6.4, which hides their ends.
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) seat.Bar(new(side * 0.24f, 0.85f, 0), new(side * 0.24f, 6.5f, 0), 0.025f, Steel);
                seat.Box(0, 0.8f, 0, 0.52f, 0.06f, 0.42f, Facing.Plain(saddles[i % 4], 0.3f), bottom: true);
                seat.Box(0, 0.86f, -0.2f, 0.52f, 0.45f, 0.05f, Facing.Plain(saddles[i % 4], 0.3f));
            }
        }),
        new Form(Far, pen => Mast(pen, 8)))) { Size = new(10.4f, 2, 10.4f), Lamp = new(new(0, 5.5f, 0), new(0.9f, 0.66f, 0.5f), 12, Halo: false) };

    /// <summary>A ship that swings between two frames, along x.</summary>
    public static readonly PropKind Ship = new("swinging ship", Prop.Parts(
        new Form(Near, pen =>
        {
            Hull(pen);
            // The square lifts the outer benches with the curve of the hull: 1.92 for the two in
            // the middle, 2.46 for the first and the last.
            for (int i = 0; i < 6; i++) pen.Box(-3 + i * 1.2f, 1.9f + 0.09f * (i - 2.5f) * (i - 2.5f), 0, 0.35f, 0.5f, 1.9f, Red);
            pen.Box(0, 0, 0, 11.5f, 0.16f, 5.6f, Boards);
        }),
        new Form(Far, Hull))) { Size = new(11.5f, 2.5f, 5.6f), Lamp = new(new(0, 4, 3), new(0.8f, 0.6f, 0.5f), 9, Halo: false) };

    /// <summary>Where one gets on to a big wheel: steps, a hut for tickets, and rails for the queue.</summary>
    public static readonly PropKind Boarding = new("wheel platform", Prop.Parts(
        new Form(Near, pen =>
        {
            Deck(pen);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Both long sides are drawn with the same numbers at positive z; half a turn of
                // the pen puts the second one at the back.
                var edge = pen.Turned(side < 0 ? MathF.PI : 0);
                // Boards 0.94 wide at steps of 1 leave narrow gaps. They end at 1.28, where the
                // planks of the deck begin.
                for (int i = 0; i < 26; i++) edge.Box(i - 12.5f, 0, 6, 0.94f, High - 0.12f, 0.08f, i % 2 == 0 ? Paint : Cream);
                // Steps go down by 0.28, from 1.24 beside the deck at 1.4 to 0.12 above the
                // ground. They are 0.34 deep but only 0.32 apart, so each reaches a little under
                // the next one up.
                for (int i = 0; i < 5; i++) edge.Box(0, 0, 6.2f + 0.32f * i, 6, High - High / 5 * (i + 1) + 0.12f, 0.34f, i % 2 == 0 ? Boards : Wood);
                foreach (int end in (ReadOnlySpan<int>)[-1, 1])
                {
                    // Posts stand from 3 to 13 on either side of the middle, which leaves a gap of
                    // 6, just the width of the steps.
                    for (int i = 0; i < 6; i++) edge.Bar(new(end * (3 + 2 * i), High, 5.9f), new(end * (3 + 2 * i), High + 1.05f, 5.9f), 0.07f, Blue);
                    foreach (float up in (ReadOnlySpan<float>)[0.55f, 1.05f]) edge.Bar(new(end * 3, High + up, 5.9f), new(end * 13, High + up, 5.9f), 0.06f, Cream);
                    edge.Bar(new(end * 3, High + 1.05f, 5.9f), new(end * 3, 1, 7.8f), 0.07f, Cream);
                    edge.Bar(new(end * 3, 0, 7.8f), new(end * 3, 1, 7.8f), 0.07f, Blue);
                }
            }
            // Ropes lead the queue to and fro before it goes up.
            for (int row = 0; row < 3; row++)
                for (int i = 0; i < 5; i++)
                {
                    // The rope is two straight bars that meet halfway between the posts at 0.72,
                    // against 0.95 at their ends.
                    Vector3 post = new(-1.5f + 2 * i, 0, 8.05f + 1.25f * row), next = post + new Vector3(2, 0, 0), sag = (post + next) / 2 + new Vector3(0, 0.72f, 0), up = new(0, 0.95f, 0);
                    pen.Lathe(post.X, post.Z, 8, Gold, (0.17f, 0), (0.15f, 0.05f), (0.03f, 0.07f), (0.03f, 0.95f), (0.06f, 1), (0, 1.05f));
                    // The last post of a row has none after it to hold a rope.
                    if (i == 4) continue;
                    pen.Bar(post + up, sag, 0.04f, Red);
                    pen.Bar(sag, next + up, 0.04f, Red);
                }
        }),
        new Form(Far, Deck))) { Size = new(26, High, 16), Lamp = new(new(0, 3, 7), new(1, 0.72f, 0.45f), 12, Halo: false) };

    /// <summary>Hangs from the rim of a big wheel; a door on either side.</summary>
    public static readonly PropKind Cabin = new("wheel cabin", Prop.Parts(
        new Form(170, pen =>
        {
            // The cabin hangs below its origin, so heights are negative and the pivot is at 0. The
            // bottom widens upward by 1.28 and 1.3, to about 2.94 by 2.73, and so meets the body
            // of 2.96 by 2.76 above it.
            pen.Box(0, -3.6f, 0, 2.3f, 0.4f, 2.1f, Lit, 1.28f, 1.3f, bottom: true);
            pen.Box(0, -3.2f, 0, 2.96f, 0.95f, 2.76f, Lit);
            pen.Box(0, -2.25f, 0, 3.06f, 0.12f, 2.86f, Cream, bottom: true);
            // One solid block stands for the glass; posts and frames lie on its faces, and nothing
            // is seen inside.
            pen.Box(0, -2.13f, 0, 2.84f, 1.2f, 2.64f, Pane);
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
                foreach (int z in (ReadOnlySpan<int>)[-1, 1])
                {
                    pen.Box(x * 1.4f, -2.13f, z * 1.3f, 0.16f, 1.2f, 0.16f, Cream);
                    pen.Box(x * 0.5f, -3.2f, z * 1.37f, 0.07f, 2.27f, 0.1f, Cream);
                    pen.Box(x * 1.42f, -2.13f, z * 0.02f, 0.08f, 1.2f, 0.09f, Cream);
                    // Slanting bars on both sides meet at height 0 in the middle, where the cabin
                    // is hung.
                    pen.Bar(new(x * 1.1f, -0.5f, z * 0.8f), new(0, 0, z * 0.8f), 0.1f, Steel);
                }
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box(0.32f, -2.5f, z * 1.41f, 0.2f, 0.07f, 0.08f, Gold, bottom: true);
            pen.Box(0, -0.93f, 0, 3.2f, 0.14f, 3, Cream, bottom: true);
            pen.Box(0, -0.79f, 0, 3, 0.42f, 2.8f, Lit, 0.5f, 0.5f);
            for (int i = 0; i < 5; i++)
                foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box((i - 2) * 0.7f, -0.98f, z * 1.52f, 0.12f, 0.12f, 0.08f, Bulb, bottom: true);
        }),
        new Form(3000, pen =>
        {
            // Three boxes keep the outline of the near form, bottom, windows and roof, and leave
            // out whatever is thinner.
            pen.Box(0, -3.4f, 0, 3, 1.3f, 2.8f, Lit, bottom: true);
            pen.Box(0, -2.1f, 0, 2.9f, 1.2f, 2.7f, Pane);
            pen.Box(0, -0.9f, 0, 3.1f, 0.5f, 2.9f, Lit, 0.5f, 0.5f);
        })));

    /// <summary>Where a spoke of a big wheel meets its rim: a plate with bolts on either side, and bulbs up to the next one. Along x it is farther from the hub.</summary>
    public static readonly PropKind RimJoint = new("wheel joint", Prop.Parts(new Form(190, pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(-0.75f, -0.30f, side * 2.06f, 1.5f, 0.60f, 0.56f, Rim, bottom: true);
            // Six bolts in two rows of three. The division i / 3 is of whole numbers and comes
            // first, so it gives 0 or 1 and the rows lie at -0.22 and 0.12. They sit on the outer
            // face of the plate, at 2.34.
            for (int i = 0; i < 6; i++) pen.Box(-1.25f + 0.5f * (i % 3), i / 3 * 0.34f - 0.22f, side * 2.36f, 0.09f, 0.09f, 0.06f, Steel, bottom: true);
            for (int i = 0; i < 8; i++)
            {
                // The rim curves away from the straight line along y, by nearly along * along / (2
                // * radius). The last bulb is at 6.26 and drops 39.2 / 68 = 0.58, within a
                // centimetre of the true circle. It is taken from x, as the hub lies that way.
                float along = 0.45f + i * 0.83f, drop = along * along / (2 * WheelRadius);
                pen.Box(-drop, along, side * 2.5f, 0.2f, 0.2f, 0.16f, Bulb, bottom: true);
                pen.Box(-drop, along, side * 2.4f, 0.12f, 0.12f, 0.1f, Steel, bottom: true);
            }
        }
    })));

    /// <summary>
    /// Bends the row of bulbs in RimJoint. Their number and spacing are fixed there and do not
    /// follow the radius.
    /// </summary>
    public const float WheelRadius = 34;

    /// <summary>
    /// Cabin and RimJoint are not in this list, but have fields of their own. It must stay below
    /// the kinds it names, as a field not yet set would be entered as null.
    /// </summary>
    public static readonly PropKind[] All = [Carousel, Slide, Swings, Ship, Boarding];

    /// <summary>
    /// Height of the floor of the platform. Deck, the steps and rails in Boarding and the size of
    /// that kind all build on it.
    /// </summary>
    const float High = 1.4f;

    static void Deck(PropPen pen)
    {
        pen.Box(0, 0, 0, 25.9f, High - 0.1f, 11.9f, Boards);
        // Ends exactly at High and overlaps the block below by 0.02, so that no slit shows. It
        // juts out a little over the boards along the sides.
        pen.Box(0, High - 0.12f, 0, 26.2f, 0.12f, 12.2f, Wood);
        // Its back to the queue, so that nobody waits in the way.
        var hut = pen.Moved(new(-8.5f, High, 3.6f));
        hut.Box(0, 0, 0, 2, 1, 1.8f, Paint);
        hut.Box(0, 1, 0, 1.9f, 1, 1.7f, Pane);
        hut.Box(0, 2, 0, 2.4f, 0.15f, 2.2f, Cream, bottom: true);
        hut.Box(0, 2.15f, 0, 2.2f, 0.7f, 2, Red, 0.05f, 0.05f);
    }

    /// <summary>
    /// The middle post gets half as many sides as there are gores, so fewer than six gores would
    /// leave it without a body.
    /// </summary>
    static void Canopy(PropPen pen, int gores)
    {
        pen.Lathe(0, 0, gores, Boards, (5.4f, 0), (5.4f, 0.4f), (0, 0.41f));
        pen.Lathe(0, 0, gores / 2, Gold, (1.1f, 0.4f), (1.1f, 3.8f));
        Tent(pen, gores, 5.8f, 3.8f, 6, 0.5f);
        // Starts at 5.9, inside the tip of the tent at 6, and covers the point where the gores
        // meet.
        pen.Lathe(0, 0, 6, Gold, (0.12f, 5.9f), (0.25f, 6.3f), (0.05f, 6.6f), (0, 7.2f));
    }

    /// <summary>Gores in two colours, with a hem that hangs down.</summary>
    static void Tent(PropPen pen, int gores, float radius, float low, float high, float hem)
    {
        for (int i = 0; i < gores; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / gores);
            var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / gores);
            // Two neighbouring points on the edge and the tip they share; down leads from the edge
            // to the bottom of the hem.
            Vector3 a = new(radius * c, low, radius * s), b = new(radius * c1, low, radius * s1), top = new(0, high, 0), down = new(0, -hem, 0);
            var cloth = i % 2 == 0 ? Paint : Cream;
            pen.Triangle(a, b, top, cloth);
            // The corners in another order show the cloth from the other side, where it is always
            // cream. The hem does likewise: cream on one side, and on the other the colour that
            // its gore does not have.
            pen.Triangle(a, top, b, Cream);
            pen.Quad(b + down, b, a, a + down, Cream);
            pen.Quad(a + down, a, b, b + down, i % 2 == 0 ? Cream : Paint);
        }
    }

    /// <summary>
    /// Takes the horse as a method, so that the carved and the simple one stand in the same places
    /// with the same colours. Either must be drawn around the point where the pole goes through it.
    /// </summary>
    static void Ridden(PropPen pen, Action<PropPen, Facing, Facing> horse)
    {
        Canopy(pen, 16);
        for (int i = 0; i < 12; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 12);
            // Even horses go outside at 4.5 and odd ones inside at 3, at heights from 0.65 to
            // 1.25. Coats change with each horse and saddles with every second one, so the pairs
            // repeat after eight: horse 8 looks like horse 0. Light and dark coats 0 and 2 thus
            // fall to the outer ring, 1 and 3 to the inner.
            float away = i % 2 == 0 ? 4.5f : 3, up = 0.95f + 0.3f * MathF.Sin(i * 2.1f);
            pen.Bar(new(away * c, 0.4f, away * s), new(away * c, 3.8f, away * s), 0.06f, Gold);
            // All run the same way round.
            horse(pen.Moved(new(away * c, up, away * s)).Turned(-i * MathF.Tau / 12), Facing.Plain(coats[i % 4], 0.2f), Facing.Plain(saddles[i / 2 % 4], 0.2f));
        }
        for (int i = 0; i < 24; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 24);
            pen.Box(5.72f * c, 3.72f, 5.72f * s, 0.12f, 0.12f, 0.12f, Bulb, bottom: true);
        }
    }

    /// <summary>Carved and painted, in a gallop: round where a horse is round, with a mane, a bridle of gold and a saddle.</summary>
    static void Horse(PropPen pen, Facing coat, Facing saddle)
    {
        // Positions below are measured from the middle of the body, with the head towards +z.
        // Parts run into each other instead of meeting, so that no joint gapes.
        Facing hoof = Facing.Plain(0x2C2420, 0.3f);
        // Body from rump to chest. It is thinner behind the ribs, and closes to a point at both
        // ends; the last pair, 1.10, is the distance between the two points given.
        Round(new(0, 0.20f, -0.56f), new(0, 0.19f, 0.54f), 10, coat, (0, 0), (0.13f, 0.03f), (0.185f, 0.13f), (0.19f, 0.25f), (0.165f, 0.45f), (0.165f, 0.62f), (0.195f, 0.84f), (0.185f, 0.96f), (0.12f, 1.07f), (0, 1.10f));
        // Starts 0.02 before its own foot, within the chest, so the open lower end of the neck is
        // out of sight.
        Round(new(0, 0.21f, 0.34f), new(0, 0.86f, 0.66f), 8, coat, (0.165f, -0.02f), (0.15f, 0.15f), (0.108f, 0.40f), (0.095f, 0.62f), (0.085f, 0.74f), (0, 0.78f));
        Round(new(0, 0.87f, 0.56f), new(0, 0.56f, 0.98f), 8, coat, (0, -0.04f), (0.075f, 0), (0.100f, 0.08f), (0.088f, 0.20f), (0.060f, 0.33f), (0.062f, 0.44f), (0.045f, 0.50f), (0, 0.52f));
        // Cloth under the saddle, and the saddle with its two ends up.
        Round(new(0, 0.20f, -0.13f), new(0, 0.20f, 0.27f), 10, saddle, (0.165f, 0), (0.186f, 0.01f), (0.186f, 0.39f), (0.165f, 0.40f));
        pen.Box(0, 0.34f, 0.06f, 0.24f, 0.07f, 0.30f, Wood, 0.8f, 0.9f);
        pen.Box(0, 0.39f, -0.08f, 0.22f, 0.09f, 0.05f, Wood, 0.7f);
        pen.Box(0, 0.39f, 0.20f, 0.10f, 0.08f, 0.05f, Wood, 0.7f);
        Round(new(0, 0.72f, 0.77f), new(0, 0.67f, 0.83f), 8, Gold, (0.084f, 0), (0.092f, 0.02f), (0.084f, 0.05f));
        Round(new(0, 0.30f, 0.42f), new(0, 0.34f, 0.47f), 9, Gold, (0.158f, 0), (0.166f, 0.02f), (0.158f, 0.05f));
        // Six locks from the top of the head to the foot of the neck. Dividing by 5f makes t run
        // from 0 to 1 with both ends included, and the remainder sends them left and right by
        // turns.
        for (int i = 0; i < 6; i++)
        {
            // Locks blow back from the crest.
            float t = i / 5f;
            Vector3 root = Vector3.Lerp(new(0, 0.93f, 0.53f), new(0, 0.44f, 0.27f), t);
            Round(root, root + new Vector3(0.03f * (i % 2 * 2 - 1), 0.03f, -0.22f), 5, saddle, (0.062f, 0), (0.07f, 0.07f), (0.035f, 0.17f), (0, 0.22f));
        }
        Round(new(0, 0.30f, -0.52f), new(0, 0.34f, -0.74f), 6, saddle, (0.045f, 0), (0.06f, 0.12f), (0.065f, 0.21f));
        // The second half of the tail starts as wide as the first one ends, 0.065, and a little
        // inside it, so that they look like one piece.
        Round(new(0, 0.34f, -0.70f), new(0, -0.06f, -0.92f), 6, saddle, (0.065f, 0), (0.085f, 0.14f), (0.05f, 0.34f), (0, 0.46f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 0.05f, 0.93f, 0.57f), new(side * 0.065f, 1.04f, 0.56f), 0.04f, coat);
            pen.Box(side * 0.088f, 0.80f, 0.66f, 0.02f, 0.03f, 0.035f, hoof, bottom: true);
            // One foreleg reaches out, the other one is drawn up; both hind legs push.
            float lift = side > 0 ? 0.10f : 0;
            // With lift the knee rises by 0.10, and the foot rises as much and is drawn back to z
            // = 0.46, so this leg is bent more than its neighbour.
            Leg(new(side * 0.11f, 0.12f, 0.40f), new(side * 0.12f, -0.06f + lift, 0.66f), new(side * 0.12f, -0.30f + lift, 0.56f - lift), 0.078f);
            Leg(new(side * 0.11f, 0.14f, -0.42f), new(side * 0.12f, -0.14f, -0.52f), new(side * 0.12f, -0.38f, -0.76f), 0.098f);
        }

        // Two tapering pieces and a hoof. The hoof keeps the direction of the shin, so it tilts
        // with the leg and does not stand level.
        void Leg(Vector3 hip, Vector3 knee, Vector3 foot, float thick)
        {
            Round(hip, knee, 6, coat, (0, -0.05f), (thick, 0), (thick * 0.9f, 0.1f), (0.042f, 0.29f));
            Round(knee, foot, 6, coat, (0.046f, -0.02f), (0.036f, 0.08f), (0.03f, 0.2f), (0.04f, 0.26f));
            var way = Vector3.Normalize(foot - knee);
            pen.Lathe(foot, way, 6, hoof, (0.042f, -0.01f), (0.055f, 0.05f), (0, 0.05f));
        }

        // Only the direction is taken from the second point; how long the piece gets is decided by
        // the second number of each pair in the profile. Moving that point farther out does not
        // stretch anything, and two equal points give no direction at all.
        void Round(Vector3 from, Vector3 to, int sides, Facing s, params (float, float)[] profile) => pen.Lathe(from, Vector3.Normalize(to - from), sides, s, profile);
    }

    /// <summary>
    /// Has the same parameters as Horse and the same origin, so Ridden can use either. Boxes and
    /// bars replace the round parts, and bridle, hooves and the bend of the legs are left out.
    /// </summary>
    static void SmallHorse(PropPen pen, Facing coat, Facing saddle)
    {
        pen.Box(0, 0, 0, 0.36f, 0.38f, 1, coat, 0.8f, 0.95f, bottom: true);
        pen.Box(0, 0.3f, 0, 0.4f, 0.12f, 0.42f, saddle);
        pen.Bar(new(0, 0.25f, 0.42f), new(0, 0.78f, 0.68f), 0.24f, coat);
        pen.Bar(new(0, 0.78f, 0.6f), new(0, 0.62f, 1.02f), 0.19f, coat);
        pen.Bar(new(0, 0.85f, 0.58f), new(0, 0.4f, 0.36f), 0.1f, saddle);
        pen.Bar(new(0, 0.3f, -0.48f), new(0, -0.15f, -0.72f), 0.1f, saddle);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 0.12f, 0.05f, 0.4f), new(side * 0.12f, -0.3f, 0.75f), 0.1f, coat);
            pen.Bar(new(side * 0.12f, 0.05f, -0.4f), new(side * 0.12f, -0.45f, -0.6f), 0.1f, coat);
        }
    }

    /// <summary>
    /// The sides make the tower round and the steps make the slide smooth: 40 of them turn by 20.25
    /// degrees each, 12 by 67.5.
    /// </summary>
    static void Tower(PropPen pen, int sides, int steps)
    {
        const float tall = 10, turns = 2.25f, wide = 1.05f;
        // Eight bands of 1.25, in two colours. A band ends as wide as the next one starts, 1.92
        // for the first, so the wall narrows without ledges.
        for (int i = 0; i < 8; i++) pen.Lathe(0, 0, sides, i % 2 == 0 ? Paint : Cream, (2 - i * 0.08f, i * tall / 8), (1.92f - i * 0.08f, (i + 1) * tall / 8));
        Tent(pen, sides, 2, tall + 1.2f, tall + 3, 0.3f);
        for (int i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 6);
            pen.Bar(new(1.35f * c, tall, 1.35f * s), new(1.8f * c, tall + 1.2f, 1.8f * s), 0.12f, Gold);
        }
        for (int i = 0; i < steps; i++)
        {
            // The foot of the slide is at +z, and 2.25 turns later its upper end is at +x. Each
            // piece works out its end with i + 1, just as the next one works out its start, so
            // they join without a gap.
            var (s, c) = MathF.SinCos(MathF.PI / 2 - i * turns * MathF.Tau / steps);
            var (s1, c1) = MathF.SinCos(MathF.PI / 2 - (i + 1) * turns * MathF.Tau / steps);
            // Climbs from 0.4 to 9.4. The inner edge follows the wall, which loses 0.08 in each
            // 1.25, or 0.064 for each unit of height; change the bands and this number has to
            // change too.
            float y = 0.4f + (tall - 1) * i / steps, y1 = 0.4f + (tall - 1) * (i + 1) / steps, inner = 2 - 0.064f * y, inner1 = 2 - 0.064f * y1;
            Vector3 a = new(inner * c, y, inner * s), b = new((inner + wide) * c, y, (inner + wide) * s),
                d = new(inner1 * c1, y1, inner1 * s1), e = new((inner1 + wide) * c1, y1, (inner1 + wide) * s1), wall = new(0, 0.42f, 0);
            // Floor and outer wall are single sheets, so both are drawn from both sides. The inner
            // edge needs no wall, as it lies against the tower.
            foreach (bool back in (ReadOnlySpan<bool>)[false, true])
            {
                Face(a, b, e, d, Gold, back);
                Face(b, b + wall, e + wall, e, Red, back);
            }
        }

        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, bool back)
        {
            // Reversing the corners turns the sheet to face the other way.
            if (back) pen.Quad(d, c, b, a, s); else pen.Quad(a, b, c, d, s);
        }
    }

    /// <summary>
    /// Gores set the roundness of floor and tent, and half as many sides do for the post. The post
    /// widens again to 1.5 at 7, where the edge of the tent lies.
    /// </summary>
    static void Mast(PropPen pen, int gores)
    {
        pen.Lathe(0, 0, gores, Boards, (5.4f, 0), (5.4f, 0.12f), (0, 0.13f));
        pen.Lathe(0, 0, gores / 2, Paint, (1.3f, 0.1f), (0.8f, 1.2f), (0.7f, 6), (1.5f, 7));
        Tent(pen, gores, 5.3f, 7, 8.3f, 0.6f);
        pen.Lathe(0, 0, 6, Gold, (0.1f, 8.2f), (0.3f, 8.7f), (0, 9.4f));
    }

    static void Hull(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The legs of a frame start 6.4 apart and meet at 8.6, around the axle at 8.5 that
            // joins both frames.
            foreach (int leg in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(leg * 3.2f, 0, side * 2.3f), new(0, 8.6f, side * 1.7f), 0.32f, Blue);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(end * 2.6f, 2, side * 0.9f), new(0, 8.4f, side * 0.5f), 0.14f, Steel);
        }
        pen.Bar(new(0, 8.5f, -2), new(0, 8.5f, 2), 0.4f, Gold);
        // Both ends rise.
        (float X, float Low, float High, float Wide)[] ribs = [(-5.2f, 2.9f, 3.6f, 0.1f), (-4, 1.5f, 2.9f, 0.8f), (-2, 0.8f, 2.2f, 1.1f), (0, 0.6f, 2, 1.15f), (2, 0.8f, 2.2f, 1.1f), (4, 1.5f, 2.9f, 0.8f), (5.2f, 2.9f, 3.6f, 0.1f)];
        // The ribs are laid out with the length of the ship along z, so a quarter turn puts it
        // along x. Each has five points, from the keel round the rail to the middle of the floor;
        // the four strips between them are wood, paint, gold and boards. All ribs need the same
        // number of points in the same order, or the strips would not match up.
        pen.Turned(MathF.PI / 2).Skin([.. ribs.Select(r => new Vector3[] { new(0, r.Low, r.X), new(r.Wide * 0.75f, r.Low + 0.2f, r.X), new(r.Wide, r.High, r.X), new(r.Wide * 0.85f, r.High, r.X), new(0, r.Low + 0.5f, r.X) })],
            (_, k) => k switch { 0 => Wood, 1 => Paint, 2 => Gold, _ => Boards });
        // Starts at 3.4, below the top of the end ribs at 3.6, so that the ornament grows out of
        // the bow.
        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Lathe(end * 5.2f, 0, 7, Gold, (0.12f, 3.4f), (0.3f, 3.8f), (0.2f, 4.2f), (0, 4.3f));
    }
}
