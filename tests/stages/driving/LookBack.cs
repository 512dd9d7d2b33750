using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Looks back on the way, aside by hand, and over the roof where a wall stands close behind.</summary>
sealed class LookBack : DrivingStage
{
    public LookBack()
    {
        Hold("Set off", 4, KeyboardKey.W);
        Step("Back", robot =>
        {
            Hold(robot, 0.3f, KeyboardKey.W, KeyboardKey.N);
            robot.Picture("back");
        });
        Hold("Ahead again", 0.5f, KeyboardKey.W);
        Step("Aside by hand", robot =>
        {
            var street = Canvas.Window / 2;
            robot.Drag(street, new(260, -200));
            robot.Wait(0.6f);
            robot.Picture("aside");
        });
        Hold("Drive on", 3.2f, KeyboardKey.W);
        Step("Ahead by itself", robot => robot.Picture("ahead"));
        Step("A wall behind", robot =>
        {
            Car.Rigid.Stop();
            var wall = new SceneObject("Wall") { Rotation = Car.Object.Rotation };
            wall.Position = Car.Object.Position - Car.Object.Forward * 3.1f;
            wall.Add(new BoxCollider { Size = new(12, 8, 0.3f) });
            Hold(robot, 1, KeyboardKey.Space);
            robot.Picture("wall");
        });
    }
}
