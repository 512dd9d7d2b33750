using Quarv.Engine;

namespace Quarv;

/// <summary>What the game server last said of the player's friends.</summary>
public static class QVClientCallbacks
{
    /// <summary>Id number to where the friend is; those who are offline are missing.</summary>
    public static Dictionary<string, PlayerStatus> onlineFriendsFromSocket { get; set; } = [];

    public static List<QVFriendPlayerData> friendInfos { get; set; } = [];

    public static bool IsFriendReallyOnline(string idnum) => onlineFriendsFromSocket.ContainsKey(idnum);
}

public static class SearchAddPlayer
{
    /// <summary>Id numbers of those whom the player has asked to become friends, since the start of the program.</summary>
    public static HashSet<string> sendeds { get; } = [];
}

public static class FriendRequestGrid
{
    /// <summary>Name of who answered, the answer, and whose list of friends is full.</summary>
    public static Signal<string, bool, string> onRepliedFreq = new();
}

public static class FriendsPanelGrid
{
    public static Signal<string> onFriendRemoved = new();
}
