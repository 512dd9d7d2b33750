using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// What a mirror of the player's car sees, the wrong way round as in a mirror. Nothing while it is folded away.
public sealed class MirrorView(Func<VHC_Mirror?> mirror) : Widget
{
    readonly RenderTarget target = new(480, 150);

    protected override Vector2 Measure(Vector2 room) => new(400, 125);

    protected override void OnFrame()
    {
        if (mirror() is { Object.Shown: true } seen) seen.cam.Target ??= target;
    }

    protected override void Draw(Painter painter)
    {
        if (mirror() is not { Object.Shown: true }) return;
        painter.Shadow(Box, Corner.S, 30, Colours.Black.At(0.5f));
        painter.Picture(target, Box, mirrored: true);
        painter.Edge(Box, Corner.S, Colours.Hex(0x11151F), width: 6);
    }

    protected override void OnDestroyed() => target.Free();
}
