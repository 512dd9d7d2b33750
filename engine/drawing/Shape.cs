using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// Triangles that streets, cars and people share one layout for. Made anywhere; the graphics card gets them when they are first drawn.
public sealed partial class Shape
{
    readonly List<Vertex> corners;
    readonly List<ushort> order;
    Mesh? mesh;

    public Vector3 Low { get; } = new(float.MaxValue);
    public Vector3 High { get; } = new(float.MinValue);
    public Vector3 Centre => (Low + High) / 2;
    public float Radius { get; }
    public int Triangles => order.Count / 3;
    public IReadOnlyList<Vertex> Corners => corners;
    public IReadOnlyList<ushort> Order => order;
    public Mesh Mesh => mesh ??= Upload();

    public Shape(List<Vertex> corners, List<ushort> order)
    {
        (this.corners, this.order) = (corners, order);
        foreach (var corner in corners) (Low, High) = (Vector3.Min(Low, corner.Position), Vector3.Max(High, corner.Position));
        Radius = Vector3.Distance(Low, High) / 2;
    }

    /// Frees the graphics card's copy; it is made again when needed.
    internal void Unload()
    {
        if (mesh is { } old) Raylib.UnloadMesh(old);
        mesh = null;
        if (places != 0) Rlgl.UnloadVertexBuffer(places);
        (places, room) = (0, 0);
    }

    // The graphics card may only be spoken to from the main thread.
    ~Shape()
    {
        if (mesh is { } old) Renderer.Retired.Enqueue(old);
    }

    Mesh Upload()
    {
        var mesh = new Mesh { VertexCount = corners.Count, TriangleCount = Triangles };
        mesh.AllocVertices(); mesh.AllocNormals(); mesh.AllocTexCoords(); mesh.AllocColors(); mesh.AllocTangents(); mesh.AllocIndices();
        var positions = mesh.VerticesAs<Vector3>(); var normals = mesh.NormalsAs<Vector3>(); var textures = mesh.TexCoordsAs<Vector2>();
        var colours = mesh.ColorsAs<Color>(); var parameters = mesh.TangentsAs<Vector4>();
        for (int i = 0; i < corners.Count; i++)
        {
            var c = corners[i];
            (positions[i], normals[i], textures[i], colours[i], parameters[i]) = (c.Position, c.Normal, c.Texture, c.Colour, c.Parameters);
        }
        order.CopyTo(mesh.IndicesAs<ushort>());
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }

    /// <summary>From loose triangles; equal corners are stored once. The view is mirrored, so each triangle turns over.</summary>
    public static Shape Of<T>(IEnumerable<T> points, Func<T, Vertex> corner) where T : notnull
    {
        var known = new Dictionary<T, ushort>();
        var (corners, order, triangle) = (new List<Vertex>(), new List<ushort>(), new List<ushort>());
        foreach (var point in points)
        {
            if (!known.TryGetValue(point, out ushort at))
            {
                known[point] = at = checked((ushort)corners.Count);
                corners.Add(corner(point));
            }
            triangle.Add(at);
            if (triangle.Count < 3) continue;
            order.AddRange([triangle[2], triangle[1], triangle[0]]);
            triangle.Clear();
        }
        return new(corners, order);
    }
}
