using Quarv.Engine;

namespace Quarv;

/// <summary>What the buttons of a menu call to open and close its panels.</summary>
public sealed class BlueprintEvents : Component
{
    /// <summary>Without it nothing opens.</summary>
    public QvBlueprintHandler? pHandler { get => field.Live(); set; }

    /// <summary>Says that this version of the game is too old for the others.</summary>
    public SceneObject? NotUpToDate { get => field.Live(); set; }

    public int GameVersion { get; private set; }

    /// <summary>The lowest version that may play online.</summary>
    public static int universalVersion { get; set; }

    /// <summary>Shows the panel named like the placeholder, below it.</summary>
    public void CreateObject(SceneObject trans, Action<SceneObject>? act = null) => Show(pHandler?.GetObject(trans.Name, trans), act);
    public void CreateObject(string trans, Action<SceneObject>? act = null) => Show(pHandler?.GetObject(trans, null), act);
    public void CreatePopup(string popupName, short priority, SceneObject trans, Action<SceneObject>? act = null) =>
        Show(pHandler?.GetPopup(popupName, trans), act);

    public void CreatePanel(SceneObject panel) => CreateObject(panel);
    public void CreateLevelsPanel(SceneObject panel) => CreateObject(panel);

    public void CreateMultiplayerPanel(SceneObject panel)
    {
        if (CheckGameVersion()) CreateObject(panel, made => made.GetBelow<LeaderboardHandler>(hiddenToo: true)?.LeaderboardUpdater());
    }

    public bool CheckGameVersion()
    {
        GameVersion = AppVersion.Number;
        if (GameVersion >= universalVersion) return true;
        if (NotUpToDate is { } notice) notice.Active = true;
        return false;
    }

    public void RemoveObject(SceneObject blueprint) => RemoveObject(blueprint.Name);

    public void RemoveObject(string blueprintName)
    {
        if (pHandler is not { } handler) return;
        handler.DestroyLoadedObjectInstances(blueprintName, clearCache: true);
        if (Object.Shown) After(1, Assets.UnloadUnused);
    }

    public void ResourcesUnload() => AfterReal(1, Assets.UnloadUnused);

    static async void Show(Task<SceneObject>? promise, Action<SceneObject>? act)
    {
        if (promise is null) return;
        SceneObject panel;
        try { panel = await promise; }
        catch (Exception) { return; } // The handler has told the log what was missing.
        panel.Active = true;
        act?.Invoke(panel);
    }
}
