using System.Numerics;

namespace Quarv.Content;

/// <summary>What lies on the tables of a market, as one sees it from near and as heaps of colour from afar.</summary>
static class Goods
{
    const float Top = 0.84f;

    /// <summary>Under a roof.</summary>
    static Facing Dry(int colour, float gloss = 0) => Facing.Plain(colour, gloss).Sheltered;

    static readonly Facing Crate = Dry(0xB98E58), Leaf = Dry(0x5E8A3C), Crust = Dry(0xB9773A), Golden = Dry(0xD9A050),
        Frost = Facing.Plain(0xF0F8FC, 0.2f, 0.16f).Sheltered, Zinc = Dry(0x98A2A6, 0.4f), Silver = Facing.Plain(0xC8D6DE, 0.7f, 0.06f).Sheltered, Salmon = Dry(0xE58A6A, 0.4f), Back = Dry(0x4E626E, 0.6f);

    /// <summary>Colour and size of what fills one crate.</summary>
    static readonly (int Colour, float Size)[] fruit =
        [(0xE8862A, 0.085f), (0x7FA63A, 0.08f), (0xC0302A, 0.08f), (0xF0D048, 0.07f), (0x2F6B34, 0.15f), (0xD8452E, 0.07f)];
    static readonly int[] blossoms = [0xE0484A, 0xF3C23C, 0xF4F1E8, 0xC65BA0, 0xF08A3C, 0x8A62B8], shirts = [0xD8483A, 0xF4F1E8, 0x2E6E8E, 0xF0B840, 0x3E7A5A];

    /// <summary>Six crates, the front ones lower.</summary>
    static void Crates(PropPen pen, Action<PropPen, int> fill)
    {
        for (int i = 0; i < 6; i++)
        {
            var crate = pen.Moved(new(-0.92f + i % 3 * 0.92f, Top + (i < 3 ? 0.16f : 0), i < 3 ? 0.18f : 0.68f));
            crate.Box(0, i < 3 ? -0.16f : 0, 0, 0.86f, i < 3 ? 0.3f : 0.14f, 0.46f, Crate);
            fill(crate, i);
        }
    }

    public static void Fruit(PropPen pen) => Crates(pen, (crate, i) =>
    {
        var (colour, size) = fruit[i];
        int abreast = (int)(0.8f / (2 * size)), rows = (int)(0.42f / (2 * size));
        for (int layer = 0; layer < 2; layer++)
            for (int x = layer; x < abreast; x++)
                for (int z = layer; z < rows; z++)
                    Ball(crate, (x - (abreast - 1 + layer) / 2f) * 2 * size, 0.12f + layer * size, (z - (rows - 1 + layer) / 2f) * 2 * size, size, Dry(colour, 0.25f));
    });

    public static void FruitHeaps(PropPen pen) => Crates(pen, (crate, i) => crate.Box(0, 0.14f, 0, 0.8f, 0.12f, 0.42f, Dry(fruit[i].Colour), 0.6f, 0.5f));

    /// <summary>Only its upper half shows.</summary>
    static void Ball(PropPen pen, float x, float y, float z, float r, Facing s) => 
        pen.Lathe(x, z, 6, s, (r, y), (r * 0.85f, y + r * 0.53f), (r * 0.45f, y + r * 0.89f), (0, y + r));

    public static void Ice(PropPen pen)
    {
        pen.Box(0, Top, 0.4f, 2.7f, 0.1f, 0.95f, Zinc);
        pen.Quad(new(-1.3f, Top + 0.12f, 0.85f), new(1.3f, Top + 0.12f, 0.85f), new(1.3f, Top + 0.36f, -0.05f), new(-1.3f, Top + 0.36f, -0.05f), Frost);
        pen.Box(0, Top, -0.06f, 2.6f, 0.36f, 0.03f, Zinc);
    }

    /// <summary>Five kinds side by side on crushed ice, each with its price.</summary>
    public static void Fish(PropPen pen)
    {
        Ice(pen);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Quad(On(side * 1.3f, 0.86f, 0), On(side * 1.3f, 0.86f, 0.05f), On(side * 1.3f, -0.04f, 0.05f), On(side * 1.3f, -0.04f, 0), Zinc);
        // Lumps lie along the edges only: all over they would bury the fish.
        for (int i = 0; i < 64; i++)
        {
            float across = i % 32 / 31f * 2.54f - 1.27f + 0.02f * MathF.Sin(i * 1.7f), z = i < 32 ? 0.83f : -0.01f;
            pen.Moved(On(across, z + 0.02f * MathF.Sin(i * 2.3f), -0.02f)).Turned(i * 1.1f).Box(0, 0, 0, 0.075f, 0.045f, 0.06f, Frost, 0.6f, 0.7f);
        }
        // Leaves part the kinds.
        foreach (float x in (ReadOnlySpan<float>)[-0.70f, 0.02f, 0.42f, 0.76f])
            for (int i = 0; i < 7; i++) pen.Moved(On(x + 0.012f * (i % 2 * 2 - 1), 0.76f - 0.115f * i, -0.005f)).Turned(i * 1.3f).Lathe(0, 0, 5, Dry(i % 2 == 0 ? 0x4E8A34 : 0x6CA644), (0.03f, 0), (0.048f, 0.03f), (0, 0.045f));
        for (int i = 0; i < 3; i++) OneFish(pen.Moved(On(-1.0f, 0.68f - 0.26f * i, 0.01f)).Turned(MathF.PI / 2 + 0.06f * (i - 1)), Dry(0xF0A08A, 0.5f), Dry(0xD8543E, 0.5f), 1.3f);
        for (int i = 0; i < 10; i++) OneFish(pen.Moved(On(-0.60f + 0.132f * (i % 5), 0.60f - 0.40f * (i / 5), 0.01f)).Turned(0.12f), Silver, i % 5 % 2 == 0 ? Dry(0x2F6E8A, 0.6f) : Back, 0.88f);
        for (int i = 0; i < 3; i++) Flatfish(pen.Moved(On(0.22f, 0.68f - 0.27f * i, 0.01f)).Turned(MathF.PI / 2 + 0.1f * (i - 1)));
        for (int i = 0; i < 4; i++) Fillet(pen.Moved(On(0.59f, 0.72f - 0.2f * i, 0.01f)).Turned(MathF.PI / 2));
        for (int i = 0; i < 26; i++)
        {
            var shrimp = pen.Moved(On(0.87f + 0.075f * (i % 5), 0.42f - 0.075f * (i / 5), 0.02f + 0.03f * (i % 2))).Turned(i * 2.4f);
            shrimp.Bar(new(-0.04f, 0, 0), new(0.01f, 0.025f, 0.02f), 0.028f, Dry(0xE9977A, 0.4f));
            shrimp.Bar(new(0.01f, 0.025f, 0.02f), new(0.05f, 0, 0), 0.02f, Dry(0xF2B49C, 0.4f));
        }
        for (int i = 0; i < 3; i++) Crab(pen.Moved(On(0.86f + 0.16f * i, 0.7f - 0.06f * (i % 2), 0.02f)).Turned(i));
        for (int i = 0; i < 4; i++) pen.Moved(On(-0.6f + 0.5f * i, 0.02f, 0.02f)).Lathe(0, 0, 7, Dry(0xF0D048, 0.3f), (0.03f, 0), (0.045f, 0.03f), (0.02f, 0.06f));
        foreach (float x in (ReadOnlySpan<float>)[-0.95f, -0.4f, 0.24f, 0.6f, 1]) Price(pen.Moved(On(x, -0.02f, 0)));
        // A scale hangs beside them.
        pen.Bar(new(1.1f, 2.2f, -0.3f), new(1.1f, 1.7f, -0.3f), 0.02f, Zinc);
        pen.Lathe(1.1f, -0.3f, 9, Zinc, (0.05f, 1.6f), (0.19f, 1.7f), (0, 1.66f));

        static Vector3 On(float x, float z, float up) => new(x, Top + 0.12f + (0.85f - z) * 0.267f + up, z);
    }

    /// <summary>A card on a stick, with figures that nobody can read.</summary>
    static void Price(PropPen pen)
    {
        pen.Bar(default, new(0, 0.16f, 0), 0.012f, Zinc);
        pen.Box(0, 0.14f, 0, 0.17f, 0.12f, 0.012f, Dry(0xF8F4E4), bottom: true);
        pen.Box(-0.01f, 0.205f, 0.008f, 0.11f, 0.018f, 0.004f, Dry(0x2E4E8A));
        for (int i = 0; i < 3; i++) pen.Box(-0.04f + 0.04f * i, 0.16f, 0.008f, 0.022f, 0.032f, 0.004f, Dry(0xB8322A));
    }

    /// <param name="long_">Of 42 cm.</param>
    static void OneFish(PropPen pen, Facing side, Facing back, float long_)
    {
        (float Z, float Wide, float Tall)[] ribs = [(0.21f, 0.006f, 0.01f), (0.15f, 0.034f, 0.04f), (0.04f, 0.05f, 0.062f), (-0.08f, 0.032f, 0.042f), (-0.14f, 0.012f, 0.02f)];
        pen.Skin([.. ribs.Reverse().Select(r => long_ * new Vector3(r.Wide, r.Tall, r.Z)).Select(r => new Vector3[] { new(r.X, 0, r.Z), new(r.X * 0.85f, r.Y * 0.6f, r.Z), new(0, r.Y, r.Z) })], (_, k) => k == 0 ? side : back);
        pen.Triangle(long_ * new Vector3(0, 0.02f, -0.13f), long_ * new Vector3(0.07f, 0.015f, -0.23f), long_ * new Vector3(-0.07f, 0.015f, -0.23f), back);
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1]) pen.Box(hand * 0.024f * long_, 0.022f * long_, 0.165f * long_, 0.012f, 0.012f, 0.012f, Dry(0x16181A, 0.8f));
    }

    static void Flatfish(PropPen pen)
    {
        Facing brown = Dry(0x7E6A4A, 0.4f), spots = Dry(0xC8743A, 0.4f);
        (float Z, float Wide)[] ribs = [(-0.17f, 0.012f), (-0.1f, 0.09f), (0, 0.125f), (0.1f, 0.09f), (0.17f, 0.02f)];
        pen.Skin([.. ribs.Select(r => new Vector3[] { new(r.Wide, 0, r.Z), new(r.Wide * 0.7f, 0.02f, r.Z), new(0, 0.03f, r.Z) })], (_, _) => brown);
        pen.Triangle(new(0, 0.012f, -0.16f), new(0.06f, 0.01f, -0.24f), new(-0.06f, 0.01f, -0.24f), brown);
        for (int i = 0; i < 5; i++) pen.Box(0.05f * MathF.Sin(i * 2.4f), 0.024f, 0.08f * MathF.Cos(i * 2.4f), 0.016f, 0.008f, 0.016f, spots);
    }

    static void Fillet(PropPen pen)
    {
        pen.Box(0, 0, 0, 0.13f, 0.035f, 0.3f, Salmon, 0.8f, 0.9f);
        for (int i = 0; i < 4; i++) pen.Box(0, 0.034f, (i - 1.5f) * 0.06f, 0.08f, 0.003f, 0.01f, Dry(0xF6C4AC));
    }

    static void Crab(PropPen pen)
    {
        var red = Dry(0xD0492E, 0.3f);
        pen.Lathe(0, 0, 6, red, (0.09f, 0), (0.08f, 0.05f), (0, 0.07f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++) pen.Bar(new(side * 0.06f, 0.04f, (i - 1) * 0.05f), new(side * 0.15f, 0, (i - 1) * 0.1f), 0.025f, red);
    }

    public static void Bread(PropPen pen)
    {
        for (int i = 0; i < 10; i++)
            pen.Lathe(-1.15f + i % 5 * 0.3f, 0.62f - i / 5 * 0.32f, 8, i % 3 == 0 ? Golden : Crust, (0.12f, Top), (0.14f, Top + 0.05f), (0.09f, Top + 0.13f), (0, Top + 0.15f));
        // Long loaves stand in a basket, cheese lies in wheels.
        pen.Lathe(-1, -0.02f, 9, Crate, (0.16f, Top), (0.22f, Top + 0.34f));
        for (int i = 0; i < 7; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            pen.Bar(new(-1 + 0.09f * c, Top + 0.1f, -0.02f + 0.09f * s), new(-1 + 0.2f * c, Top + 0.72f, -0.02f + 0.16f * s), 0.075f, Golden);
        }
        Cheese(pen, 0.62f, 0.5f, 0, 0xE9B93E); Cheese(pen, 0.62f, 0.5f, 0.13f, 0xC8442F); Cheese(pen, 1.08f, 0.5f, 0, 0xF0DDA0); Cheese(pen, 1.02f, 0.12f, 0, 0xE9B93E);
        pen.Bar(new(-0.6f, 1.9f, 0), new(1.3f, 1.9f, 0), 0.03f, Crate);
        for (int i = 0; i < 7; i++) pen.Bar(new(-0.4f + i * 0.26f, 1.9f, 0), new(-0.4f + i * 0.26f, 1.62f - i % 2 * 0.08f, 0), 0.07f, Dry(0x9A3A2C, 0.2f));
    }

    static void Cheese(PropPen pen, float x, float z, float up, int colour) =>
        pen.Lathe(x, z, 10, Dry(colour, 0.2f), (0.19f, Top + up), (0.2f, Top + up + 0.06f), (0.19f, Top + up + 0.12f), (0, Top + up + 0.12f));

    public static void BreadHeaps(PropPen pen)
    {
        pen.Box(-0.55f, Top, 0.46f, 1.4f, 0.13f, 0.6f, Crust, 0.9f, 0.8f);
        pen.Box(0.8f, Top, 0.45f, 0.8f, 0.2f, 0.5f, Dry(0xE9B93E), 0.9f, 0.9f);
    }

    /// <summary>Buckets on the table and before it.</summary>
    static void Buckets(PropPen pen, Action<PropPen, int> bunch)
    {
        for (int i = 0; i < 10; i++)
        {
            var bucket = pen.Moved(new(-1.12f + i % 5 * 0.56f, i < 5 ? Top : 0, i < 5 ? 0.42f : 1.12f));
            bucket.Lathe(0, 0, 7, Zinc, (0.12f, 0), (0.16f, 0.3f));
            bunch(bucket, i);
        }
    }

    public static void Flowers(PropPen pen) => Buckets(pen, (bucket, i) =>
    {
        bucket.Lathe(0, 0, 5, Leaf, (0.12f, 0.28f), (0.24f, 0.5f), (0, 0.52f));
        var blossom = Dry(blossoms[i * 5 % 6]);
        for (int k = 0; k < 9; k++)
        {
            var (s, c) = MathF.SinCos(k * 2.4f);
            float away = 0.085f * MathF.Sqrt(k);
            bucket.Lathe(away * c, away * s, 5, blossom, (0.02f, 0.6f - away * 0.5f), (0.065f, 0.64f - away * 0.5f), (0, 0.66f - away * 0.5f));
        }
    });

    public static void FlowerHeaps(PropPen pen) => Buckets(pen, (bucket, i) => bucket.Lathe(0, 0, 5, Dry(blossoms[i * 5 % 6]), (0.14f, 0.3f), (0.26f, 0.52f), (0, 0.64f)));

    /// <summary>On a rail at either side, out of the way of whoever looks and sells; hats and folded ones on the table.</summary>
    public static void Shirts(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 1.2f, 2.12f, -0.95f), new(side * 1.2f, 2.12f, 1.05f), 0.035f, Zinc);
            for (int i = 0; i < 8; i++) Shirt(pen.Moved(new(side * 1.2f, 2.06f, 0.92f - i * 0.22f)).Turned(0.12f * MathF.Sin(i * 2.1f + side)), Dry(shirts[(i * 3 + side + 1) % 5]), Dry(shirts[(i * 3 + side + 3) % 5]));
        }
        for (int i = 0; i < 5; i++)
        {
            float x = -0.8f + i * 0.4f;
            if (i % 2 == 0) pen.Lathe(x, 0.62f, 9, Dry(0xE2C884), (0.19f, Top + 0.01f), (0.1f, Top + 0.03f), (0.09f, Top + 0.13f), (0, Top + 0.14f));
            else for (int k = 0; k < 4; k++) pen.Box(x, Top + k * 0.05f, 0.62f, 0.32f, 0.042f, 0.28f, Dry(shirts[(i + k) % 5]));
            for (int k = 0; k < 3; k++) pen.Box(x, Top + k * 0.05f, 0.2f, 0.32f, 0.042f, 0.28f, Dry(shirts[(i * 2 + k) % 5]));
        }
    }

    public static void ShirtHeaps(PropPen pen)
    {
        for (int i = 0; i < 8; i++) pen.Box((i % 2 * 2 - 1) * 1.2f, 1.4f, 0.8f - i / 2 * 0.45f, 0.5f, 0.62f, 0.1f, Dry(shirts[i % 5]), 0.8f, bottom: true);
        for (int i = 0; i < 5; i++) pen.Box(-0.8f + i * 0.4f, Top, 0.42f, 0.34f, 0.16f, 0.6f, Dry(shirts[i]));
    }

    /// <summary>It hangs from its neck.</summary>
    static void Shirt(PropPen pen, Facing cloth, Facing print)
    {
        pen.Box(0, -0.66f, 0, 0.38f, 0.6f, 0.05f, cloth, 0.94f, bottom: true);
        pen.Box(0, -0.07f, 0, 0.36f, 0.05f, 0.05f, cloth, 0.5f);
        pen.Box(0, -0.38f, 0, 0.17f, 0.13f, 0.056f, print, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 0.13f, -0.13f, 0), new(side * 0.28f, -0.27f, 0), 0.13f, cloth);
        pen.Bar(new(0, -0.03f, 0), new(0, 0.06f, 0), 0.015f, Zinc);
    }
}
