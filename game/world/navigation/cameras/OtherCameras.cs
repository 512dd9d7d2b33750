using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Moves the driving camera's holder to the roof's edge for the view from above, and back.</summary>
public sealed class CameraPivotController : Component
{
    const int FromAbove = 5;

    static readonly Vector3 aside = new(0, 0.8f, 8.3f);

    public void Pvt(int pv)
    {
        if (pv is 0 or FromAbove) Object.Children[0].LocalPosition = pv == 0 ? default : aside;
    }
}

/// <summary>A flat view of an area that one can drag, but not out of sight.</summary>
public sealed class PanZoomCamera : Component
{
    public required Bounds Area { get; init; }
    public float zoomOutMin = 1, zoomOutMax = 8;

    Camera View => Object.Get<Camera>()!;

    public void zoom(float increment) => View.FlatHalf = Math.Clamp((View.FlatHalf ?? zoomOutMax) - increment, zoomOutMin, zoomOutMax);

    public void Pan(Vector2 by)
    {
        var at = Vector2.Clamp(new Vector2(Object.Position.X, Object.Position.Z) + by, Area.Low, Area.High);
        Object.Position = Object.Position with { X = at.X, Z = at.Y };
    }
}

/// <summary>Circles a place as it is dragged, and rises and sinks with it.</summary>
public sealed class Camera_movement : Component
{
    public required SceneObject center_point { get; init; }
    public float distance = 5, min_height, max_height = 2;

    float height;

    public void Drag(float degrees, float up)
    {
        center_point.Rotation *= Euler.ToRotation(new(0, degrees, 0));
        height = Math.Clamp(height - up, min_height, max_height);
        var place = center_point.Position - center_point.Forward * distance + Vector3.UnitY * height;
        Object.WorldPose = new(place, Euler.Along(center_point.Position - place), Vector3.One);
    }
}

/// <summary>Keeps a flat thing within what a camera above it sees.</summary>
public sealed class BoundObjectToScreen : Component
{
    public required Bounds Seen { get; init; }
    public Vector2 HalfSize;

    protected override void OnLateFrame()
    {
        var at = Vector2.Clamp(new(Object.Position.X, Object.Position.Z), Seen.Low + HalfSize, Seen.High - HalfSize);
        Object.Position = Object.Position with { X = at.X, Z = at.Y };
    }
}
