using Quarv.Engine;

namespace Quarv;

/// <summary>Tells that the player's own car stands there with its paint and parts.</summary>
public sealed class CarSpawnEvent : ListenerList<Action<VHC_CarControllerV3>>
{
    public void Raise(VHC_CarControllerV3 car)
    {
        foreach (var listener in Live()) listener.Call(car);
    }
}

/// <summary>Knows the cars of the scene, which of them the player drives, and the camera that follows it.</summary>
public sealed class VHC_SceneManager : SingletonBehaviour<VHC_SceneManager>
{
    public enum RecordMode { Neutral, Play, Record }

    public static CarSpawnEvent carSpawned = new();

    public VHC_CarControllerV3? activePlayerVehicle { get => field.Live(); set; }
    public VHC_Camera? activePlayerCamera { get => field.Live(); set; }
    public VHC_DashboardInputs? activePlayerCanvas { get => field.Live(); set; }

    /// <summary>Of the rig that follows the player; mirrors have cameras of their own.</summary>
    public Camera? mainCamera { get => field.Live() ?? activePlayerCamera?.cam; set; }

    /// <summary>The camera follows a newly announced car of the player.</summary>
    public bool autoSetCameraTarget = true;
    public bool disableUIWhenNoPlayer;
    public RecordMode recordMode;
    public float orgTimeScale = 1;
    public readonly List<VHC_CarControllerV3> allVehicles = [];

    readonly List<VHC_CarControllerV3> driving = [];
    int listed = -1;

    /// <summary>All cars of the scene that somebody drives, those of other players, too.</summary>
    public IReadOnlyList<VHC_CarControllerV3> Driving
    {
        get
        {
            if (listed == Clock.Frame) return driving;
            listed = Clock.Frame;
            driving.Clear();
            driving.AddRange(allVehicles);
            foreach (var player in Players.All)
                if (player.playerObj?.Get<VHC_CarControllerV3>() is { } car && !driving.Contains(car)) driving.Add(car);
            return driving;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (activePlayerCanvas, activePlayerCamera) = (Scenes.Find<VHC_DashboardInputs>(), Scenes.Find<VHC_Camera>());
        orgTimeScale = Clock.Scale;
        VHC_CarControllerV3.OnVHCPlayerSpawned += VHC_CarControllerV3_OnVHCSpawned;
        VHC_CarControllerV3.OnVHCPlayerDestroyed += VHC_CarControllerV3_OnVHCPlayerDestroyed;
        VHC_AICarController.OnVHCAISpawned += VHC_AICarController_OnVHCAISpawned;
        VHC_AICarController.OnVHCAIDestroyed += VHC_AICarController_OnVHCAIDestroyed;
        VHC_Camera.OnZarnCameraSpawned += VHC_Camera_OnZarnCameraSpawned;
    }

    protected override void OnDisabled()
    {
        VHC_CarControllerV3.OnVHCPlayerSpawned -= VHC_CarControllerV3_OnVHCSpawned;
        VHC_CarControllerV3.OnVHCPlayerDestroyed -= VHC_CarControllerV3_OnVHCPlayerDestroyed;
        VHC_AICarController.OnVHCAISpawned -= VHC_AICarController_OnVHCAISpawned;
        VHC_AICarController.OnVHCAIDestroyed -= VHC_AICarController_OnVHCAIDestroyed;
        VHC_Camera.OnZarnCameraSpawned -= VHC_Camera_OnZarnCameraSpawned;
    }

    protected override void OnFrame()
    {
        if (activePlayerCanvas is not { } dashboard) return;
        bool drives = activePlayerVehicle is { Enabled: true, canControl: true } car && car.Object.Shown;
        bool shown = !ThisPlayer.IsOut && (drives || !disableUIWhenNoPlayer);
        if (dashboard.Object.Active != shown) dashboard.Object.Active = shown;
    }

    public void VHC_CarControllerV3_OnVHCSpawned(VHC_CarControllerV3 car)
    {
        activePlayerVehicle = car;
        if (autoSetCameraTarget) SetVHCCameraTarget();
        Announce(car);
    }

    public void VHC_CarControllerV3_OnVHCPlayerDestroyed(VHC_CarControllerV3 car) => allVehicles.Remove(car);

    public void VHC_AICarController_OnVHCAISpawned(VHC_AICarController driver) => Announce(driver.carController);
    public void VHC_AICarController_OnVHCAIDestroyed(VHC_AICarController driver) => allVehicles.Remove(driver.carController);

    public void VHC_Camera_OnZarnCameraSpawned(SceneObject rig)
    {
        activePlayerCamera = rig.Get<VHC_Camera>() ?? activePlayerCamera;
        if (autoSetCameraTarget) SetVHCCameraTarget();
    }

    public void SetVHCCameraTarget()
    {
        if (activePlayerCamera is not { } camera || activePlayerVehicle is not { } car) return;
        bool othersToo = !Rooms.Inside || ModeManager.Played != ModeManager.Traffic;
        if (othersToo || Rooms.Owns(car.Object)) camera.SetTarget(car.Object);
    }

    public Camera? UpdateMainCamera() => mainCamera = activePlayerCamera?.cam ?? Scenes.Find<Camera>();

    void Announce(VHC_CarControllerV3 car)
    {
        if (!allVehicles.Contains(car)) allVehicles.Add(car);
    }
}
