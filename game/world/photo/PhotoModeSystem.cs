using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What the camera does while one takes photographs.</summary>
public enum PhotoView { Follows, Stands, Flies, Rides, Circles }

/// <summary>Borrows the driving camera, moves it as the player wants to frame his car, and gives it back.</summary>
public sealed class PhotoModeSystem : SingletonBehaviour<PhotoModeSystem>
{
    const float Faster = 2, Round = 360, Circling = 18;

    public float tpsDistance = 0.6f, tpsHeight = -0.35f;
    public required CameraMovement cameraMovement { get; init; }
    public required CameraRotation cameraRotation { get; init; }
    public required PhotoModeCameraSliderController photoModeCameraSliderController { get; init; }

    VHC_Camera? vhcCam { get => field.Live(); set; }
    VHC_CarControllerV3? car { get => field.Live(); set; }
    PhotoModeCameraLock? camLock => vhcCam?.Object.Get<PhotoModeCameraLock>();
    Action giveBack = () => { };
    Vector3 tilt;

    public bool isPhotoMode { get; private set; }
    public PhotoView View { get; private set; }
    public bool isConnectCar => View is PhotoView.Follows or PhotoView.Circles;
    public bool isDroneMode => View == PhotoView.Flies;
    public bool isCameraLock => View == PhotoView.Rides;
    public bool droneSpeedActive { get; private set; }

    /// <summary>The stick moves the camera.</summary>
    public bool IsFree => isPhotoMode && View is PhotoView.Stands or PhotoView.Flies;

    /// <summary>Whether there is a car to be framed.</summary>
    public static bool MayFrame => VHC_SceneManager.Instance?.activePlayerCamera is { isRendering: true } && ThisPlayer.Car is { Object.Shown: true }
        && DriverMovementUISystem.Instance is not { IsStopping: true };

    /// <summary>False when the framed car went away, or the player drives another one.</summary>
    public bool IsCarThere => car is { Object.Shown: true } && ThisPlayer.Car == car;

    public void PhotoModeOnOff(bool isActive)
    {
        if (isActive == isPhotoMode || isActive && !MayFrame) return;
        if (isActive) Borrow();
        else Return();
    }

    void Borrow()
    {
        (vhcCam, car, isPhotoMode) = (VHC_SceneManager.Instance!.activePlayerCamera, ThisPlayer.Car, true);
        giveBack = vhcCam!.Lend(tpsDistance, tpsHeight);
        photoModeCameraSliderController.camera = vhcCam.cam;
        (cameraMovement.player, cameraMovement.cam, cameraMovement.isType) = (vhcCam.Object, vhcCam.cam.Object, false);
        cameraRotation.rotateObject = vhcCam.Object;
    }

    /// <summary>Whatever was on ends first.</summary>
    void Return()
    {
        Show(PhotoView.Follows);
        if (droneSpeedActive) DroneSpeed();
        ResetRotate();
        if (vhcCam is not null) giveBack();
        isPhotoMode = false;
    }

    public void Show(PhotoView view)
    {
        if (view == View || vhcCam is not { } camera) return;
        if (View == PhotoView.Flies) car?.Held = false;
        camLock?.CloseLock();
        (View, camera.IsLent) = (view, view is PhotoView.Stands or PhotoView.Flies or PhotoView.Rides);
        cameraMovement.Enabled = IsFree;
        if (IsFree) cameraRotation.UpdateRotInfo();
        else if (isConnectCar) (camera.OrbitX, camera.OrbitY) = (0, 0);
        if (view == PhotoView.Rides) camLock?.FindDistance(true);
        // The letters fly the camera now.
        if (view == PhotoView.Flies) car?.Held = true;
    }

    /// <summary>Leaves the camera where it is, or lets it follow again.</summary>
    public void DiscconectCameraByCar() => Show(isConnectCar ? PhotoView.Stands : PhotoView.Follows);
    public void DroneMode() => Show(isDroneMode ? PhotoView.Follows : PhotoView.Flies);
    public void LockCameraPosRotOn() => Show(isCameraLock ? PhotoView.Stands : PhotoView.Rides);
    public void CinematicCamera() => Show(View == PhotoView.Circles ? PhotoView.Follows : PhotoView.Circles);

    public void DroneSpeed()
    {
        droneSpeedActive = !droneSpeedActive;
        cameraMovement.speed *= droneSpeedActive ? Faster : 1 / Faster;
    }

    /// <summary>A drag over the street, in pixels.</summary>
    public void Turn(Vector2 step)
    {
        if (IsFree) cameraRotation.OnDrag(step with { Y = -step.Y }, Canvas.Window * Canvas.Scale);
        else vhcCam?.OnDrag(step);
    }

    /// <summary>From 0 to 1, upright in the middle.</summary>
    public void DroneRotateCameraSlider(float val) => Tilt(tilt with { Z = Round / 2 - Round * val });
    public void DroneRotateCameraSliderX(float val) => Tilt(tilt with { X = Round * val });
    public void DroneRotateCameraSliderY(float val) => Tilt(tilt with { Y = Round * val });
    public void ResetRotate() => Tilt(default);

    void Tilt(Vector3 angles)
    {
        tilt = angles;
        vhcCam?.cam.Object.LocalRotation = Euler.ToRotation(angles);
    }

    protected override void OnFrame()
    {
        if (View == PhotoView.Circles) vhcCam?.OrbitX += Circling * Clock.Delta;
    }
}
