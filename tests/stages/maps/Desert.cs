/*
 * Shows the desert map in still views, on drives and on the way in from the main menu. The stages
 * under DesertStage inherit From and Drive from ValleyStage and list fixed viewpoints in one
 * scene. DesertDrive and DesertRush put the car at given places, hold W and take pictures, as
 * steps registered in their constructors, so the order of registration is the order of the ride.
 * DesertChosen starts at the menu instead and has to wait until the map and the player's car
 * exist.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>One straight road, and what lies far from it.</summary>
abstract class DesertStage : ValleyStage
{
    protected override string Scene => Constants.OffroadDesert;
}

sealed class DesertHighway : DesertStage
{
    protected override void Look()
    {
        Drive("east", "Sundown Highway", 1500);
        Drive("gate", "Sundown Highway", 2080);
        From("under", 842, -253, 2.2f, 905, -250, 9);
        // With way -1 the gaze runs against the direction of the strip, and the eye moves to the
        // other side of the road's middle; the 1200 metres are still counted from the same end.
        Drive("west", "Sundown Highway", 1200, way: -1);
        From("air", 300, -420, 120, 1100, -100);
        Drive("end", "Sundown Highway", 2480);
        From("board", -905, -255, 1.6f, -860, -272, 4);
        From("rim", 1410, -380, 2, 1490, -560, 3);
    }
}

sealed class DesertCanyon : DesertStage
{
    protected override void Look()
    {
        Drive("in", "Canyon Track", 130);
        Drive("arch", "Canyon Track", 420);
        Drive("deep", "Canyon Track", 900);
        Drive("slot", "The Slot", 160);
        Drive("needles", "Needle Run", 330);
        From("air", -300, 380, 130, 100, 900);
    }
}

sealed class DesertDunes : DesertStage
{
    protected override void Look()
    {
        From("crests", -700, -620, 2.5f, -950, -850, 4);
        Drive("track", "Dune Run", 700);
        From("air", -500, -420, 90, -950, -900);
    }
}

sealed class DesertLake : DesertStage
{
    protected override void Look()
    {
        From("ground", 480, -900, 1.5f, 900, -930, 2);
        From("run", 372, -932, 1.6f, 800, -930, 2);
        Drive("rim", "Old Mesa Road", 500);
        From("shore", 560, -560, 6, 800, -950);
        From("air", 350, -420, 160, 850, -950);
    }
}

sealed class GhostTown : DesertStage
{
    protected override void Look()
    {
        From("street", -821, 862, 1.6f, -818, 930, 2.5f);
        From("saloon", -812, 880, 1.7f, -833, 866, 3);
        From("end", -822, 1010, 1.8f, -790, 1062, 5);
        From("mine", -868, 1090, 2, -900, 1068, 6);
        From("air", -700, 720, 50, -820, 950);
    }
}

sealed class LastFuel : DesertStage
{
    protected override void Look()
    {
        From("pumps", -98, -246, 1.8f, -50, -214, 4);
        From("shop", -62, -228, 1.7f, -46, -200, 2.5f);
        Drive("street", "Main Street", 30);
        Drive("highway", "Sundown Highway", 1230);
        From("air", -260, -330, 70, 40, -120);
        From("yards", -140, -236, 7, -185, -190);
        From("homes", -205, -100, 22, -110, -60);
        From("slab", -92, -268, 15, -52, -222);
    }
}

/// <summary>Behind the wheel: where one begins, over the dried lake, and through the dunes.</summary>
sealed class DesertDrive : StreetStage
{
    protected override string Map => Constants.OffroadDesert;
    protected override string CarId => "ranger";

    public DesertDrive()
    {
        Step("start", robot =>
        {
            robot.Wait(2);
            robot.Picture("start");
            PutCar(new(430, -930), 80);
            robot.Wait(1);
        });
        Hold("Lake", 9, KeyboardKey.W);
        // Pictures what the hold before it led to, then places the car for the next hold; swapping
        // the two would show the new place instead of the lake.
        Step("lake", robot =>
        {
            robot.Picture("lake");
            PutCar(new(-560, -420), 90);
            robot.Wait(1);
        });
        Hold("Plain", 7, KeyboardKey.W);
        Step("dust", robot =>
        {
            var car = Car.Object;
            // The fixed Y replaces the car's height before the offsets are added. The eye is 18
            // metres ahead and 11 to the right, and looks back at a point 12 metres behind the
            // car.
            Look(robot, car.Position with { Y = 2 } + car.Forward * 18 + car.Right * 11, car.Position with { Y = 1 } - car.Forward * 12, "dust");
            Look(robot, car.Position with { Y = 8 } - car.Forward * 40 + car.Right * 190, car.Position with { Y = 4 } - car.Forward * 40, "afar");
            // The ! merely silences the compiler, so the object must exist by now.
            Scenes.FindObject("Bystander")!.Destroy();
            PutCar(new(-700, -640), 225);
            robot.Wait(1);
        });
        Hold("Dunes", 7, KeyboardKey.W);
        Step("dunes", robot => robot.Picture("dunes"));
    }
}

/// <summary>The same places as a player sees them, at the speed that they ask for.</summary>
sealed class DesertRush : StreetStage
{
    protected override string Map => Constants.OffroadDesert;

    public DesertRush()
    {
        // Each row makes three steps: place the car, hold W for the row's own seconds, take the
        // picture. The highway gets 15 seconds and the canyon 4.
        foreach (var (name, x, z, heading, seconds) in ((string, float, float, float, float)[])[("highway", 240, -254, 90, 15), ("canyon", -240, 540, 20, 4), ("ghosts", -820, 790, 0, 5), ("mesas", 1150, 377, 278, 8)])
        {
            Step($"To {name}", robot =>
            {
                PutCar(new(x, z), heading);
                robot.Wait(1);
            });
            Hold(name, seconds, KeyboardKey.W);
            Step($"At {name}", robot => robot.Picture(name));
        }
    }
}

/// <summary>From the main menu to the first metres in the sun.</summary>
sealed class DesertChosen : Stage
{
    public DesertChosen()
    {
        Step("Where to", Maps.Choose);
        Step("Card", robot =>
        {
            // Scrolls until the centre of the button lies between 160 and 660 in height, looking
            // the button up afresh after each turn of the wheel. Forty turns with 0.2 seconds each
            // are the limit, about 8 seconds, after which the step goes on with the list as it is.
            for (int i = 0; i < 40 && Robot.Find<Button>(Constants.OffroadDesert).InWindow().Centre.Y is < 160 or > 660; i++)
            {
                robot.Wheel(-2);
                robot.Wait(0.2f);
            }
            robot.Wait(0.5f);
            robot.Picture("card");
            robot.Click(Robot.Find<Button>(Constants.OffroadDesert));
        });
        Step("Arrive", robot =>
        {
            // Waits for both the map and the car, for at most 240 * 0.5 = 120 seconds. Reaching
            // the limit raises no error here: the step goes on to the picture.
            for (int i = 0; i < 240 && (WorldMap.Instance is null || VHC_SceneManager.Instance?.activePlayerVehicle is null); i++) robot.Wait(0.5f);
            robot.Wait(14);
            robot.Picture("first");
        });
    }

    public override void Open() => new MainMenu().Open();
}

sealed class MapDesert : Map
{
    protected override string Map => Constants.OffroadDesert;
}
