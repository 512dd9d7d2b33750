using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands where people stop to look; it looks towards +z.</summary>
static class ViewThings
{
    static readonly Facing Steel = Facing.Plain(0x8FA0A6, 0.4f), Teal = Facing.Plain(0x2F6670, 0.3f), Dark = Facing.Plain(0x20262A, 0.6f), Wood = Facing.Plain(0x7E5C3E),
        Red = Facing.Plain(0xC0392B);

    /// <summary>For a coin one sees the bridge as if one stood on it.</summary>
    public static readonly PropKind Telescope = new("telescope", Prop.Parts(new Form(45, pen =>
    {
        pen.Lathe(0, 0, 10, Teal, (0.2f, 0), (0.2f, 0.05f), (0.07f, 0.12f), (0.06f, 1.1f));
        pen.Box(0, 0.7f, -0.08f, 0.16f, 0.24f, 0.14f, Steel);
        pen.Box(0, 1.1f, 0, 0.36f, 0.3f, 0.42f, Steel, 0.7f, 0.85f, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.1f, 0.1f])
        {
            pen.Bar(new(x, 1.24f, -0.32f), new(x, 1.24f, 0.36f), 0.13f, Teal);
            pen.Box(x, 1.19f, 0.36f, 0.1f, 0.1f, 0.02f, Dark);
            pen.Box(x, 1.19f, -0.33f, 0.08f, 0.1f, 0.02f, Dark);
        }
    }), new Form(130, pen =>
    {
        pen.Box(0, 0, 0, 0.12f, 1.1f, 0.12f, Teal);
        pen.Box(0, 1.1f, 0, 0.36f, 0.3f, 0.6f, Steel, bottom: true);
    }))) { Size = new(0.4f, 1.4f, 0.4f), Mass = 90 };

    /// <summary>A slanted board that names what one sees: hills, city, water and a red bridge.</summary>
    public static readonly PropKind Panorama = new("panorama board", Prop.Parts(new Form(50, pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.85f, 0.85f]) pen.Box(x, 0, 0, 0.12f, 0.95f, 0.12f, Wood);
        Sheet(pen, -1.05f, 1.05f, -0.06f, 1.06f, 0, Wood);
        Sheet(pen, -0.98f, 0.98f, 0, 1, 1, Facing.Plain(0xBBD8E6));
        int[] hills = [2, 5, 4, 7, 10, 8, 9, 6, 4, 5, 3];
        for (int i = 1; i < hills.Length; i++)
            Sheet(pen, -0.98f + (i - 1) * 0.196f, -0.98f + i * 0.196f, 0.5f, 0.54f + 0.03f * hills[i - 1], 2, Facing.Plain(0x7E9A5A), 0.03f * (hills[i] - hills[i - 1]));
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
        Vector3 P(float x, float t) => new(x, 0.86f + 0.3f * t + 0.004f * layer, -0.3f + 0.6f * t);
        pen.Quad(P(left, low), P(right, low), P(right, high + rise), P(left, high), s);
    }
}
