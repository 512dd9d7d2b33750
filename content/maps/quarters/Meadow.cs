namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Grass with groves and much room between them, fenced along country roads; also all that a plan gives no quarter.</summary>
    public static readonly BuiltQuarter Meadow = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        blocks.PlantGroves(area);
        new Thickets(blocks.Site).Grow(area, 0.95f);
    }) { IsOpen = true, IsGreen = true, IsPasture = true, OnMap = MapInk.Green };
}
