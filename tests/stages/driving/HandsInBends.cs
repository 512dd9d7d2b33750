using Raylib_cs;

namespace Quarv.Stages;

/// <summary>From the driver's seat through a bend to either side: hands go with the rim.</summary>
sealed class HandsInBends : DrivingStage
{
    protected override int View => 2;

    public HandsInBends()
    {
        Hold("Set off", 2, KeyboardKey.W);
        Hold("To the left", 0.7f, KeyboardKey.A);
        Step("Left", robot => robot.Picture("left"));
        Hold("To the right", 1, KeyboardKey.D);
    }
}
