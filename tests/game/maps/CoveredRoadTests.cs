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
}
