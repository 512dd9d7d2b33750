using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>After each new version a present lies in the menu for whoever has played before.</summary>
public sealed class UpdateGameManager : SingletonBehaviour<UpdateGameManager>
{
    public const int goldAmount = 50, cashAmount = 7000;

    /// <summary>Seconds until it is given by itself.</summary>
    const float Patience = 5;

    /// <summary>The gift of the day comes first, and prizes after this.</summary>
    const float Settles = 0.4f;

    public SceneObject? rewardPopup { get => field.Live(); init; }

    /// <summary>Whether something else is shown that comes first.</summary>
    public Func<bool> IsBusy { get; init; } = () => false;

    static Database Save => Database.Instance;

    public static bool HasPlayerRedeemedRewardForThisVersion() => Save.RedeemedUpdateRewardVersions.Contains(AppVersion.Text);

    /// <summary>The account is loaded, mostly before there is a menu: that looks again.</summary>
    public void FreeGoldCash()
    {
        if (PlayerManager.isCloud && !HasPlayerRedeemedRewardForThisVersion()) Run(Offer);
    }

    /// <summary>Whoever begins with this version has nothing to be thanked for yet.</summary>
    public static void NoUserControl()
    {
        if (HasPlayerRedeemedRewardForThisVersion()) return;
        Log.Info("Kullanıcı Kayıtlı Olmadığından Gold Verilmeyecek.");
        Redeem();
        Save.Save(false);
    }

    async Routine Offer()
    {
        await Wait.RealSeconds(Settles);
        while (IsBusy()) await Wait.Frame;
        if (HasPlayerRedeemedRewardForThisVersion() || rewardPopup is not { Active: false } popup) return;
        popup.Active = true;
        AfterReal(Patience, ClaimButtonClicked);
    }

    public void ClaimButtonClicked()
    {
        rewardPopup?.Active = false;
        GiveGift();
    }

    /// <summary>Version, gold and cash are one save.</summary>
    public static void GiveGift()
    {
        if (HasPlayerRedeemedRewardForThisVersion()) return;
        Save.Gold += goldAmount;
        Save.Cash += cashAmount;
        SyncWithServer();
        PlayerManager.SaveUserData();
    }

    static void Redeem() => Save.RedeemedUpdateRewardVersions = [.. Save.RedeemedUpdateRewardVersions, AppVersion.Text];

    static void SyncWithServer()
    {
        Redeem();
        Save.Save(true);
        _ = API.UpdateRedeemedGameVersions(new(Save.RedeemedUpdateRewardVersions)).OrNone();
    }

    protected override void OnStarted()
    {
        PlayerManager.UserDataReceived += FreeGoldCash;
        FreeGoldCash();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PlayerManager.UserDataReceived -= FreeGoldCash;
        // Whoever drives off at once gets it all the same.
        if (rewardPopup is { Active: true }) GiveGift();
    }
}
