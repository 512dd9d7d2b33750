using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Along the street in the second view, with the engine to be heard.</summary>
sealed class Drive : DrivingStage
{
    public override bool Sounds => true;

    public Drive()
    {
        Hold("Wait for the engine", 2.5f);
        Hold("Accelerate", 4, KeyboardKey.W);
        Hold("Into a bend", 0.5f, KeyboardKey.W, KeyboardKey.A);
    }
}

/// <summary>Every view of the camera button, one picture each.</summary>
sealed class DriveViews : DrivingStage
{
    public DriveViews()
    {
        Hold("Set off", 4, KeyboardKey.W);
        for (int view = 0; view < VHC_Camera.Views; view++)
            Step($"View {view + 1}", robot =>
            {
                Hold(robot, 0.1f, KeyboardKey.C);
                Hold(robot, 0.7f, KeyboardKey.W);
                robot.Picture($"{VHC_SceneManager.Instance!.activePlayerCamera!.cameraSwitchCount}");
            });
    }
}

/// <summary>From the driver's seat, with both mirrors.</summary>
sealed class DriveHood : DrivingStage
{
    protected override int View => 2;

    public DriveHood()
    {
        for (int i = 0; i < 3; i++) Step("Mirror", robot =>
        {
            Hold(robot, 0.1f, KeyboardKey.M);
            robot.Wait(0.1f);
        });
        Hold("Drive", 5, KeyboardKey.W);
    }
}

sealed class DriveNight : DrivingStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public DriveNight()
    {
        Hold("Lights", 0.1f, KeyboardKey.L);
        Hold("Drive", 4, KeyboardKey.W);
        Hold("Brake", 0.5f, KeyboardKey.S);
    }
}

/// <summary>Smoke and marks of a handbrake turn.</summary>
sealed class Drift : DrivingStage
{
    public Drift()
    {
        Hold("Set off", 5.5f, KeyboardKey.W);
        Hold("Turn in", 0.35f, KeyboardKey.W, KeyboardKey.A);
        Hold("Handbrake", 0.5f, KeyboardKey.A, KeyboardKey.Space);
        Hold("Gas", 0.7f, KeyboardKey.A, KeyboardKey.W);
    }
}

/// <summary>Into the first thing that stands beside the road.</summary>
sealed class Crash : DrivingStage
{
    public override bool Sounds => true;

    public Crash()
    {
        Hold("Set off", 4.5f, KeyboardKey.W);
        Hold("Leave the road", 0.5f, KeyboardKey.W, KeyboardKey.A);
        Step("Until it touches", robot =>
        {
            float before = 0;
            for (int i = 0; i < 400 && !(Car.speed < before - 4); i++)
            {
                before = Car.speed;
                Hold(robot, 0.03f, KeyboardKey.W);
            }
            robot.Wait(0.12f);
        });
    }
}
