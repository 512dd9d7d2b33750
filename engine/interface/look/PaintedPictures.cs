using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

/// Larger pictures, painted once at exactly the size they are shown in.
public static unsafe class PaintedPictures
{
    static readonly Dictionary<(object, int, int), Texture2D> known = [];

    public static Texture2D Get(object key, int width, int height, Action<SKCanvas, int, int> paint)
    {
        if (known.TryGetValue((key, width, height), out var texture)) return texture;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap)) paint(canvas, width, height);
        var image = new Raylib_cs.Image { Data = (void*)bitmap.GetPixels(), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        return known[(key, width, height)] = texture;
    }
}
