using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>What the player has reached without anybody reporting it: on another device, by his friends, or before it was counted.</summary>
public sealed partial class GameMissionManager
{
    /// <summary>What is found now was not done just now: nobody is told, and an old save does not become a newer one.</summary>
    bool isChecking;

    /// <summary>The player has signed in during this run.</summary>
    public bool signIn { get; private set; }

    protected override void OnCreated()
    {
        Database.OwnedCarsChanged += GarageStoreManager.GameMissionControlForCar;
        Database.XpChanged += CountLevel;
        if (ServisKontrol.Instance is not { } account) return;
        account.SignIn += SignInControl;
        account.SignInFailed += GameMissionControl;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Database.OwnedCarsChanged -= GarageStoreManager.GameMissionControlForCar;
        Database.XpChanged -= CountLevel;
        if (ServisKontrol.Instance is not { } account) return;
        account.SignIn -= SignInControl;
        account.SignInFailed -= GameMissionControl;
    }

    void SignInControl()
    {
        signIn = true;
        Run(SignInDelayed);
    }

    async Routine SignInDelayed()
    {
        await Wait.Until(() => PlayerManager.isCloud);
        GameMissionControl();
    }

    /// <summary>
    /// The account is loaded. Which missions were paid the save alone knows, as it has the gold: the server may have heard it of one that was replaced.
    /// </summary>
    public void SyncMissionsWithServer(List<string>? missionKeys)
    {
        if (!Database.Conflict && missionKeys is not null) GameMissionControl();
    }

    public void GameMissionControl()
    {
        isChecking = true;
        GarageStoreManager.GameMissionControlForCar();
        if (Save.CharacterHouseInfo.Count > 0) Least(GameMissionKeyList.BuyAHouse, 1);
        foreach (string shop in Save.EarningMoneyInfo.Keys)
            if (CharacterOnlineShopIDs.TryGetValue(shop, out string? key)) Least(key, 1);
        if (signIn) Least(GameMissionKeyList.SignInGame, 1);
        foreach (string key in (string[])[GameMissionKeyList.Invite3Friend, GameMissionKeyList.Invite5Friend, GameMissionKeyList.Invite10Friend])
            Least(key, ExternalDatabase.Instance.inviteCompleteFriendCount);
        CountLevel();
        SaveMission(false);
        isChecking = false;
    }

    void CountLevel()
    {
        int level = PlayerLevel.Instance?.CalculateLevel(Save.Xp) ?? 1;
        if (level >= 10) Least(GameMissionKeyList.PlayerLevel10, 1);
        if (level >= 50) Least(GameMissionKeyList.PlayerLevel50, 1);
    }

    void Least(string key, int value)
    {
        if (GetMissionDetailCurrentValue(key) < value) ChangeMissionCurrentValue(key, value, true);
    }
}
