namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Stone, mansards and shops on every ground floor.</summary>
    public static readonly BuiltQuarter Centre = new HouseQuarter((5, HouseStyle.Office), (15, HouseStyle.Old), (35, HouseStyle.Palace), (45, HouseStyle.Town))
        { Floors = (5, 8) };
}
