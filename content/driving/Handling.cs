using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// How a car drives, as a row of figures. Springs, wheels, torque and steering follow from them.
public sealed record Handling
{
    // kg, m
    public required float Mass { get; init; }
    public required float Length { get; init; }
    public required float Width { get; init; }
    public required float Height { get; init; }
    public required float Wheelbase { get; init; }
    public required float Radius { get; init; }
    public float MassHeight { get; init; } = 0.5f;
    public float Clearance { get; init; } = 0.17f;

    /// Between the middles of the wheels of an axle; by default they stand just inside the body.
    public float Track { get => field > 0 ? field : Width - 0.28f; init; }

    /// How far the middle between the axles lies before the middle of the length.
    public float AxleShift { get; init; }

    /// Spacers move the visible wheels by ten times as much as the springs, in a space of their own.
    public float HubScale { get; init; } = 0.1f;

    /// Corners of what can be hit above the wheels, from the root; a box with a narrower cabin unless given.
    public IReadOnlyList<Vector3> Skin { get; init; } = [];

    /// How far before the rear axle another one stands; 0 for none.
    public float ExtraAxle { get; init; }

    /// Share of the weight on the front wheels.
    public float FrontWeight { get; init; } = 0.55f;

    public required VHC_CarControllerV3.WheelType Drive { get; init; }
    public int Gears { get; init; } = 6;

    /// Seconds without power at each change.
    public float ShiftTime { get; init; } = 0.3f;

    /// km/h, and seconds to 100 of them.
    public required float TopSpeed { get; init; }
    public required float To100 { get; init; }

    /// How it sounds; none for an electric car.
    public EngineKind? Engine { get; init; } = EngineKind.SmallFour;

    /// Of the tyres, in g on dry asphalt; the rear ones hold a little more.
    public float Grip { get; init; } = 1;
    public float RearGrip { get; init; } = 1.05f;

    /// Full lock in degrees, at rest and at 100 km/h.
    public float Lock { get; init; } = 36;
    public float LockAt100 { get; init; } = 11;

    /// Newton metres at a driven wheel; worked out from the sprint unless given.
    public float? Torque { get; init; }

    // Swings a second, damping (1 does not swing at all), travel in m.
    public float Ride { get; init; } = 1.7f;
    public float Damping { get; init; } = 0.45f;
    public float Travel { get; init; } = 0.24f;

    /// How stiffly the wheels of an axle hold the body level, against its springs.
    public float AntiRoll { get; init; } = 0.5f;
}
