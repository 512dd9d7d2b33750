using Quarv.Engine;

namespace Quarv;

/// <summary>A course on which one has to slide, and what it pays.</summary>
/// <param name="Seconds">In which its finish has to be reached.</param>
/// <param name="Points">That one needs there.</param>
public sealed record DriverDriftMissionInfo(int missionID, float Seconds, int Points, Phrase Offer)
{
    /// <summary>Its giver, with the ring to stop in.</summary>
    public required SceneObject missionStartObject { get; init; }

    /// <summary>The course with all that stands on it; the finish lies below it, too.</summary>
    public required SceneObject missionLevelObject { get; init; }
    public required SceneObject endObject { get; init; }
    public required Course Course { get; init; }

    /// <summary>The drift value from which on a slide counts.</summary>
    public float Slide { get; init; } = DriftScore.Usual;

    public DriverDriftMissionPriceInfo Price => DriverDriftMissionPriceInfo.Of(missionID);
}

/// <param name="timeBonus">Seconds, and what is added for less; whoever takes longer gets the last.</param>
public sealed record DriverDriftMissionPriceInfo(int missionPrice, int missionExp, params (int Below, int Bonus)[] timeBonus)
{
    static readonly DriverDriftMissionPriceInfo[] all =
    [
        new(5500, 850, Bonus(60, 62, 68)), new(6000, 1000, Bonus(70, 75, 78)), new(6500, 1500, Bonus(75, 80, 83)),
        new(3500, 650, Bonus(32, 34, 36)), new(5000, 800, Bonus(36, 39, 41)), new(3500, 650, Bonus(46, 48, 50)),
        new(5000, 800, Bonus(36, 39, 41)), new(3500, 650, Bonus(46, 48, 50)), new(5000, 800, Bonus(36, 39, 41)),
    ];

    public static DriverDriftMissionPriceInfo Of(int missionID) => all[missionID];

    static (int, int)[] Bonus(int great, int good, int fair) => [(great, 1500), (good, 1000), (fair, 500)];

    public int FindTimeBonus(float time)
    {
        foreach (var (below, bonus) in timeBonus)
            if (time < below) return bonus;
        return timeBonus[^1].Bonus;
    }
}
