using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Races through a shared city: everybody keeps the list, the master alone decides.</summary>
public sealed class StreetRaceTests : CityGameTest
{
    readonly RoomView his;
    readonly RacingSystem race;
    readonly List<string> heard = [];
    readonly List<string?> told = [];
    double start;

    public StreetRaceTests()
    {
        Lead();
        RacingSystem.Ended += arrival => told.Add(arrival?.Player.Name);
        var home = new SceneObject("Races");
        home.Active = false;
        var places = home.AddChild("Places");
        race = home.Add(new RacingSystem
        {
            Places = places,
            raceSpots = [.. Enumerable.Range(0, 4).Select(i => StreetRacing.AddSpot(places, Pose.Identity with { Position = new(i * 4, 0, 0) }, i))],
            levels = [StreetRacing.AddRoute(home, [Pose.Identity with { Position = new(0, 0, 50) }, Pose.Identity with { Position = new(0, 0, 100) }])],
        });
        home.Active = true;
        his = rival.SceneView(ViewIds.StreetRace);
        foreach (var call in (RoomCall[])[SceneCalls.ReserveSpot, SceneCalls.Register, SceneCalls.LastSeconds, SceneCalls.TooFew, SceneCalls.Standing, SceneCalls.FinishRace, SceneCalls.FreeSpots])
            his.On(call, (_, content) =>
            {
                heard.Add(call.Name);
                if (call == SceneCalls.LastSeconds) start = (float)content[1]!;
            });
        Play(0.5f);
    }

    bool IsRunning => me.Properties.Get<bool>(RacingSystem.Running);

    void Enter(int spot)
    {
        his.Call(SceneCalls.ReserveSpot, spot);
        his.Call(SceneCalls.Register, true);
    }

    void Stop(int spot) => Stand(race.raceSpots[spot].Object.Position);

    [Fact]
    public void Whoever_begins_something_else_before_a_place_is_his_leaves_it_to_the_others()
    {
        line.Losses = new(0.3);
        Stop(0);
        Until(() => heard.Contains(SceneCalls.ReserveSpot.Name));
        ThisPlayer.Begin(new(NetworkManager.Instance!));
        Until(() => heard.Contains(SceneCalls.Register.Name));
        Assert.False(race.racer);
    }

    [Fact]
    public void Who_looks_for_a_match_may_race_meanwhile()
    {
        PlayerManagerInGame.isMods = true;
        try
        {
            Stop(0);
            Until(() => race.racer);
        }
        finally { PlayerManagerInGame.isMods = false; }
    }

    [Fact]
    public void Two_who_stop_are_called_start_together_and_the_board_tells_who_arrives()
    {
        Stop(1);
        Until(() => race.racer);
        Assert.True(ThisPlayer.Car!.IsOnMark);
        Play(3);
        Assert.Null(race.Start);
        Enter(2);
        Until(() => IsRunning && race.last15Started && start > 0);
        Assert.Equal(race.Start!.Value, start, 3);
        Until(() => race.Route is not null);
        Assert.InRange(race.Left, -0.3f, 0);
        Assert.False(ThisPlayer.Car.IsOnMark);
        // Who looks on or was late is no racer.
        Assert.False(race.raceSpots[0].Object.Shown);

        // He is seen where he stands, whatever he says.
        his.Call(SceneCalls.Standing, "somebody else");
        Play(1);
        Assert.Empty(race.Standings);
        SceneObject car = new("Car") { Position = new(0, 1, 100) };
        Players.All.Add(new(car, "rival", rival.Me!.Actor * ViewIds.Each + 1));
        his.Call(SceneCalls.Standing, "somebody else");
        Until(() => race.Standings.Count == 1);
        Assert.Equal("rival", race.Standings[0].Player.Name);
        foreach (float far in (float[])[50, 100])
        {
            Assert.Equal(far, race.Route!.Current!.Object.Position.Z);
            ThisPlayer.Car.StandAt(new(0, 0.8f, far), Quaternion.Identity);
            Play(0.3f);
        }
        Until(() => !IsRunning && race.Start is null);
        Assert.Equal(["rival", me.Name], race.Standings.Select(arrival => arrival.Player.Name));
        Assert.Equal([me.Name], told);
        Assert.True(ThisPlayer.IsFree);
        Until(() => race.raceSpots[0].Object.Shown);
        Play(0.3f);
        Assert.Single(heard, "FinishRace");
        Players.All.Clear();
    }

    /// <summary>Places lie six metres behind one another, and a bus is twice as long.</summary>
    [Fact]
    public void A_bus_in_the_place_behind_him_throws_no_racer_out_of_his_own()
    {
        new SceneObject("Pairs").Add(new CollisionPreventionSystem());
        var mark = race.raceSpots[1].Mark.Position with { Y = 0.8f };
        SpokenCar bus = new(rival.Spawn("bus", mark - 6 * Vector3.UnitZ, Quaternion.Identity), rival.FindView(Rooms.ViewOf(ThisPlayer.Car!.Object)!.Id)!);
        void Stay() => bus.Say(mark - 6 * Vector3.UnitZ, default);
        for (int i = 0; i < 30; i++)
        {
            Stay();
            Play(0.1f);
        }
        Stop(1);
        Until(() => { Stay(); return race.racer; });
        Enter(2);
        Until(() => { Stay(); return race.Route is not null; });
        for (int i = 0; i < 20; i++)
        {
            Stay();
            Play(0.1f);
        }
        Assert.InRange(Vector3.Distance(mark, ThisPlayer.Car.Object.Position), 0, 0.3f);
    }

    [Fact]
    public void Whoever_is_left_alone_waits_on_and_a_race_of_nobody_ends()
    {
        Stop(1);
        Until(() => race.racer);
        Enter(2);
        Until(() => race.last15Started);
        his.Call(SceneCalls.Register, false);
        Until(() => race.Start is null && !IsRunning);
        Assert.True(race.racer && ThisPlayer.Car!.IsOnMark && !race.raceSpots[2].spotTaken);
        Enter(3);
        Until(() => race.Route is not null);
        race.CancelRace();
        rival.Leave();
        Until(() => !IsRunning && race.Start is null);
        Assert.True(ThisPlayer.IsFree);
    }

    [Fact]
    public void Whoever_goes_back_to_his_ring_stands_in_no_car_of_the_town()
    {
        Stop(1);
        Enter(2);
        Until(() => race.Route is not null);
        var other = Assets.Load<Template>("New Traffic Cars/golf")!.Create(null, made => made.Position = race.raceSpots[0].Mark.Position);
        // Somebody has thrown it there.
        (other.Active, other.Active) = (false, true);
        Assert.Single(TrafficCar.All);
        ThisPlayer.Recover!();
        Play(1);
        Assert.Empty(TrafficCar.All);
    }

    [Fact]
    public void Of_two_who_are_called_to_the_last_place_at_once_both_get_one()
    {
        List<string> told = [];
        RacingSystem.SomebodyWaits += driver => told.Add(driver.Name);
        Enter(1);
        var third = table.Player("third");
        third.Join("ride");
        Until(() => me.Players.Count == 3);
        third.SceneView(ViewIds.StreetRace).Call(SceneCalls.ReserveSpot, 0);
        third.SceneView(ViewIds.StreetRace).Call(SceneCalls.Register, true);
        Until(() => race.IsAsked);
        // He has pressed first, and this game has not heard it.
        his.Call(SceneCalls.ReserveSpot, 3);
        race.TeleportToSpot();
        Until(() => race.racer);
        Assert.Equal([me.Name, rival.Name], race.raceSpots.Skip(2).Select(spot => spot.Taken?.Name));
        Assert.Equal([rival.Name], told);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_registers_and_never_drives_keeps_no_places_closed(bool hasPlace)
    {
        Stop(1);
        Until(() => race.racer);
        if (hasPlace) Enter(2);
        else his.Call(SceneCalls.Register, true);
        Play(3);
        Assert.Equal(hasPlace, race.Start is not null);
        if (!hasPlace) return;
        Until(() => race.Route is not null);
        race.Arrive();
        Play(60);
        Assert.Equal((null, false), (race.Start, IsRunning));
    }

    [Fact]
    public void Who_stood_in_a_jam_and_drives_on_is_waited_for()
    {
        Stop(1);
        Until(() => race.racer);
        Enter(2);
        Until(() => race.Route is not null);
        SceneObject car = new("Car") { Position = new(0, 1, 100) };
        Players.All.Add(new(car, "rival", rival.Me!.Actor * ViewIds.Each + 1));
        Play(30);
        car.Position = new(0, 1, 40);
        Play(15);
        Stand(new(60, 0, 0));
        Play(2);
        car.Position = new(0, 1, 100);
        his.Call(SceneCalls.Standing, "rival");
        Until(() => race.Standings.Count == 1);
        Play(3);
        Assert.True(race.racer);
        // Now nobody waits for him any longer.
        Play(45);
        Assert.Equal([null], told);
        Players.All.Clear();
    }

    [Fact]
    public void Who_comes_later_hears_of_the_places_and_the_call()
    {
        Stop(1);
        Until(() => race.racer);
        Enter(2);
        Until(() => race.last15Started);
        var late = table.Player("late");
        late.Join("ride");
        Until(() => me.Players.Count == 3);
        List<string> told = [];
        foreach (var call in (RoomCall[])[SceneCalls.LastSeconds, SceneCalls.ReserveSpot, SceneCalls.Register])
            late.SceneView(ViewIds.StreetRace).On(call, (_, content) => told.Add($"{call.Name} {content[0]}"));
        late.Spawn(Database.StarterCar, new(50, 1, 0), System.Numerics.Quaternion.Identity);
        Play(0.5f);
        Assert.Equal(["Last15 0", "ReserveSpot 1", "RegisterPlayer True"], told);
    }

    [Fact]
    public void Whoever_comes_back_onto_a_place_that_another_has_taken_leaves_it_to_him()
    {
        RacingSystem.SomebodyWaits += driver => told.Add(driver.Name);
        var car = NetworkManager.Instance!.localCr;
        NetworkManager.Instance.localCr = null;
        Play(0.1f);
        NetworkManager.Instance.localCr = car;
        Stop(1);
        Play(0.5f);
        // He says so to whoever has just come.
        Enter(1);
        Play(3);
        Assert.Equal((false, "rival"), (race.racer, race.raceSpots[1].Taken?.Name));
        Assert.Equal(["rival"], told);
    }
}
