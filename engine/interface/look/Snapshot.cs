using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The blurred picture of what lay behind a widget when it was first drawn with it.</summary>
public sealed class Snapshot
{
    internal RenderTexture2D? Picture { get; set; }

    /// <summary>Whoever made it frees it when it is no longer shown.</summary>
    public void Free()
    {
        if (Picture is { } picture) Raylib.UnloadRenderTexture(picture);
        Picture = null;
    }
}

/// <summary>Shows a snapshot in place of what lies behind. It stays still when the panel around it moves.</summary>
public sealed class Blurred : Widget
{
    static readonly List<Blurred> shown = [];

    /// <summary>While one covers the whole window, nobody sees the world, and it need not be drawn.</summary>
    public static bool HidesWorld => shown.Exists(picture => picture.Snapshot?.Picture is not null && picture.FillsWindow());

    public Snapshot? Snapshot { get; set; }

    protected override void OnEnabled() => shown.Add(this);
    protected override void OnDisabled() => shown.Remove(this);

    protected override void Draw(Painter painter)
    {
        if (Snapshot is { } snapshot) painter.Behind(snapshot, Box, InWindow());
    }

    bool FillsWindow()
    {
        for (Widget? place = this; place is not null; place = place.Parent)
            if (place.Opacity < 1) return false;
        var (box, window) = (InWindow(), Canvas.Window);
        return box.X < 1 && box.Y < 1 && box.Right > window.X - 1 && box.Bottom > window.Y - 1;
    }
}
