using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A drawing of the ground, seen from above and sharp from any height. What is added later covers what came before.</summary>
public sealed class Chart
{
    const int MostCorners = 60000, Round = 8;

    readonly List<Shape> sheets = [];
    List<Vertex> corners = [];
    List<ushort> order = [];

    internal IReadOnlyList<Shape> Sheets
    {
        get
        {
            if (corners.Count > 0) Close();
            return sheets;
        }
    }

    /// <summary>An area without dents.</summary>
    public void Area(ReadOnlySpan<Vector2> outline, Color colour)
    {
        int first = Begin(outline.Length);
        foreach (var point in outline) corners.Add(new() { Position = new(point.X, 0, point.Y), Colour = colour });
        for (int i = 2; i < outline.Length; i++) Triangle(first, first + i - 1, first + i);
    }

    /// <summary>A line with round ends.</summary>
    /// <param name="width">In metres.</param>
    /// <param name="least">Design units that it is wide at least, however high one looks from.</param>
    public void Line(ReadOnlySpan<Vector2> points, float width, Color colour, float least = 0)
    {
        int first = Begin(2 * points.Length);
        for (int i = 0; i < points.Length; i++)
        {
            var side = Side(points, i);
            Add(points[i], side, 1);
            Add(points[i], -side, -1);
            if (i > 0)
            {
                Triangle(first + 2 * i - 2, first + 2 * i - 1, first + 2 * i);
                Triangle(first + 2 * i - 1, first + 2 * i + 1, first + 2 * i);
            }
        }
        End(points[0]);
        End(points[^1]);

        void Add(Vector2 at, Vector2 side, float edge) =>
            corners.Add(new() { Position = new(at.X, 0, at.Y), Texture = side, Parameters = new(width / 2, least / 2, edge, 0), Colour = colour });

        void End(Vector2 at)
        {
            int middle = Begin(Round + 1);
            Add(at, Vector2.UnitX, 0);
            for (int i = 0; i < Round; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Round);
                Add(at, new(cos, sin), 1);
                Triangle(middle, middle + 1 + i, middle + 1 + (i + 1) % Round);
            }
        }
    }

    /// <summary>Across the line; longer in a bend, so that it stays as wide there.</summary>
    static Vector2 Side(ReadOnlySpan<Vector2> points, int at)
    {
        const float Sharpest = 0.4f;
        Vector2 before = Along(points, at - 1), after = Along(points, at), middle = Vector2.Normalize(before + after);
        return new Vector2(-middle.Y, middle.X) / MathF.Max(Sharpest, Vector2.Dot(middle, after));
    }

    static Vector2 Along(ReadOnlySpan<Vector2> points, int at)
    {
        at = Math.Clamp(at, 0, points.Length - 2);
        return Vector2.Normalize(points[at + 1] - points[at]);
    }

    void Triangle(int a, int b, int c) => order.AddRange([(ushort)a, (ushort)b, (ushort)c]);

    int Begin(int more)
    {
        if (corners.Count + more > MostCorners) Close();
        return corners.Count;
    }

    void Close()
    {
        sheets.Add(new(corners, order));
        (corners, order) = ([], []);
    }
}
