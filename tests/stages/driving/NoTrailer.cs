using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Whoever wants a trailer is led to somebody who lends one.</summary>
sealed class NoTrailer : DrivingStage
{
    public NoTrailer() => Step("Hitch nothing", robot =>
    {
        robot.Wait(3);
        Hold(robot, 0.1f, KeyboardKey.G);
        robot.Wait(1);
        robot.Picture("told");
        Hold(robot, 0.1f, KeyboardKey.T);
        robot.Wait(1);
        robot.Picture("map");
    });
}
