namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Grass with few trees, fenced along country roads; also all that a plan gives no quarter.</summary>
    public static readonly BuiltQuarter Meadow = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        blocks.Scatter(area, 420, TreeKind.Plane, TreeKind.Bush);
        new Thickets(blocks.Site).Grow(area, 0.95f);
    }) { IsOpen = true, IsGreen = true, IsPasture = true, OnMap = MapInk.Green };
}
