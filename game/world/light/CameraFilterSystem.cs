using Quarv.Engine;

namespace Quarv;

/// <summary>Lays the colour look that was chosen for this scene over the picture of every camera that takes part.</summary>
public sealed class CameraFilterSystem : SingletonBehaviour<CameraFilterSystem>
{
    readonly List<CameraColorGrading> _cameraColorGradings = [];
    FilterInfo? filterInfoForThisMap;
    bool changed;

    /// <summary>Each map keeps its own look, and so does the menu.</summary>
    public string currMap { get; init; } = Scenes.Active.Name;

    public FilterInfo FilterInfoForThisMap
    {
        get => filterInfoForThisMap ?? Database.Instance.CameraFilterInfo.GetValueOrDefault(currMap) ?? new() { filterName = FilterInfo.None };
        set
        {
            (filterInfoForThisMap, changed) = (value, true);
            UpdateMaterial();
        }
    }

    public void AddToCameras(CameraColorGrading camera)
    {
        if (!_cameraColorGradings.Contains(camera)) _cameraColorGradings.Add(camera);
        UpdateMaterial();
    }

    /// <summary>Without strength, or a table of that name, nothing is laid over the picture.</summary>
    public void UpdateMaterial()
    {
        var look = FilterInfoForThisMap;
        var table = look.filterName is "" or FilterInfo.None ? null : ResourceHandler.Get<Pixels>(RT.FilterTexture, look.filterName);
        _cameraColorGradings.RemoveAll(camera => camera.Live() is null);
        foreach (var camera in _cameraColorGradings) camera.Wear(table, Math.Clamp(look.intensity, 0, 1));
    }

    public void SaveTheseSettings()
    {
        if (!changed || filterInfoForThisMap is not { } look) return;
        var all = Database.Instance.CameraFilterInfo;
        all[currMap] = look;
        Database.Instance.CameraFilterInfo = all;
        Database.Instance.Save(true);
        changed = false;
    }
}

/// <summary>Lets the camera on its object wear the colour look of the scene.</summary>
public sealed class CameraColorGrading : Component
{
    /// <summary>After the fixed grading of the map.</summary>
    readonly ColourTable table = new() { Order = 1, Enabled = false };

    public void Wear(Pixels? look, float strength) => (table.Picture, table.Share, table.Enabled) = (look, strength, look is not null && strength > 0);

    protected override void OnCreated() => Object.Add(table);
    protected override void OnStarted() => CameraFilterSystem.Instance?.AddToCameras(this);
}

/// <summary>The fixed grading of the highest quality: a table for the night by the sea, and one for all else.</summary>
public sealed class TonecastController : Component
{
    readonly ColourTable m_Tonecast = new() { Enabled = false };

    protected override void OnCreated() => Object.Add(m_Tonecast);
    protected override void OnDisabled() => m_Tonecast.Enabled = false;

    protected override void OnEnabled()
    {
        string time = Scenes.Active.Name == Constants.MultiplayerSceneNight ? "CityNight" : "CityDay";
        (m_Tonecast.Picture, m_Tonecast.Enabled) = (ResourceHandler.Get<Pixels>(RT.FilterTexture, time), true);
    }
}
