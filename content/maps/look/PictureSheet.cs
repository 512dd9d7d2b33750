using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>
/// Paints windows, doors, shop fronts, floors and signs, 256 points a cell. The fourth channel tells the shader what
/// a point is: 0 takes the wall's colour, half keeps its own, more is glass, and full is what hangs or
/// stands behind it. Magenta takes the house's second colour.
/// </summary>
public sealed partial class PictureSheet : IDisposable
{
    public const int Cell = 256, Width = 2048;
    const int SignHeight = 64, SignsFrom = (int)CellRow.Sign * Cell;

    enum Kind { Wall = 0, Own = 128, Glass = 200, Behind = 255 }

    readonly SignBook signs;
    readonly SKBitmap colours, kinds;
    readonly SKCanvas colour, kind;
    readonly SKPaint paint = new() { IsAntialias = true };

    static readonly SKColor Accent = new(230, 0, 230), DarkAccent = new(150, 0, 150), Frame = new(240, 238, 232), Glass = new(46, 62, 74),
        Shade = new(0, 0, 0, 60);

    public static Pixels Paint(SignBook signs)
    {
        using var sheet = new PictureSheet(signs);
        return sheet.Draw();
    }

    PictureSheet(SignBook signs)
    {
        this.signs = signs;
        var size = new SKImageInfo(Width, SignsFrom + (signs.Words.Count + 7) / 8 * SignHeight, SKColorType.Rgba8888, SKAlphaType.Opaque);
        (colours, kinds) = (new(size), new(size));
        colour = new SKCanvas(colours);
        kind = new SKCanvas(kinds);
        colour.Clear(new SKColor(246, 246, 246));
        kind.Clear(SKColors.Black);
    }

    public void Dispose()
    {
        foreach (IDisposable tool in (IDisposable[])[colour, kind, paint, colours, kinds]) tool.Dispose();
    }

    Pixels Draw()
    {
        for (int i = 0; i < 8; i++)
        {
            In(CellRow.Plaster, i, () => Plaster(i));
            In(CellRow.Office, i, () => Office(i));
            In(CellRow.Stone, i, () => Stone(i));
            In(CellRow.Entrance, i, () => Entrance(i));
            if (i < Few) In(CellRow.Blank, i, () => Blank(i));
            In(CellRow.Warehouse, i, () => Warehouse(i));
            In(CellRow.Ground, i, () => Ground(i));
            if (i < Few) In(CellRow.Curtain, i, () => Curtain(i));
            In(CellRow.Modern, i, () => Modern(i));
            In(CellRow.Mansard, i, () => Mansard(i));
            In(CellRow.Loft, i, () => Loft(i));
            In(CellRow.Deco, i, () => Deco(i));
            In(CellRow.Traffic, i, () => Traffic(i));
            In(CellRow.Traffic + 1, i, () => Traffic(i + 8));
        }
        foreach (var wares in Enum.GetValues<Wares>()) In(0, ShopPicture(wares), () => Shop(wares));
        for (int i = 0; i < signs.Words.Count; i++) Sign(i);
        colour.Flush(); kind.Flush();

        byte[] result = colours.Bytes, masks = kinds.Bytes;
        for (int i = 0; i < result.Length; i += 4) result[i + 3] = masks[i];
        return new(result, colours.Width, colours.Height);
    }

    void In(CellRow row, int column, Action draw)
    {
        var box = SKRect.Create(column % 8 * Cell, ((int)row + column / 8) * Cell, Cell, Cell);
        foreach (var canvas in (SKCanvas[])[colour, kind]) { canvas.Save(); canvas.ClipRect(box); canvas.Translate(box.Left, box.Top); }
        draw();
        colour.Restore(); kind.Restore();
    }

    void Box(float x, float y, float width, float height, SKColor c, Kind k = Kind.Own)
    {
        paint.Color = c;
        colour.DrawRect(x, y, width, height, paint);
        if (c.Alpha < 255) return;
        paint.Color = new SKColor((byte)k, (byte)k, (byte)k);
        kind.DrawRect(x, y, width, height, paint);
    }

    void Shape(SKColor c, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners);
        using var path = builder.Detach();
        paint.Color = c;
        colour.DrawPath(path, paint);
        paint.Color = new SKColor((byte)Kind.Own, (byte)Kind.Own, (byte)Kind.Own);
        kind.DrawPath(path, paint);
    }

    /// <summary>Glass with panes, lying a hand deep in the wall: shaded at the top and the left.</summary>
    void Window(float x, float y, float width, float height, int across, int down, int inside, SKColor? frame = null)
    {
        var bars = frame ?? Frame;
        Box(x, y, width, height, Glass, Kind.Glass);
        if (inside % 4 == 1) { Box(x, y, width * 0.26f, height, new(168, 158, 140), Kind.Behind);
            Box(x + width * 0.74f, y, width * 0.26f, height, new(168, 158, 140), Kind.Behind); }
        if (inside % 4 == 2) Box(x, y, width, height * 0.45f, new(176, 168, 150), Kind.Behind);
        if (inside % 4 == 3) Box(x, y + height * 0.55f, width, height * 0.45f, new(70, 76, 78), Kind.Glass);
        for (int i = 0; i <= across; i++) Box(x + (width - 6) * i / across, y, 6, height, bars);
        for (int i = 0; i <= down; i++) Box(x, y + (height - 6) * i / down, width, 6, bars);
        Box(x, y, width, 11, new(0, 0, 0, 105)); Box(x, y, 8, height, new(0, 0, 0, 80));
    }

    /// <summary>Geraniums that hang over the edge of their box: leaves in the shade, leaves in the light, and round heads between them.</summary>
    /// <param name="low">Where the box stands.</param>
    void WindowBox(float x, float low, float width, float hue)
    {
        var dice = new Random((int)(hue + width));
        Box(x, low - 13, width, 13, new(148, 84, 56)); Box(x, low - 3, width, 3, new(104, 56, 38));
        (int Count, float High, float Size, Func<SKColor> Colour)[] layers =
        [
            ((int)(width / 2.6f), 19, 5, () => SKColor.FromHsl(112, 34, 17 + dice.Next(7))),
            ((int)(width / 3), 19, 4, () => SKColor.FromHsl(92 + dice.Next(16), 38, 27 + dice.Next(12))),
            ((int)(width / 5), 22, 3.9f, () => SKColor.FromHsl(hue, 66, 36)),
            ((int)(width / 5), 22, 3.4f, () => SKColor.FromHsl(hue, 72, 50 + dice.Next(16))),
        ];
        foreach (var (count, high, size, tint) in layers)
            for (int k = 0; k < count; k++)
            {
                float at = x + 3 + (width - 6) * (k + dice.NextSingle()) / count, up = low - 8 - high * (0.25f + 0.75f * dice.NextSingle()), wide = size * (0.8f + 0.5f * dice.NextSingle());
                paint.Color = tint();
                colour.DrawOval(at, up, wide, wide * 0.86f, paint);
                paint.Color = new SKColor((byte)Kind.Own, (byte)Kind.Own, (byte)Kind.Own);
                kind.DrawOval(at, up, wide, wide * 0.86f, paint);
            }
    }

    void Plaster(int i)
    {
        bool door = i is 2 or 5;
        float top = 58, height = door ? 198 : 128;
        Box(74, top - 8, 108, height + 12, new(252, 250, 244));
        Window(80, top, 96, height, 2, door ? 3 : 2, i);
        if (!door) { Box(66, top + height, 124, 9, new(236, 230, 218)); Box(70, top + height + 9, 116, 7, Shade); }
        if (i == 6) { Box(80, top, 96, height * 0.62f, Accent); for (float y = top; y < top + height * 0.62f; y += 7) Box(80, y, 96, 2, Shade); }
        foreach (int side in (int[])[-1, 1])
        {
            float x = side < 0 ? 24 : 184;
            Box(x + 4, top + 4, 48, height + 2, new(0, 0, 0, 70));
            Box(x, top - 2, 48, height + 2, Accent);
            for (float y = top + 5; y < top + height - 8; y += 8) Box(x + 6, y, 36, 3, DarkAccent);
            Box(x + 1, top + height / 2, 46, 7, Accent);
        }
        if (i == 3) WindowBox(80, top + height + 2, 96, 350);
        if (i == 7) { Box(196, 206, 46, 34, new(226, 226, 222)); Box(202, 212, 24, 22, new(90, 94, 96)); }
    }

    void Office(int i)
    {
        Box(0, 0, 256, 190, Glass, Kind.Glass);
        float blind = i switch { 1 => 60, 3 => 110, 4 => 25, 6 => 150, _ => 0 };
        if (blind > 0) Box(0, 8, 256, blind, new(150, 152, 150), Kind.Behind);
        if (i % 3 == 0) Box(30, 120, 70, 70, new(64, 72, 76), Kind.Glass);
        Box(0, 0, 256, 10, new(70, 76, 80)); Box(0, 184, 256, 8, new(190, 194, 196));
        Box(124, 0, 7, 190, new(178, 184, 188)); Box(0, 0, 9, 256, new(214, 218, 220)); Box(247, 0, 9, 256, new(214, 218, 220));
        Box(9, 10, 238, 12, new(0, 0, 0, 90)); Box(9, 10, 7, 175, new(0, 0, 0, 70));
        Box(9, 196, 238, 60, new(235, 235, 235), Kind.Wall); Box(9, 192, 238, 5, Shade);
    }

    void Stone(int i)
    {
        for (int y = 0; y < 256; y += 32) Box(0, y, 256, 2, new(0, 0, 0, 26));
        Box(66, 34, 124, 204, new(255, 253, 246), Kind.Wall);
        Box(58, 24, 140, 14, new(255, 255, 250), Kind.Wall); Box(58, 38, 140, 7, Shade);
        if (i % 2 == 0) Box(116, 16, 24, 30, new(255, 255, 250), Kind.Wall);
        Window(78, 48, 100, 180, 2, 3, i + 1, new(226, 222, 212));
        Box(58, 230, 140, 10, new(255, 255, 250), Kind.Wall); Box(58, 240, 140, 8, Shade);
        if (i is 1 or 4 or 6) FrenchRailing(70, 174, 116, 54);
    }

    /// <summary>Bars in a closed frame before a window or its lower part, held by the wall on both sides: open below, they would seem to hang in the air.</summary>
    void FrenchRailing(float x, float y, float width, float height)
    {
        const int bars = 11;
        SKColor iron = new(36, 38, 42);
        foreach (float low in (ReadOnlySpan<float>)[y, y + height - 10]) { Box(x - 5, low, width + 10, 5, iron); Box(x - 5, low + 5, width + 10, 2, new(0, 0, 0, 50)); }
        for (int i = 0; i <= bars; i++) Box(x + (width - 3) * i / bars, y, 3, height - 6, iron);
        foreach (float side in (ReadOnlySpan<float>)[x - 1, x + width - 4]) Box(side, y, 5, height - 5, iron);
    }

    void Entrance(int i)
    {
        Courses(206);
        Box(0, 206, 256, 50, new(206, 200, 192), Kind.Wall); Box(0, 204, 256, 3, Shade);
        if (i is 1 or 5)
        {
            Box(70, 48, 116, 208, new(255, 252, 244), Kind.Wall);
            Box(82, 62, 92, 194, Accent); Window(88, 66, 80, 34, 2, 1, 0);
            foreach (int x in (int[])[90, 132]) { Box(x, 112, 34, 56, DarkAccent); Box(x, 182, 34, 56, DarkAccent); }
            Box(126, 62, 3, 194, new(40, 20, 40)); Box(132, 172, 6, 10, new(214, 190, 120));
        }
        else if (i == 3)
        {
            Box(24, 78, 208, 178, new(200, 200, 198));
            for (int y = 84; y < 256; y += 17) Box(24, y, 208, 3, Shade);
            Box(24, 78, 208, 10, new(0, 0, 0, 90));
        }
        else
        {
            // As tall as those above, and most with shutters, or a house without shops would be a long blank wall.
            Box(76, 50, 104, 130, new(254, 252, 246), Kind.Wall);
            Window(84, 58, 88, 114, 2, 3, i == 0 ? 1 : i);
            if (i == 2) FrenchRailing(84, 60, 88, 112);
            else foreach (int x in (int[])[34, 178]) { Box(x + 3, 60, 42, 118, new(0, 0, 0, 60)); Box(x, 56, 42, 118, Accent); for (int y = 64; y < 168; y += 8) Box(x + 5, y, 32, 3, DarkAccent); }
            Box(72, 171, 112, 9, new(240, 236, 226)); Box(72, 180, 112, 6, Shade);
            if (i == 0) WindowBox(78, 174, 100, 338);
        }
    }

    /// <summary>Faint joints between large stones, so that no wall is only paint.</summary>
    void Courses(float down)
    {
        const float high = 20.6f, wide = 64;
        for (int row = 0; row * high < down; row++)
        {
            Box(0, row * high, 256, 1.6f, new(0, 0, 0, 30)); Box(0, row * high + 1.6f, 256, 1.4f, new(255, 255, 255, 26));
            for (float x = row % 2 * wide / 2; x < 256; x += wide) Box(x, row * high, 1.6f, high, new(0, 0, 0, 24));
        }
    }

    void Blank(int i)
    {
        if (i == 1) Window(108, 90, 40, 56, 1, 1, 0);
        if (i == 2) Window(44, 96, 26, 44, 1, 1, 0);
    }

    void Warehouse(int i)
    {
        for (int y = 0; y < 256; y += 8)
        {
            Box(0, y, 256, 2, new(0, 0, 0, 34));
            for (int x = y / 8 % 2 * 10; x < 256; x += 20) Box(x, y, 2, 8, new(0, 0, 0, 26));
        }
        if (i is 1 or 4) { Box(34, 60, 188, 196, DarkAccent); for (int y = 66; y < 256; y += 12) Box(34, y, 188, 3, Shade);
            Box(34, 60, 188, 12, new(0, 0, 0, 90)); }
        else { Box(42, 48, 172, 14, new(220, 214, 204)); Window(48, 62, 160, 120, 5, 4, 0, new(58, 66, 70));
            Box(42, 182, 172, 10, new(220, 214, 204)); Box(42, 192, 172, 6, Shade); }
    }
}
