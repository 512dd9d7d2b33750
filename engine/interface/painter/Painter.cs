using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Draws the interface in design units and snaps it to whole pixels. Draws nothing new on the heap.</summary>
public sealed partial class Painter(Sheet sheet, Backdrop backdrop)
{
    /// <summary>The headline letters lean this much; buttons and bars that drive forward lean with them.</summary>
    internal const float LeanPerHeight = 0.21f;

    float opacity = 1;

    /// <summary>Another one whenever the window changes its size.</summary>
    internal Backdrop Backdrop { get; set; } = backdrop;

    public float Scale { get; private set; } = 1;

    public void Begin(float scale)
    {
        Scale = scale;
        Rlgl.DisableBackfaceCulling();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
    }

    public void End()
    {
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    public void On(Pane surface, Box box)
    {
        if (surface.Shadow > 0) Shadow(box.Moved(0, surface.Shadow * 0.25f), surface.Corner, surface.Shadow, Colours.Black.At(0.45f));
        if (surface.Glow is { } glow) Shadow(box.Moved(0, 5), surface.Corner, 30, glow, surface.Leans);
        if (surface.Glass) Glass(box, surface.Corner, surface.Fill);
        else Fill(box, surface.Corner, surface.Fill, surface.FillBelow, surface.Leans);
        if (surface.Edge is { } edge) Edge(box, surface.Corner, edge, surface.Leans);
    }

    /// <summary>The sign of what is chosen, on the upper right corner.</summary>
    public void Tick(Box box)
    {
        var middle = new Vector2(box.Right - 8, box.Y + 8);
        Fill(Box.Around(middle, 14), 14, Colours.Night);
        Fill(Box.Around(middle, 12), 12, Colours.White);
        Icon(Signs.Check, Box.Around(middle, 9), Colours.Night);
    }

    public void Fill(Box box, float corner, Color colour, Color? below = null, bool leans = false)
    {
        if (colour.A == 0 && below is null) return;
        int radius = Radius(box, corner);
        NinePatch(Filled(radius), radius + 1, Pixels(box), 1, colour, below ?? colour, leans);
    }

    public void Edge(Box box, float corner, Color colour, bool leans = false, float width = 1.6f)
    {
        int radius = Radius(box, corner);
        int line = (int)MathF.Max(1, MathF.Round(width * Scale));
        // The lower edge catches less light than the upper one.
        NinePatch(Outlined(radius, line), radius + 1, Pixels(box), 1, colour, colour.At(colour.A / 255f * 0.72f), leans, hollow: true);
    }

    public void Shadow(Box box, float corner, float blur, Color colour, bool leans = false)
    {
        int radius = Radius(box, corner);
        int reach = Math.Max(2, (int)(blur * Scale));
        NinePatch(Blurred(radius, reach), radius + 2 * reach, Pixels(box), reach, colour, colour, leans, hollow: true);
    }

    /// <summary>Dark glass: the blurred picture behind the interface, tinted.</summary>
    public void Glass(Box box, float corner, Color tint)
    {
        Backdrop.BeginGlass(opacity);
        int radius = Radius(box, corner);
        NinePatch(Filled(radius), radius + 1, Pixels(box), 1, tint, tint.At(MathF.Min(1, tint.A / 255f + 0.08f)), false, plain: true);
        Backdrop.EndGlass();
    }

    /// <summary>From here on glass shows what is drawn by now: a page with a ground of its own lies before the world.</summary>
    public void Blur()
    {
        Rlgl.DisableScissorTest();
        Backdrop.Blur(2);
        if (clips.Count > 0) Rlgl.EnableScissorTest();
    }

    /// <summary>What lies behind, blurred and dimmed. It is taken now if the snapshot is still empty.</summary>
    public void Behind(Snapshot snapshot, Box box, Box inWindow)
    {
        if (snapshot.Picture is null || !Backdrop.IsOfWorld)
        {
            Rlgl.DisableScissorTest();
            if (snapshot.Picture is { } kept) Backdrop.Take(kept);
            else
            {
                // What the world's blurred picture shows has no buttons on it.
                if (!Backdrop.IsOfWorld) Backdrop.Blur();
                snapshot.Picture = Backdrop.Keep();
            }
            if (clips.Count > 0) Rlgl.EnableScissorTest();
        }
        var (w, h) = (Canvas.Window.X, Canvas.Window.Y);
        // Render textures are stored upside down.
        Piece(snapshot.Picture.Value.Texture, box, new(inWindow.X / w, 1 - inWindow.Y / h, inWindow.W / w, -inWindow.H / h), Backdrop.Dimmed);
    }

    /// <summary>What a camera has drawn, also the wrong way round as in a mirror.</summary>
    public void Picture(RenderTarget seen, Box box, bool mirrored = false) => Picture(seen.Texture, box, mirrored ? 1 : 0, 1, null);

    /// <summary>With round corners, for what has an edge like a pane's.</summary>
    public void Picture(RenderTarget seen, Box box, float corner)
    {
        const int Steps = 10;
        var (x, y, w, h) = Pixels(box);
        float round = corner * Scale;
        Rlgl.SetTexture(seen.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(Colours.White);
        for (int i = 0; i < 2 * Steps + 1; i++)
        {
            var ((top, topIn), (bottom, bottomIn)) = (Row(i), Row(i + 1));
            void At(float side, float down) => Corner(x + side, y + down, side / w, 1 - down / h);
            At(topIn, top);
            At(bottomIn, bottom);
            At(w - bottomIn, bottom);
            At(w - topIn, top);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);

        // How far down each row begins, and how far from the sides.
        (float Down, float In) Row(int i)
        {
            bool isLow = i > Steps;
            var (sin, cos) = MathF.SinCos((isLow ? 2 * Steps + 1 - i : i) * MathF.PI / 2 / Steps);
            return (isLow ? h - round * (1 - cos) : round * (1 - cos), round * (1 - sin));
        }
    }

    public void Picture(Texture2D texture, Box box, Color? tint = null) => Picture(texture, box, 0, 0, tint);

    /// <param name="left">Of the texture, from 0 to 1; the right edge lies on the other side, and so for its top.</param>
    void Picture(Texture2D texture, Box box, int left, int top, Color? tint)
    {
        var (x, y, w, h) = Pixels(box);
        Rlgl.SetTexture(texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(tint ?? Colours.White);
        Corner(x, y, left, top);
        Corner(x, y + h, left, 1 - top);
        Corner(x + w, y + h, 1 - left, 1 - top);
        Corner(x + w, y, 1 - left, top);
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    /// <summary>At least one pixel: the middle of a smaller stamp would mix with its empty border.</summary>
    int Radius(Box box, float corner) => Math.Max(1, (int)MathF.Round(MathF.Min(corner, MathF.Min(box.W, box.H) / 2) * Scale));

    (float X, float Y, float W, float H) Pixels(Box box)
    {
        float x = MathF.Round(box.X * Scale);
        float y = MathF.Round(box.Y * Scale);
        return (x, y, MathF.Round(box.Right * Scale) - x, MathF.Round(box.Bottom * Scale) - y);
    }
}
