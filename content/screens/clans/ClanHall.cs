using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's own clan: what it is, who belongs to it, and what they say.</summary>
sealed class ClanHall : Widget
{
    const float RowHigh = 74;
    const int Few = 5;

    readonly ClanProfile hall = new();
    bool showsApplicants;

    public ClanHall()
    {
        this.With(hall);
        Contains(Live(() => hall.HasFailed, failed => failed
            ? Middle(Empty(Icons.Signal, "Nobody answers", "Look whether you are online, or try again in a moment.",
                Button("Try again", Icons.Restart).Does(hall.ShowClanProfile)))
            : Live(() => hall.Shown is not null, isHere => !isHere ? Middle(Waits("Opening the hall")) : Row(Space.M,
                Live(() => (hall.Shown!, Mirror.clanRank), now => ClanLook.Poster(now.Item1, Ways(now.clanRank))).Wide(0).Grow(0.72f),
                People().Wide(0).Grow(),
                Panel(new ClanTalk().Grow()).Wide(0).Grow(1.05f)).Even())));
    }

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    Widget Ways(int rank) => Row(Space.S, [
        .. rank < ClanRank.Leader ? Array.Empty<Widget>() : [
            IconButton(Icons.Options).Named("ClanSettings").Hinted("Name, motto, room for more").Does(() => Open("ClanSettings")),
            IconButton(Icons.Paint).Named("ClanEmblem").Hinted("Another emblem").Does(() => Open("ClanEmblem"))],
        Rest(),
        IconButton(Icons.Leave).Named("LeaveClan").Hinted("Leave the clan").Does(AskToLeave)]);

    static void Open(string page) => Scenes.Find<MainMenu>()?.Open(page);

    void AskToLeave()
    {
        if (hall.Shown is not { } clan) return;
        string name = PlainText.Of(clan.clanName);
        if (clan.playerCount > 1 && Mirror.clanRank == ClanRank.Leader)
            Dialogs.Ask("Who leads it then?", "Make a co-leader the leader before you go: the three dots beside the name have the way.", ActionButton("All right"));
        else
            Dialogs.Ask($"Leave {name}?", clan.playerCount > 1 ? "What you have earned for it this week stays there." : "You are the last one: the clan ends, with its name and emblem.",
                QuietButton("Stay"), WarningButton("Leave").Named("LeaveForGood").Does(hall.LeaveClan));
    }

    Widget People() => Panel(
        Row(Space.M,
            Heading("").Always(title => title.Text = showsApplicants ? "They want to come in" : "Members").Grow(),
            Live(() => (Mirror.clanRank >= ClanRank.CoLeader, showsApplicants, hall.Applicants.Count), now => now switch
            {
                (true, true, _) => SmallButton("Members").Named("Members").Does(() => showsApplicants = false),
                (true, _, > 0 and var waiting) => Marked(SmallButton("Applicants").Named("Applicants").Does(() => showsApplicants = true), Count(Math.Min(waiting, 999))),
                _ => Gap(),
            })),
        new Pages(() => showsApplicants && Mirror.clanRank >= ClanRank.CoLeader ? 1 : 0,
            List(() => hall.Shown?.players ?? [], RowHigh, Member),
            Overlay(List(() => hall.Applicants, RowHigh, Applicant),
                Live(() => hall.Applicants.Count == 0, none => none ? Middle(Empty(Icons.Check, "Nobody waits", "Whoever applies stands here.")) : Gap()))).High(0).Grow(),
        Live(() => !showsApplicants && hall.Shown?.players.Count < Few, isNew => !isNew ? Gap()
            : Button("Ask friends in", Icons.Friends).Named("AskFriendsIn").Does(FriendsPage.OpenForClan)));

    Widget Member(Slot<PlayerOfClan> slot) => new Card(Panes.Bare, Space.XS, Space.XS, Row(Space.S,
            RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 52),
            Column(0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.username)), ClanLook.Rank(() => slot.Item.rank)).Wide(0).Grow(),
            Small("").Always(level => level.Text = LevelOf(slot.Item)),
            More(() => Ways(slot.Item)).Always(dots => (dots.Interactable, dots.Opacity) = IsMe(slot.Item) ? (false, 0) : (true, 1))))
        .Always(row => row.Pane = IsMe(slot.Item) ? Panes.Own : Panes.Bare);

    static bool IsMe(PlayerOfClan member) => member.idnumber == Database.Instance.IdNumber;
    static Phrase LevelOf(PlayerOfClan member) => $"Level {PlayerLevel.Instance?.CalculateLevel(member.xp) ?? 1}";

    MenuLine[] Ways(PlayerOfClan member)
    {
        string name = PlainText.Of(member.username), clan = PlainText.Of(Mirror.clanName);
        var rights = PlayerInCLan.PlayerEditpermissions(Mirror.clanRank, member.rank);
        List<MenuLine> ways = [new("Profile", () => FriendProfilePanel.ShowProfile(member.idnumber), Icons.Person)];
        if (!QVClientCallbacks.IsFriend(member.idnumber) && !SearchAddPlayer.sendeds.Contains(member.idnumber))
            ways.Add(new("Become friends", () => SearchAddPlayer.SendInvite(member.idnumber, member.username), Icons.Friends));
        if (rights.HasFlag(ClanRights.PromoteToCoLead)) ways.Add(new("Make co-leader", () => _ = hall.ChangeRank(member, ClanRank.CoLeader), Icons.Up));
        if (rights.HasFlag(ClanRights.PromoteToLead))
            ways.Add(new("Hand over the lead", () => Dialogs.Ask($"{name} leads {clan}?", $"You become co-leader. Only {name} can give the lead back.",
                QuietButton("No"), WarningButton("Hand it over").Does(() => _ = hall.ChangeRank(member, ClanRank.Leader))), Icons.Crown));
        if (rights.HasFlag(ClanRights.DemoteToMember)) ways.Add(new("Back to member", () => _ = hall.ChangeRank(member, ClanRank.Member), Icons.Down));
        if (rights.HasFlag(ClanRights.Kick))
            ways.Add(new("Send away", () => Dialogs.Ask($"Send {name} away?", $"{name} reads it at once, and can apply again.",
                QuietButton("No"), WarningButton("Send away").Named("SendAway").Does(() => _ = hall.Kick(member))), Icons.Leave));
        return [.. ways];
    }

    Widget Applicant(Slot<PlayerOfClan> slot) => Card(Panes.Bare, Space.XS, Space.XS, Row(Space.S,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 52),
        Column(0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.username)), Small("").Always(level => level.Text = LevelOf(slot.Item))).Wide(0).Grow(),
        SmallButton("No").Named("RefuseApplicant").Does(() => hall.Reply(slot.Item, false)),
        SmallButton("Take in").Named("TakeIn").Does(() => hall.Reply(slot.Item, true))));
}
