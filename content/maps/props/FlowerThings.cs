/*
 * Draws flowering plants for a map: kinds for scattering (Bush, Wild, Edging) and two helpers,
 * Ball and Border, that draw into a pen handed over by the caller. A kind's forms go from fine to
 * coarse as their first number rises, and the coarser ones replace cards by closed bodies. Bush
 * builds its coat through Spray, while Ball sets leaves and blossoms on a flattened sphere by way
 * of the local function On. Plants grow round the pen's own x = z = 0, except in Border, which is
 * given its place.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

static class FlowerThings
{
    /// <summary>
    /// Static fields are set from top to bottom, so these stand before the kinds whose drawing code
    /// reads them. Petals alone is Tinted, which lets blossoms take the copy's colour while the
    /// leaves keep theirs.
    /// </summary>
    static readonly Facing Green = Facing.Plain(0x3E5A2A), Leaf = new(Matter.Leaves, Facing.Rgb(0x7C9A50)),
        Petals = new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF)).Tinted;

    /// <summary>A round bush, covered with blossoms of the copy's colour.</summary>
    public static readonly PropKind Bush = new("flower bush", Prop.Parts(
        new Form(38, pen =>
        {
            // The profile is pairs of radius and height. It starts below the ground, so that no
            // gap shows on a slope, and ends at radius 0, which closes the top.
            pen.Lathe(0, 0, 6, Green.InSummer, (0.5f, -0.1f), (0.62f, 0.2f), (0.46f, 0.42f), (0, 0.52f));
            // Eight steps of 0.79 make about a full turn (6.32), as do 7 of 0.9 and 4 of 1.57
            // below. The higher the ring, the more its cards lie down: 0.35 here, 1.15 on top.
            for (int i = 0; i < 8; i++) Spray(pen, i * 0.79f, 0.5f, 0.26f, 0.35f, 0.4f, Cutout.Twigs, Leaf.InSummer);
            for (int i = 0; i < 7; i++) Spray(pen, i * 0.9f + 0.4f, 0.58f, 0.36f, 0.6f, 0.3f, Cutout.Blossoms, Petals.InSummer);
            for (int i = 0; i < 4; i++) Spray(pen, i * 1.57f, 0.28f, 0.56f, 1.15f, 0.33f, Cutout.Blossoms, Petals.InSummer);
            Trees.Shoots(pen, 0.5f, 0.6f, 0, 0.4f);
        }),
        new Form(120, pen =>
        {
            // Without twig cards the body itself must fill the outline, so it is wider here: 0.72
            // instead of 0.62.
            pen.Lathe(0, 0, 5, Green.InSummer, (0.5f, -0.1f), (0.72f, 0.22f), (0.52f, 0.48f), (0, 0.6f));
            for (int i = 0; i < 4; i++) Spray(pen, i * 1.57f + 0.4f, 0.46f, 0.42f, 0.8f, 0.42f, Cutout.Blossoms, Petals.InSummer);
            Trees.Shoots(pen, 0.5f, 0.6f, 1, 0.4f);
        }),
        new Form(300, pen =>
        {
            // Both bodies share the ring (0.8, 0.3), or a slit would open between them. The upper
            // one is tinted and stands for all the blossoms.
            pen.Lathe(0, 0, 4, Green.InSummer, (0.6f, -0.1f), (0.8f, 0.3f));
            pen.Lathe(0, 0, 4, Facing.Plain(0xE4E4E4).Tinted.InSummer, (0.8f, 0.3f), (0, 0.66f));
        }))) { Size = new(0.9f, 0.6f, 0.9f), Mass = 12, IsSoft = true, Yields = 8 };

    /// <summary>Of those that nobody planted.</summary>
    public static readonly int[] WildColours = [0xF2C83E, 0xF4F0EA, 0xE0503C, 0xA88AE0];

    /// <summary>Strong ones: most tubs are white.</summary>
    public static readonly int[] TubColours = [0xE0484A, 0xF2C040, 0xE8609A, 0xC060B0, 0xF08848];

    /// <summary>A handful of small flowers on stems that nobody planted, in high grass.</summary>
    public static readonly PropKind Wild = new("wild flowers", Prop.Parts(new Form(48, pen =>
    {
        Facing grass = new Facing(Matter.Leaves, Facing.Rgb(0x76824E), -1).InSummer, stem = new Facing(Matter.Leaves, Facing.Rgb(0x6E8A44), -1).InSummer, petals = (Petals with { P1 = -1 }).InSummer;
        for (int i = 0; i < 3; i++)
        {
            // Three cards of grass, a third of a turn apart, each square to its own direction. For
            // i = 0 the top lies at (0.2, 0.42, 0) and the foot at (0.05, -0.05, 0): it leans
            // outwards and is rooted below the ground.
            Vector3 away = new(MathF.Cos(i * MathF.Tau / 3), 0, MathF.Sin(i * MathF.Tau / 3)), side = new Vector3(away.Z, 0, -away.X) * 0.42f,
                top = away * 0.2f + new Vector3(0, 0.42f, 0), foot = away * 0.05f - new Vector3(0, 0.05f, 0);
            // Straight up for each point, so that the light on a card does not depend on the way
            // it faces.
            pen.Cut(top - side, top + side, foot + side * 0.8f, foot - side * 0.8f, Cutout.Reeds, grass, _ => Vector3.UnitY);
        }
        for (int i = 0; i < 6; i++)
        {
            // Steps of 2.4 radians (137.5 degrees) scatter the stems without rows. The remainders
            // shuffle the sizes: i * 3 % 4 gives 0, 3, 2, 1, so the heights run 0.33, 0.48, 0.43,
            // 0.38.
            float turn = i * 2.4f, away = 0.09f + 0.045f * i, high = 0.33f + 0.05f * (i * 3 % 4), half = 0.036f + 0.006f * (i % 3);
            Vector3 out_ = new(MathF.Cos(turn), 0, MathF.Sin(turn)), across = new(-out_.Z, 0, out_.X), head = out_ * away + new Vector3(0, high, 0), foot = out_ * away * 0.5f, thin = across * 0.007f;
            pen.Cut(head - thin, head + thin, foot + thin, foot - thin, Cutout.Clipped, stem, _ => Vector3.UnitY, 0.6f, 0.8f, 0.6f, 0.5f);
            // A cup of petals that leans outwards; cut from the middle of the picture, where these are closed.
            Vector3 lean = out_ * 0.8f - Vector3.UnitY * 0.5f, rim = Vector3.UnitY * 0.5f * half;
            // The inner corner and the two at the sides lie half of "half" above the head, the
            // outer one as much below it. This folds the card into a cup that opens outwards.
            pen.Cut(head - lean * half, head + across * half + rim, head + lean * half, head - across * half + rim, Cutout.Blossoms, petals, _ => Vector3.UnitY, 0.44f, 0.56f, 0.56f, 0.44f);
        }
    })));

    /// <summary>Clipped box round a bed; a metre of it.</summary>
    public static readonly PropKind Edging = new("box edging", Prop.Parts(new Form(130, pen =>
        pen.Box(0, -0.1f, 0, 0.44f, 0.45f, 1.02f, new Facing(Matter.Grass, Facing.Rgb(0x4A5C34)), 0.8f)))) { Size = new(0.4f, 0.35f, 1), Mass = 30, IsSoft = true };

    /// <summary>A round plant in a tub whose earth lies so high: single leaves, and blossoms of the copy's colour. In winter snow fills the tub.</summary>
    /// <param name="wide">From its middle to its sides.</param>
    /// <param name="near">One sees its leaves and petals.</param>
    public static void Ball(PropPen pen, float foot, float wide, bool near)
    {
        // Near by, the body is only the shadow between leaves and therefore darker; from afar it
        // stands for the leaves themselves.
        Facing shade = Facing.Plain(near ? 0x47692F : 0x648E40).InSummer, leaf = Facing.Plain(0x7CA84C).InSummer, petal = Facing.Plain(0xF6F6F6).Tinted.InSummer, heart = Facing.Plain(0xF0B030).InSummer;
        // The middle is matched to the lowest ring of the body, at rise -0.3: 0.97 * 0.86 *
        // sin(0.3) is 0.247, so that ring meets the earth at "foot". Change the flattening, the
        // 0.25 or the -0.3 only together.
        Vector3 size = wide * new Vector3(1, 0.86f, 1), middle = new(0, foot + 0.25f * wide, 0);
        float body = near ? 0.97f : 1.02f;
        // Each angle becomes a radius (cosine) and a height (sine) on the ellipsoid; the last, a
        // quarter turn, closes it at the top.
        pen.Lathe(0, 0, near ? 12 : 7, shade, [.. ((float[])[-0.3f, 0.2f, 0.6f, 1, 1.3f, MathF.PI / 2]).Select(rise => (body * size.X * MathF.Cos(rise), middle.Y + body * size.Y * MathF.Sin(rise)))]);
        if (near)
            foreach (var (count, rise) in (ReadOnlySpan<(int, float)>)[(12, 0.02f), (12, 0.38f), (9, 0.76f), (6, 1.14f)])
                for (int i = 0; i < count; i++)
                {
                    // Each lies on the next lower ones, and its tip stands off. A fold in the middle tells it from its neighbours.
                    var at = On((i + 4 * rise) * MathF.Tau / count, rise);
                    float light = 0.86f + 0.07f * (i * 5 % 3);
                    // A leaf hangs: its tip points down and stands off at 1.055, its root lies
                    // higher up, flat at 1 and darker, where the next ring covers it.
                    var (tip, root) = (at(0, -0.34f, 1.055f, light), at(0, 0.26f, 1, 0.7f * light));
                    pen.Quad([tip, at(0.2f, -0.1f, 1.03f, light), at(0.17f, 0.14f, 1.01f, 0.8f * light), root], leaf);
                    // The other half shares the edge from tip to root and goes round in the same
                    // direction, so both face outwards. Its lower light makes the fold.
                    pen.Quad([tip, root, at(-0.17f, 0.14f, 1.01f, 0.6f * light), at(-0.2f, -0.1f, 1.03f, 0.74f * light)], leaf);
                }
        const int blossoms = 11;
        for (int i = 0; i < blossoms; i++)
        {
            // Equal steps in the sine, from 0.97 down to 0.2, spread the blossoms evenly over the
            // surface. The sine must stay within -1 and 1, or Asin yields NaN.
            var at = On(i * 2.4f, MathF.Asin(0.97f - 0.85f * i / blossoms));
            if (!near)
            {
                Disc(0.2f, 1.06f, petal);
                continue;
            }
            for (int k = 0; k < 5; k++)
            {
                // Adding i turns each blossom differently. A petal spans 0.6 to either side, 1.2
                // of the 1.257 it has, so a narrow gap parts it from the next.
                float turn = k * MathF.Tau / 5 + i;
                // Layers are kept apart by their distance: body 0.97, leaves up to 1.055, petals
                // 1.06 to 1.07, heart 1.08. Equal distances would flicker or let leaves pierce the
                // petals.
                var (inner, outer) = (Round(turn, 0, 1.07f, 0.8f), Round(turn + 0.28f, 0.22f, 1.06f, 1));
                pen.Quad([inner, Round(turn - 0.6f, 0.15f, 1.065f, 0.9f), Round(turn - 0.28f, 0.22f, 1.06f, 1), outer], petal);
                // Repeating "inner" makes this quad a triangle, which completes the five corners
                // of the petal.
                pen.Quad([inner, outer, Round(turn + 0.6f, 0.15f, 1.065f, 0.9f), inner], petal);
            }
            pen.Quad([Round(0, 0.07f, 1.08f, 1), Round(1.05f, 0.07f, 1.08f, 1), Round(2.1f, 0.07f, 1.08f, 1), Round(3.14f, 0.07f, 1.08f, 1)], heart);
            pen.Quad([Round(3.14f, 0.07f, 1.08f, 1), Round(4.2f, 0.07f, 1.08f, 1), Round(5.25f, 0.07f, 1.08f, 1), Round(0, 0.07f, 1.08f, 1)], heart);

            (Vector3, Vector3, float) Round(float turn, float away, float off, float light) => at(away * MathF.Cos(turn), away * MathF.Sin(turn), off, light);
            void Disc(float half, float off, Facing s) => pen.Quad([at(half, 0, off, 1), at(0, half, off, 1), at(-half, 0, off, 1), at(0, -half, off, 1)], s);
        }

        // What lies on the ball bends with it.
        Func<float, float, float, float, (Vector3, Vector3, float)> On(float turn, float rise)
        {
            var (sin, cos) = MathF.SinCos(turn);
            var (high, flat) = MathF.SinCos(rise);
            // Three unit vectors at right angles: outwards, level, and towards the top. At turn 0
            // and rise 0 they are +x, +z and +y.
            Vector3 way = new(cos * flat, high, sin * flat), side = new(-sin, 0, cos), up = new(-cos * high, flat, -sin * high);
            return (across, along, off, light) =>
            {
                // Offsets are taken on the flat plane that touches the sphere, then pulled back
                // onto it, so an offset of 0.34 becomes an angle of about 0.33.
                var there = Vector3.Normalize(way + across * side + along * up);
                return (middle + off * size * there, Vector3.Normalize(there + 0.4f * Vector3.UnitY), light);
            };
        }
    }

    /// <summary>A row that fills a box on a balcony and hangs over its edge. Copies are stretched, so its cards are narrow.</summary>
    public static void Border(PropPen pen, Vector3 foot, float wide)
    {
        Facing leaf = Leaf.InSummer, petals = Petals.InSummer;
        pen.Box(foot.X, foot.Y, foot.Z, wide, 0.1f, 0.2f, Green.InSummer, 0.9f, 0.6f);
        const int leaves = 14, blossoms = 11;
        // Every other card hangs at -0.13, beyond the front of the box at -0.1. Fourteen leaves
        // against eleven blossoms keep the two from lining up.
        for (int i = 0; i < leaves; i++) Card(i, leaves, 0.1f, 0.05f + 0.03f * (i * 5 % 3), i % 2 == 0 ? -0.13f : 0.02f, 0.16f, Cutout.Twigs, leaf);
        for (int i = 0; i < blossoms; i++) Card(i, blossoms, 0.06f, 0.12f + 0.05f * (i * 7 % 4), i % 2 == 0 ? -0.16f : -0.02f, 0.1f, Cutout.Blossoms, petals);

        void Card(int i, int count, float half, float high, float out_, float tall, Cutout picture, Facing s)
        {
            // Each card sits in the middle of its share of the width: of 14, the first at -0.464
            // of it and the last at +0.464. The upper edge leans towards +z.
            Vector3 heart = foot + new Vector3(wide * ((i + 0.5f) / count - 0.5f), high, out_), across = new(half, 0, 0), rise = new(0, tall, tall * 0.5f);
            pen.Cut(heart - across + rise, heart + across + rise, heart + across - rise, heart - across - rise, picture, s, _ => new(0, 0.8f, -0.6f));
        }
    }

    /// <summary>A card that leans back against the bush: upright at 0, flat at a quarter turn.</summary>
    static void Spray(PropPen pen, float turn, float away, float high, float lean, float half, Cutout picture, Facing s)
    {
        var (sin, cos) = MathF.SinCos(turn);
        // The sine of the lean draws the upper edge inwards and the cosine lifts it: at 1.15 that
        // is 0.91 back and 0.41 up.
        var (back, up) = MathF.SinCos(lean);
        Vector3 out_ = new(cos, 0, sin), across = new Vector3(-sin, 0, cos) * half, rise = (Vector3.UnitY * up - out_ * back) * half,
            heart = out_ * away + Vector3.UnitY * high;
        // The direction for the light is the point's own place, a little raised, so all cards are
        // shaded as one round bush. This holds only while the bush stands round the origin.
        pen.Cut(heart - across + rise, heart + across + rise, heart + across - rise, heart - across - rise, picture, s, p => p with { Y = p.Y + 0.1f });
    }
}
