using Quarv.Engine;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>Those who want to become friends. The page of friends has them all; a few are also shown where the player is.</summary>
public sealed class FriendRequestsManager : CallCards<QVFriendPlayerData>
{
    /// <summary>Those who had asked before the player came online.</summary>
    public static List<QVFriendPlayerData>? senderInfos
    {
        get;
        set
        {
            field = value;
            // Whoever took his request back is gone from the server's list.
            if (value is not null) frQue = [.. value.Where(sender => sender.idnumber != "")];
        }
    }

    /// <summary>All who wait for an answer, the longest first.</summary>
    public static IReadOnlyList<QVFriendPlayerData> frQue { get; private set; } = [];

    protected override IReadOnlyList<QVFriendPlayerData> Waiting => frQue;
    protected override string IdOf(QVFriendPlayerData caller) => caller.idnumber;

    /// <summary>What somebody answered whom the player had asked, and whose list of friends is full.</summary>
    public Signal<string, bool, string> Replied = new();

    protected override void OnCreated()
    {
        PlayerManager.UserDataReceived += RefreshFriends;
        FriendRequestGrid.onRepliedFreq += OnReplied;
        FriendsPanelGrid.onFriendRemoved += OnRemoved;
    }

    protected override void OnDestroyed()
    {
        PlayerManager.UserDataReceived -= RefreshFriends;
        FriendRequestGrid.onRepliedFreq -= OnReplied;
        FriendsPanelGrid.onFriendRemoved -= OnRemoved;
    }

    /// <summary>Heard in every scene.</summary>
    public static void FriendshipRequestCB(FriendshipScktResponse e)
    {
        if (e.data.idnumber != "" && !frQue.Any(waiting => waiting.idnumber == e.data.idnumber)) frQue = [.. frQue, e.data];
    }

    public void OnClick_Reply(bool accept)
    {
        if (Head is { } head) Reply(head, accept);
    }

    /// <summary>Once for each, wherever the answer is given.</summary>
    public static void Reply(QVFriendPlayerData sender, bool accept)
    {
        if (!frQue.Any(waiting => waiting.idnumber == sender.idnumber)) return;
        Settle(sender.idnumber);
        API.Emit(FriendEvents.Reply, new(accept, sender.idnumber, sender.username));
        LobbyHandler.OnReplyArrived.Raise(new(sender.username, accept));
        if (accept) Background.Instance.AfterReal(1, RefreshFriends);
    }

    /// <summary>Two who asked each other are friends: nothing is left to answer.</summary>
    public static void Settle(string idnumber) => frQue = [.. frQue.Where(waiting => waiting.idnumber != idnumber)];

    void OnReplied(string username, bool reply, string friendListFullId)
    {
        RefreshFriends();
        Replied.Raise(username, reply, friendListFullId);
    }

    void OnRemoved(string username) => RefreshFriends();

    /// <summary>Who they are, and where: the server tells of a change of place, but not of a new friendship.</summary>
    public static async void RefreshFriends()
    {
        if (await API.EmitGetFriends(new(Database.Instance.IdNumber)).OrNone() is not { Success: true } reply) return;
        QVClientCallbacks.friendInfos = reply.friendInfos;
        API.Emit(FriendEvents.Refresh, null);
    }
}
