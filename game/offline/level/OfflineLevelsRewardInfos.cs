namespace Quarv;

/// <summary>What each level of the career pays.</summary>
public static class OfflineLevelsRewardInfos
{
    static readonly (string Header, int[] Prices)[] series =
    [
        ("pa", [800, 1100, 1300, 1600, 1800, 2300, 2600, 2900, 3100, 3400, 3500, 3500, 3700, 3900, 4100, 4300, 4500, 4700, 4800, 4900, 5000, 5150, 5200, 5250, 5300, 5350, 5400, 5500, 5600, 5700]),
        ("ta", [800, 850, 900, 950, 1000, 1050, 1100, 1150, 1200, 1300, 1350, 1400, 1400, 1500, 1600, 1600, 1700, 1800, 1800, 1900, 2000, 2000, 2100, 2200, 2200, 2300, 2400, 2400, 2500, 2500, 2600, 2650, 2700, 2700, 2800, 2900, 3000, 3000, 3100, 3200, 3300, 3300, 3400, 3500, 3600, 3700, 3750, 3800, 4000, 4500]),
        ("cd", [1000, 1100, 1200, 1300, 1400, 1500, 1600, 1700, 1800, 1900, 2100, 2300, 2400, 2600, 2800, 3000, 3200, 3400, 3600, 3800, 4000, 4300, 4600, 4800, 5000]),
        ("cn", [1000, 1100, 1200, 1300, 1400, 1500, 1600, 1700, 1800, 1900, 2100, 2300, 2400, 2600, 2800, 3000, 3200, 3400, 3600, 3800, 4000, 4300, 4600, 4800, 5000, 5000, 5250, 5550, 5600, 5800]),
        ("rl", [1500, 2000, 2500, 3000, 3500, 4000, 4500, 5000, 6000, 8000]),
    ];

    /// <summary>For each stop of a level without an end.</summary>
    const int Stop = 150;

    /// <summary>Cash by the level's id; other levels pay nothing.</summary>
    public static readonly IReadOnlyDictionary<string, int> OfflrdsineLevelRewards =
        series.SelectMany(row => row.Prices.Select((price, i) => (Id: $"{row.Header}{i + 1}", price))).Concat(ClassicSeries.Endless.Select(id => (Id: id, price: Stop))).ToDictionary(row => row.Id, row => row.price);
}
