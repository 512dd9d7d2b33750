namespace Quarv.Engine;

/// <summary>A page over the whole window: what lies below gets neither clicks nor keys, and has the focus back when it goes.</summary>
public class Cover : Widget
{
    static readonly HashSet<Cover> open = [];

    public Cover(params Widget[] layers) : base(layers) => Covers = true;

    /// <summary>Whether a page lies over the game, which gets no keys then.</summary>
    public static bool IsAnyOpen => open.Count > 0;

    public static IReadOnlyCollection<Cover> AllOpen => open;

    Widget? FocusBefore { get => field.Live(); set; }

    string? told;

    protected override void OnEnabled()
    {
        if (!Covers) return;
        open.Add(this);
        // What was only clicked shows no frame, so no key may press it again.
        FocusBefore = Focus.IsSeen || Focus.Current is TextField ? Focus.Current : null;
        Focus.Set(null, Focus.IsSeen);
    }

    protected override void OnDisabled()
    {
        open.Remove(this);
        if (Covers) Focus.Set(FocusBefore, Focus.IsSeen);
    }

    /// <summary>What fails on one page takes neither the others nor the game along.</summary>
    protected override void Arrange(Box box)
    {
        try { base.Arrange(box); }
        catch (Exception error) { Tell(error); }
    }

    protected override void Draw(Painter painter)
    {
        try { base.Draw(painter); }
        catch (Exception error) { Tell(error); }
    }

    void Tell(Exception error) => Log.ErrorOnce($"The page '{Object.Name}'", error, ref told);
}
