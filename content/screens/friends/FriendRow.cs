using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One friend: a dot for who is there, what he does, and the way to him or his to the player.</summary>
static class FriendRow
{
    public const float High = 88;

    /// <summary>Windows that have room for the city's name beside its picture.</summary>
    const float Wide = 1600;

    /// <param name="forClan">Its button asks into the player's clan, and else into a ride.</param>
    public static Widget Build(Slot<FriendPanel> slot, Func<bool> forClan) => Card(Panes.Bare, Space.M, Space.S, Row(Space.M,
            Overlay(RoomWords.Face(() => slot.Item.PlayerData.icon, () => slot.Item.PlayerData.idnumber, 60),
                At(1, 1, new Drawing(18, 18, (painter, box) =>
                {
                    painter.Fill(box, Corner.Round, Colours.Night);
                    painter.Fill(box.Inset(3), Corner.Round, Colours.Cash);
                }).Always(dot => dot.Opacity = slot.Item.IsOnline ? 1 : 0))).Sized(60, 60),
            Words(() => slot.Item.PlayerData, () => slot.Item.IsOnline ? DoingOf(slot.Item) : "").Grow(),
            Live(forClan, clan => clan ? IntoClan(slot) : IntoRide(slot)),
            More(() => Ways(slot.Item))))
        .Always(row => row.Opacity = slot.Item.IsOnline || forClan() ? 1 : 0.55f);

    static Line IntoRide(Slot<FriendPanel> slot) => Row(Space.M,
        Canvas.Window.X < Wide ? Gap() : Small("").Always(city => city.Text = slot.Item.Status?.roomInfo is { } room ? DropDownMapSelects.NameOf(room.map) : ""),
        new ImageBox(null, 104, 62).Always(city => city.Art = slot.Item.Status?.roomInfo is { } room ? RoomWords.PictureOf(room.map) : null),
        Overlay(
            Way("Join", slot, friend => friend.CanJoin, friend => FriendRooms.Join(friend.Status!)),
            Way("Invite", slot, friend => friend.CanBeInvited, FriendRooms.Invite)).Wide(130));

    static Button IntoClan(Slot<FriendPanel> slot) => SmallButton("Ask into your clan").Named("AskIntoClan").Does(() => AskIntoClan(slot.Item.PlayerData))
        .Always(ask => (ask.Interactable, ask.Opacity) = ClanRequest.IsAsked(slot.Item.PlayerData.idnumber) ? (false, 0.5f) : (true, 1));

    static void AskIntoClan(QVFriendPlayerData who) => ClanRequest.Invite(who.idnumber, who.username);

    /// <param name="note">The level gives way to it, and stands beside the name.</param>
    public static Line Words(Func<QVFriendPlayerData> who, Func<Phrase>? note = null)
    {
        Phrase Note() => note?.Invoke() ?? "";
        return Column(0,
            Row(Space.S, Strong("").AsWritten().Always(label => label.Text = PlainText.Of(who().username)),
                Small("").Firm().Always(label => label.Text = Note().Key == "" ? "" : LevelOf(who()))),
            Small("").Always(label => label.Text = Note() is { Key: not "" } said ? said : LevelOf(who())));
    }

    internal static Phrase DoingOf(FriendPanel friend)
    {
        if (friend.Status is not { roomInfo: { } room, state: PlayerState.OnlineGameplay or PlayerState.OnlineGameplayLobby } now) return friend.Place;
        string name = PlayerStateSystem.NameOf(room);
        return now.state == PlayerState.OnlineGameplay ? (Phrase)$"Drives in {name}, {room.numberOfPeople} of {room.numberOfMaxPeople}"
            : $"Waits in {name}, {room.numberOfPeople} of {room.numberOfMaxPeople}";
    }

    public static Phrase LevelOf(QVFriendPlayerData who) => $"Level {PlayerLevel.Instance?.CalculateLevel(who.Xp) ?? 1}";

    /// <summary>Who was asked a moment ago is not asked again.</summary>
    static Widget Way(string name, Slot<FriendPanel> slot, Func<FriendPanel, bool> fits, Action<FriendPanel> go) =>
        SmallButton(name).Named(name).Does(() => go(slot.Item)).Always(button =>
        {
            bool shown = fits(slot.Item);
            (button.Interactable, button.Opacity) = (shown && !slot.Item.IsAsked, !shown ? 0 : slot.Item.IsAsked ? 0.5f : 1);
        });

    static MenuLine[] Ways(FriendPanel friend)
    {
        var who = friend.PlayerData;
        List<MenuLine> ways = [new("Profile", () => FriendProfilePanel.ShowProfile(who.idnumber), Icons.Person)];
        if (friend.CanBeInvited && !friend.IsAsked) ways.Add(new("Ask for a quiz", () => DuelPage.Challenge(who, friend.Asked), Icons.Question));
        if (ExternalDatabase.Instance.clanId != "") ways.Add(new("Ask into your clan", () => AskIntoClan(who), Icons.Clan));
        ways.Add(new("Remove", () => Dialogs.Ask($"Remove {PlainText.Of(who.username)}?", "Neither of you sees any more where the other drives.",
            QuietButton("No"), WarningButton("Remove").Does(() => FriendsPanelGrid.Remove(who))), Icons.Trash));
        return [.. ways];
    }
}
