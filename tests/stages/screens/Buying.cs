/*
 * Plays the buying screens with a scripted robot. Each stage hands a starting balance of cash and
 * gold to BuyingStage, whose Open stores it before loading the menu. The step given in the
 * constructor then finds buttons by name, clicks them, waits and takes pictures. OpenAllCars
 * brings the robot from the menu to the cars for sale, and Arrive holds it until the garage has
 * stopped changing; both belong before any click that relies on the car in view.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The question before a purchase, with price and balance.</summary>
sealed class PriceQuestion : BuyingStage
{
    public PriceQuestion() : base(1_000_000, 5000) => Step("Ask for the price of a car", robot =>
    {
        OpenAllCars(robot);
        robot.Click(Robot.Find<Button>("BuyCar"));
        // Leaves the question open, with neither of its answers clicked, so the stage ends on it.
        robot.Wait(1);
    });
}

/// <summary>What a player reads who has too little.</summary>
sealed class NotEnough : BuyingStage
{
    public NotEnough() : base(2000, 50) => Step("Buy a car that costs too much", robot =>
    {
        OpenAllCars(robot);
        robot.Click(Robot.Find<Button>("BuyCar"));
        robot.Wait(1);
    });
}

/// <summary>A minute in a car that is not the player's.</summary>
sealed class TestDrive : BuyingStage
{
    public TestDrive() : base(20_000, 900) => Step("Drive it", robot =>
    {
        OpenAllCars(robot);
        Garage.Show(robot, "911new");
        robot.Picture("offer");
        robot.Click(Robot.Find<Button>("TestDrive"));
        // Polls for up to 200 × 0.1 = 20 seconds. A missing Instance fails the pattern just as a
        // drive that has not started does, so both mean waiting on.
        for (int i = 0; AllCarsTestDrive.Instance is not { startedDriving: true } && i < 200; i++) robot.Wait(0.1f);
        robot.Wait(1);
        robot.Picture("start");
        // Holding is a test asked of a key, so W stays down through the waits of 7 and 6 seconds
        // until it is set back to null.
        robot.Holding = key => key == Raylib_cs.KeyboardKey.W;
        robot.Wait(7);
        robot.Picture("straight");
        robot.Wait(6);
        robot.Holding = null;
        robot.Picture("fast");
        robot.Click(Robot.Find<Button>("Finish"));
        robot.Wait(0.5f);
        Arrive(robot);
    });
}

/// <summary>The player's garage with other walls and another light.</summary>
sealed class RoomWalls : BuyingStage
{
    public RoomWalls() : base(2000, 900) => Step("Try some walls and buy one", robot =>
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Walls"));
        robot.Wait(1);
        foreach (int wall in (int[])[10, 14, 20, 25, 28, 33, 37, 44, 49])
        {
            GarageCustomizer.changeMaterialAction.Raise($"beton_{wall}");
            // It is painted beside the game.
            for (int i = 0; i < 12; i++)
            {
                // Twelve rounds give each wall 1.2 seconds of the robot's waiting and at least 1.2
                // of real time.
                robot.Wait(0.1f);
                Thread.Sleep(100);
            }
            robot.Picture($"{wall}");
        }
        GarageCustomizer.Instance!.SetDeafults();
        GarageCustomizer.Instance.ChangeColor(new(1, 0.35f, 0.1f, 1));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("BuyRoom"));
        robot.Wait(0.5f);
        robot.Picture("light");
        // Declines the first offer, so that the second BuyRoom, after beton_a was picked, is the
        // one that is confirmed.
        robot.Click(Robot.Find<Button>("Not now"));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("beton_a"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("BuyRoom"));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("Buy"));
        robot.Wait(1);
    });
}

/// <summary>What gold buys.</summary>
sealed class Store : BuyingStage
{
    public Store() : base(2000, 900) => Step("Buy one of each part", robot =>
    {
        robot.Click(Robot.Find<Button>("Store"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("all"));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("Buy"));
        robot.Wait(0.7f);
    });
}

/// <summary>A new car, from the first bar to the player's own garage.</summary>
sealed class Celebration : BuyingStage
{
    public Celebration() : base(2_000_000, 5000) => Step("Buy a car", robot =>
    {
        OpenAllCars(robot);
        GarageManager.Instance!.ShowCar("911new");
        Arrive(robot);
        robot.Click(Robot.Find<Button>("BuyCar"));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("Buy"));
        foreach (string bar in (string[])["nose", "side", "tail", "all"])
        {
            // One round waits 1.94 seconds, so the pictures fall about 1.5, 3.44, 5.38 and 7.32
            // seconds after the purchase. A changed wait shifts the later pictures too.
            robot.Wait(1.5f);
            robot.Picture(bar);
            robot.Wait(0.44f);
        }
        robot.Click(Robot.Find<Button>("Skip"));
        robot.Wait(1);
        Arrive(robot);
    });
}

abstract class BuyingStage(int cash, int gold) : Stage
{
    /// <summary>
    /// The balance has to be written before the menu loads, so that the first page already finds
    /// it.
    /// </summary>
    public override void Open()
    {
        (Database.Instance.Cash, Database.Instance.Gold) = (cash, gold);
        new MainMenu().Open();
    }

    protected static void OpenAllCars(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("All cars"));
        robot.Wait(0.5f);
        Arrive(robot);
    }

    /// <summary>
    /// Watches the garage and its carUIManager, as either can still be changing when the other is
    /// done. The robot must have entered the garage before, because both are read without a null
    /// check.
    /// </summary>
    protected static void Arrive(Robot robot)
    {
        while (GarageManager.Instance!.IsChanging || GarageManager.Instance.carUIManager!.IsChanging) robot.Wait(0.1f);
        robot.Wait(1);
    }
}
