using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The emblems that clans choose from. They are white: each clan has a colour of its own.</summary>
static class ClanEmblems
{
    static readonly Icon[] drawings =
    [
        Icons.Clan, Icons.Wheel, Icons.Rim, Icons.Turbo, Icons.Nitro, Icons.Crown, Icons.Star, Icons.Trophy, Icons.Flag, Icons.Road, Icons.Gauge, Icons.Helmet,
        Icons.Moon, Icons.Sun, Icons.Snow, Icons.Drop, Icons.Target, Icons.Siren, Icons.Engine, Icons.Exhaust, Icons.Key, Icons.Globe, Icons.Medal, Icons.CarFront,
    ];

    static readonly string[] shields =
    [
        "M50 4L90 16V50C90 74 74 88 50 97C26 88 10 74 10 50V16Z", "M8 8H92V56L50 96L8 56Z", "M50 3L93 28V72L50 97L7 72V28Z",
    ];

    public static void Fill()
    {
        for (int i = 0; i < drawings.Length; i++)
        {
            var (drawing, shield) = (drawings[i], shields[i % shields.Length]);
            Assets.Add($"Sprites/ClanIconSprites/{i}", () => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), drawing, shield)));
        }
    }

    static void Paint(SKCanvas canvas, float side, Icon drawing, string shield)
    {
        canvas.Scale(side / 100);
        using var outline = SKPath.ParseSvgPathData(shield);
        using SKPaint ink = new() { IsAntialias = true, Color = SKColors.White.WithAlpha(70) };
        canvas.DrawPath(outline, ink);
        (ink.Style, ink.StrokeWidth, ink.Color) = (SKPaintStyle.Stroke, 7, SKColors.White);
        canvas.DrawPath(outline, ink);
        canvas.Translate(24, 21);
        drawing.Paint(canvas, 52);
    }
}
