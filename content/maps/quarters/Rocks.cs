namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Stones between short grass, high up where few trees stand.</summary>
    public static readonly BuiltQuarter Rocks = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Scree);
        new Rocks(blocks.Site).Scatter(area);
        blocks.Scatter(area, 420, TreeKind.Spruce, TreeKind.Spruce, TreeKind.Bush);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Scree, Tree = null, OnMap = new(0xA29C88, 0x1E2428) };
}
