using System.Numerics;

namespace Quarv;

/// <summary>Where missions begin, dealt out so that no two of them wait at one place and each kind is met in all quarters.</summary>
sealed class MissionStarts
{
    const float Apart = 60;

    /// <summary>From the middle of the world: all are seen from everywhere.</summary>
    const float Farthest = 1500;

    /// <summary>Free places at the kerbs of a town; where there are fewer, passengers also wait beside the roads of the country.</summary>
    const int Town = 20;

    readonly List<Vector3> taken = [];

    public IReadOnlyList<Clearing> FeedAnimal { get; }
    public IReadOnlyList<Clearing> FindKey { get; }
    public IReadOnlyList<Clearing> Package { get; }
    public IReadOnlyList<KerbBay> Pursuit { get; }
    public IReadOnlyList<KerbBay> Taxi { get; }
    public IReadOnlyList<KerbBay> Speed { get; }
    public IReadOnlyList<KerbBay> RescueFriend { get; }

    public MissionStarts(WorldLayout world)
    {
        FeedAnimal = Take(world.Clearings.Where(place => !place.IsPaved), place => place.Pose.Position, 3);
        FindKey = Take(world.Clearings.Where(place => Neighbours(world, place) > 8), place => place.Pose.Position, 5);
        Package = Take(world.Clearings, place => place.Pose.Position, 6);
        List<KerbBay> kerbs = [.. world.KerbStops.Where(stop => stop.Strip.Parking)];
        if (kerbs.Count < Town) kerbs = [.. world.KerbStops];
        // Whoever flees is set down a little west of his first waypoint, so these streets lead east.
        Pursuit = Take(kerbs.Where(stop => Vector3.Transform(Vector3.UnitZ, stop.Pose.Rotation).X > 0.99f), stop => stop.Pose.Position, 3);
        Taxi = Take(kerbs, stop => stop.Pose.Position, 5);
        Speed = Take(world.KerbStops, stop => stop.Pose.Position, 4);
        RescueFriend = Take(world.KerbStops, stop => stop.Pose.Position, 3);
    }

    /// <summary>A key must have somewhere to hide.</summary>
    static int Neighbours(WorldLayout world, Clearing place) =>
        world.Clearings.Count(other => Vector3.DistanceSquared(other.Pose.Position, place.Pose.Position) < 450 * 450);

    IReadOnlyList<T> Take<T>(IEnumerable<T> places, Func<T, Vector3> at, int count)
    {
        var free = places.Where(place => at(place).Length() < Farthest && taken.TrueForAll(other => Vector3.Distance(other, at(place)) > Apart)).ToList();
        // The first of a list is always among those that are spread, so each kind counts from another one.
        int first = taken.Count * free.Count / 30;
        var own = WorldLayout.Spread([.. free.Skip(first), .. free.Take(first)], at, count);
        taken.AddRange(own.Select(at));
        return own;
    }
}
