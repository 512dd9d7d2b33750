using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The line that leads to a target.</summary>
public class RouteTests : WorldTest
{
    readonly DGraph graph;

    public RouteTests() => graph = new SceneObject("Navigation").Add(new DGraph(Worlds.Ocean));

    static Vector3 Junction(string name) => Worlds.Ocean.RouteNodes[Worlds.Ocean.Graph.Nodes.FindIndex(node => node.Name == name)].Position;

    IReadOnlyList<Vector3> Lead(Pose from, Vector3 to)
    {
        graph.SetNewEndNode(to);
        graph.Lead(from, graph.endNode!);
        return graph.Line;
    }

    [Theory]
    [InlineData("Lighthouse Corner", "Wheel Corner", true)]
    [InlineData("West Gate", "Hill Gate", true)]
    [InlineData("Clock Street & Opera Street", "Clock Street & Captain Street", false)]
    public void Only_a_planted_middle_keeps_one_from_turning_on_the_spot(string from, string to, bool divided)
    {
        var course = Worlds.Ocean.Courses.Through(from, to)!;
        var car = course.At(course.Length * 0.25f);
        var line = Lead(car, Junction(from));
        Assert.Equal(divided, Vector3.Dot(line[2] - line[1], car.Forward) > 0);
        Assert.Equal(Junction(from), line[^1]);
        // It turns back at a junction, and nowhere before.
        for (int i = 2; i < line.Count; i++)
            if (Vector3.Dot(Vector3.Normalize(line[i - 1] - line[i - 2]), Vector3.Normalize(line[i] - line[i - 1])) < -0.9f)
                Assert.Contains(Worlds.Ocean.Graph.Nodes, node => Vector2.Distance(node.Position, new(line[i - 1].X, line[i - 1].Z)) < 1);
    }

    [Fact]
    public void The_line_leaves_the_road_for_what_lies_beside_it()
    {
        var course = Worlds.Ocean.Courses.Through("West Gate", "Bridgehead")!;
        var (road, target) = (course.At(400), course.At(400).Outward(Pose.Identity with { Position = new(25, 0, 0) }).Position);
        var line = Lead(course.At(100), target);
        Assert.Equal(target, line[^1]);
        Assert.InRange(Vector3.Distance(line[^2], road.Position), 0, 16);
    }

    [Fact]
    public void A_corner_is_marked_until_one_is_there()
    {
        var corner = Junction("Clock Street & Captain Street");
        var course = Worlds.Ocean.Courses.Through("Clock Street & Opera Street", "Clock Street & Captain Street", "Garden Street & Captain Street")!;
        graph.Object.Add(new BendArrows());
        int turn = Enumerable.Range(0, (int)course.Length).First(metres => Vector3.Distance(course.At(metres).Position, corner) < 10);
        for (int along = turn - 100; along < turn; along += 4)
        {
            Lead(course.At(along), course.At(course.Length).Position);
            World.Run(0.05f);
            Assert.Contains(graph.Object.Children, child => child.Name == "Ribbon");
        }
        // Whoever changes his mind there goes straight on.
        Lead(course.At(turn - 4), Junction("Harbour Quay & Clock Street"));
        World.Run(0.05f);
        Assert.DoesNotContain(graph.Object.Children, child => child.Name == "Ribbon");
    }

    [Fact]
    public void A_way_is_as_short_as_the_roads_allow()
    {
        var far = Worlds.Ocean.RoadDistances(Junction("West Gate"));
        var start = graph.GetClosestNodeToPosition(Junction("West Gate"));
        foreach (string name in (string[])["Star Crossing", "Belvedere Fork", "Runway South"])
        {
            var path = graph.GetShortestPath(start, graph.GetClosestNodeToPosition(Junction(name)));
            // A few metres may save a corner.
            Assert.InRange(path.length - far[path.nodes[^1].Number], -0.5f, 25);
        }
        Assert.Equal(0, graph.GetShortestPath(start, start).length);
    }

    /// <summary>That is how a stuck car is set down.</summary>
    [Fact]
    public void It_is_known_which_side_of_a_street_leads_on()
    {
        var course = Worlds.Ocean.Courses.Through("Clock Street & Opera Street", "Clock Street & Captain Street")!;
        var there = course.At(course.Length * 0.4f);
        Lead(there, course.At(course.Length).Position);
        Assert.True(graph.LeadsOn(there));
        Assert.False(graph.LeadsOn(there with { Rotation = Euler.Along(-there.Forward) }));
    }

    [Fact]
    public void A_place_chosen_on_the_map_is_led_to_until_one_is_there_or_it_is_gone()
    {
        SceneObject guide = new("Guide"), house = new("House") { LocalPosition = Junction("Vine Circus") }, shop = new("Shop");
        guide.Add(new RouteTarget());
        var (home, other) = (house.Add(new MapMark(MissionType.house)), shop.Add(new MapMark(MissionType.cafe)));
        MapMark.Chosen = home;
        World.Run(0.1f);
        Assert.Equal(house.Position, graph.endNode?.Position);
        MapMark.Chosen = other;
        shop.Active = false;
        World.Run(0.1f);
        Assert.Equal((null, null), (MapMark.Chosen, graph.endNode));
    }

    [Fact]
    public void A_target_that_is_gone_takes_the_line_along()
    {
        var car = Worlds.Ocean.Courses.Through("West Gate", "Bridgehead")!.At(100);
        Assert.NotEmpty(Lead(car, Junction("Vine Circus")));
        graph.SetNewEndNode(default);
        Assert.Empty(graph.Line);
        Assert.Null(graph.endNode);
    }
}
