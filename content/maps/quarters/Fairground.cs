/*
 * Splits a fairground into worn and unworn ground, floors each part once, and then lets Festival
 * build over the whole area. Trodden finds the worn part by testing cells of a grid and joining
 * neighbours in a row into boxes.
 */
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Trampled grass with tents, stalls and a stage.</summary>
    public static readonly BuiltQuarter Fairground = new OpenQuarter((blocks, area) =>
    {
        var trampled = Trodden(area);
        blocks.Floor(area.Minus(trampled), Paving.Grass);
        blocks.Floor(trampled, Paving.Trampled);
        new Festival(blocks.Site).Build(area);
    }) { IsMeetingPlace = true, Land = Paving.Trampled, OnMap = new(0xD8C27A, 0x5A3A5E) };

    /// <summary>People tread the middle down, and less towards the edge. In whole cells of the land, whose colours run into each other.</summary>
    static PathsD Trodden(PathsD area)
    {
        const float cell = OpenLand.Cell, fades = 24;
        var b = Clipper.GetBounds(area);
        float Snap(double at) => MathF.Floor((float)at / cell) * cell;
        List<Vector2[]> rows = [];
        for (float z = Snap(b.Top()); z < b.Bottom(); z += cell)
        {
            float? from = null;
            // Runs one cell past the right edge: there inside is negative, which ends a run still
            // open and stores its box.
            for (float x = Snap(b.Left()); x < b.Right() + cell; x += cell)
            {
                Vector2 p = new(x + cell / 2, z + cell / 2);
                float inside = MathF.Min(MathF.Min(p.X - b.Left(), b.Right() - p.X), MathF.Min(p.Y - b.Top(), b.Bottom() - p.Y));
                // Where both noises are 0 the border lies 24 m inside the bounds; at 12 m in they
                // must add another 12.
                bool worn = inside + 0.6f * fades * Worn.At(p, 46, 3) + 0.4f * fades * Worn.At(p, 15, 4) > fades;
                if (worn) from ??= x;
                else if (from is { } start)
                {
                    rows.Add(Draft.Box(start, z, x, z + cell));
                    from = null;
                }
            }
        }
        // The boxes follow the bounds, so they are cut to the true outline here.
        return area.Within(Polygons.Area([.. rows]));
    }
}
