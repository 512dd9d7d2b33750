namespace Quarv;

/// <summary>Achievements and best scores of the local account.</summary>
public static class PlatformSocialExtension
{
    public static void SubmitScore(string leaderboardId, long score)
    {
        if (score > Prefstore.GetInt(leaderboardId)) Prefstore.SetInt(leaderboardId, (int)score);
    }

    public static void AchievementProgress(string id, float progress, bool increment)
    {
        if (!Prefstore.HasKey(id) && progress >= 100) Prefstore.SetInt(id, 1);
    }

    /// <summary>For achievements that are counted.</summary>
    public static void IncrementProgress(string id, int steps) => Prefstore.SetInt(id, Prefstore.GetInt(id) + steps);
}

/// <summary>Names under which the platform keeps scores and achievements.</summary>
public static class PlatformIds
{
    public static string ExperienceBoard { get; set; } = "board_experience";
    public static string FirstLoad { get; set; } = "achievement_new_keys_in_town";
    public static string SeatBeltEveryTime { get; set; } = "achievement_seat_belt";
    public static string FirstCar { get; set; } = "achievement_first_car";
    public static string CarsBought { get; set; } = "achievement_cars_bought";
    public static string NewIdentity { get; set; } = "achievement_new_identity";
    public static string HomeOwner { get; set; } = "achievement_home_owner";
    public static string LevelTen { get; set; } = "achievement_level_10";
    public static string Answer30Questions { get; set; } = "achievement_answer_30_questions";
}
