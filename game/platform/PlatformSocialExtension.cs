namespace Quarv;

/// Achievements of the local account.
public static class PlatformSocialExtension
{
    public static void AchievementProgress(string id, float progress, bool increment)
    {
        if (!Prefstore.HasKey(id) && progress >= 100) Prefstore.SetInt(id, 1);
    }
}
