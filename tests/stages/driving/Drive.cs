using System.Numerics;
using Quarv.Content;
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
        Step("Onto the avenue", robot => Put(Avenue(30)));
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

/// <summary>Smoke and marks of a slide through the wide bend by the sea.</summary>
sealed class Drift : DrivingStage
{
    const float Begins = 310, Long = 34, Speed = 18, Nose = 28;

    protected override string CarId => "gtr";

    public Drift() => Step("Slide", robot =>
    {
        var bend = WorldMap.Instance!.Layout.Courses.Through("Wheel Corner", "West Gate")!;
        var from = bend.At(Begins);
        Free(from.Position - 200 * from.Forward, from.Position + 90 * from.Forward, 40);
        Roll(from, Speed * 3.6f);
        var view = VHC_SceneManager.Instance!.activePlayerCamera!;
        view.Lend(0, 0);
        view.IsLent = true;
        // Held in the slide and steered against it, seen from behind its inner wheels, between two palms.
        for (float gone = 0; gone < Long;)
        {
            var (way, before) = (bend.At(Begins + gone), Car.Object.Position);
            var aside = Vector3.Transform(Vector3.UnitX, way.Rotation);
            var to = Vector3.Transform(way.Forward, Euler.ToRotation(new(0, Nose * MathF.Min(gone / 8, 1), 0)));
            Car.Rigid.Velocity = (Speed * way.Forward + 4 * Vector3.Dot(way.Position - before, aside) * aside) with { Y = Car.Rigid.Velocity.Y };
            Car.Rigid.AngularVelocity = Car.Rigid.AngularVelocity with { Y = 10 * Vector3.Dot(to, Car.Object.Right) };
            var eye = Car.Object.WorldPose.Outward(Pose.Identity with { Position = new(5.4f, 2.0f, -4.6f) }).Position;
            view.cam.Object.WorldPose = new(eye, Euler.Along(Car.Object.Position - eye), Vector3.One);
            Hold(robot, Clock.Step, KeyboardKey.W, KeyboardKey.Space, KeyboardKey.A);
            gone += MathF.Max(Vector3.Distance(before, Car.Object.Position), 0.02f);
        }
        Alone(11);
    });
}

/// <summary>Into a car that stands at the kerb.</summary>
sealed class Crash : DrivingStage
{
    /// <summary>Metres along the avenue, before a dark shop without guests at its tables.</summary>
    const float Meets = 121.5f;

    /// <summary>In a colour that no other car of the town has.</summary>
    protected override string CarId => "m4";

    public override bool Sounds => true;

    public Crash()
    {
        Step("Tail", robot =>
        {
            robot.Wait(1.5f);
            Put(Avenue(60));
            robot.Wait(0.6f);
            var pose = Car.Object.WorldPose;
            var place = pose.Outward(Pose.Identity with { Position = new(-0.4f, -0.2f, -Car.Half.Z) }).Position;
            Car.Damage.Hit(new(null!, null!, place, pose.Forward, 13 * pose.Forward, 0));
            var back = Watch(robot, pose, new(-2.6f, 1.1f, -6), new(0, 0, -1.6f));
            robot.Wait(0.7f);
            robot.Picture("rammed");
            back();
            Car.Damage.Mend();
        });
        Step("Collide", Collide);
    }

    /// <summary>Into the tail of a car that stands, on the avenue between its shops.</summary>
    static void Collide(Robot robot)
    {
        // Or the other car would be sent elsewhere as soon as the player is here.
        Scenes.Find<TrafficSpawner>()!.Enabled = false;
        var pose = Avenue(Meets);
        Free(pose.Position - 60 * pose.Forward, pose.Position + 120 * pose.Forward, 14);
        var (lane, along) = TrafficWays.Instance!.Nearest(pose.Position + 6.5f * Vector3.Transform(Vector3.UnitX, pose.Rotation), pose.Forward, 9)!.Value;
        pose = pose with { Position = lane.At(along).Position };
        // Both are whole in the picture.
        Watch(robot, pose, new(-7.6f, 2.2f, 0), new(0, 1.1f, 0));
        var view = VHC_SceneManager.Instance!.activePlayerCamera!.cam;
        view.Fov = 47;
        // Neither a flat sports car nor a van.
        double High(TrafficCar car) => CarList.Find(car.Object.Name.Replace("(Copy)", "")).Height;
        TrafficCar[] others = [.. TrafficCar.All.Where(car => Vector3.Distance(car.Object.Position, pose.Position) > 40).OrderBy(High)];
        var other = others[others.Length / 2];
        other.Drive((LaneRun)lane, along);
        // Beside its middle, so that one corner of each takes most of it, and one sees what it does.
        Roll(new(pose.Position - 7 * pose.Forward - 0.5f * Vector3.Transform(Vector3.UnitX, pose.Rotation), pose.Rotation * Euler.ToRotation(new(0, 4, 0)), Vector3.One), 90);
        for (int i = 0; i < 60 && !Car.Damage.IsDented; i++) Hold(robot, 0.02f, KeyboardKey.W);
        // Where they met depends on how long the other one is.
        view.Object.Position += (Vector3.Dot(Car.Object.Position - pose.Position, pose.Forward) + Car.Half.Z - 0.4f) * pose.Forward;
        // Both drivers stand on the brake, until the last splinters have come down.
        var hit = other.Object.Get<RigidBody>()!;
        for (int i = 0; i < 120; i++)
        {
            (hit.Velocity, hit.AngularVelocity, Car.Rigid.Velocity, Car.Rigid.AngularVelocity) = (default, default, default, default);
            Hold(robot, 0.02f, KeyboardKey.Space);
            if (i == 5) robot.Picture("hit");
        }
        var beside = view.Object.WorldPose;
        other.Object.Active = false;
        var eye = Car.Object.WorldPose.Outward(Pose.Identity with { Position = new(-2.4f, 1.1f, 4.6f) }).Position;
        view.Object.WorldPose = new(eye, Euler.Along(Car.Object.Position + 1.2f * Car.Object.Forward - eye), Vector3.One);
        Hold(robot, 0.1f, KeyboardKey.Space);
        robot.Picture("hood");
        view.Object.WorldPose = beside;
        other.Object.Active = true;
        Hold(robot, 0.02f, KeyboardKey.Space);
    }
}
