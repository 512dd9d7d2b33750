using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

/// The worlds as plans: nothing of them is built here.
public class PlanTests
{
    static WorldLayout Ocean => Worlds.Ocean;

    [Theory]
    [InlineData("ocean")]
    [InlineData("eldergate")]
    public void One_can_drive_everywhere(string world) => Assert.Empty(PlanCheck.Faults(Worlds.Of(world)));

    [Theory]
    [InlineData("ocean")]
    [InlineData("eldergate")]
    public void Features_find_their_places(string id)
    {
        var world = Worlds.Of(id);
        Assert.InRange(world.SpawnPoints.Count, 24, 30);
        Assert.All(Pairs(world.SpawnPoints.Select(spawn => spawn.Position)), pair => Assert.True(pair > 60));
        Assert.True(world.Footpaths.Count > 60);
        Assert.Equal(60, world.Pickups.Count);
        Assert.True(world.SpeedTraps.Count >= 4);
        Assert.Equal(40, world.OnPavements(40).Distinct().Count());
        foreach (string kind in (string[])["Valet", "Dealer", "CarWash", "Start", "ChristmasTree", "Snowman"]) Assert.Contains(world.Plan.Anchors, a => a.Kind == kind);
    }

    static IEnumerable<float> Pairs(IEnumerable<Vector3> places) => places.SelectMany((a, i) => places.Skip(i + 1).Select(b => Vector3.Distance(a, b)));

    /// What only this city holds: shops, houses, levels, a strip to race on, and the empty square where newcomers wait.
    [Fact]
    public void The_ocean_city_has_room_for_its_modes()
    {
        string[] Ids(string kind) => [.. Ocean.Plan.Anchors.Where(a => a.Kind == kind).Select(a => a.Id)];
        Assert.Equal(Enumerable.Range(1, 10).Select(i => $"EarningMoneyShop{i}"), Ids("Business"));
        Assert.Equal([.. Enumerable.Range(1, 5).Select(i => $"CharacterHouseID{i}"), "BurgerShop", "CaffeeShop"], Ids("House"));
        Assert.True(Ids("StreetRace").Length >= 8);
        Assert.Equal(2, Ids("Border").Length);
        Assert.Equal(8, Ocean.ParkingBays.Select(bay => bay.Kind).Distinct().Count());
        Assert.All(Ocean.ParkingBays.GroupBy(bay => bay.Kind), bays => Assert.True(bays.Count(bay => !bay.Taken) >= 4));
        Assert.True(Ocean.Plan.Loops.Length >= 3);

        Assert.Equal(0, Ocean.Ground(Vector2.Zero), 2);
        Assert.DoesNotContain(Ocean.Graph.Edges, edge => Lines.Nearest(edge.Path, Vector2.Zero).Away < 40);
        Assert.Contains(Ocean.Straights(650), run => MathF.Abs(Ocean.Ground(new(run.Start.Position.X, run.Start.Position.Z + 640)) - run.Start.Position.Y) < 0.01f);
    }

    [Fact]
    public void Roads_lead_through_named_junctions()
    {
        var drive = Ocean.Drive(25, "Lighthouse Corner", "Wheel Corner", "West Gate")!;
        Assert.InRange(drive.Count * 25, 900, 1300);
        Assert.All(drive.Zip(drive.Skip(1), Vector3.Distance), step => Assert.InRange(step, 15, 26));
        Assert.Null(Ocean.Drive(25, "Lighthouse Corner", "Nowhere"));

        var from = Ocean.SpawnPoints[0].Position;
        foreach (float metres in (float[])[600, 1100, 1800]) Assert.InRange(Vector3.Distance(from, Ocean.KerbsAt(from, metres).First().Pose.Position), metres * 0.4f, metres + 60);
    }

    [Fact]
    public void Lights_let_one_road_drive_at_a_time()
    {
        var groups = Ocean.LightGroups.ToList();
        Assert.True(groups.Count > 15);
        Assert.All(groups, group => Assert.InRange(group.Phases.Count, 2, 3));
        Assert.All(groups.SelectMany(group => group.Phases), arms => Assert.All(arms, arm => Assert.InRange(MathF.Abs(Vector2.Dot(arm.Forward, arms[0].Forward)), 0.8f, 1.01f)));
    }

    /// Numbers of places travel between players.
    [Fact]
    public void The_same_plan_gives_the_same_places()
    {
        WorldLayout a = Ocean, b = Worlds.Lay(OceanPlan.Create());
        Assert.Equal(a.SpawnPoints, b.SpawnPoints);
        Assert.Equal(a.Pickups, b.Pickups);
        Assert.Equal(a.KerbBays.Select(bay => bay.Taken), b.KerbBays.Select(bay => bay.Taken));
        Assert.Equal(new LaneNet(a).Lanes.Select(lane => lane.Points[0].Position), new LaneNet(b).Lanes.Select(lane => lane.Points[0].Position));
    }
}
