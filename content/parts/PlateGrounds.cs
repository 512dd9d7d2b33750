using SkiaSharp;

namespace Quarv.Content;

/// <summary>Backgrounds of number plates: small landscapes and patterns, pale enough for a text over them.</summary>
static class PlateGrounds
{
    /// <summary>From above to below, and the colour of the text.</summary>
    static readonly Dictionary<string, (int Above, int Below, int Ink)> colours = new()
    {
        ["coast"] = (0xBFE3F2, 0xF4E9CF, 0x12324A), ["dunes"] = (0xFBE3B4, 0xE9B36B, 0x4A2410), ["forest"] = (0xDCEFD6, 0x8DBB86, 0x0F3A1E),
        ["harbour"] = (0xE7ECF1, 0xA9BFD0, 0x14283A), ["night"] = (0x0B1030, 0x2A2F6B, 0xF2F4FF), ["sunset"] = (0xFFD08A, 0xF0789A, 0x3A0F2E),
        ["summit"] = (0xE4F1FA, 0xF7FAFC, 0x1A2B3C), ["checkered"] = (0xF2F3F0, 0xF2F3F0, 0x111318), ["carbon"] = (0x22252A, 0x101216, 0xF0F2F4),
    };

    public static int InkOn(string name) => colours.TryGetValue(name, out var found) ? found.Ink : 0x111318;

    public static void Draw(SKCanvas canvas, string name, float wide, float high)
    {
        if (!colours.TryGetValue(name, out var colour)) return;
        using SKPaint sky = new() { Shader = SKShader.CreateLinearGradient(default, new(0, high), [Ink.Rgb(colour.Above), Ink.Rgb(colour.Below)],
            SKShaderTileMode.Clamp) };
        canvas.DrawPaint(sky);
        switch (name)
        {
            case "coast" or "harbour": Hills(canvas, wide, high, 0x5FA6C4, 0.16f, 0.06f, 9); break;
            case "dunes" or "sunset": Hills(canvas, wide, high, 0xC46A4A, 0.22f, 0.16f, 5); break;
            case "forest" or "summit": Peaks(canvas, wide, high, name == "forest" ? 0x4E8A52 : 0x9DB4C8); break;
            case "night":
                using (var star = Ink.Brush(SKColors.White))
                    for (int i = 0; i < 60; i++) canvas.DrawCircle(i * 97 % wide, i * 41 % high, 0.8f + i % 3 * 0.5f, star);
                break;
            default: Checks(canvas, wide, high, name == "carbon" ? 0x2E3238 : 0xC9CCD2); break;
        }
    }

    static void Hills(SKCanvas canvas, float wide, float high, int colour, float from, float rise, float turns)
    {
        using SKPathBuilder path = new();
        path.MoveTo(0, high);
        for (float x = 0; x <= wide; x += 4) path.LineTo(x, high * (1 - from - rise * MathF.Sin(x / wide * turns)));
        path.LineTo(wide, high);
        using var shape = path.Detach();
        using var ink = Ink.Brush(Ink.Rgb(colour).WithAlpha(120));
        canvas.DrawPath(shape, ink);
    }

    static void Peaks(SKCanvas canvas, float wide, float high, int colour)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour).WithAlpha(130));
        for (int i = 0; i < 9; i++)
        {
            float x = i * wide / 8, top = high * (0.42f + 0.2f * (i * 5 % 3) / 2);
            using SKPathBuilder path = new();
            path.AddPoly([new(x - wide * 0.11f, high), new(x, top), new(x + wide * 0.11f, high)]);
            using var shape = path.Detach();
            canvas.DrawPath(shape, ink);
        }
    }

    static void Checks(SKCanvas canvas, float wide, float high, int colour)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        const float size = 18;
        for (int i = 0; i * size < wide; i++)
            for (int k = 0; k * size < high; k++)
                if ((i + k) % 2 == 0) canvas.DrawRect(i * size, k * size, size, size, ink);
    }
}
