using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The six views that the camera button steps through, and the modes behind them.</summary>
public sealed partial class VHC_Camera
{
    static readonly Quaternion frontTilt = Euler.ToRotation(new(-10, 0, 0)), hoodTilt = Euler.ToRotation(new(2, 0, 0));

    /// <summary>The next view that this car and scene have.</summary>
    public void ChangeCamera()
    {
        cameraSwitchCount = cameraSwitchCount + 1 < Views ? cameraSwitchCount + 1 : 0;
        Database.Instance.CurrentCamera = cameraSwitchCount;
        pivotC = pivot.Children.Count > 0 ? pivot.Children[0] : null;
        switch (cameraSwitchCount)
        {
            case 0:
                LeaveSeat(25, 27);
                (cameraMode, Holder) = (CameraMode.TPS, Pose.Identity);
                break;
            case 1:
                LeaveSeat(45, 50);
                (cameraMode, Holder) = (CameraMode.TPS, Pose.Identity);
                break;
            case 2:
                hideHead?.Raise();
                highQuality?.Raise();
                if (!useHoodCameraMode || _hoodCam is null) goto default;
                cameraMode = CameraMode.FPS;
                break;
            case 3:
                if (!useWheelCameraMode || _wheelCam is null) goto default;
                cameraMode = CameraMode.WHEEL;
                break;
            case 4:
                LeaveSeat(25, 27);
                (cameraMode, Holder) = (CameraMode.FRONT, Pose.Identity with { Position = FrontPlace(), Rotation = frontTilt });
                break;
            case 5:
                if (!useFixedCameraMode || _fixedCam is null) goto default;
                cameraMode = CameraMode.FIXED;
                break;
            default:
                ChangeCamera();
                return;
        }
        ResetCamera();
        Object.LocalScale = Vector3.One;
    }

    public void ChangeCamera(CameraMode mode)
    {
        cameraMode = mode;
        ResetCamera();
    }

    /// <summary>To the second view, whatever is shown.</summary>
    public void ChaneManCam()
    {
        cameraSwitchCount = 0;
        ChangeCamera();
    }

    /// <summary>The player looks out of its seat. In a film, or when a race is over, he sees the same car from outside.</summary>
    public bool IsInSeatOf(VHC_CarControllerV3? car) => cameraMode == CameraMode.FPS && playerCar == car && Camera.InWindow == cam;

    void LeaveSeat(float narrow, float wide)
    {
        showHead?.Raise();
        lowQuality?.Raise();
        (TPSMinimumFOV, TPSMaximumFOV) = (narrow, wide);
    }

    Pose Holder
    {
        set
        {
            if (pivotC is { } holder) holder.LocalPose = value;
        }
    }

    Vector3 FrontPlace() => playerCar?.Object.Get<CarCustomizationTools>() switch
    {
        { fCman: true } tools => new(0, 0.8f, tools.fC + 0.5f),
        { fC: 1 } => new(0, 0.8f, 9),
        { fC: 2 } => new(0, 2, 16.5f),
        { fC: 3 } => new(0, 2, 23.5f),
        { fC: 13 } => new(0, 2, 13.5f),
        _ => new(0, 0.8f, 8.6f),
    };

    public void ResetCamera()
    {
        if (_fixedCam is { } still) still.canTrackNow = false;
        _tpsTiltAngle = 0;
        (_collisionPos, _collisionRot) = (Vector3.Zero, Quaternion.Identity);
        pivot.LocalPose = Pose.Identity;
        (OrbitX, OrbitY) = (0, 0);
        cam.FlatHalf = null;
        cam.Object.LocalRotation = Quaternion.Identity;
        switch (cameraMode)
        {
            case CameraMode.TPS:
                Ride(null, TPSMaximumFOV);
                ChangeCullingMask(true);
                break;
            case CameraMode.FPS:
                Sit(_hoodCam?.Object, hoodCameraFOV);
                _hoodCam?.FixShake();
                // Not the seat itself: to the side the street would lie askew.
                cam.Object.LocalRotation = hoodTilt * Euler.ToRotation(new(_hoodCam?.Down ?? 0, 0, 0));
                ChangeCullingMask(false);
                break;
            case CameraMode.WHEEL:
                Ride(null, wheelCameraFOV);
                FollowWheel();
                break;
            case CameraMode.FIXED:
                Ride(_fixedCam?.Object, 60);
                if (_fixedCam is { } watching) watching.canTrackNow = true;
                break;
            case CameraMode.CINEMATIC:
                Ride(_cinematicCam?.pivot, 30);
                break;
            case CameraMode.TOP:
                Ride(null, minimumOrtSize);
                if (playerCar is { } below) Object.Position = below.Object.Position;
                break;
            case CameraMode.FRONT:
                Ride(null, TPSMaximumFOV);
                ChangeCullingMask(true);
                break;
        }
        // What another view needs the holder for is no matter of this one.
        if (cameraMode is not (CameraMode.TPS or CameraMode.FRONT)) Holder = Pose.Identity;
    }

    void Ride(SceneObject? place, float view)
    {
        if (Object.Parent != place) Object.MoveTo(place);
        if (place is not null) Object.LocalPose = Pose.Identity;
        TargetFieldOfView = view;
    }

    /// <summary>Below the seat it would end with the car.</summary>
    void Sit(SceneObject? seat, float view)
    {
        Ride(null, view);
        Follow(seat, Quaternion.Identity);
    }

    void FollowWheel() => Follow(_wheelCam?.Object, IsLookingBack && _wheelCam is { } place ? place.Back : Quaternion.Identity);

    void Follow(SceneObject? seat, Quaternion turned)
    {
        if (seat is not null) Object.WorldPose = seat.DrawnPose.Outward(Pose.Identity with { Rotation = turned }) with { Scale = Vector3.One };
    }
}
