using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The other two begin a match in the arena without this game.</summary>
public sealed class LateArenaTests : RoomMenuTest
{
    readonly RoomClient first, rival;
    double start;

    public LateArenaTests()
    {
        first = table.Player("first");
        first.JoinOrCreate("arena", new(4), new() { [RoomKeys.Mode] = (int)PlayMode.OnlineBattleRoyale, ["OBRLevelOrder"] = "[1,0,2,3,4]" });
        table.Run();
        rival = table.Player("rival");
        rival.Join("arena");
        table.Run();
        OBRManager.Enter("arena");
        Until(() => me.State == RoomState.InRoom && me.Players.Count == 3);
        Rooms.Paused = true;
        first.Spawn(Database.StarterCar, new(-10, 1, 10), Quaternion.Identity);
        rival.Spawn(Database.StarterCar, new(10, 1, 10), Quaternion.Identity);
        table.Run();
    }

    RoomClient Third()
    {
        var third = table.Player("third");
        third.Join("arena");
        table.Run();
        third.Spawn(Database.StarterCar, new(0, 1, 10), Quaternion.Identity);
        return third;
    }

    void Start(params RoomClient[] more)
    {
        first.Raise(ArenaEvents.GameStart, more.Prepend(rival).Prepend(first).Select(driver => driver.Me!.Actor).ToJson());
        Play(3);
        start = first.Clock;
        first.Raise(ArenaEvents.StartGameTime, start);
    }

    OnlineBattleRoyaleSystem Arrive()
    {
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        new SceneObject("Deck").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(120, 1, 120) });
        new SceneObject("Kind").Add(new OBRManager());
        new SceneObject("Scene").Add(new VHC_SceneManager());
        CameraRig.Build(new SceneObject("View"));
        var match = new SceneObject("Match").Add(new OnlineBattleRoyaleSystem
        {
            Deck = 0, Centres = [.. Enumerable.Range(0, 8).Select(i => new Vector3(0, 0, 5 * i))],
            positions = [.. Enumerable.Range(0, 4).Select(i => Pose.Identity with { Position = new(-15 + 10 * i, 0, 0) })],
        });
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        Play(1);
        return match;
    }

    [Fact]
    public void Each_stands_on_a_mark_of_his_own_although_somebody_has_left_before_the_start()
    {
        Arrive();
        Until(() => ThisPlayer.Car is { IsOnMark: true, Object.Position.X: < -4 });
        rival.Leave();
        first.Raise(ArenaEvents.GameStart, new[] { first.Me!.Actor, me.Me!.Actor }.ToJson());
        Until(() => ThisPlayer.Car!.Object.Position.X > 4);
        Assert.True(ThisPlayer.Car!.IsOnMark);
    }

    [Fact]
    public void Nobody_begins_alone_when_the_last_rival_has_gone_who_should_have_begun()
    {
        var match = Arrive();
        rival.Leave();
        Until(() => Players.All.Count == 2 && ThisPlayer.Car is not null);
        match.Stood -= OnlineBattleRoyaleSystem.WaitsFor;
        Play(1);
        first.Leave();
        Until(() => me.IsMaster);
        Play(1);
        Assert.Equal((ArenaPhase.Waiting, true), (match.Phase, match.IsAlone));
    }

    [Fact]
    public void Two_friends_whose_rivals_do_not_come_win_nothing()
    {
        Prefstore.SetString(OBRManager.Kind, "");
        Third();
        var match = Arrive();
        first.Leave();
        rival.Leave();
        Until(() => me.IsMaster && ThisPlayer.Car is not null);
        match.Stood -= OnlineBattleRoyaleSystem.WaitsFor;
        Play(3);
        Assert.Equal((2, ArenaPhase.Waiting, true), (Players.All.Count, match.Phase, match.IsAlone));
    }

    [Fact]
    public void Whoever_waits_for_a_rival_who_still_opens_the_arena_is_not_told_that_nobody_came()
    {
        var match = Arrive();
        first.Leave();
        rival.Leave();
        var slow = table.Player("slow");
        slow.Join("arena");
        Until(() => me.Players.Count == 2 && ThisPlayer.Car is not null);
        match.Stood -= OnlineBattleRoyaleSystem.WaitsFor;
        new SceneObject("Pages").Put(new Canvas(0, new ArenaPages(match)));
        Play(1);
        Assert.Equal((1, false), (Players.All.Count, match.IsAlone));
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.ToString() == "1/4");
        slow.Leave();
        Until(() => match.IsAlone);
    }

    /// <summary>Seconds after the start; without, he comes a moment before it.</summary>
    [Theory]
    [InlineData(null), InlineData(2), InlineData(30)]
    public void Who_comes_too_late_only_watches_and_wins_nothing(int? late)
    {
        if (late is { } seconds)
        {
            Start();
            Play(seconds);
        }
        var match = Arrive();
        if (late is null)
        {
            Assert.NotNull(ThisPlayer.Car);
            Start();
        }
        Play(1);
        Assert.Equal((ArenaPhase.Rounds, 2, null, null), (match.Phase, match.Match!.Players.Count, match.Me, ThisPlayer.Car));
        Assert.Equal(start, match.Start);
        Assert.NotNull(match.Watched);
        Play(16);
        first.Raise(ArenaEvents.TimeOut, "first", false, (int)OBRGameStatus.Finish);
        Until(() => match.Phase == ArenaPhase.Over);
        Assert.True(match.Match.HasWon(rival.Me!.Actor));
        Assert.Equal(new OBRResultManager(false, new()), match.Result);
    }

    [Fact]
    public void Who_is_out_leaves_the_deck_and_whoever_has_watched_him_goes_on_to_the_next()
    {
        var third = Third();
        Start(third);
        var match = Arrive();
        Play(1);
        var gone = new[] { first, rival, third }.First(driver => driver.Name == match.Watched);
        var car = Players.CarOf(gone.Me!.Actor)!;
        gone.Raise(ArenaEvents.TimeOut, gone.Name, false, (int)OBRGameStatus.TimeOut);
        Play(3);
        Assert.Equal((ArenaPhase.Rounds, false), (match.Phase, car.Active));
        Assert.True(match.Watched is { } next && next != gone.Name);
    }

    [Fact]
    public void Friends_and_rivals_are_told_apart_by_the_colour_of_their_team_also_when_a_car_is_wrapped()
    {
        Prefstore.SetString(OBRManager.Kind, "");
        Database.Instance.CarCustomizationInfos = new() { [Database.StarterCar] = new() { carName = Database.StarterCar, currentWrap = 15, currentLunarIndex = 1 } };
        Arrive();
        Until(() => ThisPlayer.Car is not null);
        Play(1);
        var worn = ThisPlayer.Car!.Object.Get<CarCustomization>()!.Worn;
        Assert.Equal((1, -1, 0), (worn.carBodyColor![0], worn.currentWrap, worn.currentLunarIndex));
        Assert.Equal(15, Database.Instance.CarCustomizationInfos[Database.StarterCar].currentWrap);
    }

    [Fact]
    public void A_truck_leaves_its_trailer_at_home()
    {
        Database.Instance.AddCar("truck");
        Database.Instance.CurrentCar = "truck";
        Database.Instance.CarCustomizationInfos = new() { ["truck"] = new() { carName = "truck", currentTruckTrailer = 1 } };
        Arrive();
        Play(5);
        Assert.Equal("truck(Copy)", ThisPlayer.Car!.Object.Name);
        Assert.Empty(Scenes.FindAll<VHC_TruckTrailer>());
    }
}
