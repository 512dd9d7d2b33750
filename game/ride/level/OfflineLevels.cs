namespace Quarv;

public enum LevelPlace { Parking, CityNight, CityDay }

/// <summary>The offline levels: a family's letters and a number. They tell where a level is played and which one follows it.</summary>
public static class OfflineLevels
{
    sealed record Family(string Letters, LevelPlace Place, int Last, string? Next = null);

    static readonly Family[] families =
    [
        new("st", LevelPlace.Parking, 30, "ti1"),
        new("ti", LevelPlace.Parking, 20, "ha1"),
        new("ha", LevelPlace.Parking, 20, "co1"),
        new("co", LevelPlace.Parking, 20),
        new("ta", LevelPlace.CityNight, 10),
        new("cnst", LevelPlace.CityNight, 30),
        new("td", LevelPlace.CityDay, 10),
        new("cdst", LevelPlace.CityDay, 25),
    ];

    static (Family? Family, int Number) Read(string id)
    {
        string letters = id.TrimEnd([.. "0123456789"]);
        return (Array.Find(families, family => family.Letters == letters), int.TryParse(id[letters.Length..], out int number) ? number : 0);
    }

    public static LevelPlace PlaceOf(string id) => Read(id).Family?.Place ?? LevelPlace.Parking;

    /// <summary>None after the last level of the last family; what belongs to no family follows itself.</summary>
    public static string? After(string id) => Read(id) switch
    {
        (null, _) => id,
        var (family, number) when number < family.Last => $"{family.Letters}{number + 1}",
        var (family, _) => family.Next,
    };
}
