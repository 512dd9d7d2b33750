using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Buying winter tyres in the garage, and taking them off again.</summary>
sealed class WinterTyresGarage : Stage
{
    public WinterTyresGarage() => Step("Buy them", robot =>
    {
        Database.Instance.Cash = 25_000;
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Picture("offer");
        robot.Click(Robot.Find<Button>("WinterTires"));
        robot.Wait(0.5f);
        robot.Picture("question");
        robot.Click(Robot.Find<Button>("Buy"));
        robot.Wait(0.6f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>The same corner on the tyres of summer and on those of winter.</summary>
sealed class WinterTyres : WinterStage
{
    public WinterTyres()
    {
        Take("summer", false);
        Take("winter", true);
    }

    void Take(string name, bool winter) => Step(name, robot =>
    {
        var record = Database.Instance.CarCustomizationInfos[Database.StarterCar];
        (record.winterTireYear, record.winterTireEquipped) = (Season.WinterYear, winter);
        Database.Instance.CarCustomizationInfos = new() { [Database.StarterCar] = record };
        Car.Object.Get<CarCustomization>()!.CarSpawned();
        var start = WorldMap.Instance!.Starts.First();
        Put(start);
        robot.Wait(4);
        Hold(robot, 4.5f, KeyboardKey.W);
        Hold(robot, 1.4f, KeyboardKey.D);
        robot.Picture(name);
    });
}
