using System.Numerics;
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
