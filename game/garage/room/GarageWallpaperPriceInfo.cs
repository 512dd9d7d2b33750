namespace Quarv;

/// <param name="isPass">The season pass gives it for nothing.</param>
public sealed record WallpaperPriceInfo(string wallName, int wallPrice, bool isGold, bool isPass);

/// <summary>All walls that a garage can have, in their order.</summary>
public static class GarageWallpaperPriceInfo
{
    public const string Default = "beton_c";

    public static readonly IReadOnlyDictionary<string, WallpaperPriceInfo> WallPapersPrices = All().ToDictionary(wall => wall.wallName);

    static IEnumerable<WallpaperPriceInfo> All()
    {
        yield return new(Default, 25000, false, false);
        foreach (string name in (string[])["a", "b", "d", "6", "8"]) yield return new("beton_" + name, 250, true, false);
        yield return new("beton_10", 350, true, false);
        for (int number = 12; number <= 50; number++)
        {
            int price = number is 12 or 13 ? 300 : number is >= 14 and <= 20 or 42 or 43 or 47 ? 350 : 500;
            yield return new($"beton_{number}", price, true,
                number is not (13 or 14 or 15 or 17 or 19 or 42 or 43 or 47 or 30 or 34 or 35 or 38));
        }
    }
}
