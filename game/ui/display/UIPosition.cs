using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Places of the world and of the window, as the player's camera sees them. Pixels and shares count from the lower left, the third number is the distance.</summary>
public static class UIPosition
{
    static Sight Eye => VHC_SceneManager.Instance!.mainCamera!.Sight;
    static Vector2 Pixels => Canvas.Window * Canvas.Scale;
    static float Aspect => Canvas.Window.X / Canvas.Window.Y;

    public static Vector3 ScreenToViewPoint(Vector3 point) => new(new Vector2(point.X, point.Y) / Pixels, point.Z);
    public static Vector3 ViewPointToScreen(Vector3 point) => new(new Vector2(point.X, point.Y) * Pixels, point.Z);

    public static Vector3 ScreenToWorld(Vector3 point)
    {
        var (eye, place) = (Eye, ScreenToViewPoint(point));
        var way = eye.Through(new(place.X, 1 - place.Y), Aspect);
        return eye.Eye + way * (point.Z / Vector3.Dot(way, eye.Forward));
    }

    public static Vector3 WorldToScreen(Vector3 point)
    {
        var (place, depth) = Eye.Of(point, Aspect);
        return ViewPointToScreen(new(place.X, 1 - place.Y, depth));
    }
}
