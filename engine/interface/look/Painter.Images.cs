using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed partial class Painter
{
    /// <summary>The left and lower part of a picture.</summary>
    public void Part(Texture2D picture, Box box, float across, float up, Color tint) =>
        Piece(picture, new(box.X, box.Bottom - box.H * up, box.W * across, box.H * up), new(0, 1 - up, across, up), tint);

    /// <summary>Only the middle is stretched; the border keeps the size it has in the picture.</summary>
    public void Frame(Texture2D picture, Box box, float border, Color tint)
    {
        var (w, h) = (border / picture.Width, border / picture.Height);
        float side = MathF.Min(border / Scale, MathF.Min(box.W, box.H) / 2);
        ReadOnlySpan<float> xs = [box.X, box.X + side, box.Right - side, box.Right], ys = [box.Y, box.Y + side, box.Bottom - side, box.Bottom];
        ReadOnlySpan<float> us = [0, w, 1 - w, 1], vs = [0, h, 1 - h, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                Piece(picture, new(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]),
                    new(us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]), tint);
    }

    /// <summary>A picture that appears clockwise from the top.</summary>
    public void Sector(Texture2D picture, Box box, float amount, Color tint)
    {
        const int Steps = 48;
        int last = (int)MathF.Ceiling(Steps * Math.Clamp(amount, 0, 1));
        Rlgl.SetTexture(picture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(tint);
        for (int i = 0; i < last; i++)
        {
            Point(new(0.5f, 0.5f));
            Point(Rim((i + 1f) / Steps));
            Point(Rim((i + 0.5f) / Steps));
            Point(Rim((float)i / Steps));
        }
        Rlgl.End();
        Rlgl.SetTexture(0);

        void Point(Vector2 at) => Corner((box.X + box.W * at.X) * Scale, (box.Y + box.H * at.Y) * Scale, at.X, at.Y);

        // From the middle outwards to the picture's square border.
        Vector2 Rim(float turn)
        {
            var (sin, cos) = MathF.SinCos(MathF.Min(turn, amount) * MathF.Tau);
            return new Vector2(0.5f) + new Vector2(sin, -cos) * 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        }
    }

    /// <summary>For what moves slowly: it may lie between two points of the window, and is painted once, for its usual size.</summary>
    /// <param name="seen">How much of it is seen from its left edge (0) to its right one (1).</param>
    public void Moving(Artwork art, Vector2 centre, Vector2 size, float zoom = 1, float degrees = 0, Color? tint = null, Func<float, float>? seen = null)
    {
        var wanted = Vector2.Max(size * Scale, Vector2.One);
        if (art.At((int)MathF.Ceiling(wanted.X), (int)MathF.Ceiling(wanted.Y)) is not { } picture) return;
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Rlgl.SetTexture(picture.Id);
        Rlgl.Begin(DrawMode.Quads);
        int strips = seen is null ? 1 : 48;
        for (int i = 0; i < strips; i++)
        {
            float left = (float)i / strips, right = (i + 1f) / strips;
            Shade(left);
            Point(left, 0);
            Point(left, 1);
            Shade(right);
            Point(right, 1);
            Point(right, 0);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);

        void Shade(float u)
        {
            var colour = tint ?? Colours.White;
            Paint(seen is null ? colour : colour.At(colour.A / 255f * seen(u)));
        }

        void Point(float u, float v)
        {
            var (x, y) = ((u - 0.5f) * size.X * zoom, (v - 0.5f) * size.Y * zoom);
            Corner((centre.X + x * cos - y * sin) * Scale, (centre.Y + x * sin + y * cos) * Scale, u, v);
        }
    }

    void Piece(Texture2D picture, Box box, Box part, Color tint)
    {
        var (x, y, w, h) = Pixels(box);
        Rlgl.SetTexture(picture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(tint);
        Corner(x, y, part.X, part.Y);
        Corner(x, y + h, part.X, part.Bottom);
        Corner(x + w, y + h, part.Right, part.Bottom);
        Corner(x + w, y, part.Right, part.Y);
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
