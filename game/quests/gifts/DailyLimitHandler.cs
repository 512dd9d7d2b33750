using Quarv.Engine;

namespace Quarv;

/// <summary>How much of the gold that a mode pays in a day the player has had. The day begins with the first reward after the last one.</summary>
public sealed class DailyLimitHandler : Component
{
    public required PlayMode mode { get; init; }

    /// <summary>Set by whoever puts it on his screen.</summary>
    public int goldMaxLimit { get; init; } = 40;

    static Database Save => Database.Instance;

    (int Count, DateTime Start) Day
    {
        get => mode switch
        {
            PlayMode.Quiz => (Save.QuizWinLimit, Save.QuizWinLimitTime),
            PlayMode.ParkingRaceMode => (Save.ParkingRaceWinLimit, Save.ParkingRaceWinLimitTime),
            PlayMode.OnlineTrafficDriving => (Save.OtdWinLimit, Save.OtdWinLimitTime),
            PlayMode.OnlineBattleRoyale => (Save.ObrWinLimit, Save.ObrWinLimitTime),
            _ => default,
        };
        set
        {
            if (mode == PlayMode.Quiz) (Save.QuizWinLimit, Save.QuizWinLimitTime) = value;
            if (mode == PlayMode.ParkingRaceMode) (Save.ParkingRaceWinLimit, Save.ParkingRaceWinLimitTime) = value;
            if (mode == PlayMode.OnlineTrafficDriving) (Save.OtdWinLimit, Save.OtdWinLimitTime) = value;
            if (mode == PlayMode.OnlineBattleRoyale) (Save.ObrWinLimit, Save.ObrWinLimitTime) = value;
        }
    }

    public int Current => Math.Min(Day.Count, goldMaxLimit);

    /// <summary>Nothing more comes today. The parking race that follows on a limit just reached is still paid.</summary>
    public bool IsFull => Day.Count >= goldMaxLimit + (mode == PlayMode.ParkingRaceMode ? 1 : 0);

    /// <summary>Until it pays again.</summary>
    public TimeSpan Left => Day.Start + TimeSpan.FromDays(1) - SafeDateTime.Running;

    /// <summary>What the day still gives of an amount.</summary>
    public int Open(int amount)
    {
        Initiliaze();
        return Math.Clamp(goldMaxLimit - Day.Count, 0, amount);
    }

    /// <summary>The same, and it counts from now on.</summary>
    public int Pay(int amount)
    {
        int paid = Open(amount);
        Day = (Day.Count + paid, Day.Start);
        return paid;
    }

    protected override void OnEnabled() => Initiliaze();

    /// <summary>An old day ends before anything of it is shown.</summary>
    public void Initiliaze()
    {
        _ = SafeDateTime.UtcNow;
        var (count, start) = Day;
        var now = SafeDateTime.Running;
        if (start == default || start > now) Day = (count, now);
        else if (now - start >= TimeSpan.FromDays(1)) Day = (0, now);
    }
}
