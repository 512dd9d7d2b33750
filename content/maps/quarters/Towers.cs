namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Glass on wide squares.</summary>
    public static readonly BuiltQuarter Towers = new HouseQuarter((65, HouseStyle.Tower), (35, HouseStyle.Slab))
        { Floors = (11, 17), LongestFront = 44, Garden = 6, OnSquares = true, Tree = TreeKind.Cypress };
}
