using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A place in the ocean city with the player's car in it, seen from an eye that stands still.</summary>
abstract class StreetStage : DrivingStage
{
    /// <summary>Puts the player's car at rest somewhere.</summary>
    protected static void PutCar(Vector2 at, float heading) =>
        Put(new(WorldMap.Instance!.OnGround(at), Euler.ToRotation(new(0, heading, 0)), Vector3.One));

    /// <summary>Stands somewhere among the others, drives on, and takes a picture there.</summary>
    protected void Ride(string name, Vector2 at, float heading, float seconds, float waits = 12) => Step(name, robot =>
    {
        PutCar(at, heading);
        robot.Wait(waits);
        Hold(robot, seconds, KeyboardKey.W);
        robot.Picture(name);
    });

    protected static void Look(Robot robot, Vector3 from, Vector3 to, string name, float wait = 0.1f)
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        var eye = Scenes.FindObject("Bystander") ?? new("Bystander");
        if (eye.Get<Camera>() is null) eye.Add(new Camera { Order = 100 });
        float ground = WorldMap.Instance!.Height(from.X, from.Z);
        (eye.Position, eye.Rotation) = (from + Vector3.UnitY * ground, Euler.Along(to - from));
        robot.Wait(wait);
        robot.Picture(name);
    }
}

/// <summary>Cars at a junction with lights, and on an avenue.</summary>
class Traffic : StreetStage
{
    public Traffic()
    {
        Step("At the junction", robot =>
        {
            PutCar(new(-196, -395), 0);
            robot.Wait(12);
            for (int i = 0; i < 4; i++) Look(robot, new(-199.5f, 4.2f, -434), new(-184, 0, -412), $"junction-{i}", 4);
        });
        Step("From the pavement", robot => Look(robot, new(-164, 1.7f, -409.5f), new(-195, 0.8f, -417), "pavement", 6));
        Step("From above", robot => Look(robot, new(-190, 60, -480), new(-190, 0, -420), "above"));
    }
}

sealed class TrafficAtNight : Traffic
{
    protected override string Map => Constants.MultiplayerSceneNight;
}

/// <summary>Cars that wait at a red light, and whoever walks over the road before them.</summary>
sealed class Crossing : StreetStage
{
    public Crossing()
    {
        Step("Over the road", robot =>
        {
            PutCar(new(-196, -395), 0);
            robot.Wait(10);
            for (int i = 0; i < 3; i++)
            {
                FollowPathRepeatly? walker = null;
                for (int tries = 0; tries < 120 && walker is null; tries++)
                {
                    robot.Wait(0.5f);
                    walker = Scenes.FindAll<FollowPathRepeatly>().Find(IsInTheMiddle);
                }
                if (walker is null) return;
                Vector3 ahead = walker.Object.Forward, at = walker.Object.Position,
                    eye = at - ahead * 3.4f + Vector3.Cross(ahead, Vector3.UnitY) * (i % 2 == 0 ? 4.6f : -4.6f);
                // Not from within a car that waits.
                var other = 2 * (at - 3.4f * ahead) - eye;
                float near = Vector3.Distance(eye, Car.Object.Position);
                if (near < 7 && near < Vector3.Distance(other, Car.Object.Position)) eye = other;
                Free(eye, eye, 7);
                Look(robot, eye with { Y = 1.5f }, at with { Y = 1.35f }, $"crossing-{i}");
                robot.Wait(6);
            }
        });
    }

    static bool IsInTheMiddle(FollowPathRepeatly walker) =>
        walker.waypointIndex >= 2 && walker.waypoints[walker.waypointIndex - 2].Get<Quarv.Crossing>() is not null
            && Vector3.Distance(walker.Object.Position, walker.waypoints[walker.waypointIndex - 1].Position) > 2;
}

/// <summary>People and animals on the pavements, and a group that talks.</summary>
sealed class People : StreetStage
{
    public People()
    {
        Step("On the pavement", robot =>
        {
            PutCar(new(-250, -417), 90);
            robot.Wait(20);
            for (int i = 0; i < 3; i++) Look(robot, new(-231, 1.9f, -409.6f), new(-206, 0.4f, -408.6f), $"pavement-{i}", 4);
        });
        Step("A group by the sea", robot =>
        {
            PutCar(new(-168, -643), 90);
            robot.Wait(3);
            var at = Scenes.FindAll<ModelGroupController>().Where(group => group.Enabled)
                .MinBy(group => Vector3.Distance(group.Object.Position, Car.Object.Position))!.Object.Position;
            Look(robot, at with { Y = 2 } + new Vector3(-3.4f, 0, 3.2f), at with { Y = 0.9f }, "group", 2);
        });
    }
}

/// <summary>What one hears on the way from the sea into the town: water and gulls, people who talk, then streets.</summary>
class StreetNoises : StreetStage
{
    public override bool Sounds => true;

    public StreetNoises()
    {
        Step("By the sea", robot =>
        {
            PutCar(new(-168, -643), 90);
            Car.KillEngine();
            robot.Wait(9);
        });
        Step("In the town", robot =>
        {
            PutCar(new(-250, -424), 90);
            robot.Wait(9);
        });
        Step("In the park", robot =>
        {
            PutCar(new(-320, -288), 180);
            robot.Wait(9);
        });
    }
}

sealed class StreetNoisesAtNight : StreetNoises
{
    protected override string Map => Constants.MultiplayerSceneNight;
}
