namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>A meadow on a headland: where it is steep, rock and scrub.</summary>
    public static readonly BuiltQuarter Crags = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        blocks.Scatter(area, 420, TreeKind.Plane, TreeKind.Bush);
        new Rocks(blocks.Site).Outcrops(area);
        new Thickets(blocks.Site).Grow(area, 0.65f);
    }) { IsOpen = true, IsGreen = true, IsPasture = true, OnMap = MapInk.Green };
}
