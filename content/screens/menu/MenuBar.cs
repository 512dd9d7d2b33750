using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Always in view: who the player is, or the way back from a page, and what he owns.</summary>
sealed class MenuBar : Widget
{
    protected override void OnCreated()
    {
        Object.Add(new CashGoldSlider());
        Object.Add(new UIInfoHandler());
    }

    readonly Toasts news = new() { IsLine = true };
    readonly Callers callers = new(new());

    /// <summary>What others say needs the room of the name or the title.</summary>
    bool IsCramped => news.IsCramped || callers.IsAsking;

    public MenuBar(MainMenu menu, MenuGrounds grounds, SideDrawer drawer) => Contains(Screen(TopBar(Row(Space.S,
        new Pages(() => MenuPage.Top is not null ? 1 : IsCramped ? -1 : 0, At(0, 0.5f, menu.Opens("Profile", Profile(grounds))),
            Way()).Always(left => left.Opacity = MainMenu.Celebrates ? 0 : 1),
        Overlay(news.Always(line => line.IsHeld = callers.IsAsking), At(1, 0.5f, callers)).Grow(),
        // Pages need the room for their titles.
        new Pages(() => MenuPage.Top is null ? 0 : -1, Row(Space.S, drawer.Handle(), Season(menu))),
        menu.Opens("Store", CashBalance(() => Database.Instance.Cash - ChestTimer.Untaken.Money)),
        menu.Opens("Gifts", GoldBalance(() => Database.Instance.Gold - ChestTimer.Untaken.Gold)),
        menu.Opens("Store", new Button(Panes.Pill, 0, 0, grounds.Store,
            new Overlay(20, 0, Row(grounds.StoreIcon, grounds.StoreText))).High(60)),
        Marked(Way(menu, "Friends", Icons.Friends, FriendsPage.Arrive), Live(() => FriendRequestsManager.frQue.Count, waiting => waiting > 0 ? Count(waiting) : Gap())), Marked(Way(menu, "Clan", Icons.Clan), Live(() => ClanSystemController.Waiting, waiting => waiting > 0 ? Count(waiting) : Gap())),
        Way(menu, "Options", Icons.Options)))));

    static Widget Season(MainMenu menu) => Marked(IconButton(Icons.Pass).Hinted("Season pass").Named("ProfilePass").Does(() => menu.Open("Pass")),
        Live(() => PassBaseInfos.Waiting, gifts => gifts > 0 ? Count(gifts) : Gap()));

    /// <summary>Too small for a word on its corner: one reads it under the mouse.</summary>
    static Widget Way(MainMenu menu, string page, Icon icon, Action? then = null) => MainMenu.Has(page) ? menu.Opens(page, IconButton(icon).Hinted(page)).Does(() => then?.Invoke())
        : menu.Opens(page, IconButton(icon).Hinted($"{(Phrase)page}: not open yet")).Faded(0.5f);

    static Button Profile(MenuGrounds grounds) => new Button(Panes.Bare, 0, 0, grounds.Profile, Row(Space.M,
        new Ring(Part, 4.5f, Colours.White, ProfilePage.Icon(66)),
        Column(7,
            Row(Space.S, Strong("").AsWritten().Always(name => name.Text = Database.Instance.Username),
                Live(() => VXReputationSystem.Instance?.Own, title => title is null ? Gap() : Chip(title.ReputationText))),
            Row(Space.S, Bar(Part).UpTo(170), Live(() => PlayerLevel.Instance?.level ?? 1, level => Small($"Level {level}").Firm()))),
        Gap())) { IsBodiless = true };

    static float Part() => PlayerLevel.Instance?.Progress ?? 0;

    Widget Way() => Row(Space.M,
        IconButton(Icons.Back).Named("Back").Does(() => MenuPage.Top?.Close()).Always(back =>
            back.Interactable = MenuPage.Top is not { MayClose: false }),
        Title("").Always(title => title.Text = IsCramped ? "" : MenuPage.Top?.Title ?? ""),
        Live(() => RankedMatching.Instance is { IsSearching: true } && MenuPage.Top is not RankedPage && !IsCramped, isLooking => isLooking
            ? Row(Space.S, Waiting.Spinner(30), Small("Looking for a rival"),
                IconButton(Icons.Close, 40).Named("StopLooking").Hinted("Cancel").Does(() => RankedMatching.Instance?.Disconnect())) : Gap()));
}
