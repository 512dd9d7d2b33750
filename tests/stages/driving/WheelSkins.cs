using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>All wheels and pedals that are for sale, and one of them turned and pressed on the road.</summary>
sealed class WheelSkins : DrivingStage
{
    public WheelSkins()
    {
        Step("Each as large as in a dialog", robot =>
        {
            var all = new SceneObject("Skins").Put(new Canvas(600, Card(Panes.Float, Space.M, Space.M, Grid(4, [.. GameConfigs.SteeringWheels.Select(id =>
                Row(Space.S, Picture(SteeringSkins.Wheel, id, 250, 250), Column(Picture(SteeringSkins.Brake, id, 80, 100), Picture(SteeringSkins.Gas, id, 60, 122))))]))));
            robot.Wait();
            robot.Picture("all");
            all.Object.DestroyNow();
        });
        Step("Turn one, and press a pedal", robot =>
        {
            foreach (string id in (ReadOnlySpan<string>)["10", "6", "1"])
            {
                Database.Instance.CurrentSteeringPedalId = id;
                Scenes.Find<ControlButtonsUISystem>()!.GetControlButtonsUI();
                robot.Wait();
                var wheel = Robot.Find<SteeringWheel>("SteeringWheel").InWindow();
                robot.Picture($"{id}-straight");
                robot.Drag(wheel.Centre + new System.Numerics.Vector2(90, 0), new(-90, 90), letGo: false);
                robot.Wait(0.3f);
                robot.Picture($"{id}-turned");
                robot.Hold(false);
            }
            robot.Click(Scenes.FindAll<Pedal>().First(pedal => pedal.Object.Name.Contains("Gaz")).InWindow().Centre);
            robot.Wait(0.3f);
        });
    }

    static ImageBox Picture(string path, string id, float w, float h) => new(Assets.Load<Artwork>(path + id), w, h);
}

/// <summary>The shop for them: one looked at, asked for, and taken home.</summary>
sealed class SkinShop : Stage
{
    public SkinShop() => Step("Look, buy", robot =>
    {
        Database.Instance.Gold = 1200;
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Controls"));
        robot.Wait();
        robot.Picture("options");
        robot.Click(Robot.Find<Button>("Wheel and pedals"));
        robot.Wait();
        robot.Picture("standard");
        robot.Click(Robot.Find<Button>("Wheel8"));
        robot.Wait(1);
        robot.Picture("looked-at");
        robot.Click(Robot.Find<Button>("Buy"));
        robot.Wait();
        robot.Picture("question");
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        robot.Wait(4);
        if (Database.Instance.CurrentSteeringPedalId != "8") throw new InvalidOperationException("It was not bought.");
    });

    public override void Open() => new MainMenu().Open();
}
