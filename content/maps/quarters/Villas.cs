namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Low houses in gardens with hedges and walls.</summary>
    public static readonly BuiltQuarter Villas = new HouseQuarter((100, HouseStyle.Villa))
        { Floors = (1, 2), LongestFront = 26, Garden = 4.5f, Tree = TreeKind.Pine, IsGreen = true };
}
