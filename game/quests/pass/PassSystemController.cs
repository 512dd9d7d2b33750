using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>What the page of the season pass does: it opens only with the game server, which keeps the season.</summary>
public sealed class PassSystemController : Component
{
    public const int passCost = PassSeasons.GoldPrice;

    const float BetweenQuestions = 60;

    static double asked = double.NegativeInfinity;

    public enum View { Asking, NoServer, Open }

    /// <summary>0 when it was opened from the profile's bar.</summary>
    public int passOpenType { get; private set; }

    public View Shows { get; private set; }

    /// <summary>A yes is on its way. Until it is answered there is no other.</summary>
    public bool IsBusy { get; private set; }

    public PassSkipLevelSystem SkipLevel { get; } = new();

    public async void OpenPassPanel(int opentype)
    {
        (passOpenType, Shows) = (opentype, View.Asking);
        bool isThere = QVSocketManager.alreadyConnected && QVSocketManager.verified && await API.EmitCheckSession().OrNone() is { Success: true };
        if (isThere && PassBaseInfos.VxPassInfos is not null) ShowPassContent();
        else Shows = View.NoServer;
    }

    public void ShowPassContent() => Shows = View.Open;

    protected override void OnStarted() => OpenPassPanel(1);

    protected override void OnFrame() => AskForNext();

    /// <summary>When the clock has ended, the account is asked for the new season.</summary>
    public static void AskForNext()
    {
        if (PassBaseInfos.VxPassInfos is null || PassBaseInfos.Left is not null || !QVSocketManager.alreadyConnected
            || Clock.RealTime - asked is > 0 and < BetweenQuestions) return;
        asked = Clock.RealTime;
        Scenes.Find<PlayerManager>()?.LoadUserData();
    }

    /// <summary>Whole days and hours that are left; none when the season is over.</summary>
    public static (int Days, int Hours)? DrawVXButton() => PassBaseInfos.Left is { } left ? (left.Days, left.Hours) : null;

    /// <summary>Asks before the gold row is opened.</summary>
    public void AreYouSure()
    {
        if (IsBusy || PassBaseInfos.playerInfos.isExclusive || PassBaseInfos.Left is null) return;
        string season = PassBaseInfos.Season;
        CarPurchasePanelInfo.PriceInfo(passCost, true, () =>
        {
            // The next one may be here by now, and has a row of its own.
            if (season == PassBaseInfos.Season) ActivateGoldPass();
        }, thing: "the gold row", lasts: "It is open until this season ends, with all that you have reached.");
    }

    /// <summary>The answer was yes.</summary>
    public async void ActivateGoldPass()
    {
        // The season may have ended while he thought about it: the server would open the row of the next one.
        if (IsBusy || PassBaseInfos.playerInfos.isExclusive || PassBaseInfos.Left is null || !CarPurchasePanelInfo.CanPay(passCost, true)) return;
        IsBusy = true;
        string season = PassBaseInfos.Season;
        // The server looks into the last save that it has.
        PlayerManager.SaveUserData();
        var reply = await API.EmitActivateGoldPass().OrNone();
        IsBusy = false;
        if (reply is not { Success: true }) VxPassPopupManager.ShowInfo(VxPassPopupManager.WhyNot(reply));
        else if (season == PassBaseInfos.Season)
        {
            PassBaseInfos.playerInfos.isExclusive = true;
            PassBaseInfos.PayGoldRow();
            PassBaseInfos.Tell();
            VxPassPopupManager.ShowInfo("The gold row is open");
        }
    }

    /// <summary>Nobody calls it.</summary>
    public static void GetPassPoint(int point) => ServerRewards.GivePassPoints(point);
}

/// <summary>Sells the way to the next level.</summary>
public sealed class PassSkipLevelSystem
{
    /// <summary>The level whose yes is not answered yet.</summary>
    int? asked = ServerRewards.IsSkipOnItsWay ? PassBaseInfos.level : null;

    /// <summary>None at the end of the rows, and while a yes is on its way.</summary>
    public int? Price => !IsBusy && PassBaseInfos.Left is not null && PassBaseInfos.VxPassInfos!.passSkipLevelPrices is var prices
        && PassBaseInfos.level < prices.Count ? prices[PassBaseInfos.level] : null;

    public bool IsBusy => asked == PassBaseInfos.level;

    public void AskSkipLevel()
    {
        if (Price is not { } price) return;
        int level = PassBaseInfos.level;
        CarPurchasePanelInfo.PriceInfo(price, true, () =>
        {
            // What he has earned may have brought him there meanwhile.
            if (level == PassBaseInfos.level) GivePassPoint();
            else VxPassPopupManager.ShowInfo("Your points have changed meanwhile. Look again");
        }, thing: $"level {level + 1}", lasts: "The gifts of this level are yours at once.");
    }

    /// <summary>The answer was yes.</summary>
    public async void GivePassPoint()
    {
        if (Price is not { } price || !CarPurchasePanelInfo.CanPay(price, true)) return;
        asked = PassBaseInfos.level;
        PlayerManager.SaveUserData();
        var reply = await ServerRewards.SkipPassLevel(PassBaseInfos.nextLevelPoint - PassBaseInfos.passPoint + 1, price);
        if (reply is not null) asked = null;
        if (reply is null) VxPassPopupManager.ShowInfo("The server doesn't answer. The level is yours, and paid, as soon as it does");
        else if (!reply.Success) VxPassPopupManager.ShowInfo(VxPassPopupManager.WhyNot(reply));
    }
}

/// <summary>What the season pass has to say.</summary>
public static class VxPassPopupManager
{
    public static Action<string>? Shows { get; set; }

    public static void ShowInfo(string info) => Shows?.Invoke(info);

    public static string WhyNot(Response? reply) => reply?.Desc switch
    {
        null => "The server doesn't answer. Nothing was paid",
        "not enough gold" => "The server doesn't know your gold yet. Try again in a moment",
        "your points have changed" => "Your points have changed meanwhile. Look again",
        _ => "That didn't work. Nothing was paid",
    };
}
