using HarfBuzzSharp;
using SkiaSharp;

namespace Quarv.Engine;

public enum Face { Text, Bold, Headline, Code }

/// <summary>Measures text in design units. Widths do not depend on the window, so layout needs no renderer.</summary>
public static class Fonts
{
    const float MeasuringSize = 200;

    static readonly SKTypeface[] eastern = Eastern();
    static readonly Dictionary<Face, SKTypeface[]> faces = [];
    static readonly Dictionary<Face, Kerning> kernings = [];
    static readonly Dictionary<(Face, int), float> advances = [];
    static readonly Dictionary<Face, float> capitals = [];

    static Fonts()
    {
        Load(Face.Text, "FiraSansCondensed_500Medium.ttf");
        Load(Face.Bold, "FiraSansCondensed_700Bold.ttf");
        Load(Face.Code, "FiraMono.ttf");
        Load(Face.Headline, "Exo2_800ExtraBold_Italic.ttf");
    }

    public static SKTypeface For(Face face, int rune)
    {
        var chain = faces[face];
        return Array.Find(chain, typeface => typeface.GetGlyphs(char.ConvertFromUtf32(rune))[0] != 0) ?? chain[0];
    }

    /// <summary>Chinese, Japanese and Korean letters come in one weight, and are drawn thicker where others are bold.</summary>
    internal static SKFont For(Face face, int rune, float size)
    {
        var typeface = For(face, rune);
        return new(typeface, size) { Embolden = face is Face.Bold or Face.Headline && eastern.Contains(typeface), LinearMetrics = true, Hinting = SKFontHinting.None };
    }

    /// <summary>How high a capital stands, as a part of the font's size.</summary>
    public static float CapitalHeight(Face face) => capitals[face];

    /// <summary>From the start of a letter to the start of the next one. Some pairs, such as AV, stand closer than others.</summary>
    public static float Advance(TextStyle style, int rune, int next = 0)
    {
        bool digit = rune is >= '0' and <= '9';
        if (style.EvenDigits && digit) rune = '0';
        if (!advances.TryGetValue((style.Face, rune), out float advance)) advance = Measure(style.Face, rune);
        if (next != 0 && !(style.EvenDigits && digit)) advance += kernings[style.Face].Between(rune, next);
        return advance * style.Size + style.Tracking;
    }

    public static float Width(string text, TextStyle style)
    {
        var (width, last) = (0f, 0);
        foreach (var rune in Shown(text, style).EnumerateRunes())
        {
            if (last != 0) width += Advance(style, last, rune.Value);
            last = rune.Value;
        }
        return last == 0 ? 0 : width + Advance(style, last);
    }

    public static string Shown(string text, TextStyle style) => style.Capitals ? Words.Capitals(text) : text;

    public static string Shorten(string text, TextStyle style, float width)
    {
        if (Width(text, style) <= width) return text;
        int length = text.Length;
        while (length > 1 && Width(text[..length].TrimEnd() + "…", style) > width) length--;
        if (length > 0 && char.IsHighSurrogate(text[length - 1])) length--;
        return text[..length].TrimEnd() + "…";
    }

    static float Measure(Face face, int rune)
    {
        using var font = For(face, rune, MeasuringSize);
        return advances[(face, rune)] = font.MeasureText(char.ConvertFromUtf32(rune)) / MeasuringSize;
    }

    static void Load(Face face, string file)
    {
        string path = Path.Combine(AppContext.BaseDirectory, "fonts", file);
        var own = SKTypeface.FromFile(path) ?? throw new FileNotFoundException($"The font {file} is missing.", path);
        faces[face] = [own, .. eastern];
        kernings[face] = new(path);
        using var font = new SKFont(own, MeasuringSize);
        capitals[face] = font.Metrics.CapHeight / MeasuringSize;
    }

    /// <summary>
    /// Fonts of the machine for Chinese, Japanese and Korean, asked for by name: the library's own search by letter finds none on Linux.
    /// Windows and Macs have another one for Korean. Their lists of all fonts tell names in the player's language, and a match finds the English ones, too.
    /// </summary>
    static SKTypeface[] Eastern() =>
        [.. new[] { "WenQuanYi Micro Hei", "Noto Sans CJK SC", "Microsoft YaHei", "Malgun Gothic", "PingFang SC", "Apple SD Gothic Neo" }
            .Select(family => SKFontManager.Default.MatchFamily(family)).OfType<SKTypeface>()];

    /// <summary>How much closer or wider than usual two letters of one font stand.</summary>
    sealed class Kerning
    {
        readonly Font font;
        readonly Dictionary<(int, int), float> known = [];
        readonly Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-clig"), Feature.Parse("-calt")];
        readonly float em;

        public Kerning(string path)
        {
            using var blob = Blob.FromFile(path);
            var face = new HarfBuzzSharp.Face(blob, 0);
            em = face.UnitsPerEm;
            font = new Font(face);
            font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
            font.SetFunctionsOpenType();
        }

        public float Between(int left, int right) => known.TryGetValue((left, right), out float kern) ? kern : Find(left, right);

        float Find(int left, int right)
        {
            var (a, b) = (char.ConvertFromUtf32(left), char.ConvertFromUtf32(right));
            return known[(left, right)] = (Length(a + b) - Length(a) - Length(b)) / em;
        }

        int Length(string text)
        {
            using var buffer = new HarfBuzzSharp.Buffer();
            buffer.AddUtf16(text);
            buffer.GuessSegmentProperties();
            font.Shape(buffer, features);
            return buffer.GlyphPositions.Sum(glyph => glyph.XAdvance);
        }
    }
}
