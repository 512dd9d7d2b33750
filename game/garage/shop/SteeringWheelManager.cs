namespace Quarv;

/// <summary>Sells looks for the steering wheel and its pedals. Each is paid for once; the standard look belongs to everybody.</summary>
public static class SteeringWheelManager
{
    public const string Standard = "0";

    /// <summary>The one that is offered.</summary>
    public static string currentId { get; private set; } = "1";

    /// <summary>Shows a look with its price, and whether that is gold.</summary>
    public static Action<string, bool, int>? dialogBox { get; set; }

    static Database Save => Database.Instance;

    public static Price PriceOf(string id) =>
        GameConfigs.GetSteeringID(id) is >= 0 and var place ? new(GameConfigs.SteeringWheelGoldPrices[place], GameConfigs.SteeringWheelPrices[place]) : default;

    public static bool IsOwned(string id) => id == Standard || Save.CheckControlButtonsSteeringPedal(id);

    /// <summary>A save may name one that there is no longer.</summary>
    public static bool IsSelected(string id) => id == (GameConfigs.GetSteeringID(Save.CurrentSteeringPedalId) < 0 ? Standard : Save.CurrentSteeringPedalId);

    public static void ShowDialogBox(string id)
    {
        var (gold, cash) = PriceOf(currentId = id);
        dialogBox?.Invoke(id, gold > 0, gold + cash);
    }

    /// <summary>Whoever buys one drives with it.</summary>
    public static void BuySteering()
    {
        var (gold, cash) = PriceOf(currentId);
        if (GameConfigs.GetSteeringID(currentId) < 0 || IsOwned(currentId) || !CarPurchasePanelInfo.CanPay(gold, cash)) return;
        if (gold > 0) Save.Gold -= gold;
        if (cash > 0) Save.Cash -= cash;
        Save.AddSteeringPedal(currentId);
        Take(currentId);
    }

    public static void SelectSteering(string id)
    {
        if (IsOwned(id) && !IsSelected(id)) Take(id);
    }

    static void Take(string id)
    {
        Save.CurrentSteeringPedalId = id;
        DQManager.DailyQuestSubEventInvoke(DQSub.ChangeSteeringWheel, 1);
        Save.Save(true);
    }
}
