using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What stands at the kerbs of a street, from the lane beside it and from across the street, near and far; among it the player's truck.</summary>
sealed class KerbCars : StreetStage
{
    const float Row = 42;

    protected override string CarId => "truck";

    public KerbCars() => Step("Look along a full kerb", robot =>
    {
        var bays = WorldMap.Instance!.Layout.KerbBays;
        Vector3 town = new(-196, 0, -395);
        var kerb = bays.Where(bay => bay.Taken && bay.Side == 1 && Vector3.Distance(bay.Pose.Position, town) < 200)
            .MaxBy(bay => bays.Count(other => other.Taken && other.Strip == bay.Strip && Vector3.Dot(other.Pose.Position - bay.Pose.Position, bay.Pose.Forward) is >= 0 and < Row))!.Pose;
        Park(new(kerb.Position.X, kerb.Position.Z));
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        // Whoever drives by would hide the kerb.
        Scenes.Find<TrafficSpawner>()!.Enabled = false;
        foreach (var car in TrafficCar.All.ToArray()) car.Object.Destroy();
        robot.Wait(3);
        WorldPicture.Look = Quarv.Engine.Look.Day;
        See("truck", Car.Object.WorldPose, new(-4.6f, 1.6f, -6.5f), new(0, 0.9f, 0));
        var away = kerb.Position + 70 * kerb.Forward;
        Park(new(away.X, away.Z));
        robot.Wait(1);
        See("behind", kerb, new(-3.4f, 1.5f, -8), new(-0.4f, 0.6f, 8));
        See("side", kerb, new(-7, 1.7f, -2), new(0, 0.7f, 1));
        WorldPicture.Look = Quarv.Engine.Look.Dusk;
        See("dusk", kerb, new(-5, 2.2f, 40), new(-1, 0.6f, 20));
        WorldPicture.Look = Quarv.Engine.Look.Day;
        See("", kerb, new(-5, 2.2f, 40), new(-1, 0.6f, 20));

        void See(string name, Pose pose, Vector3 from, Vector3 at)
        {
            var back = Watch(robot, pose, from, at);
            if (name == "") return;
            robot.Picture(name);
            back();
        }
    });
}
