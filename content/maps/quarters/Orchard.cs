namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Orange trees in rows, with a fence round them.</summary>
    public static readonly BuiltQuarter Orchard = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        blocks.Rows(area, 7, 6, blocks.PlantOrange);
        new Gardens(blocks.Site).Fence(area);
    }) { IsOpen = true, IsGreen = true, OnMap = MapInk.Green };
}
