using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What goes to a friend: a car in the evening, and the code that he types in.</summary>
static class InvitePicture
{
    const int Width = 1200, Height = 630;

    /// <summary>In the player's language.</summary>
    public static Task<Pixels> Of(string code)
    {
        var (call, name) = (Words.Say("Drive with me"), Words.Say("Your code"));
        return Task.Run(() => Paint(call, name, code));
    }

    static Pixels Paint(string call, string name, string code)
    {
        using SKBitmap picture = new(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (SKCanvas canvas = new(picture))
        {
            using SKPaint ink = new() { IsAntialias = true };
            using (var sky = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), [new(0xFF241B5E), new(0xFFC2336B), new(0xFF120E24)], [0, 0.62f, 1], SKShaderTileMode.Clamp))
            {
                ink.Shader = sky;
                canvas.DrawRect(0, 0, Width, Height, ink);
            }
            ink.Shader = null;
            ink.Color = new(0x55FFC98A);
            canvas.DrawCircle(860, 330, 190, ink);
            ink.Color = new(0xFF120E24);
            canvas.DrawRect(0, 480, Width, 150, ink);
            canvas.Save();
            canvas.Translate(500, 170);
            CarPortrait.Of(CarList.Find("supra")).Onto(canvas, 680, 382);
            canvas.Restore();
            Write(canvas, ink, call, Face.Headline, 82, 60, 140);
            Write(canvas, ink, name, Face.Bold, 34, 64, 236);
            Write(canvas, ink, code, Face.Headline, 104, 60, 340);
            Write(canvas, ink, "Quarv Drive", Face.Headline, 40, 60, 570);
        }
        return new(picture.GetPixelSpan().ToArray(), Width, Height);
    }

    static void Write(SKCanvas canvas, SKPaint ink, string text, Face face, float size, float x, float y)
    {
        ink.Color = SKColors.White;
        // No font has the letters of all languages.
        foreach (var letter in text.EnumerateRunes())
        {
            using var font = new SKFont(Fonts.For(face, letter.Value), size);
            canvas.DrawText($"{letter}", x, y, SKTextAlign.Left, font, ink);
            x += font.MeasureText($"{letter}");
        }
    }
}
