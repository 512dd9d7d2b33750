using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

/// <summary>The worlds as plans: nothing of them is built here.</summary>
public class PlanTests
{
    static WorldLayout Ocean => Worlds.Ocean;

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void One_can_drive_everywhere(string world)
    {
        var faults = PlanCheck.Faults(Worlds.Of(world));
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(30)));
    }

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Free_bays_lie_all_over_the_town(string id)
    {
        var bays = Worlds.Of(id).FreeBays;
        Assert.InRange(bays.Count, 24, 30);
        Assert.All(Pairs(bays.Select(bay => bay.Position)), pair => Assert.True(pair > 60));
    }

    static IEnumerable<float> Pairs(IEnumerable<Vector3> places) =>
        places.SelectMany((a, i) => places.Skip(i + 1).Select(b => Vector3.Distance(a, b)));

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Each_jump_lies_on_a_track(string id)
    {
        var world = Worlds.Of(id);
        Assert.Equal(world.Plan.Jumps.Length, world.Strips.Sum(strip => strip.Mounds.Length));
    }

    [Theory, InlineData(-1106, 500), InlineData(1106, -20)]
    public void Maps_draw_no_shore_where_the_sea_goes_on_beyond_the_border(float x, float z) =>
        Assert.Contains(Lakes.Of(Worlds.Of("bay").Plan), lake => Lines.Encloses(lake, new(x, z)));

    [Fact]
    public void A_bridge_leads_from_bank_to_bank_over_water()
    {
        var valley = Worlds.Of("country");
        var bridge = valley.Strips.Single(strip => strip.Edge.Street == "Old Bridge");
        float middle = (bridge.Span.From + bridge.Span.To) / 2;
        Assert.True(valley.IsWater(bridge.At(middle, 0).Position));
        Assert.True(valley.Ground(bridge.At(middle, 0).Position) < WorldPlan.WaterLevel);
        Assert.All(Enumerable.Range(0, 20), i => Assert.InRange(valley.On(bridge, bridge.Length * i / 19, 0).Y,
            MathF.Min(bridge.Banks.From, bridge.Banks.To) - 1, MathF.Max(bridge.Banks.From, bridge.Banks.To) + 4));
        Assert.False(valley.IsWater(Vector2.Zero));
    }

    /// <summary>Newcomers of a shared drive wait there.</summary>
    [Fact]
    public void The_middle_of_the_ocean_city_is_empty_and_level()
    {
        Assert.Equal(0, Ocean.Ground(Vector2.Zero), 2);
        Assert.DoesNotContain(Ocean.Graph.Edges, edge => Lines.Nearest(edge.Path, Vector2.Zero).Away < 40);
    }

    [Fact]
    public void Lights_let_one_road_drive_at_a_time()
    {
        var groups = Ocean.LightGroups.ToList();
        Assert.True(groups.Count > 15);
        Assert.All(groups, group => Assert.InRange(group.Phases.Count, 2, 3));
        Assert.All(groups.SelectMany(group => group.Phases),
            arms => Assert.All(arms, arm => Assert.InRange(MathF.Abs(Vector2.Dot(arm.Forward, arms[0].Forward)), 0.8f, 1.01f)));
    }

    /// <summary>Signs and traffic follow the same rule.</summary>
    [Fact]
    public void One_road_goes_first_where_no_lights_stand()
    {
        Priority[] At(string node) => [.. Ocean.Approaches.Where(arm => arm.Node.Name == node)
            .OrderBy(arm => arm.Strip.Edge.Street, StringComparer.Ordinal).Select(Ocean.PriorityOf)];
        // Two equal streets cross; a country road joins another, and a motorway; a track joins a road.
        Assert.Equal([Priority.First, Priority.First, Priority.Last, Priority.Last], At("Mercato Street & Place Street"));
        Assert.Equal([Priority.First, Priority.First, Priority.Last], At("Belvedere Fork"));
        Assert.Equal([Priority.Last, Priority.First, Priority.First], At("Ring Motorway & Quarry Road"));
        Assert.Equal([Priority.First, Priority.First, Priority.Last], At("Shepherd Gate"));
        Assert.All(Ocean.Graph.Nodes.Where(node => node.Control == Control.Stop), node => Assert.Contains(Priority.First, At(node.Name)));
    }

    /// <summary>Numbers of places travel between players.</summary>
    [Fact]
    public void The_same_plan_gives_the_same_places()
    {
        WorldLayout a = Ocean, b = Worlds.Lay(OceanPlan.Create());
        Assert.Equal(a.FreeBays, b.FreeBays);
        Assert.Equal(a.Pickups, b.Pickups);
        Assert.Equal(a.KerbBays.Select(bay => bay.Taken), b.KerbBays.Select(bay => bay.Taken));
        Assert.Equal(new LaneNet(a).Lanes.Select(lane => lane.Points[0].Position), new LaneNet(b).Lanes.Select(lane => lane.Points[0].Position));
    }
}
