using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The driving camera: a rig that follows, a pivot that shakes, a holder that a view may move, and the eye with its ear.</summary>
public static class CameraRig
{
    public static void Build(SceneObject rig)
    {
        SceneObject pivot = rig.AddChild("Pivot"), holder = pivot.AddChild("Holder"), eye = holder.AddChild("Camera");
        eye.Add(new Camera());
        eye.Add(new SoundEar());
        eye.Add(new ScreenshotScript());
        PlayerLens.AddTo(eye);
        eye.Add(new RealisticRainDrop { Enabled = RealisticRainDrop.IsWanted });
        eye.Add(new TonecastController { Enabled = false });
        rig.Add(new VHC_Camera { pivot = pivot, useOrbitInTPSCameraMode = true, TPSPitchAngle = 3.5f });
        rig.Add(new PhotoModeCameraLock());
    }

    /// <summary>Takes over from the driving camera and circles the car until its object is destroyed.</summary>
    /// <param name="below">Leaves the lower part of the picture to panels.</param>
    public static SmoothCamera CircleCar(float below = 0)
    {
        var place = new SceneObject("Win Camera");
        place.Add(new Camera { Order = 1, Fov = 50, SeesPast = true });
        PlayerLens.AddTo(place);
        place.Add(new SoundEar());
        var circle = place.Add(new SmoothCamera { DistanceAway = 3.6f, rotateAround = 20, Below = below });
        place.Add(new DelayedRacingCam { VHCamera = VHC_SceneManager.Instance?.activePlayerCamera?.Object }).DelayedCamOff();
        return circle;
    }

    public static void BuildFixed(SceneObject place) => place.Add(new VHC_FixedCamera());

    public static void BuildCinematic(SceneObject place) => place.Add(new VHC_CinematicCamera { pivot = place.AddChild("Pivot") });
}
