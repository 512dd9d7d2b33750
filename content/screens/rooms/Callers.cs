using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Friends who ask the player into their rooms, and others who want to become friends: one at a time, also among what the road asks.</summary>
sealed class Callers : Widget
{
    readonly FriendRequestsManager requests = new();
    readonly bool isInMenu;
    QVFriendPlayerData? told;

    /// <param name="invitations">Only where the player can follow them.</param>
    public Callers(RJoinRequestManager? invitations = null)
    {
        isInMenu = invitations is not null;
        var duels = invitations is null ? null : new DuelRequestsManager();
        if (duels is not null) this.With(duels);
        this.With(requests);
        if (invitations is not null) this.With(invitations);
        requests.Replied += Tell;
        Contains(Live(() => (Room: invitations?.Head, Team: invitations?.TeamHead, Duel: duels?.Head, Friend: MenuPage.Top is FriendsPage ? null : requests.Head), next =>
            next.Duel is { } rival ? Card(rival, "asks you for a quiz, one against one", "Play", duels!.OnClick_Reply)
            : next.Room is { } host ? Card(host, "asks you to drive along", "Drive along", invitations!.OnClick_Reply)
            : next.Team is { } mate ? Card(mate, "asks you into a team for the arena", "Play", invitations!.ReplyToTeam)
            : next.Friend is { } driver && !isInMenu ? Beside(driver)
            : Gap()));
    }

    /// <summary>In the menu the button of friends counts them, and its page has the answers.</summary>
    protected override void OnFrame()
    {
        if (requests.Head == told) return;
        told = requests.Head;
        if (isInMenu && told is not null && MenuPage.Top is not FriendsPage)
            Scenes.Find<Toasts>()?.Show(Icons.Friends, PlainText.Of(told.username), "wants to be your friend", rank: NewsRank.Late);
    }

    static void Tell(string name, bool accepted, string full)
    {
        var (title, text) = full == Database.Instance.IdNumber ? ((Phrase)"Your list of friends is full", (Phrase)"Remove somebody to make room for others")
            : full != "" ? ($"{name} has a hundred friends already", "One of them has to go first")
            : accepted ? ($"{name} is your friend now", "You can ask each other into your rooms") : ($"{name} said no", "Perhaps another time");
        Scenes.Find<Toasts>()?.Show(Icons.Friends, title, text, accepted ? Colours.Cash : Colours.TextSoft);
    }

    /// <summary>It takes no key and goes by itself: on the page of friends he waits on.</summary>
    Widget Beside(QVFriendPlayerData who) => new RoadSide(Panel(Who(who, "wants to be your friend"),
        Row(Space.S, QuietButton("Not now").Named("Refuse").Does(() => requests.OnClick_Reply(false)).Grow(), ActionButton("Accept").Named("Accept").Does(() => requests.OnClick_Reply(true)).Grow()))
        .Wide(470).With(new Opening { From = new(70, 0) })) { HasClock = true };

    static Widget Who(QVFriendPlayerData who, string what) => Row(Space.M, RoomWords.Face(() => who.icon, () => who.idnumber, 84), Column(2,
        Heading("").AsWritten().Always(name => name.Text = PlainText.Of(who.username)),
        Text(what),
        Small($"Level {PlayerLevel.Instance?.CalculateLevel(who.Xp) ?? 1}")).Grow());

    static Widget Card(QVFriendPlayerData who, string what, string yes, Action<bool> answer) => Screen(TopRight(Column(0, Gap(96),
        Build.Card(Panes.Float, Space.L, Space.L, Column(Space.M,
            Who(who, what),
            Row(Space.S, QuietButton("Not now").Named("Refuse").Does(() => answer(false)).Grow(), ActionButton(yes).Named("Accept").Does(() => answer(true)).Grow())))
            .Wide(520).With(new Opening { From = new(60, 0) }))));
}
