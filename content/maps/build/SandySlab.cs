using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Concrete in dry land: poured in squares, each with a grey of its own, worn where cars come and go, and buried by sand from its edges inwards.</summary>
static class SandySlab
{
    /// <summary>As large as those of its picture, and where they lie.</summary>
    const float Square = 5;

    static readonly int[] greys = [0xB4A58E, 0xAA9C87, 0xBCAD95, 0xA89A82, 0xB7A68C];
    static readonly Paving dusty = Grey(0xC6A47C);

    static Paving Grey(int colour) => Paving.Forecourt with { Look = Paving.Forecourt.Look with { Colour = Facing.Rgb(colour) } };

    public static void Lay(Site site, PathsD area)
    {
        const float dust = 0.9f, large = 2000;
        float reach = Clipper.Area(area) > large ? 1 : 0.25f;
        PathsD driven = Lanes(site, 4), sand = Drifts(site, area, reach, 0).Minus(driven), slab = area.Minus(Drifts(site, area, reach, dust).Minus(driven)), lanes = Lanes(site, 1.35f), wheels = Lanes(site, 0.5f);
        site.Mesh.Floor(sand, Paving.Flats);
        site.Mesh.Floor(area.Minus(slab).Minus(sand), dusty);
        var b = Clipper.GetBounds(slab);
        for (float z = Square * MathF.Floor(b.Top() / Square); z < b.Bottom(); z += Square)
            for (float x = Square * MathF.Floor(b.Left() / Square); x < b.Right(); x += Square)
            {
                var square = slab.Within(Polygons.Area(Draft.Box(x, z, x + Square, z + Square)));
                int grey = greys[(int)(greys.Length * (0.499f + 0.499f * Worn.At(new(x, z), 1, 73)))];
                site.Mesh.Floor(square.Minus(lanes), Grey(grey));
                site.Mesh.Floor(square.Within(lanes).Minus(wheels), Grey(Darker(grey, 0.95f)));
                site.Mesh.Floor(square.Within(wheels), Grey(Darker(grey, 0.87f)));
            }
    }

    static int Darker(int colour, float by) => (int)((colour >> 16) * by) << 16 | (int)((colour >> 8 & 255) * by) << 8 | (int)((colour & 255) * by);

    /// <summary>Sand from all sides but that of the road, in tongues.</summary>
    static PathsD Drifts(Site site, PathsD area, float reach, float more)
    {
        const float step = 1.3f, toRoad = 7, used = 28;
        Vector2[] pumps = [.. site.Plan.Anchors.Where(place => place.Kind == "FuelStop").Select(place => place.Position)];
        List<Vector2[]> heaps = [];
        foreach (var outline in area)
        {
            Vector2[] line = [.. outline.ToVectors(), outline[0].ToVector()];
            for (float s = 0; s < Lines.Length(line); s += step)
            {
                var (p, along) = Lines.At(line, s);
                if (site.Network.IsRoad(p + toRoad * new Vector2(along.Y, -along.X))) continue;
                float wide = more + reach * Math.Clamp(3.6f + 4.5f * Worn.At(p, 15, 71) + 1.3f * Worn.At(p, 4.5f, 72), 0.4f, 9);
                // Nobody sweeps where nobody stops.
                if (reach == 1 && pumps.Length > 0) wide += 0.4f * MathF.Max(0, pumps.Min(place => Vector2.Distance(place, p)) - used);
                heaps.Add([.. Enumerable.Range(0, 14).Select(i => p + wide * new Vector2(MathF.Cos(i * MathF.Tau / 14), MathF.Sin(i * MathF.Tau / 14)))]);
            }
        }
        return Polygons.Area([.. heaps]).Within(area);
    }

    /// <summary>From the road in past the pumps, round behind them and out again.</summary>
    static PathsD Lanes(Site site, float half)
    {
        const float way = 9, island = 6.2f, beside = 2.6f, road = -17, turn = 8.2f;
        PathsD lines = [];
        foreach (var place in site.Plan.Anchors.Where(place => place.Kind == "FuelStop"))
        {
            var (sin, cos) = MathF.SinCos(place.Heading * MathF.PI / 180);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (float x in (ReadOnlySpan<float>)[island - beside, island + beside])
                    lines.Add(Polygons.Path(Lines.Rounded([.. ((Vector2[])[new(side * way, road), new(side * way, -11), new(side * x, -6), new(side * x, turn), new(side * 17, turn), new(side * 17, -9), new(side * (way + 1), road)])
                        .Select(p => place.Position + p.X * new Vector2(cos, -sin) + p.Y * new Vector2(sin, cos))], 4)));
        }
        // Both wheels, or all that lies between them.
        return lines.Count == 0 ? [] : half > 1 ? Clipper.InflatePaths(lines, half, JoinType.Round, EndType.Butt, 2, 3, 0.05)
            : Clipper.InflatePaths(lines, 0.75 + half / 2, JoinType.Round, EndType.Butt, 2, 3, 0.05).Minus(Clipper.InflatePaths(lines, 0.75 - half / 2, JoinType.Round, EndType.Butt, 2, 3, 0.05));
    }
}
