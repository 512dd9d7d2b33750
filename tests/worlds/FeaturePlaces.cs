using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Every place in a world where a feature sets down a car, a person or an animal, with the room that it needs.</summary>
static class FeaturePlaces
{
    static readonly Vector2 car = new(2, 4.6f), trailer = new(8, 10), person = new(0.6f, 0.6f), stop = new(5, 5);

    public static IEnumerable<(string Name, Pose Pose, Vector2 Room)> In(WorldLayout world) =>
    [
        .. Missions(world), .. Races(world),
        .. Named("free bay", world.FreeBays, car),
        .. world.Plan.Anchors.Where(place => !PlaceKinds.IsSight(place)).SelectMany(place => Named($"{place.Kind} {place.Id}", [world.PoseOf(place)], stop)),
        .. world.Plan.Anchors.Where(place => place.Kind == "Snowman").SelectMany(place => Named($"{place.Kind} {place.Id}", [world.PoseOf(place)], person)),
        .. Named("pickup", world.Pickups.Select(place => Pose.Identity with { Position = place }), person),
        .. Named("pumpkin", world.Pumpkins.Select(place => Pose.Identity with { Position = place }), person),
    ];

    static IEnumerable<(string, Pose, Vector2)> Missions(WorldLayout world) =>
    [
        .. FindKeyPlace.In(world).SelectMany(place => Named("find key", [place.Start, .. place.Hidden], trailer)),
        .. PackagePlace.In(world).SelectMany(place => Named("package", [place.Start, .. place.Yards], trailer)),
        .. FeedAnimalPlace.In(world).SelectMany(place => Named("feed animal", [place.Start, .. place.Animals], trailer)),
        .. TaxiPlace.In(world).SelectMany(place => Named("taxi", [place.Start, .. place.Ends.Select(end => end.Stop)], car)),
        .. TaxiPlace.In(world).SelectMany(place => Named("passenger", [place.Passenger, .. place.Ends.Select(end => end.Exit)], person)),
        .. SpeedPlace.In(world).SelectMany(place => Named("speed", [place.Start, place.Line.Pose], car)),
        .. PursuitPlace.In(world).SelectMany(place => Named("pursuit", [place.Start, place.Route.At(0), place.Route.At(0) with { Position = place.Route.At(0).Position - 5 * Vector3.UnitX }], car)),
        .. PursuitPlace.In(world).SelectMany(place => Named("witness", [place.Witness], person)),
        .. RescueFriendPlace.In(world).SelectMany(place => Named("rescue", [place.Start, .. place.Ends.SelectMany(end => (Pose[])[end.Friend, end.Police])], car)),
    ];

    static IEnumerable<(string, Pose, Vector2)> Races(WorldLayout world) =>
    [
        .. DragStrip.In(world) is { } strip ? Named("drag strip", [strip.First, strip.Second, strip.Finish.Pose], car) : [],
        .. StreetRace.In(world) is { } race ? Named("street race", [.. race.Spots, .. race.Routes.SelectMany(route => route)], car) : [],
        .. ChaseQuest.In(world) is { } quest ? Named("chase quest", [.. quest.Areas.Select((_, i) => quest.Start(i)), quest.End.Pose, .. quest.Areas.SelectMany(area => area.Slots)], car) : [],
        .. QuestArea.In(world).SelectMany(area => Named("quest area", area.Slots, car)),
        .. DriftCourse.In(world).SelectMany(course => Named("drift", [course.Start, course.Course.At(0), course.Finish.Pose], car)),
        .. DriftCourse.In(world).SelectMany(course => Named("drift giver", [course.Giver], person)),
        .. FootballField.In(world).SelectMany(field => Named("football", field.Cars, car)),
        .. TrafficDrive.In(world).SelectMany(drive => Named("traffic driving", [.. drive.Spawns, drive.Finish.Pose], car)),
        .. ParkingRace.In(world).SelectMany(half => Named("parking race", [half.Start, half.Arrival], car)),
    ];

    static IEnumerable<(string, Pose, Vector2)> Named(string name, IEnumerable<Pose> places, Vector2 room) =>
        places.Select((place, i) => ($"{name} {i}", place, room));
}
