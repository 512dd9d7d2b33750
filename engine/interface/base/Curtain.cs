using Raylib_cs;

namespace Quarv.Engine;

/// <summary>
/// A picture over everything: what opens behind it gets no key either, not even Escape, until one can see it. It comes and goes through black, so that
/// nobody sees two places at once.
/// </summary>
public sealed class Curtain : Cover
{
    public Curtain(params Widget[] layers) : base(layers) => this.With(new Back(() => { }) { IsLast = true });

    protected override float Covering => 1;

    protected override void Draw(Painter painter)
    {
        if (Opacity < 1) painter.Fill(Box, 0, new Color(0f, 0f, 0f, MathF.Min(2 * Opacity, 1)));
        if (Opacity <= 0.5f) return;
        using (painter.Fade(2 * Opacity - 1)) DrawParts(painter);
    }
}
