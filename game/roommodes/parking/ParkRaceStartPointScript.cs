using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Drives the player's half of a parking race: his car, its bays one after the other, and its bumps. The other half shows the rival's.
/// </summary>
public sealed class ParkRaceStartPointScript : Component
{
    /// <summary>Seconds after a bump in which the next one costs nothing.</summary>
    const float Grace = 2;

    /// <summary>Seconds after the end, before the car is shown where there is light and room round it.</summary>
    const float StandsStill = 0.7f;

    /// <summary>Metres from the middle of a bay within which a car stands in it, as others see it.</summary>
    const float InBay = 6;

    /// <summary>Bays in which the rival's car was seen.</summary>
    readonly HashSet<int> seen = [];

    double lastCollide;
    int busStopIndex, told;

    public static ParkRaceStartPointScript? activeScript { get => field.Live(); private set; }

    public required ParkinRaceGameDatas ParkingRaceGameDatas { get; init; }

    /// <summary>Bays with the same number mirror each other.</summary>
    public required ParkRaceBusStopScript[] LevelA { get; init; }
    public required ParkRaceBusStopScript[] LevelB { get; init; }

    /// <summary>Where the cars of both halves begin, and where they are shown before.</summary>
    public required Pose spawn1 { get; init; }
    public required Pose spawn2 { get; init; }
    public required Pose anim_spawn1 { get; init; }
    public required Pose anim_spawn2 { get; init; }

    public ParkRaceBusStopScript[] busStops { get; private set; } = [];
    public ParkRaceBusStopScript[] otherBusStops { get; private set; } = [];

    /// <summary>The order in which both take their bays: the master's.</summary>
    public int[] levelMixs { get; private set; } = [];

    public SceneObject? bus { get => field.Live(); private set; }

    /// <summary>The rival's car, once it is here.</summary>
    public SceneObject? otherBus { get => field.Live(); private set; }

    /// <summary>Where to park now.</summary>
    public ParkRaceBusStopScript? Target => ParkingRaceGameDatas.Phase == ParkingPhase.Race && busStopIndex < levelMixs.Length ? busStops[levelMixs[busStopIndex]] : null;

    static RoomClient Room => RoomSession.Instance.Client;

    VHC_CarControllerV3? Car => bus?.Get<VHC_CarControllerV3>();
    RoomView? View => bus is { } car ? Rooms.ViewOf(car) : null;

    /// <summary>The master's number says it, and the other one has the other half.</summary>
    public static bool IsOnB => Room.Master?.Get<int>(ParkMeetingHandler.LevelNo) is not (null or 0) == Room.IsMaster;

    bool isOnB;

    Pose Start => isOnB ? spawn2 : spawn1;
    Pose Shown => isOnB ? anim_spawn2 : anim_spawn1;

    protected override void OnCreated()
    {
        activeScript = this;
        isOnB = IsOnB;
        (busStops, otherBusStops) = isOnB ? (LevelB, LevelA) : (LevelA, LevelB);
        foreach (var stop in LevelA.Concat(LevelB)) stop.Close();
        var race = ParkingRaceGameDatas;
        race.FilmEnded += StartGame;
        race.Went += ActivateFirstBusStop;
        race.Ended += Stop;
    }

    /// <summary>The scene stands, and the other one hears of it.</summary>
    protected override void OnStarted()
    {
        if (!Rooms.Inside) return;
        // Before anything else: what comes after it waits until the other one's scene stands.
        if (Rooms.IsMaster) Room.Raise(ParkingEvents.Started);
        string car = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var place = Shown;
        bus = NetworkManager.Bring(car, place with { Position = place.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight });
        NetworkManager.Instance?.localCr = bus;
        var drive = Car!;
        drive.SemiAutomaticGear = true;
        drive._lifeScript = bus.Add(new LifeScript { psp = this });
        Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(bus);
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Recover = Recover });
        if (Rooms.IsMaster)
        {
            levelMixs = [.. Enumerable.Range(0, LevelA.Length)];
            Random.Shared.Shuffle(levelMixs);
            View!.Call(CarCalls.StartTimer, Database.Instance.Username, levelMixs);
        }
        View!.Call(CarCalls.NameIcon, Database.Instance.CurrentIcon, Database.Instance.Username);
        View!.Call(CarCalls.ConnectScene, Room.Me!.Actor);
        // Its parts are there after the first step.
        After(0.1f, () =>
        {
            Car?.HoldAt(place);
            CheckCarBody();
            ParkingRaceGameDatas.owner.Ingame = true;
        });
    }

    protected override void OnFrame()
    {
        if (otherBus is not null || bus is not { } mine) return;
        otherBus = Players.All.Find(player => player.playerObj is { } car && car != mine)?.playerObj;
        // Who rams five times would have won.
        if (otherBus?.Get<RigidBody>() is { } his && mine.Get<RigidBody>() is { } body) Physics.Ignore(his, body);
    }

    /// <summary>He has as many bays as he says, but no more than he was seen in. The last one may be seen a little later.</summary>
    protected override void OnStep()
    {
        if (otherBus is not { } his || ParkingRaceGameDatas.Phase is not (ParkingPhase.Race or ParkingPhase.Stopped)) return;
        foreach (var (i, stop) in otherBusStops.Index())
            if (Vector3.Distance(his.Position, stop.area.Object.Position) < InBay) seen.Add(i);
        ParkingRaceGameDatas.ChangeOtherScore(Math.Min(told, levelMixs.Take(told).Count(seen.Contains) + 1));
    }

    /// <summary>The master's order counts for both.</summary>
    public void OtherIngame(RoomPlayer sender, int[] levelMix)
    {
        if (sender == Room.Master && sender != Room.Me && levelMix.Order().SequenceEqual(Enumerable.Range(0, LevelA.Length))) levelMixs = levelMix;
    }

    public void ConnectScene() => ParkingRaceGameDatas.OtherInGameSyncer();

    /// <summary>From the place of the film to the start, where the car waits for "GO".</summary>
    public void StartGame()
    {
        CheckCarBody();
        Car?.HoldAt(Start);
        DQManager.DailyQuestSubEventInvoke(DQSub.RaceForParking, 1);
    }

    /// <summary>He knows his own name, and wants to see where he parks.</summary>
    void CheckCarBody() => bus?.GetBelow<NameSyncer>(hiddenToo: true)?.OpenCloseMyTitle(false);

    public void ActivateFirstBusStop()
    {
        Car?.LetGo();
        lastCollide = Clock.Time;
        AchievementManager.Instance.OnLevelStarted();
        Light(score: 0);
    }

    void Light(int score)
    {
        if (Target is not { } stop) return;
        stop.Open();
        View?.Call(CarCalls.BusStops, levelMixs[busStopIndex], score);
    }

    /// <summary>The car stands in its bay. The last one of the order stays lit and scores nothing.</summary>
    public void NextStop(ParkRaceBusStopScript stop)
    {
        if (stop != Target || busStopIndex + 1 == levelMixs.Length) return;
        stop.Close();
        busStopIndex++;
        Light(busStopIndex);
        ParkingRaceGameDatas.ChangeMyScore(busStopIndex);
    }

    /// <summary>Only the rival's present bay is seen in his half.</summary>
    public void ChangeOtherPlayerBusStops(int level, int score)
    {
        if (level < 0 || level >= otherBusStops.Length || score < 0 || score >= otherBusStops.Length) return;
        foreach (var (i, stop) in otherBusStops.Index()) stop.Object.Active = i == level;
        told = score;
    }

    /// <summary>The own car has hit something.</summary>
    public void collide()
    {
        if (ParkingRaceGameDatas.Phase != ParkingPhase.Race) return;
        AchTracker_CarpmadanBitir.Instance?.Failed();
        if (Clock.Time - lastCollide < Grace) return;
        lastCollide = Clock.Time;
        ParkingRaceGameDatas.UpdateLifes();
    }

    public void Recover()
    {
        if (ParkingRaceGameDatas.Phase == ParkingPhase.Race && Car is { } car) Run(car.PutAt(Start.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, Start.Rotation));
    }

    void Stop()
    {
        foreach (var stop in busStops) stop.Close();
        Car?.Held = true;
        AfterReal(StandsStill, () =>
        {
            Car?.Held = false;
            Car?.HoldAt(Shown);
        });
    }
}
