using Quarv.Engine;

namespace Quarv;

/// <summary>Where a trailer waits with its load, and the yards that may have ordered it. All have room to turn.</summary>
public sealed record PackagePlace(Pose Start, IReadOnlyList<Pose> Yards) : MissionPlace(Start)
{
    static readonly float[] ways = [1000, 1500, 2000, 2500];

    public override Pose? Person => Opposite(Start);
    public override IReadOnlyList<Pose> Targets => Yards;

    public static IReadOnlyList<PackagePlace> In(WorldLayout world) =>
        [.. world.MissionStarts.Package.Select(start => new PackagePlace(start.Pose, YardsOf(world, start)))];

    /// <summary>Where keys are missed, parcels can wait as well, as long as nobody waits there.</summary>
    public static IReadOnlyList<PackagePlace> BesideKeys(WorldLayout world) =>
        [.. world.MissionStarts.FindKey.Select(start => new PackagePlace(start.Pose, YardsOf(world, start)))];

    static List<Pose> YardsOf(WorldLayout world, Clearing start)
    {
        List<Pose> yards = [];
        RoadReach reach = new(world, start.Pose.Position);
        foreach (float metres in ways)
            if (reach.Order(world.Clearings, metres).FirstOrDefault(place => !yards.Contains(place.Pose)) is { } yard) yards.Add(yard.Pose);
        return yards;
    }
}
