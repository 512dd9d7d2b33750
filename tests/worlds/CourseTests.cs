using System.Numerics;

namespace Quarv.Tests;

/// <summary>Drives along the lanes of a world.</summary>
public class CourseTests
{
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void A_round_trip_keeps_to_its_lanes_and_never_jumps(string id)
    {
        var world = Worlds.Of(id);
        var lanes = new LaneNet(world).Lanes.SelectMany(lane => lane.Points.Concat(lane.Connectors.SelectMany(way => way.Points)))
            .Select(point => point.Position).ToList();
        Assert.All(world.Plan.Loops, loop =>
        {
            var course = world.Courses.Through(loop.Via)!;
            Assert.True(course.IsRound);
            Assert.All(course.Line.Zip(course.Line.Skip(1), Vector3.Distance), step => Assert.True(step < 16, $"{loop.Name} jumps {step:0} m"));
            Assert.All(course.Every(40), place => Assert.True(lanes.Min(lane => Vector3.Distance(lane, place.Position)) < 7));
        });
    }

    [Fact]
    public void Places_on_a_course_look_where_it_goes()
    {
        var course = Worlds.Ocean.Courses.Through("Lighthouse Corner", "Wheel Corner", "West Gate")!;
        Assert.InRange(course.Length, 900, 1500);
        var places = course.Every(50).ToList();
        Assert.InRange(Vector3.Distance(places[^1].Position, course.Line[^1]), 0, 0.01f);
        Assert.All(places.Zip(places.Skip(1)),
            pair => Assert.True(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, pair.First.Rotation), pair.Second.Position - pair.First.Position) > 0));
        Assert.Null(Worlds.Ocean.Courses.Through("Lighthouse Corner", "Nowhere"));
    }
}
