namespace Quarv;

/// <summary>Which region's players one meets.</summary>
public static class RoomnetRegionSelector
{
    public const string prefsKey = "RMNCloudBestRegion", BestRegion = "bestRegion";

    /// <summary>Those that have a room service.</summary>
    public static IReadOnlyList<string> Regions { get; } = ["eu"];

    public static IEnumerable<string> Choices => [BestRegion, .. Regions];

    public static string Chosen => Prefstore.GetString(prefsKey, BestRegion);

    /// <summary>The next connection leads there.</summary>
    public static void ChangeRegion(string region)
    {
        RoomSession.Current?.Disconnect();
        if (region == BestRegion) Prefstore.DeleteKey(prefsKey);
        else Prefstore.SetString(prefsKey, region);
    }

    /// <summary>The one to connect to; who has not chosen gets the best.</summary>
    public static string Region => Regions.Contains(Prefstore.GetString(prefsKey)) ? Prefstore.GetString(prefsKey) : Regions[0];
}
