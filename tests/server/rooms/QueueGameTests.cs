using Quarv.Content;
using Quarv.Engine;
using Told = Quarv.GenericRoomResponse.Room;

namespace Quarv.Tests;

/// <summary>From the game server's word that a match is complete to the room in which all meet.</summary>
public sealed class QueueGameTests : RoomMenuTest
{
    static MatchmakingSystem Queue => MatchmakingSystem.Instance!;

    static Told Match(string type, int own, params int[] teams) => new()
    {
        name = 17, type = type,
        players = [.. teams.Select((team, i) => new Told.PlayerInfoInRoom
        {
            idnumber = i == own ? Database.Instance.IdNumber : $"{i}", username = i == own ? Database.Instance.Username : $"P{i}", roomnetId = i == own ? "me" : $"P{i}", team = team,
        })],
    };

    public QueueGameTests()
    {
        foreach (string scene in new[] { Constants.OBR, Constants.MultiplayerSceneNight })
            GameScenes.Place(new() { SceneName = scene, DisplayName = scene }, place => place.Add("Way back").Add(new ReturnToLobby()));
        Database.Instance.IdNumber = "77";
        Database.Instance.Username = "me";
    }

    [Theory]
    [InlineData("ParkingRace", 2, "ParkingRace", Constants.MultiplayerSceneNight), InlineData("OTD", 3, "OTD", Constants.MultiplayerSceneNight), InlineData("OBR_2V2", 2, "OBR", Constants.OBR)]
    public void All_of_a_match_meet_in_one_hidden_room(string type, int count, string mode, string scene)
    {
        var (rival, stranger) = (table.Player("P0"), table.Player("stranger"));
        Queue.SetModeType(type);
        API.CbInitGame.Raise(new() { room = Match(type, 1, new int[count]) });
        Assert.False(Queue.roomTransition);
        Queue.SearchRoom();
        var match = Match(type, 1, [.. Enumerable.Range(0, count).Select(i => type == "OBR_2V2" ? i + 1 : 0)]);
        API.CbInitGame.Raise(new() { room = match });
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal(("17", count, false), (me.RoomName, me.Options.Size, me.Options.Visible));
        if (count == 2) Assert.Null(Enter(stranger));
        Assert.Equal("17", Enter(rival));
        Until(() => Scenes.Active.Name == scene);
        Assert.Equal(mode, Prefstore.GetString("currentMode"));
        Rooms.Paused = false;
        Play(0.5f);
        // One against one: the second team begins at the third place.
        Assert.Equal(type == "OBR_2V2" ? 3 : 0, me.Me!.Get<int>("teamSpawnIndexInfo"));
        Assert.Equal(type == "ParkingRace", me.Me.Properties.ContainsKey(ParkMeetingHandler.LevelNo));
        if (type != "OBR_2V2") return;
        Assert.Equal("""["P0","","me",""]""", me.Properties.Get<string>("OBRTeamOrders"));
        int[] order = Utils.FromOthers<int[]>(me.Properties.Get<string>("OBRLevelOrder"))!;
        Assert.Equal(5, order.Length);
        Assert.All(order.Zip(order.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    /// <summary>A friend may have asked him there, and other pages lie over it, too.</summary>
    [Theory]
    [InlineData("match"), InlineData("duel"), InlineData("language")]
    public void Whatever_leads_out_of_the_workshop_leaves_him_the_paint_that_cost_nothing(string way)
    {
        Scenes.Find<MainMenu>()!.Open("Workshop");
        Until(() => GarageManager.Instance is { IsChanging: false, carUIManager: { carType: CarPlatformType.WorkShop, IsChanging: false } });
        ColorPickController.Pick(CustomColorTypes.CTbody, new(0.1f, 0.9f, 0.2f, 1));
        if (way == "duel") new QuizRematcher().StartMatch(isPlayer: false);
        else if (way == "language")
        {
            OptionsLanguageController languages = new();
            languages.OnClick_LanguageButton(LanguageHandler.Language.English);
            languages.OnClick_Yes();
        }
        else
        {
            Queue.SetModeType(MatchmakingSystem.TeamArena);
            Queue.SearchRoom();
            API.CbInitGame.Raise(new() { room = Match(MatchmakingSystem.TeamArena, 1, 1, 2) });
            Until(() => Scenes.Active.Name == Constants.OBR);
            Rooms.Paused = false;
            Play(0.2f);
            Assert.Equal((string?)VxPlayerData.Card()["data"], me.Me!.Get<string>("data"));
        }
        Assert.Equal(0.9f, Database.Instance.CarCustomizationInfos[Database.Instance.CurrentCar].carBodyColor?[1]);
    }

    [Fact]
    public void Whoever_is_called_from_the_workshop_to_a_match_that_falls_through_finds_his_cart_as_it_was()
    {
        table.Player("stranger").JoinOrCreate("17", new(1), []);
        Scenes.Find<MainMenu>()!.Open("Workshop");
        Until(() => GarageManager.Instance is { IsChanging: false, carUIManager: { carType: CarPlatformType.WorkShop, IsChanging: false } });
        CarCustomizationMarketManager.Car!.Object.Get<CarCustomizationTools>()!.ChangedCarJant(6);
        Queue.SetModeType(MatchmakingSystem.Arena);
        Queue.SearchRoom();
        API.CbInitGame.Raise(new() { room = Match(MatchmakingSystem.Arena, 1, 0, 0) });
        Assert.True(Queue.roomTransition);
        Until(() => !Queue.roomTransition);
        Assert.Single(CarCustomizationMarketManager.Instance!.cartInfos);
    }

    [Fact]
    public void A_search_goes_on_in_the_city_to_which_one_drives_meanwhile()
    {
        Ride("ride", Weather.EldergateDay);
        Queue.SetModeType(MatchmakingSystem.Arena);
        Queue.enterBattleRoyaleSingleToggle = true;
        Queue.SearchRoom();
        // By way of the lobby the game would open the ride's own city, too.
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        Assert.False(Queue.startedRoomSearch);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        new SceneObject("Queue").Add(new MatchmakingSystem());
        Until(() => Queue.startedRoomSearch);
        Assert.Equal((true, MatchmakingSystem.Arena), (Queue.enterBattleRoyaleSingleToggle, Queue.roomType));
    }

    /// <summary>Somebody may have waited already.</summary>
    [Theory]
    [InlineData(0), InlineData(0.4)]
    public void Whoever_is_called_while_a_city_opens_comes_to_his_match(double delay)
    {
        Ride("ride", Weather.Night);
        Queue.SetModeType(MatchmakingSystem.Arena);
        Queue.SearchRoom();
        line.Losses = new(delay);
        Way<RealtimeRandomLobby>(QVLobbyType.RealtimeRandom).JoinRandomRoom();
        API.CbInitGame.Raise(new() { room = Match(MatchmakingSystem.Arena, 1, 0, 0) });
        Until(() => Scenes.Active.Name is Constants.OBR or Constants.MultiplayerSceneNight);
        Assert.Equal(("17", Constants.OBR, true), (me.RoomName, Scenes.Active.Name, ReturnToLobby.LeadsToRide));
    }

    [Fact]
    public void Whoever_was_called_from_a_ride_to_a_match_may_race_in_a_city_again()
    {
        Ride("ride", Weather.EldergateDay);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        new SceneObject("Queue").Add(new MatchmakingSystem());
        Queue.SetModeType(MatchmakingSystem.Arena);
        Queue.SearchRoom();
        Assert.True(PlayerManagerInGame.isMods);
        API.CbInitGame.Raise(new() { room = Match(MatchmakingSystem.Arena, 1, 0, 0) });
        Until(() => Scenes.Active.Name == Constants.OBR);
        Assert.False(PlayerManagerInGame.isMods);
    }

    /// <summary>Both would take him to their rooms.</summary>
    [Fact]
    public void Whoever_is_called_from_a_ride_chooses_no_other_match_on_his_way()
    {
        Ride("ride", Weather.EldergateDay);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        var calls = new SceneObject("Queue").Add(new MatchmakingSystem()).Object.Add(new QVModeNotificationManager { Queue = Queue });
        new SceneObject("Modes").Put(new Canvas(Depth.Talk, new ModesPanel(Queue, calls)));
        Queue.SearchRoom();
        Queue.ModsPanel();
        Until(() => IsOffered);
        API.CbInitGame.Raise(new() { room = Match(MatchmakingSystem.Arena, 1, 0, 0) });
        Play(0.2f);
        Assert.False(IsOffered);
    }

    static bool IsOffered => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "QueueParkingRace");

    [Fact]
    public void A_challenge_waits_for_whoever_is_on_his_way_into_the_city()
    {
        QVModeNotificationManager.OnMoodNotification(new() { username = "P1", modeType = "OBR1v1" });
        Play(20);
        var calls = new SceneObject("Calls").Add(new QVModeNotificationManager { Queue = Queue });
        List<string> told = [];
        calls.Called += (name, mode) => told.Add($"{name} {mode}");
        Assert.Equal((MatchmakingSystem.Arena, "P1"), (calls.Challenge, calls.challangerUsername));
        // Its time runs while he sees it.
        var card = new SceneObject("Card").Add(new Always(calls.ShowNotification));
        Play(7);
        Assert.Equal((MatchmakingSystem.Arena, "P1 OBR"), (calls.Challenge, Assert.Single(told)));
        Play(2);
        Assert.Null(calls.Challenge);
        card.Object.Active = false;
        QVModeNotificationManager.OnMoodNotification(new() { username = "P1", modeType = "OTD" });
        Play(61);
        Assert.Null(calls.Challenge);
    }

    string? Enter(RoomClient other)
    {
        other.Join("17");
        table.Run();
        return other.State == RoomState.InRoom ? other.RoomName : null;
    }
}
