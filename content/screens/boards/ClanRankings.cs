using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The clans by what their members have earned this week. It loads whenever it is shown.</summary>
public sealed class ClanRankings : Widget
{
    readonly Fetched<Clan> clans = new(async () => await API.EmitGetClanLeaderboard().OrNone() is { Success: true } reply ? reply.clans : null);

    public ClanRankings() => Contains(Filled(List(() => clans.Items, BoardRows.High, Row), clans, "Looking which clan leads",
        Empty(Icons.Clan, "There is no clan yet", "Whoever founds the first one leads this board.")));

    protected override void OnEnabled() => _ = clans.Load();

    static Widget Row(Slot<Clan> slot) => BoardRows.Row(
        BoardRows.Place(() => slot.Index + 1),
        ClanLook.Emblem(() => slot.Item, 50),
        new Button(Panes.Bare, 0, 0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.clanName))) { IsBodiless = true }
            .Named("ClanName").Does(() => ClanView.ViewOtherClan(slot.Item.clanId)).Wide(0).Grow(),
        Build.Row(Space.S, ClanLook.Members(() => slot.Item), BoardRows.Points(() => slot.Item.weeklyXp)),
        () => slot.Item.clanId == ExternalDatabase.Instance.clanId);
}
