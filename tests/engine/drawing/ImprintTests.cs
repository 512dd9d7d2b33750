using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ImprintTests
{
    [Fact]
    public void Cuts_what_lies_in_the_box_and_faces_up()
    {
        var cube = Solids.Box(default, new(2), 0.001f).ToShape();
        var cutter = new ImprintCutter();
        // On top of the cube, a quarter of it over the edge.
        Matrix4x4.Invert(Matrix4x4.CreateScale(new Vector3(1, 0.5f, 2)) * Matrix4x4.CreateTranslation(0.75f, 1, 0), out var toBox);
        cutter.Add(cube.Corners, cube.Order, toBox);
        var piece = cutter.Take()!;
        Assert.Equal(0.75f, Area(piece) / 2, 0.01f);
        Assert.All(piece.Corners, corner =>
        {
            Assert.Equal(1, corner.Position.Y, 0.01f);
            // The picture's left edge lies where x is smallest, its upper edge where z is largest.
            Assert.Equal(corner.Position.X - 0.25f, corner.Parameters.X, 0.01f);
            Assert.Equal(0.5f - corner.Position.Z / 2, corner.Parameters.Y, 0.01f);
        });
        Assert.Null(cutter.Take());
    }

    [Fact]
    public void Keeps_to_the_surface_that_it_was_laid_on()
    {
        // A door with a mirror before it and a wall behind, and with trim that bears no pictures.
        var door = Solids.Box(default, new(2, 0.02f, 2), 0.001f).Add(Solids.Box(new(0.3f, 0.3f, 0.3f), new(0.2f), 0.001f))
            .Add(Solids.Box(new(0, -0.4f, 0), new(2, 0.02f, 2), 0.001f)).ToShape();
        foreach (int width in (int[])[1, -1])
        {
            var cutter = new ImprintCutter();
            Vector3 size = new(width, 1.2f, 1);
            Matrix4x4.Invert(Matrix4x4.CreateScale(size), out var toBox);
            cutter.Add(door.Corners, door.Order, toBox);
            cutter.KeepSkin(size);
            var piece = cutter.Take()!;
            Assert.All(piece.Corners.Where((_, i) => piece.Order.Contains((ushort)i)), corner => Assert.Equal(0.01f, corner.Position.Y, 0.001f));
            Assert.Equal(0.5f, Area(piece) / 2, 0.01f);
        }
        var none = new ImprintCutter();
        none.Add(door.Corners, door.Order, Matrix4x4.Identity, parts: 2);
        Assert.Null(none.Take());
    }

    static float Area(Shape shape)
    {
        float sum = 0;
        for (int i = 0; i < shape.Order.Count; i += 3)
        {
            Vector3 a = shape.Corners[shape.Order[i]].Position, b = shape.Corners[shape.Order[i + 1]].Position,
                c = shape.Corners[shape.Order[i + 2]].Position;
            sum += Vector3.Cross(b - a, c - a).Length() / 2;
        }
        return sum;
    }
}
