using Quarv.Engine;

namespace Quarv;

/// <summary>Opens panels by the names of registered placeholders, in any scene.</summary>
public sealed class BlueprintSystem : PersistentSingleton<BlueprintSystem>
{
    public BlueprintHandler? pHandler { get => field.Live(); set; }
    public BlueprintReferences? pReference { get => field.Live(); private set; }

    /// <summary>The last panel that was opened here.</summary>
    public SceneObject? blueprintObject { get => field.Live(); private set; }

    public async void Create(string name, Action? act = null)
    {
        try
        {
            if (pHandler is not { } handler || pReference?.blueprints.GetValueOrDefault(name).Live() is not { } place)
                throw new KeyNotFoundException($"No place is registered for '{name}'.");
            blueprintObject = await handler.GetObject(name, place);
            blueprintObject.Active = true;
            act?.Invoke();
        }
        catch (Exception error) { Log.Error("[Blueprint System Error] " + error.Message); }
    }

    public void CreatePreb(string blueprintName) => Create(blueprintName);
    public void GetBlueprintObject(BlueprintReferences reference) => pReference = reference;
    public void GetObject(SceneObject go) => blueprintObject = go;

    public void Unload(SceneObject iap)
    {
        pHandler?.DestroyLoadedObjectInstances(iap.Name, clearCache: true);
    }
}

/// <summary>Placeholders by name.</summary>
public sealed class BlueprintReferences : Component
{
    public Dictionary<string, SceneObject> blueprints { get; } = [];
}

/// <summary>Registers its object as the placeholder of its name.</summary>
public sealed class PReference : Component
{
    protected override void OnCreated()
    {
        if (Scenes.Find<BlueprintReferences>() is { } references) references.blueprints[Object.Name] = Object;
    }
}
