namespace Quarv;

/// <summary>From the hall of a race back to those who drive in a city.</summary>
public static class BackToCitySystem
{
    /// <summary>The search waits until the hall is left.</summary>
    public static void BackToCity()
    {
        MeetingHandler.Current?.Back();
        (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.RealtimeRandom) as RealtimeRandomLobby)?.JoinRandomRoom();
    }
}
