using Quarv.Engine;

namespace Quarv;

/// <summary>What the buttons beside the minimap do.</summary>
public sealed class MinimapZoom : Component
{
    /// <summary>The open map.</summary>
    public SceneObject? mainMapPanelMissions { get => field.Live(); set; }

    public bool IsOpen => mainMapPanelMissions is { Shown: true };

    public void ZoomIn() => MinimapSyncer.Instance?.ZoomIn();
    public void ZoomOut() => MinimapSyncer.Instance?.ZoomOut();

    public void MainMapOpen()
    {
        if (!LevelLoader.IsRideSeen) return;
        MinimapSyncer.Instance?.MainMapOpen();
        mainMapPanelMissions?.Active = true;
    }

    public void MainMapClose()
    {
        MinimapSyncer.Instance?.MainMapClose();
        mainMapPanelMissions?.Active = false;
    }
}
