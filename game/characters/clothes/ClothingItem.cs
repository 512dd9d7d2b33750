namespace Quarv;

/// <summary>Something for one character to wear or to dance.</summary>
/// <param name="IsDefault">Came with the character.</param>
public sealed record ClothingItem(string Id, string Slot, Price Price, bool IsDefault = false)
{
    static readonly Dictionary<string, IReadOnlyList<ClothingItem>> known = [];

    /// <summary>The whole wardrobe of a character, dances last; most have dances only.</summary>
    public static IReadOnlyList<ClothingItem> Of(string character)
    {
        if (!known.TryGetValue(character, out var items)) known[character] = items = [.. Clothes(character), .. Dances(character)];
        return items;
    }

    static IEnumerable<ClothingItem> Clothes(string character)
    {
        if (CharacterManager.characterCustomizationPrice.GetValueOrDefault(character) is { } first)
            return first.Values.Where(item => item.itemType != CharacterCustomizationItemType.Dance).Select(item => new ClothingItem(
                item.characterSubID, item.characterID, Of(item.characterPrice, item.characterItemIsGold), item.isDefault));
        string prefix = character switch { "Character_11" => "Character_", "Character_12" => "Character12_", "Character_13" => "Character13_",
            "Character_15" => "Character15_", _ => "none" };
        return QVCharacterCustomizationInfo.QVCharacterCustomizationMaterialNames.Keys.Where(id => id.StartsWith(prefix, StringComparison.Ordinal))
            .Select(id =>
            {
                string slot = $"{SlotOf(id[prefix.Length..id.IndexOf("_ID", StringComparison.Ordinal)])}";
                var price = QVCharacterCustomizationInfo.QvCharacterCustomizationPrices[id];
                return new ClothingItem(id, slot, Of(price.price, price.isGold));
            });
    }

    /// <summary>Labels in ids are not always names of slots.</summary>
    static QVCharacterCustomizationItemType SlotOf(string label) => label switch
    {
        "Skin" => QVCharacterCustomizationItemType.SkinColor,
        "Helmet" => QVCharacterCustomizationItemType.Head,
        "Shirts" => QVCharacterCustomizationItemType.Shirt,
        _ => Enum.Parse<QVCharacterCustomizationItemType>(label),
    };

    static IEnumerable<ClothingItem> Dances(string character) => CharacterEmotePriceInfo.PricesOf(character)
        .Select(dance => new ClothingItem(dance.Key, ClothesStore.Dance, Of(dance.Value.price, dance.Value.isGold)));

    static Price Of(int price, bool isGold) => isGold ? new(price, 0) : new(0, price);
}
