using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// What lies over the road, with the controls being arranged.
sealed class Hud : Stage
{
    public Hud() => Step("Arrange", robot =>
    {
        robot.Picture("driving");
        robot.Click(Robot.Find<Button>("Arrange"));
        robot.Wait();
    });

    public override void Open() => new SceneObject("Driving").Put(new Canvas(0, new DrivingDisplay()));
}
