namespace Quarv;

/// <summary>What the player looks for among all cars.</summary>
public sealed class AllCarsFilterState
{
    public string categoryName = CarUI.AllCars;
    public bool isPurchasable, isGold = true, isCash = true, isNewCar;
    public float minSpeed;
    public int year = 1940;
}
