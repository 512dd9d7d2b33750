using System.Globalization;

namespace Quarv.Engine;

/// <summary>How a language writes numbers, shares, dates and capitals.</summary>
/// <param name="HasDottedCapital">Its i keeps the dot.</param>
public sealed record Manner(string Groups, string Decimals, string Share, bool HasDottedCapital = false, string Date = "d.M.yyyy, H:mm")
{
    public static readonly Manner Usual = new(".", ",", "{0} %", Date: "d MMMM yyyy, H:mm");

    internal NumberFormatInfo Numbers { get; } = new() { NumberGroupSeparator = Groups, NumberDecimalSeparator = Decimals };
}

/// <summary>Shows a text of the game, and shows it anew when the language changes.</summary>
interface ITranslated
{
    void Translate();
}

/// <summary>How the game writes.</summary>
public static class Words
{
    public static Manner Manner { get; set; } = Manner.Usual;

    /// <summary>Screens are written in English; the translation is looked up here. With a new one all that is open says it anew.</summary>
    public static Func<string, string> Say
    {
        get;
        set
        {
            field = value;
            foreach (var text in Scenes.FindAll<ITranslated>(hiddenToo: true)) text.Translate();
        }
    } = text => text;

    /// <summary>Hears of a text that has been looked up and is a name.</summary>
    public static Action<string> IsName { get; set; } = _ => { };

    public static string Capitals(string text)
    {
        if (Manner.HasDottedCapital) text = text.Replace('i', 'İ');
        return text.Replace('ı', 'I').Replace("ß", "SS").ToUpperInvariant();
    }

    /// <summary>2.500</summary>
    public static string Number(long amount) => amount.ToString("N0", Manner.Numbers);

    /// <summary>1,33</summary>
    public static string Number(float amount, int decimals) => amount.ToString($"N{decimals}", Manner.Numbers);

    /// <summary>3:05, in minutes and seconds.</summary>
    public static string Time(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    /// <summary>1 January 2027, 19:48</summary>
    public static string Date(DateTime local) => local.ToString(Manner.Date, CultureInfo.InvariantCulture);

    /// <summary>22 %</summary>
    public static string Share(float part) => Manner.Share.Replace("{0}", $"{(int)MathF.Round(part * 100)}");

    /// <summary>Parts between which a line may end: words, each with the space before it, and the letters of languages that write none.</summary>
    internal static IEnumerable<string> Split(string text)
    {
        int start = 0;
        for (int i = 1; i < text.Length; i++)
        {
            if (text[i] == ' ' ? Clings(text, i) : IsClosing(text[i]) || !StandsAlone(text[i]) && !StandsAlone(text[i - 1])) continue;
            yield return text[start..i];
            start = i;
        }
        yield return text[start..];
    }

    // French sets a space before such signs and within its quotes, a share has one before %: no line ends there.
    static bool Clings(string text, int space) => text[space - 1] == '«' || space + 1 < text.Length && "?!:;»%".Contains(text[space + 1])
        && (space + 2 == text.Length || !char.IsLetterOrDigit(text[space + 2]));

    // Chinese characters, kana and full-width signs. Korean has spaces.
    static bool StandsAlone(char letter) => letter is >= '\u3000' and <= '\u9FFF' or >= '\uFF00' and <= '\uFFEF';

    static bool IsClosing(char letter) => "、。，．！？）」』】ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ".Contains(letter);
}
