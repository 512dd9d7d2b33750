using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Quarv.Engine;

/// <summary>
/// A drawing on a 24 x 24 grid: closed shapes get a line and a soft filling, lines only a line, solids are full.
/// The text is SVG path data with two more words: "O x y radius" and "R x y width height corner".
/// </summary>
public sealed partial class Icon(string shape = "", string line = "", string solid = "")
{
    const float Grid = 24, Pen = 1.9f;
    const byte Soft = 62;

    readonly SKPath shapes = Parse(shape), lines = Parse(line), solids = Parse(solid);

    public void Paint(SKCanvas canvas, float side)
    {
        canvas.Scale(side / Grid);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(Soft) };
        canvas.DrawPath(shapes, paint);
        paint.Color = SKColors.White;
        canvas.DrawPath(solids, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Pen;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shapes, paint);
        canvas.DrawPath(lines, paint);
    }

    /// <summary>A path of the same words, for larger drawings.</summary>
    public static SKPath Parse(string text)
    {
        string data = Word().Replace(text, found =>
        {
            float[] n = found.Groups[2].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
            return found.Groups[1].Value == "O" ? Circle(n[0], n[1], n[2]) : Rounded(n[0], n[1], n[2], n[3], n[4]);
        });
        return SKPath.ParseSvgPathData(data) ?? new SKPath();
    }

    static string Circle(float x, float y, float r) =>
        FormattableString.Invariant($"M{x - r} {y}a{r} {r} 0 1 1 {2 * r} 0a{r} {r} 0 1 1 {-2 * r} 0z");

    static string Rounded(float x, float y, float w, float h, float r) =>
        FormattableString.Invariant($"M{x + r} {y}h{w - 2 * r}a{r} {r} 0 0 1 {r} {r}v{h - 2 * r}a{r} {r} 0 0 1 {-r} {r}h{2 * r - w}a{r} {r} 0 0 1 {-r} {-r}v{2 * r - h}a{r} {r} 0 0 1 {r} {-r}z");

    [GeneratedRegex(@"([OR])((?: -?[\d.]+)+)")]
    private static partial Regex Word();
}
