using Quarv.Engine;

namespace Quarv;

/// <summary>Snow over the winter maps.</summary>
public static class WinterSeasonController
{
    /// <summary>The player has switched snow or wet roads.</summary>
    public static Signal SnowUpdateEvent = new();
}
