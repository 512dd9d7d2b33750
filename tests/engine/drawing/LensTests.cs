using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LensTests
{
    static readonly Sight ahead = new(new(3, 2, -5), new(3, 2, 0));

    static Vector3 Drawn(in Matrix4x4 lens, Vector3 place)
    {
        // Matrices stand as the drawing library wants them.
        var seen = Vector4.Transform(new Vector4(place, 1), Matrix4x4.Transpose(lens));
        return new Vector3(seen.X, seen.Y, seen.Z) / seen.W;
    }

    [Theory]
    [InlineData(null)]
    [InlineData(10f)]
    public void Draws_right_to_the_right_and_high_up(float? flatHalf)
    {
        var lens = new Lens(ahead, 16 / 9f, 0.3f, 1000, flatHalf);
        var place = Drawn(lens.Matrix, new(4, 4, 5));
        Assert.True(place is { X: > 0 and < 1, Y: > 0 and < 1, Z: > -1 and < 1 });
        Assert.Equal(Vector3.Zero, Drawn(lens.Matrix, new(3, 2, 5)) * new Vector3(1, 1, 0));
        Assert.True(lens.Sees(new(4, 4, 5), 0.1f));
        Assert.False(lens.Sees(new(40, 4, 5), 1));
    }

    [Fact]
    public void Floors_show_the_world_upside_down_without_what_lies_below()
    {
        var lens = new Lens(ahead, 16 / 9f, 0.3f, 1000);
        var (seen, turned) = (Drawn(lens.Matrix, new(4, -1, 5)), Drawn(lens.Mirrored(0.5f), new(4, 2, 5)));
        Assert.Equal(seen.X, turned.X, 1e-4f);
        Assert.Equal(seen.Y, turned.Y, 1e-4f);
        Assert.True(turned.Z > -1);
        Assert.True(Drawn(lens.Mirrored(0.5f), new(4, 0.4f, 5)).Z < -1);
    }

    [Fact]
    public void Leaves_out_a_sea_that_begins_beside_the_picture()
    {
        var lens = new Lens(ahead, 16 / 9f, 0.3f, 6000);
        bool Sees(float nearest) => lens.Sees(new(-72000, -1, -1000), new Vector3(nearest, -1, 900));
        Assert.False(Sees(-1300));
        Assert.True(Sees(-500));
    }
}
