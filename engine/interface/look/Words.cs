using System.Globalization;

namespace Quarv.Engine;

/// <summary>How the game writes.</summary>
public static class Words
{
    static readonly NumberFormatInfo dotted = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," };

    /// <summary>Screens are written in English; the translation is looked up here.</summary>
    public static Func<string, string> Say { get; set; } = text => text;

    /// <summary>2.500</summary>
    public static string Number(long amount) => amount.ToString("N0", dotted);

    /// <summary>1,33</summary>
    public static string Number(float amount, int decimals) => amount.ToString($"N{decimals}", dotted);

    /// <summary>3:05, in minutes and seconds.</summary>
    public static string Time(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    /// <summary>22 %. A language that writes the sign first says so in its translation.</summary>
    public static Phrase Share(float part) => $"{(int)MathF.Round(part * 100)} %";

    /// <summary>Parts between which a line may end: words, each with the space before it, and the letters of languages that write none.</summary>
    internal static IEnumerable<string> Split(string text)
    {
        int start = 0;
        for (int i = 1; i < text.Length; i++)
        {
            if (text[i] != ' ' && (IsClosing(text[i]) || !StandsAlone(text[i]) && !StandsAlone(text[i - 1]))) continue;
            yield return text[start..i];
            start = i;
        }
        yield return text[start..];
    }

    // Chinese characters, kana and full-width signs. Korean has spaces.
    static bool StandsAlone(char letter) => letter is >= '\u3000' and <= '\u9FFF' or >= '\uFF00' and <= '\uFFEF';

    static bool IsClosing(char letter) => "、。，．！？）」』】ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ".Contains(letter);
}
