namespace Quarv;

/// <summary>The pictures that players choose from for themselves: two are free, the others are bought once.</summary>
public static class ProfileIconManager
{
    /// <summary>The one that the player looks at, and what it costs.</summary>
    public static string selectedIcon { get; set; } = "0";
    public static bool isGold => PriceOf(selectedIcon).Gold > 0;
    public static int price => PriceOf(selectedIcon) is var (gold, cash) ? gold + cash : 0;

    public static Price PriceOf(string icon) =>
        GameConfigs.GetIconID(icon) is >= 0 and var place ? new(GameConfigs.ProfilePearlsPrices[place], GameConfigs.ProfilePrices[place]) : default;

    /// <summary>A save may hold a picture that there is no longer.</summary>
    public static void CurrentIconControl()
    {
        if (GameConfigs.GetIconID(Database.Instance.CurrentIcon) < 0) Database.Instance.CurrentIcon = "0";
    }

    public static void BuyButton(string icon)
    {
        var (save, cost) = (Database.Instance, PriceOf(icon));
        if (GameConfigs.GetIconID(icon) < 0 || save.CheckIcon(icon) || !CarPurchasePanelInfo.CanPay(cost.Gold, cost.Cash)) return;
        if (cost.Gold > 0) save.Gold -= cost.Gold;
        if (cost.Cash > 0) save.Cash -= cost.Cash;
        save.AddIcon(icon);
        save.CurrentIcon = icon;
        save.Save(true);
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Buy1Profile, 1, false);
        GameMissionManager.Instance.SaveMission(false);
    }

    public static void SelectButton(string icon)
    {
        var save = Database.Instance;
        if (!save.CheckIcon(icon) || save.CurrentIcon == icon) return;
        save.CurrentIcon = icon;
        save.Save(true);
    }
}
