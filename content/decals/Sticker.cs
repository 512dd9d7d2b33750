using SkiaSharp;

namespace Quarv.Content;

/// <summary>One colour, or one that turns into another towards the foot of what it fills.</summary>
readonly record struct Tone(uint Above, uint Below)
{
    public static implicit operator Tone(uint rgb) => new(rgb, rgb);
}

/// <summary>What decals are drawn with. The sheet reaches from -100 to 100 both ways, y counts downwards.</summary>
sealed partial class Sticker(SKCanvas canvas)
{
    float rim;
    uint rimColour;

    public SKCanvas Canvas => canvas;

    /// <summary>Only the border is being drawn now.</summary>
    public bool IsRim => rim > 0;

    /// <summary>Without borders, since only the light of the colours stays.</summary>
    public bool IsStencil { get; private init; }

    /// <summary>Turns a coloured drawing into a white one: where it is dark, the paint of the car shows through.</summary>
    public void Stencil(Design drawing)
    {
        using SKPaint light = new()
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0.9f, 1.8f, 0.6f, 0, -0.62f]),
        };
        canvas.SaveLayer(light);
        canvas.Clear(SKColors.Black);
        drawing(new(canvas) { IsStencil = true });
        canvas.Restore();
    }

    /// <summary>Draws something with a border all round.</summary>
    public void Rim(float width, uint colour, Action draw)
    {
        var outer = (rim, rimColour);
        (rim, rimColour) = (rim + width, rim > 0 ? rimColour : colour);
        draw();
        (rim, rimColour) = outer;
        if (rim == 0) draw();
    }

    public void Fill(SKPath path, Tone tone)
    {
        using var paint = Ink.Brush(Ink.Rgb((int)(rim > 0 ? rimColour : tone.Above)));
        if (rim > 0) (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, rim * 2, SKStrokeJoin.Round);
        else if (tone.Above != tone.Below)
        {
            var bounds = path.Bounds;
            paint.Shader = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom),
                [Ink.Rgb((int)tone.Above), Ink.Rgb((int)tone.Below)], SKShaderTileMode.Clamp);
        }
        canvas.DrawPath(path, paint);
    }

    public void Fill(string path, Tone tone)
    {
        using var parsed = Parse(path);
        Fill(parsed, tone);
    }

    /// <summary>With its mirror image.</summary>
    public void Both(string path, Tone tone)
    {
        Fill(path, tone);
        Mirrored(() => Fill(path, tone));
    }

    public void Line(string path, uint colour, float width)
    {
        using var parsed = Parse(path);
        Line(parsed, colour, width);
    }

    public void Line(SKPath path, uint colour, float width)
    {
        using var pen = Ink.Pen(Ink.Rgb((int)(rim > 0 ? rimColour : colour)), width + rim * 2);
        canvas.DrawPath(path, pen);
    }

    /// <summary>Along a way that swells to its full width at the given share and ends in a point.</summary>
    /// <param name="blunt">Width at the beginning, as a share of the full one.</param>
    public void Blade(string way, float width, Tone tone, float peak = 0.4f, float blunt = 0)
    {
        const int steps = 48;
        using var line = Parse(way);
        using SKPathMeasure measure = new(line);
        using SKPathBuilder path = new();
        var back = new SKPoint[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float share = i / (float)steps;
            measure.GetPositionAndTangent(share * measure.Length, out var at, out var along);
            float thick = width / 2 * (share < peak ? blunt + (1 - blunt) * MathF.Sin(share / peak * MathF.PI / 2) : MathF.Cos((share - peak) / (1 - peak) * MathF.PI / 2));
            SKPoint side = new(-along.Y * thick, along.X * thick);
            if (i == 0) path.MoveTo(at + side);
            else path.LineTo(at + side);
            back[steps - i] = at - side;
        }
        foreach (var point in back) path.LineTo(point);
        path.Close();
        using var blade = path.Detach();
        Fill(blade, tone);
    }

    public void BothBlades(string way, float width, Tone tone, float peak = 0.4f, float blunt = 0)
    {
        Blade(way, width, tone, peak, blunt);
        Mirrored(() => Blade(way, width, tone, peak, blunt));
    }

    public void BothLines(string path, uint colour, float width)
    {
        Line(path, colour, width);
        Mirrored(() => Line(path, colour, width));
    }

    /// <summary>Takes away what is there, down to the paint of the car.</summary>
    public void Hole(string path)
    {
        using var parsed = Parse(path);
        Hole(parsed);
    }

    public void Hole(SKPath path)
    {
        if (rim > 0) return;
        using SKPaint eraser = new() { IsAntialias = true, BlendMode = SKBlendMode.Clear };
        canvas.DrawPath(path, eraser);
    }

    public void Hole(float x, float y, float radius)
    {
        using SKPathBuilder path = new();
        path.AddOval(new(x - radius, y - radius, x + radius, y + radius));
        using var circle = path.Detach();
        Hole(circle);
    }

    public void BothHoles(string path)
    {
        Hole(path);
        Mirrored(() => Hole(path));
    }

    public void Scratch(string path, float width)
    {
        if (rim > 0) return;
        using var parsed = Parse(path);
        using var eraser = Ink.Pen(SKColors.Black, width);
        eraser.BlendMode = SKBlendMode.Clear;
        canvas.DrawPath(parsed, eraser);
    }

    public void BothScratches(string path, float width)
    {
        Scratch(path, width);
        Mirrored(() => Scratch(path, width));
    }

    /// <summary>Draws around another middle.</summary>
    public void Put(float x, float y, float size, float turn, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(size);
        draw();
        canvas.Restore();
    }

    public void Mirrored(Action draw)
    {
        canvas.Save();
        canvas.Scale(-1, 1);
        draw();
        canvas.Restore();
    }

    /// <summary>Only within a shape.</summary>
    public void Inside(string shape, Action draw)
    {
        using var path = Parse(shape);
        Inside(path, draw);
    }

    public void Inside(SKPath shape, Action draw)
    {
        if (rim > 0) return;
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <param name="y">Where the letters stand.</param>
    /// <param name="wide">They are stretched or narrowed to this width, if there is one.</param>
    /// <param name="lean">How far they lean to the right, as a share of their height.</param>
    public void Word(string text, float x, float y, float size, Tone tone, Lettering face, float wide = 0, float lean = 0)
    {
        using var font = Letterings.Font(face, size);
        using var path = font.GetTextPath(text);
        var bounds = path.TightBounds;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Skew(-lean, 0);
        if (wide > 0) canvas.Scale(wide / bounds.Width, 1);
        canvas.Translate(-bounds.MidX, 0);
        Fill(path, tone);
        canvas.Restore();
    }

    /// <summary>Along the upper edge of a circle, or with a negative radius along its lower one.</summary>
    public void Arch(string text, float x, float y, float radius, float size, Tone tone, Lettering face, float apart = 0)
    {
        using var font = Letterings.Font(face, size);
        float[] widths = [.. text.Select(letter => font.MeasureText($"{letter}") + apart)];
        float at = -widths.Sum() / 2;
        for (int i = 0; i < text.Length; i++)
        {
            using var letter = font.GetTextPath($"{text[i]}");
            float middle = at + widths[i] / 2, width = widths[i] - apart;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(middle / radius * 180 / MathF.PI);
            canvas.Translate(-width / 2, -radius);
            if (letter is not null) Fill(letter, tone);
            canvas.Restore();
            at += widths[i];
        }
    }

    public static SKPath Parse(string path) => SKPath.ParseSvgPathData(path) ?? throw new ArgumentException($"No path: {path}");
}
