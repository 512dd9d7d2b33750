using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All that costs nothing: two chests and the day's gift, four films that pay, and a thank-you for stars.</summary>
sealed class GiftsPage : MenuPage
{
    static readonly string[] names = ["Free gifts", "Films", "Rate us"];

    public GiftsPage(GiftPanelSelection first) : this(first, new()) { }

    GiftsPage(GiftPanelSelection first, MenuGiftPanelHandler parts) : base("Free gifts", Whole(first, parts)) => this.With(parts);

    static Widget Whole(GiftPanelSelection first, MenuGiftPanelHandler parts)
    {
        Choice tabs = new([.. names]) { Index = (int)first };
        tabs.Changed += parts.ChagePanel;
        parts.ChagePanel((int)first);
        return Column(Space.M, Tabs(tabs), new Pages(() => (int)parts.currentType, new ChestPanel(), new FilmShelf(), new StarPanel()).Grow());
    }
}

/// <summary>The chests, and beside them what else waits today.</summary>
sealed class ChestPanel : Widget
{
    readonly ChestTimer chest = new() { hediyeler = ChestGifts.Of(1), reklamHediyeler = ChestGifts.Of(2) };
    readonly PackVideoController video;
    readonly ChestView view;

    public ChestPanel()
    {
        video = new() { chest = chest, videoLength = Chest.Length };
        view = new(video);
        this.With(chest).With(video);
        Contains(Row(Space.M,
            Overlay(view, new Overlay(Space.L, Space.L,
                Column(Rest(), Row(0, Rest(), Offer(true, "The red chest", "Every eight hours"), Rest(), Rest(), Offer(false, "The film chest", "Twice every four hours"), Rest()))
                    .Always(both => both.Opacity = view.IsBusy ? 0 : 1),
                Live(() => chest.Found, found => found is null ? Gap() : Rewards(found)).Anchored(Anchor.At(1, 0.5f)))).Grow(),
            Column(Space.M, Today(), Friends(),
                Live(() => DBManager.Pages.Count, pages => pages == 0 ? Gap() : Card(Panes.Panel, Space.M, Space.M, Scroll(new VisitedPages()))).Grow()).Wide(Canvas.Window.X > 1700 ? 470 : 380)).Even());
    }

    Widget Offer(bool isFree, Phrase name, Phrase rule) => Card(Panes.Float, Space.M, Space.M, Column(Space.S,
        Heading(name), Small(rule),
        Live(() => chest.State(isFree), state => state switch
        {
            ChestState.Unreachable => Say("The game server doesn't answer", TextStyles.Small, Colours.Text).High(ButtonHeight),
            ChestState.Waits => Row(Space.S, Picture(Icons.Clock, 30, Colours.TextSoft),
                new Countdown(() => chest.Left(isFree).TotalSeconds, 1, CountdownLook.Clock)).High(ButtonHeight),
            _ => isFree ? ActionButton("Open", Icons.Chest).Named("OpenFree").First().Does(Open)
                : Button("Open for a film", Icons.Video).Named("OpenFilm").Does(video.AdsWatchPack)
                    .Always(button => button.Interactable = AdnexoManager.instance is { isAdReady: true }),
        }))).Wide(370);

    void Open()
    {
        video.VideoStart();
        if (video.Time is not null) Sound.Play(Assets.Load<Clip>("Sounds/gift/opens"));
    }

    Widget Rewards(Objects.Hediye gift) => Card(Panes.Float, Space.XL, Space.L, Column(Space.M,
        [Tag("Yours", Chest.LightOf(gift)), .. GiftWords.Lines(gift), ActionButton("Take it").Named("TakeIt").First().Does(chest.CloseRewards)])).Wide(440)
        .With(new Opening { From = new(60, 0), FromZoom = 0.94f });

    static Widget Today() => Way(Icons.Calendar, "The gift of the day", Live(() => DailyRewardsPanel.Instance?.lastOpenable is { dailyRewardButStatus: DailyRewardButStatus.Openable },
        waits => Small(waits ? "It waits for you" : "The next one comes tomorrow")), "GiftOfTheDay", () => Scenes.Find<MainMenu>()?.ShowDailyGifts());

    static Widget Friends() => Way(Icons.Friends, "Bring your friends", Small("Your code pays for both of you"), "InviteFriends", FriendsPage.OpenToBring);

    static Button Way(Icon sign, Phrase name, Widget note, string id, Action open) => new Button(Panes.Panel, Space.L, Space.M, Row(Space.M,
        Picture(sign, 44), Column(2, Strong(name), note).Grow(), Picture(Icons.Next, 22, Colours.TextFaint))).High(110).Named(id).Does(open);
}

/// <summary>Four films about the game. Each pays once, and can be seen again.</summary>
sealed class FilmShelf : Widget
{
    const float Still = 2.4f;

    static readonly (string Id, ShortFilm Film)[] shelf = [("errands", RoadFilms.Errands), ("together", RoadFilms.Together), ("drift", RoadFilms.Drift), ("parking", RoadFilms.Parking)];

    public FilmShelf() => Contains(Grid(2, [.. shelf.Select(entry => One(entry.Id, entry.Film))]));

    static Widget One(string id, ShortFilm film)
    {
        VideoOdul pays = new() { VideoID = id };
        Button tile = null!;
        // Whoever points at it sees it move.
        var picture = new Drawing(0, 0, (painter, box) =>
        {
            using (painter.Clip(box)) film.Draw(painter, box, tile.IsOver || Focus.IsOn(tile) ? (float)(Clock.RealTime % ShortFilm.Seconds) : Still);
        });
        tile = new Button(Panes.Panel, 8, 8, Column(Space.S, picture.Grow(), Card(Panes.Bare, Space.M, 0, Row(Space.M,
            Column(2, Heading(film.Title), Small(film.Kind)).Grow(),
            Live(() => pays.OdulAlindiMi, isPaid => isPaid ? Row(Space.XS, Picture(Icons.Check, 26, Colours.TextSoft), Small("Seen"))
                : Row(Space.S, CashTag(pays.OdulMiktari), GoldTag(pays.AltinMiktari))))), Gap(2))) { PressedSize = 0.98f };
        return tile.High(400).Named(id).With(pays).Does(() => Watch(film, pays));
    }

    static void Watch(ShortFilm film, VideoOdul pays)
    {
        if (AdnexoManager.instance is { } films)
            FilmScreen.Show(films.Object, film, pays: !pays.OdulAlindiMi, watched =>
            {
                if (watched) pays.OdulVer();
            });
    }
}

/// <summary>Five stars, and a thank-you for whichever he touches.</summary>
sealed class StarPanel : Widget
{
    const string Given = "StarsGiven";

    static int Stars { get => Prefstore.GetInt(Given); set => Prefstore.SetInt(Given, value); }

    public StarPanel() => Contains(Middle(Card(Panes.Panel, 80, 60, Column(Space.L,
        Middle(Title("How do you like the drive?")),
        Row(Space.M, [.. Enumerable.Range(1, 5).Select(Star)]),
        Middle(Live(() => WarningGift.IsGiven, isGiven => isGiven ? Text("Thank you. It helps us to make it better.", Colours.TextSoft)
            : Row(Space.M, Text("A thank-you for your stars", Colours.TextSoft), CashTag(WarningGift.GiftPrice))))))));

    static Widget Star(int number) => new Button(Panes.Bare, 0, 0, Middle(Picture(Icons.Star, 110).Always(star => star.Colour = number <= Stars ? Colours.Gold : Colours.TextFaint)))
        { IsBodiless = true }.Sized(130, 130).Named($"Star{number}").Does(() =>
        {
            Stars = number;
            if (WarningGift.IsGiven) return;
            ApplicationKit.GameMissionVoteGame();
            WarningGift.Gift();
        });
}
