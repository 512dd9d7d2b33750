using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

/// <summary>Where a small picture lies on the sheet, in pixels, and how its owner wants it placed.</summary>
public readonly record struct Stamp(int X, int Y, int W, int H, float Left = 0, float Top = 0);

/// <summary>What a stamp shows and at which size. Plain values, so that looking one up allocates nothing.</summary>
public readonly record struct StampKey(object Kind, float Size, int Detail = 0, int Part = 0);

/// <summary>
/// One texture for glyphs, icons and panel shapes, filled as they are first needed,
/// so that a whole screen is one draw call. Pixels are premultiplied.
/// </summary>
public sealed unsafe class Sheet
{
    public const int Side = 2048;

    /// <summary>Between two stamps, and empty: a scaled one shows a little of what lies beside it.</summary>
    const int Gap = 2;

    readonly Dictionary<StampKey, Stamp> known = [];
    int x = Gap, y = Gap, rowHeight;

    public Texture2D Texture { get; }

    public Sheet()
    {
        using var blank = Bitmap(Side, Side);
        var image = new Image { Data = (void*)blank.GetPixels(), Width = Side, Height = Side, Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8 };
        Texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(Texture, TextureWrap.Clamp);
    }

    public Stamp? Find(StampKey key) => known.TryGetValue(key, out var stamp) ? stamp : null;

    public Stamp Add(StampKey key, int width, int height, Action<SKCanvas> paint, float left = 0, float top = 0)
    {
        var (column, row) = Reserve(width, height);
        // With the gap around it, where something else may have been before.
        using var bitmap = Bitmap(width + 2 * Gap, height + 2 * Gap);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(Gap, Gap);
            paint(canvas);
        }
        Raylib.UpdateTextureRec(Texture, new Rectangle(column - Gap, row - Gap, bitmap.Width, bitmap.Height), (void*)bitmap.GetPixels());
        return known[key] = new(column, row, width, height, left, top);
    }

    (int, int) Reserve(int w, int h)
    {
        if (x + w + Gap > Side) (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
        if (y + h + Gap > Side) StartAnew();
        var place = (x, y);
        x += w + Gap;
        rowHeight = Math.Max(rowHeight, h);
        return place;
    }

    void StartAnew()
    {
        // What is already queued still shows the old pixels, so it must be drawn first.
        Rlgl.DrawRenderBatchActive();
        known.Clear();
        (x, y, rowHeight) = (Gap, Gap, 0);
    }

    static SKBitmap Bitmap(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }
}
