using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Adds what support gives back to the save, as soon as the server says that it was not taken yet.</summary>
public sealed class DataRestore : Component
{
    public static DataToRestore? dataToRestore { get; set; }

    protected override async void OnEnabled()
    {
        if (dataToRestore is not { } grant || await API.EmitDataRestore().OrNone() is not { Success: true }) return;
        Log.Info("Data restoration request has arrived, restoring data");
        dataToRestore = null;
        var save = Database.Instance;
        save.Cash += grant.cash;
        save.Gold += grant.gold;
        save.Xp += grant.xp;
        InAppPurchaseProcess.GrantCars((grant.cars ?? []).Select(car => car == Database.FormerIdOfF488 ? "f488" : car));
        save.Save(true);
        PlayerManager.SaveUserData();
    }
}
