using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Who sells and buys at the stalls of a world, and who strolls from one to the next.</summary>
sealed class MarketPeople(WorldLayout layout, Copy[] props, Obstacles obstacles, Random dice)
{
    const float Seller = -0.55f, Buyer = 1.35f, Passer = 2.9f, Corner = 16, Shoulders = 0.4f, Farthest = 40;
    const int Stops = 5, StallsToAWalk = 7;

    // A world from the disk has kinds of its own, with the same names.
    static readonly HashSet<string> names = [.. MarketThings.Stalls.Select(kind => kind.Name)];

    readonly Copy[] stalls = [.. props.Where(prop => prop.Model is PropKind kind && names.Contains(kind.Name))];

    /// <summary>Those of neighbouring stalls come and go together.</summary>
    public IEnumerable<(Vector3 Place, float Heading)[]> AtStalls() =>
        stalls.GroupBy(stall => ((int)MathF.Floor(stall.Position.X / Corner), (int)MathF.Floor(stall.Position.Z / Corner)))
            .Select(near => near.SelectMany(AtStall).ToArray()).Where(group => group.Length > 0);

    IEnumerable<(Vector3, float)> AtStall(Copy stall)
    {
        float faces = MathF.Atan2(stall.Pose.M31, stall.Pose.M33) * 180 / MathF.PI;
        if (dice.Next(3) == 0) yield break;
        yield return (Before(stall, Seller, 0.5f * dice.NextSingle()), faces);
        if (dice.Next(5) < 2) yield return (Before(stall, Buyer, dice.NextSingle() - 0.5f), faces + 160 + 40 * dice.NextSingle());
    }

    Vector3 Before(Copy stall, float away, float aside = 0)
    {
        var at = Vector3.Transform(new(aside, 0, away), stall.Pose);
        return at with { Y = layout.Ground(new(at.X, at.Z)) + RoadSizes.KerbHeight };
    }

    /// <summary>Past a few stalls, and back the same way.</summary>
    public IEnumerable<Stroll> Strolls()
    {
        Vector3[] fronts = [.. stalls.Select(stall => Before(stall, Passer))];
        for (int i = 0; i < fronts.Length; i += StallsToAWalk)
        {
            List<Vector3> way = [fronts[i]];
            foreach (var next in fronts.OrderBy(_ => dice.Next()))
                if (way.Count < Stops && Vector3.Distance(way[^1], next) is > 6 and < Farthest && IsFree(way[^1], next)) way.Add(next);
            if (way.Count > 1) yield return new([.. way, .. way[..^1].AsEnumerable().Reverse()], 1 + dice.Next(2));
        }
    }

    bool IsFree(Vector3 from, Vector3 to)
    {
        for (float away = 0, all = Vector3.Distance(from, to); away < all; away += 0.5f)
        {
            var at = Vector3.Lerp(from, to, away / all);
            if (!obstacles.IsFree(new(at.X, at.Z), Shoulders)) return false;
        }
        return true;
    }
}
