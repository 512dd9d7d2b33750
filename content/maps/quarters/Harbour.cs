namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Sheds of brick behind the quays.</summary>
    public static readonly BuiltQuarter Harbour = new HouseQuarter((100, HouseStyle.Shed)) { Floors = (1, 3), Tree = null };
}
