namespace Quarv;

/// <summary>What a race through the traffic has brought the player. His experience comes from the game server.</summary>
public sealed class OTDResultManager
{
    public const int MostGold = 40;

    public OTD_PlayerInGameInfo myPlayerInfo { get; }

    /// <summary>As paid: gold only up to what the day still gives. None when nothing is.</summary>
    public OTDReward? myRewardInfo { get; }

    public OTDResultManager(OTD_PlayerInGameInfo mine, bool isPaid)
    {
        myPlayerInfo = mine;
        if (!isPaid || OTDReward.Of(mine.order) is not { } place) return;
        myRewardInfo = place with { gold = WinLimitChecker(place.gold) };
        if (TrafficRuleSystemGameManager.Instance is { } referee)
            _ = ServerRewards.GiveOnlineDrive(new(RuleSystem.HashTheDictionary(referee.passedRules), RuleSystem.HashTheDictionary(referee.failedRules), mine.exp, mine.order));
        new Earnings(Cash: myRewardInfo.cash, Gold: myRewardInfo.gold).Give();
        DQManager.DailyQuestSubEventInvoke(DQSub.EndTrafficRace, 1);
        GameMissionManager.Instance.gameMissionOTDTracker?.OTDTracker(mine.order);
    }

    public static int WinLimitChecker(int amount) => new DailyLimitHandler { mode = PlayMode.OnlineTrafficDriving, goldMaxLimit = MostGold }.Pay(amount);
}
