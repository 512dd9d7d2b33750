namespace Quarv.Content;

static class StarterCar
{
    public static readonly Handling Handling = new()
    {
        Mass = 1310, Length = 4.26f, Width = 1.8f, Height = 1.46f, Wheelbase = 2.62f, Radius = 0.32f, FrontWeight = 0.6f,
        Drive = VHC_CarControllerV3.WheelType.FWD, Gears = 6, TopSpeed = 200, To100 = 9, Grip = 0.98f, RearGrip = 1.1f,
    };
}
