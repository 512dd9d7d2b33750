using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A path for drivers: its waypoints are its children, in the order in which one drives.</summary>
public sealed class VHC_AIWaypointsContainer : Component
{
    public enum AIType { FollowWaypoints, ChaseThisObject }

    public AIType type;
    public readonly List<SceneObject> waypoints = [];
    public SceneObject? target { get => field.Live(); set; }

    /// <summary>A closed path through these places; each waypoint looks at the next one.</summary>
    public static VHC_AIWaypointsContainer Lay(IReadOnlyList<Vector3> places)
    {
        var path = new SceneObject("Waypoints").Add(new VHC_AIWaypointsContainer());
        for (int i = 0; i < places.Count; i++)
        {
            var waypoint = path.Object.AddChild($"Waypoint {i}");
            var way = places[(i + 1) % places.Count] - places[i];
            waypoint.LocalPose = new(places[i], Euler.ToRotation(new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0)), Vector3.One);
            path.waypoints.Add(waypoint);
        }
        return path;
    }
}
