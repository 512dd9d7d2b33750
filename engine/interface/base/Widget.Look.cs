using System.Numerics;

namespace Quarv.Engine;

/// <summary>What comes on top of the layout: shift, size, fading. It needs no new layout, and touches follow it.</summary>
public abstract partial class Widget
{
    public Vector2 Moved { get; set; }

    /// <summary>Grows or shrinks it with all its parts around its middle.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Fades it with all its parts. What is gone takes no touches.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>How much of it is drawn, for those that fade in a way of their own.</summary>
    protected virtual float Covering => Opacity;

    /// <summary>Shows something by itself that other things should not lie on.</summary>
    protected internal virtual bool IsRead => false;

    internal void Paint(Painter painter)
    {
        if (Opacity <= 0 || !painter.Sees(Box, Moved)) return;
        using var faded = painter.Fade(Covering);
        if (Moved == Vector2.Zero && Zoom == 1) Draw(painter);
        else
            using (painter.Shift(Moved.X, Moved.Y))
            using (painter.Zoom(Box.Centre, Zoom))
                Draw(painter);
    }

    protected virtual void Draw(Painter painter) => DrawParts(painter);

    protected void DrawParts(Painter painter)
    {
        foreach (var part in Parts) part.Paint(painter);
    }

    /// <summary>From the space around the widget into its own.</summary>
    public Vector2 Inward(Vector2 point) => (point - Moved - Box.Centre) / MathF.Max(0.01f, Zoom) + Box.Centre;

    /// <summary>From the window into its own space, through all that moves or zooms it.</summary>
    public Vector2 FromWindow(Vector2 point) => Inward(Parent?.FromWindow(point) ?? point);

    /// <summary>Its rectangle as it is seen in the window.</summary>
    public Box InWindow()
    {
        var (from, to) = (new Vector2(Box.X, Box.Y), new Vector2(Box.Right, Box.Bottom));
        for (var place = this; place is not null; place = place.Parent)
        {
            from = (from - place.Box.Centre) * place.Zoom + place.Box.Centre + place.Moved;
            to = (to - place.Box.Centre) * place.Zoom + place.Box.Centre + place.Moved;
        }
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }
}
