using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Closed at first: what is looked at now and then, below its button in the top bar.</summary>
sealed class SideDrawer : Widget
{
    readonly Opening drawer = new(open: false) { From = new(0, -40), Duration = Pace.Move };

    public SideDrawer(MainMenu menu) => Contains(Column(Space.S,
        menu.Leads("Leaderboards", Entry(Icons.Trophy, "Leaderboards")),
        Marked(menu.Leads("Gifts", Entry(Icons.Gift, "Free gift")), ChestDot()),
        menu.Leads("Lottery", Entry(Icons.Token, "Lottery")),
        menu.Leads("RateUs", Entry(Icons.Star, "Rate us"))).With(drawer).With(new Back(drawer.Close)));

    public Widget Handle() => Marked(IconButton(Icons.Trophy).Named("Drawer").Does(drawer.Toggle), ChestDot());

    /// <summary>A chest can be opened.</summary>
    static Widget ChestDot() => Live(() => MenuChestNotification.ChestNotification, waits => waits ? Count(1) : Gap());

    Button Entry(Icon icon, string name) =>
        new Button(Panes.Panel, Space.M, Space.M, Row(Space.M, Picture(icon, 36), Strong(name))).Wide(300).Does(drawer.Close);
}
