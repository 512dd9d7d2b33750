namespace Quarv.Content;

/// <summary>What somebody drives about for in the levels of errands: he fetches something at one stop, and brings it to the next.</summary>
static class ErrandWords
{
    static readonly (string Fetch, string Bring)[] errands =
    [
        ("Fetch the birthday cake", "Bring the cake to the party"),
        ("Fetch a parcel", "Bring the parcel to its owner"),
        ("Pick up the flowers", "Bring the flowers to a friend"),
        ("Buy bread and milk", "Bring the shopping to a neighbour"),
        ("Fetch the mended guitar", "Bring the guitar to the band"),
        ("Fetch the lost keys", "Bring the keys back to their owner"),
    ];

    /// <param name="stop">Counted from 0; whoever has brought everything drives home to the last one.</param>
    public static string At(int level, int stop, int stops)
    {
        if (stop % 2 == 0 && stop + 1 == stops) return "All done: now park at home";
        var (fetch, bring) = errands[(level + stop / 2) % errands.Length];
        return stop % 2 == 0 ? fetch : bring;
    }
}
