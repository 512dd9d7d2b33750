using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>All figures of the car, for those who tune it. The settings switch it on.</summary>
public sealed class Telemetry : Widget
{
    const float Line = 21, Wide = 330;

    static VHC_CarControllerV3? Car =>
        VHC_Settings.Instance.useTelemetry && ThisPlayer.Car is { canControl: true } car ? car : null;

    protected override Vector2 Measure(Vector2 room) => new(Wide * 2, 700);

    protected override void Draw(Painter painter)
    {
        if (Car is not { } car) return;
        string[] lines = [.. Lines(car)];
        painter.Fill(Box, Corner.S, Colours.Black.At(0.5f));
        for (int i = 0; i < lines.Length; i++)
        {
            var (column, row) = (i / 31, i % 31);
            painter.Text(lines[i], Box.X + 14 + column * Wide, Box.Y + 18 + row * Line, TextStyles.Small with { Size = 18 }, Colours.White);
        }
        var (gas, brake, clutch) = (car.gasInput, car.brakeInput, car.clutchInput);
        foreach (var (value, place, colour) in new[] { (gas, 2, Colours.Cash), (brake, 1, Colours.Danger), (clutch, 0, Colours.Hex(0x4A8CFF)) })
        {
            float height = Math.Clamp(value, 0, 1) * 100;
            painter.Fill(new(Box.Right - 20 - place * 16, Box.Bottom - 14 - height, 10, height), 0, colour);
        }
    }

    static IEnumerable<string> Lines(VHC_CarControllerV3 car)
    {
        yield return $"Engine RPM : {Up(car.engineRPM)}";
        yield return $"Engine Running : {(car.engineRunning ? "Running" : "Stopped")}";
        yield return $"Speed ({(VHC_Settings.Instance.units == VHC_Settings.Units.KMH ? "KM/H" : "MP/H")}){Up(car.speed)}";
        yield return $"Steer Angle : {Up(car.FrontLeftWheelCollider.wheelCollider.SteerAngle)}";
        yield return $"Automatic Shifting : {(car.AutomaticGear ? "Automatic" : "Manual")}";
        yield return $"Gear No : {(car.changingGear ? "N" : car.direction < 0 ? "R" : $"{car.currentGear + 1}")}";
        foreach (var (name, wheel) in new[] { ("Front Left", car.FrontLeftWheelCollider), ("Front Right", car.FrontRightWheelCollider),
            ("Rear Left", car.RearLeftWheelCollider), ("Rear Right", car.RearRightWheelCollider) })
        {
            var physics = wheel.wheelCollider;
            yield return $"{name} Wheel RPM : {Up(physics.Rpm)}";
            yield return $"{name} Wheel Torque : {Up(physics.MotorTorque)}";
            yield return $"{name} Wheel brake : {Up(physics.BrakeTorque)}";
            yield return $"{name} Wheel Force : {Up(physics.Hit.Force)}";
            yield return $"{name} Wheel Sideways Grip : {physics.Hit.SidewaysSlip:F2}";
            yield return $"{name} Wheel Forward Grip : {physics.Hit.ForwardSlip:F2}";
        }
        yield return $"WCSpeed: {Up(car.RearLeftWheelCollider.wheelRPMToSpeed)}";
        yield return $"UnderSteer: {car.overSteering}";
        yield return $"OverSteer: {car.underSteering}";
        if (car.FrontLeftWheelCollider.wheelCollider.Grounded)
            yield return $"Ground Grip : {car.FrontLeftWheelCollider.ForwardFrictionCurve.Stiffness:F2}";
        yield return $"ABS: {car.ABS}. Current State: {Acts(car.ABSAct)}";
        yield return $"TCS: {car.TCS}. Current State: {Acts(car.TCSAct)}";
        yield return $"ESP: {car.ESP}. Current State: {Acts(car.ESPAct)}";
    }

    static string Up(float value) => $"{MathF.Ceiling(value):F0}";
    static string Acts(bool now) => now ? "Engaged" : "Safe";
}
