using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Players gather in one of these areas and then follow a slow car to its end.</summary>
public sealed record ChaseQuest(IReadOnlyList<QuestArea> Areas, Course Route, Zone End)
{
    const int Count = 3;

    /// <summary>Metres from the road at most: from farther away nobody could keep close from the start.</summary>
    const float Beside = 30;

    /// <summary>Metres that it drives until it passes them.</summary>
    const float Before = 25;

    /// <summary>Where the car sets off, once players have gathered in an area.</summary>
    public Pose Start(int area) => Route.At(Route.Past(Areas[area].Zone.Pose.Position) - Before);

    public static ChaseQuest? In(WorldLayout world)
    {
        if (world.CoursesOf("ChaseQuest").FirstOrDefault() is not { } route) return null;
        var places = from place in world.Clearings
                     where place.IsPaved
                     let along = route.Past(place.Pose.Position)
                     where Vector3.Distance(route.At(along).Position, place.Pose.Position) < Beside
                     orderby along
                     select QuestArea.On(world, place);
        return new([.. places.Take(Count)], route, Zone.Across(world, route.At(route.Length - 8), 4));
    }
}

/// <summary>Where players meet, with room for six cars.</summary>
public sealed record QuestArea(Zone Zone, IReadOnlyList<Pose> Slots)
{
    const int Count = 4;

    /// <summary>In all quarters, for quests that open any of them.</summary>
    public static IReadOnlyList<QuestArea> In(WorldLayout world) =>
        [.. WorldLayout.Spread([.. world.Clearings.Where(place => place.IsPaved)], place => place.Pose.Position, Count)
        .Select(place => On(world, place))];

    /// <summary>Two abreast: so wide is the way out to the road. Into it they reach, as long cars need room behind each other.</summary>
    public static QuestArea On(WorldLayout world, Clearing place) =>
        new(new(place.Pose, 2 * Clearing.Radius, 2 * Clearing.Radius), [.. world.Rows(world.Beside(world.ToRoad(place), 0, 0.9f), 2, 3, 3.8f, 5.7f)]);
}
