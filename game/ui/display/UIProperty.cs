using System.Numerics;
using Quarv.Engine;

namespace Quarv;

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
public sealed class UIProperty(string key) : Component
{
    static readonly Vector2 standard = new(1920, 1080);
    static readonly List<UIProperty> shown = [];

    Box home, fitted;
    ControlPlace place = ControlPlace.Default, tempPos;

    /// <summary>What the player has saved, of all controls of all displays.</summary>
    public static Dictionary<string, SavedPlace> Saved { get; set; } = [];

    /// <summary>All that are there now, whatever canvas they lie on.</summary>
    public static IReadOnlyList<UIProperty> Shown => shown;

    public string Key => key;
    public Widget Widget => Object.Get<Widget>()!;

    /// <summary>What a car lacks has none.</summary>
    public bool HasSize => Widget.Box.W > 1;

    public ControlPlace Place
    {
        get => place;
        set
        {
            place = value;
            Stand();
        }
    }

    /// <summary>Whether it lies on the screen, but for a narrow edge.</summary>
    public bool UIInCanvas()
    {
        var box = Widget.InWindow().Inset(Widget.Box.W * 0.15f);
        return box.X >= 0 && box.Y >= 0 && box.Right <= Canvas.Window.X && box.Bottom <= Canvas.Window.Y;
    }

    /// <summary>Away from the edges that it lies over.</summary>
    public void MoveIn()
    {
        var box = Widget.InWindow();
        Place = place with { Moved = place.Moved + Vector2.Max(default, -new Vector2(box.X, box.Y)) - Vector2.Max(default, new Vector2(box.Right, box.Bottom) - Canvas.Window) };
    }

    public void SelectUI()
    {
        tempPos = place;
        UIPropertiesSystem.Instance?.SetCurrentUI(this);
    }

    public void DragUI(Touch touch) => Place = place with { Moved = place.Moved + touch.Step * place.Zoom };

    /// <summary>One that is dropped outside goes back to where it was taken.</summary>
    public void EndDrag()
    {
        if (!UIInCanvas()) Place = place with { Moved = tempPos.Moved };
        UIPropertiesSystem.Instance?.SaveProperty();
        SelectUI();
    }

    /// <summary>Remembers where it stands now.</summary>
    public void Save()
    {
        if (place == ControlPlace.Default) Saved.Remove(key);
        else Saved[key] = new(Fit(home.Centre + place.Moved, Canvas.Window, standard), place.Zoom, place.Opacity);
    }

    /// <summary>Goes to where the player has saved it.</summary>
    public void Load() => home = fitted = default;

    protected override void OnEnabled()
    {
        Load();
        shown.Add(this);
    }

    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnLateFrame()
    {
        // The layout may move what lies around it, but not what the player has put somewhere.
        if (fitted == Widget.Box || !HasSize) return;
        fitted = Widget.Box;
        if (home == default || !UIPropertiesSystem.IsOpen)
        {
            home = fitted;
            place = Saved.TryGetValue(key, out var saved)
                ? new(Fit(saved.Centre, standard, Canvas.Window) - home.Centre, saved.Zoom, saved.Opacity) : ControlPlace.Default;
            Stand();
            // In a smaller window it keeps its size, and stands where the game has it.
            if (!UIInCanvas())
            {
                Place = place with { Moved = default };
                MoveIn();
            }
        }
        Stand();
    }

    /// <summary>While controls are arranged some are there that this car lacks. A group that grows by them does so upwards, and from where it is.</summary>
    void Stand()
    {
        var grown = (Widget.Box.Size - home.Size) / 2 * place.Zoom;
        (Widget.Zoom, Widget.Opacity) = (place.Zoom, place.Opacity);
        Widget.Moved = home.Centre + place.Moved - Widget.Box.Centre + new Vector2(grown.X, -grown.Y);
    }

    static Vector2 Fit(Vector2 place, Vector2 from, Vector2 to) => new(Fit(place.X, from.X, to.X), Fit(place.Y, from.Y, to.Y));

    /// <summary>What is near the middle stays there, or it would belong to an edge on the way back.</summary>
    static float Fit(float place, float from, float to) =>
        place < from / 3 ? MathF.Min(place, to / 3 - 1)
        : place > from * 2 / 3 ? to - MathF.Min(from - place, to / 3 - 1)
        : Math.Clamp(place - from / 2 + to / 2, to / 3, to * 2 / 3);
}
