using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>
/// A lay-by on a slope: marked bays along the road, and behind them a walk with benches and a low wall. It stands as high as the road, on a wall of its
/// own where the land falls away.
/// </summary>
public sealed class Terrace
{
    const float Step = 3, Parking = 7.2f, Deep = 11.6f, Bay = 2.8f;

    /// <summary>It covers the verge of the road, which rises to the land behind.</summary>
    const float Verge = 2.4f, OverVerge = 0.18f, Walk = 0.3f;

    static readonly Facing Stones = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC2B8A6)), Line = Facing.Plain(0xE8E6DF);

    readonly Site site;
    readonly PathsD area;
    readonly Strip strip;
    readonly int side;
    readonly float from, to;

    public Terrace(Site site, PathsD area)
    {
        (this.site, this.area) = (site, area);
        Vector2[] corners = [.. area.SelectMany(outline => outline.ToVectors())];
        var middle = corners.Aggregate((a, b) => a + b) / corners.Length;
        strip = site.Network.Strips.MinBy(strip => Lines.Nearest(strip.Path, middle).Away)!;
        float[] along = [.. corners.Select(corner => Lines.Nearest(strip.Path, corner).Along)];
        (from, to) = (along.Min(), along.Max());
        var (at, forward) = strip.At((from + to) / 2, 0);
        side = Vector2.Dot(middle - at, new(forward.Y, -forward.X)) > 0 ? 1 : -1;
    }

    public void Build(Blocks blocks)
    {
        blocks.Floor(area.Minus(Polygons.Area([Flat(from, 0), Flat(to, 0), Flat(to, Deep - 0.3f), Flat(from, Deep - 0.3f)])), Paving.Lawn);
        int steps = (int)MathF.Ceiling((to - from) / Step);
        for (int i = 0; i < steps; i++)
        {
            float a = float.Lerp(from, to, i / (float)steps), b = float.Lerp(from, to, (i + 1f) / steps);
            Ground(a, b, (-0.05f, 0.015f), (Verge, OverVerge), Paving.Asphalt);
            Ground(a, b, (Verge, OverVerge), (Parking, OverVerge), Paving.Asphalt);
            Ground(a, b, (Parking, OverVerge), (Parking, Walk), Paving.KerbStone);
            Ground(a, b, (Parking, Walk), (Deep, Walk), Paving.Slabs);
            Wall(a, b, Deep, Deep);
            site.Props.Row(Fences.BendWall, On(a, Deep - 0.25f, Walk), On(b, Deep - 0.25f, Walk), Step);
        }
        foreach (float end in (ReadOnlySpan<float>)[from, to])
        {
            Wall(end, end, 0, Deep);
            site.Props.Row(Fences.BendWall, On(end, 5, OverVerge), On(end, Deep, Walk), 2);
        }
        Bays();
        Furnish();
    }

    /// <param name="away">Metres from the edge of the road.</param>
    Vector2 Flat(float along, float away) => strip.At(along, side * (strip.HalfWidth + away)).Position;

    Vector3 On(float along, float away, float up) => CityMesh.Up(Flat(along, away), site.Mesh.Ground(strip.At(along, 0).Position) + up);

    Vector2 Outwards(float along) => Vector2.Normalize(Flat(along, Deep) - Flat(along, 0));

    void Ground(float from, float to, (float Away, float Up) near, (float Away, float Up) far, Paving paving)
    {
        Vector3 a = On(from, near.Away, near.Up), b = On(to, near.Away, near.Up), c = On(to, far.Away, far.Up), d = On(from, far.Away, far.Up);
        if (side > 0) (a, b, c, d) = (b, a, d, c);
        Vector2 Texture(Vector3 p) => new Vector2(p.X, p.Z) / paving.Tile;
        site.Mesh.Quad(a, b, c, d, paving.Look, Texture(a), Texture(b), Texture(c), Texture(d));
        if (near.Away < far.Away) site.Mesh.Drive(a, b, c, d, paving.Ground);
    }

    /// <summary>What carries the terrace, down into the land.</summary>
    void Wall(float from, float to, float near, float far)
    {
        const float thick = 0.5f, buried = 1;
        Vector3 a = On(from, near, Walk), b = On(to, far, Walk), middle = On((this.from + this.to) / 2, Deep / 2, 0);
        if (Vector3.Dot(new Vector3(b.Z - a.Z, 0, a.X - b.X), a - middle) < 0) (a, b) = (b, a);
        Vector3 Foot(Vector3 p) => site.Mesh.On(new(p.X, p.Z), -buried);
        Vector3 c = Foot(a), d = Foot(b);
        if (MathF.Max(a.Y - c.Y, b.Y - d.Y) < buried) return;
        // Its rows go on from one piece to the next.
        float length = MathF.Max(1, MathF.Round(Vector3.Distance(a, b) / 2.4f));
        site.Mesh.Quad(c, d, b, a, Stones, new(0, (c.Y - a.Y) / 1.8f), new(length, (d.Y - b.Y) / 1.8f), new(length, 0), default);
        Vector2 p = new(a.X, a.Z), q = new(b.X, b.Z), along = Vector2.Normalize(q - p);
        site.Block((p + q) / 2 - new Vector2(along.Y, -along.X) * thick / 2, MathF.Atan2(along.X, along.Y), thick, Vector2.Distance(p, q), MathF.Min(c.Y, d.Y), MathF.Min(a.Y, b.Y));
    }

    void Bays()
    {
        const float taken = 0.35f, up = OverVerge + 0.02f;
        int count = (int)((to - from - 3) / Bay);
        float first = (from + to - count * Bay) / 2;
        var pen = new PropPen(site.Detail, Vector3.Zero);
        for (int i = 0; i <= count; i++)
        {
            float s = first + i * Bay;
            Vector3 a = On(s - 0.06f, Verge, up), b = On(s + 0.06f, Verge, up), c = On(s + 0.06f, Parking - 0.1f, up), d = On(s - 0.06f, Parking - 0.1f, up);
            if (side > 0) pen.Quad(b, a, d, c, Line); else pen.Quad(a, b, c, d, Line);
            // Whoever comes finds some free together.
            if (i < count && MathF.Abs(i + 0.5f - count / 2f) > 2.5f && site.Dice.NextSingle() < taken)
                site.Park(WorldLayout.Facing(On(s + Bay / 2, (Verge + Parking) / 2, OverVerge), Outwards(s)));
        }
    }

    void Furnish()
    {
        float middle = (from + to) / 2;
        void Put(PropKind kind, float along, float away, float turn = 0)
        {
            var out_ = Outwards(along);
            site.Props.Add(kind, On(along, away, Walk), MathF.Atan2(out_.X, out_.Y) + turn);
        }
        Put(ViewThings.Panorama, middle, Deep - 1);
        for (int i = 1; i <= 2; i++)
            foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            {
                float s = middle + hand * (i * 9.5f - 4);
                Put(StreetThings.Bench, s, Deep - 1.7f);
                Put(i == 1 ? ViewThings.Telescope : StreetLights.Lantern, s + hand * 3, Deep - 0.9f, i == 1 ? 0 : MathF.PI);
                if (i == 2) Put(StreetThings.Bin, s - hand * 2, Deep - 1.5f);
            }
        var forward = strip.At(side > 0 ? from : to, 0).Forward;
        site.Props.Add(StreetSigns.For(TrafficSign.Parking), On(side > 0 ? from - 1.5f : to + 1.5f, 1, 0), MathF.Atan2(forward.X * side, forward.Y * side),
            variant: -1 - (int)TrafficSign.Parking);
    }
}
