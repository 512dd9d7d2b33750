/*
 * Lays the dock floor, then has one Waterfront set out the stacks and after them the floodlights,
 * over the same area.
 */
namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Containers between tall lamps.</summary>
    public static readonly BuiltQuarter Dock = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Dock);
        var port = new Waterfront(blocks.Site);
        port.Stacks(area);
        port.Floodlights(area);
    }) { IsOpen = true, IsPaved = true, Tree = null, Bank = Bank.Moorings, OnMap = MapInk.Works };
}
