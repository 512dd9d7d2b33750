using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the places of this week win, and where the player's clan stands.</summary>
sealed class ClanWeek : Widget
{
    readonly Fetched<Clan> clans = new(async () => await API.EmitGetClanLeaderboard().OrNone() is { Success: true } reply ? reply.clans : null);

    public ClanWeek() => Contains(Row(Space.M,
        Panel(
            Column(Space.XS, At(0, 0, Dash()), Heading("Each member of the best clans wins")),
            Column(Space.M, [.. WeekList.Clans.Select((prize, i) => Row(Space.M,
                Picture(Icons.Medal, 44, i < BoardRows.Metals.Length ? BoardRows.Metals[i] : Colours.TextFaint),
                Text(WeekPanel.PlacesOf(WeekList.Clans, i)).Grow(), Prizes.Short(new(prize.Type, prize.Value))))]),
            Story("Whoever has earned points for the clan this week gets the prize on Monday."),
            WeekPanel.ForFew(() => clans.State is Filling.Full ? clans.Items.Count(clan => clan.weeklyXp > 0) : null, WeekList.LeastClans),
            Rest(),
            Tag("Points count until Monday"),
            WeekPanel.Countdown()).Wide(0).Grow(0.8f),
        Panel(Filled(Live(() => (clans.Items, ExternalDatabase.Instance.clanId), now => now.clanId == "" ? Nowhere() : Standing(now.clanId)), clans,
            "Looking where the clans stand", Nowhere()).Grow()).Wide(0).Grow()).Even());

    static Widget Nowhere() => Middle(Empty(Icons.Clan, "You drive for nobody yet", "Find a clan or found one: from then on your points count for both of you."));

    protected override void OnEnabled() => _ = clans.Load();

    Widget Standing(string clanId)
    {
        int place = clans.Items.ToList().FindIndex(clan => clan.clanId == clanId);
        if (place < 0) return Middle(Empty(Icons.Clan, "Not among the first hundred yet", "Every level and every drive brings points for your clan."));
        Clan clan = clans.Items[place], next = clans.Items[Math.Max(0, place - 1)];
        return Column(Space.M, Rest(),
            Middle(ClanLook.Emblem(() => clan, 190)),
            Middle(Say($"#{place + 1}", TextStyles.Hero).Firm()),
            Middle(Heading(PlainText.Of(clan.clanName)).AsWritten()),
            Middle(Text($"{Words.Number(clan.weeklyXp)} points this week")),
            place == 0 ? Gap() : Middle(Text($"{Words.Number(next.weeklyXp - clan.weeklyXp + 1)} more and you pass the clan before you", Colours.TextSoft)), Rest());
    }
}
