namespace Quarv;

/// <summary>What is reported under the platform's own names.</summary>
public static class PlatformSocialExtension
{
    public static void SubmitScore(string leaderboardId, long score) => AchievementManager.Instance.SubmitScore(leaderboardId, score);

    public static void AchievementProgress(string id, float progress, bool increment) => AchievementManager.Instance.Report(id, progress);

    /// <summary>One more, for achievements that are counted.</summary>
    public static void IncrementProgress(string achievementName, int i) => AchievementManager.Instance.Count(achievementName);
}

/// <summary>Names under which the platform keeps scores and achievements.</summary>
public static class PlatformIds
{
    public const string ExperienceBoard = "board_experience", FirstLoad = "achievement_new_keys_in_town", SeatBeltEveryTime = "achievement_seat_belt",
        FirstCar = "achievement_first_car", CarsBought = "achievement_cars_bought", NewIdentity = "achievement_new_identity",
        HomeOwner = "achievement_home_owner", LevelTen = "achievement_level_10", Answer30Questions = "achievement_answer_30_questions",
        ColdStart = "achievement_cold_start", PoliceLights = "achievement_police_lights", BusinessOwner = "achievement_business";
}
