using Quarv.Wire;

namespace Quarv;

/// <summary>Friends who ask the player for a duel. The menu shows one after another.</summary>
public sealed class DuelRequestsManager : SingletonBehaviour<DuelRequestsManager>
{
    static readonly List<GameRequestInfo> frQue = [];

    bool waiting;

    /// <summary>Who is next; none while the player is in a room.</summary>
    public GameRequestInfo? Head => Rooms.Inside ? null : frQue.FirstOrDefault();

    public static void Forget() => frQue.Clear();

    public static void PopUpDuelRequest(GameRequestInfo inf)
    {
        if (Instance is null || Rooms.Inside || inf.room == "") return;
        // He may have made another room meanwhile.
        frQue.RemoveAll(old => old.idnumber == inf.idnumber);
        frQue.Add(inf);
    }

    /// <summary>When the connection fails the invitation stays, to be answered again.</summary>
    public async void OnClick_Reply(bool accept)
    {
        if (waiting || frQue.FirstOrDefault() is not { } head) return;
        if (!accept)
        {
            frQue.Remove(head);
            return;
        }
        waiting = true;
        try
        {
            if (AuthenticationRoomnet.Instance is not { } way || !await way.LoginToRoomnetIfNetworkAvailable()) return;
        }
        finally { waiting = false; }
        API.Emit(FriendEvents.ReplyDuelRoom, new(true, head.username));
        frQue.Clear();
        (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.QuizDuel) as DuelLobby)?.Join(head.room);
    }
}
