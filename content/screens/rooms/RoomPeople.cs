using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Who is in the room, and which friends could come.</summary>
sealed class RoomPeople : Widget
{
    const float RowHeight = 76;
    const int Friends = 1;

    readonly Choice tab = new("Players", "Friends");
    readonly RLobbyFRPanelGrid friends = new();

    public RoomPeople() => Contains(Panel(
        Row(Space.S, Tabs(tab).Grow(), Strong("", Colours.TextSoft).Firm().Always(count => count.Text = Kit.IsNarrow ? "" : (Phrase)$"{Client.Players.Count}/{Client.Options.Size}")),
        Pages(tab,
            Overlay(
                List(() => Room?.activePlayers ?? [], RowHeight, Member),
                Column(Space.M, Rest(), Story("Nobody else is here yet. Ask your friends in, or wait: others find the room in the list."),
                    Button("Ask a friend in", Icons.Friends).Named("AskIn").Does(() => tab.Index = Friends), Rest())
                    .Always(empty => empty.Opacity = Client.Players.Count > 1 ? 0 : 1)),
            Overlay(
                List(() => friends.fps, RowHeight, Friend),
                Column(Space.S, Rest(), Story("None of your friends is free now. Whom you meet in a room can become one."), Rest())
                    .Always(empty => empty.Opacity = friends.fps.Count > 0 ? 0 : 1)).With(friends)).Grow()));

    static RealtimeLobbyHandler? Room => RealtimeLobbyHandler.Instance;
    static RoomClient Client => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        if (Room is { } room) room.FriendsWanted += () => tab.Index = Friends;
    }

    static Widget Member(Slot<RLobbyPlayerInRoom> slot) => Card(Panes.Raised, Space.S, 8, Row(Space.S,
        RoomWords.Face(() => slot.Item.Icon, () => slot.Item.IdNumber, 54),
        Column(0,
            Strong("").AsWritten().Always(name => (name.Text, name.Colour) = (slot.Item.Name, slot.Item.IsClub ? Colours.Gold : Colours.Text)),
            Small("").Always(level => level.Text = slot.Item.Player == Client.Master ? (Phrase)$"Level {slot.Item.Level}, leads" : $"Level {slot.Item.Level}")).Grow(),
        IconButton(Icons.Friends, 48).Named("Befriend").Hinted("Become friends").Does(() => RealtimeLobbyHandler.SendInvite(slot.Item))
            .Always(ask => (ask.Interactable, ask.Opacity) = (!slot.Item.IsAsked, slot.Item.IsFriend || slot.Item.IdNumber == "" ? 0 : slot.Item.IsAsked ? 0.4f : 1)),
        IconButton(Icons.Close, 48).Named("Kick").Hinted("Send away").Does(() => AskKick(slot.Item))
            .Always(kick => (kick.Interactable, kick.Opacity) = (Rooms.IsMaster, Rooms.IsMaster ? 1 : 0))));

    public static void AskKick(RLobbyPlayerInRoom member) => Dialogs.Ask($"Send {member.Name} away?", "Without your invitation there is no way back.",
        QuietButton("No"), ActionButton("Send away").Does(() => Room?.OnClick_Kick(member.Player)));

    static Widget Friend(Slot<QVFriendPlayerData> slot) => Card(Panes.Raised, Space.S, 8, Row(Space.S,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 54),
        Column(0,
            Strong("").AsWritten().Always(name => name.Text = slot.Item.username),
            Small("").Always(state => state.Text = IsHere(slot.Item) ? "In your room"
                : (Phrase)$"Level {PlayerLevel.Instance?.CalculateLevel(slot.Item.Xp) ?? 1}")).Grow(),
        SmallButton("Invite").Named("Invite").Does(() => RLobbyFRPanelGrid.SendDuelByCheck(slot.Item))
            .Always(invite => (invite.Interactable, invite.Opacity) = IsHere(slot.Item) ? (false, 0)
                : RLobbyFRPanelGrid.IsAsked(slot.Item) ? (false, 0.5f) : (true, 1))));

    static bool IsHere(QVFriendPlayerData friend) => Room?.activePlayers.Any(member => member.IdNumber == friend.idnumber) == true;
}
