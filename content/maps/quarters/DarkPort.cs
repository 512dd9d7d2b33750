namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Works and tenements under one layer of soot.</summary>
    public static readonly BuiltQuarter DarkPort = new HouseQuarter((60, HouseStyle.Works), (40, HouseStyle.Tenement))
        { Floors = (2, 4), LongestFront = 30, HasCourts = true, Tree = null };
}
