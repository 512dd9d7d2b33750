using Quarv.Wire;

namespace Quarv;

/// <summary>One wrapper for each event that the server answers.</summary>
public static partial class API
{
    public static Task<GetDataResponse> EmitGetUserData(bool probe = false) => EmitAsync(AccountEvents.GetUser, new UserRequest(probe));
    public static Task<Response> EmitSetUserData(SetDataRequest request) => EmitAsync(AccountEvents.SetUser, request);
    public static Task<Response> EmitDatabaseReset(DatabaseReset request) => EmitAsync(AccountEvents.ResetDatabase, request);
    public static Task<Response> EmitDataBackup(DataBackupRequest request) => EmitAsync(AccountEvents.DataBackup, request);
    public static Task<Response> EmitDataRestore(long grant) => EmitAsync(AccountEvents.DataRestore, new(grant));
    public static Task<Response> EmitDailyRewardsReset(DailyRewardResetBackupRequest request) => EmitAsync(AccountEvents.DailyRewardsReset, request);
    public static Task<Response> UpdateRedeemedGameVersions(RedeemedUpdateRewardsRequest request) =>
        EmitAsync(AccountEvents.UpdateRedeemedRewards, request);
    public static Task<Response> EmitUpdateVariables() => EmitAsync(AccountEvents.UpdateVariables, new Request());
    public static Task<Response> EmitGetInfos() => EmitAsync(AccountEvents.GetInfos, null);
    public static Task<Response> EmitRedeemCode(RedeemCodeRequest request) => EmitAsync(AccountEvents.RedeemCode, request);
    public static Task<ChangeUsernameResponse> EmitChangeUsername(ChangeUsernameRequest request) => EmitAsync(AccountEvents.ChangeUsername, request);
    public static Task<GetServerTimeResponse> EmitGetServerTime() => EmitAsync(AccountEvents.GetServerTime, new Request(), silent: true);
    public static Task<Response> EmitCheckConnectivity() => EmitAsync(AccountEvents.CheckConnection, null);
    public static Task<Response> EmitCheckSession() => EmitAsync(AccountEvents.SessionCheck, new Request());
    public static Task<RoomTicketResponse> EmitRoomTicket() => EmitAsync(AccountEvents.RoomTicket, new Request(), silent: true);
    public static Task<Response> EmitVerification(VerificationRequest request) =>
        Ask<Response>(SessionEvents.Verification.Name, request, silent: true);
    public static Task<GetServerTimeResponse> EmitRedisExpire(RedisExpireRequest request) =>
        EmitAsync(AccountEvents.RedisExpire, request, silent: true);
    public static Task<Response> EmitCarCustomizationInfo(Request request) => EmitAsync(AccountEvents.WorkshopSaveStacktrace, request, silent: true);

    public static Task<SearchPlayerResponse> EmitSearchPlayer(SearchPlayerRequest request) => EmitAsync(FriendEvents.SearchPlayer, request);
    public static Task<GetFriendResponse> EmitGetFriends(GetFriendsRequest request) => EmitAsync(FriendEvents.GetFriends, request);
    public static Task<GetFriendRequestsResponse> EmitGetFriendRequests(GetFriendsRequest request) => EmitAsync(FriendEvents.GetRequests, request);
    public static Task<OnlineFriendsSocketResponse> EmitOnlineFriends() => EmitAsync(FriendEvents.Online, new Request(), silent: true);
    public static Task<WhoIsThisPersonResponse> EmitWhoIsThisPerson(WhoIsThisPersonRequest request) => EmitAsync(FriendEvents.WhoIsThis, request);
    public static Task<CheckInvIdResponse> EmitCheckInvite() => EmitAsync(FriendEvents.NewInviteCode, new Request());
    public static Task<Response> EmitSendInvite(SendInvIdRequest request) => EmitAsync(FriendEvents.ConfirmInvite, request);
    public static Task<InviteStatsResponse> EmitGetInviteStats() => EmitAsync(FriendEvents.InviteStat, new Request());
    public static Task<GetSocialRewardsResponse> EmitGetSocialRewards() => EmitAsync(FriendEvents.GetSocialRewards, new Request());

    public static Task<CreateClanResponse> EmitCreateClan(CreateClanRequest request) => EmitAsync(ClanEvents.Create, request);
    public static Task<GetRandomClansResponse> EmitGetRandomCLans() => EmitAsync(ClanEvents.GetRandom, new Request());
    public static Task<GetFindClansResponse> EmitFindCLans(GetFindClanRequest request) => EmitAsync(ClanEvents.Search, request);
    public static Task<GetFindClansResponse> EmitShowOtherClans() => EmitAsync(ClanEvents.ShowOthers, new Request());
    public static Task<Response> EmitApplyJoinClan(ApplyToJoinClan request) => EmitAsync(ClanEvents.Apply, request);
    public static Task<GetMyClanInvitesResponse> EmitGetMyClanInvites() => EmitAsync(ClanEvents.MyInvites, new Request());
    public static Task<Response> EmitReplyClanInvite(ReplyClanInviteRequest request) => EmitAsync(ClanEvents.ReplyInvite, request);
    public static Task<GetClanInfoResponse> EmitGetClanInfo(GetClanInfoRequest request) => EmitAsync(ClanEvents.GetThis, request);
    public static Task<Response> EmitLeaveClan() => EmitAsync(ClanEvents.Leave, new Request());
    public static Task<GetClanMessagesResponse> EmitGetClanMessages() => EmitAsync(ClanEvents.GetMessages, new Request());
    public static Task<Response> EmitSendMessage(SendClanMessageRequest request) => EmitAsync(ClanEvents.SendMessage, request);
    public static Task<Response> EmitPinMessage(PinMessageRequest request) => EmitAsync(ClanEvents.PinMessage, request);
    public static Task<GetClanRequestsResponse> EmitGetClanRequests(GetClanInfoRequest request) => EmitAsync(ClanEvents.GetApplications, request);
    public static Task<Response> EmitReplyClanRequest(ReplyClanRequest request) => EmitAsync(ClanEvents.ReplyApplication, request);
    public static Task<Response> EmitChangeClanIcon(ChangeClanProfileIcon request) => EmitAsync(ClanEvents.ModifyIcon, request);
    public static Task<Response> EmitChangeClanName(ChangeClanName request) => EmitAsync(ClanEvents.ChangeName, request);
    public static Task<Response> EmitSaveClanSettings(ChangeClanProperty request) => EmitAsync(ClanEvents.ChangeProperty, request);
    public static Task<Response> EmitKickMemberfromClan(KickOutMemberRequest request) => EmitAsync(ClanEvents.Kick, request);
    public static Task<Response> EmitChangeMemberRank(ChangeMemberRankRequest request) => EmitAsync(ClanEvents.ChangeRank, request);
    public static Task<Response> EmitInviteClanRequest(InviteClanRequest request) => EmitAsync(ClanEvents.Invite, request);
    public static Task<GetClanLeaderboardResponse> EmitGetClanLeaderboard() => EmitAsync(ClanEvents.GetLeaderboard, new Request());
    public static Task<Response> EmitBoostClan(BoostClanRequest request) => EmitAsync(ClanEvents.Boost, request);
    public static Task<Response> EmitClanClaimReward(int week = 0) => EmitAsync(ClanEvents.ClaimReward, new ClaimRewardRequest(week));

    public static Task<GenericRoomResponse> EmitFindRoom(GenericRoomRequest request) => EmitAsync(QueueEvents.FindRoom, request);
    public static Task<GenericRoomResponse> EmitHeartbeat(GenericRoomRequest request) => EmitAsync(QueueEvents.Heartbeat, request, silent: true);
    public static Task<GenericRoomResponse> EmitLeaveRoom(GenericRoomRequest request) => EmitAsync(QueueEvents.LeaveRoom, request);
    public static Task<GenericRoomResponse> JoinToFriendsRoom(GenericRoomRequest request) => EmitAsync(QueueEvents.JoinFriendsRoom, request);
    public static Task<GenericRoomResponse> UnlockRoom(GenericRoomRequest request) => EmitAsync(QueueEvents.UnlockRoom, request);
    public static Task<GenericRoomResponse> ReplyOnlineBattleRoyaleInvite(ReplyOnlineBattleRoyaleInviteRequest request) =>
        EmitAsync(QueueEvents.ReplyInvite, request);
    public static Task<Response> EmitSendModeNotification(ModeNotificationRequest request) => EmitAsync(QueueEvents.SendModeNotification, request);

    public static Task<QuizResultResponse> EmitQuizResult(QuizResultRequest request) => EmitAsync(ResultEvents.Quiz, request);
    public static Task<TrafficResultResponse> EmitTrafficResult(TrafficResultRequest request) => EmitAsync(ResultEvents.Traffic, request);
    public static Task<TrafficResultResponse> EmitOTDResult(OTDResultRequest request) => EmitAsync(ResultEvents.OnlineTraffic, request);
    public static Task<TrafficResultResponse> EmitTimeAttackResult(TimeAttackResultRequest request) => EmitAsync(ResultEvents.TimeAttack, request);
    public static Task<TrafficResultResponse> EmitRaceResult(TimeAttackResultRequest request) => EmitAsync(ResultEvents.Race, request);
    public static Task<MatchResultResponse> EmitMatchResult(MatchResultRequest request) => EmitAsync(ResultEvents.Match, request);
    public static Task<GetLeaugePlayersResponse> EmitGetLeaugePlayer() => EmitAsync(ResultEvents.GetClosePlayers, new Request());
    public static Task<GetLastMatchesResponse> EmitGetLastMatches() => EmitAsync(ResultEvents.GetLastMatches, new Request());

    public static Task<GetLeaderboardResponse> EmitGetLederboard() => EmitAsync(BoardEvents.Leaderboard, null);
    public static Task<GetMyPositionResponse> EmitGetMyPosition() => EmitAsync(BoardEvents.GetMyPosition, new Request());
    public static Task<Response> EmitClaimReward(int week = 0) => EmitAsync(BoardEvents.ClaimReward, new ClaimRewardRequest(week));
    public static Task<SendChatReportResponse> EmitSendChatReport(SendChatReportRequest request) => EmitAsync(BoardEvents.ReportPlayer, request);
    public static Task<GetLimitedCarSaleInfoResponse> EmitGetCarSaleData() => EmitAsync(BoardEvents.LimitedCarSale, new Request());
    public static Task<GetLimitedCarSaleInfoResponse> EmitIncrementCarSaleData() => EmitAsync(BoardEvents.IncrementLimitedCarSale, new Request());
    public static Task<Response> EmitCarSalePoint(CarSalePointRequest request) => EmitAsync(BoardEvents.CarSalesPoint, request);

    public static Task<Response> EmitActivateGoldPass() => EmitAsync(PassEvents.ActivateGold, new Request());
    public static Task<Response> EmitRedeemPassGift(RedeemPassGiftRequest request) => EmitAsync(PassEvents.RedeemGift, request);
    public static Task<PassPointsResponse> EmitPassCompleteMission(PassCompleteMissionRequest request) => EmitAsync(PassEvents.CompleteMission, request);
    public static Task<GetDQRefreshResponse> EmitGetDQRefreshTime() => EmitAsync(PassEvents.GetDailyQuestRefreshTime, new Request());
}
