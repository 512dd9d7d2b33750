using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

/// <summary>Colours of a picture, four bytes a point, made by code before there is a window.</summary>
public sealed record Pixels(byte[] Rgba, int Width, int Height)
{
    /// <summary>So many pictures follow each other, each half as wide and high as the one before.</summary>
    public int Levels { get; init; } = 1;

    /// <summary>In place of the colours, which are then unpacked when someone needs them.</summary>
    PackedBytes? Packed { get; init; }

    public byte[] Rgba { get => Packed?.Whole ?? field; init; } = Rgba;

    /// <summary>The same in less memory, for what the graphics card is seldom given.</summary>
    public Pixels Small() => this with { Rgba = [], Packed = new(Rgba) };

    public static Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(format);
        surface.Canvas.Clear(SKColors.Transparent);
        paint(surface.Canvas);
        byte[] rgba = new byte[width * height * 4];
        unsafe
        {
            // The graphics card mixes colours that do not hold their cover yet.
            fixed (byte* first = rgba) surface.ReadPixels(format.WithAlphaType(SKAlphaType.Unpremul), (nint)first, format.RowBytes, 0, 0);
        }
        return new(rgba, width, height);
    }

    /// <summary>Reads back what cameras have drawn.</summary>
    public static unsafe Pixels Of(RenderTarget target)
    {
        var image = Raylib.LoadImageFromTexture(target.Texture);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        // The graphics card stores it upside down.
        Raylib.ImageFlipVertical(ref image);
        byte[] rgba = new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        return new(rgba, target.Width, target.Height);
    }

    public unsafe byte[] ToPng()
    {
        fixed (byte* first = Rgba)
        {
            using var picture = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)first);
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }

    /// <summary>With all smaller versions of itself, for what is seen from afar.</summary>
    public Pixels Shrunk()
    {
        if (Levels > 1) return this;
        List<(int Width, int Height, int Start)> levels = [(Width, Height, 0)];
        int end = Width * Height;
        for (var (wide, high) = (Width, Height); wide > 1 || high > 1;)
        {
            levels.Add((wide = Math.Max(wide / 2, 1), high = Math.Max(high / 2, 1), end));
            end += wide * high;
        }
        byte[] all = new byte[end * 4];
        Rgba.CopyTo(all, 0);
        for (int i = 1; i < levels.Count; i++) Halve(all, levels[i - 1], levels[i]);
        return this with { Rgba = all, Levels = levels.Count, Packed = null };
    }

    /// <summary>Shrunk so that clear points lend the others no colour: what is cut out keeps its edge from afar.</summary>
    public Pixels CutOut()
    {
        var shrunk = Shrunk();
        byte[] all = shrunk.Rgba;
        List<(int Width, int Height, int Start)> levels = [(Width, Height, 0)];
        for (int i = 1; i < shrunk.Levels; i++)
        {
            var (wide, high, start) = levels[^1];
            levels.Add((Math.Max(wide / 2, 1), Math.Max(high / 2, 1), start + wide * high));
            Mix(all, levels[i - 1], levels[i]);
        }
        for (int i = levels.Count - 2; i >= 0; i--) Colour(all, levels[i + 1], levels[i]);
        return shrunk;
    }

    /// <summary>Each colour counts as much as it covers.</summary>
    static void Mix(byte[] all, (int Width, int Height, int Start) from, (int Width, int Height, int Start) to)
    {
        for (int y = 0; y < to.Height; y++)
            for (int x = 0; x < to.Width; x++)
            {
                int cover = 0, red = 0, green = 0, blue = 0;
                for (int k = 0; k < 4; k++)
                {
                    int at = (from.Start + Math.Min(2 * y + k / 2, from.Height - 1) * from.Width + Math.Min(2 * x + k % 2, from.Width - 1)) * 4, part = all[at + 3];
                    (cover, red, green, blue) = (cover + part, red + all[at] * part, green + all[at + 1] * part, blue + all[at + 2] * part);
                }
                int into = (to.Start + y * to.Width + x) * 4;
                if (cover > 0) (all[into], all[into + 1], all[into + 2]) = ((byte)(red / cover), (byte)(green / cover), (byte)(blue / cover));
                all[into + 3] = (byte)(cover / 4);
            }
    }

    /// <summary>Gives clear points the colour that lies nearest.</summary>
    static void Colour(byte[] all, (int Width, int Height, int Start) from, (int Width, int Height, int Start) to)
    {
        for (int y = 0; y < to.Height; y++)
            for (int x = 0; x < to.Width; x++)
            {
                int at = (to.Start + y * to.Width + x) * 4;
                if (all[at + 3] > 0) continue;
                int near = (from.Start + Math.Min(y / 2, from.Height - 1) * from.Width + Math.Min(x / 2, from.Width - 1)) * 4;
                all.AsSpan(near, 3).CopyTo(all.AsSpan(at));
            }
    }

    static void Halve(byte[] all, (int Width, int Height, int Start) from, (int Width, int Height, int Start) to) => Parallel.For(0, to.Height, y =>
    {
        var points = MemoryMarshal.Cast<byte, uint>(all.AsSpan());
        ReadOnlySpan<uint> upper = points.Slice(from.Start + Math.Min(2 * y, from.Height - 1) * from.Width, from.Width),
            lower = points.Slice(from.Start + Math.Min(2 * y + 1, from.Height - 1) * from.Width, from.Width);
        var row = points.Slice(to.Start + y * to.Width, to.Width);
        for (int x = 0; x < row.Length; x++)
        {
            int next = Math.Min(2 * x + 1, from.Width - 1);
            uint above = Mean(upper[2 * x], upper[next]), below = Mean(lower[2 * x], lower[next]);
            // The other way round than the first means, or each picture would be darker than the one before.
            row[x] = (above | below) - ((above ^ below) >> 1 & 0x7F7F7F7F);
        }
    });

    /// <summary>Of all four colours at once, rounded down.</summary>
    static uint Mean(uint a, uint b) => (a & b) + ((a ^ b) >> 1 & 0x7F7F7F7F);
}
