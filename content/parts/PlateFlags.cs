using SkiaSharp;

namespace Quarv.Content;

/// <summary>Flags of invented countries, as number plates bear them.</summary>
static class PlateFlags
{
    static readonly Dictionary<string, Action<SKCanvas, float, float>> flags = new()
    {
        ["aurelia"] = (canvas, wide, high) => { Bands(canvas, wide, high, true, 0xF3B51B, 0xF7F4EA, 0xF3B51B); Sun(canvas, wide / 2, high / 2, high * 0.2f, 0xD9480F); },
        ["borland"] = (canvas, wide, high) => Cross(canvas, wide, high, 0x1C4E80, 0xF7F7F7, 0.36f),
        ["cassia"] = (canvas, wide, high) => Bands(canvas, wide, high, false, 0x1F7A4D, 0xF7F7F7, 0xC8262B),
        ["dorne"] = (canvas, wide, high) => { Bands(canvas, wide, high, false, 0x7A1022, 0x7A1022); Diamond(canvas, wide, high, 0xF2D16B); },
        ["estmark"] = (canvas, wide, high) => Cross(canvas, wide, high, 0xC8262B, 0xF2D16B, 0.36f),
        ["farholm"] = (canvas, wide, high) => Bands(canvas, wide, high, false, 0x0E2A5A, 0x4FA3D9, 0xF7F7F7),
        ["gavra"] = (canvas, wide, high) => { Bands(canvas, wide, high, true, 0x14161A, 0xC8262B); Sun(canvas, wide / 2, high / 2, high * 0.22f, 0xF2D16B); },
        ["hestia"] = (canvas, wide, high) => { Bands(canvas, wide, high, false, 0xF7F7F7, 0x3F8F8B); Wedge(canvas, wide, high, 0xE0643A); },
        ["isola"] = (canvas, wide, high) => { Bands(canvas, wide, high, false, 0x2E86C1, 0xF7F7F7, 0x2E86C1, 0xF7F7F7, 0x2E86C1); Wedge(canvas, wide, high, 0x14375E); },
        ["jorvia"] = (canvas, wide, high) => Bands(canvas, wide, high, true, 0x274E13, 0xF2D16B, 0x7A1022),
        ["kaldera"] = (canvas, wide, high) => { Bands(canvas, wide, high, false, 0x2B2B33, 0xE0643A); Wedge(canvas, wide, high, 0xF7F7F7); },
        ["lumora"] = (canvas, wide, high) => { Bands(canvas, wide, high, false, 0x4B2E83, 0x4B2E83); Sun(canvas, wide / 2, high / 2, high * 0.28f, 0xF7F7F7); },
    };

    public static void Draw(SKCanvas canvas, string name, float wide, float high)
    {
        if (flags.TryGetValue(name, out var draw)) draw(canvas, wide, high);
    }

    static void Bands(SKCanvas canvas, float wide, float high, bool upright, params ReadOnlySpan<int> colours)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            using var ink = Ink.Brush(Ink.Rgb(colours[i]));
            float from = (float)i / colours.Length, share = 1f / colours.Length;
            canvas.DrawRect(upright ? from * wide : 0, upright ? 0 : from * high, upright ? share * wide + 0.5f : wide, upright ? high : share * high + 0.5f, ink);
        }
    }

    static void Cross(SKCanvas canvas, float wide, float high, int ground, int colour, float at)
    {
        using SKPaint back = Ink.Brush(Ink.Rgb(ground)), ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawRect(0, 0, wide, high, back);
        canvas.DrawRect(0, high * 0.4f, wide, high * 0.2f, ink);
        canvas.DrawRect(wide * at - high * 0.1f, 0, high * 0.2f, high, ink);
    }

    static void Sun(SKCanvas canvas, float x, float y, float r, int colour)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawCircle(x, y, r, ink);
    }

    static void Diamond(SKCanvas canvas, float wide, float high, int colour) =>
        Fill(canvas, colour, new(wide / 2, high * 0.12f), new(wide * 0.86f, high / 2), new(wide / 2, high * 0.88f), new(wide * 0.14f, high / 2));

    static void Wedge(SKCanvas canvas, float wide, float high, int colour) => Fill(canvas, colour, new(0, 0), new(wide * 0.42f, high / 2), new(0, high));

    static void Fill(SKCanvas canvas, int colour, params SKPoint[] corners)
    {
        using SKPathBuilder path = new();
        path.AddPoly(corners);
        using var shape = path.Detach();
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawPath(shape, ink);
    }
}
