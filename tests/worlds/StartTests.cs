using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class StartTests : WorldTest
{
    public static TheoryData<string> Names => [.. MapCatalogue.Scenes.Select(scene => scene.Name)];

    /// <summary>Alone, with others, and wherever he is stuck.</summary>
    [Theory, MemberData(nameof(Names))]
    public void A_ride_begins_and_goes_on_where_one_drives_off(string name)
    {
        var row = MapCatalogue.Scenes.Single(scene => scene.Name == name);
        var world = Worlds.Of(row.World);
        var map = new SceneObject("World").Add(new WorldMap(world, row.Region) { Begins = row.Shows });
        HashSet<Vector3> bays = [.. world.ParkingBays.Where(bay => bay.Kind is "lot" or "meadow").Select(bay => bay.Pose.Position)];
        bool IsOnRoad(Pose place) => bays.Contains(place.Position) || world.Strips.Any(strip =>
            Lines.Nearest(strip.Path, new(place.Position.X, place.Position.Z)).Away < strip.HalfWidth);
        bool IsAtRightEdge(Pose place) => world.Strips.Any(strip =>
        {
            const float edge = 3.4f;
            var (away, along) = Lines.Nearest(strip.Path, new(place.Position.X, place.Position.Z));
            if (away > strip.HalfWidth || away < strip.HalfWidth - edge) return false;
            var middle = world.PoseOn(strip, along, 0);
            float right = middle.Inward(place).Position.X, ahead = Vector3.Dot(middle.Forward, place.Forward);
            return MathF.Abs(ahead) > 0.95f && (strip.IsOneWay || right * ahead > 0);
        });
        Assert.All(map.Starts.Concat(map.SpawnPoints.Select(start => start.Pose)), start => Assert.True(IsOnRoad(start), $"{start.Position}"));
        var (low, size) = (map.Region.Low, map.Region.High - map.Region.Low);
        for (int i = 0; i < 25; i++)
        {
            var at = low + size * new Vector2(i % 5 + 0.5f, i / 5 + 0.5f) / 5;
            var stuck = map.OnGround(at);
            Pose[] sides = [.. map.Roadsides(stuck, Vector3.UnitZ, 0.9f).Take(24)];
            Assert.NotEmpty(sides);
            Assert.All(sides, place => Assert.True(IsAtRightEdge(place), $"{place.Position} for {at}"));
            Assert.NotNull(world.Walkside(sides[0].Position));
        }
        // Nobody is taken back over the river, nor off a road that leads out of the region.
        foreach (var strip in world.Strips)
        {
            if (strip.Length < 100 || strip.Edge.Kind is RoadKind.Slip or RoadKind.Runway || strip.Edge.Kind.IsTrack() || map.Region.Contains(strip.Path[0])) continue;
            var there = strip.Path.Where(map.Region.Contains).DefaultIfEmpty(strip.At(50, 0).Position).First();
            var side = map.Roadsides(map.OnGround(there), Vector3.UnitZ, 0.9f).First().Position;
            Assert.InRange(Vector2.Distance(new(side.X, side.Z), there), 0, 60);
        }
        if (row.World != "country" || row.Region is not null) return;
        // Nobody is taken from the lake to the village.
        var lake = map.Plan.Regions["lake"];
        var middle = map.OnGround((lake.Low + lake.High) / 2);
        Assert.All(map.Roadsides(middle, Vector3.UnitZ, 0.9f).Take(24), place => Assert.InRange(Vector3.Distance(place.Position, middle), 0, 700));
        // Alone and with others one begins at the sight that the card shows.
        if (row.Shows == "lake") Assert.All([map.Starts.First().Position, SpawnablePoint.Meeting], start => Assert.True(lake.Contains(new(start.X, start.Z)), $"{start}"));
    }
}
