using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Which quarter of a world a place belongs to.</summary>
sealed class Districts
{
    readonly WorldPlan plan;
    readonly RoadGraph graph;
    readonly (District District, PathsD Area, Bounds Bounds)[] all;

    public Districts(WorldPlan plan, RoadGraph graph)
    {
        (this.plan, this.graph) = (plan, graph);
        all = [.. Forecourts().Concat(plan.Districts).Select(d => (d, Polygons.Area(d.Area), Bounds.Of(d.Area)))];
    }

    /// <summary>Where one stops beside the road no house of the town may stand.</summary>
    IEnumerable<District> Forecourts()
    {
        const float shop = 8, layBy = 15, across = 18;
        // In the desert one pulls over onto the land itself.
        foreach (var anchor in plan.Anchors.Where(place => PlaceKinds.HasForecourt(place) && !(plan.IsBarren && place.Kind == "LayBy")))
        {
            bool isLayBy = anchor.Kind == "LayBy";
            // In a bend it would reach over the road, and lie there in the grass.
            float road = MathF.Min(graph.Edges.Min(e => Lines.Nearest(e.Path, anchor.Position).Away), across);
            Vector2 inwards = Inwards(anchor), side = new Vector2(inwards.Y, -inwards.X) * (isLayBy ? layBy : shop), far = anchor.Position + inwards * (isLayBy ? 5 : Premises.Depth),
                near = anchor.Position - inwards * road;
            yield return new District(anchor.Id, isLayBy ? Quarters.LayBy : Quarters.Forecourt, [near - side, near + side, far + side, far - side]);
        }
    }

    /// <summary>From the nearest road towards a place beside it.</summary>
    public Vector2 Inwards(Place place)
    {
        var path = graph.Edges.MinBy(e => Lines.Nearest(e.Path, place.Position).Away)!.Path;
        return Vector2.Normalize(place.Position - Lines.At(path, Lines.Nearest(path, place.Position).Along).Position);
    }

    /// <summary>Cuts a block along the borders of the quarters that it lies in; the first that holds a place wins.</summary>
    public List<Block> Divide(PathsD block)
    {
        var around = Clipper.GetBounds(block);
        var extent = new Bounds(new(around.Left(), around.Top()), new(around.Right(), around.Bottom()));
        List<Block> parts = [];
        foreach (var (district, area, bounds) in all)
        {
            if (!extent.Touches(bounds)) continue;
            foreach (var piece in block.Within(area).Pieces())
                if (Clipper.Area(piece) > 20) parts.Add(new(piece, (BuiltQuarter)district.Quarter, district.Walls));
            block = block.Minus(area);
            if (block.Count == 0) return parts;
        }
        foreach (var piece in block.Pieces()) parts.Add(new(piece, Quarters.Meadow));
        return parts;
    }

    public BuiltQuarter At(Vector2 p)
    {
        foreach (var (district, area, bounds) in all)
            if (bounds.Contains(p) && area.Contains(p)) return (BuiltQuarter)district.Quarter;
        return Quarters.Meadow;
    }
}
