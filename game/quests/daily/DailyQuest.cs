namespace Quarv;

/// <summary>One of the quests of today. How far the player is stands in his save alone.</summary>
public sealed record DailyQuest(string dailyQuestID, DailyQuestSubInfo dailyQuestSubIDSubInfos)
{
    static Database Save => Database.Instance;

    DailyQuestDBInfo Saved => Save.DailyQuestDBInfos.GetValueOrDefault(dailyQuestID) ?? new();

    public DailyQuestPriceInfo Price => DQMainInfo.DailyQuestPriceInfos[dailyQuestID];
    public int dailyQuestCurrentStep => Saved.dailyQuestCurrentStep;

    /// <summary>Its reward was paid.</summary>
    public bool dailyQuestCompleted => Saved.dailyQuestCompleted;

    public bool IsClaimReward() =>
        Saved is { dailyQuestCompleted: false } quest && quest.dailyQuestCurrentStep >= dailyQuestSubIDSubInfos.dailyQuestMaxStep;

    /// <summary>Pays it once.</summary>
    public void ClaimButton()
    {
        if (!IsClaimReward()) return;
        var quests = Save.DailyQuestDBInfos;
        quests[dailyQuestID].dailyQuestCompleted = true;
        Save.DailyQuestDBInfos = quests;
        var (amount, isGold, reputation) = Price;
        new Earnings(isGold ? 0 : amount, isGold ? amount : 0, Reputation: reputation).Give();
    }
}
