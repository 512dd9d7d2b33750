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

    /// <summary>His question, if he has asked.</summary>
    public static GameRequestInfo? From(string friend) => frQue.Find(waiting => waiting.username == friend);

    static DuelLobby? Lobby => QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.QuizDuel) as DuelLobby;

    public static void PopUpDuelRequest(GameRequestInfo inf)
    {
        if (Instance is null || inf.room == "") return;
        if (Rooms.Inside)
        {
            Lobby?.Meet(inf);
            return;
        }
        // He may have made another room meanwhile.
        frQue.RemoveAll(old => old.idnumber == inf.idnumber);
        frQue.Add(inf);
    }

    public void OnClick_Reply(bool accept)
    {
        if (frQue.FirstOrDefault() is not { } head) return;
        if (accept) Accept(head);
        else if (!waiting) frQue.Remove(head);
    }

    /// <summary>When the connection fails the invitation stays, to be answered again.</summary>
    public async void Accept(GameRequestInfo friend)
    {
        if (waiting) return;
        waiting = true;
        try
        {
            if (AuthenticationRoomnet.Instance is not { } way || !await way.LoginToRoomnetIfNetworkAvailable()) return;
        }
        finally { waiting = false; }
        API.Emit(FriendEvents.ReplyDuelRoom, new(true, friend.username));
        frQue.Clear();
        Lobby?.Join(friend.room);
    }
}
