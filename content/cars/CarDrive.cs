using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Builds what drives: body, hull, wheels and their controller.</summary>
public static class CarDrive
{
    /// <summary>The root of a car lies so high above the road.</summary>
    public const float RootHeight = 0.75f;

    const int HullLayer = GameLayers.Solid;

    const float Drag = 0.004f;

    // Kerbs are for the wheels: the hull must not catch on them while it bobs.
    const float HullRise = 0.1f;

    public static VHC_CarControllerV3 Build(SceneObject car, Handling row)
    {
        var com = car.AddChild("COM");
        com.LocalPosition = new(0, row.MassHeight - RootHeight, row.AxleShift + (row.FrontWeight - 0.5f) * row.Wheelbase);
        var body = car.Add(new RigidBody
        {
            Mass = row.Mass, CenterOfMass = com.LocalPosition, InertiaBox = new(row.Width, row.Height * 0.63f, row.Length * 0.92f), Drag = Drag,
        });
        var hull = car.AddChild("Hull");
        (car.Tag, hull.Tag, hull.Layer) = (GameTags.Player, GameTags.Player, HullLayer);
        hull.Add(new ConvexCollider { Points = Hull(row), Surface = VHC_CarControllerV3.Bodywork });

        float front = row.Wheelbase / 2, rear = -front;
        VHC_WheelCollider[] wheels = [Wheel(car, row, "FrontLeft", -1, front), Wheel(car, row, "FrontRight", 1, front),
            Wheel(car, row, "RearLeft", -1, rear), Wheel(car, row, "RearRight", 1, rear)];
        VHC_WheelCollider[] extra = row.ExtraAxle > 0
            ? [Wheel(car, row, "ExtraLeft", -1, rear + row.ExtraAxle), Wheel(car, row, "ExtraRight", 1, rear + row.ExtraAxle)] : [];
        var hubs = car.AddChild("Wheels");
        hubs.LocalScale = new(row.HubScale);
        SceneObject[] models = [.. wheels.Zip(["FL", "FR", "RL", "RR"], (wheel, name) => Model(hubs, wheel, name))];
        var drive = car.Add(new VHC_CarControllerV3
        {
            Rigid = body, COM = com, Half = new Vector3(row.Width, row.Height, row.Length) / 2,
            FrontLeftWheelCollider = wheels[0], FrontRightWheelCollider = wheels[1], RearLeftWheelCollider = wheels[2],
            RearRightWheelCollider = wheels[3],
            FrontLeftWheelTransform = models[0], FrontRightWheelTransform = models[1], RearLeftWheelTransform = models[2],
            RearRightWheelTransform = models[3],
            ExtraRearWheelsCollider = extra, ExtraRearWheelsTransform = [.. extra.Select(wheel => Model(hubs, wheel, wheel.Object.Name))],
            _wheelTypeChoise = row.Drive, engineTorque = row.Torque ?? Sprint.Torque(row), brakeTorque = row.Mass * row.Grip * row.Radius * 4.9f,
            totalGears = row.Gears, gearShiftingDelay = row.ShiftTime, maxspeed = row.TopSpeed, steerAngle = row.Lock,
            highspeedsteerAngle = row.LockAt100,
            // No more than hands can follow without crossing the dials.
            steeringWheelAngleMultiplier = -1.4f,
            antiRollFrontHorizontal = AntiRoll(row), antiRollRearHorizontal = AntiRoll(row),
            SemiAutomaticGear = false, minimumCollisionForce = 2,
            engineVoice = row.Engine is { } kind ? new CombustionEngine(kind) : new ElectricMotor(),
            engineStartClip = row.Engine is null ? null : Assets.Load<Clip>("Sounds/car/starter"),
        });
        var shade = car.AddChild("groundRay");
        var blot = shade.Add(new Blot { Wide = row.Width * (row.IsTracked ? 0.42f : 0.56f), Front = row.Length * 0.5f - row.AxleShift, Back = row.Length * -0.5f - row.AxleShift, Axles = (front, row.IsTracked ? front : rear) });
        // Snow throws light back under it.
        if (row.IsTracked) blot.Dark *= 0.55f;
        shade.Add(new CarShade { car = drive });
        return drive;
    }

    static VHC_WheelCollider Wheel(SceneObject car, Handling row, string name, int side, float end)
    {
        float load = LoadOf(row, end > 0), swing = MathF.Tau * row.Ride;
        Wheel wheel = new()
        {
            Radius = row.Radius, Travel = row.Travel, Rest = 0.6f, Spring = load * swing * swing, Damper = 2 * row.Damping * load * swing,
            Mass = 22 + row.Mass * 0.012f, Grip = row.Grip * (end > 0 ? 1 : row.RearGrip),
        };
        var place = car.AddChild(name);
        place.LocalPosition = new(side * row.Track / 2, row.Radius - RootHeight + wheel.Rest * wheel.Travel, row.AxleShift + end);
        place.Add(wheel);
        return place.Add(new VHC_WheelCollider());
    }

    static float LoadOf(Handling row, bool front) =>
        row.Mass * (front ? row.FrontWeight : 1 - row.FrontWeight) / (front || row.ExtraAxle == 0 ? 2 : 4);

    static SceneObject Model(SceneObject hubs, VHC_WheelCollider wheel, string name)
    {
        var mount = wheel.Object.LocalPosition;
        var model = hubs.AddChild(name);
        float scale = hubs.LocalScale.X;
        model.LocalPose = new((mount - new Vector3(0, wheel.wheelCollider.Rest * wheel.wheelCollider.Travel, 0)) / scale,
            Quaternion.Identity, new(1 / scale));
        return model;
    }

    /// <summary>A skin that clears ramps and kerbs at both ends.</summary>
    public static Vector3[] Hull(Handling row)
    {
        List<Vector3> points = [];
        void Ring(float height, float length, float width)
        {
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
                foreach (int z in (ReadOnlySpan<int>)[-1, 1])
                    points.Add(new(x * width * row.Width / 2, height - RootHeight, z * length * row.Length / 2));
        }
        Ring(row.Clearance + HullRise, 0.66f, 0.8f);
        if (row.Skin.Count > 0) return [.. points, .. row.Skin];
        Ring(row.Clearance + 0.3f, 0.98f, 0.96f);
        Ring(row.Height * 0.58f, 0.98f, 0.96f);
        Ring(row.Height, 0.4f, 0.68f);
        return [.. points];
    }

    /// <summary>Upright at both ends up to the bonnet, so that whoever runs into it does not lift it off its wheels.</summary>
    public static Vector3[] Block(Handling row)
    {
        float bonnet = row.Height * 0.58f - RootHeight;
        return
        [
            .. from ring in ((float Height, float Width)[])[(row.Clearance + HullRise - RootHeight, 0.9f), (bonnet, 0.96f)]
               from x in (int[])[-1, 1]
               from z in (int[])[-1, 1]
               select new Vector3(x * ring.Width * row.Width / 2, ring.Height, z * 0.97f * row.Length / 2),
            .. Hull(row).Where(point => point.Y > bonnet + 0.05f),
        ];
    }

    static float AntiRoll(Handling row)
    {
        float swing = MathF.Tau * row.Ride;
        return row.AntiRoll * row.Mass / 4 * swing * swing * row.Travel;
    }
}
