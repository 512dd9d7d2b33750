using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Players gather in one of these areas and then follow a slow car to its end.</summary>
public sealed record ChaseQuest(IReadOnlyList<QuestArea> Areas, Course Route, Zone End)
{
    const int Count = 3;

    public static ChaseQuest? In(WorldLayout world) => world.CoursesOf("ChaseQuest").FirstOrDefault() is { } route
        ? new([.. world.Clearings.Where(place => place.IsPaved).OrderBy(place => Vector3.DistanceSquared(place.Pose.Position, route.Line[0]))
            .Take(Count).Select(place => QuestArea.On(world, place))], route, Zone.Across(world, route.At(route.Length - 8), 4))
        : null;
}

/// <summary>Where players meet, with room for six cars.</summary>
public sealed record QuestArea(Zone Zone, IReadOnlyList<Pose> Slots)
{
    const int Count = 4;

    /// <summary>In all quarters, for quests that open any of them.</summary>
    public static IReadOnlyList<QuestArea> In(WorldLayout world) =>
        [.. WorldLayout.Spread([.. world.Clearings.Where(place => place.IsPaved)], place => place.Pose.Position, Count)
        .Select(place => On(world, place))];

    public static QuestArea On(WorldLayout world, Clearing place) =>
        new(new(place.Pose, 2 * Clearing.Radius, 2 * Clearing.Radius), [.. world.Rows(place.Pose, 3, 2, 3.8f, 6.5f)]);
}
