using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What wakes the people of a street when the player's car comes.</summary>
static class StreetDetectors
{
    public static void Build(SceneObject car)
    {
        Add(car, "Node Detector", GameLayers.Footpaths).Add(new NodeDetector());
        Add(car, "Idle Node Detector", GameLayers.Crowds).Add(new IdleNodeDetector());
    }

    static SceneObject Add(SceneObject car, string name, int layer)
    {
        var detector = car.AddChild(name);
        detector.Layer = layer;
        detector.Add(new SphereCollider { Radius = 0.3f, Trigger = true });
        return detector;
    }
}
