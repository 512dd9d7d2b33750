using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is only seen on the hills.</summary>
static class FarThings
{
    /// <summary>Near the borders one sees its stem.</summary>
    public static readonly PropKind Tree = new("far tree", Prop.Parts(new Form(300, pen =>
    {
        pen.Stem(5, Facing.Plain(0x6A5240), (0, -0.5f, 0.34f), (0, 4.4f, 0.2f));
        Crown(pen);
    }), new Form(4000, Crown)));

    public static readonly PropKind[] Villas = [Villa(9, 8, 1), Villa(13, 9, 2), Villa(10, 10, 2), Villa(14, 8, 1)];

    public static readonly PropKind[] All = [Tree, .. Villas];

    /// <summary>From low to high.</summary>
    public static readonly PropKind[] Blocks = [Block(27, 24, 3), Block(24, 27, 4), Block(27, 27, 5), Block(22, 24, 7), Block(20, 20, 12)];

    public static readonly int[] Bricks = [0x9C5E48, 0x8A5040, 0xB08A6C, 0xC4B296, 0x7A5A4C, 0xA87A5C];

    static void Crown(PropPen pen)
    {
        for (int i = 0; i < 2; i++)
        {
            float x = i == 0 ? 4 : 0, z = i == 0 ? 0 : 4;
            pen.Cut(new(-x, 7.6f, -z), new(x, 7.6f, z), new(x, 0, z), new(-x, 0, -z), Cutout.Crown,
                new Facing(Matter.Leaves, Facing.Rgb(0xE8E8E0)).Tinted, p => new(p.X, 3, p.Z));
        }
    }

    static PropKind Block(float width, float depth, int floors) => new($"far block {floors}", Prop.Parts(new Form(5000, pen =>
    {
        const float floor = 3.5f;
        pen.Box(0, -6, 0, width, 6, depth, Facing.Plain(0x8A8278));
        pen.Box(0, 0, 0, width, floors * floor, depth, Facing.Cells(CellRow.Loft, Raylib_cs.Color.White, 0.3f + floors * 0.05f, 0.35f), cell: new(2.7f, floor));
        pen.Box(0, floors * floor, 0, width + 0.8f, 0.8f, depth + 0.8f, Facing.Plain(0x6E6862));
        pen.Box(width * 0.2f, floors * floor, 0, 4, 3.4f, 4, Facing.Plain(0x7A6250));
    })));

    static PropKind Villa(float width, float depth, int floors) => new($"villa {width} {floors}", Prop.Parts(new Form(4000, pen =>
    {
        float tall = 3.3f * floors;
        pen.Box(0, -4, 0, width, tall + 4, depth, Facing.Plain(0xFFFFFF).Tinted);
        pen.Box(0, tall, 0, width + 1, 2, depth + 1, Facing.Plain(0xB4643F), 0.4f, 0.1f);
        for (float x = -width / 2 + 1.5f; x < width / 2 - 1; x += 2.6f)
            for (float y = 1; y < tall; y += 3.3f)
                pen.Box(x, y, 0, 1, 1.4f, depth + 0.1f, Facing.Plain(0x34424A, 0.5f, (int)(x * 3 + y * 7 + 99) % 3 == 0 ? 1.4f : 0));
    })));
}
