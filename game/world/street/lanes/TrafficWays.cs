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

    /// <summary>The place next to here, on a lane or a way through a junction, that leads about where one looks.</summary>
    public (LaneWay Way, float Along)? Nearest(Vector3 place, Vector3 looks, float reach)
    {
        // Both axles stand on it.
        const float fromStart = 7, wheelbase = 4, step = 3, forTurning = 6;
        (LaneWay, float)? found = null;
        float best = reach;
        foreach (var lane in Lanes)
        {
            if (Vector3.Distance(lane.At(lane.Length / 2).Position, place) < lane.Length / 2 + reach) Look(lane, fromStart, lane.Length);
            if (Vector3.Distance(lane.Last, place) > 3 * reach) continue;
            foreach (var way in lane.Ways)
                if (way.IsDriven) Look(way, wheelbase, way.Length);
        }
        return found;

        void Look(LaneWay way, float from, float to)
        {
            for (float along = from; along < to; along += step)
            {
                var at = way.At(along).Position;
                float turned = Vector3.Dot(Vector3.Normalize(way.At(along + 1).Position - at), looks);
                float away = Vector3.Distance(at, place) + forTurning * (1 - turned);
                if (away < best && turned > 0) (best, found) = (away, (way, along));
            }
        }
    }
}

/// <summary>Names a point in the lanes of a scene; a connector of -1 means a point of the lane itself.</summary>
public readonly record struct LanePointReference(int lane, int connector, int point);
