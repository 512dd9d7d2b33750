using System.Numerics;

namespace Quarv.Engine;

public abstract partial class Widget
{
    /// <summary>Set while its object carries a pointer component that is on.</summary>
    internal Pointer? Pointer { get => field.Live(); set; }

    /// <summary>The part of the window that looks different while the pointer is on it.</summary>
    internal virtual Box LitBox => InWindow().Inset(-4);

    /// <summary>Stops touches, so that nothing below it gets them.</summary>
    public virtual bool Solid => Pointer is not null || Covers;

    /// <summary>Nothing that lies below it is reached by hand or key.</summary>
    public bool Covers { get; set; }

    /// <summary>Its parts get no touches; for controls that are being arranged, or wait.</summary>
    public bool Sealed { get; set; }

    /// <summary>Parts outside its rectangle are neither seen nor touched.</summary>
    protected virtual bool Cuts => false;

    /// <summary>The topmost widget at a point that stops touches.</summary>
    internal Widget? Under(Vector2 point)
    {
        if (Opacity <= 0) return null;
        point = Inward(point);
        if (Cuts && !Box.Holds(point)) return null;
        for (int i = Parts.Count - 1; i >= 0 && !Sealed; i--)
            if (Parts[i].Under(point) is { } hit) return hit;
        return Solid && Box.Holds(point) ? this : null;
    }

    /// <summary>Whether keys can reach it.</summary>
    public virtual bool TakesFocus => false;

    /// <summary>Here the keys drive the game: of all that lies within, only what is written in takes the focus.</summary>
    public bool KeysDrive { get; set; }

    /// <summary>Where the keys begin on its page.</summary>
    public bool FocusFirst { get; set; }

    /// <summary>A key while it has the focus; true when it had a use for it.</summary>
    protected internal virtual bool OnKey(KeyPress key) => false;

    protected internal virtual void OnTyped(string text) { }
}
