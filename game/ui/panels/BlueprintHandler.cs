using Quarv.Engine;

namespace Quarv;

/// <summary>Makes panels from their templates when they are first asked for and keeps one of each name.</summary>
public class BlueprintHandler : Component
{
    public const string blueprintPathRoot = "Blueprints/";

    public Dictionary<string, SceneObject> goHolder { get; private set; } = [];

    /// <summary>The live panel of that name, or a new one under the parent. Without a template the promise fails and names the path.</summary>
    public Task<SceneObject> GetObject(string blueprintName, SceneObject? parent) =>
        Get(blueprintPathRoot, blueprintName, parent, "sceneobj", "Sceneobj");

    public void DestroyLoadedObjectInstances(string blueprintName, bool clearCache)
    {
        if (!goHolder.Remove(blueprintName, out var held) || held.Live() is not { } panel)
        {
            Log.Info("Object instance not created or missing: " + blueprintName);
            return;
        }
        panel.Destroy();
        if (clearCache) ReleaseMemory();
        Log.Info("Object removed from memory: " + blueprintName);
    }

    public void UnloadAllBlueprints()
    {
        Log.Info("UIPANELS DESTROYING");
        foreach (var panel in goHolder.Values.Live()) panel.Destroy();
        Dict();
        ReleaseMemory();
    }

    public SceneObject Instantiatee(Template template, SceneObject? parent) => template.Create(parent);

    public void Dict() => goHolder = [];

    protected Task<SceneObject> Get(string root, string name, SceneObject? parent, string oldKind, string newKind)
    {
        if (goHolder.GetValueOrDefault(name).Live() is { } known)
        {
            Log.Info($"Getting old {oldKind} : {name}");
            return Task.FromResult(known);
        }
        try
        {
            var template = Assets.Load<Template>(root + name)
                ?? throw new KeyNotFoundException($"Blueprint cannot loaded because blueprint missing or path is wrong! {root}{name}");
            var made = Instantiatee(template, parent);
            made.Name = name;
            goHolder[name] = made;
            Log.Info($"New {newKind} Created: {name}");
            return Task.FromResult(made);
        }
        catch (Exception error)
        {
            Log.Error("GET OBJECT FAILED!! EXCEPTION --> " + error.Message);
            return Task.FromException<SceneObject>(error);
        }
    }

    /// <summary>Runs on its own: the panel's scene may be closing.</summary>
    static void ReleaseMemory() => Background.Instance.Run(Release);

    static async Routine Release()
    {
        await Wait.Drawn;
        Assets.UnloadUnused();
        Log.Info("MEMORY RELEASED..");
    }
}

/// <summary>The same for a scene's panels and pop-ups.</summary>
public sealed class QvBlueprintHandler : BlueprintHandler
{
    public const string popupRootPath = "Blueprints/Popups/";

    public Task<SceneObject> GetPopup(string blueprintName, SceneObject? parent) => Get(popupRootPath, blueprintName, parent, "popup", "Popup");
}
