namespace Quarv.Engine;

/// A page over the whole window: what lies below gets neither clicks nor keys, and has the focus back when it goes.
public class Cover : Widget
{
    public Cover(params Widget[] layers) : base(layers) => Covers = true;

    Widget? FocusBefore { get => field.Live(); set; }

    protected override void OnEnabled()
    {
        if (!Covers) return;
        FocusBefore = Focus.Current;
        Focus.Set(null, Focus.IsSeen);
    }

    protected override void OnDisabled()
    {
        if (Covers) Focus.Set(FocusBefore, Focus.IsSeen);
    }
}
