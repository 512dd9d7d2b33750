using Quarv.Engine;

namespace Quarv;

/// The long missions, and how far the player is with each.
public sealed class GameMissionManager : PersistentSingleton<GameMissionManager>
{
    public GameMissionOnlineTracker? gameMissionOnlineTracker { get => field.Live(); set; }
}

/// Watches an online mode for what counts as progress of a mission.
public sealed class GameMissionOnlineTracker : Component
{
    public void GameMissionTrackerControl() { }
}
