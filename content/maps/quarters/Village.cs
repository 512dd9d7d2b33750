namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Old houses at the street, and long gardens behind them.</summary>
    public static readonly BuiltQuarter Village = new GardenQuarter(HouseStyle.Cottage)
        { Front = 14, Deep = 40, Gaps = 0.25f, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };
}
