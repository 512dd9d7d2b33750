using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class FarTileTests
{
    /// <summary>What is thin would break into dashes there, unless it is drawn as a thread.</summary>
    [Fact]
    public void From_afar_cables_stay_and_thin_bars_go()
    {
        CityMesh mesh = new(128, _ => 0, new(512));
        PropPen pen = new(mesh, new(10, 0, 10));
        pen.Thread(0.1f, Facing.Plain(0xFF0000), [Vector3.Zero, new(0, 30, 0), new(0, 30, 20)]);
        pen.Bar(Vector3.Zero, new(0, 30, 0), 0.1f, Facing.Plain(0xFF0000));

        var far = new CityTile(default, [.. mesh.Chunks]).Simplify();

        Assert.Equal(4, far.Single(chunk => chunk.Matter == Matter.Thread).Indexes.Count / 3);
        Assert.Empty(far.Where(chunk => chunk.Matter == Matter.Plain).SelectMany(chunk => chunk.Indexes));
    }

    /// <summary>One corner far away takes all of its tile out of the picture.</summary>
    [Fact]
    public void All_that_a_city_is_made_of_stands_within_it()
    {
        var plan = UrbanPlan.Create();
        var city = BuiltWorld.Build(plan, new Progress<float>());
        Assert.Empty(city.Tiles.SelectMany(tile => tile.Full).SelectMany(chunk => chunk.Vertices).Select(corner => corner.Position)
            .Where(place => !(MathF.Abs(place.Y) < 500 && MathF.Abs(place.X) < plan.Size.X && MathF.Abs(place.Z) < plan.Size.Y)).Take(5));
    }
}
