using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

public sealed class FootpathTests
{
    /// <summary>They stand at the kerb some metres before each zebra.</summary>
    [Fact]
    public void Whoever_comes_from_a_zebra_walks_round_parked_bicycles()
    {
        var layout = Worlds.Ocean;
        var arms = layout.Approaches.Where(Footpaths.HasOnlyZebra).Where(arm => arm.Strip.Length > 50).ToArray();
        PropList props = new();
        foreach (var arm in arms)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                var (p, forward) = arm.Strip.At(arm.Before(9), side * (arm.Strip.HalfWidth + 1.1f));
                props.Add(CycleThings.Stand, new(p.X, 0, p.Y), MathF.Atan2(-forward.Y * side, forward.X * side));
            }
        Obstacles bicycles = new(props.Copies);
        Footpaths paths = new(layout, bicycles);
        foreach (var line in arms.Select(arm => paths.OverTheRoad(arm)!.Line))
            for (int i = 0; i < line.Length; i++)
                Assert.True(bicycles.IsFree(line[i], line[(i + 1) % line.Length], 0.1f), $"through bicycles at {line[i]}");
    }
}
