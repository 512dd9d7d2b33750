namespace Quarv;

public enum CharacterEmotesEnum
{
    waving, victory, salute, shootingGun, jazzDancing, punchingBag,
    houseDancing = 11, lockingHiphop, sillyDancing,
    snakeHiphop = 61, macarena, shoppingCart, bodyHiphop,
}

/// <summary>What dances cost, all in gold.</summary>
public static class CharacterEmotePriceInfo
{
    public const string Key = "Character_Dance_ID";

    /// <summary>From this number on women dance something else than men.</summary>
    const int FirstOwn = 11, Women = 50;

    public static readonly IReadOnlySet<string> femaleCharacters = new HashSet<string>
    {
        "Character_4", "Character_5", "Character_6", "Character_7", "Character_8", "Character_9", "Character_12",
    };

    public static readonly IReadOnlyDictionary<string, QVCharacterCustomizationPrice>
        CharacterEmotePrices = Table(1000, 1500, 1500, 1500, 1500, 1500, 2500, 3000, 2000),
        FemaleCharacterEmotePrices = Table(1000, 1500, 1500, 1500, 1500, 1500, 3000, 3500, 2500, 4000);

    public static IReadOnlyDictionary<string, QVCharacterCustomizationPrice> PricesOf(string character) =>
        femaleCharacters.Contains(character) ? FemaleCharacterEmotePrices : CharacterEmotePrices;

    /// <summary>None when the id names no dance.</summary>
    public static CharacterEmotesEnum? Find(string danceId, bool isFemale)
    {
        if (!int.TryParse(danceId.Replace(Key, ""), out int number)) return null;
        var emote = (CharacterEmotesEnum)(isFemale && number >= FirstOwn ? number + Women : number);
        return Enum.IsDefined(emote) ? emote : null;
    }

    static Dictionary<string, QVCharacterCustomizationPrice> Table(params int[] gold) =>
        gold.Index().ToDictionary(row => Key + (row.Index < 6 ? row.Index : row.Index + FirstOwn - 6),
            row => new QVCharacterCustomizationPrice(true, row.Item));
}
