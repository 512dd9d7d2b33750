using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Draws a world's map from its plan: water, quarters, houses and streets, in one look for the day and one for the night, and pale where snow lies.</summary>
sealed class CityChart
{
    /// <summary>Wide enough that both banks of a river meet.</summary>
    const float Shallows = 36;

    const float Fine = 1.2f, Horizon = 8000;

    readonly Chart chart = new();
    readonly MapColours colours;

    CityChart(MapColours colours) => this.colours = colours;

    /// <summary>Beside the game.</summary>
    public static Task<Chart> Begin(OpenedWorld world, Look look, bool isSnowy) => Task.Run(() => new CityChart(MapColours.Of(look, isSnowy)).Draw(world));

    Chart Draw(OpenedWorld world)
    {
        var plan = world.Layout.Plan;
        // Outside the borders the country goes on.
        chart.Area(Draft.Box(-Horizon, -Horizon, Horizon, Horizon), plan.IsBarren ? colours.Dry : colours.Green);
        foreach (var sea in plan.Beyond.Sea) Area([.. sea.Select(p => new Vector2(Far(p.X), Far(p.Y)))], colours.Sea);
        var half = plan.Size / 2;
        chart.Area(Draft.Box(-half.X, -half.Y, half.X, half.Y), colours.Sea);
        foreach (var land in plan.Land)
            for (int i = 0; i < land.Length; i++)
                if (Vector2.Abs((land[i] + land[(i + 1) % land.Length]) / 2) is var middle && middle.X < half.X - 2 && middle.Y < half.Y - 2)
                    Line([land[i], land[(i + 1) % land.Length]], 2 * Shallows, colours.Shallows, 0);
        var dry = Polygons.Area([.. plan.Land]);
        var bare = plan.IsBarren ? colours.Dry : colours.Land;
        foreach (var land in plan.Land) Area(land, bare);
        foreach (var district in plan.Districts.Reverse())
            foreach (var part in Polygons.Area(district.Area).Within(dry)) Area(part.ToVectors(), colours.Of((BuiltQuarter)district.Quarter) ?? bare);
        foreach (var lake in Lakes.Of(plan)) Area(lake, colours.Sea);
        foreach (var house in world.Solids.Result)
            if (!IsThin(house.Outline)) chart.Area(house.Outline, colours.Houses);

        var ways = plan.Ways.OrderBy(way => way.Over.Level()).ThenByDescending(way => way.Kind)
            .Select(way => (Way: way, Line: Lines.Rounded(way.Points, way.Bend), Width: WidthOf(way))).ToList();
        foreach (var (way, line, width) in ways.Where(road => road.Way.Over.Level() == 0)) Line(line, width + 5, colours.Kerbs, Least(way) + 2);
        foreach (var (way, line, width) in ways)
        {
            if (way.Over == Over.Deck) Line(line, width + 6, colours.Kerbs, Least(way) + 2);
            // Under ground it shows through the houses only faintly.
            var colour = colours.Of(way.Kind);
            Line(line, width, way.Over == Over.Tunnel ? colour with { A = 110 } : colour, Least(way));
        }
        foreach (var node in world.Layout.Graph.Nodes.Where(node => node.Control == Control.Roundabout)) Ring(node.Position, ways.Where(way => Lines.Nearest(way.Line, node.Position).Away < 1).Min(way => way.Way.Kind));
        if (plan.Railway is { } railway) Rails(railway);
        return chart;
    }

    /// <summary>Boards, railings and posts would be rows of dots.</summary>
    static bool IsThin(Vector2[] box)
    {
        float wide = Vector2.Distance(box[0], box[1]), deep = Vector2.Distance(box[1], box[2]);
        return box.Length == 4 && (MathF.Min(wide, deep) < 0.5f || MathF.Max(wide, deep) < 1);
    }

    /// <summary>A roundabout, a little wider than it is, so that small maps show it, too.</summary>
    void Ring(Vector2 middle, RoadKind kind)
    {
        const float wider = 3, kerb = 3;
        foreach (var (radius, colour) in (ReadOnlySpan<(float, Color)>)[(RoadSizes.RoundaboutOuter + wider + kerb, colours.Kerbs), (RoadSizes.RoundaboutOuter + wider, colours.Of(kind)),
            (RoadSizes.RoundaboutIsland + kerb, colours.Kerbs), (RoadSizes.RoundaboutIsland + 0.5f, colours.Green)])
            Area([.. Enumerable.Range(0, 28).Select(i => middle + radius * new Vector2(MathF.Cos(i * MathF.Tau / 28), MathF.Sin(i * MathF.Tau / 28)))], colour);
    }

    /// <summary>A thin line over the streets, thick where trains stop.</summary>
    void Rails(Railway railway)
    {
        const float half = 33;
        Line(railway.Path, 4, colours.Rails, 1.6f);
        foreach (var (_, at) in railway.Stations)
        {
            float along = Lines.Nearest(railway.Path, at).Along;
            Line([railway.At(along - half).Position, railway.At(along + half).Position], 13, colours.Rails, 4);
        }
    }

    static float Far(float x) => MathF.Abs(x) >= Beyond.Farthest ? x * Horizon / Beyond.Farthest : x;

    static float WidthOf(Way way) => way.Kind switch {
        RoadKind.Motorway => 24, RoadKind.Highway or RoadKind.Avenue or RoadKind.Runway => 18, RoadKind.Street or RoadKind.Country => 12, RoadKind.Slip => 8, _ => 6.5f };

    static float Least(Way way) => way.Kind switch {
        RoadKind.Motorway => 5, RoadKind.Highway or RoadKind.Avenue => 4, RoadKind.Street or RoadKind.Country => 2.6f, _ => 1.4f };

    void Line(Vector2[] line, float width, Color colour, float least) => chart.Line(line, width, colour, least);

    void Area(Vector2[] outline, Color colour)
    {
        foreach (var (a, b, c) in Polygons.Area(outline).Triangles()) chart.Area([a, b, c], colour);
        // Smooths its border.
        Line([.. outline, outline[0]], 0, colour, Fine);
    }
}

/// <summary>The same for both maps.</summary>
sealed record MapColours(Color Sea, Color Shallows, Color Land, Color Green, Color Sand, Color Paved, Color Houses, Color Kerbs, Color Main, Color Street,
    Color Track)
{
    public static readonly MapColours Day = new(Colours.Hex(0x2C5F86), Colours.Hex(0x3A7399), Colours.Hex(0x55617C), Colours.Hex(0x4E7A63),
        Colours.Hex(0x8A8272), Colours.Hex(0x616C88), Colours.Hex(0x47526D), Colours.Hex(0x39435C), Colours.Hex(0xFFE2A8), Colours.Hex(0xDDE4F2),
        Colours.Hex(0xA99F8D));

    public static readonly MapColours Night = new(Colours.Hex(0x0B1C3A), Colours.Hex(0x10274C), Colours.Hex(0x1B2338), Colours.Hex(0x1B3530),
        Colours.Hex(0x35353B), Colours.Hex(0x222C45), Colours.Hex(0x141B2C), Colours.Hex(0x0D1322), Colours.Hex(0xE2A864), Colours.Hex(0x7F8CAB),
        Colours.Hex(0x5A5A5C));

    /// <summary>Streets are dark on white.</summary>
    static readonly MapColours SnowyDay = new(Colours.Hex(0x2F6189), Colours.Hex(0x5F93B5), Colours.Hex(0xC9D2E0), Colours.Hex(0xE3E9F1),
        Colours.Hex(0xD8DAE0), Colours.Hex(0xBBC6D7), Colours.Hex(0x97A4BA), Colours.Hex(0xF8FAFD), Colours.Hex(0xC9822E), Colours.Hex(0x47546F),
        Colours.Hex(0x7F8799)) { Rock = Colours.Hex(0xB7A6A1), Dry = Colours.Hex(0xDEE3EB) };

    static readonly MapColours SnowyNight = Night with { Land = Colours.Hex(0x333E57), Green = Colours.Hex(0x43506C), Sand = Colours.Hex(0x464E62), Paved = Colours.Hex(0x3A4662),
        Houses = Colours.Hex(0x222B40), Street = Colours.Hex(0xA9B5D0), Track = Colours.Hex(0x7D8496), Rock = Colours.Hex(0x574F57), Dry = Colours.Hex(0x424C64) };

    public Color Rails { get; } = Colours.Hex(0x3FA08C);

    public Color Rock { get; init; } = Colours.Hex(0x80594F);

    /// <summary>Land on which hardly anything grows.</summary>
    public Color Dry { get; init; } = Colours.Hex(0x6C6470);

    public static MapColours Of(Look look, bool isSnowy) => look.Lamps > 1.5f ? isSnowy ? SnowyNight : Night : isSnowy ? SnowyDay : Day;

    /// <summary>None for quarters that look like all land.</summary>
    public Color? Of(BuiltQuarter quarter) =>
        quarter == Quarters.Rock ? Rock : quarter.Land.Soil is Soil.Stones ? null : quarter.Land.Soil is Soil.Sand or Soil.Clay ? Sand : quarter.IsGreen ? Green : quarter.Land == Paving.Sand ? Sand : quarter.IsPaved || quarter.OnMap is not null ? Paved : null;

    public Color Of(RoadKind kind) => kind is RoadKind.Motorway or RoadKind.Highway or RoadKind.Avenue or RoadKind.Runway ? Main : kind.IsTrack() ? Track : Street;
}
