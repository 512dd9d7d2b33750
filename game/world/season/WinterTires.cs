namespace Quarv;

/// <summary>Winter tyres belong to one car and last for one winter.</summary>
public static class WinterTires
{
    public const int Price = 10_000;

    public static bool AreBought(CarProperty? car) => car?.winterTireYear == Season.WinterYear;
    public static bool AreFitted(CarProperty? car) => AreBought(car) && car!.winterTireEquipped;
}
