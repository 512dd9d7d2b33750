using SkiaSharp;

namespace Quarv.Content;

/// <summary>What one sees behind a shop's pane: a wall in one clean colour, and few things, each so large that one knows it from across the street.</summary>
sealed partial class ShopGoods(SKCanvas canvas, SKPaint paint)
{
    public const float Wide = 140, High = 156;

    const float Edge = 7;

    /// <summary>Where things stand: on the sill, and on a board half way up.</summary>
    const float Sill = 143, Board = 74;

    public static SKColor WallOf(Wares wares) => new(wares switch
    {
        Wares.Books => 0xFFF0E0BC, Wares.Clothes => 0xFFDCE6EA, Wares.Meals => 0xFFD9694A, Wares.Pictures => 0xFFF4F0E6, Wares.Bread => 0xFFF6D3B4, Wares.Wheels => 0xFFF2C544,
        Wares.Flowers => 0xFFE4F0D4, Wares.Drinks => 0xFF2E5A5E, Wares.Tea => 0xFFA9CDB4, Wares.Toys => 0xFF8CCBEE, Wares.Fruit => 0xFFF3F3DC, Wares.Shoes => 0xFFF2D9A6,
        Wares.Music => 0xFFE9B44C, Wares.Lamps => 0xFF35557A, Wares.Fish => 0xFFB4E0EA, Wares.Tools => 0xFFF0A848, Wares.Care => 0xFFD2F0E4, _ => 0xFF3F8C88,
    });

    /// <summary>In a window of its full size, from its upper left corner.</summary>
    public void Draw(Wares wares)
    {
        Rect(0, 0, Wide, High, WallOf(wares));
        // Beside a pane the shader goes on with what is at its edge: that must be wall and shelf alone.
        canvas.Translate(Edge, 0);
        canvas.Scale(1 - 2 * Edge / Wide, 1);
        switch (wares)
        {
            case Wares.Books: Books(); break;
            case Wares.Clothes: Clothes(); break;
            case Wares.Meals: Meals(); break;
            case Wares.Pictures: Pictures(); break;
            case Wares.Bread: Cakes(); break;
            case Wares.Wheels: Bicycle(); break;
            case Wares.Flowers: Flowers(); break;
            case Wares.Drinks: Bottles(); break;
            case Wares.Tea: Tea(); break;
            case Wares.Toys: Toys(); break;
            case Wares.Fruit: Fruit(); break;
            case Wares.Shoes: Shoes(); break;
            case Wares.Music: Guitars(); break;
            case Wares.Lamps: Lamps(); break;
            case Wares.Fish: Fish(); break;
            case Wares.Tools: Tools(); break;
            case Wares.Care: Flasks(); break;
            case Wares.Glasses: Glasses(); break;
        }
    }

    static readonly SKColor Wood = new(0xFFB07A48), DarkWood = new(0xFF7A4E2E), Ink = new(0xFF2C3038), White = new(0xFFFBF8F0), Red = new(0xFFD63A30), Blue = new(0xFF2F6FB8),
        Green = new(0xFF3F8A4A), Yellow = new(0xFFF4BE2E), Orange = new(0xFFEE7E28), Teal = new(0xFF2E9C98), Steel = new(0xFFB4BEC6), Leaf = new(0xFF4E9440), Brown = new(0xFF8A5430);

    void Rect(float x, float y, float wide, float high, SKColor c, float round = 0)
    {
        paint.Color = c;
        canvas.DrawRoundRect(x, y, wide, high, round, round, paint);
    }

    void Oval(float x, float y, float wide, float high, SKColor c)
    {
        paint.Color = c;
        canvas.DrawOval(x, y, wide, high, paint);
    }

    void Disc(float x, float y, float radius, SKColor c) => Oval(x, y, radius, radius, c);

    /// <param name="outline">As pictures for the web write their paths.</param>
    void Shape(string outline, SKColor c, float x = 0, float y = 0)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        paint.Color = c;
        canvas.Translate(x, y);
        canvas.DrawPath(path, paint);
        canvas.Translate(-x, -y);
    }

    void Line(string outline, SKColor c, float wide, float x = 0, float y = 0)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, wide, SKStrokeCap.Round, SKStrokeJoin.Round);
        Shape(outline, c, x, y);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>From wall to wall.</summary>
    void Level(float y, float high, SKColor c) => Rect(-Wide, y, 3 * Wide, high, c);

    void Shelf(float y, SKColor c)
    {
        Level(y + 5, 5, new(0, 0, 0, 44));
        Level(y, y < Sill ? 6 : High - y, c);
    }

    /// <summary>The same thing, one beside the other.</summary>
    static void Row(float from, float step, SKColor[] colours, Action<float, SKColor> draw)
    {
        for (int i = 0; i < colours.Length; i++) draw(from + i * step, colours[i]);
    }
}
