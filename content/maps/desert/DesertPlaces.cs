using System.Numerics;

namespace Quarv.Content;

/// <summary>The hand-set places of the desert: nearly all of them at the last fuel.</summary>
static class DesertPlaces
{
    public static Place[] Anchors(Way[] ways) =>
    [
        new("Valet", "valet", new(-60, -124), 0),
        new("Dealer", "dealer", new(130, -124), 0),
        .. LayBys.Along([.. ways.Where(way => way.Kind.IsOpenRoad())], ways, 330, 17),
    ];
}
