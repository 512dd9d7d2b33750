using System.Text.RegularExpressions;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// The table of all texts: a line for each English one, with its translations in the order of <see cref="Language"/>, cells split by '@'.
/// An empty cell counts as missing: English stays.
/// </summary>
public static partial class LanguageHandler
{
    public enum Language { English, Turkish, French, German, Spanish, Russian, China, Portuguese, Japanese, Endonez, Korean, Italian }

    static readonly string[] codes = ["en", "tr", "fr", "de", "es", "ru", "zh", "pt", "ja", "id", "ko", "it"];

    public static Signal<Language> OnLanguageChanged = new();

    /// <summary>Rows by their English text.</summary>
    public static IReadOnlyDictionary<string, string[]> SortedData => rows ??= Read();
    static Dictionary<string, string[]>? rows;

    /// <summary>The texts of each area, read when they are first needed.</summary>
    public static Func<IEnumerable<string>> LanguageDataText { get; set; } = () => [];

    public static IReadOnlyList<Language> AvailableLanguages { get; } = Enum.GetValues<Language>();

    /// <summary>A number that is no language is English.</summary>
    public static Language CurrentLanguage
    {
        get => Enum.IsDefined((Language)Database.Instance.Lang) ? (Language)Database.Instance.Lang : Language.English;
        set => Database.Instance.Lang = (int)value;
    }

    /// <summary>Notes what has no row, for those who translate.</summary>
    public static bool ListsMissing { get; set; }
    static readonly HashSet<string> noted = [];
    public static IReadOnlyCollection<string> Missing => noted;

    /// <summary>What reads alike in all languages: cars, cities, songs.</summary>
    public static Func<IEnumerable<string>> Names { get; set; } = () => [];
    static HashSet<string>? names;

    public static string ToIso639_1(this Language language) => Enum.IsDefined(language) ? codes[(int)language] : codes[0];

    static Dictionary<string, string[]> Read()
    {
        var found = new Dictionary<string, string[]>(StringComparer.Ordinal);
        foreach (string line in LanguageDataText().SelectMany(text => text.Split('\n', '\r')))
            if (line.Split('@') is [{ Length: > 0 } key, ..] cells) found.TryAdd(key, cells);
        return found;
    }

    /// <summary>Read anew when it is next needed.</summary>
    public static void Forget() => rows = null;

    /// <summary>From the first text on, everything on the screen asks here.</summary>
    public static void Begin()
    {
        Words.Manner = MannerOf(CurrentLanguage);
        Words.Say = GetString;
        Words.IsName = name => noted.Remove(name);
    }

    /// <summary>All that is on the screen follows at once. On the page of languages itself it waits for a yes.</summary>
    public static void ChangeLanguage(Language language)
    {
        CurrentLanguage = language;
        Begin();
        Log.Info($"[LANG]  Language Changed: {language}");
        OnLanguageChanged.Raise(language);
    }

    public static string GetString(string key)
    {
        var language = CurrentLanguage;
        if (language == Language.English && !ListsMissing || key.Length < 2 || !key.Any(char.IsLetter)) return key;
        if (SortedData.TryGetValue(key, out string[]? row))
            return (int)language < row.Length && row[(int)language] is { Length: > 0 } said ? said : key;
        if (ListsMissing && IsText(key) && noted.Add(key)) LanguageCrushList.Instance?.LangCrushs.Add(new(key));
        return key;
    }

    static bool IsText(string key) => Tag().Replace(key, "").Any(char.IsLetter) && !(names ??= [.. Names()]).Contains(key);

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    static Manner MannerOf(Language language) => language switch
    {
        Language.Turkish => new(".", ",", "%{0}", HasDottedCapital: true),
        Language.French => new("\u00A0", ",", "{0} %", Date: "d/M/yyyy, H:mm"),
        Language.Russian => new("\u00A0", ",", "{0} %"),
        Language.German => new(".", ",", "{0} %"),
        Language.Spanish => new(".", ",", "{0} %", Date: "d/M/yyyy, H:mm"),
        Language.China or Language.Japanese or Language.Korean => new(",", ".", "{0}%", Date: "yyyy/M/d H:mm"),
        Language.Portuguese or Language.Endonez or Language.Italian => new(".", ",", "{0}%", Date: "d/M/yyyy, H:mm"),
        _ => Manner.Usual,
    };
}
