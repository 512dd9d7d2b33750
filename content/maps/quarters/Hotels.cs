namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Balconies towards the beach.</summary>
    public static readonly BuiltQuarter Hotels = new HouseQuarter((70, HouseStyle.Hotel), (30, HouseStyle.Old)) { Floors = (5, 8), Tree = TreeKind.Palm };
}
