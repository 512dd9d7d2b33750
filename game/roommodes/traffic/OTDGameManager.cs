using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum OTDPhase { Waiting, Countdown, Race, Over }

/// <summary>
/// Runs a race of several players through the traffic, who are judged by the rules of the road. Start and end are moments of the room's clock;
/// each game knows its own driver, and all reckon the places from everybody's points.
/// </summary>
public sealed class OTDGameManager : SingletonBehaviour<OTDGameManager>
{
    /// <summary>Seconds of the countdown and of the race; after it the last points of all are heard.</summary>
    public const float CountedTime = 3, RaceTime = 120, LastNews = 1;

    /// <summary>Whom all others leave within them has won nothing.</summary>
    const float LeastTime = 15;

    /// <summary>Metres that one has to have driven.</summary>
    const float LeastWay = 15;

    /// <summary>Seconds at the finish before the view goes over to others.</summary>
    const float SeesHimself = 1.5f;

    const int MostPoints = 999;

    /// <summary>The referee tells one kept rule a second, and at the finish all that still wait.</summary>
    const float StillWait = 5;

    /// <summary>Metres from the finish within which a car is seen whose driver says that he is there: far ones are shown late.</summary>
    const float Near = 100;

    static readonly int mostPerSecond = TrafficRuleData.All.Max(rule => rule.PassedScoreEarn);

    /// <summary>Between two looks at where the others are.</summary>
    const float Looks = 0.25f;

    double start, ends = double.MaxValue;
    Vector3 from, finish;

    /// <summary>The player has so many points now.</summary>
    public Signal<int> ExpChanged = new();

    /// <summary>The streets live; "GO"; the player has arrived and watches; it is over for him.</summary>
    public Signal Began = new(), Went = new(), Arrived = new(), Ended = new();

    public OTDPhase Phase { get; private set; }
    public OTDPlayerManager? Table { get; private set; }
    public OTDResultManager? Result { get; private set; }

    /// <summary>Of the map, as soon as the race begins.</summary>
    public SeenJunctions? Junctions { get; set; }

    /// <summary>He sees the others arrive.</summary>
    public bool IsWatching { get; private set; }

    static RoomClient Room => RoomSession.Instance.Client;
    static VHC_CarControllerV3? Car => ThisPlayer.Car;
    static TrafficRuleSystemGameManager? Referee => TrafficRuleSystemGameManager.Instance;

    public OTD_PlayerInGameInfo? Me => Room.Me is { } me ? Table?.Find(me.Actor) : null;

    public double UntilStart => Phase == OTDPhase.Waiting ? double.MaxValue : start - Room.Clock;

    /// <summary>Seconds that are left.</summary>
    public float timer => Phase == OTDPhase.Waiting ? RaceTime : (float)Math.Clamp(start + RaceTime - Room.Clock, 0, RaceTime);

    protected override void OnCreated()
    {
        base.OnCreated();
        Room.On(TrafficEvents.Points, (sender, content) =>
        {
            if (content is [int points, int] && MayHave(sender, points)) Change(() => Table!.CalculatorForExp(Math.Clamp(points, 0, MostPoints), sender.Actor));
        });
        Room.On(TrafficEvents.Finished, (sender, _) =>
        {
            if (sender == Room.Me || Players.CarOf(sender.Actor) is { } car && Vector3.Distance(car.Position, finish) < Near) Change(() => Table!.Arrive(sender.Actor));
        });
        Room.PlayerLeft += gone => Change(() => Table!.Leave(gone.Actor));
    }

    /// <summary>Without a car one can only lose them.</summary>
    bool MayHave(RoomPlayer player, int points) => points <= 0 || player == Room.Me
        || Players.CarOf(player.Actor) is not null && points <= (Junctions?.MostOf(player.Actor) ?? int.MaxValue) && points <= TrafficRuleData.FirstScore + mostPerSecond * (Math.Max(0, Room.Clock - start) + StillWait);

    void Change(Action what)
    {
        if (Table is null || Phase == OTDPhase.Over) return;
        what();
        if (IsWatching) After(SeesHimself, LookOn);
        FinishGameControl();
    }

    /// <summary>Whom he watches may have arrived, or be out: he has seen it.</summary>
    void LookOn()
    {
        var watched = VHC_SceneManager.Instance?.activePlayerCamera?.playerCar?.Object;
        if (!Table!.All.Any(player => Drives(player) && Players.CarOf(player.playerID) == watched)) SpecMode();
    }

    static bool Drives(OTD_PlayerInGameInfo player) => player is { isInGame: true, isFinishedGame: false };

    /// <summary>All stand on their places.</summary>
    public void MatchIsStarting(IEnumerable<RoomPlayer> racing, double moment, TrafficDrive level)
    {
        if (Phase != OTDPhase.Waiting || Car is not { } car) return;
        (Phase, start, from, finish, Table) = (OTDPhase.Countdown, moment + CountedTime, car.Object.Position, level.Finish.Pose.Position, new(racing));
        Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(car.Object);
        Began.Raise();
        DQManager.DailyQuestSubEventInvoke(DQSub.RaceThroughTraffic, 1);
    }

    /// <summary>Told by the referee.</summary>
    public void ExpEvent(int amount)
    {
        ExpChanged.Raise(amount);
        if (Phase is OTDPhase.Countdown or OTDPhase.Race && Room.Me is { } me) Room.Raise(TrafficEvents.Points, Math.Max(amount, 0), me.Actor);
    }

    protected override void OnFrame()
    {
        if (Phase == OTDPhase.Countdown && UntilStart <= 0) Go();
        if (Phase != OTDPhase.Race) return;
        // Whom he watched has left.
        if (IsWatching && VHC_SceneManager.Instance?.activePlayerCamera is { playerCar: null }) SpecMode();
        double now = Room.Clock;
        if (ends == double.MaxValue && now >= start + RaceTime)
        {
            if (!IsWatching) Stop();
            if (Me is { playerStatus: OTDPlayerStatus.Player_Playing } late) late.playerStatus = OTDPlayerStatus.Player_TimeUp;
            ends = start + RaceTime + LastNews;
        }
        if (now >= ends) End(isPaid: Me is { isInGame: true } && HasDriven);
    }

    void Go()
    {
        Phase = OTDPhase.Race;
        Junctions ??= SeenJunctions.Here;
        After(0, LookAround, Looks);
        Car?.LetGo();
        if (Car is { } car) Referee?.OnlineTrafficRuleInitVehicle(car);
        Referee?.ActiveSeatBeltRule();
        Went.Raise();
    }

    void LookAround()
    {
        foreach (var player in Table!.All)
            if (Players.CarOf(player.playerID) is { } car) Junctions!.Look(player.playerID, car.Position);
    }

    /// <summary>Whoever never left his start gets a place, but no pay.</summary>
    public bool HasDriven => IsWatching || Car is { } car && Vector3.Distance(car.Object.Position, from) > LeastWay;

    /// <summary>The own car is at the finish. What the referee still has to tell counts.</summary>
    public void GameIsFinishedEvent()
    {
        if (Phase != OTDPhase.Race || IsWatching || Me is not { isInGame: true }) return;
        Stop();
        IsWatching = true;
        Room.Raise(TrafficEvents.Finished, Room.Me!.Actor);
        Arrived.Raise();
        After(SeesHimself, SpecMode);
    }

    /// <summary>Follows the next one who still drives.</summary>
    public void SpecMode()
    {
        if (Table is not { } table || VHC_SceneManager.Instance?.activePlayerCamera is not { } camera) return;
        var cars = table.All.Where(player => Drives(player) && player != Me)
            .Select(player => Players.CarOf(player.playerID)).OfType<SceneObject>().ToList();
        if (cars.Count > 0) camera.SetTarget(cars[(cars.IndexOf(camera.playerCar?.Object!) + 1) % cars.Count]);
        else if (camera.playerCar is null && Car is { } own) camera.SetTarget(own.Object);
    }

    /// <summary>Whom he watches.</summary>
    public string? Watched => VHC_SceneManager.Instance?.activePlayerCamera?.playerCar is { } car && car != Car
        ? Players.All.Find(player => player.playerObj == car.Object)?.playerName : null;

    void Stop()
    {
        TrafficRuleEventController.Instance?.CountAll();
        Referee?.StopJudging();
        Car?.Held = true;
    }

    /// <summary>Whether it is over for the player, now that something has changed.</summary>
    void FinishGameControl()
    {
        if (Phase == OTDPhase.Countdown && Table is { InGame: < 2 }) Cancel();
        if (Phase != OTDPhase.Race || ends != double.MaxValue || Table is not { } table || Me is not { } mine) return;
        if (mine.exp == 0)
        {
            Stop();
            End(isPaid: false);
        }
        else if (table.Finished == table.InGame) ends = Room.Clock + LastNews;
        else if (table.InGame == 1 && mine.isInGame)
        {
            // All others have gone or are out.
            bool isPaid = Room.Clock - start > LeastTime && HasDriven;
            Stop();
            End(isPaid);
        }
    }

    void End(bool isPaid)
    {
        if (Phase == OTDPhase.Over) return;
        Phase = OTDPhase.Over;
        if (Me is { } mine) Result = new(mine, isPaid);
        Ended.Raise();
    }

    /// <summary>Nobody has come, or nobody is left before the start.</summary>
    public void Cancel()
    {
        if (Phase is not (OTDPhase.Waiting or OTDPhase.Countdown)) return;
        Phase = OTDPhase.Over;
        Ended.Raise();
    }
}
