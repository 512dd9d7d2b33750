namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Painted houses of several ages, as in most streets.</summary>
    public static readonly BuiltQuarter Plaster = new HouseQuarter((72, HouseStyle.Old), (16, HouseStyle.Flats), (12, HouseStyle.Town))
        { Tree = TreeKind.Orange, AvenueTree = TreeKind.Plane };
}
