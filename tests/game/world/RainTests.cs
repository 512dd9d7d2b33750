using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class RainTests : DrivingTest
{
    static readonly Shelter bridge = new(Pose.Identity with { Position = new(0, 2, 100) }, new(6, 3, 20));

    readonly Falling air = new();
    readonly RainController rain;

    public RainTests()
    {
        RainController.Weather = often => often;
        rain = new RainController { Often = 0.5f, rainParticle = air, Covers = [bridge] };
        var place = new SceneObject("Rain");
        place.Add(air);
        place.Add(rain);
        Run(0.1f);
    }

    public override void Dispose()
    {
        RainController.Weather = _ => 0;
        WetRoads.Dry();
        base.Dispose();
    }

    [Fact]
    public void Showers_are_the_same_for_all_come_softly_and_take_their_share()
    {
        var start = new DateTime(2026, 5, 1, 0, 0, 0, DateTimeKind.Utc);
        float before = Showers.At(start, 0.4f), rains = 0;
        for (int i = 0; i < 40_000; i++)
        {
            float now = Showers.At(start.AddSeconds(i * 10), 0.4f);
            Assert.InRange(now - before, -0.25f, 0.25f);
            if (now > 0) rains++;
            before = now;
        }
        Assert.InRange(rains / 40_000, 0.35f, 0.45f);
        Assert.Equal(0, Showers.At(start, 0));
    }

    [Fact]
    public void Only_the_players_own_car_takes_shelter_under_a_bridge()
    {
        Spawn(place => place.LocalPosition = new(0, 1, 95)).canControl = false;
        manager.activePlayerVehicle = car;
        Run(0.1f);
        Assert.False(rain.InTunnel);
        car.Rigid.Teleport(new(0, 1, 100), Quaternion.Identity);
        Run(0.1f);
        Assert.Equal((true, 0f, 0.5f), (rain.InTunnel, rain.Falls, rain.Strength));
        // On the bridge it rains.
        car.Rigid.Teleport(new(0, 8, 100), Quaternion.Identity);
        Run(0.05f);
        Assert.False(rain.InTunnel);
    }

    [Fact]
    public void It_is_dry_in_the_whole_of_a_bus()
    {
        var bus = Assets.Load<Template>("bus")!.Create(null, place => place.LocalPosition = new(30, 1, 0));
        manager.activePlayerVehicle = bus.Get<VHC_CarControllerV3>();
        new SceneObject("Cabin").Add(new Winter.DryCabin(air, []));
        Run(0.1f);
        // Over the last seats.
        var head = bus.WorldPose.Outward(Pose.Identity with { Position = new(0, 1.3f, -4.5f) });
        Assert.Contains(air.Shelters, dry => dry.Holds(head.Position));
    }

    [Fact]
    public void The_wetter_of_rain_and_slush_is_seen()
    {
        Assert.InRange(WorldPicture.Wet, 0.8f, 0.9f);
        WetRoads.Slush = 1;
        Assert.Equal(1, WorldPicture.Wet);
        WetRoads.Slush = 0;
        RainController.Weather = _ => 0;
        Run(10);
        Assert.InRange(WorldPicture.Wet, 0.6f, 0.85f);
        Assert.False(air.Enabled);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    public void Drops_hang_on_the_window_before_the_driver_only(int view, bool drops)
    {
        Database.Instance.CurrentCamera = view;
        new Template("Rig", CameraRig.Build).Create();
        Run(1);
        var glass = manager.activePlayerCamera!.cam.Object.Get<WetGlass>()!;
        Assert.Equal(drops, glass.Enabled);
    }
}
