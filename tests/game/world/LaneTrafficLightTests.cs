using Quarv.Engine;
using static Quarv.LaneLight.LightType;

namespace Quarv.Tests;

public sealed class LaneTrafficLightTests : WorldTest
{
    readonly LaneNet manager;
    readonly SceneObject[] lamps;

    public LaneTrafficLightTests()
    {
        var plan = new WorldPlan("test", "", 1, new(400, 400), (_, _) => 0,
            [new("North", RoadKind.Street, 0, [new(0, -150), new(0, 150)]), new("East", RoadKind.Street, 0, [new(-150, 0), new(150, 0)])], [], [],
            [[new(-200, -200), new(200, -200), new(200, 200), new(-200, 200)]], []);
        manager = new(new(plan, new(plan), (_, _) => 0));
        lamps = [.. "Green Yellow Red".Split(' ').Select(name => new SceneObject(name))];
    }

    LaneTrafficLight Add(bool yellowStops = true, int first = 0) => new SceneObject("Light").Add(new LaneTrafficLight
    {
        manager = manager, yellowLightsStopTraffic = yellowStops, lightToPlay = first, pointsNormalLight = [new(0, 0, 0), new(0, -1, 1)],
        lights = [Phase(Green, 10, 0), Phase(Yellow, 3, 1), null, Phase(Red, 20, 2)],
    });

    LaneLight Phase(LaneLight.LightType kind, float seconds, int lamp) =>
        new() { lightType = kind, lightTime = seconds, lightSceneobj = lamps[lamp] };

    /// <summary>What shines, and which points hold the traffic: the connector's and the lane's own.</summary>
    string Shown()
    {
        var lane = manager.Lanes[0];
        return string.Join(' ', lamps.Where(lamp => lamp.Active).Select(lamp => lamp.Name)) + (lane.Connectors[0].Closed ? " connector" : "")
            + (lane.Points[1].ReservedBy != 0 ? " lane" : "");
    }

    [Theory]
    [InlineData(true, "Green", "Yellow connector lane")]
    [InlineData(false, "Green", "Yellow")]
    public void Phases_follow_each_other_and_hold_the_traffic(bool yellowStops, string green, string yellow)
    {
        Add(yellowStops);
        World.Run(1);
        Assert.Equal(green, Shown());
        World.Run(10);
        Assert.Equal(yellow, Shown());
        World.Run(3);
        Assert.Equal("Red connector lane", Shown());
        World.Run(20);
        Assert.Equal("Green", Shown());
    }

    /// <summary>The master's phase, less the time that the message took; at most two phases are skipped.</summary>
    [Theory]
    [InlineData(0, 8, 5, 0, 3)]
    [InlineData(1, 3, 5, 3, 15)]
    [InlineData(3, 3, 5, 0, 5)]
    [InlineData(3, 1, 12, 2, -9)]
    public void A_client_takes_over_the_masters_phase(int index, float left, float delay, int shown, float remaining)
    {
        var light = Add();
        light.lights.RemoveAt(2);
        int last = light.lights.Count - 1;
        light.GetLightInfoToMasterClient(Math.Min(index, last), left, 100, 100 + delay);
        Assert.Equal((Math.Min(shown, last), remaining), (light.lightToPlay, MathF.Round(light.getTimerToMasterClient)));
        World.Run(0.1f);
        if (remaining > 0) Assert.Equal((remaining, Math.Min(shown, last)), (MathF.Round(light.remainingTime), light.lightToPlay));
        Assert.Single(lamps, lamp => lamp.Active);
    }

    [Fact]
    public void A_lamp_that_is_gone_is_left_alone()
    {
        var light = Add();
        World.Run(1);
        lamps[1].Destroy();
        light.GetLightInfoToMasterClient(0, 0.5f, 0, 0);
        World.Run(1);
        Assert.Equal(1, light.lightToPlay);
    }

    [Fact]
    public void Without_lanes_it_stays_dark()
    {
        new SceneObject("Light").Add(new LaneTrafficLight { lights = [Phase(Green, 10, 0), Phase(Yellow, 3, 1), Phase(Red, 20, 2)] });
        World.Run(1);
        Assert.Equal("", Shown().Trim());
        Assert.Single(TakeErrors(), error => error.Contains("laneManager null"));
    }
}
