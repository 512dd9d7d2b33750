using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where it counts what a light shows. The lamp looks at whoever arrives.</summary>
/// <param name="Crossing">What people walk over, before the line that counts for the light.</param>
public sealed record LightZone(Approach Arm, Zone Line, Zone Crossing, Pose Lamp)
{
    const float Thin = 1, FromJunction = 2.6f, Wide = 3;

    public static IEnumerable<LightZone> In(WorldLayout world) =>
        from arm in world.Approaches
        where arm.Node.Control == Control.Lights && arm.LanesIn > 0
        select new LightZone(arm, Zone.Across(world, arm.Strip, arm.Before(Thin / 2), arm.Way, Thin),
            Zone.Across(world, arm.Strip, arm.Before(FromJunction), arm.Way, Wide),
            WorldLayout.Facing(world.SignalOf(arm), -arm.Forward));
}
