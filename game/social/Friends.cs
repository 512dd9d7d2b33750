using Quarv.Engine;

namespace Quarv;

/// What the game server last said of the player's friends.
public static class QVClientCallbacks
{
    /// Id number to where the friend is; those who are offline are missing.
    public static Dictionary<string, PlayerStatus> onlineFriendsFromSocket { get; set; } = [];

    public static bool IsFriendReallyOnline(string idnum) => onlineFriendsFromSocket.ContainsKey(idnum);
}

/// Those who want to become friends.
public static class FriendRequestsManager
{
    public static List<QVFriendPlayerData> senderInfos { get; set; } = [];
}

public static class FriendRequestGrid
{
    /// Name of who answered, the answer, and whose list of friends is full.
    public static Signal<string, bool, string> onRepliedFreq = new();
}

public static class FriendsPanelGrid
{
    public static Signal<string> onFriendRemoved = new();
}
