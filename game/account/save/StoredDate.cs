using System.Globalization;

namespace Quarv;

/// <summary>Dates are written in one form that every language reads. Older saves hold the form of the device's language.</summary>
static class StoredDate
{
    static readonly string[] older =
    [
        "d.M.yyyy H:mm:ss", "M/d/yyyy h:mm:ss tt", "d/M/yyyy H:mm:ss", "d/M/yyyy h:mm:ss tt", "d-M-yyyy H:mm:ss", "yyyy/M/d H:mm:ss",
        "yyyy-M-d H:mm:ss", "yyyy. M. d. H:mm:ss", "M/d/yyyy H:mm:ss",
    ];

    public static string Write(DateTime date) => date.ToString("O", CultureInfo.InvariantCulture);

    /// <summary>What no form fits reads as the minimum date.</summary>
    public static DateTime Read(string text)
    {
        if (DateTime.TryParseExact(text, "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date)) return date;
        if (DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)) return date;
        return DateTime.TryParseExact(text, older, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out date)
            ? date : DateTime.MinValue;
    }
}
