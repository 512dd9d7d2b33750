/*
 * Lays a woodland floor, then scatters plants over it from a list that names Spruce three times
 * and Bush once.
 */
namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Spruces in groups on open slopes.</summary>
    public static readonly BuiltQuarter MountainWood = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Woods);
        blocks.Scatter(area, 44, 0.35f, TreeKind.Spruce, TreeKind.Spruce, TreeKind.Spruce, TreeKind.Bush);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Woods, Tree = TreeKind.Spruce, OnMap = MapInk.Green };
}
