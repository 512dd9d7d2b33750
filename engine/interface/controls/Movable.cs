using System.Numerics;

namespace Quarv.Engine;

/// How far a control was moved from its place in the layout, its size and how clearly it is seen.
public readonly record struct ControlPlace(Vector2 Moved, float Zoom, float Opacity)
{
    public static readonly ControlPlace Default = new(Vector2.Zero, 1, 1);
}

/// The same for a window of any shape: the distance of its middle from the nearest edge, corner or the middle of the window.
public readonly record struct SavedPlace(Vector2 Anchor, Vector2 Distance, float Zoom, float Opacity);

/// A control that the player may arrange. Its place is kept under a key.
public sealed class Movable(string key) : Component
{
    /// The game fills this from the save and writes it back after editing.
    public static Dictionary<string, SavedPlace> Saved { get; set; } = [];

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

    /// Remembers where it stands now.
    public void Save()
    {
        if (Place == ControlPlace.Default) Saved.Remove(key);
        else
        {
            var centre = Widget.Box.Centre + Widget.Moved;
            var anchor = new Vector2(Nearest(centre.X / Canvas.Window.X), Nearest(centre.Y / Canvas.Window.Y));
            Saved[key] = new(anchor, centre - anchor * Canvas.Window, Widget.Zoom, Widget.Opacity);
        }
    }

    protected override void OnEnabled() => fitted = default;

    protected override void OnLateFrame()
    {
        // The layout may move what lies around it, but not what the player has put somewhere.
        if (fitted == Widget.Box || Widget.Box.W == 0 || Widget.Sealed) return;
        fitted = Widget.Box;
        Place = Saved.TryGetValue(key, out var saved)
            ? new(saved.Anchor * Canvas.Window + saved.Distance - Widget.Box.Centre, saved.Zoom, saved.Opacity)
            : ControlPlace.Default;
        if (IsOutside) Place = ControlPlace.Default;
    }

    static float Nearest(float part) => part < 1 / 3f ? 0 : part > 2 / 3f ? 1 : 0.5f;
}
