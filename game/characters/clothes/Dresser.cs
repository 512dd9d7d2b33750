using Quarv.Engine;

namespace Quarv;

/// <summary>Dresses a figure in what its record says: slot of the wardrobe to piece. What is not there is as the character came.</summary>
public abstract class Dresser : Component
{
    readonly Dictionary<string, string> worn = [];

    public required string characterName { get; init; }

    /// <summary>Sits in a car, where a hat would meet the roof.</summary>
    public bool isDriver { get; init; }

    /// <summary>Changes how the figure looks.</summary>
    public required Action<IReadOnlyCollection<string>> Wears { get; init; }

    public Dictionary<string, CharacterCustomizationInfo> characterInfo { get; private set; } = [];
    public IReadOnlyDictionary<string, string> Worn => worn;

    public void Wear(IReadOnlyDictionary<string, string> pieces)
    {
        worn.Clear();
        foreach (var (slot, piece) in pieces)
            if (slot != ClothesStore.Dance && !(isDriver && slot is "CharacterHat" or "Hat")) worn[slot] = piece;
        Wears([.. worn.Values]);
    }

    /// <summary>As the character came.</summary>
    public void DefaultShowCharacter() => Wear(new Dictionary<string, string>());

    /// <summary>What the player has chosen for this character.</summary>
    public void WearOwn() => Load(null);

    /// <param name="records">Those of another player; without them the player's own.</param>
    protected void Load(Dictionary<string, CharacterCustomizationInfo>? records)
    {
        characterInfo = records ?? Database.Instance.CharacterCustomizationInfos;
        if (characterInfo.GetValueOrDefault(characterName) is { } record) Wear(record.characterCurrentItems);
    }
}

/// <summary>Dresses the character whose wardrobe knows hats, jackets and masks.</summary>
public sealed class CharacterCustomization : Dresser
{
    public void LoadCharacter(Dictionary<string, CharacterCustomizationInfo>? records) => Load(records);
}

/// <summary>Dresses the characters whose wardrobes are told by <see cref="QVCharacterCustomizationItemType"/>.</summary>
public sealed class QVCharacterCustomization : Dresser
{
    public void LoadCustomization() => Load(null);
    public void LoadCustomizationOnline(Dictionary<string, CharacterCustomizationInfo>? records) => Load(records);
}
