using System.Numerics;

namespace Quarv.Content;

/// <summary>Two towers of granite with pointed arches, four cables from shore to shore, and a web of ropes that holds the road.</summary>
public sealed class StoneBridge(Site site, Strip strip)
{
    const float Tall = 58, Foot = -8, Deep = 7, Share = 0.2f;

    static readonly Facing Granite = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xA8927A)).Floodlit(0.3f), Trim = Facing.Plain(0xC2B096), Rope = Facing.Plain(0x4E5456, 0.2f), Cable = Facing.Plain(0x3C4446, 0.2f);

    readonly CityMesh mesh = site.Mesh;
    readonly float edge = strip.HalfWidth + RoadSizes.Pavement + 1.1f;

    float Deck(float along) => strip.Height(along, mesh.Ground(strip.At(along, 0).Position));

    public void Build()
    {
        var (from, to) = strip.Span;
        float length = to - from, first = from + length * Share, last = to - length * Share;
        foreach (float at in (ReadOnlySpan<float>)[first, last]) Tower(at);
        var pen = new PropPen(mesh, Vector3.Zero);
        var fine = new PropPen(site.Trim, Vector3.Zero);
        Vector3 P(float along, float right, float up) => CityMesh.Up(strip.At(Math.Clamp(along, 0, strip.Length), right).Position, up);
        float top = Deck(first) + Tall - 3;

        float Hang(float along)
        {
            if (along < first) return float.Lerp(Deck(from) + 1, top, MathF.Pow((along - from) / (first - from), 1.25f));
            if (along > last) return float.Lerp(Deck(to) + 1, top, MathF.Pow((to - along) / (to - last), 1.25f));
            float t = 2 * (along - first) / (last - first) - 1, low = Deck((first + last) / 2) + 3;
            return low + (top - low) * t * t;
        }

        const float every = 5;
        int pieces = (int)(length / every);
        foreach (float right in (ReadOnlySpan<float>)[-edge, edge])
        {
            float[] stops = [.. Enumerable.Range(0, pieces + 1).Select(i => float.Lerp(from, to, i / (float)pieces))];
            pen.Thread(0.5f, Cable, [.. stops.Select(at => P(at, right, Hang(at)))]);
            foreach (float b in stops)
                if (Hang(b) - Deck(b) > 2) fine.Thread(0.09f, Rope, [P(b, right, Deck(b)), P(b, right, Hang(b))]);
        }
        // Ropes that fan out from the towers cross those that hang.
        foreach (float at in (ReadOnlySpan<float>)[first, last])
            foreach (float right in (ReadOnlySpan<float>)[-edge, edge])
                for (int i = 1; i <= 9; i++)
                    foreach (int way in (ReadOnlySpan<int>)[-1, 1])
                        if (at + way * i * 5.2f is var end && end > from && end < to) fine.Thread(0.08f, Rope, [P(at, right, top - 1), P(end, right, Deck(end))]);
    }

    /// <summary>Three piers carry two arches that end in a point, high over the road.</summary>
    void Tower(float along)
    {
        var (p, forward) = strip.At(along, 0);
        float deck = Deck(along), heading = MathF.Atan2(forward.X, forward.Y), pier = 4.2f, half = edge + pier * 0.35f, arch = 30;
        var pen = new PropPen(mesh, CityMesh.Up(p, deck), heading);
        pen.Box(0, Foot - deck, 0, 2 * half + pier + 3, deck - Foot - 3.2f, Deep + 4, Granite, 0.96f, 0.9f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * half;
            pen.Box(x, -3.5f, 0, pier, Tall - 3, Deep, Granite, 0.9f, 0.88f);
            pen.Box(x, arch * 0.42f, 0, pier + 0.5f, 0.7f, Deep + 0.5f, Trim, bottom: true);
            var (leg, _) = strip.At(along, x);
            site.Block(leg, heading, pier, Deep, Foot, deck + 20);
        }
        // Two halves lean against each other over the road.
        const int steps = 14;
        const float deep = Deep * 0.45f, stone = 1.6f;
        float inner = half - pier * 0.45f, wall = inner + 0.3f, spring = arch * 0.55f, rise = arch - spring;
        Vector2 Curve(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / steps);
            return new(inner * cos, spring + rise * sin);
        }
        for (int i = 0; i < steps; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector2 low = Curve(i), high = Curve(i + 1);
                foreach (int face in (ReadOnlySpan<int>)[-1, 1])
                {
                    (Vector3, Vector3, Vector2, float) P(float x, float y) => (new(side * x, y, face * deep), face * Vector3.UnitZ, new Vector2(side * x, y) / stone, 1);
                    var corners = new[] { P(low.X, low.Y), P(wall, low.Y), P(wall, high.Y), P(high.X, high.Y) };
                    if (side == face) Array.Reverse(corners);
                    pen.Quad(corners, Granite);
                }
                Vector3 Under(Vector2 at, int end) => new(side * at.X, at.Y, end * side * deep);
                pen.Quad(Under(low, 1), Under(low, -1), Under(high, -1), Under(high, 1), p => new(-p.X / (inner * inner), (spring - p.Y) / (rise * rise), 0), Granite, default);
            }
        pen.Box(0, arch, 0, 2 * half, Tall - arch - 9, Deep * 0.9f, Granite, bottom: true);
        pen.Box(0, Tall - 9, 0, 2 * half + pier + 1.4f, 1.4f, Deep + 1.4f, Trim, bottom: true);
        pen.Box(0, Tall - 7.6f, 0, 2 * half + pier, 2.6f, Deep, Granite);
        pen.Box(0, Tall - 5, 0, 2 * half + pier + 1.8f, 0.9f, Deep + 1.8f, Trim, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * half, Tall - 4.1f, 0, 0.4f, 0.4f, 0.4f, Facing.Plain(0xFF3A26, 0, 6));
            site.Lamps.Add(new(strip.At(along, side * edge) is var (foot, _) ? CityMesh.Up(foot, deck) : default, new(0.8f, 0.6f, 0.35f), 9, Halo: false));
        }
    }
}
