using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where the hand is in the widget's own space, how far it moved since the last frame, and since it went down.</summary>
public readonly record struct Touch(Vector2 At, Vector2 Step, Vector2 Way);

/// <summary>Pointer events of the widget on the same object. May be added to any widget at any time.</summary>
public sealed class Pointer : Component
{
    public Signal<Touch> Down = new(), Up = new(), Clicked = new();
    public Signal<Touch> DragBegan = new(), Dragged = new(), DragEnded = new();
    public Signal Entered = new(), Left = new();
    public Signal<float> Wheeled = new();

    /// <summary>Takes drags that begin on it or on a part of it. Without it they go to the next widget above, such as a list.</summary>
    public bool TakesDrags { get; set; }
    public bool TakesWheel { get; set; }

    public bool Over { get; internal set; }
    public bool Held { get; internal set; }

    internal Widget? Widget => Object.Get<Widget>();

    protected override void OnEnabled()
    {
        if (Widget is { } widget) widget.Pointer = this;
    }

    protected override void OnDisabled()
    {
        (Over, Held) = (false, false);
        // Another one on the same object, such as that of the control itself, takes over again.
        if (Widget is { } widget && widget.Pointer == this)
            widget.Pointer = Object.Components.OfType<Pointer>().FirstOrDefault(other => other != this && other.Enabled);
    }
}
