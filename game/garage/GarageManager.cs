using Quarv.Engine;

namespace Quarv;

/// <summary>The cars that the player looks at in the menu and in the garage.</summary>
public sealed class GarageManager : SingletonBehaviour<GarageManager>
{
    public CarUI? carUIManager { get => field.Live(); set; }

    /// <summary>Where the car stands in the workshop; the view above it is open while it is shown.</summary>
    public SceneObject? workshopTarget { get => field.Live(); set; }
}
