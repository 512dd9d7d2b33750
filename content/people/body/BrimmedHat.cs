using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A stiff hat with a crown and a brim all round, laid in rings, so that its edge is even from near and far. Places are in head measure.</summary>
/// <param name="cell">The coarser the head, the more room it needs.</param>
/// <param name="wide">The brim from the crown to its edge.</param>
/// <param name="rolls">How far the brim rises at both sides.</param>
/// <param name="falls">How steep it goes down all round.</param>
/// <param name="dent">How deep the crown is pressed in along its middle.</param>
sealed class BrimmedHat(float cell, float wide, float rolls, float tall, float dent, float falls = 0)
{
    const float Thick = 0.0028f, Back = 0.012f;

    readonly int around = cell < 0.012f ? 48 : cell < 0.02f ? 32 : 14, rings = cell < 0.012f ? 12 : cell < 0.02f ? 9 : 4;
    readonly Vector2 band = new Vector2(0.0900f, 0.1115f) + new Vector2(0.25f * MathF.Max(0, cell - FigureDetail.Close.Cell));

    /// <summary>Pulled down over the head: close above the brows in front, lower behind.</summary>
    static float Line(float z) => 0.042f + 0.15f * z;

    public Patch Crown => Rings(rings, (turn, t) =>
    {
        var (up, away) = MathF.SinCos(t * MathF.PI / 2);
        up = MathF.Pow(up, 0.62f);
        var p = At(turn, MathF.Pow(MathF.Max(away, 0), 0.42f) * (1 - 0.10f * up), 0, up * tall);
        p.Y -= dent * up * up * up * MathF.Exp(-p.X * p.X / 0.0007f) * Distances.Step(-0.11f, -0.02f, p.Z);
        return p;
    });

    public Patch Ribbon => Rings(3, (turn, t) => At(turn, 1 - 0.012f * t, 0.0012f + 0.0010f * MathF.Sin(t * MathF.PI), 0.001f + 0.019f * t));

    public Patch Brim
    {
        get
        {
            // From within along the lower side, round the edge, and back above.
            (float Out, float Up)[] section = [(-0.014f, -1), (0.5f * wide, -1), (wide - Thick, -1), (wide - 0.3f * Thick, -0.7f), (wide, 0), (wide - 0.3f * Thick, 0.7f), (wide - Thick, 1), (0.72f * wide, 1), (0.35f * wide, 1), (-0.004f, 1)];
            return Rings(section.Length - 1, (turn, t) =>
            {
                float at = t * (section.Length - 1);
                int i = Math.Clamp((int)at, 0, section.Length - 2);
                var (a, b) = (section[i], section[i + 1]);
                float off = float.Lerp(a.Out, b.Out, at - i), share = MathF.Max(0, off / wide), side = MathF.Sin(turn) * MathF.Sin(turn);
                return At(turn, 1, off, Thick * float.Lerp(a.Up, b.Up, at - i) + share * share * (rolls * side - 0.006f * (1 - side)) - falls * off);
            });
        }
    }

    Vector3 At(float turn, float share, float off, float up)
    {
        var (sin, cos) = MathF.SinCos(turn);
        float x = sin * (band.X * share + off), z = cos * (band.Y * share + off) - Back;
        return new(x, Line(z) + up, z);
    }

    Patch Rings(int steps, Func<float, float, Vector3> at)
    {
        Patch patch = new();
        SurfacePoint[]? before = null;
        for (int ring = 0; ring <= steps; ring++)
        {
            var now = new SurfacePoint[around + 1];
            for (int i = 0; i <= around; i++)
            {
                float turn = i % around * MathF.Tau / around, t = (float)ring / steps, near = Math.Clamp(t, 0.03f, 0.97f);
                var normal = Vector3.Cross(at(turn + 0.02f, near) - at(turn - 0.02f, near), at(turn, near + 0.02f) - at(turn, near - 0.02f));
                now[i] = new(at(turn, t), Vector3.Normalize(normal));
            }
            for (int i = 0; before is not null && i < around; i++) patch.Quad(before[i], before[i + 1], now[i + 1], now[i]);
            before = now;
        }
        return patch;
    }
}
