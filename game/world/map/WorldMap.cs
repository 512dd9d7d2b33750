using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// The map of the playing scene, as features ask it: its streets, its named places, the height of its ground.
public sealed class WorldMap(WorldPlan plan, RoadGraph roads, Func<float, float, float> height) : SingletonBehaviour<WorldMap>
{
    const float MetresApart = 9;

    public WorldPlan Plan => plan;
    public RoadGraph Roads => roads;

    /// Height of the ground; bridges pass over it.
    public float Height(float x, float z) => height(x, z);

    public Vector3 OnGround(Vector2 at) => new(at.X, height(at.X, at.Y), at.Y);

    /// Places on the outer lane of quiet streets where a car may begin, heading along the lane; those of one street lie together.
    public IEnumerable<Pose> Starts =>
        from edge in roads.Edges
        let length = Lines.Length(edge.Path)
        where edge.Kind == RoadKind.Street && edge.Over == Over.Ground && length > 60
        orderby Lines.At(edge.Path, length / 2).Position.LengthSquared()
        from step in (int[])[0, 1, -1, 2, -2]
        select Start(edge, length / 2 + step * MetresApart);

    Pose Start(Edge edge, float along)
    {
        var (middle, forward) = Lines.At(edge.Path, along);
        var place = middle + new Vector2(forward.Y, -forward.X) * (RoadSizes.HalfWidth(edge) - RoadSizes.ParkingLane - 1.6f);
        return new(OnGround(place), Quaternion.CreateFromYawPitchRoll(MathF.Atan2(forward.X, forward.Y), 0, 0), Vector3.One);
    }
}
