using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What lies in the packs of the store. Each is drawn on a table of 100 by 70.</summary>
static class StorePictures
{
    public static ImageBox Of(PackDetails pack) => new(Artwork.Shared(("store", pack.id), (canvas, w, h) =>
    {
        float scale = MathF.Min(w / 100f, h / 70f);
        canvas.Translate((w - 100 * scale) / 2, (h - 70 * scale) / 2);
        canvas.Scale(scale);
        switch (pack.id)
        {
            case "cash1": Notes(canvas, (50, 46, 2)); break;
            case "cash2": Notes(canvas, (34, 42, 2), (64, 48, 3)); break;
            case "cash3": Notes(canvas, (32, 38, 4), (68, 38, 3), (50, 52, 4)); break;
            case "cash4": Notes(canvas, (30, 34, 4), (70, 34, 4), (50, 42, 5), (30, 52, 3), (72, 53, 3)); break;
            case "break": At(canvas, 50, 35, 1, Disc); break;
            case "grip": At(canvas, 50, 35, 1, Tyre); break;
            case "power": At(canvas, 50, 35, 1, Piston); break;
            case "nitro": At(canvas, 50, 35, 1, Bottle); break;
            default:
                At(canvas, 20, 24, 0.6f, Disc);
                At(canvas, 78, 24, 0.6f, Tyre);
                At(canvas, 38, 46, 0.68f, Piston);
                At(canvas, 62, 46, 0.68f, Bottle);
                break;
        }
    }), 10, 10);

    static void At(SKCanvas canvas, float x, float y, float size, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        draw(canvas);
        canvas.Restore();
    }

    static SKPaint Metal(float wide, int dark, int light)
    {
        var ink = Ink.Brush(SKColors.White);
        ink.Shader = SKShader.CreateLinearGradient(new(-wide, -wide), new(wide, wide),
            [Ink.Rgb(light), Ink.Rgb(dark), Ink.Rgb(light), Ink.Rgb(dark)],
            [0, 0.45f, 0.55f, 1], SKShaderTileMode.Clamp);
        return ink;
    }

    /// <summary>Bundles with a band, lying in piles.</summary>
    static void Notes(SKCanvas canvas, params (float X, float Y, int High)[] piles)
    {
        foreach (var (x, y, high) in piles)
            for (int i = 0; i < high; i++) At(canvas, x + i % 2 * 1.2f, y - i * 5.2f, 1, bundle =>
            {
                using var side = Ink.Brush(Ink.Rgb(0x1E7A55));
                using var paper = Ink.Brush(Ink.Rgb(0x3FBF8A));
                using var print = Ink.Pen(Ink.Rgb(0xC9F2DC).WithAlpha(170), 0.8f);
                using var band = Ink.Brush(Ink.Rgb(0xF3E3B5));
                Slab(bundle, side, 5);
                Slab(bundle, paper, 0);
                bundle.DrawOval(0, -1, 5, 2.6f, print);
                using SKPathBuilder tape = new();
                tape.AddPoly([new(-9, -6.5f), new(-5, -7.6f), new(9, 4.5f), new(9, 9), new(5, 10), new(5, 5.6f)]);
                bundle.DrawPath(tape.Detach(), band);
            });
    }

    static void Slab(SKCanvas canvas, SKPaint ink, float down)
    {
        using SKPathBuilder slab = new();
        slab.AddPoly([new(-20, -3 + down), new(6, -10 + down), new(20, 2 + down), new(-6, 9 + down)]);
        canvas.DrawPath(slab.Detach(), ink);
    }

    static void Disc(SKCanvas canvas)
    {
        using var metal = Metal(22, 0x6D7480, 0xDDE3EC);
        using var hole = Ink.Brush(Ink.Rgb(0x2A2F3A));
        using var red = Ink.Brush(Ink.Rgb(0xE02038));
        using var shine = Ink.Pen(SKColors.White.WithAlpha(90), 1.2f);
        canvas.DrawCircle(0, 0, 24, metal);
        for (int ring = 0; ring < 2; ring++)
            for (int i = 0; i < 14; i++)
            {
                var (sin, cos) = MathF.SinCos((i + ring * 0.5f) * MathF.Tau / 14);
                canvas.DrawCircle(cos * (15 + ring * 5), sin * (15 + ring * 5), 1.1f, hole);
            }
        canvas.DrawCircle(0, 0, 10, hole);
        canvas.DrawCircle(0, 0, 23.4f, shine);
        canvas.DrawRoundRect(11, -17, 17, 30, 6, 6, red);
        canvas.DrawLine(15, -11, 15, 7, shine);
    }

    static void Tyre(SKCanvas canvas)
    {
        using var rubber = Ink.Brush(Ink.Rgb(0x1B1E25));
        using var tread = Ink.Pen(Ink.Rgb(0x3A404C), 2.2f);
        using var metal = Metal(16, 0x747C8A, 0xE6EBF2);
        using var hub = Ink.Brush(Ink.Rgb(0x20242D));
        canvas.DrawCircle(0, 0, 26, rubber);
        for (int i = 0; i < 28; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 28);
            canvas.DrawLine(cos * 23, sin * 23, cos * 25.5f - sin * 2, sin * 25.5f + cos * 2, tread);
        }
        canvas.DrawCircle(0, 0, 17, metal);
        for (int i = 0; i < 5; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 72 + 36);
            canvas.DrawRoundRect(-3.6f, -15, 7.2f, 9, 3, 3, hub);
            canvas.Restore();
        }
        canvas.DrawCircle(0, 0, 3, hub);
    }

    static void Piston(SKCanvas canvas)
    {
        canvas.RotateDegrees(20);
        using var metal = Metal(18, 0x7A828F, 0xE9EDF4);
        using var groove = Ink.Pen(Ink.Rgb(0x3C424E), 1.3f);
        using var hole = Ink.Brush(Ink.Rgb(0x2A2F3A));
        canvas.DrawRoundRect(-4.5f, -4, 9, 26, 3, 3, metal);
        canvas.DrawCircle(0, 23, 7.5f, metal);
        canvas.DrawCircle(0, 23, 3.8f, hole);
        canvas.DrawRoundRect(-15, -27, 30, 24, 3, 3, metal);
        for (int i = 0; i < 3; i++) canvas.DrawLine(-14.5f, -22 + i * 3.4f, 14.5f, -22 + i * 3.4f, groove);
        canvas.DrawCircle(0, -8, 3, hole);
    }

    static void Bottle(SKCanvas canvas)
    {
        canvas.RotateDegrees(14);
        using var blue = Metal(16, 0x0F3FA8, 0x56A8FF);
        using var metal = Metal(6, 0x7A828F, 0xE9EDF4);
        using var label = Ink.Brush(SKColors.White.WithAlpha(230));
        using var flame = Ink.Brush(Ink.Rgb(0x1760D8));
        canvas.DrawRoundRect(-3.5f, -29, 7, 9, 2, 2, metal);
        canvas.DrawRoundRect(-7, -30, 14, 4, 2, 2, metal);
        canvas.DrawRoundRect(-12, -21, 24, 48, 10, 10, blue);
        canvas.DrawRoundRect(-12, -4, 24, 17, 0, 0, label);
        using SKPathBuilder drop = new();
        drop.MoveTo(1, -2);
        drop.CubicTo(8, 4, 6, 11, 0, 11);
        drop.CubicTo(-6, 11, -7, 4, -3, 2);
        drop.CubicTo(-2, 4, 0, 3, 1, -2);
        canvas.DrawPath(drop.Detach(), flame);
    }
}
