using System.Numerics;

namespace Quarv.Content;

static class FestivalThings
{
    public const float PoleHeight = 5.2f;

    static readonly Facing Wood = Facing.Plain(0x8A6C4A), Cloth = Facing.Plain(0xFFFFFF).Tinted;
    static readonly int[] lights = [0xFFC070, 0xFF6A5A, 0x78C4FF, 0x9AF08A], flags = [0xD8483A, 0xF4F1E8, 0x3A8FB0, 0xF0B840, 0x3E8A5A];

    public static readonly PropKind Pole = new("festival pole", Prop.Parts(new Form(300, pen => pen.Box(0, 0, 0, 0.16f, PoleHeight + 0.1f, 0.16f, Wood, 0.7f, 0.7f))))
        { Size = new(0.2f, PoleHeight, 0.2f), Mass = 60 };

    /// <summary>A metre of wire along +z with one lamp; one kind for each colour.</summary>
    public static readonly PropKind[] Bulbs = [.. lights.Select((light, i) => new PropKind($"bulb {i + 1}", Prop.Parts(
        new Form(90, pen =>
        {
            pen.Thread(0.02f, Facing.Plain(0x26241F), [new(0, 0, -0.5f), new(0, 0, 0.5f)]);
            pen.Box(0, -0.1f, 0, 0.05f, 0.08f, 0.035f, Facing.Plain(0x26241F));
            pen.Box(0, -0.2f, 0, 0.1f, 0.1f, 0.065f, Facing.Plain(light, 0, 1.1f), 0.5f, 0.5f, bottom: true);
        }),
        new Form(420, pen => pen.Box(0, -0.22f, 0, 0.15f, 0.15f, 0.1f, Facing.Plain(light, 0, 1.3f), bottom: true)))))];

    /// <summary>The same with flags of five colours.</summary>
    public static readonly PropKind Pennants = new("pennants", Prop.Parts(
        new Form(110, pen =>
        {
            pen.Thread(0.02f, Facing.Plain(0xE8E2D2), [new(0, 0, -0.5f), new(0, 0, 0.5f)]);
            Flags(pen, 0.36f);
        }),
        new Form(330, pen => Flags(pen, 0.42f))));

    static void Flags(PropPen pen, float deep)
    {
        for (int i = 0; i < 5; i++)
        {
            Vector3 a = new(0, 0, i * 0.2f - 0.5f), b = a + new Vector3(0, 0, 0.17f), c = a + new Vector3(0.05f * (i % 3 - 1), -deep, 0.085f);
            pen.Triangle(a, b, c, Facing.Plain(flags[i]));
            pen.Triangle(b, a, c, Facing.Plain(flags[i]));
        }
    }

    /// <summary>Hangs pieces of a string through between two points.</summary>
    /// <param name="piece">Its kind, from its place in the row.</param>
    public static void Hang(this PropList props, Vector3 from, Vector3 to, float sag, Func<int, PropKind> piece)
    {
        const float apart = 1.6f;
        int count = (int)(Vector3.Distance(from, to) / apart);
        for (int i = 0; i < count; i++) props.Row(piece(i), At(i), At(i + 1), apart * 2);

        Vector3 At(int i)
        {
            float t = i / (float)count;
            return Vector3.Lerp(from, to, t) - 4 * sag * t * (1 - t) * Vector3.UnitY;
        }
    }

    /// <summary>Two slopes of cloth over a ridge, open in front.</summary>
    public static readonly PropKind Tent = new("tent", Prop.Parts(new Form(420, pen =>
    {
        const float half = 1.5f, deep = 1.9f, tall = 1.7f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 a = new(side * half, 0, -deep), b = new(side * half, 0, deep), c = new(0, tall, deep), d = new(0, tall, -deep);
            if (side > 0) { pen.Quad(a, b, c, d, Cloth); pen.Quad(d, c, b, a, Cloth); }
            else { pen.Quad(b, a, d, c, Cloth); pen.Quad(c, d, a, b, Cloth); }
        }
        pen.Triangle(new(half, 0, deep), new(-half, 0, deep), new(0, tall, deep), Cloth);
        pen.Bar(new(0, 0, -deep - 0.02f), new(0, tall, -deep - 0.02f), 0.06f, Wood);
    }))) { Size = new(2.4f, 1.3f, 3.2f), Mass = 30 };

    /// <summary>Somebody's place for the evening: a checked rug and a basket.</summary>
    public static readonly PropKind Blanket = new("blanket", Prop.Parts(
        new Form(90, pen =>
        {
            Spread(pen, 6, 5);
            pen.Box(0.6f, 0.03f, 0.35f, 0.36f, 0.2f, 0.26f, Facing.Plain(0x7A5A36), 1.12f, 1.12f);
            pen.Box(0.6f, 0.23f, 0.35f, 0.42f, 0.03f, 0.31f, Facing.Plain(0x8E6C44));
            pen.Lathe(0.3f, 0.5f, 7, Facing.Plain(0x2E4A34, 0.6f), (0.04f, 0.03f), (0.04f, 0.22f), (0.015f, 0.27f), (0.015f, 0.34f));
        }),
        new Form(200, pen => Spread(pen, 1, 1))));

    static void Spread(PropPen pen, int across, int down)
    {
        const float wide = 2, deep = 1.6f;
        Facing pale = Facing.Plain(0x9A9284);
        for (int x = 0; x < across; x++)
            for (int z = 0; z < down; z++)
                pen.Box(wide * ((x + 0.5f) / across - 0.5f), 0, deep * ((z + 0.5f) / down - 0.5f), wide / across, 0.025f, deep / down, (x + z) % 2 == 0 ? Cloth : pale);
    }
}
