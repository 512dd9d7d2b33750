using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// The driver's seat with his eye, the view along the wheels, and the mirrors.
sealed class CarCabin
{
    public CarCabin(SceneObject chassis, CarForm form)
    {
        Exterior = chassis.AddChild("Exterior");
        Interior = chassis.AddChild("Interior");
        Interior.Active = false;
        Driver = Place(chassis, "Driver", form.Seat);
        Eye = Place(chassis, "Eye", form.Eye);
        Eye.Add(new VHC_HoodCamera());
        Vector3 front = form.Wheels[1], rear = form.Wheels[3];
        Place(chassis, "Wheel Camera", rear + new Vector3(0.9f, form.WheelRadius * 1.1f, (front.Z - rear.Z) * 0.16f), new(8, -16, 0)).Add(new VHC_WheelCamera());
        SceneObject mirrors = chassis.AddChild("Mirrors");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddMirror(mirrors, form.Mirror, side);
    }

    public SceneObject Exterior { get; }
    public SceneObject Interior { get; }
    public SceneObject Driver { get; }
    public SceneObject Eye { get; }

    static void AddMirror(SceneObject mirrors, Vector3 at, int side)
    {
        SceneObject mirror = Place(mirrors, side < 0 ? "Left" : "Right", at with { X = side * at.X }, new(3, 180 - side * 8, 0));
        mirror.Active = false;
        mirror.Add(new Camera { Fov = 26, Order = -1 });
        mirror.Add(new VHC_Mirror());
    }

    static SceneObject Place(SceneObject parent, string name, Vector3 at, Vector3 turned = default)
    {
        SceneObject place = parent.AddChild(name);
        (place.LocalPosition, place.LocalRotation) = (at, Euler.ToRotation(turned));
        return place;
    }
}
