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
        rig.Add(new VHC_Camera { pivot = pivot, useOrbitInTPSCameraMode = true });
    }

    public static void BuildFixed(SceneObject place) => place.Add(new VHC_FixedCamera());

    public static void BuildCinematic(SceneObject place) => place.Add(new VHC_CinematicCamera { pivot = place.AddChild("Pivot") });
}
