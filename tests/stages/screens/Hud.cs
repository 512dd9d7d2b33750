using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What lies over the road, and the controls being arranged.</summary>
sealed class Hud : DrivingStage
{
    public Hud()
    {
        Hold("wait", 2);
        Step("Time a sprint", robot =>
        {
            robot.Click(Robot.Find<Button>("Sprint"));
            robot.Wait(1.6f);
            robot.Picture("sprint");
            robot.Click(Robot.Find<Button>("Sprint"));
        });
        Step("Arrange", robot =>
        {
            robot.Click(Robot.Find<Button>("Arrange"));
            robot.Wait();
        });
    }
}
