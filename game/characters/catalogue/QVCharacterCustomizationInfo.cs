namespace Quarv;

/// <summary>The names are the keys of the saved wardrobe.</summary>
public enum QVCharacterCustomizationItemType
{
    Face, Mask, Head, Shirt, Shorts, Backpack, Default, Hair, Body, Shoes, Dance, SkinColor, Gloves, Pants, Eyes, Arms, Hat,
}

public sealed record QVCharacterCustomizationPrice(bool isGold, int price);

/// <summary>The wardrobes of four characters: finish and price of each piece.</summary>
public static class QVCharacterCustomizationInfo
{
    static readonly (string Id, int From, int To, string Material, bool Gold, int Price)[] rows =
    [
        ("Character_Body_ID", 1, 1, "Material_Body_#", false, 1000),
        ("Character_Body_ID", 2, 2, "Material_Body_#", true, 300),
        ("Character_Body_ID", 3, 4, "Material_Body_#", false, 25_000),
        ("Character_Body_ID", 5, 16, "Material_Body_#", true, 350),
        ("Character_Backpack_ID", 1, 2, "Material_Backpack_#", true, 300),
        ("Character_Hair_ID", 1, 1, "Material_Hair_#", true, 500),
        ("Character_Mask_ID", 1, 1, "Material_Mask_#", false, 18_000),
        ("Character_Mask_ID", 2, 3, "Material_Mask_#", false, 25_000),
        ("Character_Mask_ID", 4, 5, "Material_Mask_#", true, 500),
        ("Character_Mask_ID", 6, 7, "Material_Mask_#", true, 350),
        ("Character_Shoes_ID", 1, 1, "Material_Shoes_#", false, 1000),
        ("Character_Shorts_ID", 1, 2, "Material_Shorts_#", true, 300),
        ("Character_Shorts_ID", 3, 4, "Material_Shorts_#", false, 25_000),
        ("Character_Shorts_ID", 5, 7, "Material_Shorts_#", true, 350),
        ("Character12_Hair_ID", 1, 5, "hair_black hair_brown hair_red hair_white hair_yellow", true, 250),
        ("Character12_Eyes_ID", 1, 2, "eyes_amber eyes_black", false, 20_000),
        ("Character12_Eyes_ID", 3, 5, "eyes_blue eyes_green eyes_red", true, 250),
        ("Character12_Eyes_ID", 6, 6, "eyes_yellow", false, 20_000),
        ("Character12_Skin_ID", 1, 3, "skin_dark skin_light skin_pale", true, 250),
        ("Character12_Pants_ID", 1, 4, "clothes_colorset_#", false, 25_000),
        ("Character12_Shorts_ID", 1, 5, "clothes_colorset_#", true, 300),
        ("Character12_Shirts_ID", 1, 5, "clothes_colorset_#", false, 25_000),
        ("Character12_Body_ID", 1, 4, "clothes_colorset_#", false, 25_000),
        ("Character12_Gloves_ID", 1, 1, "", true, 2000),
        ("Character12_Gloves_ID", 2, 2, "", true, 350),
        ("Character13_Body_ID", 1, 1, "Skin#Body", true, 350),
        ("Character13_Body_ID", 2, 4, "Skin#Body", true, 500),
        ("Character13_Helmet_ID", 1, 1, "Skin#Helmet", true, 350),
        ("Character13_Helmet_ID", 2, 3, "Skin#Helmet", true, 250),
        ("Character15_Hat_ID", 1, 4, "Hat_#", true, 500),
        ("Character15_Shirt_ID", 1, 1, "Shirt_#", true, 350),
        ("Character15_Shirt_ID", 2, 3, "Shirt_#", true, 500),
        ("Character15_Backpack_ID", 1, 4, "Backpack_#", true, 500),
        ("Character15_Pants_ID", 1, 3, "Pants_#", true, 500),
        ("Character15_Shoes_ID", 1, 3, "Boots3_Skin#", true, 500),
    ];

    /// <summary>Gloves bring their shape only.</summary>
    public static IReadOnlyDictionary<string, IReadOnlyList<string>> QVCharacterCustomizationMaterialNames { get; } =
        All().ToDictionary(item => item.Id, item => item.Names);

    public static IReadOnlyDictionary<string, QVCharacterCustomizationPrice> QvCharacterCustomizationPrices { get; } =
        All().Select(item => (item.Id, item.Price)).Concat(Dances()).ToDictionary();

    static IEnumerable<(string Id, IReadOnlyList<string> Names, QVCharacterCustomizationPrice Price)> All()
    {
        foreach (var (id, from, to, material, gold, price) in rows)
            for (int i = from; i <= to; i++)
            {
                string name = (material.Contains('#') ? material : material.Split(' ')[i - from]).Replace("#", $"{i}").Replace("colorset_",
                    "colorset ");
                yield return (id + i, name == "" ? [] : [name], new(gold, price));
            }
    }

    /// <summary>These four have the dances that everybody has, at the price that men pay.</summary>
    static IEnumerable<(string, QVCharacterCustomizationPrice)> Dances() =>
        CharacterEmotePriceInfo.CharacterEmotePrices.Where(dance => dance.Key is not ("Character_Dance_ID4" or "Character_Dance_ID5"))
            .Select(dance => (dance.Key, dance.Value));
}
