using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Where driver missions begin and lead to.</summary>
public class MissionPlaceTests
{
    public static TheoryData<string> Cities => Worlds.With(MapFeatures.DriverMissions);

    static float ByRoad(string city, Pose from, Pose to) => new RoadReach(Worlds.Of(city), from.Position).To(to.Position);

    static Vector3 Ahead(Pose pose) => Vector3.Transform(Vector3.UnitZ, pose.Rotation);

    /// <summary>Two that offer themselves at one place could not be told apart, and all must be seen from everywhere.</summary>
    [Theory, MemberData(nameof(Cities))]
    public void Missions_begin_at_places_of_their_own(string city)
    {
        Pose[] starts =
        [
            .. FindKeyPlace.In(Worlds.Of(city)).Select(place => place.Start), .. TaxiPlace.In(Worlds.Of(city)).Select(place => place.Start),
            .. PackagePlace.In(Worlds.Of(city)).Select(place => place.Start), .. SpeedPlace.In(Worlds.Of(city)).Select(place => place.Start),
            .. PursuitPlace.In(Worlds.Of(city)).Select(place => place.Start), .. FeedAnimalPlace.In(Worlds.Of(city)).Select(place => place.Start),
            .. RescueFriendPlace.In(Worlds.Of(city)).Select(place => place.Start),
        ];
        var apart = starts.SelectMany((a, i) => starts.Skip(i + 1).Select(b => Vector3.Distance(a.Position, b.Position))).ToList();
        Assert.InRange(apart.Min(), 30, 3000);
        Assert.InRange(apart.Max(), 30, 3000);
    }

    [Theory, MemberData(nameof(Cities))]
    public void Rides_are_as_long_as_their_class_says(string city) => Assert.All(TaxiPlace.In(Worlds.Of(city)), place => Assert.All(place.Ends, end =>
    {
        float metres = ((float[])[600, 1100, 1800])[end.Class];
        Assert.InRange(ByRoad(city, place.Start, end.Stop), metres * 0.6f, metres * 1.5f);
    }));

    [Theory, MemberData(nameof(Cities))]
    public void A_key_lies_somewhere_in_one_neighbourhood(string city) => Assert.All(FindKeyPlace.In(Worlds.Of(city)), place =>
    {
        Assert.All(place.Hidden, hidden => Assert.InRange(Vector3.Distance(place.Hidden[0].Position, hidden.Position), 0, 230));
        // Within a hundred metres it shows itself.
        Assert.All(place.Hidden, hidden => Assert.InRange(Vector3.Distance(place.Start.Position, hidden.Position), 100, 900));
        Assert.InRange(ByRoad(city, place.Start, place.Hidden[0]), 300, 1100);
    });

    [Theory, MemberData(nameof(Cities))]
    public void Speed_lines_leave_room_to_speed_up_and_to_stop(string city) => Assert.All(SpeedPlace.In(Worlds.Of(city)), place =>
    {
        Assert.True(place.RunUp > 800);
        // Before and behind the line the road goes on in its direction.
        foreach (float metres in (float[])[-400, -200, 150, 290])
            Assert.InRange(Vector3.Distance(Worlds.Of(city).StripAt(Worlds.Of(city).Beside(place.Line.Pose, 0, metres).Position) is var (strip, along)
            ? Worlds.Of(city).On(strip, along, 0) : default, Worlds.Of(city).Beside(place.Line.Pose, 0, metres).Position), 0, 80);
    });

    [Theory, MemberData(nameof(Cities))]
    public void Whoever_flees_has_a_free_road_before_him_and_brakes_for_bends(string city) => Assert.All(PursuitPlace.In(Worlds.Of(city)), place =>
    {
        Assert.InRange(place.Route.Length, 3400, 4700);
        Assert.InRange(Vector3.Distance(place.Start.Position, place.Route.At(0).Position), 10, 60);
        Assert.True(Ahead(place.Route.At(0)).X > 0.9f);
        foreach (var (from, to, _) in place.Route.Bends(40))
            Assert.Contains(place.BrakeZones, zone => zone.Speed == 50 && zone.Zone.Holds(place.Route.At((from + to) / 2).Position));
    });

    [Theory, MemberData(nameof(Cities))]
    public void The_police_waits_on_the_road_before_the_friend(string city) => Assert.All(RescueFriendPlace.In(Worlds.Of(city)).SelectMany(place => place.Ends), end =>
    {
        Assert.InRange(Vector3.Distance(end.Friend.Position, end.Police.Position), 40, 110);
        Assert.True(Vector3.Dot(Ahead(end.Police), Vector3.Normalize(end.Friend.Position - end.Police.Position)) > 0.3f);
    });
}
