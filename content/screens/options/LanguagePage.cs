using Quarv.Engine;
using static Quarv.Engine.Build;
using static Quarv.LanguageHandler;

namespace Quarv.Content;

/// <summary>Twelve flags, each language by its own name: whoever reads none of the others finds his.</summary>
sealed class LanguagePage : OptionsTab
{
    static readonly Dictionary<Language, (string Name, string Question, string Yes, string No)> own = new()
    {
        [Language.English] = ("English", "Play in English?", "Yes", "No"), [Language.Turkish] = ("Türkçe", "Türkçe oynansın mı?", "Evet", "Hayır"),
        [Language.French] = ("Français", "Jouer en français ?", "Oui", "Non"), [Language.German] = ("Deutsch", "Auf Deutsch spielen?", "Ja", "Nein"),
        [Language.Spanish] = ("Español", "¿Jugar en español?", "Sí", "No"), [Language.Russian] = ("Русский", "Играть на русском?", "Да", "Нет"),
        [Language.China] = ("中文", "使用中文进行游戏？", "是", "否"), [Language.Portuguese] = ("Português", "Jogar em português?", "Sim", "Não"),
        [Language.Japanese] = ("日本語", "日本語でプレイしますか？", "はい", "いいえ"), [Language.Endonez] = ("Bahasa Indonesia", "Bermain dalam bahasa Indonesia?", "Ya", "Tidak"),
        [Language.Korean] = ("한국어", "한국어로 플레이할까요?", "예", "아니요"), [Language.Italian] = ("Italiano", "Giocare in italiano?", "Sì", "No"),
    };

    readonly OptionsLanguageController pages = new();

    public override string Name => "Language";

    /// <summary>The menu is loaded anew; a ride is not.</summary>
    public override bool IsHere => Scenes.Active.Name == Constants.Menu;

    public override Widget Build() => Grid(3, [.. AvailableLanguages.Select(Flag)]).With(pages);

    Widget Flag(Language language) => new Button(Panes.Raised, Space.M, Space.S,
            Row(Space.M, [.. Flags(language).Select(flag => new ImageBox(flag, 66, 44)), Strong(own[language].Name).AsWritten().Grow()])).High(84).Named($"{language}")
        .Always(card => card.Pane = CurrentLanguage == language ? Panes.Chosen : Panes.Raised)
        .Does(() => Ask(language));

    /// <summary>Two languages are at home on both sides of an ocean.</summary>
    static Artwork[] Flags(Language language) => language switch
    {
        Language.English => [LanguageFlags.Of(language), LanguageFlags.America], Language.Portuguese => [LanguageFlags.Of(language), LanguageFlags.Brazil],
        _ => [LanguageFlags.Of(language)],
    };

    void Ask(Language language)
    {
        if (language == CurrentLanguage) return;
        pages.OnClick_LanguageButton(language);
        // As values they stay in the language that he asks for.
        var (name, question, yes, no) = own[language];
        Dialogs.Ask($"{question}", "", Middle(new ImageBox(LanguageFlags.Of(language), 150, 100)), QuietButton($"{no}").Named("No").Does(pages.OnClick_No),
            ActionButton($"{yes}").Named("Yes").First().Does(pages.OnClick_Yes));
    }
}
