using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Brings the players of a race through the traffic onto their places. The master draws the course and gives each his place; when he goes,
/// the next one carries on from what the room knows. Until the start everybody waits held.
/// </summary>
public sealed class OnlineTrafficDrivingSpawnPoint : Component
{
    /// <summary>The room's properties: the drawn course, and who has each place.</summary>
    public const string LevelIndex = "LevelIndex", SpawnPoints = "PlayerSpawnPointInfo";

    const float Patience = 60, Lead = 0.4f, AsksAgain = 3, StandsStill = 0.7f;

    readonly HashSet<int> standing = [];

    /// <summary>To whom this game has given a place. He need not be told again, however often he asks.</summary>
    readonly HashSet<int> answered = [];
    double opened;
    int[]? places;

    public required IReadOnlyList<TrafficDrive> levels { get; init; }

    /// <summary>A free square in which one waits for a place.</summary>
    public required Pose Square { get; init; }

    public required OTDGameManager Game { get; init; }

    static RoomClient Room => RoomSession.Instance.Client;

    /// <summary>The drawn course.</summary>
    public TrafficDrive? Level => Room.Properties.GetValueOrDefault(LevelIndex) is int index && index >= 0 && index < levels.Count ? levels[index] : null;

    /// <summary>The player has his place.</summary>
    public bool IsPlaced { get; private set; }

    protected override void OnCreated()
    {
        opened = Room.Clock;
        Room.On(TrafficEvents.Came, (sender, _) =>
        {
            if (Rooms.IsMaster) GivePlace(sender);
        });
        Room.On(TrafficEvents.Place, (master, content) =>
        {
            if (master == Room.Master && content is [int place]) Stand(place);
        });
        Room.On(TrafficEvents.Stands, (sender, _) => standing.Add(sender.Actor));
        Room.On(TrafficEvents.Ready, (master, content) =>
        {
            if (master == Room.Master && content is [double moment, int[] racing]) MatchIsReady(moment, racing);
        });
        Room.PlayerLeft += Forget;
        Room.MasterChanged += _ => Come();
        Game.Ended += Stop;
    }

    protected override void OnStarted()
    {
        if (!Rooms.Inside) return;
        // What others say after it waits until their scenes stand.
        if (Rooms.IsMaster) Room.Raise(TrafficEvents.Started);
        string id = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var car = NetworkManager.Bring(id, Square with { Position = Square.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight });
        NetworkManager.Instance?.localCr = car;
        LevelLoader.Instance?.VhcLightForOTD(car);
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Recover = Recover });
        // The service drops the question of who has talked too much.
        After(AsksAgain, Come, AsksAgain);
        // Its parts are there after the first step.
        After(0.1f, () =>
        {
            if (!IsPlaced) car.Get<VHC_CarControllerV3>()?.HoldAt(Square);
            Come();
        });
    }

    /// <summary>Asks for a place, again when another one leads.</summary>
    void Come()
    {
        if (IsPlaced || Game.Phase != OTDPhase.Waiting || Room.Me is not { } me) return;
        if (Rooms.IsMaster) GivePlace(me);
        else Room.Raise(TrafficEvents.Came, me.Actor, me.Name, NetworkManager.Instance?.localCar is { } car ? Rooms.ViewOf(car)?.Id ?? 0 : 0);
    }

    void GivePlace(RoomPlayer player)
    {
        if (Game.Phase != OTDPhase.Waiting || !answered.Add(player.Actor)) return;
        if (Level is null) Room.SetRoom(new() { [LevelIndex] = drawn ??= Random.Shared.Next(levels.Count) });
        places ??= Room.Properties.GetValueOrDefault(SpawnPoints) is int[] { Length: OTDrivingHandler.Players } known ? [.. known] : new int[OTDrivingHandler.Players];
        int place = Array.IndexOf(places, player.Actor);
        if (place < 0 && (place = Array.IndexOf(places, 0)) >= 0)
        {
            places[place] = player.Actor;
            Room.SetRoom(new() { [SpawnPoints] = places });
        }
        if (player == Room.Me) Stand(place);
        else Room.RaiseTo(player, TrafficEvents.Place, place);
    }

    int? drawn;

    void Forget(RoomPlayer gone)
    {
        standing.Remove(gone.Actor);
        if (!Rooms.IsMaster || places is null || Array.IndexOf(places, gone.Actor) is not (>= 0 and var place)) return;
        places[place] = 0;
        Room.SetRoom(new() { [SpawnPoints] = places });
    }

    /// <summary>The course is known a moment later where the player himself has drawn it.</summary>
    void Stand(int place)
    {
        if (IsPlaced) return;
        if (place is < 0 or >= OTDrivingHandler.Players)
        {
            RoomNews.Tell("The race is full", "It began without you. Press PLAY, and the next one has a place.");
            Scenes.Find<ReturnToLobby>()?.OnClick_ReturnToLobby();
            return;
        }
        IsPlaced = true;
        Run(StandOn(place));
    }

    async Routine StandOn(int place)
    {
        await Wait.Until(() => Level is not null && ThisPlayer.Car is not null);
        await Wait.Frame;
        ThisPlayer.Car?.HoldAt(Level!.Spawns[place]);
        Room.Raise(TrafficEvents.Stands);
    }

    protected override void OnFrame()
    {
        if (Game.Phase != OTDPhase.Waiting || !Rooms.Inside) return;
        bool isLate = Room.Clock - opened > Patience;
        int here = Room.Players.Count(player => standing.Contains(player.Actor));
        if (Rooms.IsMaster && here >= 2 && (here == Room.Players.Count || isLate)) MatchIsStarting();
        else if (Room.Clock - opened > (Room.Players.Count < 2 ? MatchmakingSystem.Arrives : Patience * 1.5f)) Game.Cancel();
    }

    void MatchIsStarting()
    {
        if (asked) return;
        asked = true;
        Room.SetOptions(open: false, visible: false, Room.Options.Size);
        Room.Raise(TrafficEvents.Ready, Room.Clock + Lead, Room.Players.Select(player => player.Actor).Where(standing.Contains).ToArray());
    }

    bool asked;

    void MatchIsReady(double moment, int[] racing)
    {
        if (Game.Phase != OTDPhase.Waiting || !double.IsFinite(moment) || Math.Abs(moment - Room.Clock) > Patience) return;
        if (!racing.Contains(Room.Me!.Actor)) Stand(-1);
        else if (Level is { } level) Game.MatchIsStarting(Room.Players.Where(player => racing.Contains(player.Actor)), moment, level);
    }

    /// <summary>To the road beside him: not to a place farther on.</summary>
    void Recover()
    {
        if (Game.Phase != OTDPhase.Race || Game.IsWatching || ThisPlayer.Car is not { } car || RoadBeside(car.Object) is not { } place) return;
        TrafficSpawner.Clear(place.Position);
        Run(car.PutAt(place.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, place.Rotation));
    }

    /// <param name="outside">In the lane beside the pavement: hedges in the middle of a road would hide him.</param>
    static Pose? RoadBeside(SceneObject car, bool outside = false)
    {
        if (WorldMap.Instance is not { Layout: var world }) return null;
        var (strip, along) = world.StripAt(car.Position);
        int way = Vector3.Dot(world.PoseOn(strip, along, 0).Forward, car.Forward) < 0 ? -1 : 1;
        if (strip.Lanes(way) == 0) way = -way;
        return world.PoseOn(strip, along, strip.Lane(outside ? strip.Lanes(way) - 1 : 0, way), way);
    }

    /// <summary>Whoever is out in the middle of his drive would roll through the picture of the result.</summary>
    void Stop() => AfterReal(StandsStill, () =>
    {
        if (ThisPlayer.Car is not { IsOnMark: false } car || RoadBeside(car.Object, outside: true) is not { } place) return;
        TrafficSpawner.Clear(place.Position);
        car.HoldAt(place);
    });
}

/// <summary>The end of a race through the traffic.</summary>
public sealed class OTDFinishCollider : Component
{
    public required OTDGameManager Game { get; init; }

    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other)) Game.GameIsFinishedEvent();
    }
}
