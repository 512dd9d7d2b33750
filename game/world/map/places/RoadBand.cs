using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A piece of road with its own outline, for what has to follow the bends. Its pose tells which way it leads.</summary>
public sealed record RoadBand(Pose Pose, IReadOnlyList<Vector3> Left, IReadOnlyList<Vector3> Right)
{
    const float Step = 6;

    /// <summary>Along a strip, between two distances from its middle line; the way is 1 with the strip and -1 against it.</summary>
    /// <param name="rise">Metres that it climbs over the ground for each metre along.</param>
    public static RoadBand On(WorldLayout world, Strip strip, float from, float to, int way, float centre, float width, float rise = 0)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling((to - from) / Step));
        List<Vector3> left = [], right = [];
        for (int i = 0; i <= steps; i++)
        {
            float driven = (to - from) * i / steps, along = way > 0 ? from + driven : to - driven;
            var up = new Vector3(0, rise * driven, 0);
            left.Add(world.On(strip, along, centre - way * width / 2) + up);
            right.Add(world.On(strip, along, centre + way * width / 2) + up);
        }
        return new(world.PoseOn(strip, (from + to) / 2, centre, way), left, right);
    }
}
