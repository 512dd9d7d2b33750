using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The others' cars beside the player's own in the hall of the menu, as far as there is room.</summary>
public sealed partial class RealtimeLobbyHandler
{
    readonly Dictionary<SceneObject, RLobbyPlayerInRoom> guests = [];
    readonly Dictionary<SceneObject, SceneObject> activeCars = [];
    double shownSince;

    /// <summary>A place for each car; the player's own is not among them.</summary>
    public IReadOnlyList<SceneObject> spawnTransforms { get; set; } = [];

    /// <summary>They are there only while somebody looks at them.</summary>
    public bool ShowsCars
    {
        get;
        set
        {
            field = value;
            shownSince = Clock.RealTime;
            PlaceCars();
            if (value) TellOfChanges();
        }
    }

    /// <summary>Whose place it is.</summary>
    public RLobbyPlayerInRoom? GuestOn(SceneObject place) => guests.GetValueOrDefault(place);

    void PlaceCars()
    {
        foreach (var (place, guest) in guests.ToArray())
            if (!ShowsCars || !activePlayers.Any(member => member.Player == guest.Player)) Clear(place);
        foreach (var member in activePlayers)
        {
            if (!ShowsCars || guests.Values.Any(guest => guest.Player == member.Player)) continue;
            if (spawnTransforms.FirstOrDefault(place => !guests.ContainsKey(place)) is not { } free) return;
            guests[free] = member;
            Run(CreatePlayerCar(member, free));
        }
    }

    void Clear(SceneObject place)
    {
        guests.Remove(place);
        if (activeCars.Remove(place, out var car)) car.Live()?.Destroy();
    }

    async Routine CreatePlayerCar(RLobbyPlayerInRoom member, SceneObject place)
    {
        var making = GarageManager.Instance?.Prepares(member.Car) ?? Task.CompletedTask;
        await Wait.Until(() => making.IsCompleted);
        if (GuestOn(place) != member || Assets.Load<Template>(member.Car) is not { } template) return;
        // Whoever was here before stands already; the last place has a wall behind it.
        bool drivesIn = Clock.RealTime - shownSince > 1 && place != spawnTransforms[^1];
        activeCars[place] = (place.Get<SpawnCarTest>() ?? place.Add(new SpawnCarTest())).Spawn(template, member.Look, drivesIn);
    }

    /// <summary>A member has taken another car.</summary>
    void Car(RoomPlayer player)
    {
        if (guests.FirstOrDefault(place => place.Value.Player == player).Key is not { } place) return;
        Clear(place);
        PlaceCars();
    }

    void ChangedMaterial(RoomPlayer player)
    {
        if (guests.FirstOrDefault(place => place.Value.Player == player).Key is { } place && activeCars.GetValueOrDefault(place).Live() is { } car
            && activePlayers.FirstOrDefault(member => member.Player == player) is { Look: { } look }) car.Get<CarCustomization>()?.LoadOnline(look);
    }

    /// <summary>The player's own car has another paint.</summary>
    public void ChangeMaterial(int index) => Tell(RoomScreenEvents.CarChanged, Client.Name, index);

    public void ChangedCar(int index, int currentMatIndex) => Tell(RoomScreenEvents.MemberShown, Client.Name, index, currentMatIndex);

    /// <summary>Who waits for a race has brought his car.</summary>
    static void Tell(RoomEvent changed, params object?[] content)
    {
        if (!Rooms.Inside || Client.Properties.Get<int>(RoomKeys.Mode) != (int)PlayMode.Realtime) return;
        QVLobbyHandler.Rides?.SetPlayerProperties();
        Client.Raise(changed, content);
    }

    /// <summary>What the player did with his car while he was in his garage.</summary>
    void TellOfChanges()
    {
        string car = Database.Instance.CurrentCar;
        if (Client.Me is not { } me || me.Get<string>("carName") is not { } told) return;
        if (told != car) ChangedCar(GameConfigs.GetCarID(car), 0);
        // Parts that are his cost nothing, and nobody heard of them yet.
        else if (me.Get<string>("data") != (string?)VxPlayerData.Card()["data"]) ChangeMaterial(0);
    }
}
