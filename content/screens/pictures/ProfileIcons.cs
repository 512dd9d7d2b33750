using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The pictures that players choose from for themselves: a drawing before an evening of its own colour.</summary>
static class ProfileIcons
{
    static readonly Icon[] drawings =
    [
        Icons.Helmet, Icons.Car, Icons.Wheel, Icons.Rim, Icons.Turbo, Icons.Gauge, Icons.Flag, Icons.Trophy, Icons.Crown, Icons.Star,
        Icons.Medal, Icons.Moon, Icons.Sun,
        Icons.Snow, Icons.Experience, Icons.Cone, Icons.Fuel, Icons.Siren, Icons.Gamepad, Icons.Clan, Icons.Drone, Icons.Road, Icons.Smile,
        Icons.Paint, Icons.CarFront, Icons.Nitro,
    ];

    static readonly (uint Above, uint Below)[] skies =
        [(0xFF6B5BFF, 0xFF2A1E8C), (0xFFFF7A59, 0xFF8E2450), (0xFF21B8C7, 0xFF0F4A7A), (0xFFFFB347, 0xFFA3422A), (0xFF8BC34A, 0xFF1E6B52),
            (0xFFE267C8, 0xFF5B2A86), (0xFF5B8CFF, 0xFF123A7A)];

    public static void Fill()
    {
        for (int i = 0; i < drawings.Length; i++)
        {
            var (drawing, sky, turn) = (drawings[i], skies[i % skies.Length], i);
            Assets.Add($"Sprites/AvatarSprites/{i + 1}", () => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), drawing, sky, turn)));
        }
    }

    /// <summary>As small as in a list only the drawing on its sky is seen. That needs no picture of its own, of which each row would cost a step of drawing.</summary>
    public static void Draw(Painter painter, Box box, string id)
    {
        int icon = int.TryParse(id, out int number) && number >= 0 && number < drawings.Length ? number : 0;
        var (above, below) = skies[icon % skies.Length];
        painter.Fill(box, Corner.Round, Colours.Hex((int)(above & 0xFFFFFF)), Colours.Hex((int)(below & 0xFFFFFF)));
        painter.Icon(drawings[icon], box.Middle(box.W * 0.58f, box.H * 0.58f), Colours.White);
    }

    static void Paint(SKCanvas canvas, float side, Icon drawing, (uint Above, uint Below) sky, int turn)
    {
        canvas.Scale(side / 100);
        using var disc = SKPath.ParseSvgPathData("M0 50a50 50 0 1 1 100 0a50 50 0 1 1 -100 0z");
        canvas.ClipPath(disc, antialias: true);
        using var brush = new SKPaint { IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 100), [new(sky.Above), new(sky.Below)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, 100, 100, brush);
        brush.Shader = null;
        // A low sun behind two hills, each icon with its own outline of them.
        brush.Color = SKColors.White.WithAlpha(46);
        canvas.DrawCircle(28 + turn * 17 % 50, 52, 21, brush);
        int rise = turn * 7 % 14;
        brush.Color = new SKColor(sky.Below).WithAlpha(150);
        using var far = SKPath.ParseSvgPathData($"M0 {70 - rise}C25 {52 - rise} 40 {80 - rise} 60 70S90 {56 + rise} 100 66V100H0z");
        canvas.DrawPath(far, brush);
        brush.Color = SKColors.Black.WithAlpha(60);
        using var near = SKPath.ParseSvgPathData($"M0 88C30 {72 + rise} 60 94 100 {80 - rise / 2}V100H0z");
        canvas.DrawPath(near, brush);
        canvas.Translate(21, 21);
        drawing.Paint(canvas, 58);
    }
}
