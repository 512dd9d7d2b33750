using System.Numerics;

namespace Quarv.Engine;

/// <summary>Finds room near the upper middle of the window for what comes unasked, so that it lies on nothing that one reads.</summary>
public static class FreePlace
{
    /// <summary>The part of the window that something has to be smaller than, to be read and not to be looked through.</summary>
    const float Largest = 0.3f;

    /// <summary>How far down and aside it may go.</summary>
    const float Lowest = 0.5f, Aside = 0.25f;

    /// <param name="own">What looks for its place.</param>
    /// <param name="now">Where it lies already: it stays as long as that is free.</param>
    /// <returns>Its upper left corner, or none while all is taken.</returns>
    public static Vector2? Find(Vector2 size, Widget own, Vector2? now = null)
    {
        var (window, taken) = (Canvas.Window, new List<Box>());
        foreach (var canvas in Canvas.Shown)
            if (!canvas.IsInWorld) Gather(canvas, own, taken);
        if (now is { } place && IsFree(place)) return now;
        float middle = (window.X - size.X) / 2;
        foreach (float y in taken.Select(box => box.Bottom).Append(Space.Edge).Where(y => y >= Space.Edge && y < Lowest * window.Y).Order())
            foreach (float x in taken.SelectMany(box => (float[])[box.X - size.X, box.Right]).Append(middle).OrderBy(x => MathF.Abs(x - middle)))
                if (MathF.Abs(x - middle) < Aside * window.X && IsFree(new(x, y))) return new(x, y);
        return null;

        bool IsFree(Vector2 at) => at.X >= Space.Edge && at.X + size.X <= window.X - Space.Edge
            && !taken.Exists(box => box.X < at.X + size.X && box.Right > at.X && box.Y < at.Y + size.Y && box.Bottom > at.Y);
    }

    /// <summary>Its parts lie within it, so they are asked only where it shows nothing itself.</summary>
    static void Gather(Widget widget, Widget own, List<Box> taken)
    {
        if (widget == own || widget.Opacity <= 0.05f) return;
        if (widget.IsRead && widget.InWindow() is { W: > 0, H: > 0 } box && box.W * box.H < Largest * Canvas.Window.X * Canvas.Window.Y)
            taken.Add(box.Inset(-Space.S));
        else
            foreach (var part in widget.Parts) Gather(part, own, taken);
    }
}
