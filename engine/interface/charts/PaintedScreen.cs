namespace Quarv.Engine;

/// <summary>A picture in the world that is painted as the interface is, some times a second while it is shown.</summary>
public sealed class PaintedScreen(RenderTarget target, Action<Painter, Box> paint) : ShownComponent<PaintedScreen>
{
    const float Lasts = 0.1f;

    double until;
    string? told;

    internal static void PaintAll(Painter painter)
    {
        foreach (var screen in Shown)
        {
            if (Clock.RealTime < screen.until) continue;
            screen.until = Clock.RealTime + Lasts;
            try { painter.Onto(screen.Target, screen.paint); }
            catch (Exception error) { Log.ErrorOnce($"The picture on '{screen.Object.Name}'", error, ref screen.told); }
        }
    }

    readonly Action<Painter, Box> paint = paint;

    public RenderTarget Target => target;

    protected override void OnDestroyed() => target.Free();
}
