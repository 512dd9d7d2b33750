/*
 * Models two props for a viewpoint, a telescope and a picture board, each in a detailed form for
 * near and a form of a few pieces for farther off. Heights count up from the ground at 0, and the
 * viewer's side is -z. The telescope is mostly turned profiles mirrored about x = 0; the board is
 * flat pieces laid over one another, which Sheet puts on one common slope.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What stands where people stop to look; it looks towards +z.</summary>
static class ViewThings
{
    /// <summary>
    /// These stand above the models because static fields are set in textual order: a drawing run
    /// during that would find them unset.
    /// </summary>
    static readonly Facing Steel = Facing.Plain(0x8FA0A6, 0.4f), Teal = Facing.Plain(0x2F6670, 0.3f), Dark = Facing.Plain(0x20262A, 0.6f),
        Wood = Facing.Plain(0x7E5C3E),
        Red = Facing.Plain(0xC0392B), Brass = Facing.Plain(0xC9A04A, 0.6f), Lens = Facing.Plain(0x1C2F48, 0.95f);

    /// <summary>For a coin one sees the bridge as if one stood on it.</summary>
    public static readonly PropKind Telescope = new("telescope", Prop.Parts(new Form(35, pen =>
    {
        pen.Lathe(0, 0, 18, Teal, (0.24f, 0), (0.24f, 0.04f), (0.2f, 0.07f), (0.1f, 0.13f), (0.065f, 0.24f), (0.055f, 0.74f), (0.075f, 0.78f),
            (0.075f, 0.82f), (0.055f, 0.86f), (0.05f, 1.08f), (0.07f, 1.13f), (0, 1.14f));
        // A fork holds the head, which swings up and down in it.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 0.04f, 1.1f, 0), new(side * 0.235f, 1.2f, 0), 0.04f, Teal);
            pen.Bar(new(side * 0.235f, 1.19f, 0), new(side * 0.235f, 1.38f, 0), 0.04f, Teal);
            pen.Lathe(new(side * 0.22f, 1.37f, 0), side * Vector3.UnitX, 14, Brass, (0.05f, 0), (0.05f, 0.035f), (0.03f, 0.05f), (0, 0.052f));
            // Each pass turns one half of the head, open at x = 0, where the other half closes it.
            pen.Lathe(new(0, 1.37f, 0), side * Vector3.UnitX, 18, Steel, (0.13f, 0), (0.13f, 0.15f), (0.115f, 0.19f), (0.07f, 0.215f), (0, 0.22f));
            // The collar is 1.08 times the radius, 0.095, as far as the barrel lies from the
            // middle: the two just touch.
            Tube(side * 0.095f, 1, 0.088f, 0.32f, Steel);
            Tube(side * 0.06f, -1, 0.036f, 0.2f, Dark);
        }
        // Coins go in at the back, and a plate tells how many.
        var back = pen.Moved(new(0, 0.86f, 0));
        back.Lathe(0, -0.02f, 14, Steel, (0, -0.02f), (0.09f, -0.01f), (0.1f, 0.02f), (0.1f, 0.15f), (0.09f, 0.18f), (0, 0.19f));
        back.Box(0, 0.02f, -0.11f, 0.11f, 0.13f, 0.03f, Brass, bottom: true);
        // The brass plate's face lies at -0.11 - 0.015 = -0.125; 0.002 in front of it, these stay
        // visible.
        back.Board(0, 0.09f, -0.127f, 0.012f, 0.045f, Dark);
        back.Board(0, 0.035f, -0.127f, 0.07f, 0.035f, Dark);

        void Tube(float x, int way, float radius, float reach, Facing s)
        {
            Vector3 at = new(x, 1.385f, 0);
            // A reach of 0.07 or less would fold this profile back on itself.
            pen.Lathe(at, way * Vector3.UnitZ, 16, s, (radius * 0.86f, 0), (radius * 0.9f, reach - 0.07f), (radius * 1.08f, reach - 0.05f),
                (radius * 1.08f, reach), (radius * 0.88f, reach));
            pen.Lathe(at, way * Vector3.UnitZ, 16, Lens, (radius * 0.88f, reach - 0.01f), (radius * 0.45f, reach), (0, reach + 0.003f));
        }
    }), new Form(130, pen =>
    {
        pen.Box(0, 0, 0, 0.12f, 1.1f, 0.12f, Teal);
        pen.Box(0, 0.86f, 0, 0.2f, 0.18f, 0.2f, Steel);
        pen.Box(0, 1.22f, 0, 0.36f, 0.26f, 0.56f, Steel, 0.7f, bottom: true);
    }))) { Size = new(0.4f, 1.4f, 0.4f), Mass = 90 };

    /// <summary>A slanted board that names what one sees: hills, city, water and a red bridge.</summary>
    public static readonly PropKind Panorama = new("panorama board", Prop.Parts(new Form(50, pen =>
    {
        // At the posts' front, z = -0.06, the slope is 0.98 high, so posts of 0.95 stay beneath
        // it.
        foreach (float x in (ReadOnlySpan<float>)[-0.85f, 0.85f]) pen.Box(x, 0, 0, 0.12f, 0.95f, 0.12f, Wood);
        Sheet(pen, -1.05f, 1.05f, -0.06f, 1.06f, 0, Wood);
        Sheet(pen, -0.98f, 0.98f, 0, 1, 1, Facing.Plain(0xBBD8E6));
        int[] hills = [2, 5, 4, 7, 10, 8, 9, 6, 4, 5, 3];
        // Eleven heights make ten strips of 0.196. The first climbs from 0.6 by 0.09 to 0.69, just
        // where the second begins, so the ridge has no steps.
        for (int i = 1; i < hills.Length; i++)
            Sheet(pen, -0.98f + (i - 1) * 0.196f, -0.98f + i * 0.196f, 0.5f, 0.54f + 0.03f * hills[i - 1], 2, Facing.Plain(0x7E9A5A), 0.03f * (hills[i] - hills[i - 1]));
        // Four heights and three colours repeat together only after twelve, so no two houses are
        // alike. The water, a layer higher, covers their feet.
        for (int i = 0; i < 12; i++)
            Sheet(pen, -0.7f + i * 0.08f, -0.64f + i * 0.08f, 0.48f, 0.56f + 0.03f * (i * 5 % 4), 3, Facing.Plain(((int[])[0xF2E6D0, 0xD99A7A, 0xA8BCC8])[i % 3]));
        Sheet(pen, -0.98f, 0.98f, 0.2f, 0.5f, 4, Facing.Plain(0x3E7FA8));
        Sheet(pen, 0.4f, 0.98f, 0.46f, 0.49f, 5, Red);
        foreach (float x in (ReadOnlySpan<float>)[0.52f, 0.84f]) Sheet(pen, x, x + 0.03f, 0.4f, 0.72f, 5, Red);
        for (int i = 0; i < 4; i++) Sheet(pen, -0.85f + i * 0.45f, -0.55f + i * 0.45f, 0.08f, 0.11f, 2, Dark);
    }), new Form(140, pen =>
    {
        pen.Box(0, 0, 0, 1.6f, 0.9f, 0.08f, Wood);
        Sheet(pen, -1.05f, 1.05f, -0.06f, 1.06f, 0, Facing.Plain(0x8FB4C4));
    }))) { Size = new(2, 1.1f, 0.6f), Mass = 120 };

    /// <summary>Part of the board: from its lower edge at 0 to its upper one at 1.</summary>
    static void Sheet(PropPen pen, float left, float right, float low, float high, int layer, Facing s, float rise = 0)
    {
        // Each layer lies 0.004 above the last; pieces that overlap in different colours need
        // different layers, or they would flicker.
        Vector3 P(float x, float t) => new(x, 0.86f + 0.3f * t + 0.004f * layer, -0.3f + 0.6f * t);
        // Only the upper right corner takes the rise, which slants the top edge.
        pen.Quad(P(left, low), P(right, low), P(right, high + rise), P(left, high), s);
    }
}
