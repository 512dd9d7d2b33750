/*
 * Registers steps that drive off, open the seat's page through the console, and drag sliders first
 * for the eye and then for the steering wheel, with pictures between them.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The driver's eye and his steering wheel, as built and as the player likes them.</summary>
sealed class SeatSliders : EquipmentStage
{
    public SeatSliders()
    {
        Hold("Set off", 1, KeyboardKey.W);
        Step("Sit down alone", robot =>
        {
            Database.Instance.UseDriver = false;
            Hold(robot, 0.1f, KeyboardKey.C);
            robot.Wait(0.5f);
        });
        Click("Console");
        Shot("console");
        Click("Seat", 0.6f);
        Shot("as-built");
        Step("Move the eye", robot =>
        {
            // Each number is a sideways drag from the middle of the slider, so -110 pulls it to
            // the left.
            foreach (var (name, by) in ((string, float)[])[("Height", 90), ("Forward", -110)]) robot.Drag(Robot.Find<Slider>(name).InWindow().Centre, new(by, 0));
            robot.Picture("eye");
            robot.Click(Robot.Find<Button>("Keep"));
            robot.Click(Robot.Find<Button>("Steering wheel"));
            // The next loop asks for a slider named Height again, so the wheel's page needs time
            // to replace this one.
            robot.Wait(0.5f);
            foreach (var (name, by) in ((string, float)[])[("Tilt", 100), ("Height", -100)]) robot.Drag(Robot.Find<Slider>(name).InWindow().Centre, new(by, 0));
            robot.Wait(0.3f);
        });
    }
}
