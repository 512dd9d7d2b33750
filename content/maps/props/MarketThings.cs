using System.Numerics;

namespace Quarv.Content;

/// <summary>What farmers and traders put up on a market. Each stall is open towards +z, and sold at from behind.</summary>
static class MarketThings
{
    const float Near = 30, Middle = 110, Far = 320, Width = 3;

    static readonly Facing Wood = Facing.Plain(0xA07A4E), Dark = Facing.Plain(0x6E5236), Canvas = Facing.Plain(0xFFFFFF).Tinted, White = Facing.Plain(0xF2ECDD),
        Iron = Facing.Plain(0x3A3F44, 0.3f);

    public static readonly PropKind Stall = Kind("market stall", Gable, Dark, Goods.Fruit, Goods.FruitHeaps),
        Fish = Kind("fish stall", Awning, White, Goods.Fish, Goods.Ice),
        Bakery = Kind("bakery stall", Gable, Canvas, Goods.Bread, Goods.BreadHeaps),
        Flowers = Kind("flower stall", Awning, Dark, Goods.Flowers, Goods.FlowerHeaps),
        Clothes = Kind("clothes stall", Awning, Canvas, Goods.Shirts, Goods.ShirtHeaps);

    /// <summary>On two wheels under a shade, with a huge cone on top.</summary>
    public static readonly PropKind IceCart = new("ice cream cart", Prop.Parts(
        new Form(70, pen => DrawIceCart(pen, Canvas)), new Form(260, pen => Cart(pen, Canvas)))) { Size = new(1.1f, 1.2f, 1.9f), Mass = 120 };

    public static void DrawIceCart(PropPen pen, Facing cloth)
    {
        Cart(pen, cloth);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Wheel(new(side * 0.48f, 0.34f, 0.25f), 0.34f, 0.06f, Iron, White);
        pen.Box(0, 0, -0.75f, 0.08f, 0.4f, 0.08f, Iron);
        for (int i = 0; i < 4; i++) pen.Lathe(-0.3f + i % 2 * 0.6f, -0.4f + i / 2 * 0.6f, 7, Iron, (0.13f, 1.2f), (0.13f, 1.26f), (0, 1.3f));
    }

    public static readonly PropKind[] Stalls = [Stall, Fish, Bakery, Flowers, Clothes];

    public static readonly PropKind[] All = [.. Stalls, IceCart];

    static PropKind Kind(string name, Action<PropPen> roof, Facing front, Action<PropPen> goods, Action<PropPen> heaps) => new(name, Prop.Parts(
        new Form(Near, pen => { Posts(pen, roof); Table(pen, front); roof(pen); goods(pen); }),
        new Form(Middle, pen => { Posts(pen, roof); Table(pen, front); roof(pen); heaps(pen); }),
        new Form(Far, pen => { Table(pen, front); roof(pen); })))
        { Size = new(2.9f, 1.1f, 1.5f), Mass = 160, Yields = 3, Lamp = new(new(0, 2.1f, 0), new(0.5f, 0.36f, 0.2f), 4, Halo: false) };

    static void Posts(PropPen pen, Action<PropPen> roof)
    {
        float back = roof == Awning ? 2.7f : 2.3f;
        foreach (float x in (ReadOnlySpan<float>)[-1.38f, 1.38f])
            foreach (var (z, high) in (ReadOnlySpan<(float, float)>)[(-0.95f, back), (1.05f, 2.27f)]) pen.Box(x, 0, z, 0.06f, high, 0.06f, Wood);
    }

    static void Table(PropPen pen, Facing front)
    {
        pen.Box(0, 0.08f, 0.4f, 2.6f, 0.7f, 0.8f, front);
        pen.Box(0, 0.78f, 0.4f, 2.8f, 0.06f, 1, Wood.Sheltered, bottom: true);
    }

    static void Gable(PropPen pen)
    {
        const int strips = 6;
        for (int i = 0; i < strips; i++)
            pen.Box((i - (strips - 1) / 2f) * Width / strips, 2.25f, 0, Width / strips, 0.5f, 2.5f, i % 2 == 0 ? Canvas : White, 1, 0.08f, bottom: true);
    }

    /// <summary>It falls towards whoever buys, and ends in a fringe.</summary>
    static void Awning(PropPen pen)
    {
        const int strips = 8;
        const float back = -1.15f, front = 1.4f, high = 2.75f, low = 2.2f, fringe = 0.24f;
        for (int i = 0; i < strips; i++)
        {
            float left = (i / (float)strips - 0.5f) * Width, right = left + Width / strips;
            var cloth = i % 2 == 0 ? Canvas : White;
            Vector3 a = new(left, low, front), b = new(right, low, front), c = new(right, high, back), d = new(left, high, back), hang = new(0, -fringe, 0);
            Both(b, a, d, c);
            Both(b + hang, a + hang, a, b);

            void Both(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
            {
                pen.Quad(a, b, c, d, cloth);
                pen.Quad(d, c, b, a, cloth);
            }
        }
    }

    static void Cart(PropPen pen, Facing cloth)
    {
        pen.Box(0, 0.4f, 0, 0.85f, 0.8f, 1.5f, cloth, bottom: true);
        pen.Box(0, 0.7f, 0, 0.87f, 0.14f, 1.52f, White);
        pen.Bar(new(0, 1.2f, 0), new(0, 2.5f, 0), 0.05f, White);
        for (int i = 0; i < 8; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 8);
            var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / 8);
            Vector3 a = new(1.35f * c, 2.2f, 1.35f * s), b = new(1.35f * c1, 2.2f, 1.35f * s1), top = new(0, 2.65f, 0);
            pen.Triangle(a, top, b, i % 2 == 0 ? cloth : White);
            pen.Triangle(a, b, top, i % 2 == 0 ? cloth : White);
        }
        pen.Lathe(0, 0.55f, 8, Facing.Plain(0xD9A25A), (0.03f, 1.2f), (0.16f, 1.75f));
        pen.Lathe(0, 0.55f, 8, Facing.Plain(0xF4B8C8), (0.19f, 1.75f), (0.2f, 1.86f), (0.12f, 1.98f), (0, 2.04f));
    }
}
