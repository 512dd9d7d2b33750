using System.Numerics;

namespace Quarv.Engine;

/// <summary>A piece of surface as loose triangles. Normals come from the uncut form,
/// so reflections run on undisturbed over every cut.</summary>
public sealed class Patch
{
    public List<SurfacePoint> Points { get; } = [];
    public int Triangles => Points.Count / 3;

    public void Add(in SurfacePoint a, in SurfacePoint b, in SurfacePoint c)
    {
        if (Vector3.Cross(b.Position - a.Position, c.Position - a.Position).LengthSquared() < 1e-14f) return;
        Points.Add(a);
        Points.Add(b);
        Points.Add(c);
    }

    public void Quad(in SurfacePoint a, in SurfacePoint b, in SurfacePoint c, in SurfacePoint d)
    {
        Add(a, b, c);
        Add(a, c, d);
    }

    public Patch Add(Patch other)
    {
        Points.AddRange(other.Points);
        return this;
    }

    public Patch Map(Func<SurfacePoint, SurfacePoint> change)
    {
        var result = new Patch();
        foreach (var point in Points) result.Points.Add(change(point));
        return result;
    }

    public Patch Moved(Vector3 by) => Map(p => p.Moved(by));

    /// <param name="turn">May move it, too.</param>
    public Patch Turned(Matrix4x4 turn) =>
        Map(p => p with { Position = Vector3.Transform(p.Position, turn), Normal = Vector3.TransformNormal(p.Normal, turn) });

    /// <summary>The same surface seen from its back.</summary>
    public Patch Reversed()
    {
        var result = new Patch();
        for (int i = 0; i < Points.Count; i += 3)
            for (int k = 2; k >= 0; k--) result.Points.Add(Points[i + k] with { Normal = -Points[i + k].Normal });
        return result;
    }

    public Patch Mirrored()
    {
        var flip = new Vector3(-1, 1, 1);
        var result = new Patch();
        for (int i = 0; i < Points.Count; i += 3)
            for (int k = 2; k >= 0; k--)
                result.Points.Add(Points[i + k] with { Position = Points[i + k].Position * flip, Normal = Points[i + k].Normal * flip });
        return result;
    }
}
