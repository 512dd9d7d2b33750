namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Walks along a river, under planes.</summary>
    public static readonly BuiltQuarter Riverside = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Square))
        { IsOpen = true, IsPaved = true, IsMeetingPlace = true, Bank = Bank.River, OnMap = MapInk.Pale };

    /// <summary>The same along a canal, with steps on which one sits by the water.</summary>
    public static readonly BuiltQuarter Canal = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Promenade))
        { IsPaved = true, IsMeetingPlace = true, Bank = Bank.Steps, OnMap = MapInk.Pale };
}
