using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The first screen: the own car in the middle of its garage, and the ways to everything else around it.</summary>
public sealed class MainMenu : Widget
{
    /// <summary>Each page opens at the place of its name, from the template "Blueprints/Popups/NAME".</summary>
    static readonly string[] pages =
        ["Profile", "Icons", "Achievements", "Store", "Friends", "Clan", "ClanSettings", "ClanEmblem", "Options", "Garage", "Walls", "Workshop", "Characters", "Modes", "Film", "Duel",
            "Career", "Learn", "Test", "Classic", "FreeRide", "Room", "ParkMeeting", "TrafficMeeting", "Queue", "Maps", "Ranked", "RankedCars",
            "Event", "Quests", "Missions",
            "Rewards", "Pass", "Leaderboards", "Gifts", "RateUs", "Steering", "Lottery"];

    readonly Dictionary<string, Widget> places = pages.ToDictionary(page => page, page => (Widget)Overlay().Named(page).With(new PopupMember()));
    readonly MenuGrounds grounds = new();
    readonly Widget newMode = Chip("New", Colours.AccentText).Hidden();
    readonly MenuBar bar;
    readonly SideDrawer drawer;
    readonly Notice outdated = new("NotUpToDate", "A new version is out",
        "Playing with others needs the newest version of the game. Your cars and your money come along.", ActionButton("All right"));

    readonly Notice offline = new("NoInternet", "No connection",
        "The game server cannot be reached. You can drive alone, and all that you do is sent as soon as it is back.", ActionButton("All right"));
    readonly Notice unknown = new("CouldntLogin", "You play as a guest", "Your account could not be opened. Start the game again, or write to support if that does not help.",
        ActionButton("All right"));

    readonly DailyRewards rewards = new();
    /// <summary>Below it the name of the mode needs the place of its picture.</summary>
    const float Narrow = 1600;

    readonly VersionGift present = new();
    readonly NewsSheet news = new();
    readonly CreditsSheet credits = new();
    readonly QuestionBox leaving = new("Leave the game?", "Leave", "Stay");

    /// <summary>Marks the modes while one of them is open for a short time.</summary>
    public SceneObject NewMode => newMode.Object;

    PopupManager Popups { get => field.Live()!; set; } = null!;

    public MainMenu()
    {
        drawer = new(this);
        bar = new(this, grounds, drawer);
        this.With(new Back(() => leaving.Asks.Show(ApplicationKit.ExitApplication, null, null, "All that you did is saved.")));
        var dark = new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)).With(new CarFadeInOut());
        var front = new Pages(() => HallPage.IsOpen ? -1 : 0, Front());
        var pages = Overlay([grounds.Halloween, front, .. places.Values, Overlay().Named("Players").With(new ProfileHandler())]).Always(all => all.Opacity = Celebrates ? 0 : 1);
        Contains([new HallView(), dark, pages, bar, rewards, present, new WeekPrizes(), outdated, offline, unknown, leaving, news, credits,
            new RoomNotices()]);
    }

    /// <summary>A new car is shown without panels before it.</summary>
    internal static bool Celebrates => GarageManager.Instance?.garageStoreManager?.carPurchasedAnim is { Runs: true };

    Screen Front() => Screen(
        // Over the car: below it lies the ring.
        Centre(At(0.5f, 0, Card(Panes.Pill, Space.M, Space.XS, Small("Drag to turn your car, click a door or the hood to open it", Colours.Text)))
            .High(760).With(new ShowOneTime { UniqueId = "OpenCar" }).Always(hint => hint.Opacity = HallView.WasTurned ? 0 : 1)),
        Body(Row(Gap(340), new FreePart(), Gap(130)).Even()),
        TopBar(Gap().High(MenuPage.TitleHeight)),
        Left(Column(Space.S, Today(), new Whats(this))),
        TopRight(Column(0, Gap(MenuPage.TitleHeight + Space.M), drawer)),
        BottomBar(Row(
            Marked(Leads("Garage", Tile(Icons.Garage, "Garage", grounds.Garage)), Live(() => GaragePage.UnseenCars, cars => cars > 1 ? Count(cars) : Gap())),
            Leads("Workshop", Tile(Icons.Workshop, "Workshop", grounds.Workshop)),
            Leads("Characters", Tile(Icons.Shirt, "Characters", grounds.Characters)),
            Rest(),
            Marked(Opens("Modes", ModeButton()), newMode),
            Gap(4),
            Overlay(PlayButton(Say("PLAY", TextStyles.Display).Firm()).First().Does(Play), new Shine().With(new ShiningItem())))));

    /// <summary>The last mode comes back with the menu, also when the server has closed it meanwhile.</summary>
    void Play()
    {
        if (Mode.Chosen.Opens()) Object.Get<PlayButton>()!.Play();
    }

    public void ShowNews(int page = 0) => news.Open(page);
    public void ShowCredits() => credits.Object.Active = true;

    public void ShowDailyGifts() => rewards.Object.Active = true;

    Widget Today() => Panel(
        Heading("Today"),
        Entry(Icons.Gift, "Daily gifts").Named("Rewards").Does(ShowDailyGifts),
        new EventEntry(),
        OpenFirst(("Quests", Icons.Quests, "Daily quests"), ("Missions", Icons.Target, "Missions")),
        Overlay(grounds.Pass, Pass())).Wide(340);

    /// <summary>How long the season runs, and how far one is. A change of account takes the season away for a moment.</summary>
    Widget Pass()
    {
        var season = Row(Space.S, Gap(36 + Space.S),
            grounds.PassDays.Firm().Always(label => label.Text = PassSystemController.DrawVXButton() is { Days: var days } ? $"{days} days" : (Phrase)"Season"),
            grounds.PassHours.Firm().Always(label => label.Text = PassSystemController.DrawVXButton() is { Hours: var hours } ? $"{hours} hours" : (Phrase)"finished"),
            grounds.PassBar.Grow()).Hidden();
        return Column(0, Task("Pass", Icons.Pass, "Season pass"), season).Always(_ => season.Object.Active = PassBaseInfos.Season != "");
    }

    Line OpenFirst(params (string Page, Icon Icon, string Name)[] ways) =>
        Column(Space.M, [.. ways.OrderBy(way => !Has(way.Page)).Select(way => Task(way.Page, way.Icon, way.Name))]);

    Widget Task(string page, Icon icon, string name) => Has(page) ? Opens(page, Entry(icon, name, Told(page)))
        : Opens(page, Entry(icon, name, Soon())).Faded(0.6f);

    /// <summary>How far he is, and whether something waits to be fetched.</summary>
    static Widget? Told(string page) => page switch
    {
        "Missions" => Live(() => (GameMissionManager.Instance.Completed, GameMissionManager.Instance.Missions.Count, GameMissionManager.Instance.News),
            now => Row(Space.S, Small($"{now.Completed}/{now.Count}").AsWritten(), now.News > 0 ? Count(now.News) : Gap())),
        "Quests" => Waiting(() => DQManager.Instance.DailyQuestInfos.Count(quest => quest.IsClaimReward())),
        "Pass" => Waiting(() => PassBaseInfos.Waiting),
        _ => null,
    };

    static Widget Waiting(Func<int> gifts) => Live(gifts, waits => waits > 0 ? Count(waits) : Picture(Icons.Next, 22, Colours.TextFaint));

    static Button Entry(Icon icon, string name, Widget? end = null) => new(Panes.Bare, 0, 6, Row(Space.M,
        Picture(icon, 36, Colours.TextSoft),
        Text(name).Grow(),
        end ?? Picture(Icons.Next, 22, Colours.TextFaint))) { IsBodiless = true };

    /// <summary>The chosen mode; a touch shows all others.</summary>
    Button ModeButton() => new Button(Panes.Panel, 0, 0,
        grounds.Career.Always(ground => ground.Opacity = Mode.Chosen.IsOnline ? 0 : 1),
        grounds.Online.Always(ground => ground.Opacity = Mode.Chosen.IsOnline ? 1 : 0),
        new Overlay(Space.S, Space.S, Row(Space.M,
            Live(() => Canvas.Window.X < Narrow, isNarrow => isNarrow ? Gap() : new ImageBox(null, 150, 118).Always(picture => picture.Art = Mode.Chosen.Picture)),
            Column(Space.XS, Tag("Mode"), Heading("").Always(name => name.Text = Mode.Chosen.Name),
                Small("").Always(what => what.Text = Mode.Chosen.What)).Grow(),
            Picture(Icons.Up, 26, Colours.TextFaint)))).High(TileHeight).UpTo(520);

    public static bool Has(string page) => Assets.Has<Template>(QvBlueprintHandler.popupRootPath + page);

    /// <summary>Lets a button open its page, or say that the page comes later.</summary>
    public Button Opens(string page, Button button) => button.Named(page).Does(() => Open(page));

    public void Open(string page)
    {
        if (Has(page)) Popups.CreatePopup(places[page].Object);
        else NotYet(page);
    }

    /// <summary>The same for a way that shows whether it is open.</summary>
    public Widget Leads(string page, Button button) => Has(page) ? Opens(page, button) : Later(Opens(page, button));

    protected override void OnStarted()
    {
        Object.Add(new TrafficModeEventController());
        Object.Add(new CheckConnection { NoInternetPanel = offline.Object });
        Run(TellNews);
        AfterReal(2, RideSum.Tell);
        After(60, PassSystemController.AskForNext, 60);
        UIInfoHandler.Instance?.CouldntLogin = unknown.Object;
        AfterReal(3, () => ChestForms.Prepare());
        // Whoever comes back from a ride may have been asked into a clan meanwhile.
        if (QVSocketManager.alreadyConnected) _ = ClanSystemController.Load();
        if (RankSystemUI.Before is not null) Open("Ranked");
        // After notices and the gift of the day.
        Object.Add(new UpdateGameManager { rewardPopup = present.Object, IsBusy = () => Cover.IsAnyOpen });
    }

    /// <summary>After everything else that opens by itself.</summary>
    async Routine TellNews()
    {
        float calm = 0;
        while (calm < 1.5f)
        {
            await Wait.Frame;
            calm = Cover.IsAnyOpen || !QVSocketManager.alreadyConnected ? 0 : calm + Clock.RealDelta;
        }
        if (NewsSheet.IsDue) ShowNews();
    }

    protected override void OnCreated()
    {
        Object.Add(new MenuRotationController());
        var panels = Object.Add(new BlueprintEvents { pHandler = Object.Add(new QvBlueprintHandler()), NotUpToDate = outdated.Object });
        Popups = Object.Add(new PopupManager { PrefEvents = panels, TopPanel = bar.Object });
        if (PrivacyNote.Wanted) Object.Put(new PrivacyNote());
        Scenes.Find<MyGarageTouchControl>()?.myGarageButton += () => Open("Garage");
        Scenes.Find<MyGarageTouchControl>()?.garageBackButton += () => MenuPage.Top?.Close();
        Scenes.Find<MyGarageTouchControl>()?.characterButton += () => Open("Characters");
        Object.Add(new NetworkConnectionStatus { noInternetConPanel = offline.Object, notUpToDatePanel = outdated.Object });
        var play = Object.Add(new PlayButton());
        play.Level += () => Open("Career");
        play.Lobby += () => Open("FreeRide");
        play.QuizStart += () => (QVLobbyHandler.Instance?.GetCurrent() as QuizLobby)?.OpenQuiz();
        play.parkingRaceStart += () => Open("ParkMeeting");
        play.OnlineTrafficStart += () => Open("TrafficMeeting");
        if (Assets.Load<MenuTypeInfos>("Data/MenuTypes") is { } seasons) Object.Add(grounds.Follow(seasons));
    }
}
