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
}
