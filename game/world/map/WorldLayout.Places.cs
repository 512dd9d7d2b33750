using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where people walk along one side of a street; 1 is its right side.</summary>
public sealed record Footpath(string Name, Strip Strip, int Side, IReadOnlyList<Vector3> Points);

/// <summary>A line across a fast road, and where the car waits that follows whoever drives too fast.</summary>
public sealed record SpeedTrap(Zone Line, int Limit, Pose Interceptor);

public sealed partial class WorldLayout
{
    const float WalkStep = 12, FromKerb = 1.7f;

    IReadOnlyList<Footpath>? footpaths;
    IReadOnlyList<Vector3>? pickups;
    IReadOnlyList<SpeedTrap>? traps;

    public IReadOnlyList<Footpath> Footpaths =>
        footpaths ??= [.. Strips.Where(IsWalked).SelectMany((strip, i) => new[] { Walk(strip, 1, i), Walk(strip, -1, i) })];

    /// <summary>Places on quiet roads where something may lie that one collects in passing.</summary>
    public IReadOnlyList<Vector3> Pickups =>
        pickups ??= Sprinkle(60, strip => strip.Edge.Kind is RoadKind.Avenue or RoadKind.Street or RoadKind.Country && strip.Edge.Over == Over.Ground,
        strip => strip.Lane(0, 1));

    /// <summary>The same for pumpkins: on the other side, and in the alleys, too.</summary>
    public IReadOnlyList<Vector3> Pumpkins =>
        field ??= Sprinkle(40, strip => strip.Edge.Kind is RoadKind.Street or RoadKind.Alley or RoadKind.Lane && strip.Edge.Over == Over.Ground,
        strip => strip.Lane(0, -1));

    public IReadOnlyList<SpeedTrap> SpeedTraps => traps ??= MakeTraps(10);

    static bool IsWalked(Strip strip) => strip.Edge.Kind is RoadKind.Avenue or RoadKind.Street or RoadKind.Alley or RoadKind.Lane
        && strip.Edge.Over.Level() == 0 && strip.Length > 20;

    Footpath Walk(Strip strip, int side, int number)
    {
        float beside = side * (strip.HalfWidth + MathF.Min(FromKerb, RoadSizes.PavementOf(strip.Edge.Kind) / 2));
        int steps = Math.Max(1, (int)(strip.Length / WalkStep));
        return new($"{strip.Edge.Street} {number + 1} {(side > 0 ? "right" : "left")}", strip, side,
            [.. Enumerable.Range(0, steps + 1)
                .Select(i => On(strip, 2 + (strip.Length - 4) * i / steps, beside) + new Vector3(0, RoadSizes.KerbHeight, 0))]);
    }

    Vector3[] Sprinkle(int count, Func<Strip, bool> wanted, Func<Strip, float> beside)
    {
        Vector3[] all = [.. Strips.Where(wanted)
            .SelectMany(strip => Enumerable.Range(1, Math.Max(1, (int)(strip.Length / 40)))
            .Select(i => On(strip, strip.Length * i / ((int)(strip.Length / 40) + 1), beside(strip))))];
        return [.. Spread(all, count).Select(i => all[i])];
    }

    SpeedTrap[] MakeTraps(int count)
    {
        const float chase = 60;
        var fast = Strips.Where(strip => strip.Edge.Kind <= RoadKind.Avenue && strip.Edge.Over == Over.Ground && strip.Length > 170).ToList();
        return [.. Spread([.. fast.Select(strip => On(strip, strip.Length / 2, 0))], count).Select((i, place) =>
        {
            // Every other one faces the other way.
            var strip = fast[i];
            int way = place % 2 == 0 ? 1 : -1;
            float at = strip.Length / 2;
            return new SpeedTrap(Zone.Across(this, strip, at, way, 2), strip.Edge.Limit,
                PoseOn(strip, at - way * chase, way * (strip.HalfWidth + 1.4f), way));
        })];
    }
}
