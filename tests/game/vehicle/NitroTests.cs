using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class NitroTests : DrivingTest
{
    readonly NosController nitro;

    public NitroTests() => nitro = new SceneObject("Panel").Add(new NosController());

    /// <summary>Announces the car with this upgrade.</summary>
    void Fit(int level)
    {
        car.Object.Get<CarCustomizationPerformance>()!.LoadPerformance(new() { carCurrentNitroLvl = level });
        VHC_SceneManager.carSpawned.Raise(car);
    }

    [Fact]
    public void Only_a_car_with_the_upgrade_has_it_and_starts_full()
    {
        Fit(0);
        nitro.EnableDisableNos();
        Assert.Equal((false, false), (nitro.IsFitted, car.useNos));
        List<(float, float)> seen = [];
        for (int level = 1; level <= 3; level++)
        {
            Fit(level);
            seen.Add((car.nosAmount, nitro.Fill));
        }
        Assert.Equal([(100, 0.3f), (150, 0.4f), (250, 0.631f)], seen);
    }

    [Fact]
    public void It_burns_with_full_throttle_until_it_is_pressed_again_and_the_view_widens_meanwhile()
    {
        SceneObject rig = new("Rig");
        CameraRig.Build(rig);
        var camera = rig.Get<VHC_Camera>()!;
        manager.activePlayerCamera = camera;
        Start();
        Fit(1);
        car.gasInput = 1;
        Prefstore.SetFloat(Volumes.StreetKey, 0.4f);
        nitro.EnableDisableNos();
        Run(1);
        Assert.Equal((true, 90f), (car.nosIsActive, camera.TPSMaximumFOV));
        Assert.Equal(0.4f, car.Object.Find($"{CarSounds.Holder}/NOS Sound AudioSource")!.Get<SoundSource>()!.Volume);
        Assert.InRange(nitro.Tank, 0.7f, 0.8f);
        nitro.EnableDisableNos();
        Run(0.1f);
        Assert.Equal((false, 50f), (car.nosIsActive, camera.TPSMaximumFOV));
    }

    [Theory]
    [InlineData(100, 9, true)]
    [InlineData(60, 9, false)]
    [InlineData(100, 0, false)]
    public void A_fast_slide_fills_it(float kmh, float sideways, bool fills)
    {
        Start();
        Fit(1);
        Roll(kmh);
        car.nosAmount = 40;
        car.Rigid.Velocity += car.Object.Right * sideways;
        Run(0.1f);
        Assert.Equal(fills, car.nosAmount > 40);
    }
}

public class RecoveryTests : DrivingTest
{
    [Fact]
    public void A_car_comes_back_only_after_three_seconds_of_each_fall()
    {
        var recovery = car.Object.Get<CarRecovery>()!;
        Run(0.1f);
        void Fall(float seconds)
        {
            for (float t = 0; t < seconds; t += 0.1f)
            {
                car.Rigid.Teleport(new(30, -6, 5), Quaternion.Identity);
                Run(0.1f);
            }
        }
        Fall(2.8f);
        Assert.True(recovery.isStartTimer);
        car.Rigid.Teleport(new(30, 1, 5), Quaternion.Identity);
        Run(0.2f);
        Fall(1);
        Assert.True(car.Object.Position.Y < -1);
        Fall(1.5f);
        Run(0.7f);
        Assert.InRange(car.Object.Position.Y, 0.5f, 1);
        Assert.Equal(30, car.Object.Position.X, 0.5f);
    }

    [Fact]
    public void Whoever_drives_off_behind_the_borders_is_led_back_to_the_road()
    {
        WorldPlan plan = new("small", "Small", 1, new(400, 400), (_, _) => 0, [new("Main Street", RoadKind.Street, 0, [new(-150, 0), new(150, 0)])],
            [], [], [[new(-200, -200), new(200, -200), new(200, 200), new(-200, 200)]], []);
        new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)));
        Run(1);
        car.Rigid.Teleport(new(0, 0.6f, 300), Quaternion.Identity);
        Run(1);
        Assert.Equal(300, car.Object.Position.Z, 1f);
        car.Rigid.Teleport(new(0, 0.6f, 340), Quaternion.Identity);
        Run(0.2f);
        Assert.InRange(car.Object.Position.Z, -200, 200);
    }
}
