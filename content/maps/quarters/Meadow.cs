namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Grass between hedges, with small woods in some of its corners, fenced along country roads; also all that a plan gives no quarter.</summary>
    public static readonly BuiltQuarter Meadow = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        new Parcels(blocks.Site, area, ploughed: false).Grow();
    }) { IsOpen = true, IsGreen = true, IsPasture = true, OnMap = MapInk.Green };
}
