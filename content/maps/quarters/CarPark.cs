namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Asphalt; its bays stand in the plan.</summary>
    public static readonly BuiltQuarter CarPark = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Asphalt))
        { IsOpen = true, IsPaved = true, Bank = Bank.Bare, OnMap = MapInk.Works };
}
