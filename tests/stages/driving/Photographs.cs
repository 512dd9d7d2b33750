using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The photo mode, worked by its buttons.</summary>
abstract class PhotoStage : DrivingStage
{
    protected override string CarId => "gtr";

    protected void Click(string name, float after = 0.6f) => Step(name, robot =>
    {
        robot.Click(Robot.Find<Button>(name));
        robot.Wait(after);
    });

    protected void Shot(string name) => Step($"Picture {name}", robot => robot.Picture(name));
}

/// <summary>The car from behind, circled, framed by hand, and nothing but the picture.</summary>
sealed class PhotoCar : PhotoStage
{
    public PhotoCar()
    {
        Hold("Set off", 1.6f, KeyboardKey.W);
        Hold("Stop", 1.5f, KeyboardKey.S, KeyboardKey.Space);
        Click("Phone");
        Click("Photo");
        Shot("follow");
        Step("Look aside", robot =>
        {
            robot.Drag(Canvas.Window * new Vector2(0.5f, 0.5f), new(340, -60));
            robot.Wheel(4);
            robot.Drag(Robot.Find<Widget>("Lean").InWindow().Centre + new Vector2(0, 14), new(30, 0));
        });
        Shot("aside");
        Click("Circle", 4);
        Shot("circle");
        Click("HideAll", 3);
        Shot("clean");
        Step("Take it all the same", robot => TakeScreenshot(robot, "taken"));
        Step("Back to the drive", robot =>
        {
            robot.Press(KeyboardKey.Escape, KeyboardKey.Escape);
            robot.Wait(1);
        });
    }
}

/// <summary>Up and away with the stick, round the car, and along with it.</summary>
sealed class PhotoFlying : PhotoStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public PhotoFlying()
    {
        Hold("Set off", 2, KeyboardKey.W);
        Hold("Stop", 1.5f, KeyboardKey.S, KeyboardKey.Space);
        Hold("Photo mode", 0.1f, KeyboardKey.P);
        Click("Fly");
        Step("Fly round the car", robot =>
        {
            robot.Drag(Canvas.Window * new Vector2(0.3f, 0.5f), new(0, -110));
            Hold(robot, 1.9f, KeyboardKey.W, KeyboardKey.A);
            Hold(robot, 0.9f, KeyboardKey.W);
            robot.Drag(Canvas.Window * new Vector2(0.15f, 0.3f), new(1270, 60));
        });
        Click("Faster");
        Shot("fly");
        Click("Ride along");
        Hold("Drive on", 2.5f, KeyboardKey.W);
        Shot("ride");
    }
}

/// <summary>Into the headlights of one's own car, near and from aside.</summary>
sealed class LampFlare : PhotoStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public LampFlare()
    {
        Step("A wide avenue", robot =>
        {
            Put(WorldMap.Instance!.Layout.Courses.Through("Wheel Corner", "Museum Circus")!.At(40));
            Hold(robot, 1.5f, KeyboardKey.Space);
        });
        Hold("High beam", 0.1f, KeyboardKey.L);
        Click("Phone");
        Click("Photo");
        Step("Round to the front", robot =>
        {
            foreach (int pixels in (ReadOnlySpan<int>)[900, 380])
            {
                robot.Drag(Canvas.Window * new Vector2(0.1f, 0.4f), new(pixels, 60));
                robot.Wait(2);
                robot.Picture($"{pixels}");
            }
        });
        Click("HideAll");
    }
}

/// <summary>The photograph of the front page: lamps on a wet street.</summary>
sealed class PhotoRain : PhotoStage
{
    protected override string Map => Constants.Ravenport;

    public override void Open()
    {
        RainController.Weather = _ => 0.5f;
        base.Open();
    }

    public PhotoRain()
    {
        Hold("Set off", 2.6f, KeyboardKey.W);
        Hold("Stop", 1.2f, KeyboardKey.S);
        Click("Phone");
        Click("Photo");
        Click("Fly", 3);
        Step("From low before the car", robot =>
        {
            var (car, camera) = (Car.Object.WorldPose, VHC_SceneManager.Instance!.activePlayerCamera!);
            var eye = car.Outward(Pose.Identity with { Position = new(-1.15f, -0.05f, 6.4f) }).Position;
            var to = car.Outward(Pose.Identity with { Position = new(0.25f, 0.25f, 0) }).Position - eye;
            camera.Object.WorldPose = new(eye, Euler.Along(to), Vector3.One);
            camera.cam.Fov = 38;
            robot.Click(Robot.Find<Button>("HideAll"));
            robot.Wait(3);
        });
    }
}
