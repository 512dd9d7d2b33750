using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Triangles over a surface that a formula tells. Normals are those of the formula, so coarse triangles mirror the sky without dents.
/// </summary>
public static class Skin
{
    const float Step = 2e-3f;

    /// <param name="at">The place for two numbers; the first runs to the right of the second, seen from outside.</param>
    /// <param name="chart">What regions are drawn in; by default the two numbers themselves.</param>
    /// <param name="alike">How much its normals at least look the way of the points around them, from 0 to 1.</param>
    public static Patch Of(Func<float, float, Vector3> at, float[] across, float[] up, Func<float, float, Vector2>? chart = null, float alike = 0.3f)
    {
        var grid = new SurfacePoint[across.Length, up.Length];
        for (int i = 0; i < across.Length; i++)
            for (int k = 0; k < up.Length; k++)
                grid[i, k] = new(at(across[i], up[k]), NormalAt(at, across[i], up[k], across, up),
                    chart?.Invoke(across[i], up[k]) ?? new(across[i], up[k]));
        for (int i = 1; i + 1 < across.Length; i++)
            for (int k = 1; k + 1 < up.Length; k++)
            {
                // Where the formula jumps a little its normal may look anywhere: a window would mirror the sky in one spot.
                var around = Vector3.Cross(grid[i + 1, k].Position - grid[i - 1, k].Position, grid[i, k + 1].Position - grid[i, k - 1].Position);
                if (Vector3.Dot(around, grid[i, k].Normal) < alike * around.Length() - 1e-9f) grid[i, k] = grid[i, k] with { Normal = Vector3.Normalize(around) };
            }
        return Lattice.Patch(grid);
    }

    /// <summary>Measured towards the inside of the sheet only, so that two sheets may meet in a sharp edge.</summary>
    static Vector3 NormalAt(Func<float, float, Vector3> at, float u, float v, float[] across, float[] up)
    {
        float v0 = MathF.Max(v - Step, up[0]), v1 = MathF.Min(v + Step, up[^1]);
        for (float reach = Step; reach < 0.2f; reach *= 3)
        {
            float u0 = MathF.Max(u - reach, across[0]), u1 = MathF.Min(u + reach, across[^1]);
            var normal = Vector3.Cross(at(u1, v) - at(u0, v), at(u, v1) - at(u, v0));
            float length = normal.Length();
            if (length > 1e-9f) return normal / length;
        }
        return Vector3.UnitY;
    }
}
