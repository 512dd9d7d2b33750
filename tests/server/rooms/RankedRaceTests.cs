using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Ranked races over a straight road: against a client that says what another game would, and against the game itself.</summary>
public sealed class RankedRaceTests : RoomMenuTest
{
    const float Length = 2000;

    RoomClient other = null!;
    OnlineRankedRaceSystem race = null!;
    OnlineRankedRaceUIController flow = null!;

    static Database Save => Database.Instance;

    static Pose At(float x, float z) => Pose.Identity with { Position = new(x, 0, z) };

    static RankedRace Road() => new(new([Vector3.Zero, new(0, 0, Length)], false), At(-2, 20), At(2, 20), new(At(0, Length - 20), 30, 4),
        [new(At(0, 1200), 30, 4), new(At(0, 1700), 30, 4)], [.. Enumerable.Range(0, 81).Select(i => At(0, i * 25))], []);

    void Open(RankedRival rival)
    {
        Prefstore.SetString("currentMode", ModeManager.Ranked);
        // Who is alone there is sent home from the other.
        Scenes.Define("A road", static _ => { });
        _ = Scenes.Load(Rooms.Inside ? City : "A road");
        Play(0.5f);
        new SceneObject("Leagues").Add(new RankLeaugeInfos { leauges = Leagues.All });
        if (Rooms.Inside) new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        var home = new SceneObject("Race");
        home.Add(rival);
        flow = home.Add(new OnlineRankedRaceUIController());
        race = home.Add(new OnlineRankedRaceSystem { Race = Road(), Rival = rival });
    }

    void MeetAnother(bool leads = true, float late = 0.5f)
    {
        other = table.Player("Ilse");
        var (first, second) = leads ? (me, other) : (other, me);
        first.Create("race", new(2, Lobby: RoomProtocol.RatedLobby), new() { [RoomKeys.Mode] = (int)PlayMode.RankedRacing });
        Until(() => first.State == RoomState.InRoom);
        other.SetMe(new() { ["RankPoint"] = 1_000_000, ["Icon"] = "no icon" });
        other.On(RankedEvents.ReadyMaster, (_, content) => other.Raise(RankedEvents.ReadyOther, "Somebody else", content[1]));
        second.Join("race");
        Until(() => second.State == RoomState.InRoom);
        Open(new OnlineRankedRaceRoomnetController());
        Play(late);
        other.Spawn(Database.StarterCar, new(2, 1, 20), Quaternion.Identity);
    }

    void Start()
    {
        Until(() => flow.Phase == RankedPhase.Film);
        flow.EndAnimation();
        Until(() => race.IsDriving);
    }

    void Drive(VHC_CarControllerV3 car, params float[] places)
    {
        foreach (float z in places)
        {
            car.Rigid.Teleport(new(0, 1, z), Quaternion.Identity);
            Play(0.1f);
        }
    }

    [Fact]
    public void Who_has_waited_long_for_his_rival_sees_the_film_to_its_end()
    {
        MeetAnother(late: 55);
        Until(() => flow.Phase == RankedPhase.Film);
        Play(8);
        Assert.Equal(RankedPhase.Film, flow.Phase);
    }

    [Fact]
    public void Both_gates_open_the_finish_and_the_first_there_has_won()
    {
        MeetAnother();
        Until(() => flow.Phase == RankedPhase.Names);
        Assert.Equal(("Ilse", "0", 99_999), (flow.His!.playerName, flow.His.playerIcon, flow.His.RankPoint));
        int races = Save.PlayerRankedMatches;
        Start();
        Assert.Equal(races + 1, Save.PlayerRankedMatches);
        Drive(race.Car!, 1700, Length - 20);
        Assert.Equal(RankedPhase.Race, flow.Phase);
        // He says that he is there, and stands at the start.
        other.Raise(RankedEvents.Finish, "Ilse", (int)OnlineRankedRacePlayerState.Finish);
        other.Raise(RankedEvents.Finish, "Ilse", (int)OnlineRankedRacePlayerState.TimeOut);
        Play(0.3f);
        Assert.Equal(RankedPhase.Race, flow.Phase);
        Drive(race.Car!, 1200, Length - 20);
        Until(() => flow.Phase == RankedPhase.Over);
        Assert.Equal((true, 1, RankedEnd.Finish), (flow.HasWon, flow.Change, flow.End));
    }

    /// <summary>The two cars pass through each other, but it would stand in the rival's way.</summary>
    [Fact]
    public void A_truck_races_without_its_trailer()
    {
        Save.AddCar("truck");
        Save.CurrentCar = "truck";
        Save.CarCustomizationInfos = new() { ["truck"] = new() { carName = "truck", currentTruckTrailer = 1 } };
        MeetAnother();
        Start();
        Play(3);
        Assert.Equal("truck(Copy)", race.Car!.Object.Name);
        Assert.Empty(Scenes.FindAll<VHC_TruckTrailer>());
    }

    [Theory]
    [InlineData(0.25, false), InlineData(0, true)]
    public void Whoever_is_far_away_drives_off_when_his_rival_does(double delay, bool stoodStill)
    {
        line.Losses = new(delay);
        MeetAnother(leads: false);
        Play(3);
        line.IsBroken = stoodStill;
        Play(1.5f);
        line.IsBroken = false;
        Play(0.1f);
        other.Raise(RankedEvents.Start, (int)OnlineRankedRacePlayerState.Ready);
        double said = table.Now;
        Until(() => race.IsDriving && race.Car is { IsOnMark: false });
        Assert.InRange(table.Now - said, 3.9, 4.15);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Each_question_is_answered_once(bool leads)
    {
        MeetAnother(leads);
        int answers = 0;
        other.On(leads ? RankedEvents.Start : RankedEvents.ReadyOther, (_, _) => answers++);
        for (int i = 0; i < 5; i++)
        {
            other.Raise(leads ? RankedEvents.ReadyOther : RankedEvents.ReadyMaster, "Ilse", (int)OnlineRankedRacePlayerState.Waiting);
            Play(0.6f);
        }
        Assert.Equal(1, answers);
    }

    [Theory]
    [InlineData(80, -1), InlineData(1000, 0), InlineData(20_000, 0)]
    public void Who_was_seen_to_drive_to_the_finish_first_has_won(float speed, int change)
    {
        MeetAnother();
        SpokenCar his = new(other.FindView(other.Me!.Actor * ViewIds.Each + 1)!, other.FindView(Rooms.ViewOf(race.Car!.Object)!.Id)!);
        Start();
        for (float z = 20, t = 0; t < 40 && flow.Phase == RankedPhase.Race; z = MathF.Min(z + speed * 0.1f, Length - 20), t += 0.1f)
        {
            his.Say(new(2, 0.8f, z), z < Length - 20 ? new(0, 0, MathF.Min(speed, 100)) : default);
            if (z == Length - 20) other.Raise(RankedEvents.Finish, "Ilse", (int)OnlineRankedRacePlayerState.Finish);
            Play(0.1f);
        }
        Assert.Equal((change == 0 ? RankedPhase.Race : RankedPhase.Over, change), (flow.Phase, flow.Change));
    }

    [Theory]
    [InlineData(0, RankedEnd.TooEarly, 0), InlineData(12, RankedEnd.Left, 1)]
    public void Who_leaves_a_race_that_has_begun_has_lost_it(float seconds, RankedEnd end, int change)
    {
        MeetAnother();
        if (seconds > 0) Start();
        Play(seconds);
        other.Leave();
        Until(() => flow.Phase == RankedPhase.Over);
        Assert.Equal((end, change), (flow.End, flow.Change));
    }

    [Fact]
    public void Who_comes_to_the_others_elsewhere_in_the_middle_of_a_race_reads_what_that_may_cost()
    {
        MeetAnother();
        Start();
        RoomNews.TellLost(RoomEnd.ConnectedAgain);
        Assert.Contains("it may count as lost", RoomNews.Take()?.Text.Key);
    }

    [Theory]
    [InlineData(1, true), InlineData(11, false)]
    public void A_race_counts_when_both_games_begin_it_together(float later, bool counts)
    {
        MeetAnother();
        // He could take points from everybody who waits for a rival.
        other.Raise(RankedEvents.Begun);
        Play(Math.Max(later, 10));
        Assert.Empty(table.Races);
        Start();
        Play(later - OnlineRankedRaceSystem.Counted);
        Assert.Empty(table.Races);
        other.Raise(RankedEvents.Begun);
        Play(0.3f);
        Assert.Equal(counts ? ["me and Ilse"] : [], table.Races);
        me.Kick(me.Players.Find(player => player != me.Me)!);
        Play(0.3f);
        Assert.Equal(counts ? RoomState.InRoom : RoomState.Lobby, other.State);
        other.Leave();
        Play(0.3f);
        Assert.Equal(counts ? ["me and Ilse", "Ilse left me"] : [], table.Races);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Without_an_answer_a_race_against_the_game_stays_what_it_was(bool wins)
    {
        Open(new OnlineRankedRaceBotModeController { botNamesList = ["me", "Sorrel"] });
        Save.Username = "me";
        Start();
        Assert.Equal("Sorrel", flow.His!.playerName);
        string game = Assert.Single(Save.MatchGuidsToSend);
        Drive(wins ? race.Car! : race.Rival.Car!, 1200, 1700, Length - 20);
        Until(() => flow.IsReported == false);
        Assert.Equal((wins, game, wins), (flow.HasWon, Assert.Single(Save.MatchGuidsToSend), Save.MatchGuidsWon.Contains(game)));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Without_an_answer_a_race_against_a_player_is_told_again_from_the_menu(bool wins)
    {
        MeetAnother();
        Start();
        Play(15);
        Until(() => flow.Phase == RankedPhase.Race);
        if (wins) other.Leave();
        else flow.FinishRace(hasWon: false);
        Until(() => flow.IsReported == false);
        string kept = Assert.Single(Save.MatchGuidsToSend);
        Assert.EndsWith($"/{flow.His!.playerIDNumber}", kept);
        Assert.Equal(wins, Save.MatchGuidsWon.Contains(kept));
    }

    [Fact]
    public void Time_that_runs_out_decides_nothing()
    {
        Open(new OnlineRankedRaceBotModeController { botNamesList = ["Sorrel"] });
        Start();
        race.Car!.Rigid.Kinematic = race.Rival.Car!.Rigid.Kinematic = true;
        Play(OnlineRankedRaceSystem.RaceTime);
        Assert.Equal((RankedEnd.Time, 0, 0f), (flow.End, flow.Change, race.timer));
        Assert.Empty(Save.MatchGuidsToSend);
    }

    /// <param name="farther">How much farther the other one looks by now.</param>
    [Theory]
    [InlineData(0), InlineData(2)]
    public void A_search_meets_whoever_waits_and_goes_where_the_master_leads(int farther)
    {
        other = table.Player("Ilse");
        other.Create("", new(2, Lobby: RoomProtocol.RatedLobby, Listed: ["C0", "C1"]), new() { ["C0"] = Save.RankPoint + 99, ["C1"] = farther, [RoomKeys.Mode] = (int)PlayMode.RankedRacing });
        table.Run();
        RankedMatching.Instance!.StartMatchmaking();
        Until(() => RankedMatching.Instance!.Found?.Name == "Ilse");
        // While he looked for somebody he was in his garage.
        string car = Save.CurrentCar = Save.Cars.First(car => car != Save.CurrentCar);
        other.SceneView(ViewIds.Ranked).Call(SceneCalls.Level, Constants.CountryCity);
        Until(() => Rooms.Paused);
        Assert.Equal((Constants.CountryCity, ModeManager.Ranked), (kq_SceneLoader.nextSceneName, Prefstore.GetString("currentMode")));
        Until(() => other.Players.Single(player => player.Name == "me").Get<string>("carName") == car);
    }

    [Fact]
    public void Whoever_drives_off_in_the_middle_of_a_search_waits_in_no_room()
    {
        RankedMatching.Instance!.StartMatchmaking();
        Until(() => Rooms.Inside);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        Play(0.5f);
        Assert.Equal(RoomState.Lobby, me.State);
    }

    [Fact]
    public void Whoever_follows_a_friend_in_the_middle_of_a_search_reads_of_no_closed_room()
    {
        line.Losses = new(0.3);
        RankedMatching.Instance!.StartMatchmaking();
        Until(() => me.State == RoomState.Entering);
        ModeSwitcher.Instance!.SwitchMode(PlayMode.Realtime);
        Play(2);
        Assert.Equal((RoomState.Lobby, false), (me.State, Reads("The room is closed")));
    }

    [Fact]
    public void Whoever_follows_a_friend_out_of_the_room_in_which_a_rival_may_come_enters_his_ride()
    {
        Ride("his", Weather.EldergateDay, status: 0);
        RankedMatching.Instance!.StartMatchmaking();
        Until(() => Rooms.Inside);
        FriendRooms.Join(new() { username = "Ilse", roomInfo = new() { roomName = "his", numberOfPeople = 1, numberOfMaxPeople = 6, gameVersion = AppVersion.Text } });
        Until(() => Reads("Leave your room?"));
        line.Losses = new(0.3);
        Robot.Find<Button>("Follow").Press();
        Play(3);
        Assert.Equal((RoomState.InRoom, "his", false), (me.State, me.RoomName, AuthenticationRoomnet.IsWaiting));
    }

    [Fact]
    public void A_search_outlasts_the_moment_in_which_the_game_server_comes()
    {
        QVSocketManager.alreadyConnected = false;
        Prefstore.SetInt(ModeButtonUI.LastMode, (int)PlayMode.Quiz);
        new SceneObject("Modes").Add(new LastPlayedMode());
        var search = RankedMatching.Instance!;
        search.StartMatchmaking();
        try
        {
            QVSocketManager.alreadyConnected = true;
            Play(0.5f);
            Assert.True(search.IsSearching);
            search.Disconnect();
            Play(0.5f);
            Assert.Equal(PlayMode.Quiz, ModeSwitcher.Instance!.CurrentPlayMode);
        }
        finally { QVSocketManager.alreadyConnected = false; }
    }

    [Theory]
    [InlineData(2500, 20, 29), InlineData(2501, 30, 39), InlineData(3000, 30, 39), InlineData(3001, 35, 44)]
    public void The_better_one_is_the_longer_one_waits(int rating, int least, int most)
    {
        int[] waits = [.. Enumerable.Range(0, 400).Select(i => RankedMatching.WaitOf(rating, new(i)))];
        Assert.Equal((least, most), (waits.Min(), waits.Max()));
    }
}
