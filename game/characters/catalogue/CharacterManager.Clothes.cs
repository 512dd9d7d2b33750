namespace Quarv;

public enum CharacterCustomizationItemType { Face, Mask, Hat, Glasses, Jacket, Shirt, Pant, Balaclava, Shemagh, Dance, Backpack, Default = 100 }

/// <summary>A piece of the wardrobe of <see cref="CharacterManager.customizationCharacterNames"/>, or a dance.</summary>
public sealed record CharacterCustomizationPrice(string characterID, string characterSubID, bool characterItemIsGold, bool isDefault, bool isFree,
    int characterPrice, CharacterCustomizationItemType itemType);

/// <summary>The finishes that a piece wears.</summary>
public sealed record CharacterCustomizationMaterialList(string characterID, string characterSubID, List<string> characterCustomizationMaterials);

public static partial class CharacterManager
{
    const string Dressed = "Character_10";

    public static readonly IReadOnlyList<string> customizationCharacterNames = [Dressed];

    /// <summary>Only one of each pair is worn.</summary>
    public static readonly IReadOnlyDictionary<string, string> characterCustomizationClosedItem = new Dictionary<string, string>
    {
        ["CharacterJacket"] = "CharacterShirt", ["CharacterShirt"] = "CharacterJacket",
    };

    public static readonly IReadOnlyDictionary<string, IReadOnlyDictionary<string, CharacterCustomizationPrice>> characterCustomizationPrice =
        new Dictionary<string, IReadOnlyDictionary<string, CharacterCustomizationPrice>>
        {
            [Dressed] = Prices().ToDictionary(item => item.characterSubID),
        };

    public static readonly IReadOnlyDictionary<string, IReadOnlyDictionary<string, CharacterCustomizationMaterialList>> characterMaterialList =
        new Dictionary<string, IReadOnlyDictionary<string, CharacterCustomizationMaterialList>>
        {
            [Dressed] = Materials().Select(row => new CharacterCustomizationMaterialList(
                characterCustomizationPrice[Dressed][row.Id].characterID, row.Id, [.. row.Names])).ToDictionary(row => row.characterSubID),
        };

    /// <summary>Also names pieces that nobody sells.</summary>
    public static readonly IReadOnlyDictionary<string, IReadOnlyDictionary<string, CharacterCustomizationItemType>> characterItemType =
        new Dictionary<string, IReadOnlyDictionary<string, CharacterCustomizationItemType>> { [Dressed] = Types().ToDictionary() };

    public static CharacterCustomizationPrice? GetCharacterPriceInfo(string characterName, string subID) =>
        characterCustomizationPrice.GetValueOrDefault(characterName)?.GetValueOrDefault(subID);

    public static bool GetCharacterRemovePriceControl(string ID,
        string removeID) => characterCustomizationClosedItem.GetValueOrDefault(ID) == removeID;

    public static CharacterCustomizationItemType GetCharacterCustomizationItemType(string itemName) =>
        characterItemType[Dressed].GetValueOrDefault(itemName, CharacterCustomizationItemType.Default);

    static IEnumerable<CharacterCustomizationPrice> Prices()
    {
        // Slot, kind, first and last number, price, and whether it is gold. The three with a fantastic price come with the character.
        (string Slot, CharacterCustomizationItemType Type, int From, int To, int Price, bool Gold)[] rows =
        [
            ("CharacterHat", CharacterCustomizationItemType.Hat, 1, 7, 18_000, false),
            ("CharacterGlasses", CharacterCustomizationItemType.Glasses, 1, 1, 20_000, false),
            ("CharacterGlasses", CharacterCustomizationItemType.Glasses, 2, 3, 18_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 1, 1, 450_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 2, 2, 16_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 3, 3, 15_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 4, 4, 22_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 5, 5, 20_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 6, 6, 15_000, false),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 7, 16, 350, true),
            ("CharacterBody", CharacterCustomizationItemType.Shirt, 17, 18, 25_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 1, 1, 450_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 2, 2, 20_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 3, 3, 15_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 4, 4, 18_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 5, 5, 20_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 6, 6, 15_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 7, 7, 16_000, false),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 8, 8, 350, true),
            ("CharacterPant", CharacterCustomizationItemType.Pant, 9, 13, 25_000, false),
        ];
        foreach (var (slot, type, from, to, price, gold) in rows)
            for (int i = from; i <= to; i++) yield return Piece(slot, $"Character{type}_{i}", type, price, gold, price == 450_000);
        int[] jackets = [20, 20, 21, 25, 25, 23, 25, 22, 22, 22, 24, 23, 25, 22, 22, 22, 24, 21, 20, 20, 21, 22, 24, 22];
        for (int i = 0; i < jackets.Length; i++)
            yield return Piece("CharacterBody", $"CharacterJacket_{i + 1}", CharacterCustomizationItemType.Jacket, jackets[i] * 1000);
        int[] faces = [200, 25, 20];
        for (int i = 0; i < faces.Length; i++)
            yield return Piece("CharacterFace", $"CharacterFace_{i + 1}", CharacterCustomizationItemType.Face, faces[i] * 1000, false, i == 0);
        for (int i = 1; i <= 24; i++)
        {
            var type = i is 1 or 2 or 23 ? CharacterCustomizationItemType.Balaclava
                : i is >= 10 and <= 15 or 24 ? CharacterCustomizationItemType.Shemagh : CharacterCustomizationItemType.Mask;
            int price = i switch { > 21 => 350, 1 or 2 => 15_000, 9 => 25_000, 10 or 13 => 18_000, _ => 20_000 };
            yield return Piece("CharacterMask", $"CharacterMask_{i}", type, price, i > 21);
        }
        foreach (var (id, price) in CharacterEmotePriceInfo.CharacterEmotePrices)
            yield return Piece("Dance", id, CharacterCustomizationItemType.Dance, price.price, true);
    }

    static CharacterCustomizationPrice Piece(string slot, string id, CharacterCustomizationItemType type, int price, bool gold = false,
        bool isDefault = false) => new(slot, id, gold, isDefault, false, price, type);

    static IEnumerable<(string Id, string[] Names)> Materials()
    {
        (string Kind, string[] Names)[] single =
        [
            ("Hat", ["Panama_black", "Panama_blue", "Panama_camo1", "Panama_camo2", "Panama_green", "Panama_khaki", "Panama_yellow"]),
            ("Glasses", ["Mask_blue", "Mask_black", "Mask_green"]),
            ("Shirt", ["Shirt_green", "Shirt_black", "Shirt_military", "Shirt_blue", "Shirt_FL", "Shirt_khaki", .. Numbered("Shirt_", 12)]),
            ("Pant", ["Pants_khaki", "Pants_camo2", "Pants_black", "Pants_blue", "Pants_camo1", "Pants_green", "Pants_yellow",
                .. Numbered("Pants_", 6)]),
            ("Face", ["Head", "Head_BC_beard", "Head_BC_mustache"]),
            ("Mask", ["Balaclava", "Balaclava_yellow", "Mask_black", "Mask_blue", "Mask_camo1", "Mask_camo2", "Mask_green", "Mask_red", "Mask_scull",
                "Shemagh_black", "Shemagh_green", "Shemagh_grey", "Shemagh_khaki", "Shemagh_red", "Shemagh_yellow", .. Numbered("Mask_", 7),
                "Balaclava_1", "Shemagh_1"]),
        ];
        foreach (var (kind, names) in single)
            for (int i = 0; i < names.Length; i++) yield return ($"Character{kind}_{i + 1}", [names[i]]);
        // Colour of the jacket, of the pouches, and of what is worn with it: a flowered shirt (F) or more pouches.
        string[] jackets = ["black black F", "black black black", "black khaki green", "blue green F", "blue khaki green", "blue black black",
            "camo1 khaki F", "camo1 green khaki", "camo1 green green", "camo2 green F", "camo2 khaki black", "camo2 black khaki", "green black F",
            "green green green", "green khaki black", "khaki green F", "khaki khaki khaki", "khaki black black", "yellow black F",
                "yellow green black",
            "yellow khaki khaki", "black green green", "camo1 black black", "yellow black black"];
        for (int i = 0; i < jackets.Length; i++)
        {
            string[] parts = jackets[i].Split(' ');
            yield return ($"CharacterJacket_{i + 1}", ["Jacket_" + parts[0], "Chest_rig_" + parts[1], parts[2] == "F" ? "Shirt_FL"
                : "Chest_rig_" + parts[2]]);
        }
    }

    static IEnumerable<string> Numbered(string name, int count) => Enumerable.Range(1, count).Select(i => name + i);

    static IEnumerable<KeyValuePair<string, CharacterCustomizationItemType>> Types()
    {
        foreach (var item in characterCustomizationPrice[Dressed].Values)
            if (item.characterSubID != "CharacterMask_24") yield return new(item.characterSubID, item.itemType);
        foreach (int i in (int[])[8, 9, 10, 11]) yield return new($"CharacterHat_{i}", CharacterCustomizationItemType.Hat);
        foreach (int i in (int[])[19, 20, 21]) yield return new($"CharacterShirt_{i}", CharacterCustomizationItemType.Shirt);
    }
}
