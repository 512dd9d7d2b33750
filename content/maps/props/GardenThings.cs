/*
 * Draws what belongs to a small house's garden, as well as graves, and lays the ground on which
 * feet climb its steps. Porched and Grave turn a name and drawing callbacks into a kind with a
 * near and a far form; Steps, Canopy, Earth, Tuft and Posts draw the pieces that the forms share.
 * A door's sill lies at height 0 and z = 0, from where the steps go down towards -z. Steps and
 * Climb work from the same constants, so that what one sees and what one walks on agree.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands before small houses and along their walls. Fronts lie behind +z.</summary>
static class GardenThings
{
    /// <summary>
    /// Leaf, petals and green get InSummer where the bed uses them; the graves take them plain.
    /// </summary>
    static readonly Facing white = Facing.Plain(0xF2EEE4), stone = Facing.Plain(0xD2CABA), riser = Facing.Plain(0x9C9484),
        tomb = Facing.Plain(0x9C988E), soil = Facing.Plain(0x6E5640), clay = Facing.Plain(0xB0623E), board = Facing.Plain(0x8C7256), green = Facing.Plain(0x4A6A30),
        leaf = new(Matter.Leaves, Facing.Rgb(0x7C9A50)), petals = new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF)).Tinted;

    /// <summary>The shine of the lamp over a door, seen from the next village.</summary>
    public static readonly PropKind PorchLight = new("porch light", Prop.Halo(Vector3.Zero, 1600, new(255, 186, 104, 255)));

    /// <summary>Steps up to a door, a lamp and two pots.</summary>
    public static readonly PropKind Stoop = Porched("stoop", _ => { }, _ => { });

    /// <summary>The same under a small roof in the colour of the tiles.</summary>
    public static readonly PropKind Porch = Porched("porch", pen =>
    {
        Canopy(pen);
        // Struts from the wall to the roof. At z = -0.8 its underside is at 2.445, so their ends
        // at 2.42 just touch it; a change to the slope in Canopy must be carried over here.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 0.82f, 2.05f, -0.02f), new(side * 0.82f, 2.42f, -0.8f), 0.07f, white);
    }, Canopy);

    /// <summary>
    /// Each callback draws after the steps of its form: "near" with nine of them and the pots,
    /// "far" with five and nothing else. Whatever should be seen from both distances must be in
    /// both callbacks.
    /// </summary>
    static PropKind Porched(string name, Action<PropPen> near, Action<PropPen> far) => new(name, Prop.Parts(
        new Form(60, pen =>
        {
            Steps(pen, 9);
            near(pen);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The profile climbs the outside, crosses the rim at 0.34 and turns down inside,
                // so the pot has a visible thickness.
                pen.Lathe(side * 0.85f, -0.32f, 7, clay, (0.13f, 0), (0.19f, 0.34f), (0.21f, 0.34f), (0.16f, 0.3f));
                var pot = pen.Moved(new(side * 0.85f, 0, -0.32f));
                pot.Dome(0.2f, 0.335f, 0.085f, 7);
                // Ball draws round the pen's own middle, hence the moved pen. Its foot lies just
                // below the rim, and its 0.23 reaches over the rim's 0.21.
                FlowerThings.Ball(pot, 0.33f, 0.23f, near: true);
            }
            pen.Box(0.68f, 1.75f, -0.08f, 0.12f, 0.22f, 0.14f, Facing.Plain(0xFFE9C0, 0, 4));
        }),
        new Form(170, pen => { Steps(pen, 5); far(pen); })))
    {
        // The light stands 0.42 farther out than the box that is drawn for the lamp.
        Size = new(2, 0.02f, 1), Lamp = new(new(0.68f, 1.85f, -0.5f), new(0.62f, 0.46f, 0.26f), 3.4f, Halo: false)
    };

    /// <summary>
    /// Steps and Climb both read these; a number written into only one of them would let feet float
    /// or sink.
    /// </summary>
    const float Rise = 0.16f, Tread = 0.3f, HalfStep = 0.78f, Landing = 0.9f;

    /// <summary>What feet find there, seen from the door.</summary>
    public static void Climb(PropPen pen, CityMesh mesh)
    {
        // As many as the near form draws in Porched; keep the two equal.
        const int count = 9;
        // The front edge of step "down", turned by the pen into the mesh's space: for 9 it is 1.44
        // below the sill and 3.6 before the door.
        Vector3 At(float right, int down) => pen.At(right, -Rise * down, -Landing - Tread * down);
        mesh.Drive(pen.At(-HalfStep, 0, 0), pen.At(HalfStep, 0, 0), At(HalfStep, 0), At(-HalfStep, 0), GroundKind.Concrete);
        // One slope instead of single steps. It passes through the front edge of each tread, as
        // both fall 0.16 on 0.3.
        mesh.Drive(At(-HalfStep, 0), At(HalfStep, 0), At(HalfStep, count), At(-HalfStep, count), GroundKind.Concrete);
    }

    /// <summary>On a slope more of them come out of the ground.</summary>
    static void Steps(PropPen pen, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The first is the landing, 0.9 deep from the wall. Each later one begins where the
            // one before ends: step 1 lies at -0.16, from z = -0.9 to -1.2.
            float top = -Rise * i, near = -Landing - Tread * i, far = i == 0 ? 0 : near + Tread;
            pen.Quad(new(-HalfStep, top, near), new(HalfStep, top, near), new(HalfStep, top, far), new(-HalfStep, top, far), stone);
            pen.Quad(new(-HalfStep, top - Rise, near), new(HalfStep, top - Rise, near), new(HalfStep, top, near), new(-HalfStep, top, near), riser);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The sides go down to the foot of the whole flight, not just by one rise, so no
                // hole shows beneath the upper steps.
                Vector3 a = new(side * HalfStep, -Rise * count, near), b = a with { Z = far }, c = b with { Y = top }, d = a with { Y = top };
                // The corners are mirrored on the other side, so that both walls face outwards.
                if (side > 0) pen.Quad(a, b, c, d, riser); else pen.Quad(b, a, d, c, riser);
            }
        }
    }

    static void Canopy(PropPen pen)
    {
        const float half = 1, back = 2.85f, front = 2.45f, deep = -1.05f;
        Vector3 a = new(-half, front, deep), b = new(half, front, deep), c = new(half, back, 0), d = new(-half, back, 0), down = new(0, 0.1f, 0);
        pen.Quad(a, b, c, d, Facing.Picture(CellRow.Ground, 3, Facing.Rgb(0xFFFFFF)), default, new(half, 0.55f));
        // The slab is 0.1 thick: underside, front and two sides, each wound to face outwards. The
        // back at z = 0 has no face, as it lies against the wall.
        pen.Quad(b - down, a - down, d - down, c - down, white);
        pen.Quad(a - down, b - down, b, a, white);
        pen.Quad(b - down, c - down, c, b, white);
        pen.Quad(d - down, a - down, a, d, white);
        // Boards close its sides: seen from there it would be a loose slab.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 high = new(side * 0.9f, back - 0.08f, 0), low_ = new(side * 0.9f, front - 0.08f, deep + 0.05f), foot = new(side * 0.9f, front - 0.3f, 0);
            // The same triangle in both directions, since it is seen from outside and from under
            // the roof. Its upper edge is 0.08 below the tiles, still inside the slab, which
            // leaves no slit.
            pen.Triangle(high, low_, foot, board);
            pen.Triangle(foot, low_, high, board);
        }
        // It rests on two posts, also for whoever sees it from the end of the street.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 0.88f, -1.2f, deep + 0.12f, 0.11f, front + 1.12f, 0.11f, white);
        // A thick quilt, which ends a little before the edge.
        Vector3 inwards = new(0.06f, 0, 0), low = new(0, 0.02f, 0.06f);
        // The front edge is drawn in by 0.06 and raised by 0.02, which is about what the roof
        // climbs on that way (0.4 on 1.05), so the quilt keeps to its surface.
        pen.Quilt(a + inwards + low, b - inwards + low, c - inwards, d + inwards, 0.13f);
    }

    /// <summary>Flowers of the copy's colour in a bed along a wall; a metre along +z, stretched to two.</summary>
    public static readonly PropKind Bed = new("flower bed", Prop.Parts(
        new Form(45, pen =>
        {
            Earth(pen);
            pen.Roll(0.47f, -0.2f, 0.2f);
            for (int i = 0; i < 8; i++)
            {
                // Eight tufts in a zigzag, x at -0.14 and 0.14 by turns, z from -0.4375 to 0.4375.
                // Heights go 0.3, 0.54, 0.42 and repeat.
                float z = (i - 3.5f) / 8, x = 0.14f * (i % 2 * 2 - 1), high = 0.3f + 0.12f * (i * 5 % 3);
                Tuft(pen, x, z, 0.2f, high, leaf.InSummer, Cutout.Twigs, i);
                // Blossoms sit above their leaves, and i + 1 gives them the other lean, so the
                // cards do not coincide.
                Tuft(pen, x, z, 0.16f, high + 0.12f, petals.InSummer, Cutout.Blossoms, i + 1);
            }
        }),
        new Form(130, pen =>
        {
            Earth(pen);
            pen.Box(0, 0.05f, 0, 0.5f, 0.26f, 0.94f, green.InSummer, 0.6f, 0.9f);
            // Tinted blocks in place of blossoms, sunk 0.05 into the green box so that they do not
            // hover.
            for (int i = 0; i < 4; i++) pen.Box(0, 0.26f, (i - 1.5f) * 0.23f, 0.26f, 0.12f, 0.13f, Facing.Plain(0xE4E4E4).Tinted.InSummer, 0.6f, 0.6f);
        }))) { Size = new(0.7f, 0.35f, 1), Mass = 15, IsSoft = true };

    static void Earth(PropPen pen) => pen.Box(0, -0.3f, 0, 0.84f, 0.36f, 1, soil, 0.9f);

    /// <summary>Two cards that lean apart, so that it is full from above, too.</summary>
    static void Tuft(PropPen pen, float x, float z, float half, float high, Facing s, Cutout picture, int turn)
    {
        // Even turns lean by 0.5 of "half", odd ones by 0.8.
        float lean = half * (0.5f + 0.3f * (turn % 2));
        Vector3 across = new(0, 0, half * 0.6f), up = new(0, half * 0.8f, 0), heart = new(x, high, z);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The two cards cross at the heart like an X seen along z. Swapping left and right
            // with the side keeps each one's front towards the direction given to Cut.
            Vector3 left = heart - across * side, right = heart + across * side, rise = up - new Vector3(side * lean, 0, 0);
            pen.Cut(left + rise, right + rise, right - rise, left - rise, picture, s, _ => new(side * 0.5f, 1, 0));
        }
    }

    /// <summary>Two posts, and a gate that stands open.</summary>
    public static readonly PropKind Gate = new("garden gate", Prop.Parts(
        new Form(60, pen =>
        {
            Posts(pen);
            // The slats run along +z from the right post, a quarter turn from closed. The far form
            // leaves them out and draws just the posts.
            for (int i = 0; i < 5; i++) pen.Box(0.62f, 0.08f, 0.14f + i * 0.2f, 0.03f, 0.85f, 0.09f, white, 1, 0.5f);
            foreach (float y in (ReadOnlySpan<float>)[0.25f, 0.7f]) pen.Box(0.65f, y, 0.54f, 0.03f, 0.08f, 1, white);
        }),
        new Form(150, Posts))) { Size = new(1.6f, 1.1f, 0.16f), Mass = 30 };

    static void Posts(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Rooted 0.3 below the ground, for slopes; the cap begins where the post ends, at 1.1.
            pen.Box(side * 0.72f, -0.3f, 0, 0.16f, 1.4f, 0.16f, white);
            pen.Box(side * 0.72f, 1.1f, 0, 0.24f, 0.08f, 0.24f, white, 0.4f, 0.4f);
        }
    }

    /// <summary>A stone or a cross, and flowers of the copy's colour.</summary>
    public static readonly PropKind[] Graves = [Grave("gravestone", pen =>
    {
        pen.Box(0, -0.3f, 0, 0.7f, 1.05f, 0.16f, tomb);
        pen.Box(0, 0.75f, 0, 0.7f, 0.2f, 0.16f, tomb, 0.55f, 1);
    }), Grave("grave cross", pen =>
    {
        pen.Box(0, -0.3f, 0, 0.16f, 1.5f, 0.13f, tomb);
        // The arms hang free, so one can see them from below; the other boxes of the cross stand
        // in the ground and do without a bottom.
        pen.Box(0, 0.72f, 0, 0.66f, 0.16f, 0.13f, tomb, bottom: true);
        pen.Box(0, -0.3f, 0, 0.5f, 0.5f, 0.3f, tomb);
    })];

    /// <summary>
    /// The stone or cross from "stand" is drawn in both forms; only the bed before it becomes a
    /// plain green box.
    /// </summary>
    static PropKind Grave(string name, Action<PropPen> stand) => new(name, Prop.Parts(
        new Form(50, pen =>
        {
            stand(pen);
            pen.Box(0, -0.2f, -0.95f, 0.9f, 0.3f, 1.6f, stone);
            pen.Box(0, 0, -0.95f, 0.74f, 0.13f, 1.44f, soil);
            // "is var x" matches always and merely names x, so i == 2 alone decides. Its -1.14 is
            // also what the other branch would give: the tufts lie at z = -0.5, -0.82, -1.14 and
            // -1.46, the third being leaves.
            for (int i = 0; i < 4; i++)
                if (0.14f * (i % 2 * 2 - 1) is var x && i == 2) Tuft(pen, x, -1.14f, 0.22f, 0.24f, leaf, Cutout.Twigs, i);
                else Tuft(pen, x, -0.5f - 0.32f * i, 0.22f, 0.24f, petals, Cutout.Blossoms, i);
        }),
        new Form(140, pen => { stand(pen); pen.Box(0, -0.2f, -0.95f, 0.9f, 0.32f, 1.6f, green); }))) { Size = new(0.9f, 1.1f, 0.3f), Mass = 260 };

    /// <summary>
    /// Must stay below the kinds it lists: static fields are set in the order of the text, and a
    /// Graves still null would throw here.
    /// </summary>
    public static readonly PropKind[] All = [Stoop, Porch, Bed, Gate, .. Graves];
}
