using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Stance and number plate of the car in the hall, worked by their panels.</summary>
sealed class WorkshopPanels : Stage
{
    public WorkshopPanels() => Step("Lower it and write a plate", robot =>
    {
        while (GarageManager.Instance!.IsChanging) robot.Wait(0.1f);
        robot.Wait(1);
        new SceneObject("Panels").Put(new Canvas(5, At(0.98f, 0.5f, Column(Space.M, TuningPanel.Make(), PlatePanel.Make()).Wide(440))));
        robot.Wait(0.5f);
        foreach (var slider in Scenes.FindAll<Slider>().Take(2))
            robot.Drag(slider.InWindow().Centre, new(-180, 0));
        robot.Click(Robot.Find<TextField>("PlateText"));
        robot.Type("quarv-7");
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("sunset"));
        for (int i = 0; i < 20; i++)
        {
            robot.Wait(0.1f);
            Thread.Sleep(20);
        }
    });

    public override void Open() => new MainMenu().Open();
}
