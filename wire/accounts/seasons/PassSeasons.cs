namespace Quarv;

/// <summary>The season pass: which season it is, what it gives and what it asks. Nobody has to begin one: all follows from the date.</summary>
public static class PassSeasons
{
    /// <summary>Gold that opens the gold row for a season.</summary>
    public const int GoldPrice = 10_000;

    public const int Levels = 30;

    const int Weeks = 8, FirstPoints = 20, LastPoints = 1400, FirstPrice = 100, LastPrice = 400;

    /// <summary>Number of the resource type in which the pictures of gifts lie.</summary>
    const int Pictures = 20;

    /// <summary>Days from the first Monday of 1970 back to its first day.</summary>
    const int DaysToMonday = 3;

    /// <summary>They take turns.</summary>
    public static readonly IReadOnlyList<PassSeason> All = [NightShift.Season, OpenCountry.Season, RaceDay.Season];

    /// <summary>Points that each level asks. The first are near, the last take their time.</summary>
    public static readonly IReadOnlyList<int> Points = [.. Steps(FirstPoints, LastPoints, 1.3)];

    /// <summary>Gold for skipping each level.</summary>
    public static readonly IReadOnlyList<int> SkipPrices = [.. Steps(FirstPrice, LastPrice, 1)];

    static readonly Dictionary<(PassGiftType, string), PassSeason> givers = [];

    static PassSeasons()
    {
        foreach (var season in All)
            foreach (var gift in season.All) givers.TryAdd((Shop(gift.Kind), gift.Name), season);
    }

    static IEnumerable<int> Steps(int first, int last, double bend) =>
        Enumerable.Range(0, Levels).Select(i => first + (int)Math.Round((last - first) * Math.Pow(i / (Levels - 1.0), bend) / 10) * 10);

    public static int NumberAt(DateTime time) => ((int)(time - DateTime.UnixEpoch).TotalDays + DaysToMonday) / 7 / Weeks;

    /// <summary>A Monday, at midnight.</summary>
    public static DateTime EndOf(int number) => DateTime.UnixEpoch.AddDays((number + 1) * Weeks * 7 - DaysToMonday);

    /// <summary>How many levels are passed with so many points.</summary>
    public static int LevelAt(int points) => Points.Count(needed => needed <= points);

    public static PassSeason Of(int number) => All[number % All.Count];

    /// <summary>The season that gives such a thing: no shop sells it. Cars stay for sale, too.</summary>
    public static PassSeason? Of(PassGiftType kind, string name) => kind == PassGiftType.car ? null : givers.GetValueOrDefault((Shop(kind), name));

    /// <summary>The next time that a set of gifts has its turn, or this one.</summary>
    public static int Next(PassSeason season, int from) => Enumerable.Range(from, All.Count).First(number => Of(number) == season);

    public static PassThing? Find(PassGiftType kind, string name) =>
        Of(kind, name)?.All.FirstOrDefault(gift => (Shop(gift.Kind), gift.Name) == (Shop(kind), name));

    /// <summary>Clothes are clothes, whether their wearer comes along or not.</summary>
    static PassGiftType Shop(PassGiftType kind) => kind == PassGiftType.characteranditem ? PassGiftType.charactertshirt : kind;

    /// <summary>Tells gifts of all seasons apart, for a claim may arrive when the next one has begun.</summary>
    public static string IdOf(int number, bool isGold, int no) => $"{number}{(isGold ? 'g' : 'n')}{no}";

    /// <summary>A whole season as games get it, for a player who has not begun yet.</summary>
    public static VXPassInfos Describe(int number) => new()
    {
        expireDate = EndOf(number),
        currSeasonName = $"{number}",
        normalGifts = Gifts(Of(number).Normal, number, false),
        goldGifts = Gifts(Of(number).Gold, number, true),
        passLevelPoints = [.. Points],
        passSkipLevelPrices = [.. SkipPrices],
    };

    static List<PassGiftBaseInfo> Gifts(IReadOnlyList<PassThing> row, int number, bool isGold) => [.. row.Select((gift, i) => new PassGiftBaseInfo
    {
        no = i + 1, giftId = IdOf(number, isGold, i + 1), title = gift.Title, giftName = gift.Name, GiftType = gift.Kind,
        goldcashCount = gift.Kind is PassGiftType.gold or PassGiftType.cash ? int.Parse(gift.Name) : 0,
        assetType = Pictures, imageSprite = PictureOf(gift),
    })];

    public static string PictureOf(PassThing gift) => $"{(int)gift.Kind}/{gift.Name}";
}
