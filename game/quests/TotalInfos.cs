namespace Quarv;

/// <summary>Lifetime earnings. A save from before they were counted begins with what it holds.</summary>
public static class TotalInfos
{
    public static void OnCashChange(int cash)
    {
        if (Database.IsRewriting) return;
        var save = Database.Instance;
        if (save.TotalEarnedCash == 0) save.TotalEarnedCash = save.Cash;
        save.TotalEarnedCash += cash;
        if (save.TotalEarnedCash >= 1_000_000) GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Reach1mCash, 1, false);
        DQManager.DailyQuestSubEventInvoke(DQSub.MoveCash, cash);
    }

    public static void OnGoldChange(int gold)
    {
        if (Database.IsRewriting) return;
        var save = Database.Instance;
        if (save.TotalEarnedGold == 0) save.TotalEarnedGold = save.Gold;
        save.TotalEarnedGold += gold;
        if (save.TotalEarnedGold >= 1000) GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Reach1kGold, 1, false);
    }
}
