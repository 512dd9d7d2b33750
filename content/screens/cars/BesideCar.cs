using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>While its page is open, the car stands over the page and is seen from where most of it shows.</summary>
sealed class BesideCar : Component
{
    const float Away = 7.8f, High = 1.35f, Room = 0.3f, Softness = 5, Fov = 52;

    /// <summary>The page hides the lower part of the picture, so the eye looks at the ground before the car.</summary>
    const float Lower = 1.25f;

    /// <summary>Degrees from straight behind, best first.</summary>
    static readonly float[] sides = [38, -38, 25, -25, 142, -142];

    Action? giveBack;
    VHC_CarControllerV3? Seen { get => field.Live(); set; }
    Pose eye;

    protected override void OnLateFrame()
    {
        if (VHC_SceneManager.Instance?.activePlayerCamera is not { isRendering: true } camera || ThisPlayer.Car is not { } car) return;
        if (giveBack is not null && Seen != car) GiveBack();
        if (giveBack is null) Borrow(camera, car);
        var place = car.Object.DrawnPose;
        var at = place.Position + Vector3.UnitY * (0.4f - Lower);
        var from = Free(place, car);
        float part = 1 - MathF.Exp(-Softness * Clock.RealDelta);
        eye = new(Vector3.Lerp(eye.Position, from, part), Quaternion.Slerp(eye.Rotation, Euler.Along(at - from), part), Vector3.One);
        camera.cam.Fov += (Fov - camera.cam.Fov) * part;
        (camera.cam.Object.Position, camera.cam.Object.Rotation) = (eye.Position, eye.Rotation);
    }

    void Borrow(VHC_Camera camera, VHC_CarControllerV3 car)
    {
        (Seen, eye) = (car, camera.cam.Object.WorldPose);
        var (stood, back) = (camera.cam.Object.LocalPose, camera.Lend(0, 0));
        camera.IsLent = true;
        giveBack = () =>
        {
            if (camera.Live() is null) return;
            camera.cam.Object.LocalPose = stood;
            back();
            camera.LookAhead();
        };
    }

    static Vector3 Free(Pose car, VHC_CarControllerV3 own)
    {
        var middle = car.Position + Vector3.UnitY;
        float heading = Euler.From(car.Rotation).Y;
        Vector3 Way(float side) => Vector3.Transform(new(0, High - 1, -Away), Euler.ToRotation(new(0, heading + side, 0)));
        foreach (float side in sides)
            if (!Physics.Sphere(middle, Room, Way(side), out _, Away, Layers.Visible, own.Rigid)) return middle + Way(side);
        return middle + Way(0);
    }

    protected override void OnDisabled() => GiveBack();

    void GiveBack()
    {
        giveBack?.Invoke();
        giveBack = null;
    }
}
