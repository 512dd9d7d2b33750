using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// The map of the playing scene, as features ask it: its streets, its named places, the height of its ground.
public sealed class WorldMap(WorldPlan plan, RoadGraph roads, Func<float, float, float> height) : SingletonBehaviour<WorldMap>
{
    public WorldPlan Plan => plan;
    public RoadGraph Roads => roads;

    /// Height of the ground; bridges pass over it.
    public float Height(float x, float z) => height(x, z);

    public Vector3 OnGround(Vector2 at) => new(at.X, height(at.X, at.Y), at.Y);

    /// Places at the kerb of a quiet street where a car may begin, heading along its lane.
    public IEnumerable<Pose> Starts =>
        from edge in roads.Edges
        where edge.Kind == RoadKind.Street && edge.Over == Over.Ground && Lines.Length(edge.Path) > 60
        let at = Lines.At(edge.Path, Lines.Length(edge.Path) / 2)
        let place = at.Position + new Vector2(at.Forward.Y, -at.Forward.X) * (RoadSizes.HalfWidth(edge) - RoadSizes.ParkingLane - 1.6f)
        orderby place.LengthSquared()
        select new Pose(OnGround(place), Quaternion.CreateFromYawPitchRoll(MathF.Atan2(at.Forward.X, at.Forward.Y), 0, 0), Vector3.One);
}
