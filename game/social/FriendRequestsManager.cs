using Quarv.Engine;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>Those who want to become friends. Each is answered once, also when he stays in line from scene to scene.</summary>
public sealed class FriendRequestsManager : Component
{
    static readonly List<QVFriendPlayerData> frQue = [];

    /// <summary>Those who had asked before the player came online.</summary>
    public static List<QVFriendPlayerData>? senderInfos { get; set; }

    /// <summary>Who is next.</summary>
    public QVFriendPlayerData? Head => frQue.FirstOrDefault();

    /// <summary>What somebody answered whom the player had asked.</summary>
    public Signal<string, bool> Replied = new();

    protected override void OnCreated()
    {
        PlayerManager.UserDataReceived += GetFriendRequestsFromServer;
        API.CbFriendshipRequest += FriendshipRequestCB;
        FriendRequestGrid.onRepliedFreq += OnReplied;
    }

    /// <summary>Each account load brings them again, so whoever stands in line stays there once.</summary>
    void GetFriendRequestsFromServer()
    {
        senderInfos?.ForEach(InitilizeRequest);
        RefreshFriends();
    }

    void FriendshipRequestCB(FriendshipScktResponse e) => InitilizeRequest(e.data);

    static void InitilizeRequest(QVFriendPlayerData request)
    {
        if (request.idnumber != "" && !frQue.Exists(waiting => waiting.idnumber == request.idnumber)) frQue.Add(request);
    }

    public void OnClick_Reply(bool accept)
    {
        if (Head is not { } head) return;
        frQue.RemoveAt(0);
        senderInfos?.RemoveAll(sender => sender.idnumber == head.idnumber);
        API.Emit(FriendEvents.Reply, new(accept, head.idnumber, head.username));
        LobbyHandler.OnReplyArrived.Raise(new(head.username, accept));
        if (accept) AfterReal(1, RefreshFriends);
    }

    void OnReplied(string username, bool reply, string friendListFullId)
    {
        RefreshFriends();
        Replied.Raise(username, reply);
    }

    public static async void RefreshFriends()
    {
        if (await API.EmitGetFriends(new(Database.Instance.IdNumber)).OrNone() is not { Success: true } reply) return;
        ExternalDatabase.Instance.FriendInfos = reply.friendInfos;
        QVClientCallbacks.friendInfos = reply.friendInfos;
    }
}
