using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The cars of a shared scene: puts the player's own there and those of the others as they come.</summary>
public sealed class NetworkManager : SingletonBehaviour<NetworkManager>
{
    /// <summary>The name sign over a car, loaded for the first one that needs it.</summary>
    public static Template? serializer { get; set; }

    const int MostTries = 6;
    const float SecondsToAnswer = 1, SecondsToClean = 2.5f;

    readonly Dictionary<int, SceneObject> others = [];

    /// <summary>What the others have brought: their cars, their people, and whom a chase is about.</summary>
    public IEnumerable<SceneObject> Others => others.Values.Live();

    /// <summary>Nobody else says where the player's car begins.</summary>
    readonly HashSet<RoomPlayer> asked = [];

    /// <summary>A mode that places the player's car itself says no.</summary>
    public bool BringsOwnCar { get; init; } = true;

    /// <summary>The player's car, as the car itself has said.</summary>
    public SceneObject? localCr { get => field.Live(); set; }
    public SceneObject? localCar => localCr ?? Players.Find(Database.Instance.Username)?.playerObj;

    static RoomClient Client => RoomSession.Instance.Client;

    static bool IsFreeRide => Client.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.Spawned += Show;
        Client.Destroyed += Remove;
        Client.PlayerChanged += RealtimeLobbyView.KeepOwnColor;
        Client.PlayerLeft += CleanMem;
        Client.On(CityEvents.Entered, Welcome);
        Client.On(CityEvents.StartPose, (sender, content) =>
        {
            if (asked.Contains(sender)) TakePlace(content);
        });
    }

    protected override void OnStarted()
    {
        Rooms.Paused = false;
        // For a match colours are taken in the menu, before anybody here hears of it.
        RealtimeLobbyView.KeepOwnColor();
        if (Rooms.IsMaster) OpenCity();
        if (BringsOwnCar) Run(Begin);
    }

    /// <summary>Lets go of a car that nobody drives any more.</summary>
    void CleanMem(RoomPlayer gone) => After(SecondsToClean, Assets.UnloadUnused);

    /// <summary>Whoever waits in the room's screen may follow now. Other modes have no latecomers.</summary>
    static void OpenCity()
    {
        Client.SetOptions(Client.Options.Open || IsFreeRide, IsFreeRide && (Client.Options.Visible || !Rooms.IsUnderWay), Client.Options.Size);
        if (!IsFreeRide) return;
        Client.SetRoom(new() { [RoomKeys.Status] = (int)GameStatus.Ingame });
        Client.Raise(RoomScreenEvents.Started);
    }

    /// <summary>The master gives each newcomer a place. While he is silent the others are asked in turn, and at last nobody.</summary>
    async Routine Begin()
    {
        // What waited while the city was opened is heard first: the others' cars, and perhaps another master.
        for (int frame = 0; frame < 2; frame++) await Wait.Frame;
        if (Rooms.Inside && ReturnToLobby.TakePlace() is { } left && PlayerSpawner.IsFree(left))
        {
            InitializePlayer(left);
            // He needs no place, but to know what the others do.
            if (!Rooms.IsMaster) Client.Raise(CityEvents.Entered, Client.Me!.Actor);
        }
        for (int tries = 0; localCar is null && Rooms.Inside; tries++)
        {
            var others = Client.Players.FindAll(player => player != Client.Me);
            if (Rooms.IsMaster || tries == MostTries)
            {
                InitializePlayer(FindPlace());
                return;
            }
            var next = others[tries % others.Count];
            asked.Add(next);
            Client.RaiseTo(next, CityEvents.Entered, Client.Me!.Actor);
            await Wait.RealSeconds(SecondsToAnswer);
        }
    }

    void Welcome(RoomPlayer newcomer, object?[] content)
    {
        if (!BringsOwnCar) return;
        if (Rooms.IsMaster && CollisionPreventionSystem.Instance is { } pairs) Client.RaiseTo(newcomer, CityEvents.IgnoreMap, pairs.PreventDict.ToJson());
        Client.RaiseTo(newcomer, CityEvents.StartPose, new SpawnPointTransforms(FindPlace()).ToJson());
    }

    /// <summary>Near the player's own car, so that he meets who comes.</summary>
    Pose FindPlace() => SpawnablePoint.Instance?.GetRandomTransform(localCar?.Position ?? SpawnablePoint.Meeting) ?? PlayerSpawner.Start();

    /// <summary>The first answer counts. If somebody has taken the place meanwhile, the next question brings another one.</summary>
    void TakePlace(object?[] content)
    {
        if (!BringsOwnCar || localCar is not null || WorldMap.Instance is not { } map) return;
        if (content is [string json] && Utils.FromOthers<SpawnPointTransforms>(json)?.Read(map) is { } place && PlayerSpawner.IsFree(place)) InitializePlayer(place);
    }

    void InitializePlayer(Pose place)
    {
        string id = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        localCr = Bring(id, place);
        // Whoever gave him the place doesn't know what he drives: a bus would stand in whoever parks behind it.
        if (localCr.Get<VHC_CarControllerV3>() is { } car && 2 * car.Half.Z > SpawnablePoint.BayLength && SpawnablePoint.Instance?.GetLongTransform(car, place) is { } free)
            car.StandAt(free.Position, free.Rotation);
    }

    /// <summary>Puts an object before all who are in the room, now and later. It goes when this player leaves.</summary>
    public static SceneObject Bring(string template, Pose place) =>
        Put(Client.Spawn(template, place.Position, place.Rotation), place.Position, place.Rotation);

    /// <summary>Puts another car where the player's own one stands, for all to see. Without one nothing happens; a car that this game lacks gives way to the first one.</summary>
    public SceneObject? Exchange(string car)
    {
        if (localCar is not { } old) return null;
        if (!Assets.Has<Template>(car)) car = Database.StarterCar;
        var place = old.WorldPose;
        // Two cars in one place would throw each other into the air.
        old.DestroyNow();
        return localCr = Bring(car, place);
    }

    protected override void OnDestroyed()
    {
        Client.Spawned -= Show;
        Client.Destroyed -= Remove;
        Client.PlayerChanged -= RealtimeLobbyView.KeepOwnColor;
        Players.All.Clear();
        base.OnDestroyed();
    }

    /// <summary>Where physics can reckon.</summary>
    public static bool IsInWorld(Vector3 place) => place.Length() < 20_000;

    /// <summary>Another player's object; what this game does not have is left out.</summary>
    void Show(RoomView view, Vector3 position, Quaternion rotation, object?[] content)
    {
        if (Assets.Has<Template>(view.Template) && IsInWorld(position) && BelongsHere(view)) others[view.Id] = Put(view, position, rotation);
        else Log.Warning($"{view.Spawner?.Name} brought '{view.Template}', which has no place here.");
    }

    /// <summary>Cars without a driver come for a chase of this city. In a race or a match each has one car, and nobody walks.</summary>
    bool BelongsHere(RoomView view) => view.Template switch
    {
        RoomProtocol.Interceptor => OnlineDriverPolicePursuit.Instance is not null,
        RoomProtocol.Fugitive => MultiplayerQuestGuilty.Instance is not null && view.Spawner == Client.Master,
        _ => BringsOwnCar || CarIds.All.Contains(view.Template) && !others.Keys.Any(id => ViewIds.ActorOf(id) == view.Spawner?.Actor),
    };

    void Remove(RoomView view)
    {
        if (others.Remove(view.Id, out var gone)) gone.Live()?.Destroy();
    }

    static SceneObject Put(RoomView view, Vector3 position, Quaternion rotation) => Assets.Load<Template>(view.Template)!.Create(null, thing =>
    {
        thing.LocalPose = new(position, rotation, Vector3.One);
        thing.Add(new RoomObject(view));
        if (thing.Get<VHC_CarControllerV3>() is not { } car) return;
        var sync = thing.Add(new VHC_RoomnetNetwork());
        car.externalController = !view.IsMine || sync.DrivesItself;
        if (sync.DrivesItself) return;
        thing.Add(new CarSyncer());
        thing.Add(new MinimapSyncer());
    });
}
