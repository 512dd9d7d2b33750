namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Narrow wooden houses, each a step higher than the last.</summary>
    public static readonly BuiltQuarter Painted = new HouseQuarter((100, HouseStyle.Wooden))
        { Floors = (2, 3), LongestFront = 10, Tree = TreeKind.Plane };
}
