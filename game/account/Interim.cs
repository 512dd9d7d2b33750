namespace Quarv;

// What driving reads of the save, until the store and the save data are there: then this file goes.

public static class Prefstore
{
    static readonly Dictionary<string, object> values = [];

    public static bool HasKey(string key) => values.ContainsKey(key);
    public static int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key) as int? ?? otherwise;
    public static float GetFloat(string key, float otherwise = 0) => values.GetValueOrDefault(key) as float? ?? otherwise;
    public static string GetString(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;
    public static void SetInt(string key, int value) => values[key] = value;
    public static void SetFloat(string key, float value) => values[key] = value;
    public static void SetString(string key, string value) => values[key] = value;
    public static void DeleteKey(string key) => values.Remove(key);
    public static void Save() { }
}

public sealed class Database
{
    public static Database Instance { get; } = new();

    public string CurrentCar { get; set; } = "308";
    public int CurrentCamera { get; set; } = 1;
    public int QualityLevel { get; set; } = 4;
    public int GasType { get; set; }
    public int BrakeType { get; set; }
    public bool UseSmokeEffect { get; set; } = true;
    public Dictionary<string, CarProperty> CarCustomizationInfos { get; set; } = [];
}

public sealed class CarProperty
{
    public int carPoliceLight = -1, currentExhaust = -1;
}
