using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>One street and one hall at all four steps of quality, each with the size that comes with it.</summary>
sealed class QualitySteps : DrivingStage
{
    public QualitySteps()
    {
        Hold("Drive", 2.5f, Raylib_cs.KeyboardKey.W);
        foreach (var (level, name) in MenuOptionsGraphics.graphicsInfo)
            Step(name, robot => Choose(robot, (int)level, "street-" + name));
        Step("The hall", robot =>
        {
            _ = Scenes.Load(Constants.Menu);
            robot.Wait(0.5f);
            while (GarageManager.Instance is not { IsChanging: false, currentCar: not null }) robot.Wait(0.1f);
            robot.Wait(2);
            foreach (var (level, name) in MenuOptionsGraphics.graphicsInfo) Choose(robot, (int)level, "hall-" + name);
        });
    }

    static void Choose(Robot robot, int level, string picture)
    {
        LevelLoader.Instance!.SetQualityInGame(level);
        robot.Wait(0.5f);
        robot.Picture(picture.ToLowerInvariant());
    }
}

/// <summary>The hall lies out of focus behind the car, and the car behind its wheel.</summary>
sealed class GarageFocus : Stage
{
    public GarageFocus() => Step("From the car to its wheel", robot =>
    {
        while (GarageManager.Instance is not { IsChanging: false, currentCar: not null }) robot.Wait(0.1f);
        robot.Wait(2);
        robot.Picture("car");
        robot.Click(Robot.Find<Button>("Workshop"));
        robot.Wait(2.5f);
        robot.Picture("workshop");
        AtolyeCamAnimations.Instance!.ChangeCameraTransform(WorkShopCameraType.CaliperColor);
        robot.Wait(3);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>What one hears in the menu: music, buttons over it, quieter music, a switch, and the hum under a touch.</summary>
sealed class MenuSounds : Stage
{
    public override bool Sounds => true;

    public MenuSounds() => Step("Listen", robot =>
    {
        // A new machine composes first.
        while (MenuMuzik.Instance is not { muzik.Playing: true })
        {
            robot.Wait(0.02f);
            Thread.Sleep(20);
        }
        robot.Wait(14);
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Sound"));
        robot.Wait(1);
        var slider = Robot.Find<Line>("Music").Object.GetBelow<Slider>()!.InWindow();
        robot.Drag(slider.Centre with { X = slider.Right - 15 }, new(-slider.W * 0.6f, 0));
        robot.Wait(4);
        VibrationSystem.Vibrate(750);
        robot.Wait(2);
        robot.Picture("sound");
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait(4);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
