using System.Globalization;
using System.Text;

namespace Quarv.Server;

/// <summary>Texts that players write for others to read.</summary>
static class Words
{
    /// <summary>One plain line: no control characters, no markup, no more letters than that.</summary>
    /// <param name="isSaid">Read as it is written: there "&lt;3" is a heart.</param>
    public static string Clean(string? text, int longest, bool isSaid = false)
    {
        var clean = new StringBuilder();
        foreach (var letter in (text ?? "").EnumerateRunes())
        {
            bool space = Rune.IsWhiteSpace(letter) || Rune.IsControl(letter);
            if (letter.Value is '<' or '>' && !isSaid || IsInvisible(letter)) continue;
            if (space && (clean.Length == 0 || clean[^1] == ' ')) continue;
            if (clean.Length + letter.Utf16SequenceLength > longest) break;
            clean.Append(space ? " " : letter.ToString());
        }
        return clean.ToString().TrimEnd();
    }

    /// <summary>Letters without a picture, with which two names would look the same.</summary>
    static bool IsInvisible(Rune letter) => Rune.GetUnicodeCategory(letter) == UnicodeCategory.Format
        || letter.Value is 0x034F or 0x115F or 0x1160 or 0x17B4 or 0x17B5 or 0x2800 or 0x3164 or 0xFFA0 or (>= 0x180B and <= 0x180F)
            or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0000 and <= 0xE0FFF);

    /// <summary>Something to see, and letters of one alphabet: a foreign letter among others is there to deceive.</summary>
    public static bool IsName(string name)
    {
        var alphabets = Narrow(name).Where(char.IsLetter).Select(letter => letter switch
        {
            < '\u0250' or (>= '\u1E00' and < '\u1F00') => 'L',
            >= '\u0370' and < '\u0400' => 'G',
            >= '\u0400' and < '\u0530' => 'C',
            _ => 'x',
        }).Where(alphabet => alphabet != 'x').Distinct();
        return name.Any(letter => char.IsLetterOrDigit(letter) || char.IsSymbol(letter) || char.IsPunctuation(letter) || char.IsSurrogate(letter))
            && alphabets.Count() < 2;
    }

    /// <summary>The same for two names that a player would mistake for each other.</summary>
    public static string Likeness(string name)
    {
        char[] letters = [.. Narrow(Clean(name, int.MaxValue)).Where(letter => letter is < '\u0300' or > '\u036F').Select(Twin)];
        bool IsSmall(int at) => at >= 0 && at < letters.Length && char.IsLower(letters[at]);
        return string.Concat(letters.Select((letter, i) => (letter, i > 0 && char.IsLetterOrDigit(letters[i - 1])) switch
        {
            // A capital I among small letters is read as an l, and an l that begins a word as a capital I.
            ('I', true) when IsSmall(i - 1) || IsSmall(i + 1) => 'l',
            ('l', false) => 'i',
            _ => char.ToLowerInvariant(letter),
        }));
    }

    // Digits, letters of the Cyrillic and the Greek alphabet, and what they look like. Where a capital looks like another letter than the small one it stands there, too.
    const string Foreign = "01|ıавекмнорстухіјѕԁԛԝһӀӏαεηγικνορτυχΒΖΗΜΝΥ", Latin = "olliabekmhopctyxijsdqwhIlaenyikvoptuxBZHMNY";

    static char Twin(char letter) => Foreign.IndexOf(letter) is >= 0 and var same ? Latin[same]
        : Foreign.IndexOf(char.ToLowerInvariant(letter)) is >= 0 and var small ? char.ToUpperInvariant(Latin[small]) : letter;

    /// <summary>Full-width letters, as some keyboards write them, in their usual form.</summary>
    static string Narrow(string text) =>
        string.Concat(text.Select(letter => letter is >= '\uFF01' and <= '\uFF5E' ? (char)(letter - 0xFEE0) : letter));

    /// <summary>For ids and keys: nothing but what such a name is made of.</summary>
    public static bool IsKey(string? text, int longest = 64) =>
        text is { Length: > 0 } && text.Length <= longest
            && text.All(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-' or '.' or ' ' or ':');

    /// <summary>For the search of a name that contains the text.</summary>
    public static string Like(string text) => "%" + text.Replace("\\", "\\\\").Replace("%", "\\%").Replace("_", "\\_") + "%";
}
