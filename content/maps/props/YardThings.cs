/*
 * Models garden things out of boxes and bars, each a PropKind whose forms draw into a pen. Shed
 * and Vegetables have a second, plainer form; the shed's is Hut, which the detailed form also
 * calls first and then dresses with strips, a handle and a sill. The drawings share the colours at
 * the top.
 */
namespace Quarv.Content;

/// <summary>What people keep behind their houses.</summary>
static class YardThings
{
    static readonly Facing Wood = Facing.Plain(0x9A7450), Dark = Facing.Plain(0x4E4238), Steel = Facing.Plain(0xA8B0B4, 0.3f),
        Soil = Facing.Plain(0x5C4634), Paint = Facing.Plain(0xFFFFFF).Tinted;
    static readonly int[] linen = [0xF4F4F0, 0xD8E4EE, 0xC8503E, 0xF0D890, 0x4E7EA6, 0xF4F4F0, 0x7FA075];

    public static readonly PropKind Shed = new("garden shed", Prop.Parts(
        new Form(55, pen =>
        {
            Hut(pen);
            // Each strip is one box right through the hut, 2.04 deep against 2, so it stands out
            // 0.02 from the front and the back wall alike.
            for (float x = -1.2f; x < 1.3f; x += 0.3f) pen.Box(x, 0, 0, 0.03f, 1.95f, 2.04f, Dark);
            for (float z = -0.8f; z < 0.9f; z += 0.32f) pen.Box(0, 0, z, 2.64f, 1.95f, 0.03f, Dark);
            pen.Box(-0.22f, 0.85f, -1.07f, 0.05f, 0.14f, 0.05f, Steel);
            pen.Box(0.65f, 0.96f, -1.01f, 0.72f, 0.06f, 0.14f, Wood);
        }),
        new Form(180, Hut))) { Size = new(2.6f, 2.1f, 2), Mass = 500, Yields = 4 };

    static void Hut(PropPen pen)
    {
        pen.Box(0, -0.4f, 0, 2.6f, 2.35f, 2, Paint);
        // Door and window reach z = -1.05 and -1.04, past the strips at -1.02, so no strip cuts
        // across them.
        pen.Box(-0.5f, 0, -1, 0.8f, 1.75f, 0.1f, Wood);
        pen.Box(0.65f, 1, -1, 0.6f, 0.5f, 0.08f, Facing.Plain(0x34424A, 0.6f));
        pen.Box(0, 1.95f, 0, 2.9f, 0.5f, 2.4f, Dark, 1, 0.1f, bottom: true);
    }

    public static readonly PropKind Washing = new("washing line", Prop.Parts(new Form(90, pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 2.3f, 0, 0), new(side * 2.3f, 1.95f, 0), 0.07f, Steel);
            pen.Bar(new(side * 2.3f, 1.9f, -0.5f), new(side * 2.3f, 1.9f, 0.5f), 0.06f, Steel);
            // Here side picks the line, not the post: each pass strings one of the two.
            pen.Bar(new(-2.3f, 1.9f, side * 0.45f), new(2.3f, 1.9f, side * 0.45f), 0.02f, Steel);
        }
        for (int i = 0; i < 9; i++)
        {
            // The remainders repeat after 3 and 4 pieces, so no two of the nine share both sizes;
            // i = 1 gives 0.9 by 1.1.
            float wide = 0.4f + 0.25f * (i * 5 % 3), tall = 0.5f + 0.2f * (i * 7 % 4);
            // Five pieces hang on one line and four on the other. Subtracting tall puts each top
            // at 1.9, and steps of 0.95 leave room for the widest, 0.9.
            pen.Box(-1.9f + i % 5 * 0.95f, 1.9f - tall, i < 5 ? -0.45f : 0.45f, wide, tall, 0.025f,
                Facing.Plain(linen[i % linen.Length]), bottom: true);
        }
    }))) { Size = new(4.7f, 1.9f, 0.9f), Mass = 25, Yields = 4 };

    public static readonly PropKind Swing = new("swing", Prop.Parts(new Form(110, pen =>
    {
        pen.Bar(new(-1.7f, 2.1f, 0), new(1.7f, 2.1f, 0), 0.1f, Paint);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int leg in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 1.9f, 0, leg * 0.9f), new(side * 1.6f, 2.1f, 0), 0.09f, Paint);
            pen.Box(side * 0.75f, 0.5f, 0, 0.5f, 0.05f, 0.22f, Wood, bottom: true);
            // At 0.22 from its middle the ropes meet the seat just within its half width of 0.25.
            foreach (float rope in (ReadOnlySpan<float>)[-0.22f, 0.22f])
                pen.Bar(new(side * 0.75f + rope, 0.5f, 0), new(side * 0.75f + rope, 2.1f, 0), 0.025f, Steel);
        }
    }))) { Size = new(3.6f, 2.1f, 1.6f), Mass = 70, Yields = 4 };

    /// <summary>Rows of lettuce and beans.</summary>
    public static readonly PropKind Vegetables = new("vegetable bed", Prop.Parts(new Form(70, pen =>
    {
        for (int row = 0; row < 4; row++)
        {
            float x = -1.35f + row * 0.9f;
            pen.Box(x, 0, 0, 0.6f, 0.1f, 4, Soil, 0.7f, 0.96f);
            // Plants start at 0.08, a little inside the soil that is 0.1 high, so none floats
            // above it.
            for (int i = 0; i < 8; i++)
                pen.Box(x, 0.08f, -1.7f + i * 0.48f, 0.3f, 0.14f + 0.06f * (row % 2), 0.3f,
                Facing.Plain(row % 2 == 0 ? 0x7FA045 : 0x4E7A3A), 0.55f, 0.55f);
        }
    }), new Form(260, pen => pen.Box(0, 0, 0, 3.4f, 0.1f, 4, Soil))));

    /// <summary>
    /// Static fields are set in the order they stand, so this must stay below the kinds it lists,
    /// or it would hold nulls.
    /// </summary>
    public static readonly PropKind[] All = [Shed, Washing, Swing, Vegetables];
}
