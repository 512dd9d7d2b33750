using Quarv.Engine;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>One friend in the list: who he is, and where.</summary>
public sealed class FriendPanel(QVFriendPlayerData data)
{
    const double Pause = 10;

    double askedAt = double.MinValue;

    public QVFriendPlayerData PlayerData { get; set; } = data;

    /// <summary>None while he is offline.</summary>
    public PlayerStatus? Status
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            CanJoin = PlayerStateSystem.ProcessState(value, out var place);
            Place = value is null ? "" : place;
        }
    }

    /// <summary>What he does, in one line.</summary>
    public Phrase Place { get; private set; } = "";

    /// <summary>He drives where there is room for one more.</summary>
    public bool CanJoin { get; private set; }

    public bool IsOnline => Status is not null;

    public bool CanBeInvited => Status is { } place && PlayerStateSystem.Hears(place);

    /// <summary>He was asked for something a moment ago, and gets no second question so soon.</summary>
    public bool IsAsked => Clock.RealTime - askedAt < Pause;

    public void Asked() => askedAt = Clock.RealTime;

    /// <summary>He said no, or cannot come.</summary>
    public void OnInviteAnswerCameBack() => askedAt = double.MinValue;
}

/// <summary>The player's friends as a list that stays the same while they come and go: who is there stands first.</summary>
public sealed class FriendsPanelGrid : Component
{
    /// <summary>Name of who is no friend any more.</summary>
    public static Signal<string> onFriendRemoved = new();

    /// <summary>Whom the player asks for a quiz: he is called when the room is there.</summary>
    public static string idNumberForInvite { get; set; } = "";

    readonly Dictionary<string, FriendPanel> known = [];

    /// <summary>Only those who are online; for the queue.</summary>
    public bool forMatchmakingSystem { get; init; }

    public IReadOnlyList<FriendPanel> fps { get; private set; } = [];

    /// <summary>The server has not said yet who they are, or did not answer.</summary>
    public bool IsLoading { get; private set; }
    public bool HasFailed { get; private set; }

    protected override void OnEnabled()
    {
        QVClientCallbacks.Changed += RefreshPanelByServer;
        PlayerManager.UserDataReceived += GetFriendsFromServer;
        RefreshPanelByServer();
        GetFriendsFromServer();
    }

    protected override void OnDisabled()
    {
        QVClientCallbacks.Changed -= RefreshPanelByServer;
        PlayerManager.UserDataReceived -= GetFriendsFromServer;
    }

    /// <summary>When the list opens, and when the connection is back: all else comes by itself.</summary>
    public async void GetFriendsFromServer()
    {
        (IsLoading, HasFailed) = (true, false);
        var (friends, online) = (API.EmitGetFriends(new(Database.Instance.IdNumber)).OrNone(), API.EmitOnlineFriends().OrNone());
        var (list, places) = (await friends, await online);
        (IsLoading, HasFailed) = (false, list is not { Success: true });
        if (places is { Success: true }) QVClientCallbacks.onlineFriendsFromSocket = places.onlineFriends;
        if (list is { Success: true }) QVClientCallbacks.friendInfos = list.friendInfos;
    }

    public void RefreshPanelByServer()
    {
        List<FriendPanel> rows = [];
        foreach (var friend in QVClientCallbacks.friendInfos)
        {
            if (!known.TryGetValue(friend.idnumber, out var row)) known[friend.idnumber] = row = new(friend);
            (row.PlayerData, row.Status) = (friend, QVClientCallbacks.onlineFriendsFromSocket.GetValueOrDefault(friend.idnumber));
            if (row.IsOnline || !forMatchmakingSystem) rows.Add(row);
        }
        // A new list would make all rows anew.
        FriendPanel[] order = [.. rows.OrderByDescending(row => row.IsOnline).ThenBy(row => row.PlayerData.username, StringComparer.OrdinalIgnoreCase)];
        if (!order.SequenceEqual(fps)) fps = order;
    }

    public static void Remove(QVFriendPlayerData friend) => API.Emit(FriendEvents.Remove, new(friend.idnumber, friend.username));
}
