using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Faces that read at a glance from the next crossing: large eyes, one feeling each.</summary>
static class EmotePictures
{
    enum Eyes { Round, Happy, Wink, Shades, Hearts, Crossed, Sleepy, Stars, Angry }

    enum Mouth { Smile, Laugh, Flat, Frown, Open, Tongue, Kiss }

    static readonly (string Name, uint Colour, Eyes Eyes, Mouth Mouth, string? Extra)[] faces =
    [
        ("hello", 0xFFFFC83D, Eyes.Happy, Mouth.Laugh, "hand"), ("laugh", 0xFFFFC83D, Eyes.Happy, Mouth.Laugh, "tears"),
        ("wink", 0xFFFFC83D, Eyes.Wink, Mouth.Smile, null), ("cool", 0xFFFFC83D, Eyes.Shades, Mouth.Smile, null),
        ("love", 0xFFFF8FB0, Eyes.Hearts, Mouth.Smile, null), ("wow", 0xFFFFC83D, Eyes.Round, Mouth.Open, null),
        ("tongue", 0xFFFFC83D, Eyes.Wink, Mouth.Tongue, null), ("kiss", 0xFFFFC83D, Eyes.Wink, Mouth.Kiss, "heart"),
        ("star", 0xFFFFC83D, Eyes.Stars, Mouth.Laugh, null), ("hmm", 0xFFFFC83D, Eyes.Round, Mouth.Flat, null),
        ("sorry", 0xFFFFC83D, Eyes.Round, Mouth.Frown, "drop"), ("cry", 0xFF8EC5FF, Eyes.Sleepy, Mouth.Frown, "tears"),
        ("angry", 0xFFFF5A3C, Eyes.Angry, Mouth.Frown, null), ("sick", 0xFF9BD356, Eyes.Crossed, Mouth.Flat, null),
        ("sleep", 0xFFB7A6FF, Eyes.Sleepy, Mouth.Open, "sleep"),
    ];

    public static void Fill()
    {
        foreach (var face in faces)
            Assets.Add("Sprites/EmoteSprites/" + face.Name, () => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), face.Colour, face.Eyes, face.Mouth, face.Extra)));
    }

    static void Paint(SKCanvas canvas, float side, uint colour, Eyes eyes, Mouth mouth, string? extra)
    {
        canvas.Scale(side / 100);
        using SKPaint ink = new() { IsAntialias = true };
        ink.Color = SKColors.White;
        canvas.DrawCircle(50, 52, 45, ink);
        ink.Shader = SKShader.CreateRadialGradient(new(38, 34), 62, [Lighter(new(colour)), new(colour)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(50, 52, 41, ink);
        ink.Shader = null;
        foreach (float x in (float[])[34, 66]) Eye(canvas, ink, eyes, x);
        if (eyes == Eyes.Shades) Fill(canvas, ink, 0xFF1B2030, "M14 38H86L82 54C78 62 58 62 54 48H46C42 62 22 62 18 54Z");
        Lips(canvas, ink, mouth);
        if (extra == "tears") foreach (float x in (float[])[16, 84]) Fill(canvas, ink, 0xFF3AA0FF, $"M{x} 48C{x + 9} 60 {x + 8} 70 {x} 70S{x - 9} 60 {x} 48Z");
        if (extra == "drop") Fill(canvas, ink, 0xFF3AA0FF, "M80 16C90 30 88 38 80 38S70 30 80 16Z");
        if (extra == "heart") Heart(canvas, ink, 80, 66, 13);
        if (extra == "hand") Fill(canvas, ink, 0xFFFFE09A, "M70 96C62 84 66 74 74 76L72 58C72 53 79 53 80 58L82 68 85 55C86 50 93 52 92 57L90 70 95 64C99 61 102 66 99 70L92 88C88 98 76 101 70 96Z");
        if (extra == "sleep")
        {
            Stroke(canvas, ink, "M70 6H84L70 20H84", 5, 0xFFFFFFFF);
            Stroke(canvas, ink, "M88 22H97L88 31H97", 4, 0xFFFFFFFF);
        }
    }

    static void Eye(SKCanvas canvas, SKPaint ink, Eyes eyes, float x)
    {
        const uint dark = 0xFF3A2410;
        switch (eyes)
        {
            case Eyes.Round: Fill(canvas, ink, dark, $"M{x - 6} 42A6 8 0 1 1 {x + 6} 42A6 8 0 1 1 {x - 6} 42Z"); break;
            case Eyes.Happy: Stroke(canvas, ink, $"M{x - 9} 46Q{x} 32 {x + 9} 46", 6, dark); break;
            case Eyes.Wink when x < 50: Fill(canvas, ink, dark, $"M{x - 6} 42A6 8 0 1 1 {x + 6} 42A6 8 0 1 1 {x - 6} 42Z"); break;
            case Eyes.Wink: Stroke(canvas, ink, $"M{x - 9} 42H{x + 9}", 6, dark); break;
            case Eyes.Hearts: Heart(canvas, ink, x, 42, 13); break;
            case Eyes.Crossed: Stroke(canvas, ink, $"M{x - 7} 35L{x + 7} 49M{x + 7} 35L{x - 7} 49", 5, dark); break;
            case Eyes.Sleepy: Stroke(canvas, ink, $"M{x - 9} 40Q{x} 50 {x + 9} 40", 6, dark); break;
            case Eyes.Stars: Fill(canvas, ink, 0xFFFF356D, $"M{x} 28L{x + 4} 38 {x + 14} 39 {x + 6} 46 {x + 9} 56 {x} 50 {x - 9} 56 {x - 6} 46 {x - 14} 39 {x - 4} 38Z"); break;
            case Eyes.Angry:
                Fill(canvas, ink, dark, $"M{x - 6} 46A6 7 0 1 1 {x + 6} 46A6 7 0 1 1 {x - 6} 46Z");
                Stroke(canvas, ink, x < 50 ? $"M{x - 11} 30L{x + 9} 38" : $"M{x + 11} 30L{x - 9} 38", 6, dark);
                break;
        }
    }

    static void Lips(SKCanvas canvas, SKPaint ink, Mouth mouth)
    {
        const uint dark = 0xFF3A2410;
        switch (mouth)
        {
            case Mouth.Smile: Stroke(canvas, ink, "M30 64Q50 84 70 64", 6, dark); break;
            case Mouth.Flat: Stroke(canvas, ink, "M34 70H66", 6, dark); break;
            case Mouth.Frown: Stroke(canvas, ink, "M32 78Q50 60 68 78", 6, dark); break;
            case Mouth.Open: Fill(canvas, ink, dark, "M40 72A10 12 0 1 1 60 72A10 12 0 1 1 40 72Z"); break;
            case Mouth.Kiss: Stroke(canvas, ink, "M47 62Q58 66 50 70Q58 74 47 79", 5, dark); break;
            case Mouth.Laugh: Fill(canvas, ink, dark, "M27 60H73C72 80 62 86 50 86S28 80 27 60Z"); Fill(canvas, ink, 0xFFFFFFFF, "M30 60H70V67H30Z"); break;
            case Mouth.Tongue: Stroke(canvas, ink, "M30 64Q50 80 70 64", 6, dark); Fill(canvas, ink, 0xFFFF4F6D, "M45 73H64V82C64 94 45 94 45 82Z"); break;
        }
    }

    static void Heart(SKCanvas canvas, SKPaint ink, float x, float y, float r) => Fill(canvas, ink, 0xFFE8204E, FormattableString.Invariant(
        $"M{x} {y + r}L{x - r} {y - r * 0.1f}A{r * 0.56f} {r * 0.56f} 0 0 1 {x} {y - r * 0.5f}A{r * 0.56f} {r * 0.56f} 0 0 1 {x + r} {y - r * 0.1f}Z"));

    static void Fill(SKCanvas canvas, SKPaint ink, uint colour, string path)
    {
        (ink.Style, ink.Color) = (SKPaintStyle.Fill, new(colour));
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, ink);
    }

    static void Stroke(SKCanvas canvas, SKPaint ink, string path, float width, uint colour)
    {
        (ink.Style, ink.StrokeWidth, ink.StrokeCap, ink.StrokeJoin, ink.Color) = (SKPaintStyle.Stroke, width, SKStrokeCap.Round, SKStrokeJoin.Round, new(colour));
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, ink);
        ink.Style = SKPaintStyle.Fill;
    }

    static SKColor Lighter(SKColor colour) => new((byte)(colour.Red + (255 - colour.Red) / 2), (byte)(colour.Green + (255 - colour.Green) / 2), (byte)(colour.Blue + (255 - colour.Blue) / 2));
}
