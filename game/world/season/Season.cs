namespace Quarv;

/// <summary>The time of the year in the game.</summary>
public static class Season
{
    /// <summary>For pictures and tests, which look the same in every month.</summary>
    public static readonly DateTime Midsummer = new(2025, 7, 1);

    /// <summary>The game itself goes by the server's date.</summary>
    public static Func<DateTime> Date { get; set; } = () => Midsummer;

    public static bool IsWinter => Date().Month is 12 or 1 or 2;

    /// <summary>The one in which this winter began; from March on the next winter counts.</summary>
    public static int WinterYear => Date() is var today && today.Month < 3 ? today.Year - 1 : today.Year;
}
