using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All friends and where they are, who wants to become one, and the ways to more of them.</summary>
sealed class FriendsPage : MenuPage
{
    const int Most = 100, Bring = 2;
    const float RequestsWide = 560;

    public FriendsPage() : this(new(), new("Your friends", "Find players", "Bring friends")) { }

    FriendsPage(FriendsPanelGrid friends, Choice tab) : base("Friends", Panel(
        Row(Tabs(tab), Rest(), Small("").AsWritten().Always(count => count.Text = tab.Index == Bring ? "" : $"{QVClientCallbacks.friendInfos.Count} / {Most}")),
        new Pages(() => tab.Index,
            Row(Space.L,
                Filled(List(() => friends.fps, FriendRow.High, Friend), () => StateOf(friends), "Looking where your friends are", Alone(tab), friends.GetFriendsFromServer).Grow(),
                Live(() => FriendRequestsManager.frQue.Count > 0, waits => waits ? Requests() : Gap())).Even(),
            new FindPlayers(),
            new BringFriends()).Grow()))
    {
        this.tab = tab;
        this.With(friends);
    }

    /// <summary>He has come from the hall of his clan.</summary>
    static bool isForClan;

    readonly Choice tab;

    /// <summary>The page may lie open below another one, on any of its tabs.</summary>
    static void Open(int tab, bool forClan = false)
    {
        isForClan = forClan;
        Scenes.Find<MainMenu>()?.Open("Friends");
        Scenes.Find<FriendsPage>()?.tab.Index = tab;
    }

    public static void OpenForClan() => Open(0, forClan: true);

    /// <summary>Where the own code stands.</summary>
    public static void OpenToBring() => Open(Bring);

    /// <summary>From the menu's bar. Whoever follows the red number finds what it counts.</summary>
    public static void Arrive()
    {
        isForClan = false;
        if (FriendRequestsManager.frQue.Count > 0) Scenes.Find<FriendsPage>()?.tab.Index = 0;
    }

    static Widget Friend(Slot<FriendPanel> slot) => FriendRow.Build(slot, () => isForClan && ExternalDatabase.Instance.clanId != "");

    /// <summary>What is known stays in view while the server is asked anew.</summary>
    static Filling StateOf(FriendsPanelGrid friends) => friends.fps.Count > 0 ? Filling.Full : friends.IsLoading ? Filling.Loading : friends.HasFailed ? Filling.Failed : Filling.Empty;

    static Widget Alone(Choice tab) => Column(Space.M,
        Empty(Icons.Friends, "Driving is better together", "Whom you meet in a shared city can become a friend. You can also look for somebody, or bring those who don't play yet."),
        Middle(Row(Space.M, Button("Find players", Icons.Search).Does(() => tab.Index = 1), ActionButton("Bring friends", Icons.Gift).Does(() => tab.Index = Bring))));

    static Widget Requests() => Column(Space.S,
        Row(Space.S, Heading("They want to be your friends"), Live(() => FriendRequestsManager.frQue.Count, Count)),
        List(() => FriendRequestsManager.frQue, FriendRow.High, Request).High(0).Grow()).Wide(RequestsWide);

    static Widget Request(Slot<QVFriendPlayerData> slot) => Card(Panes.Ready, Space.M, Space.S, Row(Space.S,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 56),
        FriendRow.Words(() => slot.Item).Grow(),
        SmallButton("No").Named("RefuseRequest").Does(() => FriendRequestsManager.Reply(slot.Item, false)),
        SmallButton("Accept").Named("AcceptRequest").Does(() => FriendRequestsManager.Reply(slot.Item, true))));
}
