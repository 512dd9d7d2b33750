using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A platform on which the last car wins. Each round lights a smaller zone, in which one has to be when its time is up.</summary>
/// <param name="Outside">Below the platform and round it: whoever falls comes through here.</param>
/// <param name="Centres">Of the zones that a match picks from.</param>
/// <param name="Slots">Where the cars begin, by the numbers of their players.</param>
/// <param name="Spawns">Where cars come in and wait.</param>
public sealed record Arena(Zone Outside, IReadOnlyList<Vector3> Centres, IReadOnlyList<Pose> Slots, IReadOnlyList<Pose> Spawns)
{
    const float Below = 3, Around = 300;

    /// <summary>Metres round the centre that count as inside, for each round.</summary>
    public static readonly IReadOnlyList<int> Radii = [40, 32, 24, 16, 10];

    public static Arena? In(WorldLayout world)
    {
        Pose[] Of(string kind) => [.. world.Plan.Anchors.Where(place => place.Kind == kind).Select(world.PoseOf)];
        return Of("ArenaZone") is { Length: > 0 } zones
            ? new(new(Pose.Identity with { Position = world.OnGround(Vector2.Zero) - Below * Vector3.UnitY }, Around, Around),
                [.. zones.Select(zone => zone.Position)], Of("ArenaSlot"), Of("ArenaSpawn")) : null;
    }
}
