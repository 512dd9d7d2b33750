namespace Quarv;

/// <summary>What a character costs, and where the menu shows it.</summary>
public sealed record CharacterPriceInfo(string characterName, bool characterPriceIsGold, float characterPrice, int characterUIIndex);

/// <summary>Which characters there are, and in which order one leafs through them.</summary>
public static partial class CharacterManager
{
    /// <summary>Costumes stand where the one who wears them does.</summary>
    public static IReadOnlyDictionary<int, CharacterPriceInfo> CharacterPrice { get; } =
        new (bool Gold, int Price, int Place)[]
        {
            (false, 10_000_000, 0), (true, 1850, 1), (false, 185_000, 2), (false, 185_000, 3), (true, 2500, 4), (false, 185_000, 4), (true, 3000, 5),
            (false, 350_000, 6), (true, 3000, 5), (true, 3000, 5), (true, 1700, 7), (true, 1700, 8), (true, 1700, 9), (true, 1800, 10),
            (true, 1800, 11), (true, 1800, 12),
        }.Select((row, i) => new CharacterPriceInfo($"Character_{i}", row.Gold, row.Price, row.Place)).Index().ToDictionary();

    /// <summary>Those whom one leafs through; the others are costumes.</summary>
    public static IReadOnlyDictionary<string, int> characterUIIndex_ { get; } =
        new[] { 0, 1, 2, 3, 5, 6, 7, 10, 11, 12, 13, 14, 15 }.Index().ToDictionary(who => $"Character_{who.Item}", who => who.Index);

    public static CharacterPriceInfo? GetCharacterPriceInfoByName(string cName) =>
        CharacterPrice.Values.FirstOrDefault(row => row.characterName == cName);

    /// <summary>-1 for nobody.</summary>
    public static int GetCharacterIndexByName(string cName) => GetCharacterPriceInfoByName(cName)?.characterUIIndex ?? -1;

    /// <summary>Empty for nobody.</summary>
    public static string GetCharacterNameByIndex(int index) => characterUIIndex_.FirstOrDefault(row => row.Value == index).Key ?? "";

    /// <summary>Whoever is gained is also chosen.</summary>
    public static CharacterInfo? AddNewCharacterInfo(CharacterInfo? i, string cName)
    {
        if (i is null) return null;
        if (!i.buyedCharacters.Contains(cName)) i.buyedCharacters = [.. i.buyedCharacters, cName];
        i.currentCharacter = cName;
        return i;
    }
}
