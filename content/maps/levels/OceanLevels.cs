namespace Quarv.Content;

/// <summary>
/// All levels of the ocean city. A row names the junctions that a level leads through; its place in the series tells how hard it is.
/// </summary>
public static class OceanLevels
{
    public static Level[] All()
    {
        Level[] career = [.. ParkingLevels.All(), .. TimeAttackLevels.All(), .. RaceLevels.All(), .. CityLevels.Day(), .. CityLevels.Night()];
        return [.. career, .. OlderLevels.All(career), .. OlderLevels.Free()];
    }

    /// <summary>Numbers the rows of a series and tells each how hard it is, from 0 for the first to 1 for the last.</summary>
    internal static Level[] Series<T>(string header, T[] rows, Func<string, T, float, Level> write) =>
        [.. rows.Select((row, i) => write(header + (i + 1), row, i / (rows.Length - 1f)))];
}
