using Quarv.Engine;

namespace Quarv;

/// The list of cars and the views of the one that is chosen.
public sealed class CarUI : Component
{
    /// Sees all cars of a list at once.
    public SceneObject? allCarsCamera { get => field.Live(); set; }
}
