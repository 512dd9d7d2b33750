using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>
/// The picture of a page of many layers, shown in its place while the player only looks at it. Once a second it is taken anew: clocks go on.
/// </summary>
public sealed class Still
{
    /// <summary>Seconds without a touch after which nothing on a page moves any more, and for which a picture lasts.</summary>
    const float Calm = 6, Lasts = 1;

    RenderTexture2D? picture;
    (int Layout, int Pictures, Box Box, float Scale) before, taken;
    double stirred = double.MaxValue, until;

    /// <summary>Something begins to move.</summary>
    public void Stir() => stirred = Clock.RealTime;

    /// <summary>When the page goes.</summary>
    public void Free()
    {
        if (picture is { } old) Raylib.UnloadRenderTexture(old);
        picture = null;
    }

    /// <param name="window">The page has to fill it.</param>
    public void Show(Painter painter, Box window, Action<Painter> draw)
    {
        var now = (Layout.Version, Artwork.Came, window, painter.Scale);
        bool same = now == before;
        before = now;
        if (Hand.Struck || Hand.Rests == 0) Stir();
        if (!same || Clock.RealTime - stirred < Calm || stirred > Clock.RealTime || !painter.IsUnmoved)
        {
            taken = default;
            draw(painter);
            return;
        }
        if (picture is null || now != taken || Clock.RealTime > until)
        {
            picture = painter.Take(picture, window, draw);
            (taken, until) = (now, Clock.RealTime + Lasts);
        }
        painter.Show(picture.Value, window);
    }
}

public sealed partial class Painter
{
    internal bool IsUnmoved => zoom == 1 && opacity == 1 && origin == Vector2.Zero && clips.Count == 0;

    /// <summary>Draws the whole window into a picture of its own.</summary>
    internal RenderTexture2D Take(RenderTexture2D? known, Box window, Action<Painter> draw)
    {
        var (_, _, w, h) = Pixels(window);
        uint frame = Rlgl.GetActiveFramebuffer();
        if (known is { } other && (other.Texture.Width, other.Texture.Height) != ((int)w, (int)h))
        {
            Raylib.UnloadRenderTexture(other);
            known = null;
        }
        var target = known ?? Raylib.LoadRenderTexture((int)w, (int)h);
        // Making a target leaves none active, and so does freeing one.
        Rlgl.EnableFramebuffer(frame);
        var left = Backdrop.Enter(target);
        Rlgl.EnableColorBlend();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        draw(this);
        Backdrop.Leave(left);
        return target;
    }

    /// <summary>Point by point, as it was taken.</summary>
    internal void Show(RenderTexture2D taken, Box window) => Piece(taken.Texture, window, new(0, 1, 1, -1), Colours.White);
}
