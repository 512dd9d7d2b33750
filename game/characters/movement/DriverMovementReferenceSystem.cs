using Quarv.Engine;

namespace Quarv;

/// <summary>What belongs to a map and is wanted by those who come with its mode.</summary>
public sealed class DriverMovementReferenceSystem : SingletonBehaviour<DriverMovementReferenceSystem>
{
    public static DriverMovementReferenceSystem? instance => Instance;

    /// <summary>Brings the mode, and hides the map until then.</summary>
    public LoadAdditive? loadAdditive { get => field.Live(); init; }
}
