using Quarv.Engine;

namespace Quarv;

/// Animals that wait for their feed, which is brought by trailer.
public sealed class FeedAnimalMissionManager : Component
{
    /// The mission lends the player a trailer (true), or takes it back.
    public static Signal<bool> FeedAnimalsMissionEvent = new();
}
