using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The hall before a race: who is there, and what ends a start.</summary>
public sealed class MeetingTests : RoomMenuTest
{
    static ParkMeetingHandler Hall => Scenes.Find<ParkMeetingHandler>()!;

    static OTDrivingHandler Traffic => Scenes.Find<OTDrivingHandler>()!;

    RoomClient Rival(string name, PlayMode mode = PlayMode.ParkingRaceMode)
    {
        var rival = table.Player(name);
        rival.JoinRandom("", mode == PlayMode.OnlineTrafficDriving ? OTDrivingHandler.Players : 2,
            [new(RoomKeys.Map, Compare.Equal, (int)Quarv.Weather.Quiz), new(RoomKeys.Mode, Compare.Equal, (int)mode)]);
        table.Run();
        return rival;
    }

    [Theory]
    [InlineData(PlayMode.ParkingRaceMode), InlineData(PlayMode.OnlineTrafficDriving), InlineData(PlayMode.Quiz)]
    public void Two_who_look_at_the_same_moment_meet(PlayMode mode)
    {
        if (mode == PlayMode.Quiz) Way<QuizLobby>(QVLobbyType.Quiz).OpenQuiz();
        else (mode == PlayMode.ParkingRaceMode ? (MeetingHandler)Hall : Traffic).Search();
        Until(() => me.State == RoomState.Entering);
        // His wish has arrived, and no answer.
        line.Poll();
        var other = Rival("Ilse", mode);
        Until(() => me.State == RoomState.InRoom && me.Players.Count == 2);
        Assert.Equal(RoomState.InRoom, other.State);
    }

    [Theory]
    [InlineData(MatchmakingSystem.Parking), InlineData(MatchmakingSystem.Traffic)]
    public void Whoever_wants_another_round_comes_back_into_the_hall(string mode)
    {
        MatchmakingSystem.Again(mode);
        _ = Scenes.Load(Constants.Menu);
        Until(() => MeetingHandler.Current?.QueueName == mode);
    }

    [Fact]
    public void Whoever_goes_elsewhere_before_another_round_has_found_its_hall_stays_there()
    {
        // The way back waits for the game server.
        QVSocketManager.alreadyConnected = false;
        MatchmakingSystem.Again(MatchmakingSystem.Parking);
        _ = Scenes.Load(Constants.Menu);
        Play(1);
        Traffic.Search();
        Until(() => Traffic.State == MeetingState.Waiting);
        string room = me.RoomName;
        Play(20);
        Assert.Equal((MeetingState.Waiting, room), (Traffic.State, me.RoomName));
    }

    [Fact]
    public void The_clock_of_the_hall_begins_with_whoever_is_there_now()
    {
        Traffic.Search();
        Until(() => me.State == RoomState.InRoom);
        var first = Rival("Ilse", PlayMode.OnlineTrafficDriving);
        Until(() => Traffic.WaitsFor is > 14);
        first.Leave();
        Play(16);
        // A former master may have gone without taking it back.
        me.SetRoom(new() { [OTDrivingHandler.Queue] = me.Clock - 1 });
        Play(0.3f);
        Rival("Jonas", PlayMode.OnlineTrafficDriving);
        Until(() => Traffic.Members.Count == 2);
        Play(0.5f);
        Assert.Equal(MeetingState.Waiting, Traffic.State);
        Assert.InRange(Traffic.WaitsFor!.Value, 13, 15);
    }

    [Fact]
    public void The_rival_sees_the_car_that_one_has_chosen_while_one_waited()
    {
        Scenes.Find<MainMenu>()!.Open("ParkMeeting");
        Until(() => Hall.State == MeetingState.Waiting);
        Play(1);
        // A click on it leads into the garage.
        Scenes.Find<MyGarageTouchControl>()!.MyGarageOnClick();
        Until(() => MenuPage.Top is GaragePage);
        Database.Instance.CurrentCar = Database.Instance.Cars.First(car => car != Database.Instance.CurrentCar);
        var rival = Rival("Ilse");
        Until(() => me.Paused);
        Until(() => rival.Players.Single(player => player.Name == "me").Get<string>("data") == (string?)VxPlayerData.Card()["data"]);
    }

    [Fact]
    public void A_rival_is_heard_also_after_a_room_in_which_all_engines_were_off()
    {
        Ride("ride", Quarv.Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => MenuPage.Top is RoomPage);
        Rooms.Leave();
        Until(() => MenuPage.Top is null && me.State == RoomState.Lobby);
        Scenes.Find<MainMenu>()!.Open("TrafficMeeting");
        Until(() => Traffic.State == MeetingState.Waiting);
        Rival("Ilse", PlayMode.OnlineTrafficDriving);
        // A busy machine may make the car for longer than the start waits.
        Until(() => Traffic.WaitsFor is not null);
        me.SetRoom(new() { [OTDrivingHandler.Queue] = null });
        VHC_CarControllerV3? Guest() => Scenes.FindAll<SpawnCarTest>().Find(place => place.Opponent is not null)?.Opponent;
        Until(() => Guest() is not null);
        Play(6);
        Assert.True(Guest()!.engineRunning);
    }

    [Fact]
    public void The_second_one_closes_the_hall_and_whoever_leaves_ends_the_start()
    {
        string why = "";
        Hall.Closed += told => why = told;
        Hall.Search();
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal((MeetingState.Waiting, null), (Hall.State, Hall.StartsIn));
        var rival = Rival("Ilse");
        Until(() => Hall.State == MeetingState.Starting);
        Play(0.3f);
        Assert.Equal(("Ilse", false), (Hall.Members[1].Name, me.Options.Open));
        Assert.NotEqual(RoomState.InRoom, Rival("a third one").State);
        rival.Raise(ParkingEvents.Emote, EmoteController.Emotes[2]);
        rival.Raise(ParkingEvents.Emote, "no emote");
        Play(0.3f);
        Assert.Equal(EmoteController.Emotes[2], Hall.EmoteOf(Hall.Members[1]));
        rival.Leave();
        Until(() => Hall.State == MeetingState.Away);
        Assert.Equal("Ilse has left", why);
        Play(5);
        Assert.Equal(Constants.Menu, Scenes.Active.Name);
    }
}
