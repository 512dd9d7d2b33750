using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>Where the open map is looked at from. Keys, wheel and hand move it; some of the city always stays in view.</summary>
public sealed class MainCameraZoomController : Component
{
    /// <summary>Of the view's height, for a notch of the wheel and in a second of a held key.</summary>
    const float Notch = 0.18f, moveSpeed = 1.1f;
    const float Softness = 10, Deepest = 8, High = 1000;

    /// <summary>Its part of the width.</summary>
    public const float Legend = 0.24f;

    static readonly (KeyboardKey Key, KeyboardKey Or, Vector2 Way)[] keys =
    [
        (KeyboardKey.W, KeyboardKey.Up, Vector2.UnitY), (KeyboardKey.S, KeyboardKey.Down, -Vector2.UnitY),
        (KeyboardKey.D, KeyboardKey.Right, Vector2.UnitX), (KeyboardKey.A, KeyboardKey.Left, -Vector2.UnitX),
    ];

    float targetZoom, minZoom, maxZoom;

    /// <summary>Half the height of what is seen, in metres.</summary>
    public float Size { get; private set; } = 1;
    public Vector2 Position { get; private set; }

    /// <summary>Width of the view against its height.</summary>
    public float Aspect { get; set; } = 16 / 9f;

    /// <summary>What lies at <see cref="Position"/> is seen in the middle of the room beside the legend.</summary>
    public Sight Sight => new(new(Position.X - Aside, High, Position.Y), new(Position.X - Aside, 0, Position.Y), 60, Vector3.UnitZ);

    float Aside => Legend * Aspect * Size;

    /// <summary>From the whole city down to a few streets; the player is always in the picture at first.</summary>
    protected override void OnEnabled()
    {
        ShowAll();
        if (ThisPlayer.Position is { } here) Show(here);
    }

    public void ShowAll()
    {
        var place = MapManager.Place;
        (targetZoom, maxZoom, minZoom) = (place.CameraSize, place.CameraSize, place.CameraSize / Deepest);
        (Size, Position) = (place.CameraSize, place.Centre);
    }

    /// <summary>Beside the legend.</summary>
    public bool Sees(Vector3 place)
    {
        var away = Vector2.Abs(new Vector2(place.X, place.Z) - Position);
        return away.Y < Size && away.X < (1 - Legend) * Aspect * Size;
    }

    public void Show(Vector3 place)
    {
        if (Sees(place)) return;
        MapSideChanges.Instance?.ShowSideOf(place);
        ShowAll();
        if (!Sees(place)) Move(new Vector2(place.X, place.Z) - Position);
    }

    protected override void OnFrame()
    {
        Size = float.Lerp(Size, targetZoom, 1 - MathF.Exp(-Softness * Clock.RealDelta));
        var way = Vector2.Zero;
        foreach (var (key, or, step) in keys)
            if (Hand.HoldsOnPage(key) || Hand.HoldsOnPage(or)) way += step;
        Move(way * Size * moveSpeed * Clock.RealDelta);
    }

    /// <param name="at">The place under the pointer, which stays there as far as it can.</param>
    public void Zoom(float notches, Vector2 at)
    {
        float before = targetZoom;
        targetZoom = Math.Clamp(targetZoom * MathF.Exp(-notches * Notch), minZoom, maxZoom);
        Move((at - Position) * (1 - targetZoom / before));
    }

    public void Move(Vector2 by)
    {
        var place = MapManager.Place;
        // The border may come as far as the middle of the view, and not at all into a view that shows everything.
        var free = Vector2.Max(Vector2.Zero, place.Size / 2 - new Vector2(Aspect, 1) * Size * 0.5f);
        Position = Vector2.Clamp(Position + by, place.Centre - free, place.Centre + free);
    }
}
