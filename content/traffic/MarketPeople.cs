using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Who sells and buys at the stalls of a world, waits for rides, strolls from one to the next, or is busy at a harbour.</summary>
sealed class MarketPeople(WorldLayout layout, Copy[] props, Obstacles obstacles, Random dice)
{
    const float Buys = 0.6f, Passes = 2.1f, Corner = 16, Shoulders = 0.4f, Farthest = 40;
    const int Stops = 5, StallsToAWalk = 3;

    /// <summary>How far behind its middle somebody sells. A world from the disk has kinds of its own, with the same names.</summary>
    static readonly Dictionary<string, float> sellers =
        ((PropKind[])[.. MarketThings.Stalls, .. FairThings.Booths, FairThings.Balloons]).ToDictionary(kind => kind.Name, _ => 0.55f)
        .Append(KeyValuePair.Create(MarketThings.IceCart.Name, 1.35f)).ToDictionary();

    /// <summary>How many stand before it, and of how many such things one has them.</summary>
    static readonly Dictionary<string, (int People, int OneOf)> watched = new(FairRides.All.Concat(FairHalls.All).Select(kind => KeyValuePair.Create(kind.Name, (4, 1))))
    {
        [HarbourThings.Boxes.Name] = (2, 1), [HarbourThings.Rack.Name] = (1, 1), [FestivalThings.Booth.Name] = (4, 1),
    };

    readonly (Copy At, PropKind Kind)[] places = [.. from prop in props let kind = prop.Model as PropKind
        where kind is not null && (sellers.ContainsKey(kind.Name) || watched.ContainsKey(kind.Name)) select (prop, kind)];

    /// <summary>Those of neighbouring stalls come and go together.</summary>
    public IEnumerable<(Vector3 Place, float Heading)[]> AtStalls() =>
        places.GroupBy(stall => ((int)MathF.Floor(stall.At.Position.X / Corner), (int)MathF.Floor(stall.At.Position.Z / Corner)))
            .Select(near => near.SelectMany(stall => AtStall(stall.At, stall.Kind)).ToArray()).Where(group => group.Length > 0);

    IEnumerable<(Vector3, float)> AtStall(Copy stall, PropKind kind)
    {
        float faces = MathF.Atan2(stall.Pose.M31, stall.Pose.M33) * 180 / MathF.PI, front = kind.Size.Z / 2 + Buys;
        if (watched.TryGetValue(kind.Name, out var those))
        {
            if (dice.Next(those.OneOf) > 0) yield break;
            for (int i = 0; i < those.People; i++)
                yield return (Before(stall, front + 0.3f * dice.NextSingle(), (i - (those.People - 1) / 2f) * 0.9f), faces + 150 + 60 * dice.NextSingle());
            yield break;
        }
        if (dice.Next(5) == 0) yield break;
        yield return (Before(stall, -sellers[kind.Name], 0.5f * dice.NextSingle()), faces);
        if (dice.Next(5) < 2) yield return (Before(stall, front, dice.NextSingle() - 0.5f), faces + 160 + 40 * dice.NextSingle());
    }

    Vector3 Before(Copy stall, float away, float aside = 0)
    {
        var at = Vector3.Transform(new(aside, 0, away), stall.Pose);
        return at with { Y = layout.Ground(new(at.X, at.Z)) + RoadSizes.KerbHeight };
    }

    /// <summary>Past a few stalls, and back the same way.</summary>
    public IEnumerable<Stroll> Strolls()
    {
        Vector3[] fronts = [.. places.Where(place => sellers.ContainsKey(place.Kind.Name)).Select(stall => Before(stall.At, stall.Kind.Size.Z / 2 + Passes))];
        for (int i = 0; i < fronts.Length; i += StallsToAWalk)
        {
            List<Vector3> way = [fronts[i]];
            foreach (var next in fronts.OrderBy(_ => dice.Next()))
                if (way.Count < Stops && Vector3.Distance(way[^1], next) is > 6 and < Farthest && obstacles.IsFree(way[^1], next, Shoulders) && !layout.HasRoadBetween(way[^1], next)) way.Add(next);
            if (way.Count > 1) yield return new([.. way, .. way[..^1].AsEnumerable().Reverse()], 1 + dice.Next(2));
        }
    }
}
