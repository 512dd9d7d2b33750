namespace Quarv;

/// A car sold in the online dealer.
public sealed class CarSaleData
{
    public string carName = "", saleDate = "";
    public int carBuyPrice, carSellPrice;
}
