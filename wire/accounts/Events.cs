namespace Quarv.Wire;

/// <summary>An event of the game that the server answers.</summary>
public sealed record Ask<TRequest, TReply>(string Name) where TReply : Response, new();

/// <summary>An event of the game without an answer.</summary>
public sealed record Tell<TMessage>(string Name);

/// <summary>An event that the server sends on its own.</summary>
public sealed record Push<TMessage>(string Name);

public static class SessionEvents
{
    public static readonly Ask<VerificationRequest, Response> Verification = new("VERIFICATION");
    public static readonly Tell<object?> NewToken = new("NEW_TOKEN");
    public static readonly Tell<object?> DeleteSession = new("DELETE_SESSION");
    public static readonly Tell<Request> HealthPong = new("HEALTH_PONG");
    public static readonly Tell<object?> Test = new("TEST");
}

public static class AccountEvents
{
    public static readonly Ask<UserRequest, GetDataResponse> GetUser = new("GET_USER");
    public static readonly Ask<SetDataRequest, Response> SetUser = new("SET_USER");
    public static readonly Ask<DatabaseReset, Response> ResetDatabase = new("RESET_DATABASE");
    public static readonly Ask<DataBackupRequest, Response> DataBackup = new("DATA_BACKUP");
    public static readonly Ask<DataRestoreRequest, Response> DataRestore = new("DATA_RESTORE");
    public static readonly Ask<DailyRewardResetBackupRequest, Response> DailyRewardsReset = new("DAILY_REWARDS_RESET");
    public static readonly Ask<RedeemedUpdateRewardsRequest, Response> UpdateRedeemedRewards = new("UPDATE_REDEEMED_REWARDS");
    public static readonly Tell<UpdateMissionCompleteStatusRequest> UpdateMissions = new("UPDATE_MISSIONS");
    public static readonly Tell<UpdateMissionCompleteStatusRequest> ResetMissions = new("RESET_MISSIONS");
    public static readonly Ask<Request, Response> UpdateVariables = new("UPDATE_VARIABLES");
    public static readonly Ask<Request?, Response> GetInfos = new("GET_INFOS");
    public static readonly Ask<RedeemCodeRequest, Response> RedeemCode = new("REDEEM_CODE");
    public static readonly Ask<ChangeUsernameRequest, ChangeUsernameResponse> ChangeUsername = new("CHANGE_USERNAME");
    public static readonly Ask<Request, GetServerTimeResponse> GetServerTime = new("GET_SERVER_TIME");
    public static readonly Ask<Request?, Response> CheckConnection = new("CHECK_CONNECTION");
    public static readonly Ask<Request, Response> SessionCheck = new("SESSION_CHECK");
    public static readonly Ask<RedisExpireRequest, GetServerTimeResponse> RedisExpire = new("REDIS_EXPIRE");
    public static readonly Ask<Request, RoomTicketResponse> RoomTicket = new("ROOM_TICKET");
    public static readonly Ask<Request, Response> WorkshopSaveStacktrace = new("WORKSHOP_SAVE_STACKTRACE");
}

public static class FriendEvents
{
    public static readonly Tell<FriendReqInfo> Request = new("FRE");
    public static readonly Tell<ReplyFriendRequest> Reply = new("REPLY_FRE");
    public static readonly Tell<RemoveFriendRequest> Remove = new("REMOVE_FRE");
    public static readonly Tell<object?> Refresh = new("REFRESH_FRE");
    public static readonly Ask<Request, OnlineFriendsSocketResponse> Online = new("ONLINE_FRIENDS");
    public static readonly Ask<GetFriendsRequest, GetFriendResponse> GetFriends = new("GET_FRIENDS");
    public static readonly Ask<GetFriendsRequest, GetFriendRequestsResponse> GetRequests = new("GET_FRIEND_REQUESTS");
    public static readonly Ask<SearchPlayerRequest, SearchPlayerResponse> SearchPlayer = new("SEARCH_PLAYER");
    public static readonly Ask<WhoIsThisPersonRequest, WhoIsThisPersonResponse> WhoIsThis = new("WHO_IS_THIS");
    public static readonly Ask<Request, CheckInvIdResponse> NewInviteCode = new("NEW_INVITE_CODE");
    public static readonly Ask<SendInvIdRequest, Response> ConfirmInvite = new("CONFIRM_INVITE");
    public static readonly Ask<Request, InviteStatsResponse> InviteStat = new("INVITE_STAT");
    public static readonly Ask<Request, GetSocialRewardsResponse> GetSocialRewards = new("EMIT_GET_SOCIAL_REWARDS");
    public static readonly Tell<FreeRoomRequest> FreeRoom = new("FREEROAM");
    public static readonly Tell<FreeRoomReplyRequest> FreeRoomReply = new("FREEROAM_REPLY");
    public static readonly Tell<GameRequestInfo> QuizDuel = new("QUIZ_DUEL");
    public static readonly Tell<ReplyDuelRoomRequest> ReplyDuelRoom = new("REPLY_DUEL_ROOM");
}

public static class ClanEvents
{
    public static readonly Ask<CreateClanRequest, CreateClanResponse> Create = new("CREATE_CLAN");
    public static readonly Ask<Request, GetRandomClansResponse> GetRandom = new("GET_RANDOM_CLANS");
    public static readonly Ask<GetFindClanRequest, GetFindClansResponse> Search = new("SEARCH_CLAN");
    public static readonly Ask<Request, GetFindClansResponse> ShowOthers = new("SHOW_OTHER_CLANS");
    public static readonly Ask<ApplyToJoinClan, Response> Apply = new("APPLY_TO_JOIN_CLAN");
    public static readonly Ask<Request, GetMyClanInvitesResponse> MyInvites = new("MY_CLAN_INVITES");
    public static readonly Ask<ReplyClanInviteRequest, Response> ReplyInvite = new("REPLY_CLAN_INVITE");
    public static readonly Ask<GetClanInfoRequest, GetClanInfoResponse> GetThis = new("GET_THIS_CLAN");
    public static readonly Ask<Request, Response> Leave = new("LEAVE_CLAN");
    public static readonly Ask<Request, GetClanMessagesResponse> GetMessages = new("GET_MESSAGES");
    public static readonly Ask<SendClanMessageRequest, Response> SendMessage = new("SEND_MESSAGE");
    public static readonly Ask<PinMessageRequest, Response> PinMessage = new("PIN_MESSAGE");
    public static readonly Ask<GetClanInfoRequest, GetClanRequestsResponse> GetApplications = new("GET_CLAN_APPLICATIONS");
    public static readonly Ask<ReplyClanRequest, Response> ReplyApplication = new("REPLY_CLAN_APPLICATION");
    public static readonly Ask<ChangeClanProfileIcon, Response> ModifyIcon = new("MODIFY_CLAN_ICON");
    public static readonly Ask<ChangeClanName, Response> ChangeName = new("CHANGE_CLAN_NAME");
    public static readonly Ask<ChangeClanProperty, Response> ChangeProperty = new("CHANGE_CLAN_PROPERTY");
    public static readonly Ask<KickOutMemberRequest, Response> Kick = new("KICK_MEMBER_FROM_CLAN");
    public static readonly Ask<ChangeMemberRankRequest, Response> ChangeRank = new("CHANGE_RANK_OF_MEMBER");
    public static readonly Ask<InviteClanRequest, Response> Invite = new("INVITE_USER_TO_CLAN");
    public static readonly Ask<Request, GetClanLeaderboardResponse> GetLeaderboard = new("GET_CLAN_LEADERBOARD");
    public static readonly Ask<BoostClanRequest, Response> Boost = new("BOOST_MY_CLAN");
    public static readonly Ask<ClaimRewardRequest, Response> ClaimReward = new("CLAN_CLAIM_REWARD");
}

public static class QueueEvents
{
    public static readonly Ask<GenericRoomRequest, GenericRoomResponse> FindRoom = new("FIND_ROOM");
    public static readonly Ask<GenericRoomRequest, GenericRoomResponse> Heartbeat = new("HEARTBEAT");
    public static readonly Ask<GenericRoomRequest, GenericRoomResponse> LeaveRoom = new("LEAVE_ROOM");
    public static readonly Ask<GenericRoomRequest, GenericRoomResponse> JoinFriendsRoom = new("JOIN_TO_FRIENDS_ROOM");
    public static readonly Ask<GenericRoomRequest, GenericRoomResponse> UnlockRoom = new("UNLOCK_ROOM");
    public static readonly Tell<InviteToObrRequest> Invite = new("INVITE_TO_OBR");
    public static readonly Ask<ReplyOnlineBattleRoyaleInviteRequest, GenericRoomResponse> ReplyInvite = new("REPLY_OBR_INVITE");
    public static readonly Tell<SendRoomMsgRequest> SendMessage = new("OBR_SEND_MESSAGE");
    public static readonly Ask<ModeNotificationRequest, Response> SendModeNotification = new("SEND_MODE_NOTIFICATION");
}

public static class ResultEvents
{
    /// <summary>Code of a refusal that is to be tried again later.</summary>
    public const int TooSoon = 3;

    /// <summary>Code of an answer to a ranked race that counts for nobody, since so many have counted today.</summary>
    public const int Enough = 4;

    /// <summary>Whom a ranked race names as the rival when the game has sent him.</summary>
    public const string SentRival = "JPOB_JNOSYYUQ_NVFMHBAFR_VW_ORQY_UIN_WUVLE_SBKUYAJE";

    /// <summary>As the winner of a ranked race: the time was out before anybody was at the finish.</summary>
    public const string Nobody = "";

    public static readonly Ask<QuizResultRequest, QuizResultResponse> Quiz = new("QUIZ_RESULT");
    public static readonly Ask<TrafficResultRequest, TrafficResultResponse> Traffic = new("TRAFFIC_RESULT");
    public static readonly Ask<OTDResultRequest, TrafficResultResponse> OnlineTraffic = new("OTD_RESULT");
    public static readonly Ask<TimeAttackResultRequest, TrafficResultResponse> TimeAttack = new("TIME_ATTACK_RESULT");
    public static readonly Ask<TimeAttackResultRequest, TrafficResultResponse> Race = new("RACE_RESULT");
    public static readonly Ask<MatchResultRequest, MatchResultResponse> Match = new("MATCH_RESULT");
    public static readonly Ask<Request, GetLeaugePlayersResponse> GetClosePlayers = new("GET_CLOSE_PLAYERS");
    public static readonly Ask<Request, GetLastMatchesResponse> GetLastMatches = new("GET_MY_LAST_10_MATCHES");
}

public static class BoardEvents
{
    public static readonly Ask<Request?, GetLeaderboardResponse> Leaderboard = new("LEADERBOARD");
    public static readonly Ask<Request, GetMyPositionResponse> GetMyPosition = new("GET_MY_POS");
    public static readonly Ask<ClaimRewardRequest, Response> ClaimReward = new("CLAIM_REWARD");
    public static readonly Ask<SendChatReportRequest, SendChatReportResponse> ReportPlayer = new("REPORT_PLAYER");
    public static readonly Ask<Request, GetLimitedCarSaleInfoResponse> LimitedCarSale = new("LIMITED_CAR_SALE");
    public static readonly Ask<Request, GetLimitedCarSaleInfoResponse> IncrementLimitedCarSale = new("INC_LIMITED_CAR_SALE");
    public static readonly Ask<CarSalePointRequest, Response> CarSalesPoint = new("CAR_SALES_POINT");
}

public static class PassEvents
{
    public static readonly Ask<Request, Response> ActivateGold = new("ACTIVATE_GOLD_PASS");
    public static readonly Ask<RedeemPassGiftRequest, Response> RedeemGift = new("REDEEM_PASS_GIFT");
    public static readonly Ask<PassCompleteMissionRequest, PassPointsResponse> CompleteMission = new("PASS_COMPLETE_MISSION");
    public static readonly Ask<Request, GetDQRefreshResponse> GetDailyQuestRefreshTime = new("EMIT_GET_DAILYQUEST_REFRESH_TIME");
}
