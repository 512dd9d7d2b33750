using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What the server says on its own. Whoever wants to hear it subscribes; without a listener it is dropped.</summary>
public static partial class API
{
    public static Signal<FriendshipScktResponse> CbFriendshipRequest = new();
    public static Signal<ReplyFreScktResponse> CbReplyFre = new();
    public static Signal<RmoveFreScktResponse> CbRemoveFre = new();
    public static Signal<QuizDuelScktResponse> CbQuizDuelRequest = new();
    public static Signal<OnlineFriendsSocketResponse> CbOnlineFriends = new();
    public static Signal<FreeRoomScktResponse> CbFreeRoom = new();
    public static Signal<FreeRoomReplyScktResponse> CbFreeRoomReply = new();
    public static Signal<GenericRoomResponse> CbInitGame = new();
    public static Signal<NewClanMessageResponse> NewClanMessage = new();
    public static Signal<OnKickOutClanResponse> OnKickOutClan = new();
    public static Signal<OnClanIconModifiedResponse> OnClanIconModified = new();
    public static Signal<OnClanNameModifiedResponse> OnClanNameModified = new();
    public static Signal<OnChangeMyClanRankRespnse> OnChangeMyClanRank = new();
    public static Signal<OnReplyClanApplicationResponse> OnReplyClanApplication = new();
    public static Signal OnNewMemberInClan = new(), OnClanInvitation = new();
    public static Signal<NewClanMessageResponse> OnUpdatePinMessage = new();
    public static Signal<OnClanSettingsChanged> OnClanSettingsChanged = new();
    public static Signal<OnlineBattleRoyaleInviteResponse> OnOnlineBattleRoyaleRequest = new();
    public static Signal<OnlineBattleRoyaleInviteReplyResponse> OnOnlineBattleRoyaleInviteReply = new();
    public static Signal<OnRoomMsg> OnRoomMsg = new();

    public static void ListenEvents()
    {
        if (_coralSocket is null) GETManager();
        if (_coralSocket is not { } socket) return;

        socket.On(Pushes.Test, token =>
        {
            Log.Info("<color=green>SOCKET CONNECTED</color>");
            QVSocketManager.Instance?.Login(token);
        }, whileOpen: true);
        socket.Closed += _ =>
        {
            (QVSocketManager.alreadyConnected, QVSocketManager.verified) = (false, false);
            Log.Info("<color=red>SOCKET DISCONNECTED</color>");
        };
        socket.On(Pushes.VerifyNewToken, token => QVSocketManager.Instance?.Verify(token), whileOpen: true);
        socket.On(Pushes.SessionDeleted, _ => Log.Info("<color=red> DELETED YOUR SESSION SUCCESSFULY </color>"));
        socket.On(Pushes.HealthPing, _ => Emit(SessionEvents.HealthPong, new Request()));

        socket.On(Pushes.FriendRequest, CbFriendshipRequest.Raise);
        socket.On(Pushes.FriendReply, CbReplyFre.Raise);
        socket.On(Pushes.FriendRemoved, CbRemoveFre.Raise);
        socket.On(Pushes.QuizDuel, CbQuizDuelRequest.Raise);
        socket.On(Pushes.OnlineFriends, CbOnlineFriends.Raise);
        socket.On(Pushes.FreeRoom, CbFreeRoom.Raise);
        socket.On(Pushes.FreeRoomReply, CbFreeRoomReply.Raise);
        socket.On(Pushes.InitiateGame, CbInitGame.Raise);
        socket.On(Pushes.ClanMessage, NewClanMessage.Raise);
        socket.On(Pushes.MemberLeftClan, OnKickOutClan.Raise);
        socket.On(Pushes.ClanIcon, OnClanIconModified.Raise);
        socket.On(Pushes.ClanName, OnClanNameModified.Raise);
        socket.On(Pushes.ClanRank, OnChangeMyClanRank.Raise);
        socket.On(Pushes.ClanApplicationReply, OnReplyClanApplication.Raise);
        socket.On(Pushes.NewMemberInClan, _ => OnNewMemberInClan.Raise());
        socket.On(Pushes.ClanInvitation, _ => OnClanInvitation.Raise());
        socket.On(Pushes.PinnedMessage, OnUpdatePinMessage.Raise);
        socket.On(Pushes.ClanProperty, OnClanSettingsChanged.Raise);
        socket.On(Pushes.ObrInvitation, OnOnlineBattleRoyaleRequest.Raise);
        socket.On(Pushes.ObrInvitationReply, OnOnlineBattleRoyaleInviteReply.Raise);
        socket.On(Pushes.RoomMessage, OnRoomMsg.Raise);
        socket.On(Pushes.ModeNotification, QVModeNotificationManager.OnMoodNotification);
    }
}
