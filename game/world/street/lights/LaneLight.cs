using Quarv.Engine;

namespace Quarv;

/// <summary>One phase of a traffic light, and what shines in it.</summary>
public sealed class LaneLight
{
    public enum LightType { Green, Red, Yellow, NoLights }

    public LightType lightType;

    /// <summary>Seconds.</summary>
    public float lightTime = 20;

    /// <summary>Put onto the lamp, or the lamp is merely switched on and off.</summary>
    public Pixels? lightTexture;
    public Visible? lightMeshRenderer { get => field.Live(); set; }
    public bool enableDisableRenderer;
    public SceneObject? lightSceneobj { get => field.Live(); set; }

    internal void Show()
    {
        if (lightMeshRenderer is { } lamp)
        {
            if (enableDisableRenderer) lamp.Enabled = true;
            else if (lamp.Finishes is { } finishes) finishes.Pictures = lightTexture;
        }
        if (lightSceneobj is { } shine) shine.Active = true;
    }

    internal void Hide()
    {
        if (enableDisableRenderer && lightMeshRenderer is { } lamp) lamp.Enabled = false;
        if (lightSceneobj is { } shine) shine.Active = false;
    }
}
