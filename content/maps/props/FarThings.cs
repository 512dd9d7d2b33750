using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is only seen on the hills.</summary>
static class FarThings
{
    /// <summary>Near the borders one sees its stem.</summary>
    public static readonly PropKind Tree = new("far tree", Prop.Parts(new Form(300, pen =>
    {
        // Where the two pictures of its crown cross, more of it would stand before the leaves.
        pen.Stem(5, Facing.Plain(0x6A5240), (0, -0.5f, 0.34f), (0, 2.5f, 0.22f));
        Crown(pen, 1.5f);
        // From above one sees round it, not its two halves.
        const float half = 3.3f, high = 5.4f;
        pen.Cut(new(-half, high, half), new(half, high, half), new(half, high, -half), new(-half, high, -half), Cutout.Crown, Leaves, p => new(0.3f * p.X, 3, 0.3f * p.Z));
    }), new Form(4000, pen => Crown(pen, 0))));

    public static readonly PropKind[] Villas = [Villa(9, 8, 1), Villa(13, 9, 2), Villa(10, 10, 2), Villa(14, 8, 1)];

    public static readonly PropKind Lamp = new("far lamp", [.. Prop.Parts(new Form(500, pen =>
    {
        Facing iron = Facing.Plain(0x3A4046);
        pen.Thread(0.13f, iron, [Vector3.Zero, new(0, 7, 0)]);
        pen.Thread(0.12f, iron, [new(0, 7, 0), new(0, 7.15f, 1.7f)]);
        pen.Box(0, 7, 1.5f, 0.24f, 0.08f, 0.7f, Facing.Plain(0xFFDCA0, 0, 3), bottom: true);
    })), Prop.Halo(new(0, 7, 1.5f))]);

    public static readonly PropKind[] All = [Tree, Lamp, .. Villas];

    /// <summary>From low to high.</summary>
    public static readonly PropKind[] Blocks = [Block(27, 24, 3), Block(24, 27, 4), Block(27, 27, 5), Block(22, 24, 7), Block(20, 20, 12)];

    public static readonly int[] Bricks = [0x9C5E48, 0x8A5040, 0xB08A6C, 0xC4B296, 0x7A5A4C, 0xA87A5C];

    static Facing Leaves => new Facing(Matter.Leaves, Facing.Rgb(0xE8E8E0)).Tinted.InSummer;

    static void Crown(PropPen pen, float foot)
    {
        // Both pictures are lit nearly alike: where they cross, a low sun would part the crown in a bright and a dark half.
        static Vector3 Lit(Vector3 p) => new(0.3f * p.X, 3, 0.3f * p.Z);
        for (int i = 0; i < 2; i++)
        {
            float x = i == 0 ? 4 : 0, z = i == 0 ? 0 : 4;
            pen.Cut(new(-x, 7.6f, -z), new(x, 7.6f, z), new(x, foot, z), new(-x, foot, -z), Cutout.Crown,
                Leaves, Lit);
            pen.Cut(new(-x, 7.6f, -z), new(x, 7.6f, z), new(x, foot, z), new(-x, foot, -z), Cutout.BareCrown, Trees.FarTwigs, Lit);
        }
    }

    /// <summary>Near the borders one sees its shops.</summary>
    static PropKind Block(float width, float depth, int floors) => new($"far block {floors}", Prop.Parts(
        new Form(480, pen => Block(pen, width, depth, floors, true)),
        new Form(5000, pen => Block(pen, width, depth, floors, false))));

    static void Block(PropPen pen, float width, float depth, int floors, bool near)
    {
        const float floor = 3.5f;
        float foot = near ? floor + 0.4f : 0, seed = 0.3f + floors * 0.05f;
        pen.Box(0, -6, 0, width, 6, depth, Facing.Plain(0x8A8278));
        if (near)
        {
            pen.Box(0, 0, 0, width, foot, depth, Facing.Cells(CellRow.Shop, Raylib_cs.Color.White, seed, 0.8f), cell: new(4.4f, foot));
            pen.Box(0, foot, 0, width + 0.5f, 0.3f, depth + 0.5f, Facing.Plain(0xCFC7B8), bottom: true);
        }
        pen.Box(0, foot, 0, width, floors * floor - foot, depth, Facing.Cells(CellRow.Loft, Raylib_cs.Color.White, seed, 0.35f), cell: new(2.7f, floor));
        pen.Box(0, floors * floor, 0, width + 0.8f, 0.8f, depth + 0.8f, Facing.Plain(0x6E6862));
        pen.Box(width * 0.2f, floors * floor, 0, 4, 3.4f, 4, Facing.Plain(0x7A6250));
    }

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
