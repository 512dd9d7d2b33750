using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>A parking race against a client that says what another game would.</summary>
public sealed class ParkingRaceTests : RoomMenuTest
{
    const int Bays = 12;

    readonly RoomClient other;
    readonly RoomView his;
    readonly ParkinRaceGameDatas race;
    readonly ParkRaceStartPointScript start;
    readonly ParkReturnToLobby again;

    static Database Save => Database.Instance;

    public ParkingRaceTests()
    {
        Prefstore.SetString("currentMode", "ParkingRace");
        var (options, properties) = Lobby.GetRoomOptionsQuiz(PlayMode.ParkingRaceMode, 2, Quarv.Weather.Quiz);
        me.Create("race", options, properties);
        Until(() => me.State == RoomState.InRoom);
        other = table.Player("Ilse");
        other.Join("race");
        _ = Scenes.Load(City);
        Play(0.5f);
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        race = new SceneObject("Race").Add(new ParkinRaceGameDatas());
        again = race.Object.Add(new ParkReturnToLobby());
        start = race.Object.Add(new ParkRaceStartPointScript
        {
            ParkingRaceGameDatas = race, LevelA = Half(-50), LevelB = Half(50), spawn1 = At(-20), spawn2 = At(20), anim_spawn1 = At(-30), anim_spawn2 = At(30),
        });
        Play(0.3f);
        his = other.Spawn(Database.StarterCar, new(30, 1, 0), Quaternion.Identity);
        his.Call(CarCalls.NameIcon, "no icon", "Somebody else");
        his.Call(CarCalls.ConnectScene, 7);
    }

    static Pose At(float x) => Pose.Identity with { Position = new(x, 0, 0) };

    static ParkRaceBusStopScript[] Half(float x) => [.. Enumerable.Range(0, Bays).Select(i =>
    {
        SceneObject stop = new("Stop lot"), area = stop.AddChild("Area");
        stop.Position = new(x, 0, 10 * i);
        return stop.Add(new ParkRaceBusStopScript { area = area.Add(new ParkRaceBusStopAreaScript()) });
    })];

    void Begin() => Until(() => race.Phase == ParkingPhase.Race);

    /// <summary>Only the room's clock runs.</summary>
    void End()
    {
        table.Run(ParkinRaceGameDatas.RaceTime);
        Until(() => race.Phase == ParkingPhase.Over);
    }

    void Park() => start.NextStop(start.Target!);

    /// <summary>The rival's car is seen in so many bays, one after the other.</summary>
    void HeStandsIn(int bays)
    {
        foreach (int bay in start.levelMixs.Take(bays))
        {
            start.otherBus!.Get<RigidBody>()!.Teleport(start.otherBusStops[bay].Object.Position, Quaternion.Identity);
            Play(0.1f);
        }
    }

    void Bump()
    {
        start.collide();
        Play(2.2f);
    }

    [Fact]
    public void Clock_cars_and_bays_begin_with_GO_and_the_rest_is_counted()
    {
        Until(() => race.Phase == ParkingPhase.Film);
        Assert.True(start.bus!.Get<VHC_CarControllerV3>()!.IsOnMark);
        Assert.Equal(("Ilse", "0"), (race.other!.playerNickname, race.other.playerIcon));
        start.collide();
        new SceneObject("Display").Put(new Canvas(Depth.Mode, new ParkingDisplay(race)));
        Begin();
        Assert.False(start.bus.Get<VHC_CarControllerV3>()!.IsOnMark);
        Until(() => Reads($"{race.kalanSure.Milliseconds:000}"));
        Assert.Equal((0, 1), (race.owner.faultCount, start.busStops.Count(stop => stop.Object.Active)));
        Play(2.2f);
        for (int i = 1; i < Bays; i++) Park();
        Park();
        Assert.Equal(Bays - 1, race.owner.playerScore);
        HeStandsIn(3);
        his.Call(CarCalls.BusStops, Bays, 3);
        his.Call(CarCalls.BusStops, 4, 100);
        his.Call(CarCalls.BusStops, 4, 3);
        Play(0.3f);
        Assert.Equal((3, true), (race.other.playerScore, start.otherBusStops[4].Object.Active));
        start.collide();
        start.collide();
        Assert.Equal(1, race.owner.faultCount);
        End();
        Assert.Equal((2, 8, 200), (ParkRaceResultScreen.isWin, race.Result!.wingold, race.Result.winxp));
    }

    [Fact]
    public void Who_leaves_before_his_car_is_there_has_a_name()
    {
        Play(0.1f);
        var early = new SceneObject("Early").Add(new ParkinRaceGameDatas());
        other.Leave();
        Play(0.3f);
        Assert.Equal((ParkingPhase.Over, "Ilse"), (early.Phase, early.other?.playerNickname));
    }

    [Theory]
    [InlineData(3, 0, 2), InlineData(2, 0, 1), InlineData(2, 1, 2), InlineData(1, 1, 0)]
    public void More_bays_win_and_then_fewer_bumps(int bays, int hisBumps, int outcome)
    {
        Begin();
        for (int i = 0; i < bays; i++) Park();
        HeStandsIn(2);
        his.Call(CarCalls.BusStops, 1, 2);
        if (hisBumps > 0) other.Raise(ParkingEvents.Fault, hisBumps);
        Play(0.2f);
        End();
        Assert.Equal(outcome, ParkRaceResultScreen.isWin);
    }

    [Fact]
    public void Nobody_wins_by_bays_in_which_nobody_has_seen_him()
    {
        Begin();
        Park();
        Park();
        his.Call(CarCalls.BusStops, 1, Bays - 1);
        Play(0.2f);
        End();
        Assert.Equal((1, 2), (race.other!.playerScore, ParkRaceResultScreen.isWin));
    }

    [Fact]
    public void Five_bumps_lose_and_three_bring_nothing()
    {
        Begin();
        Play(2.2f);
        bool told = false;
        other.On(ParkingEvents.Lost, (_, _) => told = true);
        for (int i = 0; i < 5; i++) Bump();
        Assert.Equal((ParkingPhase.Over, 0, true), (race.Phase, ParkRaceResultScreen.isWin, told));
        Assert.Equal((0, 0), ParkRaceResultScreen.RewardOf(2, 3));
    }

    [Fact]
    public void A_fifth_bump_in_the_last_moment_counts()
    {
        Begin();
        table.Run(ParkinRaceGameDatas.RaceTime);
        Until(() => race.Phase == ParkingPhase.Stopped);
        other.Raise(ParkingEvents.Lost, 5, 0, 0, 50);
        Until(() => race.Phase == ParkingPhase.Over);
        Assert.Equal(2, ParkRaceResultScreen.isWin);
    }

    [Fact]
    public void A_win_before_the_start_is_one_and_pays_nothing()
    {
        long gold = Save.Gold;
        other.Leave();
        Until(() => race.Phase == ParkingPhase.Over);
        Assert.Equal((2, 1, gold), (ParkRaceResultScreen.isWin, Save.MultiplayerStats["parkingRace"], Save.Gold));
    }

    [Fact]
    public void Gold_of_a_day_ends_once_more_than_forty_were_paid()
    {
        (ParkRaceResultScreen.isWin, Save.ParkingRaceWinLimit) = (2, 40);
        long gold = Save.Gold;
        DailyLimitHandler day = new() { mode = PlayMode.ParkingRaceMode };
        Assert.False(day.IsFull);
        ParkRaceResultScreen first = new(0, true), second = new(0, true);
        Assert.True(day.IsFull);
        Assert.Equal((10, 0, 300, true), (first.wingold, second.wingold, second.winxp, second.IsWithheld));
        Assert.Equal((gold + 10, 60), (Save.Gold, Save.ParkingRaceWinLimit));
        Save.ParkingRaceWinLimitTime = SafeDateTime.UtcNow.AddDays(-1.1);
        Assert.Equal(10, new ParkRaceResultScreen(0, true).wingold);
    }

    [Fact]
    public void Two_who_both_ask_have_agreed_and_a_wish_can_be_taken_back()
    {
        int restarts = 0;
        again.Restarts += () => restarts++;
        Begin();
        other.Raise(ParkingEvents.Lost, 5, 0, 30, 0);
        Until(() => race.Phase == ParkingPhase.Over);
        Assert.Equal(30, race.kalanSure.Seconds);
        other.Raise(ParkingEvents.RematchAsked);
        Until(() => again.IsAsked);
        other.Raise(ParkingEvents.Emote);
        Until(() => !again.IsAsked);
        again.ResetGameRequest();
        other.Raise(ParkingEvents.RematchAnswer, false);
        Until(() => again.IsRefused);
        again.ResetGameRequest();
        Assert.Equal(0, restarts);
        other.Raise(ParkingEvents.RematchAsked);
        Until(() => restarts == 1);
    }
}
