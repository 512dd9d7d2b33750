namespace Quarv;

/// <summary>The properties of a room that all modes read.</summary>
public static class RoomKeys
{
    public const string Map = "Map", Mode = "Mode", Password = "Password", Status = "Status", Scene = "Scene", Yeti = "YetiInRoom",
        Police = "IsPolice", Vip = "IsVipRoom", Title = "DName", DayNight = "DayNightValue";

    public static T? Get<T>(this IReadOnlyDictionary<string, object?> properties, string key) =>
        properties.GetValueOrDefault(key) is T value ? value : default;

    /// <summary>The scene of a room's map; none when the map has no scene here.</summary>
    public static string? SceneOf(IReadOnlyDictionary<string, object?> properties) =>
        Constants.weatherStringCouple.TryGetValue((Weather)properties.Get<int>(Map), out string? scene)
            && kq_SceneLoaderUtils.GetSceneLoaderManager()?.GetSceneInfo(scene) is not null ? scene : null;
}
