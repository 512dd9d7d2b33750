using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Pictures on the graphics card, for as long as somebody draws with them.</summary>
sealed class PictureStore
{
    const int FramesKept = 600;

    sealed class Kept(uint picture)
    {
        public uint Picture => picture;
        public long Used { get; set; }
    }

    readonly Dictionary<Pixels, Kept> all = [];
    readonly List<Pixels> unused = [];
    long frame;

    public uint Of(Pixels pixels)
    {
        if (!all.TryGetValue(pixels, out var kept)) all[pixels] = kept = new(Textures.Load(pixels, TextureWrap.Clamp).Id);
        kept.Used = frame;
        return kept.Picture;
    }

    public void NextFrame()
    {
        if (++frame % FramesKept != 0) return;
        foreach (var (pixels, kept) in all)
            if (kept.Used < frame - FramesKept) unused.Add(pixels);
        foreach (var pixels in unused)
        {
            all.Remove(pixels, out var gone);
            Rlgl.UnloadTexture(gone!.Picture);
        }
        unused.Clear();
    }
}
