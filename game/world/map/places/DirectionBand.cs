namespace Quarv;

/// <summary>Unseen surfaces over the lanes that climb gently the way one may drive, so that two rays tell who drives against it.</summary>
public static class DirectionBand
{
    /// <summary>Metres that they rise for each metre along.</summary>
    public const float Rise = 0.015f;

    const float Longest = 30;

    /// <summary>Tracks have none, nor have bridges over other roads: the rays come from above and must find the road below.</summary>
    public static IEnumerable<RoadBand> In(WorldLayout world) =>
        from strip in world.Strips
        where strip.Edge.Over != Over.Deck && !strip.Edge.Kind.IsTrack()
        from way in (int[])[1, -1]
        where strip.Lanes(way) > 0
        let lanes = Zone.Across(world, strip, 0, way, 0).Width
        let centre = (strip.Lane(0, way) + strip.Lane(strip.Lanes(way) - 1, way)) / 2
        let pieces = (int)MathF.Ceiling(strip.Length / Longest)
        from i in Enumerable.Range(0, pieces)
        select RoadBand.On(world, strip, strip.Length * i / pieces, strip.Length * (i + 1) / pieces, way, centre, lanes, Rise);
}
