using Quarv.Engine;

namespace Quarv;

/// <summary>Where the player's car begins a parking race, and whom its crashes concern.</summary>
public sealed class ParkRaceStartPointScript : Component
{
    public Signal Collided = new();

    public void collide() => Collided.Raise();
}
