/*
 * Goes through the decal editor in the workshop: a picture on the door, a shape on the wing, the
 * list of both, and a third on the hood. Places are given in the car's own axes; At turns them
 * into window positions for the mouse, and Stick clicks there and waits for the drawing. SaveDecal
 * closes each of the first two designs before the next is chosen.
 */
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
        Vector3 door = new(-0.9f, 0, 0), wing = new(-0.9f, 0, 1.4f), hood = new(0, 0.3f, 1.3f);
        Stick(robot, door);
        robot.Picture("placed");
        robot.Drag(At(door), new(110, -10));
        robot.Move(At(door));
        for (int i = 0; i < 5; i++) robot.Wheel(1);
        robot.Turn(At(door), new(-30, 0));
        robot.Wait(0.5f);
        robot.Picture("moved-and-turned");
        Choose(robot, "SaveDecal", 0.5f);
        Choose(robot, "Shapes", 0.5f);
        Choose(robot, "Siyah/2", 0.5f);
        Stick(robot, wing);
        // The button stays down after the drag and is let go only 0.4 seconds later, by
        // Hold(false).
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
        // Aims 27 inside the card's left edge, at half its height, and not at its centre.
        robot.Click(new Vector2(side.X + 27, side.Centre.Y));
        robot.Wait(2.5f);
        Choose(robot, "Goriller/8", 0.5f);
        Stick(robot, hood);
        robot.Move(At(hood));
        for (int i = 0; i < 9; i++) robot.Wheel(1);
        robot.Wait(0.5f);
    });

    /// <summary>The picture is painted beside the game.</summary>
    static void Stick(Robot robot, Vector3 place)
    {
        robot.Click(At(place));
        // Passes game and real time alike, since the drawing goes on outside the frame. Without a
        // decal the pattern does not match and the wait ends; otherwise it has no limit.
        while (CarDecalController.Instance!.decal is { IsDrawn: false })
        {
            robot.Wait(0.05f);
            Thread.Sleep(10);
        }
        robot.Wait(0.3f);
    }

    /// <summary>Where a place of the car is seen.</summary>
    static Vector2 At(Vector3 place)
    {
        // From the car's axes to the world, then through the camera to a fraction of the window,
        // then to its pixels. Asked anew before each use, as the camera may have moved.
        var hall = GarageManager.Instance!;
        var there = hall.currentCar!.WorldPose.Outward(Pose.Identity with { Position = place }).Position;
        return hall.currentCamera!.Get<MenuCamera>()!.Sight.Of(there, Canvas.Window.X / Canvas.Window.Y).Place * Canvas.Window;
    }
}
