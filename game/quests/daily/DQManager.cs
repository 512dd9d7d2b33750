using Quarv.Engine;

namespace Quarv;

/// <summary>The quests of the day: features report what the player does, and whatever asks for it moves on.</summary>
public sealed class DQManager : PersistentSingleton<DQManager>
{
    public const int generateQuestCount = 3;

    /// <summary>What was done, and how much of it.</summary>
    public static Signal<string, int> DaiyQuestSubEvent = new();

    readonly DQDataAsset definitions = Assets.Load<DQDataAsset>(DQDataAsset.Asset) ?? new();

    /// <summary>The server's day when this run first heard of it. Whoever plays past midnight keeps his quests until the next start.</summary>
    int? firstDay;

    static Database Save => Database.Instance;

    /// <summary>There are quests; before that nobody knows what day it is.</summary>
    public bool isInit => firstDay is not null;

    public IReadOnlyList<DailyQuest> DailyQuestInfos => !isInit ? []
        : [.. Save.DailyQuestDBInfos.Keys.Where(definitions.DailyQuestInfo.ContainsKey)
            .Select(id => new DailyQuest(id, definitions.DailyQuestInfo[id]))];

    public static void DailyQuestSubEventInvoke(string eventParamID, int count)
    {
        if (!Database.IsRewriting) DaiyQuestSubEvent.Raise(eventParamID, count);
    }

    protected override void OnCreated() => DaiyQuestSubEvent += Count;

    protected override void OnDestroyed()
    {
        DaiyQuestSubEvent -= Count;
        base.OnDestroyed();
    }

    /// <summary>
    /// Draws new quests unless the save has those of today. Runs whenever the account was loaded: another save may have come with it.
    /// </summary>
    public void DailyQuestControl()
    {
        if (DailyReward.now == default) return;
        int today = DailyReward.TodayNumber;
        firstDay ??= today;
        var quests = Save.DailyQuestDBInfos;
        bool isOfToday = Save.DailyQuestDay == today || Save.DailyQuestDay == firstDay;
        if (!isOfToday || quests.Count == 0 || !quests.Keys.All(definitions.DailyQuestInfo.ContainsKey)) GenerateNewQuest(today);
    }

    void GenerateNewQuest(int today)
    {
        Save.DailyQuestDBInfos = definitions.DailyQuestInfo.Where(quest => quest.Value.IsPossible is not { } may || may()).Shuffle().Take(generateQuestCount)
            .ToDictionary(quest => quest.Key, quest => new DailyQuestDBInfo { dailyQuestSubID = quest.Value.dailyQuestSubID });
        Save.DailyQuestDay = today;
        // Nothing was played yet: an old save must not become a newer one.
        Save.Save(false);
    }

    void Count(string subID, int count)
    {
        if (!isInit || count == 0) return;
        var quests = Save.DailyQuestDBInfos;
        bool changes = false;
        foreach (var (id, quest) in quests)
        {
            if (quest.dailyQuestCompleted || !definitions.DailyQuestInfo.TryGetValue(id, out var asked) || asked.dailyQuestSubID != subID) continue;
            int step = (int)Math.Clamp((long)quest.dailyQuestCurrentStep + count, 0, asked.dailyQuestMaxStep);
            changes |= step != quest.dailyQuestCurrentStep;
            quest.dailyQuestCurrentStep = step;
        }
        if (!changes) return;
        Save.DailyQuestDBInfos = quests;
        LateSave.Write();
    }
}
