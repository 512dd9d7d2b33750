using Quarv.Engine;

namespace Quarv.Content;

/// <summary>3, 2, 1, GO over the road, by a clock that all racers share.</summary>
/// <param name="left">Seconds to the start, below zero for those since then; none while nobody counts.</param>
sealed class StartCount : Widget
{
    const int Counted = 3;
    const float GoShown = 0.9f;

    readonly Func<float?> left;
    readonly Countdown digits;
    int said = Counted + 1;

    public StartCount(Func<float?> left)
    {
        this.left = left;
        digits = new(() => Math.Max(0, left() ?? 0), Counted, CountdownLook.Digit);
        Contains(digits);
    }

    protected override void OnFrame()
    {
        float now = left() ?? float.MaxValue;
        digits.Opacity = now is <= Counted and > -GoShown ? 1 : 0;
        int seconds = now <= -GoShown ? Counted + 1 : (int)Math.Clamp(MathF.Ceiling(now), 0, Counted + 1);
        if (seconds < said && said - seconds == 1) Sound.Play(Assets.Load<Clip>(seconds == 0 ? "Sounds/race/go" : "Sounds/race/count"));
        said = seconds;
    }
}
