using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Managers;

/// <summary>What the account's record changes here, and which save wins.</summary>
public sealed partial class PlayerManager
{
    const int WorthABackup = 50, AheadOfServer = 5;

    bool startedOver;

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    void Apply(GetDataResponse reply)
    {
        if (reply.Success) Take(reply);
        else if (reply is { code: 2, Desc: "banned" }) Ban(reply);
        else if (reply is { code: 9, Desc: "RESET USER" }) StartOver();
        else if (reply.Desc == "no_user")
        {
            Create(reply);
            // The first save may get lost.
            Run(AskAgain);
        }
        else
        {
            Fail("Response UserDataReceiveFailed");
            Run(AskAgain);
        }
    }

    static void Fail(string why)
    {
        Log.Warning(why);
        UserDataReceiveFailed.Raise();
    }

    void Ban(GetDataResponse reply)
    {
        Log.Warning("Response Banned");
        if (!Save.Banned)
        {
            string id = Save.IdNumber;
            MachineSettings.Keep(Save.Defaults);
            (Save.IdNumber, Save.Banned) = (id, true);
            Save.Save(true);
            LeaveOldSave();
        }
        // An earlier server sends none.
        if (reply.infos is not null) TakeSettings(reply);
        banlandinPaneli?.Active = true;
    }

    void StartOver()
    {
        Log.Warning("Response Reset");
        // Also on a machine that is new to him: the server waits to hear that it is done.
        ServisKontrol.newAccountLogin = false;
        Save.Reset();
        Save.Save(true);
        LeaveOldSave();
        betaTestPopup?.Active = true;
        if (startedOver) return;
        startedOver = true;
        LoadUserData();
    }

    /// <summary>He would still see and drive its cars, and those that every save begins with come with the menu.</summary>
    static void LeaveOldSave()
    {
        (isCloud, DailyReward.now) = (false, default);
        LevelLoader.Instance?.GoToMainMenu();
    }

    static void Create(GetDataResponse reply)
    {
        Log.Info("Response no_user");
        // Support has started him over: his other machine still has what was before.
        if (Save.LocalKayitVersiyon < reply.LastSaveNo)
        {
            Save.LocalKayitVersiyon = reply.LastSaveNo;
            Save.Trail = new() { [SaveTrail.Beginning] = reply.LastSaveNo };
            Save.Save(true);
        }
        (Save.Banned, Database.ServerDataParsed, savedInThisSession) = (false, true, true);
        ServisKontrol.newAccountLogin = false;
        // A save that the server knows as number 0 would never win against it.
        if (Save.LocalKayitVersiyon == 0) Save.Save(true);
        UpdateGameManager.NoUserControl();
        SaveUserData();
    }

    void Take(GetDataResponse reply)
    {
        // A save that waited for the end of a ban comes back whatever happened here since.
        bool comesAnyway = reply.LastSaveNo == 0 || ServisKontrol.newAccountLogin || Save.Banned;
        var order = comesAnyway ? SaveOrder.Earlier : OrderTo(reply);
        bool cloudWins = order == SaveOrder.Earlier;
        CloudCopy? copy = null;
        if (order is SaveOrder.Earlier or SaveOrder.Parted && reply.Data is { } data && (copy = CloudCopy.Read(data)) is null)
        {
            ReportUnreadable();
            return;
        }
        OtherSave.Waiting = cloudWins ? null : copy;
        bool isAnew = copy is not null && !comesAnyway && Begun(copy.Trail) > Begun(Save.Trail);
        // What the server itself knows better than any copy follows after it.
        if (cloudWins) ReplaceLocal(copy, reply);
        TakeBan(reply);
        QVSocketManager.alreadyConnected = true;
        savedInThisSession = true;
        TakeSettings(reply);
        ModeSwitcher.Instance?.OpenModeNotification();
        TakeProgress(reply);
        _ = ClanSystemController.Load();
        TakeGifts(reply);
        if (reply.username.Trim() != "") Save.Username = reply.username;
        UsernameChanger.Settle();
        ProfileIconManager.CurrentIconControl();
        FriendRequestsManager.senderInfos = reply.friendInfos;
        // Who said no while the line was broken can be asked again.
        SearchAddPlayer.sendeds.Clear();
        // At once: by the clock of this machine a ban may be over.
        SafeDateTime.Trust(reply.time);
        SafeDateTime.UpdateTime();
        Log.Info($"Save numbers: server {reply.LastSaveNo}, here {Save.LocalKayitVersiyon}");
        if (cloudWins) KeepCloud(copy is not null, reply);
        if (cloudWins && copy is not null) Refresh();
        else KeepLocal(reply);
        FetchGift();

        UserDataReceived.Raise();
        onUserDataReceived?.Raise();
        PlatformSocialExtension.AchievementProgress(PlatformIds.FirstLoad, 100, false);
        Save.DailyQuestLog = new() { ["LoadUserData"] = "true" };
        if (!DQManager.Instance.isInit) DQTimeCounter.Begin(reply.dailyQuestCounter);
        DQManager.Instance.DailyQuestControl();
        OnUserServerDataReceived.Raise(cloudWins);
        if (isAnew) betaTestPopup?.Active = true;
        else if (copy is not null && cloudWins && !comesAnyway) SaveArrived.Raise();
    }

    static int Begun(Dictionary<string, int> trail) => trail.GetValueOrDefault(SaveTrail.Beginning);

    /// <summary>How the save here stands to the one on the server: the higher number is the later one, unless both went on alone.</summary>
    static SaveOrder OrderTo(Response reply)
    {
        var (trail, other) = (Save.Trail, SaveTrail.Read(reply.Data));
        var order = trail.To(other);
        if (order != SaveOrder.Parted) return order == SaveOrder.Earlier || Save.LocalKayitVersiyon < reply.LastSaveNo ? SaveOrder.Earlier : SaveOrder.Later;
        // One of them may still be what the other was when he chose it.
        order = Held(Save.Taken, trail).To(Held(SaveTrail.Read(reply.Data, nameof(Database.Taken)), other));
        return order == SaveOrder.Alike ? SaveOrder.Earlier : order;

        static Dictionary<string, int> Held(Dictionary<string, int> taken, Dictionary<string, int> trail) => taken.Count > 0 ? taken : trail;
    }

    void TakeBan(GetDataResponse reply)
    {
        Save.BanType = reply.banType;
        if (reply.banType == -1)
        {
            // Support may have ended the one that was told at the start.
            bannedPanel?.notice?.Active = false;
            return;
        }
        // Without an end it is for good.
        var end = reply.banEndDate is { } told && told != DateTime.MinValue ? told : DateTime.MaxValue;
        Mirror.BanEndDate = StoredDate.Write(end.ToLocalTime());
        bannedPanel?.BanEndDate = end;
    }

    static void TakeSettings(GetDataResponse reply)
    {
        infos = reply.infos ?? [];
        Mirror.infosFromServer = infos;
        if (infos.TryGetValue("current_version", out string? version) && int.TryParse(version, out int least))
            NetworkConnectionStatus.universalVersion = least;
    }

    static void TakeProgress(GetDataResponse reply)
    {
        if (reply.inviteRedeemed) QVShare.TakeGold();
        Mirror.inviteCompleteFriendCount = reply.inviteCompleteFriendCount;
        if (reply.clanId == "") Mirror.ResetClanInfos();
        else Mirror.clanId = reply.clanId;
        (Mirror.winCount, Mirror.loseCount) = (reply.rankWinCount, reply.rankLoseCount);
        if (reply.rankedPoints == -1) Save.PlayerPlacementDone = 0;
        else (Save.RankPoint, Save.PlayerPlacementDone) = (reply.rankedPoints, 1);
        Save.PlayerRankedMatches = reply.rankWinCount + reply.rankLoseCount;
        // Of two saves the one with less may have won.
        if (reply.xp > Save.Xp) Database.WithoutEarning(() => Save.Xp = reply.xp);
    }

    void TakeGifts(GetDataResponse reply)
    {
        PassBaseInfos.VxPassInfos = reply.vxPassInfos;
        Mirror.leaderboardCarName = reply.this_weeks_car ?? "";
        HandOver(reply.gift, LeaderboardReward);
        HandOver(reply.clanGift, ClanLeaderboardReward);
        if (infos!.TryGetValue(HediyeVerici.ServerList, out string? gifts)) HediyeVerici.Instance?.Replace(gifts);
        DailyReward.now = reply.time.ToUniversalTime();
        DataRestore.dataToRestore = reply.dataToRestore;
    }

    static void HandOver(Gift? gift, LeaderboardRewardPopup? popup)
    {
        if (gift is null || popup is null || popup.IsTaken(gift)) return;
        popup.gift = gift;
        popup.Object.Active = true;
    }

    static void ReplaceLocal(CloudCopy? copy, GetDataResponse reply)
    {
        Log.Warning("--- There is a Conflict between Local and Cloud Save !!!--- ");
        Database.Conflict = true;
        if (copy is null) return;
        if (Math.Max(Save.LocalKayitVersiyon, reply.LastSaveNo) > WorthABackup) BackUp();
        copy.Apply(reply.LastSaveNo);
        Log.Warning("--- Server Data Choosed --- ");
    }

    /// <summary>The menu may already show what the old save had.</summary>
    static void Refresh()
    {
        LanguageHandler.ChangeLanguage(LanguageHandler.CurrentLanguage);
        GarageManager.Instance?.FirstCarSpawn(true, "");
        CharacterSystem.Instance?.LoadCharacterInfo();
    }

    /// <summary>Another save has come in the middle of play.</summary>
    internal static void ShowSave()
    {
        Refresh();
        EarningMoneySystem.Instance.LoadEarningMoney();
        PassBaseInfos.Tell();
        UserDataReceived.Raise();
        OnUserServerDataReceived.Raise(true);
    }

    static void KeepCloud(bool found, GetDataResponse reply)
    {
        (isCloud, Database.ServerDataParsed) = (found, true);
        (Save.Banned, ServisKontrol.newAccountLogin) = (false, false);
        if (!found)
        {
            // The server has lost it, so what is here replaces it.
            Save.LocalKayitVersiyon = reply.LastSaveNo + AheadOfServer;
            SaveUserData();
            API.Emit(AccountEvents.ResetMissions,
                new([.. Save.GameMissionInfos.Where(mission => mission.Value.missionIsCompleted).Select(mission => mission.Key)]));
        }
        Save.Save(false);
        GameMissionManager.Instance.SyncMissionsWithServer(found ? reply.completedMissionKeys : null);
        EarningMoneySystem.Instance.LoadEarningMoney();
    }

    /// <summary>It may be worth more than the one that replaces it.</summary>
    static void BackUp() => EmitQueueManager.Insert(new(EmitType.DatabaseBackupRequest, new DataBackupRequest(Save.ToJson()), DateTime.UtcNow));

    /// <summary>Something waits in <see cref="DataRestore.dataToRestore"/>.</summary>
    public void FetchGift()
    {
        if (DataRestoreObject is { } restore) (restore.Active, restore.Active) = (false, true);
    }

    void KeepLocal(GetDataResponse reply)
    {
        (isCloud, Database.ServerDataParsed) = (true, true);
        Save.Save(false);
        Log.Info("--- Server Data Dismissed (Local kayit daha guncel) ---");
        GameMissionManager.Instance.SyncMissionsWithServer(reply.completedMissionKeys);
    }

    /// <summary>Neither save is touched; somebody has to look at the one on the server.</summary>
    static void ReportUnreadable()
    {
        (savedInThisSession, Database.ServerDataParsed) = (false, false);
        Fail("--- Server Data Dismissed JSONParseError ---");
    }
}
