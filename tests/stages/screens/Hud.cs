namespace Quarv.Stages;

/// <summary>What lies over the road, with the clock for a sprint.</summary>
sealed class Hud : DrivingStage
{
    public Hud()
    {
        Hold("wait", 2);
        Step("Time a sprint", robot =>
        {
            UsePhone(robot, "Sprint");
            robot.Wait(1.6f);
            robot.Picture("sprint");
            UsePhone(robot, "Sprint");
            robot.Wait();
        });
    }
}
