using Quarv.Engine;

namespace Quarv;

/// <summary>Hands every player the package cars that his save lacks.</summary>
public sealed class PackageCars : Component
{
    protected override void OnStarted() => InAppPurchaseProcess.GrantCars(GameConfigs.InAppPackCars);
}
