namespace Quarv.Wire;

/// <summary>What the game server sends on its own.</summary>
public static class Pushes
{
    public static readonly Push<TestEmitResponse> Test = new("TEST");
    public static readonly Push<TestEmitResponse> VerifyNewToken = new("VERIFYNEWTOKEN");
    public static readonly Push<Response?> SessionDeleted = new("DELETESESSION");
    public static readonly Push<Response?> HealthPing = new("HEALTH_PING");

    public static readonly Push<FriendshipScktResponse> FriendRequest = new("FRE");
    public static readonly Push<ReplyFreScktResponse> FriendReply = new("REPLY_FRE");
    public static readonly Push<RmoveFreScktResponse> FriendRemoved = new("REMOVE_FRE");
    public static readonly Push<OnlineFriendsSocketResponse> OnlineFriends = new("ONLINE_FRIENDS");
    public static readonly Push<QuizDuelScktResponse> QuizDuel = new("QUIZ_DUEL");
    public static readonly Push<FreeRoomScktResponse> FreeRoom = new("FREEROAM");
    public static readonly Push<FreeRoomReplyScktResponse> FreeRoomReply = new("FREEROAM_REPLY");

    public static readonly Push<GenericRoomResponse> InitiateGame = new("INITIATE_GAME");
    public static readonly Push<OnlineBattleRoyaleInviteResponse> ObrInvitation = new("INVITATION_TO_OBR");
    public static readonly Push<OnlineBattleRoyaleInviteReplyResponse> ObrInvitationReply = new("REPLY_INVITATION_FOR_OBR");
    public static readonly Push<OnRoomMsg> RoomMessage = new("ROOM_MSG");
    public static readonly Push<OnModeNotification> ModeNotification = new("LISTEN_MODE_NOTIFICATION");

    public static readonly Push<NewClanMessageResponse> ClanMessage = new("NEW_CLAN_MESSAGE");
    public static readonly Push<NewClanMessageResponse> PinnedMessage = new("UPDATE_PINNED_MESSAGE");
    public static readonly Push<OnKickOutClanResponse> MemberLeftClan = new("ON_MEMBER_LEFT_CLAN");
    public static readonly Push<Response?> NewMemberInClan = new("NEW_MEMBER_IN_CLAN");
    public static readonly Push<OnClanIconModifiedResponse> ClanIcon = new("CLAN_ICON_MODIFICATION");
    public static readonly Push<OnClanNameModifiedResponse> ClanName = new("CLAN_NAME_MODIFICATION");
    public static readonly Push<OnClanSettingsChanged> ClanProperty = new("CHANGED_CLAN_PROPERTY");
    public static readonly Push<OnChangeMyClanRankRespnse> ClanRank = new("GOT_RANK_CHANGED");
    public static readonly Push<Response?> ClanInvitation = new("CLAN_INVITATION");
    public static readonly Push<OnReplyClanApplicationResponse> ClanApplicationReply = new("REPLY_APPLICATION");
}
