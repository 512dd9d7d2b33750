using System.Text;

namespace Quarv.Server;

/// <summary>Texts that players write for others to read.</summary>
static class Words
{
    /// <summary>One plain line: no control characters, no markup, no more letters than that.</summary>
    public static string Clean(string? text, int longest)
    {
        var clean = new StringBuilder();
        foreach (var letter in (text ?? "").EnumerateRunes())
        {
            bool space = Rune.IsWhiteSpace(letter) || Rune.IsControl(letter);
            if (letter.Value is '<' or '>' || Rune.GetUnicodeCategory(letter) == System.Globalization.UnicodeCategory.Format) continue;
            if (space && (clean.Length == 0 || clean[^1] == ' ')) continue;
            if (clean.Length + letter.Utf16SequenceLength > longest) break;
            clean.Append(space ? " " : letter.ToString());
        }
        return clean.ToString().TrimEnd();
    }

    /// <summary>For ids and keys: nothing but what such a name is made of.</summary>
    public static bool IsKey(string? text, int longest = 64) =>
        text is { Length: > 0 } && text.Length <= longest
            && text.All(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-' or '.' or ' ' or ':');

    /// <summary>For the search of a name that contains the text.</summary>
    public static string Like(string text) => "%" + text.Replace("\\", "\\\\").Replace("%", "\\%").Replace("_", "\\_") + "%";
}
