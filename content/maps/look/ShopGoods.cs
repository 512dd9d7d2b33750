using SkiaSharp;

namespace Quarv.Content;

/// <summary>
/// What one sees behind a shop's pane, in centimetres: goods in their true size on two shelves of the back wall, and more of them in front on the
/// sill. Both are pictures of their own, because the shader sets the front one nearer to the glass.
/// </summary>
sealed partial class ShopGoods
{
    const float Wide = 242, High = 255;

    /// <summary>Where things stand: on two shelves, on a step of the sill, and on the sill itself.</summary>
    const float Upper = 66, Lower = 116, Step = 206, Sill = 247;

    /// <summary>Below it the front goods begin. There the back wall is bare, and the shader goes on with it.</summary>
    const float Middle = 127;

    readonly SKCanvas wall, front;
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Random dice;
    SKCanvas canvas;

    ShopGoods(SKCanvas wall, SKCanvas front, Wares wares)
    {
        (this.wall, this.front, canvas, dice) = (wall, front, wall, new(7 + (int)wares));
        foreach (var sheet in (SKCanvas[])[wall, front]) sheet.Scale(PictureSheet.Cell / Wide, PictureSheet.Cell / High);
    }

    /// <summary>The whole window, and what of it stands in front.</summary>
    public static (SKBitmap All, SKBitmap Front) Paint(Wares wares)
    {
        var size = new SKImageInfo(PictureSheet.Cell, PictureSheet.Cell, SKColorType.Rgba8888, SKAlphaType.Premul);
        SKBitmap all = new(size), front = new(size);
        using (SKCanvas far = new(all), near = new(front))
        {
            near.Clear(SKColors.Transparent);
            var goods = new ShopGoods(far, near, wares);
            goods.Room(WallOf(wares));
            goods.Draw(wares);
            far.ResetMatrix();
            far.DrawBitmap(front, 0, 0, SKSamplingOptions.Default);
        }
        return (all, front);
    }

    static SKColor WallOf(Wares wares) => new(wares switch
    {
        Wares.Books => 0xFFCDB78E, Wares.Clothes => 0xFFC3CACB, Wares.Meals => 0xFFB4573C, Wares.Pictures => 0xFFD9D3C6, Wares.Bread => 0xFFD8B28E,
            Wares.Wheels => 0xFFC9A24A,
        Wares.Flowers => 0xFFB9C6A6, Wares.Drinks => 0xFF2E4F50, Wares.Tea => 0xFF8FAE98, Wares.Toys => 0xFF86AEC4, Wares.Fruit => 0xFFCFCBAE,
            Wares.Shoes => 0xFFCFB68C,
        Wares.Music => 0xFFB98A42, Wares.Lamps => 0xFF34495E, Wares.Fish => 0xFF9CC0C8, Wares.Tools => 0xFFC08A48, Wares.Care => 0xFFB8D2C8,
            _ => 0xFF47807C,
    });

    static readonly SKColor Wood = new(0xFFA87446), DarkWood = new(0xFF6E4830), Ink = new(0xFF2C3038), White = new(0xFFF2EDE2),
        Red = new(0xFFC23A30), Blue = new(0xFF35679E),
        Green = new(0xFF46804C), Yellow = new(0xFFE3B23A), Orange = new(0xFFD97A32), Teal = new(0xFF368A86), Steel = new(0xFFA8B0B6),
            Leaf = new(0xFF4C8440), Brown = new(0xFF84543A),
        Wine = new(0xFF7E2A38), Brass = new(0xFFC29A4A);

    static SKColor Times(SKColor c, float light) =>
        new((byte)Math.Min(255, c.Red * light), (byte)Math.Min(255, c.Green * light), (byte)Math.Min(255, c.Blue * light), c.Alpha);

    /// <summary>All things have a light side, towards the left, and a dark one.</summary>
    void Fill(SKColor c, float left, float right)
    {
        paint.Shader?.Dispose();
        paint.Shader = c.Alpha < 255 ? null
            : SKShader.CreateLinearGradient(new(left, 0), new(right, 0), [Times(c, 0.94f), Times(c, 1.14f), Times(c, 0.62f)], [0, 0.3f, 1],
                SKShaderTileMode.Clamp);
        paint.Color = c.Alpha < 255 ? c : SKColors.White;
    }

    void Rect(float x, float y, float wide, float high, SKColor c, float round = 0)
    {
        Fill(c, x, x + wide);
        canvas.DrawRoundRect(x, y, wide, high, round, round, paint);
    }

    void Flat(float x, float y, float wide, float high, SKColor c)
    {
        (paint.Shader, paint.Color) = (null, c);
        canvas.DrawRect(x, y, wide, high, paint);
    }

    void Oval(float x, float y, float wide, float high, SKColor c)
    {
        Fill(c, x - wide, x + wide);
        canvas.DrawOval(x, y, wide, high, paint);
    }

    void Disc(float x, float y, float radius, SKColor c) => Oval(x, y, radius, radius, c);

    /// <param name="outline">As pictures for the web write their paths.</param>
    void Shape(string outline, SKColor c)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        Fill(c, path.Bounds.Left, path.Bounds.Right);
        canvas.DrawPath(path, paint);
    }

    void Line(string outline, SKColor c, float wide)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, wide, SKStrokeCap.Round, SKStrokeJoin.Round);
        Shape(outline, c);
        paint.Style = SKPaintStyle.Fill;
    }

    void Shine(float x, float y, float radius)
    {
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, [new(255, 228, 160, 130), new(255, 226, 150, 50), new(255, 226, 150, 0)],
            [0, 0.4f, 1], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White;
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A thing that is drawn upwards from its foot, with its shade on what it stands on.</summary>
    void Put(float x, float foot, float wide, Action draw, float size = 1)
    {
        for (int i = 0; i < 3; i++) Oval(x + 1, foot, wide * (0.62f - 0.1f * i), 2.6f - 0.7f * i, new(0, 0, 0, 60));
        canvas.Save();
        canvas.Translate(x, foot);
        canvas.Scale(size);
        draw();
        canvas.Restore();
    }

    /// <summary>Things side by side, each with its number.</summary>
    void Row(float from, float to, float foot, int count, float wide, Action<int> draw, float size = 1)
    {
        for (int i = 0; i < count; i++) Put(from + (to - from) * (i + 0.5f) / count, foot, wide * size, () => draw(i), size);
    }

    /// <summary>Beside a pane the shader goes on with what is at its edge: that is wall and shelf alone.</summary>
    void Room(SKColor tint)
    {
        paint.Shader = SKShader.CreateLinearGradient(default, new(0, High), [Times(tint, 0.8f), Times(tint, 1.08f), Times(tint, 0.72f), Times(tint,
            0.5f)],
            [0, 0.16f, 0.52f, 1], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White;
        canvas.DrawRect(0, 0, Wide, High, paint);
        Flat(0, Sill - 5, Wide, 13, Times(Wood, 0.9f));
        // Three lamps hang from the ceiling.
        foreach (float x in (ReadOnlySpan<float>)[50, 121, 192])
        {
            Shine(x, 15, 50);
            Flat(x - 0.7f, 0, 1.4f, 8, Ink);
            Shape($"M{x - 3} 6 H{x + 3} L{x + 9} 15 H{x - 9} Z", Ink);
            Oval(x, 15, 8, 2.4f, new(0xFFFFEFC4));
        }
    }

    void Shelves(SKColor c)
    {
        foreach (float y in (ReadOnlySpan<float>)[Upper, Lower])
        {
            Flat(0, y + 3, Wide, 6, new(0, 0, 0, 34)); Flat(0, y + 3, Wide, 3, new(0, 0, 0, 50));
            Flat(0, y, Wide, 3.4f, c); Flat(0, y, Wide, 1, Times(c, 1.25f));
        }
    }

    /// <summary>What comes now stands in front, on the sill and on a step of it.</summary>
    void InFront(SKColor? step = null)
    {
        canvas = front;
        if (step is not { } c) return;
        Flat(18, Step - 2, Wide - 36, 5, Times(c, 1.2f));
        Flat(18, Step + 3, Wide - 36, Sill - Step - 3, Times(c, 0.66f)); Flat(18, Step + 3, Wide - 36, 4, new(0, 0, 0, 60));
    }
}
