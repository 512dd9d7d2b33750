/*
 * Paints a world from above on a Skia canvas and lets callers mark it in world metres. The
 * constructor fits the shown piece beside a strip for the legend, then paints land, green
 * districts and streets; marks added later lie on top. On turns every world position into pixels,
 * using the scale and bounds fixed at construction. Line widths, dot radii and arrow lengths are
 * pixels, while the sides of an Area are metres.
 */
using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Stages;

/// <summary>The streets of a world on paper, to draw on in metres. What is drawn in a colour is told beside it.</summary>
sealed class PlanSheet
{
    /// <summary>
    /// Pixels of width kept free of the map for the legend.
    /// </summary>
    const float Key = 330;

    readonly SKCanvas canvas;
    readonly float scale, height;
    /// <summary>
    /// In metres, with the Z of the world as its Y.
    /// </summary>
    readonly Bounds shown;
    int keys;

    public PlanSheet(SKCanvas canvas, int width, int height, WorldLayout world, Bounds? part = null)
    {
        (this.canvas, this.height) = (canvas, height);
        shown = part ?? new(-world.Plan.Size / 2, world.Plan.Size / 2);
        // The smaller scale wins, so that both directions fit. A canvas of 1330 by 800 that shows
        // 500 by 500 m gets min(1000 / 500, 800 / 500) = 1.6 pixels per metre.
        scale = MathF.Min((width - Key) / (shown.High.X - shown.Low.X), height / (shown.High.Y - shown.Low.Y));
        canvas.Clear(new(0x8F, 0xB9, 0xC6));
        foreach (var land in world.Plan.Land) Fill(land, 0xE9E4D8);
        foreach (var district in world.Plan.Districts.Where(district => district.Quarter is { IsOpen: true, IsGreen: true })) Fill(district.Area, 0xD3DCC0);
        foreach (var edge in world.Graph.Edges)
            Line(edge.Path.Select(p => new Vector3(p.X, 0, p.Y)), 0xBDB6AA, RoadSizes.HalfWidth(edge) * 2 * scale);
        // A second pass, after all the grey: white 1.5 pixels narrower leaves a rim of 0.75 on
        // each side. In a single loop the rim of a later street would cut across an earlier one at
        // crossings.
        foreach (var edge in world.Graph.Edges)
            Line(edge.Path.Select(p => new Vector3(p.X, 0, p.Y)), 0xFFFFFF, RoadSizes.HalfWidth(edge) * 2 * scale - 1.5f);
    }

    /// <summary>Names a colour beside the map.</summary>
    public void Explain(int colour, string text)
    {
        // Rows go down by 30 pixels per call: 34, 64, 94. The column starts at the edge of the
        // shown map, not of the canvas.
        float x = (shown.High.X - shown.Low.X) * scale + 26, y = 34 + 30 * keys++;
        using var brush = Brush(colour);
        canvas.DrawCircle(x, y - 6, 8, brush);
        Write(text, x + 18, y, 19);
    }

    public void Line(IEnumerable<Vector3> points, int colour, float width = 3)
    {
        using var pen = Brush(colour);
        (pen.Style, pen.StrokeWidth, pen.StrokeJoin, pen.StrokeCap) = (SKPaintStyle.Stroke, width, SKStrokeJoin.Round, SKStrokeCap.Round);
        using var path = Path(points);
        canvas.DrawPath(path, pen);
    }

    public void Dot(Vector3 at, int colour, float radius = 4)
    {
        using SKPaint brush = Brush(colour), rim = Brush(0x2A2A2A);
        canvas.DrawCircle(On(at), radius + 1, rim);
        canvas.DrawCircle(On(at), radius, brush);
    }

    public void Area(Zone zone, int colour)
    {
        Vector3 At(float right, float ahead) =>
            zone.Pose.Position + Vector3.Transform(new(right * zone.Width / 2, 0, ahead * zone.Length / 2), zone.Pose.Rotation);
        // The corners go round in order; swapping two would cross the outline.
        Area([At(-1, -1), At(1, -1), At(1, 1), At(-1, 1)], colour);
    }

    public void Area(RoadBand band, int colour) => Area([.. band.Left, .. band.Right.Reverse()], colour);

    void Area(IEnumerable<Vector3> outline, int colour)
    {
        using var brush = Brush(colour);
        // Lets the streets show through.
        brush.Color = brush.Color.WithAlpha(150);
        using var path = Path(outline);
        canvas.DrawPath(path, brush);
    }

    /// <summary>Something that looks somewhere.</summary>
    public void Arrow(Pose at, int colour, float length = 11)
    {
        // Dividing by the scale cancels the one in On, so an arrow keeps its size in pixels on any
        // sheet. At 11, the tip lies 11 ahead and the base 5.5 behind, 4.62 to each side.
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, at.Rotation) * length / scale, side = new(ahead.Z * 0.42f, 0, -ahead.X * 0.42f);
        using var brush = Brush(colour);
        using var path = Path([at.Position + ahead, at.Position - ahead * 0.5f + side, at.Position - ahead * 0.5f - side]);
        canvas.DrawPath(path, brush);
    }

    public void Say(string text, Vector3 at)
    {
        var place = On(at);
        Write(text, place.X + 7, place.Y + 4, 13);
    }

    void Write(string text, float x, float y, float size)
    {
        using SKFont font = new(Fonts.For(Face.Bold, 'A'), size);
        using var ink = Brush(0x22262C);
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, ink);
    }

    void Fill(Vector2[] area, int colour)
    {
        using var brush = Brush(colour);
        using var path = Path(area.Select(p => new Vector3(p.X, 0, p.Y)));
        canvas.DrawPath(path, brush);
    }

    /// <summary>
    /// Canvas rows count downwards, so Z is flipped: the lowest Z shown lands on the bottom edge.
    /// Height is dropped.
    /// </summary>
    SKPoint On(Vector3 at) => new((at.X - shown.Low.X) * scale, height - (at.Z - shown.Low.Y) * scale);

    SKPath Path(IEnumerable<Vector3> points)
    {
        using var path = new SKPathBuilder();
        // Left open for strokes; a fill closes the shape by itself.
        path.AddPoly([.. points.Select(On)], close: false);
        return path.Detach();
    }

    static SKPaint Brush(int colour) => new() { IsAntialias = true, Color = new SKColor((uint)colour).WithAlpha(255) };
}
