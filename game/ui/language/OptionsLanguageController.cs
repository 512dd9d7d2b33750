using Quarv.Managers;

namespace Quarv;

/// <summary>The page of languages: a choice waits for a yes, and then the menu comes back in it.</summary>
public sealed class OptionsLanguageController : SingletonBehaviour<OptionsLanguageController>
{
    /// <summary>What waits for the answer.</summary>
    public LanguageHandler.Language? selectedLang { get; private set; }

    public void OnClick_LanguageButton(LanguageHandler.Language lang) => selectedLang = lang;

    public void OnClick_No() => selectedLang = null;

    public void OnClick_Yes()
    {
        if (selectedLang is not { } lang) return;
        selectedLang = null;
        LanguageHandler.ChangeLanguage(lang);
        Database.Instance.Save(true);
        PlayerManager.SaveUserData();
        // With a new menu he would lose his room, and all in it theirs, or his place among those who wait for a rival.
        if (Rooms.IsAwaited) return;
        // He may come from the workshop: what costs nothing is his.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        ApplicationKit.LoadScene(Constants.Menu);
    }
}
