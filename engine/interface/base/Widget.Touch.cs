using System.Numerics;

namespace Quarv.Engine;

public abstract partial class Widget
{
    /// Set while its object carries a pointer component that is on.
    internal Pointer? Pointer { get => field.Live(); set; }

    /// Stops touches, so that nothing below it gets them.
    public virtual bool Solid => Pointer is not null || Covers;

    /// Nothing that lies below it is reached by hand or key.
    public bool Covers { get; set; }

    /// Its parts get no touches; for controls that are being arranged, or wait.
    public bool Sealed { get; set; }

    /// Parts outside its rectangle are neither seen nor touched.
    protected virtual bool Cuts => false;

    /// The topmost widget at a point that stops touches.
    internal Widget? Under(Vector2 point)
    {
        if (Opacity <= 0) return null;
        point = Inward(point);
        if (Cuts && !Box.Holds(point)) return null;
        for (var i = Parts.Count - 1; i >= 0 && !Sealed; i--)
            if (Parts[i].Under(point) is { } hit) return hit;
        return Solid && Box.Holds(point) ? this : null;
    }

    /// Whether keys can reach it.
    public virtual bool TakesFocus => false;

    /// Here the keys drive the game: of all that lies within, only what is written in takes the focus.
    public bool KeysDrive { get; set; }

    /// Where the keys begin on its page.
    public bool FocusFirst { get; set; }

    /// A key while it has the focus; true when it had a use for it.
    protected internal virtual bool OnKey(KeyPress key) => false;

    protected internal virtual void OnTyped(string text) { }
}
