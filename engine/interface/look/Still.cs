using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Draws its content once and then shows the picture of it, as long as nothing in it changes. For tiles of many layers; nothing in it may be cut.</summary>
public sealed class Still : Widget
{
    readonly Func<bool> rests;
    RenderTexture2D? picture;
    (int Layout, int Pictures, Box Box, float Scale) before, taken;

    /// <param name="rests">False while the content moves by itself or answers the pointer.</param>
    public Still(Widget content, Func<bool> rests)
    {
        this.rests = rests;
        Contains(content);
    }

    protected override void OnDisabled() => Free();

    void Free()
    {
        if (picture is { } old) Raylib.UnloadRenderTexture(old);
        picture = null;
    }

    protected override void Draw(Painter painter)
    {
        var now = (Layout.Version, Artwork.Came, Box, painter.Scale);
        bool same = now == before;
        before = now;
        bool still = rests();
        // What has moved may look another way afterwards.
        if (!still) taken = default;
        if (!same || !still || !painter.IsUnzoomed)
        {
            DrawParts(painter);
            return;
        }
        if (picture is null || now != taken)
        {
            picture = painter.Take(picture, Box, DrawParts);
            // While it was drawn another picture may have come.
            taken = (Layout.Version, Artwork.Came, Box, painter.Scale);
        }
        painter.Show(picture.Value, Box);
    }
}

public sealed partial class Painter
{
    /// <summary>Points round a pane that its smooth border takes.</summary>
    const int Rim = 2;

    internal bool IsUnzoomed => zoom == 1;

    (int W, int H) PointsOf(Box box)
    {
        var (_, _, w, h) = Pixels(box);
        return ((int)w + 2 * Rim, (int)h + 2 * Rim);
    }

    /// <summary>Draws something into a picture of its own, made anew unless there is one of its size.</summary>
    internal RenderTexture2D Take(RenderTexture2D? known, Box box, Action<Painter> draw)
    {
        var ((x, y, _, _), (w, h)) = (Pixels(box), PointsOf(box));
        uint frame = Rlgl.GetActiveFramebuffer();
        if (known is { } other && (other.Texture.Width, other.Texture.Height) != (w, h))
        {
            Raylib.UnloadRenderTexture(other);
            known = null;
        }
        var target = known ?? Raylib.LoadRenderTexture(w, h);
        // Making a target leaves none active, and so does freeing one.
        Rlgl.EnableFramebuffer(frame);
        // What was drawn before is still to be cut.
        Rlgl.DrawRenderBatchActive();
        var (cut, seen, at) = (clips, opacity, origin);
        if (cut.Count > 0) Rlgl.DisableScissorTest();
        var left = Backdrop.Enter(target);
        Rlgl.EnableColorBlend();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.Translatef(Rim - x, Rim - y, 0);
        (clips, opacity, origin) = ([], 1, new Vector2(Rim - x, Rim - y));
        draw(this);
        (clips, opacity, origin) = (cut, seen, at);
        Backdrop.Leave(left);
        if (cut.Count > 0) Rlgl.EnableScissorTest();
        return target;
    }

    /// <summary>Point by point, as it was taken.</summary>
    internal void Show(RenderTexture2D taken, Box box)
    {
        var ((x, y, _, _), (w, h)) = (Pixels(box), PointsOf(box));
        (x, y) = (x - Rim, y - Rim);
        Rlgl.SetTexture(taken.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(Colours.White);
        // Render textures are stored upside down.
        Corner(x, y, 0, 1);
        Corner(x, y + h, 0, 0);
        Corner(x + w, y + h, 1, 0);
        Corner(x + w, y, 1, 1);
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
