using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Whoever is stuck somewhere asks for the road in the menu.</summary>
abstract class WayBackStage : WalkingStage
{
    internal static void AskForRoad(Robot robot, string name)
    {
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.6f);
        robot.Click(Robot.Find<Button>("Recover"));
        robot.Wait(1.6f);
        robot.Picture(name);
    }

    protected static void Strand(Robot robot, Vector2 at, float heading = 0)
    {
        Scenes.Find<SolidWorld>()!.Harden(at);
        Car.StandAt(WorldMap.Instance!.OnGround(at) + Vector3.UnitY * 0.9f, Euler.ToRotation(new(0, heading, 0)));
        robot.Wait(1.5f);
    }
}

/// <summary>From yards between containers, twice each.</summary>
sealed class BackFromDocks : WayBackStage
{
    protected override string Map => Constants.DocksWinterNight;

    public BackFromDocks() => Step("Yards", robot =>
    {
        var map = WorldMap.Instance!;
        var start = Car.Object.Position;
        int shown = 0;
        for (int i = 0; shown < 4 && i < 200; i++)
        {
            var at = new Vector2(start.X, start.Z) + (30 + 4 * i) * new Vector2(MathF.Sin(i * 2.4f), MathF.Cos(i * 2.4f));
            if (!map.Region.Contains(at) || map.Layout.IsWater(at) || map.Layout.Strips.Any(strip => Lines.Nearest(strip.Path, at).Away < strip.HalfWidth + 15)) continue;
            Strand(robot, at, i * 40);
            robot.Picture($"stuck-{++shown}");
            AskForRoad(robot, $"back-{shown}");
            AskForRoad(robot, $"again-{shown}");
        }
    });
}

/// <summary>From pavements at street corners, where one drives on in the same street.</summary>
sealed class BackFromCorner : WayBackStage
{
    protected override string Map => Constants.MultiplayerSceneDay;

    public BackFromCorner() => Step("Corners", robot =>
    {
        var map = WorldMap.Instance!;
        var start = Car.Object.Position;
        foreach (var (i, strip) in map.Layout.Strips.Where(strip => strip is { Length: > 80, Parking: true })
            .OrderBy(strip => Lines.Nearest(strip.Path, new(start.X, start.Z)).Away).Take(4).Index())
        {
            var place = map.Layout.PoseOn(strip, 22, strip.HalfWidth + 2);
            Strand(robot, new(place.Position.X, place.Position.Z), Euler.From(place.Rotation).Y + 60);
            robot.Picture($"stuck-{i}");
            AskForRoad(robot, $"back-{i}");
            System.Console.WriteLine($"{Vector3.Distance(Car.Object.Position, place.Position):0} m");
        }
    });
}

/// <summary>Out of the sea beside a quay.</summary>
sealed class BackFromSea : WayBackStage
{
    public BackFromSea() => Step("Sink", robot =>
    {
        robot.Wait(1);
        Car.StandAt(SinkingCar.Shore().Outward(Pose.Identity with { Position = new(0, 1, -16) }).Position, Quaternion.Identity);
        robot.Wait(1.5f);
        robot.Picture("floats");
        robot.Wait(3);
        robot.Picture("back");
    });
}

/// <summary>Out of a field, on foot and at the wheel, and out of the lake.</summary>
sealed class BackFromField : WayBackStage
{
    protected override string Map => Constants.CountryCity;

    public BackFromField()
    {
        Step("Drive", robot =>
        {
            robot.Wait(2);
            var road = Car.Object.WorldPose;
            var field = road.Outward(Pose.Identity with { Position = new(-60, 0, 40) }).Position;
            Strand(robot, new(field.X, field.Z), 70);
            robot.Picture("field");
            AskForRoad(robot, "car");
            Strand(robot, new(field.X, field.Z), 70);
        });
        Step("Get out", GetOut);
        Step("Walk", robot =>
        {
            robot.Picture("on-foot");
            AskForRoad(robot, "both");
            robot.Wait(6);
            robot.Picture("both-later");
            var lake = SinkingCar.Shore().Outward(Pose.Identity with { Position = new(0, 0, -25) }).Position;
            Walker.StandAt(lake with { Y = -2 }, 0);
            robot.Wait(2);
            robot.Picture("swims");
            AskForRoad(robot, "from-the-lake");
            robot.Wait(8);
            robot.Picture("from-the-lake-later");
        });
    }
}

/// <summary>Backwards into the lake, once with a driver who gets out, once with one who goes on.</summary>
sealed class SinkingCar : WayBackStage
{
    protected override string Map => Constants.CountryCity;

    public SinkingCar()
    {
        Step("Get out", robot =>
        {
            Enter(robot);
            // In the shallows one gets out.
            Car.Rigid.Velocity = default;
            Hold(robot, 0.1f, KeyboardKey.U);
            for (int i = 0; i < 16; i++)
            {
                robot.Wait(0.1f);
                robot.Picture($"out-{i}");
            }
            robot.Wait(4);
            robot.Picture("swims");
            AskForRoad(robot, "back");
            DriverMovementUISystem.Instance!.EnterCar();
            robot.Wait(1);
        });
        Step("Go on", robot =>
        {
            Enter(robot);
            for (int i = 0; i < 10; i++)
            {
                Hold(robot, 1.5f, KeyboardKey.S);
                robot.Picture($"on-{i}");
            }
        });
    }

    static void Enter(Robot robot)
    {
        var shore = Shore();
        Strand(robot, new(shore.Position.X, shore.Position.Z), Euler.From(shore.Rotation).Y);
        for (int i = 0; i < 80 && Car.Object.Position.Y > -1; i++) Hold(robot, 0.1f, KeyboardKey.S);
    }

    /// <summary>The lake lies behind it.</summary>
    public static Pose Shore()
    {
        var map = WorldMap.Instance!;
        var start = map.Starts.First().Position;
        Vector2 from = new(start.X, start.Z);
        var (at, way) = Enumerable.Range(0, 72).Select(i => new Vector2(MathF.Sin(i * MathF.PI / 36), MathF.Cos(i * MathF.PI / 36)))
            .SelectMany(way => Enumerable.Range(2, 250).Select(i => (At: from + way * (4 * i), Way: way)))
            .Where(place => map.Layout.IsWater(place.At + 4 * place.Way) && map.Layout.IsWater(place.At + 30 * place.Way)).MinBy(place => Vector2.Distance(place.At, from));
        return WorldLayout.Facing(map.OnGround(at - 5 * way), -way);
    }
}

/// <summary>With a passenger: the errand goes on, and only the main menu asks for it.</summary>
sealed class BackWithPassenger : MissionStage
{
    public BackWithPassenger()
    {
        Step("Stuck", robot =>
        {
            Take(robot, DriverMissionType.Taxi);
            robot.Wait(6);
            var yard = Car.Object.WorldPose.Outward(Pose.Identity with { Position = new(14, 0, 0) }).Position;
            Car.StandAt(WorldMap.Instance!.OnGround(new(yard.X, yard.Z)) + Vector3.UnitY * 0.9f, Car.Object.Rotation);
            robot.Wait(1);
            robot.Picture("stuck");
            WayBackStage.AskForRoad(robot, "back");
        });
        Step("With a trailer", robot =>
        {
            Missions.MissionDecline();
            Take(robot, DriverMissionType.Package);
            HitchUp(robot);
            var yard = Car.Object.WorldPose.Outward(Pose.Identity with { Position = new(14, 0, 0) }).Position;
            Car.StandAt(WorldMap.Instance!.OnGround(new(yard.X, yard.Z)) + Vector3.UnitY * 0.9f, Car.Object.Rotation);
            robot.Wait(1);
            robot.Picture("trailer-stuck");
            WayBackStage.AskForRoad(robot, "trailer-back");
            Hold(robot, 3, KeyboardKey.W);
            robot.Picture("trailer-goes-on");
        });
        Step("Leave", robot =>
        {
            robot.Press(KeyboardKey.Escape);
            robot.Wait(0.6f);
            robot.Click(Robot.Find<Button>("Garage"));
            robot.Wait(0.6f);
            robot.Picture("question");
            robot.Click(Robot.Find<Button>("GoOn"));
            robot.Wait(0.6f);
        });
    }
}
