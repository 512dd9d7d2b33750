namespace Quarv;

/// <summary>What the places of a week win, up to which place. The first player has the car of the week.</summary>
public static class WeekList
{
    /// <summary>With fewer who have points each of them gets the same cash.</summary>
    public const int LeastPlayers = 10, LeastClans = 3, ForFew = 10_000;

    public static readonly IReadOnlyList<(int Last, string Type, string Value)>
        Players = [(2, "Gold", "1000"), (3, "Gold", "500"), (10, "Gold", "250"), (100, "Money", "25000")],
        Clans = [(1, "Gold", "500"), (2, "Gold", "300"), (3, "Gold", "200"), (10, "Money", "25000")];
}
