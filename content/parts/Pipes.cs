using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Round bars that things are welded from.</summary>
static class Pipes
{
    /// <summary>A pipe through some places, open at its ends; one that comes back to its beginning is closed.</summary>
    public static Patch Pipe(float radius, params ReadOnlySpan<Vector3> line)
    {
        const int around = 8;
        bool closed = line.Length > 3 && Vector3.DistanceSquared(line[0], line[^1]) < 1e-6f;
        var rings = new SurfacePoint[line.Length, around + 1];
        Vector3 side = default;
        for (int i = 0; i < line.Length; i++)
        {
            Vector3 to = i + 1 < line.Length ? line[i + 1] - line[i] : closed ? line[1] - line[0] : line[i] - line[i - 1],
                from = i > 0 ? line[i] - line[i - 1] : closed ? line[^1] - line[^2] : to;
            var along = Vector3.Normalize(Vector3.Normalize(to) + Vector3.Normalize(from));
            // The ring turns with the pipe and never round it.
            if (i == 0) side = MathF.Abs(along.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY;
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            var up = Vector3.Cross(side, along);
            for (int s = 0; s <= around; s++)
            {
                var (sin, cos) = MathF.SinCos(s % around * MathF.Tau / around);
                var out_ = side * cos + up * sin;
                rings[i, s] = new(line[i] + out_ * radius, out_);
            }
        }
        Patch pipe = new();
        for (int i = 0; i + 1 < line.Length; i++)
            for (int s = 0; s < around; s++) pipe.Quad(rings[i, s], rings[i + 1, s], rings[i + 1, s + 1], rings[i, s + 1]);
        return pipe;
    }

    /// <summary>A ring that stands across an axis.</summary>
    public static Patch Ring(Vector3 middle, Vector3 axis, float radius, float thick, int steps = 24)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY)), up = Vector3.Cross(side, axis);
        return Pipe(thick, [.. Enumerable.Range(0, steps + 1).Select(i => MathF.SinCos(i * MathF.Tau / steps))
            .Select(turn => middle + (side * turn.Cos + up * turn.Sin) * radius)]);
    }
}
