using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Adds to the save what support gives back, and what a code has brought. The server offers it until it hears that it is here.</summary>
public sealed class DataRestore : Component
{
    const int Remembered = 20;

    public static DataToRestore? dataToRestore { get; set; }

    /// <summary>Tells the player what has come.</summary>
    public static Action<DataToRestore>? Shows { get; set; }

    protected override async void OnEnabled()
    {
        if (dataToRestore is not { } grant) return;
        dataToRestore = null;
        bool isNew = !Database.Instance.RestoredGifts.Contains(grant.id);
        if (isNew) Give(grant);
        // The server finds its number there, if it takes this save.
        PlayerManager.SaveUserData();
        if (isNew) Shows?.Invoke(grant);
        await API.EmitDataRestore(grant.id).OrNone();
    }

    /// <summary>Gift and number are one save, so it comes once, whatever is lost on the way.</summary>
    static void Give(DataToRestore grant)
    {
        Log.Info("Data restoration request has arrived, restoring data");
        var save = Database.Instance;
        save.RestoredGifts = [.. save.RestoredGifts.TakeLast(Remembered - 1), grant.id];
        save.Cash += grant.cash;
        save.Gold += grant.gold;
        save.Xp += grant.xp;
        InAppPurchaseProcess.GrantCars((grant.cars ?? []).Select(car => car == Database.FormerIdOfF488 ? "f488" : car));
        save.Save(true);
    }
}
