using System.Numerics;

namespace Quarv.Content;

/// <summary>Everybody who walks the streets: seven men and boys, five women and girls. The last of each stands in groups and talks.</summary>
public static class Cast
{
    static readonly Vector3 Pale = new(0.78f, 0.49f, 0.36f), Tan = new(0.60f, 0.33f, 0.19f), Olive = new(0.50f, 0.27f, 0.145f),
        Brown = new(0.25f, 0.115f, 0.055f), Dark = new(0.105f, 0.046f, 0.024f);
    static readonly Vector3 Black = new(0.012f, 0.010f, 0.010f), Chestnut = new(0.085f, 0.034f, 0.014f), Blond = new(0.48f, 0.28f, 0.10f),
        Ginger = new(0.34f, 0.095f, 0.022f), Grey = new(0.40f, 0.39f, 0.38f);
    static readonly Vector3 Blue = new(0.07f, 0.19f, 0.34f), Green = new(0.08f, 0.17f, 0.07f), Hazel = new(0.13f, 0.065f, 0.022f);

    public static readonly Person[] All =
    [
        new("man_1", PersonShape.Man with { Height = 1.82f, Shoulders = 1.05f, Chest = 1.05f, BrowTilt = 0.3f },
            new() { Hair = Hair.Swept, Top = Top.Jacket },
            new() { Skin = Tan, Hair = new(0.030f, 0.015f, 0.009f), Top = new(0.045f, 0.055f, 0.07f), Under = new(0.72f, 0.70f, 0.66f),
                Legs = new(0.05f, 0.075f, 0.15f), Shoes = new(0.16f, 0.07f, 0.03f) }),
        new("man_2", PersonShape.Man with { Height = 1.74f, Belly = 0.9f, Waist = 1.12f, Chest = 1.08f, Limbs = 1.12f, Jaw = 1.12f, Nose = 1.35f,
            Brows = 1.4f, BrowTilt = -0.6f, Mouth = 1.1f, Eyes = 0.92f }, new() { Hair = Hair.Short, Beard = Beard.Full, Top = Top.Polo },
            new() { Skin = Pale, Hair = Ginger, Eyes = Blue, Top = new(0.03f, 0.22f, 0.17f), Legs = new(0.30f, 0.22f, 0.13f),
                Shoes = new(0.10f, 0.045f, 0.02f) }),
        new("man_3", PersonShape.Man with {
            Height = 1.88f, Chest = 0.96f, Limbs = 0.93f, Waist = 0.94f, Jaw = 0.95f, Chin = 1.08f, Mouth = 1.15f, Smile = 0.5f, Brows = 1.25f,
            Nose = 1.2f }, new() { Hair = Hair.Buzz, Top = Top.Vest, Bottom = Bottom.Trousers, Shoes = Shoes.Boots, Gloves = true },
            new() { Skin = Brown, Hair = Black, Top = new(0.62f, 0.16f, 0.02f), Under = new(0.16f, 0.17f, 0.19f), Legs = new(0.045f, 0.05f, 0.055f),
                Shoes = new(0.13f, 0.065f, 0.025f), Gloves = new(0.50f, 0.31f, 0.07f) }),
        new("man_4", PersonShape.Man with { Height = 1.70f, Limbs = 0.96f },
            new() { Hair = Hair.Short, Top = Top.Hooded, Cut = Cut.Hood, Hat = Hat.Beanie, Pack = true },
            new() { Skin = Olive, Hair = Chestnut, Eyes = Hazel, Top = new(0.30f, 0.31f, 0.33f), Trim = new(0.36f, 0.37f, 0.39f),
                Hat = new(0.04f, 0.20f, 0.20f), Extra = new(0.03f, 0.10f, 0.20f), Shoes = new(0.06f, 0.06f, 0.065f) }),
        new("man_5", PersonShape.Child, new() { Hair = Hair.Short, Top = Top.Shirt, Bottom = Bottom.Shorts, Hat = Hat.Cap, Pack = true },
            new() { Skin = Pale, Hair = Blond, Eyes = Blue, Top = new(0.75f, 0.73f, 0.70f), Trim = new(0.04f, 0.20f, 0.42f),
                TopPrint = Weave.Stripes,
                Legs = new(0.10f, 0.12f, 0.09f), Hat = new(0.55f, 0.045f, 0.03f), Extra = new(0.62f, 0.30f, 0.02f),
                Shoes = new(0.04f, 0.12f, 0.35f) }),
        new("man_6", PersonShape.Man with { Height = 1.77f, Waist = 1.05f, Jaw = 1.06f, Nose = 1.25f, Brows = 1.1f, BrowTilt = -0.3f, Smile = 0.8f },
            new() { Hair = Hair.Short, Top = Top.Jacket, Glasses = Glasses.Dark },
            new() { Skin = Olive, Hair = Grey, Eyes = Hazel, Top = new(0.17f, 0.135f, 0.10f), Under = new(0.10f, 0.20f, 0.30f),
                Legs = new(0.09f, 0.08f, 0.07f), Shoes = new(0.06f, 0.03f, 0.02f) }),
        new("man_7", PersonShape.Man with { Height = 1.80f, Limbs = 0.98f, Smile = 1.3f, Mouth = 1.08f },
            new() { Hair = Hair.Swept, Top = Top.Shirt, Bottom = Bottom.Shorts },
            new() { Skin = Tan, Hair = Chestnut, Eyes = Green, Top = new(0.62f, 0.58f, 0.50f), Trim = new(0.05f, 0.14f, 0.24f),
                TopPrint = Weave.Stripes,
                Legs = new(0.12f, 0.16f, 0.23f), Shoes = new(0.58f, 0.57f, 0.54f) }),
        new("woman_1", PersonShape.Woman, new() { Hair = Hair.Long, Top = Top.Shirt, Cut = Cut.Buttons, Bottom = Bottom.Skirt },
            new() { Skin = Pale, Hair = Chestnut, Eyes = Green, Top = new(0.60f, 0.57f, 0.50f), Legs = new(0.42f, 0.045f, 0.05f),
                Shoes = new(0.5f, 0.08f, 0.06f) }),
        new("woman_2", PersonShape.Woman with { Height = 1.73f, Mouth = 1.22f, Smile = 1.3f, BrowTilt = 0.4f, Chin = 0.97f },
            new() { Hair = Hair.Curls, Top = Top.Hooded, Cut = Cut.Hood },
            new() { Skin = Dark, Hair = Black, Top = new(0.72f, 0.36f, 0.03f), Trim = new(0.62f, 0.28f, 0.02f), Legs = new(0.10f, 0.14f, 0.22f),
                Shoes = new(0.05f, 0.16f, 0.17f) }),
        new("woman_3", PersonShape.Woman with { Height = 1.65f, Hips = 1.13f, Waist = 1.02f, Chest = 0.98f, Limbs = 0.97f, Belly = 0.4f,
            Chin = 0.94f, Smile = 1.4f, BrowTilt = -0.5f }, new() { Hair = Hair.Bun, Top = Top.Shirt, Cut = Cut.Buttons,
                Bottom = Bottom.LongSkirt, Glasses = Glasses.Dark },
            new() { Skin = Pale, Hair = Grey, Eyes = Blue, Top = new(0.12f, 0.30f, 0.42f), Legs = new(0.11f, 0.085f, 0.14f),
                Shoes = new(0.08f, 0.05f, 0.04f) }),
        new("woman_4", PersonShape.Child with { Height = 1.34f, Head = 1.06f, Waist = 0.95f, Mouth = 0.85f, Smile = 1.5f },
            new() { Hair = Hair.Tail, Top = Top.Sweater, Bottom = Bottom.Skirt },
            new() { Skin = new(0.70f, 0.43f, 0.27f), Hair = Black, Top = new(0.40f, 0.12f, 0.36f), Trim = new(0.70f, 0.62f, 0.68f),
                Legs = new(0.06f, 0.09f, 0.20f), Shoes = new(0.55f, 0.12f, 0.16f) }),
        new("woman_5", PersonShape.Woman with { Height = 1.72f, Jaw = 0.95f, Chin = 1.04f, Mouth = 0.92f, Smile = 0.6f, Nose = 0.9f },
            new() { Hair = Hair.Bob, Top = Top.Jacket },
            new() { Skin = Pale, Hair = Blond, Eyes = Blue, Top = new(0.50f, 0.035f, 0.035f), Under = new(0.03f, 0.03f, 0.035f),
                Legs = new(0.03f, 0.032f, 0.04f), Shoes = new(0.6f, 0.6f, 0.58f) }),
    ];

    /// <summary>The same clothes in other colours, on another skin.</summary>
    /// <param name="calm">For coats and jackets, which are rarely yellow.</param>
    public static Palette Other(Palette colours, Random random, bool calm = false)
    {
        Vector3 Pick(params Vector3[] from) => from[random.Next(from.Length)];
        // Lamps and a low sun make white of what is pale.
        Vector3 Cloth() => Pick(new(0.34f, 0.28f, 0.19f), new(0.05f, 0.09f, 0.18f), new(0.42f, 0.05f, 0.04f), new(0.07f, 0.20f, 0.14f),
            new(0.60f, 0.36f, 0.06f), new(0.14f, 0.15f, 0.17f), new(0.12f, 0.30f, 0.42f), new(0.44f, 0.22f, 0.24f));
        Vector3 Heavy() => Pick(new(0.20f, 0.13f, 0.075f), new(0.030f, 0.042f, 0.075f), new(0.10f, 0.10f, 0.105f), new(0.055f, 0.075f, 0.050f),
            new(0.15f, 0.045f, 0.042f), new(0.36f, 0.31f, 0.24f), new(0.07f, 0.12f, 0.17f));
        var skin = Pick(Pale, Tan, Olive, Brown, Dark);
        return colours with
        {
            Skin = skin, Eyes = skin.X < 0.3f ? Hazel * 0.6f : colours.Eyes, Hair = skin.X < 0.3f ? Black
                : Pick(Black, Chestnut, Chestnut, Blond, Ginger, Grey), Top = calm ? Heavy() : Cloth(), Hat = Cloth(), Extra = Cloth(), Under = Cloth(),
            Legs = Pick(new(0.05f, 0.075f, 0.15f), new(0.03f, 0.032f, 0.04f), new(0.14f, 0.095f, 0.055f), new(0.085f, 0.12f, 0.19f),
                new(0.09f, 0.10f, 0.08f)),
        };
    }
}
