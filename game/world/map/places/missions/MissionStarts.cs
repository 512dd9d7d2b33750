using System.Numerics;

namespace Quarv;

/// Deals out the places where missions begin, so that no two kinds wait at one place and each is met in all quarters.
static class MissionStarts
{
    const float Apart = 60;

    static readonly int[] onClearings = [5, 6], atKerbs = [5, 3, 4];

    public static IReadOnlyList<Clearing> FindKey(WorldLayout world) => OnClearings(world, 0);
    public static IReadOnlyList<Clearing> Package(WorldLayout world) => OnClearings(world, 1);
    public static IReadOnlyList<Clearing> FeedAnimal(WorldLayout world) => Spread([.. world.Clearings.Where(place => !place.IsPaved)], 3);
    public static IReadOnlyList<KerbBay> Taxi(WorldLayout world) => AtKerbs(world, 0);
    public static IReadOnlyList<KerbBay> RescueFriend(WorldLayout world) => AtKerbs(world, 1);
    public static IReadOnlyList<KerbBay> Speed(WorldLayout world) => AtKerbs(world, 2);

    /// Whoever flees is set down a little west of his first waypoint, so these streets lead east.
    public static IReadOnlyList<KerbBay> Pursuit(WorldLayout world) =>
        WorldLayout.Spread(Free([.. world.KerbStops.Where(stop => Vector3.Transform(Vector3.UnitZ, stop.Pose.Rotation).X > 0.99f)], Where, AllOnClearings(world)), Where, 3);

    static IReadOnlyList<Clearing> OnClearings(WorldLayout world, int whose) => Share(Free(world.Clearings, Where, FeedAnimal(world).Select(Where)), Where, onClearings, whose);
    static IReadOnlyList<KerbBay> AtKerbs(WorldLayout world, int whose) => Share(Free(world.KerbStops, Where, AllOnClearings(world).Concat(Pursuit(world).Select(Where))), Where, atKerbs, whose);
    static IEnumerable<Vector3> AllOnClearings(WorldLayout world) => FeedAnimal(world).Concat(FindKey(world)).Concat(Package(world)).Select(Where);

    static IReadOnlyList<Clearing> Spread(IReadOnlyList<Clearing> places, int count) => WorldLayout.Spread(places, Where, count);

    static Vector3 Where(Clearing place) => place.Pose.Position;
    static Vector3 Where(KerbBay place) => place.Pose.Position;

    static List<T> Free<T>(IReadOnlyList<T> places, Func<T, Vector3> where, IEnumerable<Vector3> taken)
    {
        Vector3[] all = [.. taken];
        return [.. places.Where(place => all.All(other => Vector3.Distance(other, where(place)) > Apart))];
    }

    static IReadOnlyList<T> Share<T>(IReadOnlyList<T> places, Func<T, Vector3> where, int[] shares, int whose)
    {
        var open = WorldLayout.Spread(places, where, shares.Sum());
        for (int i = 0; ; i++)
        {
            var share = WorldLayout.Spread(open, where, shares[i]);
            if (i == whose) return share;
            open = [.. open.Except(share)];
        }
    }
}
