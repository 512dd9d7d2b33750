using Quarv.Engine;

namespace Quarv;

/// <summary>Finds out what is played with others, and brings whoever tells the missions how that went.</summary>
public sealed class GameMissionOnlineTracker : Component
{
    public void GameMissionTrackerControl()
    {
        var missions = GameMissionManager.Instance;
        switch (ModeManager.Played)
        {
            case ModeManager.FreeRide:
                missions.ChangeMissionCurrentValue(GameMissionKeyList.LoginToOnlineMode, 1, false);
                missions.SaveMission(false);
                break;
            case ModeManager.Traffic:
                missions.gameMissionOTDTracker = Object.Add(new GameMissionOTDTracker());
                break;
            case ModeManager.Parking:
                missions.gameMissionParkingRaceTracker = Object.Add(new GameMissionParkingRaceTracker());
                break;
        }
    }
}

/// <summary>Online traffic driving.</summary>
public sealed class GameMissionOTDTracker : Component
{
    /// <param name="order">The player's place, from 1.</param>
    public void OTDTracker(int order)
    {
        var missions = GameMissionManager.Instance;
        if (order == 1) missions.ChangeMissionCurrentValue(GameMissionKeyList.Win1OTDRace, 1, false);
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Play1OTDRace, 1, false);
        missions.SaveMission(false);
    }
}

public sealed class GameMissionParkingRaceTracker : Component
{
    /// <summary>How the last race ended.</summary>
    public int parkingRaceState { get; private set; }

    /// <summary>A race is over, and a win is in the player's record.</summary>
    public void ParkingRaceTracker(int state)
    {
        parkingRaceState = state;
        var missions = GameMissionManager.Instance;
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Play1ParkRace, 1, false);
        if (Database.Instance.MultiplayerStats.TryGetValue("parkingRace", out int wins))
        {
            missions.ChangeMissionCurrentValue(GameMissionKeyList.Win30ParkRace, wins, true);
            missions.ChangeMissionCurrentValue(GameMissionKeyList.Win1ParkRace, wins, true);
        }
        missions.SaveMission(false);
    }
}
