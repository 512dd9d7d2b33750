namespace Quarv;

/// <summary>What one wins in the lottery.</summary>
public static class LotteryController
{
    public static readonly IReadOnlyList<string> LotteryCarsName = ["newrmcar21"];

    /// <summary>Such a thing is free wherever it is sold.</summary>
    public static bool IsItemEarnedFromLottery(string key) => Database.Instance.HasWon(key);
}
