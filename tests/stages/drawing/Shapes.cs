using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>
/// Finishes side by side: paint in four colours, metals from smooth to rough, dull things, glass. Behind them a crowd of one shape.
/// </summary>
class Shapes : DrawingStage
{
    protected override void Build()
    {
        Eye.Object.WorldPose = new(new(0, 2.6f, -9.5f), Euler.ToRotation(new(11, 0, 0)), Vector3.One);
        Eye.Fov = 44;
        var ball = Solids.Pebble(default, new(1.2f), 2, 64, 32);
        Vector3[] paints = [new(0.5f, 0.02f, 0.02f), new(0.02f, 0.06f, 0.35f), new(0.75f), new(0.012f)];
        for (int i = 0; i < 4; i++)
        {
            Put(ball, new(i * 1.5f - 5.2f, 0.6f, 0), paints[i], coat: 1);
            Put(ball, new(i * 1.5f - 4.9f, 0.6f, 2.2f), new(0.72f), metal: 1, blur: i * 0.25f);
            Put(ball, new(i * 1.5f + 1.2f, 0.6f, 2.2f), new Vector3(0.05f, 0.2f, 0.5f) * (i + 0.4f) * 0.6f);
        }
        Put(ball, new(1, 0.6f, 0), new(0.25f, 0.32f, 0.32f), coat: 1, cover: 0.3f);
        Put(Solids.Box(default, new(1.1f), 0.08f), new(2.7f, 0.55f, 0), new(0.6f, 0.45f, 0.05f), coat: 0.6f);
        var post = Solids.Pebble(default, new(0.3f, 1.4f, 0.3f), 3, 16, 12).ToShape();
        var orange = new Finishes();
        orange.Set(0, new(0.8f, 0.16f, 0.01f), coat: 0.3f);
        for (int i = 0; i < 60; i++)
            new SceneObject("Post") { Position = new(i % 20 - 9.5f, 0.6f, 5 + i / 20 * 1.5f) }.Add(new Visible {
                Shape = post, Shadow = post, Finishes = orange });
        Put(Solids.Box(default, new(1.1f), 0.08f), new(4.4f, 0.55f, 0), new(0.02f), glow: new(0.2f, 1.4f, 2.6f));
    }
}

sealed class ShapesAtNight : Shapes
{
    protected override Look Light => Look.Night;

    protected override void Build()
    {
        base.Build();
        Place(new(-7, 3.2f, -3), new(25, 60, 0)).Add(new Light { Power = 4, Reach = 30, Angle = 60, Colour = new(255, 226, 190, 255) });
        Place(new(7, 3, 5), new(20, 235, 0)).Add(new Light { Power = 3, Reach = 25, Angle = 60, Colour = new(120, 160, 255, 255) });
    }
}
