using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

/// <summary>A picture for the interface, painted anew for each size it is shown in, so that it is always sharp.</summary>
public sealed unsafe class Artwork(Action<SKCanvas, int, int> paint)
{
    const int FramesKept = 300, MostPixels = 4096, Coarse = 8;

    static readonly Dictionary<object, Artwork> shared = [];

    readonly Dictionary<(int, int), Painted> sizes = [];
    ((int, int) Size, Task<SKBitmap> Work)? painting;

    /// <summary>For whoever looks at a single frame.</summary>
    internal static bool PaintsAtOnce { get; set; }

    /// <summary>Painted beside the game. Until it is done, another size of it stands in, or nothing.</summary>
    public bool IsLarge { get; init; }

    /// <summary>A large one that takes no time when it is small: that size stands in from the first frame on.</summary>
    public bool HasSketch { get; init; }

    /// <summary>One picture for all who ask with the same key.</summary>
    public static Artwork Shared(object key, Action<SKCanvas, int, int> paint) =>
        shared.TryGetValue(key, out var known) ? known : shared[key] = new(paint);

    /// <summary>A picture file; none if it is damaged or unreasonably large.</summary>
    public static Artwork? Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.Info.Width > MostPixels || codec.Info.Height > MostPixels) return null;
        var format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        byte[]? pixels = codec.GetPixels(format, out byte[]? rgba) == SKCodecResult.Success ? rgba : null;
        return pixels is null ? null : Of(new Pixels(pixels, format.Width, format.Height));
    }

    public static Artwork Of(Pixels picture) => new((canvas, w, h) =>
    {
        var format = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(format, picture.Rgba);
        canvas.DrawImage(image, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });

    public static Artwork Of(Icon icon) => new((canvas, w, h) =>
    {
        int side = Math.Min(w, h);
        canvas.Translate((w - side) / 2f, (h - side) / 2f);
        icon.Paint(canvas, side);
    });

    /// <summary>As a part of another picture.</summary>
    public void Onto(SKCanvas canvas, int width, int height) => paint(canvas, width, height);

    /// <summary>How many pictures came so far.</summary>
    internal static int Came { get; private set; }

    internal Texture2D? At(int width, int height)
    {
        if (!sizes.TryGetValue((width, height), out var painted))
        {
            DropUnused();
            using var bitmap = IsLarge && !PaintsAtOnce ? PaintBeside(width, height) : Paint(width, height);
            if (bitmap is not null) Came++;
            painted = bitmap is null ? sizes.Values.MaxBy(known => known.Texture.Width) ?? Sketch(width / Coarse, height / Coarse) : sizes[(width, height)] = new(Load(bitmap));
        }
        painted?.Frame = Clock.Frame;
        return painted?.Texture;
    }

    Painted? Sketch(int width, int height)
    {
        if (!HasSketch || width == 0 || height == 0) return null;
        using var bitmap = Paint(width, height);
        return sizes[(width, height)] = new(Load(bitmap));
    }

    SKBitmap? PaintBeside(int width, int height)
    {
        painting ??= ((width, height), Task.Run(() => Paint(width, height)));
        var (size, work) = painting.Value;
        if (!work.IsCompleted) return null;
        painting = null;
        if (size == (width, height)) return work.Result;
        work.Result.Dispose();
        return null;
    }

    /// <summary>A window that is being resized asks for a new size in every frame.</summary>
    void DropUnused()
    {
        foreach (var (size, old) in sizes.Where(size => Math.Abs(Clock.Frame - size.Value.Frame) > FramesKept).ToList())
        {
            old.Free();
            sizes.Remove(size);
        }
    }

    /// <summary>What fails stays as far as it came: the game goes on without it.</summary>
    internal SKBitmap Paint(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        try { paint(canvas, width, height); }
        catch (Exception error) { Log.Error("A picture for the interface", error); }
        return bitmap;
    }

    static Texture2D Load(SKBitmap bitmap)
    {
        var image = new Image { Data = (void*)bitmap.GetPixels(), Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8 };
        var texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }

    sealed class Painted(Texture2D texture)
    {
        public Texture2D Texture => texture;
        public int Frame { get; set; }

        // Only the main thread may touch the graphics card.
        public void Free()
        {
            GC.SuppressFinalize(this);
            var gone = texture;
            MainThread.Post(() => Raylib.UnloadTexture(gone));
        }

        ~Painted() => Free();
    }
}
