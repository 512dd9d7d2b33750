using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The map of the playing scene, as features ask it: its streets, its named places, the height of its ground.</summary>
/// <param name="region">Name of the part that the scene plays in; none for the whole world.</param>
public sealed class WorldMap(WorldLayout layout, string? region = null) : SingletonBehaviour<WorldMap>
{
    const float MetresApart = 9;

    LaneNet? lanes;

    public WorldLayout Layout => layout;

    /// <summary>What one finds in this scene; another scene of the same world may offer more.</summary>
    public MapFeatures Features { get; init; }
    public WorldPlan Plan => layout.Plan;
    public RoadGraph Roads => layout.Graph;

    /// <summary>The lanes of this scene's traffic.</summary>
    public LaneNet Lanes => lanes ??= new(layout);

    public Bounds Region { get; } = region is not null ? layout.Plan.Regions[region] : new(-layout.Plan.Size / 2, layout.Plan.Size / 2);

    /// <summary>Height of the ground; bridges pass over it.</summary>
    public float Height(float x, float z) => layout.Ground(new(x, z));

    public Vector3 OnGround(Vector2 at) => layout.OnGround(at);

    /// <summary>The hand-set places of a kind in the whole world, those in this scene's region first.</summary>
    public IEnumerable<Place> Places(string kind) =>
        Plan.Anchors.Where(place => place.Kind == kind).OrderByDescending(place => Region.Contains(place.Position));

    public Place? Place(string kind, string id) => Places(kind).FirstOrDefault(place => place.Id == id);

    public Pose PoseOf(Place place) => layout.PoseOf(place);

    /// <summary>Free bays where players of a shared ride begin. One can drive off from all; behind the open ones no car stands in the picture.</summary>
    public IReadOnlyList<(Pose Pose, bool IsOpen)> SpawnPoints => field ??=
    [
        .. from i in Enumerable.Range(1, Math.Max(0, layout.KerbBays.Count - 2))
           let bay = layout.KerbBays[i]
           where !bay.Taken && Region.Contains(new(bay.Pose.Position.X, bay.Pose.Position.Z)) && IsFreeBeside(bay, i + bay.Side)
           select (bay.Pose, IsFreeBeside(bay, i - bay.Side)),
        .. from bay in layout.ParkingBays
           where !bay.Taken && bay.Kind is ("lot" or "meadow" or "glade") && Region.Contains(new(bay.Pose.Position.X, bay.Pose.Position.Z))
           select (bay.Pose, true),
    ];

    bool IsFreeBeside(KerbBay bay, int other) =>
        layout.KerbBays[other] is { Taken: false } next && next.Strip == bay.Strip && next.Side == bay.Side;

    /// <summary>
    /// Places on the outer lane of quiet streets where a car may begin, heading along the lane; those of one street lie together. Where the region has
    /// no such street one begins on its country roads.
    /// </summary>
    public IEnumerable<Pose> Starts
    {
        get
        {
            var middle = (Region.Low + Region.High) / 2;
            List<Strip> roads = [.. layout.Strips.Where(strip => strip.Length > 50 && strip.Edge.Over == Over.Ground && Region.Contains(strip.Path[0]))];
            bool town = roads.Exists(strip => strip.Parking);
            return from strip in roads
                   where town ? strip.Parking : strip.Edge.Kind.IsRural()
                   orderby Vector2.DistanceSquared(strip.At(strip.Length / 2, 0).Position, middle)
                   from step in Enumerable.Range(0, town ? 5 : (int)MathF.Min(strip.Length / MetresApart - 3, 15)).Select(i => i % 2 == 0 ? -i / 2 : (i + 1) / 2)
                   select layout.PoseOn(strip, strip.Length / 2 + step * MetresApart, strip.Lane(strip.Lanes(1) - 1, 1));
        }
    }
}
