using Raylib_cs;

namespace Quarv.Content;

/// <summary>What stands on the roofs of corner houses, so that a junction is known again. They look towards -z.</summary>
static class CornerParts
{
    const float Reach = 650;

    static readonly Facing Wall = Facing.Plain(0xFFFFFF).Tinted, Stone = Facing.Plain(0xE6DFD0), Copper = Facing.Plain(0x6FA392, 0.2f),
        Slate = Facing.Plain(0x56626E, 0.2f), Gold = Facing.Plain(0xD8B25A, 0.5f), Glass = Facing.Plain(0x27323C, 0.8f), Iron = Facing.Plain(0x34383C);

    /// <summary>A round room under a dome of green copper.</summary>
    public static readonly PropKind Dome = Prop.Kind("corner dome", new Form(Reach, pen =>
    {
        pen.Lathe(0, 0, 14, Wall, (2.15f, -1), (2.15f, 2.6f));
        pen.Lathe(0, 0, 14, Stone, (2.4f, 2.5f), (2.45f, 2.75f), (2.2f, 2.95f));
        pen.Lathe(0, 0, 14, Copper, (2.2f, 2.9f), (2.15f, 3.7f), (1.75f, 4.7f), (1.05f, 5.4f), (0.4f, 5.75f), (0.3f, 6.3f), (0.12f, 6.5f));
        pen.Lathe(0, 0, 6, Gold, (0.05f, 6.4f), (0.2f, 6.7f), (0.04f, 7), (0, 7.9f));
        for (int i = 0; i < 8; i++) pen.Turned(i * MathF.PI / 4).Box(0, 0.7f, -2.1f, 0.62f, 1.45f, 0.14f, Glass);
    }));

    /// <summary>A small tower with a clock on each side that shines by night.</summary>
    public static readonly PropKind Clock = Prop.Kind("corner clock", new Form(Reach, pen =>
    {
        pen.Box(0, -1, 0, 3.1f, 4.6f, 3.1f, Wall);
        pen.Box(0, 3.6f, 0, 3.6f, 0.25f, 3.6f, Stone);
        pen.Box(0, 3.85f, 0, 3.3f, 2.9f, 3.3f, Slate, 0.02f, 0.02f);
        pen.Lathe(0, 0, 6, Gold, (0.05f, 6.5f), (0.16f, 6.8f), (0, 7.5f));
        for (int i = 0; i < 4; i++)
        {
            var side = pen.Turned(i * MathF.PI / 2);
            side.Board(0, 1, -1.57f, 2.3f, 2.3f, Iron, round: true);
            side.Board(0, 1.12f, -1.60f, 2.06f, 2.06f, Facing.Plain(0xF4EBD2, 0, 0.9f), round: true);
            for (int hour = 0; hour < 12; hour++)
            {
                var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
                side.Box(sin * 0.86f, 2.11f + cos * 0.86f, -1.61f, 0.09f, 0.09f, 0.02f, Iron);
            }
            // Ten past ten.
            side.Bar(new(0, 2.15f, -1.63f), new(0.46f, 2.42f, -1.63f), 0.10f, Iron);
            side.Bar(new(0, 2.15f, -1.63f), new(-0.30f, 2.90f, -1.63f), 0.08f, Iron);
        }
    }));

    /// <summary>A name in large letters on an iron frame; the variant picks it.</summary>
    public static readonly PropKind RoofSign = Prop.Kind("roof sign", new Form(Reach, pen =>
    {
        // So high that from the pavement across the street the edge of the roof hides none of it.
        const float wide = 7.8f, high = 1.95f, foot = 3.4f;
        // It is read from both streets.
        foreach (float turn in (ReadOnlySpan<float>)[0, MathF.PI]) pen.Turned(turn).Board(0, foot, -0.12f, wide, high, Facing.Picture(CellRow.Sign, 0, Color.White, 1));
        pen.Box(0, foot - 0.12f, 0, wide + 0.3f, high + 0.24f, 0.16f, Iron);
        for (float x = -wide / 2 + 0.6f; x < wide / 2; x += (wide - 1.2f) / 3)
        {
            pen.Bar(new(x, 0, 0), new(x, foot + high, 0), 0.12f, Iron);
            pen.Bar(new(x, 0, 1.7f), new(x, foot + high * 0.7f, 0.1f), 0.09f, Iron);
        }
    }));
}
