using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// Hangs what is seen of a car onto the objects that carry it.
static class CarSkin
{
    /// From here on the light form looks the same.
    const float FarFrom = 22, CaliperTo = 12;

    public static void Build(SceneObject exterior, VHC_CarControllerV3 drive, CarForm form)
    {
        Finishes finishes = form.Finishes();
        SceneObject body = exterior.AddChild("Body");
        Add(body, form.Near.Body, form.Far.Body, form.Far.Shadow!, finishes);
        body.Add(new Visible { Shape = form.Near.Glass, Finishes = finishes, Glass = true, To = FarFrom });
        Wheel(drive.FrontLeftWheelTransform, drive.FrontLeftWheelCollider, "FL", true, form, finishes);
        Wheel(drive.FrontRightWheelTransform, drive.FrontRightWheelCollider, "FR", false, form, finishes);
        Wheel(drive.RearLeftWheelTransform, drive.RearLeftWheelCollider, "RL", true, form, finishes);
        Wheel(drive.RearRightWheelTransform, drive.RearRightWheelCollider, "RR", false, form, finishes);
    }

    static void Wheel(SceneObject model, VHC_WheelCollider collider, string name, bool left, CarForm form, Finishes finishes)
    {
        SceneObject rim = model.AddChild("Rim"), caliper = collider.Object.AddChild($"Caliper {name}");
        Add(rim, form.Near.Wheel, form.Far.Wheel, form.Far.Wheel, finishes);
        caliper.LocalPosition = new(0, -collider.wheelCollider.Rest * collider.wheelCollider.Travel, 0);
        caliper.Add(new Visible { Shape = form.Caliper, Finishes = finishes, To = CaliperTo });
        caliper.Add(new VHC_Caliper { wheelCollider = collider });
        if (!left) return;
        Quaternion turned = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        rim.LocalRotation = turned;
        // Turned round, it would sit before the axle.
        caliper.LocalRotation = turned * Quaternion.CreateFromAxisAngle(Vector3.UnitX, 2 * CarForm.CaliperAngle);
    }

    static void Add(SceneObject place, Shape near, Shape far, Shape shadow, Finishes finishes)
    {
        place.Add(new Visible { Shape = near, Shadow = shadow, Finishes = finishes, To = FarFrom });
        place.Add(new Visible { Shape = far, Shadow = shadow, Finishes = finishes, From = FarFrom });
    }
}
