using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Along the street in the second view, with the engine to be heard.</summary>
sealed class Drive : DrivingStage
{
    public override bool Sounds => true;

    public Drive()
    {
        Hold("Wait for the engine", 2.5f);
        Step("Onto the avenue", robot => Roll(Avenue(20), 40));
        Hold("Accelerate", 3.4f, KeyboardKey.W);
        Hold("Into a bend", 0.5f, KeyboardKey.W, KeyboardKey.D);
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
    protected override string CarId => "gtr";

    public Drift() => Step("Slide", robot =>
    {
        var pose = Avenue(63.9f);
        Free(pose.Position, pose.Position + 120 * pose.Forward, 14);
        Roll(pose, 80);
        Hold(robot, 0.4f, KeyboardKey.W);
        Hold(robot, 0.3f, KeyboardKey.W, KeyboardKey.D);
        Hold(robot, 0.6f, KeyboardKey.D, KeyboardKey.Space);
        Hold(robot, 0.5f, KeyboardKey.W, KeyboardKey.D);
    });
}

/// <summary>Into a car that stands at the kerb.</summary>
sealed class Crash : DrivingStage
{
    public override bool Sounds => true;

    public Crash() => Step("Until it touches", robot =>
    {
        robot.Wait(1.5f);
        var pose = Car.Object.WorldPose;
        Car.Damage.Hit(new(null!, null!, pose.Position - Car.Half.Z * pose.Forward, pose.Forward, 10 * pose.Forward, 0));
        robot.Wait(0.3f);
        robot.Picture("rammed");
        Car.Damage.Mend();
        Roll(pose with { Position = pose.Position - Vector3.UnitY * VHC_CarControllerV3.RootHeight }, 60);
        float before = 0;
        for (int i = 0; i < 400 && !(Car.speed < before - 4); i++)
        {
            before = Car.speed;
            Hold(robot, 0.03f, KeyboardKey.W);
        }
        var touched = Car.Object.WorldPose;
        robot.Wait(0.22f);
        robot.Picture("sparks");
        robot.Wait(1.5f);
        // The jolt has thrown them apart; what broke lies between them.
        Roll(touched with { Position = touched.Position - 1.7f * touched.Forward - VHC_CarControllerV3.RootHeight * Vector3.UnitY,
            Rotation = touched.Rotation * Euler.ToRotation(new(0, 14, 0)) }, 0);
        Hold(robot, 0.6f, KeyboardKey.Space);
        Beside(robot, touched);
    });

    /// <summary>From the road, with both cars in the picture.</summary>
    static void Beside(Robot robot, Pose touched)
    {
        var view = VHC_SceneManager.Instance!.activePlayerCamera!;
        view.Lend(0, 0);
        view.IsLent = true;
        Vector3 from = touched.Position + 4.5f * touched.Forward + 7.5f * Vector3.Transform(Vector3.UnitX, touched.Rotation) + 0.9f * Vector3.UnitY,
            to = touched.Position + 2.2f * touched.Forward - 0.2f * Vector3.UnitY - from;
        Free(from - 40 * touched.Forward, from + 40 * touched.Forward, 5);
        view.cam.Object.WorldPose = Pose.Identity with { Position = from, Rotation =
            Quaternion.CreateFromYawPitchRoll(MathF.Atan2(to.X, to.Z), -MathF.Asin(to.Y / to.Length()), 0) };
        robot.Wait(0.3f);
    }
}
