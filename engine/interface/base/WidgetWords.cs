namespace Quarv.Engine;

/// <summary>What can be said of any widget, as a chain behind its call.</summary>
public static class WidgetWords
{
    public static T Wide<T>(this T widget, float width) where T : Widget { widget.SetSize(width, null); return widget; }
    /// <summary>This wide, or less where room is short.</summary>
    public static T UpTo<T>(this T widget, float width) where T : Widget { widget.SetSize(width, null, true); return widget; }
    public static T High<T>(this T widget, float height) where T : Widget { widget.SetSize(null, height); return widget; }
    public static T Sized<T>(this T widget, float width, float height) where T : Widget { widget.SetSize(width, height); return widget; }
    public static T Grow<T>(this T widget, float share = 1) where T : Widget { widget.Share = share; return widget; }
    public static T Anchored<T>(this T widget, Anchor anchor) where T : Widget { widget.Anchor = anchor; return widget; }
    public static T Named<T>(this T widget, string name) where T : Widget { widget.Name = name; return widget; }
    public static T Faded<T>(this T widget, float opacity) where T : Widget { widget.Opacity = opacity; return widget; }
    /// <summary>The keys begin here when its page opens.</summary>
    public static T First<T>(this T widget) where T : Widget { widget.FocusFirst = true; return widget; }
    /// <summary>Begins with its object switched off.</summary>
    public static T Hidden<T>(this T widget) where T : Widget { widget.StartsHidden = true; return widget; }
    public static T With<T>(this T widget, Component component) where T : Widget { widget.Accompany(component); return widget; }

    /// <summary>Follows a value of the game without any update code elsewhere.</summary>
    public static T Always<T>(this T widget, Action<T> update) where T : Widget => widget.With(new Always(() => update(widget)));

    /// <summary>Follows the hand.</summary>
    public static T Draggable<T>(this T widget) where T : Widget => widget.Drags(touch => widget.Moved += touch.Step * widget.Zoom);

    /// <summary>Drags on any widget, in the widget's own units.</summary>
    public static T Drags<T>(this T widget, Action<Touch> drag) where T : Widget
    {
        var pointer = new Pointer { TakesDrags = true };
        pointer.Dragged += drag;
        return widget.With(pointer);
    }
}
