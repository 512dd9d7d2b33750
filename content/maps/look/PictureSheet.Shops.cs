using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    /// <summary>Rows in which only so many pictures differ; the first stands for all others, and shops have their places.</summary>
    const int Few = 3;

    /// <summary>A shop's picture, counted from the first of the sheet.</summary>
    public static int ShopPicture(Wares wares) => (int)wares switch
    {
        < 8 and var i => (int)CellRow.Shop * 8 + i,
        < 16 - Few and var i => (int)CellRow.Curtain * 8 + i - 8 + Few,
        var i => (int)CellRow.Blank * 8 + i - 16 + 2 * Few,
    };

    /// <summary>A door, and beside it one wide pane. The shader knows where both are.</summary>
    void Shop(Wares wares)
    {
        // 58 points a metre across, 61 up.
        const float top = 64, door = 60, entry = 24, left = 92;
        var wall = ShopGoods.WallOf(wares);
        Box(0, 0, 256, 256, new(232, 228, 222), Kind.Wall);
        Box(12, 52, 232, 204, Accent);
        Box(12, 12, 232, 44, DarkAccent);
        Box(left, top, ShopGoods.Wide, ShopGoods.High, wall, Kind.Behind);
        colour.Save();
        colour.Translate(left, top);
        colour.ClipRect(new(0, 0, ShopGoods.Wide, ShopGoods.High));
        new ShopGoods(colour, paint).Draw(wares);
        colour.Restore();
        // Through the door one sees the same wall, a lamp and the floor.
        Box(entry, top, door, 164, wall, Kind.Behind);
        Box(entry, top + 118, door, 46, new(150, 112, 78), Kind.Behind);
        Box(entry + door / 2 - 1, top, 2, 18, new(40, 44, 50), Kind.Behind);
        paint.Color = new(255, 240, 200);
        colour.DrawCircle(entry + door / 2, top + 24, 9, paint);
        Box(entry, top + 164, door, 26, Accent);
        foreach (float x in (ReadOnlySpan<float>)[entry, entry + door - 5]) Box(x, top, 5, 190, DarkAccent);
        Box(entry + door - 12, top + 82, 4, 32, new(226, 206, 156));
        foreach (var (x, width) in (ReadOnlySpan<(float, float)>)[(left, ShopGoods.Wide), (entry, door)]) Box(x, top, width, 6, new(0, 0, 0, 80));
        Box(0, 250, 256, 6, new(110, 104, 98));
        Box(12, 56, 232, 8, new(0, 0, 0, 90));
    }
}
