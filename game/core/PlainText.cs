namespace Quarv;

/// <summary>What others write: one line without control characters, and not too long. Labels show it as it is written.</summary>
public static class PlainText
{
    public const int Longest = 200;

    public static string Of(string? text)
    {
        string line = string.Join(' ', (text ?? "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        line = new([.. line.Where(letter => !char.IsControl(letter) && letter is not ('\u2028' or '\u2029' or (>= '\u202A' and <= '\u202E') or (>= '\u2066' and <= '\u2069')))]);
        return line.Length <= Longest ? line : line[..(char.IsHighSurrogate(line[Longest - 1]) ? Longest - 1 : Longest)];
    }
}
