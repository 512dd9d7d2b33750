using Quarv.Engine;

namespace Quarv;

/// <summary>A passenger at a kerb, and where he may want to go.</summary>
public sealed record TaxiPlace(Pose Start, Pose Passenger, IReadOnlyList<TaxiEnd> Ends) : MissionPlace(Start)
{
    /// <summary>Metres by road to the ends of each class of distance.</summary>
    static readonly (int Class, float Metres)[] rides = [(0, 600), (1, 1100), (2, 1800), (1, 1300)];

    public override Pose? Person => Passenger;
    public override IReadOnlyList<Pose> Targets { get; } = [.. Ends.Select(end => end.Stop)];

    public static IReadOnlyList<TaxiPlace> In(WorldLayout world) =>
        [.. world.MissionStarts.Taxi.Select(start => new TaxiPlace(start.Pose, world.PavementAt(start), EndsOf(world, start)))];

    static List<TaxiEnd> EndsOf(WorldLayout world, KerbBay start)
    {
        List<TaxiEnd> ends = [];
        RoadReach reach = new(world, start.Pose.Position);
        foreach (var (distance, metres) in rides)
            if (reach.Order(world.KerbStops, metres)
                .FirstOrDefault(stop => ends.TrueForAll(end => end.Stop != stop.Pose)) is { Strip: not null } stop)
                ends.Add(new(stop.Pose, world.PavementAt(stop), distance));
        return ends;
    }
}

/// <param name="Exit">Where the passenger stands when he has got out.</param>
public sealed record TaxiEnd(Pose Stop, Pose Exit, int Class);
