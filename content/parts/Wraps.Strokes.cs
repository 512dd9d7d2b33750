using SkiaSharp;

namespace Quarv.Content;

/// <summary>What the wraps are drawn with. Paths are told in centimetres on a car of 460 by 188 by 140, its nose at 0.</summary>
static partial class Wraps
{
    static void Path(SKCanvas canvas, uint colour, string path, float cover = 1, float line = 0)
    {
        canvas.Save();
        canvas.Scale(0.01f);
        using var shape = SKPath.ParseSvgPathData(path);
        using var ink = Foil.Ink(colour, cover);
        if (line > 0) (ink.Style, ink.StrokeWidth, ink.StrokeJoin, ink.StrokeCap) = (SKPaintStyle.Stroke, line, SKStrokeJoin.Round, SKStrokeCap.Round);
        canvas.DrawPath(shape, ink);
        canvas.Restore();
    }

    /// <summary>On both sides; up is up.</summary>
    static void Sides(Foil foil, uint colour, string path, float cover = 1, float line = 0) => foil.Sides(canvas => Path(canvas, colour, path, cover, line));

    /// <summary>Over hood, roof and boot, and the same on the other half.</summary>
    static void Top(Foil foil, uint colour, string path, float cover = 1, float line = 0) => foil.Top(canvas =>
    {
        Path(canvas, colour, path, cover, line);
        canvas.Scale(1, -1);
        Path(canvas, colour, path, cover, line);
    });

    /// <summary>Nose and tail, from the middle at 0.</summary>
    static void Ends(Foil foil, uint colour, string path, float cover = 1) => foil.Ends(canvas =>
    {
        Path(canvas, colour, path, cover);
        canvas.Scale(-1, 1);
        Path(canvas, colour, path, cover);
    });

    static void Ground(Foil foil, uint colour) => foil.Fade(colour, colour);

    /// <summary>A disc with a starting number on the doors, and one on the hood.</summary>
    static void Number(Foil foil, string number, uint disc, uint ink, float x = 2.15f, float y = 0.66f)
    {
        foil.Sides(canvas => canvas.DrawCircle(x, y, 0.235f, Foil.Ink(disc)));
        foil.Word(number, x, y - 0.115f, 0.33f, ink);
        foil.Top(canvas => canvas.DrawCircle(0.62f, 0, 0.22f, Foil.Ink(disc)));
        foil.Top(canvas =>
        {
            canvas.Translate(0.62f, 0);
            canvas.RotateDegrees(90);
            canvas.Scale(-1, 1);
            using SKFont font = new(Engine.Fonts.For(Engine.Face.Headline, '1'), 0.31f);
            canvas.DrawText(number, 0, 0.11f, SKTextAlign.Center, font, Foil.Ink(ink));
        });
    }

    /// <summary>A net of points, each moved a little, for whatever should look grown.</summary>
    static SKPoint[,] Net(float wide, float high, float size, float loose, int seed)
    {
        Random dice = new(seed);
        var net = new SKPoint[(int)(wide / size) + 3, (int)(high / size) + 3];
        for (int i = 0; i < net.GetLength(0); i++)
            for (int k = 0; k < net.GetLength(1); k++)
                net[i, k] = new((i - 1 + (k % 2) * 0.5f + (dice.NextSingle() - 0.5f) * loose) * size, (k - 1 + (dice.NextSingle() - 0.5f) * loose) * size);
        return net;
    }

    static void Fill(SKCanvas canvas, uint colour, float cover, params SKPoint[] corners)
    {
        using SKPathBuilder path = new();
        path.AddPoly(corners);
        using var shape = path.Detach();
        canvas.DrawPath(shape, Foil.Ink(colour, cover));
    }

    static uint Mix(uint a, uint b, float share)
    {
        uint One(int at) => (uint)Math.Clamp((a >> at & 255) + ((int)(b >> at & 255) - (int)(a >> at & 255)) * share, 0, 255) << at;
        return One(16) | One(8) | One(0);
    }

    static uint Of(uint[] colours, float share)
    {
        float at = Math.Clamp(share, 0, 0.9999f) * (colours.Length - 1);
        return Mix(colours[(int)at], colours[(int)at + 1], at - (int)at);
    }
}
