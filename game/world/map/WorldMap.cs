using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The map of the playing scene, as features ask it: its streets, its named places, the height of its ground.</summary>
/// <param name="region">Name of the part that the scene plays in; none for the whole world.</param>
public sealed class WorldMap(WorldLayout layout, string? region = null) : SingletonBehaviour<WorldMap>
{
    const float MetresApart = 9;

    /// <summary>Degrees, and metres, by which a car that is about to leave its bay stands out of the row.</summary>
    const float TurnOut = 11, StandOut = 0.25f;

    /// <summary>Metres that one rather begins farther away than with a parked car in the picture.</summary>
    const float Detour = 80;

    /// <summary>Bays of a town for a full room. Where there are fewer, one also begins on country roads.</summary>
    const int Enough = 24;

    /// <summary>Cosine of what a kerb may bend from one bay to the next: in a bend the turn is not enough.</summary>
    const float Straight = 0.9996f;

    LaneNet? lanes;

    public WorldLayout Layout => layout;

    /// <summary>What one finds in this scene; another scene of the same world may offer more.</summary>
    public MapFeatures Features { get; init; }

    /// <summary>The part in which one begins, if not where the scene plays.</summary>
    public string? Begins { get => field ?? region; init; }

    /// <summary>What stands in the streets.</summary>
    public PropSquares? Things { get; init; }

    /// <summary>Share of the time in which it rains here.</summary>
    public float Rain { get; init; }

    /// <summary>Share of the cars that a town has on its streets.</summary>
    public float Traffic { get; init; } = 1;
    public WorldPlan Plan => layout.Plan;
    public RoadGraph Roads => layout.Graph;

    /// <summary>The lanes of this scene's traffic.</summary>
    public LaneNet Lanes => lanes ??= new(layout);

    public Bounds Region { get; } = region is not null ? layout.Plan.Regions[region] : new(-layout.Plan.Size / 2, layout.Plan.Size / 2);

    /// <summary>Height of the ground; bridges pass over it.</summary>
    public float Height(float x, float z) => layout.Ground(new(x, z));

    /// <summary>Metres from the borders of the land, 0 within them.</summary>
    public float Outside(Vector3 at) => MathF.Max(MathF.Max(MathF.Abs(at.X) - Plan.Size.X / 2, MathF.Abs(at.Z) - Plan.Size.Y / 2), 0);

    public Vector3 OnGround(Vector2 at) => layout.OnGround(at);

    /// <summary>The hand-set places of a kind in the whole world, those in this scene's region first.</summary>
    public IEnumerable<Place> Places(string kind) =>
        Plan.Anchors.Where(place => place.Kind == kind).OrderByDescending(place => Region.Contains(place.Position));

    public Place? Place(string kind, string id) => Places(kind).FirstOrDefault(place => place.Id == id);

    public Pose PoseOf(Place place) => layout.PoseOf(place);

    /// <summary>Free bays where players begin. One can drive off from all; at the open ones no car or lamp post stands in the picture, and two bays ahead are free.</summary>
    public IReadOnlyList<(Pose Pose, bool IsOpen)> SpawnPoints => field ??= Begins == region && InTown() is { Length: >= Enough } town ? town
        : [.. InTown(), .. Bays("meadow"), .. AlongRoads(Origin.Middle, Origin.Heading).Select(place => (place, true))];

    /// <summary>Those of them that lie at the kerb of a street.</summary>
    public IReadOnlyList<(Pose Pose, bool IsOpen)> KerbPoints => field ??=
    [
        .. from i in Enumerable.Range(2, Math.Max(0, layout.KerbBays.Count - 4))
           let bay = layout.KerbBays[i]
           where bay.Strip.Parking && !bay.Taken && Region.Contains(new(bay.Pose.Position.X, bay.Pose.Position.Z)) && IsFreeBeside(bay, i + bay.Way)
               && Vector3.Dot(bay.Pose.Forward, layout.KerbBays[i + bay.Way].Pose.Forward) > Straight
           select (TurnedOut(bay.Pose, bay.Way * bay.Side), IsFreeBeside(bay, i - bay.Way) && IsFreeBeside(bay, i + 2 * bay.Way) && Things?.IsLampBehind(bay.Pose) != true),
    ];

    (Pose, bool)[] InTown() => [.. KerbPoints, .. Bays("lot")];

    IEnumerable<(Pose, bool)> Bays(params string[] kinds) =>
        from bay in layout.ParkingBays
        where !bay.Taken && kinds.Contains(bay.Kind) && Region.Contains(new(bay.Pose.Position.X, bay.Pose.Position.Z))
        select (bay.Pose, true);

    /// <summary>A little towards the lane: who only presses the pedal passes the next parked car.</summary>
    /// <param name="kerb">On its right side 1, on its left -1.</param>
    static Pose TurnedOut(Pose bay, int kerb) => bay with
    {
        Position = bay.Position - Vector3.Transform(Vector3.UnitX, bay.Rotation) * StandOut * kerb,
        Rotation = bay.Rotation * Euler.ToRotation(new(0, -TurnOut * kerb, 0)),
    };

    bool IsFreeBeside(KerbBay bay, int other) =>
        layout.KerbBays[other] is { Taken: false } next && next.Strip == bay.Strip && next.Side == bay.Side;

    /// <summary>
    /// Places where a car may begin, the first where the plan says: free bays of a town, where it is in nobody's way, or else the outer
    /// lane of country roads.
    /// </summary>
    public IEnumerable<Pose> Starts
    {
        get
        {
            var (middle, heading) = Origin;
            if (heading is null && LongRoads.Exists(strip => strip.Parking) && SpawnPoints.Count > 0)
                return SpawnPoints.OrderBy(bay => Vector2.Distance(new(bay.Pose.Position.X, bay.Pose.Position.Z), middle) + (bay.IsOpen ? 0 : Detour))
                    .Select(bay => bay.Pose);
            var roads = AlongRoads(middle, heading);
            return Begins == region ? roads : roads.Concat(InTown().Select(bay => bay.Item1));
        }
    }

    (Vector2 Middle, float? Heading) Origin => Begins is null ? (Plan.Start ?? default, null)
        : Plan.Starts.TryGetValue(Begins, out var start) ? start : ((Region.Low + Region.High) / 2, null);

    /// <summary>Places in the outer lane of country roads, the nearest road first.</summary>
    public IEnumerable<Pose> AlongRoads(Vector2 middle, float? heading = null) =>
        from strip in LongRoads
        where strip.Edge.Kind.IsRural()
        let at = Math.Clamp(Lines.Nearest(strip.Path, middle).Along, 20, strip.Length - 20)
        orderby Vector2.DistanceSquared(strip.At(at, 0).Position, middle)
        from step in Enumerable.Range(0, (int)MathF.Min(strip.Length / MetresApart - 3, 24)).Select(i => i % 2 == 0 ? -i / 2 : (i + 1) / 2)
        let along = at + step * MetresApart
        where along > 8 && along < strip.Length - 8
        let way = heading is { } look && Vector2.Dot(strip.At(along, 0).Forward, Towards(look)) < 0 ? -1 : 1
        select layout.PoseOn(strip, along, way * strip.Lane(strip.Lanes(way) - 1, 1), way);

    List<Strip> LongRoads => field ??= [.. layout.Strips.Where(strip => strip.Length > 50 && strip.Edge.Over == Over.Ground && Region.Contains(strip.Path[0]))];

    static Vector2 Towards(float heading) => new(MathF.Sin(heading * MathF.PI / 180), MathF.Cos(heading * MathF.PI / 180));
}
