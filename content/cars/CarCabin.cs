using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// Both bodies of a car, the driver's seat with his eye, and the mirrors.
sealed class CarCabin
{
    public CarCabin(SceneObject chassis, Handling row)
    {
        Exterior = chassis.AddChild("Exterior");
        Interior = chassis.AddChild("Interior");
        Interior.Active = false;
        float seatX = -row.Width * 0.2f, seatZ = row.Wheelbase * 0.02f;
        SteeringWheel = Place(Interior, "Steering Wheel", new(seatX, row.Height * 0.62f, seatZ + 0.52f));
        Driver = Place(chassis, "Driver", new(seatX, row.Height * 0.3f, seatZ));
        Eye = Place(chassis, "Eye", new(seatX, row.Height * 0.81f, seatZ + 0.08f));
        Eye.Add(new VHC_HoodCamera());
        Place(chassis, "Wheel Camera", new(row.Width * 0.5f + 0.75f, row.Radius * 2.1f, -row.Wheelbase * 0.34f), new(8, -16, 0)).Add(new VHC_WheelCamera());
        SceneObject mirrors = chassis.AddChild("Mirrors");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddMirror(mirrors, row, side);
    }

    public SceneObject Exterior { get; }
    public SceneObject Interior { get; }
    public SceneObject SteeringWheel { get; }
    public SceneObject Driver { get; }
    public SceneObject Eye { get; }

    static void AddMirror(SceneObject mirrors, Handling row, int side)
    {
        SceneObject mirror = Place(mirrors, side < 0 ? "Left" : "Right", new(side * (row.Width / 2 + 0.12f), row.Height * 0.72f, row.Wheelbase * 0.24f), new(3, 180 - side * 8, 0));
        mirror.Active = false;
        mirror.Add(new Camera { Fov = 26, Order = -1 });
        mirror.Add(new VHC_Mirror());
    }

    static SceneObject Place(SceneObject parent, string name, Vector3 at, Vector3 turned = default)
    {
        SceneObject place = parent.AddChild(name);
        (place.LocalPosition, place.LocalRotation) = (CarTemplate.At(at.X, at.Y, at.Z), Euler.ToRotation(turned));
        return place;
    }
}
