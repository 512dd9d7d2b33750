using Quarv;
using Quarv.Engine;

namespace Tesmar.SceneLoader;

/// <summary>How a load ends: with a button, at once, at once with an honest bar, or with any key.</summary>
public enum SceneSkipType { None, Button, Instant, InstantComplete, AnyKey }

/// <summary>Whether the bar follows the load or a clock.</summary>
public enum LoadingType { Async, Fake }

/// <summary>What the loading screen says of a scene.</summary>
public sealed record kq_SceneLoaderInfo
{
    public string SceneName { get; init; } = "Scene Name";
    public string DisplayName { get; init; } = "Display Name";

    /// <summary>Maps have names, which read alike in all languages.</summary>
    public bool IsNamed { get; init; }
    public Phrase Title => IsNamed ? (Phrase)$"{DisplayName}" : DisplayName;
    public string Description { get; init; } = "";

    /// <summary>The time of day in it, in one word.</summary>
    public string Hour { get; init; } = "";

    /// <summary>None leaves it to the loader.</summary>
    public SceneSkipType SkipType { get; init; } = SceneSkipType.InstantComplete;
    public LoadingType LoadingType { get; set; }
    public float FakeLoadingTime { get; init; } = 2;

    /// <summary>With more than one, the loading picture comes and goes.</summary>
    public IReadOnlyList<Artwork> Backgrounds { get; init; } = [];
}

/// <summary>Every scene that can be asked for, and what to read meanwhile.</summary>
public sealed class kq_SceneLoaderManager : DataAsset
{
    public List<kq_SceneLoaderInfo> SceneList { get; init; } = [];
    public List<string> TipsList { get; init; } = [];

    public bool HasTips => TipsList.Count > 0;

    public kq_SceneLoaderInfo? GetSceneInfo(string scene)
    {
        var info = SceneList.Find(one => one.SceneName == scene);
        if (info is null) Log.Warning("Not found any scene with this name: " + scene);
        return info;
    }
}

/// <summary>Opens a scene when something drives into its zone.</summary>
public sealed class kq_TriggerLoad : Component
{
    public required string SceneName { get; init; }

    protected override void OnTriggerEntered(Collider other) => kq_SceneLoaderUtils.GetLoader?.LoadLevel(SceneName, false, "", false, true);
}
