/*
 * Builds the plants, poles, signs, walls and stones of dry land as static PropKind values. A kind
 * is made of one or more Forms, which pair a range with a lambda that draws on a PropPen; where
 * there are several, the range grows as the shape gets plainer. Cactus, yucca and sage make a new
 * Random from the number of the kind for each form, so a form comes out alike whenever it is
 * drawn. The drawing methods keep no state of their own: they share the Facing fields and hand pen
 * and dice on to helpers such as Column, Elbow and Buried.
 */
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What grows and stands in dry land.</summary>
static class DesertThings
{
    /// <summary>
    /// Static fields are filled from top to bottom, so these stand above the kinds: a lambda that
    /// ran before they were set would find them empty.
    /// </summary>
    static readonly Facing Grey = Facing.Plain(0x8C7B68), OldWood = Facing.Plain(0x6F5A46), Wire = Facing.Plain(0x2E2A28), Green = Facing.Plain(0xFFFFFF).Tinted, Spine = Facing.Plain(0xE4D6AC),
        Leaf = new Facing(Matter.Leaves, Color.White).Tinted, Dead = new(Matter.Leaves, Facing.Rgb(0xB09A70));

    /// <summary>Ribbed columns with arms, taller than a lorry.</summary>
    public static readonly PropKind[] Saguaros = [.. Enumerable.Range(0, 4).Select(i => new PropKind($"saguaro {i + 1}", Prop.Parts(
        new Form(34, pen => Saguaro(pen, new(i + 5), 13, true)), new Form(110, pen => Saguaro(pen, new(i + 5), 11)), new Form(260, pen => Saguaro(pen, new(i + 5), 5)), new Form(800, pen => Saguaro(pen, new(i + 5), 3))))
        { Size = new(0.5f, 4, 0.5f), Mass = 420, Yields = 1, Free = new(1.9f, 4, 1.9f) })];

    /// <summary>
    /// The forms of one kind start from equal seeds, and the number of sides never changes how many
    /// numbers are drawn or in what order. So height, arms and their turns agree at each range, and
    /// a draw added inside a test on sides would break that.
    /// </summary>
    static void Saguaro(PropPen pen, Random dice, int sides, bool hasSpines = false)
    {
        // Between 4.6 and 6.2 high. The heights of the rings below hang on this, and stay in
        // rising order even at 4.6: 0.6 of it is 2.76, well under 4.6 - 0.45 = 4.15.
        float high = 4.6f + 1.6f * dice.NextSingle();
        // Starts 0.2 under the ground, so that no gap shows on a slope. The last three rings lie
        // close together and narrow fast, which makes the dome.
        Column(pen, sides, hasSpines, (-0.2f, 0.25f), (0.8f, 0.30f), (high * 0.6f, 0.31f), (high - 0.45f, 0.27f), (high - 0.14f, 0.19f), (high, 0.05f));
        int arms = 1 + dice.Next(3);
        // The cap is a little wider than the trunk beneath it, 0.31 against about 0.27, and closes
        // to a point 0.19 above it. It also covers the small hole that Column leaves at its last
        // ring.
        pen.Lathe(0, 0, 7, SnowCaps.Snow, (0.29f, high - 0.5f), (0.31f, high - 0.4f), (0.29f, high - 0.08f), (0.18f, high + 0.12f), (0, high + 0.19f));
        // The wind has plastered it against one side.
        float off = sides > 5 ? 1 : 1.7f;
        // A shell as wide as the trunk, but set off its axis by about 0.085. At 0.6 of the height
        // it reaches 0.29 + 0.085 = 0.375 on one side, outside the trunk's 0.31, and only 0.205 on
        // the other, where the trunk hides it. With five sides or fewer it is moved 1.7 times as
        // far, since so coarse a shell would sink into the flat faces.
        pen.Lathe(0.065f * off, 0.055f * off, sides > 5 ? 7 : 4, SnowCaps.Snow, (0.2f, 0.25f), (0.28f, 0.5f), (0.29f, high * 0.6f), (0.25f, high - 0.4f));
        for (int i = 0; i < arms; i++)
        {
            // Steps of 2.3 radians with less than 1 added keep the arms apart: the third stays
            // below 5.6, which leaves at least 0.68 before the first one comes round again. An arm
            // leaves the trunk between 0.34 and 0.54 of its height and ends 1 to 2.3 above that.
            float turn = i * 2.3f + dice.NextSingle(), from = high * (0.34f + 0.2f * dice.NextSingle()), reach = 0.62f + 0.25f * dice.NextSingle(), top = from + 1 + 1.3f * dice.NextSingle();
            pen.Lathe(reach * MathF.Cos(turn), reach * MathF.Sin(turn), 6, SnowCaps.Snow, (0.2f, top - 0.38f), (0.21f, top - 0.3f), (0.18f, top - 0.02f), (0, top + 0.15f));
            Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn));
            // The height at which Elbow ends, as its radius is 0.75 of the reach and it starts at
            // from - 0.2. Change the factor in both places, or arm and elbow come apart. At most
            // it is from + 0.45, which stays below the arm's second ring at from + 0.65 or more.
            float bent = from - 0.2f + 0.75f * reach;
            // The plainest form has three sides and goes without the bend; its arms are upright
            // stems only.
            if (sides > 3)
            {
                // Gets the same number of ribs as the arm in the two finer forms, 9 for 13 sides
                // and 8 for 11, so that their edges meet point for point. Five sides would give 3,
                // and are raised to 4.
                Elbow(pen, way, reach, from - 0.2f, Math.Max(sides * 3 / 4, 4));
                pen.Bar(way * 0.25f * reach + new Vector3(0, from - 0.1f, 0), way * 0.78f * reach + new Vector3(0, from - 0.1f + 0.22f * reach, 0), 0.24f, SnowCaps.Snow);
            }
            Column(pen.Moved(way * reach), sides * 3 / 4, hasSpines, (bent, 0.19f), (top - 0.35f, 0.18f), (top - 0.1f, 0.12f), (top, 0.03f));
        }
    }

    /// <summary>Grows out of the trunk and turns up, as thick as the arm that it bears.</summary>
    static void Elbow(PropPen pen, Vector3 way, float reach, float from, int ribs)
    {
        // Four steps of 22.5 degrees make the quarter turn.
        const int parts = 4;
        // The bend starts at reach - round, a quarter of the reach from the axis. That is 0.22 at
        // most, inside a trunk about 0.3 thick, so its open end is hidden.
        float round = 0.75f * reach;
        for (int ring = 0; ring < parts; ring++)
            for (int side = 0; side < 2 * ribs; side++) pen.Quad([At(ring, side), At(ring, side + 1), At(ring + 1, side + 1), At(ring + 1, side)], Green);

        (Vector3, Vector3, float) At(int ring, int side)
        {
            // Even sides are ribs and odd ones furrows, which lie at 0.78 of the width and get
            // less light. There are twice as many sides as ribs, so the last side is even again
            // and closes on the first.
            bool isRib = side % 2 == 0;
            var (s, c) = MathF.SinCos(side * MathF.PI / ribs);
            // The angle falls from 90 degrees at ring 0 to none at the last ring. At ring 0 level
            // is 1 and up is 0, so the ring stands upright against the trunk; at the end it lies
            // flat, as Column needs it.
            var (level, up) = MathF.SinCos((1 - ring / (float)parts) * MathF.PI / 2);
            // Turns a flat direction with the bend: only its part along way is tipped, towards the
            // ground at ring 0 and not at all at the last ring. The length stays 1, so the arm
            // keeps its thickness all through the bend.
            Vector3 flat = new(c, 0, s), out_ = flat + Vector3.Dot(flat, way) * (way * (up - 1) - Vector3.UnitY * level);
            return (way * (reach - round + round * up) + new Vector3(0, from + round * (1 - level), 0) + 0.19f * (isRib ? 1 : 0.78f) * out_, out_, isRib ? 1 : 0.42f);
        }
    }

    /// <summary>Pleated, so that it can swell when it rains; along each rib stand tufts of pale spines.</summary>
    static void Column(PropPen pen, int ribs, bool hasSpines, params (float High, float Wide)[] rings)
    {
        // Too few ribs to show pleats: a plain stem with at least three sides takes their place,
        // and the spines are left out whatever hasSpines says. Its width of 0.93 lies between rib
        // and furrow, so that the cactus does not seem to swell or shrink from one form to the
        // next.
        if (ribs < 8) { pen.Stem(Math.Max(ribs, 3), Green, [.. rings.Select(ring => (0f, ring.High, 0.93f * ring.Wide))]); return; }
        (Vector3, Vector3, float) At(int ring, int side)
        {
            // The same ribs, furrows and light as in Elbow; the two must change together, or the
            // seam between them shows.
            bool isRib = side % 2 == 0;
            var (s, c) = MathF.SinCos(side * MathF.PI / ribs);
            // The second vector is where the surface faces: almost level along the column, but
            // mostly upward at the last ring, so that the tip takes light from above.
            return (new(c * rings[ring].Wide * (isRib ? 1 : 0.78f), rings[ring].High, s * rings[ring].Wide * (isRib ? 1 : 0.78f)), new(c, ring == rings.Length - 1 ? 1.5f : 0.1f, s), isRib ? 1 : 0.42f);
        }
        // Joins each ring to the one before it, so the rings must come from low to high. Nothing
        // closes the last one; callers make it only 0.05 or 0.03 wide.
        for (int ring = 1; ring < rings.Length; ring++)
            for (int side = 0; side < 2 * ribs; side++) pen.Quad([At(ring - 1, side), At(ring - 1, side + 1), At(ring, side + 1), At(ring, side)], Green);
        // Spines follow the ribs alone, which is why the side asked for below is always 2 * rib.
        for (int rib = 0; hasSpines && rib < ribs; rib++)
            for (int ring = 1; ring < rings.Length; ring++)
            {
                Vector3 low = At(ring - 1, 2 * rib).Item1, high = At(ring, 2 * rib).Item1, way = At(ring, 2 * rib).Item2, beside = 0.03f * new Vector3(-way.Z, 0, way.X);
                // One tuft for each full 0.21 of length, and none on shorter pieces. From (high -
                // 0.14, 0.19) to (high, 0.05) it is about 0.198, so the tip of the trunk stays
                // bare; the inner loop then does not run, and nothing is divided by zero.
                int tufts = (int)(Vector3.Distance(low, high) / 0.21f);
                for (int i = 0; i < tufts; i++)
                {
                    // Tufts sit at 0.3 of their step on even ribs and at 0.7 on odd ones, so that
                    // neighbours do not line up in hoops.
                    var foot = Vector3.Lerp(low, high, (i + 0.3f + 0.4f * (rib % 2)) / tufts);
                    pen.Triangle(foot - beside, foot + beside, foot + 0.075f * way + 0.02f * Vector3.UnitY, Spine);
                    // The same triangle the other way round, so that the spine is seen from both
                    // sides.
                    pen.Triangle(foot + beside, foot - beside, foot + 0.075f * way + 0.02f * Vector3.UnitY, Spine);
                }
            }
    }

    /// <summary>A forked trunk; each branch ends in a rosette of pointed blades, with dead ones hanging below.</summary>
    public static readonly PropKind[] Yuccas = [.. Enumerable.Range(0, 4).Select(i => new PropKind($"yucca {i + 1}", Prop.Parts(
        new Form(45, pen => Yucca(pen, new(i + 9), 26)), new Form(130, pen => Yucca(pen, new(i + 9), 11)), new Form(600, pen => Yucca(pen, new(i + 9), 2))))
        { Size = new(0.35f, 2.6f, 0.35f), Mass = 160, Yields = 1, Free = new(1.6f, 2.6f, 1.6f) })];

    /// <summary>
    /// The number of blades also picks the form: 26 and 11 draw real blades, and exactly 2 draws
    /// crossed pictures in Head.
    /// </summary>
    static void Yucca(PropPen pen, Random dice, int blades)
    {
        // Two levels of forks follow the trunk, with two or three branches at each, so a yucca
        // carries four to nine heads.
        Branch(new(0, -0.1f, 0), new(0.12f * dice.NextSingle(), 1.5f + 0.5f * dice.NextSingle(), 0.1f), 0.15f, 2);

        void Branch(Vector3 from, Vector3 to, float thick, int left)
        {
            var along = Vector3.Normalize(to - from);
            // The wood runs on past its end by half its thickness, and the branches start at that
            // end, so the joint is filled. It narrows to 0.74, which is just what the next branch
            // starts with: 0.15, then 0.111, then 0.082.
            pen.Lathe(from, along, blades > 20 ? 6 : 4, OldWood, (thick, 0), (thick * 0.74f, Vector3.Distance(from, to) + 0.5f * thick));
            if (left == 0) { Head(to, along); return; }
            int forks = 2 + dice.Next(2);
            float spin = dice.NextSingle() * 6;
            for (int i = 0; i < forks; i++)
            {
                float turn = spin + i * MathF.Tau / forks + 0.5f * dice.NextSingle(), length = 0.75f + 0.45f * dice.NextSingle();
                // The level part has length 1 and the upward part 0.75 to 1.25, so a branch climbs
                // at some 37 to 51 degrees before its length is applied.
                Branch(to, to + length * Vector3.Normalize(new(MathF.Cos(turn), 0.75f + 0.5f * dice.NextSingle(), MathF.Sin(turn))), thick * 0.74f, left - 1);
            }
        }

        void Head(Vector3 at, Vector3 along)
        {
            // From far off a head is two upright pictures that cross, one along x and one along z.
            // The last lambda makes them face away from a point a little below the head, so that
            // they are lit like a ball.
            if (blades == 2)
            {
                for (int i = 0; i < blades; i++)
                {
                    Vector3 across = 0.44f * new Vector3(1 - i, 0, i), up = 0.44f * Vector3.UnitY;
                    pen.Cut(at - across + up, at + across + up, at + across - up, at - across - up, Cutout.Needles, Leaf, p => p - at + 0.3f * Vector3.UnitY);
                }
                return;
            }
            for (int i = 0; i < blades; i++)
            {
                // Spreads the blades over a ball from its top down to -0.45, with 2.4 radians,
                // about the golden angle, between one and the next. For 26 blades rise goes from
                // 0.97 to -0.42; it never leaves -1 to 1, so the root is always of a positive
                // number.
                float rise = 1 - 1.45f * (i + 0.5f) / blades, ring = MathF.Sqrt(1 - rise * rise), turn = i * 2.4f + 0.4f * dice.NextSingle();
                var way = Vector3.Normalize(new Vector3(ring * MathF.Cos(turn), rise, ring * MathF.Sin(turn)) + 0.35f * along);
                // Eleven blades are nearly twice as wide as twenty-six, to fill about the same
                // room.
                Blade(way, 0.54f + 0.16f * dice.NextSingle(), blades > 20 ? 0.05f : 0.095f, Leaf, 0.5f, 1.25f);
            }
            // A quarter as many dead blades, rounded down: 6 of 26, or 2 of 11. Taking away along
            // makes them point back down the branch.
            for (int i = 0; i < blades / 4; i++)
            {
                float turn = i * MathF.Tau / (blades / 4) + dice.NextSingle();
                Blade(Vector3.Normalize(new Vector3(0.5f * MathF.Cos(turn), -0.3f, 0.5f * MathF.Sin(turn)) - along), 0.4f + 0.15f * dice.NextSingle(), 0.06f, Dead, 0.7f, 1);
            }

            void Blade(Vector3 way, float length, float half, Facing s, float dark, float light)
            {
                // The cross product with the upward axis vanishes for an upright blade and could
                // not be normalised, so a steep one is crossed with x instead.
                var across = half * Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY));
                Vector3 belly = at + 0.3f * length * way, tip = at + length * way;
                // A kite that is widest at 0.3 of its length. Only the corner that is exactly the
                // foot gets the dark value, so the heart of the rosette lies in shade.
                pen.Cut(at, belly + across, tip, belly - across, Cutout.Clipped, s, _ => way + 0.6f * Vector3.UnitY, p => p == at ? dark : light, 0.5f);
            }
        }
    }

    /// <summary>Knee-high, grey and round, and as far from the next one as its roots reach.</summary>
    public static readonly PropKind[] Sages = [.. Enumerable.Range(0, 3).Select(i => new PropKind($"sage {i + 1}", Prop.Parts(
        new Form(55, pen => Sage(pen, new(i + 2), 11)), new Form(240, pen => Sage(pen, new(i + 2), 0)))) { Size = new(0.5f, 0.5f, 0.5f), Mass = 6, IsSoft = true, Yields = 9, Feet = [(0, 0, 0.39f, 0.39f)] })];

    /// <summary>
    /// Zero tufts means the far form, with two crossed pictures in place of the tufts.
    /// </summary>
    static void Sage(PropPen pen, Random dice, int tufts)
    {
        // This draw comes first in both forms, so they get the same seed from 0 to 8 and their
        // snow lies the same way.
        Buried(pen, dice.Next(9), tufts > 0);
        if (tufts == 0)
        {
            for (int i = 0; i < 2; i++)
            {
                Vector3 heart = new(0, 0.16f, 0), across = new Vector3(1 - i, 0, i) * 0.62f, up = new(0, 0.46f, 0);
                // Light rises with height, from 0.26 at the lower edge, y = -0.3, to almost 1 at
                // the upper one, y = 0.62.
                pen.Cut(heart - across + up, heart + across + up, heart + across - up, heart - across - up, Cutout.Crown, (Leaf with { P2 = Trees.Flanked }).InSummer,
                    p => p + 0.4f * Vector3.UnitY, p => Math.Clamp(0.5f + 0.8f * p.Y, 0.25f, 1));
            }
            return;
        }
        // Here y runs from about 0.95 down to 0.05, the upper half of a ball only, and light falls
        // with it from 0.98 to 0.52.
        for (int i = 0; i < tufts; i++)
        {
            // Its widest part lies near the ground, where it grows dark.
            float y = 1 - (i + 0.5f) / tufts, ring = MathF.Sqrt(1 - y * y), turn = i * 2.4f + 0.5f * dice.NextSingle(), light = 0.5f + 0.5f * y;
            Vector3 way = new(ring * MathF.Cos(turn), y, ring * MathF.Sin(turn));
            // The ball is pressed flat, 0.44 wide and 0.34 high. Multiplying by 0x010101 puts one
            // value into all three channels, so the colour is a plain grey: the first tuft has
            // 249, which gives 0xF9F9F9.
            pen.Tuft(new Vector3(0, 0.08f, 0) + way * new Vector3(0.44f, 0.34f, 0.44f), 0.2f + 0.1f * dice.NextSingle(), dice.NextSingle() - 0.5f, Cutout.Twigs,
                (Leaf with { Colour = Facing.Rgb(0x010101 * (int)(255 * light)), P2 = Trees.Flanked }).InSummer, way + 0.3f * Vector3.UnitY, i % 2 == 0);
        }
        // Its lowest twigs lie on the sand all round, and reach into it where that falls away.
        const int skirt = 9;
        for (int i = 0; i < skirt; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / skirt);
            float away = i % 3 == 0 ? 0.2f : 0.42f;
            // Nine tufts stand 40 degrees apart, each third one drawn in to 0.2 so that no clear
            // ring shows. They start just under the ground.
            pen.Tuft(new(away * cos, -0.02f, away * sin), 0.3f, 0.9f * (i % 4) - 1.3f, Cutout.Twigs, (Leaf with { Colour = Facing.Rgb(0x868686), P2 = Trees.Flanked }).InSummer, new(cos, 0.6f, sin), i % 2 == 0);
        }
    }

    /// <summary>Snow lies on it and behind it; its tips look out, and straw and stones beside it.</summary>
    static void Buried(PropPen pen, int seed, bool near)
    {
        const float wide = 0.6f, high = 0.34f;
        // The seed serves as an angle too, so that the drifts of neighbouring bushes lie
        // differently.
        pen = pen.Turned(seed);
        pen.Drape(wide, high, seed, near);
        for (int i = 0; i < (near ? 4 : 2); i++)
        {
            // Only its upper half is seen: on bare stalks it would hang over the snow.
            var (sin, cos) = MathF.SinCos(2.4f * i + seed);
            // Later cards are narrower, lower and farther from the middle. The foot ends at -0.02,
            // under the snow, and the top lies 1.2 times as far out, so the twigs lean outward.
            Vector3 across = (0.34f - 0.05f * i) * new Vector3(cos, 0, sin), middle = 0.13f * i * new Vector3(sin, 0, cos), top = 1.2f * middle + new Vector3(0, high + 0.2f - 0.04f * i, 0), foot = middle + new Vector3(0, high - 0.36f, 0);
            pen.Cut(top - across, top + across, foot + across, foot - across, Cutout.Bare, Trees.FarTwigs, _ => Vector3.UnitY);
        }
        if (!near) return;
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(1.9f * i + 0.7f * seed);
            Vector3 across = 0.2f * new Vector3(sin, 0, -cos), foot = new(0.8f * cos, -0.02f, 0.75f * sin), top = 1.12f * foot + new Vector3(0, 0.46f - 0.06f * i, 0);
            // Straw stands across the line from the bush, on an oval of 0.8 by 0.75. It is half as
            // wide at the foot as at the top, and leans outward as well.
            pen.Cut(top - across, top + across, foot + 0.5f * across, foot - 0.5f * across, Cutout.Reeds, new Facing(Matter.Lattice, Facing.Rgb(0xC8B4D0), -1).InSnow, _ => Vector3.UnitY);
        }
        // None, one or two stones, by the seed; the second is 0.13 instead of 0.2 and lies farther
        // out.
        for (int i = 0; i < seed % 3; i++)
        {
            float size = 0.2f - 0.07f * i;
            pen.Lathe(new(0.85f + 0.3f * i, 0, 0.5f - 0.4f * i), Vector3.Normalize(new(0.3f, 1, 0.25f - 0.4f * i)), 5, Facing.Plain(0x6C5346).InSnow, (size, -0.1f), (1.05f * size, 0.13f), (0.8f * size, 0.15f + 0.35f * size), (0, 0.16f + 0.45f * size));
        }
    }

    /// <summary>A mast with its cross-arm; the wires lie along z.</summary>
    public static readonly PropKind Pole = new("telegraph pole", Prop.Parts(new Form(260, pen => Mast(pen, true)), new Form(1100, pen => Mast(pen, false))))
        { Size = new(0.3f, 8, 0.3f), Mass = 300 };

    /// <summary>
    /// Lies within the small blocks on the upper cross-arm, which reach from 8.06 to 8.22. It is
    /// not worked out from them, so look at it again when Mast changes.
    /// </summary>
    public const float PoleHigh = 8.1f;

    static void Mast(PropPen pen, bool near)
    {
        if (!near)
        {
            // Ends at 8.8 like the box of the near form, which starts at -0.5 and is 9.3 high.
            pen.Thread(0.22f, OldWood, [new(0, -0.5f, 0), new(0, 8.8f, 0)]);
            pen.Thread(0.14f, OldWood, [new(-1.25f, 8, 0), new(1.25f, 8, 0)]);
            return;
        }
        pen.Box(0, -0.5f, 0, 0.28f, 9.3f, 0.28f, OldWood, 0.7f, 0.7f);
        pen.Box(0, 7.9f, 0, 2.5f, 0.16f, 0.14f, OldWood, bottom: true);
        pen.Box(0, 7.1f, 0, 1.7f, 0.14f, 0.12f, OldWood, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-1.1f, -0.5f, 0.5f, 1.1f]) pen.Box(x, 8.06f, 0, 0.08f, 0.16f, 0.08f, Facing.Plain(0x7FA6A0, 0.6f));
    }

    /// <summary>A metre of three wires, seen as far as the poles that they hang on.</summary>
    public static readonly PropKind Wires = new("wires", Prop.Parts(new Form(1100, pen =>
    {
        // They lie at height 0 and from -0.5 to 0.5 along z, so copies set a metre apart join up.
        foreach (float x in (ReadOnlySpan<float>)[-1.1f, 0, 1.1f]) pen.Thread(0.05f, Wire, [new(x, 0, -0.5f), new(x, 0, 0.5f)]);
    })));

    /// <summary>Painted boards on posts, one line of words each; whoever comes along +z reads them.</summary>
    public static readonly PropKind PosterFrame = new("billboard", Prop.Parts(new Form(900, pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-3.4f, 0, 3.4f])
        {
            pen.Box(x, -0.4f, 0.2f, 0.24f, 6.6f, 0.24f, OldWood);
            // Struts behind the boards, away from the reader, who stands on the side of negative
            // z.
            pen.Bar(new(x, 0, 2.2f), new(x, 4, 0.3f), 0.16f, OldWood);
        }
        pen.Box(0, 2.1f, 0.02f, 9, 4.1f, 0.12f, Grey, bottom: true);
    }))) { Size = new(8, 6, 0.5f) };

    /// <summary>
    /// The front of the boards is at 0.02 - 0.06 = -0.04, so words at -0.08 stand just clear of
    /// them and do not flicker.
    /// </summary>
    public static readonly PropKind PosterLine = new("line of a billboard", Prop.Parts(new Form(900, pen =>
        pen.Board(0, 0, -0.08f, 8.6f, 1.9f, Facing.Picture(CellRow.Sign, 0, Color.White, 0.4f)))));

    /// <summary>Rusty, and used for everything.</summary>
    public static readonly PropKind Barrel = new("barrel", Prop.Parts(new Form(150, pen =>
        pen.Lathe(0, 0, 9, Facing.Plain(0xFFFFFF).Tinted, (0.29f, 0), (0.31f, 0.3f), (0.29f, 0.32f), (0.31f, 0.6f), (0.29f, 0.88f), (0, 0.86f)))))
        { Size = new(0.6f, 0.88f, 0.6f), Mass = 22 };

    public static readonly PropKind Flag = new("flag", Prop.Parts(new Form(420, pen =>
    {
        pen.Box(0, -0.2f, 0, 0.05f, 2.1f, 0.05f, Facing.Plain(0xF2EEE2));
        pen.Quad(new(0, 1.4f, 0), new(0.75f, 1.45f, 0.1f), new(0.75f, 1.8f, 0.1f), new(0, 1.88f, 0), Green);
        // The same corners in reverse, so that the cloth is seen from behind too.
        pen.Quad(new(0, 1.88f, 0), new(0.75f, 1.8f, 0.1f), new(0.75f, 1.45f, 0.1f), new(0, 1.4f, 0), Green);
    }))) { Size = new(0.08f, 1.9f, 0.08f), Mass = 1 };

    /// <summary>
    /// One metre of fence has a post at z = -0.5 only, as the next piece brings its own. The last
    /// piece in a row has none at its far end, and RowEnd supplies it.
    /// </summary>
    public static readonly PropKind Fence = new("ranch fence", Prop.Parts(new Form(150, pen =>
    {
        pen.Box(0, -0.2f, -0.5f, 0.12f, 1.4f, 0.04f, OldWood, 0.8f);
        foreach (float y in (ReadOnlySpan<float>)[0.4f, 0.75f, 1.08f]) pen.Thread(0.022f, Wire, [new(0, y, -0.5f), new(0, y, 0.5f)]);
    }), new Form(420, pen =>
    {
        pen.Thread(0.11f, OldWood, [new(0, 0, -0.5f), new(0, 1.2f, -0.5f)]);
        pen.Thread(0.022f, Wire, [new(0, 0.9f, -0.5f), new(0, 0.9f, 0.5f)]);
    }))) { Size = new(0.1f, 1.1f, 1), Mass = 8, Yields = 1, RowEnd = Fences.Post("ranch post", pen => pen.Box(0, -0.2f, 0, 0.12f, 1.4f, 0.12f, OldWood, 0.8f), 420) };

    /// <summary>Clay bricks under clay plaster, its top rounded by hand.</summary>
    public static readonly PropKind Wall = new("clay wall", Prop.Parts(new Form(150, pen =>
    {
        // The pieces are 1.02 long for a metre of wall, so neighbours overlap and no light falls
        // through the joint. The top narrows by 0.86 to 0.31, the width of the next box.
        pen.Box(0, -0.3f, 0, 0.36f, 1.16f, 1.02f, Green, 0.86f);
        pen.Box(0, 0.86f, 0, 0.31f, 0.12f, 1.02f, Green, 0.5f);
        pen.Box(0, 0.96f, 0, 0.2f, 0.08f, 1, SnowCaps.Snow, 0.6f);
    }), new Form(700, pen => pen.Box(0, -0.3f, 0, 0.34f, 1.27f, 1.02f, Green, 0.8f)))) { Size = new(0.34f, 0.95f, 1) };

    /// <summary>Filled by a lorry once a month.</summary>
    public static readonly PropKind Tank = new("yard tank", Prop.Parts(new Form(140, pen =>
    {
        pen.Box(0, -0.2f, 0, 2.5f, 0.4f, 2.5f, Grey);
        // The two places that swell to 1.14 are hoops. The far form leaves them out, and the slab
        // as well, so its wall starts at 0 instead of 0.2.
        pen.Lathe(0, 0, 16, Green, (1.1f, 0.2f), (1.1f, 0.8f), (1.14f, 0.84f), (1.1f, 0.88f), (1.1f, 1.5f), (1.14f, 1.54f), (1.1f, 1.58f), (1.1f, 2.2f), (0.3f, 2.5f), (0, 2.5f));
        pen.Bar(new(0, 0.35f, -1.1f), new(0, 0.35f, -1.4f), 0.08f, Wire);
    }), new Form(600, pen => pen.Lathe(0, 0, 8, Green, (1.1f, 0), (1.1f, 2.2f), (0, 2.5f))))) { Size = new(2.2f, 2.4f, 2.2f), Yields = 2 };

    /// <summary>A metre of the rock that the mesas consist of, with the same beds: it has broken off them, and lies with its foot in the sand.</summary>
    public static readonly PropKind[] Blocks = [.. Enumerable.Range(0, 3).Select(i => new PropKind($"block {i + 1}", Prop.Parts(
        new Form(120, pen => Block(pen, i, 12)), new Form(700, pen => Block(pen, i, 4)))) { Size = new(0.85f, 0.8f, 0.85f), Yields = 8 })];

    /// <summary>
    /// The number after the sizes depends on the kind and not on the form, so both ranges start
    /// from the same one and differ only in breaks, 12 or 4.
    /// </summary>
    static void Block(PropPen pen, int seed, int breaks) =>
        StoneThings.Broken(pen, new(0, 0.3f, 0), new(0.58f, 0.55f, 0.56f), new(seed + 23), breaks, new Facing(Matter.Grass, Facing.Rgb(0xB4764E)).Tinted, soil: Paving.RedEarth.Bareness, askew: 0.45f);

    /// <summary>A handful of stones that water has left together, the largest in the middle.</summary>
    public static readonly PropKind Gravel = new("gravel", Prop.Parts(new Form(40, pen =>
    {
        var dice = new Random(5);
        for (int i = 0; i < 8; i++)
        {
            // The first stone has away = 0 and size 0.15, the eighth about 0.054. The root spreads
            // them evenly over the ground instead of crowding the middle.
            float away = 0.22f * MathF.Sqrt(i) * (1 + 0.5f * dice.NextSingle()), size = 0.13f / (1 + 0.4f * i) + 0.02f;
            var (sin, cos) = MathF.SinCos(2.4f * i);
            // The turn is drawn before Pebble takes its own seven numbers from the same dice, so
            // any draw added or moved changes the stones that follow.
            Pebble(pen.Moved(new(away * cos, 0, away * sin)).Turned(6 * dice.NextSingle()), size, dice, new Facing(Matter.Grass, Facing.Rgb(((int[])[0x9C6040, 0x84503A, 0xAE7A54])[i % 3])));
        }
    })));

    /// <summary>Three metres of what wheels have thrown to the side of a track: broken pieces of the ground, half buried.</summary>
    public static readonly PropKind Strewn = new("stones beside a track", Prop.Parts(new Form(75, pen =>
    {
        var dice = new Random(8);
        for (int i = 0; i < 11; i++)
        {
            // The third power favours small stones: half of them stay under 0.045, though the
            // largest may reach 0.115.
            float size = 0.035f + 0.08f * MathF.Pow(dice.NextSingle(), 3), x = 1.3f * (dice.NextSingle() - 0.5f), z = 3.4f * (dice.NextSingle() - 0.5f);
            Pebble(pen.Moved(new(x, 0, z)).Turned(6 * dice.NextSingle()), size, dice, new Facing(Matter.Grass, Facing.Rgb(((int[])[0x9C6040, 0x84503A, 0xAE7A54])[i % 3])));
        }
    })));

    /// <summary>Rounded by the wind, but never round.</summary>
    static void Pebble(PropPen pen, float size, Random dice, Facing s)
    {
        const int sides = 6;
        (float Wide, float High)[] rings = [(1.05f, -0.25f), (1, 0.3f), (0.62f, 0.62f), (0, 0.7f)];
        // One width for each side, 0.55 to 1.45 of the size, used by all rings, so that a bulge
        // runs up the whole stone.
        float[] wide = [.. Enumerable.Range(0, sides).Select(_ => size * (0.55f + 0.9f * dice.NextSingle()))];
        float slant = 0.35f * dice.NextSingle();
        // As smooth as sand: the pebbles of stony ground would be holes in them.
        Vector2 bare = new(2, 0);
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], s);

        (Vector3, Vector3, Vector2, float) At(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var (out_, high) = rings[ring];
            // The quads ask for side 6 as well, and the remainder takes it back to the width of
            // side 0, which closes the ring. Slant raises the stone towards +x and lowers it on
            // the other side.
            Vector3 place = new(out_ * wide[i % sides] * cos, size * high * (1 + slant * cos), out_ * wide[i % sides] * sin);
            // Leaning up, or it would have the beds of a wall. It is dark where it goes into the sand.
            return (place, Vector3.Normalize(new(0.5f * out_ * cos, 1, 0.5f * out_ * sin)), bare, ring switch { 0 => 0.5f, 1 => 0.86f, _ => 1 });
        }
    }

    /// <summary>
    /// Must stay below the kinds that it lists: fields are filled in textual order, and an array
    /// that is not yet set would throw here. Wires and PosterLine are not in it and are reached by
    /// their own fields.
    /// </summary>
    public static readonly PropKind[] All = [.. Blocks, Gravel, Strewn, .. Saguaros, .. Yuccas, .. Sages, Pole, PosterFrame, Barrel, Flag, Fence, Wall, Tank];
}
