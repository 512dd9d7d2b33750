using Quarv.Engine;

namespace Quarv;

/// <summary>Hands every player the cars that his save lacks: those of the package, and those that he only has a record of.</summary>
public sealed class PackageCars : Component
{
    protected override void OnStarted() => InAppPurchaseProcess.GrantCars(GameConfigs.InAppPackCars.Concat(Database.Instance.CarCustomizationInfos.Keys));
}
