using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Two of a shared city agree on a drag race, and both games reckon the same winner.</summary>
public sealed class DragRaceTests : RoomMenuTest
{
    readonly RoomClient other;
    readonly RoomView his;
    readonly DragRaceTest race;
    DragRaceRPCInfo? heard;

    public DragRaceTests()
    {
        other = Ride("ride", Weather.Day);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        SceneObject home = new("Race"), finish = home.AddChild("Finish");
        race = home.Add(new DragRaceTest { position1 = Pose.Identity, position2 = Pose.Identity with { Position = new(7, 0, 0) }, finishObject = finish });
        var own = NetworkManager.Instance!.localCr = NetworkManager.Bring(Database.StarterCar, Pose.Identity);
        if (own.Get<DragRaceCar>() is null) own.Add(new DragRaceCar());
        his = other.Spawn(Database.StarterCar, new(20, 1, 0), Quaternion.Identity);
        Play(0.3f);
        var mine = other.FindView(Rooms.ViewOf(own)!.Id)!;
        foreach (var call in (RoomCall[])[CarCalls.RaceRequest, CarCalls.RaceAnswer, CarCalls.RaceStart, CarCalls.RaceFinish, CarCalls.RaceQuit])
            mine.On(call, (_, content) => heard = Utils.FromJson<DragRaceRPCInfo>((string)content[0]!));
        foreach (var car in Scenes.FindAll<RoomObject>()) if (car.Object.Get<DragRaceCar>() is null) car.Object.Add(new DragRaceCar());
    }

    void Say(RoomCall call, DragRaceRPCInfo info) => his.Call(call, info.ToJson());

    [Theory]
    [InlineData(9f, false, 0), InlineData(1000f, true, 1), InlineData(null, true, 1)]
    public void The_shorter_time_wins_and_who_never_arrives_has_lost(float? seconds, bool wins, int count)
    {
        NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!.SendRaceRequest(other.Name);
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequest });
        heard!.rpcType = DragRaceRPCType.RaceRequestAnswer;
        heard.requestAnswer = true;
        Say(CarCalls.RaceAnswer, heard);
        Until(() => race.isPlaying && heard is { rpcType: DragRaceRPCType.RaceStart });
        Until(() => other.Properties.Get<bool>(DragRaceTest.Running));
        Until(() => race.Left is > 0 and < 3);
        Until(() => race.finishObject.Active);
        // Whoever crosses the strip drives through them.
        Assert.True(race.Races(me.Name) && race.Races(other.Name) && !race.Races("somebody"));
        Play(10);
        if (seconds is { } time)
        {
            (heard!.rpcType, heard.receivePlayerFinishTime, heard.receivePlayerFinished) = (DragRaceRPCType.FinishTime, time, true);
            Say(CarCalls.RaceFinish, heard);
        }
        race.DragRaceFinishRequest(150);
        Until(() => race.Result is not null);
        Assert.Equal((wins, count, false), (race.Result!.HasWon, Database.Instance.DragRaceWinCount, race.isPlaying));
        // Whoever has lost reads his own time.
        Assert.InRange(race.Result.Seconds!.Value, 9.5f, 10.5f);
        Until(() => !other.Properties.Get<bool>(DragRaceTest.Running));
        // A decided race stays decided.
        (heard!.rpcType, heard.receivePlayerFinishTime, heard.receivePlayerFinished) = (DragRaceRPCType.FinishTime, 1, true);
        Say(CarCalls.RaceFinish, heard);
        Play(1);
        Assert.Equal((wins, count), (race.Result!.HasWon, Database.Instance.DragRaceWinCount));
        Assert.False(race.Races(me.Name));
    }

    [Fact]
    public void Nobody_is_left_standing_on_his_mark_by_a_no_that_follows_a_yes()
    {
        NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!.SendRaceRequest(other.Name);
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequest });
        (heard!.rpcType, heard.requestAnswer) = (DragRaceRPCType.RaceRequestAnswer, true);
        var answer = heard;
        Say(CarCalls.RaceAnswer, answer);
        Until(() => race.isPlaying);
        answer.requestAnswer = false;
        Say(CarCalls.RaceAnswer, answer);
        Play(DragRaceTest.Lead + 4);
        Assert.False(ThisPlayer.Car!.IsOnMark);
    }

    [Fact]
    public void A_question_that_nobody_answers_ends_for_both()
    {
        new SceneObject("Ground").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(100, 1, 100) });
        var car = NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!;
        car.SendRaceRequest(other.Name);
        Until(() => race.Asked == other.Name);
        Play(DragRaceTest.RequestPatience + 3);
        Assert.False(car.isRequestPlayer);
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name };
        Say(CarCalls.RaceRequest, asks);
        Until(() => race.loadUI);
        // Nobody says yes for another.
        (asks.rpcType, asks.requestAnswer) = (DragRaceRPCType.RaceRequestAnswer, true);
        Say(CarCalls.RaceAnswer, asks);
        Play(1);
        Assert.True(race is { loadUI: true, isPlaying: false });
        Until(() => !race.loadUI);
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequestAnswer, requestAnswer: false });
        car.SendRaceRequest(other.Name);
        Until(() => race.Asked == other.Name);
        // Whoever can't race answers at once: the player hears why nothing comes.
        string told = "";
        DragRaceTest.Refused += name => told = name;
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequest });
        heard!.rpcType = DragRaceRPCType.RaceRequestAnswer;
        Say(CarCalls.RaceAnswer, heard);
        Until(() => told == other.Name && race.Asked is null);
    }

    /// <summary>One question counts in both games, and the other one is the yes to it.</summary>
    [Theory]
    [InlineData("adam"), InlineData("zoe")]
    public void Two_who_ask_each_other_at_the_same_moment_race(string name)
    {
        new SceneObject("Ground").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(100, 1, 100) });
        var rival = table.Player(name);
        rival.Join("ride");
        Until(() => me.Players.Count == 3);
        var car = rival.Spawn(Database.StarterCar, new(-20, 1, 0), Quaternion.Identity);
        Play(0.3f);
        foreach (var each in Scenes.FindAll<RoomObject>()) if (each.Object.Get<DragRaceCar>() is null) each.Object.Add(new DragRaceCar());
        NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!.SendRaceRequest(name);
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = name, receivePlayerID = me.Name };
        car.Call(CarCalls.RaceRequest, asks.ToJson());
        Until(() => heard is not null);
        Play(1);
        if (name == "adam")
        {
            Assert.Equal(("adam", true), (heard!.sendRequestPlayerID, heard.requestAnswer));
            (asks.rpcType, asks.dragRaceStartTimer) = (DragRaceRPCType.RaceStart, (float)rival.Clock + DragRaceTest.Lead);
            car.Call(CarCalls.RaceStart, asks.ToJson());
        }
        else
        {
            Assert.Equal(DragRaceRPCType.RaceRequest, heard!.rpcType);
            (heard.rpcType, heard.requestAnswer) = (DragRaceRPCType.RaceRequestAnswer, true);
            car.Call(CarCalls.RaceAnswer, heard.ToJson());
        }
        Until(() => race.isPlaying);
    }

    [Fact]
    public void Only_two_who_agree_and_race_close_the_strip()
    {
        new SceneObject("Ground").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(100, 1, 100) });
        var third = table.Player("third");
        third.Join("ride");
        void Claim(bool runs)
        {
            third.SetRoom(new() { [DragRaceTest.Running] = runs });
            Play(1);
        }
        Claim(true);
        // A newcomer has not heard who races.
        Assert.False(PlayerManagerInGame.IsReadyForDragRace());
        for (int i = 0; i < 70; i++) Claim(true);
        Say(CarCalls.RaceStart, new() { sendRequestPlayerID = other.Name, receivePlayerID = third.Name, rpcType = DragRaceRPCType.RaceStart });
        Claim(true);
        Assert.True(PlayerManagerInGame.IsReadyForDragRace());
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name };
        Say(CarCalls.RaceRequest, asks);
        Until(() => race.loadUI);
        Agree(asks);
        Claim(false);
        Assert.True(race.Races(me.Name) && race.Races(other.Name) && !PlayerManagerInGame.IsReadyForDragRace());
        asks.rpcType = DragRaceRPCType.RaceQuit;
        Say(CarCalls.RaceQuit, asks);
        Claim(true);
        Assert.True(!race.Races(me.Name) && PlayerManagerInGame.IsReadyForDragRace());
    }

    /// <summary>The player says yes, and is called to the start.</summary>
    void Agree(DragRaceRPCInfo asks)
    {
        race.DragRaceRequest(true);
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequestAnswer, requestAnswer: true });
        (asks.rpcType, asks.dragRaceStartTimer) = (DragRaceRPCType.RaceStart, (float)other.Clock + DragRaceTest.Lead);
        Say(CarCalls.RaceStart, asks);
        Until(() => race.isPlaying);
    }

    static void Hurry() => ThisPlayer.Car!.Rigid.Velocity = new(0, 0, 30);

    [Fact]
    public void A_yes_counts_however_fast_both_drive()
    {
        new SceneObject("Ground").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(100, 1, 1000) });
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name };
        Say(CarCalls.RaceRequest, asks);
        Until(() => race.loadUI);
        Hurry();
        Play(0.1f);
        Assert.False(PlayerManagerInGame.IsSlow);
        Agree(asks);
        race.RaceCanceled();
        Until(() => !race.isPlaying);
        NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!.SendRaceRequest(other.Name);
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequest });
        (heard!.rpcType, heard.requestAnswer) = (DragRaceRPCType.RaceRequestAnswer, true);
        Hurry();
        Say(CarCalls.RaceAnswer, heard);
        Until(() => race.isPlaying && ThisPlayer.Car!.IsOnMark);
    }

    [Fact]
    public void Who_wants_no_races_is_not_asked_in_the_next_city_either()
    {
        DragRaceTest.dragRaceOptionsValue = false;
        race.Object.Destroy();
        var next = new SceneObject("Next").Add(new DragRaceTest { position1 = Pose.Identity, position2 = Pose.Identity, finishObject = new("Finish") });
        Say(CarCalls.RaceRequest, new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name });
        Until(() => heard is { rpcType: DragRaceRPCType.RaceRequestAnswer, requestAnswer: false });
        Assert.False(next.loadUI);
    }

    [Fact]
    public void Who_has_said_yes_in_vain_drives_on_and_hears_it()
    {
        string told = "";
        DragRaceTest.Refused += name => told = name;
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name, requestAnswer = true };
        Say(CarCalls.RaceRequest, asks);
        Until(() => race.loadUI);
        // Nobody is called who hasn't said yes.
        (asks.rpcType, asks.dragRaceStartTimer) = (DragRaceRPCType.RaceStart, (float)other.Clock + DragRaceTest.Lead);
        Say(CarCalls.RaceStart, asks);
        Play(0.5f);
        Assert.False(race.isPlaying);
        race.DragRaceRequest(true);
        Until(() => told == other.Name);
        Assert.False(race.isPlaying || ThisPlayer.Car!.IsOnMark);
    }

    [Fact]
    public void One_who_leaves_lets_go_of_the_other()
    {
        DragRaceRPCInfo asks = new() { sendRequestPlayerID = other.Name, receivePlayerID = me.Name };
        Say(CarCalls.RaceRequest, asks);
        Until(() => race.loadUI);
        Agree(asks);
        int told = 0;
        DragRaceTest.Stopped += () => told++;
        other.Leave();
        Until(() => !race.isPlaying);
        Assert.Equal(1, told);
        Assert.Equal(Axes.None, ThisPlayer.Car?.Rigid.Frozen ?? Axes.None);
        Until(() => !me.Properties.Get<bool>(DragRaceTest.Running));
    }
}
