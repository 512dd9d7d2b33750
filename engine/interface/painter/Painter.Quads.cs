using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed partial class Painter
{
    /// <summary>
    /// Stretches only the middle texel of a stamp, so corners stay as they were drawn.
    /// Hollow ones skip the middle, where an edge is empty and a shadow is covered: large panels cost most there.
    /// </summary>
    void NinePatch(Stamp stamp, int border, (float X, float Y, float W, float H) at, int outside, Color above, Color below, bool leans,
        bool plain = false, bool hollow = false)
    {
        float leaning = leans ? at.H / 2 * LeanPerHeight : 0;
        var (left, top, right, bottom) = (at.X + leaning - outside, at.Y - outside, at.X + at.W - leaning + outside, at.Y + at.H + outside);
        float bx = MathF.Min(border, (right - left) / 2);
        float by = MathF.Min(border, (bottom - top) / 2);
        Span<float> xs = [left, left + bx, right - bx, right];
        Span<float> ys = [top, top + by, bottom - by, bottom];
        Span<float> us = [stamp.X, stamp.X + bx, stamp.X + stamp.W - bx, stamp.X + stamp.W];
        Span<float> vs = [stamp.Y, stamp.Y + by, stamp.Y + stamp.H - by, stamp.Y + stamp.H];
        float middle = (top + bottom) / 2;

        Rlgl.SetTexture(sheet.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                if (hollow && row == 1 && column == 1) continue;
                Vertex(column, row, xs, ys, us, vs);
                Vertex(column, row + 1, xs, ys, us, vs);
                Vertex(column + 1, row + 1, xs, ys, us, vs);
                Vertex(column + 1, row, xs, ys, us, vs);
            }
        Rlgl.End();

        void Vertex(int column, int row, Span<float> xs, Span<float> ys, Span<float> us, Span<float> vs)
        {
            var colour = above.Towards(below, (ys[row] - top) / MathF.Max(1, bottom - top));
            if (plain) Rlgl.Color4ub(colour.R, colour.G, colour.B, colour.A);
            else Paint(colour);
            float lean = leans ? (middle - ys[row]) * LeanPerHeight : 0;
            Corner(xs[column] + lean, ys[row], us[column] / Sheet.Side, vs[row] / Sheet.Side);
        }
    }

    void Draw(Stamp stamp, float x, float y, Color colour)
    {
        Rlgl.SetTexture(sheet.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Paint(colour);
        var (u, v) = ((float)stamp.X / Sheet.Side, (float)stamp.Y / Sheet.Side);
        var (u2, v2) = ((stamp.X + stamp.W) / (float)Sheet.Side, (stamp.Y + stamp.H) / (float)Sheet.Side);
        Corner(x, y, u, v);
        Corner(x, y + stamp.H, u, v2);
        Corner(x + stamp.W, y + stamp.H, u2, v2);
        Corner(x + stamp.W, y, u2, v);
        Rlgl.End();
    }

    /// <summary>A line through points with smooth borders and round ends; colours run from one end to the other.</summary>
    public void Stroke(ReadOnlySpan<Vector2> points, float width, Color from, Color to)
    {
        float thick = MathF.Max(1.5f, width * Scale);
        int across = (int)MathF.Ceiling(thick) + 2;
        var stamp = Ribbon(across);
        var (u1, u2) = ((float)stamp.X / Sheet.Side, (stamp.X + stamp.W) / (float)Sheet.Side);
        float v = (stamp.Y + 3) / (float)Sheet.Side;
        float half = thick / 2 + 1;

        Rlgl.SetTexture(sheet.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        for (int i = 0; i + 1 < points.Length; i++)
        {
            var (a, b) = (points[i] * Scale, points[i + 1] * Scale);
            var sideA = Side(points, i) * half;
            var sideB = Side(points, i + 1) * half;
            var start = from.Towards(to, i / (points.Length - 1f));
            var end = from.Towards(to, (i + 1) / (points.Length - 1f));
            Paint(start);
            Corner(a.X - sideA.X, a.Y - sideA.Y, u1, v);
            Corner(a.X + sideA.X, a.Y + sideA.Y, u2, v);
            Paint(end);
            Corner(b.X + sideB.X, b.Y + sideB.Y, u2, v);
            Corner(b.X - sideB.X, b.Y - sideB.Y, u1, v);
        }
        Rlgl.End();
    }

    public void Arc(Vector2 centre, float radius, float width, float fromDegrees, float toDegrees, Color from, Color? to = null)
    {
        int steps = Math.Clamp((int)(MathF.Abs(toDegrees - fromDegrees) / 3), 2, 120);
        Span<Vector2> points = stackalloc Vector2[steps + 1];
        for (int i = 0; i <= steps; i++) points[i] = OnCircle(centre, radius, fromDegrees + (toDegrees - fromDegrees) * i / steps);
        Stroke(points, width, from, to ?? from);
    }

    /// <summary>Degrees clockwise from the top.</summary>
    public static Vector2 OnCircle(Vector2 centre, float radius, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return centre + new Vector2(sin, -cos) * radius;
    }

    static Vector2 Side(ReadOnlySpan<Vector2> points, int at)
    {
        var along = Vector2.Normalize(points[Math.Min(at + 1, points.Length - 1)] - points[Math.Max(at - 1, 0)]);
        return new(-along.Y, along.X);
    }

    static void Corner(float x, float y, float u, float v)
    {
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex2f(x, y);
    }

    void Paint(Color colour)
    {
        float alpha = colour.A / 255f * opacity;
        Rlgl.Color4ub((byte)(colour.R * alpha), (byte)(colour.G * alpha), (byte)(colour.B * alpha), (byte)MathF.Round(255 * alpha));
    }
}
