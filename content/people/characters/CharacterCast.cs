using System.Numerics;

namespace Quarv.Content;

/// <summary>Three stripes, from the left or from above.</summary>
public readonly record struct Flag(uint First, uint Second, uint Third, bool Upright = true, bool Starred = false);

/// <summary>One whom the player can be. The line is what the menu tells about them.</summary>
public sealed record Character(Person Person, string Name, string Country, Flag Flag, string Line)
{
    public string Id => Person.Name;
}

/// <summary>Everybody whom the player can be, by number. Each has a face, a build and clothes of their own.</summary>
public static class CharacterCast
{
    static readonly Vector3 Fair = new(0.60f, 0.35f, 0.245f), Rosy = new(0.64f, 0.375f, 0.28f), Tan = new(0.50f, 0.265f, 0.155f),
        Olive = new(0.50f, 0.27f, 0.15f), Brown = new(0.26f, 0.12f, 0.058f), Dark = new(0.115f, 0.050f, 0.027f);
    static readonly Vector3 Black = new(0.012f, 0.010f, 0.010f), Chestnut = new(0.085f, 0.034f, 0.014f), Blond = new(0.50f, 0.31f, 0.12f),
        Copper = new(0.33f, 0.085f, 0.018f), Grey = new(0.36f, 0.35f, 0.34f), Brunette = new(0.040f, 0.018f, 0.010f);
    static readonly Vector3 Blue = new(0.07f, 0.19f, 0.34f), Green = new(0.08f, 0.17f, 0.07f), Hazel = new(0.13f, 0.065f, 0.022f),
        Coal = new(0.045f, 0.022f, 0.012f);
    static readonly Vector3 White = new(0.74f, 0.72f, 0.68f), Ink = new(0.022f, 0.024f, 0.030f), Navy = new(0.030f, 0.050f, 0.115f),
        Denim = new(0.055f, 0.095f, 0.19f), Sand = new(0.42f, 0.31f, 0.18f), Forest = new(0.045f, 0.10f, 0.055f), Red = new(0.50f, 0.030f, 0.028f),
        Amber = new(0.68f, 0.30f, 0.02f), Leather = new(0.15f, 0.062f, 0.025f);

    static readonly PersonShape
        Chiara = PersonShape.Woman with { Height = 1.72f, Jaw = 0.94f, Chin = 1.04f, Nose = 0.95f, Eyes = 1.08f, Brows = 0.95f, Smile = 1.1f, BrowTilt = 0.20f, EyeTilt = 0.22f, Mouth = 1.12f, Waist = 0.82f },
        Aoife = PersonShape.Woman with { Height = 1.70f, Eyes = 1.20f, Jaw = 0.84f, Chin = 0.92f, Smile = 1.3f, Brows = 0.7f, Mouth = 0.92f, Nose = 0.5f, EyeTilt = -0.04f };

    public static readonly IReadOnlyList<Character> All =
    [
        new(new("Character_0", PersonShape.Man with { Height = 1.80f, Jaw = 1.06f, Chin = 0.97f, Brows = 1.1f, Smile = 1.25f, BrowTilt = 0.15f },
                new() { Hair = Hair.Swept, Top = Top.Jacket },
                new() { Skin = Fair, Hair = Chestnut, Eyes = Blue, Top = Navy, Under = White, Legs = Denim, Shoes = White, Chest = ChestPrint.Sun }),
            "Tomas", "Austria", new(0xC8102EFF, 0xFFFFFFFF, 0xC8102EFF, false),
            "Came to town with one car and a full tank. That was the whole plan."),
        new(new("Character_1", PersonShape.Man with { Height = 1.88f, Chest = 1.04f, Shoulders = 1.05f, Jaw = 0.98f, Chin = 1.12f, Mouth = 1.12f, Nose = 1.45f, Brows = 1.15f, Eyes = 0.94f,
                Smile = 1.1f, EyeTilt = 0.12f },
                new() { Hair = Hair.Buzz, Beard = Beard.Goatee, Top = Top.Coat, Shoes = Shoes.Boots, Glasses = Glasses.Clear },
                new() { Skin = Dark, Hair = Black, Eyes = Coal, Top = new(0.20f, 0.13f, 0.075f), Under = new(0.62f, 0.56f, 0.46f),
                    UnderPrint = Weave.Knitted,
                    Legs = Ink, LegsPrint = Weave.None, Shoes = new(0.060f, 0.026f, 0.013f) }),
            "Kofi", "Ghana", new(0xCE1126FF, 0xFCD116FF, 0x006B3FFF, false, true),
            "Designs bridges by day. Says nobody knows a curve until he has driven it at night."),
        new(new("Character_2", PersonShape.Man with { Height = 1.75f, Belly = 0.8f, Waist = 1.08f, Limbs = 1.10f, Jaw = 1.22f, Chin = 0.94f, Nose = 1.6f,
            Brows = 1.4f,
                Smile = 1.5f, Eyes = 0.90f, EyeTilt = -0.06f },
                new() { Hair = Hair.Short, Beard = Beard.Full, Top = Top.Polo, Hat = Hat.Cap, Shoes = Shoes.Boots },
                new() { Skin = Olive, Hair = Brunette, Eyes = Hazel, Top = Red, Trim = White, Hat = Ink, Legs = new(0.09f, 0.09f, 0.085f),
                    Shoes = Leather,
                    Chest = ChestPrint.Piston }),
            "Rafa", "Argentina", new(0x74ACDFFF, 0xFFFFFFFF, 0x74ACDFFF, false),
            "Has repaired every engine in this town at least once, his own included."),
        new(new("Character_3", PersonShape.Man with { Height = 1.83f, Limbs = 0.94f, Chest = 0.95f, Jaw = 0.92f, Chin = 1.07f, Nose = 1.35f, Brows = 1.1f,
            Smile = 0.55f, Eyes = 0.86f, Mouth = 0.88f, EyeTilt = -0.10f },
                new() { Hair = Hair.Short, Top = Top.Hooded, Cut = Cut.Hood },
                new() { Skin = Rosy, Hair = Blond, Eyes = Green, Top = new(0.13f, 0.135f, 0.15f), Trim = new(0.62f, 0.60f, 0.56f), Legs = Ink,
                    Shoes = Amber }),
            "Jaan", "Estonia", new(0x0072CEFF, 0x101010FF, 0xFFFFFFFF, false),
            "Talks little and brakes late."),
        new(new("Character_4", Chiara, new() { Hair = Hair.Tail, Top = Top.Suit, Cut = Cut.Zip, Gloves = true, Shoes = Shoes.Boots },
                new() { Skin = Tan, Hair = Brunette, Eyes = Hazel, Top = Red, Trim = White, Legs = Red, LegsPrint = Weave.None, Gloves = Ink,
                    Shoes = Ink,
                    Chest = ChestPrint.Stripe }),
            "Chiara, on race day", "Italy", new(0x009246FF, 0xFFFFFFFF, 0xCE2B37FF),
            "The same woman with the engine warm. Keep out of her way."),
        new(new("Character_5", Chiara, new() { Hair = Hair.Waves, Top = Top.Jacket, Shoes = Shoes.Boots },
                new() { Skin = Tan, Hair = Brunette, Eyes = Hazel, Top = new(0.035f, 0.030f, 0.032f), Under = new(0.55f, 0.10f, 0.08f), Legs = Ink,
                    LegsPrint = Weave.None, Shoes = new(0.060f, 0.010f, 0.012f), Trim = Red, Chest = ChestPrint.Star }),
            "Chiara", "Italy", new(0x009246FF, 0xFFFFFFFF, 0xCE2B37FF),
            "Her grandmother drove a delivery van like a racing car. Some things are inherited."),
        new(new("Character_6", Aoife, new() { Hair = Hair.Waves, Top = Top.Sweater, Bottom = Bottom.Skirt, Shoes = Shoes.Boots },
                new() { Skin = Rosy, Hair = Copper, Eyes = Green, Top = new(0.60f, 0.52f, 0.38f), TopPrint = Weave.Knitted, Trim = new(0.56f,
                    0.48f, 0.34f),
                    Legs = Forest, LegsPrint = Weave.Tartan, Shoes = Leather }),
            "Aoife", "Ireland", new(0x169B62FF, 0xFFFFFFFF, 0xFF883EFF),
            "Writes songs about roads. The good ones have no rhyme for roundabout."),
        new(new("Character_7", PersonShape.Woman with { Height = 1.76f, Jaw = 0.95f, Mouth = 1.25f, Smile = 1.4f, BrowTilt = 0.4f, Nose = 1.1f, Eyes = 1.1f },
                new() { Hair = Hair.Curls, Top = Top.Tank, Glasses = Glasses.Dark },
                new() { Skin = Brown, Hair = Black, Eyes = Coal, Top = Amber, Legs = White, LegsPrint = Weave.None, Shoes = new(0.03f, 0.20f,
                    0.19f) }),
            "Amara", "Nigeria", new(0x008751FF, 0xFFFFFFFF, 0x008751FF),
            "Sells sunglasses, wears sunglasses, wins in sunglasses."),
        new(new("Character_8", Aoife, new() { Hair = Hair.Bun, Top = Top.Tank, Bottom = Bottom.LongSkirt },
                new() { Skin = Rosy, Hair = Copper, Eyes = Green, Top = new(0.030f, 0.10f, 0.085f), Legs = new(0.030f, 0.10f, 0.085f),
                    LegsPrint = Weave.None,
                    Shoes = new(0.45f, 0.33f, 0.12f) }),
            "Aoife, on stage", "Ireland", new(0x169B62FF, 0xFFFFFFFF, 0xFF883EFF),
            "Two encores, then straight to the motorway."),
        new(new("Character_9", Aoife, new() { Hair = Hair.Long, Top = Top.Coat, Hat = Hat.Beanie, Gloves = true, Shoes = Shoes.Boots },
                new() { Skin = Rosy, Hair = Copper, Eyes = Green, Top = new(0.50f, 0.36f, 0.045f), Under = White, UnderPrint = Weave.Knitted,
                    Hat = Navy,
                    Trim = White, Legs = Denim, Gloves = Navy, Shoes = Leather }),
            "Aoife, in the rain", "Ireland", new(0x169B62FF, 0xFFFFFFFF, 0xFF883EFF),
            "There is no bad weather, only worn tyres."),
        new(new("Character_10", PersonShape.Man with { Height = 1.82f, Shoulders = 1.06f, Chest = 1.06f, Jaw = 1.15f, Chin = 1.02f, Nose = 1.2f, Brows = 1.35f,
            BrowTilt = 0.3f, Smile = 0.8f, Eyes = 0.88f, EyeTilt = 0.16f },
                new() { Hair = Hair.Short, Top = Top.Shirt, Shoes = Shoes.Boots },
                new() { Skin = Fair, Hair = Brunette, Eyes = Blue, Top = Forest, Legs = Sand, LegsPrint = Weave.None, Shoes = Leather }),
            "Luc", "France", new(0x0055A4FF, 0xFFFFFFFF, 0xEF4135FF),
            "Packs for every weather, then drives with the windows down."),
        new(new("Character_11", PersonShape.Man with { Height = 1.79f, Limbs = 1.04f, Smile = 1.6f, Mouth = 1.18f, Eyes = 1.04f, Jaw = 0.92f, Chin = 0.91f, Nose = 0.7f },
                new() { Hair = Hair.Crest, Top = Top.Hooded, Cut = Cut.Hood, Bottom = Bottom.Shorts },
                new() { Skin = Tan, Hair = Blond, Eyes = Green, Top = White, Trim = Red, Legs = Ink, LegsPrint = Weave.None, Shoes = Red }),
            "Bram", "Netherlands", new(0xAE1C28FF, 0xFFFFFFFF, 0x21468BFF, false),
            "If a friend is stuck anywhere, he is already on his way."),
        new(new("Character_12", PersonShape.Woman with { Height = 1.73f, Eyes = 1.18f, Jaw = 0.86f, Mouth = 0.82f, Smile = 0.6f, Brows = 1.0f, BrowTilt = -0.25f, EyeTilt = 0.14f, Chin = 1.03f },
                new() { Hair = Hair.Bob, Top = Top.Shirt, Bottom = Bottom.Shorts },
                new() { Skin = Rosy, Hair = Brunette, Eyes = Blue, Top = new(0.36f, 0.10f, 0.28f), Legs = Denim,
                    Shoes = White }),
            "Jule", "Germany", new(0x101010FF, 0xDD0000FF, 0xFFCE00FF, false),
            "Changes her hair more often than her oil. Both are always fresh."),
        new(new("Character_13", PersonShape.Man with { Height = 1.78f, Chest = 1.02f },
                new() { Hair = Hair.None, Face = FaceCloth.Balaclava, Top = Top.Suit, Cut = Cut.Zip, Hat = Hat.Helmet, Gloves = true, Shoes = Shoes.Boots },
                new() { Skin = Fair, Hair = Brunette, Top = White, Trim = Ink, Legs = White, LegsPrint = Weave.None, Hat = White, Gloves = Ink, Mask = Ink,
                    Shoes = Ink,
                    Lens = new(0.016f, 0.026f, 0.042f), Chest = ChestPrint.Bolt }),
            "The Other One", "Belgium", new(0x101010FF, 0xFDDA24FF, 0xEF3340FF),
            "Nobody has seen his face. Everybody has seen his rear lights."),
        new(new("Character_14", PersonShape.Man with { Height = 1.76f, Belly = 0.4f, Nose = 1.7f, Chin = 1.06f, Eyes = 0.9f, Brows = 1.5f, BrowTilt = -0.3f, Smile = 1.1f,
            Jaw = 1.02f },
                new() { Hair = Hair.Slick, Beard = Beard.Moustache, Top = Top.Vest, Shoes = Shoes.Trainers },
                new() { Skin = Brown, Hair = Grey, Eyes = Coal, Top = new(0.055f, 0.045f, 0.075f), TopPrint = Weave.Tartan, Trim = new(0.10f,
                    0.08f, 0.14f),
                    Under = White, Legs = new(0.055f, 0.045f, 0.075f), LegsPrint = Weave.None, Shoes = Leather }),
            "Ravi", "India", new(0xFF9933FF, 0xFFFFFFFF, 0x138808FF, false),
            "Taught half the town to drive. The other half should have asked."),
        new(new("Character_15", PersonShape.Man with { Height = 1.85f, Limbs = 1.06f, Shoulders = 1.06f, Jaw = 1.14f, Nose = 1.4f, Smile = 0.9f, Eyes = 0.92f, EyeTilt = -0.08f,
            Brows = 1.25f },
                new() { Hair = Hair.Long, Beard = Beard.Full, Top = Top.Shirt, Cut = Cut.Buttons, Hat = Hat.Rider, Pack = true,
                    Shoes = Shoes.Boots },
                new() { Skin = Tan, Hair = Chestnut, Eyes = Hazel, Top = new(0.36f, 0.075f, 0.045f), TopPrint = Weave.Tartan, Trim = Ink,
                    Hat = Leather,
                    Extra = Forest, Legs = Denim, Shoes = Leather }),
            "Emil", "Romania", new(0x002B7FFF, 0xFCD116FF, 0xCE1126FF),
            "Walked here over the mountains, bought a car, and never explained why."),
    ];

    public static Character? Find(string id) => All.FirstOrDefault(character => character.Id == id);
}
