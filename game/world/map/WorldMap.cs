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

    /// <summary>Free bays with a free one ahead, where players of a shared ride begin.</summary>
    public IReadOnlyList<Pose> SpawnPoints => field ??=
    [
        .. from pair in layout.KerbBays.Zip(layout.KerbBays.Skip(1))
           where !pair.First.Taken && !pair.Second.Taken && pair.First.Strip == pair.Second.Strip && pair.First.Side == pair.Second.Side
           let pose = pair.First.Side > 0 ? pair.First.Pose : pair.Second.Pose
           where Region.Contains(new(pose.Position.X, pose.Position.Z))
           select pose,
        .. from bay in layout.ParkingBays
           where !bay.Taken && bay.Kind is ("lot" or "meadow" or "glade") && Region.Contains(new(bay.Pose.Position.X, bay.Pose.Position.Z))
           select bay.Pose,
    ];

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
