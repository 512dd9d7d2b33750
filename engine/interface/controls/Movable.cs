using System.Numerics;

namespace Quarv.Engine;

/// How far a control was moved from its place in the layout, its size and how clearly it is seen.
public readonly record struct ControlPlace(Vector2 Moved, float Zoom, float Opacity)
{
    public static readonly ControlPlace Default = new(Vector2.Zero, 1, 1);
}

/// A control that the player may arrange. Its place is kept under a key.
public sealed class Movable(string key) : Component
{
    /// The game fills this from the save and writes it back after editing.
    public static Dictionary<string, ControlPlace> Saved { get; set; } = [];

    bool checkedPlace;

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

    protected override void OnEnabled()
    {
        Place = Saved.GetValueOrDefault(key, ControlPlace.Default);
        checkedPlace = false;
    }

    protected override void OnLateFrame()
    {
        // A place saved in a larger window may lie outside of this one.
        if (checkedPlace || Widget.Box.W == 0) return;
        checkedPlace = true;
        if (IsOutside) Place = ControlPlace.Default;
    }
}
