using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A picture that cameras draw into and widgets show. It takes up room on the graphics card from its first use on.</summary>
public sealed class RenderTarget(int width, int height)
{
    RenderTexture2D? made;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    public Texture2D Texture => Made.Texture;

    internal RenderTexture2D Made => made ??= Make();

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height)) return;
        Free();
        (Width, Height) = (width, height);
    }

    public void Free()
    {
        if (made is not { } old) return;
        // As with making one: the page that is being drawn goes on.
        uint frame = Rlgl.GetActiveFramebuffer();
        Raylib.UnloadRenderTexture(old);
        Rlgl.EnableFramebuffer(frame);
        made = null;
    }

    RenderTexture2D Make()
    {
        // Made while a page is drawn, it would take the rest of the page with it.
        uint frame = Rlgl.GetActiveFramebuffer();
        var target = Raylib.LoadRenderTexture(Width, Height);
        Rlgl.EnableFramebuffer(frame);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
        return target;
    }
}
