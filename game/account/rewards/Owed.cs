namespace Quarv;

/// <summary>
/// Gold for what the server keeps: a name, a clan. It may have given that although its answer was lost, so a note stands in the save until one sees
/// whether it is there.
/// </summary>
static class Owed
{
    static Database Save => Database.Instance;

    static string Start(string what) => $"owes|{what}|";

    /// <param name="before">What it looks like as long as nothing was given.</param>
    public static void Note(string what, int price, string before)
    {
        Forget(what);
        if (price == 0) return;
        Save.StoredCustomParams = [.. Save.StoredCustomParams, $"{Start(what)}{price}|{before}"];
        Save.Save(false);
    }

    /// <summary>The server has answered.</summary>
    public static void Forget(string what)
    {
        if (Find(what) is { } note) Save.StoredCustomParams = [.. Save.StoredCustomParams.Where(other => other != note)];
    }

    /// <param name="now">None when it isn't his.</param>
    public static void Settle(string what, string? now)
    {
        if (Find(what) is not { } note) return;
        Forget(what);
        if (note[Start(what).Length..].Split('|', 2) is [var price, var before] && now is not null && now != before) Save.Gold -= Math.Min(Save.Gold, int.Parse(price));
        Save.Save(true);
    }

    static string? Find(string what) => Array.Find(Save.StoredCustomParams, note => note.StartsWith(Start(what), StringComparison.Ordinal));
}
