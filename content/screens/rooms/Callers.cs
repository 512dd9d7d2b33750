using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Friends who ask the player into their rooms, and others who want to become friends: one at a time, also among what the road asks.</summary>
sealed class Callers : Widget
{
    /// <summary>Narrower windows have no room for a sentence in their bar.</summary>
    const float Wide = 1800;

    readonly FriendRequestsManager requests = new();
    readonly ClanInvitations clans = new();
    readonly bool isInMenu;
    readonly Func<bool> asks;
    QVFriendPlayerData? told;
    Clan? toldClan;

    /// <param name="invitations">Only where the player can follow them.</param>
    public Callers(RJoinRequestManager? invitations = null)
    {
        isInMenu = invitations is not null;
        var duels = invitations is null ? null : new DuelRequestsManager();
        if (duels is not null) this.With(duels);
        this.With(requests).With(clans);
        if (invitations is not null) this.With(invitations);
        requests.Replied += Tell;
        SearchAddPlayer.Unsent += TellUnsent;
        RLobbyFRPanelGrid.OnReplyArrived += TellComing;
        asks = () => (invitations?.Head ?? invitations?.TeamHead ?? duels?.Head) is not null;
        Contains(Live(() => (Room: invitations?.Head, Team: invitations?.TeamHead, Duel: duels?.Head, Friend: isInMenu ? null : requests.Head,
            Clan: isInMenu ? null : clans.Head), next =>
            next.Duel is { } rival ? Line(rival, "asks you for a quiz, one against one", "Quiz", "Play", duels!.OnClick_Reply)
            : next.Room is { } host ? Line(host, "asks you to drive along", "Free ride", "Drive along", invitations!.OnClick_Reply)
            : next.Team is { } mate ? Line(mate, "asks you into a team for the arena", "Team arena", "Play", invitations!.ReplyToTeam)
            : next.Friend is { } driver
                ? Beside(Who(driver, "wants to be your friend"), "Accept", () => requests.OnClick_Reply(true), requests.PutAside, requests.Show)
            : next.Clan is { } clan ? Beside(Who(clan), "Join", clans.OnClick_Join, clans.PutAside, clans.Show)
            : Gap()));
    }

    /// <summary>Somebody waits for an answer in the bar of the menu.</summary>
    public bool IsAsking => asks();

    /// <summary>In the menu the buttons of friends and clans count them, and their pages have the answers.</summary>
    protected override void OnFrame()
    {
        if (!isInMenu) return;
        requests.Show();
        clans.Show();
        if (requests.Head != told && (told = requests.Head) is { } friend)
            Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{PlainText.Of(friend.username)}", "wants to be your friend", rank: NewsRank.Late,
                isSeen: () => MenuPage.Top is FriendsPage);
        if (clans.Head != toldClan && (toldClan = clans.Head) is { } clan)
            Scenes.Find<Toasts>()?.Show(Icons.Clan, $"{PlainText.Of(clan.clanName)}", "wants you as a member", rank: NewsRank.Late,
                isSeen: () => MenuPage.Top is ClanPage);
    }

    void TellComing(ReplyInfo friend)
    {
        if (friend.reply) Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{PlainText.Of(friend.username)} is on the way", "You drive together", Colours.Cash);
    }

    void TellUnsent() => Scenes.Find<Toasts>()?.Show(Icons.Signal, "Nobody answers", "Look whether you are online, or try again in a moment.", Colours.Warning);

    static void Tell(string name, bool accepted, string full)
    {
        var (title, text) = full == Database.Instance.IdNumber ? ((Phrase)"Your list of friends is full", (Phrase)"Remove somebody to make room for others")
            : full != "" ? ((Phrase)$"{name} has a hundred friends already", (Phrase)"One of them has to go first")
            : accepted ? ((Phrase)$"{name} is your friend now", (Phrase)"You can ask each other into your rooms") : ((Phrase)$"{name} said no", (Phrase)"Perhaps another time");
        Scenes.Find<Toasts>()?.Show(Icons.Friends, title, text, accepted ? Colours.Cash : Colours.TextSoft);
    }

    /// <summary>It goes by itself when he has had time to read it. Whoever gets no answer here waits on his page, where a no is said.</summary>
    static Widget Beside(Widget who, string yes, Action accept, Action putAside, Action show) => RoadQuestion(who.Always(_ =>
    {
        if (RoadSide.IsLookedAt) show();
    }), "Not now", putAside, yes, accept, hasClock: true);

    static Widget Who(Clan clan) => Row(Space.M, ClanLook.Emblem(() => clan, 84), Column(2,
        Heading(PlainText.Of(clan.clanName)).AsWritten(),
        Text("wants you as a member"),
        Small($"{clan.playerCount} of {clan.maxplayerCount} members")).Grow());

    static Widget Who(QVFriendPlayerData who, string what) => Row(Space.M, RoomWords.Face(() => who.icon, () => who.idnumber, 84), Column(2,
        Heading("").AsWritten().Always(name => name.Text = PlainText.Of(who.username)),
        Text(what),
        Small(FriendRow.LevelOf(who))).Grow());

    /// <summary>In the bar of the menu, where it lies on nothing.</summary>
    static Widget Line(QVFriendPlayerData who, string what, string mode, string yes, Action<bool> answer) => Live(() => Canvas.Window.X >= Wide, isWide =>
    {
        var name = Strong(PlainText.Of(who.username)).AsWritten();
        var (no, accept) = isWide ? (QuietButton("Not now").High(50), ActionButton(yes).High(50)) : (IconButton(Icons.Close, 50).Hinted("Not now"), IconButton(Icons.Check, 50).Hinted(yes));
        return Card(Panes.Float with { Corner = Corner.Round }, Space.S, 0, Row(Space.S,
            RoomWords.Face(() => who.icon, () => who.idnumber, 50),
            isWide ? Column(0, Row(Space.XS, name, who.issub ? Picture(Icons.Crown, 22, Colours.Gold) : Gap(), Small(FriendRow.LevelOf(who))), Small(what)) : Column(0, name, Small(mode)),
            no.Named("Refuse").Does(() => answer(false)), accept.Named("Accept").Does(() => answer(true)), Gap())).High(MenuPage.TitleHeight);
    }).With(new Opening { From = new(0, -30) });
}
