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
}

/// <summary>Names under which the platform keeps scores and achievements.</summary>
public static class PlatformIds
{
    public static string ExperienceBoard { get; set; } = "board_experience";
    public static string FirstLoad { get; set; } = "achievement_new_keys_in_town";
    public static string SeatBeltEveryTime { get; set; } = "achievement_seat_belt";
    public static string LevelTen { get; set; } = "achievement_level_10";
}
