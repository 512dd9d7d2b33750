/*
 * Walks through the garage and the list of all cars: showing, filtering, marking and comparing.
 * Most stages open the menu, click their way in and wait until GarageManager has stopped changing
 * before they go on. Garage.Show is the shared way to bring a named car into view, and needs the
 * garage to be open. LimitedCar goes the same way with the helpers of TownStage.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The player's cars, with one that he does not drive.</summary>
sealed class Garage : Stage
{
    public Garage() => Step("Open the garage and look at another car", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Picture("driven");
        Show(robot, "m5e60");
    });

    public override void Open() => new MainMenu().Open();

    /// <summary>
    /// Asks for the car by its key and polls until the change is over, then waits 1.5 seconds more
    /// so that a picture or click does not come too early. GarageManager.Instance must exist
    /// already.
    /// </summary>
    internal static void Show(Robot robot, string car)
    {
        GarageManager.Instance!.ShowCar(car);
        while (GarageManager.Instance.IsChanging) robot.Wait(0.1f);
        robot.Wait(1.5f);
    }
}

/// <summary>The cars that he does not have yet.</summary>
sealed class AllCars : Stage
{
    public AllCars() => Step("Open all cars", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("All cars"));
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging) robot.Wait(0.1f);
        robot.Wait(1.5f);
        robot.Picture("first");
        robot.Click(Robot.Find<Button>("DropDown"));
        robot.Wait(0.5f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>The search among all cars.</summary>
sealed class CarFilter : Stage
{
    public CarFilter() => Step("Open the filter", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("All cars"));
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging) robot.Wait(0.1f);
        robot.Click(Robot.Find<Button>("Filter"));
        robot.Wait(1);
        robot.Picture("asks");
        // Searches without touching any field, so the result is that of the filter as it opened.
        robot.Click(Robot.Find<Button>("Search"));
        robot.Wait(1.5f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>Three cars marked as favourites, which come first.</summary>
sealed class Favourites : Stage
{
    public Favourites() => Step("Mark three cars", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        foreach (string car in (string[])["m5e60", "camaro", "vxclub_divo"])
        {
            // Each car has to be in view before the click, because the button is found by the same
            // name for all three.
            Garage.Show(robot, car);
            robot.Click(Robot.Find<Button>("Favourite"));
            robot.Wait(0.5f);
        }
        robot.Wait(0.5f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>A fast car beside the one that the player drives.</summary>
sealed class CarCompare : Stage
{
    public CarCompare() => Step("Look at a faster car", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("All cars"));
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging || GarageManager.Instance.carUIManager!.IsChanging) robot.Wait(0.1f);
        // The loop above also waits for carUIManager, which Show itself does not watch, so the
        // hall has settled before another car is called.
        Garage.Show(robot, "chiron");
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>The car that is sold in limited number has its price on its card, too.</summary>
sealed class LimitedCar : TownStage
{
    protected override void Show(Robot robot)
    {
        Press(robot, "Garage");
        Press(robot, "All cars");
        // Holds only when the manager exists, is not changing, has its carInfoUIManager and that
        // one reports the limited car as sold. Until then the card has no price to show.
        Until(robot, () => GarageManager.Instance is { IsChanging: false, carInfoUIManager: { } cars } && cars.IsSold(GameConfigs.LimitedCarName), "a price");
        Garage.Show(robot, GameConfigs.LimitedCarName);
        PlayFor(robot, 1);
        robot.Picture("shown");
        // Leaves and enters again, so that the stage ends on the list opened a second time and not
        // on the single car.
        Press(robot, "Back");
        Press(robot, "Garage");
        Press(robot, "All cars");
        PlayFor(robot, 3);
    }
}
