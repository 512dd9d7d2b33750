using System.Numerics;

namespace Quarv.Engine;

public static class Lattice
{
    /// <summary>Triangles over a grid whose first index runs from the front round the side to the back, and whose second runs up or
    /// inwards.</summary>
    public static Patch Patch(SurfacePoint[,] grid, int from = 0, int to = int.MaxValue)
    {
        var patch = new Patch();
        for (int i = 0; i + 1 < grid.GetLength(0); i++)
            for (int k = from; k < Math.Min(to, grid.GetLength(1) - 1); k++)
                patch.Quad(grid[i, k], grid[i + 1, k], grid[i + 1, k + 1], grid[i, k + 1]);
        return patch;
    }

    /// <summary>Away from the edge, the normal of a height formula: calmer than one gathered from long triangles.</summary>
    public static SurfacePoint Follow(SurfacePoint point, Func<float, float, float> height, float fromEdge)
    {
        const float step = 0.02f;
        float x = point.Position.X, z = point.Position.Z;
        var exact = Vector3.Normalize(new(height(x - step, z) - height(x + step, z), 2 * step, height(x, z - step) - height(x, z + step)));
        float share = Math.Clamp((-fromEdge - 0.01f) / 0.08f, 0, 1);
        return point with { Normal = Vector3.Normalize(Vector3.Lerp(point.Normal, exact, share)) };
    }

    /// <summary>Gives all patches common smooth normals. They are halves of a car, so none leans sideways on the middle plane.</summary>
    public static Patch ShadeSmooth(params Patch[] patches)
    {
        var sums = new Dictionary<(int, int, int), Vector3>();
        static (int, int, int) Key(Vector3 p) => ((int)MathF.Round(p.X * 5000), (int)MathF.Round(p.Y * 5000), (int)MathF.Round(p.Z * 5000));
        foreach (var points in patches.Select(p => p.Points))
            for (int i = 0; i < points.Count; i += 3)
            {
                var normal = Vector3.Cross(points[i + 1].Position - points[i].Position, points[i + 2].Position - points[i].Position);
                for (int k = 0; k < 3; k++)
                    sums[Key(points[i + k].Position)] = sums.GetValueOrDefault(Key(points[i + k].Position)) + normal;
            }
        foreach (var points in patches.Select(p => p.Points))
            for (int i = 0; i < points.Count; i++)
            {
                var normal = sums[Key(points[i].Position)];
                if (MathF.Abs(points[i].Position.X) < 1e-4f) normal.X = 0;
                points[i] = points[i] with { Normal = Vector3.Normalize(normal) };
            }
        return patches[0];
    }
}
