namespace Quarv;

/// <summary>The chosen character and those that the player has.</summary>
public sealed class CharacterInfo(string currentCharacter, string[] buyedCharacters)
{
    public string currentCharacter = currentCharacter;
    public string[] buyedCharacters = buyedCharacters;
}

/// <summary>What one character has in the wardrobe, and what it wears, by kind.</summary>
public sealed class CharacterCustomizationInfo
{
    public string? characterName;
    public Dictionary<string, List<string>> characterBuyedItems = [];
    public Dictionary<string, string> characterCurrentItems = [];
}
