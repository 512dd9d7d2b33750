namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Old houses at the street, and gardens between and behind them.</summary>
    public static readonly BuiltQuarter Village = new HouseQuarter((100, HouseStyle.Cottage))
        { Floors = (0, 2), LongestFront = 15, Gaps = 0.3f, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };
}
