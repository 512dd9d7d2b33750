using Quarv.Engine;

namespace Quarv;

public enum ModeType { OfflineFree, Online, Offline, ParkingRace, Tutorial, OnlineTrafficDriving }

/// <summary>What is played in the city. A map holds only the world; each mode brings its own things in a scene.</summary>
public static class ModeManager
{
    public static ModeType type { get; set; }

    public static void SetFreeRideOnlineMode()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);
        type = ModeType.Online;
    }

    /// <summary>For what only those who play alone need.</summary>
    public static void CloseIfOnline(SceneObject go)
    {
        if (Rooms.Inside) go.Active = false;
    }

    public static void DestroyIfOnline(params IEnumerable<SceneObject> gos)
    {
        if (!Rooms.Inside) return;
        foreach (var go in gos) go.Destroy();
    }
}
