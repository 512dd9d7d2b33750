using Quarv.Engine;

namespace Quarv;

/// <summary>Where another limit begins. It holds until the next one, so there is one at every change.</summary>
public sealed record SpeedZone(Zone Zone, int Limit)
{
    const float Long = 6;

    public static IEnumerable<SpeedZone> In(WorldLayout world)
    {
        var lanes = world.Courses.Lanes;
        var others = lanes.SelectMany(lane => lane.Connectors.Select(way => (lanes[way.To].Strip, lanes[way.To].Way, lane.Limit)))
            .ToLookup(way => (way.Strip, way.Way), way => way.Limit);
        return from side in others
               let strip = side.Key.Strip
               where side.Any(limit => limit != strip.Edge.Limit)
               select new SpeedZone(Zone.Across(world, strip, side.Key.Way > 0 ? Long / 2 : strip.Length - Long / 2, side.Key.Way, Long),
                   strip.Edge.Limit);
    }
}
