using Quarv.Wire;

namespace Quarv;

/// <summary>Leads what other players say to the features that show it.</summary>
public sealed partial class QVSocketManager
{
    void ListenToPushes()
    {
        API.CbFriendshipRequest += FriendRequestsManager.FriendshipRequestCB;
        API.CbReplyFre += ReplyFreCB;
        API.CbRemoveFre += RemoveFreCB;
        API.CbQuizDuelRequest += QuizDuelRequestCB;
        API.CbFreeRoom += FreeRoomCB;
        API.OnOnlineBattleRoyaleRequest += ObrCB;
        API.CbFreeRoomReply += FreeRoomReplyCB;
        API.CbOnlineFriends += OnlineFriendsCB;
        ServisKontrol.Instance?.SignIn += Greet;
    }

    void ReplyFreCB(ReplyFreScktResponse e)
    {
        SearchAddPlayer.sendeds.Remove(e.idnumber);
        if (e.reply) FriendRequestsManager.Settle(e.idnumber);
        API.Emit(FriendEvents.Refresh, null);
        FriendRequestGrid.onRepliedFreq.Raise(e.username, e.reply, e.friend_list_full_id);
        LobbyHandler.OnReplyArrived.Raise(new(e.username, e.reply));
        IngamePlayerList.OnReplyArrived.Raise(new(e.username, e.reply));
        if (!e.reply) return;
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Add1Friend, 1, false);
        GameMissionManager.Instance.SaveMission(false);
    }

    void RemoveFreCB(RmoveFreScktResponse e)
    {
        SearchAddPlayer.sendeds.Remove(e.Idnumber);
        API.Emit(FriendEvents.Refresh, null);
        FriendsPanelGrid.onFriendRemoved.Raise(e.username);
    }

    void QuizDuelRequestCB(QuizDuelScktResponse e) => DuelRequestsManager.PopUpDuelRequest(e.data);

    void FreeRoomCB(FreeRoomScktResponse e) => RJoinRequestManager.PopUpRequest(e.data);

    void FreeRoomReplyCB(FreeRoomReplyScktResponse e) => RLobbyFRPanelGrid.OnReplyArrived.Raise(e.data);

    void ObrCB(OnlineBattleRoyaleInviteResponse e) => RJoinRequestManager.PopUpObrRequest(new() { sender = e.sender, region = e.region });

    void OnlineFriendsCB(OnlineFriendsSocketResponse e) => QVClientCallbacks.onlineFriendsFromSocket = e.onlineFriends;
}
