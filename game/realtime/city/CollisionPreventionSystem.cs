using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Whose cars pass through each other: one word of either driver is enough, and every game of the room keeps to it. So does whatever moves
/// as no car can, and a car that another's game drives, for all who are not in its chase.
/// </summary>
public sealed class CollisionPreventionSystem : SingletonBehaviour<CollisionPreventionSystem>
{
    const float Every = 0.2f, Room = 0.4f;

    readonly HashSet<(RigidBody, RigidBody)> passing = [];
    float waited;

    /// <summary>Name of a player to the names of those whom he passes through.</summary>
    public Dictionary<string, List<string>> PreventDict { get; private set; } = [];

    public bool Ignores(string who, string whom) => PreventDict.TryGetValue(who, out var names) && names.Contains(whom);

    /// <summary>Asked through the own car, as nobody speaks for another.</summary>
    public void Ignore(string whom, bool block)
    {
        if (NetworkManager.Instance?.localCar is { } car && Rooms.ViewOf(car) is { IsMine: true } view)
            view.Call(CarCalls.Ignore, Database.Instance.Username, whom, block);
    }

    public void IgnorePlayerSendRPC(RoomPlayer sender, object?[] content)
    {
        // The master tells the whole list to newcomers, so nobody fills it with names of his own.
        if (content is not [string, string blocked, bool block] || !RoomSession.Instance.Client.Players.Exists(player => player.Name == blocked)) return;
        if (!PreventDict.TryGetValue(sender.Name, out var names)) PreventDict[sender.Name] = names = [];
        names.Remove(blocked);
        if (block && names.Count < RoomSession.Instance.Client.Options.Size) names.Add(blocked);
    }

    /// <summary>A newcomer hears from the master who has asked before.</summary>
    void UpsertPreventList(RoomPlayer sender, object?[] content)
    {
        if (sender == RoomSession.Instance.Client.Master && content is [string json] && Utils.FromOthers<Dictionary<string, List<string>>>(json) is { } told)
            PreventDict = told.Where(pair => pair.Value is not null).ToDictionary();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        RoomSession.Instance.Client.On(CityEvents.IgnoreMap, UpsertPreventList);
    }

    protected override void OnStep()
    {
        if ((waited += Clock.Step) < Every) return;
        Check();
    }

    public void Check()
    {
        waited = 0;
        for (int i = 0; i < Players.All.Count; i++)
        {
            var (one, wild) = (Players.All[i], PassesAll(Players.All[i]));
            Keep(one.playerObj, DriverMovementSystem.instance?.character, wild);
            for (int j = 0; j < i; j++)
            {
                var other = Players.All[j];
                Keep(one.playerObj, other.playerObj, wild || PassesAll(other) || Ignores(one.playerName, other.playerName) || Ignores(other.playerName, one.playerName));
            }
        }
        foreach (var thing in NetworkManager.Instance?.Others ?? [])
        {
            if (thing.Get<Character_RoomnetNetwork>() is { } man) KeepAll(thing, man.IsWild, _ => man.IsWild);
            else if (thing.Get<VHC_RoomnetNetwork>() is { DrivesItself: true } car) KeepAll(thing, true, player => car.IsWild || !IsInChase(thing, player));
        }
    }

    void KeepAll(SceneObject thing, bool passesWalker, Predicate<PlayerInfo> passes)
    {
        Keep(thing, DriverMovementSystem.instance?.character, passesWalker);
        foreach (var player in Players.All) Keep(thing, player.playerObj, passes(player));
    }

    static bool IsInChase(SceneObject car, PlayerInfo player) =>
        OnlineDriverPolicePursuit.Instance?.Hunts(car, player.id) == true || MultiplayerQuestGuilty.Instance?.IsFollowed(car, player.id) == true;

    void Keep(SceneObject? a, SceneObject? b, bool wanted)
    {
        foreach (var first in BodiesOf(a))
            foreach (var second in BodiesOf(b)) Keep(first, second, wanted);
    }

    /// <summary>Its own, and that of the trailer that it pulls.</summary>
    static IEnumerable<RigidBody> BodiesOf(SceneObject? car) =>
        new[] { car?.Get<RigidBody>(), car?.Get<VHC_CarControllerV3>()?.attachedTrailer?.rigid }.OfType<RigidBody>();

    void Keep(RigidBody first, RigidBody second, bool wanted)
    {
        // Two that stand in each other would be thrown apart.
        if (wanted == passing.Contains((first, second)) || !wanted && Touch(first, second)) return;
        Physics.Ignore(first, second, wanted);
        if (wanted) passing.Add((first, second));
        else passing.Remove((first, second));
    }

    /// <summary>Nobody who crosses a drag strip may spoil the race, and a bus that waits for one through the streets is longer than its place.</summary>
    static bool PassesAll(PlayerInfo player) => player.playerObj?.Get<VHC_RoomnetNetwork>() is { IsWild: true }
        || DragRaceTest.instance?.Races(player.playerName) == true || RacingSystem.Instance?.IsInPlace(player.Actor) == true;

    static bool Touch(RigidBody a, RigidBody b)
    {
        var (one, other) = (BoundsOf(a), BoundsOf(b));
        return one.Low.X < other.High.X + Room && other.Low.X < one.High.X + Room && one.Low.Y < other.High.Y + Room && other.Low.Y < one.High.Y + Room
            && one.Low.Z < other.High.Z + Room && other.Low.Z < one.High.Z + Room;
    }

    static (Vector3 Low, Vector3 High) BoundsOf(RigidBody body)
    {
        var (low, high) = (body.Object.Position, body.Object.Position);
        foreach (var part in body.Object.All<Collider>())
            if (part is { Trigger: false, Enabled: true }) (low, high) = (Vector3.Min(low, part.Bounds.Low), Vector3.Max(high, part.Bounds.High));
        return (low, high);
    }
}
