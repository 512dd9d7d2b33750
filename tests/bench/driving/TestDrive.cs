/*
 * Runs one car through scripted manoeuvres in an otherwise empty world. The constructor builds
 * ground and car, lets the car settle and sets the clock to zero. After that a test calls Run or
 * RunUntil with one action that works the controls before each frame and another that reads the
 * results after it. Drive and AtSpeed are meant for the first action and must be called once per
 * frame, since they move the controls by one frame's share.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>One car on a wide flat ground, driven by script.</summary>
sealed class TestDrive
{
    public const float Frame = 1 / 60f;

    public VHC_CarControllerV3 Car { get; }
    public float Time { get; private set; }
    /// <summary>
    /// The wheel position of the frame before, from which the next turn continues.
    /// </summary>
    float held;

    static TestDrive() => Catalogue.Fill();

    public TestDrive(Handling row, float slope = 0, float drop = 0)
    {
        World.Begin();
        SceneObject ground = new("Ground") { LocalRotation = Euler.ToRotation(new(-slope, 0, 0)) };
        // The box is 2 m thick and its centre lies 1 m down, so its top passes through the origin,
        // about which the slope is turned.
        ground.AddChild("Plane").LocalPosition = new(0, -1, 0);
        ground.Children[0].Add(new BoxCollider { Size = new(30_000, 2, 30_000), Surface = GroundKind.Asphalt });
        var car = new Template("car", place => CarDrive.Build(place, row)).Create();
        car.WorldPose = Pose.Identity with { Position = new(0, CarDrive.RootHeight + drop + 0.01f, 0), Rotation = ground.Rotation };
        Car = car.Get<VHC_CarControllerV3>()!;
        // Settling takes 2.2 s. A car that stands is held by half the brake, while a dropped one
        // lands with its wheels free.
        Run(2.2f, () => (Car.gasInput, Car.brakeInput) = (0, drop > 0 ? 0 : 0.5f));
        Time = 0;
    }

    public RigidBody Body => Car.Rigid;
    public Vector3 Place => Car.Object.Position;
    public float Kmh => Car.speed;
    public float Forward => Vector3.Dot(Body.Velocity, Car.Object.Forward);

    /// <summary>Degrees from the nose to where the car goes; positive when the tail hangs out to the left.</summary>
    public float SlipAngle => Kmh < 8 ? 0 : MathF.Atan2(Vector3.Dot(Body.Velocity, Car.Object.Right), Forward) * 180 / MathF.PI;
    public float YawRate => Vector3.Dot(Body.AngularVelocity, Car.Object.Up) * 180 / MathF.PI;
    /// <summary>
    /// Rounding can push the value just past 1, for which Acos gives no number.
    /// </summary>
    public float Tilt => MathF.Acos(Math.Clamp(Car.Object.Up.Y, -1, 1)) * 180 / MathF.PI;

    public void Run(float seconds, Action? drive = null, Action? watch = null) => RunUntil(() => false, seconds, drive, watch);

    /// <returns>Seconds until it came true, or not a number.</returns>
    public float RunUntil(Func<bool> done, float most, Action? drive = null, Action? watch = null)
    {
        // The condition is tested after a frame, so at least one frame passes even if it was true
        // before. Time is not reset between calls.
        for (float from = Time; Time - from < most;)
        {
            drive?.Invoke();
            World.Frame(Frame);
            Time += Frame;
            watch?.Invoke();
            if (done()) return Time - from;
        }
        return float.NaN;
    }

    /// <summary>Pedals as keys press them, the wheel as the hands turn it.</summary>
    public void Drive(float steer, float gas, float brake = 0, float handbrake = 0)
    {
        held = VHC_UISteeringWheelController.Turned(held, steer, Kmh, Frame);
        Car.steerInput = held;
        Car.gasInput = Press(Car.gasInput, gas);
        Car.brakeInput = Press(Car.brakeInput, brake);
        Car.handbrakeInput = Press(Car.handbrakeInput, handbrake);
    }

    /// <summary>
    /// A pedal goes down at 3 per second and up at 5: full travel takes 20 frames one way and 12
    /// the other.
    /// </summary>
    static float Press(float now, float wanted) => now + Math.Clamp(wanted - now, -5 * Frame, 3 * Frame);

    /// <summary>
    /// For 50 km/h the gas is 0.65 at 48 and 0.15 at 50. The brake begins only above 54, reaching
    /// 0.4 at 58, so the two never work together.
    /// </summary>
    public void AtSpeed(float steer, float kmh) =>
        Drive(steer, Math.Clamp((kmh - Kmh) * 0.25f + 0.15f, 0, 1), Math.Clamp((Kmh - kmh - 4) * 0.1f, 0, 0.5f));

    /// <summary>As the drift switch of the driving panel does.</summary>
    public void SwitchToDrift()
    {
        (Car.ESP, Car.steeringHelper) = (false, false);
        // This adds to the present position, so a second call moves the centre of mass another
        // 0.45.
        Car.COM.LocalPosition += new Vector3(0, 0, 0.45f);
    }

    /// <summary>
    /// Starts the car at speed without a run-up. Body, wheels, speed reading and gear must agree,
    /// or the tyres would slip at once. The gear is only ever raised from the present one, up to
    /// the last.
    /// </summary>
    public void Roll(float kmh)
    {
        Body.Velocity = Car.Object.Forward * kmh / 3.6f;
        foreach (var wheel in Car.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
        Car.speed = kmh;
        while (Car.currentGear < Car.totalGears - 1 && kmh > Car.targetSpeedForGear[Car.currentGear]) Car.currentGear++;
    }
}
