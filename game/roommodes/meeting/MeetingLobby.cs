using Quarv.Engine;

namespace Quarv;

/// <summary>Leads into a room of a race: where somebody waits already, or into an own one.</summary>
public abstract class MeetingLobby(PlayMode played, QVLobbyType type, int size) : Lobby
{
    /// <summary>The player wants to meet somebody; there is no way to others.</summary>
    public Signal Searching = new(), SearchFailed = new();

    public async void JoinRandomRoom()
    {
        if (!await IsReady())
        {
            // He has read why.
            MeetingHandler.Current?.Back();
            return;
        }
        QVLobbyHandler.Instance?.SetCurrentLobby(type);
        SetPlayerProperties();
        JoinOrOpen(played, size);
    }

    protected override void OnJoinRandomFailed(string why) => SearchFailed.Raise();
}
