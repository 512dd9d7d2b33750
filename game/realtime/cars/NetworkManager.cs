using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The cars of a shared scene: puts the player's own there and those of the others as they come.</summary>
public sealed class NetworkManager : SingletonBehaviour<NetworkManager>
{
    /// <summary>The name sign over a car, loaded for the first one that needs it.</summary>
    public static Template? serializer { get; set; }

    readonly Dictionary<int, SceneObject> others = [];

    /// <summary>The player's car, as the car itself has said.</summary>
    public SceneObject? localCr { get => field.Live(); set; }
    public SceneObject? localCar => localCr ?? Players.Find(Database.Instance.Username)?.playerObj;

    static RoomClient Client => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.Spawned += Show;
        Client.Destroyed += Remove;
    }

    protected override void OnStarted()
    {
        Rooms.Paused = false;
        Run(Begin);
    }

    async Routine Begin()
    {
        // The others' cars come first: the own one needs a free place.
        await Wait.Seconds(0.3f);
        string id = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var start = PlayerSpawner.Start();
        Put(Client.Spawn(id, start.Position, start.Rotation), start.Position, start.Rotation);
    }

    protected override void OnDestroyed()
    {
        Client.Spawned -= Show;
        Client.Destroyed -= Remove;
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
    });
}
