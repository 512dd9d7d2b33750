/*
 * Turns simple measures into paths and hands them to Fill and Line, which take care of borders and
 * gradients. Most filled forms are built around (0, 0) and then moved and turned by Put, so their
 * gradient turns with them. The static methods only build a path, which the caller has to dispose.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Round, square and pointed forms.</summary>
sealed partial class Sticker
{
    public void Disc(float x, float y, float radius, Tone tone) => Oval(x, y, radius, radius, tone);

    /// <summary>
    /// Both sizes are radii, unlike those of Box: 30 and 12 give an oval 60 wide and 24 high.
    /// </summary>
    public void Oval(float x, float y, float wide, float high, Tone tone, float turn = 0) => Build(path => path.AddOval(new(-wide, -high, wide, high)), x, y, turn, tone);

    /// <summary>Around its middle.</summary>
    public void Box(float x, float y, float wide, float high, Tone tone, float round = 0, float turn = 0) =>
        Build(path => path.AddRoundRect(new SKRoundRect(new(-wide / 2, -high / 2, wide / 2, high / 2), round)), x, y, turn, tone);

    /// <summary>
    /// Takes x and y in turn, so the count must be even; a lone last x makes the index run past the
    /// end and throw.
    /// </summary>
    public void Poly(Tone tone, params ReadOnlySpan<float> points)
    {
        using SKPathBuilder path = new();
        for (int i = 0; i < points.Length; i += 2)
            if (i == 0) path.MoveTo(points[i], points[i + 1]);
            else path.LineTo(points[i], points[i + 1]);
        path.Close();
        using var shape = path.Detach();
        Fill(shape, tone);
    }

    public void Star(float x, float y, int points, float far, float near, Tone tone, float turn = 0)
    {
        using var shape = Rays(points, far, near);
        Put(x, y, 1, turn, () => Fill(shape, tone));
    }

    public static SKPath Rays(int points, float far, float near)
    {
        using SKPathBuilder path = new();
        for (int i = 0; i < points * 2; i++)
        {
            // Corners go clockwise from the top, the even ones far out and the odd ones near.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            float r = i % 2 == 0 ? far : near;
            if (i == 0) path.MoveTo(0, -r);
            else path.LineTo(sin * r, -cos * r);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// The near points fall on the middle of each side, so they don't show as corners: for 4
    /// corners and 100 the first is (50, -50), halfway between (0, -100) and (100, 0).
    /// </summary>
    public static SKPath Regular(int corners, float far) => Rays(corners, far, far * MathF.Cos(MathF.PI / corners));

    /// <summary>A wheel with teeth.</summary>
    public static SKPath Cog(int teeth, float far, float near)
    {
        using SKPathBuilder path = new();
        float step = MathF.Tau / teeth;
        for (int i = 0; i < teeth; i++)
            foreach (var (share, r) in ((float, float)[])[(-0.28f, near), (-0.18f, far), (0.18f, far), (0.28f, near)])
            {
                var (sin, cos) = MathF.SinCos((i + share) * step);
                if (i == 0 && share == -0.28f) path.MoveTo(sin * r, -cos * r);
                else path.LineTo(sin * r, -cos * r);
            }
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// The radius is that of the middle of the line: 20 with a width of 5 covers 17.5 to 22.5.
    /// </summary>
    public void Ring(float x, float y, float radius, float width, uint colour)
    {
        using SKPathBuilder path = new();
        path.AddOval(new(x - radius, y - radius, x + radius, y + radius));
        using var circle = path.Detach();
        Line(circle, colour, width);
    }

    void Build(Action<SKPathBuilder> add, float x, float y, float turn, Tone tone)
    {
        using SKPathBuilder path = new();
        add(path);
        using var shape = path.Detach();
        Put(x, y, 1, turn, () => Fill(shape, tone));
    }
}
