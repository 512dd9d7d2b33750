using Quarv.Engine;

namespace Quarv;

/// The list of cars and the views of the one that is chosen.
public sealed class CarUI : Component
{
    /// The car that this week's best player wins.
    public string leaderboardCarName { get; set; } = "";

    /// Sees all cars of a list at once.
    public SceneObject? allCarsCamera { get => field.Live(); set; }
}
