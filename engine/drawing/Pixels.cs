using SkiaSharp;

namespace Quarv.Engine;

/// Colours of a picture, four bytes a point, made by code before there is a window.
public sealed record Pixels(byte[] Rgba, int Width, int Height)
{
    public static Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(format);
        surface.Canvas.Clear(SKColors.Transparent);
        paint(surface.Canvas);
        var rgba = new byte[width * height * 4];
        unsafe
        {
            // The graphics card mixes colours that do not hold their cover yet.
            fixed (byte* first = rgba) surface.ReadPixels(format.WithAlphaType(SKAlphaType.Unpremul), (nint)first, format.RowBytes, 0, 0);
        }
        return new(rgba, width, height);
    }
}
