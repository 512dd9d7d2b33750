using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A rim and a ring on the car, and in the cart.</summary>
sealed class RimShop : WorkshopStage
{
    public RimShop() => Step("Try rims and rings", robot =>
    {
        Enter(robot);
        Choose(robot, "Rims");
        var before = Rim;
        Choose(robot, "Maker 4");
        // It is forged beside the game.
        for (int i = 0; i < 100 && Rim == before; i++)
        {
            robot.Wait(0.05f);
            Thread.Sleep(50);
        }
        robot.Picture("rims");
        robot.Click(Robot.Find<Button>("Rings"));
        robot.Wait(1);
        Choose(robot, "White line");
    });

    static Shape? Rim => GarageManager.Instance!.currentCar!.Get<CarCustomization>()!.carJantObject!.Get<Visible>()!.Shape;
}

/// <summary>A spoiler, a roof part, an exhaust and a horn on one car.</summary>
sealed class PartShop : WorkshopStage
{
    public PartShop() => Step("Fit parts", robot =>
    {
        Enter(robot);
        foreach (var (shelf, part) in ((string, string)[])[("Spoilers", "Street wing"), ("Roof", "Roof box"), ("Exhaust", "Sharp"), ("Horn", "Deep")])
        {
            Choose(robot, shelf);
            Choose(robot, part);
            robot.Picture(shelf.ToLowerInvariant());
        }
    });
}

/// <summary>A wrap on the car, and in the cart.</summary>
sealed class WrapShop : WorkshopStage
{
    public WrapShop() => Step("Try a wrap", robot =>
    {
        Enter(robot);
        Choose(robot, "Wraps");
        Choose(robot, "Chevrons");
        while (!Content.Wraps.Picture(3).IsCompleted) robot.Wait(0.1f);
        robot.Wait(0.5f);
        robot.Picture("tried");
        Choose(robot, "BuyCart", 0.8f);
        Choose(robot, "Buy", 1);
        Choose(robot, "No wrap", 0.8f);
        robot.Picture("question");
        Choose(robot, "Keep it", 0.5f);
        Choose(robot, "Paint");
        Choose(robot, "Candy", 0.5f);
        Choose(robot, "Wraps");
    });
}

/// <summary>The truck with a trailer that is looked at and then bought.</summary>
sealed class TrailerShop : WorkshopStage
{
    public TrailerShop() => Step("Buy a trailer", robot =>
    {
        Enter(robot);
        GarageManager.Instance!.AddCar("truck");
        GarageManager.Instance.ShowCar("truck");
        robot.Wait(0.1f);
        while (GarageManager.Instance.IsChanging) robot.Wait(0.1f);
        robot.Wait(1);
        Choose(robot, "Trailers");
        Choose(robot, "Tank", 3);
        robot.Picture("tried");
        Choose(robot, "Tank", 1);
        robot.Picture("question");
        Choose(robot, "Buy", 2);
    });
}
