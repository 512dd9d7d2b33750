using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Stages;

/// <summary>Ten stickers on a curved body, painted arrows on the ground, and tyre marks between them.</summary>
sealed class Imprints : DrawingStage
{
    protected override void Build()
    {
        Eye.Object.WorldPose = new(new(-1.5f, 3.2f, -6), Euler.ToRotation(new(24, 10, 0)), Vector3.One);
        var body = Put(Solids.Pebble(default, new(4.4f, 1.8f, 2), 3, 64, 32), new(0, 0.95f, 0), new(0.02f, 0.1f, 0.4f), coat: 1);
        var star = Pixels.Paint(256, 256, canvas => Star(canvas, SKColors.Gold));
        var flame = Pixels.Paint(256, 256, Flame);
        for (int i = 0; i < 10; i++)
        {
            // From the side of the camera and from above, each turned a little.
            bool above = i % 2 == 1;
            var at = body.Object.Position + new Vector3(i * 0.42f - 1.9f, above ? 0.8f : 0, above ? -0.1f : -0.9f);
            Place(at, above ? new(0, i * 30, 0) : new(-90, 0, i * 12 - 50))
                .Add(new Imprint { Picture = i % 3 == 0 ? flame : star, Size = new(0.5f, 1, 0.5f), On = [body], Coat = 1, Order = i,
                Colour = i % 4 == 3 ? new(255, 90, 90, 255) : Color.White });
        }
        var arrow = Pixels.Paint(128, 256, Arrow);
        for (int i = 0; i < 3; i++)
            Place(new(i * 1.6f - 4.4f, 0, -1.6f), new(0, i * 25 - 25, 0))
            .Add(new Imprint { Picture = arrow, Size = new(0.8f, 0.4f, 1.6f), On = [Floor] });
        var marks = new SceneObject("Marks").Add(new GroundMarks());
        for (int i = 0, left = -1, right = -1; i < 90; i++)
        {
            Vector3 at = new(MathF.Sin(i * 0.04f) * 5 - 5, 0, 0.5f + i * 0.16f);
            left = marks.Add(at, Vector3.UnitY, 0.24f, 0.75f, Color.Black, left);
            right = marks.Add(at + Vector3.UnitX * 1.5f, Vector3.UnitY, 0.24f, 0.75f, Color.Black, right);
        }
    }

    static void Star(SKCanvas canvas, SKColor colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        using var path = new SKPathBuilder();
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            float far = i % 2 == 0 ? 120 : 50;
            var point = new SKPoint(128 + sin * far, 128 - cos * far);
            if (i == 0) path.MoveTo(point); else path.LineTo(point);
        }
        path.Close();
        using var star = path.Detach();
        canvas.DrawPath(star, paint);
    }

    static void Flame(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, 256), new(0, 0), [SKColors.Yellow, SKColors.OrangeRed, SKColors.DarkRed], null,
            SKShaderTileMode.Clamp) };
        using var flame = SKPath.ParseSvgPathData("M128 8 C150 70 220 110 200 180 C190 230 160 250 128 250 C90 250 60 225 58 180 C56 140 80 130 88 90 C110 110 100 130 112 140 C130 110 120 60 128 8 Z");
        canvas.DrawPath(flame, paint);
    }

    static void Arrow(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(235, 235, 225) };
        using var arrow = SKPath.ParseSvgPathData("M64 6 L118 96 L82 96 L82 250 L46 250 L46 96 L10 96 Z");
        canvas.DrawPath(arrow, paint);
    }
}
