using Quarv.Engine;

namespace Quarv;

/// <summary>Where a trailer waits with its load, and the yards that may have ordered it. All have room to turn.</summary>
public sealed record PackagePlace(Pose Start, IReadOnlyList<Pose> Yards)
{
    static readonly float[] ways = [1000, 1500, 2000, 2500];

    public static IReadOnlyList<PackagePlace> In(WorldLayout world) =>
        [.. world.MissionStarts.Package.Select(start => new PackagePlace(start.Pose, YardsOf(world, start)))];

    static List<Pose> YardsOf(WorldLayout world, Clearing start)
    {
        List<Pose> yards = [];
        RoadReach reach = new(world, start.Pose.Position);
        foreach (float metres in ways)
            if (reach.Order(world.Clearings, metres).FirstOrDefault(place => !yards.Contains(place.Pose)) is { } yard) yards.Add(yard.Pose);
        return yards;
    }
}
