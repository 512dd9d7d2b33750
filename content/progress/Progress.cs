namespace Quarv.Content;

using _Scripts.Systems.PlayerBadgeSystem.Managers;
using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using _Scripts.Systems.PlayerBadgeSystem.Repository;
using Quarv.Engine;
using Quarv.Managers;

/// <summary>What the player has reached, in every scene where he can see or earn it.</summary>
static class Progress
{
    public static void AddTo(Scene scene)
    {
        scene.Add("Level").Add(new PlayerLevel { expList = Experience.Steps });
        scene.Add("Leagues").Add(new RankLeaugeInfos { leauges = Leagues.All });
        if (VXReputationSystem.Instance is null) scene.Add("Reputation").Add(new VXReputationSystem { ReputationReference = Titles.All });
        if (PlayerBadgeGameManager.Instance is null) AddBadges(scene.Add("Badges"));
    }

    static void AddBadges(SceneObject home)
    {
        var repository = home.Add(new PlayerBadgeRepository());
        var manager = home.Add(new PlayerBadgeManager {
            AllPlayerBadgeData = [.. Assets.All<PlayerBadgeData>(PlayerBadgeData.Folder)], Repository = repository });
        var badges = home.Add(new PlayerBadgeGameManager { playerBadgeManager = manager });
        badges.StartPlayerBadgeSystem();
        // The save of another device may know of more houses and shops.
        PlayerManager.UserDataReceived += badges.StartPlayerBadgeSystem;
    }
}
