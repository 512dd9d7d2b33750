using Quarv.Engine;
using Quarv.Managers;
using Quarv.Objects;

namespace Quarv;

public enum ChestState { Unreachable, Waits, Ready }

/// <summary>Two chests with gifts: one opens every eight hours, the other one after a film, twice every four hours.</summary>
public sealed class ChestTimer : Component
{
    const int Slots = 2;

    /// <summary>Seconds for which an answer of the trusted clock counts.</summary>
    const float Trusted = 8;

    /// <summary>What may lie in them, each with the same chance.</summary>
    public IReadOnlyList<Hediye> hediyeler { get; init; } = [];
    public IReadOnlyList<Hediye> reklamHediyeler { get; init; } = [];

    public int farkSaat = 8, farkDakika, farkSaniye;
    public int reklamFarkSaat = 4, reklamFarkDakika, reklamFarkSaniye;

    public Signal hediyeKullanildiVeKilitlendi = new(), reklamHediyeKullanildiVeKilitlendi = new();

    /// <summary>What was in the last one: it lies there until the player has taken notice.</summary>
    public Hediye? Found { get; private set; }

    /// <summary>The cash and gold of it: the balances in the top bar count them when he takes it, or looks at something else.</summary>
    public static (int Money, int Gold) Untaken { get; private set; }

    /// <summary>Promised: from here on it is his, whatever happens to the page.</summary>
    public Hediye? Inside { get; private set; }

    static Database Save => Database.Instance;

    public static DateTime sonVerilme => Known(Save.HediyeSandigiSonVerilmeTarihi);
    public static DateTime reklamSonVerilme => UsedSlots().Min();

    static List<DateTime> UsedSlots() => Save.ReklamSandigiVerilmeGunleri is { Count: Slots } slots ? slots.ConvertAll(Known) : [default, default];

    /// <summary>Whoever opened one while the clock was far ahead doesn't wait until it is right.</summary>
    static DateTime Known(DateTime used) => used > SafeDateTime.Running.AddDays(1) ? default : used;

    DateTime Next(bool isFree) => isFree ? sonVerilme + new TimeSpan(farkSaat, farkDakika, farkSaniye)
        : reklamSonVerilme + new TimeSpan(reklamFarkSaat, reklamFarkDakika, reklamFarkSaniye);

    /// <summary>Until it can be opened.</summary>
    public TimeSpan Left(bool isFree) => Next(isFree) - SafeDateTime.Running;

    /// <summary>How many of the film chest can be opened one after the other.</summary>
    public int Open => UsedSlots().Count(used => used + new TimeSpan(reklamFarkSaat, reklamFarkDakika, reklamFarkSaniye) <= SafeDateTime.Running);

    /// <summary>By the trusted clock alone: that of the machine can be set.</summary>
    public ChestState State(bool isFree) =>
        !SafeDateTime.Success || (DateTime.UtcNow - SafeDateTime.LastAnswer).Duration().TotalSeconds > Trusted ? ChestState.Unreachable
        : Next(isFree) <= SafeDateTime.Running ? ChestState.Ready : ChestState.Waits;

    protected override void OnEnabled() => After(0, Guncelle, 1);

    protected override void OnDisabled()
    {
        Cancel(Guncelle);
        Untaken = default;
    }

    /// <summary>Asks for the time, which comes a moment later.</summary>
    public void Guncelle() => _ = SafeDateTime.UtcNow;

    /// <summary>Chooses what lies in it. Only one is opened at a time.</summary>
    public bool Promise(bool isFree)
    {
        if (Inside is not null || State(isFree) != ChestState.Ready) return false;
        var gifts = isFree ? hediyeler : reklamHediyeler;
        if (gifts.Count == 0)
        {
            Log.Warning("[CHEST] ERROR Verebilecek hiç hediyemiz yok  :`(");
            return false;
        }
        Inside = gifts[Random.Shared.Next(gifts.Count)].ForPlayer;
        return true;
    }

    /// <summary>The film was not seen to its end.</summary>
    public void TakeBack() => Inside = null;

    public void FreePackKullan()
    {
        if (Inside is null) return;
        Save.HediyeSandigiSonVerilmeTarihi = SafeDateTime.Running;
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Open5FreeChest, 1, false);
        GiveGift();
        GameMissionManager.Instance.SaveMission(false);
        hediyeKullanildiVeKilitlendi.Raise();
    }

    public void ReklamPackKullan()
    {
        if (Inside is null) return;
        var slots = UsedSlots();
        slots[slots.IndexOf(slots.Min())] = SafeDateTime.Running;
        Save.ReklamSandigiVerilmeGunleri = slots;
        GiveGift();
        reklamHediyeKullanildiVeKilitlendi.Raise();
    }

    /// <summary>Its time is in the save already, so both are written together.</summary>
    void GiveGift()
    {
        (Found, Inside) = (Inside, null);
        if (Object.Shown) Untaken = (Found!.Money, Found.Gold);
        Found!.Give(false);
        AnalyticsManager.Instance.Log("TimedChest");
        Save.Save(true);
        PlayerManager.SaveUserData();
    }

    public void CloseRewards() => (Found, Untaken) = (null, default);

    protected override void OnDestroyed() => CloseRewards();
}

/// <summary>The mark in the menu that says that the free chest can be opened.</summary>
public static class MenuChestNotification
{
    const int Hours = 8;

    public static bool ChestNotification => SafeDateTime.Success && ChestTimer.sonVerilme.AddHours(Hours) < SafeDateTime.Running;
}
