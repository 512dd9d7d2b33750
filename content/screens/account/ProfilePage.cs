namespace Quarv.Content;

using _Scripts.Systems.PlayerBadgeSystem.Managers;
using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;
using static Kit;
using static Quarv.Engine.Build;

/// <summary>Who the player is, and what he has reached: level, league, title and badges.</summary>
sealed class ProfilePage() : MenuPage("Profile",
    Row(Space.M, Person(), Column(Space.M, Row(Space.M, Rank().Wide(0).Grow(), Reputation().Wide(0).Grow()).Even(), Trophies().Grow()).Grow())
    .Even())
{
    const int PlacementRaces = 3;

    static Database Save => Database.Instance;
    static PlayerLevel? Level => PlayerLevel.Instance;

    public static Widget Icon(float side) =>
        new ImageBox(null, side, side).Always(icon => icon.Art = ResourceHandler.Get<Artwork>(RT.IconSpr, Save.CurrentIcon));

    static Widget Person() => Panel(
        Middle(new Ring(() => Level?.Progress ?? 0, 9, Colours.White, Icon(220))),
        Middle(Title("").AsWritten().Always(name => name.Text = Save.Username)),
        Middle(Tag("").AsWritten().Always(id => id.Text = Save.IdNumber == "" ? "" : $"#{Save.IdNumber}")),
        Rest(),
        Live(() => Level?.playerExp, _ => Column(Space.S,
            Row(Heading($"Level {Level?.level}").Grow(),
                Small(Level?.level == PlayerLevel.Highest ? "The highest" : $"{Words.Number((Level?.nextLevel - Level?.playerExp) ?? 0)} to go")),
            Bar(() => Level?.Progress ?? 0, thick: 14).Grow(),
            Small($"{Words.Number(Save.Xp)} experience")))).Wide(440);

    /// <summary>A league is shown once the placement races are driven.</summary>
    static Widget Rank() => Panel(
        Tag("Ranked races"),
        Live(() => (Save.PlayerPlacementDone, Save.RankPoint, Save.PlayerRankedMatches), rank =>
            rank.PlayerPlacementDone != 0 && RankLeaugeInfos.Instance?.GetLeaugeInfo(rank.RankPoint) is { } league
                ? Shown(Picture(league.icon, 104, league.color), Say(league.label, TextStyles.Title, league.color),
                    $"{Words.Number(rank.RankPoint)} points")
                : Shown(Picture(Icons.Medal, 104, Colours.TextFaint), Title($"{rank.PlayerRankedMatches}/{PlacementRaces}"),
                    "Placement races driven")));

    static Widget Reputation() => Panel(
        Tag("Reputation"),
        Live(() => Save.ReputationPoint, points =>
        {
            if (VXReputationSystem.Instance?.ReputationReference is not { } titles) return Gap();
            var (now, next) = (titles[VXReputationInfo.GetReputationInfo(points).reputationType],
                VXReputationInfo.Reputations.FirstOrDefault(title => title.minReputationPoint > points));
            return Shown(new ImageBox(now.ReputationDetailIcon, 104, 104), Title(now.ReputationText), next is null
                ? $"{Words.Number(points)} points"
                : $"{Words.Number(points)} points, {Words.Number(next.minReputationPoint - points)} to {titles[next.reputationType].ReputationText}");
        }));

    static Line Shown(Widget picture, Widget name, string figures) => Row(Space.L, picture, Column(Space.XS, name, Small(figures)).Grow());

    static Widget Trophies() => Panel(
        Tag("Badges"),
        Rest(),
        Live(Held, held => Row(Space.S, [.. Assets.All<PlayerBadgeData>(PlayerBadgeData.Folder)
            .Select(badge => Trophy(badge, Count(badge)).Wide(0).Grow())])),
        Rest());

    static int Count(PlayerBadgeData badge) =>
        PlayerBadgeGameManager.Instance?.playerBadgeManager.Repository.PlayerBadges.GetValueOrDefault(badge.PlayerBadgeID) ?? 0;
    static int Held() => PlayerBadgeGameManager.Instance?.playerBadgeManager.Repository.PlayerBadges.Count ?? 0;

    static Widget Trophy(PlayerBadgeData badge, int count)
    {
        var picture = new ImageBox(badge.PlayerBadgeImage, 190, 190);
        return Column(Space.S,
            Middle(count == 0 ? picture.Faded(0.22f) : Marked(picture, count > 1 ? Build.Count(count) : Gap())),
            Middle(Strong(badge.PlayerBadgeName, count == 0 ? Colours.TextFaint : Colours.Text)),
            Middle(Small(count == 0 ? badge.PlayerBadgeReason : "Yours", count == 0 ? Colours.TextFaint : Colours.TextSoft)));
    }
}
