using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using static Quarv.VHC_AICarController;

namespace Quarv.Tests;

/// <summary>Cars that drive themselves, on a plain without roads unless a test lays some.</summary>
public class DriverTests : DrivingTest
{
    VHC_AICarController Drive(VHC_AICarController driver, Vector3 place = default, Action<SceneObject>? set = null)
    {
        Spawn(other =>
        {
            other.Get<VHC_CarControllerV3>()!.externalController = true;
            other.LocalPosition = place + new Vector3(0, CarDrive.RootHeight, 0);
            set?.Invoke(other);
            other.Add(driver);
        });
        return driver;
    }

    /// <summary>In the gear for that speed.</summary>
    static void Roll(VHC_AICarController driver, float kmh)
    {
        var car = driver.carController;
        car.Rigid.Velocity = car.Object.Forward * kmh / 3.6f;
        foreach (var wheel in car.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
        car.currentGear = car.targetSpeedForGear.Count(end => kmh >= end * 0.9f);
        (car.speed, car.changingGear) = (kmh, false);
        World.Frame(Clock.Step);
    }

    static VHC_AIWaypointsContainer Path(params Vector3[] places) => VHC_AIWaypointsContainer.Lay(places);

    static VHC_AIWaypointsContainer Ahead => Path(new Vector3(-20, 0, 4000));

    static SceneObject Box(Vector3 middle, Vector3 size, bool trigger = false)
    {
        SceneObject box = new("Box") { LocalPosition = middle };
        box.Add(new BoxCollider { Size = size, Trigger = trigger });
        return box;
    }

    [Fact]
    public void Laps_its_waypoints_and_begins_anew()
    {
        var driver = Drive(new() { waypointsContainer = Path(new(0, 0, 60), new(60, 0, 60), new(60, 0, -20)), nextWaypointPassRadius = 15,
            limitSpeed = true, maximumSpeed = 50 }, new(-20, 0, 0));
        for (int i = 0; i < 80 && driver.lap == 0; i++) Run(0.5f);
        Assert.Equal((1, 0, 3), (driver.lap, driver.currentWaypoint, driver.totalWaypointPassed));
    }

    [Theory]
    [InlineData(80, 100, 1)]
    [InlineData(95, 100, 0.5f)]
    [InlineData(101, 100, 0)]
    [InlineData(30, -25, 0)]
    public void Fades_the_gas_out_near_its_speed_limit(float kmh, float limit, float expected)
    {
        var driver = Drive(new() { waypointsContainer = Ahead, limitSpeed = true, maximumSpeed = limit }, new(-20, 0, 0));
        Run(2.5f);
        Roll(driver, kmh);
        Assert.Equal(expected, driver.carController.gasInput, 0.06f);
    }

    [Fact]
    public void Steers_by_its_rays_alone_when_something_is_close()
    {
        var driver = Drive(new() { waypointsContainer = Ahead }, new(-20, 0, 0));
        Run(0.1f);
        var nose = driver.navigator.Object.Position;
        // Only the ray that goes a little to the right meets it, two metres away.
        Box(nose + 2 * new Vector3(MathF.Sin(7 * MathF.PI / 180), 0, MathF.Cos(7 * MathF.PI / 180))
            + new Vector3(0.05f, 0, 0.05f), new(0.1f, 2, 0.1f));
        World.Frame(Clock.Step);
        Assert.Equal(-0.9f, driver.rayInput, 0.02f);
        Assert.True(driver.ignoreWaypointNow);
    }

    [Fact]
    public void Backs_out_when_stuck_but_not_while_it_waits()
    {
        var stuck = Drive(new() { waypointsContainer = Ahead }, new(-20, 0, 0));
        var waits = Drive(new() { waypointsContainer = Path() }, new(20, 0, 0));
        Box(new(-20, 1, 5), new(30, 4, 2));
        float farthest = 0;
        for (int i = 0; i < 50 && stuck.direction >= 0; i++)
        {
            Run(0.2f);
            farthest = stuck.Object.Position.Z;
        }
        Assert.Equal(-1, stuck.direction);
        Run(2);
        Assert.True(stuck.Object.Position.Z < farthest - 1);
        Assert.Equal((1, 1), (waits.direction, waits.brakeInput));
    }

    [Theory]
    [InlineData(50, 1)]
    [InlineData(80, 2)]
    [InlineData(60, 0)]
    public void Slows_down_in_brake_zones(float asked, int kind)
    {
        var driver = Drive(new() { waypointsContainer = Ahead }, new(-20, 0, 0));
        var zone = Box(new(-20, 0, 80), new(10, 4, 130), trigger: true);
        zone.Add(new VHC_AIBrakeZone { targetSpeed = asked });
        Run(1.5f);
        Roll(driver, 100);
        Run(4);
        Assert.Equal((true, asked, kind), (driver.inBrakeZone, driver.maximumSpeedInBrakeZone, driver.brakeZone));
        Assert.InRange(driver.carController.speed, asked * 0.7f, asked * 1.15f);
        Run(8);
        Assert.Equal((false, 0, 0), (driver.inBrakeZone, driver.maximumSpeedInBrakeZone, driver.brakeZone));
    }

    [Fact]
    public void Chases_only_whom_its_owner_names_and_paces_itself()
    {
        OnlineDriverAIController rhythm = new() { speedLimitDistance = 60, speedDistance = 25 };
        var driver = Drive(new() { _AIType = AIType.ChaseTarget, targetTag = car.Object.Tag }, new(0, 0, -20), place => place.Add(rhythm));
        driver.DetectorControl();
        Run(0.5f);
        Assert.Empty(driver.targetsInZone);
        driver.targetsInZone.Add(car);
        Run(0.1f);
        Assert.Equal(car.Object, driver.targetChase);
        Assert.True(rhythm.speedLimitCurrentDistance > 10);
        Assert.True(driver.limitSpeed);

        // Beside its prey for a while, then back, then up to it again.
        Run(10.5f);
        Assert.Equal((false, true), (rhythm.nearState, rhythm.isFar));
        Assert.Equal(car.speed - 85, driver.maximumSpeed, 0.01f);
        Run(15.2f);
        Assert.Equal((true, true, false), (rhythm.nearState, rhythm.isNearest, rhythm.isFar));

        car.Object.Active = false;
        Run(0.1f);
        Assert.Null(driver.targetChase);
        Assert.Equal(1, driver.brakeInput);
    }

    /// <summary>On a motorway it is a long way back to whoever was passed.</summary>
    [Fact]
    public void Slows_down_before_prey_that_stands_however_fast_it_comes()
    {
        OnlineDriverAIController rhythm = new() { speedLimitDistance = 60, speedDistance = 20 };
        var driver = Drive(new() { _AIType = AIType.ChaseTarget, targetTag = car.Object.Tag }, new(0, 0, -180), place => place.Add(rhythm));
        driver.targetsInZone.Add(car);
        Roll(driver, 150);
        float fastest = 0;
        for (int i = 0; i < 150; i++)
        {
            Run(0.1f);
            if (rhythm.speedLimitCurrentDistance < 12) fastest = MathF.Max(fastest, driver.carController.speed);
        }
        Assert.InRange(fastest, 0, 25);
        Assert.InRange(rhythm.speedLimitCurrentDistance, 0, 25);
    }

    [Fact]
    public void The_hunted_one_has_got_away_after_two_thirds_of_its_path()
    {
        var driver = Drive(new() { waypointsContainer = Path([.. Enumerable.Range(0, 10).Select(i => new Vector3(0, 0, i * 50))]) }, new(-20, 0, 0));
        driver.MissionFailedWaypoint();
        Assert.Equal(6, driver.failedMissionWaypointIndex);
    }

    /// <summary>Two blocks, so that at two corners there is a choice.</summary>
    static WorldMap Town() => Map(Street("West", new(-100, -100), new(-100, 100)), Street("Middle", new(0, -100), new(0, 100)),
        Street("East", new(100, -100), new(100, 100)),
        Street("South", new(-100, -100), new(100, -100)), Street("North", new(-100, 100), new(100, 100)));

    static Way Street(string name, params Vector2[] points) => new(name, RoadKind.Street, 0, points);

    static WorldMap Map(params Way[] ways)
    {
        WorldPlan plan = new("town", "Town", 1, new(600, 600), (_, _) => 0, ways, [], [],
            [[new(-300, -300), new(300, -300), new(300, 300), new(-300, 300)]], []);
        return new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)));
    }

    [Fact]
    public void Keeps_to_the_right_of_the_roads_on_its_way_around_a_block()
    {
        car.Object.DestroyNow();
        var map = Town();
        var corners = new Vector3[] { new(-100, 0, 100), new(0, 0, 100), new(0, 0, -100), new(-100, 0, -100) };
        var driver = Drive(new() { waypointsContainer = Path(corners), limitSpeed = true, maximumSpeed = 80 }, new(-97, 0, -60));
        float worst = 0, top = 0;
        for (int i = 0; i < 600 && driver.lap < 2; i++)
        {
            Run(0.2f);
            var at = driver.Object.Position;
            top = MathF.Max(top, driver.carController.speed);
            // Clockwise, one has the block on the right: the middle line of its streets is never crossed by much.
            worst = MathF.Max(worst, MathF.Max(MathF.Abs(at.X + 50) - 50, MathF.Abs(at.Z) - 100));
        }
        Assert.Equal(2, driver.lap);
        Assert.True(worst < 1.5f, $"{worst} m on the wrong side");
        Assert.True(top > 60, $"never faster than {top} km/h");
    }

    [Fact]
    public void Hunts_by_road_also_when_its_prey_turns_off()
    {
        Town();
        var driver = Drive(new() { _AIType = AIType.ChaseTarget, steerAngleMax = 0.45f }, new(-97, 0, -60));
        driver.targetsInZone.Add(car);
        float off = 0;
        // Across the northern street; while the hunter is on it, through the middle.
        foreach (var prey in new Vector3[] { new(60, 0, 102), new(-3, 0, 20) })
        {
            car.Rigid.Teleport(prey + new Vector3(0, CarDrive.RootHeight, 0), Quaternion.Identity);
            for (int i = 0; i < 150 && Distance() > (prey.Z > 50 ? 90 : 12); i++)
            {
                Run(0.2f);
                var at = driver.Object.Position;
                off = MathF.Max(off, MathF.Min(MathF.Min(MathF.Abs(at.X + 100), MathF.Abs(at.X)),
                    MathF.Min(MathF.Abs(at.X - 100), MathF.Abs(MathF.Abs(at.Z) - 100))));
            }
        }
        Assert.True(Distance() < 13, $"still {Distance()} m away");
        Assert.True(off < 12, $"{off} m beside the road");

        float Distance() => Vector3.Distance(driver.Object.Position, car.Object.Position);
    }

    [Fact]
    public void Waits_on_the_road_for_a_prey_that_stands_in_a_field()
    {
        Town();
        car.Rigid.Teleport(new(-55, CarDrive.RootHeight, 10), Quaternion.Identity);
        var driver = Drive(new() { _AIType = AIType.ChaseTarget, steerAngleMax = 0.45f }, new(-97, 0, -60));
        driver.targetsInZone.Add(car);
        Run(12);
        Assert.InRange(Vector3.Distance(driver.Object.Position, car.Object.Position), 38, 50);
        Run(12);
        Assert.InRange(Vector3.Distance(driver.Object.Position, car.Object.Position), 38, 50);
        // It goes on as soon as he does.
        car.Rigid.Teleport(new(-97, CarDrive.RootHeight, 85), Quaternion.Identity);
        Run(12);
        Assert.InRange(Vector3.Distance(driver.Object.Position, car.Object.Position), 0, 15);
    }

    [Fact]
    public void Stays_on_a_road_that_winds_up_a_hill()
    {
        car.Object.DestroyNow();
        Vector2[] bends = [new(-120, -60), new(100, -60), new(100, -20), new(-100, -20), new(-100, 20), new(120, 20)];
        Map(new Way("Serpentine", RoadKind.Country, 14, bends));
        var driver = Drive(new() { waypointsContainer = Path([new(0, 0, -60), new(0, 0, -20), new(0, 0, 20), new(110, 0, 20)]), limitSpeed = true,
            maximumSpeed = 80 }, new(-80, 0, -62), place => place.LocalRotation = Euler.ToRotation(new(0, 90, 0)));
        float off = 0;
        for (int i = 0; i < 300 && driver.lap == 0; i++)
        {
            Run(0.2f);
            off = MathF.Max(off, Lines.Nearest(Lines.Rounded(bends, 14), new(driver.Object.Position.X, driver.Object.Position.Z)).Away);
        }
        Assert.Equal(1, driver.lap);
        Assert.True(off < 5, $"{off} m from the middle of the road");
    }

    [Fact]
    public void Passes_who_stands_on_its_lane_and_comes_back()
    {
        Town();
        car.Rigid.Teleport(new(-98.4f, CarDrive.RootHeight, 0), Quaternion.Identity);
        var driver = Drive(new() { waypointsContainer = Path(new(-100, 0, 60), new(-100, 0, 100), new(0, 0, 100)), limitSpeed = true,
            maximumSpeed = 60 }, new(-98.4f, 0, -80));
        float left = 0;
        for (int i = 0; i < 100 && driver.Object.Position.Z < 70; i++)
        {
            Run(0.2f);
            if (MathF.Abs(driver.Object.Position.Z) < 3) left = driver.Object.Position.X;
        }
        Assert.InRange(left, -103.5f, -100.4f);
        Assert.True(driver.Object.Position.X > -100);
        Assert.True(Vector3.Distance(car.Object.Position, new(-98.4f, CarDrive.RootHeight, 0)) < 0.3f);
    }
}
