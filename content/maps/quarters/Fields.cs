namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Crops in long strips, with hedges between some of them.</summary>
    public static readonly BuiltQuarter Fields = new OpenQuarter((blocks, area) => new Acres(blocks.Site).Sow(blocks, area))
        { IsOpen = true, IsGreen = true, IsPasture = true, Tree = TreeKind.Plane, OnMap = new(0xBFB068, 0x1A2420, MapCover.Strips) };
}
