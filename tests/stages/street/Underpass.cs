using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Below another road lamps burn for whoever comes.</summary>
sealed class Underpass : DrivingStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public Underpass() => Step("Drive in", robot =>
    {
        var place = CoveredRoad.In(WorldMap.Instance!.Layout).First().Pose;
        foreach (float ahead in (ReadOnlySpan<float>)[-45, -3])
        {
            Put(place.Outward(Pose.Identity with { Position = new(5, 0, ahead) }));
            Hold(robot, 1.5f, KeyboardKey.Space);
            robot.Picture(ahead < -10 ? "before" : "inside");
        }
    });
}
