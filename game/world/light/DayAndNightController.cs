using Quarv.Engine;

namespace Quarv;

/// <summary>A city that knows both is shown by day or by night, as its room has chosen. It stays so while one drives.</summary>
public static class DayAndNightController
{
    const int Night = 1;

    /// <summary>What one has chosen who drives alone, or who is the first in a city.</summary>
    public static bool WantsNight { get; set; }

    /// <summary>None in rooms that do not say.</summary>
    public static Func<int?> dayNightValue { get; set; } = () =>
        Rooms.Inside ? RoomSession.Current?.Properties.GetValueOrDefault(RoomKeys.DayNight) as int? : WantsNight ? Night : null;

    /// <summary>Whether one scene shows this city by day and by night. Others have a scene for each.</summary>
    public static bool KnowsBoth(Weather map) => map == Weather.MetroCityMedium;

    /// <summary>What a room's properties say of it.</summary>
    public static int ValueOf(Weather map, bool night) => night && KnowsBoth(map) ? Night : 0;

    public static bool IsNight(IReadOnlyDictionary<string, object?> room) =>
        KnowsBoth((Weather)room.Get<int>(RoomKeys.Map)) && room.Get<int>(RoomKeys.DayNight) == Night;

    public static Look Of(Look day, Look? night) => night is not null && dayNightValue() == Night ? night : day;
}
