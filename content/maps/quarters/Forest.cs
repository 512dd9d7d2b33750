namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Old trees close together; light falls in spots on needles.</summary>
    public static readonly BuiltQuarter Forest = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Needles);
        blocks.Scatter(area, 34, Groves.Thick, TreeKind.Spruce, TreeKind.Spruce, TreeKind.Plane, TreeKind.Bush);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Needles, Tree = TreeKind.Spruce, OnMap = new(0x5E7E4A, 0x0C1E18, MapCover.Trees) };
}
