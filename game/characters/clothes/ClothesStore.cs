using Quarv.Engine;

namespace Quarv;

/// <summary>
/// A visit to the wardrobe of the character on show. What he tries on is worn at once; what he does not pay for comes off when he leaves.
/// </summary>
public abstract class ClothesStore(CharacterSystem roster)
{
    public const string Dance = "Dance";

    /// <summary>Wearing the one takes off the other.</summary>
    static readonly Dictionary<string, string> excludes = new() { ["Shirt"] = "Body", ["Body"] = "Shirt", ["Shorts"] = "Pants",
        ["Pants"] = "Shorts" };

    Dictionary<string, string> worn = [];
    ClothingItem? dance;

    /// <summary>Something was tried on, taken off or bought.</summary>
    public Signal Changed = new();

    public string currentCharacterName { get; private set; } = "";
    public bool IsOpen { get; private set; }

    /// <summary>Only who has the character can keep clothes for him.</summary>
    public bool isBuyingCharacter { get; private set; }

    public IReadOnlyList<ClothingItem> Items => ClothingItem.Of(currentCharacterName);
    public IEnumerable<ClothingItem> Cart => !isBuyingCharacter ? [] : Tried().Where(item => !IsOwned(item));
    public Price Total => new(Cart.Sum(item => PriceOf(item).Gold), Cart.Sum(item => PriceOf(item).Cash));

    IEnumerable<ClothingItem> Tried() => Items.Where(item => worn.GetValueOrDefault(item.Slot) == item.Id || item == dance);

    static CharacterCustomizationInfo? Record(string character) => Database.Instance.CharacterCustomizationInfos.GetValueOrDefault(character);

    public bool IsWorn(ClothingItem item) => item.Slot == Dance ? dance == item
        : worn.TryGetValue(item.Slot, out string? piece) ? piece == item.Id
        : item.IsDefault && !(excludes.TryGetValue(item.Slot, out string? other) && worn.ContainsKey(other));

    /// <summary>Gifts may lie under another slot than the store has them in.</summary>
    public bool IsOwned(ClothingItem item) => item.IsDefault
        || item.Slot == Dance && Database.Instance.CharacterRedeemPassDances.Contains(item.Id)
        || Record(currentCharacterName)?.characterBuyedItems.Values.Any(owned => owned.Contains(item.Id)) == true;

    public static Price PriceOf(ClothingItem item) => LotteryController.IsItemEarnedFromLottery(item.Id) ? default : item.Price;

    protected void Open(string character)
    {
        if (IsOpen && character != currentCharacterName) Close();
        (currentCharacterName, IsOpen, dance) = (character, true, null);
        isBuyingCharacter = Database.Instance.CharacterInfo.buyedCharacters.Contains(character);
        worn = isBuyingCharacter && Record(character) is { } record ? new(record.characterCurrentItems) : [];
        Changed.Raise();
    }

    /// <summary>Whoever does not have the character sees the piece on him, and no more.</summary>
    public void Try(ClothingItem item)
    {
        if (item.Slot == Dance)
        {
            dance = item;
            roster.emoteManager.PlayCharacterDance(item.Id);
        }
        else
        {
            if (excludes.TryGetValue(item.Slot, out string? other)) worn.Remove(other);
            if (item.IsDefault) worn.Remove(item.Slot);
            else worn[item.Slot] = item.Id;
            Show();
        }
        Changed.Raise();
    }

    public void TakeOff(ClothingItem item)
    {
        if (item == dance) dance = null;
        else if (worn.GetValueOrDefault(item.Slot) == item.Id) worn.Remove(item.Slot);
        Show();
        Changed.Raise();
    }

    void Show() => roster.currentCharacter?.Get<Dresser>()?.Wear(worn);

    /// <summary>Asks for the price of all that is tried on and not his yet.</summary>
    public void Confirm()
    {
        var (price, wanted, wearer) = (Total, Cart.ToList(), currentCharacterName);
        if (wanted.Count == 0 || !CarPurchasePanelInfo.CanPay(price.Gold, price.Cash)) return;
        CarPurchasePanelInfo.PriceInfo(price.Gold, price.Cash, () =>
        {
            // Another save may have brought another character meanwhile.
            if (IsOpen && wearer == currentCharacterName) Buy(wanted, price);
        }, thing: "what you tried on");
    }

    void Buy(List<ClothingItem> wanted, Price price)
    {
        var save = Database.Instance;
        if (!CarPurchasePanelInfo.CanPay(price.Gold, price.Cash)) return;
        save.Gold -= price.Gold;
        save.Cash -= price.Cash;
        Write(record =>
        {
            foreach (var item in wanted)
            {
                if (!record.characterBuyedItems.TryGetValue(item.Slot, out var owned)) record.characterBuyedItems[item.Slot] = owned = [];
                if (!owned.Contains(item.Id)) owned.Add(item.Id);
            }
        });
        Write(record => record.characterCurrentItems = Paid());
        save.Save(true);
        foreach (string quest in wanted.Select(QuestOf).OfType<string>().Distinct()) DQManager.DailyQuestSubEventInvoke(quest, 1);
        Changed.Raise();
    }

    static string? QuestOf(ClothingItem item) => item.Slot switch
    {
        "Body" => DQSub.BuyTop,
        "Hair" => DQSub.BuyHair,
        "CharacterBody" => DQSub.BuyBody,
        "CharacterHat" => DQSub.BuyHat,
        _ => null,
    };

    /// <summary>What he wears and owns; for anything unpaid, what he wore before.</summary>
    Dictionary<string, string> Paid()
    {
        var before = Record(currentCharacterName)?.characterCurrentItems ?? [];
        Dictionary<string, string> paid = [];
        foreach (var (slot, id) in worn)
            if (Items.FirstOrDefault(item => item.Id == id) is not { } item || IsOwned(item)) paid[slot] = id;
            else if (before.TryGetValue(slot, out string? old)) paid[slot] = old;
            else if (excludes.TryGetValue(slot, out string? other) && before.TryGetValue(other, out string? instead)) paid[other] = instead;
        return paid;
    }

    /// <summary>Ends the visit, and writes nothing.</summary>
    internal void Forget() => IsOpen = false;

    protected void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        dance = null;
        if (isBuyingCharacter)
        {
            var paid = Paid();
            var before = Record(currentCharacterName)?.characterCurrentItems ?? [];
            if (paid.Count != before.Count || paid.Except(before).Any())
            {
                Write(record => record.characterCurrentItems = paid);
                Database.Instance.Save(true);
            }
            worn = paid;
        }
        else worn = [];
        Show();
    }

    /// <summary>Into the wardrobe as it is now: gifts that came during the visit stay.</summary>
    void Write(Action<CharacterCustomizationInfo> change)
    {
        var all = Database.Instance.CharacterCustomizationInfos;
        if (!all.TryGetValue(currentCharacterName, out var record)) all[currentCharacterName] = record = new();
        change(record);
        Database.Instance.CharacterCustomizationInfos = all;
    }
}

/// <summary>The wardrobe of <see cref="CharacterManager.customizationCharacterNames"/>.</summary>
public sealed class CharacterCustomizationManager(CharacterSystem roster) : ClothesStore(roster)
{
    readonly CharacterSystem roster = roster;

    public static CharacterCustomizationManager? Instance => CharacterSystem.Instance?.firstStore;

    public void CustomizationPanelOn() => Open(roster.currentCharacterName);
    public void CustomizationPanelOff() => Close();
}

/// <summary>The wardrobes of the characters that are dressed by <see cref="QVCharacterCustomizationItemType"/>.</summary>
public sealed class QVCharacterCustomizationManager(CharacterSystem roster) : ClothesStore(roster)
{
    public static QVCharacterCustomizationManager? Instance => CharacterSystem.Instance?.modularStore;

    public static readonly IReadOnlySet<string> Characters = new HashSet<string> { "Character_11", "Character_12", "Character_13", "Character_15" };

    public void OpenPanel(string chName) => Open(chName);
    public void ClosePanel() => Close();
}

/// <summary>For those who keep their clothes: dances only.</summary>
public sealed class CharacterDanceStoreManager(CharacterSystem roster) : ClothesStore(roster)
{
    readonly CharacterSystem roster = roster;

    public void OpenDanceStorePanel() => Open(roster.currentCharacterName);
    public void CloseDanceStorePanel() => Close();
}
