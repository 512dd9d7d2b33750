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
            Missions.StartMission();
            robot.Wait(2);
            Hold(robot, 0.1f, KeyboardKey.T);
            robot.Wait(1);
            robot.Picture("whole");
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

sealed class MapNight : Map
{
    protected override string Map => Constants.MultiplayerSceneNight;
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
