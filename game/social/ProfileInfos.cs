namespace Quarv;

/// <summary>What the card of one player shows. It is made anew for each filling.</summary>
public sealed class ProfileInfos
{
    const int PlacementRaces = RankSystemUI.PlacementRaces, Components = 3;

    /// <summary>Whether the player looks at himself.</summary>
    public bool self { get; init; }

    public string idnumber { get; init; } = "";
    public string username { get; init; } = "";
    public string icon { get; init; } = "0";
    public int totalXp { get; init; }
    public int carCount { get; init; }
    public int reputationPoint { get; init; }

    /// <summary>Below 0 without a league.</summary>
    public int rankScore { get; init; } = -1;
    public int totalMatch { get; init; }
    public int dragRaceWinCount { get; init; }

    /// <summary>Wins by the mode.</summary>
    public Dictionary<string, int> stats { get; init; } = [];
    public Dictionary<string, int> mostUsedCarDict { get; init; } = [];
    public Dictionary<string, int> badges { get; init; } = [];

    public bool hasClan { get; init; }
    public string clanId { get; init; } = "";
    public string clanName { get; init; } = "";
    public string clanIcon { get; init; } = "";

    /// <summary>Red, green and blue, 0 to 1.</summary>
    public float[] clanColor { get; init; } = [];

    /// <summary>The car that he drives most, of those that the game knows; the last of several.</summary>
    public string MostUsedCar => mostUsedCarDict.Where(car => GameConfigs.GetCarID(car.Key) >= 0)
        .Aggregate((Car: "", Count: int.MinValue), (best, car) => car.Value >= best.Count ? (car.Key, car.Value) : best).Car;

    /// <summary>None before the placement races are driven.</summary>
    public LeaugeInfo? League => rankScore < 0 || totalMatch < PlacementRaces ? null : RankLeaugeInfos.Instance?.GetLeaugeInfo(rankScore);

    public bool HasClanColour => hasClan && clanColor.Length >= Components && clanColor.All(part => part is >= 0 and <= 1);

    public static ProfileInfos Own()
    {
        var (save, mirror) = (Database.Instance, ExternalDatabase.Instance);
        var driven = save.MostUsedCar;
        if (driven.Count == 0) driven[save.CurrentCar] = 0;
        return new()
        {
            self = true, idnumber = save.IdNumber, username = save.Username, icon = save.CurrentIcon, totalXp = save.Xp, carCount = save.Cars.Length,
            reputationPoint = save.ReputationPoint, rankScore = RankSystemUI.Rating ?? -1, totalMatch = RankSystemUI.Rating is null ? Math.Min(RankSystemUI.Placing, PlacementRaces - 1) : PlacementRaces, dragRaceWinCount = save.DragRaceWinCount,
            stats = save.MultiplayerStats, mostUsedCarDict = driven, badges = save.PlayerBadgeData,
            hasClan = mirror.clanId != "", clanId = mirror.clanId, clanName = mirror.clanName, clanIcon = mirror.clanIcon, clanColor = mirror.clanColor,
        };
    }

    public static ProfileInfos Of(string idnumber, WhoIsThisPersonResponse who) => new()
    {
        idnumber = idnumber, username = PlainText.Of(who.username), icon = who.currentIcon, totalXp = who.totalXP, carCount = who.carCount,
        reputationPoint = who.reputationPoint, rankScore = who.rankScore, totalMatch = who.totalMatches, dragRaceWinCount = who.dragRaceWinCount,
        stats = who.multiplayerStats, mostUsedCarDict = who.mostUsedCar, badges = who.badges,
        hasClan = who.hasClan, clanId = who.clanId, clanName = PlainText.Of(who.clanName), clanIcon = who.clanIcon, clanColor = [.. who.clanColor],
    };
}
