using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    static readonly string[] Names =
    [
        "PANETTERIA LUME", "Café Marisol", "NORTE BOOKS", "Harbour Deli", "OPTICA VELA", "Flores Ana", "TABAC 21", "La Barca",
        "PHARMACY", "Gelato Blu", "CASA VERDE", "Moda Lira", "MERCATO", "Sol & Sal", "BICI PORTO", "Atelier 9",
        "HOTEL AZUL", "Trattoria Remo", "SURF SHACK", "Vino e Pane", "KIOSK", "Bar Central", "ZAPATOS RIO", "Nuvola Spa",
        "FOTO LUX", "El Faro", "TEA HOUSE", "Perla Gems", "PORTO  ↑", "FARO  ↑", "CENTRO  →", "STADIO  →",
    ];

    static readonly uint[] Boards = [0xFF1F3A4A, 0xFFF4EEDF, 0xFF7A2A24, 0xFF2E5B46, 0xFFE9C46A, 0xFF22262B, 0xFFFFFFFF, 0xFF3A6EA5];

    void Ground(int i)
    {
        switch (i)
        {
            case 0: Tiles(4, 4, 3, 30, 10); break;
            case 1: Tiles(3, 3, 2, 24, 20); Box(0, 0, 256, 14, new(200, 170, 140, 110)); Box(0, 0, 14, 256, new(200, 170, 140, 110)); break;
            case 2: Tiles(2, 5, 5, 60, 22, true); break;
            case 3:
                for (int y = 0; y < 256; y += 32)
                    for (int x = 0; x < 256; x += 21)
                    {
                        byte tone = (byte)(222 + (x * 7 + y * 13) % 33);
                        Box(x, y, 22, 32, new(tone, tone, tone), Kind.Wall);
                        Box(x, y, 6, 32, new(0, 0, 0, 90)); Box(x + 12, y, 5, 32, new(255, 255, 255, 40)); Box(x, y + 26, 22, 6, new(0, 0, 0, 80));
                    }
                break;
            case 5: Disc(126, new(200, 30, 34)); Disc(96, SKColors.White); Word("50", 120, SKColors.Black); break;
            case 6:
                Box(0, 0, 256, 256, new(28, 90, 170)); Box(14, 14, 228, 228, new(28, 90, 170));
                using (var white = new SKPaint { IsAntialias = true, Color = SKColors.White })
                for (int y = 30; y < 218; y++) colour.DrawRect(128 - (y - 30) * 0.55f, y, (y - 30) * 1.1f, 1.5f, white);
                Box(112, 110, 26, 60, SKColors.Black); Box(96, 170, 18, 34, SKColors.Black); Box(138, 170, 18, 34, SKColors.Black); Box(114, 82, 22, 22, SKColors.Black);
                break;
            case 7: Box(0, 0, 256, 256, new(28, 90, 170)); Word("P", 200, SKColors.White); break;
            case 4: Box(0, 0, 256, 3, new(0, 0, 0, 40)); Box(0, 0, 3, 256, new(0, 0, 0, 40)); break;
        }
    }

    void Disc(float radius, SKColor c)
    {
        Box(0, 0, 1, 1, c);
        paint.Color = c;
        colour.DrawCircle(128, 128, radius, paint);
        paint.Color = new SKColor((byte)Kind.Own, (byte)Kind.Own, (byte)Kind.Own);
        kind.DrawCircle(128, 128, radius, paint);
    }

    void Word(string text, float size, SKColor c)
    {
        using var face = SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold) ?? SKTypeface.Default;
        using var font = new SKFont(face, size);
        using var ink = new SKPaint { IsAntialias = true, Color = c };
        colour.DrawText(text, 128, 128 + size * 0.36f, SKTextAlign.Center, font, ink);
    }

    void Tiles(int across, int down, int joint, byte dark, int range, bool shifted = false)
    {
        var dice = new Random(across * 7 + down);
        float w = 256f / across, h = 256f / down;
        for (int y = 0; y < down; y++)
            for (int x = -1; x < across; x++)
            {
                byte tone = (byte)(250 - dice.Next(range));
                float left = x * w + (shifted && y % 2 == 1 ? w / 2 : 0);
                Box(left, y * h, w, h, new(tone, tone, tone), Kind.Wall);
                Box(left, y * h, w, joint, new(0, 0, 0, (byte)(dark * 2))); Box(left, y * h, joint, h, new(0, 0, 0, (byte)(dark * 2)));
            }
    }

    void Sign(int i)
    {
        float x = i % 8 * Cell, y = 2048 + i / 8 * 64;
        // The last four hang over the road, not over shops.
        var board = new SKColor(i < 28 ? Boards[(i * 5 + i / 8) % Boards.Length] : 0xFF1C5A9C);
        bool dark = board.Red + board.Green + board.Blue < 420;
        Box(x, y, Cell, 64, board);
        Box(x, y, Cell, 3, new(255, 255, 255, 50)); Box(x, y + 60, Cell, 4, new(0, 0, 0, 70));
        bool upper = Names[i].ToUpperInvariant() == Names[i];
        using var face = SKTypeface.FromFamilyName(upper ? "DejaVu Sans" : "DejaVu Serif", upper ? SKFontStyle.Bold : SKFontStyle.BoldItalic) ?? SKTypeface.Default;
        using var font = new SKFont(face, 34);
        float width = font.MeasureText(Names[i]);
        if (width > 232) font.Size *= 232 / width;
        using var ink = new SKPaint { IsAntialias = true, Color = dark ? new SKColor(0xFFF6E7C4) : new SKColor(0xFF2B2F36) };
        colour.DrawText(Names[i], x + Cell / 2, y + 32 + font.Size * 0.35f, SKTextAlign.Center, font, ink);
    }
}
