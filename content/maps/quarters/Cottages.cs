namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Small houses, each in a garden with a wall or a hedge, and a path to its door.</summary>
    public static readonly BuiltQuarter Cottages = new HouseQuarter((100, HouseStyle.Cottage))
        { Floors = (0, 2), LongestFront = 21, Garden = 3.6f, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };
}
