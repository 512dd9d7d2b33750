using Raylib_cs;

namespace Quarv.Engine;

/// The blurred picture of what lay behind a widget when it was first drawn with it.
public sealed class Snapshot
{
    internal RenderTexture2D? Picture { get; set; }

    /// Whoever made it frees it when it is no longer shown.
    public void Free()
    {
        if (Picture is { } picture) Raylib.UnloadRenderTexture(picture);
        Picture = null;
    }
}

/// Shows a snapshot in place of what lies behind. It stays still when the panel around it moves.
public sealed class Blurred : Widget
{
    public Snapshot? Snapshot { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Snapshot is { } snapshot) painter.Behind(snapshot, Box, InWindow());
    }
}
