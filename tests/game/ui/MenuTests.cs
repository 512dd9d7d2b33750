using Quarv.Content;
using Quarv.Engine;
using Quarv.Objects;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>The real main menu, worked as a player does.</summary>
public sealed class MenuTests : InterfaceTest
{
    public MenuTests()
    {
        Catalogue.Fill();
        // Another test may have been asked already what the menu asks once.
        Prefstore.Store = new();
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
    }

    [Fact]
    public void Nothing_behind_the_loading_picture_hears_a_key_and_Return_does_not_leave_the_game()
    {
        static bool Asks() => Scenes.Find<QuestionBox>() is not null;
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(0.2f);
        Assert.True(kq_SceneLoader.IsCovering);
        Player.Click(Robot.Find<Button>("Play"));
        Player.Press(KeyboardKey.Escape, KeyboardKey.Enter, KeyboardKey.Enter);
        Player.Wait(1);
        Assert.Equal((false, null), (Asks(), MenuPage.Top));
        Player.Press(KeyboardKey.Escape);
        Player.Wait(0.3f);
        Assert.True(Asks());
        Player.Press(KeyboardKey.Enter);
        Player.Wait(0.3f);
        Assert.Equal((false, false), (Asks(), World.Ending));
    }

    static List<string> Cards() => [.. Scenes.FindAll<SceneObject>().Where(place => GameScenes.Maps.Any(map => map.SceneName == place.Name))
        .Select(place => place.Name)];

    [Fact]
    public void Free_driving_shows_every_map_at_each_of_its_hours_again_and_again()
    {
        string[] maps = [.. MapCatalogue.Scenes.Select(scene => scene.Name)];
        // The way to the driving school is offered once.
        Player.Click(Robot.Find<Button>("Play"));
        Player.Wait();
        Player.Click(Robot.Find<Button>("I can drive"));
        Player.Press(KeyboardKey.Escape);
        Player.Wait();
        for (int visit = 0; visit < 2; visit++)
        {
            Player.Click(Robot.Find<Button>("Play"));
            Player.Wait();
            Player.Click(Robot.Find<Button>("Free"));
            Player.Wait();
            Assert.Equal(maps, Cards());
            Player.Press(KeyboardKey.Escape);
            Player.Wait();
            Assert.Empty(Cards());
            Player.Press(KeyboardKey.Escape);
            Player.Wait();
        }
    }

    [Fact]
    public void Who_drives_alone_is_alone_although_PLAY_would_lead_to_others()
    {
        ModeSwitcher.Instance!.SwitchMode(PlayMode.Realtime);
        Scenes.Find<MainMenu>()!.Open("Career");
        Player.Wait();
        Player.Click(Robot.Find<Button>("I can drive"));
        Player.Wait();
        Player.Click(Robot.Find<Button>("Free"));
        Player.Wait();
        Assert.NotEmpty(Cards());
        Assert.Equal((true, true), (Mode.Chosen.IsOnline, MapPanel.IsAlone));
        // Nobody is there to race with.
        var offers = Scenes.FindAll<Label>().Select(label => label.Text.Key);
        Assert.Contains("Errands", offers);
        Assert.DoesNotContain("Races", offers);
    }

    [Fact]
    public void PLAY_says_that_the_last_mode_is_closed()
    {
        ExternalDatabase.Instance.infosFromServer = new() { [MatchmakingSystem.Parking] = "0" };
        ModeSwitcher.Instance!.SwitchMode(PlayMode.ParkingRaceMode);
        Player.Click(Robot.Find<Button>("Play"));
        Player.Wait(1);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key.Contains("is closed"));
        Assert.Null(MenuPage.Top);
    }

    [Fact]
    public void The_list_below_the_trophy_closes_when_it_has_led_to_a_page()
    {
        Player.Click(Robot.Find<Button>("Drawer"));
        Player.Wait();
        var list = Scenes.Find<SideDrawer>()!.Object.All<Opening>()[0];
        Player.Click(Robot.Find<Button>("Leaderboards"));
        Player.Wait();
        Assert.Equal((true, false), (MenuPage.Top is not null, list.IsOpen));
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void The_board_says_what_one_wins_while_few_have_points(int players, bool isFew)
    {
        Scenes.Find<MainMenu>()!.Open("Leaderboards");
        Player.Wait(0.2f);
        Scenes.Find<LeaderboardHandler>()!.Take(new() { leaderboard = [.. Enumerable.Range(0, players).Select(_ => new GetLeaderboardResponse.LeaderBoardItemModel("", "0", "5", false))] }, null);
        Player.Wait(0.2f);
        Assert.Equal(isFew, Scenes.Find<WeekPanel>()!.Object.All<Paragraph>().Any(text => text.Text.Key.StartsWith("While fewer than")));
    }

    [Fact]
    public void Members_of_another_clan_can_be_asked_to_become_friends()
    {
        Database.Instance.IdNumber = "1";
        QVClientCallbacks.friendInfos = [new() { idnumber = "2" }];
        ClanView.ViewOtherClan("7");
        Scenes.Find<ShowOtherClan>()!.Take(new() { players = [new() { idnumber = "1" }, new() { idnumber = "2" }, new() { idnumber = "3", username = "Bert" }] });
        Player.Wait(0.2f);
        var ask = Assert.Single(Scenes.FindAll<Button>(), button => button is { Object.Name: "Befriend", Interactable: true });
        Assert.Contains(ask.Object.Parent!.All<Label>(), label => label.Text.Said == "Bert");
    }

    [Fact]
    public void Pages_that_still_pay_are_counted_where_the_way_to_them_begins()
    {
        ExternalDatabase.Instance.infosFromServer = new() { ["social_pages"] = """{"Films":"https://films.example","Pictures":"https://pictures.example","Chat":"https://chat.example"}""" };
        Database.Instance.SocialRewards = ["Chat"];
        Player.Click(Robot.Find<Button>("Drawer"));
        Player.Wait();
        SceneObject[] ways = [Robot.Find<Button>("Drawer").Object.Parent!, Scenes.Find<SideDrawer>()!.Object];
        string gifts = MenuChestNotification.ChestNotification ? "3" : "2";
        Assert.All(ways, way => Assert.Contains(way.All<Label>(), label => label.Text.Said == gifts));
    }

    /// <summary>The menu itself, and each page that opens from it.</summary>
    void Visit(Action<string> look)
    {
        var menu = Scenes.Find<MainMenu>()!;
        foreach (string page in (string[])["", "Profile", "Achievements", "Store", "Friends", "Clan", "Options", "Garage", "Workshop", "Characters", "Modes", "Career",
            "Learn", "Test", "Classic", "Film", "Duel", "Maps", "Steering", "Walls", "Icons", "RankedCars", "FreeRide", "Quests", "Missions", "Pass", "Leaderboards", "Gifts", "Lottery", "Ranked"])
        {
            if (page != "") menu.Open(page);
            Player.Wait(0.1f);
            look(page);
            if (page != "") Player.Press(KeyboardKey.Escape);
            Player.Wait(0.05f);
        }
    }

    /// <summary>Nothing is drawn: a label knows whether it is cut.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    public void No_text_of_any_page_is_cut_in_any_language(int width, int height)
    {
        SortedSet<string> cut = [];
        try
        {
            Canvas.SetWindow(width, height);
            foreach (var language in LanguageHandler.AvailableLanguages)
            {
                LanguageHandler.ChangeLanguage(language);
                Visit(page => cut.UnionWith(Scenes.FindAll<Label>().Where(label => label.IsCut).Select(label => $"{language}, {page}: {label.Text.Said} ({label.Text.Key})")));
            }
        }
        finally
        {
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
        Assert.True(cut.Count == 0, string.Join('\n', cut));
    }

    [Fact]
    public void Whoever_is_called_by_a_friend_reads_who_and_for_what_in_any_window_and_language()
    {
        SortedSet<string> cut = [];
        GameRequestInfo friend = new("room", "Maximiliana-Rose", "7", "3", 900_000, true);
        (Database.Instance.Cash, Database.Instance.Gold) = (8_975_000, 23_790);
        try
        {
            foreach (var call in (Action[])[() => DuelRequestsManager.PopUpDuelRequest(friend), () => RJoinRequestManager.PopUpRequest(friend)])
            {
                call();
                foreach (var (width, height) in ((int, int)[])[(1920, 1080), (1280, 800), (1024, 768)])
                {
                    Canvas.SetWindow(width, height);
                    foreach (var language in LanguageHandler.AvailableLanguages)
                    {
                        LanguageHandler.ChangeLanguage(language);
                        Player.Wait(0.2f);
                        var card = Robot.Find<Button>("Accept").Object.GetAbove<Card>()!;
                        cut.UnionWith(card.Object.All<Label>().Where(label => label.IsCut || label.Box.Bottom > card.Box.Bottom)
                            .Select(label => $"{language}, {width}: {label.Text.Said}"));
                    }
                }
                DuelRequestsManager.Forget();
            }
        }
        finally
        {
            RJoinRequestManager.Forget();
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
        Assert.True(cut.Count == 0, string.Join('\n', cut));
    }

    [Fact]
    public void What_clothes_wait_for_stands_on_their_card()
    {
        var season = PassSeasons.All[2];
        PassBaseInfos.VxPassInfos = PassSeasons.Describe(PassSeasons.Next(season, PassSeasons.NumberAt(SafeDateTime.Running)));
        Database.Instance.CharacterInfo = new("Character_13", ["Character_0", "Character_13"]);
        CharacterSystem.Instance!.LoadCharacterInfo();
        Player.Click(Robot.Find<Button>("Characters"));
        Player.Wait(0.5f);
        var card = Robot.Find<Button>("Character13_Body_ID1");
        var texts = card.Object.All<Label>();
        Assert.Contains($"{season.Name} pass", texts.Select(text => text.Text.ToString()));
        Assert.All(texts, text => Assert.InRange(text.Box.Bottom, card.Box.Y, card.Box.Bottom));
    }

    [Fact]
    public void Gifts_of_the_season_are_counted_in_their_line()
    {
        var season = PassSeasons.Describe(PassSeasons.NumberAt(SafeDateTime.Running));
        season.playerPassInfos = new() { currentPoints = PassSeasons.Points[2] };
        PassBaseInfos.VxPassInfos = season;
        Player.Wait(0.2f);
        Assert.Contains($"{PassBaseInfos.Waiting}", Robot.Find<Button>("Pass").Object.All<Label>().Select(text => text.Text.ToString()));
    }

    [Fact]
    public void The_own_level_stands_in_one_line_beside_much_money()
    {
        (Database.Instance.Cash, Database.Instance.Gold) = (8_975_000, 23_790);
        try
        {
            Canvas.SetWindow(1024, 768);
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.French);
            Player.Wait(1);
            var level = Robot.Find<Button>("Profile").Object.All<Label>().Single(text => text.Text.ToString().StartsWith("Level"));
            Assert.InRange(level.Box.H, 1, 40);
        }
        finally
        {
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
    }

    [Fact]
    public void The_gifts_of_thirty_days_and_their_buttons_lie_on_one_card_in_every_language()
    {
        List<string> below = [];
        try
        {
            Canvas.SetWindow(1024, 768);
            new SceneObject("Gifts").Add(new HediyeVerici { OlasiHediyeler = [.. Enumerable.Range(1, 30).Select(day =>
                day % 15 == 0 ? new Hediye { type = GiftTypee.car, CarId = "golf" } : new Hediye { type = GiftTypee.money, Money = 500 })] });
            Scenes.Find<MainMenu>()!.ShowDailyGifts();
            DailyRewardsPanel.Instance!.Show(1, mayOpen: true);
            var page = Scenes.Find<DailyRewards>()!.Object;
            foreach (var language in LanguageHandler.AvailableLanguages)
            {
                LanguageHandler.ChangeLanguage(language);
                Player.Wait(0.5f);
                if (page.All<Button>().Max(button => button.InWindow().Bottom) > page.GetBelow<Card>()!.InWindow().Bottom) below.Add($"{language}");
            }
            Assert.Equal(30, page.All<DailyRewardButton>().Count);
        }
        finally
        {
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
        Assert.Empty(below);
    }

    /// <summary>A sentence above the card tells him so, and takes room.</summary>
    [Fact]
    public void The_way_to_another_account_lies_in_the_window_also_for_who_may_not_write()
    {
        List<string> below = [];
        try
        {
            Canvas.SetWindow(1024, 768);
            Database.Instance.BanType = 2;
            Scenes.Find<MainMenu>()!.Open("Profile");
            foreach (var language in LanguageHandler.AvailableLanguages)
            {
                LanguageHandler.ChangeLanguage(language);
                Player.Wait(0.2f);
                if (Robot.Find<Button>("UseKey").Object.GetAbove<Card>()!.InWindow().Bottom > Canvas.Window.Y) below.Add($"{language}");
            }
        }
        finally
        {
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
        Assert.Empty(below);
    }

    [Fact]
    public void The_picture_that_goes_to_a_friend_speaks_the_language_of_the_player()
    {
        byte[] english = Paint();
        LanguageHandler.ChangeLanguage(LanguageHandler.Language.German);
        byte[] german = Paint();
        LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
        Assert.False(english.SequenceEqual(german));

        static byte[] Paint()
        {
            var work = InvitePicture.Of("K7QX2M");
            Assert.True(SpinWait.SpinUntil(() => work.IsCompleted, TimeSpan.FromMinutes(1)));
            return work.Result.Rgba;
        }
    }

    [Fact]
    public void The_questions_about_accounts_have_room_in_every_language()
    {
        SortedSet<string> cut = [];
        int gold = Database.Instance.Gold;
        (Database.Instance.Cash, Database.Instance.Gold) = (123_456_789, 98_765);
        var other = CloudCopy.Read(Database.Instance.ToJson())!;
        // The menu behind is seen, too.
        Database.Instance.Gold = gold;
        try
        {
            Canvas.SetWindow(1024, 768);
            foreach (var language in LanguageHandler.AvailableLanguages)
            {
                LanguageHandler.ChangeLanguage(language);
                foreach (var ask in (Action[])[() => TwoMachines.Ask(other), () => AccountCard.Leave(""), () => Dialogs.Ask("", "", AccountCard.Kept(other), Build.QuietButton("Not now"))])
                {
                    ask();
                    Player.Wait(0.4f);
                    cut.UnionWith(Scenes.FindAll<Label>().Where(label => label.IsCut).Select(label => $"{language}: {label.Text.Said}"));
                    Dialogs.Close();
                }
            }
        }
        finally
        {
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
            Canvas.SetWindow(1920, 1080);
        }
        Assert.True(cut.Count == 0, string.Join('\n', cut));
    }

    [Fact]
    public void All_that_the_pages_say_can_be_translated()
    {
        Visit(page =>
        {
            LanguageHandler.ListsMissing = true;
            LanguageHandler.Begin();
            LanguageHandler.ListsMissing = false;
        });
        Assert.Empty(LanguageHandler.Missing);
    }

    [Fact]
    public void Each_gift_has_its_name_in_every_language_and_room_for_it()
    {
        SortedSet<string> faults = [];
        try
        {
            for (int number = 0; number < PassSeasons.All.Count; number++)
            {
                PassBaseInfos.VxPassInfos = PassSeasons.Describe(number);
                var all = PassBaseInfos.VxPassInfos!.normalGifts.Concat(PassBaseInfos.VxPassInfos.goldGifts);
                faults.UnionWith(all.Where(gift => gift.GiftType != PassGiftType.car && !LanguageHandler.SortedData.ContainsKey(gift.title)).Select(gift => gift.title));
                GiftRows rows = new(new());
                Show(rows);
                foreach (var language in LanguageHandler.AvailableLanguages)
                {
                    LanguageHandler.ChangeLanguage(language);
                    for (int place = 0; place < PassSeasons.Levels; place += 5)
                    {
                        rows.Object.GetBelow<ScrollView>()!.Jump(place * 240);
                        Player.Wait(0.05f);
                        faults.UnionWith(rows.Object.All<Label>().Where(label => label.Object.Shown && label.IsCut).Select(label => $"{language}: {Words.Say(label.Text.Key)}"));
                    }
                }
                rows.Object.Destroy();
            }
        }
        finally { LanguageHandler.ChangeLanguage(LanguageHandler.Language.English); }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void A_gift_that_was_taken_leads_to_its_tile()
    {
        var season = PassSeasons.Describe(0);
        List<string> lost = [];
        foreach (var gift in season.normalGifts.Concat(season.goldGifts).DistinctBy(gift => gift.GiftType))
        {
            if (gift.GiftType is PassGiftType.particle or PassGiftType.car or PassGiftType.carbodykit || GiftWays.Of(gift) is not { } way) continue;
            way();
            Player.Wait(3);
            if (!Scenes.FindAll<Button>().Any(tile => tile.Pane.Edge is { R: 255, G: 255, B: 255, A: 255 } && tile.Pane.Glow is not null && tile.InWindow() is var box
                && box.X >= 0 && box.Right <= Canvas.Window.X && box.Bottom <= Canvas.Window.Y)) lost.Add($"{gift.GiftType} {gift.giftName}");
            while (MenuPage.Top is { } page)
            {
                page.Close();
                Player.Wait(2);
            }
        }
        Assert.Empty(lost);
    }

    [Fact]
    public void With_another_account_the_season_leaves_the_menu_and_comes_back()
    {
        static bool Counts() => Scenes.FindAll<Label>().Exists(label => label.Text.Said.EndsWith(" hours", StringComparison.Ordinal));
        for (int i = 0; i < 2; i++)
        {
            PassBaseInfos.VxPassInfos = PassSeasons.Describe(PassSeasons.NumberAt(SafeDateTime.Running));
            Player.Wait(0.2f);
            Assert.True(Counts());
            PassBaseInfos.Forget();
            Player.Wait(0.2f);
            Assert.False(Counts());
        }
    }

    [Fact]
    public void What_a_name_costs_stands_there_also_when_the_first_one_comes_while_one_writes()
    {
        static bool IsFree() => Scenes.FindAll<Label>().Exists(label => label.Text.Key == "Free");
        Database.Instance.Username = "Player 12";
        NameDialog.Open();
        Player.Wait(0.2f);
        Assert.True(IsFree());
        Database.Instance.Username = "Anna";
        Player.Wait(0.2f);
        Assert.False(IsFree());
    }

    [Fact]
    public void Whoever_gets_no_answer_for_his_prize_leaves_it_for_later()
    {
        new SceneObject("Prize").Add(new LeaderboardRewardPopup { gift = new("Gold", "1000", 1) });
        Player.Wait(2);
        Player.Click(Robot.Find<Button>("ClaimPrize"));
        Player.Wait(0.5f);
        Player.Click(Robot.Find<Button>("LeavePrize"));
        Player.Wait(0.5f);
        Player.Click(Robot.Find<Button>("Garage"));
        Player.Wait(0.5f);
        Assert.IsType<GaragePage>(MenuPage.Top);
    }

    [Fact]
    public void Whoever_asks_friends_into_his_clan_sees_them_whatever_he_has_looked_at_before()
    {
        FriendsPage.OpenToBring();
        Player.Wait(0.5f);
        Player.Click(Robot.Find<Button>("Clan"));
        Player.Wait(0.5f);
        FriendsPage.OpenForClan();
        Player.Wait(0.5f);
        Assert.IsType<FriendsPage>(MenuPage.Top);
        Assert.Null(Scenes.Find<BringFriends>());
    }

    /// <summary>Each ride begins with them.</summary>
    [Fact]
    public void Names_over_the_others_are_switched_on_a_ride_and_not_in_the_menu()
    {
        Player.Click(Robot.Find<Button>("Options"));
        Player.Wait();
        Player.Click(Robot.Find<Button>("Street"));
        Player.Wait();
        string[] options = [.. Scenes.FindAll<Engine.Switch>().Select(option => option.Object.Name)];
        Assert.Contains("Your name", options);
        Assert.DoesNotContain("Names of others", options);
    }

    [Fact]
    public void Escape_answers_the_note_on_top_and_leaves_the_gift_below_it()
    {
        Database.Instance.IsPrivacyPolicyAccepted = false;
        new SceneObject("First start").Put(new Canvas(50, new PrivacyNote()));
        Player.Wait(0.2f);
        Scenes.Find<MainMenu>()!.ShowDailyGifts();
        Player.Wait(0.2f);
        Player.Press(KeyboardKey.Escape);
        Player.Wait(0.2f);
        Assert.Equal((true, true), (Database.Instance.IsPrivacyPolicyAccepted, Scenes.Find<DailyRewards>() is not null));
        Player.Press(KeyboardKey.Escape);
        Player.Wait(0.2f);
        Assert.Null(Scenes.Find<DailyRewards>());
    }

    [Fact]
    public void People_show_their_faces_however_the_car_was_turned()
    {
        var eye = GarageManager.Instance!.currentCamera!.Get<MenuCamera>()!;
        eye.Yaw += 170;
        Scenes.Find<MainMenu>()!.Open("Characters");
        Player.Wait(1);
        Assert.Equal(eye.StartRotation, eye.Yaw, 1f);
    }

    [Fact]
    public void After_a_question_the_same_key_reaches_nothing_else()
    {
        int asked = 0, bought = 0;
        Button dear = Build.Button("Dear").First().Does(() => bought++), cheap = Build.Button("Cheap");
        cheap.Does(() => Dialogs.Ask("Buy it?", "It is cheap", Build.Button("No"), Build.Button("Yes").First().Does(() => asked++)));
        new SceneObject("Page").Put(new Canvas(50, new Cover(Build.Column(dear, cheap))));
        Player.Wait(0.2f);
        Focus.Set(cheap);
        for (int i = 0; i < 4; i++)
        {
            Player.Press(KeyboardKey.Enter);
            Player.Wait(0.2f);
        }
        Assert.Equal((2, 0), (asked, bought));
    }

    [Fact]
    public void A_way_that_comes_later_says_so_and_leads_nowhere()
    {
        Scenes.Find<MainMenu>()!.Open("Boats");
        Player.Wait(1);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key.Contains("not open yet"));
        Assert.Null(MenuPage.Top);
    }
}
