namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Glass towers of three kinds on wide squares, with lobbies towards the streets.</summary>
    public static readonly BuiltQuarter Skyline = new HouseQuarter((30, HouseStyle.Blade), (26, HouseStyle.Stack), (28, HouseStyle.Lantern), (16, HouseStyle.Slab))
        { Floors = (18, 28), LongestFront = 66, Garden = 7, OnSquares = true, Tree = TreeKind.Plane, AvenueTree = TreeKind.Plane };
}
