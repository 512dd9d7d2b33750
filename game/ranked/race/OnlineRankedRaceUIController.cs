using Quarv.Engine;

namespace Quarv;

public enum RankedPhase { Waiting, Names, Film, Race, Over }

/// <summary>Why a race ended without a winner, or by what.</summary>
public enum RankedEnd { Finish, Time, Left, TooEarly }

/// <summary>Leads through a ranked race: names, film, race, and what it has brought.</summary>
public sealed class OnlineRankedRaceUIController : SingletonBehaviour<OnlineRankedRaceUIController>
{
    public const float NamesTime = 2.5f;

    /// <summary>Seconds after which a race counts although the other one has left.</summary>
    const float Counts = 15;

    public RankedPhase Phase { get; private set; }

    /// <summary>The count begins; the race is over.</summary>
    public Signal Begun = new(), Ended = new();

    public OnlineRankedRacePlayerInGameInfo Own { get; } = OnlineRankedRacePlayerInGameInfo.Own;
    public OnlineRankedRacePlayerInGameInfo? His => Race.Rival.Info;

    /// <summary>He had a rating when it began.</summary>
    public bool IsPlaced => Own.IsPlaced;

    /// <summary>The other one needs some seconds in which he has raced; the game itself doesn't.</summary>
    public bool IsLostByLeaving => Race.Rival is OnlineRankedRaceBotModeController || Race.Raced >= Counts;

    /// <summary>The menu shows what the race does to his rating.</summary>
    public void Remember() => RankSystemUI.Before = IsPlaced ? Own.RankPoint : -1;

    public RankedEnd End { get; private set; }
    public bool HasWon { get; private set; }

    /// <summary>1 or -1 for a race that counts.</summary>
    public int Change { get; private set; }

    /// <summary>Whether the server knows; none while it is asked.</summary>
    public bool? IsReported { get; private set; }

    public bool IsOnWrongWay { get; private set; }

    static OnlineRankedRaceSystem Race => OnlineRankedRaceSystem.Instance!;

    /// <summary>Both are here.</summary>
    public void StartAnimation()
    {
        if (Phase != RankedPhase.Waiting) return;
        Phase = RankedPhase.Names;
        Race.Meet();
        After(NamesTime, () =>
        {
            if (Phase == RankedPhase.Names) Phase = RankedPhase.Film;
        });
    }

    public void EndAnimation()
    {
        if (Phase == RankedPhase.Film) Race.Rival.Ready();
    }

    public void StartRace()
    {
        if (Phase == RankedPhase.Over) return;
        Race.RaceStart();
        Phase = RankedPhase.Race;
        Begun.Raise();
    }

    public void FinishRace(bool hasWon) => Finish(RankedEnd.Finish, hasWon, hasWon ? 1 : -1);
    public void FinishRaceTimeOut() => Finish(RankedEnd.Time, false, 0);

    /// <summary>The other one has left.</summary>
    public void FinishRaceDisconnect() => Finish(Race.Raced < Counts ? RankedEnd.TooEarly : RankedEnd.Left, true, Race.Raced < Counts ? 0 : 1);

    void Finish(RankedEnd end, bool hasWon, int change)
    {
        if (Phase == RankedPhase.Over) return;
        (Phase, End, HasWon, Change) = (RankedPhase.Over, end, hasWon, change);
        Race.Stop();
        WrongWayPanel(false);
        Ended.Raise();
        if (change != 0) Run(RewardControl);
    }

    async Routine RewardControl()
    {
        if (HasWon) DQManager.DailyQuestSubEventInvoke(DQSub.WinRanked, 1);
        var report = Race.Rival.Report(HasWon);
        double since = Clock.RealTime;
        await Wait.Until(() => report.IsCompleted || Clock.RealTime - since > RankedReport.Patience);
        bool isReported = report is { IsCompletedSuccessfully: true, Result: true };
        if (isReported && RankedReport.IsEnough) Change = 0;
        IsReported = isReported;
    }

    public void WrongWayPanel(bool state) => IsOnWrongWay = state;
}
