using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's own card. It follows his save.</summary>
sealed class ProfilePage() : MenuPage("Profile", Live(Seen, _ => Whole(ProfileInfos.Own())))
{
    static Database Save => Database.Instance;

    public static Widget Icon(float side) => RoomWords.Face(() => Save.CurrentIcon, side);

    /// <summary>What can change while the card is open.</summary>
    static (string, string, int, int, int, int, string) Seen() => (Save.Username, Save.CurrentIcon, Save.Xp, Save.ReputationPoint, Save.RankPoint,
        Save.PlayerRankedMatches, ExternalDatabase.Instance.clanName);

    static Widget Whole(ProfileInfos who) => Row(Space.M, PlayerCard.Poster(who).Wide(700), Column(Space.M, PlayerCard.Figures(who).Grow(), Account()).Grow()).Even();

    static Widget Account()
    {
        AchievementButton opens = new();
        return Row(Space.M,
            new Button(Panes.Panel, Space.L, Space.M, Row(Space.M, Picture(Icons.Trophy, 40, Colours.TextSoft),
                Column(2, Strong("Achievements"), Live(() => AchievementsPage.Count, count => Small($"{count} of {AchievementManager.Instance.Achievements.Count}"))).Grow(),
                Picture(Icons.Next, 22, Colours.TextFaint))).Wide(310).Named("Achievements").With(opens).Does(opens.OpenAchievements),
            new AccountCard().Grow()).Even();
    }
}
