using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>
/// An English sentence that still knows its gaps: "{0} of {1} gifts" is translated as a whole, whatever stands in them.
/// An interpolated string becomes one by itself, but not a Phrase?, nor within a choice such as a ? $"..." : "...": there put (Phrase) before the first.
/// </summary>
[InterpolatedStringHandler]
public readonly struct Phrase : IEquatable<Phrase>
{
    // Alternately a piece of the sentence and a value. Phrases and numbers among these are said anew with the sentence.
    readonly List<object>? pieces;
    readonly string? plain;

    public Phrase(int literalLength, int formattedCount) => pieces = new(2 * formattedCount + 1) { "" };
    Phrase(string text) => plain = text;

    public static implicit operator Phrase(string text) => new(text);

    /// <summary>What the translations know it by.</summary>
    public string Key => pieces is null ? plain ?? "" : string.Concat(pieces.Select((piece, i) => i % 2 == 0 ? piece : $"{{{i / 2}}}"));

    public void AppendLiteral(string piece) => pieces![^1] = pieces[^1] + piece;

    /// <summary>A word of the game, translated like the sentence around it.</summary>
    public void AppendFormatted(Phrase word)
    {
        pieces!.Add(word);
        pieces.Add("");
    }

    /// <param name="format">N0 for numbers that each language groups in its way.</param>
    public void AppendFormatted(int value, string? format = null)
    {
        pieces!.Add(format == "N0" ? value : value.ToString(format, null));
        pieces.Add("");
    }

    public void AppendFormatted<T>(T value, string? format = null)
    {
        pieces!.Add(value is IFormattable number ? number.ToString(format, null) : value?.ToString() ?? "");
        pieces.Add("");
    }

    /// <summary>For what is shown as it is written.</summary>
    public string Said => Fill(Words.Say(Key));

    /// <summary>Puts the values into a part of the translation. What they hold is never taken for a gap.</summary>
    internal string Fill(string part)
    {
        if (pieces is null || !part.Contains('{')) return part;
        var (filled, at) = ("", 0);
        for (int open; (open = part.IndexOf('{', at)) >= 0; at = open + 3)
        {
            if (open + 2 >= part.Length || part[open + 2] != '}' || part[open + 1] - '0' is not (>= 0 and var gap) || 2 * gap + 1 >= pieces.Count)
                break;
            filled += part[at..open] + (pieces[2 * gap + 1] switch { Phrase word => word.Said, int number => Words.Number(number), var text => text });
        }
        return filled + part[at..];
    }

    /// <summary>In English.</summary>
    public override string ToString() => pieces is null ? plain ?? "" : string.Concat(pieces);

    public bool Equals(Phrase other) => pieces is null ? other.pieces is null && plain == other.plain
        : other.pieces is not null && pieces.SequenceEqual(other.pieces);
    public override bool Equals(object? other) => other is Phrase phrase && Equals(phrase);
    public override int GetHashCode() => ToString().GetHashCode();
}
