using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is nearest to the eye at each point of a picture, found without a graphics card.</summary>
sealed class Raster(int width, int height, Sight sight)
{
    public record struct Found(float Depth, Vector3 Place, Vector3 Normal, Vector2 Texture, Finish? Finish);

    readonly Vector3 forward = sight.Forward, right = Vector3.Normalize(Vector3.Cross(sight.Up, sight.Forward)),
        up = Vector3.Cross(sight.Forward, Vector3.Normalize(Vector3.Cross(sight.Up, sight.Forward)));
    readonly float zoom = height / 2f / MathF.Tan(sight.Fov * MathF.PI / 360);

    public Found[] Points { get; } = new Found[width * height];

    /// <summary>The way from the eye through a point of the picture.</summary>
    public Vector3 Way(int x, int y) => Vector3.Normalize(forward * zoom + right * (x + 0.5f - width / 2f) - up * (y + 0.5f - height / 2f));

    public void Draw(Shape shape, Matrix4x4 pose, IReadOnlyList<Finish> finishes)
    {
        var corners = shape.Corners;
        int count = corners.Count;
        var (places, normals, seen) = (new Vector3[count], new Vector3[count], new Vector3[count]);
        for (int i = 0; i < count; i++)
        {
            var corner = corners[i];
            (places[i], normals[i]) = (Vector3.Transform(corner.Position, pose), Vector3.TransformNormal(corner.Normal, pose));
            var to = places[i] - sight.Eye;
            float depth = Vector3.Dot(to, forward);
            seen[i] = new(width / 2f + Vector3.Dot(to, right) / depth * zoom, height / 2f - Vector3.Dot(to, up) / depth * zoom, depth);
        }
        for (int i = 0; i < shape.Order.Count; i += 3)
        {
            int a = shape.Order[i], b = shape.Order[i + 1], c = shape.Order[i + 2];
            // Triangles of shapes look inwards.
            if (Vector3.Dot(Vector3.Cross(places[b] - places[a], places[c] - places[a]), places[a] - sight.Eye) <= 0) continue;
            Fill(a, b, c);
        }

        void Fill(int a, int b, int c)
        {
            Vector3 p = seen[a], q = seen[b], r = seen[c];
            float area = (q.X - p.X) * (r.Y - p.Y) - (q.Y - p.Y) * (r.X - p.X);
            if (MathF.Abs(area) < 1e-6f || p.Z < 0.1f || q.Z < 0.1f || r.Z < 0.1f) return;
            int left = Math.Max((int)MathF.Min(p.X, MathF.Min(q.X, r.X)), 0), last = Math.Min((int)MathF.Max(p.X, MathF.Max(q.X, r.X)), width - 1);
            int top = Math.Max((int)MathF.Min(p.Y, MathF.Min(q.Y, r.Y)), 0), bottom = Math.Min((int)MathF.Max(p.Y, MathF.Max(q.Y, r.Y)), height - 1);
            for (int y = top; y <= bottom; y++)
                for (int x = left; x <= last; x++)
                {
                    float px = x + 0.5f, py = y + 0.5f;
                    float u = ((q.X - px) * (r.Y - py) - (q.Y - py) * (r.X - px)) / area,
                        v = ((r.X - px) * (p.Y - py) - (r.Y - py) * (p.X - px)) / area, w = 1 - u - v;
                    if (u < 0 || v < 0 || w < 0) continue;
                    // Shares are true in the picture; divided by the depths they are true on the surface.
                    var (su, sv, sw) = (u / p.Z, v / q.Z, w / r.Z);
                    float depth = 1 / (su + sv + sw);
                    ref var point = ref Points[y * width + x];
                    if (point.Finish is not null && point.Depth <= depth) continue;
                    (su, sv, sw) = (su * depth, sv * depth, sw * depth);
                    var texture = corners[a].Parameters * su + corners[b].Parameters * sv + corners[c].Parameters * sw;
                    point = new(depth, places[a] * su + places[b] * sv + places[c] * sw,
                        Vector3.Normalize(normals[a] * su + normals[b] * sv + normals[c] * sw), new(texture.X, texture.Y),
                        finishes[(int)corners[a].Texture.X]);
                }
        }
    }
}
