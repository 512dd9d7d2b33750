using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv;

/// <summary>The cities that a room can drive in. Some are there by day and by night.</summary>
public static class DropDownMapSelects
{
    public const int maxPlayerDefault = 10;

    static readonly (Weather Day, Weather Night)[] pairs =
    [
        (Weather.Day, Weather.Night), (Weather.EldergateDay, Weather.EldergateNight), (Weather.SFDay, Weather.SFNight),
        (Weather.Urban_City_Day, Weather.Urban_City_Night),
    ];

    /// <summary>Names of those that players have not known for long.</summary>
    public static readonly string[] newsMaps = ["Amber Flats", "Zevevada City"];

    public static bool IsNew(Weather map) => newsMaps.Contains(InfoOf(map)?.DisplayName);

    /// <summary>Those that this game has.</summary>
    public static Weather[] maps => [.. Constants.weatherStringCouple.Keys.Order().Where(map => InfoOf(map) is not null)];

    public static kq_SceneLoaderInfo? InfoOf(Weather map) =>
        Constants.weatherStringCouple.TryGetValue(map, out string? scene) ? kq_SceneLoaderUtils.GetSceneLoaderManager()?.GetSceneInfo(scene) : null;

    public static Phrase NameOf(Weather map, bool night = false) =>
        InfoOf(map) is not { } info ? ""
        : !night && OtherTime(map) is null && !DayAndNightController.KnowsBoth(map) ? info.Title
        : $"{info.DisplayName} / {(Phrase)(night ? "Night" : info.Hour)}";

    public static bool IsNight(Weather map) => pairs.Any(pair => pair.Night == map);

    /// <summary>The same city by night, or by day.</summary>
    public static Weather? OtherTime(Weather map)
    {
        foreach (var (day, night) in pairs)
            if ((map == day || map == night) && InfoOf(day) is not null && InfoOf(night) is not null) return map == day ? night : day;
        return null;
    }
}
