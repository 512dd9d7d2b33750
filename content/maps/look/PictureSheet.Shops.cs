using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    void Shop(int i)
    {
        // 58 points a metre across, 61 up.
        Box(0, 0, 256, 256, new(232, 228, 222), Kind.Wall);
        Box(12, 52, 232, 204, Accent);
        Box(12, 12, 232, 44, DarkAccent);
        float door = i % 3 == 0 ? 22 : i % 3 == 1 ? 172 : 98;
        for (float x = 22; x < 230;)
        {
            bool isDoor = MathF.Abs(x - door) < 12;
            float width = isDoor ? 62 : MathF.Min(x < door ? door - x - 8 : 234 - x, 140);
            if (width < 14) { x += 14; continue; }
            ShopWindow(x, 64, width, isDoor ? 186 : 156, i, isDoor);
            x += width + 8;
        }
        Box(0, 250, 256, 6, new(110, 104, 98));
        Box(12, 56, 232, 9, new(0, 0, 0, 90));
    }

    void ShopWindow(float x, float y, float width, float height, int i, bool door)
    {
        Box(x, y, width, height, new(74, 70, 62), Kind.Glass);
        Box(x, y, width, height * 0.22f, new(120, 108, 86), Kind.Glass);
        var goods = new Random(i * 31 + (int)x);
        if (door) { Box(x + width - 12, y + height * 0.5f, 4, 30, new(220, 200, 150)); Box(x, y + height - 22, width, 22, Accent); }
        else switch ((Wares)i)
        {
            case Wares.Books: Shelves(x, y, width, height, goods); break;
            case Wares.Clothes: Clothes(x, y, width, height, goods); break;
            case Wares.Meals: Tables(x, y, width, height); break;
            case Wares.Pictures: Posters(x, y, width, height, goods); break;
            case Wares.Bread: Trays(x, y, width, height, goods); break;
            case Wares.Wheels: Wheels(x, y, width, height, goods); break;
            case Wares.Flowers: Flowers(x, y, width, height, goods); break;
            case Wares.Drinks: Bottles(x, y, width, height, goods); break;
        }
        for (int k = 0; k < 3; k++) { paint.Color = new SKColor(255, 240, 200);
            colour.DrawCircle(x + width * (k + 0.5f) / 3, y + height * 0.13f, 5, paint); }
        Box(x, y, width, 7, new(0, 0, 0, 90)); Box(x, y, 5, height, new(0, 0, 0, 70));
    }

    void Shelves(float x, float y, float width, float height, Random goods)
    {
        for (int shelf = 0; shelf < 3; shelf++)
        {
            float level = y + height * (0.46f + 0.25f * shelf);
            Box(x, level - 27, width, 27, new(74, 54, 40), Kind.Behind);
            for (float g = x + 3; g < x + width - 14;)
            {
                var cover = SKColor.FromHsl(goods.Next(16) < 10 ? goods.Next(50) : 170 + goods.Next(60), 46, 30 + goods.Next(32));
                // Now and then one shows its cover; the others stand back to back.
                if (goods.Next(7) == 0)
                {
                    Box(g + 1, level - 20, 14, 20, cover, Kind.Behind);
                    Box(g + 3, level - 17, 10, 3, new(244, 238, 220), Kind.Behind);
                    Round(g + 8, level - 8, 4, 4.5f, SKColor.FromHsl(goods.Next(360), 55, 66));
                    g += 18;
                    continue;
                }
                float w = 3 + goods.Next(3), h = 16 + goods.Next(8);
                Box(g, level - h, w, h, cover, Kind.Behind);
                Box(g, level - h + 3, w, 1.6f, new(232, 214, 160), Kind.Behind);
                Box(g + w - 0.7f, level - h, 0.7f, h, new(40, 28, 22), Kind.Behind);
                g += w + (goods.Next(9) == 0 ? 6 : 0);
            }
            Box(x, level, width, 4, new(168, 134, 94), Kind.Behind);
        }
    }

    void Clothes(float x, float y, float width, float height, Random goods)
    {
        Box(x, y + height * 0.3f, width, height * 0.55f, new(128, 118, 102), Kind.Glass);
        for (float g = x + 18; g < x + width - 14; g += 34)
        {
            var cloth = SKColor.FromHsl(goods.Next(360), 35, 30 + goods.Next(45));
            bool dress = goods.Next(2) == 0;
            Round(g, y + 51, 4.5f, 6, new(214, 186, 160));
            foreach (int side in (int[])[-1, 1]) {
                Box(g + side * 4 - 2, y + 92, 4, 42, dress ? new(214, 186, 160) : new(44, 46, 54), Kind.Behind); Round(g + side * 10,
                y + 76, 3, 16, cloth); }
            Round(g, y + 68, 10, 9, cloth);
            Box(g - 8, y + 68, 16, 30, cloth, Kind.Behind);
            if (dress) for (int k = 0; k < 20; k++) Box(g - 8 - k * 0.25f, y + 94 + k, 16 + k * 0.5f, 1.5f, cloth, Kind.Behind);
        }
        Box(x, y + height * 0.86f, width, height * 0.14f, new(178, 164, 140), Kind.Behind);
    }

    /// <summary>Of what stands behind glass.</summary>
    void Round(float x, float y, float wide, float high, SKColor c)
    {
        paint.Color = c;
        colour.DrawOval(x, y, wide, high, paint);
        paint.Color = new SKColor((byte)Kind.Behind, (byte)Kind.Behind, (byte)Kind.Behind);
        kind.DrawOval(x, y, wide, high, paint);
    }

    void Tables(float x, float y, float width, float height)
    {
        Box(x, y + height * 0.24f, width, height * 0.4f, new(140, 96, 62), Kind.Glass);
        for (float g = x + 8; g < x + width - 20; g += 40)
        {
            Box(g, y + height * 0.36f, 18, 26, new(214, 196, 150), Kind.Behind);
            Box(g + 2, y + height * 0.7f, 28, 5, new(226, 214, 190), Kind.Behind);
            Box(g + 14, y + height * 0.7f, 4, height * 0.3f, new(50, 42, 36), Kind.Behind);
        }
    }

    void Posters(float x, float y, float width, float height, Random goods)
    {
        Box(x, y + height * 0.3f, width, height * 0.7f, new(104, 112, 112), Kind.Glass);
        for (float g = x + 8; g < x + width - 34; g += 46)
        {
            // A landscape behind glass: sky, sun, hills and water in a frame.
            float hue = goods.Next(360);
            Box(g, y + 44, 36, 52, new(64, 46, 34), Kind.Behind);
            Box(g + 2, y + 46, 32, 48, new(240, 234, 220), Kind.Behind);
            Box(g + 5, y + 50, 26, 40, SKColor.FromHsl(hue, 50, 76), Kind.Behind);
            Round(g + 11 + goods.Next(14), y + 60, 4, 4.5f, new(250, 224, 150));
            for (int k = 0; k < 13; k++) Box(g + 5 + k * 2, y + 74 - 7 * MathF.Abs(MathF.Sin(k * 0.42f + hue)), 2.1f, 17, SKColor.FromHsl(hue + 60, 36, 44), Kind.Behind);
            Box(g + 5, y + 81, 26, 9, SKColor.FromHsl(hue + 20, 44, 58), Kind.Behind);
        }
        Box(x, y + height * 0.82f, width, 6, new(210, 204, 192), Kind.Behind);
    }

    /// <summary>Loaves, cakes and cheeses on sloping trays.</summary>
    void Trays(float x, float y, float width, float height, Random goods)
    {
        Box(x, y + height * 0.3f, width, height * 0.7f, new(150, 122, 88), Kind.Glass);
        for (int tray = 0; tray < 3; tray++)
        {
            float level = y + height * (0.5f + 0.21f * tray);
            Box(x, level - 17, width, 17, new(112, 84, 56), Kind.Behind);
            // One kind lies on each tray: long ones, round ones, rolls in two layers.
            float half = tray switch { 0 => 12, 1 => 8.5f, _ => 5.2f }, high = tray switch { 0 => 4.6f, 1 => 6.8f, _ => 4.2f };
            for (int layer = 0; layer < (tray == 1 ? 1 : 2); layer++)
                for (float g = x + half + 2 + layer * half * 0.9f; g < x + width - half; g += half * 2.1f)
                    Loaf(g, level - high + 1 - layer * high * 1.25f, half, high, 24 + goods.Next(9), 40 + goods.Next(12));
            Box(x, level, width, 5, new(222, 206, 178), Kind.Behind); Box(x, level + 5, width, 3, new(92, 68, 46), Kind.Behind);
        }
    }

    /// <summary>Dark below, golden above, and cut before it was baked.</summary>
    void Loaf(float x, float y, float half, float high, float hue, float light)
    {
        Round(x, y + 0.8f, half, high, SKColor.FromHsl(hue - 4, 58, light * 0.52f));
        Round(x, y - 0.5f, half * 0.94f, high * 0.86f, SKColor.FromHsl(hue, 62, light));
        Round(x - half * 0.1f, y - high * 0.38f, half * 0.66f, high * 0.36f, SKColor.FromHsl(hue + 7, 66, light + 14));
        int cuts = half > 10 ? 4 : half > 7 ? 3 : 1;
        for (int i = 0; i < cuts; i++)
        {
            float at = x + half * 1.3f * ((i + 0.5f) / cuts - 0.5f);
            for (int k = -2; k <= 2; k++) Round(at + k * 0.7f, y - high * 0.3f - k * high * 0.14f, 0.9f, 0.9f, SKColor.FromHsl(hue + 14, 60, light + 32));
        }
    }

    /// <summary>Two hang from the ceiling, and tools on the wall behind.</summary>
    void Wheels(float x, float y, float width, float height, Random goods)
    {
        Box(x, y + height * 0.25f, width, height * 0.75f, new(118, 126, 130), Kind.Glass);
        for (float g = x + 8; g < x + width - 6; g += 12) Box(g, y + height * 0.32f, 4, 10 + goods.Next(16), SKColor.FromHsl(goods.Next(50), 60, 42), Kind.Behind);
        for (float g = x + 17; g < x + width - 40; g += 62)
        {
            float low = y + height * 0.82f;
            var frame = SKColor.FromHsl(goods.Next(360), 62, 44);
            foreach (float wheel in (float[])[g, g + 30]) { Ring(wheel, low); }
            Box(g + 5, low - 22, 23, 4, frame, Kind.Behind);
            Box(g + 8, low - 27, 4, 27, frame, Kind.Behind); Box(g + 3, low - 30, 13, 4, new(34, 32, 32), Kind.Behind); Box(g + 26, low - 30, 4, 30, frame, Kind.Behind);
        }
        Box(x, y + height * 0.93f, width, height * 0.07f, new(92, 84, 74), Kind.Behind);
    }

    /// <summary>A tyre with its spokes; between them one looks through.</summary>
    void Ring(float x, float y)
    {
        using SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = new(34, 36, 40) },
            behind = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = new((byte)Kind.Behind, (byte)Kind.Behind, (byte)Kind.Behind) };
        colour.DrawCircle(x, y, 12.5f, line);
        kind.DrawCircle(x, y, 12.5f, behind);
        (line.StrokeWidth, line.Color) = (0.8f, new(196, 200, 202));
        for (int i = 0; i < 7; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 7 + 0.2f);
            colour.DrawLine(x - 11 * c, y - 11 * s, x + 11 * c, y + 11 * s, line);
        }
        Round(x, y, 2, 2, new(50, 52, 56));
    }

    void Flowers(float x, float y, float width, float height, Random goods)
    {
        for (int row = 0; row < 2; row++)
        {
            float level = y + height * (0.62f + 0.33f * row);
            for (float g = x + 13; g < x + width - 8; g += 23)
            {
                var bloom = SKColor.FromHsl(((int[])[350, 46, 300, 16, 210, 330])[goods.Next(6)], 72, 62);
                Round(g, level - 27, 12, 13, new(72, 112, 58));
                for (int k = 0; k < 9; k++) Round(g - 9 + goods.Next(19), level - 38 + goods.Next(20), 3.4f, 3.4f, bloom);
                Box(g - 7, level - 16, 14, 16, new(146, 152, 150), Kind.Behind);
            }
            Box(x, level, width, 5, new(120, 96, 70), Kind.Behind);
        }
    }

    /// <summary>On shelves behind a counter with stools.</summary>
    void Bottles(float x, float y, float width, float height, Random goods)
    {
        Box(x, y + height * 0.25f, width, height * 0.4f, new(112, 66, 42), Kind.Glass);
        for (int shelf = 0; shelf < 2; shelf++)
        {
            float level = y + height * (0.42f + 0.18f * shelf);
            for (float g = x + 5; g < x + width - 6; g += 8 + goods.Next(3))
            {
                var glass = SKColor.FromHsl(((int[])[110, 32, 20, 46, 150])[goods.Next(5)], 48, 34 + goods.Next(26));
                Box(g, level - 14, 5, 14, glass, Kind.Behind); Box(g + 1.5f, level - 20, 2, 7, glass, Kind.Behind);
            }
            Box(x, level, width, 3, new(196, 160, 110), Kind.Behind);
        }
        Box(x, y + height * 0.72f, width, 8, new(200, 150, 96), Kind.Behind); Box(x, y + height * 0.72f + 8, width, height * 0.28f - 8, new(94, 54, 36), Kind.Behind);
        for (float g = x + 16; g < x + width - 14; g += 34) { Box(g - 8, y + height * 0.82f, 16, 5, new(176, 44, 40), Kind.Behind); Box(g - 1, y + height * 0.82f, 3, height * 0.18f, new(190, 192, 192), Kind.Behind); }
    }
}
