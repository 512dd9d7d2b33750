using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The round map at rest and at speed.</summary>
sealed class Minimap : DrivingStage
{
    public Minimap()
    {
        Hold("Stand", 2);
        Step("Drive", robot =>
        {
            robot.Picture("rest");
            Put(WorldMap.Instance!.Layout.Courses.Through("West Gate", "Bridgehead")!.At(300));
            Hold(robot, 9, KeyboardKey.W);
            robot.Picture("speed");
        });
    }
}

/// <summary>The whole city, and a few of its streets.</summary>
class Map : MissionStage
{
    public Map()
    {
        Step("Open", robot =>
        {
            DriverMissionSystem.Instance?.StartMission();
            robot.Wait(2);
            Hold(robot, 0.1f, KeyboardKey.T);
            robot.Wait(1);
            robot.Picture("whole");
        });
        Step("Choose a place", robot =>
        {
            MapMark.Chosen = MapMark.Shown.ToArray().OrderBy(mark => mark.Kind == MissionType.taxi ? 0 : 1).First();
            robot.Wait(1);
            robot.Picture("chosen");
        });
        Step("Come closer", robot =>
        {
            robot.Move(Canvas.Window * Canvas.Scale * new Vector2(0.5f, 0.6f));
            for (int i = 0; i < 5; i++) robot.Wheel(1);
            robot.Wait(1);
            robot.Picture("near");
            for (int i = 0; i < 5; i++) robot.Wheel(1);
            robot.Wait(1);
        });
    }
}

sealed class MapOldTown : Map
{
    protected override string Map => Constants.EldergateDay;
}

sealed class MapNight : Map
{
    protected override string Map => Constants.MultiplayerSceneNight;
}

/// <summary>An errand that ends beyond the water, of which the map shows one shore at a time.</summary>
sealed class MapOtherSide : MissionStage
{
    protected override string Map => Constants.SFDay;

    public MapOtherSide() => Step("Find the goal", robot =>
    {
        Take(robot, DriverMissionType.Taxi);
        var lookout = WorldMap.Instance!.Layout.Graph.Nodes.Find(node => node.Name == "Lookout Foot")!;
        Missions.destination = new SceneObject("Beyond") { LocalPosition = new(lookout.Position.X, 0, lookout.Position.Y) };
        robot.Wait(1);
        Hold(robot, 0.1f, KeyboardKey.T);
        robot.Wait(1);
        robot.Picture("away");
        robot.Click(Robot.Find<Button>("ShowGoal"));
        robot.Wait(1);
        robot.Picture("shown");
    });
}

/// <summary>A line along the streets, which follows a wrong turn at once.</summary>
sealed class Route : MissionStage
{
    public Route()
    {
        Step("Lead", robot =>
        {
            Take(robot, DriverMissionType.Taxi);
            robot.Wait(1);
            robot.Picture("begins");
            Hold(robot, 0.1f, KeyboardKey.T);
            robot.Wait(1);
            robot.Picture("map");
            robot.Press(KeyboardKey.Escape);
        });
        Step("Turn away", robot =>
        {
            // On an avenue one cannot turn round on the spot.
            var course = WorldMap.Instance!.Layout.Courses.Through("Wheel Corner", "Museum Circus")!;
            Put(course.At(330));
            robot.Wait(1);
            robot.Picture("avenue");
        });
    }
}

/// <summary>Light that glides through the corner where one has to turn.</summary>
sealed class GuideArrows : MissionStage
{
    public GuideArrows()
    {
        Step("Before a corner", robot =>
        {
            Take(robot, DriverMissionType.Taxi);
            robot.Wait(0.5f);
            Vector3[] line = [];
            int Corner() => Enumerable.Range(5, Math.Max(0, (line = [.. DGraph.Instance!.Line]).Length - 7)).FirstOrDefault(i =>
                Vector3.Dot(Vector3.Normalize(line[i] - line[i - 1]), Vector3.Normalize(line[i + 1] - line[i])) < 0.5f);
            int corner = Corner();
            // Some passengers want to go straight on.
            foreach (var place in WorldMap.Instance!.Layout.Graph.Nodes.Where(node => node.Name.EndsWith("Corner", StringComparison.Ordinal)).TakeWhile(_ => corner == 0))
            {
                Missions.destination = new SceneObject("Round the corner") { LocalPosition = new(place.Position.X, 0, place.Position.Y) };
                robot.Wait(0.5f);
                corner = Corner();
            }
            var way = Vector3.Normalize(line[corner] - line[corner - 1]);
            Put(WorldLayout.Facing(line[corner] - way * 55 + new Vector3(way.Z, 0, -way.X) * 2.4f, new(way.X, way.Z)));
            robot.Wait(3);
            robot.Picture("corner");
            Hold(robot, 2.5f, KeyboardKey.W);
        });
    }
}

/// <summary>The camera that circles a car beside a wall and on a slope.</summary>
sealed class WinCamera : DrivingStage
{
    public WinCamera()
    {
        Step("Circle", robot =>
        {
            robot.Wait(1);
            Content.CameraRig.CircleCar().RotateAround = true;
            for (int i = 0; i < 4; i++)
            {
                robot.Wait(3);
                robot.Picture($"{i}");
            }
        });
    }
}

/// <summary>What is seen without the controls is kept, and the player reads where.</summary>
sealed class Screenshot : DrivingStage
{
    public Screenshot() => Step("Take", robot => TakeScreenshot(robot, "told"));
}
