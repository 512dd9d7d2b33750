namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where a city frays: painted houses with room between them, and orchards where the meadows begin.</summary>
    public static readonly BuiltQuarter Outskirts = new GardenQuarter(HouseStyle.Boarded)
        { Front = 17, Back = 4, Gables = 0.8f, Upper = 0.7f, IsWooden = true, Tree = TreeKind.Plane, IsGreen = true };
}
