using Quarv.Engine;

namespace Quarv;

/// Snow over the winter maps.
public static class WinterSeasonController
{
    /// The player has switched snow or wet roads.
    public static Signal SnowUpdateEvent = new();
}
