using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum CameraMode { TPS, FPS, WHEEL, FIXED, CINEMATIC, TOP, FRONT }

/// <summary>Follows the player's car in the view that he chose last. It sits on a rig: rig, pivot that shakes, holder, camera.</summary>
public sealed partial class VHC_Camera : Component
{
    public const int Views = 6;

    public static bool IsLookingBack;
    public static Signal<bool> OnLookBackEvent = new();
    public static Signal<SceneObject> OnZarnCameraSpawned = new();

    /// <summary>False switches the rendering camera's object off and stops all work.</summary>
    public bool isRendering = true;
    public VHC_CarControllerV3? playerCar { get => field.Live(); set; }
    public RigidBody? _playerRigid { get => field.Live(); set; }
    public float _playerSpeed;
    public Camera cam = null!;
    public SceneObject pivot = null!;
    public SceneObject? pivotC { get => field.Live(); set; }
    public CameraMode cameraMode;

    public bool useTopCameraMode, useHoodCameraMode = true, useOrbitInTPSCameraMode, useOrbitInHoodCameraMode = true;
    public bool useWheelCameraMode = true, useFixedCameraMode = true, useCinematicCameraMode, useOrthoForTopCamera = true;

    public Vector3 topCameraAngle = new(45, 45, 0);
    public float maximumZDistanceOffset = 10, topCameraDistance = 100, minimumOrtSize = 10, maximumOrtSize = 20;
    float _distanceOffset;

    /// <summary>Metres higher, to look over what the car pulls.</summary>
    public float OverLoad { get; set; }

    public float TPSDistance = 6, TPSHeight = 1.5f, TPSRotationDamping = 3;
    public float TPSTiltMaximum = 15, TPSTiltMultiplier = 1, TPSYawAngle, TPSPitchAngle = 10;
    public bool TPSFreeRotation;
    public float TargetFieldOfView = 60, TPSMinimumFOV = 50, TPSMaximumFOV = 60, hoodCameraFOV = 65, wheelCameraFOV = 60;
    public float nearDistance = 1.43f, nearHeight = 0.8f, farDistance = 1.08f, farHeight = 1.01f;

    /// <summary>The view of the six that is shown.</summary>
    public int cameraSwitchCount;

    public float OrbitX, OrbitY, minOrbitY, maxOrbitY = 80, minOrbitX = -100, maxOrbitX = 100, orbitXSpeed = 10, orbitYSpeed = 10;

    public bool isPhotoMode, isPhotoModeFov, isBus;
    public Vector3 distanceCameraPhotoMode;
    public float distance;

    public SceneObject? CameraChangeButonu { get => field.Live(); set; }
    GameEvent? highQuality { get => field.Live(); set; }
    GameEvent? lowQuality { get => field.Live(); set; }
    GameEvent? hideHead { get => field.Live(); set; }
    GameEvent? showHead { get => field.Live(); set; }

    VHC_HoodCamera? _hoodCam { get => field.Live(); set; }
    VHC_WheelCamera? _wheelCam { get => field.Live(); set; }
    VHC_FixedCamera? _fixedCam { get => field.Live(); set; }
    VHC_CinematicCamera? _cinematicCam { get => field.Live(); set; }

    public VHC_Settings VhcSettings => field ??= VHC_Settings.Instance;

    protected override void OnCreated()
    {
        cam = Object.GetBelow<Camera>(hiddenToo: true)!;
        (highQuality, lowQuality) = (Assets.Load<GameEvent>("Events/HighQuality"), Assets.Load<GameEvent>("Events/LowQuality"));
        (hideHead, showHead) = (Assets.Load<GameEvent>("Events/hideHead"), Assets.Load<GameEvent>("Events/showHead"));
    }

    protected override void OnEnabled() => OnZarnCameraSpawned.Raise(Object);

    public void SetTarget(SceneObject player)
    {
        // A car that was put back stays in the picture.
        if (isPhotoModeFov && playerCar?.Object == player) return;
        playerCar = player.Get<VHC_CarControllerV3>();
        if (player.Get<CarBodyController>() is null) ConfigureNearClip();
        GetTarget();
        // The own car is all that a shared map waits for.
        if (Rooms.Inside && Rooms.Owns(player) && ModeManager.Played == ModeManager.FreeRide)
            DriverMovementReferenceSystem.Instance?.loadAdditive?.CloseCanvas();
    }

    public void GetTarget()
    {
        if (playerCar is not { } car) return;
        if (car.Object.Get<VHC_CameraConfig>() is { } config) (TPSDistance, TPSHeight) = (config.distance, config.height);
        _playerRigid = car.Object.Get<RigidBody>();
        (_hoodCam, _wheelCam) = (car.Object.GetBelow<VHC_HoodCamera>(hiddenToo: true), car.Object.GetBelow<VHC_WheelCamera>(hiddenToo: true));
        (_fixedCam, _cinematicCam) = (VHC_FixedCamera.Instance, VHC_CinematicCamera.Instance);
        var pose = car.Object.WorldPose;
        Object.WorldPose = Pose.Identity with { Position = pose.Position, Rotation = pose.Rotation * Euler.ToRotation(new(10, 0, 0)) };
        _currentRotation = pose.Rotation;

        staysInSeat = IsSeatAlone;
        RadioSystem.Instance?.ChangedCamera();
        if (staysInSeat) ShowFirstPersonLevel();
        else ShowChosen();
    }

    /// <summary>Some levels are driven from the seat alone. Whoever tries a car in the menu plays none, whatever he has played last.</summary>
    public static bool IsSeatAlone =>
        AllCarsTestDrive.Instance is null && Prefstore.GetString("LoadingLevel", "st1").StartsWith("co", StringComparison.Ordinal);

    /// <summary>The view that the player chose last, unless the level leaves him no choice.</summary>
    public void ShowChosen()
    {
        if (staysInSeat) return;
        cameraSwitchCount = Math.Clamp(Database.Instance.CurrentCamera, 0, Views) - 1;
        ChangeCamera();
    }

    void ShowFirstPersonLevel()
    {
        ChangeCamera(CameraMode.TPS);
        ChangeCamera(CameraMode.FPS);
        if (CameraChangeButonu is { } button) button.Active = false;
    }

    public void Show() => showHead?.Raise();
    public void Hide() => hideHead?.Raise();

    public static void TriggerLookBack(bool state)
    {
        IsLookingBack = state;
        OnLookBackEvent.Raise(state);
    }

    /// <summary>Of the way that is left, at so many times its length a second.</summary>
    static float Part(float rate) => 1 - MathF.Exp(-rate * Clock.Delta);

    public void ConfigureNearClip() => (cam.Near, cam.SeesPast) = cameraMode == CameraMode.TPS ? (0.3f, true) : (0.05f, false);

    public void ChangeCullingMask(bool state) => cam.Show("Decal", state);
}
