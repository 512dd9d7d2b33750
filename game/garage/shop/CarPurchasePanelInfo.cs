using Quarv.Engine;

namespace Quarv;

/// <summary>An amount of both currencies.</summary>
public readonly record struct Price(int Gold, int Cash)
{
    public bool IsPaidBy(Database save) => save.Gold >= Gold && save.Cash >= Cash;
}

/// <summary>
/// The one question before anything is bought, and the one notice for too little money. Whoever sells checks the balance after a yes:
/// <c>CarPurchasePanelInfo.PriceInfo(10000, false, () => { if (CarPurchasePanelInfo.CanPay(10000, false)) Buy(); });</c>
/// </summary>
public static class CarPurchasePanelInfo
{
    /// <summary>How the screens ask, and how they say what is missing.</summary>
    public static Action<Phrase, Price, Action, Action?, Phrase, Func<Widget>?>? Asks { get; set; }
    public static Action<Price>? Refuses { get; set; }

    /// <param name="thing">What the player reads that he buys.</param>
    /// <param name="lasts">What becomes of it; most things are his for good.</param>
    /// <param name="picture">Of what he gets, above the price.</param>
    public static void PriceInfo(int price, bool isGold, Action confirm, Action? confirmN = null, Phrase thing = default, Phrase lasts = default,
        Func<Widget>? picture = null) => Asks?.Invoke(thing, Of(price, isGold), confirm, confirmN, lasts, picture);

    /// <param name="g">Gold.</param>
    /// <param name="c">Cash.</param>
    /// <param name="thing">What the player reads that he buys.</param>
    public static void PriceInfo(int g, int c, Action confirm, Action? confirmN = null, Phrase thing = default) =>
        Asks?.Invoke(thing, new(g, c), confirm, confirmN, default, null);

    /// <summary>Whether the player has so much; if not, he reads what is missing.</summary>
    public static bool CanPay(int price, bool isGold) => CanPay(Of(price, isGold));
    public static bool CanPay(int g, int c) => CanPay(new Price(g, c));

    static bool CanPay(Price price)
    {
        if (price.IsPaidBy(Database.Instance)) return true;
        Refuses?.Invoke(price);
        return false;
    }

    static Price Of(int price, bool isGold) => isGold ? new(price, 0) : new(0, price);
}
