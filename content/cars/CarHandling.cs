using Quarv.Engine;
using WheelType = Quarv.VHC_CarControllerV3.WheelType;

namespace Quarv.Content;

/// <summary>From a row of the table to how the car drives; its sizes are those that are drawn.</summary>
static class CarHandling
{
    /// <summary>The temper of a kind of car.</summary>
    readonly record struct Temper(float FrontWeight, float MassHeight, float Ride, float Travel, float AntiRoll = 0.5f,
        float Damping = 0.45f, float Lock = 36);

    /// <summary>Their visible wheels are set in metres.</summary>
    static readonly string[] plainHubs = ["truck", "ram", "newrmcar", "new24car", "newrmcar37", "newrmcar12"];

    public static Handling Of(CarRow car)
    {
        var shape = Shapes.Of(car);
        var temper = TemperOf(car);
        return new()
        {
            Mass = car.Mass, Length = (float)car.Length, Width = (float)car.Width, Height = (float)car.Height, Wheelbase = (float)car.Wheelbase,
            Radius = (float)car.WheelRadius,
            Clearance = shape.Clearance, Track = shape.Width - shape.TyreWidth - 0.036f, AxleShift = -(shape.Nose + shape.End) / 2,
            ExtraAxle = shape.ExtraAxle, IsTracked = shape.Rear == Rear.Track, HubScale = plainHubs.Contains(car.Id) ? 1 : 0.1f, Skin = CarHull.Of(shape),
            FrontWeight = temper.FrontWeight, MassHeight = temper.MassHeight, Ride = temper.Ride + (car.TrimLevel == TrimLevel.Tuned ? 0.2f : 0),
            Travel = temper.Travel, AntiRoll = temper.AntiRoll, Damping = temper.Damping, Lock = temper.Lock, LockAt100 = temper.Lock * 0.3f,
            Drive = car.WheelDrive switch { WheelDrive.FWD => WheelType.FWD, WheelDrive.RWD => WheelType.RWD, _ => WheelType.AWD },
            Gears = car.Gears, TopSpeed = car.TopSpeed, To100 = (float)car.ToHundred, Grip = car.Brakes / 104f,
            RearGrip = RearGrip(car), Engine = EngineOf(car),
            // For one so light too little comes out of the sprint: it stood still on white hills.
            Torque = shape.Rear == Rear.Track ? car.Torque : null,
            ShiftTime = car.Gears <= 2 ? 0.02f : car.Type is BodyType.Super or BodyType.Formula ? 0.08f : car.Year < 1990 ? 0.34f
                : car.Year < 2010 ? 0.24f : 0.15f,
        };
    }

    /// <summary>Strong cars with rear drive stand on wide rear tyres; else power would only turn into smoke.</summary>
    static float RearGrip(CarRow car) => car.WheelDrive switch
    {
        WheelDrive.FWD => 1.1f,
        WheelDrive.RWD => 1.01f + 0.16f * Math.Clamp((car.Power - 300) / 400f, 0, 1),
        _ => 1.05f,
    };

    static EngineKind? EngineOf(CarRow car) => car switch
    {
        { Electric: true } => null,
        { Type: BodyType.Truck or BodyType.Bus or BodyType.Van or BodyType.Pickup } => EngineKind.Diesel,
        { Power: > 390 } => EngineKind.Eight,
        { Power: > 240 } => EngineKind.Six,
        { TrimLevel: TrimLevel.Sport or TrimLevel.Tuned } => EngineKind.SportyFour,
        _ => EngineKind.SmallFour,
    };

    static Temper TemperOf(CarRow car) => car.Type switch
    {
        BodyType.Hatch => new(0.60f, 0.50f, 1.7f, 0.24f),
        BodyType.Sedan => new(car.WheelDrive == WheelDrive.FWD ? 0.59f : 0.54f, 0.50f, 1.5f, 0.24f),
        BodyType.Coupe => new(car.BodyStyle == BodyStyle.RearEngine ? 0.41f : car.Power > 450 ? 0.49f : 0.52f, 0.48f, 1.8f, 0.22f),
        BodyType.Super => new(0.43f, 0.42f, 2.3f, 0.18f, Damping: 0.55f),
        BodyType.Open => new(0.47f, 0.43f, 2.0f, 0.20f),
        BodyType.Suv => new(0.53f, 0.64f, 1.4f, 0.32f),
        BodyType.Pickup => new(0.55f, 0.66f, 1.35f, 0.36f),
        BodyType.Van => new(0.55f, 0.68f, 1.4f, 0.28f, 0.6f),
        BodyType.Truck => new(0.52f, 1.0f, 1.25f, 0.28f, 1, 0.5f, 40),
        BodyType.Bus => new(0.38f, 1.0f, 1.25f, 0.28f, 1, 0.5f, 42),
        BodyType.Formula => new(0.45f, 0.30f, 3.0f, 0.12f, Damping: 0.6f, Lock: 24),
        _ => new(0.45f, 0.40f, 1.5f, 0.30f),
    };
}
