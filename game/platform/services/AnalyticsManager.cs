using Quarv.Engine;

namespace Quarv;

/// <summary>Notes what happens in the game for developers, on their console. Nothing of it leaves this machine.</summary>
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

    public void Log(string key) => Log(key, [], []);
    public void Log(string key, string name, object value) => Log(key, [name], [value]);

    public void Log(string key, string[] names, object[] values)
    {
        if (activated && CConsole.Instance is not null) CConsole.Log($"[ANALYTIC] Log {key}: {Utils.ToJson(names)} :{Utils.ToJson(values)}", CConsole.Cyan);
    }

    protected override void OnStarted() => CConsole.ActionsNoArg["analytic"] = () => Activated = !Activated;

    protected override void OnEnabled() => Scenes.Opened += OnSceneLoaded;
    protected override void OnDisabled() => Scenes.Opened -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene, LoadMode mode)
    {
        LastLoadedScene = Prefstore.GetString(LevelLoader.loadingLevel);
        Log("LevelLoaded", "Name", LastLoadedScene);
    }
}
