using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Who comes into a shared city, and who gives him his place.</summary>
public sealed class SharedCityTests : RoomMenuTest
{
    const string Street = "A street";

    readonly RoomClient master, other;
    Vector3 began;

    public SharedCityTests()
    {
        GameScenes.Place(new() { SceneName = Street, DisplayName = Street }, scene =>
        {
            var plan = OceanPlan.Create();
            scene.Add("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)));
            scene.Add("Places").Add(new SpawnablePoint());
            scene.Add("Cars").Add(new NetworkManager());
        });
        master = Ride("ride", Weather.Day);
        other = table.Player("other");
        other.Join("ride");
        master.Spawned += (_, place, _, _) => began = place;
    }

    void Enter()
    {
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(Street);
        Until(() => began != default);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_newcomer_gets_a_place_though_the_master_is_silent(bool anotherAnswers)
    {
        Vector3 told = new(-300, 1, 200);
        if (anotherAnswers) other.On(CityEvents.Entered, (newcomer, _) =>
            other.RaiseTo(newcomer, CityEvents.StartPose, new SpawnPointTransforms(Pose.Identity with { Position = told }).ToJson()));
        Enter();
        Assert.Equal(anotherAnswers, began == told);
        Assert.NotNull(NetworkManager.Instance?.localCar);
    }

    [Theory]
    [InlineData("308", false), InlineData("bus", true)]
    public void What_is_longer_than_a_bay_begins_where_nobody_parks_behind_it(string car, bool isLong)
    {
        Database.Instance.CurrentCar = car;
        other.On(CityEvents.Entered, (newcomer, _) => other.RaiseTo(newcomer, CityEvents.StartPose,
            new SpawnPointTransforms(PlayerSpawner.OnWheels(WorldMap.Instance!.SpawnPoints.First(bay => !bay.IsOpen).Pose)).ToJson()));
        Enter();
        var stands = NetworkManager.Instance!.localCar!.Position;
        Assert.Equal(isLong, WorldMap.Instance!.SpawnPoints.MinBy(bay => Vector3.DistanceSquared(bay.Pose.Position, stands)).IsOpen);
    }

    [Fact]
    public void A_bus_begins_where_no_other_player_stands_behind_it()
    {
        Database.Instance.CurrentCar = "bus";
        Vector3? behind = null;
        other.On(CityEvents.Entered, (newcomer, _) =>
        {
            var bay = WorldMap.Instance!.SpawnPoints.First(bay => bay.IsOpen).Pose;
            if (behind is not null) other.RaiseTo(newcomer, CityEvents.StartPose, new SpawnPointTransforms(PlayerSpawner.OnWheels(bay)).ToJson());
            else other.Spawn(Database.StarterCar, (behind = PlayerSpawner.OnWheels(bay).Position - bay.Forward * SpawnablePoint.BayLength).Value, bay.Rotation);
        });
        Enter();
        Until(() => NetworkManager.Instance!.localCar is not null);
        Assert.InRange(Vector3.Distance(NetworkManager.Instance!.localCar!.Position, behind!.Value), 8, 100);
    }

    [Fact]
    public void Who_is_back_after_a_broken_line_stands_where_he_stood_and_asks_what_the_others_have_agreed_on()
    {
        HashSet<int> asked = [];
        master.On(CityEvents.Entered, (newcomer, _) => asked.Add(newcomer.Actor));
        Enter();
        var stood = NetworkManager.Instance!.localCar!.Position;
        var back = new SceneObject("Way back").Add(new ReturnToLobby());
        me.Disconnect();
        Until(() => me.State == RoomState.Offline);
        // It would open the ride's own city.
        back.Object.Destroy();
        me.Connect("1", "local", "me");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(Street);
        Until(() => NetworkManager.Instance?.localCar is not null && began != default);
        Play(0.5f);
        Assert.InRange(Vector3.Distance(stood, NetworkManager.Instance!.localCar!.Position with { Y = stood.Y }), 0, 1);
        Assert.Contains(me.Me!.Actor, asked);
    }

    [Fact]
    public void Whose_line_breaks_again_while_the_city_opens_brings_no_car_there()
    {
        Enter();
        var back = new SceneObject("Way back").Add(new ReturnToLobby());
        me.Disconnect();
        Until(() => me.State == RoomState.Offline);
        back.Object.Destroy();
        _ = Scenes.Load(Street);
        Play(0.5f);
        Assert.Null(NetworkManager.Instance!.localCar);
        Assert.NotNull(ReturnToLobby.TakePlace());
    }

    [Fact]
    public void A_ride_outlives_its_master_and_the_next_one_gives_the_places()
    {
        Enter();
        master.Disconnect();
        other.Leave();
        Until(() => me.IsMaster);
        var late = table.Player("late");
        SpawnPointTransforms? place = null;
        late.On(CityEvents.StartPose, (_, content) => place = Utils.FromJson<SpawnPointTransforms>((string)content[0]!));
        late.JoinRandom("", 6, Lobby.GetRoomOptions(PlayMode.Realtime, "", GameStatus.Ingame));
        Until(() => late.State == RoomState.InRoom);
        late.Raise(CityEvents.Entered, late.Me!.Actor);
        Until(() => place is not null);
        Assert.InRange(Vector3.Distance(new(place!.posx, place.posy, place.posz), began), 8, 200);
        Assert.Equal(Street, Scenes.Active.Name);
    }
}
