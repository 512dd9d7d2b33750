/*
 * Paves the square, then furnishes it with stalls; after new, Market means the type, not the field
 * being set.
 */
namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>A square full of stalls.</summary>
    public static readonly BuiltQuarter Market = new OpenQuarter((blocks, area) =>
    {
        new Plazas(blocks.Site).PaveWalk(area);
        new Market(blocks.Site).Furnish(area);
    }) { IsPaved = true, IsMeetingPlace = true, OnMap = MapInk.Pale };
}
