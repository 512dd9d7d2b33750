using Newtonsoft.Json;

namespace Quarv;

public sealed partial class Database
{
    public string UserId { get => Text("UserId"); set => SetFilled("UserId", value); }
    public string IdNumber { get => Text("IdNumber"); set => SetFilled("IdNumber", value); }

    /// <summary>Everybody sees it, so it begins as a number and not as the name of the device's user.</summary>
    public string Username
    {
        get
        {
            if (Text("Username") is { Length: > 0 } known) return known;
            string made = PlayerFolder.Current is { Player: > 1 } next ? $"Player {next.Player}"
                : $"Player{Random.Shared.Next(10_000, 1_000_000)}";
            Set("Username", made);
            return made;
        }
        set => SetFilled("Username", value);
    }

    public string Email { get => Text("Email"); set => SetFilled("Email", value); }

    /// <summary>The key to the account: no part of the copy that goes to the server.</summary>
    [JsonIgnore] public string GooglePlayId { get => Text("GooglePlayId"); set => SetFilled("GooglePlayId", value); }
    public string HuaweiID { get => Text("huawei_id"); set => SetFilled("huawei_id", value); }
    public string GameCenterId { get => Text("GameCenterId"); set => SetFilled("GameCenterId", value); }
    public string GameCenterNewId { get => Text("GameCenterNewId"); set => SetFilled("GameCenterNewId", value); }

    /// <summary>Counts the saves that the server should see; the higher one of device and server wins, unless both went on without the other.</summary>
    public int LocalKayitVersiyon { get => Int("LocalKayitVersiyon"); set => Set("LocalKayitVersiyon", value); }

    static readonly StoredValue<Dictionary<string, int>> trail = new(SaveTrail.Member, () => []);

    /// <summary>The number of the last save that each machine has added.</summary>
    public Dictionary<string, int> Trail { get => trail.Get(); set => trail.Set(value); }

    static readonly StoredValue<Dictionary<string, int>> taken = new("Taken", () => []);

    /// <summary>
    /// The trail of another machine's save that he has chosen, until he plays on: up to then this one is no more than that. An earlier game, which knows
    /// nothing of it, goes on with the numbers, too.
    /// </summary>
    public Dictionary<string, int> Taken
    {
        get => Int("TakenAt") == LocalKayitVersiyon ? taken.Get() : [];
        set
        {
            taken.Set(value);
            Set("TakenAt", LocalKayitVersiyon);
        }
    }

    /// <summary>A member of the club, whose mark others see beside the name.</summary>
    public bool Subscription { get => Flag("Subscription", false); set => Set("Subscription", value); }

    public int BanType { get => Int("BanType", -1); set => Set("BanType", value); }
    public bool Banned { get => Int("Banned") > 0; set => Set("Banned", value); }
    public bool IsInvitedByFriend { get => Int("IsInvitedByFriend") > 0; set => Set("IsInvitedByFriend", value); }
    public bool IsPrivacyPolicyAccepted { get => Text("PrivacyPolicy") == "1"; set => Set("PrivacyPolicy", value ? "1" : "0"); }
    public bool OpenCh { get => Text("OpenCh") == "1"; set => Set("OpenCh", value ? "1" : "0"); }
    public string[] StoredCustomParams { get => Texts("StoredCustomParams"); set => Set("StoredCustomParams", value); }
    public string PlayerBadgeMigrationVersion { get => Text("PlayerBadgeMigrationVersion", "0.0.0.0"); set => SetFilled("PlayerBadgeMigrationVersion", value); }

    /// <summary>What is added to a purse that is full has turned the sum below zero.</summary>
    static int Capped(int old, int sum) => sum < 0 && old > int.MaxValue / 2 ? int.MaxValue : sum;

    public int Cash
    {
        get => Int("Cash", 2000);
        set
        {
            int old = Cash;
            value = Capped(old, value);
            if (value > old)
            {
                TotalInfos.OnCashChange(value - old);
                DQManager.DailyQuestSubEventInvoke(DQSub.EarnCash, value - old);
            }
            else DQManager.DailyQuestSubEventInvoke(DQSub.MoveCash, old - value);
            Set("Cash", value);
            CashChanged.Raise();
        }
    }

    public int Gold
    {
        get => Int("Gold", 50);
        set
        {
            int old = Gold;
            value = Capped(old, value);
            if (value > old) TotalInfos.OnGoldChange(value - old);
            Set("Gold", value);
            GoldChanged.Raise();
        }
    }

    public int Xp
    {
        get => Int("Xp");
        set
        {
            int old = Xp;
            Set("Xp", value);
            XpChanged.Raise();
            if (IsRewriting) return;
            DQManager.DailyQuestSubEventInvoke(DQSub.EarnExperience, value - old);
            PlatformSocialExtension.SubmitScore(PlatformIds.ExperienceBoard, value);
            if (PlayerLevel.Instance is { } levels)
                PlatformSocialExtension.AchievementProgress(PlatformIds.LevelTen, Math.Min(levels.CalculateLevel(value) * 10f, 100), false);
            else Engine.Log.Error("PlayerLevel.Instance null!");
        }
    }

    public int PrevLevel { get => Int("prevLevel"); set => Set("prevLevel", value); }
    public int TotalEarnedCash { get => Int("TotalEarnedCash"); set => Set("TotalEarnedCash", Capped(TotalEarnedCash, value)); }
    public int TotalEarnedGold { get => Int("TotalEarnedGold"); set => Set("TotalEarnedGold", Capped(TotalEarnedGold, value)); }
    public int Jeton { get => Int("Jeton"); set => Set("Jeton", value); }

    public int ReputationPoint
    {
        get => Int("ReputationPoint");
        set
        {
            Set("ReputationPoint", value);
            ReputationPointChanged.Raise();
        }
    }

    static readonly StoredValue<Dictionary<string, int>> earningMoneyInfo = new("EarningMoneyInfo", () => []);
    public Dictionary<string, int> EarningMoneyInfo { get => earningMoneyInfo.Get(); set => earningMoneyInfo.Set(value); }
    public int TotalEarningMoneyByShop { get => Int("TotalEarningMoneyByShop"); set => Set("TotalEarningMoneyByShop", value); }
}
