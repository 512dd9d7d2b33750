using Quarv.Engine;

namespace Quarv;

/// Hands every player the package cars that his save lacks.
public sealed class PackageCars : Component
{
    protected override void OnStarted() => InAppPurchaseProcess.GrantCars(GameConfigs.InAppPackCars);
}
