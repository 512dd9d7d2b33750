using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The traffic of each world without its houses.</summary>
public sealed class TrafficTests : WorldTest
{
    /// <summary>Whoever finds a fault in the traffic can play it again.</summary>
    const int Seed = 1;

    WorldLayout layout = null!;

    public override void Dispose()
    {
        TrafficCar.Seeds = Random.Shared;
        base.Dispose();
    }

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Nobody_stands_for_ever_or_leaves_the_road(string world)
    {
        TrafficCar.Seeds = new(Seed);
        Catalogue.Fill();
        layout = Worlds.Of(world);
        StreetPlan streets = new(layout, []);
        World.Begin();
        var root = new SceneObject("Streets");
        streets.Build(root, root.Add(new WorldMap(layout)), root.Add(new TrafficSignals(layout, [])));
        var spawner = root.GetBelow<TrafficSpawner>()!;
        // Without a cache that takes longer than the ten minutes of the game.
        while (!spawner.Shaping.IsCompleted) Thread.Sleep(10);
        spawner.totalCars = 24;
        spawner.Blueprints.RemoveRange(1, spawner.Blueprints.Count - 1);
        var stood = new Dictionary<TrafficCar, float>();
        for (int i = 0; i < 10 * 60 * 10; i++)
        {
            World.Frame(0.1f);
            foreach (var car in TrafficCar.All)
            {
                stood[car] = car.Speed > 0.1f ? 0 : stood.GetValueOrDefault(car) + 0.1f;
                if (stood[car] >= 80 || car.Loose)
                    Assert.Fail($"{(car.Loose ? "hit" : "stands")} at {car.Object.Position} after {i / 10} s{Around(car)}");
                if (i % 20 == 0) Assert.True(IsOnRoad(car.Object.Position), $"off the road at {car.Object.Position} after {i / 10} s");
            }
        }
        Assert.Equal(24, TrafficCar.All.Count);
    }

    static string Around(TrafficCar car) => string.Concat(TrafficCar.All
        .Where(other => Vector3.Distance(other.Object.Position, car.Object.Position) < 40)
        .Select(other => $"\n  {other.Object.Position:0.0} looks {other.Object.Forward:0.0}, {other.Speed:0.0} m/s, turns {other.Turning}"));

    /// <summary>Junctions reach as far as the widest road beyond the ends of the strips; their corners are round, and wide where two arms meet at a sharp angle.</summary>
    bool IsOnRoad(Vector3 place) =>
        layout.Graph.Edges.Any(edge => Lines.Nearest(edge.Path, new(place.X, place.Z)) is var (away, along)
            && away < RoadSizes.HalfWidth(edge) + (IsInJunction(edge, along) ? 4 : 0))
        || layout.Graph.Nodes.Any(node => Vector2.Distance(node.Position, new(place.X, place.Z)) < RoadSizes.RoundaboutOuter + 4);

    bool IsInJunction(Edge edge, float along) =>
        layout.StripOf(edge) is not { } strip || along <= strip.Along + 1 || along >= strip.Along + strip.Length - 1;
}
