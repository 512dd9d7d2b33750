using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's own card. It follows his save, and he changes picture and name on it.</summary>
sealed class ProfilePage() : MenuPage("Profile", Live(Seen, _ => Whole(ProfileInfos.Own())))
{
    const int MutedOnly = 2;

    static Database Save => Database.Instance;

    public static Widget Icon(float side) => RoomWords.Face(() => Save.CurrentIcon, side);

    /// <summary>What can change while the card is open.</summary>
    static (string, string, int, int, int, int, string) Seen() => (Save.Username, Save.CurrentIcon, Save.Xp, Save.ReputationPoint, Save.RankPoint,
        RankSystemUI.Placing, ExternalDatabase.Instance.clanName);

    static Widget Whole(ProfileInfos who) => Column(Space.M, [
        .. Save.BanType == MutedOnly ? new[] { Muted() } : [],
        PlayerCard.Whole(who, PlayerCard.Poster(who, Face, NameOf(who.username)), Missions()).Grow(),
        Account()]);

    static Widget Account() => Live(() => Canvas.Window.X < 1700, isNarrow => Row(Space.M, Feats().Wide(310), new AccountCard(isNarrow).Grow()).Even());

    static Button Feats()
    {
        AchievementButton opens = new();
        return new Button(Panes.Panel, Space.L, Space.M, Row(Space.M, Picture(Icons.Trophy, 40, Colours.TextSoft),
            Column(2, Strong("Achievements"), Live(() => (AchievementsPage.Count, All: AchievementManager.Instance.Achievements.Count), now => now.All == 0 ? Gap() : Small($"{now.Count} of {now.All}"))).Grow(),
            Picture(Icons.Next, 22, Colours.TextFaint))).Named("Achievements").With(opens).Does(opens.OpenAchievements);
    }

    static Widget Face(Widget picture) => new Button(Panes.Bare, 0, 0, picture, At(1, 1, Pencil())) { IsBodiless = true }
        .Named("ChangeIcon").Hinted("Another picture").Does(() => Scenes.Find<MainMenu>()?.Open("Icons"));

    static Widget NameOf(string name) => new Button(Panes.Bare, 0, 0, Column(0,
            Row(Space.S, Title(name).AsWritten(), Pencil()), UsernameChanger.IsFirst ? Small("Change it for free", Colours.Cash) : Gap())) { IsBodiless = true }
        .Named("ChangeName").Hinted("Another name").Does(NameDialog.Open);

    static Widget Pencil() => Card(Panes.Pill, 8, 8, Picture(Icons.Pencil, 22));

    static Widget Missions()
    {
        var missions = GameMissionManager.Instance;
        return PlayerCard.Figure(Icons.Target, $"{missions.gameMissionInfo.Values.Count(mission => mission.missionIsCompleted)}/{missions.Missions.Count}", "Missions");
    }

    static Widget Muted() => Card(Panes.Warning with { Leans = false }, Space.M, Space.S,
        Text(BannedPanel.MutedUntil is { } end ? $"Your chat ban will be removed at: {Words.Date(end)}" : (Phrase)"You can't write to others any more."));
}
