namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Grass, on which the road lays some gravel to pull over.</summary>
    public static readonly BuiltQuarter LayBy = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Grass))
        { IsOpen = true, IsGreen = true, OnMap = MapInk.Pale };
}
