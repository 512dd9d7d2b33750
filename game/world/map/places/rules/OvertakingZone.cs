namespace Quarv;

/// <summary>The lane of those who come towards one on a narrow road; it leads their way. Whoever overtakes may use it for so many seconds.</summary>
public sealed record OvertakingZone(RoadBand Band, float Seconds)
{
    const float Allowed = 6;

    public static IEnumerable<OvertakingZone> In(WorldLayout world) =>
        from strip in world.Strips
        where strip.Lanes(1) == 1 && strip.Lanes(-1) == 1 && !strip.Edge.Kind.IsTrack()
        from way in (int[])[1, -1]
        select new OvertakingZone(RoadBand.On(world, strip, 0, strip.Length, way, strip.Lane(0, way), RoadSizes.Lane(strip.Edge.Kind)), Allowed);
}
