namespace Quarv;

/// <summary>The sets of gifts that take turns, season after season.</summary>
public static class PassSeasons
{
    public static readonly IReadOnlyList<PassSeason> All = [];

    static readonly Dictionary<(PassGiftType, string), PassSeason> givers = [];

    static PassSeasons()
    {
        foreach (var season in All)
            foreach (var gift in season.Normal.Concat(season.Gold))
                givers.TryAdd((Shop(gift.GiftType), gift.giftName), season);
    }

    /// <summary>The season that gives such a thing: no shop sells it. Cars stay for sale, too.</summary>
    public static PassSeason? Of(PassGiftType kind, string giftName) => kind == PassGiftType.car ? null : givers.GetValueOrDefault((Shop(kind), giftName));

    /// <summary>Clothes are clothes, whether their wearer comes along or not.</summary>
    static PassGiftType Shop(PassGiftType kind) => kind == PassGiftType.characteranditem ? PassGiftType.charactertshirt : kind;
}
