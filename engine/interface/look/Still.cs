using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>
/// The picture of a page of many layers, shown in its place while the player only looks at it and moves the mouse over it.
/// What lights up under the pointer is drawn into it; once a second all of it is taken anew: clocks go on.
/// </summary>
public sealed class Still
{
    /// <summary>Seconds without a touch after which nothing on a page moves any more, and for which a picture lasts.</summary>
    const float Calm = 6, Lasts = 1;

    /// <summary>Seconds until a widget has lit up or gone dark.</summary>
    static float Lights => 3 * Pace.Touch;

    readonly List<(Widget Widget, double Until)> lit = [];
    Widget? over;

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
        if (Hand.Struck || Hand.Works) Stir();
        Follow(Hand.Lit);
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
        else
            foreach (var (widget, _) in lit) painter.Take(picture, window, draw, widget.LitBox);
        painter.Show(picture.Value, window);
    }

    void Follow(Widget? now)
    {
        lit.RemoveAll(part => part.Until < Clock.RealTime || part.Widget.Live() is not { Object.Shown: true });
        if (now == over) return;
        foreach (var widget in (ReadOnlySpan<Widget?>)[over, now])
        {
            if (widget.Live() is not { } part) continue;
            lit.RemoveAll(other => other.Widget == part);
            lit.Add((part, Clock.RealTime + Lights));
        }
        over = now;
    }
}

public sealed partial class Painter
{
    internal bool IsUnmoved => zoom == 1 && opacity == 1 && origin == Vector2.Zero && clips.Count == 0;

    /// <summary>Draws the window into a picture of its own, whole or only a part of it anew.</summary>
    internal RenderTexture2D Take(RenderTexture2D? known, Box window, Action<Painter> draw, Box? part = null)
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
        using (Clip(part ?? window))
        {
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            draw(this);
        }
        Backdrop.Leave(left);
        return target;
    }

    /// <summary>Point by point, as it was taken.</summary>
    internal void Show(RenderTexture2D taken, Box window) => Piece(taken.Texture, window, new(0, 1, 1, -1), Colours.White);
}
