using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Look at what is shown, in every language.</summary>
static class Readers
{
    /// <summary>Words that have no room.</summary>
    public static SortedSet<string> Cut()
    {
        SortedSet<string> cut = [];
        Robot reader = new();
        try
        {
            foreach (var language in LanguageHandler.AvailableLanguages)
            {
                LanguageHandler.ChangeLanguage(language);
                reader.Wait(0.05f);
                cut.UnionWith(Scenes.FindAll<Label>().Where(label => label.IsCut).Select(label => $"{language}: {label.Text.Said}"));
            }
        }
        finally { LanguageHandler.ChangeLanguage(LanguageHandler.Language.English); }
        return cut;
    }
}
