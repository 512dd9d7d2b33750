using Quarv.Engine;

namespace Quarv;

/// <summary>Sells the cars of the garage.</summary>
public sealed class GarageStoreManager : Component
{
    /// <summary>For whoever gave the player cars or took some away.</summary>
    public void CarControl(bool carControl, string[] carName) => GarageManager.Instance?.carUIManager?.Car();

    /// <summary>Counts the owned cars for the missions that ask for them.</summary>
    public void GameMissionControlForCar() { }
}
