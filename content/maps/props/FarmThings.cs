using System.Numerics;

namespace Quarv.Content;

/// <summary>What stands alone in the fields, and is known from afar. Each has its front towards -z.</summary>
static class FarmThings
{
    static readonly Facing White = Facing.Plain(0xEDE7DA), Wood = Facing.Plain(0x7A5E44), OldWood = Facing.Plain(0x8C7A64), Tiles = Facing.Plain(0x9C4E36), Slate = Facing.Plain(0x59595C),
        Dark = Facing.Plain(0x2A2622), Lit = Facing.Plain(0xF2C078, 0.3f, 0.8f), Steel = Facing.Plain(0xA9B0B2, 0.25f), Stone = Facing.Plain(0xB4A892);

    static PropKind Sight(string name, Vector3 size, Action<PropPen, bool> draw, int yields = 0) =>
        new(name, [.. Prop.Parts(new Form(220, pen => draw(pen, true)), new Form(1500, pen => draw(pen, false))), Prop.Halo(new(0, 3.4f, -size.Z / 2 - 0.5f))]) { Size = size, Yields = yields };

    /// <summary>Boards of ox-blood red under a roof that was mended in two colours.</summary>
    static readonly PropKind barn = Sight("field barn", new(8, 4, 12), (pen, isNear) =>
    {
        Facing boards = Facing.Plain(0x93392B);
        Gabled(pen, 8, 3.8f, 12, 3.4f, boards, Slate);
        pen.Box(0, 0, -6.03f, 3.4f, 3.3f, 0.08f, Facing.Plain(0x6E2A20));
        if (!isNear) return;
        foreach (float x in (ReadOnlySpan<float>)[-1.75f, 0, 1.75f]) pen.Box(x, 0, -6.1f, 0.16f, 3.4f, 0.08f, White);
        pen.Box(0, 3.3f, -6.1f, 3.7f, 0.16f, 0.08f, White, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 0.1f, 0.2f, -6.12f), new(side * 1.7f, 3.2f, -6.12f), 0.12f, White);
            pen.Box(side * 4, 0, -5.98f, 0.22f, 3.8f, 0.16f, White);
            for (float z = -4; z < 5; z += 2.7f) pen.Box(side * 4.02f, 1.7f, z, 0.06f, 0.9f, 0.9f, Dark);
        }
        pen.Box(0, 4.6f, -6.04f, 1, 1.1f, 0.06f, Lit);
    });

    static readonly PropKind mill = Sight("windmill", new(6, 9, 6), (pen, isNear) =>
    {
        int sides = isNear ? 16 : 8;
        pen.Lathe(0, 0, sides, White, (3.1f, -0.3f), (2.9f, 1), (2, 9.4f));
        pen.Lathe(0, 0, sides, Tiles, (2.3f, 9.4f), (1.7f, 10.7f), (0, 11.9f));
        pen.Box(0, 0, -2.95f, 1.3f, 2.3f, 0.3f, Wood);
        pen.Box(0, 5, -2.45f, 0.8f, 1, 0.2f, Lit);
        Vector3 hub = new(0, 9.7f, -2.9f);
        pen.Bar(hub + new Vector3(0, 0, 1.4f), hub, 0.4f, Wood);
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(0.5f + i * MathF.PI / 2);
            Vector3 out_ = new(cos, sin, 0), across = new(-sin, cos, 0);
            pen.Bar(hub, hub + 7 * out_, 0.2f, Wood);
            Vector3 a = hub + 1.5f * out_, b = hub + 6.9f * out_, wide = 1.25f * across;
            if (isNear)
            {
                pen.Bar(a + wide, b + wide, 0.1f, Wood);
                for (float t = 0; t <= 1.01f; t += 0.1f) pen.Bar(Vector3.Lerp(a, b, t), Vector3.Lerp(a, b, t) + wide, 0.08f, Wood);
            }
            Vector3 back = new(0, 0, 0.05f);
            pen.Quad(a + back, b + back, b + 0.92f * wide + back, a + 0.92f * wide + back, White);
            pen.Quad(a + 0.92f * wide + back, b + 0.92f * wide + back, b + back, a + back, White);
        }
    });

    static readonly PropKind chapel = Sight("field chapel", new(5, 4, 8), (pen, isNear) =>
    {
        Gabled(pen, 5, 3.6f, 8, 2.8f, White, Tiles);
        pen.Box(0, 0, -4.6f, 2.3f, 7.6f, 2.3f, White);
        pen.Box(0, 7.6f, -4.6f, 2.7f, 3.6f, 2.7f, Slate, 0.02f, 0.02f);
        pen.Bar(new(0, 11, -4.6f), new(0, 12.3f, -4.6f), 0.09f, Dark);
        pen.Bar(new(-0.35f, 11.8f, -4.6f), new(0.35f, 11.8f, -4.6f), 0.09f, Dark);
        pen.Box(0, 0, -5.78f, 1.1f, 2.2f, 0.08f, Wood);
        for (int i = 0; i < 4; i++) pen.Moved(new(0, 0, -4.6f)).Turned(i * MathF.PI / 2).Box(0, 5.6f, -1.17f, 0.8f, 1.3f, 0.06f, Dark);
        if (!isNear) return;
        pen.Box(0, -0.2f, -4.6f, 2.6f, 0.8f, 2.6f, Stone);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float z = -2; z < 4; z += 2) pen.Box(side * 2.5f, 1.3f, z, 0.08f, 1.5f, 0.55f, Lit);
    });

    /// <summary>Hunters and whoever watches birds climb it.</summary>
    static readonly PropKind lookout = Sight("lookout tower", new(3, 9, 3), (pen, isNear) =>
    {
        const float high = 7.6f;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Bar(new(x * 2.1f, -0.2f, z * 2.1f), new(x * 1.35f, high + 2.4f, z * 1.35f), 0.26f, Wood);
                if (isNear) pen.Bar(new(x * 2, 0.6f, z * 2), new(-x * 1.6f, 5.6f, z * 1.6f), 0.14f, Wood);
                if (isNear) pen.Bar(new(x * 2, 0.6f, z * 2), new(x * 1.6f, 5.6f, -z * 1.6f), 0.14f, Wood);
            }
        pen.Box(0, high, 0, 3.6f, 0.2f, 3.6f, Wood, bottom: true);
        for (int i = 0; i < 4; i++)
        {
            var wall = pen.Turned(i * MathF.PI / 2);
            wall.Box(0, high + 0.2f, -1.7f, 3.5f, 0.95f, 0.1f, OldWood, bottom: true);
        }
        pen.Box(0, high + 2.4f, 0, 4.3f, 1.3f, 4.3f, Slate, 0.04f, 0.04f, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.4f, 0.4f]) pen.Bar(new(x, 0, -4), new(x, high + 0.2f, -1.7f), 0.12f, Wood);
        for (float t = 0.06f; isNear && t < 1; t += 0.07f) pen.Bar(new(-0.4f, t * high, -4 + 2.3f * t), new(0.4f, t * high, -4 + 2.3f * t), 0.08f, OldWood);
    });

    static readonly PropKind tower = Sight("field water tower", new(5, 12, 5), (pen, isNear) =>
    {
        const float high = 11;
        int sides = isNear ? 18 : 9;
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var (next, beside) = MathF.SinCos((i + 1) * MathF.Tau / 6);
            pen.Bar(new(2.9f * cos, -0.2f, 2.9f * sin), new(2.2f * cos, high + 0.6f, 2.2f * sin), 0.24f, Steel);
            for (float y = 1; isNear && y < 9; y += 4) pen.Bar(new(2.75f * cos, y, 2.75f * sin), new(2.5f * beside, y + 4, 2.5f * next), 0.08f, Steel);
        }
        pen.Lathe(0, 0, sides, Steel, (0.35f, 0), (0.35f, high));
        pen.Lathe(0, 0, sides, Facing.Plain(0xD8DCD6, 0.25f), (0.3f, high - 1.2f), (2.2f, high), (2.6f, high + 0.9f), (2.6f, high + 3.6f));
        pen.Lathe(0, 0, sides, Facing.Plain(0x3E7A86, 0.25f), (2.64f, high + 1.7f), (2.64f, high + 2.5f));
        pen.Lathe(0, 0, sides, Facing.Plain(0xB8584A, 0.25f), (2.8f, high + 3.6f), (1.5f, high + 4.7f), (0, high + 5.1f));
    });

    /// <summary>Somebody is at home: by night its windows are lit, and a lamp burns over the door. It gives way to all that stood there before.</summary>
    public static readonly PropKind Home = Sight("farmhouse", new(9, 6, 13), (pen, isNear) =>
    {
        var lit = Facing.Plain(0xE8A04C, 0.3f, 0.9f);
        int windows = 0;
        Gabled(pen, 8, 5.6f, 12, 3, Facing.Plain(0xFFFFFF).Tinted, Tiles);
        pen.Box(0, -1.8f, 0, 8.2f, 2.2f, 12.2f, Stone);
        pen.Box(-2.2f, 7, 3, 0.9f, 2.4f, 0.8f, Stone);
        for (int side = 0; side < 4; side++)
        {
            bool isLong = side % 2 == 1;
            float wall = isLong ? 4 : 6;
            var front = pen.Turned(side * MathF.PI / 2);
            for (int floor = 0; floor < 2; floor++)
                for (float x = isLong ? -4.2f : -2.4f; x < (isLong ? 5 : 3); x += isLong ? 2.8f : 2.4f)
                {
                    float y = 1 + 2.7f * floor;
                    if (side == 0 && floor == 0 && MathF.Abs(x) < 1) { front.Box(x, 0, -wall, 1.1f, 2.2f, 0.12f, Wood); continue; }
                    if (isNear) Shuttered(front, x, y, -wall - 0.05f, windows++);
                    else front.Box(x, y, -wall, 1, 1.4f, 0.16f, ((int)(x * 5 + 40) + floor + side) % 3 == 0 ? lit : Dark);
                }
        }
    }, yields: 7);

    /// <summary>A window between green shutters, out of the picture of a wall: bars of their own would be torn lines from the road.</summary>
    static void Shuttered(PropPen front, float x, float y, float z, int window)
    {
        const float half = 1.08f, high = 1.4f;
        // Each has a seed of its own, as each has its own switch, and all of them mean green.
        var s = Facing.Picture(CellRow.Entrance, 4, Facing.Rgb(0xFFFFFF), 0.5f, 1 - (window + 3.08f) / 37.7f);
        front.Quad(new(x - half, y, z), new(x + half, y, z), new(x + half, y + high, z), new(x - half, y + high, z), s, new(34 / 256f, 85 / 256f), new(220 / 256f, 200 / 256f));
    }

    public static readonly PropKind[] Sights = [barn, mill, chapel, lookout, tower], Dry = [barn, tower];

    static void Gabled(PropPen pen, float width, float wall, float depth, float roof, Facing walls, Facing tiles)
    {
        float w = width / 2, d = depth / 2, eaves = 0.5f, top = wall + roof;
        pen.Box(0, -0.3f, 0, width, wall + 0.3f, depth, walls);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 a = new(end * w, wall, end * d), b = new(-end * w, wall, end * d);
            pen.Triangle(a, b, new(0, top, end * d), walls);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 low = new(side * (w + eaves), wall - eaves * roof / w, -d - eaves), ridge = new(0, top, -d - eaves), deep = new(0, 0, depth + 2 * eaves), thick = new(0, 0.14f, 0);
            Vector3[] face = side > 0 ? [low, low + deep, ridge + deep, ridge] : [ridge, ridge + deep, low + deep, low];
            pen.Quad(face[0] + thick, face[1] + thick, face[2] + thick, face[3] + thick, tiles);
            pen.Quad(face[3], face[2], face[1], face[0], Wood);
        }
    }
}
