using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Others by a part of their name, or by their number.</summary>
sealed class FindPlayers : Widget
{
    readonly TextField text = new(Icons.Search, "A name, or a number like #1234") { Limit = 32 };
    readonly Fetched<QVFriendPlayerData> found;
    string asked = "";

    public FindPlayers()
    {
        found = new(() => SearchAddPlayer.SearchPlayers(asked));
        text.Submitted += _ => Search();
        Contains(Column(Space.M,
            Row(Space.M, text.Named("PlayerName").Grow(), Button("Search", Icons.Search).Wide(240).Does(Search)),
            Filled(List(() => found.Items, FriendRow.High, Player, columns: 2), found, "Looking for players",
                Live(() => asked, name => name == "" ? Empty(Icons.Search, "Whom do you look for?", "Two letters of the name are enough. The number stands on each profile.")
                    : Empty(Icons.Search, "Nobody is called so", "Look whether the name is spelled right."))).Grow()));
    }

    void Search()
    {
        asked = text.Text.Trim();
        _ = found.Load();
    }

    static Widget Player(Slot<QVFriendPlayerData> slot) => Card(Panes.Raised, Space.M, Space.S, Row(Space.M,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 56),
        FriendRow.Words(() => slot.Item, () => QVClientCallbacks.IsFriend(slot.Item.idnumber) ? "Your friend" : IsAsked(slot.Item) ? "Asked: waiting for a yes" : "").Grow(),
        IconButton(Icons.Clan, 48).Named("AskIntoClan").Hinted("Ask into your clan").Does(() => ClanRequest.Invite(slot.Item.idnumber, slot.Item.username))
            .Always(clan => (clan.Interactable, clan.Opacity) = ExternalDatabase.Instance is not { clanId: not "", clanRank: 1 or 2 } ? (false, 0)
                : ClanRequest.IsAsked(slot.Item.idnumber) ? (false, 0.4f) : (true, 1)),
        IconButton(Icons.Plus, 48).Named("Befriend").Hinted("Become friends").Does(() => SearchAddPlayer.SendInvite(slot.Item.idnumber, slot.Item.username))
            .Always(ask => (ask.Interactable, ask.Opacity) = QVClientCallbacks.IsFriend(slot.Item.idnumber) || IsAsked(slot.Item) ? (false, 0.4f) : (true, 1))));

    static bool IsAsked(QVFriendPlayerData who) => SearchAddPlayer.sendeds.Contains(who.idnumber);
}
