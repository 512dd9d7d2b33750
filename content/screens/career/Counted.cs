using Quarv.Engine;

namespace Quarv.Content;

/// <summary>3, 2, 1, GO over the road, while the camera comes round from the rival to behind the own car.</summary>
sealed class Counted : Widget
{
    const float FromAhead = 172, ComesRound = 1.6f, GoShown = 0.9f;

    readonly Countdown digits;

    public Counted()
    {
        digits = new(() => race?.UntilStart ?? 0, RacingManager.Countdown, CountdownLook.Digit);
        Contains(digits);
    }

    RacingManager? race { get => field.Live(); set; }

    public void Watch(RacingManager begun)
    {
        race = begun;
        begun.countdownEvent += () => Sound.Play(Assets.Load<Clip>(begun.HasBegun ? "Sounds/race/go" : "Sounds/race/count"));
    }

    protected override void OnFrame()
    {
        float left = race?.UntilStart ?? -GoShown;
        digits.Opacity = left <= RacingManager.Countdown && left > -GoShown ? 1 : 0;
        if (left > 0) VHC_SceneManager.Instance?.activePlayerCamera?.OrbitX = FromAhead * Ease.Out(left / ComesRound);
    }
}
