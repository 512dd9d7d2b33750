using System.Numerics;

namespace Quarv;

/// <summary>The lanes of the playing scene as its traffic drives them.</summary>
public sealed class TrafficWays : SingletonBehaviour<TrafficWays>
{
    public LaneRun[] Lanes { get; }

    public TrafficWays(WorldMap map)
    {
        var layout = map.Layout;
        Lanes = [.. map.Lanes.Lanes.Select(lane => new LaneRun(lane, layout))];
        var arms = layout.Approaches.ToLookup(arm => layout.JunctionOf(arm.Node));
        foreach (var junction in arms)
        {
            List<JunctionWay> all = [];
            foreach (var arm in junction)
            {
                var priority = layout.PriorityOf(arm);
                bool stops = layout.MustStop(arm);
                foreach (int lane in map.Lanes.Arriving(arm))
                    foreach (var connector in Lanes[lane].Lane.Connectors)
                        Lanes[lane].Ways.Add(new(Lanes[lane], connector, Lanes[connector.To], priority, all, layout) { MustStop = stops });
                all.AddRange(map.Lanes.Arriving(arm).SelectMany(lane => Lanes[lane].Ways));
            }
        }
    }

    /// <summary>The place on a lane next to here that leads about where one looks.</summary>
    public (LaneRun Lane, float Along)? Nearest(Vector3 place, Vector3 looks, float reach)
    {
        const float fromEnds = 7, step = 3;
        (LaneRun, float)? found = null;
        float best = reach;
        foreach (var lane in Lanes)
        {
            if (Vector3.Distance(lane.At(lane.Length / 2).Position, place) > lane.Length / 2 + reach) continue;
            for (float along = fromEnds; along < lane.Length - fromEnds; along += step)
            {
                var at = lane.At(along).Position;
                float away = Vector3.Distance(at, place);
                if (away < best && Vector3.Dot(lane.At(along + 1).Position - at, looks) > 0) (best, found) = (away, (lane, along));
            }
        }
        return found;
    }
}

/// <summary>Names a point in the lanes of a scene; a connector of -1 means a point of the lane itself.</summary>
public readonly record struct LanePointReference(int lane, int connector, int point);
