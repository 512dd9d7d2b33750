using System.Numerics;

namespace Quarv.Content;

/// <summary>Short words for writing plans.</summary>
public static class Draft
{
    public static Vector2[] Box(float x0, float z0, float x1, float z1) => [new(x0, z0), new(x1, z0), new(x1, z1), new(x0, z1)];

    public static Vector2[] Points(params (float X, float Z)[] points) => [.. points.Select(p => new Vector2(p.X, p.Z))];

    /// <summary>The sea south of a coast that meets the western and the eastern border of a world there.</summary>
    public static Vector2[] Coastline(float width, float west, float east)
    {
        const float far = Beyond.Farthest;
        return [new(-far, -far), new(far, -far), new(far, east), new(width / 2, east), new(-width / 2, west), new(-far, west)];
    }

    /// <summary>Part of an oval; degrees run from east over north.</summary>
    public static Vector2[] Oval(Vector2 centre, float across, float up, float from = 0, float to = 360, float acrossEnd = 0, float upEnd = 0)
    {
        int steps = Math.Max(4, (int)MathF.Ceiling(MathF.Abs(to - from) / 6));
        return [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            float t = i / (float)steps;
            var (s, c) = MathF.SinCos(float.Lerp(from, to, t) * MathF.PI / 180);
            // Shrinking by a fixed share for each turn keeps a spiral road equally steep.
            float a = acrossEnd > 0 ? across * MathF.Pow(acrossEnd / across, t) : across, b = upEnd > 0 ? up * MathF.Pow(upEnd / up, t) : up;
            return Settled(centre + new Vector2(a * c, b * s));
        })];
    }

    /// <summary>A road that climbs a slope in bends as round as a drifter likes them: from the middle of one leg to the middle of another.</summary>
    /// <param name="at">A place on the slope: metres below its top, and to the right as one looks down.</param>
    /// <param name="side">To which it leaves, 1 for the right as one looks down.</param>
    public static Vector2[] Hairpins(Func<float, float, Vector2> at, float foot, float top, int bends, int side, float leg)
    {
        const int steps = 10;
        float radius = (foot - top) / bends / 2;
        return
        [
            at(foot, 0),
            .. from bend in Enumerable.Range(0, bends)
               from step in Enumerable.Range(0, steps + 1)
               let turn = step * MathF.PI / steps
               select at(foot - (2 * bend + 1) * radius + radius * MathF.Cos(turn), (bend % 2 == 0 ? side : -side) * (leg / 2 + radius * MathF.Sin(turn))),
            at(top, 0),
        ];
    }

    /// <summary>Sines differ in their last digits between machines, and the same plan must give the same roads everywhere.</summary>
    public static Vector2 Settled(Vector2 p) => new(MathF.Round(p.X * 10) / 10, MathF.Round(p.Y * 10) / 10);

    /// <summary>No waterline runs straight: so many metres it leaves its course.</summary>
    public static float Wander(float along) => 2.6f * MathF.Sin(along / 15) + 1.8f * MathF.Sin(along / 6.7f + 2 * MathF.Sin(along / 31));

    public static float Smooth(float t) { t = Math.Clamp(t, 0, 1); return t * t * (3 - 2 * t); }
}
