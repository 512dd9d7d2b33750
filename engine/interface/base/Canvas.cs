using System.Numerics;

namespace Quarv.Engine;

/// <summary>The root of a widget tree. It covers the window and is drawn over the canvases of a lower order.</summary>
public sealed class Canvas : Cover
{
    static readonly List<Canvas> shown = [];

    readonly int order;
    int fitted = -1;

    public Canvas(int order, params Widget[] layers) : base(layers) => (this.order, Covers) = (order, false);

    /// <summary>Pixels of one design unit: always 1080 units high, and never less than 1440 wide.</summary>
    public static float Scale { get; private set; } = 1;
    public static Vector2 Window { get; private set; } = new(1920, 1080);

    /// <summary>The part of the window that no edge of the screen covers; on a desktop, all of it.</summary>
    public static Box SafeArea => new(0, 0, Window.X, Window.Y);

    /// <summary>From back to front.</summary>
    public static IReadOnlyList<Canvas> Shown => shown;
    /// <summary>All others are neither seen nor touched, until a page opens.</summary>
    public static Canvas? Alone { get => field.Live(); set; }

    public static Canvas? Top => shown.Count > 0 ? shown[^1] : null;

    /// <summary>How far away lies what it tells about; of one order the nearest is seen whole.</summary>
    public float Away { get; set; }

    /// <summary>Its parts are tied to things in the world, and pass.</summary>
    internal bool IsInWorld => order < 0;

    /// <summary>Blurs all below it and keeps touches from it.</summary>
    public bool Veils { get => Covers; init => Covers = value; }

    public static void SetWindow(int width, int height)
    {
        Scale = MathF.Min(height / 1080f, width / 1440f);
        Window = new Vector2(width, height) / Scale;
    }

    /// <summary>Brings all rectangles up to date. Lists make their rows while they are placed, so it may take a second round.</summary>
    public static void FitAll()
    {
        // They lie in order already but for a pair or two.
        for (int i = 1; i < shown.Count; i++)
            for (int j = i; j > 0 && shown[j - 1].order == shown[j].order && shown[j - 1].Away < shown[j].Away; j--)
                (shown[j - 1], shown[j]) = (shown[j], shown[j - 1]);
        foreach (var canvas in shown) canvas.Fit();
    }

    bool IsLeftOut => Alone is { } alone && alone != this && !IsAnyOpen;

    public new void Paint(Painter painter)
    {
        if (!IsLeftOut) base.Paint(painter);
    }

    internal static Widget? Topmost(Vector2 at)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (!shown[i].IsLeftOut && shown[i].Under(at) is { } hit) return hit;
        return null;
    }

    void Fit()
    {
        for (int round = 0; round < 4; round++)
        {
            if (Gather()) Layout.Refit();
            if (fitted == Layout.Moves && Box.Size == Window) return;
            fitted = Layout.Moves;
            Place(new(0, 0, Window.X, Window.Y));
        }
    }

    protected override void OnEnabled()
    {
        int above = shown.FindIndex(other => other.order > order);
        shown.Insert(above < 0 ? shown.Count : above, this);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        shown.Remove(this);
        base.OnDisabled();
    }
}
