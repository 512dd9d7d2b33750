using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A piece of ground on which something happens, seen from its middle.</summary>
public readonly record struct Zone(Pose Pose, float Width, float Length)
{
    /// <summary>Across all lanes that lead one way along a road.</summary>
    public static Zone Across(WorldLayout world, Strip strip, float along, int way, float length)
    {
        float inner = strip.Lane(0, way), outer = strip.Lane(strip.Lanes(way) - 1, way);
        return new(world.PoseOn(strip, along, (inner + outer) / 2, way), MathF.Abs(outer - inner) + RoadSizes.Lane(strip.Edge.Kind), length);
    }

    /// <summary>Across the whole road at a place on it.</summary>
    public static Zone Across(WorldLayout world, Pose place, float length)
    {
        var (strip, along) = world.StripAt(place.Position);
        return new(place with { Position = world.On(strip, along, 0) }, strip.HalfWidth * 2, length);
    }

    public bool Holds(Vector3 place)
    {
        var at = Vector3.Transform(place - Pose.Position, Quaternion.Conjugate(Pose.Rotation));
        return MathF.Abs(at.X) <= Width / 2 && MathF.Abs(at.Z) <= Length / 2;
    }
}
