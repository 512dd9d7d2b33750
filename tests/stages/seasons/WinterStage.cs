using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player's car in a city in January.</summary>
abstract class WinterStage : DrivingStage
{
    protected static readonly DateTime January = new(2026, 1, 10);

    public override void Open()
    {
        Season.Date = () => January;
        base.Open();
    }
}

/// <summary>Falling snow, tracks behind the wheels, and banks along the kerbs.</summary>
sealed class Snow : WinterStage
{
    public Snow()
    {
        Hold("Set off", 5, KeyboardKey.W);
        Step("Evening", robot => robot.Picture("evening"));
        Hold("Into a bend", 1.2f, KeyboardKey.W, KeyboardKey.A);
    }
}

sealed class SnowNight : WinterStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public SnowNight()
    {
        Hold("Lights", 0.1f, KeyboardKey.L);
        Hold("Set off", 6, KeyboardKey.W);
        Step("Night", robot => robot.Picture("night"));
    }
}

/// <summary>Throws one at a parked car, and gets one on the glass.</summary>
sealed class Snowball : WinterStage
{
    public Snowball()
    {
        Hold("Look at the kerb", 2.6f, KeyboardKey.W, KeyboardKey.D);
        Step("Throw", robot =>
        {
            Hold(robot, 1.5f, KeyboardKey.S);
            robot.Click(Robot.Find<Button>("Snowball"));
            robot.Wait(0.12f);
            robot.Picture("flies");
            robot.Wait(0.35f);
            robot.Picture("bursts");
            robot.Wait(1);
            robot.Click(Robot.Find<Button>("Snowball"));
            robot.Wait(0.8f);
        });
        Step("Get hit", robot =>
        {
            robot.Picture("patch");
            Scenes.Find<SnowEffectController>()!.GotHit();
            robot.Wait(0.1f);
            robot.Picture("glass");
        });
    }
}

/// <summary>Flakes end at the edge of a bridge.</summary>
sealed class SnowUnderABridge : WinterStage
{
    public override string Name => "snow-under-a-bridge";

    public SnowUnderABridge() => Step("Drive to it", robot =>
    {
        var world = WorldMap.Instance!.Layout;
        var covered = CoveredRoad.In(world).First();
        Put(covered.Pose with { Position = covered.Pose.Position - Vector3.Transform(new(-1.7f, 0, covered.Length / 2 + 14),
            covered.Pose.Rotation) });
        robot.Wait(1.5f);
        robot.Picture("before");
        Hold(robot, 4.6f, KeyboardKey.W);
    });
}

/// <summary>The valley under snow.</summary>
sealed class SnowValley : WinterStage
{
    protected override string Map => Constants.CountryCityOpenWorldDay;

    public SnowValley() => Hold("Drive", 6, KeyboardKey.W);
}

/// <summary>Steep streets in winter, on the right tyres.</summary>
sealed class SnowBay : WinterStage
{
    protected override string Map => Constants.SFDay;

    public SnowBay() => Hold("Drive", 6, KeyboardKey.W);
}
