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
}
