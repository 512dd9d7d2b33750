/*
 * Builds what stands on high roofs or hangs on their fronts: a water tower, a needle, a planted
 * rim and iron stairs. Stairs makes three kinds, where side picks the way the flight goes and 0
 * leaves it out; they fit on top of each other, as a flight ends one Storey above its own landing.
 * Landing serves both forms with bars of different thickness, Legs only the near water tower. The
 * colours must stand above the props, since Prop.Parts draws while the static fields are being
 * set.
 */
namespace Quarv.Content;
using Quarv.Engine;

/// <summary>Iron and wood that old towers carry. Fronts lie behind +z; parts reach out towards -z.</summary>
static class RoofParts
{
    const float Storey = 3.5f, Half = 2, Deep = 1.15f;

    static readonly Facing Iron = Facing.Plain(0x25282A, 0.1f), Rust = Facing.Plain(0x3A302A), Boards = Facing.Plain(0x7A5E46), Hoop = Facing.Plain(0x4A3C32),
        Lid = Facing.Plain(0x4E4640), Red = Facing.Plain(0xFF3A26, 0, 5);

    /// <summary>Staves and hoops on a frame of steel, seen against the sky from many streets away.</summary>
    public static readonly PropKind WaterTower = new("water tower", Prop.Parts(new Form(260, pen =>
    {
        Legs(pen);
        pen.Lathe(0, 0, 16, Boards, (1.75f, 3), (1.9f, 6.6f));
        // Follows the tub, which widens with height: at y = 3.3 the hoop has radius 1.81 and the
        // tub 1.76, so it stands out 5 cm.
        foreach (float y in (ReadOnlySpan<float>)[3.3f, 4.3f, 5.3f, 6.2f]) pen.Lathe(0, 0, 16, Hoop, (1.8f + (y - 3) * 0.045f, y), (1.8f + (y - 3) * 0.045f, y + 0.1f));
        pen.Lathe(0, 0, 16, Lid, (2.1f, 6.55f), (0.1f, 8), (0, 8));
        pen.Lathe(0, 0, 16, Boards, (0, 3), (1.75f, 3));
        pen.Bar(new(1.95f, 0, 0.3f), new(1.95f, 6.6f, 0.3f), 0.05f, Iron);
        pen.Bar(new(1.95f, 0, -0.1f), new(1.95f, 6.6f, -0.1f), 0.05f, Iron);
    }), new Form(1400, pen =>
    {
        pen.Box(0, 0, 0, 2.2f, 3, 2.2f, Rust, 0.9f, 0.9f);
        pen.Lathe(0, 0, 8, Boards, (1.85f, 3), (1.9f, 6.6f));
        pen.Lathe(0, 0, 8, Lid, (2.1f, 6.55f), (0, 8));
    })));

    /// <summary>The last metres of the highest, with a light for whoever flies.</summary>
    public static readonly PropKind Needle = new("needle", [.. Prop.Parts(new Form(2500, pen =>
    {
        pen.Lathe(0, 0, 6, Facing.Plain(0xB8BCBC, 0.4f), (0.7f, 0), (0.45f, 7), (0.12f, 16), (0, 17));
        // The upper halo sits at the middle of this box, 17.3. Both halos reach 3000, so the
        // lights remain when the shape ends at 2500.
        pen.Box(0, 17, 0, 0.6f, 0.6f, 0.6f, Red);
    })), Prop.Halo(new(0, 17.3f, 0), 3000, new(255, 60, 40, 255)), Prop.Halo(new(0, 8, 0), 3000, new(255, 60, 40, 255))]);

    /// <summary>
    /// The right flight climbs towards +x and ends at 1.3, the left one starts at 1.5 and climbs
    /// back, so by turns they make one stair.
    /// </summary>
    public static readonly PropKind StairsRight = Stairs("iron stairs", 1), StairsLeft = Stairs("iron stairs back", -1), LastLanding = Stairs("iron landing", 0);

    static void Legs(PropPen pen)
    {
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 1.25f, 0, z * 1.25f), new(x * 1.1f, 3, z * 1.1f), 0.16f, Rust);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(-1.25f, 0.1f, side * 1.25f), new(1.1f, 2.9f, side * 1.1f), 0.07f, Rust);
            pen.Bar(new(side * 1.25f, 0.1f, -1.25f), new(side * 1.1f, 2.9f, 1.1f), 0.07f, Rust);
            pen.Bar(new(-1.3f, 2.9f, side * 1.1f), new(1.3f, 2.9f, side * 1.1f), 0.18f, Rust);
        }
    }

    /// <summary>A long tub on the rim of a high roof, full of shrubs; five metres along +z, with the street on its right.</summary>
    public static readonly PropKind Overhang = new("green rim", Prop.Parts(new Form(700, pen =>
    {
        var leaf = new Facing(Matter.Leaves, Facing.Rgb(0xE0E0E0)).Tinted;
        pen.Box(-0.15f, -0.55f, 0, 0.7f, 0.75f, 5.02f, Facing.Plain(0xC9C2B4, 0.1f), bottom: true);
        for (int i = 0; i < 3; i++)
        {
            // Cards are 2 long at steps of 1.75, so they overlap by 0.25 and hang over both ends
            // of the tub; the middle one is higher, 1.25 against 0.9.
            float from = 1.75f * i - 2.7f, to = from + 2;
            pen.Cut(new(-0.2f, 0.9f + 0.35f * (i % 2), from), new(-0.2f, 0.9f + 0.35f * (i % 2), to), new(0.14f, 0, to), new(0.14f, 0, from), Cutout.Clipped, leaf, _ => new(1, 1, 0));
        }
    })));

    /// <summary>A landing at the foot's height, and the flight that leads up from it.</summary>
    static PropKind Stairs(string name, int side) => new(name, Prop.Parts(new Form(70, pen =>
    {
        Landing(pen, 0.045f);
        for (int i = 0; i < 5; i++) pen.Bar(new(-Half + i, 0.1f, -Deep), new(-Half + i, 1, -Deep), 0.03f, Iron);
        if (side == 0) return;
        foreach (float z in (ReadOnlySpan<float>)[-0.55f, -1.02f]) pen.Bar(new(-side * 1.5f, 0, z), new(side * 1.3f, Storey, z), 0.08f, Iron);
        // Eleven steps for twelve rises of 0.29: the twelfth would be at the height of the next
        // landing.
        for (int i = 1; i < 12; i++)
            pen.Box(side * (-1.5f + 2.8f * i / 12), Storey * i / 12, -0.78f, 0.24f, 0.03f, 0.46f, Iron, bottom: true);
        pen.Bar(new(-side * 1.5f, 0.9f, -1.05f), new(side * 1.3f, Storey + 0.9f, -1.05f), 0.035f, Iron);
    }), new Form(330, pen =>
    {
        Landing(pen, 0.07f);
        // The strip's 0.25 is not multiplied by side, so its corners go round the same way for
        // both hands and it faces the same way. The next quad is its back, 2 cm behind.
        if (side != 0) pen.Quad(new(-side * 1.5f, 0, -1), new(-side * 1.5f + 0.25f, 0, -1), new(side * 1.3f + 0.25f, Storey, -1), new(side * 1.3f, Storey, -1), Iron);
        if (side != 0) pen.Quad(new(side * 1.3f, Storey, -0.98f), new(side * 1.3f + 0.25f, Storey, -0.98f), new(-side * 1.5f + 0.25f, 0, -0.98f), new(-side * 1.5f, 0, -0.98f), Iron);
    })));

    static void Landing(PropPen pen, float bar)
    {
        pen.Box(0, -0.06f, -Deep / 2, 2 * Half, 0.07f, Deep, Iron, bottom: true);
        foreach (float y in (ReadOnlySpan<float>)[0.5f, 1])
        {
            pen.Bar(new(-Half, y, -Deep), new(Half, y, -Deep), bar, Iron);
            // Rails close the two ends and the front; the side at z = 0 stays open.
            foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * Half, y, 0), new(x * Half, y, -Deep), bar, Iron);
        }
    }
}
