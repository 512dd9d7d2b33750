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
        robot.Click(door);
        robot.Wait(1);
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
        robot.Click(middle + new Vector2(-210, 10));
        robot.Wait(0.6f);
        robot.Drag(Robot.Find<Slider>("Stretch").InWindow().Centre, new(70, 0), letGo: false);
        robot.Wait(0.4f);
        robot.Hold(false);
        var colour = Robot.Find<ColourPicker>("DecalColour");
        foreach (var (strip, by) in ((int, float)[])[(0, 30), (1, 100)]) robot.Drag(colour.Object.All<Slider>().ElementAt(strip).InWindow().Centre, new(by, 0));
        robot.Wait(0.5f);
        robot.Picture("tinted");
        Choose(robot, "SaveDecal", 0.5f);
        Choose(robot, "On the car", 0.6f);
    });
}
