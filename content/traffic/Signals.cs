using Quarv.Engine;
using static Quarv.LaneLight.LightType;

namespace Quarv.Content;

/// <summary>Puts the lights of all junctions into a scene: what they hold, and which lamp of their post shines when.</summary>
static class Signals
{
    const float Open = 17, Closing = 3, Clear = 2;

    /// <summary>One light for each arm, by junction, in the order of the layout's groups.</summary>
    public static List<List<LaneTrafficLight>> Build(SceneObject root, WorldMap map, TrafficSignals posts)
    {
        List<List<LaneTrafficLight>> junctions = [];
        foreach (var group in map.Layout.LightGroups)
        {
            List<LaneTrafficLight> lights = [];
            for (int phase = 0; phase < group.Phases.Count; phase++)
                foreach (var arm in group.Phases[phase])
                {
                    var place = root.AddChild(group.Node.Name);
                    lights.Add(place.Add(new LaneTrafficLight
                    {
                        Arm = arm, manager = map.Lanes, pointsNormalLight = [.. map.Lanes.Arriving(arm).SelectMany(lane => Points(map.Lanes, lane))],
                        lights = Phases(phase, group.Phases.Count, new Dictionary<LaneLight.LightType, SceneObject>
                        {
                            [Red] = Lamp(place, posts, arm, LampColour.Red), [Yellow] = Lamp(place, posts, arm, LampColour.Amber),
                            [Green] = Lamp(place, posts, arm, LampColour.Green),
                        }),
                        // Neighbours do not all change at once.
                        lightToPlay = junctions.Count * 2 % (3 * group.Phases.Count),
                    }));
                }
            junctions.Add(lights);
        }
        return junctions;
    }

    static SceneObject Lamp(SceneObject place, TrafficSignals posts, Approach arm, LampColour colour)
    {
        var lamp = place.AddChild(colour.ToString());
        lamp.Active = false;
        lamp.Add(new SignalLamp(posts, arm, colour));
        return lamp;
    }

    /// <summary>The arms of a junction change in the same moments, so that they never drift apart.</summary>
    static List<LaneLight?> Phases(int own, int count, Dictionary<LaneLight.LightType, SceneObject> lamps)
    {
        List<LaneLight?> phases = [];
        for (int i = 0; i < count; i++)
            foreach (var (kind, seconds) in new[] { (Green, Open), (Yellow, Closing), (Red, Clear) })
            {
                var shown = i == own ? kind : Red;
                phases.Add(new() { lightType = shown, lightTime = seconds, lightSceneobj = lamps[shown] });
            }
        return phases;
    }

    static IEnumerable<LanePointReference> Points(LaneNet net, int lane)
    {
        var connectors = net.Lanes[lane].Connectors;
        for (int i = 0; i < connectors.Count; i++)
            if (connectors[i].Points.Length > 0) yield return new(lane, i, 0);
    }
}

/// <summary>Lights one of the lamps of a post while it is shown.</summary>
sealed class SignalLamp(TrafficSignals posts, Approach arm, LampColour colour) : Component
{
    protected override void OnEnabled() => posts.Show(arm, colour);
    protected override void OnDisabled() => posts.Show(arm, LampColour.None);
}
