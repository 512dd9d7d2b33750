using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Leads into a room of a race: where somebody waits already, or into an own one.</summary>
public abstract class MeetingLobby(PlayMode played, QVLobbyType type, int size) : Lobby
{
    const string NoRoom = "no room fits";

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
        Client.JoinRandom("", size, [new(RoomKeys.Map, Compare.Equal, (int)Weather.Quiz), new(RoomKeys.Mode, Compare.Equal, (int)played)]);
    }

    /// <summary>Others find it by what is played there.</summary>
    public void CreateRoom()
    {
        SetPlayerProperties();
        var (options, properties) = GetRoomOptionsQuiz(played, size, Weather.Quiz);
        Client.Create("", options, properties);
    }

    protected override void OnJoinRandomFailed(string why)
    {
        if (why == NoRoom) CreateRoom();
        else SearchFailed.Raise();
    }

    protected override void OnCreateRoomFailed(string why)
    {
        base.OnCreateRoomFailed(why);
        SearchFailed.Raise();
    }
}
