using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>A street of 400 m between two walls, 20 m apart, and open land beyond.</summary>
public sealed class OpenSkyTests
{
    [Theory]
    [InlineData(0, 30, 0, 0.2f, 0.45f)]
    [InlineData(6, 30, 0, 0.2f, 0.45f)] // towers on columns shut out as much
    [InlineData(0, 4, 0, 0.9f, 1)] // low houses hardly any
    [InlineData(0, 30, 900, 1, 1)]
    public void High_houses_leave_little_of_the_sky(float foot, float top, float away, float least, float most)
    {
        Chunk chunk = new(Matter.Cell, default);
        foreach (float x in (ReadOnlySpan<float>)[-10, 10])
            for (float z = -200; z < 200; z += 20)
            {
                int first = chunk.Vertices.Count;
                foreach (var corner in (Vector3[])[new(x, foot, z), new(x, foot, z + 20), new(x, top, z + 20), new(x, top, z)])
                    chunk.Vertices.Add(new() { Position = corner, Normal = Vector3.UnitX, Colour = new Color(255, 255, 255, (int)(8 * foot)) });
                foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
            }
        Horizon horizon = new([chunk], new([], null!, null!, new(2000)));
        Assert.InRange(horizon.Open(new(away, 1.5f, 0)), least, most);
    }
}
