using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Open ground beside a road: room for a car with its trailer. It looks away from the road.</summary>
public sealed record Clearing(Pose Pose, Quarter Ground)
{
    public const float Radius = 8;

    const float WayIn = 3, Farthest = Radius + RoadSizes.Pavement + 2, Step = 12, Apart = 70, FromPlaces = 26, FromSights = 48, FromBays = 36, MostUneven = 0.3f;

    public bool IsPaved => Ground.IsPaved;

    public static IReadOnlyList<Clearing> In(WorldLayout world)
    {
        List<Clearing> all = [];
        foreach (var strip in world.Strips.Where(strip => strip.Edge.Over == Over.Ground
            && strip.Edge.Kind is not (RoadKind.Motorway or RoadKind.Highway or RoadKind.Slip)))
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
                for (float along = Step; along < strip.Length - Step; along += Step)
                {
                    var (at, forward) = strip.At(along, side * (strip.HalfWidth + RoadSizes.PavementOf(strip.Edge.Kind) + Radius + 1));
                    if (world.Plan.QuarterAt(at) is { IsOpen: true } quarter
                        && all.TrueForAll(other => Vector2.Distance(new(other.Pose.Position.X, other.Pose.Position.Z), at) > Apart)
                        && IsFree(world, at))
                        all.Add(new(WorldLayout.Facing(new(at.X, world.Ground(at), at.Y), side * new Vector2(forward.Y, -forward.X)), quarter));
                }
        return all;
    }

    /// <summary>Whether something of this size would stand here, or on the way in from the road; the world is built without it.</summary>
    public bool IsBlockedBy(Vector3 place, Vector3 size)
    {
        float half = MathF.Max(size.X, size.Z) / 2;
        if (Vector3.DistanceSquared(place, Pose.Position) > (Farthest + half) * (Farthest + half)) return false;
        var at = Vector3.Transform(place - Pose.Position, Quaternion.Conjugate(Pose.Rotation));
        return new Vector2(at.X, at.Z).Length() < Radius + half || MathF.Abs(at.X) < WayIn + half && at.Z < 0 && at.Z > -Farthest;
    }

    static bool IsFree(WorldLayout world, Vector2 at)
    {
        Vector2[] around = [.. Enumerable.Range(0, 8)
            .Select(i => at + Radius * new Vector2(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4)))];
        return !Array.Exists(around, world.IsWater)
            && around.Max(world.Ground) - around.Min(world.Ground) < MostUneven
            && world.Plan.Anchors.All(a => Vector2.Distance(a.Position, at) > (PlaceKinds.IsSight(a) ? FromSights : FromPlaces))
            && world.Graph.Edges.All(edge => Lines.Nearest(edge.Path, at).Away > RoadSizes.HalfWidth(edge)
                + RoadSizes.PavementOf(edge.Kind) + Radius)
            && world.ParkingBays.All(bay => Vector2.Distance(new(bay.Pose.Position.X, bay.Pose.Position.Z), at) > FromBays)
            && world.Plan.Walls.All(wall => Lines.Nearest(wall.Points, at).Away > Radius + 6);
    }
}
