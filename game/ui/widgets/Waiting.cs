using Quarv.Engine;

namespace Quarv;

/// <summary>Closes its waiting panel when nothing came for too long.</summary>
public sealed class WaitingHandler : Component
{
    const float Seconds = 5;

    protected override void OnEnabled() => After(Seconds, Close);
    protected override void OnDisabled() => Cancel(Close);

    void Close() => Object.Active = false;
}

/// <summary>Fills a picture clockwise once a second, again and again.</summary>
public sealed class WaitingAnim : Component
{
    float timeAnim;

    protected override void OnEnabled() => Show(0);
    protected override void OnDisabled() => Show(0);
    protected override void OnFrame() => Show(timeAnim >= 1 ? 0 : timeAnim + Clock.Delta);

    void Show(float time)
    {
        timeAnim = time;
        if (Object.Get<ImageBox>() is { } image) image.Amount = Math.Min(1, time);
    }
}
