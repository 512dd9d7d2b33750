using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A picture on the graphics card that can be drawn on.</summary>
sealed unsafe class Plate : IDisposable
{
    public int Width { get; }
    public int Height { get; }
    public uint Picture { get; }
    public uint Target { get; }
    public Vector2 Point => new(1f / Width, 1f / Height);

    public Plate(int width, int height)
    {
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        Picture = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        var texture = new Texture2D { Id = Picture, Width = Width, Height = Height, Mipmaps = 1 };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        Target = Of(Picture);
    }

    public static uint Of(uint colours)
    {
        uint target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, colours, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return target;
    }

    /// <summary>With smaller versions of itself for blurred looks.</summary>
    public uint Blurred(TextureWrap wrap = TextureWrap.Clamp)
    {
        var texture = new Texture2D { Id = Picture, Width = Width, Height = Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(texture, wrap);
        return Picture;
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(Target);
        Rlgl.UnloadTexture(Picture);
    }
}

/// <summary>What a camera draws on before its picture is developed: colours and a depth that later passes can read.</summary>
sealed class Negative : IDisposable
{
    const int Glows = 5;

    readonly Lazy<Plate> second;

    public int Width => Colours.Width;
    public int Height => Colours.Height;

    /// <summary>Colours alone, for whoever reads the depth meanwhile.</summary>
    public Plate Colours { get; }

    /// <summary>Colours and depth.</summary>
    public uint Whole { get; }
    public uint Depth { get; }

    /// <summary>Half as wide and high, for what is soft anyway.</summary>
    public Plate Soft { get; }
    public Plate Softer { get; }

    /// <summary>Each half as wide as the one before, from a quarter on.</summary>
    public Plate[] Glow { get; }
    public Plate Second => second.Value;

    /// <summary>Whether its colours have smaller versions.</summary>
    public bool Blurs { get; init; }

    /// <summary>The frame in which it was last drawn on.</summary>
    public long Used { get; set; }

    public Negative(int width, int height)
    {
        Colours = new(width, height);
        Soft = new(width / 2, height / 2);
        Softer = new(width / 2, height / 2);
        Glow = [.. Enumerable.Range(2, Glows).Select(step => new Plate(width >> step, height >> step))];
        second = new(() => new(width, height));
        Depth = Rlgl.LoadTextureDepth(width, height, false);
        Whole = Plate.Of(Colours.Picture);
        Rlgl.FramebufferAttach(Whole, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public void Dispose()
    {
        // It takes the depth along.
        Rlgl.UnloadFramebuffer(Whole);
        foreach (var sheet in (ReadOnlySpan<Plate>)[Colours, Soft, Softer, .. Glow]) sheet.Dispose();
        if (second.IsValueCreated) second.Value.Dispose();
    }
}
