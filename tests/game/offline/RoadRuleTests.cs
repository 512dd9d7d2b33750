using System.Numerics;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv.Tests;

/// <summary>A car is led along the roads of the ocean city, and the rules say what they think of it.</summary>
public sealed class RoadRuleTests : DrivingTest
{
    static WorldLayout City => Worlds.Ocean;

    readonly List<string> told = [];

    public RoadRuleTests()
    {
        var map = new SceneObject("Map").Add(new WorldMap(City));
        var referee = new SceneObject("Referee").Add(new TrafficRuleSystemGameManager { laneManager = map.Lanes });
        referee.RulePassed += rule => told.Add($"+{rule.Type}");
        referee.RuleFailed += rule => told.Add($"-{rule.Type}");
        car.Rigid.Weightless = true;
        car.isSeatBeltUsed = true;
    }

    /// <summary>Only the rules in question, or each test would have to keep them all.</summary>
    void Judge(params TrafficRule[] rules)
    {
        TrafficRuleSystemGameManager.Instance!.RuleTriggerBlueprint = new("Rules", place => Array.ForEach(rules, rule => place.Add(rule)));
        TrafficRuleSystemGameManager.Instance.OnlineTrafficRuleInitVehicle(car);
    }

    void Drive(IEnumerable<Pose> way, float kmh)
    {
        Vector3? last = null;
        foreach (var pose in way)
        {
            var at = pose.Position + Vector3.UnitY * 0.5f;
            float seconds = last is { } before ? Vector3.Distance(before, at) / (kmh / 3.6f) : Clock.Step;
            for (float time = 0; time < seconds; time += Clock.Step)
            {
                car.Rigid.Teleport(Vector3.Lerp(last ?? at, at, time / seconds), pose.Rotation);
                car.Rigid.Velocity = pose.Forward * kmh / 3.6f;
                World.Frame(Clock.Step);
            }
            last = at;
        }
    }

    /// <summary>Along a road from one distance before its junction to another, so many metres right of its middle.</summary>
    static IEnumerable<Pose> Along(Approach arm, float from, float to, Func<float, float> right) =>
        Enumerable.Range(0, (int)((from - to) / 2) + 1).Select(i => from - 2 * i)
            .Select(before => City.PoseOn(arm.Strip, arm.Before(before), arm.Way * right(before), arm.Way));

    static float Lane(Approach arm, int lane) => arm.Way * arm.Strip.Lane(lane, arm.Way);

    static Approach Find(Func<Approach, bool> which) =>
        City.Approaches.First(arm => arm is { LanesIn: > 0, Strip: { Length: > 150, Edge.Over: Over.Ground } } && which(arm));

    [Theory]
    [InlineData(LaneLight.LightType.Red, "-LightRule")]
    [InlineData(LaneLight.LightType.Yellow, "+LightRule")]
    [InlineData(LaneLight.LightType.Green, "+LightRule")]
    public void A_light_judges_once_whoever_drives_over_its_line(LaneLight.LightType shown, string verdict)
    {
        var arm = Find(arm => arm.Node.Control == Control.Lights);
        new SceneObject("Light").Add(new LaneTrafficLight { Arm = arm, lights = [new() { lightType = shown }] });
        Judge(new TrafficLightRule());
        for (int i = 0; i < 2; i++) Drive(Along(arm, 60, -4, _ => Lane(arm, 0)), 40);
        Assert.Equal([verdict], told);
    }

    [Theory]
    [InlineData(IndicatorsOn.Left, "+TurnRule")]
    [InlineData(IndicatorsOn.Right, "-TurnRule")]
    [InlineData(IndicatorsOn.All, "-TurnRule")]
    public void A_turn_wants_its_indicator_even_if_the_car_takes_it_back(IndicatorsOn shown, string verdict)
    {
        var course = City.Courses.Through("Grand Avenue & Rope Street", "Rope Street & Place Street", "Mercato Street & Place Street")!;
        Judge(new TurnTriggerSystem());
        var way = Enumerable.Range(0, (int)course.Length / 2).Select(i => course.At(2 * i)).ToList();
        int corner = way.FindIndex(pose => Vector3.Dot(pose.Forward, way[0].Forward) < 0.9f);
        car.indicatorsOn = shown;
        Drive(way[(corner - 25)..corner], 30);
        car.indicatorsOn = IndicatorsOn.Off;
        Drive(way[corner..(corner + 25)], 30);
        Assert.Equal([verdict], told);
    }

    [Theory]
    [InlineData(0, 2, 4, "-StopRule")]
    [InlineData(1.5f, 2, 4, "+StopRule")]
    [InlineData(1.5f, 2, 10, "+StopRule")]
    [InlineData(1.5f, 6, 14, "+StopRule")]
    [InlineData(1.5f, 2, 20, "-StopRule")]
    public void At_a_stop_sign_one_stands_for_a_second_with_the_nose_near_the_line(float seconds, float halfLength, int ahead, string verdict)
    {
        car.Half.Z = halfLength;
        var arm = Find(City.MustStop);
        Judge(new StopRule());
        Drive(Along(arm, 40, ahead, _ => Lane(arm, 0)), 25);
        car.Rigid.Kinematic = true;
        Run(seconds);
        car.Rigid.Kinematic = false;
        Drive(Along(arm, ahead, -4, _ => Lane(arm, 0)), 25);
        Assert.Equal([verdict], told);
    }

    [Fact]
    public void A_wheel_on_the_line_is_no_change_of_lanes()
    {
        var arm = Find(arm => arm.LanesIn > 1);
        Judge(new DoubleLaneRule());
        float inner = Lane(arm, 0), outer = Lane(arm, 1), line = (inner + outer) / 2;
        Drive(Along(arm, 110, 90, _ => inner).Concat(Along(arm, 88, 80, _ => line)).Concat(Along(arm, 78, 60, _ => inner)), 40);
        Assert.Empty(told);
        Drive(Along(arm, 58, 50, _ => line).Concat(Along(arm, 48, 40, _ => outer)), 40);
        Assert.Equal(["-DoubleLaneRule"], told);
        car.indicatorsOn = IndicatorsOn.Left;
        Drive(Along(arm, 38, 30, _ => line).Concat(Along(arm, 28, 20, _ => inner)), 40);
        Assert.Equal(["-DoubleLaneRule", "+DoubleLaneRule"], told);
    }

    [Fact]
    public void Against_the_traffic_one_is_told_after_three_seconds_and_every_five()
    {
        var arm = Find(arm => arm is { LanesIn: > 1, LanesOut: > 1 });
        Judge(new WrongWayRule(), new OvertakingRule());
        Drive(Along(arm, 130, 90, _ => -Lane(arm, 0)), 60);
        Assert.Empty(told);
        Drive(Along(arm, 90, 40, _ => -Lane(arm, 0)), 40);
        Assert.Equal(["-WrongWayRule"], told);
    }

    [Fact]
    public void On_a_narrow_road_one_may_overtake_for_a_while()
    {
        var arm = Find(OvertakingRule.IsNarrow);
        Judge(new WrongWayRule(), new OvertakingRule());
        Drive(Along(arm, 130, 90, _ => -Lane(arm, 0)), 30);
        Assert.Empty(told);
        Drive(Along(arm, 90, 50, _ => -Lane(arm, 0)), 30);
        Assert.Equal(["-OvertakingRule"], told);
    }

    [Fact]
    public void A_street_blames_once_for_its_limit()
    {
        var arm = Find(arm => arm.Strip.Edge.Limit <= 50);
        Judge(new SpeedLimitRule());
        Drive(Along(arm, 140, 80, _ => Lane(arm, 0)), arm.Strip.Edge.Limit + 4);
        Assert.Empty(told);
        Drive(Along(arm, 80, 6, _ => Lane(arm, 0)), arm.Strip.Edge.Limit + 20);
        Assert.Equal(["-SpeedLimitRule"], told);
    }
}
