using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The badges that players earn and wear: medals with a rim of waves, a metal and a sign each.</summary>
static class BadgePictures
{
    const int Waves = 12;

    static readonly (string Id, uint Colour, uint Rim, Icon Sign)[] badges =
    [
        ("1", 0xFF2F7FD0, 0xFFCF8A4A, Icons.Wheel), ("2", 0xFFD8345A, 0xFFD5DEE8, Icons.Flag), ("3", 0xFF5A3AA8, 0xFFFFC545, Icons.Crown),
    ];

    public static void Fill()
    {
        foreach (var badge in badges)
            Assets.Add("Sprites/BadgeSprites/" + badge.Id, () => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), badge.Colour, badge.Rim, badge.Sign)));
    }

    static void Paint(SKCanvas canvas, float side, uint colour, uint rim, Icon sign)
    {
        canvas.Scale(side / 100);
        using SKPaint ink = new() { IsAntialias = true };
        using var wave = SKPath.ParseSvgPathData("M" + string.Join('L', Enumerable.Range(0, Waves * 8).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (Waves * 8));
            float away = 45 + 3.5f * MathF.Cos(i * MathF.Tau / 8);
            return FormattableString.Invariant($"{50 + away * cos:0.0} {50 + away * sin:0.0}");
        })) + "Z");
        ink.Shader = SKShader.CreateLinearGradient(new(20, 8), new(80, 92), [Mix(rim, 0.45f), new(rim), Mix(rim, -0.3f)], SKShaderTileMode.Clamp);
        canvas.DrawPath(wave, ink);
        ink.Shader = SKShader.CreateRadialGradient(new(40, 32), 60, [Mix(colour, 0.25f), new(colour)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(50, 50, 34, ink);
        canvas.Translate(27, 27);
        sign.Paint(canvas, 46);
    }

    /// <summary>Lighter above 0, darker below.</summary>
    static SKColor Mix(uint colour, float share)
    {
        SKColor from = new(colour), to = share > 0 ? SKColors.White : SKColors.Black;
        byte Part(byte a, byte b) => (byte)(a + (b - a) * MathF.Abs(share));
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue));
    }
}
