/*
 * Paints cars in the workshop by choosing groups and finishes and dragging the colour strips.
 * PaintShop goes through the groups one after another, ColourPicking sets the two colours of candy
 * paint, and TwoColours does both halves of a car that has two. They share PaintShop.Drag, which
 * works on whichever picker is found first, so the right group must be chosen before it is called.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Each group of the paint shop, with a colour chosen where there is one.</summary>
sealed class PaintShop : WorkshopStage
{
    public PaintShop() => Step("Paint body, rims and more", robot =>
    {
        var records = Database.Instance.CarCustomizationInfos;
        // The starter car gets rims, a spoiler and an exhaust before the workshop is entered, so
        // that those groups have something to paint. The changed records are then assigned back as
        // a whole.
        var record = records[Database.StarterCar];
        (record.currentCarRing, record.currentCarSpoiler, record.currentExhaust) = (2, 4, 1);
        Database.Instance.CarCustomizationInfos = records;
        Enter(robot);
        Choose(robot, "Paint");
        Drag(robot, 0, -150);
        Choose(robot, "Matte", 0.5f);
        robot.Picture("body");
        Choose(robot, "Chrome", 0.5f);
        robot.Picture("chrome");
        Choose(robot, "Wheels");
        Drag(robot, 0, -40);
        Drag(robot, 1, 150);
        Drag(robot, 2, 100);
        robot.Picture("rims");
        Choose(robot, "Smoke", 3.5f);
        Drag(robot, 0, 60);
        Drag(robot, 1, 200);
        robot.Wait(1.5f);
        robot.Picture("smoke");
        Choose(robot, "Lights");
        robot.Picture("headlights");
        Choose(robot, "Rear");
        Choose(robot, "Lens Blue", 0.5f);
        robot.Picture("rear-lights");
        Choose(robot, "Underglow");
        Drag(robot, 0, 60);
        robot.Picture("underglow");
        Choose(robot, "Windows");
        robot.Picture("windows");
        Choose(robot, "Spoiler");
        Drag(robot, 0, 60);
        robot.Picture("spoiler");
        Choose(robot, "Exhaust");
        Drag(robot, 0, 60);
        // It flames up now and then.
        var pipes = GarageManager.Instance!.currentCar!.Get<CarBodyController>()!.egzosSceneobj!;
        while (pipes.Active) robot.Wait(0.02f);
        while (!pipes.Active) robot.Wait(0.02f);
        // The first loop lets a flame that already burns go out and the second waits for the next
        // to begin, so the stage ends 0.04 seconds into a fresh one.
        robot.Wait(0.04f);
    });

    /// <summary>Of the picker that is shown: 0 hue, 1 strength, 2 brightness.</summary>
    internal static void Drag(Robot robot, int strip, float by)
    {
        var picker = Scenes.FindAll<ColourPicker>().First();
        // Each drag starts at the strip's middle, so by is an offset from there and not from the
        // last value: 60 goes right of the centre and -150 left of it.
        robot.Drag(picker.Object.All<Slider>().ElementAt(strip).InWindow().Centre, new(by, 0));
        robot.Wait(0.3f);
    }
}

/// <summary>Candy paint with both of its colours.</summary>
sealed class ColourPicking : WorkshopStage
{
    public override string Name => "colour-picker";

    public ColourPicking() => Step("Choose two colours", robot =>
    {
        Enter(robot);
        Choose(robot, "Paint");
        Choose(robot, "Candy", 0.5f);
        PaintShop.Drag(robot, 0, 110);
        PaintShop.Drag(robot, 1, 100);
        // The second colour has a slider of its own, outside the picker's numbered strips, so it
        // is found by name.
        robot.Drag(Robot.Find<Slider>("Candy").InWindow().Centre, new(-90, 0));
        robot.Wait();
    });
}

/// <summary>A car whose upper half has a colour of its own: as it came, and both painted.</summary>
sealed class TwoColours : WorkshopStage
{
    public TwoColours() => Step("Paint both", robot =>
    {
        Enter(robot);
        GarageManager.Instance!.AddCar("chiron");
        GarageManager.Instance.ShowCar("chiron");
        // Gives the change a moment to begin; otherwise IsChanging might still be false and the
        // loop would end with the old car.
        robot.Wait(0.1f);
        while (GarageManager.Instance.IsChanging) robot.Wait(0.1f);
        Choose(robot, "Paint");
        robot.Picture("as-it-came");
        PaintShop.Drag(robot, 0, -120);
        robot.Wait(0.5f);
        robot.Picture("first");
        // Hands the picker over to the other colour. The same strip is then dragged the opposite
        // way, so that the two halves differ clearly.
        robot.Click(Scenes.FindAll<Switch>().First());
        robot.Wait(0.5f);
        PaintShop.Drag(robot, 0, 130);
        robot.Wait(0.5f);
    });
}
