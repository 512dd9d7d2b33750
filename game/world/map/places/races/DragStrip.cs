using Quarv.Engine;

namespace Quarv;

/// <summary>Where two cars race in a straight line: their marks side by side, and the line at the end.</summary>
public sealed record DragStrip(Pose First, Pose Second, Zone Finish)
{
    public const float Metres = 400, RunOut = 250;

    const float Apart = 10.8f;

    /// <summary>None where a world has no such road.</summary>
    public static DragStrip? In(WorldLayout world)
    {
        if (world.Plan.Anchors.FirstOrDefault(place => place.Kind == "DragStrip") is not { } anchor) return null;
        var start = world.PoseOf(anchor);
        return new(world.Beside(start, -Apart / 2), world.Beside(start, Apart / 2), Zone.Across(world, world.Beside(start, 0, Metres), 2));
    }
}
