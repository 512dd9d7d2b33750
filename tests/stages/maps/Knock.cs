using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The lamps of the bridge give way to a fast car, and take their light along.</summary>
class Knock : DrivingStage
{
    public override void Open()
    {
        base.Open();
        Step("hit", robot =>
        {
            var map = WorldMap.Instance!;
            var strip = map.Layout.Strips.First(strip => strip.Edge.Street == "Sea Bridge");
            var start = map.Layout.PoseOn(strip, 80, strip.HalfWidth + 1.2f);
            Put(start);
            robot.Wait(0.5f);
            robot.Picture("before");
            Car.Rigid.Velocity = Car.Object.Forward * 18;
            robot.Wait(1.5f);
        });
    }
}

sealed class KnockAtNight : Knock
{
    protected override string Map => Constants.MultiplayerSceneNight;
}

/// <summary>Through the hedge between the lanes, which bends and bursts into leaves.</summary>
sealed class Hedge : DrivingStage
{
    public Hedge() => Step("Through it", robot =>
    {
        var pose = Avenue(40);
        Free(pose.Position, pose.Position + 60 * pose.Forward, 12);
        Roll(pose with { Rotation = pose.Rotation * Euler.ToRotation(new(0, -20, 0)) }, 50);
        robot.Wait(0.45f);
        robot.Picture("into");
        robot.Wait(0.3f);
    });
}
