using Quarv.Engine;

namespace Quarv;

/// The cars that the player looks at in the menu and in the garage.
public sealed class GarageManager : SingletonBehaviour<GarageManager>
{
    public CarUI? carUIManager { get => field.Live(); set; }

    /// Where the car stands in the workshop; the view above it is open while it is shown.
    public SceneObject? workshopTarget { get => field.Live(); set; }
}
