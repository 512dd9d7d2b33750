using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How a car drives, as a row of figures. Springs, wheels, torque and steering follow from them.</summary>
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

    /// <summary>Between the middles of the wheels of an axle; by default they stand just inside the body.</summary>
    public float Track { get => field > 0 ? field : Width - 0.28f; init; }

    /// <summary>How far the middle between the axles lies before the middle of the length.</summary>
    public float AxleShift { get; init; }

    /// <summary>Spacers move the visible wheels by ten times as much as the springs, in a space of their own.</summary>
    public float HubScale { get; init; } = 0.1f;

    /// <summary>Corners of what can be hit above the wheels, from the root; a box with a narrower cabin unless given.</summary>
    public IReadOnlyList<Vector3> Skin { get; init; } = [];

    /// <summary>Nothing is seen of its rear wheels.</summary>
    public bool IsTracked { get; init; }

    /// <summary>How far before the rear axle another one stands; 0 for none.</summary>
    public float ExtraAxle { get; init; }

    /// <summary>Share of the weight on the front wheels.</summary>
    public float FrontWeight { get; init; } = 0.55f;

    public required VHC_CarControllerV3.WheelType Drive { get; init; }
    public int Gears { get; init; } = 6;

    /// <summary>Seconds without power at each change.</summary>
    public float ShiftTime { get; init; } = 0.3f;

    /// <summary>km/h, and seconds to 100 of them.</summary>
    public required float TopSpeed { get; init; }
    public required float To100 { get; init; }

    /// <summary>How it sounds; none for an electric car.</summary>
    public EngineKind? Engine { get; init; } = EngineKind.SmallFour;

    /// <summary>Of the tyres, in g on dry asphalt; the rear ones hold a little more.</summary>
    public float Grip { get; init; } = 1;
    public float RearGrip { get; init; } = 1.05f;

    /// <summary>Full lock in degrees, at rest and at 100 km/h.</summary>
    public float Lock { get; init; } = 36;
    public float LockAt100 { get; init; } = 11;

    /// <summary>Newton metres at a driven wheel; worked out from the sprint unless given.</summary>
    public float? Torque { get; init; }

    // Swings a second, damping (1 does not swing at all), travel in m.
    public float Ride { get; init; } = 1.7f;
    public float Damping { get; init; } = 0.45f;
    public float Travel { get; init; } = 0.24f;

    /// <summary>How stiffly the wheels of an axle hold the body level, against its springs.</summary>
    public float AntiRoll { get; init; } = 0.5f;
}
