using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class EquipmentTests : DrivingTest
{
    static VHC_CarControllerV3 Take(string id, Vector3 at)
    {
        Database.Instance.CurrentCar = id;
        return Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = at with { Y = CarDrive.RootHeight })
            .Get<VHC_CarControllerV3>()!;
    }

    static void Wall(Vector3 at) => new SceneObject("Wall") { LocalPosition = at }.Add(new BoxCollider { Size = new(3, 3, 0.2f) });

    [Theory]
    [InlineData(1.4f, 3)]
    [InlineData(0.9f, 2)]
    [InlineData(0.5f, 1)]
    [InlineData(0.2f, 0)]
    [InlineData(2.5f, -1)]
    public void The_sensor_beeps_faster_the_nearer_a_wall_stands(float away, int level)
    {
        Database.Instance.Sensor = true;
        Start();
        var sensor = car.Object.GetBelow<SensorScript>()!;
        Wall(sensor.FrontCollider!.Object.Position + new Vector3(0, 0, sensor.FrontCollider.Radius + away + 0.1f));
        Run(0.2f);
        Assert.Equal(level, sensor.Level);
        sensor.mute = true;
        Run(0.1f);
        Assert.Equal(-1, sensor.Level);
    }

    [Fact]
    public void A_burnout_holds_the_car_and_is_not_to_be_had_while_driving()
    {
        var switches = new SceneObject("Switches").Add(new driftsystem());
        Start();
        Roll(20);
        switches.BurnModOnOff();
        Assert.False(switches.burnMod);
        Roll(0);
        switches.BurnModOnOff();
        Assert.Equal((true, true, false, Axes.MoveX | Axes.MoveZ), (switches.burnMod, switches.driftMod, switches.MayDrift, car.Rigid.Frozen));
        // Also the first car, which is weak.
        car.gasInput = 1;
        Run(3);
        Assert.Contains(car.allWheelColliders, wheel => wheel.AllWheelParticles.Exists(smoke => smoke.Emitting));
        // An engine at its limit would let them stop again and again.
        for (int i = 0; i < 60; i++, Run(0.05f)) Assert.True(car.FrontLeftWheelCollider.wheelCollider.Rpm > 50);
        switches.BurnModOnOff();
        Assert.Equal((false, Axes.None), (switches.burnMod, car.Rigid.Frozen));
    }

    [Theory]
    [InlineData("tesla"), InlineData("regera"), InlineData("bus")]
    public void In_a_burnout_the_wheels_of_every_car_spin(string id)
    {
        var switches = new SceneObject("Switches").Add(new driftsystem());
        var held = Take(id, new(8, 0, 0));
        Run(1.2f);
        switches.BurnModOnOff();
        held.gasInput = 1;
        Run(3);
        Assert.Contains(held.allWheelColliders, wheel => wheel.AllWheelParticles.Exists(smoke => smoke.Emitting));
    }

    /// <summary>At its limit the engine lets go of them, and the road stops them at once.</summary>
    [Theory]
    [InlineData("m4", 0, 1), InlineData("camaro", 0, 1), InlineData("m4", 0, 0.8f), InlineData("m4", 1, 1)]
    public void In_a_burnout_the_wheels_of_a_strong_car_do_not_stop_again_and_again(string id, int gear, float gas)
    {
        VHC_Settings.Instance.useAutomaticGear = false;
        var switches = new SceneObject("Switches").Add(new driftsystem());
        var held = Take(id, new(8, 0, 0));
        held.currentGear = gear;
        Run(1.2f);
        switches.BurnModOnOff();
        held.gasInput = gas;
        Run(2);
        for (int i = 0; i < 100; i++, Run(0.02f)) Assert.True(held.RearLeftWheelCollider.wheelCollider.Rpm > 50);
    }

    [Fact]
    public void The_drift_switch_knows_each_car_anew()
    {
        var switches = new SceneObject("Switches").Add(new driftsystem());
        Run(0.1f);
        float before = car.COM.LocalPosition.Z;
        switches.driftOnOff();
        Assert.Equal((before + 0.45f, false, false), (car.COM.LocalPosition.Z, car.ESP, car.steeringHelper));
        switches.driftOnOff();
        Assert.Equal((before, true, true), (car.COM.LocalPosition.Z, car.ESP, car.steeringHelper));
        switches.driftOnOff();
        var other = Take("golf", new(8, 0, 0));
        Run(0.1f);
        Assert.False(switches.driftMod);
        switches.driftOnOff();
        Assert.Equal((true, false), (switches.driftMod, other.ESP));
    }

    [Fact]
    public void The_driver_steps_out_where_there_is_room_on_his_own_side_first()
    {
        var doors = car.Object.Get<MaterialLoader>()!;
        Run(0.5f);
        Assert.True(doors.MayStepOut());
        Assert.True(doors.CharacterExitPosition().X < -2);
        new SceneObject("Left") { LocalPosition = new(-2, 1, 0) }.Add(new BoxCollider { Size = new(0.2f, 3, 8) });
        Run(0.1f);
        Assert.True(doors.CharacterExitPosition().X > 2);
        new SceneObject("Right") { LocalPosition = new(2, 1, 0) }.Add(new BoxCollider { Size = new(0.2f, 3, 8) });
        Wall(new(0, 1, 3.5f));
        Wall(new(0, 1, -3.5f));
        Run(0.1f);
        Assert.Equal((false, default), (doors.RayControl(), doors.CharacterExitPosition()));
    }

    [Fact]
    public void A_roof_that_was_opened_from_the_seat_is_open_from_outside()
    {
        var open = Take("s2000", new(8, 0, 0));
        var body = open.Object.Get<CarBodyController>()!;
        var loader = open.Object.Get<MaterialLoader>()!;
        Run(0.1f);
        var closed = loader.ambulanceDoorObject!.LocalPosition;
        body.InteriorON();
        loader.SendCabrio(true);
        Run(0.05f);
        body.ExteriorON();
        Assert.True(Vector3.Distance(closed, loader.ambulanceDoorObject.LocalPosition) > 0.3f);
    }

    /// <summary>Over the cab or behind the end, and not between the wheels.</summary>
    [Theory]
    [InlineData("truck"), InlineData("fire_merso"), InlineData("bus")]
    public void One_sees_the_flames_of_what_is_long(string id)
    {
        var (row, body) = (CarList.Find(id), Take(id, new(8, 0, 0)).Object.Get<CarBodyController>()!);
        Assert.True(body.HasHighPipes ? body.exOne.Y > row.Height - CarDrive.RootHeight : body.exOne.Z < 0.1 - row.Length / 2);
    }

    [Fact]
    public void The_side_of_the_ambulance_is_closed_as_long_as_its_door()
    {
        SceneObject van = Take("ambulance_transit", new(8, 0, 0)).Object, side = van.Find("Colliders/sagcollider(Copy)")!;
        foreach (bool open in new[] { true, false })
        {
            van.Get<MaterialLoader>()!.SendOpenClose(open);
            Assert.Equal(!open, side.Active);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_decals_of_the_players_car_have_a_layer_of_their_own(bool bot)
    {
        var other = Assets.Load<Template>("golf")!.Create(null, place =>
        {
            place.LocalPosition = new(8, 1, 0);
            place.Get<MaterialLoader>()!.isRacingBotCar = bot;
        });
        Assert.Equal(bot ? 0 : Layers.Number("Decal"), other.Get<CarCustomization>()!.carDecalParent!.Layer);
    }

    [Fact]
    public void Lamps_rise_out_of_the_hood_with_the_low_beam()
    {
        var old = Take("miata", new(8, 0, 0));
        Run(0.1f);
        var lamps = old.Object.Get<CarCustomization>()!.carBody[0];
        old.lowBeamHeadLightsOn = true;
        Run(1);
        Assert.InRange(MathF.Abs(MathF.IEEERemainder(Euler.From(lamps.LocalRotation).X, 360)), 15, 40);
        old.lowBeamHeadLightsOn = false;
        Run(1);
        Assert.Equal(0, MathF.IEEERemainder(Euler.From(lamps.LocalRotation).X, 360), 0.2f);
    }

    [Theory]
    [InlineData("lfa", 40, 60)]
    [InlineData("kseng", 110, 130)]
    [InlineData("918", 110, 130)]
    public void Three_cars_raise_their_spoiler_at_speed_and_leave_it_up(string id, float slow, float fast)
    {
        var swift = Take(id, new(8, 0, 0));
        var wing = swift.Object.Get<CarBodyController>()!.m_CarBodyExterior.Find("Wing")!;
        Assert.NotNull(wing.Get<Visible>());
        float Height(float kmh)
        {
            swift.Rigid.Velocity = swift.Object.Forward * kmh / 3.6f;
            foreach (var wheel in swift.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
            Run(0.1f);
            swift.Rigid.Velocity = default;
            Run(1.5f);
            return wing.LocalPosition.Y;
        }
        Run(0.1f);
        Assert.Equal(0, Height(slow));
        Assert.True(Height(fast) > 0.08f);
        Assert.True(Height(0) > 0.08f);
    }

    [Fact]
    public void The_driver_stays_in_his_seat()
    {
        Start();
        Roll(50);
        Run(0.5f);
        var seat = car.Object.Get<AvatarHandler>()!;
        Assert.Equal(Vector3.Zero, seat.driverObject!.LocalPosition);
        SceneObject rest = seat.driverObject.Get<RestingPositionManager>()!.leftHand!, follower = new("Follower");
        Assert.True(Vector3.Distance(seat.leftHandResting!.Position, rest.Position) < 0.1f);
        follower.Add(new RestingPositions { targetHand = rest });
        Run(0.1f);
        Assert.True(Vector3.Distance(rest.Position, follower.Position) < 0.01f);
    }

    [Fact]
    public void Dials_shine_with_the_lights_and_weakly_in_one_car()
    {
        var body = car.Object.Get<CarBodyController>()!;
        Assert.Equal((1f, 0.23f), (body.ColorChange(true), body.ColorChange(false)));
        body._carName = "300c";
        Assert.Equal(0.5f, body.ColorChange(true));
    }

    [Fact]
    public void A_second_crash_within_a_second_does_not_count()
    {
        int crashes = 0;
        new SceneObject("Rules").Add(new CrashRule()).OnFailed += () => crashes++;
        var detector = car.Object.Add(new CrashDetector());
        Wall(new(0, 1, 5));
        Start();
        Roll(40);
        Run(0.5f);
        Assert.Equal((1, true), (crashes, detector.isCrash));
    }

    [Fact]
    public void Whoever_stands_when_a_car_of_the_street_comes_has_broken_no_rule()
    {
        int crashes = 0;
        new SceneObject("Rules").Add(new CrashRule()).OnFailed += () => crashes++;
        car.Object.Add(new CrashDetector());
        SceneObject other = new("Other") { Position = new(0, 1, 12), Tag = VHC_CarControllerV3.TrafficCar };
        other.Add(new BoxCollider { Size = new(2, 1, 4) });
        var body = other.Add(new RigidBody { Mass = 1200, Weightless = true });
        Start();
        body.Velocity = new(0, 0, -15);
        Run(1);
        Assert.True(car.Object.Position.Z < -0.5f, $"{car.Object.Position}");
        Assert.Equal(0, crashes);
    }
}
