using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is only seen on the hills.</summary>
static class FarThings
{
    public static readonly PropKind Tree = new("far tree", Prop.Parts(new Form(4000, pen =>
    {
        for (int i = 0; i < 2; i++)
        {
            float x = i == 0 ? 4 : 0, z = i == 0 ? 0 : 4;
            pen.Cut(new(-x, 7.6f, -z), new(x, 7.6f, z), new(x, 0, z), new(-x, 0, -z), Cutout.Crown,
                new Facing(Matter.Leaves, Facing.Rgb(0xE8E8E0)).Tinted, p => new(p.X, 3, p.Z));
        }
    })));

    public static readonly PropKind[] Villas = [Villa(9, 8, 1), Villa(13, 9, 2), Villa(10, 10, 2), Villa(14, 8, 1)];

    public static readonly PropKind[] All = [Tree, .. Villas];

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
