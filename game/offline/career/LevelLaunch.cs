namespace Quarv;

/// <summary>Tells the next city what to play: a level, or nothing but the road.</summary>
public static class LevelLaunch
{
    const string Classic = "IsClassicLevel";

    /// <summary>Two features keep the id under names of their own.</summary>
    static readonly string[] idKeys = ["loadingLevel", LevelLoader.loadingLevel];

    /// <summary>The level that the city opens; empty for a free drive.</summary>
    public static string Id => Prefstore.GetString(idKeys[0]);

    /// <summary>It was chosen among the older series: the career doesn't hear of it.</summary>
    public static bool IsClassic => Prefstore.GetInt(Classic) == 1;

    public static void Level(string id, bool isClassic = false)
    {
        string header = id.TrimEnd([.. "0123456789"]);
        ModeManager.type = ModeType.Offline;
        foreach (string key in idKeys) Prefstore.SetString(key, id);
        ModeManager.Played = ModeManager.Alone;
        Prefstore.SetString("levelHeader", header);
        Prefstore.SetString("levelCount", id[header.Length..]);
        Prefstore.SetInt("IsFreeMode", 0);
        Prefstore.SetInt(Classic, isClassic ? 1 : 0);
    }

    public static void FreeDrive()
    {
        ModeManager.type = ModeType.OfflineFree;
        ModeManager.Played = ModeManager.Alone;
        foreach (string key in (string[])[.. idKeys, "levelHeader", "levelCount", Classic]) Prefstore.DeleteKey(key);
    }
}
