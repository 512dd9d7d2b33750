namespace Quarv;

/// <summary>One of several lanes that lead the same way; numbers rise to the left.</summary>
public sealed record LaneArea(RoadBand Band, int Number)
{
    public static IEnumerable<LaneArea> In(WorldLayout world) =>
        from strip in world.Strips
        from way in (int[])[1, -1]
        where strip.Lanes(way) > 1
        from lane in Enumerable.Range(0, strip.Lanes(way))
        select new LaneArea(RoadBand.On(world, strip, 0, strip.Length, way, strip.Lane(lane, way), RoadSizes.Lane(strip.Edge.Kind)),
            strip.Lanes(way) - lane);
}
