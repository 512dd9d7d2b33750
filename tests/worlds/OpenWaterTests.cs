using System.Numerics;

namespace Quarv.Tests;

public class OpenWaterTests
{
    /// <summary>Metres that the largest boat needs to each side, with its wake.</summary>
    const float Room = 20;

    public static TheoryData<string> Names => Worlds.Names;

    [Theory, MemberData(nameof(Names))]
    public void Boats_keep_off_banks_bridges_and_each_other(string world)
    {
        var layout = Worlds.Of(world);
        var waters = OpenWater.In(layout);
        Edge[] bridges = [.. layout.Graph.Edges.Where(edge => edge.Over == Over.Bridge)];
        foreach (var water in waters)
        {
            for (int i = 0; i < 48; i++)
            {
                var at = water.Middle + (water.Radius + Room) * new Vector2(MathF.Cos(i * MathF.Tau / 48), MathF.Sin(i * MathF.Tau / 48));
                Assert.True(layout.IsWater(at), $"{at} is dry");
                Assert.All(bridges, bridge => Assert.True(Lines.Nearest(bridge.Path, at).Away > Room, $"{at} lies below {bridge.Street}"));
            }
            Assert.All(waters.Where(other => other != water),
                other => Assert.True(Vector2.Distance(other.Middle, water.Middle) > other.Radius + water.Radius + Room));
        }
        if (world is "bay" or "ocean") Assert.True(waters.Count > 5);
    }
}
