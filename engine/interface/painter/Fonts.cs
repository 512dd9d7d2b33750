using SkiaSharp;

namespace Quarv.Engine;

public enum Face { Text, Bold, Headline }

/// Measures text in design units. Widths do not depend on the window, so layout needs no renderer.
public static class Fonts
{
    const float MeasuringSize = 200;

    static readonly SKTypeface[] eastern = Eastern();
    static readonly Dictionary<Face, SKTypeface[]> faces = new()
    {
        [Face.Text] = Chain("FiraSansCondensed_500Medium.ttf"),
        [Face.Bold] = Chain("FiraSansCondensed_700Bold.ttf"),
        [Face.Headline] = Chain("Exo2_800ExtraBold_Italic.ttf"),
    };
    static readonly Dictionary<(Face, int), float> advances = [];

    public static SKTypeface For(Face face, int rune)
    {
        var chain = faces[face];
        return Array.Find(chain, typeface => typeface.GetGlyphs(char.ConvertFromUtf32(rune))[0] != 0) ?? chain[0];
    }

    public static float Advance(TextStyle style, int rune)
    {
        if (style.EvenDigits && rune is >= '0' and <= '9') rune = '0';
        if (!advances.TryGetValue((style.Face, rune), out var advance))
        {
            using var font = new SKFont(For(style.Face, rune), MeasuringSize) { LinearMetrics = true, Hinting = SKFontHinting.None };
            advance = advances[(style.Face, rune)] = font.MeasureText(char.ConvertFromUtf32(rune)) / MeasuringSize;
        }
        return advance * style.Size + style.Tracking;
    }

    public static float Width(string text, TextStyle style)
    {
        var width = 0f;
        foreach (var rune in Shown(text, style).EnumerateRunes()) width += Advance(style, rune.Value);
        return width;
    }

    public static string Shown(string text, TextStyle style) => style.Capitals ? text.ToUpperInvariant() : text;

    public static List<string> Wrap(string text, TextStyle style, float width)
    {
        List<string> lines = [""];
        foreach (var word in text.Split(' '))
        {
            var longer = lines[^1].Length == 0 ? word : $"{lines[^1]} {word}";
            if (lines[^1].Length > 0 && Width(longer, style) > width) lines.Add(word);
            else lines[^1] = longer;
        }
        return lines;
    }

    public static string Shorten(string text, TextStyle style, float width)
    {
        if (Width(text, style) <= width) return text;
        var length = text.Length;
        while (length > 1 && Width(text[..length].TrimEnd() + "…", style) > width) length--;
        return text[..length].TrimEnd() + "…";
    }

    static SKTypeface[] Chain(string file)
    {
        var own = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", file));
        return [own, .. eastern];
    }

    /// Fonts of the machine for Chinese, Japanese and Korean, asked for by name:
    /// the library's own search by letter finds none on Linux.
    static SKTypeface[] Eastern() =>
        [.. new[] { "WenQuanYi Micro Hei", "Noto Sans CJK SC", "Microsoft YaHei", "PingFang SC" }
            .Where(SKFontManager.Default.FontFamilies.Contains).Take(1)
            .Select(family => SKFontManager.Default.MatchFamily(family))];
}
