using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Tells whoever finds his car on a road all of a sudden how it came there.</summary>
sealed class WayBackNews : Component
{
    protected override void OnEnabled()
    {
        StuckCar.Freed += TellFreed;
        CarRecovery.Returned += TellReturned;
    }

    protected override void OnDisabled()
    {
        StuckCar.Freed -= TellFreed;
        CarRecovery.Returned -= TellReturned;
    }

    static void TellFreed() => Tell("Your errand goes on");
    static void TellReturned(bool fromWater) => Tell(fromWater ? "Your car was in the water" : "The land ends out there");

    /// <summary>Whoever has got out of a sinking car stands in the water still.</summary>
    static void Tell(Phrase why) => Scenes.Find<Toasts>()?.Show(Icons.Road, ThisPlayer.IsOut ? "Your car is back on the road" : "You are back on the road", why);
}
