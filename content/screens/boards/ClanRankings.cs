using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The clans by what their members have earned this week. It loads whenever it is shown.</summary>
public sealed class ClanRankings : Widget
{
    const float PodiumWide = 720, EmblemSide = 150, Narrow = 1800;

    readonly Fetched<Clan> clans = new(async () => await API.EmitGetClanLeaderboard().OrNone() is { Success: true } reply ? reply.clans : null);

    /// <summary>The first three stand beside the others, where it is narrow above them.</summary>
    /// <param name="beside">How much of the window something else takes.</param>
    public ClanRankings(float beside = 0) => Contains(Live(() => Canvas.Window.X - beside < Narrow, isNarrow => isNarrow
        ? Column(Space.M, Live(() => clans.Items, all => all.Count == 0 ? Gap() : First(all)), All().High(0).Grow())
        : Build.Row(Space.XL, Live(() => clans.Items, all => all.Count == 0 ? Gap() : Column(0, Rest(), First(all), Rest()).Wide(PodiumWide)),
            All().Grow()).Even()));

    Widget All() => Filled(List(() => clans.Items, BoardRows.High, Row), clans, "Looking which clan leads",
        Empty(Icons.Clan, "There is no clan yet", "Whoever founds the first one leads this board."));

    /// <summary>Large, in their colours, and open to whoever wants to know them.</summary>
    static Widget First(IReadOnlyList<Clan> clans) => new Podium(clans.Count, EmblemSide, (place, side) => (
        new Button(Panes.Bare, Space.M, Space.M, new ImageBox(ClanLook.Emblem($"{clans[place].icon}"), side, side) { Tint = ClanLook.ColourOf(clans[place].color) }) { IsBodiless = true }
            .Named("PodiumClan").Does(() => ClanView.ViewOtherClan(clans[place].clanId)),
        Strong(PlainText.Of(clans[place].clanName)).AsWritten(), Strong(Words.Number(clans[place].weeklyXp)).AsWritten()), Space.M);

    protected override void OnEnabled() => _ = clans.Load();

    static Widget Row(Slot<Clan> slot) => BoardRows.Row(
        BoardRows.Place(() => slot.Index + 1),
        ClanLook.Emblem(() => slot.Item, 50),
        new Button(Panes.Bare, 0, 0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.clanName))) { IsBodiless = true }
            .Named("ClanName").Does(() => ClanView.ViewOtherClan(slot.Item.clanId)).Wide(0).Grow(),
        Build.Row(Space.S, ClanLook.Members(() => slot.Item), BoardRows.Points(() => slot.Item.weeklyXp)),
        () => slot.Item.clanId == ExternalDatabase.Instance.clanId);
}
