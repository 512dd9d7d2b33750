using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A dozen lamps at once on a floor and a wall, with their shine; one spares the balls.</summary>
sealed class Lights : DrawingStage
{
    protected override Look Light => Look.Night;

    protected override void Build()
    {
        Eye.Object.WorldPose = new(new(0, 5, -12), Euler.ToRotation(new(18, 0, 0)), Vector3.One);
        Put(Solids.Box(default, new(40, 6, 0.4f), 0.02f), new(0, 3, 12), new(0.35f, 0.33f, 0.32f));
        var ball = Solids.Pebble(default, new(1), 2, 32, 16);
        for (int i = 0; i < 6; i++) Put(ball, new(i * 3 - 7.5f, 0.5f, 3), new(0.6f), coat: 1);
        for (int i = 0; i < 10; i++)
        {
            var colour = Raylib.ColorFromHSV(i * 36, 0.75f, 1);
            var lamp = Place(new(i * 2.2f - 9.9f, 2.2f, 8.5f), new(25, 0, 0));
            lamp.Add(new Light { Colour = colour, Power = 3, Reach = 9, Angle = 70 });
            Place(lamp.Position, new(0, 180, 0)).Add(new Glow { Colour = colour, Size = 0.5f });
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Place(new(side * 0.8f, 0.7f, -5), new(2, 0, 0))
                .Add(new Light { Colour = new(255, 240, 215, 255), Power = 5, Reach = 70, Angle = 110, CutAbove = 0.5f });
    }
}
