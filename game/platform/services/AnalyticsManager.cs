using Quarv.Engine;

namespace Quarv;

/// <summary>Notes what happens in the game for whoever looks at its log. Nothing of it leaves this machine.</summary>
public sealed class AnalyticsManager : PersistentSingleton<AnalyticsManager>
{
    bool activated = true;

    public string LastLoadedScene { get; private set; } = "";

    public bool Activated
    {
        get => activated;
        set
        {
            activated = value;
            Engine.Log.Info("[ANALYTIC] Analytics " + (value ? "Enabled" : "Disabled"));
        }
    }

    /// <summary>The level that is played, as it was chosen.</summary>
    public static string Level => Prefstore.GetString(LevelLoader.loadingLevel);

    public void Log(string key) => Log(key, [], []);
    public void Log(string key, string name, object value) => Log(key, [name], [value]);

    public void Log(string key, string[] names, object[] values)
    {
        if (activated) Engine.Log.Info($"[ANALYTIC] Log {key}: {Utils.ToJson(names, false)} :{Utils.ToJson(values, false)}");
    }

    protected override void OnEnabled() => Scenes.Opened += OnSceneLoaded;
    protected override void OnDisabled() => Scenes.Opened -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene, LoadMode mode) => LastLoadedScene = Level;
}
