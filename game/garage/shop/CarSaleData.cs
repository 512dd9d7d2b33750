namespace Quarv;

/// <summary>A car sold in the online dealer.</summary>
public sealed class CarSaleData
{
    public string carName = "", saleDate = "";
    public int carBuyPrice, carSellPrice;
}
