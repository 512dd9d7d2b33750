namespace Quarv.Content;

/// <summary>The texts of the game in all languages: one file for each area beside this one.</summary>
static class Languages
{
    public static void Fill() => (LanguageHandler.LanguageDataText, LanguageHandler.Names) = (Read, Names);

    static IEnumerable<string> Names() =>
        [.. CarNames.All.Values, .. MapCatalogue.Scenes.Select(scene => scene.Title), .. Song.All.SelectMany(song => (string[])[song.Title, song.Singer]), "ABS", "ESP", "TCS", "Lo-Fi", "Hefe", "Optimus"];

    static IEnumerable<string> Read()
    {
        var home = typeof(Languages).Assembly;
        foreach (string name in home.GetManifestResourceNames().Where(name => name.EndsWith(".lang.txt", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var file = new StreamReader(home.GetManifestResourceStream(name)!);
            yield return file.ReadToEnd();
        }
    }
}
