using System.Numerics;

namespace Quarv.Engine;

/// <summary>Turns a distance field into triangles: one corner for each cell that the surface crosses, drawn onto the surface.</summary>
public static class SurfaceNet
{
    const int Block = 6, Layers = Block + 2;
    static readonly Vector2 Hem = Vector2.One; // marks a corner on a sharp edge while building

    /// <param name="sharp">Keeps hems as edges. Without it everything is soft and thins much further.</param>
    public static Patch Build(Func<Vector3, float> field, Vector3 low, Vector3 high, float cell, bool sharp = true)
    {
        int nx = Cells(low.X, high.X), ny = Cells(low.Y, high.Y), nz = Cells(low.Z, high.Z);
        int Cells(float from, float to) => ((int)MathF.Ceiling((to - from) / cell) / Block + 1) * Block;
        // The whole field would take tens of megabytes: only those layers are kept that are still being worked on.
        int row = nx + 1, layer = row * (ny + 1);
        float[] values = new float[Layers * layer];
        int Start(int z) => z % Layers * layer;
        int At(int x, int y, int z) => z * layer + y * row + x;
        Vector3 Place(float x, float y, float z) => low + new Vector3(x, y, z) * cell;

        // A corner and whether its cell begins inside, and ends there along each axis.
        var corners = new Dictionary<int, (SurfacePoint Point, bool Inside, (bool X, bool Y, bool Z) Ends)>();
        var crossings = new SurfacePoint[12];
        var known = new Dictionary<int, SurfacePoint>(); // four cells share each edge
        for (int z = 0, done = 0; z < nz; z += Block)
        {
            Look(z);
            // The next blocks still change the uppermost layer.
            for (int whole = z + Block < nz ? z + Block - 1 : nz; done < whole; done++) Cross(done);
        }

        var patch = new Patch();
        int[] steps = [At(1, 0, 0), At(0, 1, 0), At(0, 0, 1)];
        foreach (var (at, (a, inside, ends)) in corners)
            for (int axis = 0; axis < 3; axis++)
            {
                int u = steps[(axis + 1) % 3], v = steps[(axis + 2) % 3];
                if (inside == (axis == 0 ? ends.X : axis == 1 ? ends.Y : ends.Z)) continue;
                if (!corners.TryGetValue(at - u, out var b) || !corners.TryGetValue(at - u - v, out var c)
                    || !corners.TryGetValue(at - v, out var d)) continue;
                if (inside) Quad(a, b.Point, c.Point, d.Point);
                else Quad(a, d.Point, c.Point, b.Point);
            }
        return patch;

        // Most blocks hold no surface: one look at the middle tells.
        void Look(int z)
        {
            for (int k = z == 0 ? 0 : z + 1; k <= z + Block; k++) values.AsSpan(Start(k), layer).Fill(1);
            for (int y = 0; y < ny; y += Block)
                for (int x = 0; x < nx; x += Block)
                {
                    float middle = field(Place(x + Block / 2f, y + Block / 2f, z + Block / 2f));
                    bool near = MathF.Abs(middle) < cell * Block * 1.5f;
                    for (int k = z; k <= z + Block; k++)
                        for (int j = y; j <= y + Block; j++)
                            for (int i = x; i <= x + Block; i++)
                            {
                                ref float value = ref values[Start(k) + j * row + i];
                                if (near) { if (value is 1 or -1) value = field(Place(i, j, k)); }
                                else if (value == 1 && middle < 0) value = -1;
                            }
                }
        }

        void Cross(int z)
        {
            int here = Start(z), next = Start(z + 1);
            for (int y = 0; y < ny; y++)
                for (int x = 0; x < nx; x++)
                {
                    int count = 0;
                    float Value(int corner) => values[(corner > 3 ? next : here) + (y + (corner >> 1 & 1)) * row + x + (corner & 1)];
                    for (int edge = 0; edge < 12; edge++)
                    {
                        var (a, b) = Edges[edge];
                        float from = Value(a), to = Value(b);
                        if (from < 0 == to < 0) continue;
                        int key = At(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2)) * 3 + edge / 4;
                        if (!known.TryGetValue(key, out var crossing))
                            known[key] = crossing = Meet(field, Place(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2)),
                                Place(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2)), from, to);
                        crossings[count++] = crossing;
                    }
                    if (count > 0) corners[At(x, y, z)] = (Settle(crossings.AsSpan(0, count), Place(x, y, z), cell), Value(0) < 0, (Value(1) < 0, Value(2) < 0, Value(4) < 0));
                }
        }

        void Quad(in SurfacePoint a, in SurfacePoint b, in SurfacePoint c, in SurfacePoint d)
        {
            var middle = (a.Position + b.Position + c.Position + d.Position) / 4;
            var face = Vector3.Normalize(Vector3.Cross(c.Position - a.Position, d.Position - b.Position));
            // On a hem both sides meet; each face then takes the normal of its own side.
            SurfacePoint Own(in SurfacePoint p) => !sharp || p.Chart != Hem
                ? p with { Chart = default } : p with {
                Chart = default, Normal = Normal(field, Vector3.Lerp(p.Position, middle, 0.6f), cell * 0.1f, face) };
            patch.Quad(Own(a), Own(b), Own(c), Own(d));
        }
    }

    static readonly (int, int)[] Edges = [(0, 1), (2, 3), (4, 5), (6, 7), (0, 2), (1, 3), (4, 6), (5, 7), (0, 4), (1, 5), (2, 6), (3, 7)];

    static SurfacePoint Meet(Func<Vector3, float> field, Vector3 a, Vector3 b, float atA, float atB)
    {
        // At a hem the field bends between the two ends, so a straight guess would miss the surface.
        float low = 0, high = 1, t = atA / (atA - atB), size = Vector3.Distance(a, b);
        for (int i = 0; i < 4; i++)
        {
            float value = field(Vector3.Lerp(a, b, t));
            if (MathF.Abs(value) < size * 0.004f) break;
            if (value < 0 == atA < 0) (low, atA) = (t, value); else (high, atB) = (t, value);
            t = i % 2 == 0 ? (low + high) / 2 : low + (high - low) * atA / (atA - atB);
        }
        var p = Vector3.Lerp(a, b, t);
        return new(p, Normal(field, p, size * 0.05f, Vector3.UnitY));
    }

    /// <summary>Finds the place that fits all slopes met at the cell's edges, so that sharp hems stay straight.</summary>
    static SurfacePoint Settle(ReadOnlySpan<SurfacePoint> crossings, Vector3 corner, float cell)
    {
        Vector3 middle = Vector3.Zero, mean = Vector3.Zero;
        foreach (var (place, normal, _) in crossings)
        {
            middle += place / crossings.Length;
            mean += normal;
        }
        if (mean.LengthSquared() < 1e-6f) return new(middle, crossings[0].Normal);
        var p = middle;
        for (int step = 0; step < 14; step++)
        {
            var push = Vector3.Zero;
            foreach (var (place, normal, _) in crossings) push -= normal * Vector3.Dot(normal, p - place);
            p += push * (1.6f / crossings.Length);
        }
        mean = Vector3.Normalize(mean);
        bool hem = false;
        foreach (var crossing in crossings) hem |= Vector3.Dot(crossing.Normal, mean) < 0.80f;
        // Outside its own cell a corner would fold the surface.
        return new(Vector3.Clamp(p, corner, corner + new Vector3(cell)), mean, hem ? Hem : default);
    }

    static Vector3 Normal(Func<Vector3, float> field, Vector3 p, float h, Vector3 otherwise)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        var slope = a * field(p + a * h) + b * field(p + b * h) + c * field(p + c * h) + d * field(p + d * h);
        return slope.LengthSquared() < 1e-14f ? otherwise : Vector3.Normalize(slope);
    }
}
