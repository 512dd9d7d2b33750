/*
 * Lays sand over the whole area, then has a Waterfront set sunshades on it; country roads here run
 * out into sand too.
 */
namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Sand and sunshades.</summary>
    public static readonly BuiltQuarter Beach = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Sand);
        new Waterfront(blocks.Site).Sunshades(area);
    }) { Land = Paving.Sand, Bank = Bank.Bare, OnMap = MapInk.Pale };
}
