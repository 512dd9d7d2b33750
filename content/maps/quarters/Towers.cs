namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Glass on wide squares.</summary>
    public static readonly BuiltQuarter Towers = new HouseQuarter((34, HouseStyle.Tower), (20, HouseStyle.Slab), (16, HouseStyle.Blade), (15, HouseStyle.Stack), (15, HouseStyle.Lantern))
        { Floors = (11, 17), LongestFront = 44, Garden = 6, OnSquares = true, Tree = TreeKind.Cypress };
}
