using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player's car in the ocean city, driven by keys.</summary>
abstract class DrivingStage : Stage
{
    protected virtual string Map => Constants.MultiplayerSceneDay;

    protected static VHC_CarControllerV3 Car => VHC_SceneManager.Instance!.activePlayerVehicle!;

    /// <summary>What the camera button was left at.</summary>
    protected virtual int View => 1;

    protected virtual string CarId => Database.StarterCar;

    /// <summary>The level that the city opens; none for a free drive.</summary>
    protected virtual string? Level => null;

    /// <summary>What the city will open.</summary>
    protected virtual void Choose()
    {
        if (Level is { } level) LevelLaunch.Level(level);
        else LevelLaunch.FreeDrive();
    }

    public override void Open()
    {
        Choose();
        (Database.Instance.CurrentCar, Database.Instance.CurrentCamera) = (CarId, View);
        _ = Scenes.Load(Map);
        for (int i = 0; VHC_SceneManager.Instance?.activePlayerVehicle is null && i < 6000; i++)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        // Some screens offer a film.
        Content.Reel.AddTo(new SceneObject("Films"));
    }

    /// <summary>Stands the car on a road or beside it, a little above, so that it settles.</summary>
    protected static void Put(Pose place)
    {
        Car.StandAt(place.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + 0.1f), place.Rotation);
        if (Car.Object.Get<FreeLane>() is null) Car.Object.Add(new FreeLane());
    }

    /// <summary>Traffic that finds a car before itself all of a sudden would run into it.</summary>
    sealed class FreeLane : Component
    {
        const float Behind = 35, Stands = 3;

        protected override void OnStep()
        {
            var pose = Object.WorldPose;
            if (Car.speed < Stands) Free(pose.Position - Behind * pose.Forward, pose.Position + 2 * pose.Forward, 2);
        }
    }

    protected static void Roll(Pose pose, float kmh)
    {
        Car.Rigid.Teleport(pose.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, pose.Rotation);
        Car.Rigid.Velocity = pose.Forward * kmh / 3.6f;
        foreach (var wheel in Car.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
    }

    /// <summary>A place on the widest street of the ocean city.</summary>
    protected static Pose Avenue(float along) => WorldMap.Instance!.Layout.Courses.Through("Wheel Corner", "Museum Circus")!.At(along);

    /// <summary>Takes traffic off a straight way, for whoever drives there without looking.</summary>
    protected static void Free(Vector3 from, Vector3 to, float beside)
    {
        Vector2[] way = [new(from.X, from.Z), new(to.X, to.Z)];
        foreach (var car in TrafficCar.All.ToArray())
            if (Lines.Nearest(way, new(car.Object.Position.X, car.Object.Position.Z)).Away < beside) car.Object.Destroy();
    }

    /// <summary>Sends away who walks within so many metres of the car.</summary>
    protected static void Alone(float metres)
    {
        bool Near(Component walk) => Vector3.Distance(walk.Object.Position, Car.Object.Position) < metres;
        foreach (var walk in Scenes.FindAll<FollowPathRepeatly>().Where(Near)) walk.Object.Destroy();
        foreach (var walk in Scenes.FindAll<FollowPath>().Where(Near)) walk.waypointIndex = walk.waypoints.Count;
    }

    /// <summary>Looks from one place at another, both told from a pose. The returned step shows what was there before.</summary>
    protected static Action Watch(Robot robot, Pose pose, Vector3 from, Vector3 at)
    {
        var view = VHC_SceneManager.Instance!.activePlayerCamera!;
        var (stood, back) = (view.cam.Object.LocalPose, view.Lend(0, 0));
        view.IsLent = true;
        var eye = pose.Position + Vector3.Transform(from, pose.Rotation);
        Free(eye - 40 * pose.Forward, eye + 40 * pose.Forward, 5);
        view.cam.Object.WorldPose = new(eye, Euler.Along(Vector3.Transform(at - from, pose.Rotation)), Vector3.One);
        robot.Wait(0.3f);
        return () =>
        {
            view.cam.Object.LocalPose = stood;
            back();
            view.LookAhead();
        };
    }

    protected static float AlongOf(Strip strip, Vector3 place) => Lines.Nearest([.. strip.Path], new(place.X, place.Z)).Along;

    /// <summary>The key that keeps the car in its lane, if it needs one.</summary>
    protected static KeyboardKey[] Towards(Vector3 place)
    {
        var to = place - Car.Object.Position;
        float aside = Vector3.Dot(to, Car.Object.Right) / to.Length() - 0.3f * Car.Rigid.AngularVelocity.Y;
        return aside > 0.02f ? [KeyboardKey.D] : aside < -0.02f ? [KeyboardKey.A] : [];
    }

    protected void Hold(string name, float seconds, params KeyboardKey[] keys) => Step(name, robot => Hold(robot, seconds, keys));

    protected static void Hold(Robot robot, float seconds, params KeyboardKey[] keys)
    {
        robot.Holding = keys.Contains;
        robot.Wait(seconds);
        robot.Holding = null;
    }

    /// <summary>Takes the phone out and opens something with it.</summary>
    protected static void UsePhone(Robot robot, string app)
    {
        robot.Click(Robot.Find<Button>("Phone"));
        robot.Wait();
        robot.Click(Robot.Find<Button>(app));
    }

    /// <summary>Takes a picture by its key, keeps it nowhere, and shows what the player is told.</summary>
    protected static void TakeScreenshot(Robot robot, string name)
    {
        using var folder = PlayerFolder.Current = PlayerFolder.Take(Directory.CreateTempSubdirectory().FullName);
        robot.Wait(1);
        bool told = false;
        void Hear(string path, Exception? error) => told = true;
        ScreenshotScript.Taken += Hear;
        Hold(robot, 0.1f, KeyboardKey.F12);
        for (int i = 0; i < 600 && !told; i++)
        {
            robot.Wait(0.02f);
            Thread.Sleep(50); // Packing it takes real time.
        }
        ScreenshotScript.Taken -= Hear;
        robot.Wait(1);
        robot.Picture(name);
        PlayerFolder.Current = null;
    }
}
