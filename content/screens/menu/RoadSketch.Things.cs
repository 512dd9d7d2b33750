using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

sealed partial class RoadSketch
{
    public void Car(float x, float y, float degrees, int paint, float length = 16)
    {
        canvas.Save();
        canvas.Translate(x, y);
        CastShadow(degrees, length);
        canvas.RotateDegrees(degrees);
        CarBody(length, paint);
        canvas.Restore();
    }

    void CarBody(float length, int paint)
    {
        canvas.Scale(length / 100);
        using (var beam = Brush(white))
        {
            beam.Shader = SKShader.CreateLinearGradient(new(48, 0), new(125, 0), [new(255, 240, 200, 120), new(255, 240, 200, 0)],
                SKShaderTileMode.Clamp);
            using var cone = SKPath.ParseSvgPathData("M46 -20L125 -42V42L46 20z");
            canvas.DrawPath(cone, beam);
        }
        Fill("M-46 -20C-48 -23 -20 -25 0 -24S40 -23 46 -17Q50 -8 50 0Q50 8 46 17C40 23 20 24 0 24S-48 23 -46 20Q-50 0 -46 -20z", Rgb(paint));
        Fill("M22 -19Q29 0 22 19L6 15Q10 0 6 -15zM-30 -17Q-35 0 -30 17L-20 14V-14z", night);
        Fill("M5 -15Q9 0 5 15L-19 14V-14z", Mix(Rgb(paint), white, 0.28f));
        Fill("M43 -18L48 -12V-7L42 -10zM43 18L48 12V7L42 10z", Rgb(0xFFF3CF));
        Fill("M-47 -18H-44V-7H-48zM-47 18H-44V7H-48z", Rgb(0xFF4B4B));
    }

    /// <summary>It falls to the lower right, however the car stands.</summary>
    void CastShadow(float degrees, float length)
    {
        using var shadow = Brush(SKColors.Black.WithAlpha(110));
        shadow.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, length * 0.06f);
        canvas.Save();
        canvas.Translate(length * 0.07f, length * 0.09f);
        canvas.RotateDegrees(degrees);
        canvas.DrawRoundRect(-length / 2, -length * 0.23f, length, length * 0.46f, length * 0.13f, length * 0.13f, shadow);
        canvas.Restore();
    }

    /// <param name="lit">0 for the red lamp, 1 for the yellow, 2 for the green one.</param>
    public void Lights(float x, float y, int lit = 0)
    {
        Box(x - 4.5f, y - 1, 9, 23, 3, night);
        int[] colours = [0xFF4B4B, 0xFFC545, 0x3FE07A];
        for (int i = 0; i < colours.Length; i++) Dot(x, y + 4 + 6.5f * i, 2.6f, i == lit ? Rgb(colours[i]) : white.WithAlpha(50));
    }

    public void Sign(TrafficSign sign, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x - size / 2, y - size / 2);
        canvas.Scale(size / 256);
        using var build = new SKPathBuilder();
        if (SignFace.Corners(sign) is { } corners) build.AddPoly([.. corners.Select(p => new SKPoint(p.X, p.Y))], true);
        else build.AddCircle(128, 128, 126);
        using var board = build.Detach();
        canvas.ClipPath(board, antialias: true);
        SignFace.Draw(canvas, sign);
        canvas.Restore();
    }

    /// <summary>Nothing but this, in the middle.</summary>
    public void Thing(Icon icon, float size)
    {
        canvas.Save();
        canvas.Translate((Width - size) / 2, (100 - size) / 2);
        icon.Paint(canvas, size);
        canvas.Restore();
    }

    /// <summary>Anything else, on the same ground.</summary>
    public void Draw(Action<SKCanvas> draw) => draw(canvas);

    /// <summary>Where a car wants to go.</summary>
    public void Way(string path, float x, float y, float degrees)
    {
        Line(path, 1.8f, white.WithAlpha(235));
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        Fill("M5 0L-2 -4.5V4.5z", white.WithAlpha(235));
        canvas.Restore();
    }

    public void Zebra(float x, float y, float length)
    {
        for (float at = 0; at < length; at += 5) Box(x, y + at, 7, 2.8f, 0, white.WithAlpha(225));
    }

    /// <summary>Somebody on foot.</summary>
    public void Walker(float x, float y, int shirt)
    {
        Dot(x + 0.8f, y + 1, 2.8f, SKColors.Black.WithAlpha(90));
        Dot(x, y, 2.8f, Rgb(shirt));
        Dot(x, y, 1.4f, Rgb(0xF0C9A0));
    }

    public void Flag(float x, float y)
    {
        Line($"M{x} {y}V{y - 26}", 1.4f, white);
        Fill($"M{x} {y - 26}H{x + 17}L{x + 13} {y - 20}L{x + 17} {y - 14}H{x}z", accent);
    }

    public void Sign(float x, float y, float radius, string text, int rim)
    {
        Dot(x + 1, y + 2, radius, SKColors.Black.WithAlpha(80));
        Dot(x, y, radius, Rgb(rim));
        Dot(x, y, radius * 0.76f, white);
        using var font = new SKFont(Fonts.For(Face.Bold, '0'), radius);
        using var ink = Brush(night);
        canvas.DrawText(text, x, y + radius * 0.35f, SKTextAlign.Center, font, ink);
    }

    public void Triangle(float x, float y, float radius)
    {
        string shape = $"M{x} {y + radius}L{x - radius} {y - radius * 0.7f}H{x + radius}z";
        Line(shape, 5, red);
        Fill(shape, white);
    }

    void Fill(string path, SKColor colour)
    {
        using var brush = Brush(colour);
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, brush);
    }

    void Line(string path, float width, SKColor colour, float dash = 0, float gap = 0)
    {
        using var pen = Pen(colour, width);
        if (dash > 0) (pen.PathEffect, pen.StrokeCap) = (SKPathEffect.CreateDash([dash, gap], 0), SKStrokeCap.Butt);
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, pen);
    }

    void Dot(float x, float y, float radius, SKColor colour)
    {
        using var brush = Brush(colour);
        canvas.DrawCircle(x, y, radius, brush);
    }

    void Box(float x, float y, float w, float h, float corner, SKColor colour)
    {
        using var brush = Brush(colour);
        canvas.DrawRoundRect(x, y, w, h, corner, corner, brush);
    }
}
