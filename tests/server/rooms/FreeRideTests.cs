using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The ways of the real menu into a city with others, and back.</summary>
public sealed class FreeRideTests : RoomMenuTest
{
    [Fact]
    public void Driving_off_at_once_leads_to_an_open_ride_under_way()
    {
        Ride("waiting", Weather.EldergateDay, status: 0);
        Ride("locked", Weather.EldergateDay, password: "x");
        Way<RealtimeRandomLobby>(QVLobbyType.RealtimeRandom).JoinRandomRoom();
        Until(() => Reads("No open ride"));
        Ride("open", Weather.EldergateDay);
        Way<RealtimeRandomLobby>(QVLobbyType.RealtimeRandom).JoinRandomRoom();
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal(("open", "onlineGameplay", true), (me.RoomName, Prefstore.GetString("currentMode"), me.Paused));
    }

    /// <summary>Of two who ask at the same moment one is told first that nobody drives.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Where_nobody_drives_one_press_leads_on(bool friendWasFaster)
    {
        Way<RealtimeRandomLobby>(QVLobbyType.RealtimeRandom).JoinRandomRoom();
        Until(() => Reads("No open ride"));
        if (friendWasFaster) Ride("his", Weather.Ravenport);
        Robot.Find<Button>("BeFirst").Press();
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal((friendWasFaster ? "his" : "me's Room", (int)GameStatus.Ingame), (me.RoomName, me.Properties.Get<int>(RoomKeys.Status)));
    }

    [Fact]
    public void The_first_in_a_city_opens_a_ride_under_a_name_that_nobody_has()
    {
        Ride("me's Room", Weather.EldergateDay, visible: false);
        Ride("me1's Room", Weather.EldergateDay);
        Way<RealtimeRandomLobby>(QVLobbyType.RealtimeRandom).JoinRandomRoom(Weather.EldergateNight);
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal(("me2's Room", (int)Weather.EldergateNight, 0),
            (me.RoomName, me.Properties.Get<int>(RoomKeys.Map), me.Properties.Get<int>(RoomKeys.DayNight)));
    }

    [Theory]
    [InlineData(""), InlineData("secret")]
    public void Who_loses_the_service_meets_the_others_in_a_room_of_the_same_name(string password)
    {
        var master = Ride("ride", Weather.EldergateDay, password: password);
        me.Join("ride", password);
        Until(() => me.State == RoomState.InRoom);
        new SceneObject("Way back").Add(new ReturnToLobby());
        master.Disconnect();
        me.Disconnect();
        Until(() => me.State == RoomState.Offline);
        me.Connect("1", "local", "me");
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal(("ride", (int)Weather.EldergateDay, (int)GameStatus.Ingame, password == "", true),
            (me.RoomName, me.Properties.Get<int>(RoomKeys.Map), me.Properties.Get<int>(RoomKeys.Status), me.Options.Visible, me.Paused));
    }

    [Fact]
    public void One_knows_what_the_others_drive_before_they_bring_it()
    {
        List<string> expected = [];
        RoomSession.Expects = expected.Add;
        Ride("ride", Weather.EldergateDay).SetMe(new() { ["carName"] = "golf" });
        table.Run();
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        var late = table.Player("late");
        late.SetMe(new() { ["carName"] = "camaro" });
        late.Join("ride");
        Until(() => me.Players.Count == 3);
        late.SetMe(new() { ["carName"] = "m4new" });
        Until(() => expected.Contains("m4new"));
        RoomSession.Expects = null;
        Assert.Equal(["golf", "camaro", "m4new"], expected);
    }

    [Fact]
    public void A_room_starts_when_its_master_opens_the_city()
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        bool opened = false;
        Way<RealtimeLobby>(QVLobbyType.Realtime).Opened += _ => opened = true;
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => opened);
        RStartGame.Instance!.StartCountdownForEveryone();
        Play(1);
        Assert.False(RStartGame.Instance.IsCounting);
        master.Raise(RoomScreenEvents.Start);
        Until(() => RStartGame.Instance.IsCounting);
        Assert.False(me.Paused);
        // In his garage he has bought one meanwhile.
        string car = Database.Instance.CurrentCar = Database.Instance.Cars.First(car => car != Database.Instance.CurrentCar);
        master.Raise(RoomScreenEvents.Started);
        Until(() => me.Paused);
        Until(() => master.Players.Single(player => player.Name == "me").Get<string>("carName") == car);
    }

    /// <summary>As when he closes the workshop himself.</summary>
    [Theory]
    [InlineData(GameStatus.Lobby), InlineData(GameStatus.Ingame)]
    public void Whoever_follows_a_friend_from_the_workshop_comes_in_the_paint_that_cost_nothing(GameStatus ride)
    {
        var friend = Ride("ride", Weather.EldergateDay, (int)ride);
        Scenes.Find<MainMenu>()!.Open("Workshop");
        Until(() => GarageManager.Instance is { IsChanging: false, carUIManager: { carType: CarPlatformType.WorkShop, IsChanging: false } });
        ColorPickController.Pick(CustomColorTypes.CTbody, new(0.1f, 0.9f, 0.2f, 1));
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => me.Paused || MenuPage.Top is RoomPage);
        Assert.Equal(0.9f, Database.Instance.CarCustomizationInfos[Database.Instance.CurrentCar].carBodyColor?[1]);
        Until(() => friend.Players.Any(player => player.Name == "me" && player.Get<string>("data") == (string?)VxPlayerData.Card()["data"]));
    }

    [Fact]
    public void Who_leads_a_room_is_seen_in_the_clothes_that_he_has_put_on_meanwhile()
    {
        Way<RealtimeLobby>(QVLobbyType.Realtime).CreateRoom();
        Until(() => me.State == RoomState.InRoom);
        var guest = table.Player("guest");
        guest.Join(me.RoomName);
        Until(() => guest.State == RoomState.InRoom);
        Database.Instance.CharacterInfo = new("Character_12", ["Character_12"]);
        Database.Instance.CharacterCustomizationInfos = new() { ["Character_12"] = new() { characterCurrentItems = { ["Hair"] = "Character12_Hair_ID3" } } };
        RStartGame.Instance!.StartCountdownForEveryone();
        Until(() => guest.Players.Single(player => player.Name == "me").Get<string>("characterCustomization")!.Contains("Character12_Hair_ID3"));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_start_that_was_lost_with_the_connection_is_forgotten(bool asMaster)
    {
        var rides = Way<RealtimeLobby>(QVLobbyType.Realtime);
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        if (asMaster) rides.CreateRoom();
        else rides.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        if (asMaster) RStartGame.Instance!.StartCountdownForEveryone();
        else
        {
            master.Raise(RoomScreenEvents.Start);
            Until(() => RStartGame.Instance!.IsCounting);
        }
        me.Disconnect();
        Until(() => me.State == RoomState.Offline);
        Assert.False(RStartGame.Instance!.IsCounting);
        me.Connect("1", "local", "me");
        // The room goes on, too.
        Until(() => me.State == RoomState.InRoom);
        if (asMaster) RStartGame.Instance.StartCountdownForEveryone();
        else master.Raise(RoomScreenEvents.Started);
        Until(() => me.Paused);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_room_that_has_not_begun_ends_with_its_master(bool crashes)
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => me.State == RoomState.InRoom);
        if (crashes) master.Disconnect();
        else
        {
            master.Raise(RoomScreenEvents.RoomLeft);
            master.Leave();
        }
        Until(() => Reads("The room has closed"));
        Play(0.5f);
        Assert.Equal(RoomState.Lobby, me.State);
        Robot.Find<Button>("All right").Press();
        Play(0.5f);
        Assert.False(Reads("The room has closed"));
    }

    [Theory]
    [InlineData("gone", "The room is gone")]
    [InlineData("locked", "Wrong password")]
    public void A_room_that_cannot_be_entered_says_why(string room, string words)
    {
        Ride("locked", Weather.EldergateDay, password: "x");
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join(room, "y");
        Until(() => Reads(words));
        Assert.False(Scenes.FindAll<Waiting>().Exists(cover => cover.Object.Active));
    }

    [Theory]
    [InlineData("sent away", "You were sent away")]
    [InlineData("lost", "The others are gone")]
    [InlineData("elsewhere", "You play on another machine")]
    public void Who_loses_the_room_on_the_road_is_back_in_the_menu_and_reads_why(string how, string words)
    {
        var master = Ride("ride", Weather.EldergateDay);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        if (how == "sent away") master.Kick(master.Players.Single(player => player.Name == "me"));
        else if (how == "elsewhere") table.Player("me");
        else me.Disconnect();
        Until(() => Scenes.Active.Name == Constants.Menu);
        Until(() => Reads(words));
        Assert.Equal("offlineGameplay", Prefstore.GetString("currentMode"));
    }

    [Theory]
    [InlineData("", "stay"), InlineData("secret", "stay"), InlineData("", "were called, too"), InlineData("", "let nobody in")]
    public void After_a_match_that_began_on_the_road_one_drives_on_with_the_same_people(string password, string others)
    {
        var master = Ride("ride", Weather.EldergateDay, password: password);
        me.Join("ride", password);
        Until(() => me.State == RoomState.InRoom);
        ReturnToLobby.GoTo("17");
        me.Leave();
        Until(() => me.State == RoomState.Lobby);
        OBRManager.Enter("17");
        Until(() => me.State == RoomState.InRoom);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        if (others == "were called, too") master.Leave();
        if (others == "let nobody in") master.SetOptions(false, true, 6);
        Assert.True(ReturnToLobby.LeadsToRide);
        Scenes.Find<ReturnToLobby>()!.OnClick_ReturnToLobby();
        if (others == "let nobody in")
        {
            Until(() => Scenes.Active.Name == Constants.Menu && Reads("Your ride is over"));
            Robot.Find<Button>("BackToCity").Press();
        }
        Until(() => me.State == RoomState.InRoom && me.RoomName != "17" && me.Paused);
        Assert.Equal((others != "let nobody in", (int)Weather.EldergateDay, "onlineGameplay"),
            (me.RoomName == "ride", me.Properties.Get<int>(RoomKeys.Map), Prefstore.GetString("currentMode")));
    }

    [Fact]
    public void A_city_that_does_not_open_is_left_together_with_its_room()
    {
        Ride("ride", Weather.EldergateDay);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom);
        Rooms.Paused = true;
        LostScene.Leave(City);
        Until(() => Reads("did not open"));
        Assert.Equal((RoomState.Lobby, "offlineGameplay"), (me.State, Prefstore.GetString("currentMode")));
    }
}
