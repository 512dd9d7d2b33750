using System.Numerics;

namespace Quarv;

/// <summary>How far it is by road from one place to all others.</summary>
public sealed class RoadReach(WorldLayout world, Vector3 from)
{
    readonly float[] far = world.RoadDistances(from);
    readonly Dictionary<Vector3, float> known = [];

    public float To(Vector3 place) => known.TryGetValue(place, out float metres) ? metres : known[place] = far[world.NearestNode(place)];

    /// <summary>The same places, those first that lie about so far away.</summary>
    public IEnumerable<Clearing> Order(IEnumerable<Clearing> places, float metres) =>
        places.OrderBy(place => MathF.Abs(To(place.Pose.Position) - metres));
    public IEnumerable<KerbBay> Order(IEnumerable<KerbBay> places, float metres) =>
        places.OrderBy(place => MathF.Abs(To(place.Pose.Position) - metres));
}
