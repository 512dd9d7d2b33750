using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Another of the player's cars is brought in a shared city.</summary>
sealed class Valet : TwoCars
{
    public override void Open() => Step("Let another car be brought", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneDay);
        Stop(robot, "Valet");
        string car = GameConfigs.carOrders.Where(Database.Instance.Cars.Contains).ElementAt(2);
        robot.Click(Robot.Find<Button>(car));
        PlayFor(robot, 0.5);
        robot.Picture("choice");
        // An errand runs, which ends with the car.
        var level = LevelLoader.Instance!;
        ThisPlayer.Begin(new(level) { GiveUpWithCar = () => ThisPlayer.End(level) });
        robot.Click(Robot.Find<Button>("Bring"));
        PlayFor(robot, 0.5);
        robot.Picture("errand");
        robot.Click(Robot.Find<Button>("GiveUp"));
        Until(robot, () => NetworkManager.Instance?.localCar?.Get<CarCustomization>()?.currentCarName == car, "the other car");
        PlayFor(robot, 2);
    });

    internal static void Stop(Robot robot, string trade)
    {
        PlayFor(robot, 1);
        var map = WorldMap.Instance!;
        var at = map.OnGround(map.Places(trade).First().Position);
        ThisPlayer.Car!.StandAt(at + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.2f, 0), Quaternion.Identity);
        Until(robot, () => Scenes.Find<OwnCars>() is { Object.Shown: true }, "the list of cars");
        PlayFor(robot, 1);
    }
}

/// <summary>The player sells the car that he drives, and a friend sees him sit in his first one.</summary>
sealed class Dealer : TwoCars
{
    public override void Open()
    {
        Equip = () =>
        {
            InAppPurchaseProcess.GrantCars(["golf"]);
            Database.Instance.CurrentCar = "golf";
        };
        base.Open();
    }

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        Valet.Stop(robot, "Dealer");
        robot.Picture("offer");
        robot.Click(Robot.Find<Button>("Sell"));
        PlayFor(robot, 0.5);
        robot.Picture("question");
        robot.Click(Robot.Find<Button>("SellIt"));
        Until(robot, () => Database.Instance.CurrentCar == Database.StarterCar, "the sale");
        PlayFor(robot, 2);
    }
}
