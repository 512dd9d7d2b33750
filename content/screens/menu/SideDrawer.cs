using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Closed at first: what is looked at now and then, below its button in the top bar.</summary>
sealed class SideDrawer : Widget
{
    readonly Opening drawer = new(open: false) { From = new(0, -40), Duration = Pace.Move };

    public SideDrawer(MainMenu menu) => Contains(Column(Space.S,
        menu.Leads("Leaderboards", Entry(Icons.Trophy, "Leaderboards")),
        Marked(menu.Leads("Gifts", Entry(Icons.Gift, "Free gift")), Waiting()),
        menu.Leads("Lottery", Entry(Icons.Token, "Lottery")),
        menu.Leads("RateUs", Entry(Icons.Star, "Rate us"))).With(drawer).With(new Back(drawer.Close)));

    public Widget Handle() => Marked(IconButton(Icons.Trophy).Named("Drawer").Does(drawer.Toggle), Waiting());

    /// <summary>A chest that can be opened, and pages that pay who looks at them.</summary>
    static Widget Waiting() => Live(() => (MenuChestNotification.ChestNotification ? 1 : 0) + DBManager.Waiting, gifts => gifts > 0 ? Count(gifts) : Gap());

    Button Entry(Icon icon, string name) =>
        new Button(Panes.Panel, Space.M, Space.M, Row(Space.M, Picture(icon, 36), Strong(name))).Wide(300).Does(drawer.Close);
}
