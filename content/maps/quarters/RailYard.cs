namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Gravel and rails.</summary>
    public static readonly BuiltQuarter RailYard = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Ballast);
        new RailYard(blocks.Site).Lay(area);
    }) { Tree = null, OnMap = MapInk.Works };
}
