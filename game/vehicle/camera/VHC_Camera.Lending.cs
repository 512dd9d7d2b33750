using Quarv.Engine;

namespace Quarv;

/// <summary>Photographs borrow the camera. It comes back with the view that it had.</summary>
public sealed partial class VHC_Camera
{
    const float PhotoNarrow = 42;

    /// <summary>Somebody else moves it.</summary>
    public bool IsLent { get; set; }

    /// <summary>Behind a car that was turned while nobody looked, it need not come round.</summary>
    public void LookAhead() => _currentRotation = playerCar?.Object.Rotation ?? _currentRotation;

    /// <summary>Shows the car from behind, whatever the player has chosen. The returned step shows what was there before.</summary>
    public Action Lend(float farther, float higher)
    {
        var (mode, view, holder, fov) = (cameraMode, cameraSwitchCount, pivotC.Live()?.LocalPose ?? Pose.Identity, cam.Fov);
        var car = playerCar;
        var (distance, height, narrow, wide) = (TPSDistance, TPSHeight, TPSMinimumFOV, TPSMaximumFOV);
        isPhotoModeFov = true;
        LeaveSeat(PhotoNarrow, PhotoNarrow);
        (cameraSwitchCount, Holder) = (1, Pose.Identity);
        ChangeCamera(CameraMode.TPS);
        (cam.Fov, TPSDistance, TPSHeight) = (PhotoNarrow, distance + farther, height + higher);
        return () =>
        {
            isPhotoModeFov = IsLent = false;
            if (playerCar != car)
            {
                GetTarget();
                return;
            }
            (TPSDistance, TPSHeight, TPSMinimumFOV, TPSMaximumFOV) = (distance, height, narrow, wide);
            if (mode == CameraMode.FPS)
            {
                hideHead?.Raise();
                highQuality?.Raise();
            }
            cameraSwitchCount = view;
            ChangeCamera(mode);
            (Holder, cam.Fov) = (holder, fov);
        };
    }
}
