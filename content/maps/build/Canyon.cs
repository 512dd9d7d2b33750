using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Fills a block to its edges: no yard is wider than the light of its windows needs.</summary>
public sealed class Canyon(Site site, CanyonQuarter quarter)
{
    const float Deepest = 40, Shaft = 5;

    readonly Random dice = site.Dice;

    public void Fill(PathsD block)
    {
        var simple = Clipper.SimplifyPaths(block, 0.9, false);
        site.Mesh.Floor(block, Paving.Yard);
        List<Vector2[]> outlines = [];
        foreach (var lot in Lots(simple))
            foreach (var footprint in Clipper.SimplifyPaths(lot, 0.15, false))
                if (Clipper.Area(footprint) > 60) outlines.Add(footprint.ToVectors());
        House.BuildRow(outlines.Select(outline =>
        {
            // Most streets have a few old houses that nobody has sold yet.
            float chance = dice.NextSingle();
            return new House(site, Pick(), outline, simple, outlines, 3 + (int)((quarter.Tallest - 3) * (0.25f + 0.75f * chance * chance)));
        }));
    }

    HouseStyle Pick()
    {
        float chance = 100 * dice.NextSingle();
        foreach (var (share, style) in quarter.Mix)
            if ((chance -= share) < 0) return style;
        return quarter.Mix[^1].Style;
    }

    /// <summary>A deep block has two rows with a shaft of light between them; each is cut into fronts of different width.</summary>
    IEnumerable<PathsD> Lots(PathsD block)
    {
        var (low, high) = Extent(block);
        var size = high - low;
        bool wide = size.X > size.Y;
        float across = wide ? size.Y : size.X, from = wide ? low.Y : low.X, middle = from + across * (0.44f + 0.12f * dice.NextSingle());
        (float, float)[] rows = across > Deepest ? [(from, middle - Shaft / 2), (middle + Shaft / 2, from + across)] : [(from, from + across)];
        foreach (var (near, far) in rows)
            for (float at = wide ? low.X : low.Y, end = wide ? high.X : high.Y; at < end - 1;)
            {
                float next = at + quarter.Widest * (0.55f + 0.45f * dice.NextSingle());
                if (end - next < quarter.Widest * 0.5f) next = end;
                yield return block.Within(Polygons.Area(wide ? Draft.Box(at, near, next, far) : Draft.Box(near, at, far, next)));
                at = next;
            }
    }

    static (Vector2 Low, Vector2 High) Extent(PathsD block)
    {
        var bounds = Clipper.GetBounds(block);
        return (new(bounds.Left(), bounds.Top()), new(bounds.Right(), bounds.Bottom()));
    }
}
