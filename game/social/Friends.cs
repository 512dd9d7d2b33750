using Quarv.Engine;

namespace Quarv;

/// <summary>What the game server last said of the player's friends.</summary>
public static class QVClientCallbacks
{
    static List<QVFriendPlayerData>? friends;
    static Dictionary<string, PlayerStatus> online = [];

    /// <summary>Somebody came, went or changed his place.</summary>
    public static Signal Changed = new();

    /// <summary>Id number to where the friend is; those who are offline are missing.</summary>
    public static Dictionary<string, PlayerStatus> onlineFriendsFromSocket
    {
        get => online;
        set
        {
            online = value;
            Changed.Raise();
        }
    }

    /// <summary>Those that were stored, until the server has answered.</summary>
    public static List<QVFriendPlayerData> friendInfos
    {
        get => friends ??= ExternalDatabase.Instance.FriendInfos;
        set
        {
            friends = value;
            ExternalDatabase.Instance.FriendInfos = value;
            Changed.Raise();
        }
    }

    /// <summary>Another account has its own in its save.</summary>
    public static void Forget() => (friends, online) = (null, []);

    public static bool IsFriend(string idnum) => friendInfos.Exists(friend => friend.idnumber == idnum);
    public static bool IsFriendReallyOnline(string idnum) => onlineFriendsFromSocket.ContainsKey(idnum);
}

/// <summary>Looks for players, and asks them to become friends.</summary>
public static class SearchAddPlayer
{
    /// <summary>Id numbers of those who were asked to become friends and have not answered, as far as this connection knows.</summary>
    public static HashSet<string> sendeds { get; } = [];

    /// <summary>A question could not be sent.</summary>
    public static Signal Unsent = new();

    /// <summary>By a part of the name or the number; nothing when nobody answers.</summary>
    public static async Task<IReadOnlyList<QVFriendPlayerData>?> SearchPlayers(string text) =>
        string.IsNullOrWhiteSpace(text) ? [] : await API.EmitSearchPlayer(new(text.Trim())).OrNone() is { Success: true } reply ? reply.searchDt : null;

    public static void SendInvite(string idnumber, string username)
    {
        if (idnumber is "" || idnumber == Database.Instance.IdNumber || QVClientCallbacks.IsFriend(idnumber) || sendeds.Contains(idnumber)) return;
        if (!AuthenticationRoomnet.NetworkOn)
        {
            Unsent.Raise();
            return;
        }
        sendeds.Add(idnumber);
        var save = Database.Instance;
        API.Emit(Wire.FriendEvents.Request, new() { username = username, idnumber = idnumber, icon = save.CurrentIcon, Xp = save.Xp, issub = save.Subscription });
    }
}

public static class FriendRequestGrid
{
    /// <summary>Name of who answered, the answer, and whose list of friends is full.</summary>
    public static Signal<string, bool, string> onRepliedFreq = new();
}
