namespace Quarv;

/// <summary>Which dances the person in the street has, and what the others cost.</summary>
public static class CharacterEmoteGameplayUIManager
{
    /// <summary>Only the season pass pays these out.</summary>
    public static readonly IReadOnlySet<string> passDances =
        new HashSet<string> { CharacterEmotePriceInfo.Key + 3, CharacterEmotePriceInfo.Key + 4 };

    /// <summary>It is not for sale.</summary>
    public static bool IsOfPass(string dance) => passDances.Contains(dance)
        || PassSeasons.Of(PassGiftType.characteremote, $"{currentCharacter}/{dance}") is not null;

    static Database Save => Database.Instance;

    public static string currentCharacter => DriverMovementSystem.instance?.characterInfo.currentCharacter ?? Save.CharacterInfo.currentCharacter;

    public static IEnumerable<ClothingItem> Dances => ClothingItem.Of(currentCharacter).Where(item => item.Slot == ClothesStore.Dance);

    public static bool IsOwned(string dance) => Save.CharacterRedeemPassDances.Contains(dance)
        || Save.CharacterCustomizationInfos.GetValueOrDefault(currentCharacter)?.characterBuyedItems.GetValueOrDefault(ClothesStore.Dance)?.Contains(dance) == true;

    /// <summary>Asks first. What has no price is not for sale.</summary>
    public static void BuyEmote(ClothingItem dance)
    {
        var price = ClothesStore.PriceOf(dance);
        if (IsOwned(dance.Id) || IsOfPass(dance.Id) || dance.Price == default) return;
        if (!CarPurchasePanelInfo.CanPay(price.Gold, price.Cash)) return;
        string dancer = currentCharacter;
        CarPurchasePanelInfo.PriceInfo(price.Gold, price.Cash, () =>
        {
            if (!IsOwned(dance.Id) && CarPurchasePanelInfo.CanPay(price.Gold, price.Cash)) Keep(dancer, dance.Id, price);
        }, thing: "this dance");
    }

    /// <summary>In the record as it is by now.</summary>
    static void Keep(string dancer, string dance, Price price)
    {
        Save.Gold -= price.Gold;
        Save.Cash -= price.Cash;
        var all = Save.CharacterCustomizationInfos;
        if (!all.TryGetValue(dancer, out var record)) all[dancer] = record = new();
        if (!record.characterBuyedItems.TryGetValue(ClothesStore.Dance, out var owned)) record.characterBuyedItems[ClothesStore.Dance] = owned = [];
        owned.Add(dance);
        Save.CharacterCustomizationInfos = all;
        Save.Save(true);
    }
}
