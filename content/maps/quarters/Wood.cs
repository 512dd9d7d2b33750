namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Groves and clearings.</summary>
    public static readonly BuiltQuarter Wood = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Woods);
        blocks.Scatter(area, 48, TreeKind.Pine, TreeKind.Plane, TreeKind.Plane, TreeKind.Bush);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Woods, Tree = TreeKind.Pine, OnMap = MapInk.Green };
}
