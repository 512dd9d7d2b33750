/*
 * Visits the three halls of the garage in turn and pictures each twice, before and after a drag
 * with the mouse.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The three halls of the menu, each from its other side too.</summary>
sealed class Halls : Stage
{
    public Halls() => Step("Walk through all halls", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        string[] names = ["home", "sale", "work"];
        for (int hall = 0; hall < names.Length; hall++)
        {
            // The index is both the hall and the place of its name: 0 is home, 1 sale, 2 work.
            // Keep the array in the order of the halls.
            GarageManager.Instance!.carUIManager!.ShowCarUI(hall);
            robot.Wait(0.5f);
            while (GarageManager.Instance.IsChanging || GarageManager.Instance.carUIManager.IsChanging) robot.Wait(0.1f);
            robot.Wait(1.2f);
            robot.Picture(names[hall]);
            robot.Drag(new(420, 420), new(500, -30));
            robot.Wait(1.5f);
            robot.Picture($"{names[hall]}-turned");
        }
    });

    public override void Open() => new MainMenu().Open();
}
