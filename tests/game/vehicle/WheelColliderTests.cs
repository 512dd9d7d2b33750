using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class WheelColliderTests : DrivingTest
{
    Wheel Front => car.FrontLeftWheelCollider.wheelCollider;
    Wheel Rear => car.RearLeftWheelCollider.wheelCollider;

    [Fact]
    public void The_engine_drives_its_own_axle_and_nothing_beyond_the_top_speed()
    {
        Start();
        car.gasInput = 1;
        Run(1);
        Assert.True(Front.MotorTorque > 100 && Rear.MotorTorque == 0);
        car.maxspeed = 5;
        Run(0.1f);
        Assert.Equal(0, Front.MotorTorque);
    }

    [Fact]
    public void The_handbrake_locks_the_rear_wheels_and_leaves_the_front_ones_as_they_are()
    {
        Start();
        Roll(50);
        car.brakeInput = 0.2f;
        Run(0.05f);
        float front = Front.BrakeTorque;
        (car.brakeInput, car.handbrakeInput) = (0, 1);
        Run(0.3f);
        Assert.Equal(front, Front.BrakeTorque);
        Assert.Equal(car.brakeTorque * 1.5f, Rear.BrakeTorque);
        Assert.Equal(-1, Rear.Hit.ForwardSlip, 0.01f);
    }

    [Fact]
    public void Brakes_with_help_stop_without_locking()
    {
        Start();
        float locked = 0, helped = 0;
        foreach (bool help in new[] { true, false })
        {
            car.ABS = help;
            car.brakeInput = 0;
            Roll(90);
            car.brakeInput = 1;
            car.SemiAutomaticGear = true;
            float sum = 0;
            int frames = 0;
            for (; car.speed > 40; frames++)
            {
                World.Frame(Frame);
                sum += -Front.Hit.ForwardSlip;
            }
            if (help) helped = sum / frames;
            else locked = sum / frames;
        }
        Assert.InRange(helped, 0.1f, 0.35f);
        Assert.True(locked > 0.7f, $"{locked}");
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("Sand", false)]
    public void Sliding_tyres_mark_the_ground_where_it_takes_marks(string tag, bool marks)
    {
        Scenes.FindObject("Ground")!.Tag = tag;
        Start();
        Roll(60);
        car.handbrakeInput = 1;
        Run(0.4f);
        Assert.True(car.RearLeftWheelCollider._totalSlip > 0.9f);
        Assert.Equal(marks, Scenes.Find<GroundMarks>() is not null && car.RearLeftWheelCollider._lastSkidmark != -1);
    }

    [Theory, InlineData(0, 1), InlineData(1, 0)]
    public void Marks_go_with_the_snow_and_under_it(float before, float after)
    {
        WorldPicture.Snow = before;
        SceneObject place = new("Marks");
        VHC_Skidmarks marks = place.Add(new VHC_Skidmarks { Marks = place.Add(new GroundMarks()) });
        int Press(float z) => marks.AddSkidMark(new(0, 0, z), Vector3.UnitY, 1, GroundKind.Snow, -1);
        Assert.Equal([0, 1, 2], [Press(0), Press(1), Press(2)]);
        Run(0.1f);
        Assert.Equal(3, Press(3));
        WorldPicture.Snow = after;
        Run(0.1f);
        WorldPicture.Snow = 0;
        Assert.Equal(0, Press(4));
    }

    [Fact]
    public void A_start_up_a_steep_street_with_the_whole_pedal_does_not_smoke()
    {
        StandOnHill(-17, true);
        Start();
        float spins = 0, low = car.Object.Position.Y;
        for (float time = 0; time < 6; time += Frame)
        {
            car.gasInput = 1;
            World.Frame(Frame);
            if (car.FrontLeftWheelCollider.wheelCollider.Hit.ForwardSlip > 0.3f) spins += Frame;
        }
        Assert.InRange(car.Object.Position.Y, low + 5, low + 20);
        Assert.InRange(spins, 0, 1);
    }

    [Fact]
    public void A_car_set_down_on_a_street_that_falls_away_waits_for_its_driver()
    {
        StandOnHill(10, false);
        var place = car.Object.Position;
        Run(4);
        Assert.True(Vector3.Distance(place, car.Object.Position) < 1);
    }

    /// <param name="degrees">Below 0 it looks uphill.</param>
    /// <param name="settled">On all wheels; else it is as level as one that was just set down.</param>
    void StandOnHill(float degrees, bool settled)
    {
        var slope = Euler.ToRotation(new(degrees, 0, 0));
        SceneObject hill = new("Hill") { LocalPose = new(new(0, 40, 0), slope, Vector3.One) };
        hill.Add(new BoxCollider { Size = new(20, 2, 400), Surface = GroundKind.Asphalt });
        var place = hill.Position + hill.Up * (1 + CarDrive.RootHeight);
        if (settled) car.StandAt(place, slope);
        else car.StandAt(place + 0.3f * Vector3.UnitY, Quaternion.Identity);
    }

    [Fact]
    public void An_ordinary_start_does_not_smoke()
    {
        Start();
        car.gasInput = 1;
        for (int i = 0; i < 30; i++)
        {
            Run(0.1f);
            Assert.DoesNotContain(car.FrontLeftWheelCollider.AllWheelParticles, particles => particles.Emitting);
        }
        Assert.True(car.speed > 20);
    }

    [Fact]
    public void Smoke_shows_only_on_the_ground_below_and_while_it_is_wanted()
    {
        Start();
        Roll(70);
        car.handbrakeInput = 1;
        Run(0.3f);
        var smoke = car.RearLeftWheelCollider.AllWheelParticles;
        Assert.Equal([true, .. Enumerable.Repeat(false, smoke.Count - 1)], smoke.Select(particles => particles.Emitting));
        Database.Instance.UseSmokeEffect = false;
        Run(0.05f);
        Assert.DoesNotContain(smoke, particles => particles.Emitting);
        Database.Instance.UseSmokeEffect = true;
    }

    [Fact]
    public void Wheel_models_stand_on_the_road_and_turn_with_the_steering()
    {
        Run(1);
        car.steerInput = 1;
        Run(0.2f);
        var model = car.FrontLeftWheelTransform;
        Assert.Equal(Front.Radius, model.Position.Y, 0.02f);
        Vector3 axle = Vector3.Transform(Vector3.UnitX, model.Rotation);
        Assert.Equal(-MathF.Sin(car.steerAngle * MathF.PI / 180), axle.Z, 0.05f);
    }
}
