using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A stage that begins in the workshop, reached as a player does.</summary>
abstract class WorkshopStage : Stage
{
    public override void Open() => new MainMenu().Open();

    protected static void Enter(Robot robot, bool throughGarage = false)
    {
        (Database.Instance.Cash, Database.Instance.Gold) = (400000, 5000);
        if (throughGarage)
        {
            robot.Click(Robot.Find<Button>("Garage"));
            robot.Wait(1);
        }
        robot.Click(Robot.Find<Button>("Workshop"));
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging || GarageManager.Instance.carUIManager!.IsChanging) robot.Wait(0.1f);
        robot.Wait(3);
    }

    protected static void Choose(Robot robot, string name, float wait = 2.3f)
    {
        robot.Click(Robot.Find<Button>(name));
        robot.Wait(wait);
    }
}

/// <summary>The workshop as one comes in, and its simple shelves.</summary>
sealed class Workshop : WorkshopStage
{
    public Workshop() => Step("Go in and look around", robot =>
    {
        Enter(robot);
        robot.Picture("in");
        Choose(robot, "Extras");
        robot.Picture("extras");
        Choose(robot, "Plate");
    });
}

/// <summary>Changes with their prices, one of them taken back, and the rest paid for.</summary>
sealed class Cart : WorkshopStage
{
    public Cart() => Step("Change, take back, buy", robot =>
    {
        Enter(robot, throughGarage: true);
        Choose(robot, "Stance");
        foreach (var slider in Scenes.FindAll<Slider>().Take(3)) robot.Drag(slider.InWindow().Centre, new(-90, 0));
        robot.Wait(0.5f);
        robot.Picture("changed");
        Choose(robot, "Remove CarRearSuspension", 0.5f);
        robot.Picture("one-less");
        Choose(robot, "BuyCart", 0.8f);
        robot.Picture("question");
        Choose(robot, "Buy", 1);
        robot.Picture("bought");
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging || GarageManager.Instance.carUIManager!.IsChanging) robot.Wait(0.1f);
        robot.Wait(1.5f);
    });
}

/// <summary>The car before, with changes, and after leaving without paying.</summary>
sealed class LeftUnpaid : WorkshopStage
{
    public LeftUnpaid() => Step("Change much and leave", robot =>
    {
        Enter(robot);
        robot.Picture("before");
        Choose(robot, "Stance");
        foreach (var slider in Scenes.FindAll<Slider>().Take(4)) robot.Drag(slider.InWindow().Centre, new(-120, 0));
        robot.Wait(0.5f);
        robot.Picture("changed");
        Choose(robot, "Store", 1);
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait(1);
        robot.Picture("after-the-store");
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging || GarageManager.Instance.carUIManager!.IsChanging) robot.Wait(0.1f);
        robot.Wait(1.5f);
    });
}

/// <summary>A level that is built in, and the last one, for which parts are missing.</summary>
sealed class Upgrading : WorkshopStage
{
    public override string Name => "upgrade";

    public Upgrading() => Step("Buy a level of power and ask for the last one of grip", robot =>
    {
        Database.Instance.CarGripParticle = 1;
        var records = Database.Instance.CarCustomizationInfos;
        records[Database.StarterCar].carCurrentGripLvl = 2;
        Database.Instance.CarCustomizationInfos = records;
        Enter(robot);
        Choose(robot, "Upgrades");
        robot.Picture("offers");
        Choose(robot, "Upgrade Power", 0.6f);
        Choose(robot, "Buy", 0.7f);
        robot.Picture("built-in");
        robot.Wait(2);
        robot.Picture("level-1");
        Choose(robot, "Upgrade Grip", 0.8f);
    });
}

/// <summary>Every view of the camera, with a small, a long and a high car.</summary>
sealed class WorkshopViews : WorkshopStage
{
    public WorkshopViews() => Step("Look from everywhere", robot =>
    {
        Enter(robot);
        foreach (string car in (string[])["308", "truck", "van"])
        {
            GarageManager.Instance!.AddCar(car);
            GarageManager.Instance.ShowCar(car);
            robot.Wait(0.1f);
            while (GarageManager.Instance.IsChanging) robot.Wait(0.1f);
            foreach (var view in Enum.GetValues<WorkShopCameraType>())
            {
                AtolyeCamAnimations.Instance!.ChangeCameraTransform(view);
                robot.Wait(2.4f);
                robot.Picture($"{car}-{view}");
            }
        }
    });
}
