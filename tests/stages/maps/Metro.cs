/*
 * Pictures and rides through the two metropolis scenes, by day and night, in rain and under snow.
 * Stages derived from MetroStage queue their views in Look, with the inherited From and Drive. The
 * driving stages queue steps in their constructors instead, and move the player's car within them.
 * Stages that need night, rain, a season or a lower quality set that shared state first in Open
 * and only then call base.Open.
 */
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The metropolis on both banks of its river.</summary>
abstract class MetroStage : ValleyStage
{
    protected override string Scene => Constants.MetroCityMedium;
}

sealed class MetroAir : MetroStage
{
    protected override void Look()
    {
        From("centre", 420, 620, 240, -300, 0);
        From("river", 290, -900, 130, 260, 0);
        From("new-town", 180, -120, 130, 620, 240);
        From("ring", -1240, -860, 120, -500, 0);
        From("border", -1215, 640, 2, -1260, 690, 1);
        From("wheel", 200, -344, 2, 420, -340, 30);
        From("yard", -200, 690, 14, -600, 670);
        From("foot-bridge", 236, 280, 3, 290, 330, 5);
    }
}

/// <summary>
/// Left open for MetroSnow, which takes the same views under another season; a view added here
/// appears there too.
/// </summary>
class MetroBoulevard : MetroStage
{
    protected override void Look()
    {
        Drive("mirror", "Mirror Boulevard", 300, way: -1);
        From("twins", -700, 57, 1.7f, -888, 60, 34);
        From("lobby", -226, -50, 1.7f, -190, -66, 3);
        Drive("station", "Station Boulevard", 700);
        Drive("harbour", "Harbour Boulevard", 900);
        Drive("street", "Neon Street", 420);
    }
}

/// <summary>
/// Replaces only the scene, so the inherited helpers look up these street names on the other map.
/// </summary>
sealed class NewTown : MetroStage
{
    protected override string Scene => Constants.NewCity2;

    protected override void Look()
    {
        Drive("avenue", "Garden Avenue", 120);
        Drive("street", "Poplar Street", 300);
        Drive("lane", "Maple Lane", 120);
        From("hill", 1070, 560, 4, 300, 100, 30);
    }
}

sealed class NewTownCanal : MetroStage
{
    protected override string Scene => Constants.NewCity2;

    protected override void Look()
    {
        From("walk", 540, 221, 1.7f, 700, 238);
        Drive("bridge", "Poplar Street", 755, 2.4f);
        From("air", 400, 170, 36, 600, 240);
        From("playground", 520, -188, 2.4f, 590, -130, 1);
    }
}

sealed class MetroTunnel : MetroStage
{
    protected override void Look()
    {
        Drive("mouth", "Mirror Boulevard", 70, way: -1);
        From("cut", -62, 84, 5, -140, 60, -4);
        Inside("descent", 575);
        Inside("inside", 230);
        Inside("way-out", 100);
        From("station", -360, 500, 2, -360, 590, 9);
        From("hall", -440, 590, 1.7f, -300, 590, 3);
    }

    /// <summary>From the lane under ground, so many metres before the western mouth.</summary>
    void Inside(string name, float before)
    {
        // The longest tunnel strip is taken, so another, longer tunnel on the map would move all
        // three inside views.
        var strip = Map.Layout.Strips.Where(strip => strip.Edge.Over == Over.Tunnel).MaxBy(strip => strip.Length)!;
        // The minus sign puts the eye on the opposite side from the lane of way 1, because the
        // view runs against the strip's direction.
        Vector3 At(float along) => Map.Layout.On(strip, along, -strip.Lane(0, 1)) + 1.6f * Vector3.UnitY;
        // Distances count from the strip's start: "descent" stands at 575 and looks at 555, and
        // smaller numbers come nearer to that end.
        View(name, At(before), At(before - 20));
    }
}

sealed class MetroMall : MetroStage
{
    protected override void Look()
    {
        From("front", -765, -225, 3, -745, -150, 7);
        From("above", -752, -240, 40, -750, -195);
        Drive("street", "Mall Drive", 12);
        From("lower", -736, -130, 1.7f, -715, -60, 1.5f);
        From("ramp", -780, -187, 1.7f, -781, -150, 2.4f);
        From("upper", -742, -175, 6.4f, -720, -60, 5.8f);
    }
}

/// <summary>Rain at night, from behind the wheel.</summary>
sealed class MetroNight : CountryStage
{
    protected override string Map => Constants.MetroCityMedium;

    public override void Open()
    {
        // Night and rain are asked for before base.Open, so they already hold while the stage
        // opens. The rain is 0.7 whatever argument the function gets.
        DayAndNightController.WantsNight = true;
        RainController.Weather = _ => 0.7f;
        base.Open();
    }

    /// <summary>
    /// A constructor runs before Open, so whatever needs the map or the car has to stay inside the
    /// steps, as it does in InLane.
    /// </summary>
    public MetroNight()
    {
        InLane("boulevard", "Station Boulevard", "Mirror Place", 30, 3);
        InLane("street", "Neon Street", "Neon Corner", 40, 3);
        InLane("tunnel", "Mirror Boulevard", "Echo Corner", 30, 8);
        See("neon", "Neon Street", "Neon Corner", 50, 1.6f);
        Step("square", robot =>
        {
            PutCar(new(-400, -520), 200);
            Look(robot, new(-380, 1.7f, -505), new(-440, 14, -545), "square", 1);
        });
        // Screens are dark far from the player.
        Step("gardens", robot =>
        {
            PutCar(new(-360, -22), 60);
            Look(robot, new(-352, 1.7f, -10), new(-262, 20, 60), "gardens", 1);
        });
        Step("skyline", robot => Look(robot, new(336, 5, -150), new(-60, 66, 20), "skyline"));
    }

    /// <summary>Drives on from a junction, on the right side of the road.</summary>
    void InLane(string name, string street, string from, float after, float seconds) => Step(name, robot =>
    {
        // First throws if no approach joins this street to this junction, so a misspelt name stops
        // the step.
        var arm = WorldMap.Instance!.Layout.Approaches.First(arm => arm.Node.Name == from && arm.Strip.Edge.Street == street);
        // An approach's Way points towards its junction. The car leaves it, so both the lane and
        // the heading take the opposite way, while Before still turns the distance from the
        // junction into a place along the strip.
        Put(WorldMap.Instance.Layout.PoseOn(arm.Strip, arm.Before(after), arm.Strip.Lane(0, -arm.Way), -arm.Way));
        robot.Wait(1.2f);
        // The car is given its pace after the wait, so the seconds with the key held begin at
        // speed and not from a standstill.
        Car.Rigid.Velocity = Car.Object.Forward * 12;
        Hold(robot, seconds, KeyboardKey.W);
        robot.Picture(name);
    });
}

sealed class NewTownPitch : MetroStage
{
    protected override string Scene => Constants.NewCity2;

    protected override void Look()
    {
        From("field", 895, -368, 6, 895, -290);
        From("gate", 846, -300, 1.6f, 900, -306, 2);
        From("air", 790, -400, 46, 900, -300);
    }
}

/// <summary>Where one begins, and through the buildings that one drives through.</summary>
sealed class MetroDrive : StreetStage
{
    protected override string Map => Constants.MetroCityMedium;

    public MetroDrive()
    {
        Step("Begin", robot =>
        {
            robot.Wait(2);
            robot.Picture("begin");
        });
        Ride("lower", new(-750, -192), 0, 4.5f, 1);
        Ride("ramp", new(-780.5f, -188), 0, 5, 1);
        // No car is placed here. It drives on from where "ramp" ended, so the two steps must stay
        // next to each other and in this order.
        Step("Upper", robot =>
        {
            Hold(robot, 3.4f, KeyboardKey.W);
            robot.Picture("upper");
            // A picture alone would not show a failed climb to the run, so the height is tested:
            // with the ground at 1 m by the building, a car below 5 m fails the step.
            if (Car.Object.Position.Y < WorldMap.Instance!.Height(-750, -115) + 4) throw new InvalidOperationException("The car is not on the upper deck.");
        });
        Ride("hall", new(-455, 588.4f), 90, 4, 1);
    }
}

/// <summary>Under snow, as it lies there from December on.</summary>
sealed class MetroSnow : MetroBoulevard
{
    public override void Open()
    {
        // The date is a function that gives the same day at each call, and it is set before the
        // map opens.
        Season.Date = () => new(2026, 12, 20);
        base.Open();
    }
}

/// <summary>An ordinary ride among others.</summary>
sealed class MetroRide : StreetStage
{
    protected override string Map => Constants.MetroCityMedium;

    public MetroRide()
    {
        Ride("boulevard", new(-355, -420), 0, 9);
        Ride("quay", new(224, -100), 0, 9);
        Ride("bridge", new(210, 57), 90, 8);
        Ride("canal", new(470, 215.6f), 90, 6);
        Ride("ring", new(-1144, -300), 0, 9);
        Ride("border", new(-1225, 500), 270, 6);
        Ride("strip", new(-860, 797), 90, 6);
        Ride("mouth", new(40, 63), 270, 5);
        Ride("neon", new(-600, -481.6f), 270, 5);
        Ride("school", new(651.6f, 300), 0, 5);
    }
}

/// <summary>Where one begins on the other bank.</summary>
class NewTownRide : StreetStage
{
    protected override string Map => Constants.NewCity2;

    public NewTownRide() => Step("Begin", robot =>
    {
        robot.Wait(6);
        robot.Picture("begin");
        // The car's heading is passed along with its position; with no road found, Value throws
        // and the step ends there.
        var lane = WorldMap.Instance!.NearestRoad(Car.Object.Position, Car.Object.Forward)!.Value;
        Free(lane.Position - 40 * lane.Forward, lane.Position + 80 * lane.Forward, beside: 3);
        // The path is a straight line of 300 m along the lane's heading and knows nothing of
        // bends, so it suits only a start on a straight road.
        new KeyDriver(new([lane.Position, lane.Position + 300 * lane.Forward], false)) { Aside = -0.5f, Most = 38 }.Drive(robot, 6);
        robot.Picture("on");
    });
}

/// <summary>The sights by night, without rain.</summary>
sealed class MetroLights : MetroStage
{
    public override void Open()
    {
        // Set before base.Open, as in MetroNight, but the weather is left alone.
        DayAndNightController.WantsNight = true;
        base.Open();
    }

    protected override void Look()
    {
        From("station", -360, 500, 2, -360, 590, 9);
        From("twins", -700, 57, 1.7f, -888, 60, 34);
        From("wheel", 190, -344, 2, 420, -340, 24);
        From("air", 420, 420, 160, -200, 20);
        From("mall", -760, -222, 2, -740, -150, 9);
        From("river", 336, -210, 5, 160, 120, 30);
    }
}

/// <summary>As a slow machine draws it.</summary>
sealed class MetroPlain : StreetStage
{
    protected override string Map => Constants.MetroCityMedium;

    public override void Open()
    {
        // The quality is lowered before base.Open, so the map is opened with it already in force.
        Database.Instance.QualityLevel = 0;
        base.Open();
    }

    public MetroPlain() => Step("Boulevard", robot =>
    {
        PutCar(new(-355, -420), 0);
        robot.Wait(2);
        robot.Picture("boulevard");
        // The car moves to the line Z = 57, on which the next eye stands too, and gets a second
        // there before the picture.
        PutCar(new(-300, 57), 270);
        robot.Wait(1);
        Look(robot, new(-700, 1.7f, 57), new(-888, 34, 60), "twins");
    });
}
