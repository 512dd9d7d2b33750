using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

public static class Textures
{
    /// Squares side by side on the sheet of leaves: a bunch, a palm frond, a railing.
    public const int LeafPictures = 3;

    public static Texture2D Load(Pixels picture, TextureWrap wrap) => Load(picture.Rgba, picture.Width, picture.Height, wrap);

    public static unsafe Texture2D Load(byte[] rgba, int width, int height, TextureWrap wrap)
    {
        fixed (byte* data = rgba)
        {
            var texture = new Texture2D { Id = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, 1), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, texture.Mipmaps > 1 ? TextureFilter.Trilinear : TextureFilter.Bilinear);
            Raylib.SetTextureWrap(texture, wrap);
            return texture;
        }
    }

    /// <summary>Repeats without a seam: fine grain, then three soft fields.</summary>
    public static byte[] Noise(int size)
    {
        var bytes = new byte[size * size * 4];
        var dice = new Random(3);
        for (int channel = 0; channel < 3; channel++)
        {
            var sum = new float[size * size];
            float weight = channel == 0 ? 0.2f : 0.5f;
            for (int cells = channel == 0 ? 32 : 4; cells <= size; cells *= 2)
            {
                var grid = Enumerable.Range(0, cells * cells).Select(_ => dice.NextSingle()).ToArray();
                for (int i = 0; i < sum.Length; i++)
                {
                    float x = i % size * cells / (float)size, y = i / size * cells / (float)size;
                    int x0 = (int)x, y0 = (int)y, x1 = (x0 + 1) % cells, y1 = (y0 + 1) % cells;
                    float u = x - x0, v = y - y0;
                    u = u * u * (3 - 2 * u); v = v * v * (3 - 2 * v);
                    sum[i] += weight * float.Lerp(float.Lerp(grid[y0 * cells + x0], grid[y0 * cells + x1], u), float.Lerp(grid[y1 * cells + x0], grid[y1 * cells + x1], u), v);
                }
                weight *= channel == 0 ? 1.2f : 0.55f;
            }
            float low = sum.Min(), high = sum.Max();
            for (int i = 0; i < sum.Length; i++) bytes[i * 4 + channel] = (byte)(255 * (sum[i] - low) / (high - low));
        }
        return bytes;
    }

    /// <summary>A bunch of leaves, a palm frond with its foot at the top, and a railing.</summary>
    public static byte[] Leaves()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(LeafPictures * 256, 256, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(150, 160, 130, 0));
        using var paint = new SKPaint { IsAntialias = true };
        var dice = new Random(5);
        for (int i = 0; i < 520; i++)
        {
            float turn = dice.NextSingle() * MathF.Tau, away = MathF.Sqrt(dice.NextSingle()) * 112;
            byte tone = (byte)(120 + dice.Next(110));
            paint.Color = new SKColor(tone, tone, (byte)(tone * 0.85f));
            canvas.Save();
            canvas.Translate(128 + MathF.Cos(turn) * away, 128 + MathF.Sin(turn) * away);
            canvas.RotateRadians(dice.NextSingle() * MathF.Tau);
            canvas.DrawOval(0, 0, 10, 4.6f, paint);
            canvas.Restore();
        }
        paint.StrokeWidth = 7;
        for (int y = 0; y < 256; y += 9)
        {
            float reach = 112 * MathF.Sin(MathF.PI * (0.12f + 0.84f * y / 256));
            byte tone = (byte)(170 + dice.Next(70));
            paint.Color = new SKColor(tone, tone, (byte)(tone * 0.8f));
            canvas.DrawLine(384, y, 384 - reach, y + 26, paint); canvas.DrawLine(384, y, 384 + reach, y + 26, paint);
        }
        paint.Color = new SKColor(210, 205, 150); canvas.DrawRect(380, 0, 8, 250, paint);
        paint.Color = SKColors.White;
        for (int x = 512; x < 768; x += 16) canvas.DrawRect(x + 5, 0, 6, 256, paint);
        canvas.DrawRect(512, 0, 256, 22, paint); canvas.DrawRect(512, 226, 256, 14, paint);
        canvas.Flush();
        return bitmap.Bytes;
    }
}
