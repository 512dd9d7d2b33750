using System.Numerics;

namespace Quarv;

/// <summary>
/// Where one has to stand still before going on. It looks to the left of whoever arrives, for the rule counts half a circle from there.
/// </summary>
public sealed record StopZone(Approach Arm, Zone Zone)
{
    const float Long = 6;

    public static IEnumerable<StopZone> In(WorldLayout world) =>
        from arm in world.Approaches
        where world.MustStop(arm)
        let lanes = Zone.Across(world, arm.Strip, arm.Before(Long / 2), arm.Way, Long)
        select new StopZone(arm, new(lanes.Pose with {
            Rotation = lanes.Pose.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI / 2) }, lanes.Length, lanes.Width));
}
