/*
 * Builds furniture, lamps and rugs from simple solids and puts them into a HouseRoom. A piece is
 * modelled about its own middle with the floor at y = 0, mostly from Box and Upright, with one
 * patch for each finish. Room.Put then receives its place, its heading, a size or null, and the
 * pairs of patch and finish. Things that give light also call room.Lamp, in the room's coordinates
 * and not the piece's. Dice are seeded from arguments, so the same call builds the same shape.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What people put into their rooms. Each piece looks towards its own -z, as somebody who sits on it looks at the room.</summary>
static class Furniture
{
    /// <summary>
    /// Shared by many pieces and by the window frames of HouseRoom: another White changes bed
    /// linen, jugs and casings alike.
    /// </summary>
    public static readonly Finish Oak = new(new(0.30f, 0.17f, 0.08f), Coat: 0.15f), Dark = new(new(0.03f, 0.03f, 0.035f), Coat: 0.2f),
        Paint = new(new(0.78f)), White = new(new(0.62f, 0.60f, 0.56f)), Steel = new(new(0.42f, 0.43f, 0.45f), Metal: 0.7f, Blur: 0.3f), Leaf = new(new(0.045f, 0.14f,
            0.035f)),
        Clay = new(new(0.34f, 0.12f, 0.06f)), Brass = new(new(0.50f, 0.32f, 0.10f), Metal: 0.7f, Blur: 0.25f);

    /// <summary>
    /// Has no colour of its own, only glow, which may exceed 1, as in the bulb of Pendant. Lamps
    /// that are to light the room add a room.Lamp besides.
    /// </summary>
    public static Finish Shine(float r, float g, float b) => new(default, Glow: new(r, g, b));

    /// <summary>
    /// x and z are the middle, but y is the lower edge: y 0.12 and high 0.22 reach from 0.12 to
    /// 0.34. Stacked parts can so be given by the height they stand on.
    /// </summary>
    static Patch Box(float x, float y, float z, float wide, float high, float deep, float round = 0.02f) =>
        Solids.Box(new(x, y + high / 2, z), new(wide, high, deep), round);

    /// <summary>Four, at the corners.</summary>
    static Patch Legs(float wide, float deep, float high, float thick = 0.05f)
    {
        // The thickness is taken off first, so the outer faces stay within the measure: 1 wide and
        // 0.05 thick puts the middles at 0.475 either side.
        Patch legs = new();
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) legs.Add(Box(x * (wide - thick) / 2, 0, z * (deep - thick) / 2, thick, high, thick, 0.01f));
        return legs;
    }

    /// <summary>White and round, a thing would be a flat spot: it is darker below and where it turns away from windows at the left and the room.</summary>
    public static Patch Rounded(this Patch patch) => Lit(patch, Vector3.Normalize(new(-0.75f, 0.5f, -0.45f)));

    /// <summary>A corner's shade travels in its place on the picture, which these have not.</summary>
    static Patch Lit(Patch patch, Vector3 from, Func<Vector3, float>? dark = null) => patch.Map(p => p with
    {
        Chart = new(-8 - Math.Clamp(0.34f - 0.42f * Vector3.Dot(p.Normal, from) + (dark?.Invoke(p.Position) ?? 0), 0, 0.72f), 0),
    });

    public static void Sofa(this HouseRoom room, float x, float z, float heading, Finish cloth, Finish? cushions, float wide = 2.3f, bool soft = false)
    {
        // The back stands at +z, behind whoever sits there, and the whole body starts at 0.12,
        // where the legs end.
        var body = Box(0, 0.12f, 0, wide, 0.22f, 0.95f, 0.05f).Add(Box(0, 0.12f, 0.38f, wide, 0.72f, 0.22f, 0.09f));
        foreach (int side in (int[])[-1, 1]) body.Add(Box(side * (wide / 2 - 0.1f), 0.12f, 0, 0.2f, 0.52f, 0.95f, 0.08f));
        // Against a thick back one sits upright, with both feet on the floor.
        float ahead = soft ? 0.20f : 0;
        Patch seats = new(), pillows = new();
        // Up to 1.6 metres it is an armchair with a single seat, above that a sofa with two.
        int count = wide > 1.6f ? 2 : 1;
        for (int i = 0; i < count; i++)
        {
            // Spreads the seats evenly between the arms: 2.3 wide gives -0.475 and 0.475, a single
            // one gives 0. The division must be by 2f, as whole numbers would lose the half.
            float at = (i - (count - 1) / 2f) * (wide - 0.4f) / count;
            // Measured with 0.44 off where the spacing has 0.4 off, so two seats keep a seam of 2
            // cm between them.
            seats.Add(Box(at, 0.31f, -0.08f, (wide - 0.44f) / count, 0.13f, 0.74f, 0.06f));
            // A soft sofa gets upright cushions before its back; the pillows then move 0.20 ahead
            // to stay in front of them.
            if (soft) seats.Add(Box(at, 0.40f, 0.17f, (wide - 0.44f) / count, 0.46f, 0.22f, 0.08f));
            // Moves the pillow outwards from the middle of its seat, towards the arm: 0.475
            // becomes 0.64, or 0.77 on a soft one. A single seat stays at 0.
            float middle = at * (soft ? 1.62f : 1.35f);
            // Full in the middle, drawn together along its seam, and dark where it sinks into the seat.
            pillows.Add(Lit(Solids.Pebble(new(middle, 0.62f, 0.18f - ahead), new(0.44f, 0.40f, 0.16f), 3, 24, 12, Matrix4x4.CreateRotationX(-0.35f)), Vector3.Normalize(new(-0.25f, 0.65f, -0.7f)),
                p => 0.30f * Distances.Step(0.12f, 0.22f, MathF.Abs(p.X - middle)) + 0.32f * Distances.Step(0.60f, 0.45f, p.Y)));
        }
        // Without cushions an empty patch takes the pillows' place, and the cloth is only named to
        // fill the pair.
        room.Put(x, z, heading, new(wide, 0.6f, 0.95f), (body, cloth), (seats, cloth), (cushions is null ? new() : pillows, cushions ?? cloth), (Legs(wide - 0.2f, 0.8f, 0.12f), Oak));
    }

    /// <summary>A soft shade below it, and a small dark one round each leg, or it would float.</summary>
    static void Stands(this SceneObject thing, float wide, float deep, float thick)
    {
        // Repeats the sum in Legs, so it wants the same width and depth as were given there;
        // otherwise the dark spots lie beside the feet. A leg of 0.05 gets a spot of 0.059.
        float round = 0.014f + 0.9f * thick, x = (wide - thick) / 2, z = (deep - thick) / 2;
        Dab Leg(float x, float z) => new(new(x, 0.008f, z), new(0, 0, round), new(round, 0, 0), default, 0.80f);
        // The soft shade goes a tenth of the depth beyond the legs at the front and at the back.
        thing.Add(new Blot { Wide = 0.60f * wide, Front = 0.60f * deep, Back = -0.60f * deep, Dark = 0.30f, Dabs = [Leg(-x, -z), Leg(x, -z), Leg(-x, z), Leg(x, z)] });
    }

    /// <summary>
    /// high is the upper face of the top: the board hangs 0.045 below it, and the legs end at its
    /// underside. An edge stands out 1 cm all round and lies 8 mm lower, so the top stays clear of
    /// it.
    /// </summary>
    public static void Table(this HouseRoom room, float x, float z, float heading, float wide, float deep, float high, Finish top, Finish? edge = null) =>
        room.Put(x, z, heading, new(wide, high, deep), (Box(0, high - 0.045f, 0, wide, 0.045f, deep, 0.012f), top), (edge is null ? new() : Box(0, high - 0.040f, 0, wide + 0.02f, 0.032f, deep + 0.02f, 0.012f), edge ?? top), (Legs(wide - 0.1f,
            deep - 0.1f, high - 0.045f), Dark)).Stands(wide - 0.1f, deep - 0.1f, 0.05f);

    /// <summary>
    /// A frame changes more than the legs: without one, back and legs are oak; with one, the legs
    /// are thinner and take it, while the back takes the finish of the seat.
    /// </summary>
    public static void Chair(this HouseRoom room, float x, float z, float heading, Finish seat, Finish? frame = null)
    {
        var back = Box(0, 0.62f, 0.20f, 0.40f, 0.26f, 0.03f, 0.012f);
        foreach (int side in (int[])[-1, 1]) back.Add(Box(side * 0.19f, 0.45f, 0.20f, 0.035f, 0.46f, 0.035f, 0.01f));
        room.Put(x, z, heading, new(0.42f, 0.5f, 0.42f), (Box(0, 0.43f, 0, 0.43f, 0.045f, 0.42f, 0.02f), seat), (back, frame is null ? Oak : seat), (Legs(0.41f, 0.40f,
            0.43f, frame is null ? 0.035f : 0.026f), frame ?? Oak)).Stands(0.41f, 0.40f, 0.03f);
    }

    /// <summary>
    /// Needs no heading, being nearly the same from all sides. The column ends at 0.72, inside the
    /// seat, so no gap shows.
    /// </summary>
    public static void Stool(this HouseRoom room, float x, float z, Finish seat) => room.Put(x, z, 0, new(0.36f, 0.76f, 0.36f),
        (Solids.Pebble(new(0, 0.73f, 0), new(0.38f, 0.09f, 0.38f), 3, 20, 6), seat), (Box(0, 0.02f, 0, 0.05f, 0.70f, 0.05f, 0.02f).Add(Box(0, 0,
            0, 0.36f, 0.025f, 0.36f, 0.01f)), Steel));

    public static void Bed(this HouseRoom room, float x, float z, float heading, Finish blanket)
    {
        Patch pillows = new();
        // Pillows lie at +z, next to the headboard at 1.06.
        foreach (int side in (int[])[-1, 1]) pillows.Add(Solids.Pebble(new(side * 0.42f, 0.62f, 0.72f), new(0.70f, 0.17f, 0.42f), 3.2f, 18, 8));
        // The blanket ends at z 0.31 and leaves the pillows free. It is 8 cm wider than the
        // mattress, so it hangs over at both sides.
        room.Put(x, z, heading, new(1.8f, 0.55f, 2.1f), (Box(0, 0.10f, 0, 1.8f, 0.22f, 2.1f, 0.03f).Add(Box(0, 0.10f, 1.06f, 1.86f, 1.0f, 0.08f,
            0.03f)), Oak),
            (Box(0, 0.30f, 0, 1.72f, 0.24f, 2.0f, 0.08f), White), (Box(0, 0.36f, -0.36f, 1.80f, 0.22f, 1.34f, 0.09f), blanket), (pillows, White));
    }

    /// <summary>Cupboards below and above, a sink and a stove.</summary>
    public static void Kitchen(this HouseRoom room, float x, float z, float heading, float wide, Finish doors)
    {
        Patch fronts = new(), grips = new(), upper = new();
        // Rounded down, so cupboards are at least 0.6 wide and share out what is left: 2.5 metres
        // give four of 0.625. Below 0.6 there are none, and the loop that divides by the count
        // does not run.
        int count = (int)(wide / 0.6f);
        for (int i = 0; i < count; i++)
        {
            // The middle of each cupboard, counted from the middle of the row: with four on 2.5
            // metres the first is at -0.9375.
            float at = (i + 0.5f) * wide / count - wide / 2;
            fronts.Add(Box(at, 0.10f, -0.30f, wide / count - 0.02f, 0.74f, 0.025f, 0.006f));
            upper.Add(Box(at, 1.46f, 0.12f, wide / count - 0.02f, 0.68f, 0.36f, 0.008f));
            // Grips sit just ahead of their doors, high on the lower ones and low on the upper
            // ones, where a hand reaches them.
            grips.Add(Box(at, 0.76f, -0.325f, 0.16f, 0.015f, 0.02f, 0.005f)).Add(Box(at, 1.50f, -0.075f, 0.16f, 0.015f, 0.02f, 0.005f));
        }
        // The sink's plate rises 1 cm above the worktop, which ends at 0.90. The other two boxes
        // are the tap: a post behind, and a spout reaching forward from it.
        var metal = Box(-wide * 0.25f, 0.885f, 0, 0.62f, 0.025f, 0.42f, 0.01f).Add(Box(-wide * 0.25f, 0.9f, 0.2f, 0.03f, 0.30f, 0.03f, 0.012f))
            .Add(Box(-wide * 0.25f, 1.18f, 0.12f, 0.03f, 0.03f, 0.2f, 0.012f));
        room.Put(x, z, heading, new(wide, 0.92f, 0.62f), (Box(0, 0, 0, wide, 0.86f, 0.58f, 0.01f), Dark), (fronts, doors), (upper, doors),
            (grips, Steel),
            (Box(0, 0.86f, 0, wide, 0.04f, 0.64f, 0.01f), Oak), (metal, Steel), (Box(wide * 0.25f, 0.90f, 0, 0.6f, 0.012f, 0.5f, 0.004f), Dark));
    }

    public static void Plant(this HouseRoom room, float x, float z, float high = 1.5f, int seed = 1)
    {
        // The seed changes only how far the leaves tilt; their places follow from the count.
        Random dice = new(seed);
        Patch leaves = new();
        for (int i = 0; i < 26; i++)
        {
            // 2.4 radians are about 137 degrees, so leaves do not stand in columns above one
            // another. The distance swells from 0.30 to 0.38 and shrinks to about 0.18 near the
            // top, which rounds the crown.
            float turn = i * 2.4f, up = 0.42f + (high - 0.42f) * (i / 26f), away = 0.12f + 0.26f * MathF.Sin(MathF.PI * (0.25f + 0.7f * i / 26f));
            // Tilted first, then turned: the other way round, all would tip in the same direction
            // instead of along their own.
            var lies = Matrix4x4.CreateRotationX(0.5f + dice.NextSingle() * 0.5f) * Matrix4x4.CreateRotationY(turn);
            leaves.Add(Solids.Pebble(new(MathF.Sin(turn) * away, up, MathF.Cos(turn) * away), new(0.13f, 0.02f, 0.36f), 2.2f, 8, 4, lies));
        }
        // Goes up outside, over the rim and down inside to 0.31, which closes the pot with a
        // surface of earth. The stem starts at 0.3, just under it.
        Patch pot = Upright((0, 0), (0.15f, 0), (0.20f, 0.36f), (0.17f, 0.36f), (0.16f, 0.31f), (0, 0.31f));
        room.Put(x, z, 0, new(0.4f, 0.5f, 0.4f), (pot, Clay), (Box(0, 0.3f, 0, 0.035f, high - 0.45f, 0.035f, 0.01f), Oak), (leaves, Leaf));
    }

    /// <summary>A profile turned about the upright, from below up its outer side. One sees only that: a shade has an inner one, too.</summary>
    public static Patch Upright(params (float Radius, float Y)[] profile) => Solids.Lathe(24, false, [.. profile.Reverse()]).Turned(Matrix4x4.CreateRotationZ(MathF.PI / 2));

    public static void FloorLamp(this HouseRoom room, float x, float z)
    {
        // The shade's profile runs down its inner side and up its outer one, since both can be
        // seen.
        room.Put(x, z, 0, new(0.3f, 1.5f, 0.3f), (Box(0, 0, 0, 0.30f, 0.03f, 0.30f, 0.012f).Add(Box(0, 0.02f, 0, 0.025f, 1.45f, 0.025f, 0.01f)),
            Dark),
            (Upright((0.145f, 1.72f), (0.205f, 1.40f), (0.21f, 1.40f), (0.15f, 1.72f)), Shine(1.9f, 1.35f, 0.75f)));
        // Sits 3 cm over the upper rim of the shade and not inside it.
        room.Lamp(new(x, 1.75f, z), new(255, 200, 140, 255), 2.2f, 6);
    }

    /// <summary>A bowl of light on a cord.</summary>
    public static void Pendant(this HouseRoom room, float x, float z, float over, float power = 2)
    {
        // over is the lower rim of the shade. The cord takes up the rest to the ceiling, so it
        // must stay more than 0.18 below room.High: with 2.6 and 1.5 it is 0.92 long.
        room.Put(x, z, 0, null, (Box(0, over + 0.18f, 0, 0.012f, room.High - over - 0.18f, 0.012f, 0.004f)
            .Add(Upright((0.045f, over + 0.195f), (0.245f, over), (0.25f, over), (0.05f, over + 0.20f))).Add(Box(0, room.High - 0.045f, 0, 0.11f, 0.045f, 0.11f, 0.018f)), Dark),
            (Solids.Pebble(new(0, over + 0.04f, 0), new(0.16f), 2, 14, 8), Shine(2.6f, 1.9f, 1.1f)));
        // Below the rim, so the light starts outside its own shade.
        room.Lamp(new(x, over - 0.05f, z), new(255, 208, 150, 255), power, 5.5f);
    }

    /// <summary>A white globe in a metal cap, close to the ceiling.</summary>
    public static void Globe(this HouseRoom room, float x, float z, float power = 1.2f)
    {
        // Heights are counted down from the ceiling, so it fits rooms of any height.
        room.Put(x, z, 0, null, (Upright((0, room.High - 0.09f), (0.11f, room.High - 0.09f), (0.15f, room.High - 0.07f), (0.13f, room.High), (0, room.High)), Steel),
            (Solids.Pebble(new(0, room.High - 0.19f, 0), new(0.30f, 0.26f, 0.30f), 2, 20, 12), Shine(1.5f, 1.35f, 1.1f)));
        // Underneath the globe, not in its middle.
        room.Lamp(new(x, room.High - 0.4f, z), new(255, 226, 188, 255), power, 6);
    }

    /// <summary>A tube of coloured light along three walls.</summary>
    public static void Neon(this HouseRoom room, float over, Finish light)
    {
        // Half lengths, 7 cm short of the walls. As the patch is put at the origin without a turn,
        // its coordinates are those of the room.
        float wide = room.Wide / 2 - 0.07f, deep = room.Deep / 2 - 0.07f;
        var tubes = Solids.Box(new(0, over, deep), new(2 * wide, 0.035f, 0.035f), 0.015f);
        // The side tubes meet the one at +z in the corners; the wall at -z stays without.
        foreach (int side in (int[])[-1, 1]) tubes.Add(Solids.Box(new(side * wide, over, 0), new(0.035f, 0.035f, 2 * deep), 0.015f));
        room.Put(0, 0, 0, null, (tubes, light));
    }

    /// <summary>
    /// The place in this list is also the place in a shelf's books, and number 4 colours its
    /// globes. Shelf needs two at least to alternate.
    /// </summary>
    static readonly Finish[] covers = [new(new(0.34f, 0.04f, 0.03f)), new(new(0.04f, 0.10f, 0.22f)), new(new(0.05f, 0.16f, 0.09f)), new(new(0.50f, 0.28f, 0.04f)),
        new(new(0.04f, 0.20f, 0.22f)), new(new(0.44f, 0.14f, 0.04f)), new(new(0.55f, 0.50f, 0.40f))];

    /// <summary>Boards with books, and now and then a jug, a plant, a globe or a box.</summary>
    public static void Shelf(this HouseRoom room, float x, float z, float heading, float wide = 1.8f, int boards = 5)
    {
        // Seeded by its place, so a shelf keeps its books from one visit to the next, and two in
        // different places usually differ.
        Random dice = new((int)(x * 10 + z * 7));
        Patch frame = new(), jugs = new(), pots = new(), leaves = new(), globes = new(), boxes = new();
        int things = 0;
        // One patch for each cover, so that many books make only a few parts.
        Patch[] books = [.. covers.Select(_ => new Patch())];
        foreach (int side in (int[])[-1, 1]) frame.Add(Box(side * wide / 2, 0, 0, 0.035f, boards * 0.4f + 0.04f, 0.32f, 0.008f));
        // The next cover lies 1 to 6 places further round the seven, so it cannot be the same
        // again: 5 and a step of 4 give 9, which is 2.
        int last = 0;
        // Runs once more than there are rows, for the board on top; the break leaves that one
        // empty.
        for (int board = 0; board <= boards; board++)
        {
            float y = board * 0.4f;
            frame.Add(Box(0, y, 0, wide, 0.03f, 0.32f, 0.008f));
            if (board == boards) break;
            // Has no step of its own, as things and books move on by different widths. The last 8
            // cm are left, more than the thickest book of 0.062, so none goes through the side.
            for (float at = -wide / 2 + 0.04f; at < wide / 2 - 0.08f;)
            {
                // One roll in sixteen, and only with 0.3 left, as a thing takes up 0.24.
                if (dice.Next(16) == 0 && at < wide / 2 - 0.3f)
                {
                    Vector3 foot = new(at + 0.12f, y + 0.03f, -0.02f);
                    // Counted over the whole shelf and not per board, so the four kinds take turns
                    // before one is repeated.
                    switch (things++ % 4)
                    {
                        case 0:
                            pots.Add(Upright((0, 0), (0.05f, 0), (0.07f, 0.09f), (0, 0.09f)).Moved(foot));
                            foreach (var (off, up, size) in (ReadOnlySpan<(float, float, float)>)[(-0.04f, 0.13f, 0.1f), (0.045f, 0.14f, 0.09f), (0, 0.19f, 0.11f)])
                                leaves.Add(Solids.Pebble(foot + new Vector3(off, up, 0), new(size), 2, 10, 6));
                            break;
                        case 1:
                            globes.Add(Solids.Pebble(foot + new Vector3(0, 0.15f, 0), new(0.18f), 2, 16, 10));
                            // The foot of the globe goes in with the boxes because it is brass as
                            // well.
                            boxes.Add(Upright((0, 0), (0.06f, 0), (0.015f, 0.03f), (0.015f, 0.07f)).Moved(foot));
                            break;
                        case 2:
                            jugs.Add(Upright((0, 0), (0.06f, 0), (0.085f, 0.09f), (0.04f, 0.17f), (0.05f, 0.21f), (0, 0.21f)).Moved(foot));
                            break;
                        case 3: boxes.Add(Box(foot.X, foot.Y, foot.Z, 0.19f, 0.13f, 0.16f, 0.01f)); break;
                    }
                    at += 0.24f;
                    continue;
                }
                // Neighbours differ, and all stand upright.
                last = (last + dice.Next(1, covers.Length)) % covers.Length;
                // Between 0.032 and 0.062 thick and 0.22 to 0.32 high, which fits below the next
                // board, 0.37 above the one it stands on.
                float thick = 0.032f + dice.NextSingle() * 0.03f, high = 0.22f + dice.NextSingle() * 0.1f;
                // 3 mm thinner than the room it takes, so a dark line parts it from its neighbour.
                books[last].Add(Box(at + thick / 2, y + 0.03f, -0.02f, thick - 0.003f, high, 0.2f, 0.004f));
                at += thick;
            }
        }
        // Books and covers are paired by their index. The jugs alone are shaded by Rounded, being
        // white and round.
        room.Put(x, z, heading, new(wide, boards * 0.4f, 0.34f), [(frame, Oak), (jugs.Rounded(), White), (pots, Clay), (leaves, Leaf), (globes, covers[4]), (boxes, Brass), .. books.Select((patch, i) => (patch, covers[i]))]);
    }

    public static void Television(this HouseRoom room, float x, float z, float heading)
    {
        // The glowing picture lies a few millimetres ahead of the dark casing; in the same plane
        // the two would flicker.
        room.Put(x, z, heading, new(1.9f, 0.5f, 0.42f), (Box(0, 0.06f, 0, 1.9f, 0.40f, 0.42f, 0.012f), Oak), (Box(0, 0.50f, 0.06f, 1.46f, 0.84f,
            0.04f, 0.01f)
            .Add(Box(0, 0.45f, 0.06f, 0.4f, 0.05f, 0.2f, 0.01f)), Dark), (Box(0, 0.53f, 0.034f, 1.40f, 0.78f, 0.004f, 0.001f), Shine(0.05f,
                0.16f, 0.34f)));
        // A weak blue light, at the place of the set itself whatever its heading.
        room.Lamp(new(x, 1, z), new(120, 170, 255, 255), 0.5f, 3);
    }

    /// <summary>
    /// The inner field is 12 cm smaller on each side and its surface 4 mm higher, so it covers the
    /// border's middle and leaves a frame.
    /// </summary>
    public static void Rug(this HouseRoom room, float x, float z, float wide, float deep, Finish colour, Finish border) =>
        room.Put(x, z, 0, null, (Box(0, 0.002f, 0, wide, 0.012f, deep, 0.005f), border), (Box(0, 0.004f, 0, wide - 0.24f, 0.014f, deep - 0.24f,
            0.005f), colour));
}
