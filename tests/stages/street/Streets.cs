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

    /// <summary>In the free bay next to a place, out of everybody's way.</summary>
    protected static void Park(Vector2 near) =>
        Put(WorldMap.Instance!.Layout.KerbBays.Where(bay => !bay.Taken).MinBy(bay => Vector2.Distance(new(bay.Pose.Position.X, bay.Pose.Position.Z), near)).Pose);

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
            Park(new(-196, -395));
            robot.Wait(12);
            for (int i = 0; i < 4; i++)
            {
                robot.Wait(3);
                // Not while nobody turns or drives over.
                for (int tries = 0; tries < 60 && TrafficCar.All.Count(car => Vector3.Distance(car.Object.Position, new(-187, 0, -417)) < 13) < 2; tries++) robot.Wait(0.3f);
                Look(robot, new(-199.5f, 2.8f, -434), new(-184, 2.6f, -412), $"junction-{i}");
            }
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
            Park(new(-196, -395));
            robot.Wait(10);
            for (int i = 0; i < 3; i++)
            {
                FollowPathRepeatly? walker = null;
                for (int tries = 0; tries < 120 && walker is null; tries++)
                {
                    robot.Wait(0.5f);
                    walker = Scenes.FindAll<FollowPathRepeatly>().Find(one => IsInTheMiddle(one) && AreApart(EyeFor(one)));
                }
                if (walker is null) return;
                var at = walker.Object.Position;
                var eye = EyeFor(walker);
                Free(eye, eye, 3.6f);
                Look(robot, eye with { Y = 1.72f }, at with { Y = 1.12f }, $"crossing-{i}");
                robot.Wait(6);
            }
        });
    }

    /// <summary>Near the walker and not behind him, where one sees most of the others: who else walks, and who waits.</summary>
    static Vector3 EyeFor(FollowPathRepeatly walker)
    {
        const float away = 4.4f, cone = 0.86f, far = 32;
        var at = walker.Object.Position;
        Vector3[] posts = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind { Size.Y: > 1.4f } && Vector3.Distance(copy.Position, at) < 16).Select(copy => copy.Position)];
        Vector3[] cars = [Car.Object.Position, .. TrafficCar.All.Select(car => car.Object.Position)],
            people = [.. Scenes.FindAll<FollowPathRepeatly>().Where(other => other != walker).Select(other => other.Object.Position)];
        return new[] { 25, -25, 45, -45, 65, -65, 85, -85 }
            .Select(turn => at + away * Vector3.Transform(walker.Object.Forward, Euler.ToRotation(new(0, turn, 0))))
            .MaxBy(eye => 1.6f * cars.Sum(car => Shown(eye, car)) + people.Sum(person => Shown(eye, person)) - 9 * cars.Count(car => Vector3.Distance(car, eye) < 4.5f)
                - 3 * posts.Count(post => StandsBefore(eye, post))
                - (AreApart(eye) ? 0 : 6)
                - (IsBlocked(eye) ? 9 : 0));

        // It would cover a good part of the street.
        bool StandsBefore(Vector3 eye, Vector3 post)
        {
            Vector3 to = (post - eye) with { Y = 0 }, way = (at - eye) with { Y = 0 };
            return to.Length() < 6 && Vector3.Dot(Vector3.Normalize(to), Vector3.Normalize(way)) > 0.68f;
        }

        // By a post, or by what stands before the walker.
        bool IsBlocked(Vector3 eye)
        {
            var from = eye + Vector3.UnitY * 1.4f;
            return Physics.InSphere(from, 1.1f).Count > 0 || Physics.Sphere(from, 0.3f, Vector3.Normalize(at - eye), out _, away - 1);
        }

        float Shown(Vector3 eye, Vector3 thing)
        {
            var to = thing - eye;
            float length = to.Length();
            return length > 5 && length < far && Vector3.Dot(to / length, Vector3.Normalize(at - eye)) > cone ? MathF.Pow(1 - length / far, 2) : 0;
        }
    }

    /// <summary>Whether nobody near the eye stands before somebody else: two in one line look like one with two heads.</summary>
    static bool AreApart(Vector3 eye)
    {
        const float near = 12, half = 0.5f;
        var seen = OnFoot.All.Select(one => (one.Object.Position - eye) with { Y = 0 }).Where(to => to.Length() is > 0.5f and < near).ToArray();
        for (int i = 0; i < seen.Length; i++)
            for (int k = 0; k < i; k++)
                if (MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(seen[i]), Vector3.Normalize(seen[k])), -1, 1)) < half / seen[i].Length() + half / seen[k].Length()) return false;
        return true;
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
