namespace Quarv;

/// <summary>What a quest of the day pays.</summary>
public sealed record DailyQuestPriceInfo(int dailyQuestPrice, bool dailyQuestIsGold, int dailyQuestReputationPoint = 0);

public static class DQMainInfo
{
    const int Quests = 62, Gold = 30, Cash = 8000;

    public static readonly IReadOnlyDictionary<string, DailyQuestPriceInfo> DailyQuestPriceInfos =
        Enumerable.Range(1, Quests).ToDictionary(number => $"DQ_ID{number}", PriceOf);

    static DailyQuestPriceInfo PriceOf(int number) => number switch
    {
        48 => new(100, true, 25),
        55 => new(Gold, true, 20),
        8 or 15 => new(Gold, true, 15),
        17 or 49 or 58 or 61 => new(Gold, true, 10),
        1 or 7 or 9 or 10 or 11 or 13 or 14 or 18 or 38 or (>= 41 and <= 45) or 47 or 52 => new(Gold, true),
        35 => new(Cash, false, 20),
        39 => new(Cash, false, 15),
        >= 29 and <= 32 => new(Cash, false, 10),
        _ => new(Cash, false),
    };
}
