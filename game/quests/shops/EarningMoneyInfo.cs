namespace Quarv;

/// <summary>A shop that can be the player's.</summary>
/// <param name="earningMoneyPrice">Comes into its till with each minute of driving.</param>
public sealed record EarningMoneyInfo(string shopID, int shopPurchasePrice, int earningMoneyPrice)
{
    public bool shopPriceIsGold => false;
}
