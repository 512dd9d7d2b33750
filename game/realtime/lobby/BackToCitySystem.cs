namespace Quarv;

/// <summary>Out of a hall or a queue, where nobody comes, to those who drive in a city. The search goes on there.</summary>
public static class BackToCitySystem
{
    public static void BackToCity(Weather city)
    {
        if (MeetingHandler.Current is { } hall)
        {
            hall.Back();
            MatchmakingSystem.Instance?.SetModeType(hall.QueueName);
            MatchmakingSystem.Instance?.SearchRoom();
        }
        (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.RealtimeRandom) as RealtimeRandomLobby)?.JoinRandomRoom(city);
    }
}
