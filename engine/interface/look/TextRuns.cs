using System.Globalization;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A stretch of text in one style.</summary>
public readonly record struct Run(string Text, TextStyle Style, Color? Colour);

/// <summary>Splits text with tags into runs: b, i, color=#RRGGBB[AA] or a name, size=N.</summary>
public static partial class TextRuns
{
    public static List<Run> Of(Phrase phrase, TextStyle style)
    {
        string text = Words.Say(phrase.Key);
        if (!text.Contains('<')) return [new(Fonts.Shown(phrase.Fill(text), style), style, null)];
        List<Run> runs = [];
        Stack<(string Tag, TextStyle Style, Color? Colour)> outer = [];
        var (now, colour, at) = (style, (Color?)null, 0);
        foreach (Match found in Tag().Matches(text))
        {
            Add(text[at..found.Index]);
            at = found.Index + found.Length;
            var (tag, value) = (found.Groups[2].Value, found.Groups[3].Value);
            if (found.Groups[1].Length == 0)
            {
                outer.Push((tag, now, colour));
                (now, colour) = tag switch
                {
                    "b" => (now with { Face = Face.Bold }, colour),
                    "i" => (now with { Face = Face.Headline }, colour),
                    "size" => (now with { Size = float.Parse(value, CultureInfo.InvariantCulture) }, colour),
                    _ => (now, ColourOf(value) ?? colour),
                };
            }
            else if (outer.TryPeek(out var last) && last.Tag == tag) (_, now, colour) = outer.Pop();
        }
        Add(text[at..]);
        return runs;

        void Add(string part)
        {
            if (part.Length > 0) runs.Add(new(Fonts.Shown(phrase.Fill(part), now), now, colour));
        }
    }

    static Color? ColourOf(string value)
    {
        if (uint.TryParse(value.TrimStart('#'), NumberStyles.HexNumber, null, out uint hex))
            return value.Length > 7 ? Colours.Hex((int)(hex >> 8), (hex & 255) / 255f) : Colours.Hex((int)hex);
        return value switch
        {
            "white" => Colours.White,
            "red" => Colours.Danger,
            "green" => Colours.Cash,
            "yellow" => Colours.Gold,
            "orange" => Colours.Warning,
            "grey" => Colours.TextFaint,
            "accent" => Colours.AccentText,
            _ => null,
        };
    }

    // Only the sentence itself may have them: what stands in its gaps is shown with its brackets.
    [GeneratedRegex("<(/?)(b|i|color|size)(?:=([#\\w.]+))?>")]
    private static partial Regex Tag();
}
