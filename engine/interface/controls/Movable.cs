using System.Numerics;

namespace Quarv.Engine;

/// <summary>How far a control was moved from its place in the layout, its size and how clearly it is seen.</summary>
public readonly record struct ControlPlace(Vector2 Moved, float Zoom, float Opacity)
{
    public static readonly ControlPlace Default = new(Vector2.Zero, 1, 1);
}

/// <summary>
/// The same for any window: where its middle would stand in one of 1920 by 1080. In others it keeps its distance
/// from the nearest edge, corner or middle.
/// </summary>
public readonly record struct SavedPlace(Vector2 Centre, float Zoom, float Opacity);

/// <summary>A control that the player may arrange. Its place is kept under a key.</summary>
public sealed class Movable(string key) : Component
{
    /// <summary>The game fills this from the save and writes it back after editing.</summary>
    public static Dictionary<string, SavedPlace> Saved { get; set; } = [];

    static readonly Vector2 standard = new(1920, 1080);

    Box fitted;

    public string Key => key;
    public Widget Widget => Object.Get<Widget>()!;

    public ControlPlace Place
    {
        get => new(Widget.Moved, Widget.Zoom, Widget.Opacity);
        set => (Widget.Moved, Widget.Zoom, Widget.Opacity) = (value.Moved, value.Zoom, value.Opacity);
    }

    public bool IsOutside
    {
        get
        {
            var box = Widget.InWindow().Inset(Widget.Box.W * 0.15f);
            return box.X < 0 || box.Y < 0 || box.Right > Canvas.Window.X || box.Bottom > Canvas.Window.Y;
        }
    }

    /// <summary>Remembers where it stands now.</summary>
    public void Save()
    {
        if (Place == ControlPlace.Default) Saved.Remove(key);
        else Saved[key] = new(Fit(Widget.Box.Centre + Widget.Moved, Canvas.Window, standard), Widget.Zoom, Widget.Opacity);
    }

    protected override void OnEnabled() => fitted = default;

    protected override void OnLateFrame()
    {
        // The layout may move what lies around it, but not what the player has put somewhere.
        if (fitted == Widget.Box || Widget.Box.W == 0 || Widget.Sealed) return;
        fitted = Widget.Box;
        Place = Saved.TryGetValue(key, out var saved)
            ? new(Fit(saved.Centre, standard, Canvas.Window) - Widget.Box.Centre, saved.Zoom, saved.Opacity)
            : ControlPlace.Default;
        if (IsOutside) Place = ControlPlace.Default;
    }

    static Vector2 Fit(Vector2 place, Vector2 from, Vector2 to) => new(Fit(place.X, from.X, to.X), Fit(place.Y, from.Y, to.Y));

    /// <summary>What is near the middle stays there, or it would belong to an edge on the way back.</summary>
    static float Fit(float place, float from, float to) =>
        place < from / 3 ? MathF.Min(place, to / 3 - 1)
        : place > from * 2 / 3 ? to - MathF.Min(from - place, to / 3 - 1)
        : Math.Clamp(place - from / 2 + to / 2, to / 3, to * 2 / 3);
}
