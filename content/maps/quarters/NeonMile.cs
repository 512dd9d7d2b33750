namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Offices by day, and every kind of bar by night.</summary>
    public static readonly BuiltQuarter NeonMile = new HouseQuarter((60, HouseStyle.BrightTown), (40, HouseStyle.BrightOffice)) { Floors = (6, 10) };
}
