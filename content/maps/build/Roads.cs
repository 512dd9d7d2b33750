using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Draws asphalt, kerbs and pavements. Markings are painted by the shader from the lane numbers of each strip.</summary>
public sealed class Roads(CityMesh mesh, RoadNetwork network)
{
    static readonly Facing KerbStone = Facing.Plain(0xB4AFA5);
    static readonly Facing Cobbles = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0x8E8579));
    const float CobbleTile = 1.1f;
    static readonly Facing Slabs = Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xB9B0A1));
    static readonly Facing QuayWall = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xB9AE9A));

    public void Build()
    {
        foreach (var strip in network.Strips)
        {
            Asphalt(strip);
            if (RoadSizes.Median(strip.Edge) > 0 && strip.Length > 30) Median(strip);
        }
        foreach (var piece in network.Junctions.Pieces())
            if (network.IsCobbled(piece)) mesh.Floor(piece, 0, Cobbles, CobbleTile); else mesh.Floor(piece, 0, new Facing(Matter.Asphalt, Raylib_cs.Color.White));
        mesh.Floor(network.KerbStones, RoadSizes.KerbHeight, KerbStone);
        mesh.Floor(network.Pavements, RoadSizes.KerbHeight, Slabs, 2.4f);
        Kerbs();
        Quays();
    }

    void Asphalt(Strip strip)
    {
        int flags = (strip.Parking ? 1 : 0) + (strip.CrossingAtStart ? 2 : 0) + (strip.CrossingAtEnd ? 4 : 0) + (RoadSizes.Median(strip.Edge) > 0 ? 8 : 0);
        var surface = new Facing(Matter.Road, Raylib_cs.Color.White, strip.HalfWidth, strip.Length,
            strip.Edge.LanesForth + 8 * strip.Edge.LanesBack + 64 * flags);
        bool cobbled = strip.Edge.Kind == RoadKind.Lane;
        if (cobbled) surface = Cobbles;
        float tile = cobbled ? CobbleTile : 1;
        var left = Lines.Beside(strip.Path, -strip.HalfWidth);
        var right = Lines.Beside(strip.Path, strip.HalfWidth);
        float along = 0;
        for (int i = 1; i < left.Length; i++)
        {
            float next = along + Vector2.Distance(strip.Path[i - 1], strip.Path[i]);
            float low = Bridges.Height(strip, along), high = Bridges.Height(strip, next);
            mesh.Quad(mesh.On(left[i - 1], low), mesh.On(right[i - 1], low), mesh.On(right[i], high), mesh.On(left[i], high), surface,
                new Vector2(-strip.HalfWidth, along) / tile, new Vector2(strip.HalfWidth, along) / tile, new Vector2(strip.HalfWidth, next) / tile, new Vector2(-strip.HalfWidth, next) / tile);
            along = next;
        }
    }

    void Median(Strip strip)
    {
        var path = Lines.Cut(strip.Path, 10, strip.Length - 10);
        float half = RoadSizes.Median(strip.Edge) - 0.2f;
        var bed = Polygons.Area(Lines.Beside(path, half).Concat(Lines.Beside(path, -half).Reverse())).Grow(-0.8f).Grow(0.8f);
        var grass = bed.Grow(-0.2f);
        mesh.Floor(bed.Minus(grass), RoadSizes.KerbHeight, KerbStone);
        mesh.Floor(grass, RoadSizes.KerbHeight, new Facing(Matter.Grass, Facing.Rgb(0x626D45)));
        foreach (var outline in bed)
            foreach (var (a, b) in Sides(outline)) mesh.Kerb(a, b, -0.1f, RoadSizes.KerbHeight, KerbStone);
    }

    void Kerbs()
    {
        foreach (var outline in network.Roads)
            foreach (var (a, b) in Sides(outline))
                if (IsLandBeside(a, b)) mesh.Kerb(b, a, -0.1f, RoadSizes.KerbHeight, KerbStone);
    }

    void Quays()
    {
        foreach (var (a, b, _) in network.Quays())
            mesh.Wall(a, b, -4, mesh.Ground((a + b) / 2) + RoadSizes.KerbHeight, QuayWall, Vector2.Distance(a, b) / 2.4f, 1.8f);
    }

    /// <summary>Where a road runs out onto a bridge or a ramp its outline has no kerb.</summary>
    bool IsLandBeside(Vector2 a, Vector2 b)
    {
        var outwards = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X));
        return network.Land.Contains((a + b) / 2 + outwards * 0.1f) && !network.IsRamp((a + b) / 2 + outwards * 0.5f);
    }

    static IEnumerable<(Vector2 A, Vector2 B)> Sides(PathD outline)
    {
        for (int i = 0; i < outline.Count; i++)
            yield return (outline[i].ToVector(), outline[(i + 1) % outline.Count].ToVector());
    }
}
