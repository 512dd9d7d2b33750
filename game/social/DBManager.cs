using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Pages of the game in the web, each of which pays once who visits it, and the way to support.</summary>
public static class DBManager
{
    public const int reward = 5000;
    const float SecondsOnPage = 3;

    static readonly HashSet<string> visiting = [];
    static Dictionary<string, string> pages = [];
    static string told = "";

    static Dictionary<string, string> Infos => ExternalDatabase.Instance.infosFromServer;

    /// <summary>Names and addresses, as the game server tells them.</summary>
    public static IReadOnlyDictionary<string, string> Pages
    {
        get
        {
            string text = Infos.GetValueOrDefault("social_pages") ?? "";
            if (text != told) (told, pages) = (text, Utils.FromOthers<Dictionary<string, string>>(text)?.Where(page => WebPage.MayOpen(page.Value)).ToDictionary() ?? []);
            return pages;
        }
    }

    /// <summary>Pages that still pay.</summary>
    public static int Waiting => Pages.Keys.Count(page => !IsPaid(page));

    public static bool IsPaid(string key) => Database.Instance.SocialRewards.Contains(key);
    public static bool IsVisiting(string key) => visiting.Contains(key);

    /// <summary>Opens the page. The first time it pays, if the server answers.</summary>
    public static void SocialButton(string key)
    {
        if (!Pages.TryGetValue(key, out string? address)) return;
        WebPage.Open(address);
        if (!IsPaid(key) && visiting.Add(key)) Background.Instance.Run(GiveReward(key));
    }

    static async Routine GiveReward(string key)
    {
        await Wait.RealSeconds(SecondsOnPage);
        var asked = API.EmitGetSocialRewards().OrNone();
        while (!asked.IsCompleted) await Wait.Frame;
        visiting.Remove(key);
        // Whatever the server has heard: the save that had this money may have been replaced by another machine's.
        if (asked.Result is not { Success: true } || IsPaid(key)) return;
        var save = Database.Instance;
        save.AddToSocialRewards(key);
        save.Cash += reward;
        save.Save(true);
        PlayerManager.SaveUserData();
    }

    /// <summary>Counts on, in the map itself.</summary>
    public static Dictionary<string, int> ChangeDictionaryValue(Dictionary<string, int> dict, string key, int value)
    {
        dict[key] = dict.GetValueOrDefault(key) + value;
        return dict;
    }

    /// <summary>Whether there is somebody to write to.</summary>
    public static bool HasSupport => SupportPage is not null;

    static string? SupportPage => Infos.GetValueOrDefault("HelpDeskLink") is { Length: > 0 } desk ? desk
        : Infos.GetValueOrDefault("CurrentEmail") is { Length: > 0 } address ? $"mailto:{address}?subject={MyEscapeURL("Vantor Support")}&body=" : null;

    public static void SendEmail()
    {
        if (SupportPage is { } page) WebPage.Open(page);
    }

    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);
}
