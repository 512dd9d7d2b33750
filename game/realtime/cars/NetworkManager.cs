using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The cars of a shared scene: puts the player's own there and those of the others as they come.</summary>
public sealed class NetworkManager : SingletonBehaviour<NetworkManager>
{
    /// <summary>The name sign over a car, loaded for the first one that needs it.</summary>
    public static Template? serializer { get; set; }

    readonly Dictionary<int, SceneObject> others = [];

    /// <summary>A mode that places the player's car itself says no.</summary>
    public bool BringsOwnCar { get; init; } = true;

    /// <summary>The player's car, as the car itself has said.</summary>
    public SceneObject? localCr { get => field.Live(); set; }
    public SceneObject? localCar => localCr ?? Players.Find(Database.Instance.Username)?.playerObj;

    static RoomClient Client => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.Spawned += Show;
        Client.Destroyed += Remove;
        Client.PlayerChanged += RealtimeLobbyView.KeepOwnColor;
    }

    protected override void OnStarted()
    {
        Rooms.Paused = false;
        if (Rooms.IsMaster && Client.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime) OpenCity();
        if (BringsOwnCar) Run(Begin);
    }

    /// <summary>Whoever waits in the room's screen may follow now.</summary>
    static void OpenCity()
    {
        Client.SetRoom(new() { [RoomKeys.Status] = (int)GameStatus.Ingame });
        Client.SetOptions(open: true, visible: true, Client.Options.Size);
        Client.Raise(RoomScreenEvents.Started);
    }

    async Routine Begin()
    {
        // The others' cars come first: the own one needs a free place.
        await Wait.Seconds(0.3f);
        if (!Rooms.Inside) return;
        string id = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var start = PlayerSpawner.Start();
        Bring(id, start);
    }

    /// <summary>Puts an object before all who are in the room, now and later. It goes when this player leaves.</summary>
    public static SceneObject Bring(string template, Pose place) =>
        Put(Client.Spawn(template, place.Position, place.Rotation), place.Position, place.Rotation);

    /// <summary>Puts another car where the player's own one stands, for all to see. Without one nothing happens.</summary>
    public SceneObject? Exchange(string car)
    {
        if (localCar is not { } old || !Assets.Has<Template>(car)) return null;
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

    /// <summary>Another player's object; what this game does not have is left out.</summary>
    void Show(RoomView view, Vector3 position, Quaternion rotation, object?[] content)
    {
        if (Assets.Has<Template>(view.Template) && Vector3.Distance(position, default) < 20_000) others[view.Id] = Put(view, position, rotation);
        else Log.Warning($"{view.Spawner?.Name} brought an unknown '{view.Template}'.");
    }

    void Remove(RoomView view)
    {
        if (others.Remove(view.Id, out var gone)) gone.Live()?.Destroy();
    }

    static SceneObject Put(RoomView view, Vector3 position, Quaternion rotation) => Assets.Load<Template>(view.Template)!.Create(null, thing =>
    {
        thing.LocalPose = new(position, rotation, Vector3.One);
        thing.Add(new RoomObject(view));
        if (thing.Get<VHC_CarControllerV3>() is not { } car) return;
        car.externalController = !view.IsMine;
        thing.Add(new VHC_RoomnetNetwork());
        thing.Add(new CarSyncer());
        thing.Add(new MinimapSyncer());
    });
}
