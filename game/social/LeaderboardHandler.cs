using Quarv.Engine;

namespace Quarv;

/// This week's best players.
public sealed class LeaderboardHandler : Component
{
    /// Asks the game server for the list and the player's own place.
    public void LeaderboardUpdater() { }
}
