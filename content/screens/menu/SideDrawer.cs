using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Closed at first: a handle at the right edge that draws out what is looked at now and then.</summary>
sealed class SideDrawer : Widget
{
    public SideDrawer(MainMenu menu)
    {
        var drawer = new Opening(open: false) { From = new(60, 0), Duration = Pace.Move };
        Contains(Row(
            Column(Space.S,
                menu.Leads("Leaderboards", Entry(Icons.Trophy, "Leaderboards")),
                Marked(menu.Leads("Gifts", Entry(Icons.Gift, "Free gift")), ChestDot()),
                menu.Leads("Lottery", Entry(Icons.Token, "Lottery")),
                menu.Leads("RateUs", Entry(Icons.Star, "Rate us"))).With(drawer).With(new Back(drawer.Close)),
            Marked(IconButton(Icons.Trophy).Named("Drawer").Does(drawer.Toggle), ChestDot())));
    }

    /// <summary>A chest can be opened.</summary>
    static Widget ChestDot() => Live(() => MenuChestNotification.ChestNotification, waits => waits ? Count(1) : Gap());

    static Button Entry(Icon icon, string name) =>
        new Button(Panes.Panel, Space.M, Space.M, Row(Space.M, Picture(icon, 36), Strong(name))).UpTo(280);
}
