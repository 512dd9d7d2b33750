using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Gravel beside a road that runs out into the grass round it: where one pulls over, ways to houses and what lies before these.</summary>
sealed class LooseGround(Site site, Strip strip, int side, float along)
{
    const float Step = 1.5f, Fringe = 1.2f, Over = 0.06f;

    /// <summary>From here on the road's own verge ends.</summary>
    readonly float verge = RoadSizes.PavementOf(strip.Edge.Kind);

    /// <param name="at">Metres along the road, and out from its edge. Farther off the land no longer follows its bends.</param>
    public Vector2 At(Vector2 at)
    {
        const float near = 4, far = 20;
        var (gate, forward) = strip.At(along, side * strip.HalfWidth);
        var straight = gate + at.X * forward + at.Y * side * new Vector2(forward.Y, -forward.X);
        return Vector2.Lerp(strip.At(Math.Clamp(along + at.X, 0, strip.Length), side * (strip.HalfWidth + at.Y)).Position, straight, Draft.Smooth((at.Y - near) / (far - near)));
    }

    /// <summary>A way through these places, so wide, with grass between its ruts.</summary>
    public void Way(float half, params Vector2[] line)
    {
        var bent = Lines.Rounded(line, 9);
        Lay(Bounds.Of(bent), half + Fringe, p => Lines.Nearest(bent, p).Away - half);
    }

    /// <summary>Where one pulls over: a way in and a way out round some grass, and room for three cars behind it.</summary>
    /// <param name="away">From the edge of the road to their middle.</param>
    public void PullOff(float away)
    {
        const float half = 2.7f, mouth = 13;
        Vector2[] loop = Lines.Rounded([new(-mouth, -1), new(-9.5f, 3), new(-10.5f, away), new(10.5f, away), new(9.5f, 3), new(mouth, -1)], 4);
        Lay(Bounds.Of(loop), half + Fringe, p => Lines.Nearest(loop, p).Away - half);
    }

    /// <param name="edge">How far a place is from the edge of the gravel; less than nothing within.</param>
    public void Lay(Bounds around, float room, Func<Vector2, float> edge)
    {
        Vector2 low = around.Low - new Vector2(room), high = around.High + new Vector2(room);
        low.Y = MathF.Max(low.Y, -0.05f);
        int across = (int)MathF.Ceiling((high.X - low.X) / Step), deep = (int)MathF.Ceiling((high.Y - low.Y) / Step);
        var land = site.Network.LandAt(At((low + high) / 2));
        var look = land.Look with { Matter = Matter.Track, P1 = 0.3f, P2 = 0, P3 = 1 + 64 * (int)land.Soil };
        float[] away = new float[(across + 1) * (deep + 1)];
        for (int i = 0; i < away.Length; i++) away[i] = edge(Place(i));
        for (int z = 0; z < deep; z++)
            for (int x = 0; x < across; x++)
            {
                int a = z * (across + 1) + x, b = a + 1, d = a + across + 1, c = d + 1;
                if (MathF.Min(MathF.Min(away[a], away[b]), MathF.Min(away[c], away[d])) > Fringe) continue;
                if (side > 0) (b, d) = (d, b);
                Vector3 p = On(a), q = On(b), r = On(c), s = On(d);
                site.Trim.Quad(p, q, r, s, Slope(a), Slope(b), Slope(c), Slope(d), look, new(away[a], 9), new(away[b], 9), new(away[c], 9), new(away[d], 9));
                if (MathF.Min(away[a], away[c]) < 0) site.Mesh.Drive(p, q, r, s, GroundKind.Gravel);
            }

        Vector2 Place(int i) => low + Step * new Vector2(i % (across + 1), i / (across + 1));
        Vector3 Slope(int i) => site.Mesh.Slope(At(Place(i)));
        // Its fringe sinks into the grass.
        Vector3 On(int i) => Place(i) is var place ? site.Mesh.On(At(place), RoadSizes.KerbHeight * Draft.Smooth(place.Y / verge) + (place.Y < 0 ? 0.01f : Over - 0.12f * Draft.Smooth((away[i] - 0.3f) / 0.8f))) : default;
    }

    /// <summary>A way for tractors over open land; both of its ends lie at roads.</summary>
    public static void Ruts(Site site, Vector2[] line)
    {
        const float half = 1.3f, rim = 2.4f, step = 3, down = 3;
        float length = Lines.Length(line);
        int parts = (int)(length / step);
        var land = site.Network.LandAt(line[line.Length / 2]);
        var look = land.Look with { Matter = Matter.Track, P1 = half, P2 = length + 12, P3 = 2 + 64 * (int)land.Soil };
        for (int i = 0; i < parts; i++)
            for (int k = -2; k < 2; k++)
            {
                float x0 = k * rim / 2, x1 = (k + 1) * rim / 2, s0 = i * length / parts, s1 = (i + 1) * length / parts;
                site.Trim.Quad(P(x0, s0), P(x1, s0), P(x1, s1), P(x0, s1), N(s0), N(s0), N(s1), N(s1), look, new(x0, s0 + 6), new(x1, s0 + 6), new(x1, s1 + 6), new(x0, s1 + 6));
            }
        for (float s = 0; s < length; s += 2) site.Yards.Add((Lines.At(line, s).Position, 2));

        Vector3 P(float x, float s)
        {
            var (at, forward) = Lines.At(line, s);
            return site.Mesh.On(at + x * new Vector2(forward.Y, -forward.X), (MathF.Abs(x) > half ? -0.02f : Over) + RoadSizes.KerbHeight * MathF.Min(1, MathF.Min(s, length - s) / down));
        }
        Vector3 N(float s) => site.Mesh.Slope(Lines.At(line, s).Position);
    }
}
