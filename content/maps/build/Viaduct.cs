using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Iron that carries roads and rails over streets: its legs stand on both pavements.</summary>
public sealed class Viaduct(Site site)
{
    const float Every = 12, First = 15, FromKerb = 0.7f, Leg = 0.42f, Beam = 0.9f;

    static readonly Facing Green = Facing.Plain(0x56706A, 0.12f), Dark = Facing.Plain(0x3C4E4A, 0.1f), Rivets = Facing.Plain(0x6B857E, 0.15f), Foot = Facing.Plain(0xA8A298),
        Timber = Facing.Plain(0x5A4A3C), Rail = Facing.Plain(0x8A8680, 0.6f), Lamp = Facing.Plain(0xFFE6BC, 0, 5), Plank = Facing.Plain(0x8C8070), Roof = Facing.Plain(0x7A3A2E, 0.1f),
        Cream = Facing.Plain(0xE8DFC8);

    readonly CityMesh mesh = site.Mesh, detail = site.Detail;
    readonly RoadNetwork network = site.Network;

    /// <summary>The part of a street that runs below it, if one does.</summary>
    IEnumerable<(Strip Strip, float Along)> Below(Vector2[] path)
    {
        foreach (var strip in network.Strips.Where(strip => strip.Edge.Over == Over.Ground && strip.Length > 30))
            for (float s = First; s < strip.Length - 11; s += Every)
                if (strip.At(s, 0) is var (p, forward) && Lines.Nearest(path, p) is { Away: < 1.5f } near
                    && MathF.Abs(Vector2.Dot(Lines.At(path, near.Along).Forward, forward)) > 0.99f) yield return (strip, s);
    }

    /// <summary>An elevated road.</summary>
    public void Carry(Strip deck)
    {
        float edge = deck.HalfWidth + RoadSizes.WalkOf(deck.Edge);
        float Under(Vector2 p) => deck.Rise(Lines.Nearest(deck.Path, p).Along) - 1;
        foreach (var (strip, along) in Below(deck.Path))
            if (Under(strip.At(along, 0).Position) is var high and > 4.8f) Portal(strip, along, high, strip.HalfWidth + FromKerb);
        for (float s = 6; s < deck.Length; s += Every)
            if (deck.Rise(s) is > RoadSizes.Headroom and var high && !((float[])[-edge, 0, edge]).Any(x => network.IsRoad(deck.At(s, x).Position)))
                Portal(deck, s, high - 1, edge - 0.3f);
        // Girders below, and ribs along the sides.
        for (float s = 0; s < deck.Length - 0.1f; s += 4)
        {
            float next = MathF.Min(s + 4, deck.Length);
            if (deck.Rise(s) < RoadSizes.Headroom || deck.Rise(next) < RoadSizes.Headroom) continue;
            Vector3 P(float along, float right, float up) => mesh.On(deck, along, right, up);
            foreach (float x in (ReadOnlySpan<float>)[-0.62f, -0.22f, 0.22f, 0.62f]) Girder(P(s, x * edge, -1), P(next, x * edge, -1), 0.3f, 0.55f, Dark);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Girder(P(s, side * (edge + 0.06f), 0.2f), P(next, side * (edge + 0.06f), 0.2f), 0.16f, 1.5f, Green);
                new PropPen(detail, Vector3.Zero).Bar(P(s + 2, side * (edge + 0.16f), 0.1f), P(s + 2, side * (edge + 0.16f), -1.2f), 0.14f, Rivets);
            }
        }
    }

    /// <summary>A long beam, its upper face at these two points.</summary>
    void Girder(Vector3 a, Vector3 b, float wide, float high, Facing facing)
    {
        var along = Vector3.Normalize(b - a);
        Vector3 side = new Vector3(along.Z, 0, -along.X) * (wide / 2), down = new(0, -high, 0);
        mesh.Quad(a + down - side, b + down - side, b - side, a - side, facing);
        mesh.Quad(b + down + side, a + down + side, a + side, b + side, facing);
        mesh.Quad(a + down + side, b + down + side, b + down - side, a + down - side, facing);
    }

    /// <summary>Two legs with a beam on them.</summary>
    /// <param name="high">Of its upper edge over the street.</param>
    void Portal(Strip strip, float along, float high, float apart)
    {
        var (p, forward) = strip.At(along, 0);
        if (((int[])[-1, 1]).Any(side => network.Layout.IsDrive(strip.At(along, side * apart).Position))) return;
        var pen = new PropPen(mesh, CityMesh.Up(p, mesh.Ground(p)), MathF.Atan2(forward.X, forward.Y));
        var fine = new PropPen(detail, CityMesh.Up(p, mesh.Ground(p)), pen.Heading);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * apart;
            pen.Box(x, 0.1f, 0, Leg, high - 0.1f, Leg, Green);
            fine.Box(x, 0.1f, 0, Leg + 0.3f, 0.5f, Leg + 0.3f, Foot, 0.85f, 0.85f);
            pen.Bar(new(x, high - 2.3f, 0), new(x - side * 1.7f, high - Beam * 0.7f, 0), 0.26f, Green);
            for (float y = 1.2f; y < high - 1; y += 1.1f) fine.Box(x, y, 0, Leg + 0.06f, 0.07f, Leg + 0.06f, Rivets);
            site.Block(strip.At(along, x).Position, pen.Heading, Leg, Leg, mesh.Ground(p) - 0.5f, mesh.Ground(p) + 5);
            fine.Box(side * apart * 0.45f, high - Beam - 0.28f, 0, 0.5f, 0.2f, 0.3f, Dark);
            fine.Box(side * apart * 0.45f, high - Beam - 0.33f, 0, 0.42f, 0.06f, 0.24f, Lamp, bottom: true);
        }
        pen.Box(0, high - Beam, 0, 2 * apart + Leg, Beam, 0.36f, Green, bottom: true);
        site.Lamps.Add(new(CityMesh.Up(p, mesh.Ground(p) + high - Beam), new(0.62f, 0.45f, 0.28f), 6, Halo: false));
    }

    /// <summary>The railway: an open bed, so that light falls through it in stripes.</summary>
    public void Build()
    {
        if (site.Plan.Railway is not { } line) return;
        foreach (var (strip, along) in Below(line.Path)) Portal(strip, along, Railway.Height - 0.9f, strip.HalfWidth + FromKerb);
        const float step = 6, sleeper = 1.2f;
        Vector3 P(float along, float right, float up)
        {
            var (p, forward) = line.At(along);
            return CityMesh.Up(p + right * new Vector2(forward.Y, -forward.X), mesh.Ground(p) + Railway.Height + up);
        }
        for (float s = 0; s < line.Length - 0.1f; s += step)
        {
            float next = MathF.Min(s + step, line.Length);
            foreach (int track in (ReadOnlySpan<int>)[-1, 1])
                foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.75f])
                {
                    Girder(P(s, track * Railway.Track + x, -0.2f), P(next, track * Railway.Track + x, -0.2f), 0.28f, 0.8f, Green);
                    var a = P(s, track * Railway.Track + x, 0.12f);
                    new PropPen(detail, Vector3.Zero).Bar(a, P(next, track * Railway.Track + x, 0.12f), 0.1f, Rail);
                }
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Girder(P(s, side * Railway.HalfWidth, 0), P(next, side * Railway.HalfWidth, 0), 0.12f, 0.35f, Green);
                if (!IsStation(line, s + step / 2)) site.Props.Row(Fences.Parapet, P(s, side * Railway.HalfWidth, 0), P(next, side * Railway.HalfWidth, 0), 2);
            }
        }
        for (float s = 0; s < line.Length; s += sleeper)
        {
            Vector3 a = P(s, -Railway.HalfWidth, -0.02f), b = P(s, Railway.HalfWidth, -0.02f), ahead = P(s + 0.46f, 0, 0) - P(s, 0, 0), down = new(0, -0.2f, 0);
            detail.Quad(a, b, b + ahead, a + ahead, Timber);
            detail.Quad(b + down, a + down, a + down + ahead, b + down + ahead, Timber);
            detail.Quad(a + down, b + down, b, a, Timber);
        }
        foreach (var (name, at) in line.Stations) Station(line, name, Lines.Nearest(line.Path, at).Along);
    }

    const float Long = 66, Deep = 3;

    static bool IsStation(Railway line, float along) =>
        line.Stations.Any(station => MathF.Abs(Lines.Nearest(line.Path, station.At).Along - along) < Long / 2 + 1);

    /// <summary>Planks on both sides under a roof, and stairs down to the street.</summary>
    void Station(Railway line, string name, float middle)
    {
        const float above = 1, high = 3.3f;
        var (p, forward) = line.At(middle);
        var pen = new PropPen(mesh, CityMesh.Up(p, mesh.Ground(p) + Railway.Height), MathF.Atan2(forward.X, forward.Y));
        float edge = Railway.HalfWidth - 0.2f, street = network.Strips.Where(strip => strip.Edge.Over == Over.Ground).MinBy(strip => Lines.Nearest(strip.Path, p).Away)!.HalfWidth;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * (edge + Deep / 2);
            pen.Box(x, above - 0.25f, 0, Deep, 0.25f, Long, Plank, bottom: true);
            pen.Box(side * (edge + 0.15f), above, 0, 0.3f, 0.02f, Long, Facing.Plain(0xE8C040));
            foreach (float z in (ReadOnlySpan<float>)[-0.45f, -0.27f, -0.09f, 0.09f, 0.27f, 0.45f])
            {
                pen.Bar(new(x + side * 0.9f, above, z * Long), new(x + side * 0.9f, above + high, z * Long), 0.16f, Green);
                pen.Bar(new(x + side * 0.9f, above + high - 0.9f, z * Long), new(x - side * 0.6f, above + high, z * Long), 0.1f, Green);
                // What carries the planks.
                pen.Bar(new(side * edge, above - 0.35f, z * Long), new(side * (edge + Deep), above - 0.35f, z * Long), 0.24f, Green);
            }
            pen.Box(x, above + high, 0, Deep + 0.9f, 0.16f, Long * 0.94f, Roof, 0.96f, 1, bottom: true);
            pen.Box(x, above + high - 0.05f, 0, 0.16f, 0.05f, Long * 0.9f, Lamp, bottom: true);
            // Back wall with windows and the name.
            pen.Box(side * (edge + Deep - 0.06f), above, 0, 0.1f, 1.15f, Long, Cream);
            foreach (float z in (ReadOnlySpan<float>)[-0.3f, 0, 0.3f])
                pen.Moved(new(side * (edge + Deep - 0.2f), above + 1.5f, z * Long)).Turned(side * MathF.PI / 2).Board(0, 0, 0, 4.4f, 0.75f,
                    Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(name) });
            pen.Moved(new(side * (edge + Deep + 0.02f), above - 1.4f, 0)).Turned(-side * MathF.PI / 2).Board(0, 0, 0, 7, 1.1f,
                Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(name) });
            Stairs(pen, side, street + 2.9f, above);
            site.Lamps.Add(new(pen.At(x, -Railway.Height, 0), new(0.8f, 0.62f, 0.4f), 11, Halo: false));
        }
    }

    /// <summary>Along the houses, so that people pass beside them.</summary>
    void Stairs(PropPen pen, int side, float x, float above)
    {
        const int steps = 30;
        float foot = -Railway.Height + 0.15f, from = side * Long * 0.12f, rise = (above - foot) / steps, tread = 0.34f * side;
        for (int i = 0; i < steps; i++) pen.Box(side * x, above - rise * (i + 1), from + tread * i, 1.1f, 0.07f, 0.36f, Dark, bottom: true);
        float end = from + tread * steps;
        foreach (float edge in (ReadOnlySpan<float>)[-0.56f, 0.56f])
        {
            pen.Bar(new(side * x + edge, above - 0.2f, from), new(side * x + edge, foot, end), 0.2f, Green);
            pen.Bar(new(side * x + edge, above + 0.9f, from), new(side * x + edge, foot + 1.05f, end), 0.06f, Green);
        }
        pen.Box(side * x, above - 0.2f, from - tread * 2.5f, 1.2f, 0.2f, 1.5f, Plank, bottom: true);
        site.Block(new(pen.At(side * x, 0, (from * 0.4f + end * 0.6f)).X, pen.At(side * x, 0, from * 0.4f + end * 0.6f).Z), pen.Heading, 1.1f, 4,
            pen.At(0, foot, 0).Y, pen.At(0, 0, 0).Y);
    }
}
