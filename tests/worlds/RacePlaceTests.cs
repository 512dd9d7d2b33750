using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Where players race each other.</summary>
public class RacePlaceTests
{
    static WorldLayout City => Worlds.Ocean;

    public static TheoryData<string> Racing => Worlds.With(MapFeatures.Races);

    static Vector3 Ahead(Pose pose) => Vector3.Transform(Vector3.UnitZ, pose.Rotation);

    [Theory, MemberData(nameof(Racing))]
    public void The_drag_strip_is_dead_straight_and_level_and_leaves_room_to_stop(string id)
    {
        var city = Worlds.Of(id);
        var strip = DragStrip.In(city)!;
        Assert.Equal(0, Vector3.Dot(strip.Second.Position - strip.First.Position, Ahead(strip.First)), 2);
        foreach (var mark in (Pose[])[strip.First, strip.Second])
            for (float metres = 0; metres <= DragStrip.Metres + DragStrip.RunOut; metres += 10)
            {
                var at = city.Beside(mark, 0, metres);
                var (road, along) = city.StripAt(at.Position);
                Assert.InRange(Vector3.Distance(city.On(road, along, 0), at.Position), 0, road.HalfWidth - 1);
                Assert.Equal(mark.Position.Y, at.Position.Y, 2);
            }
        Assert.True(strip.Finish.Holds(city.Beside(strip.First, 0, DragStrip.Metres).Position));
        // Each has a lane of his own, and the town's traffic turns into none of them.
        var own = city.StripAt(strip.First.Position).Strip;
        float aside = Vector3.Distance(strip.First.Position, strip.Second.Position) / 2;
        Assert.Contains(Enumerable.Range(0, own.Lanes(1)), lane => MathF.Abs(MathF.Abs(own.Lane(lane, 1)) - aside) < 0.3f);
    }

    [Theory, MemberData(nameof(Racing))]
    public void Street_races_look_at_their_road_and_lead_through_the_city(string id)
    {
        var city = Worlds.Of(id);
        var race = StreetRace.In(city)!;
        Assert.All(race.Spots, spot =>
        {
            float Away(float metres) => city.Beside(spot, 0, metres) is var at && city.StripAt(at.Position) is var (road, along) ? Vector3.Distance(city.On(road, along, 0), at.Position) : 0;
            Assert.True(Away(4) < Away(0) - 3);
        });
        // Nothing is built where a car stands with all its corners.
        Assert.All(race.Spots, spot => Assert.All((Vector3[])[new(1, 0, 2.3f), new(-1, 0, 2.3f), new(1, 0, -2.3f), new(-1, 0, -2.3f)],
            corner => Assert.Contains(city.Clearings, place => place.IsBlockedBy(Vector3.Transform(corner, spot.Rotation) + spot.Position, new(0.3f)))));
        Assert.All(race.Routes, route =>
        {
            Assert.InRange(route.Zip(route.Skip(1), (a, b) => Vector3.Distance(a.Position, b.Position)).Sum() + 300, 2600, 4000);
            Assert.InRange(Vector3.Distance(race.Spots[0].Position, route[0].Position), 60, 350);
        });
    }

    /// <summary>Whoever is more than 50 m away for five seconds has lost it.</summary>
    [Theory, MemberData(nameof(Racing))]
    public void The_chased_car_sets_off_before_the_eyes_of_those_who_gather(string id)
    {
        var quest = ChaseQuest.In(Worlds.Of(id))!;
        Assert.Equal(3, quest.Areas.Count);
        for (int i = 0; i < quest.Areas.Count; i++)
        {
            var start = quest.Start(i).Position;
            Assert.All(quest.Areas[i].Slots, slot =>
            {
                Assert.InRange(Vector3.Distance(slot.Position, start), 0, MultiplayerQuestGuilty.maxDistance - 5);
                Assert.True(Vector3.Dot(Ahead(slot), start - slot.Position) > 0);
            });
            // Behind a limousine somebody else finds room.
            Assert.True(Vector3.Distance(quest.Areas[i].Slots[0].Position, quest.Areas[i].Slots[2].Position) > 5.6f);
            Assert.True(quest.Route.Length - quest.Route.Past(start) > 400);
        }
    }

    [Fact]
    public void Traffic_levels_pass_several_lights() => Assert.All(TrafficDrive.In(City), drive =>
    {
        Assert.InRange(drive.Course.Length, 500, 900);
        var lights = City.Graph.Nodes.Where(node => node.Control == Control.Lights
            && drive.Course.Line.Any(place => Vector2.Distance(new(place.X, place.Z), node.Position) < 12));
        Assert.InRange(lights.Count(), 2, 6);
        Assert.Equal(4, drive.Spawns.Select(spawn => spawn.Position).Distinct().Count());
    });

    [Fact]
    public void Both_halves_of_the_car_park_are_equally_hard()
    {
        var halves = ParkingRace.In(City);
        Assert.Equal(halves[0].Stops.Select(stop => stop.Kind), halves[1].Stops.Select(stop => stop.Kind));
        Assert.True(halves[0].Stops.Select(stop => stop.Kind).Distinct().Count() >= 6);
        foreach (var (a, b) in halves[0].Stops.Zip(halves[1].Stops))
            Assert.Equal(Vector3.Distance(halves[0].Start.Position, a.Pose.Position),
            Vector3.Distance(halves[1].Start.Position, b.Pose.Position), 1f);
    }

    public static TheoryData<string> Ranked =>
        [.. Quarv.Content.MapCatalogue.Scenes.Where(scene => scene.Features.HasFlag(MapFeatures.RankedRace)).Select(scene => scene.Name)];

    /// <summary>Both drive about five minutes to another place, on asphalt, with nothing over them.</summary>
    [Theory, MemberData(nameof(Ranked))]
    public void A_ranked_course_leads_over_open_asphalt(string scene)
    {
        var world = Worlds.Of(Quarv.Content.MapCatalogue.Scenes.Single(row => row.Name == scene).World);
        var course = RankedRace.In(world, scene)!.Course;
        Assert.InRange(course.Length, 5000, 6000);
        Assert.True(Vector3.Distance(course.Line[0], course.Line[^1]) > 300);
        var strips = course.Every(20).Select(place => world.StripAt(place.Position).Strip).Distinct().ToList();
        Assert.DoesNotContain(strips, strip => strip.Edge.Kind.IsTrack() || strip.Edge.Over == Over.Deck);
        Assert.Contains(course.Every(20), place => Enumerable.Range(0, 16).Any(i =>
            world.IsWater(new(place.Position.X + 75 * MathF.Cos(i * MathF.PI / 8), place.Position.Z + 75 * MathF.Sin(i * MathF.PI / 8)))));
    }

    /// <summary>Any long round will do.</summary>
    [Fact]
    public void A_ranked_race_has_all_that_two_racers_need()
    {
        var course = City.Courses.Through(City.Plan.Loops.Single(loop => loop.Name == "The Big Round").Via)!;
        var race = RankedRace.On(City, course);
        Assert.InRange(Vector3.Distance(race.First.Position, race.Second.Position), 3, 8);
        Assert.Equal(2, race.Checkpoints.Count);
        Assert.All(race.Waypoints.Zip(race.Waypoints.Skip(1), (a, b) => Vector3.Distance(a.Position, b.Position)),
            metres => Assert.InRange(metres, 10, 26));
        // Wherever a car is on a piece of road, it finds safe ground to the east and to the west.
        Vector2[][] safe = [.. race.SafeGround.Select(band => band.Left.Concat(band.Right.Reverse())
            .Select(place => new Vector2(place.X, place.Z)).ToArray())];
        Assert.All(race.SafeGround, band => Assert.All((float[])[-RankedRace.LooksAside, RankedRace.LooksAside],
            aside => Assert.Contains(safe, outline => Lines.Encloses(outline, new(band.Pose.Position.X + aside, band.Pose.Position.Z)))));
        course = race.Course;
        Assert.All(race.Checkpoints.Append(race.Finish),
            gate => Assert.Contains(course.Line.Zip(course.Line.Skip(1), (a, b) => Vector3.Lerp(a, b, 0.5f)).Concat(course.Line),
            place => gate.Holds(place)));
    }

    [Fact]
    public void Drift_courses_wind_through_the_docks() => Assert.All(DriftCourse.In(City), drift =>
    {
        Assert.InRange(drift.Course.Length, 600, 800);
        Assert.True(drift.Course.Bends(40).Count() >= 2);
        Assert.True(City.Plan.Regions["docks"].Contains(new(drift.Start.Position.X, drift.Start.Position.Z)));
    });

    [Fact]
    public void The_arena_holds_every_zone_and_every_car()
    {
        var world = Worlds.Of("arena");
        var arena = Arena.In(world)!;
        Assert.Equal((8, 4, 8), (arena.Centres.Count, arena.Slots.Count, arena.Spawns.Count));
        Assert.Equal(5, Arena.Radii.Count);
        bool IsOn(Vector3 place) => Lines.Encloses(world.Plan.Land[0], new(place.X, place.Z));
        Assert.All(arena.Centres, centre => Assert.All((Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ],
            side => Assert.True(IsOn(centre + side * Arena.Radii[^1]))));
        Assert.All(arena.Slots.Concat(arena.Spawns),
            place => Assert.True(IsOn(place.Position + 5 * Ahead(place)) && IsOn(place.Position - 5 * Ahead(place))));
        Assert.All(arena.Spawns.SelectMany((a, i) => arena.Spawns.Skip(i + 1).Select(b => Vector3.Distance(a.Position, b.Position))),
            apart => Assert.True(apart >= 12));
        Assert.True(arena.Outside.Pose.Position.Y < arena.Slots[0].Position.Y - 1);
    }
}
