using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The list of rooms and the screen before a shared ride, with others on the other side.</summary>
public sealed class RoomScreenTests : RoomMenuTest
{
    static RealtimeLobbyHandler Room => RealtimeLobbyHandler.Instance!;

    void Open()
    {
        Way<RealtimeLobby>(QVLobbyType.Realtime).OnClick_CreateRoom();
        Until(() => Scenes.Find<RoomPage>() is not null);
    }

    RoomClient Join(string name)
    {
        var guest = table.Player(name);
        guest.Join(me.RoomName);
        Until(() => Room.activePlayers.Any(member => member.Name == name));
        return guest;
    }

    [Fact]
    public void The_list_shows_rides_that_can_be_entered_and_finds_them_by_a_part_of_their_name()
    {
        Ride("Sunday drive", Weather.EldergateDay);
        Ride("For two", Weather.EldergateDay, status: 0, password: "x");
        Ride("Nowhere", Weather.Quiz);
        var list = new SceneObject("List").Add(new RealtimeJoinHandler());
        Until(() => list.Shown.Count > 0);
        Assert.Equal(["Sunday drive", "For two"], list.Shown.Select(RealtimeJoinHandler.NameOf));
        list.OnChangedSearchFilter("SUN");
        Assert.Equal("Sunday drive", Assert.Single(list.Shown).Name);
    }

    [Fact]
    public void Who_has_come_into_a_room_by_another_way_is_not_asked_into_it_afterwards()
    {
        RJoinRequestManager.PopUpRequest(new("Sunday drive", "Bert", "5", "1", 0, false));
        Assert.NotNull(RJoinRequestManager.Instance!.Head);
        Open();
        Play(0.1f);
        me.Leave();
        Until(() => me.State == RoomState.Lobby);
        Assert.Null(RJoinRequestManager.Instance!.Head);
    }

    /// <summary>A level began in the middle of the room, and the others waited.</summary>
    [Fact]
    public void Whoever_lacks_money_in_a_room_is_not_led_out_of_it()
    {
        Open();
        // Other tests answer it by themselves.
        PriceQuestion.Fill();
        (Database.Instance.Cash, Database.Instance.Gold) = (0, 0);
        CarPurchasePanelInfo.PriceInfo(50_000, false, () => { });
        Play(0.1f);
        Assert.Equal((true, false, false), (Reads("Not enough money"), Reads("Career"), Reads("To the errands")));
        Robot.Find<Button>("Free gifts").Press();
        Until(() => MenuPage.Top is GiftsPage);
    }

    [Fact]
    public void That_nobody_drives_is_said_only_when_the_service_has_told_so()
    {
        var list = new SceneObject("List").Add(new RealtimeJoinHandler());
        Assert.Equal((0, true, false), (list.Shown.Count, list.IsKnown, list.HasFailed));
        me.Disconnect();
        Until(() => list.HasFailed);
        Assert.False(list.IsKnown);
        me.Connect("1", "local", "me");
        Until(() => list.IsKnown);
        Assert.False(list.HasFailed);
    }

    [Fact]
    public void A_locked_room_asks_for_its_password_and_lets_in_whoever_knows_it()
    {
        Ride("locked", Weather.EldergateDay, status: 0, password: "Sea");
        var list = new SceneObject("List").Add(new RealtimeJoinHandler());
        Until(() => list.Shown.Count > 0);
        list.SelectRoom("locked");
        list.OnClick_JoinRoom();
        Until(() => Reads("This room is locked"));
        Enter("sea");
        Until(() => Reads("Wrong password"));
        Assert.Equal("sea", Robot.Find<TextField>("Password").Text);
        Enter("Sea");
        Until(() => Scenes.Find<RoomPage>() is not null);

        void Enter(string password)
        {
            Robot.Find<TextField>("Password").Set(password);
            Play(0.1f);
            Robot.Find<Button>("Join").Press();
        }
    }

    [Fact]
    public void The_own_room_is_left_for_that_of_a_friend_when_his_opens_and_no_sooner()
    {
        var friend = Ride("his", Weather.EldergateDay, status: 0, password: "Sea");
        PlayerStatus there = new()
        {
            state = PlayerState.OnlineGameplayLobby, username = "Ilse", roomInfo = new() { roomName = "his", numberOfPeople = 1, numberOfMaxPeople = 6, gameVersion = AppVersion.Text },
        };
        Open();
        string own = me.RoomName;
        FriendRooms.Join(there);
        Until(() => Reads("This room is locked"));
        Robot.Find<Button>("Not now").Press();
        Assert.Equal(own, me.RoomName);
        friend.Invite("me");
        FriendRooms.Join(there);
        Until(() => Reads("Leave your room?"));
        Assert.Equal(own, me.RoomName);
        Robot.Find<Button>("Follow").Press();
        Until(() => me.RoomName == "his" && Scenes.Find<RoomPage>() is not null);
    }

    [Fact]
    public void Who_was_asked_into_the_hall_of_a_race_is_out_again_at_once()
    {
        var (options, properties) = Lobby.GetRoomOptionsQuiz(PlayMode.ParkingRaceMode, 2, Weather.Quiz);
        table.Player("Ilse").Create("race", options, properties);
        table.Run();
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("race");
        Until(() => Reads("The room is closed"));
        Until(() => me.State == RoomState.Lobby);
        Assert.Null(Scenes.Find<RoomPage>());
    }

    [Fact]
    public void A_friend_who_is_asked_from_the_hall_of_a_race_comes_into_a_free_ride()
    {
        var hall = Scenes.Find<ParkMeetingHandler>()!;
        hall.Search();
        Until(() => hall.State == MeetingState.Waiting);
        QVFriendPlayerData ilse = new() { username = "Ilse", idnumber = "77" };
        FriendRooms.Invite(new(ilse));
        Play(0.5f);
        Assert.False(RLobbyFRPanelGrid.IsAsked(ilse));
        Robot.Find<Button>("Free ride").Press();
        Until(() => Scenes.Find<RoomPage>() is not null && RLobbyFRPanelGrid.IsAsked(ilse));
        Assert.Equal((true, MeetingState.Away), (Rooms.IsFreeRide, hall.State));
    }

    [Fact]
    public void Cards_follow_who_comes_and_goes_and_the_master_sends_away()
    {
        Open();
        Assert.Empty(Room.activePlayers);
        var (anna, ben) = (Join("Anna"), Join("Ben"));
        Assert.Equal(["Anna", "Ben"], Room.activePlayers.Select(member => member.Name));
        anna.Leave();
        Until(() => Room.activePlayers.Count == 1);
        Room.OnClick_Kick(Room.activePlayers[0].Player);
        Until(() => ben.State == RoomState.Lobby && Room.activePlayers.Count == 0);
    }

    [Fact]
    public void Whom_the_master_sends_away_comes_back_only_when_he_is_invited()
    {
        Open();
        var ben = Join("Ben");
        string room = me.RoomName;
        RoomPeople.AskKick(Room.activePlayers[0]);
        Until(() => Scenes.FindAll<Paragraph>().Exists(text => text.Text.Key == "Without your invitation there is no way back."));
        Robot.Find<Button>("Send away").Press();
        Until(() => ben.State == RoomState.Lobby);
        ben.Join(room);
        Play(0.5f);
        Assert.Equal(RoomState.Lobby, ben.State);
        RLobbyFRPanelGrid.SendDuelByCheck(new() { username = "Ben", idnumber = "Ben" });
        Play(0.5f);
        ben.Join(room);
        Until(() => ben.RoomName == room);
    }

    [Fact]
    public void What_others_say_of_themselves_counts_only_where_it_makes_sense()
    {
        Open();
        var guest = Join("Anna");
        guest.SetMe(new() { ["data"] = """{"icon":"../../secret","level":-7}""", ["carName"] = "no car", ["issub"] = "yes" });
        Until(() => Room.activePlayers[0].Icon != "");
        var card = Room.activePlayers[0];
        Assert.Equal((1, Database.StarterCar, false), (card.Level, card.Car, card.IsClub));
        guest.SetMe(new() { ["data"] = "{{{" });
        Play(0.5f);
        Assert.Equal("", Room.activePlayers[0].Icon);
        Assert.NotEmpty(TakeErrors());
    }

    /// <summary>A car that the cache lacks is made first, on a busy machine for some seconds.</summary>
    void Arrive()
    {
        for (int i = 0; i < 600 && GarageManager.Instance is { IsChanging: true } or { carUIManager.IsChanging: true }; i++)
        {
            Play(0.1f);
            Thread.Sleep(20);
        }
    }

    [Fact]
    public void While_a_room_waits_no_engine_runs_there()
    {
        Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        VHC_CarControllerV3? Guest() => Scenes.FindAll<SpawnCarTest>().Find(place => place.Opponent is not null)?.Opponent;
        Until(() => Guest() is not null);
        Play(6);
        Assert.False(Guest()!.engineRunning);
    }

    [Fact]
    public void Who_changes_his_car_in_the_room_shows_it_to_the_others()
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        string? Seen() => master.Players.Find(player => player.Name == "me")?.Get<string>("carName");
        Until(() => Scenes.Find<RoomPage>() is not null && Seen() == Database.StarterCar);
        string other = Database.Instance.Cars.First(car => car != Database.StarterCar);
        bool told = false;
        master.On(RoomScreenEvents.MemberShown, (_, _) => told = true);
        Robot.Find<Button>("ChangeCar").Press();
        Play(2);
        Arrive();
        GarageManager.Instance!.ShowCar(other);
        Arrive();
        Robot.Find<Button>("To your room").Press();
        Until(() => told);
        Assert.Equal(other, Seen());
        Assert.NotNull(Scenes.Find<RoomPage>());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_bus_in_the_hall_leaves_the_own_car_where_it_stands(bool drivesIn)
    {
        var ilse = Ride("ride", Weather.EldergateDay, status: 0);
        ilse.SetMe(new() { ["carName"] = drivesIn ? "golf" : "bus" });
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null && Room.spawnTransforms[0].Get<SpawnCarTest>()?.SpawnedCar is not null);
        Play(2);
        var (own, place) = (GarageManager.Instance!.currentCar!, Room.spawnTransforms[0].Get<SpawnCarTest>()!);
        var stood = own.Position;
        if (drivesIn)
        {
            ilse.SetMe(new() { ["carName"] = "bus" });
            ilse.Raise(RoomScreenEvents.MemberShown, "Ilse", 0, 0);
            Until(() => place.SpawnedCar?.Name == "bus(Copy)");
        }
        Play(8);
        Assert.Equal("bus(Copy)", place.SpawnedCar!.Name);
        Assert.InRange(Vector3.Distance(stood, own.Position), 0, 0.05f);
    }

    [Fact]
    public void A_friends_bus_stops_behind_ones_own()
    {
        var ilse = Ride("ride", Weather.EldergateDay, status: 0);
        ilse.SetMe(new() { ["carName"] = "golf" });
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null);
        Database.Instance.AddCar("bus");
        Robot.Find<Button>("ChangeCar").Press();
        Play(2);
        Arrive();
        GarageManager.Instance!.ShowCar("bus");
        Arrive();
        Robot.Find<Button>("To your room").Press();
        Play(3);
        ilse.SetMe(new() { ["carName"] = "bus" });
        ilse.Raise(RoomScreenEvents.MemberShown, "Ilse", 0, 0);
        var place = Room.spawnTransforms[0].Get<SpawnCarTest>()!;
        Until(() => place.SpawnedCar?.Name == "bus(Copy)");
        Play(3);
        var (own, his) = (GarageManager.Instance!.currentCar!, place.Opponent!);
        Assert.True(Vector3.Distance(own.Position, his.Object.Position) > 2 * his.Half.Z);
    }

    [Fact]
    public void Who_waits_in_a_room_pays_for_no_minute_that_the_ride_would_end()
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null);
        Robot.Find<Button>("ChangeCar").Press();
        Play(2);
        Arrive();
        Robot.Find<Button>("All cars").Press();
        Play(2);
        Arrive();
        bool IsLent() => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "TestDrive");
        Assert.False(IsLent());
        master.Leave();
        Until(() => !Rooms.Inside);
        Play(0.5f);
        Assert.True(IsLent());
        // Between two rooms in which a rival may come.
        RankedMatching.Instance!.StartMatchmaking();
        Until(() => Rooms.Inside);
        Play(0.3f);
        var offer = Robot.Find<Button>("BuyCar");
        Until(() => !Rooms.Inside);
        Play(0.3f);
        Assert.Equal((false, false), (Rooms.Inside, IsLent()));
        // Whoever is about to press it by keys is still there.
        Assert.Same(offer, Robot.Find<Button>("BuyCar"));
    }

    [Fact]
    public void Who_paints_his_car_in_the_room_shows_it_to_the_others()
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null);
        int told = 0;
        master.On(RoomScreenEvents.CarChanged, (_, _) => told++);
        string Seen() => master.Players.Find(player => player.Name == "me")!.Get<string>("data")!;
        Robot.Find<Button>("ChangeCar").Press();
        Play(2);
        Arrive();
        var car = GarageManager.Instance!.currentCar!.Get<CarCustomization>()!;
        car.Keep(record => record.carBodyColor = [0, 0, 1, 1, 0]);
        Robot.Find<Button>("To your room").Press();
        Until(() => told == 1);
        Assert.Contains("\"carBodyColor\":[0.0,0.0,1.0,1.0,0.0]", Seen());
        car.Keep(record => record.carBodyColor = [1, 0, 0, 1, 0]);
        GarageManager.Instance.CarChanged("Material", 0);
        Until(() => told == 2);
        Assert.Contains("\"carBodyColor\":[1.0,0.0,0.0,1.0,0.0]", Seen());
    }

    [Fact]
    public void When_the_room_closes_the_garage_no_longer_leads_there()
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null);
        Robot.Find<Button>("ChangeCar").Press();
        Play(2);
        Arrive();
        Assert.NotNull(Robot.Find<Button>("To your room"));
        master.Leave();
        Until(() => !Rooms.Inside);
        Play(0.5f);
        Assert.NotNull(Robot.Find<Button>("Drive"));
    }

    [Fact]
    public void Who_takes_another_language_stays_in_his_room_with_all_who_are_there()
    {
        Open();
        Join("Anna");
        var page = Scenes.Find<MainMenu>();
        var languages = new SceneObject("Languages").Add(new OptionsLanguageController());
        try
        {
            languages.OnClick_LanguageButton(LanguageHandler.Language.German);
            languages.OnClick_Yes();
            Play(2);
            Assert.Equal((page, 2, LanguageHandler.Language.German), (Scenes.Find<MainMenu>(), me.Players.Count, LanguageHandler.CurrentLanguage));
            Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.Said == "Anna ist dabei");
        }
        finally { LanguageHandler.ChangeLanguage(LanguageHandler.Language.English); }
    }

    [Fact]
    public void Over_the_own_car_stands_its_plate_also_for_who_comes_from_the_workshop()
    {
        Scenes.Find<MainMenu>()!.Open("Workshop");
        Until(() => GarageManager.Instance is { IsChanging: false, carUIManager: { carType: CarPlatformType.WorkShop, IsChanging: false } });
        Open();
        Until(() => Scenes.FindAll<Label>().Exists(label => label.Text.Key == "me" && label.Object.GetAbove<WorldLabel>()?.Object.Get<Widget>() is { Opacity: > 0 }));
    }

    [Fact]
    public void The_chat_shows_plain_text_under_the_true_name()
    {
        Open();
        var guest = Join("Anna");
        var chat = Scenes.Find<RLobbyChat>()!;
        Assert.Equal(["Anna", "me"], chat.messages.Select(line => line.Message.sender));
        guest.Raise(RoomScreenEvents.Chat, new LobbyChatMessage($"<b>Hi</b>\n{new string('a', 300)}", "The master", false).ToJson());
        guest.Raise(RoomScreenEvents.Chat, 7);
        guest.Raise(RoomScreenEvents.Chat, "no message");
        Until(() => chat.messages.Any(line => line.Type == ChatMessageType.chat));
        Play(0.5f);
        var said = Assert.Single(chat.messages, line => line.Type == ChatMessageType.chat).Message;
        Assert.Equal(("Anna", 200), (said.sender, said.message.Length));
        Assert.StartsWith("<b>Hi</b> aaa", said.message);
        chat.SendChatMessage("   ");
        chat.SendChatMessage("Welcome");
        Until(() => chat.messages[0].Message is { message: "Welcome", sender: "me" });
        string number = Room.activePlayers[0].IdNumber;
        QVRealtimeChatManager.MutePlayer(number, true);
        guest.Raise(RoomScreenEvents.Chat, new LobbyChatMessage("Do you hear me?", "Anna", false).ToJson());
        Play(0.5f);
        QVRealtimeChatManager.MutePlayer(number, false);
        Assert.Equal("Welcome", chat.messages[0].Message.message);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void The_master_decides_and_a_name_that_is_taken_changes_nothing_else()
    {
        Ride("Taken", Weather.EldergateDay);
        Play(0.5f);
        Open();
        var guest = Join("Anna");
        var settings = Scenes.Find<RLobbyGameSettings>()!;
        bool refused = false;
        settings.NameTaken += () => refused = true;
        settings.OnRoomNameChange("Taken");
        Assert.True(refused);
        settings.OnRoomNameChange("  Evening ride ");
        settings.OnPassChange("Sea");
        settings.SelectMap(Weather.EldergateNight);
        var size = Scenes.FindAll<Choice>().Single(choice => choice.Options.Count == DropDownMapSelects.maxPlayerDefault && choice.Chosen.Key == "6");
        size.Index = 0;
        Until(() => guest.Options.Size == 2);
        Assert.Equal("2", size.Chosen.Key);
        Assert.Equal(("Evening ride", "*", (int)Weather.EldergateNight, 0, false), (guest.Properties.Get<string>(RoomKeys.Title),
            guest.Properties.Get<string>(RoomKeys.Password), guest.Properties.Get<int>(RoomKeys.Map), guest.Properties.Get<int>(RoomKeys.DayNight),
            guest.Properties.Get<bool>(RoomKeys.Police)));
        // Only this city has one scene for both.
        settings.SelectMap(Weather.MetroCityMedium, night: true);
        Until(() => guest.Properties.Get<int>(RoomKeys.Map) == (int)Weather.MetroCityMedium);
        Assert.Equal(1, guest.Properties.Get<int>(RoomKeys.DayNight));
    }

    [Fact]
    public void Whoever_would_rather_have_six_reads_how_many_are_there_already()
    {
        Open();
        var size = Scenes.FindAll<Choice>().Single(choice => choice.Options.Count == DropDownMapSelects.maxPlayerDefault && choice.Chosen.Key == "6");
        size.Index = 7;
        Robot.Find<Button>("Let them come").Press();
        Until(() => me.Options.Size == 8);
        for (int i = 0; i < 6; i++) Join($"Guest {i}");
        size.Index = 8;
        Robot.Find<Button>("Six are enough").Press();
        Until(() => me.Options.Size == 7);
        Assert.Equal("7", size.Chosen.Key);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_screen_closes_with_its_room(bool carComes)
    {
        var master = Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null && master.Players.Count == 2);
        if (carComes) GarageManager.Instance!.ShowCar("golf");
        master.Kick(master.Players.Single(player => player.Name == "me"));
        Until(() => Scenes.Find<RoomPage>() is null && Reads("You were sent away"));
    }

    [Fact]
    public void Whose_line_breaks_in_a_room_has_its_screen_again_also_when_the_first_way_back_fails()
    {
        Ride("ride", Weather.EldergateDay, status: 0);
        Way<RealtimeLobby>(QVLobbyType.Realtime).Join("ride");
        Until(() => Scenes.Find<RoomPage>() is not null);
        me.Disconnect();
        Until(() => me.State == RoomState.Offline && Scenes.Find<RoomPage>() is null);
        Play(0.1f);
        // Without a name nobody is let in.
        me.Connect("1", "local", "");
        Until(() => me.State == RoomState.Offline);
        Assert.False(Reads("Nobody answers"));
        me.Connect("1", "local", "me");
        Until(() => me.State == RoomState.InRoom);
        Until(() => Scenes.Find<RoomPage>() is not null);
    }
}
