using Quarv.Engine;

namespace Quarv;

/// <summary>This week's best players.</summary>
public sealed class LeaderboardHandler : Component
{
    /// <summary>Asks the game server for the list and the player's own place.</summary>
    public void LeaderboardUpdater() { }
}
