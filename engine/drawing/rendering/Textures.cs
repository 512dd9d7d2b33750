using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public static class Textures
{
    public static Texture2D Load(byte[] rgba, int width, int height, TextureWrap wrap, bool blends = true) => Load(new Pixels(rgba, width, height), wrap, blends);

    /// <param name="blends">Between its sizes, which takes a processor twice the time and shows only in sharp pictures.</param>
    public static unsafe Texture2D Load(Pixels picture, TextureWrap wrap, bool blends = true)
    {
        fixed (byte* data = picture.Rgba)
        {
            var texture = new Texture2D
            {
                Id = Rlgl.LoadTexture(data, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, picture.Levels),
                Width = picture.Width, Height = picture.Height, Mipmaps = picture.Levels, Format = PixelFormat.UncompressedR8G8B8A8,
            };
            if (picture.Levels == 1) Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, texture.Mipmaps > 1 && blends ? TextureFilter.Trilinear : TextureFilter.Bilinear);
            Raylib.SetTextureWrap(texture, wrap);
            return texture;
        }
    }

    /// <summary>Repeats without a seam: fine grain, then three soft fields.</summary>
    public static byte[] Noise(int size)
    {
        byte[] bytes = new byte[size * size * 4];
        var dice = new Random(3);
        for (int channel = 0; channel < 3; channel++)
        {
            float[] sum = new float[size * size];
            float weight = channel == 0 ? 0.2f : 0.5f;
            for (int cells = channel == 0 ? 32 : 4; cells <= size; cells *= 2)
            {
                float[] grid = Enumerable.Range(0, cells * cells).Select(_ => dice.NextSingle()).ToArray();
                for (int i = 0; i < sum.Length; i++)
                {
                    float x = i % size * cells / (float)size, y = i / size * cells / (float)size;
                    int x0 = (int)x, y0 = (int)y, x1 = (x0 + 1) % cells, y1 = (y0 + 1) % cells;
                    float u = x - x0, v = y - y0;
                    u = u * u * (3 - 2 * u); v = v * v * (3 - 2 * v);
                    sum[i] += weight * float.Lerp(float.Lerp(grid[y0 * cells + x0], grid[y0 * cells + x1], u),
                        float.Lerp(grid[y1 * cells + x0], grid[y1 * cells + x1], u), v);
                }
                weight *= channel == 0 ? 1.2f : 0.55f;
            }
            float low = sum.Min(), high = sum.Max();
            for (int i = 0; i < sum.Length; i++) bytes[i * 4 + channel] = (byte)(255 * (sum[i] - low) / (high - low));
        }
        return bytes;
    }
}
