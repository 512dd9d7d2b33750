using System.Diagnostics;
using _Scripts.API;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>
/// The player's save. Every property reads and writes the store at once; the JSON of all of them is also the copy that goes to the
/// game server, and reading such a copy runs every setter.
/// </summary>
public sealed partial class Database
{
    public static Database Instance { get; } = new();

    /// <summary>The server's record has been taken in this run; until then nothing is uploaded.</summary>
    public static bool ServerDataParsed { get; set; }

    /// <summary>The cloud copy was taken instead of the local save.</summary>
    public static bool Conflict { get; set; }

    public static Signal CashChanged = new(), XpChanged = new(), GoldChanged = new(), OwnedCarsChanged = new(), ParticleChanged = new();
    public static Signal CurrentCameraChanged = new(), ReputationPointChanged = new(), ShowDecalsEvent = new();
    public static Signal<float> ChangedResolution = new();

    public Database() => Log.Info("DB Instance Created");

    /// <summary>Money and experience change without being earned or spent: quests and totals do not hear of it.</summary>
    public static bool IsRewriting { get; private set; }

    public static void WithoutEarning(Action write)
    {
        IsRewriting = true;
        try { write(); }
        finally { IsRewriting = false; }
    }

    public void Save(bool increaseVersionCount)
    {
        if (increaseVersionCount)
        {
            LocalKayitVersiyon++;
            LastDay = DateTime.UtcNow;
            Trail = Trail.With(new() { [PlatformAccount.Device] = LocalKayitVersiyon });
        }
        if (!GameManager.AppStarted) return;
        if (increaseVersionCount) Log.Info($"[DATABASE] KayitNo: {LocalKayitVersiyon}");
        QuarvPrefs.Save();
    }

    /// <summary>Starts the save anew, after the server has got what it held.</summary>
    public void Reset()
    {
        Log.Info("Resetting database...");
        if (!ServisKontrol.newAccountLogin)
        {
            string caller = new StackFrame(1).GetMethod()?.Name ?? "";
            _ = API.EmitDatabaseReset(new(Utils.ToJson(this), caller))
                .ContinueWith(sent => Log.Warning($"RESET_DATABASE: {sent.Exception?.InnerException?.Message}"),
                TaskContinuationOptions.OnlyOnFaulted);
        }
        MachineSettings.Keep(Defaults);
    }

    public void Defaults()
    {
        var (google, gameCenter, huawei) = (GooglePlayId, GameCenterId, HuaweiID);
        QuarvPrefs.DeleteAll();
        Cash = 2000;
        Gold = 50;
        CurrentCar = StarterCar;
        CurrentIcon = "0";
        CurrentSteeringPedalId = "0";
        Icons = ["0", "1"];
        Badges = [];
        Cars = [StarterCar];
        Levels = ["FunMap1", "cnst1"];
        OpenLevels = ["1", "1", "1", "1", "1"];
        CarCustomizationInfos = new() { [StarterCar] = StarterRecord() };
        QualityLevel = 4;
        ResollutionLevel = 1;
        Mute = false;
        MuteMusic = false;
        Lang = 0;
        ControllerType = 2;
        GasType = 0;
        BrakeType = 0;
        ShowOnlineHolder = true;
        IsOpenPublic = true;
        Sensor = true;
        (GooglePlayId, GameCenterId, HuaweiID) = (google, gameCenter, huawei);
    }

    public bool CarControl(string name) => Cars.Contains(name);
    public static bool CheckCar(string name, ref string[] cars, ref Dictionary<string, CarProperty> carProperties) =>
        cars.Contains(name) || carProperties.ContainsKey(name);
    public bool CheckIcon(string name) => Icons.Contains(name);
    public bool CheckBadge(string name) => Badges.Contains(name);
    public bool CheckControlButtonsSteeringPedal(string checkId) => ControlButtonsSteeringPedal.Contains(checkId);
    public bool CheckLevel(string name) => Levels.Contains(name);

    public bool AddCar(string name)
    {
        var (cars, records) = (Cars, CarCustomizationInfos);
        if (CheckCar(name, ref cars, ref records)) return false;
        Cars = [.. cars, name];
        OwnedCarsChanged.Raise();
        return true;
    }

    public void AddIcon(string name) { if (!CheckIcon(name)) Icons = [.. Icons, name]; }
    public void AddBadge(string name) { if (!CheckBadge(name)) Badges = [.. Badges, name]; }
    public void AddSteeringPedal(string id) {
        if (!CheckControlButtonsSteeringPedal(id)) ControlButtonsSteeringPedal = [.. ControlButtonsSteeringPedal, id]; }
    public void AddToSocialRewards(string val) => SocialRewards = [.. SocialRewards, val];

    static int Int(string key, int otherwise = 0) => QuarvPrefs.GetInt(key, otherwise);
    static float Float(string key, float otherwise = 0) => QuarvPrefs.GetFloat(key, otherwise);
    static string Text(string key, string otherwise = "") => QuarvPrefs.GetString(key, otherwise);
    static bool Flag(string key, bool otherwise) => QuarvPrefs.GetInt(key, otherwise ? 1 : 0) != 0;
    static string[] Texts(string key) => PrefstoreArray.GetString(key);

    static void Set(string key, int value) => QuarvPrefs.SetInt(key, value);
    static void Set(string key, float value) => QuarvPrefs.SetFloat(key, value);
    static void Set(string key, string value) => QuarvPrefs.SetString(key, value);
    static void Set(string key, bool value) => QuarvPrefs.SetInt(key, value ? 1 : 0);
    static void Set(string key, string[] value) => PrefstoreArray.SetString(key, value);
    static void Set(string key, DateTime value) => QuarvPrefs.SetString(key, StoredDate.Write(value));
    static DateTime Date(string key) => StoredDate.Read(Text(key));

    /// <summary>An empty value leaves what is stored.</summary>
    static void SetFilled(string key, string? value) { if (!string.IsNullOrEmpty(value)) Set(key, value); }

    /// <summary>A list that is missing is stored as soon as somebody asks for it.</summary>
    static string[] Texts(string key, params string[] otherwise)
    {
        if (Texts(key) is { Length: > 0 } stored) return stored;
        Set(key, otherwise);
        return otherwise;
    }
}
