using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// A cross-section of half a hull: where it stands, half its width, its lowest and highest point, and how square it is (2 is round).
/// </summary>
readonly record struct HullSection(float Z, float HalfWidth, float Low, float High, float Square = 3);

static class Loft
{
    /// <summary>The right half of a hull through sections from front to back.</summary>
    public static Patch Hull(int around, params HullSection[] sections)
    {
        var grid = new SurfacePoint[sections.Length, around + 1];
        for (int i = 0; i < sections.Length; i++)
            for (int k = 0; k <= around; k++)
            {
                var s = sections[i];
                float angle = MathF.PI * k / around, power = 2 / s.Square;
                float x = k == 0 || k == around ? 0 : s.HalfWidth * MathF.Pow(MathF.Sin(angle), power);
                float up = -MathF.Sign(MathF.Cos(angle)) * MathF.Pow(MathF.Abs(MathF.Cos(angle)), power);
                grid[i, k] = new(new(x, (s.Low + s.High) / 2 + up * (s.High - s.Low) / 2, s.Z), default, new(x, s.Z));
            }
        return Lattice.ShadeSmooth(Lattice.Patch(grid));
    }
}
