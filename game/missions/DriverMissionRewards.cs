namespace Quarv;

/// <summary>What a mission pays; its id decides.</summary>
/// <param name="timeBonus">Seconds, and what is added for less; whoever takes longer gets the last.</param>
public sealed record DriverMissionRewardInfo(int Price, int Exp, (float Below, int Bonus)[]? timeBonus = null, int ReputationPoint = 0,
    int PassPoint = 10, bool IsGold = false);

/// <summary>What lies on the reward panel.</summary>
/// <param name="Doubled">Money for those who watch a video first.</param>
public sealed record MissionReward(int Price, int Bonus, int Exp, int PassPoint, int ReputationPoint, bool IsGold, int Doubled)
{
    /// <summary>For a long taxi ride the video would take money away.</summary>
    public bool GainsByVideo => Doubled > Price + Bonus;

    public Earnings Earnings => new(IsGold ? 0 : Price + Bonus, IsGold ? Price + Bonus : 0, Exp, PassPoint, ReputationPoint);
}

public static class DriverMissionRewards
{
    static readonly (float, int)[] usual = [(60, 1800), (180, 1300), (300, 1000)], far = [(120, 1800), (360, 1300), (480, 1000)],
        near = [(40, 1800), (120, 1300), (200, 1000)];

    /// <summary>By the speed over the line, in km/h.</summary>
    static readonly (float Below, (int Price, int Exp))[] speeds =
        [(165, (2000, 500)), (185, (2500, 600)), (220, (3500, 750)), (280, (4000, 1000)), (315, (4500, 1200))];

    /// <summary>By the class of a passenger's way.</summary>
    static readonly (int Bonus, int Exp)[] distances = [(0, 350), (2500, 500), (5000, 850)];

    public static DriverMissionRewardInfo? Of(int missionId) => missionId switch
    {
        < 0 or > 101 => null,
        <= 4 => new(3000, 700, far),
        55 or 56 => new(2500, 700, near),
        58 => new(2000, 600, near),
        (>= 84 and <= 86) or (>= 89 and <= 91) or >= 94 => new(6000, 3000, ReputationPoint: 15),
        (>= 10 and <= 24) or >= 59 => new(2000, 600),
        _ => new(2000, 600, usual),
    };

    public static int FindTimeBonus(DriverMissionRewardInfo row, float time) => row.timeBonus is { } limits ? FirstAbove(limits, time) : 0;

    public static (int Price, int Exp) FindSpeedBonus(float speed) => FirstAbove(speeds, speed);

    static T FirstAbove<T>((float Below, T Worth)[] classes, float value)
    {
        foreach (var (below, worth) in classes)
            if (value < below) return worth;
        return classes[^1].Worth;
    }

    /// <summary>The least and the most that a mission can bring.</summary>
    public static (int Least, int Most) Range(DriverMissionInfo mission)
    {
        var row = Of(mission.missionId) ?? new(0, 0);
        return mission.driverMissionType switch
        {
            DriverMissionType.Taxi => (row.Price, row.Price + distances[^1].Bonus),
            DriverMissionType.Speed => (FindSpeedBonus(SpeedMissionTriggerController.Least).Price, speeds[^1].Item2.Price),
            _ => row.timeBonus is { } limits ? (row.Price + limits[^1].Item2, row.Price + limits[0].Item2) : (row.Price, row.Price),
        };
    }

    /// <param name="distance">Class of the way, for passengers.</param>
    public static MissionReward For(DriverMissionInfo mission, float time, int distance, float finishSpeed)
    {
        var row = Of(mission.missionId) ?? new(0, 0);
        var (price, bonus, exp) = mission.driverMissionType switch
        {
            DriverMissionType.Taxi when distance >= 0 && distance < distances.Length => (row.Price, distances[distance].Bonus, distances[distance].Exp),
            DriverMissionType.Speed => (FindSpeedBonus(finishSpeed).Price, 0, FindSpeedBonus(finishSpeed).Exp),
            _ => (row.Price, FindTimeBonus(row, time), row.Exp),
        };
        int kept = mission.driverMissionType == DriverMissionType.Taxi ? 0 : bonus;
        return new(price, bonus, exp, row.PassPoint, row.ReputationPoint, row.IsGold, 2 * price + kept);
    }
}
