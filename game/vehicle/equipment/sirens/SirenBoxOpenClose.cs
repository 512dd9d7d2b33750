using Quarv.Engine;

namespace Quarv;

/// <summary>Unfolds the siren buttons.</summary>
public sealed class SirenBoxOpenClose : Component
{
    /// <summary>Their light bar is always on.</summary>
    static readonly string[] withoutSwitch = ["police_mustang", "ambulance_transit"];

    public SceneObject? Sirenbox { get => field.Live(); set; }

    public bool IsOpen => Sirenbox is { Active: true };

    public static bool HasLightBarSwitch => !withoutSwitch.Contains(ThisPlayer.Car?.Object.Get<CarCustomization>()?.currentCarName);

    public void OpenClose() => Sirenbox?.Active = !IsOpen;
}
