using System.Numerics;

namespace Quarv.Tests;

public sealed class CoveredRoadTests
{
    static WorldLayout City => Worlds.Ocean;

    [Fact]
    public void Only_what_lies_under_a_flyover_is_covered()
    {
        var covered = CoveredRoad.In(City).ToList();
        Assert.Contains(covered, zone => zone.Holds(City.OnGround(new(-960, -70))));
        Assert.All(covered, zone => Assert.Contains(City.Strips,
            strip => strip.Edge.Over == Over.Deck && Lines.Nearest(strip.Path, new(zone.Pose.Position.X, zone.Pose.Position.Z)).Away < 3));
    }

    /// <summary>Streets lead over it in the open air.</summary>
    [Fact]
    public void A_tunnel_is_covered_from_mouth_to_mouth()
    {
        var world = Worlds.Of("metro");
        var strip = world.Strips.Where(strip => strip.Edge.Over == Over.Tunnel).MaxBy(strip => strip.Length)!;
        var middle = world.On(strip, strip.Length / 2, 0);
        var covered = CoveredRoad.In(world).Single(zone => zone.Holds(middle) && MathF.Abs(zone.Pose.Position.Y - middle.Y) < 0.1f);
        Assert.InRange(covered.Length, 300, strip.Length - 120);
        Assert.InRange(world.Ground(new(middle.X, middle.Z)) - middle.Y, 6, 7);
        Assert.InRange(middle.Y, 0, 3);
        Assert.Contains(world.Strips, above => above.Edge.Over == Over.Ground && Lines.Nearest(above.Path, new(middle.X, middle.Z)).Away < 60);
    }

    /// <summary>Two floors of cars lie in the mall, and a square over the tunnel.</summary>
    [Fact]
    public void Whoever_looks_along_a_covered_road_has_room_below_what_lies_over_it_and_nobody_above_has_less()
    {
        var world = Worlds.Of("metro");
        float? Room(Vector2 at, float high) => CoveredRoad.Room(world, new(at.X, world.Ground(at) + high + VHC_CarControllerV3.RootHeight, at.Y));
        Vector2 tunnel = new(-368, 57), mall = world.Plan.Halls.Single(hall => hall.Kind == "Mall").Middle;
        // Whoever drives out stands higher than the road behind him.
        Assert.Equal((3.6f, 3.6f, null), (Room(tunnel, -RoadSizes.DeckHeight), Room(tunnel, -3), Room(tunnel, 0)));
        Assert.Equal(3.9f, Room(mall, 0)!.Value, 0.01f);
        Assert.Equal(3.5f, Room(mall, 4.8f)!.Value, 0.01f);
    }
}
