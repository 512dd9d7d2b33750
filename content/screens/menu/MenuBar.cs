using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// Always in view: who the player is, or the way back from a page, and what he owns.
sealed class MenuBar : Widget
{
    public MenuBar(MainMenu menu, MenuGrounds grounds) => Contains(Screen(TopBar(Row(Space.S,
        new Pages(() => MenuPage.Top is null ? 0 : 1, At(0, 0.5f, menu.Opens("Profile", Profile(grounds))), Way()).Grow(),
        menu.Opens("Store", CashBalance(() => Database.Instance.Cash)),
        menu.Opens("Store", GoldBalance(() => Database.Instance.Gold)),
        Closable("Store", menu.Opens("Store", new Button(Panes.Pill, 0, 0, grounds.Store, new Overlay(20, 0, Row(grounds.StoreIcon, grounds.StoreText))).High(60))),
        Closable("Friends", menu.Opens("Friends", IconButton(Icons.Friends).Hinted("Friends"))),
        Closable("Clan", menu.Opens("Clan", IconButton(Icons.Clan).Hinted("Clan"))),
        Closable("Options", menu.Opens("Options", IconButton(Icons.Options).Hinted("Options")))))));

    static Button Closable(string page, Button button) => button.Faded(MainMenu.Has(page) ? 1 : 0.5f);

    static Button Profile(MenuGrounds grounds) => new Button(Panes.Bare, 0, 0, grounds.Profile, Row(Space.M,
        new Ring(LevelPart, 4.5f, Colours.Accent, new ImageBox(null, 66, 66).Always(icon => icon.Art = ResourceHandler.Get<Artwork>(RT.IconSpr, Database.Instance.CurrentIcon))),
        Column(7,
            Strong("").AsWritten().Always(name => name.Text = Database.Instance.Username),
            Row(Space.S, Bar(LevelPart).Wide(170), Live(() => Level, level => Small($"Level {level}")))),
        Gap())) { IsBodiless = true };

    static int Level => PlayerLevel.Instance?.CalculateLevel(Database.Instance.Xp) ?? 1;

    /// How much of the present level is done.
    static float LevelPart()
    {
        if (PlayerLevel.Instance is not { } levels || Level > levels.expList.Count) return 0;
        var (begins, ends) = (Level < 2 ? 0 : levels.expList[Level - 2], levels.expList[Level - 1]);
        return (Database.Instance.Xp - begins) / (float)Math.Max(1, ends - begins);
    }

    static Widget Way() => Row(Space.M,
        IconButton(Icons.Back).Named("Back").Does(() => MenuPage.Top?.Close()),
        Title("").Always(title => title.Text = MenuPage.Top?.Title ?? ""),
        Rest());
}
