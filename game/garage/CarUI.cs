using Quarv.Engine;

namespace Quarv;

/// <summary>The list of cars and the views of the one that is chosen.</summary>
public sealed class CarUI : Component
{
    /// <summary>The car that this week's best player wins.</summary>
    public string leaderboardCarName { get; set; } = "";

    /// <summary>Sees all cars of a list at once.</summary>
    public SceneObject? allCarsCamera { get => field.Live(); set; }
}
