using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>
/// One scene by five cameras: the window's with a blurred far end, a mirror, a map that shows icons alone, an open picture, other colours.
/// </summary>
sealed class Cameras : DrawingStage
{
    protected override void Build()
    {
        WorldPicture.Look = Look.Dusk;
        Eye.Object.WorldPose = new(new(-1, 1.9f, -9), Euler.ToRotation(new(6, 0, 0)), Vector3.One);
        Eye.Object.Add(new DepthOfField { Distance = 7, Strength = 0.7f });
        var pin = Pixels.Paint(64, 64, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            using var arrow = SKPath.ParseSvgPathData("M32 4 L58 58 L32 46 L6 58 Z");
            canvas.DrawPath(arrow, paint);
        });
        for (int i = 0; i < 14; i++)
        {
            var colour = Raylib.ColorFromHSV(i * 47, 0.8f, 1);
            var thing = Put(Solids.Box(default, new(0.9f, 0.8f, 1.6f), 0.15f), new(i % 2 * 3 - 1.5f, 0.4f, i * 3 - 6),
                new Vector3(colour.R, colour.G, colour.B) / 400, coat: 1).Object;
            var icon = thing.AddChild("Icon");
            (icon.LocalPosition, icon.LocalRotation, icon.Layer) = (new(0, 3, 0), Euler.ToRotation(new(90, 0, 0)), Layers.Number("Ignore Raycast"));
            icon.Add(new Sprite { Picture = pin, Size = new(2), Colour = colour, FacesCamera = false });
        }
        Eye.Show("Ignore Raycast", false);

        var mirror = Place(new(0, 2, 20), new(4, 180, 0)).Add(new Camera { Target = new(480, 150), Fov = 30 });
        mirror.Show("Ignore Raycast", false);
        var map = Place(new(0, 60, 10), new(90, 0, 0))
            .Add(new Camera { Target = new(240, 240), FlatHalf = 24, Open = true, Mask = ["Ignore Raycast"] });
        var open = Place(new(5, 4, -8), new(25, -40, 0)).Add(new Camera { Target = new(240, 240), Open = true, Fov = 40 });
        open.Show("Ignore Raycast", false);
        open.Reach("Default", 14);
        Floor.Object.Layer = Layers.Number("Road");
        open.Show("Road", false);
        var odd = Place(new(-4, 3, -8), new(20, 35, 0)).Add(new Camera { Target = new(240, 240) });
        odd.Object.Add(new ColourTable { Picture = Sepia(), Share = 0.85f });
        new SceneObject("Canvas").Put(new Canvas(0, Column(
            new CameraPicture(mirror.Target!, true), new CameraPicture(map.Target!), new CameraPicture(open.Target!), new CameraPicture(odd.Target!))
                .Anchored(Anchor.At(0, 0.5f))));
    }

    static Pixels Sepia() => ColourTable.Paint(c =>
    {
        float grey = Vector3.Dot(c, new(0.35f, 0.55f, 0.1f));
        return new(MathF.Pow(grey, 0.8f), grey * 0.84f, MathF.Pow(grey, 1.3f) * 0.67f);
    });

    sealed class CameraPicture(RenderTarget target, bool mirrored = false) : Widget
    {
        protected override Vector2 Measure(Vector2 room) => new Vector2(target.Width, target.Height) * 0.7f;

        protected override void Draw(Painter painter) => painter.Picture(target, new(Box.X, Box.Y, Measure(default).X, Box.H), mirrored);
    }
}
