using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Signs of glass tubes on the fronts of theatres and bars. Copies have their colour; the variant picks the word.</summary>
static class NeonThings
{
    public static readonly int[] Colours = [0xFF5A8A, 0x5AD8FF, 0xFFC24A, 0x9AFF8A, 0xFF7A4A, 0xC08AFF];

    static readonly Facing dark = Facing.Plain(0x1E2024, 0.2f), tube = Facing.Plain(0xFFFFFF, 0, 4.5f).Tinted, bulb = Facing.Plain(0xFFE9B8, 0, 4),
        words = Facing.Picture(CellRow.Sign, 0, Color.White, 1.8f), ceiling = Facing.Plain(0x8A4A2A, 0.2f, 0.5f), brass = Facing.Plain(0xD8A04A, 0.4f, 0.6f), red = Facing.Plain(0x9A2430, 0.2f),
        board = Facing.Plain(0x101114), name = Facing.Picture(CellRow.Sign, 0, Color.White, 1);

    /// <summary>What falls on the pavement before the moving pictures of a square, also where nobody stands near them.</summary>
    public static void Shine(Site site)
    {
        for (int i = 0; i < site.Plan.Screens.Length; i++)
        {
            var screen = site.Plan.Screens[i];
            var (sin, cos) = MathF.SinCos(screen.Heading * MathF.PI / 180);
            var light = Facing.Light(Colours[i % Colours.Length]);
            foreach (float aside in (ReadOnlySpan<float>)[-0.25f, 0.25f])
                site.Lamps.Add(new(site.Mesh.On(screen.Position + 13 * new Vector2(sin, cos) + aside * screen.Size.X * new Vector2(cos, -sin), 0),
                    0.3f * light * light * light, 9, Halo: false));
        }
    }

    public const float BladeHigh = 5.4f;

    /// <summary>Sticks out over the pavement; its word runs upwards.</summary>
    public static readonly PropKind Blade = new("neon blade", Prop.Parts(new Form(420, pen =>
    {
        const float tall = BladeHigh, wide = 1.2f;
        pen.Box(0, 0, -0.95f, 0.24f, tall, wide, dark, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var face = pen.Turned(side * MathF.PI / 2);
            face.Upwards(side * 0.95f, 0.12f, -0.13f, wide - 0.2f, tall - 0.24f, words);
            foreach (float edge in (ReadOnlySpan<float>)[-0.56f, 0.56f]) face.Box(side * 0.95f + edge, 0.05f, -0.14f, 0.06f, tall - 0.1f, 0.04f, tube);
            foreach (float y in (ReadOnlySpan<float>)[0.03f, tall - 0.08f]) face.Box(side * 0.95f, y, -0.14f, wide, 0.06f, 0.04f, tube);
        }
        foreach (float y in (ReadOnlySpan<float>)[0.6f, tall - 0.6f]) pen.Box(0, y, -0.2f, 0.08f, 0.08f, 0.5f, dark, bottom: true);
    })));

    /// <summary>The roof before a theatre, with what is played there in front and at both ends. It is narrower than two shops.</summary>
    public static readonly PropKind Marquee = new("marquee", Prop.Parts(new Form(75, pen => Roof(pen, isNear: true)), new Form(300, pen => Roof(pen, isNear: false))));

    static void Roof(PropPen pen, bool isNear)
    {
        const float wide = 7.04f, deep = 2.5f, high = 1.25f, low = 0.16f, panel = high - 0.32f, word = 0.68f, strip = (panel - word) / 2;
        pen.Box(0, 0, -deep / 2, wide, high, deep, red);
        // Its ceiling reaches to all edges: a border would stick out behind it as a stray line.
        pen.Quad(new(-wide / 2, 0, 0), new(wide / 2, 0, 0), new(wide / 2, 0, -deep), new(-wide / 2, 0, -deep), ceiling);
        const int lamps = 10, rows = 3;
        for (int i = 0; i < lamps * rows && isNear; i++)
        {
            Vector3 at = new((i % lamps - (lamps - 1) / 2f) * wide / lamps, 0, -(i / lamps + 0.5f) * deep / rows);
            pen.Lathe(at, -Vector3.UnitY, 8, brass, (0.17f, 0), (0.15f, 0.03f), (0.09f, 0.03f));
            pen.Lathe(at, -Vector3.UnitY, 8, bulb, (0.09f, 0.02f), (0.07f, 0.08f), (0, 0.1f));
        }
        pen.Board(0, low, -deep - 0.02f, wide - 0.5f, panel, name);
        for (float x = -wide / 2 + 0.1f; x <= wide / 2; x += 0.38f)
            foreach (float y in (ReadOnlySpan<float>)[0.02f, high - 0.1f]) pen.Box(x, y, -deep - 0.03f, 0.09f, 0.09f, 0.06f, bulb);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Whoever drives along the street sees the ends first.
            var end = pen.Turned(side * MathF.PI / 2);
            // Letters as high as in front would be squeezed; dark strips fill the rest.
            foreach (var (y, tall, face) in ((float, float, Facing)[])[(low, strip, board), (low + strip, word, name), (low + strip + word, strip, board)])
                end.Board(side * deep / 2, y, -wide / 2 - 0.02f, deep - 0.24f, tall, face);
            for (float z = -deep + 0.11f; z < -0.05f; z += 0.38f)
                foreach (float y in (ReadOnlySpan<float>)[0.02f, high - 0.1f]) pen.Box(side * (wide / 2 + 0.02f), y, z, 0.06f, 0.09f, 0.09f, bulb);
        }
    }
}
