using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Two designs that are chosen, stuck to the car, shaped and kept, and the list of them.</summary>
sealed class DecalEditor : WorkshopStage
{
    public DecalEditor() => Step("Stick decals to a car", robot =>
    {
        Enter(robot);
        Choose(robot, "Decals");
        robot.Picture("shelf");
        Choose(robot, "Goriller/3", 0.5f);
        var middle = Robot.Find<Widget>("DragPanel").InWindow().Centre;
        var door = middle + new Vector2(-20, 20);
        Stick(robot, door);
        robot.Picture("placed");
        robot.Drag(door, new(110, -10));
        robot.Move(middle);
        for (int i = 0; i < 5; i++) robot.Wheel(1);
        robot.Turn(middle, new(-30, 0));
        robot.Wait(0.5f);
        robot.Picture("moved-and-turned");
        Choose(robot, "SaveDecal", 0.5f);
        Choose(robot, "Shapes", 0.5f);
        Choose(robot, "Siyah/2", 0.5f);
        Stick(robot, middle + new Vector2(-210, 10));
        robot.Drag(Robot.Find<Slider>("Stretch").InWindow().Centre, new(70, 0), letGo: false);
        robot.Wait(0.4f);
        robot.Hold(false);
        var colour = Robot.Find<ColourPicker>("DecalColour");
        foreach (var (strip, by) in ((int, float)[])[(0, 30), (1, 100)]) robot.Drag(colour.Object.All<Slider>().ElementAt(strip).InWindow().Centre, new(by, 0));
        robot.Wait(0.5f);
        robot.Picture("tinted");
        Choose(robot, "SaveDecal", 0.5f);
        Choose(robot, "On the car", 0.6f);
        robot.Picture("list");
        Choose(robot, "Pictures", 0.3f);
        var side = Robot.Find<Card>("Side").InWindow();
        robot.Click(new Vector2(side.X + 27, side.Centre.Y));
        robot.Wait(2.5f);
        Choose(robot, "Goriller/8", 0.5f);
        Stick(robot, middle + new Vector2(0, 40));
        robot.Move(middle);
        for (int i = 0; i < 9; i++) robot.Wheel(1);
        robot.Wait(0.5f);
    });

    /// <summary>The picture is painted beside the game.</summary>
    static void Stick(Robot robot, Vector2 at)
    {
        robot.Click(at);
        while (CarDecalController.Instance!.decal is { IsDrawn: false })
        {
            robot.Wait(0.05f);
            Thread.Sleep(10);
        }
        robot.Wait(0.3f);
    }
}
