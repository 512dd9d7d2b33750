using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// Finishes side by side on a floor: paint, metal, dull, glass; smoke, sparks, a lamp and marks.
class Shapes : Stage
{
    protected virtual Look Light => Look.Day;

    public override void Open()
    {
        WorldPicture.Look = Light;
        new SceneObject("Eye") { Position = new(0, 2.2f, -7), Rotation = Euler.ToRotation(new(12, 0, 0)) }.Add(new Camera());
        Put(Solids.Box(default, new(60, 0.2f, 60), 0.01f), new(0, -0.1f, 10), new(0.12f, 0.12f, 0.13f), 0, 0);
        var ball = Solids.Pebble(default, new(1.4f), 2, 40, 20);
        Put(ball, new(-3.3f, 0.7f, 0), new(0.5f, 0.02f, 0.02f), 1, 0);
        Put(ball, new(-1.6f, 0.7f, 0.6f), new(0.7f, 0.7f, 0.72f), 0, 1);
        Put(ball, new(0.1f, 0.7f, 0), new(0.05f, 0.2f, 0.5f), 0, 0);
        Put(ball, new(1.8f, 0.7f, 0.6f), new(0.3f, 0.4f, 0.4f), 1, 0, 0.3f);
        Put(Solids.Box(default, new(1.2f), 0.08f), new(3.4f, 0.6f, 0), new(0.6f, 0.45f, 0.05f), 0.6f, 0);
        new SceneObject("Smoke") { Position = new(6.5f, 0, 3), Rotation = Euler.ToRotation(new(-90, 0, 0)) }.Add(new Particles { Rate = 25, Life = 2.5f, SizeTo = 2.4f, Colour = new Color(230, 232, 236, 120) });
        new SceneObject("Sparks") { Position = new(-4.5f, 0.5f, 2), Rotation = Euler.ToRotation(new(-60, 0, 0)) }.Add(new Particles { Look = ParticleLook.Spark, Rate = 90, Life = 0.8f, Speed = 5, Spread = 40, Gravity = 9.8f, SizeFrom = 0.05f, SizeTo = 0.02f, Colour = new Color(255, 190, 90, 255) });
        new SceneObject("Lamp") { Position = new(-6, 1.4f, 2), Rotation = Euler.ToRotation(new(8, 70, 0)) }.Add(new Light { Power = 5, Reach = 30, Angle = 50, Colour = new Color(255, 236, 205, 255) });
        var marks = new SceneObject("Marks").Add(new GroundMarks());
        for (int i = 0, left = -1, right = -1; i < 60; i++)
        {
            Vector3 at = new(MathF.Sin(i * 0.04f) * 5 - 1, 0, 2.5f + i * 0.16f);
            left = marks.Add(at, Vector3.UnitY, 0.2f, 0.6f, Color.Black, left);
            right = marks.Add(at + Vector3.UnitX * 1.5f, Vector3.UnitY, 0.2f, 0.6f, Color.Black, right);
        }
    }

    static void Put(Patch patch, Vector3 at, Vector3 colour, float coat, float metal, float cover = 1)
    {
        var finishes = new Finishes();
        finishes.Set(0, colour, coat, metal, 0.15f, cover);
        var shape = patch.ToShape();
        new SceneObject("Thing") { Position = at }.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes, Glass = cover < 1 });
    }
}

sealed class ShapesAtNight : Shapes
{
    protected override Look Light => Look.Night;
}
