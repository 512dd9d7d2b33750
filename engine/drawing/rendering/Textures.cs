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

    /// <summary>Noise, and in the last channel blades of grass: dark at their feet, and each of a green of its own. They grow upwards in the picture.</summary>
    public static byte[] Grassy(int size)
    {
        byte[] bytes = Noise(size);
        float[] light = new float[size * size];
        var dice = new Random(11);
        for (int blade = 0; blade < size * size / 9; blade++)
        {
            float x = dice.NextSingle() * size, lean = (dice.NextSingle() - 0.5f) * 0.5f, own = 0.45f + 0.55f * dice.NextSingle();
            int foot = dice.Next(size), length = size / 16 + dice.Next(size / 10);
            for (int i = 0; i < length; i++)
            {
                float along = i / (float)length;
                int y = (foot + i) % size;
                light[y * size + ((int)(x + lean * i * (0.5f + along)) + size) % size] = own * (0.25f + 0.75f * along);
            }
        }
        float mean = light.Average();
        for (int i = 0; i < light.Length; i++) bytes[i * 4 + 3] = (byte)Math.Clamp(255 * (0.5f + 0.8f * (light[i] - mean)), 0, 255);
        return bytes;
    }

    /// <summary>Repeats without a seam: which way waves lean, how high they stand, and a soft field. The wind blows along x.</summary>
    public static byte[] Waves(int size)
    {
        const int count = 90;
        const float longest = 3, shortest = 56;
        byte[] bytes = Noise(size);
        float[] wave = [.. Enumerable.Range(0, size).Select(i => MathF.Sin(i * MathF.Tau / size))];
        var dice = new Random(5);
        var all = Enumerable.Range(0, count).Select(i =>
        {
            float turn = (dice.NextSingle() + dice.NextSingle() + dice.NextSingle() - 1.5f) * 1.1f,
                often = longest * MathF.Pow(shortest / longest, i / (count - 1f));
            return (Across: (int)MathF.Round(often * MathF.Cos(turn)), Along: (int)MathF.Round(often * MathF.Sin(turn)), From: dice.Next(size));
        }).ToArray();
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
            {
                Vector3 sum = default;
                foreach (var (across, along, from) in all)
                {
                    int at = across * x + along * y + from;
                    float often = MathF.Sqrt(across * across + along * along), lean = wave[at & size - 1];
                    sum += new Vector3(lean * across / often, lean * along / often, wave[at + size / 4 & size - 1] * 6 / often);
                }
                int pixel = (y * size + x) * 4;
                bytes[pixel + 3] = bytes[pixel + 1];
                for (int k = 0; k < 3; k++) bytes[pixel + k] = (byte)Math.Clamp(127.5f + sum[k] * 5.6f, 0, 255);
            }
        });
        return bytes;
    }
}
