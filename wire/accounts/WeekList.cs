namespace Quarv;

/// <summary>What the places of a week win, up to which place. The first player has the car of the week.</summary>
public static class WeekList
{
    public static readonly IReadOnlyList<(int Last, string Type, string Value)>
        Players = [(2, "Gold", "1000"), (3, "Gold", "500"), (10, "Gold", "250"), (100, "Money", "25000")],
        Clans = [(1, "Gold", "500"), (2, "Gold", "300"), (3, "Gold", "200"), (10, "Money", "25000")];
}
