namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where one stops on a hillside for what lies below. Its area reaches to the edge of a country road.</summary>
    public static readonly BuiltQuarter Viewpoint = new OpenQuarter((blocks, area) => new Terrace(blocks.Site, area).Build(blocks))
        { IsGreen = true, Tree = null, OnMap = MapInk.Pale };
}
