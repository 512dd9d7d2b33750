using Quarv.Engine;

namespace Quarv;

/// Drives a car without a player.
public class VHC_AICarController : Component
{
    public static Signal<VHC_AICarController> OnVHCAISpawned = new(), OnVHCAIDestroyed = new();

    public VHC_CarControllerV3 Car => field ??= Object.Get<VHC_CarControllerV3>()!;
}
