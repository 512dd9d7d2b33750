using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Twelve flags, and the question in the language that was chosen.</summary>
sealed class Languages : Stage
{
    public Languages() => Step("Choose one", robot =>
    {
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Language"));
        robot.Wait();
        robot.Picture("page");
        robot.Click(Robot.Find<Button>("Japanese"));
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>Menu, options and garage of one language.</summary>
abstract class InLanguage(LanguageHandler.Language language) : Stage
{
    public override void Open()
    {
        Database.Instance.Lang = (int)language;
        LanguageHandler.Begin();
        new MainMenu().Open();
        Step("Menu, options, garage", robot =>
        {
            robot.Wait();
            robot.Picture("menu");
            robot.Click(Robot.Find<Button>("Options"));
            robot.Wait();
            robot.Picture("options");
            robot.Press(Raylib_cs.KeyboardKey.Escape);
            robot.Wait();
            robot.Click(Robot.Find<Button>("Garage"));
            robot.Wait(1);
            robot.Picture("garage");
            LanguageHandler.ChangeLanguage(LanguageHandler.Language.English);
        });
    }
}

sealed class InTurkish() : InLanguage(LanguageHandler.Language.Turkish);
sealed class InFrench() : InLanguage(LanguageHandler.Language.French);
sealed class InGerman() : InLanguage(LanguageHandler.Language.German);
sealed class InSpanish() : InLanguage(LanguageHandler.Language.Spanish);
sealed class InRussian() : InLanguage(LanguageHandler.Language.Russian);
sealed class InChinese() : InLanguage(LanguageHandler.Language.China);
sealed class InPortuguese() : InLanguage(LanguageHandler.Language.Portuguese);
sealed class InJapanese() : InLanguage(LanguageHandler.Language.Japanese);
sealed class InIndonesian() : InLanguage(LanguageHandler.Language.Endonez);
sealed class InKorean() : InLanguage(LanguageHandler.Language.Korean);
sealed class InItalian() : InLanguage(LanguageHandler.Language.Italian);
