using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Opens and closes the widget on its object: fades, slides and grows it, also while the game is paused.
/// A closed one hides its object.
/// </summary>
public sealed class Opening(bool open = true) : Component
{
    public Signal<bool> Finished = new();

    float part;

    public float Duration { get; set; } = Pace.Arrive;
    public Vector2 From { get; set; }
    public float FromZoom { get; set; } = 1;
    public bool IsOpen { get; private set; } = open;

    public void Toggle() => Set(!IsOpen);
    public void Open() => Set(true);
    public void Close() => Set(false);

    /// <summary>Goes to a state at once.</summary>
    public void Jump(bool open)
    {
        IsOpen = open;
        Show(open ? 1 : 0);
        Object.Active = open;
    }

    void Set(bool open)
    {
        if (IsOpen == open) return;
        IsOpen = open;
        Object.Active = true;
    }

    protected override void OnCreated()
    {
        if (!IsOpen) Object.Active = false;
    }

    protected override void OnEnabled()
    {
        if (IsOpen) Show(0);
    }

    protected override void OnFrame()
    {
        int end = IsOpen ? 1 : 0;
        if (part == end) return;
        float step = Clock.RealDelta / MathF.Max(0.001f, Duration);
        Show(IsOpen ? MathF.Min(1, part + step) : MathF.Max(0, part - step));
        if (part != end) return;
        if (!IsOpen) Object.Active = false;
        Finished.Raise(IsOpen);
    }

    void Show(float now)
    {
        part = now;
        if (Object.Get<Widget>() is not { } widget) return;
        float eased = Ease.Out(part);
        widget.Opacity = eased;
        widget.Moved = From * (1 - eased);
        widget.Zoom = FromZoom + (1 - FromZoom) * eased;
    }
}
