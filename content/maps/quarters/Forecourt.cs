namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where one stops beside the road, and what lies under high decks.</summary>
    public static readonly BuiltQuarter Forecourt = new OpenQuarter((blocks, area) =>
    {
        if (blocks.Site.Plan.IsBarren) SandySlab.Lay(blocks.Site, area); else blocks.Floor(area, Paving.Forecourt);
    })
        { IsPaved = true, OnMap = MapInk.Pale };
}
