using System.Globalization;

namespace Quarv;

/// <summary>What a save remembers of a week whose prize it has, such as "prize 2971".</summary>
public static class PrizeMark
{
    const string Own = "prize ", Clans = "clan prize ";

    public static string Of(int week, bool isClan) => (isClan ? Clans : Own) + week.ToString(CultureInfo.InvariantCulture);

    public static (int Week, bool IsClan)? Read(string? mark)
    {
        if (mark is null) return null;
        bool isClan = mark.StartsWith(Clans, StringComparison.Ordinal);
        return (isClan || mark.StartsWith(Own, StringComparison.Ordinal))
            && int.TryParse(mark.AsSpan((isClan ? Clans : Own).Length), NumberStyles.None, CultureInfo.InvariantCulture, out int week) ? (week, isClan) : null;
    }
}
