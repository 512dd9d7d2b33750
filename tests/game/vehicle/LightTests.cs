using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv.Tests;

public class LightTests : DrivingTest
{
    public override void Dispose()
    {
        WorldPicture.Look = Look.Day;
        Database.Instance.QualityLevel = 4;
        base.Dispose();
    }

    /// <summary>The strongest of the named lamps on one side: -1 left, 1 right, 0 any.</summary>
    float Shines(string name, int side = 0) =>
        car.Object.All<VHC_Light>().Where(light => light.Object.Name.StartsWith(name)
            && (side == 0 || MathF.Sign(light.Object.LocalPosition.X) == side)).Max(light => light.Intensity);

    [Theory]
    [InlineData(IndicatorsOn.Right, false, true)]
    [InlineData(IndicatorsOn.Left, true, false)]
    [InlineData(IndicatorsOn.All, true, true)]
    public void Indicators_blink_once_a_second_on_their_side(IndicatorsOn chosen, bool left, bool right)
    {
        Run(0.1f);
        car.indicatorsOn = chosen;
        List<(bool, bool)> seen = [];
        for (int half = 0; half < 4; half++)
        {
            Run(0.4f);
            seen.Add((Shines("Indicator", -1) > 0.5f, Shines("Indicator", 1) > 0.5f));
            Run(0.1f);
        }
        Assert.Equal([(left, right), (false, false), (left, right), (false, false)], seen);
    }

    [Fact]
    public void As_parking_lamps_the_front_ones_shine_steadily()
    {
        car.aPark = true;
        for (int i = 0; i < 4; i++)
        {
            Run(0.4f);
            Assert.Equal((IndicatorsOn.American, true, false), (car.indicatorsOn, Shines("IndicatorFront") > 0.9f, Shines("IndicatorBack") > 0.1f));
        }
    }

    [Fact]
    public void The_relay_clicks_when_the_lamps_go_on_and_when_they_go_off()
    {
        Run(0.1f);
        var relay = car.Object.Find($"{CarSounds.Holder}/Indicator Sound AudioSource")!.Get<SoundSource>()!;
        Prefstore.SetFloat(Volumes.StreetKey, 0.4f);
        car.indicatorsOn = IndicatorsOn.Left;
        foreach (var light in car.Object.All<VHC_Light>()) light.VHC_Indicator();
        List<Clip?> heard = [];
        for (int i = 0; i < 150; i++)
        {
            World.Frame(Frame);
            if (relay.Playing && (heard.Count == 0 || heard[^1] != relay.Clip)) heard.Add(relay.Clip);
        }
        var clips = VHC_Settings.Instance;
        Assert.Equal([clips.indicatorClip, clips.indicatorOffClip, clips.indicatorClip, clips.indicatorOffClip, clips.indicatorClip], heard);
        Assert.Equal(0.4f, relay.Volume);
    }

    [Theory]
    [InlineData("day", 4, false)]
    [InlineData("night", 4, true)]
    [InlineData("night", 2, true)]
    [InlineData("night", 1, false)]
    public void The_headlight_falls_on_the_road_only_at_night_and_in_better_pictures(string time, int quality, bool falls)
    {
        WorldPicture.Look = time == "day" ? Look.Day : Look.Night;
        Database.Instance.QualityLevel = quality;
        var road = car.Object.All<VHC_Light>().Single(light => light.Object.Name == VHC_Light.RoadLight);
        car.lowBeamHeadLightsOn = true;
        Run(0.3f);
        road.quaLight();
        Run(0.3f);
        Assert.Equal(falls, road.Object.Get<Light>()!.Power > 1);
        Assert.True(road.Intensity > 1);
        new VHC_UIDashboardButton { _buttonType = VHC_UIDashboardButton.ButtonType.Low }.OnClicked();
        Run(0.1f);
        Assert.Equal(0, road.Object.Get<Light>()!.Power);
    }

    [Fact]
    public void Lights_come_on_when_night_falls_on_the_way_and_stay_as_the_driver_leaves_them()
    {
        ModeManager.type = ModeType.OfflineFree;
        new SceneObject("Scenes").Add(new VHC_SceneManager()).activePlayerVehicle = car;
        new SceneObject("Lights").Add(new LitByNight());
        List<bool> seen = [];
        foreach (var look in (Look[])[Look.Day, Look.Night, Look.Night, Look.Day])
        {
            WorldPicture.Look = look;
            Run(0.1f);
            seen.Add(car.lowBeamHeadLightsOn);
            car.lowBeamHeadLightsOn = false;
        }
        Assert.Equal([false, true, false, false], seen);
    }
}
