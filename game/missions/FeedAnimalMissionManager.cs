using Quarv.Engine;

namespace Quarv;

/// <summary>Animals that wait for their feed, which is brought by trailer.</summary>
public sealed class FeedAnimalMissionManager : Component
{
    /// <summary>The mission lends the player a trailer (true), or takes it back.</summary>
    public static Signal<bool> FeedAnimalsMissionEvent = new();
}
