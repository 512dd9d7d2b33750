using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class CarControllerTests : DrivingTest
{
    [Fact]
    public void Sparks_end_when_what_a_car_rubs_along_is_gone()
    {
        SceneObject wall = new("Wall") { LocalPosition = new(2.2f, 1, 0), LocalRotation = Euler.ToRotation(new(0, -4, 0)) };
        wall.Add(new BoxCollider { Size = new(1, 2, 80) });
        bool Sparks() => car.Object.Children.Any(part => part.Name == "All Contact Particles" && part.All<Particles>().Exists(sparks => sparks.Emitting));
        Roll(70);
        for (int i = 0; i < 40 && !Sparks(); i++) Run(0.05f);
        Assert.True(Sparks());
        wall.Destroy();
        Run(0.4f);
        Assert.False(Sparks());
    }

    [Theory]
    [InlineData(150, "Wind", "Brake")]
    [InlineData(-12, "Reverse")]
    public void With_the_street_turned_down_one_hears_neither_wind_nor_brakes_nor_gears(float kmh, params string[] sounds)
    {
        Start();
        if (kmh < 0) car.ChangingGearControl(-1);
        Run(1);
        Roll(kmh);
        car.brakeInput = 1;
        float[] Heard() => [.. sounds.Select(name => car.Object.Find($"{CarSounds.Holder}/{name} Sound AudioSource")!.Get<SoundSource>()!.Volume)];
        Run(0.2f);
        Assert.All(Heard(), volume => Assert.True(volume > 0));
        Prefstore.SetFloat(Volumes.StreetKey, 0);
        Run(0.05f);
        Assert.All(Heard(), volume => Assert.Equal(0, volume));
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(9, false)]
    public void A_hard_hit_dents_a_car_until_it_is_set_back(float kmh, bool dents)
    {
        Crash(kmh);
        Assert.Equal(dents, car.Damage.IsDented);
        car.StandAt(new(0, VHC_CarControllerV3.RootHeight, -10), car.Object.Rotation);
        Assert.False(car.Damage.IsDented);
    }

    [Fact]
    public void A_car_that_was_put_away_steams_no_more()
    {
        Crash(60);
        bool Steams() => car.Object.Find("Steam(Copy)")!.Get<Particles>()!.Emitting;
        Assert.True(Steams());
        car.Object.Active = false;
        car.Object.Active = true;
        Assert.False(Steams());
    }

    void Crash(float kmh)
    {
        SceneObject wall = new("Wall") { LocalPosition = new(0, 1, 6) };
        wall.Add(new BoxCollider { Size = new(8, 2, 1) });
        Roll(kmh);
        Run(1.5f);
    }

    [Fact]
    public void The_engine_starts_after_a_second_and_gas_drives_the_car_through_its_gears()
    {
        Run(0.9f);
        Assert.False(car.engineRunning);
        Run(0.3f);
        Assert.True(car.engineRunning);
        car.gasInput = 1;
        Run(10);
        Assert.InRange(car.speed, 90, 130);
        Assert.InRange(car.currentGear, 2, 4);
        Assert.InRange(car.Object.Position.X, -1, 1);
    }

    [Fact]
    public void Gears_and_shift_speeds_follow_from_the_top_speed()
    {
        (car.maxspeed, car.totalGears, car.gearShiftingThreshold) = (220, 6, 0.85f);
        Run(0.05f);
        for (int gear = 1; gear <= 6; gear++) Assert.Equal(242f * gear / 6, car.maxSpeedForGear[gear - 1], 0.01f);
        for (int gear = 1; gear <= 5; gear++) Assert.Equal(187f * gear / 6, car.targetSpeedForGear[gear - 1], 0.01f);
    }

    [Fact]
    public void A_car_with_one_gear_drives()
    {
        car.totalGears = 1;
        Start();
        car.gasInput = 1;
        Run(5);
        Assert.True(car.speed > 40);
    }

    [Fact]
    public void It_stops_within_the_same_metres_however_slow_the_pictures_are()
    {
        Start();
        float Stops(int pictures)
        {
            car.StandAt(new(0, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
            Roll(100);
            float from = car.Object.Position.Z;
            car.brakeInput = 1;
            while (car.speed > 5) World.Frame(1f / pictures);
            car.brakeInput = 0;
            return car.Object.Position.Z - from;
        }
        float usual = Stops(60);
        Assert.InRange(Stops(12) / usual, 0.96f, 1.04f);
    }

    [Fact]
    public void Without_helpers_its_wheels_spin_as_it_sets_off()
    {
        Start();
        (car.TCS, car.ESP) = (false, false);
        float spins = 0;
        for (int i = 0; i < 300; i++)
        {
            car.gasInput = 1;
            Run(Frame);
            spins = MathF.Max(spins, car.allWheelColliders.Max(wheel => wheel.wheelRPMToSpeed) - car.speed);
        }
        Assert.InRange(spins, 28, 60);
    }

    [Fact]
    public void Who_still_brakes_where_his_car_was_put_drives_off_backwards_only_when_he_brakes_again()
    {
        car.SemiAutomaticGear = false;
        Start();
        car.brakeInput = 1;
        Run(3);
        Assert.True(car.Object.Position.Z < -1);
        // He may be just about to change into reverse.
        car.ChangingGearControl(-1);
        car.StandAt(new(200, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        Run(3);
        Assert.InRange(car.Object.Position.Z, -0.5f, 0.5f);
        car.brakeInput = 0;
        Run(0.1f);
        car.brakeInput = 1;
        Run(3);
        Assert.True(car.Object.Position.Z < -1);
    }

    [Theory]
    [InlineData(false, -1)]
    [InlineData(true, 1)]
    public void Holding_the_brake_at_rest_reverses_unless_the_lever_rules(bool lever, int direction)
    {
        car.SemiAutomaticGear = lever;
        Start();
        car.brakeInput = 1;
        Run(2);
        Assert.Equal(direction, car.direction);
        Assert.Equal(direction < 0, Vector3.Dot(car.Rigid.Velocity, car.Object.Forward) < -1);
        car.brakeInput = 0;
        Run(0.1f);
        car.gasInput = 1;
        Run(4);
        Assert.Equal(1, car.direction);
    }

    [Theory]
    [InlineData(false, 3, 7)]
    [InlineData(true, 0, 2)]
    public void Without_gas_the_engine_brakes_unless_it_idles(bool neutral, float least, float most)
    {
        Start();
        Roll(50);
        car.NGear = neutral;
        float before = car.speed;
        Run(2);
        Assert.InRange(before - car.speed, least, most);
    }

    [Fact]
    public void A_gear_from_outside_stays_within_the_box()
    {
        VHC_Settings.Instance.useAutomaticGear = false;
        foreach ((int asked, int gear) in new[] { (99, 5), (-7, 0), (2, 2) })
        {
            car.ChangingGearControl(asked);
            Assert.True(car.changingGear);
            Run(0.5f);
            Assert.Equal(gear, car.currentGear);
            Assert.False(car.changingGear);
        }
    }

    [Theory]
    [InlineData(90, true)]
    [InlineData(58, false)]
    public void A_car_on_its_side_gets_up_after_three_seconds(float roll, bool getsUp)
    {
        car.Rigid.Frozen = Axes.Turn;
        car.Rigid.Teleport(new(0, roll > 60 ? 0.95f : 1.1f, 0), Euler.ToRotation(new(0, 30, roll)));
        Run(2.8f);
        Assert.False(car.resetting);
        Run(0.5f);
        Assert.Equal(getsUp, car.resetting);
        Run(0.3f);
        Assert.Equal(getsUp, car.Object.Up.Y > 0.99f);
        if (!getsUp) return;
        Assert.Equal(30, Euler.From(car.Object.Rotation).Y, 0.5f);
        Run(0.5f);
        Assert.True(car.Enabled && !car.Rigid.Kinematic);
    }

    [Fact]
    public void Cruise_control_holds_the_speed_until_a_pedal_is_pressed()
    {
        Start();
        car.EnableCruiseController();
        Assert.False(car.cruiseControlEnabled);
        Roll(60);
        car.EnableCruiseController();
        Run(3);
        Assert.InRange(car.speed, 50, 63);
        car.handbrakeInput = 1;
        car.gasInput = 0;
        Run(0.05f);
        Assert.False(car.cruiseControlEnabled);
    }

    [Fact]
    public void Nitro_doubles_the_torque_and_raises_the_top_speed_until_it_ends()
    {
        Start();
        float torque = car.engineTorque, top = car.maxspeed;
        (car.nosAmount, car.useNos, car.gasInput) = (100, true, 1);
        Roll(56);
        Run(1);
        Assert.Equal((top + 80, 2 * torque), (car.maxspeed, car.engineTorque));
        Assert.True(car.currentGear >= 2 && car.nosAmount < 100);
        car.useNos = false;
        Run(0.2f);
        Assert.Equal((top, torque), (car.maxspeed, car.engineTorque));
    }

    [Fact]
    public void Standing_on_a_hit_ends_nitro_and_cruise_control()
    {
        SceneObject wall = new("Wall") { Position = new(0, 1, 22) };
        wall.Add(new BoxCollider { Size = new(10, 3, 1) });
        Start();
        Roll(50);
        car.EnableCruiseController();
        car.useNos = true;
        Run(2);
        Assert.False(car.useNos || car.cruiseControlEnabled);
        Assert.True(car.Object.Position.Z < 21);
    }

    [Fact]
    public void Without_control_a_car_stands_with_its_handbrake_on()
    {
        Start();
        (car.canControl, car.gasInput) = (false, 1);
        Run(2);
        Assert.Equal((0, 1), (car.gasInput, car.handbrakeInput));
        Assert.True(car.speed < 0.1f);
    }

    [Fact]
    public void The_revs_stay_at_the_limit_and_the_car_keeps_pulling()
    {
        Start();
        car.gasInput = 1;
        Run(6);
        car.engineRPM = car._rawEngineRpm = car.maxEngineRPM * 1.05f;
        Run(0.05f);
        Assert.True(car.cutGas);
        float before = car.speed;
        Run(3);
        Assert.False(car.cutGas);
        Assert.True(car.speed > before + 8);
    }

    [Fact]
    public void At_a_red_light_an_engine_idles_and_an_electric_motor_is_silent()
    {
        var electric = Assets.Load<Template>("tesla")!.Create(null, place => place.LocalPosition = new(8, CarDrive.RootHeight, 0)).Get<VHC_CarControllerV3>()!;
        Start();
        Run(2);
        Assert.True(electric.engineRunning);
        Assert.Equal((EngineKind.SmallFour.Idle, 0), (((CombustionEngine)car.engineVoice!).Revs, ((ElectricMotor)electric.engineVoice!).Revs));
        electric.gasInput = 1;
        Run(2);
        Assert.True(((ElectricMotor)electric.engineVoice).Revs > 1000);
    }
}
