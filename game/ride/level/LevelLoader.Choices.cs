using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// <summary>The same two keys tell the winter what to show.</summary>
    const string Snow = "SnowEffect2025_2026", WetRoads = "SnowWet2025";

    /// <summary>Names over the others' cars, until the scene ends.</summary>
    public bool showName { get; private set; } = true;

    public static bool SnowOn => Prefstore.GetInt(Snow, 1) == 1;
    public static bool WetOn => Prefstore.GetInt(WetRoads) == 1;

    /// <summary>The player's own name over his car, and over him while he walks.</summary>
    public void ChangeMyTitle()
    {
        if (activeCar is not { } car) return;
        Save.ShowOnlineHolder = !Save.ShowOnlineHolder;
        NameSyncer.Of(car)?.OpenCloseMyTitle(Save.ShowOnlineHolder);
    }

    public void OpenCloseOtherPlayerNames()
    {
        showName = !showName;
        foreach (var player in Players.All) NameSyncer.Of(player.playerObj)?.OpenCloseName();
    }

    /// <summary>Without snow the roads are dry, too.</summary>
    public void ChangeSnow() => SetWinter(!SnowOn, WetOn && !SnowOn);
    public void ChangeSnowWet() => SetWinter(SnowOn, !WetOn);

    static void SetWinter(bool snow, bool wet)
    {
        Prefstore.SetInt(Snow, snow ? 1 : 0);
        Prefstore.SetInt(WetRoads, wet ? 1 : 0);
        Prefstore.Save();
        WinterSeasonController.SnowUpdateEvent.Raise();
    }

    public void ChangeDragRaceRequest() => DragRaceTest.dragRaceOptionsValue = !DragRaceTest.dragRaceOptionsValue;

    /// <summary>People and animals on the street.</summary>
    public void ChangePublicState()
    {
        Save.IsOpenPublic = !Save.IsOpenPublic;
        Assets.Load<GameEvent>("Events/OpenClosePublic")?.Raise();
    }

    public void ChangePoliceState() => Save.IsPolice = !Save.IsPolice;
    public void ChangeSmokeState() => Save.UseSmokeEffect = !Save.UseSmokeEffect;
    public void ChangeShowDecalsState() => Save.ShowDecals = !Save.ShowDecals;

    public void ChangeDriverState()
    {
        if (!MayShowDriver) return;
        Save.UseDriver = !Save.UseDriver;
        activeCar?.Get<CarBodyController>()?.ChangedDriver();
    }

    /// <summary>0 slides and keeps its place, 1 springs back.</summary>
    public void GazTipi(int i) => Save.GasType = i;
    public void FrenTipi(int i) => Save.BrakeType = i;

    public void SetParkSensor() => Save.Sensor = !Save.Sensor;
    public void SetVibrate() => Save.VibrationPermission = 1;
    public void SetNoVibrate() => Save.VibrationPermission = 0;
}
