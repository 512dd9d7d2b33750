using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>A race through the traffic against clients that say what other games would.</summary>
public sealed class TrafficRaceTests : RoomMenuTest
{
    readonly RoomClient other;
    OTDGameManager game = null!;
    OnlineTrafficDrivingSpawnPoint start = null!;
    int? given;

    static Database Save => Database.Instance;
    static Vector3 Here => ThisPlayer.Car!.Object.Position;

    public TrafficRaceTests()
    {
        other = table.Player("Ilse");
        other.On(TrafficEvents.Place, (_, content) => given = content[0] as int?);
    }

    /// <param name="leads">Who makes the room.</param>
    void Open(RoomClient leads, RoomClient follows)
    {
        var (options, properties) = Lobby.GetRoomOptionsQuiz(PlayMode.OnlineTrafficDriving, 4, Quarv.Weather.Quiz);
        leads.Create("race", options, properties);
        Until(() => leads.State == RoomState.InRoom);
        follows.Join("race");
        Until(() => follows.State == RoomState.InRoom);
        Prefstore.SetString("currentMode", "OTD");
        _ = Scenes.Load(City);
        Play(0.5f);
        new SceneObject("Manager").Add(new VHC_SceneManager());
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        var home = new SceneObject("Race");
        game = home.Add(new OTDGameManager());
        TrafficDrive level = new([At(0), At(4), At(8), At(12)], new(At(0) with { Position = new(0, 0, 900) }, 10, 3), new([new(0, 0, 0), new(0, 0, 900)], false));
        start = home.Add(new OnlineTrafficDrivingSpawnPoint { levels = [level], Square = At(500), Game = game });
        Play(0.3f);
    }

    static Pose At(float x) => Pose.Identity with { Position = new(x, 0, 0) };

    void Come()
    {
        if (game is null) Open(me, other);
        other.Raise(TrafficEvents.Came, other.Me!.Actor, other.Name, 0);
        Until(() => given is not null);
        other.Raise(TrafficEvents.Stands);
    }

    void Begin()
    {
        Come();
        Until(() => game.Phase == OTDPhase.Race);
    }

    /// <summary>The other one is seen at the finish.</summary>
    void Arrives()
    {
        other.Spawn(Database.StarterCar, new(0, 1, 900), Quaternion.Identity);
        Play(0.3f);
    }

    void Drive() => ThisPlayer.Car!.Rigid.Teleport(Here + new Vector3(0, 0, 100), Quaternion.Identity);

    void Say(int points)
    {
        other.Raise(TrafficEvents.Points, points, 77);
        Play(0.3f);
    }

    [Fact]
    public void The_master_gives_places_and_all_are_held_until_GO()
    {
        Open(me, other);
        Until(() => start.IsPlaced && Here.X < 1);
        Play(1);
        Assert.Equal(OTDPhase.Waiting, game.Phase);
        Come();
        Assert.Equal(1, given);
        Until(() => game.Phase == OTDPhase.Countdown);
        Assert.True(ThisPlayer.Car!.IsOnMark);
        Until(() => game.Phase == OTDPhase.Race);
        Assert.Equal((false, 2), (ThisPlayer.Car.IsOnMark, game.Table!.All.Count));
    }

    [Fact]
    public void Who_has_a_place_is_not_told_again()
    {
        Open(me, other);
        Until(() => start.IsPlaced);
        var (places, changes) = (0, 0);
        other.On(TrafficEvents.Place, (_, _) => places++);
        other.RoomChanged += _ => changes++;
        for (int i = 0; i < 4; i++)
        {
            other.Raise(TrafficEvents.Came, other.Me!.Actor, other.Name, 0);
            Play(0.6f);
        }
        Assert.Equal((1, 1), (places, changes));
    }

    [Fact]
    public void When_the_master_leaves_before_he_has_given_places_the_next_one_does()
    {
        var third = table.Player("Jonas");
        third.On(TrafficEvents.Place, (_, content) => given = content[0] as int?);
        Open(other, me);
        third.Join("race");
        Play(1);
        Assert.False(start.IsPlaced);
        other.Leave();
        Until(() => start.IsPlaced);
        third.Raise(TrafficEvents.Came, third.Me!.Actor, third.Name, 0);
        Until(() => given == 1);
        third.Raise(TrafficEvents.Stands);
        Until(() => game.Phase == OTDPhase.Countdown);
    }

    [Fact]
    public void Whoever_has_the_most_points_when_all_have_arrived_wins_and_is_paid()
    {
        Begin();
        Drive();
        Arrives();
        Say(65);
        Assert.Equal(2, game.Me!.order);
        game.ExpEvent(80);
        Play(0.3f);
        game.GameIsFinishedEvent();
        Play(0.3f);
        Assert.Equal((true, OTDPhase.Race), (game.IsWatching, game.Phase));
        long cash = Save.Cash;
        other.Raise(TrafficEvents.Finished, 1);
        Until(() => game.Phase == OTDPhase.Over);
        Assert.Equal((1, cash + 3000), (game.Result!.myPlayerInfo.order, Save.Cash));
    }

    [Fact]
    public void Who_watches_sees_the_next_one_when_his_driver_has_arrived()
    {
        var third = table.Player("Jan");
        Open(me, other);
        third.Join("race");
        Until(() => me.Players.Count == 3);
        third.Raise(TrafficEvents.Stands);
        Begin();
        CameraRig.Build(new SceneObject("View"));
        Drive();
        Arrives();
        third.Spawn(Database.StarterCar, new(8, 1, 500), Quaternion.Identity);
        Play(0.3f);
        SceneObject? Seen() => VHC_SceneManager.Instance!.activePlayerCamera?.playerCar?.Object;
        game.GameIsFinishedEvent();
        Play(2);
        Assert.Equal(Players.CarOf(other.Me!.Actor), Seen());
        Say(60);
        Play(2);
        Assert.Equal(Players.CarOf(other.Me.Actor), Seen());
        other.Raise(TrafficEvents.Finished, 1);
        Play(2);
        Assert.Equal(Players.CarOf(third.Me!.Actor), Seen());
    }

    [Fact]
    public void Nobody_looks_through_the_bus_behind_him()
    {
        Begin();
        CameraRig.Build(new SceneObject("View"));
        new SceneObject("Street").Add(new RaceStreet(game, start));
        other.Spawn("bus", Here - new Vector3(0, 0, 9), Quaternion.Identity);
        Play(1);
        var bus = Players.CarOf(other.Me!.Actor)!.GetBelow<Visible>(hiddenToo: true)!;
        Assert.False(bus.Enabled);
        ThisPlayer.Car!.Rigid.Teleport(Here + new Vector3(0, 0, 12), Quaternion.Identity);
        Play(1);
        Assert.True(bus.Enabled);
        ThisPlayer.Car.Rigid.Teleport(Here - new Vector3(0, 0, 12), Quaternion.Identity);
        Play(1);
        Assert.False(bus.Enabled);
        // Now he watches it.
        game.GameIsFinishedEvent();
        Play(2);
        Assert.True(bus.Enabled);
    }

    [Theory]
    [InlineData(null, 60), InlineData(0, 900)]
    public void Nobody_is_first_without_a_car_or_with_more_than_there_is_to_be_had(int? place, int points)
    {
        Begin();
        if (place is { } z) other.Spawn(Database.StarterCar, new(4, 1, z), Quaternion.Identity);
        Play(0.3f);
        other.Raise(TrafficEvents.Finished, 1);
        Say(points);
        Assert.Equal((1, 0), (game.Me!.order, game.Table!.Finished));
    }

    [Fact]
    public void Points_come_from_junctions_alone()
    {
        Begin();
        game.Junctions = new([new(0, 300), new(0, 500), new(0, 900)]);
        Arrives();
        table.Run(40);
        Say(85);
        Assert.Equal(1, game.Me!.order);
        foreach (float z in (float[])[300, 500])
        {
            Players.CarOf(other.Me!.Actor)!.Position = new(0, 1, z);
            Play(0.5f);
        }
        Say(85);
        Assert.Equal(2, game.Me!.order);
    }

    [Fact]
    public void Without_points_one_is_out_even_if_the_others_have_arrived()
    {
        Begin();
        Drive();
        Arrives();
        other.Raise(TrafficEvents.Finished, 1);
        Play(0.3f);
        game.ExpEvent(-5);
        Until(() => game.Phase == OTDPhase.Over);
        Assert.Equal((null, 2), (game.Result!.myRewardInfo, game.Result.myPlayerInfo.order));
    }

    [Fact]
    public void Who_still_stands_at_his_start_gets_a_place_but_no_pay()
    {
        Begin();
        table.Run(OTDGameManager.RaceTime);
        Until(() => game.Phase == OTDPhase.Over);
        Assert.Null(game.Result!.myRewardInfo);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Without_a_rival_at_GO_there_is_no_race(bool comes)
    {
        if (comes) Come();
        else Open(me, other);
        if (comes) Until(() => game.Phase == OTDPhase.Countdown);
        other.Leave();
        if (!comes) table.Run(MatchmakingSystem.Arrives);
        Until(() => game.Phase == OTDPhase.Over);
        Assert.Null(game.Result);
    }

    [Theory]
    [InlineData(1, false), InlineData(20, true)]
    public void Whom_all_others_leave_has_won_if_they_have_raced(double seconds, bool isPaid)
    {
        Begin();
        Drive();
        table.Run(seconds);
        other.Leave();
        Until(() => game.Phase == OTDPhase.Over);
        Assert.Equal(isPaid, game.Result!.myRewardInfo is not null);
    }

    [Theory]
    [InlineData(new[] { 50, 50, 60 }, new[] { 3, 2, 1 }), InlineData(new[] { 50, 50, 40 }, new[] { 2, 1, 3 }), InlineData(new[] { 50, 50, 50 }, new[] { 1, 2, 3 })]
    public void Points_decide_the_places(int[] points, int[] places)
    {
        OTDPlayerManager all = new(points.Select((_, i) => new RoomPlayer(i + 1, $"{i}", [])));
        all.CalculatorForExp(points[2], 3);
        Assert.Equal(places, all.All.Select(player => player.order));
    }
}
