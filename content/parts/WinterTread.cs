using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Coarse blocks round a tyre, packed with snow. They are built for a wheel with a radius of one metre and half as wide, and scaled to each.
/// </summary>
static class WinterTread
{
    const int Around = 30;

    static readonly Lazy<Shape> shape = new(Make);

    public static void Fill() => Assets.Add("Tyres/Winter", tread =>
    {
        Finishes finishes = new();
        finishes.Set(0, new Finish(new(0.035f), 0.05f));
        finishes.Set(1, new Finish(new(0.74f, 0.78f, 0.84f), 0.05f));
        tread.Add(new Visible { Shape = shape.Value, Finishes = finishes, To = 30 });
        tread.Layer = GameLayers.Cars;
    });

    static Shape Make()
    {
        Patch blocks = new(), snow = new();
        for (int i = 0; i < Around; i++)
            foreach (var (x, wide, shift) in ((float, float, float)[])[(-0.21f, 0.15f, 0), (-0.07f, 0.11f, 0.4f), (0.07f, 0.11f, 0),
                (0.21f, 0.15f, 0.4f)])
            {
                float turn = (i + shift) * MathF.Tau / Around;
                var (sin, cos) = MathF.SinCos(turn);
                blocks.Add(Solids.Box(new(x, 1.005f * cos, 1.005f * sin), new(wide, 0.055f, 0.14f), 0.012f, Matrix4x4.CreateRotationX(turn)));
            }
        snow.Add(Solids.Lathe(40, true, (0.93f, 0.262f), (1.006f, 0.20f), (1.006f, -0.20f), (0.93f, -0.262f)));
        return PatchShapes.ToShape((blocks, 0), (snow, 1));
    }
}
