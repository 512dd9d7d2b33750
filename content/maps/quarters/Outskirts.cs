namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where a city frays: wooden houses with room between them, and hedges where the meadows begin.</summary>
    public static readonly BuiltQuarter Outskirts = new HouseQuarter((75, HouseStyle.Wooden), (25, HouseStyle.Cottage))
        { Floors = (1, 2), LongestFront = 19, Garden = 3.8f, Tree = TreeKind.Plane, IsGreen = true };
}
