using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>One shield for each league: a chevron more each time, then wings, and a stone at last.</summary>
static class LeagueBadges
{
    static readonly (uint Metal, uint Plate)[] metals =
        [(0xFFD08B5B, 0xFF3A2018), (0xFFC3CEE2, 0xFF222B3E), (0xFFFFC02E, 0xFF3D2708), (0xFF7FE3F2, 0xFF0D3240), (0xFFB79BFF, 0xFF241A52)];

    static readonly Artwork[] all = [.. Enum.GetValues<Leauge>().Select(league => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), league)))];

    public static Artwork Of(int rating) => all[(int)RankLeaugeInfos.GetLeauge(rating)];
    public static ImageBox Badge(int rating, float side) => new(Of(rating), side, side);

    static void Paint(SKCanvas canvas, float side, Leauge league)
    {
        var (metal, plate) = metals[(int)league];
        canvas.Scale(side / 100);
        using SKPaint ink = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        SKShader Shine(float from, float to) => SKShader.CreateLinearGradient(new(24, from), new(70, to), [Mix(metal, 0.65f), new(metal), Mix(metal, -0.45f), Mix(metal, 0.15f)],
            [0, 0.4f, 0.78f, 1], SKShaderTileMode.Clamp);
        if (league >= Leauge.Gold) Wings(canvas, ink, Shine(20, 80), feathers: (int)league);
        Fill(canvas, ink, "M50 5L81 16V48C81 71 67 86 50 95C33 86 19 71 19 48V16Z", Shine(5, 95));
        Fill(canvas, ink, "M50 13L74 21.5V48C74 66 63.5 78.5 50 86.5C36.5 78.5 26 66 26 48V21.5Z",
            SKShader.CreateLinearGradient(new(50, 12), new(50, 88), [Mix(plate, 0.22f), new(plate)], SKShaderTileMode.Clamp));
        if (league == Leauge.Diamond) Stone(canvas, ink, metal);
        else Chevrons(canvas, ink, Shine(25, 75), Math.Min((int)league + 1, 4));
    }

    static void Chevrons(SKCanvas canvas, SKPaint ink, SKShader shine, int count)
    {
        (ink.Shader, ink.Style, ink.StrokeWidth) = (shine, SKPaintStyle.Stroke, 6.4f);
        for (int i = 0; i < count; i++)
        {
            float y = 50 + (i - (count - 1) / 2f) * 11.5f;
            using var path = SKPath.ParseSvgPathData(FormattableString.Invariant($"M36 {y + 5}L50 {y - 5}L64 {y + 5}"));
            canvas.DrawPath(path, ink);
        }
        ink.Style = SKPaintStyle.Fill;
    }

    static void Wings(SKCanvas canvas, SKPaint ink, SKShader shine, int feathers)
    {
        (ink.Shader, ink.Style, ink.StrokeWidth) = (shine, SKPaintStyle.Stroke, 6);
        foreach (int way in (int[])[-1, 1])
            for (int i = 0; i < feathers; i++)
            {
                float reach = 44 - i * 5, y = 26 + i * 11;
                using var path = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{50 + way * 26} {y + 12}Q{50 + way * 38} {y + 9} {50 + way * reach} {y - 4}"));
                canvas.DrawPath(path, ink);
            }
        ink.Style = SKPaintStyle.Fill;
    }

    /// <summary>Seen from the side, each face in its own light.</summary>
    static void Stone(SKCanvas canvas, SKPaint ink, uint metal)
    {
        foreach (var (face, light) in ((string, float)[])[
            ("M36 36L43 28H57L64 36Z", 0.75f), ("M32 42L36 36L43 42Z", 0.3f), ("M36 36H64L57 42H43Z", 0.9f), ("M64 36L68 42H57Z", 0.05f),
            ("M32 42H43L50 70Z", 0.1f), ("M43 42H57L50 70Z", 0.5f), ("M57 42H68L50 70Z", -0.25f)])
        {
            ink.Color = Mix(metal, light);
            Fill(canvas, ink, face, null);
        }
    }

    static void Fill(SKCanvas canvas, SKPaint ink, string outline, SKShader? shine)
    {
        ink.Shader = shine;
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, ink);
    }

    /// <summary>Lighter above 0, darker below.</summary>
    static SKColor Mix(uint colour, float share)
    {
        SKColor from = new(colour), to = share > 0 ? SKColors.White : SKColors.Black;
        byte Part(byte a, byte b) => (byte)(a + (b - a) * MathF.Abs(share));
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue));
    }
}
