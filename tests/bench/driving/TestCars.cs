/*
 * Holds the handling data of five made-up cars that lie far apart, so that a test can run over all
 * of them. They range from 1310 to 11500 in mass, from 110 to 348 in top speed, and cover front,
 * rear and all-wheel drive.
 */
using Quarv.Content;

namespace Quarv.Bench;

/// <summary>
/// A property that a row leaves out keeps the default of Handling, so a changed default reaches
/// just the rows that are silent on it. Only the bus sets Lock and LockAt100, for example, and the
/// starter leaves Ride, Damping and Travel alone.
/// </summary>
static class TestCars
{
    /// <summary>
    /// The name is a label beside the data and not part of it. Being readonly protects the array
    /// reference, not its elements, so treat the rows as shared.
    /// </summary>
    public static readonly (string Name, Handling Row)[] All =
    [
        ("starter", new()
        {
            Mass = 1310, Length = 4.26f, Width = 1.8f, Height = 1.46f, Wheelbase = 2.62f, Radius = 0.32f, FrontWeight = 0.6f,
            Drive = VHC_CarControllerV3.WheelType.FWD, Gears = 6, TopSpeed = 200, To100 = 8.8f, Grip = 0.98f, RearGrip = 1.1f,
        }),
        ("muscle car", new()
        {
            Mass = 1720, Length = 4.79f, Width = 1.92f, Height = 1.38f, Wheelbase = 2.72f, Radius = 0.35f, FrontWeight = 0.53f, MassHeight = 0.52f,
            Drive = VHC_CarControllerV3.WheelType.RWD, Gears = 6, TopSpeed = 250, To100 = 5.3f, ShiftTime = 0.18f, Grip = 1.04f, RearGrip = 1.12f,
        }),
        ("supercar", new()
        {
            Mass = 1490, Length = 4.78f, Width = 2.03f, Height = 1.14f, Wheelbase = 2.7f, Radius = 0.355f, FrontWeight = 0.43f,
            MassHeight = 0.42f, Clearance = 0.12f,
            Drive = VHC_CarControllerV3.WheelType.AWD, Gears = 7, TopSpeed = 348, To100 = 2.9f, ShiftTime = 0.07f, Grip = 1.22f, RearGrip = 1.05f,
            Ride = 2.2f, Damping = 0.55f, Travel = 0.18f,
        }),
        ("off-roader", new()
        {
            Mass = 2200, Length = 4.8f, Width = 1.98f, Height = 1.85f, Wheelbase = 2.85f, Radius = 0.4f, FrontWeight = 0.52f,
            MassHeight = 0.66f, Clearance = 0.27f,
            Drive = VHC_CarControllerV3.WheelType.AWD, Gears = 8, TopSpeed = 200, To100 = 8, Grip = 0.9f, Ride = 1.35f,
            Travel = 0.34f, AntiRoll = 0.6f,
        }),
        ("bus", new()
        {
            Mass = 11500, Length = 11.9f, Width = 2.55f, Height = 3.05f, Wheelbase = 5.9f, Radius = 0.48f, FrontWeight = 0.38f,
            MassHeight = 1, Clearance = 0.3f,
            Drive = VHC_CarControllerV3.WheelType.RWD, Gears = 6, TopSpeed = 110, To100 = 28, ShiftTime = 0.5f, Grip = 0.78f, RearGrip = 1.25f,
            Ride = 1.25f, Damping = 0.5f, Travel = 0.28f, AntiRoll = 1, Lock = 45, LockAt100 = 9,
        }),
    ];
}
