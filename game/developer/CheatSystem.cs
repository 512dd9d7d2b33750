using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Gives, takes and loads anew, for whoever tries out what costs a player months.</summary>
public static class CheatSystem
{
    const string Voice = "VoiceDetectorThreshold";

    static readonly int[] qualities = [0, 2, 4, 5];

    static Database Save => Database.Instance;

    public static float VoiceDetectorThreshold => Prefstore.GetFloat(Voice, 0.1f);

    public static void SetVoiceDetectorThreshold(float val)
    {
        Prefstore.SetFloat(Voice, val);
        CConsole.Log($"VoiceDetectorThreshold set {val}");
    }

    /// <summary>Whether this code opens what gives and takes.</summary>
    public static bool OpenPanel(string code) => code == Developer.Code;

    /// <returns>Whether he has got it: it is a car, and he had none like it.</returns>
    public static bool AddCar(string car)
    {
        if (!GameConfigs.Cars.Contains(car) || Save.CarControl(car) || Save.CarCustomizationInfos.ContainsKey(car)) return false;
        InAppPurchaseProcess.GrantCars([car]);
        Save.Save(true);
        return true;
    }

    public static void DailyQuestLog()
    {
        CConsole.Log("DailyQuestManager exist");
        DQManager.Instance.DailyQuestControl();
    }

    public static void EarningMoneyLog()
    {
        CConsole.Log("****************EarningMoneySystem LOGS ********************");
        foreach (var (shop, next) in EarningMoneySystem.Instance.earningMoneyTimers)
            CConsole.Log($"ShopId {shop} amount {Save.EarningMoneyInfo.GetValueOrDefault(shop)} next earning money time {next:0} current time {Clock.Time:0}");
        foreach (var (shop, amount) in Save.EarningMoneyInfo) CConsole.Log($"DB ShopID {shop} amount{amount}");
        CConsole.Log("****************EarningMoneySystem LOGS ********************");
    }

    public static void ChangeQualityRandom()
    {
        int level = qualities[Random.Shared.Next(qualities.Length)];
        CConsole.Log($"Random Quality {level}");
        Save.QualityLevel = level;
        Save.Save(true);
    }

    public static void LoadUserData()
    {
        if (Scenes.Find<PlayerManager>() is { } account) account.LoadUserData();
        else CConsole.Log("PlayerManager not found", CConsole.ErrorColor);
    }

    public static void LoginGooglePlayStore() => ServisKontrol.Instance?.GirisYap();

    /// <summary>The log may be shown to others.</summary>
    public static void GetGooglePlayIDFromDatabase() => CConsole.Log("GooglePlayID " + Save.GooglePlayId[..Math.Min(4, Save.GooglePlayId.Length)]);

    public static void RemoveDatabase()
    {
        Save.Reset();
        Save.Save(true);
        PlayerManager.SaveUserData();
    }

    /// <summary>As if the gift of the day had been opened so many days in a row.</summary>
    public static void SetDailyRewardCounterToDatabase(int count)
    {
        const int last = 737940;
        count = Math.Max(1, count);
        Save.DailyRewardCounter = [.. Enumerable.Range(last + 1 - count, count)];
        Save.Save(true);
    }

    public static void AddParticle()
    {
        Save.CarGripParticle++;
        Save.Save(true);
    }

    /// <summary>Nobody wears anything but what he came in, and only the first character is left.</summary>
    public static void ForgetCharacters()
    {
        Save.CharacterCustomizationInfos = [];
        Save.CharacterInfo = new("Character_0", ["Character_0"]);
        Save.Save(true);
    }

    public static void Give(Action<Database> what)
    {
        what(Save);
        Save.Save(true);
    }
}
