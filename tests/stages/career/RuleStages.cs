using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>An errand on empty streets, judged by the rules of the road.</summary>
abstract class RuleStage : LevelStage
{
    protected override string? Level => "cd4";

    protected static WorldLayout City => WorldMap.Instance!.Layout;

    protected static bool IsRed(Approach arm) => TrafficRuleSystemGameManager.Instance!.LightOf(arm) == LaneLight.LightType.Red;

    protected static bool IsLong(Approach arm) => arm is { LanesIn: > 0, Strip: { Length: > 110, Edge.Over: Over.Ground } };

    /// <summary>On a road, so many metres before the junction.</summary>
    protected static void Arrive(Approach arm, float before, float kmh, int lane = 0, int side = 1) =>
        Roll(City.PoseOn(arm.Strip, arm.Before(before), arm.Strip.Lane(lane, side * arm.Way), arm.Way), kmh);

    public override void Open()
    {
        base.Open();
        Scenes.Find<TrafficSpawner>()!.Switch(false);
        SeatBeltRule.SeatBeltOn();
    }
}

/// <summary>Over the line while the light is red.</summary>
sealed class RedLight : RuleStage
{
    public RedLight() => Step("Red", robot =>
    {
        robot.Wait(1.5f);
        Arrive(City.Approaches.First(arm => IsLong(arm) && IsRed(arm) && arm.Strip.Edge.Kind == RoadKind.Avenue), 22, 45);
        Hold(robot, 2.6f, KeyboardKey.W);
    });
}

/// <summary>Stands before the sign, and goes on.</summary>
sealed class StopSign : RuleStage
{
    public StopSign()
    {
        Step("Halt", robot =>
        {
            robot.Wait(1.5f);
            Arrive(City.Approaches.First(arm => IsLong(arm) && City.MustStop(arm)), 12, 20);
            Hold(robot, 3, KeyboardKey.S);
            robot.Picture("stands");
        });
        Hold("Go on", 2.4f, KeyboardKey.W);
        Hold("Over the junction", 1, KeyboardKey.S);
    }
}

sealed class WrongWay : RuleStage
{
    public WrongWay() => Step("Against the traffic", robot =>
    {
        robot.Wait(1.5f);
        Arrive(City.Approaches.First(arm => IsLong(arm) && arm.Strip.Edge.Kind == RoadKind.Avenue && arm.LanesOut > 1), 100, 35, side: -1);
        Hold(robot, 4, KeyboardKey.W);
    });
}

/// <summary>To the right without a word, and back with the indicator.</summary>
sealed class LaneChange : RuleStage
{
    public LaneChange() => Step("Across the line", robot =>
    {
        robot.Wait(1.5f);
        Arrive(City.Approaches.First(arm => arm is { LanesIn: > 1, Strip: { Length: > 250, Edge.Over: Over.Ground } }), 200, 50);
        Hold(robot, 0.5f, KeyboardKey.W, KeyboardKey.D);
        Hold(robot, 0.5f, KeyboardKey.W, KeyboardKey.A);
        Hold(robot, 2, KeyboardKey.W);
    });
}

/// <summary>All that was done well and badly, at the end of an errand, and the experience that the server gives for it.</summary>
sealed class RulesSummary : RuleStage
{
    public override void Open()
    {
        base.Open();
        AccountServices.AddTo(Scenes.Active);
    }

    public RulesSummary()
    {
        Step("Some deeds", robot =>
        {
            for (int i = 0; i < 40 && !Database.ServerDataParsed; i++) robot.Wait(0.2f);
            foreach (var arm in City.Approaches.Where(arm => IsLong(arm) && arm.Node.Control == Control.Lights).Take(5).ToArray())
            {
                Arrive(arm, 14, 50);
                Hold(robot, 1.4f, KeyboardKey.W);
            }
            robot.Wait(2);
        });
        Step("Won", robot =>
        {
            Runner.Win();
            robot.Wait(4);
        });
    }
}

/// <summary>Whoever doesn't care is out soon, and reads why.</summary>
sealed class RulesLost : RuleStage
{
    public RulesLost() => Step("Red after red", robot =>
    {
        robot.Wait(1.5f);
        for (int i = 0; i < 30 && !Runner.IsOver; i++)
        {
            Arrive(City.Approaches.Where(arm => IsLong(arm) && IsRed(arm)).ElementAt(i), 14, 70);
            Hold(robot, 1.2f, KeyboardKey.W);
        }
        robot.Wait(2.5f);
    });
}
