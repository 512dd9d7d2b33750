using Quarv.Engine;

namespace Quarv;

/// <summary>Across one arm of a junction. Whoever drives into it from the zone of another arm has turned as told.</summary>
public sealed record TurnZone(Approach Arm, Zone Zone, IReadOnlyDictionary<Approach, Turn> From)
{
    const float FromJunction = 7, Long = 3;

    public static IEnumerable<TurnZone> In(WorldLayout world) =>
        from junction in world.Approaches.GroupBy(arm => world.JunctionOf(arm.Node))
        where junction.Count() > 2
        from arm in junction
        select new TurnZone(arm, new(world.PoseOn(arm.Strip, arm.Before(MathF.Min(FromJunction, arm.Strip.Length / 2)), 0, -arm.Way),
            arm.Strip.HalfWidth * 2, Long),
            junction.Where(other => other != arm).ToDictionary(other => other, other => other.TurnTo(arm)));
}
