namespace Quarv;

/// <summary>What one wins in the lottery.</summary>
public static class LotteryController
{
    public static readonly IReadOnlyList<string> LotteryCarsName = ["newrmcar21"];
}
