using Quarv.Engine;

namespace Quarv;

/// <summary>A city that knows both is shown by day or by night, as its room has chosen. It stays so while one drives.</summary>
public static class DayAndNightController
{
    const int Night = 1;

    /// <summary>None outside of rooms, and in those that do not say.</summary>
    public static Func<int?> dayNightValue { get; set; } = () =>
        Rooms.Inside ? RoomSession.Current?.Properties.GetValueOrDefault(RoomKeys.DayNight) as int? : null;

    public static Look Of(Look day, Look? night) => night is not null && dayNightValue() == Night ? night : day;
}
