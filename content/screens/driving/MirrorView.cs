using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a mirror of the player's car sees, the wrong way round as in a mirror. Nothing while it is folded away.</summary>
public sealed class MirrorView(Func<VHC_Mirror?> mirror) : Widget
{
    const float CornerButtons = 500;

    readonly RenderTarget target = new(480, 150);

    /// <summary>In a narrow window both leave room for the buttons in the corner.</summary>
    protected override Vector2 Measure(Vector2 room) => new Vector2(1, 0.3125f) * MathF.Min(400, Canvas.Window.X / 2 - CornerButtons);

    protected override bool IsRead => mirror() is { Object.Shown: true };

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
