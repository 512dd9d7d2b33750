namespace Quarv;

/// <summary>The lobbies of the menu, of which one is active.</summary>
public sealed class QVLobbyHandler : SingletonBehaviour<QVLobbyHandler>
{
    public Dictionary<QVLobbyType, Lobby> lobbies { get; init; } = [];

    public QVLobbyType CurrentLobby { get; private set; } = QVLobbyType.Singleplayer;

    /// <summary>Rooms of one's choice.</summary>
    public static RealtimeLobby? Rides => Instance?.lobbies.GetValueOrDefault(QVLobbyType.Realtime) as RealtimeLobby;

    /// <summary>A type without a lobby switches all off.</summary>
    public void SetCurrentLobby(QVLobbyType type)
    {
        foreach (var (other, lobby) in lobbies)
            if (other != type) lobby.Object.Active = false;
        if (!lobbies.TryGetValue(type, out var chosen)) return;
        CurrentLobby = type;
        chosen.Object.Active = true;
    }

    public Lobby? GetCurrent() => lobbies.GetValueOrDefault(CurrentLobby);
}
