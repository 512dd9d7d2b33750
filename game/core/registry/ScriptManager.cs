using Quarv.Engine;

namespace Quarv;

/// <summary>Components of a scene by key, for those that come from different templates.</summary>
public sealed class ScriptManager : SingletonBehaviour<ScriptManager>
{
    public readonly Dictionary<string, object> dict = [];

    public void AddObject(string key, object dicValue) => GenericDictionary.Instance.Add(key, dicValue);

    /// <summary>None when the registry or the key is missing, or the object is of another type.</summary>
    public static T? GetObject<T>(string key) where T : class =>
        Instance is { } here && here.dict.ContainsKey(key) ? here.GetValueObject<T>(key) : null;

    public T? GetValueObject<T>(string key) where T : class => GenericDictionary.Instance.GetValue<T>(key);
}

/// <summary>Reads and writes the registry of the present scene.</summary>
public sealed class GenericDictionary
{
    public static GenericDictionary Instance { get; } = new();

    GenericDictionary() { }

    static Dictionary<string, object> Store =>
        ScriptManager.Instance?.dict ?? throw new InvalidOperationException("This scene has no ScriptManager.");

    /// <summary>A key that is already there is the caller's error.</summary>
    public void Add<T>(string key, T value) where T : class => Store.Add(key, value);

    public T? GetValue<T>(string key) where T : class => Store[key] is EngineObject kept ? kept.Live() as T : Store[key] as T;
}

/// <summary>What its object adds to the scene's registry while it exists.</summary>
public sealed class AddScriptManager : Component
{
    public Dictionary<string, object> addScript { get; init; } = [];

    protected override void OnCreated()
    {
        foreach (var (key, value) in addScript)
            if (ScriptManager.Instance is { } registry)
                registry.dict.TryAdd(key, value);
    }

    protected override void OnDestroyed()
    {
        foreach (string key in addScript.Keys) ScriptManager.Instance?.dict.Remove(key);
    }
}
