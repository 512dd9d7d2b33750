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
        Emblem(() => slot.Item, 50),
        BoardRows.Name(() => PlainText.Of(slot.Item.clanName)),
        Build.Row(Space.S, Picture(Icons.Friends, 24, Colours.TextFaint), Small("").AsWritten().Always(members => members.Text = $"{slot.Item.playerCount}/{slot.Item.maxplayerCount}").Wide(64),
            BoardRows.Points(() => slot.Item.weeklyXp)),
        () => slot.Item.clanId == ExternalDatabase.Instance.clanId);

    /// <summary>In the clan's own colour; an unknown one is the first.</summary>
    public static ImageBox Emblem(Func<Clan> clan, float side) => new ImageBox(null, side, side).Always(emblem =>
    {
        emblem.Art = ResourceHandler.Get<Artwork>(RT.ClanIcons, $"{clan().icon}") ?? ResourceHandler.Get<Artwork>(RT.ClanIcons, "0");
        emblem.Tint = clan().color is [var r, var g, var b, ..] ? new(Part(r), Part(g), Part(b), (byte)255) : Colours.White;
    });

    static byte Part(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
}
