using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class StanceTests : DrivingTest
{
    static readonly CarProperty low = new() { carFrontSuspension = 0.2f, carRearSuspension = 0.2f, carSpacerFront = 0.05f, carSpacerRear = 0.05f, carCamber = 8 };

    static VHC_CarControllerV3 Park(string id, CarProperty record, Vector3 at)
    {
        var parked = Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = at + new Vector3(0, CarDrive.RootHeight, 0)).Get<VHC_CarControllerV3>()!;
        parked.Object.Get<CarCustomizationPerformance>()!.LoadPerformance(RecordCheck.Sound(record));
        return parked;
    }

    /// <summary>A hyper car, a saloon, an off-roader and a small one.</summary>
    [Theory]
    [InlineData("veneno")]
    [InlineData("m5e60")]
    [InlineData("raptor")]
    [InlineData("fiat")]
    public void The_lowest_car_stands_on_all_wheels_and_gets_over_a_kerb(string id)
    {
        var lowered = Park(id, low, new(8, 0, 0));
        Run(2);
        Assert.All(lowered.allWheelColliders, wheel => Assert.True(wheel.wheelCollider.Grounded));
        new SceneObject("Kerb") { Position = new(8, RoadSizes.KerbHeight / 2, 12) }
            .Add(new BoxCollider { Size = new(6, RoadSizes.KerbHeight, 8), Surface = GroundKind.Asphalt });
        lowered.Rigid.Velocity = new(0, 0, 7);
        foreach (var wheel in lowered.allWheelColliders) wheel.wheelCollider.Roll(7);
        float slowest = 7;
        for (int i = 0; i < 40 && lowered.Object.Position.Z < 11; i++)
        {
            lowered.handbrakeInput = 0;
            Run(0.05f);
            slowest = MathF.Min(slowest, lowered.Rigid.Velocity.Z);
        }
        Assert.True(lowered.Object.Position.Z >= 11 && slowest > 3, $"{lowered.Object.Position}, {slowest} m/s");
    }

    [Fact]
    public void A_snowmobile_stands_on_its_skis_whatever_stance_an_older_save_tells()
    {
        var parked = Park("snowmobile", new(), new(8, 0, 0));
        Run(0.1f);
        parked.Object.Get<CarCustomization>()!.LoadOnline(low);
        Run(2);
        Assert.Equal(CarDrive.RootHeight, parked.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void Larger_rims_are_larger_on_all_six_wheels_of_a_truck()
    {
        var truck = Park("truck", new() { carJantSize = 1.05f }, new(8, 0, 0));
        Assert.Equal(Enumerable.Repeat(1.05f, 6), truck.Object.Find("Wheels")!.Children.Select(wheel => wheel.Find("Rim")!.LocalScale.X));
    }

    [Fact]
    public void Upgrades_are_felt()
    {
        Start();
        var (sprint, stop) = Drive(0);
        var (quicker, shorter) = Drive(3);
        Assert.True(quicker < sprint * 0.96f, $"{sprint} s and {quicker} s to 100 km/h");
        Assert.True(shorter < stop * 0.92f, $"{stop} m and {shorter} m to stop");
    }

    /// <summary>Seconds to 100 km/h, and metres back to a stand.</summary>
    (float Sprint, float Stop) Drive(int level)
    {
        const float step = 0.02f;
        car.Object.Get<CarCustomizationPerformance>()!.LoadPerformance(new() { carCurrentPowerLvl = level, carCurrentBrakeLvl = level });
        car.StandAt(new(0, 0.1f, 0), Quaternion.Identity);
        Run(1);
        float seconds = 0;
        for (; car.speed < 100 && seconds < 30; seconds += step)
        {
            (car.gasInput, car.brakeInput, car.handbrakeInput) = (1, 0, 0);
            Run(step);
        }
        float from = car.Object.Position.Z;
        for (int i = 0; car.speed > 3 && i < 900; i++)
        {
            (car.gasInput, car.brakeInput, car.handbrakeInput) = (0, 1, 0);
            Run(step);
        }
        return (seconds, car.Object.Position.Z - from);
    }
}
