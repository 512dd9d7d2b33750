using System.Numerics;

namespace Quarv.Engine;

/// <summary>Turns surfaces of the geometry tools into shapes that have finishes.</summary>
public static class PatchShapes
{
    /// <summary>Each patch takes the finish of its number.</summary>
    public static Shape ToShape(params ReadOnlySpan<(Patch Patch, int Part)> patches)
    {
        List<(Vector3 Place, Vector3 Normal, Vector2 Chart, int Part)> points = [];
        foreach (var (patch, part) in patches)
            foreach (var point in patch.Points) points.Add((point.Position, point.Normal, point.Chart, part));
        return Shape.Of(points, point => new() {
            Position = point.Place, Normal = point.Normal, Texture = new(point.Part, 0), Parameters = new(point.Chart, 0, 0) });
    }

    public static Shape ToShape(this Patch patch, int part = 0) => ToShape((patch, part));
}
