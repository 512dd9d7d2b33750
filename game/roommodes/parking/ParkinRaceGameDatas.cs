using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum ParkingPhase { Waiting, Film, Countdown, Race, Stopped, Over }

/// <summary>
/// Two park as often as they can within ninety seconds. Film, start and end are moments of the room's clock, so that they are the same for both;
/// each game counts its own car's bays and bumps, and reckons the result from both.
/// </summary>
public sealed class ParkinRaceGameDatas : Component
{
    /// <summary>The room's property that holds when the film begins.</summary>
    public const string Moment = "parkingStart";

    /// <summary>Seconds of each part; the last bay of the other one is known by the end of the last.</summary>
    public const float FilmTime = 7, CountedTime = 3, RaceTime = 90, LastNews = 1;

    /// <summary>Bumps with which one has lost.</summary>
    public const int MostFaults = 5;

    const float Lead = 0.3f, Patience = 60;

    double opened;
    double? moment;
    bool asked;

    public static ParkinRaceGameDatas? activescript { get => field.Live(); private set; }

    public ParkingRacePlayerDatas owner { get; private set; } = null!;

    /// <summary>None before he is here.</summary>
    public ParkingRacePlayerDatas? other { get; private set; }

    public ParkingPhase Phase { get; private set; }

    /// <summary>What is left of the race.</summary>
    public TimeSpan kalanSure { get; private set; } = TimeSpan.FromSeconds(RaceTime);

    /// <summary>Seconds until "GO".</summary>
    public double UntilStart => moment is { } at ? at + FilmTime + CountedTime - Room.Clock : double.MaxValue;

    /// <summary>The film begins, and ends; the cars may go; the race is over for this player.</summary>
    public Signal FilmBegan = new(), FilmEnded = new(), Went = new(), Ended = new();

    /// <summary>Somebody has bumped into something, or parked: whether it was the player.</summary>
    public Signal<bool> Bumped = new(), Parked = new();

    /// <summary>What it has brought, once it is over. None when nobody has come.</summary>
    public ParkRaceResultScreen? Result { get; private set; }

    /// <summary>They have raced, so that a win pays.</summary>
    public bool HasBegun { get; private set; }

    static RoomClient Room => RoomSession.Instance.Client;

    static RoomPlayer? Rival => Room.Players.Find(player => player != Room.Me);

    protected override void OnCreated()
    {
        activescript = this;
        opened = Room.Clock;
        var save = Database.Instance;
        owner = new(save.Username, save.CurrentIcon, save.PlayerBadgeData);
        Room.On(ParkingEvents.Fault, SyncLifes);
        Room.On(ParkingEvents.Lost, FinishGame);
        Room.PlayerLeft += gone =>
        {
            // One reads who it was, also if his car was still to come.
            other ??= new(gone.Name, "0", []);
            Finish(2);
        };
    }

    /// <summary>The other one's scene stands, and says who he is.</summary>
    public void SyncPlayerDatas(string iconId, RoomPlayer player)
    {
        var badges = player.Get<string>("PlayerBadgeInfo") is { Length: > 0 } told ? Utils.FromOthers<PlayerBadgeSaveData>(told) : null;
        other ??= new(player.Name, "0", badges ?? []);
        other.playerIcon = ParkMeetingPData.IconOf(iconId);
    }

    public void OtherInGameSyncer()
    {
        other?.Ingame = true;
        Log.Info("Other.InGame True");
    }

    protected override void OnFrame()
    {
        if (Phase == ParkingPhase.Over || !Rooms.Inside) return;
        if (moment is not { } at)
        {
            Await();
            return;
        }
        double time = Room.Clock - at;
        if (Phase == ParkingPhase.Waiting && time >= 0) StartAnimation();
        if (Phase == ParkingPhase.Film && time >= FilmTime) StopAnim();
        if (Phase == ParkingPhase.Countdown && time >= FilmTime + CountedTime) timeSet();
        if (Phase is not (ParkingPhase.Race or ParkingPhase.Stopped)) return;
        double left = FilmTime + CountedTime + RaceTime - time;
        kalanSure = TimeSpan.FromSeconds(Math.Max(left, 0));
        if (Phase == ParkingPhase.Race && left <= 0) Phase = ParkingPhase.Stopped;
        if (left <= -LastNews) timeFinished();
    }

    /// <summary>When both stand, the master says when it begins.</summary>
    void Await()
    {
        // That of the last round is older than this scene.
        if (Room.Properties.GetValueOrDefault(Moment) is double told && told > opened && told < Room.Clock + Lead * 10) moment = told;
        else if (Rooms.IsMaster && !asked && owner.Ingame && other is { Ingame: true })
        {
            asked = true;
            Room.SetRoom(new() { [Moment] = Room.Clock + Lead });
            Room.Flush();
        }
        else if (Room.Clock - opened > (Rival is null ? MatchmakingSystem.Arrives : Patience)) Finish(Rival is null ? null : 2);
    }

    public void StartAnimation()
    {
        Phase = ParkingPhase.Film;
        FilmBegan.Raise();
    }

    public void StopAnim()
    {
        Phase = ParkingPhase.Countdown;
        FilmEnded.Raise();
    }

    /// <summary>"GO": clock, cars and first bays.</summary>
    public void timeSet()
    {
        (Phase, HasBegun) = (ParkingPhase.Race, true);
        Went.Raise();
    }

    /// <summary>More bays, then fewer bumps.</summary>
    public void timeFinished()
    {
        var (mine, his) = (owner, other!);
        int ahead = mine.playerScore != his.playerScore ? mine.playerScore.CompareTo(his.playerScore) : his.faultCount.CompareTo(mine.faultCount);
        Finish(1 + Math.Sign(ahead));
    }

    /// <param name="outcome">2 won, 1 even, 0 lost. None against nobody.</param>
    void Finish(int? outcome)
    {
        if (Phase == ParkingPhase.Over) return;
        if (outcome is { } known)
        {
            ParkRaceResultScreen.isWin = known;
            Result = new(owner.faultCount, HasBegun);
        }
        Phase = ParkingPhase.Over;
        Ended.Raise();
    }

    /// <summary>A bump of the own car that counts.</summary>
    public void UpdateLifes()
    {
        if (Phase != ParkingPhase.Race || owner.faultCount >= MostFaults) return;
        owner.faultCount++;
        Bumped.Raise(true);
        Room.Raise(ParkingEvents.Fault, owner.faultCount);
        if (owner.faultCount < MostFaults) return;
        Room.Raise(ParkingEvents.Lost, owner.faultCount, kalanSure.Minutes, kalanSure.Seconds, kalanSure.Milliseconds);
        Finish(0);
    }

    void SyncLifes(RoomPlayer sender, object?[] content)
    {
        if (other is not { } his || sender != Rival || content is not [int faults and >= 0 and <= MostFaults]) return;
        his.faultCount = faults;
        Bumped.Raise(false);
    }

    /// <summary>He has bumped into too much. The clock stands where it stood for him.</summary>
    void FinishGame(RoomPlayer sender, object?[] content)
    {
        if (Phase is not (ParkingPhase.Race or ParkingPhase.Stopped) || sender != Rival || content is not [MostFaults, int minutes and (0 or 1), int seconds and >= 0 and < 60, int thousandths and >= 0 and < 1000]) return;
        kalanSure = new(0, 0, minutes, seconds, thousandths);
        Finish(2);
    }

    public void ChangeMyScore(int score)
    {
        owner.playerScore = score;
        Log.Info($"Changing owner score: {score}");
        Parked.Raise(true);
    }

    public void ChangeOtherScore(int score)
    {
        if (other is not { } his || his.playerScore == score) return;
        his.playerScore = score;
        Parked.Raise(false);
    }

    /// <summary>Minutes, seconds and thousandths as the clock shows them. The last moment is none.</summary>
    public static (string Min, string Sec, string MlSec) TimerWiterUI(TimeSpan left) => left.TotalMilliseconds <= 200 ? ("00", "00", "00")
        : ($"{left.Minutes:00}", $"{left.Seconds:00}", $"{left.Milliseconds}");
}
