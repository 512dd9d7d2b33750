namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Vines on wires over dry ground.</summary>
    public static readonly BuiltQuarter Vineyard = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Field);
        blocks.Rows(area, 2.8f, Fences.VineRow, blocks.PlantVine);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Field, OnMap = MapInk.Green };
}
