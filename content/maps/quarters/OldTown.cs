namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Gables on narrow lots, and courts behind them.</summary>
    public static readonly BuiltQuarter OldTown = new HouseQuarter((100, HouseStyle.Gabled)) { Floors = (2, 4), LongestFront = 13, HasCourts = true };
}
